/*
 * Turns a candidate move into its dynamic profit. The factor for the kind of move is looked up
 * first and then multiplied by factors for leader, hunger and unrest, so a single zero forbids the
 * move however urgent the others find it. Needs that raise plain moves stand in one table;
 * wonders, action cards and dismissals are decided in code. Besides the dynamic profit, a
 * dismissal that ends a revolt has its static profit overwritten.
 */
#include "game/ai/Modifier.h"

#include "game/ai/PeopleLoss.h"
#include "game/ai/Preference.h"
#include "game/component/TacticCard.h"
#include "game/player/Civilization.h"

#include <algorithm>
#include <iterator>

namespace zelvane::civ {

namespace {

/// How much more a move is worth in need.
struct Urgency {
    AiActionType move;
    int inHunger, inUnrest;
};
// clang-format off
constexpr Urgency URGENCIES[] = {
    // move            hunger   unrest
    {ADD_FREE_WORKER,  80,      80},
    {ADD_FARM,         70,      NEUTRAL},
    {UPGRADE_FARM,     100,     NEUTRAL},
    {ADD_THEATER,      NEUTRAL, 85},
    {ADD_ARENA,        NEUTRAL, 68},
    {UPGRADE_ARENA,    NEUTRAL, 100},
    {ADD_RELIGION,     NEUTRAL, 70},
    {UPGRADE_RELIGION, NEUTRAL, 98},
};
// clang-format on

float getUrgency(AiActionType move, int Urgency::*need) {
    // Only moves that a need affects stand in the table. Any other move isn't found and comes out
    // neutral, so the product stays as it was.
    const Urgency* urgency = std::ranges::find(URGENCIES, move, &Urgency::move);
    return float(urgency == std::end(URGENCIES) ? NEUTRAL : urgency->*need);
}

/// Of those whose worker can be dismissed to end a revolt. Farms come last while the people hunger.
bool isCheapestBuilding(const Card& card, const Situation& situation) {
    return card.getId() == findCheapest(situation.civilization, situation.foodOutlook <= 0,
                                        WhoGoes::WORKER_WHO_PLEASES_NOBODY);
}

} // namespace

void Modifier::judge(AiAction& action) const {
    // In the first round this factor stands alone: leader, hunger and unrest aren't asked.
    float factor = getCivilizationModifier(action);
    if (!situation.firstRound)
        factor =
            getNoLeaderModifier(action) * getHungerModifier(action) * factor * getRevolutionModifier(action);
    action.profitDynamic = factor;
}

// ---- What the civilization needs most ----

float Modifier::getHungerModifier(const AiAction& action) const {
    const Civilization& civilization = situation.civilization;
    const bool canFeedNewWorker = civilization.getFreeWorkerCost() <= situation.food;
    // With an outlook of 1, a surplus of 0, 2 food in store and a worker who costs 3, food is
    // short. With 3 in store it isn't, because the new worker can be paid for.
    const bool isShortOfFood = situation.foodOutlook < 0 || (situation.foodSurplus <= 0 && !canFeedNewWorker);
    if (!isShortOfFood)
        return NEUTRAL;

    if (action.actionType == BUILD_WONDER_STAGES) {
        const CivTechCard* wonder = civilization.getWonderUnderConstruction();
        // Only the stage after the fourth counts here. The pointer is tested first, since there
        // may be no wonder under construction.
        const bool isLastStageOfOceanLiner = wonder &&
                                             wonder->getCard()->getCardId() == Card::ID_OCEAN_LINER_SERVICE &&
                                             wonder->getStagesCompleted() == 4;
        return prefer({{isLastStageOfOceanLiner, 68}}, NEUTRAL);
    }
    if (action.actionType == PLAY_ACTION_CARD)
        return prefer({{action.card->getCardId() == Card::ID_BOUNTIFUL_HARVEST, 68}}, NEUTRAL);
    return getUrgency(action.actionType, &Urgency::inHunger);
}

float Modifier::getRevolutionModifier(AiAction& action) const {
    if (!situation.unrest && !situation.revolt)
        return NEUTRAL;
    if (action.actionType != DESTROY_BUILDING && action.actionType != DESTROY_UNIT)
        return getUrgency(action.actionType, &Urgency::inUnrest);

    // Normally nobody is given up, so the planner rates that far below everything else.
    constexpr float profitInRevolt = 1000;
    const bool endsRevolt = action.actionType == DESTROY_UNIT ? action.card->getCardId() == Card::ID_WARRIOR
                                                              : isCheapestBuilding(*action.card, situation);
    // Unrest alone justifies no dismissal, so without a revolt the factor stays neutral even for
    // the right building or unit.
    if (!situation.revolt || !endsRevolt)
        return NEUTRAL;
    action.profitStatic = profitInRevolt;
    return action.actionType == DESTROY_UNIT ? 65 : 60;
}

// ---- The move by its kind ----

float Modifier::getCivilizationModifier(const AiAction& action) const {
    switch (action.actionType) {
    case TAKE_CARD:
        return getTakeCardModifier(*action.card, action.takeCost);
    case PLAY_ACTION_CARD:
        return getPlayActionCardModifier(*action.card);
    case PLAY_TACTIC:
        // The cast is unchecked, so a PLAY_TACTIC action must carry a TacticCard.
        return getPlayTacticModifier(static_cast<TacticCard*>(action.card));
    case PLAY_GOVERNMENT_PEACE:
    case PLAY_GOVERNMENT_REVOLUTION:
        return getPlayGovernmentModifier(action);
    case PLAY_CIVIC:
    case PLAY_BUILDING_TECHNOLOGY:
    case PLAY_UNIT_TECHNOLOGY:
        return getPlayTechnologyModifier(action);
    case ADD_FREE_WORKER:
        return getAddFreeWorkerModifier();
    case BUILD_WONDER_STAGES:
        return getBuildWonderModifier(*action.card);
    case ADD_INFANTRY_UNIT:
    case ADD_CAVALRY_UNIT:
    case ADD_CANNON_UNIT:
    case ADD_PLANE_UNIT:
    case UPGRADE_INFANTRY_UNIT:
    case UPGRADE_CAVALRY_UNIT:
    case UPGRADE_CANNON_UNIT:
        return getUnitModifier(action.actionType);
    // Moves without a case, such as PLAY_LEADER and the dismissals, end here too and get the
    // neutral default of getBuildingModifier. What decides about them are the other factors in
    // judge.
    default:
        return getBuildingModifier(action.actionType);
    }
}

} // namespace zelvane::civ
