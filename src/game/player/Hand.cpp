/*
 * Keeps a hand as an ordered map from place to card and answers questions about it by walking that
 * map, so results follow the order of the places. Most questions go through two templates:
 * findCard returns the first match and getCardIds collects the card ids of all matches. Instance
 * ids name one particular card and are used for removal and saving, while card ids name what is
 * printed on it. Freshness is kept in a separate set, which matters for saving and for the usable
 * action cards at the end. A saved hand is either restored completely or rejected.
 */
#include "game/player/Hand.h"

#include "game/component/ActionCardFamilies.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/world/Deck.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr int HIGHEST_SAVED_POSITION = 99;

auto isOfType(int type) {
    return [=](const Card& card) { return card.getType() == type; };
}

} // namespace

engine::RefPtr<Hand> Hand::create() {
    return engine::makeRef<Hand>();
}

// Returns null if the node is no array or if a single element is bad, so a hand with some cards
// missing never gets out.
engine::RefPtr<Hand> Hand::create(const JsonValue& node) {
    if (!node.IsArray())
        return nullptr;
    auto hand = create();
    for (const JsonValue& element : node.GetArray()) {
        JsonObject object(element);
        Card* card = gameClient->getCardById(object.integer("id"));
        const bool fresh = object.boolean("fresh");
        const int position = object.integer("pos", 0, HIGHEST_SAVED_POSITION);
        // The three fields are read first and judged together. The card pointer needs its own
        // test, as a well-formed id may belong to no card.
        if (!object.isValid() || !card)
            return nullptr;
        hand->addCard(card, position);
        if (fresh)
            hand->markAsFresh(*card);
    }
    return hand;
}

void Hand::Serialize(JsonWriter& writer) const {
    writer.StartArray();
    for (const auto& [position, card] : cards)
        writePlacedCard(writer, card->getId(), position, isFresh(*card));
    writer.EndArray();
}

// ---- Putting cards in and taking them out ----

void Hand::addCard(Card* card, int position) {
    // A given place is overwritten if a card already lies there. Without one, the card fills the
    // first gap, which may be in front of other cards.
    cards[position == FIRST_FREE_POSITION ? getFirstFreePos() : position] = card;
}

void Hand::addCards(const std::vector<Card*>& added) {
    for (Card* card : added)
        addCard(card);
}

// The other cards keep their places, so a gap remains for the next card. For an unknown id the
// place is -1, which addCard never uses as a key, so nothing is erased. A fresh mark stays behind
// in its set.
void Hand::removeCardById(int id) {
    cards.erase(getPosById(id));
}

void Hand::removeCard(const Card* card) {
    removeCardById(card->getId());
}

void Hand::removeOldCards(int era) {
    std::erase_if(cards, [=](const auto& place) { return place.second->getEra() <= era; });
}

void Hand::drawMilitaryCards(int count) {
    const Match* match = gameClient->getMatch();
    const int era = match->getWorld()->getCurrentEra();
    if (era > Card::LAST_ERA || match->getRoundNumber() < 1)
        return;
    // The first era has no military cards to draw, only events.
    Deck* deck = match->getWorld()->getMilitaryDeck(std::max(era, 1));
    addCards(deck->getRandomCards(count, match->getMissionId()));
}

// ---- Places ----

int Hand::getFirstFreePos(int count) const {
    // Relies on the map being sorted. With cards at 0, 1 and 4, two places in a row are found at
    // 2, since 4 - 2 >= 2; three in a row don't fit there, so the answer is 5, behind the last
    // card.
    int first = 0;
    for (const auto& [position, card] : cards) {
        if (position - first >= count)
            break;
        first = position + 1;
    }
    return first;
}

template <class Condition>
Card* Hand::findCard(Condition matches) const {
    const auto found = std::ranges::find_if(cards, [&](const auto& place) { return matches(*place.second); });
    return found == cards.end() ? nullptr : found->second;
}

// Asks the condition exactly once for each card, in the order of the places. getDefenseCards(int)
// depends on this, because its condition keeps a running sum.
template <class Condition>
std::vector<int> Hand::getCardIds(Condition matches) const {
    std::vector<int> ids;
    for (const auto& [position, card] : cards)
        if (matches(*card))
            ids.push_back(card->getCardId());
    return ids;
}

int Hand::getPosById(int id) const {
    for (const auto& [position, card] : cards)
        if (card->getId() == id)
            return position;
    return -1;
}

Card* Hand::getCardById(int id) const {
    return findCard([=](const Card& card) { return card.getId() == id; });
}

Card* Hand::getCardByCardId(int cardId) const {
    return findCard([=](const Card& card) { return card.getCardId() == cardId; });
}

// Compares instance ids and ignores the places. Equal sizes are needed as well, because the search
// only shows that each card here is also in the other hand.
bool Hand::isSameHand(const Hand* other) const {
    return other && getSize() == other->getSize() &&
           !findCard([=](const Card& card) { return !other->getCardById(card.getId()); });
}

// ---- Kinds of card ----

bool Hand::hasCardByType(int type) const {
    return findCard(isOfType(type));
}

bool Hand::hasLeaderInEra(int era) const {
    return findCard(
        [=](const Card& card) { return card.getType() == Card::TYPE_LEADER && card.getEra() == era; });
}

bool Hand::hasGovernmentInEra(int era) const {
    return findCard(
        [=](const Card& card) { return card.getType() == Card::TYPE_GOVERNMENT && card.getEra() == era; });
}

bool Hand::hasTacticWithType(int unitType) const {
    return findCard([=](const Card& card) {
        return card.getType() == Card::TYPE_TACTIC && card.getTacticScheme().contains(unitType);
    });
}

