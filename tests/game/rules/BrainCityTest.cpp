// Workers, buildings, units and wonders.
#include "game/rules/CityMatch.h"

namespace zelvane::civ {
namespace {

// Each move is tried in the wrong phase, then in the other player's turn, and at last at the right
// time, when the same call must succeed.
TEST(BrainCityTest, TheCityIsAtWorkInTheOwnMainPhaseOnly) {
    struct Move {
        const char* what;
        // A plain function pointer, so the lambdas in the table can't capture anything and get the
        // match through their arguments.
        bool (*make)(Brain&, Player*);
    };
    // Being constexpr, it can be used inside those lambdas without a capture.
    constexpr auto card = CityMatch::card<TechCard>;
    for (const Move& move : {
             Move{"new worker", [](Brain&brain, Player*me) { return brain.addFreeWorker(me); }},
             {"building",
              [](Brain&brain, Player*me) { return brain.addBuilding(me, nullptr, card(Card::ID_BRONZE)); }},
             {"better building",
              [](Brain&brain, Player*me) {
                  return brain.upgradeBuilding(me, nullptr, card(Card::ID_BRONZE), 1);
              }},
             {"demolition",
              [](Brain&brain, Player*me) { return brain.destroyBuilding(me, card(Card::ID_BRONZE)); }},
             {"unit", [](Brain&brain, Player*me) { return brain.addUnit(me, card(Card::ID_WARRIOR)); }},
             {"better unit",
              [](Brain&brain, Player*me) { return brain.upgradeUnit(me, card(Card::ID_WARRIOR), 1); }},
             {"disbanding",
              [](Brain&brain, Player*me) { return brain.destroyUnit(me, card(Card::ID_WARRIOR)); }},
             {"wonder", [](Brain&brain, Player*me) { return brain.buildWonderStages(me, nullptr, 1); }},
         }) {
        SCOPED_TRACE(move.what);
        // A new match for every move, since the last attempt really changes the city.
        const CityMatch match;
        // Iron and swordsmen are known but have no workers, which gives the two upgrades a target.
        // The unstarted Pyramids serve the wonder move.
        match.me()->addBuildingTechCard(card(Card::ID_IRON), 0);
        match.me()->addMilitaryTechCard(card(Card::ID_SWORDSMEN), 0);
        match.me()->addWonderCard(TestMatch::card(Card::ID_PYRAMIDS), 0);
        // Makes the move and doesn't merely ask whether it is possible. Success gives the empty
        // code 0, a refusal the match's error.
        const auto refusal = [&] {
            return move.make(*match.brain(), match.player(0)) ? Error::Code() : match.error();
        };
        match->setPhase(Match::POLITICAL_PHASE);
        EXPECT_EQ(refusal(), Error::BAD_PHASE);
        match->setPhase(Match::MAIN_PHASE);
        match->setTurnOwner(match.player(1)->getId());
        EXPECT_EQ(refusal(), Error::NOT_THIS_PLAYER_TURN);
        match->setTurnOwner(match.player(0)->getId());
        // Neither refusal may leave a trace in the record of moves.
        EXPECT_EQ(match.recordedMoves, 0);
        EXPECT_EQ(refusal(), 0);
        EXPECT_EQ(match.recordedMoves, 1);
    }
}

// ---- Workers ----

TEST(BrainCityTest, AWorkerCostsFoodAndACivilAction) {
    const CityMatch match;
    const int workers = match.stats().getFreeWorkers();
    const int food = match.me()->getFood();
    // Read before the move, since the price is looked up anew below and needn't be the same once a
    // worker has been added.
    const int cost = match.me()->getFreeWorkerCost();
    ASSERT_TRUE(match.brain()->addFreeWorker(match.player(0)));
    EXPECT_EQ(match.stats().getFreeWorkers(), workers + 1);
    EXPECT_EQ(match.me()->getFood(), food - cost);
    EXPECT_EQ(match.stats().getFreeCivilActions(), 3);
    EXPECT_EQ(match.lastMove().getFoodCost(), cost);

    match.me()->clearFood();
    match.me()->addFood(1);
    EXPECT_FALSE(match.brain()->addFreeWorker(match.player(0)));
    EXPECT_EQ(match.error(), Error::NO_FOOD);
    // With one food in store, missing() reports the rest of the price and not the whole.
    EXPECT_EQ(match.missing(), match.me()->getFreeWorkerCost() - 1);
    EXPECT_FALSE(match.brain()->addFreeWorker(match.player(0), match.hold<ActionCard>(Card::ID_FRUGALITY)))
        << "the card gives food back, but only afterwards";
    match.stats().setFreeCivilActions(0);
    EXPECT_FALSE(match.brain()->canAddFreeWorker(match.player(0)));
    // Food is still too short as well, so this also shows that the civil action is checked before
    // the food.
    EXPECT_EQ(match.error(), Error::NO_FREE_CIVIL_ACTION);
}

TEST(BrainCityTest, TheLinerBringsTheFirstWorkerForNothing) {
    const CityMatch match;
    // Five stages make the liner complete, so its effect applies.
    match.me()->addWonderCard(match.card<Card>(Card::ID_OCEAN_LINER_SERVICE), 5);
    const int food = match.me()->getFood();
    match.stats().setFreeCivilActions(0);
    EXPECT_TRUE(match.brain()->addFreeWorker(match.player(0)));
    EXPECT_EQ(match.me()->getFood(), food);
    // The move is recorded with one civil action even though the player had none and the liner
    // provided it.
    EXPECT_EQ(match.lastMove().getCivilActionsUsed(), 1);
    // The gift covers one worker; the next needs an action of the player's own.
    EXPECT_FALSE(match.brain()->addFreeWorker(match.player(0)));
    EXPECT_EQ(match.error(), Error::NO_FREE_CIVIL_ACTION);
}

// ---- Buildings ----

TEST(BrainCityTest, BuildingIsRefusedForTheFirstReasonThatHolds) {
    const CityMatch match;
    TechCard* philosophy = match.card(Card::ID_PHILOSOPHY);
    auto* site = match.hold<ActionCard>(Card::ID_IDEAL_BUILDING_SITE);
    // Only asks and builds nothing, so the state changes by nothing but the lines between the
    // calls.
    const auto refusal = [&](ActionCard* payingCard = nullptr) {
        return match.brain()->canAddBuilding(match.player(0), payingCard, philosophy) ? Error::Code()
                                                                                      : match.error();
    };
    match.stats().setFreeWorkers(1);
    // The starting point: with everything in order building is allowed, so each refusal below
    // comes from what the test adds.
    EXPECT_EQ(refusal(site), 0);

    // From the last reason to the first.
    match->setMissionId(8);
    // The obstacles pile up and none is removed. Whenever a new one replaces the old error, it is
    // checked earlier: the limit of two laboratories, for instance, still holds when NO_RESOURCE
    // is reported.
    EXPECT_EQ(refusal(), Error::NOT_ALLOWED_IN_THIS_MISSION);
    match.me()->getBuildingTechByCardId(Card::ID_PHILOSOPHY)->setWorkers(2);
    EXPECT_EQ(refusal(), Error::BUILDINGS_LIMIT_REACHED);
    // Leaves exactly one resource, which missing() must subtract from the price.
    match.me()->removeResources(match.me()->getResources() - 1);
    EXPECT_EQ(refusal(), Error::NO_RESOURCE);
    EXPECT_EQ(match.missing(), philosophy->getResourceCost() - 1);
    match.stats().setFreeCivilActions(0);
    EXPECT_EQ(refusal(), Error::NO_FREE_CIVIL_ACTION);
    match.stats().setFreeWorkers(0);
    EXPECT_EQ(refusal(), Error::NO_FREE_WORKER);
    match.me()->getCivilHand()->markAsFresh(*site);
    // The card is passed again because its freshness matters only when it is used to pay. The
    // check comes even before the one for a free worker.
    EXPECT_EQ(refusal(site), Error::FRESH_ACTION_CARD);
    match->setPhase(Match::POLITICAL_PHASE);
    EXPECT_EQ(refusal(), Error::BAD_PHASE);
    match->setRoundNumber(0);
    EXPECT_EQ(refusal(), Error::ROUND_ZERO);
    match->setTurnOwner(match.player(1)->getId());
    EXPECT_EQ(refusal(), Error::NOT_THIS_PLAYER_TURN);
}

TEST(BrainCityTest, BuildsUpgradesAndDemolishesWithOneWorker) {
    const CityMatch match;
    // Known without workers, so it is the next step up from philosophy.
    match.me()->addBuildingTechCard(match.card(Card::ID_ALCHEMY), 0);
    match.stats().setFreeWorkers(1);
    TechCard* philosophy = match.card(Card::ID_PHILOSOPHY);
    CivTechCard* laboratory = match.me()->getBuildingTechByCardId(Card::ID_PHILOSOPHY);
    CivTechCard* better = match.me()->getBuildingTechByCardId(Card::ID_ALCHEMY);
    laboratory->setWorkers(0);
    EXPECT_FALSE(match.brain()->upgradeBuilding(match.player(0), nullptr, philosophy, 1)) << "nobody there";
    EXPECT_FALSE(match.brain()->destroyBuilding(match.player(0), philosophy));
    // An impossible request, as opposed to a move that the rules forbid at the moment, is refused
    // without an error code.
    EXPECT_EQ(match.error(), 0);

    const int resources = match.me()->getResources();
    auto* site = match.hold<ActionCard>(Card::ID_IDEAL_BUILDING_SITE);
    ASSERT_TRUE(match.brain()->addBuilding(match.player(0), site, philosophy));
    EXPECT_EQ(laboratory->getWorkers(), 1);
    EXPECT_EQ(match.stats().getFreeWorkers(), 0);
    // The card lowers the price by its own amount, and the recorded cost is what was really paid.
    const int paid = philosophy->getResourceCost() - site->getStatAmount();
    EXPECT_EQ(match.me()->getResources(), resources - paid);
    // The card is used up by the building and has to leave the hand.
    EXPECT_FALSE(match.me()->getCivilHand()->hasCards());
    EXPECT_EQ(match.lastMove().getActionCardId(), Card::ID_IDEAL_BUILDING_SITE);
    EXPECT_EQ(match.lastMove().getResourceCost(), paid);
    EXPECT_FALSE(match.lastMove().getNewWorker()) << "a better laboratory is known";

    // Exactly one better technology is known, so a step of 0 or 2 levels leads nowhere.
    EXPECT_FALSE(match.brain()->canUpgradeBuilding(match.player(0), nullptr, philosophy, 0));
    EXPECT_FALSE(match.brain()->canUpgradeBuilding(match.player(0), nullptr, philosophy, 2));
    EXPECT_EQ(match.error(), 0);
    const int science = match.me()->getStatsCounted().getScience();
    ASSERT_TRUE(match.brain()->upgradeBuilding(match.player(0), nullptr, philosophy, 1));
    // The first payment is still in the sum: the upgrade is charged on top of what the building
    // cost.
    EXPECT_EQ(match.me()->getResources(), resources - paid - match.lastMove().getResourceCost());
    EXPECT_GT(match.lastMove().getResourceCost(), 0);
    EXPECT_EQ(match.me()->getStatsCounted().getScience(), science + 1);
    EXPECT_EQ(laboratory->getWorkers(), 0);
    EXPECT_EQ(better->getWorkers(), 1);
    EXPECT_EQ(match.lastMove().getUpgradeToCardId(), Card::ID_ALCHEMY);
    // True this time, as alchemy is the best laboratory known, while the one built before was
    // already outdated.
    EXPECT_TRUE(match.lastMove().getNewWorker());

    ASSERT_TRUE(match.brain()->destroyBuilding(match.player(0), match.card(Card::ID_ALCHEMY)));
    EXPECT_EQ(better->getWorkers(), 0);
    EXPECT_EQ(match.stats().getFreeWorkers(), 1);
    // Building, upgrading and demolishing take one action each: 4 - 3 = 1.
    EXPECT_EQ(match.stats().getFreeCivilActions(), 1);
}

// ---- Units ----

TEST(BrainCityTest, UnitsArePaidFromThePoolFirst) {
    const CityMatch match;
    TechCard* warriors = match.card(Card::ID_WARRIOR);
    TechCard* swordsmen = match.card(Card::ID_SWORDSMEN);
    match.me()->addMilitaryTechCard(swordsmen, 0);
    match.stats().setFreeWorkers(2);
    // An extra military action that comes on top of the ordinary ones and, as shown below, is
    // spent before them.
    match.stats().setPatriotismMilitaryActions(1);
    match.me()->setResourcePool(1);
    // One resource in store and one in the pool make 2 to spend, so the swordsmen are short by
    // their price less 2.
    match.me()->removeResources(match.me()->getResources() - 1);

    EXPECT_FALSE(match.brain()->addUnit(match.player(0), swordsmen));
    EXPECT_EQ(match.error(), Error::NO_RESOURCE);
    EXPECT_EQ(match.missing(), swordsmen->getResourceCost() - 2);

    const int soldiers = match.me()->getUnitsNumber();
    ASSERT_TRUE(match.brain()->addUnit(match.player(0), warriors));
    EXPECT_EQ(match.me()->getUnitsNumber(), soldiers + 1);
    // The warrior costs 2: the pool gives its one resource first and the store the other.
    EXPECT_EQ(match.me()->getResourcePool(), 0);
    EXPECT_EQ(match.me()->getResources(), 0);
    EXPECT_EQ(match.stats().getPatriotismMilitaryActions(), 0);
    // The two ordinary actions are untouched because the patriotic one was used.
    EXPECT_EQ(match.stats().getFreeMilitaryActions(), 2);
    EXPECT_EQ(match.lastMove().getResourceCost(), warriors->getResourceCost());

    match.me()->setResourcePool(5);
    match.me()->addResources(1);
    const int strength = match.me()->getStatsCounted().getAttack();
    ASSERT_TRUE(match.brain()->upgradeUnit(match.player(0), warriors, 1));
    EXPECT_EQ(match.me()->getStatsCounted().getAttack(), strength + 1);
    // An upgrade costs only the difference between the two prices, so the pool keeps 5 less that
    // difference.
    EXPECT_EQ(match.me()->getResourcePool(), 5 - swordsmen->getResourceCost() + warriors->getResourceCost());
    EXPECT_EQ(match.me()->getResources(), 1) << "the pool was enough";
    EXPECT_EQ(match.me()->getMilitaryTechByCardId(Card::ID_SWORDSMEN)->getUnits(), 1);
    ASSERT_TRUE(match.brain()->destroyUnit(match.player(0), swordsmen));
    // Upgrading and disbanding have used the two ordinary actions, which matters for the checks on
    // patriots below.
    EXPECT_EQ(match.stats().getFreeMilitaryActions(), 0);
    // Two were free at first, one became a soldier and has come back.
    EXPECT_EQ(match.stats().getFreeWorkers(), 2);

    // Patriots build units, but disband none.
    match.stats().setPatriotismMilitaryActions(1);
    EXPECT_TRUE(match.brain()->canAddUnit(match.player(0), warriors));
    // The single action left is the patriotic one, which pays for new units only. Hence the error
    // speaks of no free action although building is still allowed.
    EXPECT_FALSE(match.brain()->canDestroyUnit(match.player(0), warriors));
    EXPECT_EQ(match.error(), Error::NO_FREE_MILITARY_ACTION);
}

TEST(BrainCityTest, TheLeaderTrainsWorkersForOneCivilAction) {
    const CityMatch match;
    TechCard* warriors = match.card(Card::ID_WARRIOR);
    match.me()->setLeader(match.card<Card>(Card::ID_LEADER_MARSHAL));
    // Nobody is free, so the leader has to raise a new worker with food before there is anyone to
    // train.
    match.stats().setFreeWorkers(0);
    match.stats().setFreeCivilActions(1);
    const int food = match.me()->getFood();
    const int soldiers = match.me()->getUnitsNumber();
    ASSERT_TRUE(match.brain()->useMarshal(match.player(0), warriors));
    EXPECT_EQ(match.me()->getUnitsNumber(), soldiers + 1);
    EXPECT_EQ(match.me()->getFood(), food - match.lastMove().getFoodCost());
    // The new worker goes directly into the unit and never remains as a free one.
    EXPECT_EQ(match.stats().getFreeWorkers(), 0);
    EXPECT_EQ(match.stats().getFreeCivilActions(), 0);
    EXPECT_EQ(match.stats().getFreeMilitaryActions(), 2);
    // Raising and training are one move in the record, not two.
    EXPECT_EQ(match.recordedMoves, 1);

    // Without food, somebody must be free already.
    match.stats().setFreeCivilActions(1);
    match.me()->clearFood();
    EXPECT_FALSE(match.brain()->useMarshal(match.player(0), warriors));
    EXPECT_EQ(match.error(), Error::NO_FOOD);
    // Somebody is free now, so no worker has to be raised and the empty store no longer matters.
    // The refused attempt has left the civil action in place for this one.
    match.stats().setFreeWorkers(1);
    EXPECT_TRUE(match.brain()->useMarshal(match.player(0), warriors));
    EXPECT_EQ(match.lastMove().getFoodCost(), 0);
    EXPECT_EQ(match.stats().getFreeWorkers(), 0);
}

// ---- Wonders ----

TEST(BrainCityTest, ArchitectsBuildTheWholePyramidAtOnce) {
    const CityMatch match;
    // There is no wonder to work on, so this is refused without an error code, like the stage
    // counts below.
    EXPECT_FALSE(match.brain()->buildWonderStages(match.player(0), nullptr, 1));
    EXPECT_EQ(match.error(), 0);
    match.me()->addWonderCard(match.card<Card>(Card::ID_PYRAMIDS), 0);
    // The Pyramids have three stages, so four are too many, and building none isn't a move.
    EXPECT_FALSE(match.brain()->canBuildWonderStages(match.player(0), nullptr, 4));
    EXPECT_FALSE(match.brain()->canBuildWonderStages(match.player(0), nullptr, 0));

    // Without architects three stages need more than the one action left. With the technology
    // added below, the same action covers them all.
    match.stats().setFreeCivilActions(1);
    EXPECT_FALSE(match.brain()->canBuildWonderStages(match.player(0), nullptr, 3));
    EXPECT_EQ(match.error(), Error::NO_FREE_CIVIL_ACTION);
    match.me()->addCivicTechCard(match.card(Card::ID_ARCHITECTURE));
    const int resources = match.me()->getResources();
    ASSERT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 3));
    // The price is not reduced: the three stages together still cost 6 resources.
    EXPECT_EQ(match.me()->getResources(), resources - 6);
    // 1 - 1 + 1: the action is spent, then the finished Pyramids add theirs to the current turn
    // too.
    EXPECT_EQ(match.stats().getFreeCivilActions(), 1) << "the finished wonder gives one back";
    EXPECT_EQ(match.me()->getStatsCounted().getCivilActions(), 5);
    EXPECT_TRUE(match.lastMove().getWonderComplete());

