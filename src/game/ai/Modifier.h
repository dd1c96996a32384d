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
class Modifier {
public:
    explicit Modifier(const AiBrain& planner) : situation(planner) {}

    /// Gives the move its dynamic profit. Those that end a revolt get a better static profit, too.
    void judge(AiAction& action) const;

    /// Whether a leader suits the player's plan (ModifierLeaders.cpp). Draws from `lrand48` for some.
    bool isPromoLeader(int cardId) const;
    const Situation& getSituation() const { return situation; }

private:
    // ---- The civilization as a whole (Modifier.cpp) ----

    float getNoLeaderModifier(const AiAction& action) const;
    float getHungerModifier(const AiAction& action) const;
    float getRevolutionModifier(AiAction& action) const;

    // ---- The move by its kind (Modifier.cpp) ----

    float getCivilizationModifier(const AiAction& action) const;

    // ---- Cards (ModifierCards.cpp) ----

    float getTakeCardModifier(const Card& card, int takeCost) const;
    float getPlayTechnologyModifier(const AiAction& action) const;
    float getPlayTacticModifier(TacticCard* tactic) const;
    float getPlayActionCardModifier(const Card& card) const;

    // ---- Workers, buildings and wonders (ModifierBuildings.cpp) ----

    float getAddFreeWorkerModifier() const;
    float getBuildWonderModifier(const Card& wonder) const;
    float getAddTheaterModifier() const;
    float getAddLibraryModifier() const;
    float getAddArenaModifier() const;
    float getAddLaboratoryModifier() const;
    float getAddReligionModifier() const;
    float getAddMineModifier() const;
    float getAddFarmModifier() const;
    float getUpgradeArenaModifier() const;
    float getUpgradeLaboratoryModifier() const;
    float getUpgradeReligionModifier() const;
    float getUpgradeMineModifier() const;
    float getUpgradeFarmModifier() const;

    // ---- Units (ModifierUnits.cpp) ----

    float getAddInfrantryModifier() const;
    float getAddCavarlyModifier() const;
    float getAddCannonModifier() const;
    float getAddPlaneModifier() const;

    Situation situation;
};

} // namespace zelvane::civ
