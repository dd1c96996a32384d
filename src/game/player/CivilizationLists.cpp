// Finding a card in play, and the cards of one kind.
#include "game/player/Civilization.h"

#include "game/component/CardData.h"
#include "game/component/TypedCards.h"
#include "game/player/Hand.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

using TechList = Civilization::TechList;

// The two cardOf overloads let findCard search lists of CivTechCard, which wrap a card, and lists
// whose entries are cards themselves, such as the colonies. This one dereferences getCard()
// unchecked, so a tech in a list must have a card.
const Card& cardOf(const CivTechCard& tech) {
    return *tech.getCard();
}

const Card& cardOf(const Card& card) {
    return card;
}

// Compares card ids, not instance ids, and stops at the first match in list order. The result is a
// plain pointer that gives the caller no ownership, or null when no entry matches.
template <class List>
auto findCard(const List& list, int cardId) {
    const auto held = std::find_if(list.begin(), list.end(), [cardId](const auto& entry) {
        return cardOf(*entry).getCardId() == cardId;
    });
    // The first star takes the list entry, the second the object it points to, and the ampersand
    // turns that into the plain pointer to return.
    return held == list.end() ? nullptr : &**held;
}

template <class Condition>
CivTechCard* findTech(const TechList& techs, Condition matches) {
    const auto held =
        std::find_if(techs.begin(), techs.end(), [&matches](const auto& tech) { return matches(*tech); });
    return held == techs.end() ? nullptr : held->get();
}

// Keeps the order of the list and gives an empty vector when nothing matches. The pointers refer
// to the held techs themselves, so a change made through them changes the civilization.
template <class Condition>
std::vector<CivTechCard*> selectTechs(const TechList& techs, Condition matches) {
    std::vector<CivTechCard*> selected;
    for (const auto& tech : techs) {
        if (matches(*tech))
            selected.push_back(tech.get());
    }
    return selected;
}

// With onlyStaffed false, a tech without workers is listed too; with true, it needs at least one.
std::vector<CivTechCard*> techsByType(const TechList& techs, int type, bool onlyStaffed) {
    return selectTechs(techs, [type, onlyStaffed](const CivTechCard& tech) {
        return tech.getCard()->getType() == type && (!onlyStaffed || tech.getWorkers() > 0);
    });
}

// Both era and type must match exactly. If several techs do, the first in the list wins.
CivTechCard* techByEra(const TechList& techs, int era, int type) {
    return findTech(techs, [era, type](const CivTechCard& tech) {
        return tech.getCard()->getEra() == era && tech.getCard()->getType() == type;
    });
}

// The era is an upper bound: with era 2, wonders of era 1 and 2 pass and one of era 3 does not.
// Both arguments are captured by value because the returned condition outlives this call.
auto isWonderUpTo(int era, bool completeOnly) {
    return [era, completeOnly](const CivTechCard& wonder) {
        return wonder.getCard()->getEra() <= era && (!completeOnly || wonder.isWonderComplete());
    };
}

} // namespace

// ---- By card id ----

CivTechCard* Civilization::getBuildingTechByCardId(int cardId) const {
    return findCard(buildingTechs, cardId);
}

CivTechCard* Civilization::getMilitaryTechByCardId(int cardId) const {
    return findCard(militaryTechs, cardId);
}

CivTechCard* Civilization::getWonderByCardId(int cardId) const {
    return findCard(wonders, cardId);
}

CivicTechCard* Civilization::getCivicTechByCardId(int cardId) const {
    return findCard(civicTechs, cardId);
}

ColonyCard* Civilization::getColonyByCardId(int cardId) const {
    return findCard(colonies, cardId);
}

// ---- By instance id: any copy of the card will do ----

CivTechCard* Civilization::getBuildingTechById(int instanceId) const {
    // The card id is derived from the instance id first, so the tech found may wrap a card with a
    // different getId() from the one asked for. Code that needs one exact copy must compare
    // getId() itself.
    return getBuildingTechByCardId(CardData::generateCardId(instanceId));
}

CivTechCard* Civilization::getMilitaryTechById(int instanceId) const {
    return getMilitaryTechByCardId(CardData::generateCardId(instanceId));
}

CivTechCard* Civilization::getWonderById(int instanceId) const {
    return getWonderByCardId(CardData::generateCardId(instanceId));
}

