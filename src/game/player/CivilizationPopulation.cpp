// The people of a civilization, what keeps them happy, and the recount of all figures.
#include "game/player/Civilization.h"

#include "game/component/EventCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/CityShares.h"
#include "game/player/Player.h"
#include "game/player/PopulationBank.h"
#include "game/player/SumOf.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr int PEOPLE_AT_FIRST = 25;

/// Culture by the place of the civilization among all players, nothing outside a match.
int pointsForPlace(const Civilization& civilization, int statId) {
    // The client and the match are tested first, because the place depends on all players of a
    // running match.
    if (!gameClient || !gameClient->getMatch())
        return 0;
    const Match* match = gameClient->getMatch();
    const auto& players = match->getPlayers();
    // The owner is found by the address of the civilization, so a copy, such as the one
    // getDefendStrength makes, belongs to nobody and would get 0.
    const auto owner = std::ranges::find_if(
        players, [&](const auto& player) { return player->getCivilization() == &civilization; });
    if (owner == players.end())
        return 0;
    const int place = match->getCivilizationPlace(int(owner - players.begin()), statId);
    // Places start at 1 and the table at 0, so first place reads entry 0.
    return EventCard::getCultureByPlace(CardConfig(match->getPlayersCount()))[place - 1];
}

} // namespace

// ---- Recounts ----

void Civilization::recountStats() {
    // Each step works out a full figure from what is in play and hands it to statsCounted. Methods
    // that read statsCounted, such as getMaxHandSize and getDiscontentWorkers, see a change in
    // play only after the matching recount.
    recountFoodProduction();
    recountResourceProduction();
    recountAttack();
    recountHappy();
    recountCulture();
    recountScience();
    recountCivilActions();
    recountMilitaryActions();
    recountStorage();
    recountPopulation();
    recountNavigation();
}

void Civilization::recountFoodProduction() {
    statsCounted.addStat({Stat::FOOD, getFoodProduction()});
}

void Civilization::recountResourceProduction() {
    statsCounted.addStat({Stat::RESOURCE, getResourceProduction()});
}

void Civilization::recountAttack() {
    // Stored with the cap, so getAttack() on statsCounted does not show strength beyond
    // HIGHEST_ATTACK.
    statsCounted.addStat({Stat::ATTACK, getRecountAttack(false)});
}

void Civilization::recountHappy() {
    statsCounted.addStat({Stat::HAPPY, addShares(*this, Stat::HAPPY)});
}

void Civilization::recountCulture() {
    statsCounted.addStat({Stat::CULTURE, getCultureProduction()});
}

void Civilization::recountScience() {
    statsCounted.addStat({Stat::SCIENCE, getScienceProduction()});
}

void Civilization::recountCivilActions() {
    // The government gives the base and the shares add the bonus, kept under a separate stat. A
    // government must be in place.
    statsCounted.addStat({Stat::CIVIL_ACTIONS, government->getGovernmentCivilActions() +
                                                   addShares(*this, Stat::CIVIL_ACTIONS_BONUS)});
}

void Civilization::recountMilitaryActions() {
    statsCounted.addStat({Stat::MILITARY_ACTIONS, government->getGovernmentMilitaryActions() +
                                                      addShares(*this, Stat::MILITARY_ACTIONS_BONUS)});
}

void Civilization::recountStorage() {
    statsCounted.addStat({Stat::STORAGE, STORAGE_TOKENS + getStorageBonus()});
}

void Civilization::recountPopulation() {
    const int peopleInPlay = getWorkersNumber(true) + stats.getFreeWorkers();
    // What is left is the number of people not yet in play. With a bonus of 2 and 12 people in
    // play, 25 + 2 - 12 = 15 remain. If a bonus is lost and more are in play than the total, the
    // figure stops at 0.
    const int population = PEOPLE_AT_FIRST + getPopulationBonus() - peopleInPlay;
    statsCounted.addStat({Stat::POPULATION, std::max(0, population)});
}

void Civilization::recountNavigation() {
    statsCounted.addStat({Stat::NAVIGATION, addShares(*this, Stat::NAVIGATION)});
}

// ---- Happiness ----

int Civilization::getRequiredHappinessLevel() const {
    return PopulationBank::getHappinessLevel(statsCounted.getPopulation());
}

