// Wars: declared, fought, and won by either side.
#include "game/rules/PoliticalMatch.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

// Follows one war through declaration, attack and answer. The braces give the number of warriors
// of each seat, so nobody here has more than one.
TEST(BrainWarsTest, ADeclaredWarMustBeFoughtFirst) {
    const PoliticalMatch match{1, 1, 1};
    auto* war = match.hold<WarCard>(0, Card::ID_WAR_OVER_RESOURCES);
    ASSERT_TRUE(match.brain()->playWarCard(match.player(0), war, 1)) << match.error();
    EXPECT_EQ(match.civilization(0)->getStats().getFreeMilitaryActions(), 0);
    // The war is listed with the attacked side, while the card has left the hand of the attacker.
    EXPECT_EQ(match.civilization(1)->getWars().at(0), war);
    EXPECT_FALSE(match.civilization(0)->getMilitaryHand()->hasCards());

    // Three seats make three turns a round, so seat 0 is on turn again.
    match->setTurnNumber(match->getTurnNumber() + 3);
    // Declaring the war had used up the military actions. With new ones, the refusal below cannot
    // come from a lack of them.
    match.civilization(0)->resetActions(0);
    EXPECT_FALSE(match.attack(1, Card::ID_SPY));
    EXPECT_EQ(match.error(), Error::YOU_CAN_ONLY_MAKE_WAR_ATTACK);

    // The three attempts fail one by one: a war that was never declared, the wrong opponent, and
    // two warriors where there is one.
    auto* other = dynamic_cast<WarCard*>(TestMatch::card(Card::ID_HOLY_WAR));
    EXPECT_FALSE(match.brain()->attackWar(match.player(0), other, 1, {}));
    EXPECT_FALSE(match.brain()->attackWar(match.player(0), war, 2, {}));
    EXPECT_FALSE(match.brain()->attackWar(match.player(0), war, 1, match.army(0, 2)))
        << "more than there are";
    // An empty army is allowed; nobody has to sacrifice units in order to attack.
    EXPECT_TRUE(match.brain()->attackWar(match.player(0), war, 1, {}));
    EXPECT_FALSE(match.brain()->respondWarCard(match.player(1), match.army(1, 2))) << "more than there are";
    match.brain()->respondWarCard(match.player(2), {}); // not the one who is attacked
    // Neither the oversized army nor the answer from seat 2 has moved the war on. It still waits
    // for seat 1.
    EXPECT_EQ(match.action().getStatus(), PendingAction::WAR_ATTACKED);
    EXPECT_THAT(match.action().getPlayersVector(), ElementsAre(1));
}

