// Events and colonies, answered by touch on the real match screen.
#include "dialogs/fight/AttackDialog.h"
#include "dialogs/move/ChoiceGrid.h"
#include "dialogs/picker/SacrificeDialog.h"
#include "dialogs/picker/SacrificeResourceDialog.h"
#include "dialogs/picker/SelectCardsDialog.h"
#include "framework/Language.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/Politics.h"
#include "stage/EventStage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::IsSupersetOf;

class EventsInMatchTest : public EventStage<MatchStage> {
protected:
    // The common ending of these tests: the event is resolved, no dialog is left, and the seat
    // that played the card has gone on from politics to its own main phase.
    void expectMainPhaseOf(int seat) {
        EXPECT_FALSE(pending());
        EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
        EXPECT_EQ(match().getCurrentPlayerPos(), seat);
        EXPECT_FALSE(dialogs->getLastDialog());
    }
    // The grid wants the same button twice, first to pick the worker and then to give him up.
    void loseWorkerOf(int cardId) {
        answer(ChoiceGrid::getButtonName(cardId));
        answer(ChoiceGrid::getButtonName(cardId));
    }
    // Only puts the units together in the picker. They are paid when the caller presses COLONY_OK
    // in the event dialog afterwards.
    void sendWarriors(int count) {
        answer(NodeName::SEND_UNITS);
        for (int sent = 0; sent < count; ++sent)
            tap(NodeName::oneMore(Card::ID_WARRIOR));
        answer(NodeName::CONFIRM_CHOICE);
    }
    // Goes back at the end, so that the dialog below the alert is on top again and the test can go
    // on answering it.
    void expectAlert(const char* button, const char* text) {
        answer(button);
        EXPECT_TRUE(sees(text)) << text;
        back();
    }
    // Resources are set, but food can only be added, so the old store has to be cleared first for
    // the amount to be exact.
    static void setGoods(int seat, int resources, int food) {
        DevelopedCity(seat).setResources(resources);
        civilization(seat).clearFood();
        civilization(seat).addFood(food);
    }
    /// The first seat is the strongest.
    static void arm() { DevelopedCity(0).employ({{Card::ID_WARRIOR, 3}}); }
};

// ---- The whole catalogue ----

struct Table {
    // Becomes part of the test's name, so it has to be unique and made of letters and digits only.
    const char* name;
    std::vector<int> seats;
};

// Plays the catalogue of events and colonies at each table. Every match is loaded with its event
// already pending; then whichever dialog is on top gets a fitting touch until the event is over.
// An event that offered a real choice is played a second time and refused.
class EventCatalogueTest : public EventsInMatchTest, public testing::WithParamInterface<Table> {
protected:
    /// Nobody has a free worker unless an event offers him a job, so that every event that can ask does.
    static void prepareCities(int event) {
        // Two wonders for each of the first two seats, so that an event about wonders has
        // something to choose between. Every table has at least two seats.
        giveWonders(0, {Card::ID_PYRAMIDS, Card::ID_COLOSSUS});
        giveWonders(1, {Card::ID_HANGING_GARDENS, Card::ID_GREAT_WALL});
        for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat) {
            DevelopedCity(seat).employ({{Card::ID_WARRIOR, 2}});
            setGoods(seat, 1, 2);
            // Adding the seat to the card number gives each city other colonies: seat 0 gets the
            // two named cards, seat 1 the ones numbered one higher. So no card lies in two cities.
            if (event == Card::ID_INDEPENDENCE_DECLARATION)
                giveColonies(seat,
                             {Card::ID_DEVELOPED_TERRITORY + seat, Card::ID_DEVELOPED_TERRITORY_2 + seat});
            if (event != Card::ID_DEVELOPMENT_OF_RELIGION && event != Card::ID_DEVELOPMENT_OF_WARFARE)
                dismissFreeWorkers(seat);
        }
    }

    /// Gives back whether a person was asked something that has two answers.
    bool playThrough(int event, bool agrees) {
        SCOPED_TRACE("event " + std::to_string(event) + (agrees ? ", agreeing" : ", refusing"));
        openSaved(createMatch(GetParam().seats, [event] {
            prepareCities(event);
            putOnPile(event);
            // The event is brought up without any touch before the match is saved, so openSaved()
            // meets it in the pending state.
            gameClient->getBrain()->resolveLastEvent(match().getCurrentPlayer(), nullptr);
        }));
        // Holds the action itself. Once the event is over pending() no longer returns it, but
        // whether it was closed is still asked below.
        const engine::RefPtr<PendingAction> action = pending();
        hadChoice = false;
        // The limit turns an event that cannot be answered into a failed check below instead of an
        // endless loop.
        for (int step = 0; step < MOST_STEPS && waitWhilePending(); ++step)
            takeStep(agrees);
        EXPECT_FALSE(pending());
        EXPECT_TRUE(action->isClosed());
        // A computer goes on to play its main phase.
        if (GetParam().seats[0] == COMPUTER)
            EXPECT_TRUE(passUntil([] { return match().getCurrentPlayerPos() == 1; }, 30));
        else
            EXPECT_TRUE(match().getPhase() == Match::MAIN_PHASE && match().getCurrentPlayerPos() == 0);
        // After a failure this is false, so the refusing round is not played on top of a broken
        // one.
        return hadChoice && !HasFailure();
    }

