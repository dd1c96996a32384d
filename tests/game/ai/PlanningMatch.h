// A computer player on turn in the era that a test asks for, with an empty card row.
#pragma once

#include "game/ai/ComputerMatch.h"
#include "game/ai/Modifier.h"
#include "game/world/Deck.h"
#include "game/world/Track.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

class PlanningMatch : public ComputerMatch {
public:
    explicit PlanningMatch(int era) : ComputerMatch({1, 1}) {
        putOnTurn(seat);
        world()->getTrack()->getCardsRef().fill(nullptr);
        for (int over = 0; over < era; ++over)
            world()->getCivilDecks()[over]->setCards({});
    }

    /// How much the computer player wants the move now.
    float judge(AiAction action) const {
        Modifier(*planner()).judge(action);
        return action.profitDynamic;
    }
    void layOut(int cardId) const { world()->getTrack()->getCardsRef()[0] = card(cardId); }
    void holdCivil(int cardId, bool fresh = false) const {
        Hand* hand = own()->getCivilHand();
        hand->addCard(card(cardId));
        if (fresh)
            hand->markAsFresh(*card(cardId));
    }
    void setCounted(int stat, int amount) const { own()->getStatsCounted().addStat({stat, amount}); }
    void setWorkers(int cardId, int workers) const {
        own()->getBuildingTechByCardId(cardId)->setWorkers(workers);
    }
    void declareWar() const { own()->startWar(0, static_cast<WarCard*>(card(Card::ID_HOLY_WAR))); }
};

/// What makes a case special.
using Given = std::function<void(const PlanningMatch&)>;

} // namespace zelvane::civ
