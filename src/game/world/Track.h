// The card row: 13 places from which the players take civil cards.
#pragma once

#include "engine/Ref.h"
#include "game/Json.h"

#include <array>

namespace zelvane::civ {

class Card;
class World;

/// The nearer a card lies to the front, the fewer civil actions it costs. At each change of turn the front
/// cards leave the game, the others move up, and the civil decks fill the free places at the back.
class Track : public engine::Ref {
public:
    static constexpr int LENGTH = 13;
    using Places = std::array<Card*, LENGTH>; // null marks a free place

    /// Where the row is shown in three lines of five, four and four cards.
    struct Cell {
        int column = -1;
        int line = -1;
        bool operator==(const Cell&) const = default;
    };

    static engine::RefPtr<Track> create();
    static engine::RefPtr<Track> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const;

    // The change of turn.
    void discardOldCards(int players);
    static int getCardsNrToDiscard(int players);
    void fill(World* world, int missionId);

    // Prices in civil actions.
    static int getCivilActionCost(int place);
    int getCivilActionCost(const Card* card) const { return getCivilActionCost(getCardPos(card)); }

    // Cards and places. `id` is an instance id.
    const Places& getCards() const { return cards; }
    Places& getCardsRef() { return cards; }
    Card* getCardByPos(int place) const { return cards.at(place); }
    Card* getCardById(int id) const;
    int getCardPos(const Card* card) const;
    Cell getCardPos(int id) const;
    bool isCard(int cardId) const;
    bool isCardByType(int type) const;
    /// -1 when the row is full.
    int getFirstFreeSpot() const;

    void removeCard(int place);

private:
    template <class Condition>
    int findPlace(Condition matches) const;
    bool moveCardsForward();

    Places cards{};
};

} // namespace zelvane::civ
