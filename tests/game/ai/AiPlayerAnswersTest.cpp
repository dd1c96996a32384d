// Whatever waits for a computer player, the match goes on: every move hands over once.
#include "game/ai/ComputerMatch.h"
#include "game/world/Deck.h"
#include "game/world/Track.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;
using testing::UnorderedElementsAre;

// The key under which an action keeps a player's plain answer, as opposed to those for food,
// people or buildings.
constexpr int DEFAULT = PendingAction::RESULT_DEFAULT;

// ---- Every action comes to an end ----

TEST(AiPlayerAnswersTest, AnAnswerThatIsRefusedEndsTheAction) {
    const int computer = 2;
    const int person = 0;
    // Each row puts the computer player before an action in this status and names the status after
    // its move. An event stays in its status, since only the player leaves it. The last two rows
    // differ in the owner alone: the computer player closes its own colony at once, while a
    // person's is left resolved for him to close.
    const struct {
        int cardId, status, owner, statusAfterwards;
    } cases[] = {
        {Card::ID_NO_EVENT, PendingAction::EVENT_CHOOSING, person, PendingAction::EVENT_CHOOSING},
        {Card::ID_SPY, PendingAction::AGGRESSION_LOOTING, computer, PendingAction::AGGRESSION_RESOLVED},
        {Card::ID_PLUNDER, PendingAction::AGGRESSION_ANSWERED, computer, PendingAction::AGGRESSION_RESOLVED},
        {Card::ID_WAR_OVER_CULTURE, PendingAction::WAR_LOOTING, person, PendingAction::WAR_RESOLVED},
        {Card::ID_PEACE_TREATY, PendingAction::PACT_OFFERED, computer, PendingAction::PACT_ANSWERED},
        {Card::ID_WEALTHY_TERRITORY, PendingAction::COLONY_SACRIFICE, person, PendingAction::COLONY_RESOLVED},
        {Card::ID_WEALTHY_TERRITORY, PendingAction::COLONY_SACRIFICE, computer, PendingAction::COLONY_CLOSED},
    };
    for (const auto& each : cases) {
        ComputerMatch match{1, 1, 1};
        PendingAction& action = match.ask(each.cardId, each.status, each.owner);
        constexpr int moreThanAnybodyHas = 50;
        // Nobody can pay 50, so the sacrifice for the colony is bound to be refused. The action
        // must still end instead of asking the same player for ever.
        action.addBid(computer, moreThanAnybodyHas);
        // `move` gives the number of times the match was handed over. None would leave the match
        // standing, and two would skip somebody.
        EXPECT_EQ(match.move(), 1) << each.cardId;
        EXPECT_FALSE(action.hasPlayers()) << each.cardId;
        EXPECT_EQ(action.getStatus(), each.statusAfterwards) << each.cardId;
    }
}

TEST(AiPlayerAnswersTest, OthersWhoWaitAreStillAsked) {
    ComputerMatch match{1, 1};
    PendingAction& event = match.ask(Card::ID_NO_EVENT, PendingAction::EVENT_CHOOSING);
    // The person is put behind the computer player, so after the move he must be the only one
    // left.
    event.addPlayerToVector(0);
    EXPECT_EQ(match.move(), 1);
    EXPECT_THAT(event.getPlayersVector(), ElementsAre(0));
}

TEST(AiPlayerAnswersTest, TheOwnerClosesWhatIsDone) {
    ComputerMatch match{1, 1};
    PendingAction& action = match.ask(Card::ID_SPY, PendingAction::AGGRESSION_RESOLVED, match.seat);
    // Nobody has to answer any more. What is left to do falls to the computer player as the owner,
    // not as one who was asked.
    action.removeFirstPlayer();
    EXPECT_EQ(match.move(), 1);
    EXPECT_EQ(action.getStatus(), PendingAction::AGGRESSION_CLOSED);
}

TEST(AiPlayerAnswersTest, AMatchSavedBeforeTheLootIsChosenGoesOn) {
    ComputerMatch match{1, 3};
    // All that there is to take, and so the gain at the end.
    match.civilization(0)->addResources(2);
    match.winAggression(Card::ID_PLUNDER);
    match.action().markSeen();
    match.putOnTurn(match.seat);
    // Sends the match through its text and back, while the loot hasn't been chosen yet.
    const auto loaded = Match::create(match->saveToString());
    ASSERT_TRUE(loaded);
    // From here on the helpers of `match` look at the loaded match. Pointers and references from
    // before would still belong to the old one, so the store is read only afterwards.
    gameClient->setMatch(loaded);

    ASSERT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_LOOTING);
    const int resources = match.own()->getResources();
    EXPECT_EQ(match.move(), 1);
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_CLOSED);
    EXPECT_EQ(match.own()->getResources(), resources + 2);
}

