/*
 * Answers questions about a card by looking up its catalogue entry. A card holds little more than
 * its id: the card id leads to an entry, which is kept after the first successful search, and the
 * type in it leads on to the kind and the deck. Questions about a missing figure end in an
 * exception through `printed`, while the bonuses and a few flags answer with an empty or neutral
 * value instead, so that rules can ask them of any card.
 */
#include "game/component/Card.h"

#include "framework/Language.h"
#include "game/component/TypedCards.h"

#include <array>
#include <stdexcept>

namespace zelvane::civ {

namespace {

/// No match gives out an id beyond it; such an id reads as that of the first card.
constexpr int HIGHEST_INSTANCE_ID = 17220000;

/// The keys of the names of the types, by type.
constexpr std::array<const char*, Card::TYPE_TACTIC + 1> TYPE_KEYS = {
    nullptr,
    "CARD_TYPE_FARM",
    "CARD_TYPE_MINE",
    "CARD_TYPE_ARENA",
    "CARD_TYPE_LAB",
    "CARD_TYPE_LIBRARY",
    "CARD_TYPE_RELIGION",
    "CARD_TYPE_THEATER",
    "CARD_TYPE_INFRANTRY",
    "CARD_TYPE_CAVALRY",
    "CARD_TYPE_CANONS",
    "CARD_TYPE_PLANES",
    "CARD_TYPE_WONDER",
    "CARD_TYPE_LEADER",
    "CARD_TYPE_GOVERNMENT",
    "CARD_TYPE_SPECIAL",
    "CARD_TYPE_SPECIAL",
    nullptr,
    "CARD_TYPE_SPECIAL",
    "CARD_TYPE_SPECIAL",
    "CARD_TYPE_ACTION",
    "CARD_TYPE_EVENT",
    "CARD_TYPE_COLONY",
    "CARD_TYPE_DEFENSE",
    "CARD_TYPE_AGGRESSION",
    "CARD_TYPE_WAR",
    "CARD_TYPE_PACT",
    "CARD_TYPE_TACTIC",
};

// Never returns, which lets both versions of `printed` go on as if the value were there.
[[noreturn]] void refuse(const CardEntry& card) {
    throw std::out_of_range("The card has no such figure: " + std::to_string(card.id));
}

/// Gives what is printed on the card under `figure`, or refuses the question.
template <class T>
const T& printed(const CardEntry& card, T CardEntry::*figure) {
    // Works for whatever has `empty()`: texts, lists, maps and bonuses. Optional numbers have no
    // such method and go to the overload below.
    const T& value = card.*figure;
    if (value.empty())
        refuse(card);
    return value;
}

// A printed 0 is a value and is returned; only an absent number is refused.
int printed(const CardEntry& card, std::optional<int> CardEntry::*figure) {
    const std::optional<int>& value = card.*figure;
    if (!value)
        refuse(card);
    return *value;
}

} // namespace

const CardEntry& Card::getEntry() const {
    // `findEntry` fills `entry` before it is read here. If it finds nothing, `get` is asked for
    // the same id, so that the failure is an exception and not a null pointer.
    return findEntry() ? *entry : CardData::getInstance().get(getCardId());
}

int Card::getCardId() const {
    // Ids of 0 or less and those above the limit read as Agriculture, so they get its type, costs
    // and bonuses rather than an error.
    return id > 0 && id <= HIGHEST_INSTANCE_ID ? CardData::generateCardId(id) : ID_AGRICULTURE;
}

int Card::getType() const {
    return getEntry().type;
}

int Card::getEra() const {
    return getEntry().era;
}

// Several types fold into one kind: farm 1 and mine 2 give 1, lab 4 gives 2. A new type needs a
// case here.
int Card::getKindByType(int type) {
    switch (type) {
    case TYPE_FARM:
    case TYPE_MINE:
        return KIND_PRODUCTION;
    case TYPE_ARENA:
    case TYPE_LAB:
    case TYPE_LIBRARY:
    case TYPE_RELIGION:
    case TYPE_THEATER:
        return KIND_URBAN;
    case TYPE_INFANTRY:
    case TYPE_CAVALRY:
    case TYPE_CANNONS:
    case TYPE_PLANES:
        return KIND_MILITARY;
    case TYPE_SPEC_LAW:
    case TYPE_SPEC_ARCHITECTURE:
    case TYPE_SPEC_NAVIGATION:
    case TYPE_SPEC_STRATEGY:
        return KIND_CIVIC;
    case TYPE_WONDER:
    case TYPE_LEADER:
    case TYPE_GOVERNMENT:
    case TYPE_ACTION:
    case TYPE_EVENT:
    case TYPE_COLONY:
    case TYPE_DEFENSE:
    case TYPE_AGGRESSION:
    case TYPE_WAR:
    case TYPE_PACT:
    case TYPE_TACTIC:
        return type;
    default:
        return -1;
    }
}

int Card::getDeckTypeByKind(int kind) {
    switch (kind) {
    case KIND_PRODUCTION:
    case KIND_URBAN:
    case KIND_MILITARY:
    case KIND_WONDER:
    case KIND_LEADER:
    case KIND_GOVERNMENT:
    case KIND_CIVIC:
    case KIND_ACTION:
        return DECK_CIVIL;
    // Catches unknown kinds too: type 17 gives kind -1, which lands in the military deck.
    default:
        return DECK_MILITARY;
    }
}

bool Card::isTechnologyCard() const {
    switch (getKind()) {
    case KIND_PRODUCTION:
    case KIND_URBAN:
    case KIND_MILITARY:
    case KIND_GOVERNMENT:
    case KIND_CIVIC:
        return true;
    default:
        return false;
    }
}

const std::string& Card::getName() const {
    return getEntry().name;
}

bool Card::hasDescription() const {
    // Uses the search that may fail, so this can be asked before `getDescription`, which throws
    // when there is no text.
    const CardEntry* entry = findEntry();
    return entry && !entry->description.empty();
}

const std::string& Card::getDescription() const {
    return printed(getEntry(), &CardEntry::description);
}

std::string Card::getTypeString() const {
    // The type is the index, so `TYPE_KEYS` has to keep one slot per number, gaps included.
    return __(TYPE_KEYS[getType()]);
}

int Card::getFullScienceCost() const {
    return printed(getEntry(), &CardEntry::scienceCost);
}

// Overrides the full cost with that of a revolution; `getFullScienceCost` still gives the other
// price.
int GovernmentCard::getScienceCost() const {
    return printed(getEntry(), &CardEntry::revolutionCost);
}

int Card::getResourceCost() const {
    return printed(getEntry(), &CardEntry::resourceCost);
}

int Card::getMilitaryActionsCost() const {
    return printed(getEntry(), &CardEntry::militaryActions);
}

const Stats& Card::getBonuses() const {
    // A reference is returned, so the empty answer has to outlive the call.
    static const Stats nothing;
    const CardEntry* entry = findEntry();
    return entry ? entry->bonuses : nothing;
}

const Stats& Card::getTmpBonuses() const {
    static const Stats nothing;
    const CardEntry* entry = findEntry();
    return entry ? entry->oneTimeBonuses : nothing;
}

int Card::getResourceProduction() const {
    // Refused when the card has no bonuses at all, unlike `getBonuses`, which hands back an empty
    // set.
    return printed(getEntry(), &CardEntry::bonuses).getResource();
}

int Card::getFoodProduction() const {
    return printed(getEntry(), &CardEntry::bonuses).getFood();
}

int Card::getNavigationBonus() const {
    return printed(getEntry(), &CardEntry::bonuses).getNavigation();
}

int Card::getDefenseBonus() const {
    return getBonuses().getDefenseBonus();
}

const std::vector<int>& Card::getStages() const {
    return printed(getEntry(), &CardEntry::stages);
}

int Card::getBuildingLimit() const {
    return printed(getEntry(), &CardEntry::buildingLimit);
}

int Card::getGovernmentCivilActions() const {
    return printed(getEntry(), &CardEntry::civilActions);
}

int Card::getGovernmentMilitaryActions() const {
    // The same field as in `getMilitaryActionsCost`: for a government it is what the card grants,
    // for an attack what it takes.
    return printed(getEntry(), &CardEntry::militaryActions);
}

int Card::getAttackStrength() const {
    return printed(getEntry(), &CardEntry::strength);
}

const std::map<int, int>& Card::getUnits() const {
    return printed(getEntry(), &CardEntry::units);
}

int Card::getTacticStrength() const {
    return printed(getEntry(), &CardEntry::strength);
}

int Card::getDeprecatedTacticStrength() const {
    const CardEntry* entry = findEntry();
    return entry ? entry->outdatedStrength.value_or(-1) : -1;
}

bool Card::isPactWithAB() const {
    const CardEntry* entry = findEntry();
    return entry && entry->isPactWithAB;
}

void Card::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    writer.Key("id");
    // The id is enough, since everything else is found again in the catalogue.
    writer.Int(id);
    writer.EndObject();
}

} // namespace zelvane::civ
