// A draw pile: the civil or military cards of one era that nobody has drawn yet.
#pragma once

#include "engine/Ref.h"
#include "game/Json.h"

#include <vector>

namespace zelvane::civ {

class Card;

/// The match has eight decks: 1 to 4 are the military decks of the eras A, I, II and III, 11 to 14 the civil
/// ones. A deck is composed once and then only shrinks, but for the military decks of the eras I to III,
/// which take back the discarded cards of their era when they run out. Missions arrange the front cards and
/// draw them in order.
class Deck : public engine::Ref {
public:
    /// A full deck; `missionId` is `NO_MISSION` in a free game.
    static engine::RefPtr<Deck> create(int id, int missionId);
    static engine::RefPtr<Deck> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const;

    int getId() const { return id; }
    int getDeckEra() const;
    const std::vector<Card*>& getCards() const { return cards; }
    void setCards(std::vector<Card*> pile) { cards = std::move(pile); }
    int getCardsNumber() const { return int(cards.size()); }
    /// The number of cards that the deck held when it was composed.
    int getBaseCardsNumber() const { return baseCardsNumber; }

    /// Null when the deck is empty.
    Card* getRandomCard(bool remove, int missionId);
    /// Draws for a hand. A draw that takes the whole deck lets a military deck take back its discarded cards.
    std::vector<Card*> getRandomCards(int count, int missionId);

    /// Puts the cards of this deck's era under the deck; the ids are instance ids.
    void addGraveyard(const std::vector<int>& discarded);
    void moveCardToPosition(int position, int cardId, int copy);

private:
    bool holdsByDesign(const Card& card) const;
    int drawIndex(int missionId) const;

    int id = 0;
    std::vector<Card*> cards;
    int baseCardsNumber = 0;
};

} // namespace zelvane::civ
