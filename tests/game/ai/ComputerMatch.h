// A match in the political phase whose last seat is a computer player.
#pragma once

#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/component/TacticCard.h"
#include "game/rules/PoliticalMatch.h"

namespace zelvane::civ {

/// Counts how often the computer player hands over the turn, but leaves the match in the phase, so that a
/// test sees the answer itself.
class ComputerMatch : public PoliticalMatch {
public:
    explicit ComputerMatch(std::initializer_list<int> warriors) : PoliticalMatch(warriors, 1) {
        seat = int(warriors.size()) - 1;
        planner()->setAiPlayer(computer());
    }

    int seat;
    AiPlayer* computer() const { return static_cast<AiPlayer*>(player(seat)); }
    /// What the computer player has.
    Civilization* own() const { return civilization(seat); }
    AiBrain* planner() const { return gameClient->getAiBrain(); }

    /// Lets the computer player move and tells how often it handed over.
    int move() {
        putOnTurn(seat);
        handOvers = 0;
        computer()->doMove();
        return handOvers;
    }
    /// An action with this card waits for the computer player.
    PendingAction& ask(int cardId, int status, int owner = 0) const {
        auto asked = PendingAction::create(card(cardId), status, player(owner)->getId());
        asked->setReceiver(player(owner == seat ? 0 : seat)->getId());
        asked->addPlayerToVector(seat);
        world()->addPendingAction(asked);
        return action();
    }
    /// The computer player's aggression against the first seat, which doesn't defend itself.
    void winAggression(int cardId) const {
        own()->getStats().setFreeMilitaryActions(4);
        own()->getStatsCounted().addStat({Stat::MILITARY_ACTIONS, 4});
        putOnTurn(seat);
        ASSERT_TRUE(brain()->playAggressionCard(player(seat), hold<AggressionCard>(seat, cardId), 0, {}))
            << error();
        putOnTurn(0);
        ASSERT_TRUE(brain()->respondAggressionCard(player(0), {}, {}));
    }

    int handOvers = 0;
    void endPhase() override { ++handOvers; }
};

} // namespace zelvane::civ