// ---- Aggressions ----

TEST(AiPlayerAnswersTest, ARaidPassesOverDearBuildingsWithoutWorkers) {
    // `taken` is limited by the card and by the workers who are there: the third raid takes 3 of 4
    // buildings, but of 2 only 2.
    const struct {
        int cardId, workers, taken;
    } cases[] = {
        {Card::ID_RAID, 2, 1}, {Card::ID_RAID_2, 2, 2}, {Card::ID_RAID_3, 2, 2}, {Card::ID_RAID_3, 4, 3}};
    for (const auto& each : cases) {
        ComputerMatch match{1, 3};
        // Without workers there is nothing to destroy here. A planner that went by price alone
        // would choose this building and be refused.
        match.civilization(0)->addBuildingTechCard(TestMatch::card(Card::ID_MOVIES), 0);
        CivTechCard* laboratory = match.civilization(0)->getBuildingTechByCardId(Card::ID_PHILOSOPHY);
        laboratory->setWorkers(each.workers);
        match.winAggression(each.cardId);
        const int resources = match.own()->getResources();
        EXPECT_EQ(match.move(), 1);
        // The computer player started the aggression, so the same move that takes the loot also
        // closes it.
        EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_CLOSED);
        EXPECT_FALSE(match.action().hasPlayers());
        EXPECT_EQ(laboratory->getWorkers(), each.workers - each.taken);
        const int halfPrice = 2;
        // Two resources for each building: the raid that takes 3 brings 6.
        EXPECT_EQ(match.own()->getResources(), resources + each.taken * halfPrice);
        // The loot is listed by the id of the single card, not of its kind.
        EXPECT_EQ(match.action().getLoot().at(laboratory->getCard()->getId()), each.taken);
    }
}

TEST(AiPlayerAnswersTest, ARaidOnNobodyTakesNothing) {
    ComputerMatch match{1, 3};
    match.winAggression(Card::ID_RAID);
    // Emptied only after the victory, so the choice of the loot meets a victim that has nothing
    // left to raid.
    match.civilization(0)->getBuildingTechByCardId(Card::ID_PHILOSOPHY)->setWorkers(0);
    EXPECT_EQ(match.move(), 1);
    // An empty choice must still close the aggression, or the match would wait for ever.
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_CLOSED);
    EXPECT_THAT(match.action().getLoot(), IsEmpty());
}

TEST(AiPlayerAnswersTest, AStarvingVictimLosesFoodFirst) {
    ComputerMatch match{1, 3};
    Civilization* victim = match.civilization(0);
    // With neither free workers nor farmers the victim can't feed itself from its own fields,
    // which makes its food the better prey.
    victim->getStats().setFreeWorkers(0);
    victim->getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(0);
    match.winAggression(Card::ID_PLUNDER_3);
    // The stores are filled after the victory, so they are exact when the loot is chosen. Of 8 in
    // all, the 3 food go first, and the other 5 are taken from the 7 resources.
    victim->getBuildingTechByCardId(Card::ID_AGRICULTURE)->setStorage(3);
    victim->getBuildingTechByCardId(Card::ID_BRONZE)->setStorage(7);
    EXPECT_EQ(match.move(), 1);
    EXPECT_THAT(match.action().getLoot(), UnorderedElementsAre(Pair(Stat::RESOURCE, 5), Pair(Stat::FOOD, 3)));
}

TEST(AiPlayerAnswersTest, TheEnslavedGiveUpSomebodyWhoIsThere) {
    ComputerMatch match{3, 1};
    // Without free workers somebody has to be taken from his work.
    match.own()->getStats().setFreeWorkers(0);
    // A unit without soldiers: choosing it would be refused, so the planner has to pass over it.
    match.own()->addMilitaryTechCard(TestMatch::card(Card::ID_SWORDSMEN), 0);
    ASSERT_TRUE(match.attack(match.seat, Card::ID_ENSLAVE)) << match.error();
    // The computer player's own answer is given for it, with neither cards nor units, so that the
    // aggression succeeds and comes to the loot.
    ASSERT_TRUE(match.brain()->respondAggressionCard(match.player(match.seat), {}, {}));
    ASSERT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_LOOTING);
    const int people = match.own()->getWorkersNumber(true);
    const int resources = match.civilization(0)->getResources();

    EXPECT_EQ(match.move(), 1);
    EXPECT_EQ(match.own()->getWorkersNumber(true), people - 1);
    // Whoever is given up is gone and doesn't come back as a free worker.
    EXPECT_FALSE(match.own()->getStats().hasFreeWorker());
    EXPECT_EQ(match.civilization(0)->getResources(), resources + 3);
    // The answer names the card that lost its worker, and the loot must list the same card once.
    const int lost = match.action().getResult(match.seat, DEFAULT);
    EXPECT_THAT(match.action().getLoot(), ElementsAre(Pair(lost, 1)));
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_RESOLVED);
}