    EXPECT_FALSE(match.brain()->isWonderObsoletePlayers(Card::ID_PYRAMIDS));
    // The flag is set by hand here; obsoleteWonder then takes back what the wonder gave, which
    // lowers the free actions from 1 to 0.
    match.me()->getWonderByCardId(Card::ID_PYRAMIDS)->setObsolete(true);
    match.brain()->obsoleteWonder(match.me(), Card::ID_PYRAMIDS);
    EXPECT_TRUE(match.brain()->isWonderObsoletePlayers(Card::ID_PYRAMIDS));
    EXPECT_EQ(match.stats().getFreeCivilActions(), 0);
}

TEST(BrainCityTest, FinishedWondersAreCelebrated) {
    struct Case {
        int wonder;
        int civilActions; // those of the finished wonder, beside the one that was spent
        int militaryActions;
        int culture;
    };
    for (const Case& each : {
             // Building takes one of 4 civil actions. The Kremlin gives one back and adds a
             // military one, so 4 and 3 are left; the other wonders leave 3 and 2.
             Case{Card::ID_KREMLIN, 4, 3, 0},
             {Card::ID_FAST_FOOD_CHAINS, 3, 2, 2 * 4 + 1 + 3},
             {Card::ID_FIRST_SPACE_FLIGHT, 3, 2, 1 + 1},
             {Card::ID_HOLLYWOOD, 3, 2, 2 * 1},
             {Card::ID_INTERNET, 3, 2, 2 * 1},
         }) {
        SCOPED_TRACE(each.wonder);
        const CityMatch match;
        match.me()->addResources(10);
        match.me()->addBuildingTechCard(match.card(Card::ID_DRAMA), 1);
        match.me()->addBuildingTechCard(match.card(Card::ID_ALCHEMY), 1);
        // The buildings were put into the city directly, so the counted stats are brought up to
        // date before the wonder is finished.
        match.me()->recountStats();
        Card* wonder = match.card<Card>(each.wonder);
        // All stages but one, so that a single move completes each wonder and sets off its effect.
        match.me()->addWonderCard(wonder, wonder->getStagesCount() - 1);
        ASSERT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 1));
        EXPECT_EQ(match.stats().getCulture(), each.culture);
        EXPECT_EQ(match.stats().getFreeCivilActions(), each.civilActions);
        EXPECT_EQ(match.stats().getFreeMilitaryActions(), each.militaryActions);
    }
}

