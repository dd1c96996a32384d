/*
 * Checks how food and resources are gained, paid, eaten and lost to corruption. Goods are tokens
 * lying on farm and mine cards; a token is worth more on a newer card, and the free ones lie in a
 * bank shared by both goods. The helper building sets up a card and moves its tokens from and to
 * the bank, so that 18 tokens stay in the game. The tests then call the civilization and compare
 * the tokens on each card, the bank and the forecasts.
 */
#include "game/player/CivilizationFixture.h"

namespace zelvane::civ {
namespace {

class CivilizationGoodsTest : public CivilizationFixture {
protected:
    /// Adds a farm or mine, or changes the one held, and takes its tokens from the bank.
    CivTechCard& building(int cardId, int workers, int tokens = 0) {
        if (!civilization->getBuildingTechByCardId(cardId))
            civilization->addBuildingTechCard(card(cardId), workers);
        CivTechCard& tech = *civilization->getBuildingTechByCardId(cardId);
        tech.setWorkers(workers);
        // Gives back the tokens the card held and takes the new ones, which keeps the total at 18.
        // It has to run before setStorage, while the old number can still be read.
        stats().addStorage(tech.getStorage() - tokens);
        tech.setStorage(tokens);
        return tech;
    }

    // The building must be held, since the lookup gives null for others.
    int tokensOn(int cardId) const { return civilization->getBuildingTechByCardId(cardId)->getStorage(); }

    // Bank and buildings together; it stays at 18 as long as no token is invented or lost.
    int tokensInGame() {
        int tokens = stats().getStorage();
        for (const auto& tech : civilization->getBuildingTechs())
            tokens += tech->getStorage();
        return tokens;
    }