TEST(AiPlayerAnswersTest, ADefenceCostsOnlyWhatItNeeds) {
    // With 1 defender, 3 attackers are held off by the smaller card although the bigger one is
    // held first, 5 need the bigger one, and 7 need both. Against 4 the small card isn't quite
    // enough, so the warrior is given up with it.
    const struct {
        int attackers, defenders;
        std::vector<int> held, played;
        int sacrificed;
    } cases[] = {
        {1, 1, {Card::ID_DEFENSE_1}, {}, 0},
        {3, 1, {Card::ID_DEFENSE_2, Card::ID_DEFENSE_1}, {Card::ID_DEFENSE_1}, 0},
        {5, 1, {Card::ID_DEFENSE_1, Card::ID_DEFENSE_2}, {Card::ID_DEFENSE_2}, 0},
        {7, 1, {Card::ID_DEFENSE_1, Card::ID_DEFENSE_2}, {Card::ID_DEFENSE_2, Card::ID_DEFENSE_1}, 0},
        {4, 1, {Card::ID_DEFENSE_1}, {Card::ID_DEFENSE_1}, 1},
        // Where all wouldn't do, nothing is given.
        {9, 1, {Card::ID_DEFENSE_1}, {}, 0},
    };
    for (const auto& each : cases) {
        ComputerMatch match{each.attackers, each.defenders};
        for (const int cardId : each.held)
            match.hold(match.seat, cardId);
        ASSERT_TRUE(match.attack(match.seat, Card::ID_PLUNDER)) << match.error();
        EXPECT_EQ(match.move(), 1);
        std::vector<int> played;
        for (const int id : match.action().getDefences())
            played.push_back(Card(id).getCardId());
        // The order counts as well: where both cards are needed, the bigger one is played first.
        EXPECT_EQ(played, each.played) << each.attackers;
        EXPECT_EQ(match.warriors(match.seat)->getUnits(), each.defenders - each.sacrificed) << each.attackers;
    }
}

TEST(AiPlayerAnswersTest, NobodyIsGivenUpAfterTheLastEra) {
    // The same strengths and card as in the case above where the warrior is given up, so the
    // different outcome comes from the empty decks alone.
    ComputerMatch match{4, 1};
    match.hold(match.seat, Card::ID_DEFENSE_1); // would do together with the warrior
    ASSERT_TRUE(match.attack(match.seat, Card::ID_PLUNDER)) << match.error();
    // Emptied after the attack, so the aggression itself is still played in an ordinary round.
    for (const auto& deck : match.world()->getCivilDecks())
        deck->setCards({});
    EXPECT_EQ(match.move(), 1);
    EXPECT_EQ(match.action().getResponse(), PendingAction::AGGRESSION_WON);
    // The card alone wouldn't hold off the attack, so it isn't wasted either.
    EXPECT_THAT(match.action().getDefences(), IsEmpty());
}

TEST(AiPlayerAnswersTest, ALeaderWithASuccessorIsNotDefended) {
    for (const bool hasSuccessor : {false, true}) {
        // Against 3 warriors this one defence card is enough, as shown above, so only the
        // successor can be a reason to keep it back.
        ComputerMatch match{3, 1};
        match.own()->setLeader(TestMatch::card(Card::ID_LEADER_BARD));
        match.hold(match.seat, Card::ID_DEFENSE_1);
        // The successor waits in the civil hand, and so he could take the place of the one who is
        // killed.
        if (hasSuccessor)
            match.own()->getCivilHand()->addCard(TestMatch::card(Card::ID_LEADER_SCULPTOR));
        ASSERT_TRUE(match.attack(match.seat, Card::ID_ASSASSINATE)) << match.error();
        EXPECT_EQ(match.move(), 1);
        EXPECT_EQ(match.action().getDefences().empty(), hasSuccessor);
    }
}

TEST(AiPlayerAnswersTest, TheMostUsefulColonyIsAnnexed) {
    ComputerMatch match{1, 9};
    // The less useful colony is added first, so taking simply the first one would fail.
    for (const int colony : {Card::ID_HISTORIC_TERRITORY, Card::ID_STRATEGIC_TERRITORY})
        match.civilization(0)->addColonyCard(TestMatch::card(colony), false);
    match.winAggression(Card::ID_ANNEX);
    EXPECT_EQ(match.move(), 1);
    EXPECT_TRUE(match.own()->getColonyByCardId(Card::ID_STRATEGIC_TERRITORY));
    EXPECT_TRUE(match.civilization(0)->getColonyByCardId(Card::ID_HISTORIC_TERRITORY));
}