private:
    static constexpr int MOST_STEPS = 40;

    /// False once the event is over.
    bool waitWhilePending() {
        // A dialog is touched only after it has been ready for more than 0.7 seconds without a
        // break. If it begins to hide after 0.5 seconds, or a computer is on turn, the count
        // starts again from zero. So no touch goes to a dialog that is just being replaced or does
        // not take touches yet.
        constexpr float secondsToRest = 0.7f;
        float resting = 0;
        EXPECT_TRUE(passUntil(
            [&] {
                const Dialog* top = dialogs->getLastDialog();
                const bool asks = top && !top->getHiding() && !scene().isLoading() &&
                                  match().getCurrentPlayer()->getType() == PERSON;
                resting = asks ? resting + FRAME : 0;
                return !pending() || resting > secondsToRest;
            },
            30));
        // Also false after a failure, a missed time limit included, which ends the loop in
        // playThrough().
        return pending() && !HasFailure();
    }

    // Relies on waitWhilePending() having returned true: only then is there surely a dialog on
    // top, and one that is not hiding. Whatever is neither the event, nor a grid, nor the handover
    // is taken for a picker.
    void takeStep(bool agrees) {
        Dialog* top = dialogs->getLastDialog();
        if (top == dialog())
            answerEvent(agrees);
        else if (dynamic_cast<ChoiceGrid*>(top))
            tapFirst({ChoiceGrid::getButtonName(Card::ID_WARRIOR),
                      ChoiceGrid::getButtonName(Card::ID_PHILOSOPHY)});
        else if (top->getTag() == CurrentPlayerDialog::TAG)
            pressBack();
        else
            pick(*top);
    }

    void answerEvent(bool agrees) {
        using namespace NodeName;
        // Noted before the tap, which may change the dialog. A panel that shows only EVENT_BUTTON
        // has nothing to refuse. Once set, the mark stays for the whole event, even if the last
        // step is a mere confirmation.
        hadChoice |= !sees(EVENT_BUTTON);
        // Paying for a colony takes several steps. While no unit is chosen, SEND_UNITS opens the
        // picker, where pick() adds two warriors; at the next step the list is no longer empty and
        // COLONY_OK pays.
        if (sees(SEND_UNITS))
            tap(dialog()->getSacrificedUnits().empty() ? SEND_UNITS : COLONY_OK);
        else if (agrees)
            tapFirst({CHOOSE_RESOURCES, ACCEPT_GIFT, COLONY_OK, COLONY_PASS, EVENT_BUTTON});
        else
            tapFirst({CHOOSE_FOOD, DECLINE_GIFT, COLONY_PASS, EVENT_BUTTON});
    }

    // Makes a choice that the picker can accept and confirms it. The dialogs are told apart by
    // their tags, and one with an unknown tag is treated as a row of cards.
    void pick(Dialog& picker) {
        if (picker.getTag() == SacrificeResourceDialog::TAG) {
            tap(NodeName::oneMore(Stat::RESOURCE));
            tap(NodeName::oneMore(Stat::FOOD));
        } else if (picker.getTag() == SacrificeDialog::TAG) {
            tap(NodeName::oneMore(Card::ID_WARRIOR));
            tap(NodeName::oneMore(Card::ID_WARRIOR));
        } else if (picker.getTag() == SelectCardsDialog::TAG) {
            tap(findAll<SpriteCard>(&picker).at(0));
        } else {
            tap(NodeName::rowCard(0));
        }
        pass(0.5f);
        // The pickers do not share one name for their confirming button, so both are tried.
        tapFirst({NodeName::CONFIRM_CHOICE, NodeName::ROW_CONFIRM_BUTTON});
    }

    // The names stand in order of preference. If none is in sight the last one is tapped
    // nevertheless, so the list must not be empty.
    void tapFirst(const std::vector<std::string>& names) {
        const auto seen = std::ranges::find_if(names, [this](const auto& name) { return sees(name); });
        tap(seen == names.end() ? names.back() : *seen);
    }

    bool hadChoice = false;
};

