// Units: building, upgrading and disbanding them.
#include "framework/Achievements.h"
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
// units, so callers need not test for it first.
bool hasUnits(const Civilization& civilization, const TechCard& technology) {
    const CivTechCard* tech = civilization.getMilitaryTechByCardId(technology.getCardId());
    return tech && tech->getUnits() > 0;
}

/// Patriots fight before the regular actions are used.
bool hasActionForUnits(const Stats& stats) {
    return stats.getFreeMilitaryActions() > 0 || stats.getPatriotismMilitaryActions() > 0;
}

// These must be the same two amounts that payForUnit draws on; otherwise canPayUnit would accept a
// cost that can't be paid in full.
int getResourcesForUnits(const Civilization& civilization) {
    return civilization.getResources() + civilization.getResourcePool();
}

// The pool goes first and the ordinary stock covers the rest: a cost of 5 with 3 in the pool takes
// 3 from the pool and 2 from the resources. Expects canPayUnit to have accepted the cost, as the
// stock isn't checked here.
void payForUnit(Civilization& civilization, int cost) {
    const int fromPool = std::min(cost, civilization.getResourcePool());
    civilization.setResourcePool(civilization.getResourcePool() - fromPool);
    civilization.removeResources(cost - fromPool);
}

} // namespace

// ---- Building ----

bool Brain::canPayUnit(const Civilization* civilization, int cost) {
    return canPay(cost, getResourcesForUnits(*civilization), Stat::RESOURCE);
}

// Places the unit, pays for it, and uses up a free worker and, if there is one, a patriotism
// action. It checks nothing and doesn't charge a regular military action, so the caller has to do
// both.
void Brain::trainUnit(Player* player, TechCard* technology, int cost) {
    Civilization* civilization = player->getCivilization();
    Stats& stats = civilization->getStats();
    civilization->addUnit(technology);
    payForUnit(*civilization, cost);
    stats.addFreeWorkers(-1);
    if (stats.getPatriotismMilitaryActions() > 0)
        stats.addPatriotismMilitaryActions(-1);
    // The recount comes after the unit, the worker and the actions have changed, so that it starts
    // from the final state.
    civilization->recountStats();
    advance(player, Achievements::ACH_UNITS, 1);
}

bool Brain::canAddUnit(Player* player, TechCard* technology) {
    if (!isWorkingInCity(player))
        return false;
    const Civilization* civilization = player->getCivilization();
    if (!civilization->getStats().hasFreeWorker())
        return addError(Error::NO_FREE_WORKER);
    if (!hasActionForUnits(civilization->getStats()))
        return addError(Error::NO_FREE_MILITARY_ACTION);
    return canPayUnit(civilization, civilization->getAddUnitCost(technology));
}

bool Brain::addUnit(Player* player, TechCard* technology) {
    if (!canAddUnit(player, technology))
        return false;
    Civilization* civilization = player->getCivilization();
    const int cost = civilization->getAddUnitCost(technology);
    // This must be asked before trainUnit, which lowers the patriotism count. With one patriotism
    // action left, a later check would find 0 and charge a regular action as well for the same
    // unit.
    if (civilization->getStats().getPatriotismMilitaryActions() == 0)
        civilization->getStats().addFreeMilitaryActions(-1);
    trainUnit(player, technology, cost);
    onActionTaken({{ACTION_PERFORMED_ACTION, ADD_UNIT},
                   {ACTION_RESOURCE_COST, cost},
                   {ACTION_MILITARY_ACTIONS, 1},
                   {ACTION_CARD_ID, technology->getCardId()},
                   {ACTION_NEW_WORKER, isLatest(civilization, technology)}});
    return true;
}

// ---- Upgrading ----

bool Brain::canUpgradeUnit(Player* player, TechCard* technology, int toEra) {
    if (!isOnTurn(player) || !isInPhase(Match::MAIN_PHASE))
        return false;
    const Civilization* civilization = player->getCivilization();
    // The target technology is looked up here because upgradeUnit follows the pointer for that era
    // without testing it again. Upgrading to the technology's own era is refused.
    if (toEra == technology->getEra() || !hasUnits(*civilization, *technology) ||
        !civilization->getMilitaryTechByEra(toEra, technology->getType()))
        return false;
    if (!hasActionForUnits(civilization->getStats()))
        return addError(Error::NO_FREE_MILITARY_ACTION);
    return canPayUnit(civilization, civilization->getUpgradeUnitCost(technology, toEra));
}

bool Brain::upgradeUnit(Player* player, TechCard* technology, int toEra) {
    if (!canUpgradeUnit(player, technology, toEra))
        return false;
    Civilization* civilization = player->getCivilization();
    Stats& stats = civilization->getStats();
    // Target and cost are fetched before the unit moves, so that the price paid is the one
    // canUpgradeUnit has checked.
    const Card* target = civilization->getMilitaryTechByEra(toEra, technology->getType())->getCard();
    const int cost = civilization->getUpgradeUnitCost(technology, toEra);
    civilization->upgradeUnit(technology, toEra);
    payForUnit(*civilization, cost);
    // One action of either kind pays, patriotism first. hasActionForUnits has made sure that at
    // least one is left, so the else branch finds a regular action to take.
    if (stats.getPatriotismMilitaryActions() > 0)
        stats.addPatriotismMilitaryActions(-1);
    else
        stats.addFreeMilitaryActions(-1);
    civilization->recountStats();
    onActionTaken({{ACTION_PERFORMED_ACTION, UPGRADE_UNIT},
                   {ACTION_RESOURCE_COST, cost},
                   {ACTION_MILITARY_ACTIONS, 1},
                   {ACTION_CARD_ID, technology->getCardId()},
                   {ACTION_UPGRADE_FROM, technology->getEra()},
                   {ACTION_UPGRADE_TO, toEra},
                   {ACTION_UPGRADE_TO_CARD_ID, target->getCardId()},
                   {ACTION_NEW_WORKER, isLatest(civilization, target)}});
    return true;
}

// ---- Disbanding ----

bool Brain::canDestroyUnit(Player* player, TechCard* technology) {
    // destroyUnit charges a regular military action, so this asks hasFreeMilitaryAction and not
    // hasActionForUnits, which would also accept a player who has just patriotism actions.
    const Civilization* civilization = player->getCivilization();
    return isOnTurn(player) && isAfterFirstRound() &&
           isInLesson(MissionRules(*gameClient->getMatch()).allowDisbanding()) &&
           isInPhase(Match::MAIN_PHASE) && hasFreeMilitaryAction(civilization) &&
           hasUnits(*civilization, *technology);
}

bool Brain::destroyUnit(Player* player, TechCard* technology) {
    if (!canDestroyUnit(player, technology))
        return false;
    Civilization* civilization = player->getCivilization();
    // The unit is removed by the card's getId, whereas hasUnits looked the technology up by
    // getCardId; keep the two apart when changing either call.
    civilization->destroyUnit(technology->getId());
    civilization->getStats().addFreeMilitaryActions(-1);
    onActionTaken({{ACTION_PERFORMED_ACTION, DESTROY_UNIT},
                   {ACTION_MILITARY_ACTIONS, 1},
                   {ACTION_CARD_ID, technology->getCardId()},
                   {ACTION_NEW_WORKER, isLatest(civilization, technology)}});
    return true;
}

} // namespace zelvane::civ