// ---- Colonies ----

TEST(AiPlayerAnswersTest, ABidIsPaidWithEverythingThatCounts) {
    ComputerMatch match{1, 1};
    match.own()->setLeader(TestMatch::card(Card::ID_LEADER_CAPTAIN));
    match.own()->recountStats();
    match.hold(match.seat, Card::ID_DEFENSE_1);
    constexpr int bid = 3;
    // Makes sure that the bid is the utmost the player can reach. Then leader, warrior and card
    // all have to be found for the payment, and leaving out one of them would fall short.
    ASSERT_EQ(match.own()->getMaxNavigation(), bid);
    PendingAction& auction = match.ask(Card::ID_WEALTHY_TERRITORY, PendingAction::COLONY_SACRIFICE);
    auction.addBid(match.seat, bid);

    EXPECT_EQ(match.move(), 1);
    // The winner is kept as the id of the player, not as his seat.
    EXPECT_EQ(auction.getWinnerId(), match.computer()->getId());
    EXPECT_TRUE(match.own()->getColonyByCardId(Card::ID_WEALTHY_TERRITORY));
    // The card was part of the payment and is spent.
    EXPECT_FALSE(match.own()->getMilitaryHand()->hasCards());
}

TEST(AiPlayerAnswersTest, BidsStopAtWhatCanBePaid) {
    ComputerMatch match{1, 2};
    match.hold(match.seat, Card::ID_DEFENSE_1);
    PendingAction& auction = match.ask(Card::ID_WEALTHY_TERRITORY, PendingAction::COLONY_BIDDING);
    // One more than the highest bid as long as it can be paid: 1 after 0 and 2 after 1. After 2 it
    // would take 3, which is too much, and 0 means no bid.
    for (const auto& [highest, bid] : {std::pair(0, 1), std::pair(1, 2), std::pair(2, 0)}) {
        auction.addBid(0, highest);
        EXPECT_EQ(match.computer()->getMyMaxBid(&auction), bid) << highest;
    }
    // The highest bid is still the 2 from the last round of the loop, so the computer player
    // leaves the auction.
    EXPECT_EQ(match.move(), 1);
    EXPECT_FALSE(auction.hasPlayers());
}

TEST(AiPlayerAnswersTest, TheLessonAboutAuctionsHasARival) {
    // The same auction twice, with a bid of 1 to beat. In an ordinary match the computer player
    // passes; in mission 6 it raises to 2, so that the person has somebody to bid against.
    for (const auto& [mission, bid] : {std::pair(0, 0), std::pair(6, 2)}) {
        ComputerMatch match{1, 2};
        match->setMissionId(mission);
        PendingAction& auction = match.ask(Card::ID_FERTILE_TERRITORY, PendingAction::COLONY_BIDDING);
        auction.addBid(0, 1);
        EXPECT_EQ(match.move(), 1);
        EXPECT_EQ(auction.getBid(match.seat), bid) << mission;
    }
}

// ---- Wars ----

TEST(AiPlayerAnswersTest, OnlyTheWeakerDefenderOfAWarGivesUpItsUnits) {
    // The defender has 2 warriors. Against 2 he isn't weaker and keeps them, against 3 he gives up
    // both, and in the last round he keeps them even then.
    const struct {
        int attackers;
        bool isLastRound;
        int left;
    } cases[] = {{2, false, 2}, {3, false, 0}, {3, true, 2}};
    for (const auto& [attackers, isLastRound, left] : cases) {
        ComputerMatch match{attackers, 2};
        auto* war = match.hold<WarCard>(0, Card::ID_WAR_OVER_CULTURE);
        // The person needs military actions for the war card, both free ones and in his counted
        // number.
        match.civilization(0)->getStats().setFreeMilitaryActions(4);
        match.civilization(0)->getStatsCounted().addStat({Stat::MILITARY_ACTIONS, 4});
        ASSERT_TRUE(match.brain()->playWarCard(match.player(0), war, match.seat)) << match.error();
        // Attacks without giving up units, so the strengths stay as in the table and the war waits
        // for the defender.
        ASSERT_TRUE(match.brain()->attackWar(match.player(0), war, match.seat, {}));
        // Only now, so that declaring and attacking aren't touched by the end of the match.
        if (isLastRound)
            for (const auto& deck : match.world()->getCivilDecks())
                deck->setCards({});
        EXPECT_EQ(match.move(), 1);
        EXPECT_EQ(match.warriors(match.seat)->getUnits(), left) << attackers;
    }
}

