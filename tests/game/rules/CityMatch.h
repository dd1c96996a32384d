// A match in the main phase of the second round, in which seat 0 has all it needs for the moves of its city.
#pragma once

#include "game/component/ActionCard.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/journal/Journal.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"

#include <gmock/gmock.h>

namespace zelvane::civ {

class CityMatch : public TestMatch {
public:
    explicit CityMatch(int seats = 2) : TestMatch(seats) {
        (*this)->setRoundNumber(1);
        for (int seat = 0; seat < seats; ++seat) {
            civilization(seat)->recountStats();
            civilization(seat)->resetActions(0);
        }
        me()->addFood(6);
        me()->addResources(6);
        me()->getStats().setScience(20);
    }

    Civilization* me() const { return civilization(0); }
    Stats& stats() const { return me()->getStats(); }
    int missing() const { return brain()->getError()->getMissing().getValue(); }
    const JournalAction& lastMove() const { return *(*this)->getJournal()->getLastEntry()->getAction(); }

    template <class Kind = TechCard>
    static Kind* card(int cardId) {
        return dynamic_cast<Kind*>(TestMatch::card(cardId));
    }
    /// Puts a card into the hand where it belongs.
    template <class Kind = Card>
    Kind* hold(int cardId) const {
        Kind* held = card<Kind>(cardId);
        Hand* hand = held->getDeckType() == Card::DECK_CIVIL ? me()->getCivilHand() : me()->getMilitaryHand();
        hand->addCard(held);
        return held;
    }
};

} // namespace zelvane::civ