// playThrough() gives back true only if there was a choice, so events without one are played once.
// After the first failure no further card is begun.
TEST_P(EventCatalogueTest, EveryEventAndColonyIsAnsweredAndTheMatchGoesOn) {
    for (const CardEntry& card : CardData::getInstance().getCards())
        if ((card.type == Card::TYPE_COLONY || card.type == Card::TYPE_EVENT) && !HasFailure() &&
            playThrough(card.id, true))
            playThrough(card.id, false);
}

// Only in the third table is seat 0 a computer. There playThrough() waits for the turn of seat 1,
// since the computer plays its main phase without stopping.
INSTANTIATE_TEST_SUITE_P(Tables, EventCatalogueTest,
                         testing::Values(Table{"TwoPeople", {Player::LOCAL, Player::LOCAL}},
                                         Table{"TwoPeopleAndAComputer",
                                               {Player::LOCAL, Player::COMPUTER, Player::LOCAL}},
                                         Table{"AComputerPlaysTheCard", {Player::COMPUTER, Player::LOCAL}}),
                         [](const auto& table) { return table.param.name; });

// ---- Gifts and losses ----

TEST_F(EventsInMatchTest, EachPersonAnswersOnlyForHimself) {
    // Both seats begin with nothing, so the amounts compared at the end are the gifts alone.
    startPolitics({PERSON, PERSON}, [] {
        setGoods(0, 0, 0);
        setGoods(1, 0, 0);
    });
    play(Card::ID_DEVELOPMENT_OF_MARKETS);
    // The place is remembered, not the button, which may be gone after the first tap. The second
    // tap then lands on whatever is there and must not choose for the next person.
    const engine::Point button = getMiddle(*find(NodeName::CHOOSE_RESOURCES));
    tapAt(button);
    tapAt(button);
    waitUntilIdle();
    EXPECT_FALSE(dialog());
    back();
    answer(NodeName::CHOOSE_FOOD);
    EXPECT_THAT(getPanelTexts(), ElementsAre("+2*", "+2@"));
    answer(NodeName::EVENT_BUTTON);
    expectMainPhaseOf(0);
    EXPECT_EQ(std::pair(civilization(0).getResources(), civilization(0).getFood()), std::pair(2, 0));
    EXPECT_EQ(std::pair(civilization(1).getResources(), civilization(1).getFood()), std::pair(0, 2));
}

TEST_F(EventsInMatchTest, AQuestionThatWasClosedComesBackWithTheSandglass) {
    startPolitics({PERSON, COMPUTER});
    play(Card::ID_DEVELOPMENT_OF_WARFARE);
    tap(Dialog::CLOSE_BUTTON);
    // Ending the phase is refused while the question is open, and the closed dialog is brought
    // back instead.
    scene().endPhase();
    waitUntilIdle();
    answer(NodeName::ACCEPT_GIFT);
    EXPECT_EQ(DevelopedCity(0).getWorkers(Card::ID_WARRIOR), 2);
    answer(NodeName::EVENT_BUTTON);
    expectMainPhaseOf(0);
}