TEST(BrainWarsTest, TheStrongerSideTakesItsPrize) {
    struct Case {
        int cardId;
        int attackers;
        int defenders;
        int response;
        int status;
        std::vector<int> queue;
        int stat;        ///< what changes hands
        int attackerHas; ///< after both had 10
        int defenderHas;
    };
    using enum PendingAction::Response;
    using Status = PendingAction::Status;
    // Culture moves by the difference in strength: 5 to 1 takes 4, so 14 and 6, but 15 to 1 takes
    // only the 10 there are. Territory goes in steps: a difference of 2 brings 1, of 3 brings 2. A
    // holy war gives its winner culture, 6 for two people, and takes none from the loser. When a
    // choice is left, WAR_ANSWERED waits for the attacker and WAR_LOOTING for the defender.
    for (const Case& each : {
             Case{Card::ID_WAR_OVER_CULTURE, 5, 1, WAR_WON, Status::WAR_RESOLVED, {}, Stat::CULTURE, 14, 6},
             {Card::ID_WAR_OVER_CULTURE, 1, 5, WAR_LOST, Status::WAR_RESOLVED, {}, Stat::CULTURE, 6, 14},
             {Card::ID_WAR_OVER_CULTURE_3, 15, 1, WAR_WON, Status::WAR_RESOLVED, {}, Stat::CULTURE, 20, 0},
             {Card::ID_WAR_OVER_CULTURE, 2, 2, WAR_TIED, Status::WAR_RESOLVED, {}, Stat::CULTURE, 10, 10},
             {Card::ID_WAR_OVER_TERRITORY,
              3,
              1,
              WAR_WON,
              Status::WAR_RESOLVED,
              {},
              Stat::POPULATION_BONUS,
              11,
              9},
             {Card::ID_WAR_OVER_TERRITORY,
              1,
              4,
              WAR_LOST,
              Status::WAR_RESOLVED,
              {},
              Stat::POPULATION_BONUS,
              8,
              12},
             {Card::ID_WAR_OVER_TERRITORY,
              1,
              1,
              WAR_TIED,
              Status::WAR_RESOLVED,
              {},
              Stat::POPULATION_BONUS,
              10,
              10},
             {Card::ID_WAR_OVER_RESOURCES, 3, 1, WAR_WON, Status::WAR_ANSWERED, {0}, Stat::CULTURE, 10, 10},
             {Card::ID_WAR_OVER_RESOURCES, 1, 3, WAR_LOST, Status::WAR_LOOTING, {1}, Stat::CULTURE, 10, 10},
             {Card::ID_WAR_OVER_TECHNOLOGY, 1, 1, WAR_TIED, Status::WAR_RESOLVED, {}, Stat::SCIENCE, 10, 10},
             // Seven stronger: two people, one of whom must be found in the city.
             {Card::ID_HOLY_WAR, 8, 1, WAR_WON, Status::WAR_LOOTING, {1}, Stat::CULTURE, 16, 10},
             {Card::ID_HOLY_WAR, 1, 8, WAR_LOST, Status::WAR_ANSWERED, {0}, Stat::CULTURE, 10, 16},
             {Card::ID_HOLY_WAR, 4, 1, WAR_WON, Status::WAR_RESOLVED, {}, Stat::CULTURE, 13, 10},
         }) {
        SCOPED_TRACE(testing::Message() << each.cardId << ": " << each.attackers << " to " << each.defenders);
        const PoliticalMatch match{each.attackers, each.defenders};
        // Ten on both sides leave room for a loss as well as a gain.
        for (int seat : {0, 1})
            match.civilization(seat)->getStats().addStat({each.stat, 10});
        match.fight(each.cardId);
        EXPECT_EQ(match.action().getResponse(), each.response);
        EXPECT_EQ(match.action().getStatus(), each.status);
        // The winner picks goods, whereas after a holy war the loser picks the people, so the seat
        // that is awaited depends on the card as well as on the outcome.
        EXPECT_EQ(match.action().getPlayersVector(), each.queue);
        EXPECT_EQ(match.civilization(0)->getStats().getStatValue(each.stat), each.attackerHas);
        EXPECT_EQ(match.civilization(1)->getStats().getStatValue(each.stat), each.defenderHas);
        // The war is taken off both sides as soon as it is decided, even if the loot has yet to be
        // chosen.
        EXPECT_FALSE(match.civilization(0)->hasMyWar());
        EXPECT_FALSE(match.civilization(1)->isWarDeclaredAgainstYou());
        // Reads as an implication: if the war was tied, there must be no loot.
        EXPECT_TRUE(each.response != WAR_TIED || match.action().getLoot().empty());
    }
}