TEST(AiPlayerAnswersTest, TheNewestCivicsThatFitAreTaken) {
    ComputerMatch match{1, 1};
    Civilization* loser = match.civilization(0);
    for (const int civic : {Card::ID_MASONRY, Card::ID_CODE_OF_LAWS, Card::ID_NAVIGATION})
        loser->addCard(TestMatch::card(civic));
    loser->getStats().setScience(9);
    PendingAction& war = match.ask(Card::ID_WAR_OVER_TECHNOLOGY, PendingAction::WAR_LOOTING);
    // Seen from the owner of the war, who is the person: he has lost, so the computer player
    // chooses the loot.
    war.setResponse(PendingAction::WAR_LOST);
    constexpr int navigation = 6;
    constexpr int masonry = 3; // the laws would cost 6
    constexpr int science = 2;
    // What the winner may spend, here 11. Navigation takes 6 and leaves 5, too little for the laws
    // at 6; masonry takes 3, and the last 2 are taken as science.
    war.setDefenderAttack(navigation + masonry + science);
    EXPECT_EQ(match.move(), 1);
    EXPECT_TRUE(match.own()->getCivicTechByCardId(Card::ID_NAVIGATION));
    EXPECT_TRUE(match.own()->getCivicTechByCardId(Card::ID_MASONRY));
    EXPECT_TRUE(loser->getCivicTechByCardId(Card::ID_CODE_OF_LAWS));
    // The loser had 9 science, more than the 2 that were left to spend, so his store doesn't limit
    // the loot.
    EXPECT_EQ(loser->getStats().getScience(), 9 - science);
}

TEST(AiPlayerAnswersTest, TheWinnerOfAWarTakesWhatItNeeds) {
    // Without food the winner takes 10 of the 12 as food and fills up with 2 resources. With 9
    // food in store it takes all 3 resources first, and only the other 2 of the 5 as food.
    const struct {
        int ownFood, difference, food, resources, takenFood, takenResources;
    } cases[] = {{0, 12, 15, 4, 10, 2}, {9, 5, 9, 3, 2, 3}};
    for (const auto& each : cases) {
        ComputerMatch match{1, 1};
        // No farmers and no free workers, so that the need for food depends on the store alone.
        match.own()->getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(0);
        match.own()->getStats().setFreeWorkers(0);
        match.own()->getBuildingTechByCardId(Card::ID_AGRICULTURE)->setStorage(each.ownFood);
        match.civilization(0)->getBuildingTechByCardId(Card::ID_AGRICULTURE)->setStorage(each.food);
        match.civilization(0)->getBuildingTechByCardId(Card::ID_BRONZE)->setStorage(each.resources);
        PendingAction& war = match.ask(Card::ID_WAR_OVER_RESOURCES, PendingAction::WAR_LOOTING);
        war.setResponse(PendingAction::WAR_LOST);
        war.setDefenderAttack(each.difference);
        EXPECT_EQ(match.move(), 1);
        EXPECT_THAT(war.getLoot(), UnorderedElementsAre(Pair(Stat::RESOURCE, each.takenResources),
                                                        Pair(Stat::FOOD, each.takenFood)));
    }
}

TEST(AiPlayerAnswersTest, ALostHolyWarCostsPeople) {
    ComputerMatch match{1, 1};
    PendingAction& war = match.ask(Card::ID_HOLY_WAR, PendingAction::WAR_LOOTING);
    // The owner has won here, so the computer player is the one who pays.
    war.setResponse(PendingAction::WAR_WON);
    // The number of people to give up, as the war has worked it out.
    war.addResult(match.seat, PendingAction::RESULT_BUILDINGS, 2);
    const int people = match.own()->getWorkersNumber(true);
    EXPECT_EQ(match.move(), 1);
    EXPECT_EQ(match.own()->getWorkersNumber(true), people - 2);
    // Resolved and not closed, because closing is left to the person who owns the war.
    EXPECT_EQ(war.getStatus(), PendingAction::WAR_RESOLVED);
}

// ---- Pacts ----

