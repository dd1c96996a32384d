// Aggressions: who can be attacked, who wins, and what the winner gets.
#include "game/rules/PoliticalMatch.h"

#include "game/component/TacticCard.h"
#include "game/journal/Journal.h"
#include "game/world/Deck.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;
using testing::UnorderedElementsAre;

// Answers for seat 1, the one attacked throughout. Without arguments it gives up nothing and plays
// no card, so the bare strengths decide.
bool defend(const PoliticalMatch& match, const Brain::UnitCounts& units = {},
            const std::vector<int>& cards = {}) {
    return match.brain()->respondAggressionCard(match.player(1), units, cards);
}

// ---- Whom one may attack ----

TEST(BrainAggressionsTest, SomeTargetsAreRefused) {
    // A card, the reason why seat 1 cannot be its target, and the change to the match that brings
    // this reason about. Where the starting position is reason enough, the change is empty.
    struct Case {
        int cardId;
        Error::Code error;
        void (*prepare)(const PoliticalMatch&);
    };
    for (const Case& each : {
             Case{Card::ID_RAID, Error::CIVILIZATION_HAS_NO_URBAN_WORKER,
                  [](const PoliticalMatch& match) {
                      // Takes away the only urban worker seat 1 has at the start.
                      match.civilization(1)->getBuildingTechByCardId(Card::ID_PHILOSOPHY)->setWorkers(0);
                  }},
             {Card::ID_ASSASSINATE, Error::CIVILIZATION_HAS_NO_LEADER, [](const PoliticalMatch&) {}},
             {Card::ID_SABOTAGE, Error::CIVILIZATION_HAS_NO_WONDER_UNDER_CONSTRUCTION,
              [](const PoliticalMatch&) {}},
             {Card::ID_ANNEX, Error::CIVILIZATION_HAS_NO_COLONY, [](const PoliticalMatch&) {}},
             {Card::ID_PLUNDER, Error::PLAYER_HAS_LEFT_MATCH,
              [](const PoliticalMatch& match) { match.player(1)->leaveMatch(); }},
             // This leader makes every attack twice as dear.
             {Card::ID_PLUNDER, Error::NO_FREE_MILITARY_ACTION,
              [](const PoliticalMatch& match) {
                  match.civilization(1)->setLeader(TestMatch::card(Card::ID_LEADER_PACIFIST));
              }},
         }) {
        const PoliticalMatch match{3, 1, 1};
        // Leaves seat 1 as the only possible target. With seat 2 still playing, the card could be
        // used against it and the last check below would fail.
        match.player(2)->leaveMatch();
        each.prepare(match);
        EXPECT_FALSE(match.attack(1, each.cardId)) << each.cardId;
        EXPECT_EQ(match.error(), each.error) << each.cardId;
        // A refused attack must not leave a half-begun aggression behind.
        EXPECT_EQ(match.world()->getPendingAction(), nullptr);
        // This asks whether there is any target at all, so the particular reason gives way to the
        // general error.
        EXPECT_FALSE(match.brain()->canPlayAttackCard(match.player(0), TestMatch::card(each.cardId)));
        EXPECT_EQ(match.error(), Error::NO_CIVILIZATION_TO_ATTACK);
    }
}

TEST(BrainAggressionsTest, OneTargetIsEnoughToPlayTheCard) {
    const PoliticalMatch match{3, 1, 1};
    // Seat 2 remains and is enough for the card to be playable, and no error of the skipped seat
    // may linger.
    match.player(1)->leaveMatch();
    EXPECT_TRUE(match.brain()->canPlayAttackCard(match.player(0), TestMatch::card(Card::ID_PLUNDER)));
    EXPECT_EQ(match.error(), 0);
    // The phase rules the card out even for seat 2, which was a valid target a moment ago.
    match->setPhase(Match::MAIN_PHASE);
    EXPECT_FALSE(match.brain()->canPlayAttackCard(match.player(0), TestMatch::card(Card::ID_PLUNDER), 2));
    EXPECT_EQ(match.error(), Error::BAD_PHASE);
}