TEST(BrainCityTest, TheMissionAboutWondersAsksForTwoStagesInTheMiddle) {
    const CityMatch match;
    match->setMissionId(4);
    // Four stages, built below as 1 + 2 + 1. The first and the last may be built singly; from the
    // second on two are demanded together.
    match.me()->addWonderCard(match.card<Card>(Card::ID_LIBRARY_OF_ALEXANDRIA), 0);
    EXPECT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 1));
    // Resources and actions are there, as the next call shows by building two, so it is the
    // mission that refuses.
    EXPECT_FALSE(match.brain()->buildWonderStages(match.player(0), nullptr, 1));
    EXPECT_EQ(match.error(), Error::BUILD_TWO_STAGES);
    EXPECT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 2));
    EXPECT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 1));
}

TEST(BrainCityTest, ThePartnerInTourismGainsByAWonderAtOnce) {
    const CityMatch match(3);
    // The pact ties this player to seat 1, whose culture is looked at below.
    match.me()->addPact(match.card<PactCard>(Card::ID_INTERNATIONAL_TOURISM), 0, true, match.civilization(1),
                        1);
    Card* wonder = match.card<Card>(Card::ID_PYRAMIDS);
    match.me()->addWonderCard(wonder, wonder->getStagesCount() - 1);
    ASSERT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 1)) << match.error();
    // The test calls no recount, so finishing the wonder must itself bring the partner's counted
    // culture up to date.
    EXPECT_EQ(match.civilization(1)->getStatsCounted().getCulture(), 1);
}

} // namespace
} // namespace zelvane::civ
