// The shared board of a match: decks, card row, events, discarded cards and the action that waits for
// answers.
#pragma once

#include "engine/Property.h"
#include "engine/Ref.h"
#include "game/component/CardConstants.h"
#include "game/Json.h"

#include <vector>

namespace zelvane::civ {

class Card;
class Civilization;
class Deck;
class PendingAction;
class Track;

/// What all seats share. Knows the era that the match has reached and which event comes next.
class World : public engine::Ref {
public:
    using Pile = std::vector<Card*>;
    using Decks = std::vector<engine::RefPtr<Deck>>;

    /// A new board: full decks, a dealt card row and two events more than there are players.
    static engine::RefPtr<World> create(int playersCount, int missionId);
    /// Reads a saved board for that many seats; null when the object is refused.
    static engine::RefPtr<World> create(int playersCount, const JsonValue& node);
    ~World() override;
    void Serialize(JsonWriter& writer) const;

    // Eras: those of the cards, and one more when the last civil deck is used up
    static constexpr int ERA_OF_LAST_TURNS = CardConstants::LAST_ERA + 1;
    int getMaxEra() const;
    int getCurrentEra() const;
    int getCivilDeckEra() const;
    int getMilitaryDeckEra() const;
    /// The last civil deck is used up and the match draws to its end.
    bool isLastEraOver() const { return getCurrentEra() > getCivilDeckEra(); }

    // Decks, by era, and the card row
    const Decks& getCivilDecks() const { return civilDecks; }
    const Decks& getMilitaryDecks() const { return militaryDecks; }
    Deck* getMilitaryDeck(int era) const;
    Track* getTrack() const { return track.get(); }

    // Events
    /// Puts an event that the civilization plays on the future pile.
    void addFutureEvent(Card* event, Civilization* civilization);
    /// The future events become the present ones.
    void switchEvents();
    /// Moves a present event to the past, for all civilizations too.
    void resolvePresentEvent(Card* event);
    void removePresentEvent(const Card* event);
    void removeFutureEvent(const Card* event);
    /// The event to resolve next, null for none.
    Card* getLastPresentEvent() const;
    Pile getPresentEvents(int era) const;
    Pile getOldestPresentEvents() const;
    /// The present events of an era, then the future ones.
    Pile getEventsByEra(int era) const;
    Card* getEventByEra(int era) const;
    static int getOldestAge(const Pile& pile);
    static int getNewestAge(const Pile& pile);

    // The action that waits for other players
    PendingAction* getPendingAction() const { return pendingAction.get(); }
    void addPendingAction(engine::RefPtr<PendingAction> action);
    void clearPendingAction();

    // Discarded military cards, by instance id
    void addToGraveyard(int instanceId) { graveyard.push_back(instanceId); }
    void clearGraveyard() { graveyard.clear(); }

    PROPERTY(Pile, presentEvents, PresentEvents, {});
    PROPERTY(Pile, futureEvents, FutureEvents, {});
    PROPERTY(Pile, pastEvents, PastEvents, {});
    PROPERTY(std::vector<int>, graveyard, Graveyard, {});
    /// A player has just put an event on the future pile, and the present one that follows hasn't taken place
    /// yet. No match is saved in between.
    PROPERTY(bool, eventDue, EventDue, false);

private:
    World();

    engine::RefPtr<PendingAction> pendingAction;
    Decks militaryDecks;
    Decks civilDecks;
    engine::RefPtr<Track> track;
};

} // namespace zelvane::civ