TEST(BrainAggressionsTest, TheLastRoundKnowsNoWarsAndNoSacrifices) {
    const PoliticalMatch match{3, 3};
    // Empty civil decks are what brings the match into its last round.
    for (const auto& deck : match.world()->getCivilDecks())
        deck->setCards({});
    EXPECT_FALSE(
        match.brain()->canPlayAttackCard(match.player(0), TestMatch::card(Card::ID_WAR_OVER_TERRITORY), 1));
    EXPECT_EQ(match.error(), Error::NO_WARS_IN_LAST_AGE);
    // Units may not be given up now. The refusal sets no error code and starts nothing, as the
    // same attack without units succeeds next.
    EXPECT_FALSE(match.attack(1, Card::ID_PLUNDER, match.army(0, 1)));
    EXPECT_EQ(match.error(), 0);
    ASSERT_TRUE(match.attack(1, Card::ID_PLUNDER));
    // The rule binds the defender too. The refused answer leaves the aggression open, so it can be
    // answered again without units.
    EXPECT_FALSE(defend(match, match.army(1, 1)));
    EXPECT_TRUE(defend(match));
}

TEST(BrainAggressionsTest, SomeWinnersChooseWhatTheyTake) {
    // With each of these cards the winner has something to decide, so the aggression has to wait
    // for seat 0 after the answer.
    for (const int cardId : {Card::ID_PLUNDER, Card::ID_PLUNDER_2, Card::ID_PLUNDER_3, Card::ID_RAID,
                             Card::ID_RAID_2, Card::ID_RAID_3, Card::ID_ANNEX}) {
        const PoliticalMatch match{5, 1};
        // The stronger cards cost more than a new match provides, so both the free actions and the
        // counted total are raised.
        match.civilization(0)->getStats().setFreeMilitaryActions(3);
        match.civilization(0)->getStatsCounted().addStat({Stat::MILITARY_ACTIONS, 3});
        // ANNEX needs a colony to take. The other cards get the same position, to show that they
        // leave it alone.
        match.civilization(1)->addColonyCard(TestMatch::card(Card::ID_WEALTHY_TERRITORY), false);
        ASSERT_TRUE(match.attack(1, cardId)) << match.error();
        ASSERT_TRUE(defend(match));
        EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_ANSWERED) << cardId;
        EXPECT_THAT(match.action().getPlayersVector(), ElementsAre(0)) << cardId;

        // Naming a colony may have an effect for ANNEX alone. The size compared below is therefore
        // 1 for that card and 0 for the rest.
        match.brain()->chooseAggressionCards(match.player(0),
                                             {TestMatch::card(Card::ID_WEALTHY_TERRITORY)->getId()});
        EXPECT_EQ(match.civilization(0)->getColonies().size(), cardId == Card::ID_ANNEX) << cardId;
    }
}

// ---- Plunder ----

TEST(BrainAggressionsTest, ATieHoldsTheDefence) {
    const PoliticalMatch match{3, 1};
    ASSERT_TRUE(match.attack(1, Card::ID_PLUNDER));
    // The card costs all the military actions seat 0 has here, and it leaves the hand as soon as
    // it is played.
    EXPECT_EQ(match.civilization(0)->getStats().getFreeMilitaryActions(), 0);
    EXPECT_FALSE(match.civilization(0)->getMilitaryHand()->hasCards());

    const int defence = match.hold(1, Card::ID_DEFENSE_1)->getId();
    // The attempt by seat 0 must not use up the answer, which seat 1 gives next.
    EXPECT_FALSE(match.brain()->respondAggressionCard(match.player(0), {}, {}))
        << "not the attacker's to answer";
    // 1 warrior and the 2 of the defence card equal the 3 of the attacker, and a tie goes to the
    // defender. The card is spent even so.
    ASSERT_TRUE(defend(match, {}, {defence}));
    EXPECT_EQ(match.action().getDefenderDefences(), 2);
    EXPECT_EQ(match.action().getResponse(), PendingAction::AGGRESSION_DEFENDED);
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_RESOLVED);
    EXPECT_EQ(match.action().getWinnerId(), match.player(1)->getId());
    EXPECT_FALSE(match.action().hasPlayers());
    EXPECT_FALSE(match.civilization(1)->getMilitaryHand()->hasCards());

    // Gives seat 1 something that could be taken, so that an empty store cannot be the reason why
    // nothing moves.
    match.civilization(1)->addFood(1);
    match.brain()->chooseAggressionLoot(match.player(0), {{Stat::FOOD, 1}});
    EXPECT_EQ(match.civilization(0)->getFood(), 0) << "nothing was won";
}