TEST(AiPlayerAnswersTest, OnlyUsefulPactsAreAccepted) {
    constexpr bool offererIsA = true;
    constexpr bool offererIsB = false;
    // The limits lie between neighbouring rows. Supremacy of another is accepted from 9 warriors
    // against 1 but not from 8; its own supremacy is accepted with 6 but not with 7, just where
    // the promise of protection begins to pay. Trade routes are taken by level 1 only.
    const struct {
        int level, cardId;
        bool side;
        std::initializer_list<int> warriors;
        bool isAccepted;
    } cases[] = {
        {2, Card::ID_TRADE_ROUTES_AGREEMENT, offererIsA, {1, 1, 1}, false},
        {1, Card::ID_TRADE_ROUTES_AGREEMENT, offererIsA, {1, 1, 1}, true},
        {3, Card::ID_PEACE_TREATY, offererIsA, {1, 1, 1}, true},
        {3, Card::ID_ACCEPTANCE_OF_SUPREMACY, offererIsA, {8, 1, 1}, false},
        {3, Card::ID_ACCEPTANCE_OF_SUPREMACY, offererIsA, {9, 1, 1}, true},
        {3, Card::ID_ACCEPTANCE_OF_SUPREMACY, offererIsB, {1, 1, 6}, true},
        {3, Card::ID_ACCEPTANCE_OF_SUPREMACY, offererIsB, {1, 1, 7}, false},
        {3, Card::ID_PROMISE_OF_MILITARY_PROTECTION, offererIsB, {1, 1, 6}, false},
        {3, Card::ID_PROMISE_OF_MILITARY_PROTECTION, offererIsB, {1, 1, 7}, true},
    };
    for (const auto& each : cases) {
        ComputerMatch match(each.warriors);
        match.computer()->setDifficult(each.level);
        PendingAction& offer = match.ask(each.cardId, PendingAction::PACT_OFFERED);
        // Tells which side of the pact the offerer takes; the computer player gets the other one,
        // and with it the other half of the terms.
        offer.setCivA(each.side);
        EXPECT_EQ(match.move(), 1);
        EXPECT_EQ(offer.getResponse(),
                  each.isAccepted ? PendingAction::PACT_ACCEPTED : PendingAction::PACT_DECLINED)
            << each.cardId << ", " << *std::rbegin(each.warriors) << " warriors";
    }
}

// ---- Events ----

TEST(AiPlayerAnswersTest, TheHungryChooseFood) {
    for (const auto& [storedFood, chosen] : {std::pair(0, Stat::FOOD), std::pair(9, Stat::RESOURCE)}) {
        ComputerMatch match{1, 1};
        // Cleared first, so that the store holds exactly the number in the table, whatever a match
        // begins with.
        match.own()->clearFood();
        match.own()->addFood(storedFood);
        const int resources = match.own()->getResources();
        PendingAction& foray = match.ask(Card::ID_FORAY, PendingAction::EVENT_CHOOSING);
        EXPECT_EQ(match.move(), 1);
        EXPECT_EQ(foray.getResult(match.seat, DEFAULT), chosen);
        // The chosen kind grows by 3 and the other one must stay as it was.
        EXPECT_EQ(match.own()->getFood() - storedFood, chosen == Stat::FOOD ? 3 : 0);
        EXPECT_EQ(match.own()->getResources() - resources, chosen == Stat::RESOURCE ? 3 : 0);
    }
}

TEST(AiPlayerAnswersTest, EventsTakeOnlyWhatIsThere) {
    ComputerMatch match{1, 1};
    Civilization* own = match.own();
    own->clearFood();
    // Both stores are emptied before they are filled, so there are exactly 1 food and 3 resources.
    own->removeResources(own->getResources());
    own->addFood(1);
    own->addResources(3);
    PendingAction& raiders = match.ask(Card::ID_RAIDERS, PendingAction::EVENT_CHOOSING);
    EXPECT_EQ(match.move(), 1);
    const int resources = raiders.getResult(match.seat, PendingAction::RESULT_RESOURCE);
    const int food = raiders.getResult(match.seat, PendingAction::RESULT_FOOD);
    // Two have to go, but how they are shared is left open. Two food would be more than there is.
    // The stores must shrink by just what the answer says.
    EXPECT_EQ(resources + food, 2);
    EXPECT_EQ(own->getResources(), 3 - resources);
    EXPECT_EQ(own->getFood(), 1 - food);
}

