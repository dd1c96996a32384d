/*
 * Checks what a civilization produces in culture and science from the cards before it: staffed
 * buildings, wonders, leaders, a government and pacts. The tests lay out a position with the
 * fixture's helpers and then ask for the total, with no recount step in between. GoogleTest builds
 * a fresh fixture for each test, so the sums start from the opening cards, whose single laboratory
 * worker already gives 1 science. The tourism test uses a match of three instead, because its pact
 * pays for wonders that belong to another player.
 */
#include "game/player/CivilizationFixture.h"
#include "game/player/LeaderEffects.h"
#include "game/TestMatch.h"

namespace zelvane::civ {
namespace {

class CivilizationScienceTest : public CivilizationFixture {};

TEST_F(CivilizationScienceTest, CultureOfBuildings) {
    // Yield goes by workers, not by cards: two at the Printing Press with 1 culture each and one
    // at Drama with 2 make 4.
    civilization->addBuildingTechCard(card(Card::ID_PRINTING_PRESS), 2);
    civilization->addBuildingTechCard(card(Card::ID_DRAMA), 1);

    EXPECT_EQ(civilization->getCultureProduction(), 2 * 1 + 2);
}

TEST_F(CivilizationScienceTest, WondersGiveCultureWhileTheyAreNotObsolete) {
    CivTechCard& basilica = addBuiltWonder(Card::ID_ST_PETERS_BASILICA);
    CivTechCard& pyramids = addBuiltWonder(Card::ID_PYRAMIDS);
    CivTechCard& kremlin = addBuiltWonder(Card::ID_KREMLIN);
    EXPECT_EQ(civilization->getCultureProduction(), 2 + 0 + 3);

    // One completed stage makes the Kremlin unfinished again, so its 3 culture drop out although
    // the card stays in play.
    kremlin.setStagesCompleted(1);
    EXPECT_EQ(civilization->getCultureProduction(), 2);

    // An obsolete wonder gives a flat 2 in place of its own figure: the Pyramids rise from 0 to 2
    // and the Kremlin, finished again, falls from 3 to 2. The Basilica's own figure is 2 as well,
    // so making it obsolete below leaves the total at 6.
    pyramids.setObsolete(true);
    kremlin.setStagesCompleted(3);
    kremlin.setObsolete(true);
    EXPECT_EQ(civilization->getCultureProduction(), 2 + 2 + 2);
    basilica.setObsolete(true);
    EXPECT_EQ(civilization->getCultureProduction(), 2 + 2 + 2);
}

TEST_F(CivilizationScienceTest, LeadersGiveCultureForWhatTheyLike) {
    civilization->addMilitaryTechCard(card(Card::ID_KNIGHTS), 3);
    civilization->addUnit(card<TechCard>(Card::ID_WARRIOR));
    civilization->addUnit(card<TechCard>(Card::ID_WARRIOR));
    civilization->addBuildingTechCard(card(Card::ID_THEOLOGY), 2);
    civilization->addBuildingTechCard(card(Card::ID_JOURNALISM), 3);
    civilization->addBuildingTechCard(card(Card::ID_DRAMA), 0);
    civilization->addBuildingTechCard(card(Card::ID_OPERA), 1);
    civilization->addBuildingTechCard(card(Card::ID_SCIENTIFIC_METHOD), 2);
    civilization->addColonyCard(card(Card::ID_STRATEGIC_TERRITORY), false);
    addBuiltWonder(Card::ID_HANGING_GARDENS);
    // Measured before any leader is in play, so the loop checks just the leader's share and does
    // not depend on what the buildings, units and wonder yield themselves.
    const int without = civilization->getCultureProduction();

    for (const auto& [leader, culture] : {std::pair{Card::ID_LEADER_BARD, 2},
                                          {Card::ID_LEADER_HORSELORD, 3},
                                          {Card::ID_LEADER_SCULPTOR, 2 * 2 + 1 + 2},
                                          {Card::ID_LEADER_CAPTAIN, 2},
                                          {Card::ID_LEADER_COMPOSER, 1},
                                          {Card::ID_LEADER_PLAYWRIGHT, 3 + 2},
                                          {Card::ID_LEADER_SINGER, 3},
                                          {Card::ID_LEADER_PACIFIST, 2},
                                          {Card::ID_LEADER_PROGRAMMER, 4},
                                          {Card::ID_LEADER_CONQUEROR, 0}}) {
        SCOPED_TRACE(leader);
        // The new leader displaces the previous one. If an earlier bonus lingered, the next sum
        // would be too high, since the baseline stays the same. The conqueror, with 0, shows that
        // a leader may add no culture.
        setLeader(leader);
        EXPECT_EQ(civilization->getCultureProduction(), without + culture);
    }

    // The Basilica doubles the sculptor's share from 7 to 14. The yield is asked for by leader id,
    // which works even though the conqueror from the last pass of the loop is the one in play.
    addBuiltWonder(Card::ID_ST_PETERS_BASILICA);
    EXPECT_EQ(LeaderEffects::getYield(Card::ID_LEADER_SCULPTOR, Stat::CULTURE, *civilization), 14);
}

TEST_F(CivilizationScienceTest, GovernmentsAndPactsGiveCulture) {
    civilization->setGovernment(card(Card::ID_DEMOCRACY));
    civilization->addMyPactCard(card<PactCard>(Card::ID_PEACE_TREATY), 1, true);
    civilization->addPactCard(card<PactCard>(Card::ID_LOSS_OF_SOVEREIGNTY), 2, true);
    civilization->addPactCard(card<PactCard>(Card::ID_PROMISE_OF_MILITARY_PROTECTION), 3, false);

    // Cards can also cost culture: the sum is 2 + 1 + 2 - 1 = 4.
    EXPECT_EQ(civilization->getCultureProduction(), 2 + 1 + 2 - 1);
}

TEST(InternationalTourismTest, PaysForTheFinishedWondersOfThePartner) {
    const TestMatch match(3);
    const auto pact = dynamic_cast<PactCard*>(TestMatch::card(Card::ID_INTERNATIONAL_TOURISM));
    match.civilization(0)->addPact(pact, 0, true, match.civilization(2), 2);
    // The wonders arrive after the pact is signed and still count. The Pyramids and the Colossus
    // are finished, the Internet with one stage is not, so the pact pays 2 to player 0. Player 1,
    // outside the pact, gets nothing.
    match.civilization(2)->addWonderCard(TestMatch::card(Card::ID_PYRAMIDS), 3);
    match.civilization(2)->addWonderCard(TestMatch::card(Card::ID_COLOSSUS), 2);
    match.civilization(2)->addWonderCard(TestMatch::card(Card::ID_INTERNET), 1);

    EXPECT_EQ(match.civilization(0)->getCultureProduction(), 2);
    EXPECT_EQ(match.civilization(2)->getCultureProduction(), 1) << "of the Colossus alone";
    EXPECT_EQ(match.civilization(1)->getCultureProduction(), 0);
}

TEST_F(CivilizationScienceTest, SomeLeadersChangeScience) {
    civilization->addBuildingTechCard(card(Card::ID_SCIENTIFIC_METHOD), 2);
    addBuiltWonder(Card::ID_UNIVERSITAS_CAROLINA);
    // The starting laboratory gives 1, two workers at Scientific Method give 6 and the wonder
    // gives 2, which makes the 9 used below.
    EXPECT_EQ(civilization->getScienceProduction(), 1 + 6 + 2);

    setLeader(Card::ID_LEADER_ASTRONOMER);
    EXPECT_EQ(civilization->getScienceProduction(), 9 + 2);

    // Counted from 9 and not from 11, because the astronomer's 2 leave with him. The programmer,
    // who adds culture in the leader test, costs science here.
    setLeader(Card::ID_LEADER_PROGRAMMER);
    EXPECT_EQ(civilization->getScienceProduction(), 9 - 2);
}

TEST_F(CivilizationScienceTest, BestLaboratoryOrLibrary) {
    const auto getScienceOfInventor = [this] {
        return LeaderEffects::getYield(Card::ID_LEADER_INVENTOR, Stat::SCIENCE, *civilization);
    };
    EXPECT_EQ(getScienceOfInventor(), 0) << "the first laboratory is no help to a leader";

    // Computers belong to a later era than the Printing Press, but nobody works there, so the
    // leader's yield follows the staffed library and is 1 instead of 3.
    civilization->addBuildingTechCard(card(Card::ID_COMPUTERS), 0);
    civilization->addBuildingTechCard(card(Card::ID_PRINTING_PRESS), 1);
    EXPECT_EQ(getScienceOfInventor(), 1);
    EXPECT_EQ(civilization->getBestLabOrLibrary()->getCardId(), Card::ID_PRINTING_PRESS);

    civilization->addBuildingTechCard(card(Card::ID_ALCHEMY), 1);
    EXPECT_EQ(civilization->getBestLabOrLibrary()->getCardId(), Card::ID_ALCHEMY);
}

TEST_F(CivilizationScienceTest, OnlyTheFirstBestBuildingMayBeEmpty) {
    civilization->getBuildingTechByCardId(Card::ID_BRONZE)->setWorkers(0);
    // Coal without workers must not raise the era, so the result stays at the 0 of Bronze even
    // though Bronze has just been emptied too. With no theater card at all there is no such
    // fallback, and the getter returns null.
    civilization->addBuildingTechCard(card(Card::ID_COAL), 0);
    EXPECT_EQ(civilization->getBestMineEra(), 0);
    EXPECT_EQ(civilization->getBestTheater(), nullptr);

    civilization->getBuildingTechByCardId(Card::ID_COAL)->setWorkers(1);
    EXPECT_EQ(civilization->getBestMine()->getCardId(), Card::ID_COAL);
}

} // namespace
} // namespace zelvane::civ