TEST(BrainWarsTest, TheSummaryNamesThePrize) {
    struct Case {
        int cardId;
        int attackers;
        Brain::Loot loot;
    };
    // With one defender the difference is one less than the attackers: 8 give 7 culture, 15 would
    // give 14 but stop at the 10 the loser owns. For a holy war a difference of 2 is too small for
    // any prize.
    for (const Case& each : {
             Case{Card::ID_WAR_OVER_CULTURE, 8, {{Stat::CULTURE, 7}}},
             {Card::ID_WAR_OVER_CULTURE, 15, {{Stat::CULTURE, 10}}},
             {Card::ID_WAR_OVER_TERRITORY, 8, {{Stat::POPULATION, 3}}},
             {Card::ID_HOLY_WAR, 8, {{Stat::CULTURE, 6}, {Stat::FREE_WORKER, 2}}},
             {Card::ID_HOLY_WAR, 3, {}},
         }) {
        SCOPED_TRACE(testing::Message() << each.cardId << ": " << each.attackers);
        const PoliticalMatch match{each.attackers, 1};
        match.civilization(1)->getStats().setCulture(10);
        match.fight(each.cardId);
        EXPECT_EQ(match.action().getLoot(), each.loot);
        // Holds for the empty prize too: whoever is stronger is the winner, even with nothing to
        // take.
        EXPECT_EQ(match.action().getWinnerId(), match.player(0)->getId());
    }
}

TEST(BrainWarsTest, AHolyWarCostsPeople) {
    // A difference of 7 costs two people. One is the free worker, who goes at once; the other must
    // come out of a building, and that choice stays open.
    const PoliticalMatch match{8, 1};
    match.fight(Card::ID_HOLY_WAR);
    EXPECT_EQ(match.civilization(1)->getStats().getFreeWorkers(), 0);
    EXPECT_EQ(match.action().getResult(1, PendingAction::RESULT_BUILDINGS), 1);
    EXPECT_EQ(match.action().getResult(1, PendingAction::RESULT_POPULATION), 1);
    // A result that was never set reads as -1, which keeps it apart from a real zero.
    EXPECT_EQ(match.action().getResult(1, PendingAction::RESULT_DEFAULT), -1);
}

TEST(BrainWarsTest, GoodsUpToTheDifference) {
    // The defender is stronger by 3 and may therefore take up to 3 goods from the attacker.
    const PoliticalMatch match{1, 4};
    match.civilization(0)->addFood(5);
    match.fight(Card::ID_WAR_OVER_RESOURCES);
    // One more than the difference, although seat 0 has 5 food to give.
    EXPECT_FALSE(match.brain()->chooseWarLoot(match.player(1), {{Stat::FOOD, 4}}));
    // The amount is within the limit, but seat 0 was given food and no resources.
    EXPECT_FALSE(match.brain()->chooseWarLoot(match.player(1), {{Stat::RESOURCE, 1}}));
    EXPECT_TRUE(match.brain()->chooseWarLoot(match.player(1), {{Stat::FOOD, 3}}));
    EXPECT_EQ(match.civilization(0)->getFood(), 2);
    EXPECT_EQ(match.civilization(1)->getFood(), 3);
    EXPECT_EQ(match.action().getStatus(), PendingAction::WAR_RESOLVED) << "the attacker must see it";
}

TEST(BrainWarsTest, EveryWarHasItsOwnPrize) {
    // Each war is offered the loot of the other one: food for technology, a card for resources.
    for (const int cardId : {Card::ID_WAR_OVER_TECHNOLOGY, Card::ID_WAR_OVER_RESOURCES}) {
        const PoliticalMatch match{12, 1};
        Card* civic = TestMatch::card(Card::ID_CODE_OF_LAWS);
        // The loser owns both kinds, so a refusal cannot be explained by there being nothing to
        // take.
        match.civilization(1)->addCivicTechCard(civic);
        match.civilization(1)->addFood(1);
        match.fight(cardId);
        if (cardId == Card::ID_WAR_OVER_TECHNOLOGY)
            match.brain()->chooseWarLoot(match.player(0), {{Stat::FOOD, 1}});
        else
            match.brain()->chooseWarCards(match.player(0), 0, {civic->getId()});
        EXPECT_EQ(match.civilization(0)->getFood(), 0);
        EXPECT_THAT(match.civilization(0)->getCivicTechs(), IsEmpty());
        EXPECT_THAT(match.action().getPlayersVector(), ElementsAre(0)) << "the winner still has to choose";
    }
}

