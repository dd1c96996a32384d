#include "game/ai/Modifier.h"

#include "game/ai/AiBrain.h"
#include "game/ai/Preference.h"
#include "game/component/TacticCard.h"
#include "game/player/Civilization.h"

namespace zelvane::civ {

namespace {

/// Farms don't count while the people hunger.
bool isCheapestBuilding(const Card& card, const Situation& situation) {
    constexpr int none = -1;
    const int typeLeftOut = situation.foodOutlook <= 0 ? Card::TYPE_FARM : none;
    const Card* cheapest = AiBrain::getCheapestBuilding(&situation.civilization, typeLeftOut);
    return cheapest && cheapest->getCardId() == card.getCardId();
}

} // namespace

void Modifier::judge(AiAction& action) const {
    float factor = getCivilizationModifier(action);
    if (!situation.firstRound)
        factor =
            getNoLeaderModifier(action) * getHungerModifier(action) * factor * getRevolutionModifier(action);
    action.profitDynamic = factor;
}

// ---- What the civilization needs most ----

float Modifier::getHungerModifier(const AiAction& action) const {
    const Civilization& civilization = situation.civilization;
    const bool canFeedNewWorker = civilization.getFreeWorkerCost(false) <= situation.food;
    const bool isShortOfFood = situation.foodOutlook < 0 || (situation.foodSurplus <= 0 && !canFeedNewWorker);
    if (!isShortOfFood)
        return NEUTRAL;

    const CivTechCard* wonder = civilization.getWonderUnderConstruction();
    const bool isLastStageOfOceanLiner = wonder &&
                                         wonder->getCard()->getCardId() == Card::ID_OCEAN_LINEAR_SERVICE &&
                                         wonder->getStagesCompleted() == 4;
    switch (action.actionType) {
    case ADD_FREE_WORKER:
        return 80;
    case ADD_FARM:
        return 70;
    case UPGRADE_FARM:
        return 100;
    case BUILD_WONDER_STAGES:
        return prefer({{isLastStageOfOceanLiner, 68}}, NEUTRAL);
    case PLAY_ACTION_CARD:
        return prefer({{action.card->getCardId() == Card::ID_BOUNTIFUL_HARVEST, 68}}, NEUTRAL);
    default:
        return NEUTRAL;
    }
}

float Modifier::getRevolutionModifier(AiAction& action) const {
    if (!situation.unrest && !situation.revolt)
        return NEUTRAL;

    // Giving up people is the last resort, so the planner rates it far below everything else.
    constexpr float profitOfLastResort = 1000;
    switch (action.actionType) {
    case ADD_FREE_WORKER:
        return 80;
    case ADD_THEATER:
        return 85;
    case ADD_ARENA:
        return 68;
    case ADD_RELIGION:
        return 70;
    case UPGRADE_ARENA:
        return 100;
    case UPGRADE_RELIGION:
        return 98;
    case DESTROY_BUILDING:
        if (!situation.revolt || !isCheapestBuilding(*action.card, situation))
            return NEUTRAL;
        action.profitStatic = profitOfLastResort;
        return 60;
    case DESTROY_UNIT:
        if (!situation.revolt || action.card->getCardId() != Card::ID_WARRIOR)
            return NEUTRAL;
        action.profitStatic = profitOfLastResort;
        return 65;
    default:
        return NEUTRAL;
    }
}

// ---- The move by its kind ----

float Modifier::getCivilizationModifier(const AiAction& action) const {
    switch (action.actionType) {
    case TAKE_CARD:
        return getTakeCardModifier(*action.card, action.takeCost);
    case PLAY_ACTION_CARD:
        return getPlayActionCardModifier(*action.card);
    case PLAY_TACTIC:
        return getPlayTacticModifier(static_cast<TacticCard*>(action.card));
    case PLAY_GOVERMENT_PEACE:
    case PLAY_GOVERMENT_REVOLUTION:
        return getPlayGovernmentModifier(action);
    case PLAY_CIVIC:
    case PLAY_BUILDING_TECHNOLOGY:
    case PLAY_UNIT_TECHNOLOGY:
        return getPlayTechnologyModifier(action);
    case ADD_FREE_WORKER:
        return getAddFreeWorkerModifier();
    case BUILD_WONDER_STAGES:
        return getBuildWonderModifier(*action.card);
    case ADD_INFRANTRY_UNIT:
    case ADD_CAVARLY_UNIT:
    case ADD_CANNON_UNIT:
    case ADD_PLANE_UNIT:
    case UPGRADE_INFRANTRY_UNIT:
    case UPGRADE_CAVARLY_UNIT:
    case UPGRADE_CANNON_UNIT:
        return getUnitModifier(action.actionType);
    default:
        return getBuildingModifier(action.actionType);
    }
}

} // namespace zelvane::civ
