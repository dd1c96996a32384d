// Which units a computer player wants.
#include "game/ai/Modifier.h"

#include "game/ai/AiBrain.h"
#include "game/ai/Preference.h"
#include "game/component/TacticCard.h"
#include "game/player/Civilization.h"

#include <algorithm>
#include <iterator>

namespace zelvane::civ {

namespace {

/// What cavalry is worth to a tactic by the number of units that it lacks.
constexpr int CAVALRY_BY_LACKING_UNITS[] = {36, 40, 45, 50};
// Added only to the value from the table, so it plays no part in war or without a tactic. Two
// lacking units give 45, and 57 with the leader.
constexpr int LOVE_OF_CAVALRY = 12;

} // namespace

float Modifier::getUnitModifier(AiActionType actionType) const {
    const Civilization& civilization = situation.civilization;
    const TacticCard* tactic = civilization.getTactic();
    // Without a tactic nothing is lacking, so the count is 0. The rules must therefore ask
    // hasTactic before they read a 0 as complete armies.
    const auto getLackingCount = [&](int unitType) {
        return tactic ? situation.planner.getTacticLackingCount(tactic, unitType) : 0;
    };
    const bool hasTactic = tactic != nullptr;
    const bool atWar = situation.atWar;
    const bool countsCompetition = situation.hasImpact(Card::ID_IMPACT_OF_COMPETITION);

    switch (actionType) {
    case ADD_INFANTRY_UNIT: {
        const bool hasLeaderOfWarriors = situation.hasLeader(Card::ID_LEADER_BARD);
        const bool wantsWarriors = hasLeaderOfWarriors && AiBrain::getWarriorsCount(&civilization) < 2;
        // The rules for players without a tactic stand before the one that forbids infantry when
        // none is lacking; the other way round, such players could never add any in peace. With a
        // tactic that lacks infantry the value is 41, or 50 while the leader of warriors has fewer
        // than two.
        return prefer(
            {
                {atWar, 60},
                {!hasTactic && wantsWarriors, 50},
                {!hasTactic, situation.lastByStrength ? 40 : 0},
                {getLackingCount(Card::TYPE_INFANTRY) == 0, 0},
                {hasLeaderOfWarriors, wantsWarriors ? 50 : NEUTRAL},
            },
            41);
    }
    // In war an upgrade is worth 10 more than a new unit of the same kind: 70 against 60 here, 80
    // against 70 for cavalry and 90 against 80 for cannons.
    case UPGRADE_INFANTRY_UNIT:
        return prefer({{atWar, 70}}, 37);

    case ADD_CAVALRY_UNIT: {
        const bool hasLeaderOfCavalry = situation.hasLeader(Card::ID_LEADER_HORSELORD);
        // Keeps the index inside the table: with 5 lacking units the last entry, 50, is used.
        const int lacking =
            std::min<int>(getLackingCount(Card::TYPE_CAVALRY), std::size(CAVALRY_BY_LACKING_UNITS) - 1);
        return prefer(
            {
                {atWar, 70},
                {!hasTactic && hasLeaderOfCavalry, 42},
                {!hasTactic, situation.lastByStrength ? 40 : 36},
            },
            CAVALRY_BY_LACKING_UNITS[lacking] + (hasLeaderOfCavalry ? LOVE_OF_CAVALRY : 0));
    }
    case UPGRADE_CAVALRY_UNIT:
        return prefer({{atWar, 80}}, 39);

    case ADD_CANNON_UNIT:
        // A player with a tactic is settled by the second rule, so the reason to arm counts only
        // without one.
        return prefer(
            {
                {atWar, 80},
                {hasTactic, getLackingCount(Card::TYPE_CANNONS) > 0 ? 43 : NEUTRAL},
                {situation.reasonToArmor, countsCompetition ? 39 : 31},
            },
            NEUTRAL);
    case UPGRADE_CANNON_UNIT:
        return prefer({{atWar, 90}}, 33);

    case ADD_PLANE_UNIT: {
        // With a multiplier of 2 and one plane worker another plane is worth 90 in war; with two
        // workers it drops to 70.
        const bool hasArmyToSupport = civilization.getTacticMultiply() > civilization.getPlaneWorkers();
        return prefer(
            {
                {atWar, hasArmyToSupport ? 90 : 70},
                {countsCompetition, 39},
                {civilization.getTacticBonus() != 0, 31},
            },
            NEUTRAL);
    }
    default:
        return NEUTRAL;
    }
}

} // namespace zelvane::civ
