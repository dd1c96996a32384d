/*
 * Builds, saves and restores the board that the seats share, and derives from it the era of the
 * match and the next event. The era isn't stored: getMaxEra() works it out from the round, the
 * card row and the civil decks, and the other era methods build on its answer, so it can change as
 * cards are drawn. Events pass from the future pile to the present one and on to the past, while
 * civilizations keep their own record of those they played.
 */
#include "game/world/World.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/world/Deck.h"
#include "game/world/PendingAction.h"
#include "game/world/Track.h"

#include <algorithm>
#include <array>
#include <cstdlib>

namespace zelvane::civ {

namespace {

// The index in both arrays is the era: era 1 has military deck 2 and civil deck 12.
constexpr std::array<int, 4> MILITARY_DECK_IDS{1, 2, 3, 4};
constexpr std::array<int, 4> CIVIL_DECK_IDS{11, 12, 13, 14};

// Matches by instance id and takes out at most one card; a card that isn't in the pile leaves it
// as it was.
void removeFirst(World::Pile& pile, const Card* card) {
    const auto found = std::ranges::find(pile, card->getId(), &Card::getId);
    if (found != pile.end())
        pile.erase(found);
}

void appendOfEra(World::Pile& result, const World::Pile& pile, int era) {
    std::ranges::copy_if(pile, std::back_inserter(result),
                         [era](const Card* card) { return card->getEra() == era; });
}

void writePile(JsonWriter& writer, const World::Pile& pile) {
    writer.StartArray();
    for (const Card* card : pile)
        card->Serialize(writer);
    writer.EndArray();
}

World::Pile readPile(JsonObject& object, const char* key) {
    World::Pile pile;
    for (const JsonValue& element : object.array(key).GetArray()) {
        JsonObject entry(element);
        Card* card = gameClient->getCardById(entry.integer("id"));
        // An unknown card refuses the whole board, yet the cards read so far are still returned;
        // create() learns of it through isValid() at its end.
        if (!card) {
            object.refuse();
            break;
        }
        pile.push_back(card);
    }
    return pile;
}

void writeDecks(JsonWriter& writer, const World::Decks& decks) {
    writer.StartArray();
    for (const auto& deck : decks)
        deck->Serialize(writer);
    writer.EndArray();
}

/// Exactly the decks with these ids, in this order: everybody finds a deck by its era.
World::Decks readDecks(JsonObject& object, const char* key, const std::array<int, 4>& ids) {
    World::Decks decks;
    const JsonValue& array = object.array(key);
    if (array.Size() != ids.size()) {
        object.refuse();
        return decks;
    }
    for (std::size_t era = 0; era < ids.size(); ++era) {
        decks.push_back(Deck::create(array[rapidjson::SizeType(era)]));
        if (!decks.back() || decks.back()->getId() != ids[era]) {
            object.refuse();
            break;
        }
    }
    return decks;
}

} // namespace

World::World() = default;
World::~World() = default;

engine::RefPtr<World> World::create(int playersCount, int missionId) {
    auto world = engine::RefPtr<World>::adopt(new World);
    for (int id : MILITARY_DECK_IDS)
        world->militaryDecks.push_back(Deck::create(id, missionId));
    for (int id : CIVIL_DECK_IDS)
        world->civilDecks.push_back(Deck::create(id, missionId));
    // The decks must exist by now, and the row must be assigned before it is filled: fill() asks
    // getMaxEra(), which reads both.
    world->track = Track::create();
    world->track->fill(world.get(), missionId);

    const int events = playersCount + 2;
    for (int i = 0; i < events; ++i)
        if (Card* event = world->getMilitaryDeck(0)->getRandomCard(true, missionId))
            world->presentEvents.push_back(event);
    return world;
}

engine::RefPtr<World> World::create(int playersCount, const JsonValue& node) {
    JsonObject object(node);
    auto world = engine::RefPtr<World>::adopt(new World);
    // Serialize() writes an empty string when no action is open, so anything but an object counts
    // as none.
    if (object.has("pendingAction") && node["pendingAction"].IsObject()) {
        world->pendingAction = PendingAction::create(node["pendingAction"]);
        if (!world->pendingAction || !world->pendingAction->hasFittingCard() ||
            !world->pendingAction->fitsSeats(playersCount))
            return nullptr;
    }
    world->track = Track::create(object.array("track"));
    if (!world->track)
        return nullptr;
    // The decks take their cards back from here, so there must be nothing else.
    world->graveyard = object.numbers("graveyard");
    std::erase_if(world->graveyard, [](int id) { return !gameClient->getCardById(id); });
    world->presentEvents = readPile(object, "presentEvents");
    world->futureEvents = readPile(object, "futureEvents");
    world->pastEvents = readPile(object, "pastEvents");
    world->civilDecks = readDecks(object, "civilDecks", CIVIL_DECK_IDS);
    world->militaryDecks = readDecks(object, "militaryDecks", MILITARY_DECK_IDS);
    return object.isValid() ? world : nullptr;
}

void World::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    writer.Key("pendingAction");
    if (pendingAction)
        pendingAction->Serialize(writer);
    else
        writer.String("");
    writer.Key("track");
    track->Serialize(writer);
    writer.Key("graveyard");
    writeNumbers(writer, graveyard);
    writer.Key("presentEvents");
    writePile(writer, presentEvents);
    writer.Key("futureEvents");
    writePile(writer, futureEvents);
    writer.Key("pastEvents");
    writePile(writer, pastEvents);
    writer.Key("civilDecks");
    writeDecks(writer, civilDecks);
    writer.Key("militaryDecks");
    writeDecks(writer, militaryDecks);
    writer.EndObject();
}