TEST(BrainWarsTest, TechnologyUpToTheDifference) {
    const PoliticalMatch match{12, 1};
    Card* civic = TestMatch::card(Card::ID_CODE_OF_LAWS);
    match.civilization(1)->addCivicTechCard(civic);
    match.civilization(0)->getStats().setScience(0);
    match.civilization(1)->getStats().setScience(2);
    match.fight(Card::ID_WAR_OVER_TECHNOLOGY);
    // The card is paid out of the difference of 12 to 1, and what remains may be taken as science.
    const int rest = 11 - civic->getScienceCost();
    // The loser has 2 science. Only if the remainder is larger does the test show that the loser's
    // stock sets the limit.
    ASSERT_GT(rest, 2);
    EXPECT_FALSE(match.brain()->chooseWarCards(match.player(0), rest + 1, {civic->getId()}));
    // The loser was never given this card, so it cannot be taken.
    EXPECT_FALSE(
        match.brain()->chooseWarCards(match.player(0), 0, {TestMatch::card(Card::ID_MASONRY)->getId()}));
    EXPECT_THAT(match.civilization(0)->getCivicTechs(), IsEmpty());

    EXPECT_TRUE(match.brain()->chooseWarCards(match.player(0), rest, {civic->getId()}));
    EXPECT_THAT(match.civilization(0)->getCivicTechs(), ElementsAre(civic));
    EXPECT_THAT(match.civilization(1)->getCivicTechs(), IsEmpty());
    EXPECT_EQ(match.civilization(0)->getStatsCounted().getCivilActions(), 5) << "one comes with the law";
    EXPECT_EQ(match.civilization(1)->getStatsCounted().getCivilActions(), 4);
    EXPECT_EQ(match.civilization(0)->getStats().getScience(), 2) << "no more than there was";
    EXPECT_EQ(match.civilization(1)->getStats().getScience(), 0);
    // The loot names the 2 science really moved and not the larger amount asked for. Stats and
    // card ids share one map, with 1 as the value for a card.
    EXPECT_THAT(match.action().getLoot(), ElementsAre(Pair(Stat::SCIENCE, 2), Pair(civic->getId(), 1)));
    // Here the attacker won and made the choice, so nobody is left who must see the result, and
    // the war closes at once.
    EXPECT_EQ(match.action().getStatus(), PendingAction::WAR_CLOSED);
}

TEST(BrainWarsTest, AWinnerWhoGivesUpTakesNothing) {
    const PoliticalMatch match{2, 6, 1};
    // Both sides sacrifice units: seat 0 keeps 1 of 2 and seat 1 keeps 4 of 6. The defender wins
    // and would now choose goods.
    match.fight(Card::ID_WAR_OVER_RESOURCES, match.army(0, 1), match.army(1, 2));
    EXPECT_EQ(match.warriors(0)->getUnits(), 1);
    EXPECT_EQ(match.warriors(1)->getUnits(), 4);
    EXPECT_EQ(match.action().getDefenderSacrificed(), 2);
    // The strength follows the units that are left, one for each warrior.
    EXPECT_EQ(match.civilization(1)->getStatsCounted().getAttack(), 4);
    match.putOnTurn(1);
    ASSERT_TRUE(match.brain()->leaveMatch(match.onTurn()));
    EXPECT_EQ(match.warriors(0)->getUnits(), 1) << "the units were given up once";
    // The fight was already decided, yet leaving before the choice cancels it, and the queue is
    // emptied so that the match does not wait for the absent winner.
    EXPECT_EQ(match.action().getResponse(), PendingAction::WAR_CANCELED);
    EXPECT_FALSE(match.action().hasPlayers());
}

} // namespace
} // namespace zelvane::civ
