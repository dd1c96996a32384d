// The panels of events, pacts and auctions.
#include "scene/match/Politics.h"
#include "stage/EventStage.h"

namespace zelvane::civ {
namespace {

// Plays event cards in a political phase and takes pictures of their panels, both while an answer
// is awaited and as a replay. draw leaves the event pending, so a test can add results to it and
// hand the same action to drawReplay. A replay first empties the world and the screen, so anything
// needed from the pending action afterwards has to be held by the test.
class EventSheets : public EventStage<MatchSheet> {
protected:
    void startWith(int people) {
        // The round brackets matter: they make a list of that many persons, while braces would
        // make a list of two numbers.
        startPolitics(std::vector<int>(people, PERSON), [] {
            DevelopedCity(0).employ({{Card::ID_WARRIOR, 3}, {Card::ID_RIFLEMAN, 4}});
            DevelopedCity(0).hold({Card::ID_DEFENSE_2});
            DevelopedCity(1).employ({{Card::ID_WARRIOR, 2}});
            giveWonders(0, {Card::ID_PYRAMIDS});
            giveColonies(1, {Card::ID_DEVELOPED_TERRITORY_2});
            dismissFreeWorkers(1);
        });
    }
    void draw(int cardId, const std::string& name) {
        play(cardId);
        takePicture("EventCardDialog-" + name);
    }
    /// As the first of five actions of the last round.
    void drawReplay(PendingAction* action, const std::string& name) {
        // The action often belongs to the world, which is told to drop it on the next line; this
        // reference keeps it alive until the picture is taken.
        const engine::RefPtr<PendingAction> over = action;
        match().getWorld()->clearPendingAction();
        scene().closeDialogs();
        waitUntilIdle();
        scene().getPolitics().showEvent({.action = action, .replay = ReplayStep{1, 5, nullptr}});
        waitUntilIdle();
        takePicture("EventCardDialog-" + name);
    }
};

TEST_F(EventSheets, FourSeats) {
    startWith(4);
    draw(Card::ID_DEVELOPMENT_OF_MARKETS, "choice");
    draw(Card::ID_DEVELOPMENT_OF_RELIGION, "job");
    draw(Card::ID_RAVAGES_OF_TIME, "wonders");
    draw(Card::ID_TERRORISM, "terrorism");
    draw(Card::ID_RAIDERS, "two-weakest");
    play(Card::ID_PESTILENCE);
    // Nobody has answered the event, so the result that the replay shows is entered by hand.
    pending()->addResult(0, PendingAction::RESULT_DEFAULT, card(Card::ID_RIFLEMAN)->getId());
    drawReplay(pending(), "workers");

    // This pact never enters the world; the replay draws it from the action alone.
    const auto pact = PendingAction::create(card(Card::ID_TRADE_ROUTES_AGREEMENT), PendingAction::PACT_CLOSED,
                                            match().getPlayer(1)->getId());
    pact->setReceiver(match().getPlayer(2)->getId());
    drawReplay(pact.get(), "pact");
}

TEST_F(EventSheets, TwoSeats) {
    startWith(2);
    civilization(0).setLeader(card(Card::ID_LEADER_EXPLORER));
    draw(Card::ID_REFUGEES, "comparison");
    draw(Card::ID_INDEPENDENCE_DECLARATION, "one");
    draw(Card::ID_INTERNATIONAL_AGREEMENT, "offer");
    play(Card::ID_ICONOCLASM);
    pending()->addResult(0, PendingAction::RESULT_DEFAULT, card(Card::ID_LEADER_EXPLORER)->getId());
    drawReplay(pending(), "leader");
}

TEST_F(EventSheets, Auction) {
    startWith(4);
    draw(Card::ID_WEALTHY_TERRITORY, "first-bid");
    // Bids for one seat and then lets the match take its next step, so calls have to follow the
    // order of the seats. A bid of 0 passes. A failed assertion leaves only the lambda.
    const auto bid = [](int seat, int navigation) {
        ASSERT_TRUE(gameClient->getBrain()->resolveLastEventWithBid(match().getPlayer(seat), navigation));
        match().takePoliticalPhase({});
    };
    const auto drawAgain = [this](const std::string& name) {
        scene().getPolitics().showEventDialog();
        waitUntilIdle();
        takePicture("EventCardDialog-" + name);
    };
    bid(0, 1);
    drawAgain("waiting");
    bid(1, 2);
    bid(2, 0);
    bid(3, 0);
    drawAgain("bid");
    // After 1, 2, 0, 0 only seats 0 and 1 are still in. Seat 0 raises to 12 and seat 1 passes, so
    // the payment falls to seat 0.
    bid(0, 12);
    bid(1, 0);
    drawAgain("payment");
    // Ends the choice of seat 0 with no payment made, which gives the abandoned auction.
    pending()->endChoice(match().getPlayer(0)->getId());
    // The first replay clears the action from the world, and the second needs it again with a
    // winner, so the test holds it itself.
    const engine::RefPtr auction(pending());
    drawReplay(auction.get(), "abandoned");
    auction->setWinnerId(match().getPlayer(0)->getId());
    drawReplay(auction.get(), "settled");
}

} // namespace
} // namespace zelvane::civ
