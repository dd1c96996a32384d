// The cards that a civilization holds without having played them.
#pragma once

#include "engine/Ref.h"
#include "game/Json.h"

#include <map>
#include <set>
#include <span>
#include <vector>

namespace zelvane::civ {

class Card;
class Civilization;

/// Every civilization has a civil and a military hand. A card lies at a numbered place, which is where the
/// player sees it, and keeps that place when the match is saved. All lists below are in the order of the
/// places.
class Hand : public engine::Ref {
public:
    static engine::RefPtr<Hand> create();
    static engine::RefPtr<Hand> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const;

    // Putting cards in and taking them out. Ids are instance ids.
    static constexpr int FIRST_FREE_POSITION = -1;
    void addCard(Card* card, int position = FIRST_FREE_POSITION);
    void addCards(const std::vector<Card*>& added);
    void removeCardById(int id);
    void removeCard(const Card* card);
    /// Removes the cards of this era and of earlier ones.
    void removeOldCards(int era);
    /// Draws from the military deck of the current era.
    void drawMilitaryCards(int count);

    // Places.
    const std::map<int, Card*>& getCards() const { return cards; }
    void setCards(std::map<int, Card*> placed) { cards = std::move(placed); }
    /// The first of `count` free places in a row.
    int getFirstFreePos(int count = 1) const;
    int getSize() const { return int(cards.size()); }
    bool hasCards() const { return !cards.empty(); }
    int getPosById(int id) const;
    Card* getCardById(int id) const;
    Card* getCardByCardId(int cardId) const;
    bool hasCard(int cardId) const { return getCardByCardId(cardId) != nullptr; }
    bool isSameHand(const Hand* other) const;

    // Kinds of card.
    bool hasCardByType(int type) const;
    bool hasLeaderInEra(int era) const;
    bool hasGovernmentInEra(int era) const;
    bool hasTacticWithType(int unitType) const;
    std::vector<int> getEventsColoniesCards() const;
    bool hasEventsColoniesCards() const { return !getEventsColoniesCards().empty(); }
    std::vector<int> getTechnologyCards() const;
    /// Instance id of the leader of the latest era, 0 when there is none.
    int getBestLeader() const;
    int getRevolutionaryIdeasBonus() const;

    // Defence cards: card ids, but instance ids where the name says so and for colonies.
    bool hasDefenseCards() const;
    std::vector<int> getDefenseCards() const;
    std::vector<int> getDefenseCardIds() const;
    /// As many as are needed for this defence.
    std::vector<int> getDefenseCards(int needed) const;
    int getSumDefencesBonuses(Civilization* civilization) const;
    int getSumNavigationBonuses(Civilization* civilization) const;
    /// Instance ids of the cards to give up for a colony bid.
    std::vector<int> getColonizationCards(int bid) const;

    // Fresh cards: an action card that came to the hand in this turn can't be played yet.
    bool isFresh(const Card& card) const { return freshCards.contains(&card); }
    void markAsFresh(const Card& card) { freshCards.insert(&card); }
    /// Action cards may be played from now on.
    void clearFreshCards();

    // Action cards that can help with a move now: not the fresh ones.
    Card* getUsableCard(int cardId) const;
    bool hasCardsToBuildProductionBuilding() const { return !getCardsToBuildProductionBuilding().empty(); }
    bool hasCardsToBuildUrbanBuilding() const { return !getCardsToBuildUrbanBuilding().empty(); }
    bool hasCardsToUpgradeBuilding() const { return !getCardsToUpgradeBuilding().empty(); }
    bool hasCardsToBuildWonderStage() const { return !getCardsToBuildWonderStage().empty(); }
    bool hasCardsToInventTechnology() const { return !getCardsToInventTechnology().empty(); }
    bool hasCardsToIncreasePopulation() const { return !getCardsToIncreasePopulation().empty(); }
    std::vector<int> getCardsToBuildProductionBuilding() const;
    std::vector<int> getCardsToBuildUrbanBuilding() const;
    std::vector<int> getCardsToUpgradeBuilding() const;
    std::vector<int> getCardsToBuildWonderStage() const;
    std::vector<int> getCardsToInventTechnology() const;
    std::vector<int> getCardsToIncreasePopulation() const;

private:
    template <class Condition>
    Card* findCard(Condition matches) const;
    template <class Condition>
    std::vector<int> getCardIds(Condition matches) const;
    /// Card ids of the action cards of a family that aren't fresh.
    std::vector<int> getUsableCards(std::span<const int> family) const;

    std::map<int, Card*> cards;
    /// Some of them may have left the hand.
    std::set<const Card*> freshCards;
};

} // namespace zelvane::civ
