/*
 * Checks what a civilization counts from its cards: happy faces, people, actions, hand limits and
 * the culture paid by impact events. The cards set the situation, recountStats turns them into the
 * counted values, and the getters are compared with these. Some tests write counted values
 * directly and must then read them before anything is counted again. The last test uses a whole
 * match, because its result depends on the other players.
 */
#include "game/player/CivilizationFixture.h"
#include "game/TestMatch.h"

namespace zelvane::civ {
namespace {

class CivilizationPopulationTest : public CivilizationFixture {};

TEST_F(CivilizationPopulationTest, BasilicaDoublesHappyFacesButNotUnhappyOnes) {
    civilization->addBuildingTechCard(card(Card::ID_TEAM_SPORTS), 1);
    addBuiltWonder(Card::ID_KREMLIN);
    addBuiltWonder(Card::ID_ST_PETERS_BASILICA);
    civilization->recountStats();
    // Team sports give 3, the Kremlin takes 2, and the basilica adds 3 more for the happy faces
    // alone. Doubling the sum of 1 would give 2 instead of 4.
    EXPECT_EQ(counted().getHappy(), 3 - 2 + 3);

    civilization->destroyBuildingTech(Card::ID_TEAM_SPORTS);
    civilization->destroyWonderBuilding(civilization->getWonderByCardId(Card::ID_KREMLIN));
    // With all happy cards gone only an unhappy face is left, and it counts once, not twice.
    civilization->setGovernment(card(Card::ID_COMMUNISM));
    civilization->recountStats();
    EXPECT_EQ(counted().getHappy(), -1);
}

TEST_F(CivilizationPopulationTest, EverybodyWhoCanMakesPeopleHappy) {
    // The card is held from the start but gives no face until somebody works there.
    civilization->getBuildingTechByCardId(Card::ID_RELIGION)->setWorkers(1);
    addBuiltWonder(Card::ID_GREAT_WALL);
    setLeader(Card::ID_LEADER_SINGER);
    civilization->setGovernment(card(Card::ID_THEOCRACY));
    // Stays the last change, since no recountStats follows: the values have to be up to date once
    // the colony is added.
    civilization->addColonyCard(card(Card::ID_HISTORIC_TERRITORY_2), false);

    EXPECT_EQ(counted().getHappy(), 1 + 1 + 2 + 2 + 2);
}

TEST_F(CivilizationPopulationTest, OnlyFreeWorkersCanBeDiscontent) {
    // Five people left ask for 5 happy faces, and 2 are there, so up to 3 workers are discontent.
    // With fewer free workers their number is the limit: 1 free gives 1.
    civilization->getStatsCounted().setPopulation(5);
    civilization->getStatsCounted().addStat({Stat::HAPPY, 2});
    for (const auto& [freeWorkers, discontent] : {std::pair{0, 0}, {1, 1}, {5, 3}}) {
        stats().setFreeWorkers(freeWorkers);
        EXPECT_EQ(civilization->getDiscontentWorkers(), discontent) << freeWorkers;
    }
}

TEST_F(CivilizationPopulationTest, NinePeopleInPlayWithoutHappyFaces) {
    // Two more miners than at the start, who come out of the people not yet in play, so 18 falls
    // to 16.
    civilization->getBuildingTechByCardId(Card::ID_BRONZE)->setWorkers(4);
    civilization->recountStats();
    ASSERT_EQ(counted().getPopulation(), 16);

    EXPECT_EQ(civilization->getDiscontentWorkers(), 1);
    EXPECT_EQ(civilization->getConsumption(), 1);
}

TEST_F(CivilizationPopulationTest, ColoniesBringPeopleButThePoolIsNeverNegative) {
    // This colony brings no people and the number stays at 18. The next one adds 3.
    civilization->addColonyCard(card(Card::ID_STRATEGIC_TERRITORY), false);
    EXPECT_EQ(counted().getPopulation(), 18);
    civilization->addColonyCard(card(Card::ID_INHABITED_TERRITORY_2), false);
    EXPECT_EQ(counted().getPopulation(), 21);

    // Free workers are people in play and are taken off the number left. 40 are more than there
    // are, so the result stops at 0.
    stats().setFreeWorkers(40);
    civilization->recountPopulation();
    EXPECT_EQ(counted().getPopulation(), 0);
}

TEST_F(CivilizationPopulationTest, ActionsOfATurn) {
    struct Case {
        const char* name;
        int leader, government, civic, civilActions, militaryActions;
    };
    // Despotism alone gives 4 civil and 2 military actions. The lawgiver makes it 5 and 2: he adds
    // a civil action, and his higher unit prices do not lower the military ones.
    for (const Case& turn : {
             Case{"lawgiver's dearer units take no action", Card::ID_LEADER_LAWGIVER, Card::ID_DESPOTISM, 0,
                  5, 2},
             Case{"general and strategy", Card::ID_LEADER_STRATEGIST, Card::ID_MONARCHY, Card::ID_STRATEGY, 5,
                  6},
             Case{"laws", Card::ID_LEADER_REVOLUTIONARY, Card::ID_REPUBLIC, Card::ID_CIVIL_SERVICE, 9, 3},
         }) {
        SCOPED_TRACE(turn.name);
        setLeader(turn.leader);
        civilization->setGovernment(card(turn.government));
        // Takes away the civic technology of the row before, whose actions would otherwise be
        // counted again.
        civilization->getCivicTechsRef().clear();
        if (turn.civic)
            civilization->addCivicTechCard(card(turn.civic));
        civilization->recountStats();
        EXPECT_EQ(counted().getCivilActions(), turn.civilActions);
        EXPECT_EQ(counted().getMilitaryActions(), turn.militaryActions);
    }
}

TEST_F(CivilizationPopulationTest, ObsoleteKremlinKeepsItsMilitaryAction) {
    CivTechCard& kremlin = addBuiltWonder(Card::ID_KREMLIN);
    civilization->recountStats();
    EXPECT_EQ(counted().getCivilActions(), 5);
    EXPECT_EQ(counted().getMilitaryActions(), 3);

    // The wonder loses its civil action, 5 to 4, but the military count stays at 3, one above
    // despotism's own 2. The new state shows only after another count.
    kremlin.setObsolete(true);
    civilization->recountStats();
    EXPECT_EQ(counted().getCivilActions(), 4);
    EXPECT_EQ(counted().getMilitaryActions(), 3);
}

TEST_F(CivilizationPopulationTest, HandLimitsFollowActionsAndTheLibrary) {
    CivTechCard& library = addBuiltWonder(Card::ID_LIBRARY_OF_ALEXANDRIA);
    civilization->addMyPactCard(card<PactCard>(Card::ID_OPEN_BORDER_AGREEMENT), 1, true);
    civilization->recountStats();
    // Four civil actions and one card for the library. The military limit is 2 actions, 1 from the
    // pact and 1 for the library.
    EXPECT_EQ(civilization->getMaxCivilCards(), 5);
    EXPECT_EQ(civilization->getMaxMilitaryCards(), 2 + 1 + 1);

    // Lowers both limits by one without a new count, so the library is looked up at each call and
    // is not part of the counted values. The argument true asks for the civil hand.
    library.setObsolete(true);
    EXPECT_EQ(civilization->getMaxHandSize(true), 4);
    EXPECT_EQ(civilization->getMaxHandSize(false), 3);
}

TEST_F(CivilizationPopulationTest, CultureFromImpactEvents) {
    civilization->addBuildingTechCard(card(Card::ID_TEAM_SPORTS), 4);
    civilization->addMilitaryTechCard(card(Card::ID_CAVALRYMEN), 2);
    civilization->addCivicTechCard(card(Card::ID_MILITARY_THEORY));
    civilization->setGovernment(card(Card::ID_REPUBLIC));
    civilization->addWonderCard(card(Card::ID_PYRAMIDS), 0);
    addBuiltWonder(Card::ID_KREMLIN);
    civilization->addColonyCard(card(Card::ID_STRATEGIC_TERRITORY), false);
    // Four workers in team sports give 12 faces, less 2 for the Kremlin. The happiness event below
    // depends on this number.
    ASSERT_EQ(counted().getHappy(), 10);

    // Ten happy faces pay 16, as much as eight would at 2 each, so the reward is capped. A card
    // that is no impact event pays 0.
    for (const auto& [event, culture] : {std::pair{Card::ID_IMPACT_OF_AGRICULTURE, 2},
                                         {Card::ID_IMPACT_OF_ARCHITECTURE, 8},
                                         {Card::ID_IMPACT_OF_COLONIES, 4},
                                         {Card::ID_IMPACT_OF_COMPETITION, 2 + 4},
                                         {Card::ID_IMPACT_OF_GOVERNMENT, 2 * 8 + 6},
                                         {Card::ID_IMPACT_OF_HAPPINESS, 16},
                                         {Card::ID_IMPACT_OF_INDUSTRY, 2},
                                         {Card::ID_IMPACT_OF_POPULATION, 2 * (13 - 10)},
                                         {Card::ID_IMPACT_OF_PROGRESS, 2 * (3 + 2)},
                                         {Card::ID_IMPACT_OF_TECHNOLOGY, 4},
                                         {Card::ID_IMPACT_OF_WONDERS, 5 + 3},
                                         {Card::ID_NO_EVENT, 0}})
        EXPECT_EQ(civilization->getPointsFromImpact(event), culture) << event;
}

TEST(ImpactOfScienceTest, PaysByThePlaceOfThePlayerOnTurn) {
    const TestMatch match(3);
    const Civilization* onTurn = match->getCurrentPlayer()->getCivilization();
    // The other two seats, counted on from the player on turn and round the table: from seat 2
    // they are 0 and 1.
    const int others[] = {(match->getCurrentPlayerPos() + 1) % 3, (match->getCurrentPlayerPos() + 2) % 3};
    // Nobody is ahead in science yet, so the player on turn is paid as the first. Each rival who
    // is then raised to 5 pushes him down one place, to 7 and to 0.
    EXPECT_EQ(onTurn->getPointsFromImpact(Card::ID_IMPACT_OF_SCIENCE), 14);
    match.civilization(others[0])->getStats().setScience(5);
    EXPECT_EQ(onTurn->getPointsFromImpact(Card::ID_IMPACT_OF_SCIENCE), 7);
    match.civilization(others[1])->getStats().setScience(5);
    EXPECT_EQ(onTurn->getPointsFromImpact(Card::ID_IMPACT_OF_SCIENCE), 0);
}

} // namespace
} // namespace zelvane::civ