TEST_F(EventsInMatchTest, EveryPickerOpensAgainHoweverItWasClosed) {
    // The steps lead to the state in which the opener can be pressed; the opener then brings up
    // the picker. One colony stands here twice, because its payment has a picker for units and
    // another for cards.
    const struct {
        int event;
        std::vector<const char*> steps;
        const char* opener;
    } pickers[] = {
        {Card::ID_RAIDERS, {}, NodeName::EVENT_BUTTON},
        {Card::ID_INDEPENDENCE_DECLARATION, {}, NodeName::EVENT_BUTTON},
        {Card::ID_RAVAGES_OF_TIME, {}, NodeName::EVENT_BUTTON},
        {Card::ID_PESTILENCE, {}, NodeName::EVENT_BUTTON},
        {Card::ID_INTERNATIONAL_AGREEMENT, {NodeName::EVENT_BUTTON}, NodeName::ACCEPT_GIFT},
        {Card::ID_HISTORIC_TERRITORY, {NodeName::COLONY_OK, NodeName::COLONY_PASS}, NodeName::SEND_UNITS},
        {Card::ID_HISTORIC_TERRITORY, {NodeName::COLONY_OK, NodeName::COLONY_PASS}, NodeName::SEND_CARDS},
    };
    for (const auto& [event, steps, opener] : pickers) {
        // One city for all the pickers. Seat 1 has the stronger army, so the raid falls on seat 0,
        // which has goods, colonies and wonders to choose from, as well as a card for the auction.
        startPolitics({PERSON, PERSON}, [] {
            DevelopedCity(1).employ({{Card::ID_WARRIOR, 3}});
            DevelopedCity(0).hold({Card::ID_DEFENSE_3});
            setGoods(0, 2, 2);
            giveColonies(0, {Card::ID_WEALTHY_TERRITORY, Card::ID_DEVELOPED_TERRITORY});
            giveWonders(0, {Card::ID_PYRAMIDS, Card::ID_HANGING_GARDENS});
            dismissFreeWorkers(0);
        });
        play(event);
        for (const char* step : steps)
            answer(step);
        const std::string before = match().saveToString();
        // "back key" is not the name of a button, so sees() is false and back() is used. The same
        // happens for "CANCEL" in a picker that has no such button.
        for (const std::string way : {Dialog::CLOSE_BUTTON, "CANCEL", "back key"}) {
            answer(opener);
            ASSERT_EQ(dialogs->getDialogsCount(), 2) << event << ", " << opener;
            sees(way) ? answer(way) : back();
            ASSERT_EQ(dialogs->getLastDialog(), dialog()) << event << ", " << opener << ", " << way;
        }
        // Opening and closing the picker three times has left no trace in the match.
        EXPECT_EQ(match().saveToString(), before);
    }
}

TEST_F(EventsInMatchTest, AFullHandWithAnUnfinishedWonderIsOfferedNoRow) {
    // Both halves are needed: with room in the hand a card could be taken, and without an
    // unfinished wonder a new one could be begun.
    startPolitics({PERSON, PERSON}, [] {
        const DevelopedCity city;
        city.hold({Card::ID_IRON, Card::ID_ALCHEMY, Card::ID_DRAMA, Card::ID_MONARCHY});
        city->addWonderCard(card(Card::ID_PYRAMIDS), 0);
    });
    play(Card::ID_INTERNATIONAL_AGREEMENT);
    expectAlert(NodeName::ACCEPT_GIFT, "HAND_IS_FULL");
    answer(NodeName::DECLINE_GIFT);
    expectMainPhaseOf(0);
}

TEST_F(EventsInMatchTest, NobodyAnswersForAComputerWhoseCityIsShown) {
    startPolitics({PERSON, COMPUTER});
    play(Card::ID_DEVELOPMENT_OF_MARKETS);
    back();
    // Answers for seat 0 without touch, so that the event still waits for the computer in seat 1
    // when that city is put on view.
    gameClient->getBrain()->chooseGoods(match().getPlayer(0), Stat::FOOD);
    match().takePoliticalPhase({});
    gameClient->setActivePlayerPos(1);
    scene().getScreens().showAction(pending());
    pass(1);
    ASSERT_TRUE(dialog());
    EXPECT_FALSE(sees(NodeName::CHOOSE_FOOD) || sees(NodeName::EVENT_BUTTON));
}

TEST_F(EventsInMatchTest, RaidersTakeWhatThereIs) {
    for (const int resources : {1, 0}) {
        // The three warriors make seat 0 the strongest, so seat 1 is the victim, once with a
        // single resource and once with nothing.
        startPolitics({PERSON, PERSON}, [resources] {
            arm();
            setGoods(1, resources, 0);
        });
        play(Card::ID_RAIDERS);
        answer(NodeName::EVENT_BUTTON);
        answer(NodeName::EVENT_BUTTON);
        // With a resource left, seat 1 has to take the device and choose. With nothing to lose, no
        // picker comes up and the event goes on by itself.
        if (resources > 0) {
            back();
            answer(NodeName::EVENT_BUTTON);
            // One resource is all there is, so the choice can be confirmed with that alone.
            answer(NodeName::oneMore(Stat::RESOURCE));
            answer(NodeName::CONFIRM_CHOICE);
        }
        EXPECT_EQ(civilization(1).getResources(), 0);
        answer(NodeName::EVENT_BUTTON);
        expectMainPhaseOf(0);
    }
}

