// Changes of government, and the Marshal, who trains workers to be units.
#include "framework/Achievements.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"

#include <algorithm>
#include <ranges>

namespace zelvane::civ {

namespace {

// Carries out two moves: a change of government, peaceful or by revolution, and the training of a
// unit through the Marshal. Both pair a check, which can be asked on its own, with a method that
// repeats the check, pays, changes the civilization and hands a move record to onActionTaken at
// the end. One leader decides what a revolution uses up: with ID_LEADER_REVOLUTIONARY in play it
// takes the military actions, otherwise the civil ones.
bool doSoldiersRevolt(const Civilization& civilization) {
    return civilization.hasLeader(Card::ID_LEADER_REVOLUTIONARY);
}

} // namespace

// ---- Governments ----

int Brain::getSciencePrice(const Civilization& civilization, const Card& card,
                           GovernmentChange change) const {
    // A peaceful change costs the full price, from which no leader's discount is taken. ANY_CHANGE
    // is priced as peaceful too.
    const bool isPeaceful = card.getKind() == Card::KIND_GOVERNMENT && change != REVOLUTION;
    return isPeaceful ? getFullPlayCardScienceCost(&civilization, &card)
                      : getPlayCardScienceCost(&civilization, &card);
}

// The value is the whole turn's allowance, not what is left of it, so that canPlayGovernmentCard
// can compare the two.
Stat Brain::getRevolutionActions(const Civilization& civilization) {
    const Stats& wholeTurn = civilization.getStatsCounted();
    return doSoldiersRevolt(civilization) ? Stat(Stat::MILITARY_ACTIONS, wholeTurn.getMilitaryActions())
                                          : Stat(Stat::CIVIL_ACTIONS, wholeTurn.getCivilActions());
}

// Soldiers leave the civil actions alone, while an ordinary revolution needs all of them unspent.
bool Brain::allowsPayingCard(const Civilization& civilization, GovernmentChange change) {
    return change != REVOLUTION || doSoldiersRevolt(civilization);
}

bool Brain::canPlayGovernmentCard(Player* player, Card* government, GovernmentChange change) {
    if (change == ANY_CHANGE)
        return canPlayGovernmentCard(player, government, REVOLUTION) ||
               canPlayGovernmentCard(player, government, PEACEFUL_CHANGE);
    // This also demands a free civil action, even for a revolution by soldiers, but leaves the
    // price of a government to the last line here.
    if (!canPlayCard(player, government))
        return false;
    const Civilization* civilization = player->getCivilization();
    const Stats& stats = civilization->getStats();
    if (change == REVOLUTION) {
        // The match must be exact: with 4 civil actions a turn and 3 left, there is no revolution.
        const int actions = getRevolutionActions(*civilization).getValue();
        if (doSoldiersRevolt(*civilization)) {
            if (stats.getFreeMilitaryActions() != actions)
                return addError(Error::NO_MILITARY_ACTIONS_FOR_REVOLUTION);
        } else if (stats.getFreeCivilActions() != actions) {
            return addError(Error::NO_CIVIL_ACTIONS_FOR_REVOLUTION);
        }
    }
    return canPay(getSciencePrice(*civilization, *government, change), stats.getScience(), Stat::SCIENCE);
}

bool Brain::playGovernmentCard(Player* player, Card* government, GovernmentChange change,
                               ActionCard* payingCard) {
    // The caller must have chosen the way by now, because any value but REVOLUTION is carried out
    // as a peaceful change.
    if (!canPlayGovernmentCard(player, government, change))
        return false;
    Civilization* civilization = player->getCivilization();
    Stats& stats = civilization->getStats();
    const Stats& wholeTurn = civilization->getStatsCounted();
    const Card* old = civilization->getGovernment();
    // The difference counts in this very turn and may be negative. Going from 4 civil actions to 5
    // gives 1, which a peaceful change sets against ACTIONS_PER_CARD.
    const int moreCivilActions = government->getGovernmentCivilActions() - old->getGovernmentCivilActions();
    const int moreMilitaryActions =
        government->getGovernmentMilitaryActions() - old->getGovernmentMilitaryActions();

    MoveRecord move{{ACTION_CARD_ID, government->getCardId()}};
    // A reward in civil actions has to come before the actions are settled, so that an ordinary
    // revolution wipes it out with the rest.
    rewardTechnology(civilization, *government);
    payScience(civilization, getSciencePrice(*civilization, *government, change), payingCard, move);
    if (change != REVOLUTION) {
        move[ACTION_PERFORMED_ACTION] = PLAY_GOVERNMENT_PEACE;
        move[ACTION_CIVIL_ACTIONS] = ACTIONS_PER_CARD;
        stats.addFreeCivilActions(moreCivilActions - ACTIONS_PER_CARD);
        stats.addFreeMilitaryActions(moreMilitaryActions);
    } else {
        move[ACTION_PERFORMED_ACTION] = PLAY_GOVERNMENT_REVOLUTION;
        move[ACTION_GOVERNMENT_REVOLUTION] = 1;
        if (doSoldiersRevolt(*civilization)) {
            move[ACTION_REVOLUTION_BY_SOLDIERS] = 1;
            // Read before recountStats, so the journal gets the allowance under the old
            // government.
            move[ACTION_MILITARY_ACTIONS] = wholeTurn.getMilitaryActions();
            // The kind of action that pays for the revolution ends at 0, without the new
            // government's surplus; the other kind gets its difference at once.
            stats.setFreeMilitaryActions(0);
            stats.addFreeCivilActions(moreCivilActions);
            advance(player, Achievements::ACH_LEADER_REVOLUTIONARY, 1);
        } else {
            move[ACTION_CIVIL_ACTIONS] = wholeTurn.getCivilActions();
            stats.setFreeCivilActions(0);
            stats.addFreeMilitaryActions(moreMilitaryActions);
        }
    }

    civilization->removeCard(government);
    civilization->addCard(government);
    civilization->recountStats();
    // Eras count only in sequence: after era 1, a government of era 3 changes nothing here, while
    // one of era 2 raises the mark to 2.
    if (government->getEra() == civilization->getLastGovernmentEra() + 1)
        civilization->setLastGovernmentEra(government->getEra());
    if (civilization->getLastGovernmentEra() == Card::LAST_ERA)
        unlock(player, Achievements::ACH_GOVERMENCIARZ);
    onActionTaken(move);
    return true;
}

// ---- The Marshal ----

bool Brain::canUseMarshal(Player* player) {
    // The first technology is the cheapest: what it lacks is worth telling.
    return std::ranges::any_of(
        player->getCivilization()->getMilitaryTechs() | std::views::reverse,
        [&](const auto& unit) { return canUseMarshal(player, static_cast<TechCard*>(unit->getCard())); });
}

bool Brain::canUseMarshal(Player* player, TechCard* unitTechnology) {
    const Civilization* civilization = player->getCivilization();
    // The same constant, MARSHALS_PRICE, goes into the price of the worker and that of the unit.
    const int food = civilization->getFreeWorkerCost(Civilization::MARSHALS_PRICE);
    return (civilization->getStats().hasFreeWorker() || canBuyWorker(player, food)) &&
           isWorkingInCity(player) && hasFreeCivilAction(civilization) &&
           canPayUnit(civilization,
                      civilization->getAddUnitCost(unitTechnology, Civilization::MARSHALS_PRICE));
}

bool Brain::useMarshal(Player* player, TechCard* unitTechnology) {
    if (!canUseMarshal(player, unitTechnology))
        return false;
    Civilization* civilization = player->getCivilization();
    // Both prices are read before anything is bought, so that what is paid is what was checked.
    const int resources = civilization->getAddUnitCost(unitTechnology, Civilization::MARSHALS_PRICE);
    const int food = civilization->getFreeWorkerCost(Civilization::MARSHALS_PRICE);
    // Without food or people for a new worker, one that is free already becomes the unit.
    const bool buysWorker = canBuyWorker(player, food);
    // The new worker must be there before the training. With 1 free worker and enough food there
    // are 2 for a moment, and 1 stays free afterwards.
    if (buysWorker) {
        civilization->removeFood(food);
        civilization->addFreeWorker();
    }
    trainUnit(player, unitTechnology, resources);
    civilization->getStats().addFreeCivilActions(-1);
    advance(player, Achievements::ACH_LEADER_MARSHAL, 1);
    // A food cost of 0 is recorded when a worker who was already free became the unit.
    onActionTaken({{ACTION_PERFORMED_ACTION, USE_MARSHAL},
                   {ACTION_CIVIL_ACTIONS, 1},
                   {ACTION_CARD_ID, unitTechnology->getCardId()},
                   {ACTION_FOOD_COST, buysWorker ? food : 0},
                   {ACTION_RESOURCE_COST, resources},
                   {ACTION_NEW_WORKER, isLatest(civilization, unitTechnology)}});
    return true;
}

} // namespace zelvane::civ