// The level that would be needed after one more person leaves the bank: with 12 left, it looks up
// 11.
int Civilization::getHigherHappinessLevel() const {
    return PopulationBank::getHappinessLevel(statsCounted.getPopulation() - 1);
}

int Civilization::getDiscontentWorkers() const {
    // Surplus happiness counts as no missing faces rather than a negative number.
    const int missingFaces = std::max(0, getRequiredHappinessLevel() - statsCounted.getHappy());
    // Only free workers can be discontent. If 4 faces are needed, 2 are there and 1 worker is
    // free, 2 are missing but the result is 1.
    return std::min(missingFaces, stats.getFreeWorkers());
}

int Civilization::getPopulationBonus() const {
    return addShares(*this, Stat::POPULATION_BONUS) + stats.getPopulationBonus();
}

// ---- Hand limits ----

int Civilization::getMaxCivilCards() const {
    return getMaxHandSize(true);
}

int Civilization::getMaxMilitaryCards() const {
    return getMaxHandSize(false);
}

int Civilization::getMaxHandSize(bool civil) const {
    const int actions = civil ? statsCounted.getCivilActions() : statsCounted.getMilitaryActions();
    // The wonder adds one card to both the civil and the military limit, but only while it is
    // complete and not obsolete.
    return hasWonder(Card::ID_LIBRARY_OF_ALEXANDRIA, true) ? actions + 1 : actions;
}

// ---- Impact events ----

int Civilization::getPointsFromImpact(int eventCardId) const {
    // Many cases read statsCounted, so the recounts must have run before points are given. An id
    // that is not listed scores 0.
    switch (eventCardId) {
    case Card::ID_IMPACT_OF_AGRICULTURE:
        return statsCounted.getFood();
    case Card::ID_IMPACT_OF_ARCHITECTURE:
        return getUrbanWorkersAndLevels();
    case Card::ID_IMPACT_OF_COLONIES:
        return 4 * static_cast<int>(colonies.size());
    case Card::ID_IMPACT_OF_COMPETITION:
        return getArenasLevels() + getUnitsLevels();
    case Card::ID_IMPACT_OF_GOVERNMENT:
        // Civil actions weigh double: 5 civil and 3 military actions give 2 * 5 + 3 = 13.
        return 2 * statsCounted.getCivilActions() + statsCounted.getMilitaryActions();
    case Card::ID_IMPACT_OF_HAPPINESS: {
        constexpr int mostFaces = 8;
        // The cap applies to the faces before the discontent workers are taken off: 10 faces and 1
        // discontent worker give 2 * (8 - 1) = 14.
        return 2 * (std::min(statsCounted.getHappy(), mostFaces) - getDiscontentWorkers());
    }
    case Card::ID_IMPACT_OF_INDUSTRY:
        return statsCounted.getResource();
    case Card::ID_IMPACT_OF_POPULATION: {
        constexpr int peopleWithoutPoints = 10;
        const int contentPeople = getWorkersNumber(true) + stats.getFreeWorkers() - getDiscontentWorkers();
        // Only content people beyond the first 10 score. With 14 workers, 2 free and 1 of them
        // discontent, 15 are content and give 2 * 5 = 10; with 10 or fewer the result is 0.
        return 2 * std::max(0, contentPeople - peopleWithoutPoints);
    }
    case Card::ID_IMPACT_OF_PROGRESS:
        return 2 * (getCivicLevels() + government->getEra());
    case Card::ID_IMPACT_OF_SCIENCE:
        // Scored by the rank among the players, not by the amount, and so 0 outside a match.
        return pointsForPlace(*this, Stat::SCIENCE);
    case Card::ID_IMPACT_OF_STRENGTH:
        return pointsForPlace(*this, Stat::ATTACK);
    case Card::ID_IMPACT_OF_TECHNOLOGY:
        return 4 * getTechnologiesNumber(Card::LAST_ERA);
    case Card::ID_IMPACT_OF_WONDERS:
        // Older wonders are worth more: one of era 1 gives 4 points, one of era 3 gives 2.
        return sumOf(wonders, [](const CivTechCard& wonder) { return 5 - wonder.getCard()->getEra(); });
    default:
        return 0;
    }
}

} // namespace zelvane::civ
