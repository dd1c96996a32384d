/*
 * Checks the opening position of a civilization and what production, a new round and a new turn do
 * to it. Two sets of figures take part: counted() holds what the cards add up to, such as income
 * and capacity, and stats() holds what is available right now. The opening numbers checked first
 * are the base for the sums in the other tests.
 */
#include "game/player/CivilizationFixture.h"
#include "game/player/Hand.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::Pair;

class CivilizationTest : public CivilizationFixture {};

TEST_F(CivilizationTest, BeginsWithTheStartingCardsAndFigures) {
    const auto people = [](const Civilization::TechList& techs) {
        std::vector<std::pair<int, int>> result;
        for (const auto& tech : techs)
            result.emplace_back(tech->getCard()->getCardId(), tech->getWorkers());
        return result;
    };
    // ElementsAre also checks the order, so the starting cards must come in exactly this sequence,
    // including Religion with no workers.
    EXPECT_THAT(people(civilization->getBuildingTechs()),
                ElementsAre(Pair(Card::ID_AGRICULTURE, 2), Pair(Card::ID_BRONZE, 2),
                            Pair(Card::ID_PHILOSOPHY, 1), Pair(Card::ID_RELIGION, 0)));
    EXPECT_THAT(people(civilization->getMilitaryTechs()), ElementsAre(Pair(Card::ID_WARRIOR, 1)));
    EXPECT_EQ(civilization->getGovernment()->getCardId(), Card::ID_DESPOTISM);

    EXPECT_EQ(counted().getFood(), 2);
    EXPECT_EQ(counted().getResource(), 2);
    EXPECT_EQ(counted().getAttack(), 1);
    EXPECT_EQ(counted().getHappy(), 0);
    EXPECT_EQ(counted().getCulture(), 0);
    EXPECT_EQ(counted().getScience(), 1);
    EXPECT_EQ(counted().getCivilActions(), 4);
    EXPECT_EQ(counted().getMilitaryActions(), 2);
    EXPECT_EQ(counted().getPopulation(), 18);
    // Both are 18 at the start, but the second one shrinks as goods are stored while the first is
    // the capacity.
    EXPECT_EQ(counted().getStorage(), 18);
    EXPECT_EQ(stats().getStorage(), 18);
    EXPECT_EQ(stats().getFreeWorkers(), 1);
}

TEST_F(CivilizationTest, StrongerStartPutsMorePeopleToWork) {
    civilization->nightmareMode();

    // Population falls by just 1, which matches the additional free worker. The new workers at the
    // temple and the mine come on top and are not taken from the 18.
    EXPECT_EQ(stats().getFreeWorkers(), 2);
    EXPECT_EQ(counted().getPopulation(), 17);
    EXPECT_EQ(civilization->getReligionWorkers(), 1);
    EXPECT_EQ(civilization->getMineWorkers(), 3);
}

TEST_F(CivilizationTest, ProductionFillsTheStores) {
    civilization->doProduction();

    EXPECT_EQ(civilization->getFood(), 2);
    EXPECT_EQ(civilization->getResources(), 2);
    EXPECT_EQ(stats().getScience(), 1);
    // Food and resources share one storage: 2 + 2 goods take 4 of the 18 places.
    EXPECT_EQ(stats().getStorage(), 14);
}

TEST_F(CivilizationTest, NewRoundClearsWhatLastedOneRound) {
    // Every value differs from the one expected afterwards, so a field that was not reset shows
    // up.
    civilization->setFreeWorkersCounter(2);
    civilization->setResourcePool(5);
    civilization->setMustDiscardCards(false);
    stats().setPatriotismMilitaryActions(3);

    civilization->clearRoundBonuses(true);
    EXPECT_EQ(civilization->getFreeWorkersCounter(), 0);
    EXPECT_EQ(civilization->getResourcePool(), 0);
    EXPECT_EQ(stats().getPatriotismMilitaryActions(), 0);
    EXPECT_TRUE(civilization->getMustDiscardCards());

    // Clearing the round is also when this leader's resource is handed out, so the pool ends at 1
    // and not at 0.
    setLeader(Card::ID_LEADER_BARD);
    civilization->clearRoundBonuses(true);
    EXPECT_EQ(civilization->getResourcePool(), 1);
}

TEST_F(CivilizationTest, ActionsComeBackWithTheTurn) {
    civilization->setPactUsed(true);
    // The 3 passed in comes off the 4 civil actions and leaves 1; both military actions return in
    // full.
    civilization->resetActions(3);

    EXPECT_EQ(stats().getFreeCivilActions(), 1);
    EXPECT_EQ(stats().getFreeMilitaryActions(), 2);
    EXPECT_FALSE(civilization->getPactUsed());
}

} // namespace
} // namespace zelvane::civ
