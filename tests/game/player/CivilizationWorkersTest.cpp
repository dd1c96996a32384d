/*
 * Checks everything that counts or moves people: upgrades, dismissals, sacrifices, the price of a
 * new worker, and the levels and stages that depend on them. People pass between the population,
 * the free workers and the cards, and the tests compare both ends of such a move. Prices are
 * worked out from the population, so setPopulation overwrites the counted figure directly. That
 * lasts until the next recount, which derives it from the cards again.
 */
#include "game/component/ActionCard.h"
#include "game/player/CivilizationFixture.h"

namespace zelvane::civ {
namespace {

class CivilizationWorkersTest : public CivilizationFixture {
protected:
    void setPopulation(int people) { civilization->getStatsCounted().setPopulation(people); }
};

TEST_F(CivilizationWorkersTest, UpgradeMovesOneWorkerBetweenTwoEras) {
    civilization->addBuildingTechCard(card(Card::ID_IRRIGATION), 0);
    civilization->addBuildingTechCard(card(Card::ID_SELECTIVE_BREEDING), 1);

    // Agriculture starts with two workers. One of them moves to Irrigation, the next farm, and
    // does not skip to Selective Breeding, so the total stays at three.
    civilization->upgradeBuilding(card<TechCard>(Card::ID_AGRICULTURE), 1);
    EXPECT_EQ(civilization->getBuildingTechByCardId(Card::ID_AGRICULTURE)->getWorkers(), 1);
    EXPECT_EQ(civilization->getBuildingTechByCardId(Card::ID_IRRIGATION)->getWorkers(), 1);
    EXPECT_EQ(civilization->getBuildingTechByCardId(Card::ID_SELECTIVE_BREEDING)->getWorkers(), 1);
}

TEST_F(CivilizationWorkersTest, DismissedPeopleBecomeFreeWorkers) {
    // Any copy of the card finds the technology.
    const int warrior = 20000 + Card::ID_WARRIOR;
    EXPECT_TRUE(civilization->destroyUnit(warrior));
    EXPECT_EQ(stats().getFreeWorkers(), 2);
    // Strength is recounted as part of the dismissal, with no separate call.
    EXPECT_EQ(counted().getAttack(), 0);

    // The technology stays in play without units, so it is found but has nobody to give, and the
    // free workers must not rise again.
    EXPECT_FALSE(civilization->destroyUnit(warrior)) << "no unit left";
    EXPECT_FALSE(civilization->destroyBuilding(warrior)) << "not a building";
    EXPECT_EQ(stats().getFreeWorkers(), 2);
}

TEST_F(CivilizationWorkersTest, SacrificesTakeNoMoreUnitsThanThereAre) {
    civilization->addMilitaryTechCard(card(Card::ID_KNIGHTS), 3);
    const CivTechCard* knights = civilization->getMilitaryTechByCardId(Card::ID_KNIGHTS);
    // The units left carry over from one pass to the next: 3 - 2 leaves 1, a negative count
    // changes nothing, and 7 takes the last one without going below 0.
    for (const auto& [count, left] : {std::pair(2, 1), std::pair(-5, 1), std::pair(7, 0)}) {
        civilization->sacrificeUnits(knights->getCard()->getId(), count);
        EXPECT_EQ(knights->getUnits(), left) << count;
    }
}

TEST_F(CivilizationWorkersTest, NewWorkersComeFromThePopulationOnly) {
    setPopulation(0);
    // With nobody left in the population this does nothing, and the starting free worker remains
    // the only one.
    civilization->addFreeWorker();
    EXPECT_EQ(stats().getFreeWorkers(), 1);

    civilization->sacrificeFreeWorkers(3);
    EXPECT_EQ(stats().getFreeWorkers(), 0);
    // Asking for three takes the one there is. The 19 is the starting 18 plus the returned worker:
    // the 0 set by hand is gone, because the population has been counted anew.
    EXPECT_EQ(counted().getPopulation(), 19);
}

TEST_F(CivilizationWorkersTest, WorkersCostMoreAsThePopulationShrinks) {
    struct Case {
        int population, cost, higherCost;
    };
    // The higher cost is the price of the worker after the next one, so it equals the cost with
    // one person fewer: at 18 it is the 2 of 17, and at 1 it is the 0 of an empty population.
    for (const auto [population, cost, higherCost] :
         {Case{18, 2, 2}, Case{17, 2, 3}, Case{13, 3, 4}, Case{9, 4, 5}, Case{5, 5, 7}, Case{1, 7, 0},
          Case{0, 0, 0}}) {
        setPopulation(population);
        EXPECT_EQ(civilization->getFreeWorkerCost(), cost) << population;
        EXPECT_EQ(civilization->getHigherFreeWorkerCost(), higherCost) << population;
    }
    EXPECT_EQ(civilization->getFreeWorkerCost(Civilization::MARSHALS_PRICE), 0)
        << "no discount makes a price negative";
}

TEST_F(CivilizationWorkersTest, OceanLinerPaysForTheFirstWorkerOfARound) {
    setPopulation(5);
    setLeader(Card::ID_LEADER_STEWARD);
    civilization->addWonderCard(card(Card::ID_OCEAN_LINER_SERVICE), 5);
    // The leader's discount lowers the price from 5 to 4, but for the first worker of a round the
    // wonder covers it all. The counter tells the two cases apart, and clearRoundBonuses sets it
    // back to 0.
    EXPECT_EQ(civilization->getFreeWorkerCost(), 0);
    civilization->setFreeWorkersCounter(1);
    EXPECT_EQ(civilization->getFreeWorkerCost(), 4);
}

TEST_F(CivilizationWorkersTest, WonderStages) {
    EXPECT_EQ(civilization->getStagesCost(1, nullptr), 0) << "nothing is being built";
    civilization->addWonderCard(card(Card::ID_EIFFEL_TOWER), 1);
    EXPECT_EQ(civilization->getStagesCost(2, nullptr), 10);
    EXPECT_EQ(civilization->getStagesCost(1, card<ActionCard>(Card::ID_ENGINEERING_GENIUS)), 5);

    EXPECT_EQ(civilization->getStagesCivilActionCost(3), 3);
    civilization->addCivicTechCard(card(Card::ID_ARCHITECTURE));
    // Without the civic every stage takes one action. With Architecture one action covers up to
    // three stages and a started group counts in full, so 3 stages cost 1 and 4 cost 2.
    EXPECT_EQ(civilization->getStagesCivilActionCost(3), 1);
    EXPECT_EQ(civilization->getStagesCivilActionCost(4), 2);
}

TEST_F(CivilizationWorkersTest, LevelsWeighErasWithPeople) {
    civilization->addBuildingTechCard(card(Card::ID_COMPUTERS), 2);
    civilization->addBuildingTechCard(card(Card::ID_JOURNALISM), 1);
    civilization->addBuildingTechCard(card(Card::ID_TEAM_SPORTS), 0);
    civilization->addMilitaryTechCard(card(Card::ID_KNIGHTS), 3);
    civilization->addCivicTechCard(card(Card::ID_SATELLITES));

    EXPECT_EQ(civilization->getUrbanWorkersAndLevels(), 8);
    // Era times workers: two at Computers of era 3 and one at Journalism of era 2 make 6 + 2. The
    // starting laboratory adds 0 because its era is 0.
    EXPECT_EQ(civilization->getLevelSumForLabsAndLibraries(), 8);
    EXPECT_EQ(civilization->getLevelSumForTheatersAndLibraries(), 2);
    EXPECT_EQ(civilization->getUnitsLevels(), 3);
    // Nobody works at Team Sports, yet its era counts here.
    EXPECT_EQ(civilization->getArenasLevels(), 2);
    // Each technology counts once with its era, however many people work there.
    EXPECT_EQ(civilization->getLevelSumForTechnologies(), 3 + 2 + 2 + 1 + 3);
    EXPECT_EQ(civilization->getTechnologiesNumber(3), 2);
    civilization->setGovernment(card(Card::ID_DEMOCRACY));
    // The government counts as a technology as well.
    EXPECT_EQ(civilization->getTechnologiesNumber(3), 3);
    // Six people work at the start, the Warrior among them; two, one and three more make 12. The
    // free worker is left out.
    EXPECT_EQ(civilization->getWorkersNumber(true), 12);
}

TEST_F(CivilizationWorkersTest, OnlyTheFirstBuildingOfATypeCountsWithoutWorkers) {
    civilization->addBuildingTechCard(card(Card::ID_SCIENTIFIC_METHOD), 0);
    EXPECT_EQ(civilization->getMaxBuildingEra(Card::TYPE_LAB), 0);
    // Looks at the cards alone, so the empty laboratory already counts; the building era above
    // waits for its first worker.
    EXPECT_EQ(civilization->getMaxTechEra(Card::TYPE_LAB), 2);
    civilization->getBuildingTechByCardId(Card::ID_SCIENTIFIC_METHOD)->setWorkers(1);
    EXPECT_EQ(civilization->getMaxBuildingEra(Card::TYPE_LAB), 2);
}

TEST_F(CivilizationWorkersTest, StorageBonusOfCivicsColoniesAndEvents) {
    civilization->addCivicTechCard(card(Card::ID_CIVIL_SERVICE));
    civilization->addColonyCard(card(Card::ID_DEVELOPED_TERRITORY), false);
    civilization->addColonyCard(card(Card::ID_WEALTHY_TERRITORY_2), false);
    // Bonuses from events are kept with the stats and not on a card, so they have to be added to
    // what civics and colonies give.
    stats().addStat({Stat::STORAGE_BONUS, 2});
    EXPECT_EQ(civilization->getStorageBonus(), 3 + 1 + 3 + 2);
}

} // namespace
} // namespace zelvane::civ
