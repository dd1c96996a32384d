// Food and resources of a civilization: production, storage, payment with change, hunger and corruption.
#include "game/player/Civilization.h"

#include "game/component/Card.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"
#include "game/player/PopulationBank.h"
#include "game/player/StorageShelves.h"
#include "game/player/SumOf.h"

#include <algorithm>
#include <array>

namespace zelvane::civ {

namespace {

/// Tokens of one building as a payment sees them.
struct Pile {
    int tokenValue = 0;
    int tokens = 0;
    CivTechCard* building = nullptr;
};

/// The piles of one type of goods by the era of their building; an era without a building has no value.
using Piles = std::array<Pile, 4>;

int getTokenValue(const CivTechCard& building, int type) {
    const Card* card = building.getCard();
    return type == Card::TYPE_MINE ? card->getResourceProduction() : card->getFoodProduction();
}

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
    for (std::size_t era = 0; era < piles.size() && amount > 0; ++era) {
        Pile& pile = piles[era];
        const int left = pile.tokens * pile.tokenValue - amount;
        if (left < 0) {
            amount -= pile.tokens * pile.tokenValue;
            pile.tokens = 0;
            continue;
        }
        pile.tokens = left / pile.tokenValue;
        int change = left % pile.tokenValue;
        for (std::size_t lower = era; lower-- > 0 && change > 0;) {
            if (piles[lower].tokenValue == 0)
                continue;
            piles[lower].tokens = change / piles[lower].tokenValue;
            change %= piles[lower].tokenValue;
        }
        return;
    }
}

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

int getProduction(const Civilization::TechList& buildings, int type) {
    return sumOf(buildings, [type](const CivTechCard& building) {
        return building.getCard()->getType() == type ? building.getWorkers() * getTokenValue(building, type)
                                                     : 0;
    });
}

/// The fewest tokens that make up the amount. Buildings without workers store goods, too.
Piles splitIntoTokens(const Civilization::TechList& buildings, int type, int amount) {
    Piles piles = getPiles(buildings, type);
    for (std::size_t era = piles.size(); era-- > 0;) {
        const int value = piles[era].tokenValue;
        piles[era].tokens = value > 0 && amount > 0 ? amount / value : 0;
        amount -= piles[era].tokens * value;
    }
    return piles;
}

/// Resources lost to corruption when so much storage is free.
int getCorruptionAt(int freeStorage) {
    const int emptyShelves = freeStorage <= 0 ? 3 : freeStorage <= 4 ? 2 : freeStorage <= 8 ? 1 : 0;
    return emptyShelves * StorageShelves::CORRUPTION_PER_SHELF;
}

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

int Civilization::getResourcesFor(const Card& technology) const {
    return getResources() + (technology.getKind() == Card::KIND_MILITARY ? resourcePool : 0);
}

void Civilization::addGoods(int type, int amount, bool fromWorkers) {
    const Piles fewestTokens = splitIntoTokens(buildingTechs, type, amount);
    const CivTechCard* railroad = getWonderByCardId(Card::ID_TRANSCONTINENTAL_RAILROAD);
    // Without miners there is no mine that it could let produce once more.
    const bool hasRailroad = type == Card::TYPE_MINE && railroad != nullptr && railroad->isWonderComplete() &&
                             getTranscontinentalRailroadProfit() > 0;

    // The newest building is served first when the bank runs short.
    for (auto building = buildingTechs.rbegin(); building != buildingTechs.rend(); ++building) {
        CivTechCard& tech = **building;
        if (tech.getCard()->getType() != type)
            continue;
        int tokens = fromWorkers ? tech.getWorkers() : fewestTokens[tech.getCard()->getEra()].tokens;
        if (fromWorkers && hasRailroad && tech.getCard()->getEra() == getMaxBuildingEra(type))
            tokens++;
        tokens = std::min(tokens, stats.getStorage());
        if (tokens <= 0)
            continue;
        tech.setStorage(tech.getStorage() + tokens);
        stats.addStorage(-tokens);
    }
}

void Civilization::addFood(int amount, bool fromWorkers) {
    addGoods(Card::TYPE_FARM, amount, fromWorkers);
}

void Civilization::addResources(int amount, bool fromWorkers) {
    addGoods(Card::TYPE_MINE, amount, fromWorkers);
}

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

void Civilization::refillStorageBank() {
    // Change may need more tokens than the bank holds. It is paid out all the same, and the surplus token
    // leaves the game as soon as it comes back.
    const int bank = std::max(0, STORAGE_TOKENS - countTokens(buildingTechs));
    if (bank != stats.getStorage())
        stats.setStorage(bank);
}

// ---- Production ----

int Civilization::getFoodProduction(bool withSpecial) const {
    return getFoodProductionFromFarms() + (withSpecial ? getFoodSpecialProduction() : 0);
}

int Civilization::getFoodProductionFromFarms() const {
    return getProduction(buildingTechs, Card::TYPE_FARM);
}

int Civilization::getFoodSpecialProduction() const {
    return sumOf(getAllPacts(-1), [this](const CivTechCard& pact) {
        const bool givesFood = pact.getCard()->getCardId() == Card::ID_INTERNATIONAL_TRADE_AGREEMENT &&
                               getInternationalTradeAgreementStat(&pact) == Stat::FOOD;
        return givesFood ? getInternationalTradeAgreementProfit() : 0;
    });
}

int Civilization::getResourceProduction(bool withSpecial) const {
    int production = getResourceProductionFromMines();
    if (hasLeader(Card::ID_LEADER_INDUSTRIALIST))
        production += getIndustrialistProfit();
    // Its mine works on when the railroad itself is obsolete.
    const CivTechCard* railroad = getWonderByCardId(Card::ID_TRANSCONTINENTAL_RAILROAD);
    if (railroad && railroad->isWonderComplete())
        production += getTranscontinentalRailroadProfit();
    return production + (withSpecial ? getResourceSpecialProduction() : 0);
}

int Civilization::getResourceProductionFromMines() const {
    return getProduction(buildingTechs, Card::TYPE_MINE);
}

int Civilization::getMaxResourceProductionFromMines() const {
    int best = 0;
    for (const auto& building : buildingTechs)
        if (building->getCard()->getType() == Card::TYPE_MINE && building->getWorkers() > 0)
            best = std::max(best, building->getCard()->getResourceProduction());
    return best;
}

int Civilization::getResourceSpecialProduction() const {
    return sumOf(getAllPacts(-1), [this](const CivTechCard& pact) {
        switch (pact.getCard()->getCardId()) {
        case Card::ID_ACCEPTANCE_OF_SUPREMACY:
            return getAcceptanceOfSupremacyProfit(&pact);
        case Card::ID_INTERNATIONAL_TRADE_AGREEMENT:
            return getInternationalTradeAgreementStat(&pact) == Stat::RESOURCE
                       ? getInternationalTradeAgreementProfit()
                       : 0;
        default:
            return 0;
        }
    });
}

int Civilization::getTranscontinentalRailroadProfit() const {
    return getMaxResourceProductionFromMines();
}

int Civilization::getIndustrialistProfit() const {
    return LeaderEffects::getYield(Card::ID_LEADER_INDUSTRIALIST, *this);
}

int Civilization::getAcceptanceOfSupremacyProfit(const CivTechCard* pact) const {
    return amICivA(pact) ? 1 : -1;
}

int Civilization::getInternationalTradeAgreementProfit() const {
    return 1;
}

int Civilization::getInternationalTradeAgreementStat(const CivTechCard* pact) const {
    return amICivA(pact) ? Stat::RESOURCE : Stat::FOOD;
}

// ---- The production phase ----

int Civilization::produceGoods() {
    produceFood(false);
    const int missingFood = payConsumption();
    produceResources(false, 0);
    return missingFood;
}

void Civilization::produceFood(bool withConsumption) {
    addFood(getFoodProduction(false), true);
    const int fromPacts = getFoodSpecialProduction();
    addFood(fromPacts, false);
    removeFood(-fromPacts);
    if (withConsumption)
        payConsumption();
}

void Civilization::produceFoodFromFarms(bool withConsumption) {
    addFood(getFoodProductionFromFarms(), true);
    if (withConsumption)
        payConsumption();
}

void Civilization::produceResources(bool withCorruption, int eventCardId) {
    switch (eventCardId) {
    case 0: {
        addResources(getResourceProduction(false), true);
        if (hasLeader(Card::ID_LEADER_INDUSTRIALIST))
            addResources(getIndustrialistProfit(), false);
        const int fromPacts = getResourceSpecialProduction();
        addResources(fromPacts, false);
        removeResources(-fromPacts);
        if (withCorruption)
            payCorruption();
        break;
    }
    case Card::ID_NEW_DEPOSITS:
        addResources(getResourceProduction(false), false);
        break;
    case Card::ID_ECONOMIC_PROGRESS:
        addResources(getResourceProduction(false), false);
        if (withCorruption)
            payCorruption();
        break;
    }
}

int Civilization::getConsumption() const {
    return PopulationBank::getConsumption(statsCounted.getPopulation());
}

int Civilization::getHigherConsumption() const {
    return PopulationBank::getConsumption(statsCounted.getPopulation() - 1);
}

int Civilization::getHungerCost(int missingFood) {
    constexpr int cultureForFood = 4;
    return cultureForFood * missingFood;
}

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
    return getCorruptionAt(stats.getStorage() + getStorageBonus() - getStagesUnderConstruction(*this));
}

