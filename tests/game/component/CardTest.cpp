/*
 * Checks what a plain Card answers when it is built from nothing but an id: its kind and deck, its
 * bonuses, its texts and its saved form. Questions that do not suit a card either get a neutral
 * answer or throw, and both groups are fixed here.
 */
#include "game/component/Card.h"

#include <gmock/gmock.h>

#include <stdexcept>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;

// Above zero the card is the remainder of a division by 10000, so 30651 leads to 651. Zero and
// negative ids fall back to card 1, but a remainder of 0 does not: 17220000 gives 0.
TEST(CardTest, InstanceIdLeadsToTheCard) {
    const std::pair<int, int> cases[] = {
        {6, 6}, {30006, 6}, {651, 651}, {30651, 651}, {0, 1}, {-5, 1}, {17220001, 1}, {17220000, 0},
    };
    for (const auto& [instanceId, cardId] : cases)
        EXPECT_EQ(Card(instanceId).getCardId(), cardId) << instanceId;
}

TEST(CardTest, KindsAndDecks) {
    // An unknown type is answered with kind -1, and that kind leads to the military deck, so
    // neither step reports a failure.
    EXPECT_EQ(Card::getKindByType(17), -1);
    EXPECT_EQ(Card::getDeckTypeByKind(-1), Card::DECK_MILITARY);
    EXPECT_EQ(Card(Card::ID_FRUGALITY).getDeckType(), Card::DECK_CIVIL);
    EXPECT_EQ(Card(Card::ID_RATS).getDeckType(), Card::DECK_MILITARY);
    EXPECT_TRUE(Card(Card::ID_MASONRY).isTechnologyCard());
    EXPECT_FALSE(Card(Card::ID_PYRAMIDS).isTechnologyCard());
}

TEST(CardTest, BonusesKeepTheirPrintedOrder) {
    // ElementsAre compares the order as well as the values.
    EXPECT_THAT(Card(Card::ID_KREMLIN).getBonuses().getStats(),
                ElementsAre(Stat(Stat::CIVIL_ACTIONS_BONUS, 1), Stat(Stat::MILITARY_ACTIONS_BONUS, 1),
                            Stat(Stat::CULTURE, 3), Stat(Stat::UNHAPPY_BONUS, 2)));
    EXPECT_THAT(Card(Card::ID_HISTORIC_TERRITORY_2).getTmpBonuses().getStats(),
                ElementsAre(Stat(Stat::CULTURE, 11)));
}

TEST(CardTest, ToleratesOnlyTheQuestionsThatAnyCardIsAsked) {
    const Card warrior(Card::ID_WARRIOR);
    EXPECT_TRUE(warrior.getBonuses().empty());
    EXPECT_TRUE(warrior.getTmpBonuses().empty());
    EXPECT_EQ(warrior.getDefenseBonus(), 0);
    EXPECT_EQ(warrior.getDeprecatedTacticStrength(), -1);
    EXPECT_FALSE(warrior.hasDescription());

    // Unlike the figures above, these have no neutral value, so callers must check first, for a
    // text by asking hasDescription.
    EXPECT_THROW(warrior.getDescription(), std::out_of_range);
    EXPECT_THROW(warrior.getStages(), std::out_of_range);
    EXPECT_THROW(warrior.getUnits(), std::out_of_range);
    EXPECT_THROW(warrior.getBuildingLimit(), std::out_of_range);
    EXPECT_THROW(Card(135).getType(), std::out_of_range);
}

TEST(CardTest, CopiesOfACardShareTheirTexts) {
    const Card first(Card::ID_RAID), second(Card::ID_RAID_2);
    EXPECT_EQ(first.getName(), second.getName());
    EXPECT_NE(first.getDescription(), second.getDescription());
    EXPECT_NE(first.getName(), Card(Card::ID_PLUNDER).getName());
    EXPECT_EQ(Card(Card::ID_MASONRY).getTypeString(), Card(Card::ID_MILITARY_THEORY).getTypeString());
    EXPECT_NE(Card(Card::ID_MASONRY).getTypeString(), Card(Card::ID_RAID).getTypeString());
}

TEST(CardTest, SavedForm) {
    rapidjson::StringBuffer text;
    JsonWriter writer(text);
    // The id of the instance is saved, not the card id 6, so the number of the copy survives.
    Card(30006).Serialize(writer);
    EXPECT_STREQ(text.GetString(), R"({"id":30006})");
}

} // namespace
} // namespace zelvane::civ
