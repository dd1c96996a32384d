// Workers and units: moving and counting them.
#include "game/player/Civilization.h"

#include "game/component/TypedCards.h"
#include "game/player/CityShares.h"
#include "game/player/SumOf.h"

#include <algorithm>
#include <functional>

namespace zelvane::civ {

namespace {

using TechList = Civilization::TechList;

// Buildings count their workers and unit technologies their units in the same place.
int peopleOfType(const TechList& techs, int type) {
    return sumOf(techs, [type](const CivTechCard& tech) {
        return tech.getCard()->getType() == type ? tech.getWorkers() : 0;
    });
}

int peopleOfKind(const TechList& techs, int kind) {
    return sumOf(techs, [kind](const CivTechCard& tech) {
        return tech.getCard()->getKind() == kind ? tech.getWorkers() : 0;
    });
}

/// The people on each technology times its era.
int levelsWithPeople(const TechList& techs, std::initializer_list<int> types) {
    // Three workers on an era 2 card give 6, and one on an era 1 card adds 1. People on era 0
    // cards add nothing, however many they are.
    return sumOf(techs, [types](const CivTechCard& tech) {
        const Card* card = tech.getCard();
        const bool counts = std::find(types.begin(), types.end(), card->getType()) != types.end();
        return counts ? card->getEra() * tech.getWorkers() : 0;
    });
}

int eraOf(const CivTechCard& tech) {
    return tech.getCard()->getEra();
}

int eraOf(const Card& card) {
    return card.getEra();
}

// Looks for the card id, so any copy of the card will do to name the technology. Nothing happens
// when the technology isn't in the list.
void addPerson(const TechList& techs, const Card* card) {
    for (const auto& tech : techs) {
        if (tech->getCard()->getCardId() == card->getCardId()) {
            tech->setWorkers(tech->getWorkers() + 1);
            return;
        }
    }
}

// Moves one person between two technologies of the same type, told apart by era alone. With 3
// workers on era 0 and 1 on era 1, an upgrade of the era 0 card to era 1 leaves 2 and 2. The
// caller has to make sure that somebody stands on the old technology and that one of toEra is in
// the list, since neither is checked here.
void upgradePerson(const TechList& techs, const Card* card, int toEra) {
    for (const auto& tech : techs) {
        if (tech->getCard()->getType() != card->getType())
            continue;
        if (eraOf(*tech) == card->getEra())
            tech->setWorkers(tech->getWorkers() - 1);
        else if (eraOf(*tech) == toEra)
            tech->setWorkers(tech->getWorkers() + 1);
    }
}

} // namespace

// ---- Moving people ----

void Civilization::addBuilding(const TechCard* card) {
    // Changes only the count on the technology. The free worker isn't taken away here, as it is in
    // moveFreeWorkerToBuilding.
    addPerson(buildingTechs, card);
}

void Civilization::addUnit(const TechCard* card) {
    addPerson(militaryTechs, card);
}

void Civilization::upgradeBuilding(const TechCard* card, int toEra) {
    upgradePerson(buildingTechs, card, toEra);
}

void Civilization::upgradeUnit(const TechCard* card, int toEra) {
    upgradePerson(militaryTechs, card, toEra);
}

// Both changes belong together: the worker leaves the free ones and appears on the building, so
// the total stays the same. Whether a free worker is there is for the caller to check.
void Civilization::moveFreeWorkerToBuilding(CivTechCard* building) {
    building->setWorkers(building->getWorkers() + 1);
    stats.addFreeWorkers(-1);
}

// An unknown instance id is ignored, and the result stays between 0 and the present number: of 3
// units, a count of 5 leaves 0 and a count of -2 leaves 3. The lost units don't become free
// workers, unlike those in dismissPerson.
void Civilization::sacrificeUnits(int instanceId, int count) {
    // The count may come from another device by way of a waiting action.
    if (CivTechCard* unit = getMilitaryTechById(instanceId))
        unit->setUnits(std::clamp(unit->getUnits() - count, 0, unit->getUnits()));
}

void Civilization::sacrificeUnits(const UnitCounts& units) {
    for (const auto& [instanceId, count] : units)
        sacrificeUnits(instanceId, count);
}

// Does nothing once the counted population is 0. The recount afterwards brings that figure up to
// date, so the next call tests the new value.
void Civilization::addFreeWorker() {
    if (statsCounted.getPopulation() == 0)
        return;
    stats.addFreeWorkers(1);
    recountPopulation();
}

void Civilization::sacrificeFreeWorker() {
    sacrificeFreeWorkers(1);
}

// The worker is gone for good and not put anywhere else. The number of free workers isn't checked,
// so the caller must not ask for more than there are.
void Civilization::sacrificeFreeWorkers(int count) {
    stats.addFreeWorkers(-count);
    recountPopulation();
}

bool Civilization::destroyBuilding(int instanceId) {
    return dismissPerson(getBuildingTechById(instanceId));
}

bool Civilization::destroyUnit(int instanceId) {
    return dismissPerson(getMilitaryTechById(instanceId));
}

// Shared by destroyBuilding and destroyUnit, which pass on the result of their search unchecked,
// so null is a normal argument and means failure. On success the person becomes a free worker, and
// all stats are recounted because the building or unit no longer contributes.
bool Civilization::dismissPerson(CivTechCard* tech) {
    if (!tech || tech->getWorkers() < 1)
        return false;
    tech->setWorkers(tech->getWorkers() - 1);
    stats.addFreeWorkers(1);
    recountStats();
    return true;
}

// ---- Counting people ----

int Civilization::getBuildingsNumber(int type) const {
    return peopleOfType(buildingTechs, type);
}

int Civilization::getUnitsNumber(int type) const {
    return type == ALL ? sumOf(militaryTechs, std::mem_fn(&CivTechCard::getUnits))
                       : peopleOfType(militaryTechs, type);
}

// Free workers aren't included, only those on buildings and, if wanted, the units.
int Civilization::getWorkersNumber(bool withUnits) const {
    return sumOf(buildingTechs, std::mem_fn(&CivTechCard::getWorkers)) + (withUnits ? getUnitsNumber() : 0);
}

// An unknown technology counts as having no units, so it fails only if at least one is wanted. An
// empty request is always met.
bool Civilization::hasUnits(const UnitCounts& units) const {
    return std::ranges::all_of(units, [this](const auto& wanted) {
        const CivTechCard* technology = getMilitaryTechById(wanted.first);
        return wanted.second <= (technology ? technology->getUnits() : 0);
    });
}

bool Civilization::hasUrbanBuildings() const {
    return getUrbanWorkers() > 0;
}

int Civilization::getFarmWorkers() const {
    return getBuildingsNumber(Card::TYPE_FARM);
}

int Civilization::getMineWorkers() const {
    return getBuildingsNumber(Card::TYPE_MINE);
}

int Civilization::getLabWorkers() const {
    return getBuildingsNumber(Card::TYPE_LAB);
}

int Civilization::getLibraryWorkers() const {
    return getBuildingsNumber(Card::TYPE_LIBRARY);
}

int Civilization::getReligionWorkers() const {
    return getBuildingsNumber(Card::TYPE_RELIGION);
}

int Civilization::getTheaterWorkers() const {
    return getBuildingsNumber(Card::TYPE_THEATER);
}

// Goes by the kind of card, so it covers every production type and not just farms and mines.
int Civilization::getProductionWorkers() const {
    return peopleOfKind(buildingTechs, Card::KIND_PRODUCTION);
}

int Civilization::getUrbanWorkers() const {
    return peopleOfKind(buildingTechs, Card::KIND_URBAN);
}

int Civilization::getPlaneWorkers() const {
    return getUnitsNumber(Card::TYPE_PLANES);
}

int Civilization::getMilitaryWorkers() const {
    return peopleOfKind(militaryTechs, Card::KIND_MILITARY);
}

// ---- Levels ----

int Civilization::getUrbanWorkersAndLevels() const {
    // Only era times workers is summed. Workers on era 0 buildings therefore don't show in the
    // result, although getUrbanWorkers counts them.
    return levelsWithPeople(buildingTechs, {Card::TYPE_ARENA, Card::TYPE_LAB, Card::TYPE_LIBRARY,
                                            Card::TYPE_RELIGION, Card::TYPE_THEATER});
}

int Civilization::getUnitsLevels() const {
    return levelsWithPeople(militaryTechs,
                            {Card::TYPE_INFANTRY, Card::TYPE_CAVALRY, Card::TYPE_CANNONS, Card::TYPE_PLANES});
}

int Civilization::getLevelSumForTheatersAndLibraries() const {
    return levelsWithPeople(buildingTechs, {Card::TYPE_THEATER, Card::TYPE_LIBRARY});
}

int Civilization::getLevelSumForLabsAndLibraries() const {
    return levelsWithPeople(buildingTechs, {Card::TYPE_LAB, Card::TYPE_LIBRARY});
}

int Civilization::getArenasLevels() const {
    return sumOf(buildingTechs, [](const CivTechCard& tech) {
        return tech.getCard()->getType() == Card::TYPE_ARENA ? eraOf(tech) : 0;
    });
}

int Civilization::getCivicLevels() const {
    return sumOf(civicTechs, [](const Card& civic) { return civic.getEra(); });
}

// Each technology counts its era once, whether or not anybody works on it. The government isn't
// part of the sum, though getTechnologiesNumber does count it.
int Civilization::getLevelSumForTechnologies() const {
    const auto techEra = [](const CivTechCard& tech) { return eraOf(tech); };
    return sumOf(buildingTechs, techEra) + sumOf(militaryTechs, techEra) + getCivicLevels();
}

// Counts technologies of this era or a later one. The two eraOf overloads let one lambda serve
// both the technologies and the plain cards. A government must be in place, as it is dereferenced
// unchecked.
int Civilization::getTechnologiesNumber(int era) const {
    const auto isLate = [era](const auto& card) { return eraOf(card) >= era ? 1 : 0; };
    return sumOf(buildingTechs, isLate) + sumOf(militaryTechs, isLate) + sumOf(civicTechs, isLate) +
           isLate(*government);
}

int Civilization::getMaxBuildingEra(int type) const {
    const CivTechCard* best = nullptr;
    for (const TechList* techs : {&buildingTechs, &militaryTechs}) {
        for (const auto& tech : *techs) {
            if (tech->getCard()->getType() != type)
                continue;
            // The first technology of the type is taken even with nobody on it; a later one
            // replaces it only with a higher era and at least one worker. Listed as era 0 with 2
            // workers, era 1 with 1 and era 2 with none, the answer is 1.
            if (!best || (eraOf(*tech) > eraOf(*best) && tech->getWorkers() > 0))
                best = tech.get();
        }
    }
    return best ? eraOf(*best) : 0;
}

// Here workers don't matter, unlike in getMaxBuildingEra. A result of 0 can mean either an era 0
// technology or none at all.
int Civilization::getMaxTechEra(int type) const {
    int highest = 0;
    for (const TechList* techs : {&buildingTechs, &militaryTechs}) {
        for (const auto& tech : *techs) {
            if (tech->getCard()->getType() == type)
                highest = std::max(highest, eraOf(*tech));
        }
    }
    return highest;
}

int Civilization::getStorageBonus() const {
    return addShares(*this, Stat::STORAGE_BONUS) + stats.getStorageBonus();
}

} // namespace zelvane::civ