TEST(AiPlayerAnswersTest, EventsTakePeople) {
    // `lost` counts people who are gone for good. Somebody who only leaves his work and becomes a
    // free worker isn't lost.
    const struct {
        int cardId, freeWorkers, lost;
    } cases[] = {
        {Card::ID_BARBARIANS, 0, 1},
        {Card::ID_PESTILENCE, 0, 1},
        // The people of the lost building stay.
        {Card::ID_BORDER_CONFLICT, 0, 0},
        {Card::ID_BORDER_CONFLICT, 1, 0},
        {Card::ID_REIGN_OF_TERROR, 0, 0},
        {Card::ID_EMIGRATION, 0, 2},
    };
    for (const auto& each : cases) {
        ComputerMatch match{1, 1};
        Civilization* own = match.own();
        own->getStats().setFreeWorkers(each.freeWorkers);
        // Taken before the move, to compare the people at work and altogether afterwards.
        const int working = own->getWorkersNumber(true);
        PendingAction& event = match.ask(each.cardId, PendingAction::EVENT_CHOOSING);
        // What the event has worked out beforehand for this player. The row of the emigration
        // loses just these 2.
        event.addResult(match.seat, PendingAction::RESULT_BUILDINGS, 2);
        event.addResult(match.seat, PendingAction::RESULT_BUILDINGS_DESTROYED, 0);
        event.addResult(match.seat, PendingAction::RESULT_POPULATION, 0);
        EXPECT_EQ(match.move(), 1);
        EXPECT_FALSE(event.hasPlayers());
        // For a border conflict with one free worker, one fewer at work and one more free add up
        // to the same number as before.
        EXPECT_EQ(own->getWorkersNumber(true) + own->getStats().getFreeWorkers(),
                  working + each.freeWorkers - each.lost)
            << each.cardId;
        // Somebody left his work exactly when the answer names a card; 0 stands for no choice.
        EXPECT_EQ(own->getWorkersNumber(true) < working, event.getResult(match.seat, DEFAULT) != 0);
    }
}

TEST(AiPlayerAnswersTest, TerrorismStrikesBuildingsWithWorkers) {
    ComputerMatch match{1, 1};
    Civilization* victim = match.civilization(0);
    // A building where nobody works, which would be no loss to the victim. It must not be the one
    // that is struck.
    victim->addBuildingTechCard(TestMatch::card(Card::ID_MOVIES), 0);
    const CivTechCard* laboratory = victim->getBuildingTechByCardId(Card::ID_PHILOSOPHY);
    PendingAction& event = match.ask(Card::ID_TERRORISM, PendingAction::EVENT_CHOOSING);
    event.addResult(match.seat, DEFAULT, -1); // the terrorist is spared
    EXPECT_EQ(match.move(), 1);
    EXPECT_EQ(laboratory->getWorkers(), 0);
    // The choice is noted under the victim's seat, with the id of the single card.
    EXPECT_EQ(event.getResult(0, DEFAULT), laboratory->getCard()->getId());
}

TEST(AiPlayerAnswersTest, AFinishedWonderAges) {
    // With 3 stages the pyramids stand and are the ones to age. With only 1 they are still being
    // built, so the choice falls on the colossus.
    for (const auto& [stages, lost] : {std::pair(3, Card::ID_PYRAMIDS), std::pair(1, Card::ID_COLOSSUS)}) {
        ComputerMatch match{1, 1};
        match.own()->addWonderCard(TestMatch::card(Card::ID_COLOSSUS), 2);
        match.own()->addWonderCard(TestMatch::card(Card::ID_TAJ_MAHAL), 3);
        match.own()->addWonderCard(TestMatch::card(Card::ID_PYRAMIDS), stages);
        PendingAction& event = match.ask(Card::ID_RAVAGES_OF_TIME, PendingAction::EVENT_CHOOSING);
        EXPECT_EQ(match.move(), 1);
        EXPECT_TRUE(match.own()->getWonderByCardId(lost)->isObsolete());
        EXPECT_EQ(event.getResult(match.seat, DEFAULT), TestMatch::card(lost)->getId());
    }
}

TEST(AiPlayerAnswersTest, TheLeastUsefulColonyGoes) {
    ComputerMatch match{1, 1};
    // The one that goes stands between the two others, so neither the first nor the last in the
    // row would do.
    for (const int colony :
         {Card::ID_FERTILE_TERRITORY, Card::ID_STRATEGIC_TERRITORY, Card::ID_DEVELOPED_TERRITORY_2})
        match.own()->addColonyCard(TestMatch::card(colony), false);
    match.ask(Card::ID_INDEPENDENCE_DECLARATION, PendingAction::EVENT_CHOOSING);
    EXPECT_EQ(match.move(), 1);
    EXPECT_EQ(match.own()->getColonies().size(), 2U);
    EXPECT_FALSE(match.own()->getColonyByCardId(Card::ID_STRATEGIC_TERRITORY));
}

TEST(AiPlayerAnswersTest, AHistoricColonyIsKeptOnlyWhileAnotherCanGo) {
    ComputerMatch match{1, 1};
    for (const int colony :
         {Card::ID_HISTORIC_TERRITORY, Card::ID_HISTORIC_TERRITORY_2, Card::ID_FERTILE_TERRITORY})
        match.own()->addColonyCard(TestMatch::card(colony), false);
    // The rounds build on each other in one match. The fertile colony goes first although it was
    // added last; only when nothing else is left do the historic ones follow.
    for (const int lost :
         {Card::ID_FERTILE_TERRITORY, Card::ID_HISTORIC_TERRITORY, Card::ID_HISTORIC_TERRITORY_2}) {
        // Set anew before each round, so that the people's mood is the same whichever colony has
        // gone before.
        match.own()->getStatsCounted().addStat({Stat::HAPPY, 0});
        match.ask(Card::ID_INDEPENDENCE_DECLARATION, PendingAction::EVENT_CHOOSING);
        EXPECT_EQ(match.move(), 1);
        EXPECT_FALSE(match.own()->getColonyByCardId(lost)) << lost;
    }
}

