// What one line of the journal says a move did.
#pragma once

#include "engine/Property.h"
#include "engine/Ref.h"
#include "game/journal/AiActionType.h"
#include "game/Json.h"
#include "game/world/PendingAction.h"

#include <vector>

namespace zelvane::civ {

/// The kind of a move with the numbers that the journal, the thinking overlay and the dialog of a new era
/// show for it. A move fills only what it has to tell, everything else keeps its initial value. An
/// aggression, war, pact, event or colony that the others have answered is kept whole, as its pending action.
class JournalAction : public engine::Ref {
public:
    static engine::RefPtr<JournalAction> create();
    /// Null when a member is missing or of another type.
    static engine::RefPtr<JournalAction> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const;

    AiActionType getAction() const { return AiActionType(action); }
    void setAction(int kind) { action = kind; }

    PendingAction* getPendingAction() const { return pendingAction.get(); }
    void setPendingAction(engine::RefPtr<PendingAction> answered) { pendingAction = std::move(answered); }

    // The price of the move.
    PROPERTY(int, civilActionsUsed, CivilActionsUsed, 0);
    PROPERTY(int, militaryActionsUsed, MilitaryActionsUsed, 0);
    PROPERTY(int, resourceCost, ResourceCost, 0);
    PROPERTY(int, foodCost, FoodCost, 0);
    PROPERTY(int, scienceCost, ScienceCost, 0);

    // Cards, buildings, units and wonders. Cards are card ids, upgrades go from era to era.
    PROPERTY(int, cardId, CardId, 0);
    PROPERTY(int, actionCardId, ActionCardId, 0);
    PROPERTY(int, bonusValue, BonusValue, 0);
    PROPERTY(int, bonusStat, BonusStat, 0);
    PROPERTY(bool, forUnits, ForUnits, false);
    PROPERTY(int, upgradeFrom, UpgradeFrom, 0);
    PROPERTY(int, upgradeTo, UpgradeTo, 0);
    PROPERTY(int, upgradeToCardId, UpgradeToCardId, 0);
    PROPERTY(int, stagesToBuild, StagesToBuild, 0);
    PROPERTY(bool, wonderComplete, WonderComplete, false);
    PROPERTY(bool, contentWorker, ContentWorker, false);
    PROPERTY(bool, newWorker, NewWorker, false);
    PROPERTY(bool, governmentRevolution, GovernmentRevolution, false);
    PROPERTY(bool, revolutionBySoldiers, RevolutionBySoldiers, false);

    // Production.
    PROPERTY(int, consumption, Consumption, 0);
    PROPERTY(int, corruption, Corruption, 0);
    PROPERTY(int, hunger, Hunger, 0);
    PROPERTY(bool, revolution, Revolution, false);

    // Between players. Places are seats.
    PROPERTY(bool, civA, CivA, false);
    PROPERTY(bool, pactResource, PactResource, false);
    PROPERTY(int, attackerPos, AttackerPos, 0);
    PROPERTY(int, defenderPos, DefenderPos, 0);
    PROPERTY(int, winner1Pos, Winner1Pos, 0);
    PROPERTY(int, winner2Pos, Winner2Pos, 0);
    PROPERTY(int, winner3Pos, Winner3Pos, 0);
    PROPERTY(int, winner4Pos, Winner4Pos, 0);
    PROPERTY(int, giveUpPos, GiveUpPos, 0);

    // Lost at the end of an era, as card ids.
    PROPERTY(int, antiqueLeader, AntiqueLeader, 0);
    PROPERTY(int, antiqueWonder, AntiqueWonder, 0);
    PROPERTY(std::vector<int>, antiquePacts, AntiquePacts, {});
    PROPERTY(std::vector<int>, antiqueCivilCards, AntiqueCivilCards, {});
    PROPERTY(std::vector<int>, antiqueMilitaryCards, AntiqueMilitaryCards, {});

private:
    struct Member;
    static const Member members[];

    int action = 0;
    engine::RefPtr<PendingAction> pendingAction;
};

} // namespace zelvane::civ