std::vector<int> Hand::getEventsColoniesCards() const {
    return getCardIds([](const Card& card) {
        return card.getType() == Card::TYPE_EVENT || card.getType() == Card::TYPE_COLONY;
    });
}

std::vector<int> Hand::getTechnologyCards() const {
    return getCardIds([](const Card& card) { return card.isTechnologyCard(); });
}

// On equal eras the leader at the later place wins, because of the >=.
int Hand::getBestLeader() const {
    const Card* best = nullptr;
    for (const auto& [position, card] : cards)
        if (card->getType() == Card::TYPE_LEADER && (!best || card->getEra() >= best->getEra()))
            best = card;
    return best ? best->getId() : 0;
}

int Hand::getRevolutionaryIdeasBonus() const {
    int science = 0;
    for (const auto& [position, card] : cards)
        if (isOneOf(*card, REVOLUTIONARY_IDEAS))
            science += card->getBonuses().getScienceBonus();
    return science;
}

// ---- Defence cards ----

bool Hand::hasDefenseCards() const {
    return hasCardByType(Card::TYPE_DEFENSE);
}

std::vector<int> Hand::getDefenseCards() const {
    return getCardIds(isOfType(Card::TYPE_DEFENSE));
}

// Has its own loop because getCardIds would collect card ids, and here instance ids are wanted.
std::vector<int> Hand::getDefenseCardIds() const {
    std::vector<int> ids;
    for (const auto& [position, card] : cards)
        if (card->getType() == Card::TYPE_DEFENSE)
            ids.push_back(card->getId());
    return ids;
}

// Takes defence cards from the lowest place on until the sum is reached. With bonuses of 2, 4 and
// 6 and 5 needed, it takes the first two. If all together don't suffice, it returns them all.
std::vector<int> Hand::getDefenseCards(int needed) const {
    int defence = 0;
    return getCardIds([&](const Card& card) {
        if (card.getType() != Card::TYPE_DEFENSE || defence >= needed)
            return false;
        defence += card.getDefenseBonus();
        return true;
    });
}

int Hand::getSumDefencesBonuses(Civilization* civilization) const {
    return civilization->getSacrificedCardDefences(getDefenseCards());
}

int Hand::getSumNavigationBonuses(Civilization* civilization) const {
    return civilization->getSacrificedCardNavigation(getDefenseCards());
}

// Splits the defence cards into those of the lowest era in the hand and the dearer rest. With eras
// 1, 1, 2, 2 and a bid of 5, the cheap ones are worth 2. Two dear cards bring the rest from 5 to 3
// and then to 1, and one cheap card pays that.
std::vector<int> Hand::getColonizationCards(int bid) const {
    int lowestEra = Card::LAST_ERA;
    for (const auto& [position, card] : cards)
        if (card->getType() == Card::TYPE_DEFENSE)
            lowestEra = std::min(lowestEra, card->getEra());

    std::vector<int> cheap;
    std::vector<int> dear;
    for (const auto& [position, card] : cards)
        if (card->getType() == Card::TYPE_DEFENSE)
            (card->getEra() == lowestEra ? cheap : dear).push_back(card->getId());

    // A card is worth its era. Dear cards are taken only for what the cheap ones can't pay.
    const int worthOfCheap = int(cheap.size()) * lowestEra;
    if (worthOfCheap >= bid)
        return cheap;
    int rest = bid;
    std::size_t dearNeeded = 0;
    while (rest > worthOfCheap) {
        // Every dear card is at least one era above the cheap ones, so this is the least it can be
        // worth. The step is never 0, so the loop ends even if the lowest era is 0.
        rest -= lowestEra + 1;
        ++dearNeeded;
    }
    // There may be fewer dear cards than wanted. Without the minimum, resize would fill the list
    // up with ids of 0.
    dear.resize(std::min(dear.size(), dearNeeded));
    for (std::size_t i = 0; i < cheap.size() && rest > 0; ++i, rest -= lowestEra)
        dear.push_back(cheap[i]);
    return dear;
}

// ---- Fresh cards ----

void Hand::clearFreshCards() {
    // Only the marks of action cards go; other cards marked as fresh stay so. The marks are
    // dereferenced here, so a marked card must still exist even after it has left the hand.
    std::erase_if(freshCards, [](const Card* card) { return card->getType() == Card::TYPE_ACTION; });
}

// ---- Action cards that can help with a move now ----

Card* Hand::getUsableCard(int cardId) const {
    return findCard([=, this](const Card& card) { return card.getCardId() == cardId && !isFresh(card); });
}

std::vector<int> Hand::getUsableCards(std::span<const int> family) const {
    return getCardIds([=, this](const Card& card) { return !isFresh(card) && isOneOf(card, family); });
}

std::vector<int> Hand::getCardsToBuildProductionBuilding() const {
    return getUsableCards(CARDS_FOR_PRODUCTION);
}

std::vector<int> Hand::getCardsToBuildUrbanBuilding() const {
    return getUsableCards(CARDS_FOR_URBAN_BUILDINGS);
}

std::vector<int> Hand::getCardsToUpgradeBuilding() const {
    return getUsableCards(CARDS_FOR_UPGRADES);
}

std::vector<int> Hand::getCardsToBuildWonderStage() const {
    return getUsableCards(CARDS_FOR_WONDERS);
}

std::vector<int> Hand::getCardsToInventTechnology() const {
    return getUsableCards(CARDS_FOR_TECHNOLOGIES);
}

std::vector<int> Hand::getCardsToIncreasePopulation() const {
    return getUsableCards(CARDS_FOR_POPULATION);
}

} // namespace zelvane::civ
