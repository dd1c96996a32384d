/*
 * Checks the card catalogue as data, without a match: its totals, the ids of each kind and the ids
 * computed for buildings. The totals work like a checksum, in which a changed figure shows up
 * unless another change cancels it out. All tests read the one shared CardData instance and leave
 * it unchanged.
 */
#include "game/component/CardData.h"

#include "game/component/Card.h"

#include <gtest/gtest.h>

#include <numeric>

namespace zelvane::civ {
namespace {

/// How many cards have a figure, and what all of them give together.
struct Total {
    int cards = 0;
    int sum = 0;
    bool operator==(const Total&) const = default;
};

// GoogleTest prints a Total with this operator when a comparison fails; without it the message
// would show raw bytes.
std::ostream& operator<<(std::ostream& out, const Total& total) {
    return out << total.sum << " on " << total.cards << " cards";
}

// Taking a pointer to member lets one loop serve any optional figure. A figure that is present but
// 0 still counts as a card, while an absent one does not.
Total totalOf(std::optional<int> CardEntry::*figure) {
    Total total;
    for (const CardEntry& card : CardData::getInstance().getCards())
        if (card.*figure) {
            ++total.cards;
            total.sum += *(card.*figure);
        }
    return total;
}

TEST(CardDataTest, CatalogueHoldsAsAWhole) {
    int described = 0, bundles = 0, eras = 0, stages = 0;
    for (const CardEntry& card : CardData::getInstance().getCards()) {
        described += !card.description.empty();
        bundles += !card.bonuses.empty();
        eras += card.era;
        // The running total is passed in as the start value, so the sum continues from card to
        // card, and a card without stages leaves it as it was.
        stages = std::accumulate(card.stages.begin(), card.stages.end(), stages);
    }
    EXPECT_EQ(CardData::getInstance().getCards().size(), 244u);
    EXPECT_EQ(described, 167);
    EXPECT_EQ(bundles, 124);
    EXPECT_EQ(eras, 417);
    EXPECT_EQ(stages, 169);
    // The braces hold the number of cards first and then the sum, the reverse of the order in
    // which a failure prints them.
    EXPECT_EQ(totalOf(&CardEntry::scienceCost), (Total{54, 359}));
    EXPECT_EQ(totalOf(&CardEntry::resourceCost), (Total{34, 206}));
    EXPECT_EQ(totalOf(&CardEntry::revolutionCost), (Total{8, 35}));
    EXPECT_EQ(totalOf(&CardEntry::strength), (Total{26, 128}));
    EXPECT_EQ(totalOf(&CardEntry::outdatedStrength), (Total{8, 38}));
}

TEST(CardDataTest, EveryCardStandsInTheRangeOfItsKindOrCameLater) {
    // Both ends of a range belong to it, and every id between them must give the kind, so a range
    // may have no gaps.
    const std::map<int, std::pair<int, int>> ranges = {
        {Card::KIND_PRODUCTION, {Card::PRODUCTION_START, Card::PRODUCTION_END}},
        {Card::KIND_URBAN, {Card::URBAN_START, Card::URBAN_END}},
        {Card::KIND_MILITARY, {Card::MILITARY_START, Card::MILITARY_END}},
        {Card::KIND_WONDER, {Card::WONDER_START, Card::WONDER_END}},
        {Card::KIND_LEADER, {Card::LEADER_START, Card::LEADER_END}},
        {Card::KIND_GOVERNMENT, {Card::GOVERNMENT_START, Card::GOVERNMENT_END}},
        {Card::KIND_CIVIC, {Card::CIVIC_START, Card::CIVIC_END}},
        {Card::KIND_ACTION, {Card::ACTION_START, Card::ACTION_END}},
        {Card::KIND_EVENT, {Card::EVENT_START, Card::EVENT_END}},
        {Card::KIND_COLONY, {Card::COLONY_START, Card::COLONY_END}},
        {Card::KIND_DEFENSE, {Card::DEFENSE_START, Card::DEFENSE_END}},
        {Card::KIND_AGGRESSION, {Card::AGGRESSION_START, Card::AGGRESSION_END}},
        {Card::KIND_WAR, {Card::WAR_START, Card::WAR_END}},
        {Card::KIND_PACT, {Card::PACT_START, Card::PACT_END}},
        {Card::KIND_TACTIC, {Card::TACTIC_START, Card::ID_SHOCK_TROOPS}},
    };
    std::size_t cards = 0;
    for (const auto& [kind, range] : ranges)
        for (int id = range.first; id <= range.second; ++id, ++cards)
            EXPECT_EQ(Card(id).getKind(), kind) << id;
    EXPECT_EQ(Card(Card::ID_LEADER_REVOLUTIONARY).getKind(), Card::KIND_LEADER);
    const CardData& catalogue = CardData::getInstance();
    // Later cards are counted upwards from this id until one is not found. A skipped id would end
    // the count early, and the total would fall short of the size of the catalogue.
    for (int id = Card::ID_LEADER_REVOLUTIONARY; catalogue.find(id); ++id)
        ++cards;
    EXPECT_EQ(cards, catalogue.getCards().size()) << "a new card takes the id after the highest one";
}

TEST(CardDataTest, BuildingCardsFollowTypeAndEra) {
    for (const CardEntry& card : CardData::getInstance().getCards()) {
        // Relies on the building types being numbered up to TYPE_PLANES, with all other types
        // above it.
        if (card.type <= Card::TYPE_PLANES) {
            EXPECT_EQ(CardData::generateBuildingCardId(card.type, card.era), card.id);
        }
    }
    // An era need not be one that the game reaches: 7 still leads to a farm card instead of
    // failing.
    EXPECT_EQ(CardData::generateBuildingCardId(Card::TYPE_FARM, 7), Card::ID_MECHANIZED_AGRICULTURE);
    EXPECT_EQ(CardData::generateBuildingCardId(Card::TYPE_RELIGION, 3), Card::ID_ORGANIZED_RELIGION);
    EXPECT_EQ(CardData::generateBuildingCardId(Card::TYPE_PLANES, 0), Card::ID_AIR_FORCE);
}

} // namespace
} // namespace zelvane::civ
