/*
 * Composes draw piles from the client's card collection, stores and restores them, and draws from
 * them. A new deck is filtered by era and type, then cut down and arranged for its mission; a
 * restored one takes its cards and their order as stored. The order matters because missions draw
 * from the front, while free games draw from a random place. The pile holds plain pointers to
 * cards of the collection, which must therefore be loaded first and outlive the deck. Drawing a
 * whole military deck also empties the graveyard of the running match's world.
 */
#include "game/world/Deck.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/Mission.h"
#include "game/world/World.h"

#include <algorithm>
#include <cstdlib>

namespace zelvane::civ {

namespace {

// Era and type are computed from these numbers, so each group must stay consecutive. The id 3, the
// military deck of era II, has no name here but lies within the ranges that are tested.
enum DeckId {
    MILITARY_A = 1,
    MILITARY_I = 2,
    MILITARY_III = 4,
    CIVIL_A = 11,
    CIVIL_I = 12,
    CIVIL_II = 13,
    CIVIL_III = 14,
};

/// What every civilization begins with, which is in no deck.
constexpr int STARTING_CARDS[] = {Card::ID_WARRIOR,    Card::ID_AGRICULTURE, Card::ID_BRONZE,
                                  Card::ID_PHILOSOPHY, Card::ID_RELIGION,    Card::ID_DESPOTISM};

/// The cards that a mission puts at fixed places of a deck, in ascending order of the places.
struct ArrangedCard {
    int deck;
    Mission mission;
    // Counted from the front, so 0 is the first card that the mission draws.
    int position;
    int cardId;
};
// clang-format off
constexpr ArrangedCard ARRANGED_CARDS[] = {
    {CIVIL_I,      MISSION_LEADERS_AND_CARDS, 0, Card::ID_IDEAL_BUILDING_SITE_1},
    {CIVIL_I,      MISSION_LEADERS_AND_CARDS, 1, Card::ID_PRINTING_PRESS},
    {CIVIL_I,      MISSION_LEADERS_AND_CARDS, 2, Card::ID_LEADER_INVENTOR},
    {CIVIL_I,      MISSION_LEADERS_AND_CARDS, 3, Card::ID_ALCHEMY},
    {CIVIL_I,      MISSION_LEADERS_AND_CARDS, 4, Card::ID_DRAMA},
    {CIVIL_I,      MISSION_WONDERS,           0, Card::ID_TAJ_MAHAL},
    {CIVIL_I,      MISSION_EVENTS,            6, Card::ID_CARTOGRAPHY},
    {MILITARY_I,   MISSION_EVENTS,            0, Card::ID_NEW_DEPOSITS},
    {MILITARY_I,   MISSION_EVENTS,            1, Card::ID_DEFENSE_1},
    {MILITARY_I,   MISSION_EVENTS,            2, Card::ID_CRUSADES},
    {MILITARY_I,   MISSION_EVENTS,            3, Card::ID_HEAVY_CAVALRY},
    {MILITARY_I,   MISSION_EVENTS,            4, Card::ID_LEGION},
    {MILITARY_A,   MISSION_EVENTS,            0, Card::ID_DEVELOPMENT_OF_AGRICULTURE},
    {MILITARY_I,   MISSION_NEIGHBOURS,        0, Card::ID_MEDIEVAL_ARMY},
    {MILITARY_I,   MISSION_NEIGHBOURS,        1, Card::ID_OPEN_BORDER_AGREEMENT},
    {MILITARY_I,   MISSION_NEIGHBOURS,        2, Card::ID_ENSLAVE},
    {MILITARY_III, MISSION_LAST_TURN,         0, Card::ID_IMPACT_OF_INDUSTRY},
};
// clang-format on

bool isEmptyInMission(int deck, int mission) {
    // The comparison relies on the numeric order of the missions: every one after the first steps
    // starts without this deck.
    return (deck == CIVIL_A && mission > MISSION_FIRST_STEPS) ||
           ((deck == CIVIL_I || deck == CIVIL_II) && mission == MISSION_LAST_TURN);
}

/// The most cards that a deck has in a mission; 0 for no limit.
int getMissionLimit(int deck, int mission) {
    if (deck == CIVIL_I && mission == MISSION_HAPPINESS)
        return 10;
    if (deck == CIVIL_III && mission == MISSION_LAST_TURN)
        return 15;
    return 0;
}

/// Wonders that would outshine what the last mission is about.
bool isLeftOutOfMission(int deck, int mission, int cardId) {
    return deck == CIVIL_III && mission == MISSION_LAST_TURN &&
           (cardId == Card::ID_HOLLYWOOD || cardId == Card::ID_FAST_FOOD_CHAINS);
}

bool isDeckId(int id) {
    return (id >= MILITARY_A && id <= MILITARY_III) || (id >= CIVIL_A && id <= CIVIL_III);
}

} // namespace

int Deck::getDeckEra() const {
    // Eras count from 0, so 13 - 11 and 3 - 1 both give 2, the civil and the military deck of the
    // same era.
    return id >= CIVIL_A ? id - CIVIL_A : id - MILITARY_A;
}

/// Whether the card belongs to this deck when a free game begins.
bool Deck::holdsByDesign(const Card& card) const {
    const int deckType = id >= CIVIL_A ? Card::DECK_CIVIL : Card::DECK_MILITARY;
    return card.getEra() == getDeckEra() && card.getDeckType() == deckType &&
           !std::ranges::count(STARTING_CARDS, card.getCardId());
}

engine::RefPtr<Deck> Deck::create(int id, int missionId) {
    auto deck = engine::makeRef<Deck>();
    deck->id = id;
    // An unknown id gives an empty deck here, not null as when reading a stored one.
    if (!isDeckId(id) || isEmptyInMission(id, missionId))
        return deck;

    const int limit = getMissionLimit(id, missionId);
    for (const auto& [instanceId, card] : gameClient->getCards()) {
        // Checked before each card, so a limit of 10 keeps the first ten fitting cards in the
        // order of the collection. A card cut off here can't be arranged afterwards.
        if (limit && deck->getCardsNumber() == limit)
            break;
        if (deck->holdsByDesign(*card) && !isLeftOutOfMission(id, missionId, card->getCardId()))
            deck->cards.push_back(card.get());
    }
    deck->baseCardsNumber = deck->getCardsNumber();

    // Ascending places keep earlier cards where they were put, since each insertion shifts only
    // what lies behind it. Putting place 0 after place 1 would push the card at 1 on to 2.
    for (const ArrangedCard& arranged : ARRANGED_CARDS)
        if (arranged.deck == id && arranged.mission == missionId)
            deck->moveCardToPosition(arranged.position, arranged.cardId, 1);
    return deck;
}

// Null when the object is malformed, a card is unknown or the id is no deck's. One bad card
// refuses the whole deck, as leaving it out would silently change the pile.
engine::RefPtr<Deck> Deck::create(const JsonValue& node) {
    JsonObject object(node);
    auto deck = engine::makeRef<Deck>();
    deck->id = object.integer("id");
    for (const JsonValue& element : object.array("cards").GetArray()) {
        JsonObject cardObject(element);
        Card* card = gameClient->getCardById(cardObject.integer("id"));
        if (!cardObject.isValid() || !card)
            return nullptr;
        deck->cards.push_back(card);
    }
    if (!object.isValid() || !isDeckId(deck->id))
        return nullptr;
    // The stored object has no base number. It is counted again from the whole collection, because
    // the cards still in the pile would give only what is left.
    deck->baseCardsNumber = int(std::ranges::count_if(
        gameClient->getCards(), [&](const auto& card) { return deck->holdsByDesign(*card.second); }));
    return deck;
}

void Deck::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    writer.Key("id");
    writer.Int(id);
    writer.Key("cards");
    writer.StartArray();
    for (const Card* card : cards)
        card->Serialize(writer);
    writer.EndArray();
    writer.EndObject();
}

