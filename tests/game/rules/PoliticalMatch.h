// A match in the political phase, in which every seat has warriors and all actions of its turn.
#pragma once

#include "game/component/TypedCards.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"

#include <gmock/gmock.h>

#include <initializer_list>

namespace zelvane::civ {

class PoliticalMatch : public TestMatch {
public:
    /// The number of warriors of each seat; the last seats may be computer players.
    explicit PoliticalMatch(std::initializer_list<int> warriors, int computers = 0)
        : TestMatch(int(warriors.size()), 1, FREE_MATCH, computers) {
        (*this)->setRoundNumber(2);
        (*this)->setTurnNumber(2 * int(warriors.size()));
        (*this)->setPhase(Match::POLITICAL_PHASE);
        int seat = 0;
        for (int units : warriors) {
            this->warriors(seat)->setUnits(units);
            civilization(seat)->recountStats();
            civilization(seat)->resetActions(0);
            ++seat;
        }
    }

    CivTechCard* warriors(int seat) const {
        return civilization(seat)->getMilitaryTechByCardId(Card::ID_WARRIOR);
    }
    /// So many warriors, as units to sacrifice.
    Brain::UnitCounts army(int seat, int count) const {
        return {{warriors(seat)->getCard()->getId(), count}};
    }
    PendingAction& action() const { return *world()->getPendingAction(); }

    void putOnTurn(int seat) const {
        (*this)->setTurnOwner(player(seat)->getId());
        gameClient->setActivePlayerPos(seat);
    }
    template <class Kind = Card>
    Kind* hold(int seat, int cardId) const {
        auto* held = dynamic_cast<Kind*>(TestMatch::card(cardId));
        civilization(seat)->getMilitaryHand()->addCard(held);
        return held;
    }

    bool attack(int target, int cardId, const Brain::UnitCounts& units = {}) const {
        return brain()->playAggressionCard(player(0), hold<AggressionCard>(0, cardId), target, units);
    }
    /// Declares the war and fights it at once, with these units given up on both sides.
    void fight(int cardId, const Brain::UnitCounts& units = {}, const Brain::UnitCounts& against = {}) const {
        auto* war = hold<WarCard>(0, cardId);
        civilization(0)->getStats().setFreeMilitaryActions(4);
        civilization(0)->getStatsCounted().addStat({Stat::MILITARY_ACTIONS, 4});
        ASSERT_TRUE(brain()->playWarCard(player(0), war, 1)) << error();
        ASSERT_TRUE(brain()->attackWar(player(0), war, 1, units));
        ASSERT_TRUE(brain()->respondWarCard(player(1), against));
    }
};

} // namespace zelvane::civ
