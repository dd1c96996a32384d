// The catalogue of all cards. Its rows stand in the files CardTable….cpp.
#pragma once

#include "game/component/CardConstants.h"
#include "game/component/Stats.h"

#include <iterator>
#include <map>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

namespace zelvane::civ {

/// All that is printed on a card. What a card doesn't have stays empty.
struct CardEntry {
    int id = 0;
    int type = 0;
    int era = 0;
    std::string name;
    std::string description;

    std::optional<int> scienceCost;
    std::optional<int> resourceCost;
    /// Lasting bonuses; of action and aggression cards the amount that they give.
    Stats bonuses;
    /// What a new colony gives once.
    Stats oneTimeBonuses;

    /// Resource costs of a wonder's stages.
    std::vector<int> stages;

    std::optional<int> revolutionCost;
    std::optional<int> buildingLimit;
    /// Of a turn under a government.
    std::optional<int> civilActions;
    /// Of a turn under a government, or what an aggression or a war takes.
    std::optional<int> militaryActions;

    /// Of one unit, or of one army of a tactic.
    std::optional<int> strength;
    std::optional<int> outdatedStrength;
    /// Units that one army of a tactic needs, by their type.
    std::map<int, int> units;

    /// Whether the two partners of a pact play different roles, "A" and "B".
    bool isPactWithAB = false;
};

/// Built when the first card is asked for anything, which must be after the texts of the player's language
/// were loaded; read-only from then on. The rules ask a `Card`, which looks itself up here.
class CardData {
public:
    /// This and the two lookups are inline because a recount asks some hundred times.
    static const CardData& getInstance() {
        static const CardData catalogue;
        return catalogue;
    }

    const std::vector<CardEntry>& getCards() const { return cards; }
    /// Null if there is no such card.
    const CardEntry* find(int cardId) const {
        return cardId >= 0 && cardId < std::ssize(cardsById) ? cardsById[cardId] : nullptr;
    }
    /// Throws `std::out_of_range` if there is no such card.
    const CardEntry& get(int cardId) const {
        if (const CardEntry* card = find(cardId))
            return *card;
        throw std::out_of_range("There is no card " + std::to_string(cardId));
    }

    /// How many of the card a match of so many players has (CardTableCopies.cpp).
    static int getCopies(int cardId, int playersCount);
    /// The instance id of a copy, counted from 1.
    static int generateId(int cardId, int copy) { return cardId + copy * COPY_STEP; }
    static int generateCardId(int instanceId) { return instanceId % COPY_STEP; }
    /// The technology for buildings or units of a type (1 to 11) in an era.
    static int generateBuildingCardId(int type, int era);

private:
    static constexpr int COPY_STEP = 10000;

    CardData();

    std::vector<CardEntry> cards;
    /// Null where no card has the id.
    std::vector<const CardEntry*> cardsById;
};

} // namespace zelvane::civ
