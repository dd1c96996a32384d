// Workers, and the buildings on which they work.
#include "framework/Achievements.h"
#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/MissionRules.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// A technology that the civilization doesn't have comes back as null and counts as having no
// workers, so callers need not test for it first.
bool hasWorkers(const Civilization& civilization, const TechCard& technology) {
    const CivTechCard* building = civilization.getBuildingTechByCardId(technology.getCardId());
    return building && building->getWorkers() > 0;
}

struct BuildingAchievement {
    int type;
    const char* achievement;
};
// Farms and mines advance the same achievement. knowsAllBuildings walks this table too, so a type
// added here also becomes a condition for ACH_ALL_BUILDINGS.
constexpr BuildingAchievement BUILDING_ACHIEVEMENTS[] = {
    {Card::TYPE_FARM, Achievements::ACH_BUD_PRODUKCYJNE},
    {Card::TYPE_MINE, Achievements::ACH_BUD_PRODUKCYJNE},
    {Card::TYPE_ARENA, Achievements::ACH_ARENA},
    {Card::TYPE_LAB, Achievements::ACH_NAUKOWCY},
    {Card::TYPE_LIBRARY, Achievements::ACH_BIBLIOTEKI},
    {Card::TYPE_RELIGION, Achievements::ACH_KSIA},
    {Card::TYPE_THEATER, Achievements::ACH_TEATRY},
};

bool knowsAllBuildings(const Civilization& civilization) {
    return std::ranges::all_of(BUILDING_ACHIEVEMENTS, [&](const BuildingAchievement& building) {
        return !civilization.getBuildingsTechsByType(building.type, false).empty();
    });
}

} // namespace

// ---- Workers ----

bool Brain::canAddFreeWorker(Player* player) {
    return canBuyWorker(player, player->getCivilization()->getFreeWorkerCost());
}

// The food price is a parameter, so the same conditions can be tested for a price other than the
// regular one that canAddFreeWorker passes.
bool Brain::canBuyWorker(const Player* player, int food) {
    if (!isWorkingInCity(player))
        return false;
    const Civilization* civilization = player->getCivilization();
    if (civilization->getStatsCounted().getPopulation() <= 0)
        return addError(Error::NO_CITIZEN_LEFT);
    // A worker who comes by liner needs no civil action, but the food is still due. addFreeWorker
    // charges by the same rule; change the two together.
    return (civilization->comesNextWorkerByLiner() || hasFreeCivilAction(civilization)) &&
           canPay(food, civilization->getFood(), Stat::FOOD);
}

bool Brain::addFreeWorker(Player* player, ActionCard* payingCard) {
    if (!canAddFreeWorker(player))
        return false;
    Civilization* civilization = player->getCivilization();
    const int cost = civilization->getFreeWorkerCost();
    // This is asked before the worker and the counter change below, so that the answer is the one
    // on which canBuyWorker relied.
    if (!civilization->comesNextWorkerByLiner())
        civilization->getStats().addFreeCivilActions(-1);
    civilization->removeFood(cost);
    // The food from the card arrives after the full price is paid, so it can't help to reach that
    // price. With a cost of 3, 3 food and a card worth 2, the player ends with 2; with 2 food the
    // action is refused. A card outside CARDS_FOR_POPULATION adds no food here but is removed as
    // well.
    if (payingCard) {
        if (isOneOf(*payingCard, CARDS_FOR_POPULATION))
            civilization->addFood(payingCard->getStatAmount());
        civilization->removeCard(payingCard);
    }
    civilization->setFreeWorkersCounter(civilization->getFreeWorkersCounter() + 1);
    // The number is taken on both sides of addFreeWorker to see whether the new worker adds to the
    // discontent. Going from 1 to 2 records ACTION_WORKER_ADDED as false; staying at 1 records
    // true. The worker is kept in both cases.
    const int discontentBefore = civilization->getDiscontentWorkers();
    civilization->addFreeWorker();
    const bool isContent = civilization->getDiscontentWorkers() <= discontentBefore;
    civilization->recountStats();
    onActionTaken({{ACTION_PERFORMED_ACTION, ADD_FREE_WORKER},
                   {ACTION_WORKER_ADDED, isContent},
                   {ACTION_FOOD_COST, cost},
                   {ACTION_CIVIL_ACTIONS, 1}});
    return true;
}

// ---- Building ----

bool Brain::isAtBuildingLimit(const Civilization& civilization, const Card& technology) {
    // The limit holds for urban buildings and is counted per type. With a limit of 3, the third
    // building of a type makes this true, so a fourth is refused.
    return technology.getKind() == Card::KIND_URBAN &&
           civilization.getBuildingsNumber(technology.getType()) >=
               civilization.getGovernment()->getBuildingLimit();
}

bool Brain::canAddBuilding(Player* player, ActionCard* payingCard, TechCard* technology) {
    if (!isWorkingInCity(player) || !isReady(player, payingCard))
        return false;
    const Civilization* civilization = player->getCivilization();
    // A missing worker is reported before price and limit are looked at, so a player who fails
    // several conditions is told of this one.
    if (!civilization->getStats().hasFreeWorker())
        return addError(Error::NO_FREE_WORKER);
    const int cost = civilization->getAddBuildingCost(technology, payingCard);
    if (!hasFreeCivilAction(civilization) || !canPay(cost, civilization->getResources(), Stat::RESOURCE))
        return false;
    if (isAtBuildingLimit(*civilization, *technology))
        return addError(Error::BUILDINGS_LIMIT_REACHED);
    return isInLesson(MissionRules(*gameClient->getMatch()).allowBuilding());
}

