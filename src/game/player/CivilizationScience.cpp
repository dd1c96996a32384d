// Culture and science of a civilization, with the leaders, wonders and pacts that give them by a rule of
// their own.
#include "game/player/Civilization.h"

#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/LeaderEffects.h"
#include "game/player/PactAndWonderBonuses.h"
#include "game/player/Player.h"
#include "game/player/SumOf.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// Leaders whose culture depends on what the civilization has.
struct LeaderCulture {
    int leader;
    int (Civilization::*profit)() const;
};

constexpr LeaderCulture LEADER_CULTURES[] = {
    {Card::ID_LEADER_BARD, &Civilization::getBardProfit},
    {Card::ID_LEADER_HORSELORD, &Civilization::getHorselordProfit},
    {Card::ID_LEADER_SCULPTOR, &Civilization::getSculptorProfit},
    {Card::ID_LEADER_CAPTAIN, &Civilization::getCaptainProfit},
    {Card::ID_LEADER_COMPOSER, &Civilization::getComposerProfit},
    {Card::ID_LEADER_PLAYWRIGHT, &Civilization::getPlaywrightProfit},
    {Card::ID_LEADER_SINGER, &Civilization::getSingerProfit},
    {Card::ID_LEADER_PACIFIST, &Civilization::getPacifistProfit},
    {Card::ID_LEADER_PROGRAMMER, &Civilization::getProgrammerProfit},
};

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

/// The laboratory when both are of the same era, null when neither is staffed.
Card* findBestLabOrLibrary(const Civilization::TechList& buildings) {
    Card* lab = findBestStaffed(buildings, Card::TYPE_LAB);
    Card* library = findBestStaffed(buildings, Card::TYPE_LIBRARY);
    if (!lab || !library)
        return lab ? lab : library;
    return library->getEra() > lab->getEra() ? library : lab;
}

int eraOf(const Card* card) {
    return card ? card->getEra() : -1;
}

} // namespace

// ---- Production ----

int Civilization::getCultureProduction() const {
    const int fromObsoleteWonders = sumOf(
        wonders, [](const CivTechCard& wonder) { return wonder.isObsolete() ? OBSOLETE_WONDER_CULTURE : 0; });
    const int fromPacts = sumOf(getAllPacts(-1), [this](const CivTechCard& pact) {
        switch (pact.getCard()->getCardId()) {
        case Card::ID_PROMISE_OF_MILITARY_PROTECTION:
            return getPromiseOfMilitaryProtectionBonus(&pact);
        case Card::ID_INTERNATIONAL_TOURISM:
            return getInternationalTourismBonus();
        case Card::ID_LOSS_OF_SOVEREIGNTY:
            return getLossOfSovereigntyBonus(&pact);
        case Card::ID_PEACE_TREATY:
            return getPeaceTreatyBonus();
        default:
            return 0;
        }
    });
    return getCardsBonus(Stat::CULTURE) + fromObsoleteWonders + getLeaderCultureProfit() + fromPacts;
}

int Civilization::getScienceProduction() const {
    int production = getScienceBuildingsProduction(-1) + getWondersBonus(Stat::SCIENCE);
    if (hasLeader(Card::ID_LEADER_INVENTOR) || hasLeader(Card::ID_LEADER_ASTRONOMER) ||
        hasLeader(Card::ID_LEADER_THEORIST))
        production += getBestLabLibraryLevel();
    return production;
}

void Civilization::produceCulture() {
    stats.addCulture(getCultureProduction());
}

void Civilization::produceScience() {
    stats.addScience(getScienceProduction());
}

int Civilization::getCultureBuildingsProduction(int type) const {
    return getBuildingsBonus(Stat::CULTURE, type);
}

int Civilization::getScienceBuildingsProduction(int type) const {
    const int production = getBuildingsBonus(Stat::SCIENCE, type);
    if (type >= 0)
        return production;
    return production - sumOf(buildingTechs, [this](const CivTechCard& building) {
               return building.getWorkers() * getScienceLostPerWorker(*building.getCard());
           });
}

