// Food and resources of a civilization: production, storage, payment with change, hunger and corruption.
#include "game/player/Civilization.h"

#include "game/component/Card.h"
#include "game/player/CityShares.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"
#include "game/player/PopulationBank.h"
#include "game/player/StorageShelves.h"
#include "game/player/SumOf.h"
#include "game/player/WonderEffects.h"

#include <algorithm>
#include <array>
#include <functional>

namespace zelvane::civ {

namespace {

/// Tokens of one building as a payment sees them.
struct Pile {
    // What one token on the building is worth. It stays 0 for an era without a building, and the
    // loops below skip or pass over such a pile.
    int tokenValue = 0;
    int tokens = 0;
    // Null for an era without a building, so it must be tested before tokens are written back.
    CivTechCard* building = nullptr;
};

/// The piles of one type of goods by the era of their building; an era without a building has no value.
using Piles = std::array<Pile, 4>;

// Any type other than a mine is valued by its food.
int getTokenValue(const CivTechCard& building, int type) {
    const Card* card = building.getCard();
    return type == Card::TYPE_MINE ? card->getResourceProduction() : card->getFoodProduction();
}

// The era is the index, so it must lie between 0 and 3, and the list should hold one building per
// type and era: a second one would replace the first in its pile.
Piles getPiles(const Civilization::TechList& buildings, int type) {
    Piles piles;
    for (const auto& building : buildings) {
        const Card* card = building->getCard();
        if (card->getType() == type)
            piles[card->getEra()] = {getTokenValue(*building, type), building->getStorage(), building.get()};
    }
    return piles;
}

/// Takes the cheapest tokens first. When the last one was worth too much, the change goes to the cheaper
/// piles, which are empty by then.
void pay(Piles& piles, int amount) {
    // Example: 2 tokens worth 1 and 3 worth 2, with 3 to pay. The first pile gives 2 and is
    // emptied, 1 is still due. The second has 6 - 1 = 5 left, so it keeps 2 tokens, and the change
    // of 1 goes back to the first pile.
    for (std::size_t era = 0; era < piles.size() && amount > 0; ++era) {
        Pile& pile = piles[era];
        const int left = pile.tokens * pile.tokenValue - amount;
        // An era without a building also lands here, since the amount is still above 0. The
        // divisions below therefore never see a token value of 0. If all piles together are too
        // small, they end up empty and the rest is not collected.
        if (left < 0) {
            amount -= pile.tokens * pile.tokenValue;
            pile.tokens = 0;
            continue;
        }
        pile.tokens = left / pile.tokenValue;
        int change = left % pile.tokenValue;
        // The index is unsigned, so it is tested before it is lowered; the body runs from era - 1
        // down to 0.
        for (std::size_t lower = era; lower-- > 0 && change > 0;) {
            if (piles[lower].tokenValue == 0)
                continue;
            piles[lower].tokens = change / piles[lower].tokenValue;
            change %= piles[lower].tokenValue;
        }
        return;
    }
}

// Counts tokens whatever they are worth, because the bank runs out of pieces, not of value.
int countTokens(const Civilization::TechList& buildings) {
    return sumOf(buildings, [](const CivTechCard& building) {
        return building.getCard()->getKind() == Card::KIND_PRODUCTION ? building.getStorage() : 0;
    });
}

int getStoredGoods(const Civilization::TechList& buildings, int type) {
    return sumOf(buildings, [type](const CivTechCard& building) {
        return building.getCard()->getType() == type ? building.getStorage() * getTokenValue(building, type)
                                                     : 0;
    });
}

/// The fewest tokens that make up the amount. Buildings without workers store goods, too.
Piles splitIntoTokens(const Civilization::TechList& buildings, int type, int amount) {
    // The stored tokens from getPiles are overwritten, so the result says what to add. With token
    // values 1, 2, 3 and 5, an amount of 7 becomes one token worth 5 and one worth 2.
    Piles piles = getPiles(buildings, type);
    for (std::size_t era = piles.size(); era-- > 0;) {
        const int value = piles[era].tokenValue;
        // Both tests are needed: the first avoids a division by zero, the second makes a negative
        // amount add nothing.
        piles[era].tokens = value > 0 && amount > 0 ? amount / value : 0;
        amount -= piles[era].tokens * value;
    }
    return piles;
}

/// Resources lost to corruption when so much storage is free. A shelf is empty when those below hold it all.
int getCorruptionAt(int freeStorage) {
    constexpr int shelf = StorageShelves::LOWER_SHELF_PLACES;
    int emptyShelves = 0;
    // With no free storage all three shelves are empty. With exactly one shelf of places free it
    // is two, with exactly two shelves one, and with more than that none.
    for (const int placesBelow : {0, shelf, 2 * shelf})
        emptyShelves += freeStorage <= placesBelow ? 1 : 0;
    return emptyShelves * StorageShelves::CORRUPTION_PER_SHELF;
}

// Completed stages hold tokens until the wonder is finished, so both storage sums below have to
// count them.
int getStagesUnderConstruction(const Civilization& civilization) {
    const CivTechCard* wonder = civilization.getWonderUnderConstruction();
    return wonder ? wonder->getStagesCompleted() : 0;
}

} // namespace

// ---- Stored goods ----

int Civilization::getFood() const {
    return getStoredGoods(buildingTechs, Card::TYPE_FARM);
}

int Civilization::getResources() const {
    return getStoredGoods(buildingTechs, Card::TYPE_MINE);
}

// The pool is open to military technologies alone, so the same civilization can have more to spend
// on a unit than on a building.
int Civilization::getResourcesFor(const Card& technology) const {
    return getResources() + (technology.getKind() == Card::KIND_MILITARY ? resourcePool : 0);
}

// Less than the amount may arrive, since putTokens stops when the bank is empty.
void Civilization::addGoods(int type, int amount) {
    const Piles fewestTokens = splitIntoTokens(buildingTechs, type, amount);
    putTokens(type,
              [&](const CivTechCard& building) { return fewestTokens[building.getCard()->getEra()].tokens; });
}

void Civilization::addFood(int amount) {
    addGoods(Card::TYPE_FARM, amount);
}

void Civilization::addResources(int amount) {
    addGoods(Card::TYPE_MINE, amount);
}

// The callback says how many tokens a building should get; the bank limits it. Goods gained by
// production and by other means both pass through here.
template <class Count>
void Civilization::putTokens(int type, Count countTokensFor) {
    // The newest building is served first when the bank runs short.
    for (auto building = buildingTechs.rbegin(); building != buildingTechs.rend(); ++building) {
        CivTechCard& tech = **building;
        if (tech.getCard()->getType() != type)
            continue;
        // The bank is read again for each building, as those before it have already drawn from it.
        const int tokens = std::min(countTokensFor(tech), stats.getStorage());
        if (tokens <= 0)
            continue;
        // These two changes belong together: what the building gains, the bank loses.
        tech.setStorage(tech.getStorage() + tokens);
        stats.addStorage(-tokens);
    }
}

// The payment is worked out on a copy of the piles and then written back. An amount above the
// stock empties the buildings without leaving a debt, so callers check or limit it beforehand.
void Civilization::removeGoods(int type, int amount) {
    Piles piles = getPiles(buildingTechs, type);
    pay(piles, amount);
    for (const Pile& pile : piles)
        if (pile.building)
            pile.building->setStorage(pile.tokens);
    refillStorageBank();
}

void Civilization::removeFood(int amount) {
    removeGoods(Card::TYPE_FARM, amount);
}

void Civilization::removeResources(int amount) {
    removeGoods(Card::TYPE_MINE, amount);
}

void Civilization::clearFood() {
    for (const auto& building : buildingTechs)
        if (building->getCard()->getType() == Card::TYPE_FARM)
            building->setStorage(0);
    refillStorageBank();
}

// The bank is counted anew from what lies on the buildings, so this has to run after their storage
// has changed.
void Civilization::refillStorageBank() {
    // Change may need more tokens than the bank holds. It is paid out all the same, and the surplus token
    // leaves the game as soon as it comes back.
    stats.setStorage(std::max(0, STORAGE_TOKENS - countTokens(buildingTechs)));
}

// ---- Production ----

int Civilization::getFoodProduction() const {
    return addShares(*this, Stat::FOOD);
}

int Civilization::getResourceProduction() const {
    return addShares(*this, Stat::RESOURCE);
}

int Civilization::getResourceProductionWithoutPacts() const {
    return getResourceProduction() - addSharesOfPacts(*this, Stat::RESOURCE);
}

// ---- The production phase ----

int Civilization::produceGoods() {
    // Food comes first so that the new harvest can feed the population. Consumption comes before
    // the mines because the tokens it frees go back to the bank, from which the mines then draw.
    // Corruption is not paid here.
    produceFood();
    const int missingFood = payConsumption();
    produceResources();
    return missingFood;
}

void Civilization::produceFood() {
    // Farms are served before the leader and the pacts, so a pact that costs food can be paid from
    // the fresh harvest.
    produceFoodFromFarms();
    settleLeaderAndPacts(Card::TYPE_FARM, Stat::FOOD);
}

void Civilization::produceFoodFromFarms() {
    // Each worker yields one token; its worth depends on the farm.
    putTokens(Card::TYPE_FARM, std::mem_fn(&CivTechCard::getWorkers));
}

void Civilization::produceResources() {
    // A wonder that brings resources lets the best mine produce once more.
    const bool repeatsBestMine = sumOf(wonders, [this](const CivTechCard& wonder) {
                                     return WonderEffects::getYield(wonder, Stat::RESOURCE, *this);
                                 }) > 0;
    // Repeating the best mine means one more token on the mine of this era: with 2 workers it gets
    // 3. The token is worth what that mine's tokens are worth.
    const int bestEra = getMaxBuildingEra(Card::TYPE_MINE);
    putTokens(Card::TYPE_MINE, [=](const CivTechCard& mine) {
        return mine.getWorkers() + (repeatsBestMine && mine.getCard()->getEra() == bestEra ? 1 : 0);
    });
    settleLeaderAndPacts(Card::TYPE_MINE, Stat::RESOURCE);
}

void Civilization::settleLeaderAndPacts(int type, int statId) {
    if (leader)
        addGoods(type, LeaderEffects::getWholeYield(*leader, statId, *this));
    // Pacts can give or take. A sum of -2 removes goods worth 2, or whatever is there if it is
    // less.
    const int fromPacts = addSharesOfPacts(*this, statId);
    if (fromPacts > 0)
        addGoods(type, fromPacts);
    else if (fromPacts < 0)
        removeGoods(type, -fromPacts);
}

int Civilization::getConsumption() const {
    return PopulationBank::getConsumption(statsCounted.getPopulation());
}

// The consumption at a population one lower than now.
int Civilization::getHigherConsumption() const {
    return PopulationBank::getConsumption(statsCounted.getPopulation() - 1);
}

int Civilization::getHungerCost(int missingFood) {
    constexpr int cultureForFood = 4;
    return cultureForFood * missingFood;
}

// With 5 food and a need of 3, missing is -2, so 3 are paid and 0 is returned. With 2 food and a
// need of 4, all food goes, 2 are missing and cost 8 culture. An exact match takes the second
// path, too, and loses nothing.
int Civilization::payConsumption() {
    const int missing = getConsumption() - getFood();
    if (missing < 0) {
        removeFood(getConsumption());
        return 0;
    }
    clearFood();
    payHunger(missing);
    return missing;
}

void Civilization::payHunger(int missingFood) {
    stats.addCulture(-getHungerCost(missingFood));
}

int Civilization::getCorruption() const {
    return getCorruptionAt(getFreeStorage());
}

// Corruption never takes more than is stored. The return value is what was really paid.
int Civilization::payCorruption() {
    const int paid = std::min(getCorruption(), getResources());
    removeResources(paid);
    return paid;
}

int Civilization::getStorageUsedInCiv() const {
    return countTokens(buildingTechs) + getStagesUnderConstruction(*this);
}

// Bank tokens plus the bonus places, less the tokens tied up in wonder stages. The corruption is
// derived from this number.
int Civilization::getFreeStorage() const {
    return stats.getStorage() + getStorageBonus() - getStagesUnderConstruction(*this);
}

// ---- Forecasts ----

Civilization Civilization::copyForForecast() const {
    // A plain copy would share its buildings with the original, and a forecast would move real
    // tokens. Production buildings are the ones whose storage the production phase changes, so
    // they get copies of their own; other cards stay shared and must not be changed in a forecast.
    Civilization copy(*this);
    for (auto& building : copy.buildingTechs)
        if (building->getCard()->getKind() == Card::KIND_PRODUCTION)
            building = engine::makeRef<CivTechCard>(*building);
    return copy;
}

// Plays the production phase on a throwaway copy, so the culture paid for hunger there does not
// touch this civilization.
int Civilization::getMissingFood() const {
    return copyForForecast().produceGoods();
}

int Civilization::getFutureCorruption() const {
    Civilization future = copyForForecast();
    future.produceGoods();
    return future.getCorruption();
}

// The net number of tokens leaving the bank. It can be negative when consumption returns more than
// production takes.
int Civilization::getStorageProduced() const {
    Civilization future = copyForForecast();
    future.produceGoods();
    return stats.getStorage() - future.stats.getStorage();
}

// ---- How computer players judge their food ----

bool Civilization::isGoodFood() const {
    constexpr double workersAhead = 2.5;
    constexpr int enoughFreeWorkers = 2;
    // Either condition is enough. If a worker costs 3, the food left after consumption must exceed
    // 7.5, so 8 will do; otherwise 3 free workers are needed.
    return getFoodProduction() + getFood() - getConsumption() > workersAhead * getFreeWorkerCost() ||
           stats.getFreeWorkers() > enoughFreeWorkers;
}

// Consumption is left out here, unlike in isGoodFood.
bool Civilization::isPoorFood() const {
    return getFoodProduction() + getFood() < getFreeWorkerCost();
}

bool Civilization::isVeryPoorFood() const {
    return isPoorFood() && !stats.hasFreeWorker();
}

} // namespace zelvane::civ
