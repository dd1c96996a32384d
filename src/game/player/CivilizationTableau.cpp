// Cards coming into play and leaving it, with what that gives or takes at once.
#include "game/player/Civilization.h"

#include "game/component/CardData.h"
#include "game/component/EventFamilies.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// Compares card ids, while destroyCivic and destroyColonyBuilding look for instance ids. Erasing
// with this test removes every entry that holds the card.
auto isHeld(int cardId) {
    return [cardId](const auto& tech) { return tech->getCard()->getCardId() == cardId; };
}

// Keeps the order of the pile and compares pointers, so the same card object has to be in both
// lists.
std::vector<Card*> cardsInBoth(const std::vector<Card*>& pile, const std::vector<Card*>& own) {
    std::vector<Card*> common;
    std::copy_if(pile.begin(), pile.end(), std::back_inserter(common),
                 [&own](Card* card) { return std::find(own.begin(), own.end(), card) != own.end(); });
    return common;
}

} // namespace

// ---- Coming into play ----

void Civilization::addCard(Card* card) {
    // Technologies and wonders start here with zero workers, units or stages. Leader, government
    // and tactic have one slot each, so the new card overwrites the old one; createLeader is the
    // way that also takes back what the former leader gave.
    switch (card->getKind()) {
    case Card::KIND_PRODUCTION:
    case Card::KIND_URBAN:
        return addBuildingTechCard(card, 0);
    case Card::KIND_MILITARY:
        return addMilitaryTechCard(card, 0);
    case Card::KIND_WONDER:
        return addWonderCard(card, 0);
    case Card::KIND_CIVIC:
        return addCivicTechCard(card);
    case Card::KIND_COLONY:
        return addColonyCard(card, true);
    case Card::KIND_LEADER:
        leader = card;
        return;
    case Card::KIND_GOVERNMENT:
        government = card;
        return;
    case Card::KIND_TACTIC:
        // The cast gives null for a card that is no TacticCard, which would leave the civilization
        // without a tactic.
        tactic = dynamic_cast<TacticCard*>(card);
        return;
    default: // Nothing that stays in play.
        return;
    }
}

void Civilization::addBuildingTechCard(Card* card, int workers) {
    buildingTechs.push_back(CivTechCard::create(card, workers, 0));
}

void Civilization::addMilitaryTechCard(Card* card, int units) {
    militaryTechs.push_back(CivTechCard::create(card, units, 0));
}

void Civilization::addWonderCard(Card* card, int stages) {
    wonders.push_back(CivTechCard::create(card, stages, 0));
}

void Civilization::addCivicTechCard(Card* card) {
    // The card has to be a CivicTechCard: the cast would otherwise put a null into the list, and
    // the searches below dereference each entry.
    civicTechs.push_back(dynamic_cast<CivicTechCard*>(card));
    if (card->getType() == Card::TYPE_SPEC_STRATEGY)
        stats.addFreeMilitaryActions(card->getBonuses().getMilitaryActionsBonus());
}

// The one-time bonuses are paid only with withBonus, so a colony can also be put in place without
// paying them again. Cards, resources and food go through their own methods; other bonuses are
// added to the stats directly.
void Civilization::addColonyCard(Card* card, bool withBonus) {
    colonies.push_back(dynamic_cast<ColonyCard*>(card));
    if (withBonus) {
        for (const Stat& bonus : card->getTmpBonuses().getStats()) {
            switch (bonus.getId()) {
            case Stat::MILITARY_CARDS:
                militaryHand->drawMilitaryCards(bonus.getValue());
                break;
            case Stat::RESOURCE:
                addResources(bonus.getValue());
                break;
            case Stat::FOOD:
                addFood(bonus.getValue());
                break;
            default:
                stats.addToStat(bonus, true);
            }
        }
    }
    // Has to follow the push above, so that the recount finds the new colony in the list.
    recountStats();
}

// ---- Leader and tactic ----

bool Civilization::hasLeader(int cardId) const {
    return leader && leader->getCardId() == cardId;
}

// Returns whether a former leader had to go. What that leader gave is taken back first, while
// nothing is applied here for the new one.
bool Civilization::createLeader(Card* card) {
    const bool hadLeader = destroyLeader();
    leader = card;
    return hadLeader;
}

bool Civilization::createTactic(TacticCard* card) {
    const bool hadTactic = destroyTactic();
    tactic = card;
    return hadTactic;
}

// The used mark is reset even when there is no leader, so the next leader starts unused in either
// case.
bool Civilization::destroyLeader() {
    leaderUsed = false;
    if (!leader)
        return false;
    // Needs the leader card to read its bonuses, so it runs before the pointer is cleared.
    LeaderEffects::applyAtOnce(*this, *leader, LeaderEffects::LEADER_GOES);
    leader = nullptr;
    return true;
}