/// Missions deal in deck order.
int Deck::drawIndex(int missionId) const {
    // The deck must not be empty, or the remainder would divide by zero; both callers make sure of
    // that.
    return isMissionId(missionId) ? 0 : int(lrand48() % getCardsNumber());
}

Card* Deck::getRandomCard(bool remove, int missionId) {
    if (cards.empty())
        return nullptr;
    // The card is read before the erasing, which makes the iterator invalid. Without `remove` the
    // pile stays as it is, so a later draw can give the same card.
    const auto drawn = cards.begin() + drawIndex(missionId);
    Card* card = *drawn;
    if (remove)
        cards.erase(drawn);
    return card;
}

std::vector<Card*> Deck::getRandomCards(int count, int missionId) {
    std::vector<Card*> drawn;
    // A draw of exactly the whole deck doesn't come in here. From 5 cards, a draw of 3 leaves 2,
    // while a draw of 5 or 7 returns all 5 and goes on to the refill. It doesn't draw the missing
    // 2 from the refilled deck.
    if (count < getCardsNumber()) {
        for (int i = 0; i < count; ++i)
            drawn.push_back(getRandomCard(true, missionId));
        return drawn;
    }

    // The swap empties the deck before the discarded cards come in, so none of them ends up in
    // this draw.
    drawn.swap(cards);
    if (id >= MILITARY_I && id <= MILITARY_III) {
        World* world = gameClient->getMatch()->getWorld();
        addGraveyard(world->getGraveyard());
        // Cleared only after its cards were taken over; if they stayed, the next refill could add
        // them a second time.
        world->clearGraveyard();
    }
    return drawn;
}

// Unknown ids and cards of another era are skipped. The type of the card is not compared, so the
// caller has to pass discards that suit the deck.
void Deck::addGraveyard(const std::vector<int>& discarded) {
    for (int instanceId : discarded) {
        Card* card = gameClient->getCardById(instanceId);
        if (card && card->getEra() == getDeckEra())
            cards.push_back(card);
    }
}

void Deck::moveCardToPosition(int position, int cardId, int copy) {
    const auto found = std::ranges::find(cards, gameClient->getCardByCardIdDeckNr(cardId, copy));
    if (found == cards.end())
        return;
    Card* card = *found;
    cards.erase(found);
    // The size is taken after the erasing, so a place beyond the end means the end. In a pile of
    // 5, place 6 becomes 4, behind the remaining four cards. A card that isn't in the pile changes
    // nothing.
    cards.insert(cards.begin() + std::min(position, getCardsNumber()), card);
}

} // namespace zelvane::civ