bool Brain::addBuilding(Player* player, ActionCard* payingCard, TechCard* technology) {
    if (!canAddBuilding(player, payingCard, technology))
        return false;
    Civilization* civilization = player->getCivilization();
    // The price is read before the building is added and while the card is still there, so that it
    // equals the one canAddBuilding has tested.
    const int cost = civilization->getAddBuildingCost(technology, payingCard);
    civilization->addBuilding(technology);
    civilization->removeResources(cost);
    civilization->getStats().addFreeCivilActions(-1);
    civilization->getStats().addFreeWorkers(-1);
    civilization->recountStats();
    // A type stands in the table at most once, so one building advances at most one achievement; a
    // type that isn't listed advances none.
    for (const auto& [type, achievement] : BUILDING_ACHIEVEMENTS)
        if (type == technology->getType())
            advance(player, achievement, 1);
    if (knowsAllBuildings(*civilization))
        unlock(player, Achievements::ACH_ALL_BUILDINGS);

    MoveRecord move{{ACTION_PERFORMED_ACTION, ADD_BUILDING},
                    {ACTION_RESOURCE_COST, cost},
                    {ACTION_CIVIL_ACTIONS, 1},
                    {ACTION_CARD_ID, technology->getCardId()},
                    {ACTION_NEW_WORKER, isLatest(civilization, technology)}};
    // useUp gets the card together with the record and has to run before onActionTaken, which
    // receives the record in its final form. That is why the record is a variable here and not
    // built in the call.
    useUp(civilization, payingCard, move);
    onActionTaken(move);
    return true;
}

// ---- Upgrading ----

bool Brain::hasOutdatedBuilding(const Civilization& civilization, const Card& technology) {
    // One building behind the latest technology is enough for a yes. The comparison is made within
    // the type of the given card, whose own era plays no part.
    const auto isOutdated = [&](const CivTechCard* building) {
        return !isLatest(&civilization, building->getCard());
    };
    return std::ranges::any_of(civilization.getBuildingsTechsByType(technology.getType(), true), isOutdated);
}

bool Brain::canUpgradeBuilding(Player* player, ActionCard* payingCard, TechCard* technology, int toEra) {
    if (!isWorkingInCity(player))
        return false;
    const Civilization* civilization = player->getCivilization();
    // These tests come before the price, so that no cost is asked for an upgrade that can't
    // happen. upgradeBuilding relies on the last one: it follows the pointer to the target without
    // testing it again.
    if (toEra == technology->getEra() || !hasWorkers(*civilization, *technology) ||
        !civilization->getBuildingTechByEra(toEra, technology->getType()))
        return false;
    const int cost = civilization->getUpgradeBuildingCost(technology, payingCard, toEra);
    return isReady(player, payingCard) && hasFreeCivilAction(civilization) &&
           canPay(cost, civilization->getResources(), Stat::RESOURCE);
}

bool Brain::upgradeBuilding(Player* player, ActionCard* payingCard, TechCard* technology, int toEra) {
    if (!canUpgradeBuilding(player, payingCard, technology, toEra))
        return false;
    Civilization* civilization = player->getCivilization();
    const int cost = civilization->getUpgradeBuildingCost(technology, payingCard, toEra);
    // The target is kept for the record, which names both cards: ACTION_CARD_ID is the technology
    // that the worker leaves, while ACTION_NEW_WORKER is judged by the one to which he moves.
    const Card* target = civilization->getBuildingTechByEra(toEra, technology->getType())->getCard();
    civilization->upgradeBuilding(technology, toEra);
    civilization->removeResources(cost);
    civilization->getStats().addFreeCivilActions(-1);
    civilization->recountStats();

    MoveRecord move{{ACTION_PERFORMED_ACTION, UPGRADE_BUILDING},
                    {ACTION_RESOURCE_COST, cost},
                    {ACTION_CIVIL_ACTIONS, 1},
                    {ACTION_CARD_ID, technology->getCardId()},
                    {ACTION_UPGRADE_FROM, technology->getEra()},
                    {ACTION_UPGRADE_TO, toEra},
                    {ACTION_UPGRADE_TO_CARD_ID, target->getCardId()},
                    {ACTION_NEW_WORKER, isLatest(civilization, target)}};
    useUp(civilization, payingCard, move);
    onActionTaken(move);
    return true;
}

// ---- Demolishing ----

bool Brain::canDestroyBuilding(Player* player, TechCard* technology) {
    // Knowing the technology isn't enough: hasWorkers wants at least one worker on it, so that
    // there is a building to demolish.
    const Civilization* civilization = player->getCivilization();
    return isOnTurn(player) && isAfterFirstRound() &&
           isInLesson(MissionRules(*gameClient->getMatch()).allowDemolition()) &&
           isInPhase(Match::MAIN_PHASE) && hasFreeCivilAction(civilization) &&
           hasWorkers(*civilization, *technology);
}

bool Brain::destroyBuilding(Player* player, TechCard* technology) {
    if (!canDestroyBuilding(player, technology))
        return false;
    Civilization* civilization = player->getCivilization();
    civilization->destroyBuilding(technology->getId());
    civilization->getStats().addFreeCivilActions(-1);
    // The record has no resource entry, since demolishing costs one civil action and no resources.
    onActionTaken({{ACTION_PERFORMED_ACTION, DESTROY_BUILDING},
                   {ACTION_CIVIL_ACTIONS, 1},
                   {ACTION_CARD_ID, technology->getCardId()},
                   {ACTION_NEW_WORKER, isLatest(civilization, technology)}});
    return true;
}

} // namespace zelvane::civ