int Civilization::payCorruption() {
    const int paid = std::min(getCorruption(), getResources());
    removeResources(paid);
    return paid;
}

int Civilization::getStorageUsedInCiv() const {
    return countTokens(buildingTechs) + getStagesUnderConstruction(*this);
}

// ---- Forecasts ----

Civilization Civilization::copyForForecast() const {
    Civilization copy(*this);
    for (auto& building : copy.buildingTechs)
        if (building->getCard()->getKind() == Card::KIND_PRODUCTION)
            building = engine::makeRef<CivTechCard>(*building);
    return copy;
}

int Civilization::getMissingFood() const {
    return copyForForecast().produceGoods();
}

int Civilization::getFutureCorruption() const {
    Civilization future = copyForForecast();
    future.produceGoods();
    return future.getCorruption();
}

int Civilization::getStorageProduced() const {
    Civilization future = copyForForecast();
    future.produceGoods();
    return stats.getStorage() - future.stats.getStorage();
}

// ---- How computer players judge their food ----

bool Civilization::isGoodFood() const {
    constexpr double workersAhead = 2.5;
    constexpr int enoughFreeWorkers = 2;
    return getFoodProduction(true) + getFood() - getConsumption() > workersAhead * getFreeWorkerCost() ||
           stats.getFreeWorkers() > enoughFreeWorkers;
}

bool Civilization::isPoorFood() const {
    return getFoodProduction(true) + getFood() < getFreeWorkerCost();
}

bool Civilization::isVeryPoorFood() const {
    return isPoorFood() && !stats.hasFreeWorker();
}

} // namespace zelvane::civ