TEST(AiPlayerAnswersTest, AWonderFromAnAgreementCostsMoreForEachThatStands) {
    for (const bool isTaken : {true, false}) {
        ComputerMatch match{1, 1};
        std::vector<int> standing{Card::ID_PYRAMIDS, Card::ID_HANGING_GARDENS};
        if (!isTaken)
            standing.push_back(Card::ID_GREAT_WALL);
        // Built with all their stages, because only wonders that stand raise the price.
        for (const int wonder : standing)
            match.own()->addWonderCard(TestMatch::card(wonder), TestMatch::card(wonder)->getStagesCount());
        // A reference into the row itself, so that writing to it changes what can be taken. It is
        // emptied first, to leave just these two cards to choose from.
        Track::Places& row = match.world()->getTrack()->getCardsRef();
        row.fill(nullptr);
        row[0] = TestMatch::card(Card::ID_FRUGALITY);
        row[9] = TestMatch::card(Card::ID_COLOSSUS);
        match.ask(Card::ID_INTERNATIONAL_AGREEMENT, PendingAction::EVENT_CHOOSING);
        EXPECT_EQ(match.move(), 1);

        // Three actions for the place and two for the wonders are all that there is.
        EXPECT_EQ(match.own()->getWonderByCardId(Card::ID_COLOSSUS) != nullptr, isTaken);
        // Once a third wonder stands the price rises to six, one more than there is, and the cheap
        // card at the front is taken instead.
        EXPECT_EQ(match.own()->getCivilHand()->hasCard(Card::ID_FRUGALITY), !isTaken);
    }
}

TEST(AiPlayerAnswersTest, AnAgreementGivesAWonderAndWhatHelpsToBuildIt) {
    for (const bool hasFullHand : {false, true}) {
        ComputerMatch match{1, 1};
        Track::Places& row = match.world()->getTrack()->getCardsRef();
        row.fill(nullptr);
        row[0] = TestMatch::card(Card::ID_FRUGALITY);
        row[5] = TestMatch::card(Card::ID_COLOSSUS);
        row[6] = TestMatch::card(Card::ID_ENGINEERING_GENIUS);
        row[7] = TestMatch::card(Card::ID_RICH_LAND);
        if (hasFullHand)
            match.own()->getStatsCounted().addStat({Stat::CIVIL_ACTIONS, 0});
        PendingAction& event = match.ask(Card::ID_INTERNATIONAL_AGREEMENT, PendingAction::EVENT_CHOOSING);
        EXPECT_EQ(match.move(), 1);

        // Five civil actions: two each for the wonder and the engineers, the last one for the frugal.
        const Hand& hand = *match.own()->getCivilHand();
        EXPECT_TRUE(match.own()->getWonderByCardId(Card::ID_COLOSSUS));
        EXPECT_EQ(hand.getSize(), hasFullHand ? 0 : 2);
        EXPECT_EQ(hand.hasCard(Card::ID_ENGINEERING_GENIUS), !hasFullHand);
        // Two and two and one use up the five actions, so nothing is left for this card.
        EXPECT_FALSE(hand.hasCard(Card::ID_RICH_LAND));
        // Notes that something was taken, which is also why the military phase is skipped.
        EXPECT_EQ(event.getResult(match.seat, DEFAULT), 1);
        EXPECT_TRUE(match.computer()->getSkipsMilitaryPhase());

        // With a wonder under construction a full hand takes nothing.
        if (!hasFullHand)
            continue;
        // Reset, so that the check below can't pass or fail by what the first event left behind.
        match.computer()->setSkipsMilitaryPhase(false);
        PendingAction& next = match.ask(Card::ID_INTERNATIONAL_AGREEMENT, PendingAction::EVENT_CHOOSING);
        EXPECT_EQ(match.move(), 1);
        // The wonder taken before is still unfinished and the hand holds nothing more, so the
        // answer is 0 and the military phase isn't given up for it.
        EXPECT_EQ(next.getResult(match.seat, DEFAULT), 0);
        EXPECT_FALSE(match.computer()->getSkipsMilitaryPhase());
    }
}

} // namespace
} // namespace zelvane::civ