    /// Sets the counted population, on which consumption depends.
    void setPopulation(int people) { civilization->getStatsCounted().setPopulation(people); }
};

// Two tokens worth 3 each make 6 food. Paying 4 returns both to the bank and takes out 2 as change
// on Agriculture, so 18 - 2 remain there.
TEST_F(CivilizationGoodsTest, ChangeGoesToCheaperBuildings) {
    building(Card::ID_SELECTIVE_BREEDING, 0, 2);

    civilization->removeFood(4);

    EXPECT_EQ(tokensOn(Card::ID_SELECTIVE_BREEDING), 0);
    EXPECT_EQ(tokensOn(Card::ID_AGRICULTURE), 2);
    EXPECT_EQ(stats().getStorage(), 16);
}

TEST_F(CivilizationGoodsTest, PaysWithCheapTokensFirstAndNeverBelowZero) {
    building(Card::ID_BRONZE, 0, 2);
    building(Card::ID_COAL, 0, 2);

    // Bronze pays 2 with its two tokens worth 1, and one coal token pays the other 3.
    civilization->removeResources(5);
    EXPECT_EQ(tokensOn(Card::ID_BRONZE), 0);
    EXPECT_EQ(tokensOn(Card::ID_COAL), 1);

    civilization->removeResources(100);
    EXPECT_EQ(civilization->getResources(), 0);
    EXPECT_EQ(stats().getStorage(), 18);
}

// Oil's token is worth 5, so paying 1 calls for 4 in change. That takes two tokens at least, such
// as 3 + 1, while the bank holds only the one just returned. The bank stops at 0 instead of going
// below.
TEST_F(CivilizationGoodsTest, ChangeIsPaidOutEvenWithAnEmptyBank) {
    building(Card::ID_AGRICULTURE, 0, 17);
    building(Card::ID_IRON, 0);
    building(Card::ID_COAL, 0);
    building(Card::ID_OIL, 0, 1);
    ASSERT_EQ(stats().getStorage(), 0);

    civilization->removeResources(1);
    EXPECT_EQ(civilization->getResources(), 4);
    EXPECT_EQ(stats().getStorage(), 0);

    civilization->removeResources(4);
    // The extra token handed out as change does not stay in the game: once the 4 are spent, the
    // bank has 1 and the total is 18 again.
    EXPECT_EQ(stats().getStorage(), 1);
    EXPECT_EQ(tokensInGame(), 18);
}

TEST_F(CivilizationGoodsTest, GainsTakeFewTokensAndProductionOneForEachWorker) {
    building(Card::ID_IRON, 3);
    building(Card::ID_COAL, 0);

    // A gain uses the most valuable tokens first, with or without workers on the card: 7 = 3 + 3 +
    // 1.
    civilization->addResources(7);
    EXPECT_EQ(tokensOn(Card::ID_COAL), 2);
    EXPECT_EQ(tokensOn(Card::ID_IRON), 0);
    EXPECT_EQ(tokensOn(Card::ID_BRONZE), 1);

    // Production puts one token on the card of each worker: three on iron, two more on bronze and
    // none on coal, which has no workers.
    civilization->produceResources();
    EXPECT_EQ(tokensOn(Card::ID_COAL), 2);
    EXPECT_EQ(tokensOn(Card::ID_IRON), 3);
    EXPECT_EQ(tokensOn(Card::ID_BRONZE), 3);
    EXPECT_EQ(tokensInGame(), 18);
}

TEST_F(CivilizationGoodsTest, NewestBuildingIsServedFirstWhenTheBankRunsShort) {
    building(Card::ID_IRON, 2);
    // Leaves 3 tokens in the bank for four miners. Iron takes its two first, and bronze gets the
    // last one.
    building(Card::ID_AGRICULTURE, 0, 15);

    civilization->produceResources();

    EXPECT_EQ(tokensOn(Card::ID_IRON), 2);
    EXPECT_EQ(tokensOn(Card::ID_BRONZE), 1);
    EXPECT_EQ(stats().getStorage(), 0);
}

TEST_F(CivilizationGoodsTest, RailroadAddsOneTokenToTheBestMine) {
    building(Card::ID_IRON, 1);
    civilization->addWonderCard(card(Card::ID_TRANSCONTINENTAL_RAILROAD), 3);
    // Iron and bronze bring 2 each, and the railroad's extra token counts 2 because it lies on
    // iron, the best mine with a worker.
    EXPECT_EQ(civilization->getResourceProduction(), 2 + 2 + 2);

    civilization->produceResources();

    EXPECT_EQ(tokensOn(Card::ID_IRON), 2);
    EXPECT_EQ(tokensOn(Card::ID_BRONZE), 2);
}

TEST_F(CivilizationGoodsTest, RailroadWithoutMinersBringsNothing) {
    // Takes the miners off the only mine. The extra token goes to a mine that is worked, so there
    // is no place for it.
    building(Card::ID_BRONZE, 0);
    civilization->addWonderCard(card(Card::ID_TRANSCONTINENTAL_RAILROAD), 3);

    civilization->produceResources();

    EXPECT_EQ(civilization->getResources(), 0);
}

TEST_F(CivilizationGoodsTest, CorruptionTakesFromAFullStore) {
    building(Card::ID_AGRICULTURE, 0, 9);
    building(Card::ID_BRONZE, 0, 3);

    // 12 tokens are out and 6 are free, which costs 2 of the 3 resources.
    EXPECT_EQ(civilization->payCorruption(), 2);
    EXPECT_EQ(civilization->getResources(), 1);
}

TEST_F(CivilizationGoodsTest, TradeAgreementPaysEachSideInItsGoods) {
    const auto trade = card<PactCard>(Card::ID_INTERNATIONAL_TRADE_AGREEMENT);
    civilization->addMyPactCard(trade, 1, true);
    civilization->addPactCard(card<PactCard>(Card::ID_ACCEPTANCE_OF_SUPREMACY), 2, false);
    EXPECT_EQ(civilization->getFoodProduction(), 2);
    // Two miners, plus 1 from the trade as its first side, minus 1 for the pact of supremacy.
    EXPECT_EQ(civilization->getResourceProduction(), 2 + 1 - 1);

    // Takes the place of the own pact held so far. On the other side of the same card the gain is
    // food instead of resources.
    civilization->addMyPactCard(trade, 1, false);
    EXPECT_EQ(civilization->getFoodProduction(), 3);
    EXPECT_EQ(civilization->getResourceProduction(), 1);

    civilization->produceFood();
    civilization->produceResources();
    EXPECT_EQ(civilization->getFood(), 3);
    EXPECT_EQ(civilization->getResources(), 1);
}

// The counted population is the people who are not yet in play, so it falls while the civilization
// grows. The higher consumption is the one after one more person is taken: with 17 left nothing is
// eaten, but with 16 it is 1. At 0 nobody is left to take, and it stays at 6.
TEST_F(CivilizationGoodsTest, PeopleEatMoreAsThePopulationShrinks) {
    struct Case {
        int population, level, consumption, higherConsumption;
    };
    for (const auto& [population, level, consumption, higherConsumption] :
         {Case{18, 0, 0, 0}, Case{17, 0, 0, 1}, Case{16, 1, 1, 1}, Case{11, 2, 2, 2}, Case{9, 3, 2, 3},
          Case{7, 4, 3, 3}, Case{6, 5, 3, 3}, Case{3, 6, 4, 4}, Case{1, 7, 4, 6}, Case{0, 8, 6, 6}}) {
        SCOPED_TRACE(population);
        setPopulation(population);
        EXPECT_EQ(civilization->getRequiredHappinessLevel(), level);
        EXPECT_EQ(civilization->getConsumption(), consumption);
        EXPECT_EQ(civilization->getHigherConsumption(), higherConsumption);
    }
}

TEST_F(CivilizationGoodsTest, HungerCostsCulture) {
    struct Case {
        int food, culture, foodLeft, cultureLeft;
    };
    setPopulation(5); // eats 3
    // Each missing food costs 4 culture: with 1 food 2 are missing and 20 falls to 12. With none
    // the cost would be 12, but culture stops at 0.
    for (const auto& [food, culture, foodLeft, cultureLeft] :
         {Case{4, 20, 1, 20}, Case{3, 20, 0, 20}, Case{1, 20, 0, 12}, Case{0, 5, 0, 0}}) {
        SCOPED_TRACE(food);
        building(Card::ID_AGRICULTURE, 0, food);
        stats().setCulture(culture);
        civilization->payConsumption();
        EXPECT_EQ(civilization->getFood(), foodLeft);
        EXPECT_EQ(stats().getCulture(), cultureLeft);
    }
}

TEST_F(CivilizationGoodsTest, CrowdedStorageCorrupts) {
    // The pairs sit on both edges of each step: 6 with an empty bank, 4 for 1 to 4 free tokens, 2
    // for 5 to 8, and nothing from 9 on.
    for (const auto& [freeStorage, corruption] : {std::pair{0, 6}, {1, 4}, {4, 4}, {5, 2}, {8, 2}, {9, 0}}) {
        SCOPED_TRACE(freeStorage);
        building(Card::ID_BRONZE, 2, 18 - freeStorage);
        EXPECT_EQ(civilization->getCorruption(), corruption);
    }
    // Builds on the last round of the loop, which left 9 free tokens. The stage takes one of them,
    // and 8 are too few to escape corruption.
    civilization->addWonderCard(card(Card::ID_PYRAMIDS), 1);
    EXPECT_EQ(civilization->getCorruption(), 2) << "stages under construction take storage";
    EXPECT_EQ(civilization->getStorageUsedInCiv(), 9 + 1);
}

TEST_F(CivilizationGoodsTest, ForecastOfCorruptionChangesNothing) {
    building(Card::ID_AGRICULTURE, 2, 3);
    building(Card::ID_BRONZE, 3, 6);
    setPopulation(5); // eats 3
    const std::string before = save(*civilization);

    // Five workers take five tokens, and the three food eaten go back to the bank.
    EXPECT_EQ(civilization->getStorageProduced(), 5 - 3);
    EXPECT_EQ(civilization->getFutureCorruption(), 2) << "9 - 5 + 3 free";
    EXPECT_EQ(save(*civilization), before);

    // Plays the forecast through in the order food, consumption, resources and arrives at the same
    // corruption.
    civilization->produceFood();
    civilization->payConsumption();
    civilization->produceResources();
    EXPECT_EQ(civilization->getCorruption(), 2);
}

TEST_F(CivilizationGoodsTest, ForecastsKnowOfPactsAndOfABankThatRunsShort) {
    building(Card::ID_BRONZE, 2, 5);
    EXPECT_EQ(civilization->getFutureCorruption(), 0) << "13 - 4 free";
    // One more resource takes one more token, so 8 instead of 9 stay free, and that is enough for
    // corruption.
    civilization->addMyPactCard(card<PactCard>(Card::ID_INTERNATIONAL_TRADE_AGREEMENT), 1, true);
    EXPECT_EQ(civilization->getStorageProduced(), 5);
    EXPECT_EQ(civilization->getFutureCorruption(), 2);

    building(Card::ID_AGRICULTURE, 3);
    building(Card::ID_BRONZE, 2, 17);
    setPopulation(5); // eats 3
    EXPECT_EQ(civilization->getMissingFood(), 2) << "one token is left for the harvest";
    // The single token makes one food, goes back to the bank when it is eaten and then serves a
    // mine, so one more token is out at the end.
    EXPECT_EQ(civilization->getStorageProduced(), 1);
}

} // namespace
} // namespace zelvane::civ