bool Civilization::destroyTactic() {
    const bool hadTactic = tactic != nullptr;
    tactic = nullptr;
    return hadTactic;
}

// ---- Leaving play ----

void Civilization::destroyBuildingTech(int cardId) {
    std::erase_if(buildingTechs, isHeld(cardId));
}

void Civilization::destroyMilitaryTech(int cardId) {
    std::erase_if(militaryTechs, isHeld(cardId));
}

// Takes back the free actions of a law or strategy card at once, then recounts without the card.
// Returns false and changes nothing when no civic has this instance id.
bool Civilization::destroyCivic(int instanceId) {
    CivicTechCard* civic = getCivicTechById(instanceId);
    if (!civic)
        return false;
    if (civic->getType() == Card::TYPE_SPEC_LAW)
        stats.addFreeCivilActions(-civic->getBonuses().getCivilActionsBonus());
    else if (civic->getType() == Card::TYPE_SPEC_STRATEGY)
        stats.addFreeMilitaryActions(-civic->getBonuses().getMilitaryActionsBonus());
    std::erase(civicTechs, civic);
    recountStats();
    return true;
}

bool Civilization::destroyColonyBuilding(int instanceId) {
    ColonyCard* colony = getColonyById(instanceId);
    if (!colony)
        return false;
    std::erase(colonies, colony);
    recountStats();
    return true;
}

// The card id is read and copied into the test before anything is erased, so the argument may
// point to the very entry that goes.
bool Civilization::destroyWonderBuilding(const CivTechCard* wonder) {
    if (std::erase_if(wonders, isHeld(wonder->getCard()->getCardId())) == 0)
        return false;
    recountStats();
    return true;
}

// ---- Civics ----

bool Civilization::isReplaceCivic(int type) const {
    return std::any_of(civicTechs.begin(), civicTechs.end(),
                       [type](const Card* civic) { return civic->getType() == type; });
}

// Finds the first civic of the type with a strictly lower era, or null. One of the same era isn't
// older.
CivicTechCard* Civilization::getOlderCivic(int type, int era) const {
    const auto older = std::find_if(civicTechs.begin(), civicTechs.end(), [type, era](const Card* civic) {
        return civic->getType() == type && civic->getEra() < era;
    });
    return older == civicTechs.end() ? nullptr : *older;
}

// Loops until no older civic of the type is left. Each round removes the one it found, with its
// actions taken back by destroyCivic; civics of the same or a later era stay.
void Civilization::replaceCivic(const Card* newCivic) {
    while (const CivicTechCard* older = getOlderCivic(newCivic->getType(), newCivic->getEra()))
        destroyCivic(older->getId());
}

// Each wonder in the list makes the next one dearer by 1. With a row cost of 2, three wonders and
// a leader's discount of 1, the price is 2 + 3 - 1 = 4.
int Civilization::getTakeWonderCost(const Card* card, int rowCost) const {
    return rowCost + static_cast<int>(wonders.size()) - LeaderEffects::getTakingDiscount(*this, *card);
}

// The deck type decides which hand is searched: whatever isn't from the military deck is looked
// for in the civil hand.
void Civilization::removeCard(Card* card) {
    Hand& hand = card->getDeckType() == Card::DECK_MILITARY ? *militaryHand : *civilHand;
    hand.removeCard(card);
}

// ---- Prepared events ----

void Civilization::addEvent(Card* event) {
    events.push_back(event);
}

bool Civilization::removeEvent(int instanceId) {
    const auto event = std::find_if(events.begin(), events.end(),
                                    [instanceId](const Card* card) { return card->getId() == instanceId; });
    if (event == events.end())
        return false;
    events.erase(event);
    return true;
}

// The world's piles hold the events that are in question now, and the own list tells which of them
// this civilization added.
std::vector<Card*> Civilization::getPresentEvents() const {
    return cardsInBoth(gameClient->getMatch()->getWorld()->getPresentEvents(), events);
}

std::vector<Card*> Civilization::getFutureEvents() const {
    return cardsInBoth(gameClient->getMatch()->getWorld()->getFutureEvents(), events);
}

// Card ids of the own impacts, present ones before future ones. The same id appears twice if two
// such cards are waiting.
std::vector<int> Civilization::getImpacts() const {
    std::vector<int> impacts;
    for (const auto& pile : {getPresentEvents(), getFutureEvents()}) {
        for (const Card* event : pile)
            if (isImpact(event->getCardId()))
                impacts.push_back(event->getCardId());
    }
    return impacts;
}

} // namespace zelvane::civ