int Civilization::getScienceLostPerWorker(const Card& building) const {
    const bool teaches = building.getType() == Card::TYPE_LAB || building.getType() == Card::TYPE_LIBRARY;
    return teaches && building.getEra() > 0 && hasLeader(Card::ID_LEADER_PROGRAMMER) ? 1 : 0;
}

// ---- Leaders ----

int Civilization::getLeaderCultureProfit() const {
    for (const LeaderCulture& rule : LEADER_CULTURES) {
        if (hasLeader(rule.leader))
            return (this->*rule.profit)();
    }
    return 0;
}

int Civilization::getBardProfit() const {
    return LeaderEffects::getYield(Card::ID_LEADER_BARD, *this);
}

int Civilization::getHorselordProfit() const {
    return LeaderEffects::getYield(Card::ID_LEADER_HORSELORD, *this);
}

int Civilization::getSculptorProfit() const {
    return LeaderEffects::getYield(Card::ID_LEADER_SCULPTOR, *this);
}

int Civilization::getCaptainProfit() const {
    return LeaderEffects::getYield(Card::ID_LEADER_CAPTAIN, *this);
}

int Civilization::getComposerProfit() const {
    return LeaderEffects::getYield(Card::ID_LEADER_COMPOSER, *this);
}

int Civilization::getPlaywrightProfit() const {
    return getLibraryWorkers() + 2 * std::min(getLibraryWorkers(), getTheaterWorkers());
}

int Civilization::getSingerProfit() const {
    const Card* theater = findBestStaffed(buildingTechs, Card::TYPE_THEATER);
    return theater ? theater->getBonuses().getCultureBonus() : 0;
}

int Civilization::getPacifistProfit() const {
    return 2;
}

int Civilization::getProgrammerProfit() const {
    return LeaderEffects::getYield(Card::ID_LEADER_PROGRAMMER, *this);
}

// ---- Wonders that pay once, when they are finished ----

int Civilization::getFastFoodChainsBonus() const {
    return 2 * getProductionWorkers() + getMilitaryWorkers() + getUrbanWorkers();
}

int Civilization::getFirstSpaceFlightBonus() const {
    return getLevelSumForTechnologies();
}

int Civilization::getHollywoodBonus() const {
    return 2 * getLevelSumForTheatersAndLibraries();
}

int Civilization::getInternetBonus() const {
    return 2 * getLevelSumForLabsAndLibraries();
}

// ---- Pacts ----

int Civilization::getPeaceTreatyBonus() const {
    return 1;
}

int Civilization::getInternationalTourismBonus() const {
    constexpr int lastEra = 3;
    const CivTechCard* pact = getPactByCardId(Card::ID_INTERNATIONAL_TOURISM);
    const Match* match = gameClient ? gameClient->getMatch() : nullptr;
    const Player* partner = pact && match ? match->getPlayer(pact->getPactOtherCiv()) : nullptr;
    return partner ? partner->getCivilization()->getWondersCount(lastEra, true) : 0;
}

int Civilization::getLossOfSovereigntyBonus(const CivTechCard* pact) const {
    return amICivA(pact) ? 2 : -2;
}

int Civilization::getPromiseOfMilitaryProtectionBonus(const CivTechCard* pact) const {
    return amICivA(pact) ? 1 : -1;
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
    return eraOf(findBest(buildingTechs, Card::TYPE_MINE));
}

int Civilization::getBestTheaterEra() const {
    return eraOf(findBestStaffed(buildingTechs, Card::TYPE_THEATER));
}

int Civilization::getBestLabOrLibraryEra() const {
    const int era = getBestLabLibraryLevel();
    return era > 0 ? era : -1;
}

int Civilization::getBestLabOrLibrary() const {
    const Card* best = findBestLabOrLibrary(buildingTechs);
    return eraOf(best) > 0 ? best->getType() : -1;
}

int Civilization::getBestLabLibraryLevel() const {
    return std::max(0, eraOf(findBestLabOrLibrary(buildingTechs)));
}

} // namespace zelvane::civ