TEST_F(EventsInMatchTest, ACityWithoutPeopleLosesNobody) {
    startPolitics({PERSON, PERSON}, [] {
        dismissFreeWorkers(0);
        // Neither a worker in a building nor a free one is left, so there is no choice to make and
        // a single press is enough.
        DevelopedCity(0).employ({{Card::ID_AGRICULTURE, 0},
                                 {Card::ID_BRONZE, 0},
                                 {Card::ID_PHILOSOPHY, 0},
                                 {Card::ID_WARRIOR, 0}});
    });
    play(Card::ID_PESTILENCE);
    answer(NodeName::EVENT_BUTTON);
    expectMainPhaseOf(0);
}

class TerrorismTest : public EventsInMatchTest {
protected:
    void strike() {
        startPolitics({PERSON, PERSON, PERSON}, [] {
            // Seats 1 and 2 are put ahead of seat 0 in culture. This makes seat 0 the one who
            // strikes and the other two the victims.
            civilization(1).getStats().addCulture(5);
            civilization(2).getStats().addCulture(5);
        });
        play(Card::ID_TERRORISM);
    }
    // One number for each seat, in order. Every city starts with one worker in ID_PHILOSOPHY, so a
    // 0 marks a seat that has been hit.
    static std::vector<int> countScholars() {
        std::vector<int> scholars;
        for (const int seat : {0, 1, 2})
            scholars.push_back(DevelopedCity(seat).getWorkers(Card::ID_PHILOSOPHY));
        return scholars;
    }
};

TEST_F(TerrorismTest, TheVictimsAreHitOneAfterTheOther) {
    strike();
    answer(NodeName::EVENT_BUTTON);
    loseWorkerOf(Card::ID_PHILOSOPHY);
    back();
    EXPECT_THAT(countScholars(), ElementsAre(1, 0, 1));
    answer(NodeName::EVENT_BUTTON);
    loseWorkerOf(Card::ID_PHILOSOPHY);
    EXPECT_THAT(countScholars(), ElementsAre(1, 0, 0));
    expectMainPhaseOf(0);
}

TEST_F(TerrorismTest, WhenTheLastVictimHasLeftTheTerroristLosesNothing) {
    strike();
    answer(NodeName::EVENT_BUTTON);
    loseWorkerOf(Card::ID_PHILOSOPHY);
    back();
    // The second victim leaves while its loss is still to be chosen. The loss must not pass to
    // seat 0, nor be taken from the city that was left.
    match().getPlayer(2)->leaveMatch();
    answer(NodeName::EVENT_BUTTON);
    EXPECT_THAT(countScholars(), ElementsAre(1, 0, 1));
    expectMainPhaseOf(0);
}

TEST_F(TerrorismTest, AChoiceOnItsWayIsDroppedWhenAllDialogsClose) {
    strike();
    answer(NodeName::EVENT_BUTTON);
    answer(ChoiceGrid::getButtonName(Card::ID_PHILOSOPHY));
    // A bare tap, without a wait after it, so that the choice has been made but not yet carried
    // out when the dialogs close.
    tap(ChoiceGrid::getButtonName(Card::ID_PHILOSOPHY));
    scene().closeDialogs();
    waitUntilIdle();
    EXPECT_THAT(countScholars(), ElementsAre(1, 1, 1));
}