int World::getMaxEra() const {
    // In the first round after the set-up everybody but the first seat is served from era I.
    const Match* match = gameClient ? gameClient->getMatch() : nullptr;
    if (match && match->getRoundNumber() == 1 && match->getCurrentPlayerPos() > 0)
        return 1;
    // In the last turns the row may be empty, while era A still has cards left over in its deck.
    if (civilDecks[Card::LAST_ERA]->getCardsNumber() == 0)
        return Card::LAST_ERA;

    // The highest era on the row decides: one card of era 2 among cards of era 1 gives 2. With
    // only era A cards or none, the first deck that still has cards decides. The loop stops at the
    // last deck at the latest, since that one was found not empty above.
    int era = 0;
    for (const Card* card : track->getCards())
        if (card)
            era = std::max(era, card->getEra());
    if (era > 0)
        return era;
    while (civilDecks[era]->getCardsNumber() == 0)
        ++era;
    return era;
}

int World::getCurrentEra() const {
    const int era = getMaxEra();
    // When the deck of era 1 is used up while its cards still lie on the row, this gives 2. Past
    // the last era it gives ERA_OF_LAST_TURNS, which has no deck; getCivilDeckEra() cuts that back
    // to a valid index.
    return civilDecks[era]->getCardsNumber() == 0 ? era + 1 : era;
}

int World::getCivilDeckEra() const {
    return std::min(getCurrentEra(), Card::LAST_ERA);
}

int World::getMilitaryDeckEra() const {
    const int era = getCivilDeckEra();
    // Callers must catch the -1 of era A before they call getMilitaryDeck(), whose at() throws on
    // it.
    return era == 0 ? -1 : era;
}

Deck* World::getMilitaryDeck(int era) const {
    return militaryDecks.at(era).get();
}

void World::addFutureEvent(Card* event, Civilization* civilization) {
    futureEvents.push_back(event);
    civilization->addEvent(event);
}

void World::switchEvents() {
    // The present pile has to move out before the future one replaces it. A moved-from vector has
    // no guaranteed content, hence the clear().
    pastEvents = std::move(presentEvents);
    presentEvents = std::move(futureEvents);
    futureEvents.clear();
}

void World::resolvePresentEvent(Card* event) {
    pastEvents.push_back(event);
    // The event doesn't come with the player who played it, so all civilizations are asked to
    // remove it.
    for (const auto& player : gameClient->getMatch()->getPlayers())
        player->getCivilization()->removeEvent(event->getId());
    removePresentEvent(event);
}

void World::removePresentEvent(const Card* event) {
    removeFirst(presentEvents, event);
}

void World::removeFutureEvent(const Card* event) {
    removeFirst(futureEvents, event);
}

// Outside missions, the choice among several oldest events is drawn anew at each call, so a caller
// that needs the same event twice must keep the result. Missions start from the first of them.
Card* World::getLastPresentEvent() const {
    const Pile events = getOldestPresentEvents();
    if (events.empty())
        return nullptr;
    const Match* match = gameClient->getMatch();
    const std::size_t index = events.size() == 1 || match->isMission() ? 0 : lrand48() % events.size();
    Card* event = events[index];
    // This mission teaches colonies, so its second event always is one.
    if (match->isMission(MISSION_EVENTS) && event->getCardId() != Card::ID_DEVELOPMENT_OF_AGRICULTURE)
        return gameClient->getCardByCardIdDeckNr(Card::ID_WEALTHY_TERRITORY, 1);
    return event;
}

World::Pile World::getPresentEvents(int era) const {
    Pile events;
    appendOfEra(events, presentEvents, era);
    return events;
}

World::Pile World::getOldestPresentEvents() const {
    // For an empty pile the age is one past the last era, so no event matches and the result is
    // empty too.
    return getPresentEvents(getOldestAge(presentEvents));
}

World::Pile World::getEventsByEra(int era) const {
    Pile events = getPresentEvents(era);
    appendOfEra(events, futureEvents, era);
    return events;
}

Card* World::getEventByEra(int era) const {
    const Pile events = getEventsByEra(era);
    return events.empty() ? nullptr : events.front();
}

int World::getOldestAge(const Pile& pile) {
    int era = Card::LAST_ERA + 1;
    for (const Card* card : pile)
        era = std::min(era, card->getEra());
    return era;
}

// An empty pile gives -1, below era A.
int World::getNewestAge(const Pile& pile) {
    int era = -1;
    for (const Card* card : pile)
        era = std::max(era, card->getEra());
    return era;
}

void World::addPendingAction(engine::RefPtr<PendingAction> action) {
    pendingAction = std::move(action);
}

// getPendingAction() hands out a bare pointer, so whoever still needs the action after this must
// hold a reference of its own.
void World::clearPendingAction() {
    pendingAction = nullptr;
}

} // namespace zelvane::civ
