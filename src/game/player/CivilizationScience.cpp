// Culture and science of a civilization, and the buildings that are best at something.
#include "game/player/Civilization.h"

#include "game/component/Card.h"
#include "game/player/CityShares.h"

namespace zelvane::civ {

namespace {

/// The first technology of a type counts as it is, later ones only when they are of a higher era and staffed.
Card* findBest(const Civilization::TechList& buildings, int type) {
    Card* best = nullptr;
    for (const auto& building : buildings) {
        Card* card = building->getCard();
        if (card->getType() == type &&
            (!best || (card->getEra() > best->getEra() && building->getWorkers() > 0)))
            best = card;
    }
    return best;
}

Card* findBestStaffed(const Civilization::TechList& buildings, int type) {
    Card* best = nullptr;
    for (const auto& building : buildings) {
        Card* card = building->getCard();
        if (card->getType() == type && building->getWorkers() > 0 &&
            (!best || card->getEra() > best->getEra()))
            best = card;
    }
    return best;
}

} // namespace

// ---- Production ----

int Civilization::getCultureProduction() const {
    return addShares(*this, Stat::CULTURE);
}

int Civilization::getScienceProduction() const {
    return addShares(*this, Stat::SCIENCE);
}

void Civilization::produceCulture() {
    stats.addCulture(getCultureProduction());
}

void Civilization::produceScience() {
    stats.addScience(getScienceProduction());
}

// ---- The best building of a type ----

Card* Civilization::getBestFarm() const {
    return findBest(buildingTechs, Card::TYPE_FARM);
}

Card* Civilization::getBestMine() const {
    return findBest(buildingTechs, Card::TYPE_MINE);
}

Card* Civilization::getBestLab() const {
    return findBest(buildingTechs, Card::TYPE_LAB);
}

int Civilization::getBestMineEra() const {
    const Card* mine = getBestMine();
    return mine ? mine->getEra() : -1;
}

Card* Civilization::getBestTheater() const {
    return findBestStaffed(buildingTechs, Card::TYPE_THEATER);
}

Card* Civilization::getBestLabOrLibrary() const {
    Card* lab = findBestStaffed(buildingTechs, Card::TYPE_LAB);
    Card* library = findBestStaffed(buildingTechs, Card::TYPE_LIBRARY);
    if (!lab || !library)
        return lab ? lab : library;
    return library->getEra() > lab->getEra() ? library : lab;
}

} // namespace zelvane::civ