TEST_F(EventsInMatchTest, ThePhaseDoesNotEndUntilAPlayedEventIsResolved) {
    const std::pair<const char*, std::function<void()>> attempts[] = {
        {"a tap", [this] { tap(NodeName::SANDGLASS); }},
        {"a press that takes its time",
         [this] {
             press(getMiddle(*find(NodeName::SANDGLASS)));
             pass(0.12f);
             release();
         }},
        {"no finger at all", [this] { scene().endPhase(); }},
        {"giving up", [this] { scene().giveUp(); }},
    };
    for (const auto& [name, attempt] : attempts) {
        SCOPED_TRACE(name);
        // ID_RATS is the card to be played, while ID_DEVELOPMENT_OF_SCIENCE lies on the pile and
        // is the event that comes up when it is.
        startPolitics({PERSON, PERSON}, [] { DevelopedCity(0).hold({Card::ID_RATS}); });
        putOnPile(Card::ID_DEVELOPMENT_OF_SCIENCE);
        hand().show(HandSide::Military);
        waitUntilIdle();
        const engine::Point from = getMiddle(*hand().findCard(card(Card::ID_RATS)));
        drag(from, {400, 330});
        // The attempt is made inside the condition, so it is repeated for as long as the event
        // dialog has not appeared. This covers the whole time between letting go of the card and
        // the event.
        const auto isResolved = [&] {
            if (!dialog())
                attempt();
            return dialog() != nullptr;
        };
        ASSERT_TRUE(passUntil(isResolved));
        waitUntilIdle();
        // None of the attempts has ended the phase, and none has left a dialog of its own beside
        // that of the event.
        EXPECT_EQ(match().getPhase(), Match::POLITICAL_PHASE);
        EXPECT_EQ(dialogs->getDialogsCount(), 1);
        answer(NodeName::EVENT_BUTTON);
        expectMainPhaseOf(0);
    }
}

// ---- Auctions ----

TEST_F(EventsInMatchTest, TheHighestBidIsPaidWithUnitsAndCards) {
    startPolitics({PERSON, PERSON, PERSON}, [] {
        arm();
        DevelopedCity(0).hold({Card::ID_DEFENSE_3});
    });
    play(Card::ID_HISTORIC_TERRITORY);
    // The bid starts at 1 and goes no lower, so lowering changes nothing and raising twice makes
    // 3. If it could fall to 0, the result would be 2.
    for (const char* step : {NodeName::LOWER_BID, NodeName::RAISE_BID, NodeName::RAISE_BID})
        tap(step);
    answer(NodeName::COLONY_OK);
    for (int rival = 0; rival < 2; ++rival) {
        EXPECT_TRUE(sees("NOT_ENOUGHT_NAVIGATION_TO_BID"));
        answer(NodeName::COLONY_PASS);
    }
    EXPECT_EQ(pending()->getMaxBid(), 3);
    expectAlert(NodeName::COLONY_OK, "NOT_ENOUGHT_NAVIGATION");

    answer(NodeName::SEND_CARDS);
    tap(hand().findCard(card(Card::ID_DEFENSE_3)));
    pass(0.5f);
    answer("OK");
    waitUntilIdle();
    EXPECT_THAT(getPanelTexts(), IsSupersetOf({"0]", "3]", "3]", "1]"})) << "cards alone leave 1 to pay";
    // The card is worth the whole bid of 3, but a colony also costs at least one unit, so paying
    // is still refused.
    expectAlert(NodeName::COLONY_OK, "NOT_ENOUGHT_NAVIGATION");

    sendWarriors(1);
    answer(NodeName::COLONY_OK);
    EXPECT_TRUE(civilization(0).getColonyByCardId(Card::ID_HISTORIC_TERRITORY));
    // Of the three warriors one was sent, and the card went with him.
    EXPECT_EQ(DevelopedCity(0).getWorkers(Card::ID_WARRIOR), 2);
    EXPECT_FALSE(DevelopedCity(0).holds(Card::ID_DEFENSE_3));
    expectMainPhaseOf(0);
}

TEST_F(EventsInMatchTest, TheOnlyBidderPaysAtOnceAndARebuiltPanelHasForgottenHisChoice) {
    // Without warriors seat 1 cannot bid, so seat 0 pays directly after its own bid.
    startPolitics({PERSON, PERSON}, [] { DevelopedCity(1).employ({{Card::ID_WARRIOR, 0}}); });
    play(Card::ID_HISTORIC_TERRITORY);
    answer(NodeName::RAISE_BID);
    answer(NodeName::COLONY_OK);
    // Raising had no effect, because the bid cannot exceed what the one warrior of seat 0 could
    // pay.
    EXPECT_EQ(pending()->getMaxBid(), 1);
    expectAlert(NodeName::SEND_CARDS, "NO_COLONIZATION_CARDS_TO_PLAY");
    sendWarriors(1);
    // Builds the panel anew. The warrior chosen before must not count any longer, so the same
    // COLONY_OK is refused.
    scene().endPhase();
    waitUntilIdle();
    EXPECT_THAT(dialog()->getSacrificedUnits(), IsEmpty());
    expectAlert(NodeName::COLONY_OK, "NOT_ENOUGHT_NAVIGATION");
}