TEST(BrainAggressionsTest, ASacrificeDecides) {
    const PoliticalMatch match{3, 4};
    // Two warriors form an army under this tactic, and its bonus decides the fight below.
    match.civilization(0)->setTactic(dynamic_cast<TacticCard*>(TestMatch::card(Card::ID_FIGHTING_BAND)));
    EXPECT_FALSE(match.attack(1, Card::ID_PLUNDER, match.army(0, 4))) << "more units than there are";
    ASSERT_TRUE(match.attack(1, Card::ID_PLUNDER, match.army(0, 2)));
    // The units given up stay until the defender has answered; only then do the 3 warriors become
    // 1.
    EXPECT_EQ(match.warriors(0)->getUnits(), 3);
    ASSERT_TRUE(defend(match, {}, {match.hold(1, Card::ID_DEFENSE_1)->getId()}));
    // 3 warriors and 2 for those given up make 5, which is less than the defender's 4 and 2 from
    // the card. The win therefore needs the bonus of the tactic.
    EXPECT_EQ(match.action().getResponse(), PendingAction::AGGRESSION_WON) << "the tactic counts, too";
    EXPECT_EQ(match.warriors(0)->getUnits(), 1);
    // The one warrior left cannot form an army, so the bonus is gone from the count.
    EXPECT_EQ(match.civilization(0)->getStatsCounted().getAttack(), 1);
}

TEST(BrainAggressionsTest, PlunderTakesWhatTheCardAllows) {
    const PoliticalMatch match{3, 1};
    // Both sides start with goods, so the checks can tell a transfer from a store that is simply
    // set.
    for (int seat : {0, 1}) {
        match.civilization(seat)->addFood(2);
        match.civilization(seat)->addResources(2);
    }
    ASSERT_TRUE(match.attack(1, Card::ID_PLUNDER));
    ASSERT_TRUE(defend(match));
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_ANSWERED);
    EXPECT_THAT(match.action().getPlayersVector(), ElementsAre(0));

    const auto take = [&](int resources, int food) {
        return match.brain()->chooseAggressionLoot(match.player(0),
                                                   {{Stat::RESOURCE, resources}, {Stat::FOOD, food}});
    };
    // 4 goods are more than the card allows. The next call stays at 3 in all but asks for more
    // resources than the 2 in store. Neither refusal may move anything or end the choice.
    EXPECT_FALSE(take(2, 2));
    EXPECT_FALSE(take(3, 0));
    EXPECT_EQ(match.civilization(1)->getResources(), 2);
    // 2 and 1 reach the limit of 3. Seat 0 goes from 2 to 4 resources and from 2 to 3 food, and
    // seat 1 loses the same amounts.
    EXPECT_TRUE(take(2, 1));
    EXPECT_EQ(match.civilization(0)->getResources(), 4);
    EXPECT_EQ(match.civilization(0)->getFood(), 3);
    EXPECT_EQ(match.civilization(1)->getResources(), 0);
    EXPECT_EQ(match.civilization(1)->getFood(), 1);
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_CLOSED);
    EXPECT_FALSE(match.action().hasPlayers());
}

// ---- The other cards ----

TEST(BrainAggressionsTest, EnslavesOnlyFreeWorkers) {
    for (const bool hasWorker : {true, false}) {
        const PoliticalMatch match{3, 1};
        // The flag serves as the number of free workers, 1 or 0.
        match.civilization(1)->getStats().setFreeWorkers(hasWorker);
        ASSERT_TRUE(match.attack(1, Card::ID_ENSLAVE, match.army(0, 1)));
        ASSERT_TRUE(defend(match));
        // The resources arrive at once if there is a free worker to take. Without one nothing is
        // gained yet, as the defender has to name somebody first.
        EXPECT_EQ(match.civilization(0)->getResources(), hasWorker ? 3 : 0);
        EXPECT_EQ(match.civilization(1)->getStats().getFreeWorkers(), 0);
        // The warrior given up for the attack is lost either way.
        EXPECT_EQ(match.warriors(0)->getUnits(), 2);
        if (hasWorker) {
            EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_RESOLVED);
            EXPECT_THAT(match.action().getLoot(), ElementsAre(Pair(Stat::FREE_WORKER, 1)));
        } else {
            // The defender chooses whom it gives up.
            EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_LOOTING);
            EXPECT_THAT(match.action().getPlayersVector(), ElementsAre(1));
            EXPECT_THAT(match.action().getLoot(), IsEmpty());
        }
    }
}

