/*
 * Checks how a civilization finds and lists the cards it holds. The tests look up starting cards
 * or a few added ones by id, era or type. What an entry counts for depends on its state: a wonder
 * on its stages and on being obsolete, a unit or building on having workers.
 */
#include "game/player/CivilizationFixture.h"
#include "game/player/Hand.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::Pair;

class CivilizationListsTest : public CivilizationFixture {};

TEST_F(CivilizationListsTest, AnyCopyFindsTheHeldCard) {
    const CivTechCard* farm = civilization->getBuildingTechByCardId(Card::ID_AGRICULTURE);
    ASSERT_TRUE(farm);
    EXPECT_EQ(civilization->getBuildingTechById(10001), farm);
    // A full id is the copy number times 10000 plus the card id. Another copy of the same card
    // finds the one that is held.
    EXPECT_EQ(civilization->getBuildingTechById(20001), farm);
    EXPECT_EQ(civilization->getBuildingTechByCardId(Card::ID_OIL), nullptr);
    EXPECT_EQ(civilization->getBuildingTechByEra(0, Card::TYPE_MINE)->getCard(), card(Card::ID_BRONZE));
    EXPECT_EQ(civilization->getBuildingTechByEra(1, Card::TYPE_MINE), nullptr);
}

TEST_F(CivilizationListsTest, WonderCountsOnceItIsBuilt) {
    // One of two stages: the wonder is under construction and does not count as owned yet.
    civilization->addWonderCard(card(Card::ID_COLOSSUS), 1);
    CivTechCard* colossus = civilization->getWonderUnderConstruction();
    ASSERT_TRUE(colossus);
    EXPECT_FALSE(civilization->hasWonder(Card::ID_COLOSSUS, false));
    EXPECT_EQ(civilization->getWondersCount(3, true), 0);

    colossus->setStagesCompleted(2);
    EXPECT_EQ(civilization->getWonderUnderConstruction(), nullptr);
    EXPECT_TRUE(civilization->hasWonder(Card::ID_COLOSSUS, true));
    EXPECT_EQ(civilization->getAnyWonder(0, true), colossus);

    // An obsolete wonder is still owned; it is missing only when the last argument asks for
    // working ones.
    colossus->setObsolete(true);
    EXPECT_TRUE(civilization->hasWonder(Card::ID_COLOSSUS, false));
    EXPECT_FALSE(civilization->hasWonder(Card::ID_COLOSSUS, true));
}

TEST_F(CivilizationListsTest, OnlyTechnologiesInPlayOrInTheHandAreHeldAlready) {
    // The wonder is in play without any stage, and hasCard still says no, because it answers for
    // technologies alone. Iron counts although it is only in the hand.
    civilization->addWonderCard(card(Card::ID_COLOSSUS), 0);
    civilization->addCivicTechCard(card(Card::ID_MASONRY));
    civilization->getCivilHand()->addCard(card(Card::ID_IRON));

    for (const int cardId :
         {Card::ID_WARRIOR, Card::ID_BRONZE, Card::ID_MASONRY, Card::ID_DESPOTISM, Card::ID_IRON})
        EXPECT_TRUE(civilization->hasCard(card(cardId))) << cardId;
    EXPECT_FALSE(civilization->hasCard(card(Card::ID_COLOSSUS)));
    EXPECT_TRUE(civilization->hasGovernmentInEra(0));
    EXPECT_FALSE(civilization->hasGovernmentInEra(1));
}

TEST_F(CivilizationListsTest, UnitsAndTechnologiesOfOneType) {
    civilization->addMilitaryTechCard(card(Card::ID_KNIGHTS), 2);
    civilization->addMilitaryTechCard(card(Card::ID_CANNON), 0);
    // The cannon without a unit is left out. ElementsAre checks the order too, knights before
    // warriors.
    EXPECT_THAT(civilization->getUnitsIds(),
                ElementsAre(Pair(10000 + Card::ID_KNIGHTS, 2), Pair(10000 + Card::ID_WARRIOR, 1)));
    EXPECT_THAT(civilization->getUnitsIds(Card::TYPE_CAVALRY),
                ElementsAre(Pair(10000 + Card::ID_KNIGHTS, 2)));

    // Religion is held from the start without a worker, so it drops out when only buildings in use
    // are asked for.
    EXPECT_EQ(civilization->getBuildingsTechsByType(Card::TYPE_RELIGION, false).size(), 1u);
    EXPECT_TRUE(civilization->getBuildingsTechsByType(Card::TYPE_RELIGION, true).empty());
    EXPECT_TRUE(civilization->getMilitaryTechsByType(Card::TYPE_CANNONS, true).empty());
}

} // namespace
} // namespace zelvane::civ