TEST_F(EventsInMatchTest, TheOwnerIsToldThatNobodyWantedTheColony) {
    startPolitics({PERSON, PERSON});
    play(Card::ID_HISTORIC_TERRITORY);
    answer(NodeName::COLONY_PASS);
    answer(NodeName::COLONY_PASS);
    EXPECT_TRUE(sees("NOONE_WANTED_THIS_COLONY"));
    answer(NodeName::EVENT_BUTTON);
    expectMainPhaseOf(0);
}

TEST_F(EventsInMatchTest, ABidderWhoLeavesWithoutPayingIsNoWinner) {
    startPolitics({PERSON, PERSON, PERSON});
    play(Card::ID_HISTORIC_TERRITORY);
    for (const char* step :
         {NodeName::RAISE_BID, NodeName::COLONY_OK, NodeName::COLONY_PASS, NodeName::COLONY_PASS})
        answer(step);
    ASSERT_TRUE(sees("WINNER"));
    // Keeps the auction alive after the bidder has left, because it is shown once more below.
    const engine::RefPtr auction(pending());
    ASSERT_TRUE(gameClient->getBrain()->leaveMatch(match().getPlayer(0)));
    dialog()->close();
    waitUntilIdle();
    // The same action is opened in a new panel, which has to see that its best bidder is gone and
    // must not name him as the winner.
    scene().getScreens().showAction(auction.get());
    waitUntilIdle();
    EXPECT_TRUE(sees("BEST_BIDDER_LEFT"));
    EXPECT_FALSE(sees("WINNER"));
}

TEST_F(EventsInMatchTest, TheOwnerIsToldThatTheBestBidderLeftWithoutPaying) {
    startPolitics({PERSON, PERSON, PERSON});
    play(Card::ID_HISTORIC_TERRITORY);
    // Seat 1 alone makes a bid, so it is the one that owes the payment when it gives up. Seat 0,
    // which played the card, then has to take the device back.
    for (const char* step : {NodeName::COLONY_PASS, NodeName::COLONY_OK, NodeName::COLONY_PASS})
        answer(step);
    ASSERT_TRUE(pending()->isWaitingForSacrifice());
    scene().giveUp();
    waitUntilIdle();
    takeDevice();
    EXPECT_TRUE(sees("BEST_BIDDER_LEFT"));
    answer(NodeName::EVENT_BUTTON);
    expectMainPhaseOf(0);
}

TEST_F(EventsInMatchTest, TheMissionAboutEventsRefusesABidOfThree) {
    startPolitics({PERSON, PERSON}, [] { DevelopedCity(0).employ({{Card::ID_WARRIOR, 4}}); });
    play(Card::ID_WEALTHY_TERRITORY);
    match().setMissionId(MISSION_EVENTS);
    // From 1 the bid rises to 3, which the mission refuses, so no bid is recorded. The third tap
    // makes it 4, which is accepted.
    tap(NodeName::RAISE_BID);
    tap(NodeName::RAISE_BID);
    expectAlert(NodeName::COLONY_OK, "CHOOSE_4_NAVIGATION_POINTS");
    EXPECT_EQ(pending()->getMaxBid(), 0);
    tap(NodeName::RAISE_BID);
    tap(NodeName::COLONY_OK);
    EXPECT_EQ(pending()->getMaxBid(), 4);
}

// ---- Looking back ----

