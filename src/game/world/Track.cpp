/*
 * Keeps the card row as an array of card pointers in which null marks a gap, and turns a place
 * into a price or a cell of the display. At a change of turn discardOldCards() clears the front,
 * then fill() closes the gaps and draws from the world's civil decks, so the two must run in that
 * order. Taking a card only leaves a gap; the cards behind it stay put until fill() runs.
 */
#include "game/world/Track.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/world/Deck.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// Where the lines of the row begin. A card costs as many civil actions as the number of its line, from 1.
constexpr int LINES[] = {0, 5, 9};

int getLine(int place) {
    return place < LINES[1] ? 0 : place < LINES[2] ? 1 : 2;
}

} // namespace

engine::RefPtr<Track> Track::create() {
    return engine::makeRef<Track>();
}

// A saved row has 13 entries, gaps included with id 0. As a repeated place is refused, that count
// means that all places are covered. A positive id without a card refuses the row.
engine::RefPtr<Track> Track::create(const JsonValue& node) {
    if (!node.IsArray() || node.Size() != LENGTH)
        return nullptr;
    auto track = create();
    std::array<bool, LENGTH> read{};
    for (const JsonValue& element : node.GetArray()) {
        JsonObject object(element);
        const int id = object.integer("id");
        const int place = object.integer("pos", 0, LENGTH - 1);
        Card* card = id < 1 ? nullptr : gameClient->getCardById(id);
        if (!object.isValid() || read[place] || (id >= 1 && !card))
            return nullptr;
        read[place] = true;
        track->cards[place] = card;
    }
    return track;
}

void Track::Serialize(JsonWriter& writer) const {
    writer.StartArray();
    for (int place = 0; place < LENGTH; ++place) {
        if (cards[place]) {
            writePlacedCard(writer, cards[place]->getId(), place);
            continue;
        }
        writer.StartObject();
        writer.Key("pos");
        writer.Int(place);
        writer.Key("id");
        writer.Int(0);
        writer.EndObject();
    }
    writer.EndArray();
}

// ---- The change of turn ----

int Track::getCardsNrToDiscard(int players) {
    // Two players discard 3 cards, three discard 2 and four discard 1; other counts discard none.
    return players >= 2 && players <= 4 ? 5 - players : 0;
}

void Track::discardOldCards(int players) {
    std::fill_n(cards.begin(), getCardsNrToDiscard(players), nullptr);
}

/// Whether any card had to move, or would have had to.
bool Track::moveCardsForward() {
    // The last place is left out, as a gap there has no card behind it to move up.
    if (std::find(cards.begin(), cards.end() - 1, nullptr) == cards.end() - 1)
        return false;
    std::fill(std::remove(cards.begin(), cards.end(), nullptr), cards.end(), nullptr);
    return true;
}

void Track::fill(World* world, int missionId) {
    if (!moveCardsForward())
        return;
    const auto fillFrom = [&](int first, int era) {
        for (int place = first; place < LENGTH; ++place)
            cards[place] = world->getCivilDecks()[era]->getRandomCard(true, missionId);
    };
    const int era = world->getMaxEra();
    fillFrom(getFirstFreeSpot(), era);
    // If the draws stop short, say with places 11 and 12 still null, the next era's deck serves
    // those. A row that stayed entirely empty gets nothing from it.
    const int firstFree = getFirstFreeSpot();
    if (era < Card::LAST_ERA && firstFree >= 1)
        fillFrom(firstFree, era + 1);
}

// ---- Prices ----

int Track::getCivilActionCost(int place) {
    return place < LENGTH ? getLine(place) + 1 : 0;
}

// ---- Cards and places ----

template <class Condition>
int Track::findPlace(Condition matches) const {
    for (int place = 0; place < LENGTH; ++place)
        if (cards[place] && matches(*cards[place]))
            return place;
    return -1;
}

Card* Track::getCardById(int id) const {
    const int place = findPlace([=](const Card& card) { return card.getId() == id; });
    return place < 0 ? nullptr : cards[place];
}

int Track::getCardPos(const Card* sought) const {
    return findPlace([=](const Card& card) { return card.getId() == sought->getId(); });
}

Track::Cell Track::getCardPos(int id) const {
    const int place = findPlace([=](const Card& card) { return card.getId() == id; });
    return place < 0 ? Cell() : Cell{place - LINES[getLine(place)], getLine(place)};
}

// Compares card ids, not instance ids, so any copy of the card matches.
bool Track::isCard(int cardId) const {
    return findPlace([=](const Card& card) { return card.getCardId() == cardId; }) >= 0;
}

bool Track::isCardByType(int type) const {
    return findPlace([=](const Card& card) { return card.getType() == type; }) >= 0;
}

int Track::getFirstFreeSpot() const {
    const auto free = std::ranges::find(cards, nullptr);
    return free == cards.end() ? -1 : int(free - cards.begin());
}

void Track::removeCard(int place) {
    if (place >= 0 && place < LENGTH)
        cards[place] = nullptr;
}

} // namespace zelvane::civ
