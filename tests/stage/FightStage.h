// The real match screen, ready for aggressions, wars and pacts.
#pragma once

#include "dialogs/turn/CurrentPlayerDialog.h"
#include "engine/Label.h"
#include "stage/DevelopedCity.h"
#include "stage/MatchStage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

/// Seat 0 is a person in the first political phase, with actions enough for any card. Nobody has a military
/// card, and everybody one warrior.
class FightStage : public MatchStage {
protected:
    void startPolitics(const std::vector<int>& seats = {PERSON, PERSON}) {
        start(seats);
        activity.answer("isAuthorized()Z", true);
        while (match().getPhase() == Match::MAIN_PHASE && !HasFailure())
            passPhases(1);
        for (int seat = 0; seat < int(seats.size()); ++seat)
            civilization(seat).getMilitaryHand()->setCards({});
        giveActions(0);
    }
    static void giveActions(int seat) {
        civilization(seat).setGovernment(card(Card::ID_CONSTITUTIONAL_MONARCHY));
        civilization(seat).recountStats();
        civilization(seat).resetActions(0);
    }

    /// Gives a seat something to lose to every card.
    static void enrich(int seat) {
        const DevelopedCity city(seat);
        city.employ({{Card::ID_PHILOSOPHY, 2}});
        for (const int cardId : {Card::ID_LEADER_HORSELORD, Card::ID_PYRAMIDS, Card::ID_CODE_OF_LAWS,
                                 Card::ID_MASONRY, Card::ID_DEVELOPED_TERRITORY})
            city->addCard(card(cardId));
        city.setResources(4);
        city->clearFood();
        city->addFood(2);
        city->getStats().setScience(6);
        city->getStats().setCulture(5);
        city->recountStats();
    }

    /// A pact that seat 0 has offered.
    static void conclude(int cardId, int partner) {
        civilization(0).addPact(static_cast<PactCard*>(card(cardId)), 0, true, &civilization(partner),
                                partner);
    }

    // Steps of a person, each up to the next moment of rest
    void choose(const std::string& nameOrCaption) {
        tap(nameOrCaption);
        waitUntilIdle();
    }
    /// The person on turn gets the card, and plays it from its large picture.
    void play(int cardId) {
        DevelopedCity(match().getCurrentPlayerPos()).hold({cardId});
        refresh();
        hand().show(HandSide::Military);
        waitUntilIdle();
        tap(hand().findCard(card(cardId)));
        waitUntilIdle();
        choose(NodeName::PLAY_CARD);
    }
    void playAgainst(int cardId, int seat) {
        play(cardId);
        choose(NodeName::target(seat));
    }
    void takeOverDevice() {
        ASSERT_TRUE(isOpen(CurrentPlayerDialog::TAG));
        choose("OK");
    }

    std::string read(const std::string& name) const {
        const auto* label = dynamic_cast<engine::Label*>(find(name));
        return label ? label->getText() : "nothing";
    }
    static PendingAction* pendingAction() { return match().getWorld()->getPendingAction(); }
};

} // namespace zelvane::civ