CivicTechCard* Civilization::getCivicTechById(int instanceId) const {
    return getCivicTechByCardId(CardData::generateCardId(instanceId));
}

ColonyCard* Civilization::getColonyById(int instanceId) const {
    return getColonyByCardId(CardData::generateCardId(instanceId));
}

// ---- Technologies by what they are ----

CivTechCard* Civilization::getBuildingTechByEra(int era, int type) const {
    return techByEra(buildingTechs, era, type);
}

CivTechCard* Civilization::getMilitaryTechByEra(int era, int type) const {
    return techByEra(militaryTechs, era, type);
}

std::vector<CivTechCard*> Civilization::getBuildingsTechsByType(int type, bool onlyStaffed) const {
    return techsByType(buildingTechs, type, onlyStaffed);
}

std::vector<CivTechCard*> Civilization::getMilitaryTechsByType(int type, bool onlyStaffed) const {
    return techsByType(militaryTechs, type, onlyStaffed);
}

std::vector<CivTechCard*> Civilization::getBuildingsTechsByKind(int kind) const {
    return selectTechs(buildingTechs,
                       [kind](const CivTechCard& tech) { return tech.getCard()->getKind() == kind; });
}

// Passing false keeps farms without workers in the list.
std::vector<CivTechCard*> Civilization::getFarms() const {
    return getBuildingsTechsByType(Card::TYPE_FARM, false);
}

std::vector<CivTechCard*> Civilization::getMines() const {
    return getBuildingsTechsByType(Card::TYPE_MINE, false);
}

// Keyed by getId(), from which getSacrificedAttack later rebuilds each card. Techs with no units
// are left out: of two techs with 2 and 0 units, only the first gets an entry. ALL as the type
// switches the type test off.
Civilization::UnitCounts Civilization::getUnitsIds(int type) const {
    UnitCounts units;
    for (const auto& tech : militaryTechs) {
        if (tech->getUnits() > 0 && (type == ALL || tech->getCard()->getType() == type))
            units.emplace(tech->getCard()->getId(), tech->getUnits());
    }
    return units;
}

// ---- Wonders ----

CivTechCard* Civilization::getWonderUnderConstruction() const {
    // Searched from the back, so of several unfinished wonders the one added to the list last is
    // returned, and null when all are complete.
    const auto wonder = std::find_if(wonders.rbegin(), wonders.rend(),
                                     [](const auto& held) { return !held->isWonderComplete(); });
    return wonder == wonders.rend() ? nullptr : wonder->get();
}

// A wonder still under construction does not count as owned. An obsolete one counts unless
// notObsolete is true.
bool Civilization::hasWonder(int cardId, bool notObsolete) const {
    const CivTechCard* wonder = getWonderByCardId(cardId);
    // The null test has to stay first, since getWonderByCardId gives null for a wonder that is not
    // held.
    return wonder && wonder->isWonderComplete() && (!notObsolete || !wonder->isObsolete());
}

CivTechCard* Civilization::getAnyWonder(int era, bool completeOnly) const {
    return findTech(wonders, isWonderUpTo(era, completeOnly));
}

// Uses the same condition as getAnyWonder, so with equal arguments a count above zero means that
// getAnyWonder finds a wonder.
int Civilization::getWondersCount(int era, bool completeOnly) const {
    const auto counts = isWonderUpTo(era, completeOnly);
    return static_cast<int>(std::count_if(wonders.begin(), wonders.end(),
                                          [&counts](const auto& wonder) { return counts(*wonder); }));
}

// ---- What is held already ----

bool Civilization::hasCard(const Card* card) const {
    // The card is dereferenced at once and so must not be null.
    const int cardId = card->getCardId();
    // Only buildings, military and civic techs, the civil hand and the government are searched;
    // wonders, colonies and the leader are not. The government is read without a null test, so one
    // must be in place.
    return getBuildingTechByCardId(cardId) || getMilitaryTechByCardId(cardId) ||
           getCivicTechByCardId(cardId) || civilHand->hasCard(cardId) || government->getCardId() == cardId;
}

bool Civilization::hasGovernmentInEra(int era) const {
    return civilHand->hasGovernmentInEra(era) || government->getEra() == era;
}

} // namespace zelvane::civ
