// How much a computer player wants a move in the present situation.
#pragma once

#include "game/ai/AiAction.h"
#include "game/ai/Situation.h"

namespace zelvane::civ {

class AiBrain;
class Card;
class TacticCard;

/// Judges the candidates of one pass. The factor of a move is a product: 1 is neutral, larger values favour
/// the move, 0 forbids it. Made anew after every move, because it takes stock of the match only once.
///
/// The preferences stand in lists of rules (see `Preference`), by what a move is about. What a player wants
/// from the card row is the matter of `CardRowPlan`.
class Modifier {
public:
    explicit Modifier(const AiBrain& planner) : situation(planner) {}

    /// Gives the move its dynamic profit. Those that end a revolt get a better static profit, too.
    void judge(AiAction& action) const;

    /// Whether a leader suits the player's plan (ModifierLeaders.cpp). Draws from `lrand48` for some.
    bool isPromoLeader(int cardId) const;
    const Situation& getSituation() const { return situation; }

private:
    // ---- What the civilization needs most (Modifier.cpp) ----

    float getHungerModifier(const AiAction& action) const;
    float getRevolutionModifier(AiAction& action) const;

    // ---- The move by its kind ----

    float getCivilizationModifier(const AiAction& action) const;

    /// A new leader must be better than the present one (ModifierLeaders.cpp).
    float getNoLeaderModifier(const AiAction& action) const;

    // ModifierCards.cpp
    float getTakeCardModifier(const Card& card, int takeCost) const;
    float getPlayTechnologyModifier(const AiAction& action) const;
    float getPlayGovernmentModifier(const AiAction& action) const;
    float getPlayTacticModifier(TacticCard* tactic) const;
    float getPlayActionCardModifier(const Card& card) const;

    // ModifierBuildings.cpp
    float getAddFreeWorkerModifier() const;
    float getBuildWonderModifier(const Card& wonder) const;
    float getBuildingModifier(AiActionType actionType) const;
    float getUpgradeMineModifier() const;
    float getUpgradeFarmModifier() const;

    // ModifierUnits.cpp
    float getUnitModifier(AiActionType actionType) const;

    Situation situation;
};

} // namespace zelvane::civ
