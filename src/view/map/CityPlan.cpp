/*
 * Works out what each place of the map shows and which card a tap on it opens. getShown() picks
 * one technology for a place: the one of the latest era for buildings and units, or the wonder
 * that arrangeWonders() puts there. getContents() turns that choice into plain numbers, while
 * getCardToOpen() starts from it and looks for an older technology that still has workers. Nothing
 * is kept between calls, so the answers are derived anew from the civilization.
 */
#include "view/map/CityPlan.h"

#include "game/component/Card.h"
#include "game/player/Civilization.h"

#include <algorithm>
#include <vector>

namespace zelvane::civ {

namespace {

using Techs = std::vector<CivTechCard*>;

// clang-format off
constexpr SitePlan SITES[] = {
    {Site::Infantry,     Card::TYPE_INFANTRY,  {280, 100}},
    {Site::Cavalry,      Card::TYPE_CAVALRY,   {398, 124}},
    {Site::Artillery,    Card::TYPE_CANNONS,   {516, 100}},
    {Site::AirForce,     Card::TYPE_PLANES,    {634, 104}, "map/ground_airplane.png", {624, 72}},
    {Site::Farm,         Card::TYPE_FARM,      {706, 188}},
    {Site::Mine,         Card::TYPE_MINE,      {86, 285}},
    {Site::Temple,       Card::TYPE_RELIGION,  {348, 238}},
    {Site::Theater,      Card::TYPE_THEATER,   {81, 172},  "map/ground_theater.png",  {96, 137}},
    {Site::Library,      Card::TYPE_LIBRARY,   {478, 214}, "map/ground_library.png",  {478, 144}},
    {Site::Laboratory,   Card::TYPE_LAB,       {229, 203}},
    {Site::Arena,        Card::TYPE_ARENA,     {594, 222}, "map/ground_arena.png",    {609, 202}},
    {Site::FirstWonder,  Card::TYPE_WONDER,    {228, 324}},
    {Site::SecondWonder, Card::TYPE_WONDER,    {572, 326}},
    {Site::ThirdWonder,  Card::TYPE_WONDER,    {678, 322}},
    {Site::FourthWonder, Card::TYPE_WONDER,    {335, 345}},
    {Site::FifthWonder,  Card::TYPE_WONDER,    {455, 345}},
    {Site::Bay,          Card::TYPE_WONDER,    {110, 92}},
};
// clang-format on

constexpr int TALL_WONDERS[] = {Card::ID_COLOSSUS, Card::ID_EIFFEL_TOWER, Card::ID_FIRST_SPACE_FLIGHT};
constexpr int WONDERS_ON_LAND = 5;
constexpr int ROOM_FOR_TALL_WONDERS = 2;

// Every site has its row in SITES, so the search finds one. A new site needs a row as well,
// because the result is dereferenced without a check.
int getCardType(Site site) {
    return std::ranges::find(SITES, site, &SitePlan::site)->cardType;
}

int getEra(const CivTechCard* tech) {
    return tech->getCard()->getEra();
}

Techs getTechnologies(const Civilization& civilization, int type) {
    return Card::getKindByType(type) == Card::KIND_MILITARY
               ? civilization.getMilitaryTechsByType(type, false)
               : civilization.getBuildingsTechsByType(type, false);
}

/// One entry for each of the places on land, null where it is empty.
Techs arrangeWonders(const Civilization& civilization) {
    Techs onLand;
    for (const auto& wonder : civilization.getWonders()) {
        if (wonder->getCard()->getCardId() != Card::ID_OCEAN_LINER_SERVICE)
            onLand.push_back(wonder.get());
    }
    Techs places(WONDERS_ON_LAND);
    int front = 0;
    int back = WONDERS_ON_LAND - 1;
    Techs others;
    // Tall wonders take places 4 and 3, counting down from the back; a third one finds back at 2
    // and joins the others. Those fill the places from 0 upwards until front passes back, and any
    // beyond that get none.
    for (CivTechCard* wonder : onLand) {
        const bool isTall = std::ranges::count(TALL_WONDERS, wonder->getCard()->getCardId());
        if (isTall && back >= WONDERS_ON_LAND - ROOM_FOR_TALL_WONDERS)
            places[back--] = wonder;
        else
            others.push_back(wonder);
    }
    for (CivTechCard* wonder : others) {
        if (front <= back)
            places[front++] = wonder;
    }
    // The latest wonder may be under construction, so it must be there to be tapped.
    if (std::ssize(onLand) > WONDERS_ON_LAND) {
        // With more than five wonders on land all places are taken. The latest gets the last
        // place: if it stood in another, the two change places, and if it had none, the wonder
        // there is dropped. Six ordinary wonders A to F thus give A, B, C, D, F.
        std::ranges::replace(places, onLand.back(), static_cast<CivTechCard*>(places.back()));
        places.back() = onLand.back();
    }
    return places;
}

CivTechCard* getShown(const Civilization& civilization, Site site) {
    if (site == Site::Bay)
        return civilization.getWonderByCardId(Card::ID_OCEAN_LINER_SERVICE);
    // Relies on the five wonder sites following one another in the enum, and on Bay being handled
    // above: FourthWonder gives index 3.
    if (site >= Site::FirstWonder)
        return arrangeWonders(civilization)[static_cast<int>(site) - static_cast<int>(Site::FirstWonder)];
    const Techs techs = getTechnologies(civilization, getCardType(site));
    return techs.empty() ? nullptr : *std::ranges::max_element(techs, {}, getEra);
}

} // namespace

std::span<const SitePlan> CityPlan::getSites() {
    return SITES;
}

SiteContents CityPlan::getContents(const Civilization& civilization, Site site) {
    const CivTechCard* shown = getShown(civilization, site);
    if (!shown)
        return {};
    SiteContents contents{.cardId = shown->getCard()->getCardId()};
    if (site >= Site::FirstWonder) {
        contents.isObsolete = shown->isObsolete();
        contents.missingStages = shown->getStagesLeft();
        // Only an unfinished wonder has crates, one for each stage built; a finished one stands
        // without them.
        contents.crates = shown->isWonderComplete() ? 0 : shown->getStagesCompleted();
        return contents;
    }
    for (const CivTechCard* tech : getTechnologies(civilization, getCardType(site))) {
        // The index is the technology's era, and at() throws for one outside 0 to 3.
        contents.workers.at(getEra(tech)) += tech->getWorkers();
        if (tech->getCard()->getKind() == Card::KIND_PRODUCTION)
            contents.crates += tech->getStorage();
    }
    return contents;
}

Card* CityPlan::getCardToOpen(const Civilization& civilization, Site site) {
    const CivTechCard* choice = getShown(civilization, site);
    if (!choice)
        return nullptr;
    // Only a strictly older technology with workers replaces the choice. If era 2 is shown and
    // eras 0 and 1 have workers, era 0 is opened; if no older one has any, the shown one stays.
    for (const CivTechCard* tech : getTechnologies(civilization, getCardType(site))) {
        if (tech->getWorkers() > 0 && getEra(tech) < getEra(choice))
            choice = tech;
    }
    return choice->getCard();
}

} // namespace zelvane::civ
