// A card of a match and everything that the rules ask about it.
#pragma once

#include "engine/Ref.h"
#include "game/component/CardData.h"

#include <map>
#include <string>
#include <vector>

namespace zelvane::civ {

/// One physical copy of a card. `GameClient` owns the copies for the whole match; everybody else passes
/// pointers. `Card(cardId)` makes a short-lived value where only the catalogue is to be asked.
///
/// A question that makes no sense for the card, such as the stages of a farm, throws `std::out_of_range`.
class Card : public engine::Ref, public CardConstants {
public:
    explicit Card(int id) : id(id) {}

    // Identity
    /// The instance id: card id + 10000 x copy. A bare card id is its own card id.
    int getId() const { return id; }
    int getCardId() const;
    int getType() const;
    int getKind() const { return getKindByType(getType()); }
    int getDeckType() const { return getDeckTypeByKind(getKind()); }
    /// 0 to 3, shown as A, I, II and III.
    int getEra() const;
    /// The kind of a type, -1 for an unknown one.
    static int getKindByType(int type);
    static int getDeckTypeByKind(int kind);
    /// Whether the card is played for science.
    bool isTechnologyCard() const;

    // Texts in the player's language
    const std::string& getName() const;
    bool hasDescription() const;
    const std::string& getDescription() const;
    std::string getTypeString() const;

    // Costs
    /// For a government card the cost of a revolution, else as `getFullScienceCost`.
    virtual int getScienceCost() const { return getFullScienceCost(); }
    int getFullScienceCost() const;
    int getResourceCost() const;
    /// Military actions that an aggression or a war takes. `Stat::UNKNOWN_VALUE` if that depends on the
    /// target.
    int getMilitaryActionsCost() const;

    // What the card gives
    const Stats& getBonuses() const;
    /// The number of one bonus; 0 where a rule stands in its place.
    int getPrintedBonus(int statId) const {
        const int amount = findEntry() ? findEntry()->bonuses.getStatValue(statId) : 0;
        return amount == Stat::UNKNOWN_VALUE ? 0 : amount;
    }
    /// What a new colony gives once.
    const Stats& getTmpBonuses() const;
    int getResourceProduction() const;
    int getFoodProduction() const;
    int getNavigationBonus() const;
    int getDefenseBonus() const;

    // Wonders
    /// The resource costs of the stages in the order in which they are built.
    const std::vector<int>& getStages() const;
    int getStagesCount() const { return static_cast<int>(getStages().size()); }

    // Governments
    int getBuildingLimit() const;
    int getGovernmentCivilActions() const;
    int getGovernmentMilitaryActions() const;

    // Units and tactics
    /// The strength of one unit.
    int getAttackStrength() const;
    /// The units that one army of the tactic needs, by their type.
    const std::map<int, int>& getUnits() const;
    const std::map<int, int>& getTacticScheme() const { return getUnits(); }
    int getTacticStrength() const;
    /// The strength of an army that holds outdated units, -1 if the tactic makes no difference.
    int getDeprecatedTacticStrength() const;

    /// Whether the two partners of the pact play different roles, "A" and "B".
    bool isPactWithAB() const;

    // Saved form; the containers of cards read it.
    void Serialize(JsonWriter& writer) const;

protected:
    /// Null if the catalogue has no such card.
    const CardEntry* findEntry() const {
        if (!entry)
            entry = CardData::getInstance().find(getCardId());
        return entry;
    }
    /// Throws `std::out_of_range` if the catalogue has no such card.
    const CardEntry& getEntry() const;

private:
    int id;
    /// Found with the first question and kept, because a recount asks hundreds of them.
    mutable const CardEntry* entry = nullptr;
};

} // namespace zelvane::civ