TEST(BrainAggressionsTest, TakesCultureAndScience) {
    // held and left are what the defender has before and after, gained is what the attacker has in
    // the end, and loot is what the action records.
    struct Case {
        int cardId;
        int stat;
        int held;
        int left;
        int gained;
        int loot;
    };
    for (const Case& each : {
             // SPY takes at most 5, so 3 are taken whole and 8 leave 3. ARMED_INTERVENTION brings
             // its winner the full 7 even if the loser had just 4, and the loot then records the 4
             // really lost.
             Case{Card::ID_SPY, Stat::SCIENCE, 3, 0, 3, 3},
             {Card::ID_SPY, Stat::SCIENCE, 8, 3, 5, 5},
             {Card::ID_ARMED_INTERVENTION, Stat::CULTURE, 4, 0, 7, 4},
             {Card::ID_ARMED_INTERVENTION, Stat::CULTURE, 10, 3, 7, 7},
         }) {
        const PoliticalMatch match{3, 1};
        match.civilization(0)->getStats().addStat({each.stat, 0});
        match.civilization(1)->getStats().addStat({each.stat, each.held});
        ASSERT_TRUE(match.attack(1, each.cardId));
        ASSERT_TRUE(defend(match));
        EXPECT_EQ(match.civilization(0)->getStats().getStatValue(each.stat), each.gained) << each.cardId;
        EXPECT_EQ(match.civilization(1)->getStats().getStatValue(each.stat), each.left) << each.cardId;
        EXPECT_THAT(match.action().getLoot(), ElementsAre(Pair(each.stat, each.loot)));
        EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_RESOLVED);
    }
}

TEST(BrainAggressionsTest, LeadersAndUnfinishedWondersAreLost) {
    for (const int cardId : {Card::ID_ASSASSINATE, Card::ID_SABOTAGE}) {
        const PoliticalMatch match{3, 1};
        const bool isLeader = cardId == Card::ID_ASSASSINATE;
        Card* lost = TestMatch::card(isLeader ? Card::ID_LEADER_DEFENDER : Card::ID_TAJ_MAHAL);
        if (isLeader)
            match.civilization(1)->setLeader(lost);
        else
            match.civilization(1)->addWonderCard(lost, 1);
        const int actions = match.civilization(0)->getStats().getFreeMilitaryActions();
        ASSERT_TRUE(match.attack(1, cardId)) << match.error();
        // The price follows the era of what is to be destroyed, so it differs between the two
        // cards.
        EXPECT_EQ(match.civilization(0)->getStats().getFreeMilitaryActions(), actions - lost->getEra());
        // This leader answers every attack with fame.
        EXPECT_EQ(match.civilization(1)->getStats().getCulture(), isLeader ? 5 : 0);

        ASSERT_TRUE(defend(match));
        // The winner gets 3 culture for each era of the loss, for instance 6 for something of the
        // second era.
        EXPECT_EQ(match.civilization(0)->getStats().getCulture(), 3 * lost->getEra());
        // Both checks hold for both cards, since a match has either the leader or the wonder and
        // loses it.
        EXPECT_EQ(match.civilization(1)->getLeader(), nullptr);
        EXPECT_THAT(match.civilization(1)->getWonders(), IsEmpty());
        // The loot keeps instance ids and stat ids side by side as keys, and their order does not
        // matter here.
        EXPECT_THAT(match.action().getLoot(),
                    UnorderedElementsAre(Pair(lost->getId(), 1), Pair(Stat::CULTURE, 3 * lost->getEra())));
        EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_RESOLVED);
        EXPECT_FALSE(match.action().hasPlayers());
    }
}