TEST_F(EventsInMatchTest, TheEventsOfTheLastRoundFollowItsFightsInOneDialog) {
    startPolitics({PERSON, PERSON, PERSON, PERSON}, [] {
        // Seat 0 has attacked seat 1 and was beaten off. The two calls at the end finish the turn
        // of seat 0, so the fight lies in the past for everybody who looks back later.
        const auto raid = PendingAction::create(card(Card::ID_ENSLAVE), PendingAction::AGGRESSION_CLOSED,
                                                match().getPlayer(0)->getId());
        raid->setReceiver(match().getPlayer(1)->getId());
        raid->setWinnerId(raid->getReceiver());
        raid->setResponse(PendingAction::AGGRESSION_DEFENDED);
        match().getWorld()->addPendingAction(raid);
        match().takePoliticalPhase({});
        match().takeMainPhase({});
    });
    // Seats 1 and 2 play one event each and end their turns. Seat 3 therefore has three things to
    // look back on: the fight and the two events.
    for (const int event : {Card::ID_DEVELOPMENT_OF_CRAFTS, Card::ID_NO_EVENT}) {
        dismissDialogs();
        play(event);
        answer(NodeName::EVENT_BUTTON);
        endPhase();
        back();
    }
    EXPECT_TRUE(isOpen(AttackDialog::TAG) && sees("1/3"));
    back();
    const EventCardDialog* first = dialog();
    ASSERT_TRUE(first && sees("2/3"));
    EXPECT_THAT(getPanelTexts(), ElementsAre("+2*", "+2*", "+2*", "+2*"));
    answer(NodeName::EVENT_BUTTON);
    // The same dialog moves on to the next event; no second one is opened above or after it.
    EXPECT_EQ(dialog(), first);
    EXPECT_TRUE(sees("3/3") && !sees("2/3"));
    EXPECT_EQ(first->getCard()->getCardId(), Card::ID_NO_EVENT);
    answer(NodeName::EVENT_BUTTON);
    EXPECT_FALSE(dialogs->getLastDialog());
    EXPECT_EQ(match().getCurrentPlayerPos(), 3);
    // Closing the last of the three only ends the looking back. Seat 3 still has its politics
    // before it.
    EXPECT_EQ(match().getPhase(), Match::POLITICAL_PHASE);
}

TEST_F(EventsInMatchTest, ThePhaseEndsAfterALastLookWhenWhoeverWasAskedGivesUp) {
    // The strongest army gives seat 1 the choice in this event, although seat 0 plays the card.
    startPolitics({PERSON, PERSON, PERSON}, [] { DevelopedCity(1).employ({{Card::ID_WARRIOR, 3}}); });
    play(Card::ID_INTERNATIONAL_AGREEMENT);
    answer(NodeName::EVENT_BUTTON);
    ASSERT_EQ(match().getCurrentPlayerPos(), 1);
    scene().giveUp();
    waitUntilIdle();
    // The device returns to seat 0, which sees the event once more without a result. Only the
    // press after that ends the phase.
    back();
    EXPECT_THAT(getPanelTexts(), IsSupersetOf({"-"}));
    answer(NodeName::EVENT_BUTTON);
    expectMainPhaseOf(0);
}

TEST_F(EventsInMatchTest, TheImmigrantsAreShownEvenIfTheirHostHasLeft) {
    // The worker in ID_RELIGION sets seat 1 apart and brings the immigrants there. The gain has
    // already been given, so its line stays even when the seat is empty.
    startPolitics({PERSON, PERSON, PERSON}, [] { DevelopedCity(1).employ({{Card::ID_RELIGION, 1}}); });
    play(Card::ID_IMMIGRATION);
    match().getPlayer(1)->leaveMatch();
    dialog()->reload(pending());
    EXPECT_THAT(getPanelTexts(), IsSupersetOf({"+~"}));
}

TEST_F(EventsInMatchTest, APactThatIsOverIsShownAndEndsNoPhase) {
    startPolitics({PERSON, PERSON, PERSON});
    auto pact = PendingAction::create(card(Card::ID_TRADE_ROUTES_AGREEMENT), PendingAction::PACT_CLOSED,
                                      match().getPlayer(1)->getId());
    pact->setReceiver(match().getPlayer(2)->getId());
    pact->setResponse(PendingAction::PACT_ACCEPTED);
    scene().getPolitics().showEvent({.action = pact.get(), .onClosed = note("closed")});
    // Gives up the test's own reference before the dialog has been looked at, so the dialog has to
    // hold the pact itself.
    pact = nullptr;
    waitUntilIdle();
    EXPECT_THAT(getPanelTexts(), ElementsAre(__("PACT_ACCEPTED"), "A", "B"));
    answer(NodeName::EVENT_BUTTON);
    EXPECT_THAT(events, ElementsAre("closed"));
    // Closing the dialog calls onClosed and nothing more. The pact is over and is not what the
    // current phase is waiting for, so politics go on.
    EXPECT_EQ(match().getPhase(), Match::POLITICAL_PHASE);
}

} // namespace
} // namespace zelvane::civ