TEST(BrainAggressionsTest, TheJournalHoldsThePriceThatWasPaid) {
    // The leaders change the price, one of them doubling it, and for two of the cards the price
    // depends on the leader or wonder that is attacked.
    for (const auto& [cardId, leader] : {std::pair(Card::ID_PLUNDER, Card::ID_LEADER_DEFENDER),
                                         std::pair(Card::ID_PLUNDER, Card::ID_LEADER_PACIFIST),
                                         std::pair(Card::ID_ASSASSINATE, Card::ID_LEADER_DEFENDER),
                                         std::pair(Card::ID_ASSASSINATE, Card::ID_LEADER_PACIFIST),
                                         std::pair(Card::ID_SABOTAGE, Card::ID_LEADER_PACIFIST)}) {
        // The 3 warriors of the attacker win against 1 and lose against 9; the price must be
        // recorded in both cases.
        for (const int defenders : {1, 9}) {
            const PoliticalMatch match{3, defenders};
            match.civilization(1)->setLeader(TestMatch::card(leader));
            match.civilization(1)->addWonderCard(TestMatch::card(Card::ID_TAJ_MAHAL), 1);
            // Enough for the dearest pair in the list.
            constexpr int actions = 6;
            match.civilization(0)->getStats().setFreeMilitaryActions(actions);
            match.civilization(0)->getStatsCounted().addStat({Stat::MILITARY_ACTIONS, actions});
            ASSERT_TRUE(match.attack(1, cardId)) << match.error();
            // Measured before the answer. A successful attack removes the leader or wonder that
            // set the price, so it could not be worked out from the match when the journal entry
            // is written.
            const int paid = actions - match.civilization(0)->getStats().getFreeMilitaryActions();
            ASSERT_TRUE(defend(match));
            match.brain()->onActionTaken(&match.action());
            EXPECT_EQ(match->getJournal()->getLastEntry()->getAction()->getMilitaryActionsUsed(), paid)
                << cardId << " against " << leader << " and " << defenders;
        }
    }
}

TEST(BrainAggressionsTest, ColoniesChangeHands) {
    const PoliticalMatch match{3, 1};
    Card* colony = TestMatch::card(Card::ID_WEALTHY_TERRITORY);
    match.civilization(1)->addColonyCard(colony, false);
    ASSERT_TRUE(match.attack(1, Card::ID_ANNEX));
    ASSERT_TRUE(defend(match));
    const int other = TestMatch::card(Card::ID_FERTILE_TERRITORY)->getId();
    // One of the two colonies does not belong to the defender. The whole choice is refused, and
    // the valid one stays where it is.
    EXPECT_FALSE(match.brain()->chooseAggressionCards(match.player(0), {colony->getId(), other}));
    EXPECT_NE(match.civilization(1)->getColonyById(colony->getId()), nullptr);

    EXPECT_TRUE(match.brain()->chooseAggressionCards(match.player(0), {colony->getId()}));
    EXPECT_THAT(match.civilization(0)->getColonies(), ElementsAre(colony));
    EXPECT_THAT(match.civilization(1)->getColonies(), IsEmpty());
    // The goods this colony brings when it is first settled are not paid again to its new owner.
    EXPECT_EQ(match.civilization(0)->getResources(), 0) << "a colony is settled only once";
    EXPECT_THAT(match.action().getLoot(), ElementsAre(Pair(colony->getId(), 1)));
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_CLOSED);
}

TEST(BrainAggressionsTest, SomePactsPreventAttacksAndOthersEndWithThem) {
    // lasts tells whether the pact is still there after the attempt. A pact that forbids the
    // attack stays, as nothing has happened.
    struct Case {
        int pact;
        bool allowsAttack;
        bool lasts;
    };
    for (const Case& each : {
             Case{Card::ID_PEACE_TREATY, false, true},
             {Card::ID_ACCEPTANCE_OF_SUPREMACY, false, true},
             {Card::ID_LOSS_OF_SOVEREIGNTY, false, true},
             {Card::ID_MILITARY_PACT, true, false},
             {Card::ID_PROMISE_OF_MILITARY_PROTECTION, true, false},
             {Card::ID_INTERNATIONAL_TOURISM, true, true},
         }) {
        SCOPED_TRACE(each.pact);
        const PoliticalMatch match{3, 1, 1};
        match.civilization(1)->addPact(dynamic_cast<PactCard*>(TestMatch::card(each.pact)), 1, true,
                                       match.civilization(0), 0);
        // Puts the effects of the pact into the counted strength before the attack, so that the
        // check for 3 below can show they are taken out again when the pact ends.
        for (const int seat : {0, 1})
            match.civilization(seat)->recountStats();
        EXPECT_EQ(match.attack(1, Card::ID_SPY), each.allowsAttack);
        // Both partners must agree on whether the pact still exists.
        for (const int seat : {0, 1})
            EXPECT_EQ(match.civilization(seat)->hasPact(each.pact), each.lasts);
        if (each.allowsAttack) {
            EXPECT_EQ(match.action().getAggressorAttack(), 3) << "the pact gives no strength any more";
        } else {
            EXPECT_EQ(match.error(), Error::CIVILIZATION_HAS_PACT_WITH_YOU);
        }
    }
}

} // namespace
} // namespace zelvane::civ
