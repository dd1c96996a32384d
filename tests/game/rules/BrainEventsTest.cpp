// What every event does, and the auction of a colony.
#include "game/rules/PoliticalMatch.h"

#include <array>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Hands the event straight to resolveEvent, so the piles that playCard and resolveLastEvent work
// with play no part. The event counts as played by seat 0 unless told otherwise, even where
// another seat is on turn, as in EventMatch. What it did is then read from the pending action and
// the civilizations.
bool resolve(const PoliticalMatch& match, int cardId, int playedBy = 0) {
    return match.brain()->resolveEvent(match.player(playedBy), nullptr, TestMatch::card(cardId));
}

int getFood(const Civilization& civilization) {
    return civilization.getFood();
}
int getResources(const Civilization& civilization) {
    return civilization.getResources();
}
// The stat is a template argument so that each instance is a plain function of one civilization
// and fits the figure pointers in the case tables. It reads getStats(), not getStatsCounted(),
// which can differ by what a pact adds or takes.
template <int stat>
int get(const Civilization& civilization) {
    return civilization.getStats().getStatValue(stat);
}
// Counts the cards, whatever they are, so a test can see how many were drawn but not which.
int getMilitaryCards(const Civilization& civilization) {
    return civilization.getMilitaryHand()->getSize();
}

// ---- Effects ----

/// Seat 0 is the strongest and happiest, seat 1 the most cultured and without a free worker, seat 2 the
/// weakest. Seat 1 is on turn.
class EventMatch : public PoliticalMatch {
public:
    // The three numbers are the warriors of seats 0, 1 and 2. The expected figures in
    // EveryEventHasItsEffect follow from the values set here, so changing one of them shifts
    // several rows of that table.
    EventMatch() : PoliticalMatch{3, 2, 1} {
        constexpr std::array culture{10, 20, 5};
        constexpr std::array science{5, 9, 0};
        constexpr std::array freeWorkers{1, 0, 1};
        for (int seat = 0; seat < 3; ++seat) {
            Civilization* civilization = this->civilization(seat);
            // Everyone gets enough for a loss to show in full: the rats take exactly these 3 food.
            civilization->addFood(3);
            civilization->addResources(3);
            civilization->getStats().setCulture(culture[seat]);
            civilization->getStats().setScience(science[seat]);
            civilization->getStats().setFreeWorkers(freeWorkers[seat]);
        }
        // This worker is what sets seat 0 apart in happiness. It must be placed before the recount
        // below, or the counted stats would not know of it.
        civilization(0)->getBuildingTechByCardId(Card::ID_RELIGION)->setWorkers(1);
        for (int seat = 0; seat < 3; ++seat)
            civilization(seat)->recountStats();
        // Seats are asked in turn order from here, which is why the table expects 1, 2, 0 and not
        // 0, 1, 2.
        putOnTurn(1);
    }
};

constexpr int NONE = -1; ///< no result; some events also record it on purpose

// Each row is resolved on a match of its own, and one figure is compared before and after for all
// three seats. The recorded results, the seats still to choose and the status are checked as well,
// so an event that changes the right figure but reports it wrongly fails too.
TEST(BrainEventsTest, EveryEventHasItsEffect) {
    // The changes and results are listed by seat. A row has room for one figure, so an event that
    // touches several, such as the trade routes, has several rows. The seats in choosing stand in
    // the order in which they are asked; left empty, the event has to be closed at once.
    struct Case {
        int cardId;
        int (*figure)(const Civilization&);
        std::array<int, 3> changes;
        std::array<int, 3> results{NONE, NONE, NONE};
        std::vector<int> choosing{};
    };
    // Short names for the three stats used most; the rarer ones are written out in their rows.
    constexpr auto culture = get<Stat::CULTURE>;
    constexpr auto science = get<Stat::SCIENCE>;
    constexpr auto workers = get<Stat::FREE_WORKER>;
    for (const Case& each : {
             // The first row names its type so that the braces after it can be read as cases. Two
             // rows traced: the impact of science ranks 9, 5 and 0 science, so seat 1 gets 14
             // culture, seat 0 gets 7 and seat 2 nothing. The crusades move 4 culture from the
             // weakest to the strongest, which leaves seat 2 with 1 of its 5. Signs differ between
             // events: the crusades record -4 for the loser, while the rats record their loss of 3
             // as 3.
             Case{Card::ID_DEVELOPMENT_OF_AGRICULTURE, getFood, {2, 2, 2}},
             {Card::ID_DEVELOPMENT_OF_CRAFTS, getResources, {2, 2, 2}},
             {Card::ID_DEVELOPMENT_OF_MARKETS, getFood, {0, 0, 0}, {NONE, NONE, NONE}, {1, 2, 0}},
             {Card::ID_DEVELOPMENT_OF_POLITICS, getMilitaryCards, {3, 3, 3}},
             {Card::ID_DEVELOPMENT_OF_RELIGION, workers, {0, 0, 0}, {NONE, 0, NONE}, {2, 0}},
             {Card::ID_DEVELOPMENT_OF_SCIENCE, science, {2, 2, 2}},
             {Card::ID_DEVELOPMENT_OF_SETTLEMENT, workers, {1, 1, 1}},
             {Card::ID_DEVELOPMENT_OF_TRADE_ROUTES, getFood, {1, 1, 1}},
             {Card::ID_DEVELOPMENT_OF_TRADE_ROUTES, getResources, {1, 1, 1}},
             {Card::ID_DEVELOPMENT_OF_TRADE_ROUTES, science, {1, 1, 1}},
             {Card::ID_DEVELOPMENT_OF_WARFARE, workers, {0, 0, 0}, {NONE, 0, NONE}, {2, 0}},
             {Card::ID_BARBARIANS, workers, {0, 0, 0}, {NONE, NONE, NONE}, {1}},
             {Card::ID_BORDER_CONFLICT, getResources, {3, 0, 0}, {NONE, NONE, NONE}, {2}},
             {Card::ID_CRUSADES, culture, {4, 0, -4}, {4, NONE, -4}},
             {Card::ID_CULTURAL_INFLUENCE, culture, {1, 0, 0}, {1, 0, 0}},
             {Card::ID_FORAY, getFood, {0, 0, 0}, {NONE, NONE, NONE}, {1, 0}},
             {Card::ID_GOOD_HARVEST, getFood, {2, 2, 2}, {2, 2, 2}},
             {Card::ID_IMMIGRATION, workers, {1, 0, 0}, {1, NONE, NONE}},
             {Card::ID_NEW_DEPOSITS, getResources, {2, 2, 2}, {2, 2, 2}},
             {Card::ID_PESTILENCE, workers, {-1, 0, -1}, {0, NONE, 0}, {1}},
             {Card::ID_RAIDERS, getFood, {0, 0, 0}, {NONE, NONE, NONE}, {1, 2}},
             {Card::ID_RATS, getFood, {-3, -3, -3}, {3, 3, 3}},
             {Card::ID_REIGN_OF_TERROR, workers, {0, 0, -1}, {NONE, NONE, 0}},
             {Card::ID_SCIENTIFIC_BREAKTHROUGH, science, {1, 1, 1}, {1, 1, 1}},
             {Card::ID_UNCERTAIN_BORDERS, get<Stat::POPULATION_BONUS>, {1, 0, -1}},
             {Card::ID_COLD_WAR, science, {6, 6, 0}},
             {Card::ID_CRIME_WAVE, culture, {0, -3, -3}},
             {Card::ID_CRIME_WAVE, get<Stat::STORAGE_BONUS>, {0, -1, -1}},
             {Card::ID_ECONOMIC_PROGRESS, getResources, {2, 0, 0}},
             {Card::ID_INTERNATIONAL_AGREEMENT, getFood, {0, 0, 0}, {NONE, NONE, NONE}, {0}},
             {Card::ID_NATIONAL_PRIDE, culture, {0, 5, 0}, {NONE, 5, NONE}},
             {Card::ID_POPULARIZATION_OF_SCIENCE, culture, {1, 1, 1}, {1, 1, 1}},
             {Card::ID_REFUGEES, culture, {3, 0, -3}, {NONE, NONE, 0}},
             {Card::ID_REFUGEES, workers, {1, 0, -1}, {NONE, NONE, 0}},
             {Card::ID_TERRORISM, culture, {0, 0, 0}, {NONE, NONE, -1}, {2}},
             {Card::ID_IMPACT_OF_AGRICULTURE, culture, {2, 2, 2}, {2, 2, 2}},
             {Card::ID_IMPACT_OF_GOVERNMENT, culture, {10, 10, 10}, {10, 10, 10}},
             {Card::ID_IMPACT_OF_SCIENCE, culture, {7, 14, 0}, {7, 14, 0}},
             {Card::ID_IMPACT_OF_STRENGTH, culture, {14, 7, 0}, {14, 7, 0}},
         }) {
        // A fresh match for every row, since an event changes stocks and stats that the next row
        // counts on.
        const EventMatch match;
        std::array<int, 3> before{};
        for (int seat = 0; seat < 3; ++seat)
            before[seat] = each.figure(*match.civilization(seat));
        // The figures must be read before this call, as the table holds differences and not
        // totals.
        ASSERT_TRUE(resolve(match, each.cardId));
        for (int seat = 0; seat < 3; ++seat) {
            EXPECT_EQ(each.figure(*match.civilization(seat)) - before[seat], each.changes[seat])
                << each.cardId << " for seat " << seat;
            // A seat without a result reads as NONE, so a recorded 0 and no record at all are told
            // apart here. Pestilence shows both: seats 0 and 2 lose their free worker and record
            // 0, while seat 1 has none, records nothing and has to choose.
            EXPECT_EQ(match.action().getResult(seat, PendingAction::RESULT_DEFAULT), each.results[seat])
                << each.cardId << " for seat " << seat;
        }
        // The order counts as well as the seats, because the first in this list is the next to
        // act.
        EXPECT_EQ(match.action().getPlayersVector(), each.choosing) << each.cardId;
        EXPECT_EQ(match.action().getStatus(),
                  each.choosing.empty() ? PendingAction::EVENT_CLOSED : PendingAction::EVENT_CHOOSING)
            << each.cardId;
    }
}

// The pact pulls the counted culture below zero while the civilization's own stays at 0. The event
// must then record 0, not a negative amount.
TEST(BrainEventsTest, InfluenceTakesNothingFromWhoeverHasNoCulture) {
    const PoliticalMatch match{1, 1, 1};
    // addPact wants a PactCard while the card helper hands out plain cards, hence the cast.
    match.civilization(0)->addPact(
        dynamic_cast<PactCard*>(TestMatch::card(Card::ID_PROMISE_OF_MILITARY_PROTECTION)), 0, false,
        match.civilization(1), 1);
    match.civilization(0)->getStats().setCulture(0);
    match.civilization(0)->recountStats();
    // Without this the test could pass for the wrong reason: if the pact stopped costing culture,
    // there would be no negative value left to guard against.
    ASSERT_EQ(match.civilization(0)->getStatsCounted().getCulture(), -1);
    resolve(match, Card::ID_CULTURAL_INFLUENCE);
    EXPECT_EQ(match.action().getResult(0, PendingAction::RESULT_DEFAULT), 0);
}

// The results of economic progress are compared with what really reached each stock, not with
// fixed numbers. A seat whose stock stays the same must therefore have a recorded 0, since a
// missing result would read as -1.
TEST(BrainEventsTest, TheProgressShownIsTheProgressMade) {
    const EventMatch match;
    std::array<int, 3> food{};
    std::array<int, 3> resources{};
    // With its bank empty, this one gets nothing.
    match.civilization(2)->addFood(18);
    // Taken after the extra food above, so that this food is not mistaken for progress.
    for (int seat = 0; seat < 3; ++seat) {
        food[seat] = match.civilization(seat)->getFood();
        resources[seat] = match.civilization(seat)->getResources();
    }
    resolve(match, Card::ID_ECONOMIC_PROGRESS);
    for (int seat = 0; seat < 3; ++seat) {
        const Civilization& civilization = *match.civilization(seat);
        EXPECT_EQ(match.action().getResult(seat, PendingAction::RESULT_FOOD),
                  civilization.getFood() - food[seat]);
        EXPECT_EQ(match.action().getResult(seat, PendingAction::RESULT_RESOURCE),
                  civilization.getResources() - resources[seat]);
    }
}

// Seat 0 is left without a farm worker and goes hungry during its progress. Its culture falls from
// 20 to 16, and the loss is recorded as a positive 4.
TEST(BrainEventsTest, ProgressTellsOfTheCultureThatHungerCosts) {
    const PoliticalMatch match{1, 1};
    Civilization* starving = match.civilization(0);
    starving->getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(0);
    starving->getStats().addStat({Stat::POPULATION_BONUS, -5});
    starving->getStats().setCulture(20);
    // The changes above are set directly on the building and the stats, so the counted values have
    // to be brought up to date before the event looks at them.
    starving->recountStats();
    resolve(match, Card::ID_ECONOMIC_PROGRESS);
    EXPECT_EQ(starving->getStats().getCulture(), 16);
    EXPECT_EQ(match.action().getResult(0, PendingAction::RESULT_CULTURE), 4);
    // Asks for presence and not for a value: whoever doesn't starve has no culture entry at all,
    // not even a 0.
    EXPECT_FALSE(match.action().hasResult(1, PendingAction::RESULT_CULTURE));
}

// With three seats the foray and the raiders each name two of them, as the table above shows. In a
// match of two the foray names just the stronger, seat 0, and the raiders just the weaker, seat 1.
TEST(BrainEventsTest, BetweenTwoOnlyOneIsNamed) {
    for (const auto& [cardId, seat] : {std::pair(Card::ID_FORAY, 0), std::pair(Card::ID_RAIDERS, 1)}) {
        const PoliticalMatch match{3, 1};
        resolve(match, cardId);
        EXPECT_THAT(match.action().getPlayersVector(), ElementsAre(seat)) << cardId;
    }
    // The cold war narrows in the same way: the second strongest of three gains 6 science, the
    // second of two gains nothing.
    const PoliticalMatch match{3, 1};
    const int science = match.civilization(1)->getStats().getScience();
    resolve(match, Card::ID_COLD_WAR);
    EXPECT_EQ(match.civilization(1)->getStats().getScience(), science);
}

// Barbarians hit the most cultured seat if it is also among the weakest. How many count as weakest
// depends on how many seats the match began with: one for two seats, two for more, taken from
// those who still play.
TEST(BrainEventsTest, BarbariansSpareTheStrong) {
    // The warriors and the seats in left go by seat number. The seat in richest is given the most
    // culture, and isHit tells whether it should lose a worker.
    struct Case {
        std::initializer_list<int> warriors;
        int richest;
        bool isHit;
        std::vector<int> left{};
    };
    // With 4, 3, 2 and 1 warriors seats 2 and 3 are the weakest, so seat 1 is spared. Once seat 3
    // has left, seats 1 and 2 are, and seat 1 is hit. When seats 2 and 3 are both gone even seat
    // 0, the strongest, is one of the last two and is hit, though in a match begun with two it
    // would be spared.
    for (const Case& each :
         {Case{{4, 3, 2, 1}, 3, true}, Case{{4, 3, 2, 1}, 2, true}, Case{{4, 3, 2, 1}, 1, false},
          Case{{2, 1}, 1, true}, Case{{2, 1}, 0, false}, Case{{4, 3, 2, 1}, 1, true, {3}},
          Case{{4, 3, 2, 1}, 0, false, {3}}, Case{{4, 3, 2, 1}, 0, true, {2, 3}}}) {
        const PoliticalMatch match(each.warriors);
        for (const int seat : each.left)
            match.player(seat)->leaveMatch();
        match.civilization(each.richest)->getStats().setCulture(30);
        resolve(match, Card::ID_BARBARIANS);
        // Each seat starts with one free worker, so the negated flag is the number left: 0 after a
        // hit, 1 otherwise.
        EXPECT_EQ(match.civilization(each.richest)->getStats().getFreeWorkers(), !each.isHit);
        // The 0 marks the seat as hit and isn't the number of workers lost; a spared seat has no
        // result and reads as -1.
        EXPECT_EQ(match.action().getResult(each.richest, PendingAction::RESULT_DEFAULT), each.isHit ? 0 : -1);
    }
}

// Seat 0 has three discontent workers in every case. Rebellion takes 2 civil actions for each of
// them, 6 in all, and civil unrest 4 culture for each, 12 in all, but emigration takes just 2
// workers and not all 3.
TEST(BrainEventsTest, UnrestCostsActionsCultureAndPeople) {
    struct Case {
        int cardId;
        int (*figure)(const Civilization&);
        int change;
        int result;
    };
    // The first three record the loss as a positive number. The impact of happiness records the
    // change itself, so its result is negative like the change.
    for (const Case& each : {
             Case{Card::ID_REBELLION, get<Stat::FREE_CIVIL_ACTIONS>, -6, 6},
             {Card::ID_CIVIL_UNREST, get<Stat::CULTURE>, -12, 12},
             {Card::ID_EMIGRATION, get<Stat::FREE_WORKER>, -2, 2},
             {Card::ID_IMPACT_OF_HAPPINESS, get<Stat::CULTURE>, -6, -6},
         }) {
        const PoliticalMatch match{1, 1};
        Civilization* civilization = match.civilization(0);
        // Three free workers are more than emigration takes, and 20 culture is more than the 12
        // that unrest costs, so no loss is cut short by an empty stock.
        civilization->getStats().setFreeWorkers(3);
        civilization->getStats().setCulture(20);
        civilization->getStats().addStat({Stat::POPULATION_BONUS, -9});
        civilization->recountStats();
        // The losses in the table are worked out for exactly three discontent workers; if the
        // rules of happiness change, this fails first and points to the cause.
        ASSERT_EQ(civilization->getDiscontentWorkers(), 3);
        const int before = each.figure(*civilization);
        resolve(match, each.cardId);
        EXPECT_EQ(each.figure(*civilization) - before, each.change) << each.cardId;
        EXPECT_EQ(match.action().getResult(0, PendingAction::RESULT_DEFAULT), each.result) << each.cardId;
    }
}

// Iconoclasm removes a leader from an earlier era and spares one of the current era. The result
// names the card that was lost, or is 0 for whoever keeps a leader.
TEST(BrainEventsTest, OldLeadersAreForgotten) {
    const PoliticalMatch match{1, 1};
    match->setRoundNumber(1);
    match.putOnTurn(1);
    // Read after the round and the turn are set, so that it is the era the event will see.
    const int era = match.world()->getCurrentEra();
    Card* old = TestMatch::card(Card::ID_LEADER_CONQUEROR);
    Card* recent = TestMatch::card(Card::ID_LEADER_EXPLORER);
    // The two cards are chosen by their eras. These checks stop the test if the card data no
    // longer puts them on either side of the line.
    ASSERT_LT(old->getEra(), era);
    ASSERT_EQ(recent->getEra(), era);
    match.civilization(0)->setLeader(old);
    match.civilization(1)->setLeader(recent);
    resolve(match, Card::ID_ICONOCLASM);
    EXPECT_EQ(match.civilization(0)->getLeader(), nullptr);
    EXPECT_EQ(match.civilization(1)->getLeader(), recent);
    EXPECT_EQ(match.action().getResult(0, PendingAction::RESULT_DEFAULT), old->getId());
    EXPECT_EQ(match.action().getResult(1, PendingAction::RESULT_DEFAULT), 0);
}

// With one card to lose it is lost at once, with several the owner chooses.
TEST(BrainEventsTest, ColoniesAndWondersAreLost) {
    // Both events follow the same pattern and share the checks, but a lost colony leaves the
    // civilization while a lost wonder stays and becomes obsolete.
    for (const int cardId : {Card::ID_INDEPENDENCE_DECLARATION, Card::ID_RAVAGES_OF_TIME}) {
        for (const int held : {0, 1, 2}) {
            SCOPED_TRACE(testing::Message() << cardId << " with " << held);
            const PoliticalMatch match{9, 1};
            Civilization* civilization = match.civilization(1);
            const bool isColony = cardId == Card::ID_INDEPENDENCE_DECLARATION;
            // The card added first in the loop below, and so the one that must be named when it is
            // the only one held.
            const int first =
                TestMatch::card(isColony ? Card::ID_WEALTHY_TERRITORY : Card::ID_PYRAMIDS)->getId();
            for (int i = 0; i < held; ++i) {
                // Neighbouring card ids supply the second card, counting down for colonies and up
                // for wonders.
                if (isColony)
                    civilization->addColonyCard(TestMatch::card(Card::ID_WEALTHY_TERRITORY - i), false);
                else
                    civilization->addWonderCard(TestMatch::card(Card::ID_PYRAMIDS + i), 9);
            }
            // Read after the wonders are added, as the pyramids bring a civil action that is lost
            // again with them.
            const int civilActions = civilization->getStats().getFreeCivilActions();
            resolve(match, cardId);
            EXPECT_EQ(match.action().getPlayersVector(), held == 2 ? std::vector{1} : std::vector<int>{});
            // Three outcomes: NONE while the owner still has to choose between two, the id of the
            // lost card when there was one, and 0 when there was nothing to lose.
            EXPECT_EQ(match.action().getResult(1, PendingAction::RESULT_DEFAULT), held == 2   ? NONE
                                                                                  : held == 1 ? first
                                                                                              : 0);
            // With two colonies both are still there, because nothing is taken before the choice.
            // With one it is already gone.
            EXPECT_EQ(civilization->getColonies().size(), isColony && held == 2 ? 2U : 0U);
            if (!isColony && held > 0) {
                EXPECT_EQ(civilization->getWonders().front()->isObsolete(), held == 1);
                EXPECT_EQ(civilization->getStats().getFreeCivilActions(), civilActions - (held == 1));
            }
        }
    }
}

// Seats 0 and 1 share the most culture, but seat 0 has left. The event must not wait for a choice
// that concerns it, so nobody is asked and it closes at once.
TEST(BrainEventsTest, TerrorNeedsAVictimWhoStillPlays) {
    const PoliticalMatch match{1, 1, 1};
    match.civilization(0)->getStats().setCulture(5);
    match.civilization(1)->getStats().setCulture(5);
    match.player(0)->leaveMatch();
    match.putOnTurn(1);
    match.civilization(1)->getBuildingTechByCardId(Card::ID_PHILOSOPHY)->setWorkers(0);
    // Played by seat 1, as the default seat no longer takes part.
    resolve(match, Card::ID_TERRORISM, 1);
    EXPECT_THAT(match.action().getPlayersVector(), IsEmpty());
    EXPECT_EQ(match.action().getStatus(), PendingAction::EVENT_CLOSED);
}

// ---- The piles of events ----

TEST(BrainEventsTest, FutureEventsFollowThePresentOnes) {
    // A played event goes from the hand to the future pile. It becomes a present event once the
    // present ones are used up.
    const PoliticalMatch match{1, 1};
    Card* played = match.hold(0, Card::ID_RATS);
    ASSERT_TRUE(match.brain()->playCard(match.player(0), played)) << match.error();
    EXPECT_FALSE(match.civilization(0)->getMilitaryHand()->hasCards());
    // Each pass resolves one present event, and the loop ends when the future pile has moved. The
    // check inside also stops the test if the present pile runs out without that happening, which
    // would otherwise loop forever.
    while (match.world()->getFutureEvents().size() == 1) {
        ASSERT_FALSE(match.world()->getPresentEvents().empty());
        ASSERT_TRUE(match.brain()->resolveLastEvent(match.player(0), played));
    }
    EXPECT_THAT(match.world()->getPresentEvents(), ElementsAre(played));
    // The played card is the last one known: it resolves once, and the second call below finds
    // nothing more and is refused.
    EXPECT_TRUE(match.brain()->resolveLastEvent(match.player(0), nullptr));
    EXPECT_THAT(match.civilization(0)->getEvents(), IsEmpty());
    EXPECT_FALSE(match.brain()->resolveLastEvent(match.player(0), nullptr));
}

// With this setting on, resolveLastEvent takes the card just played instead of the next present
// event, so the present pile stays as it was and the future pile is empty again.
TEST(BrainEventsTest, ADeveloperCanSeeThePlayedEventAtOnce) {
    const PoliticalMatch match{1, 1};
    gameClient->setResolvePlayedEvents(true);
    // A copy, since the pile itself could change during the calls that follow.
    const World::Pile present = match.world()->getPresentEvents();
    Card* played = match.hold(0, Card::ID_RATS);
    ASSERT_TRUE(match.brain()->playCard(match.player(0), played)) << match.error();
    ASSERT_TRUE(match.brain()->resolveLastEvent(match.player(0), played));
    EXPECT_EQ(match.action().getCard(), played);
    EXPECT_EQ(match.world()->getPresentEvents(), present);
    EXPECT_THAT(match.world()->getFutureEvents(), IsEmpty());
}

// An event that waits for choices must outlive the player on turn. When seat 0 leaves, seats 1 and
// 2 still get their turn to choose, and then play goes on with seat 1, the next after the one who
// left.
TEST(BrainEventsTest, TheOthersChooseWhenTheOwnerGivesUp) {
    const PoliticalMatch match{1, 1, 1};
    resolve(match, Card::ID_DEVELOPMENT_OF_MARKETS);
    ASSERT_THAT(match.action().getPlayersVector(), ElementsAre(0, 1, 2));
    match.putOnTurn(0);
    ASSERT_TRUE(match.brain()->leaveMatch(match.onTurn()));
    match->takePoliticalPhase({});
    for (int seat : {1, 2}) {
        ASSERT_EQ(match->getCurrentPlayerPos(), seat);
        // Stands in for the choice itself: whoever has chosen is taken off the list, and the next
        // call passes on to the following seat or ends the event.
        match.action().removeFirstPlayer();
        match->takePoliticalPhase({});
    }
    EXPECT_EQ(match.world()->getPendingAction(), nullptr);
    EXPECT_EQ(match->getCurrentPlayerPos(), 1);
    EXPECT_EQ(match->getPhase(), Match::POLITICAL_PHASE);
}

// ---- Colonies ----

TEST(BrainEventsTest, WithoutUnitsNobodyBids) {
    // No warriors on either side means that no bid could be paid, so the auction is over before it
    // starts.
    const PoliticalMatch match{0, 0};
    resolve(match, Card::ID_WEALTHY_TERRITORY);
    EXPECT_EQ(match.action().getStatus(), PendingAction::COLONY_RESOLVED);
    EXPECT_THAT(match.action().getPlayersVector(), IsEmpty());
}

TEST(BrainEventsTest, OnlyColoniesAreAuctioned) {
    const PoliticalMatch match{3, 1};
    // No event has been resolved yet, so there is nothing to bid on.
    EXPECT_FALSE(match.brain()->resolveLastEventWithBid(match.player(0), 1));
    resolve(match, Card::ID_DEVELOPMENT_OF_MARKETS);
    // The bid comes from the very seat that is asked to choose, so it is refused for the kind of
    // event and not for the turn.
    EXPECT_FALSE(match.brain()->resolveLastEventWithBid(match.player(match.action().getFirstPlayerPos()), 1));
    EXPECT_FALSE(match.brain()->resolveLastEventColony(match.player(0), match.army(0, 1), {}));
    EXPECT_THAT(match.civilization(0)->getColonies(), IsEmpty());
}

/// The military cards that come with it may be more than the hand can hold.
TEST(BrainEventsTest, WhoeverSettlesStrategicLandInTheOwnTurnKeepsAllCards) {
    // Seat 0 is on turn. Just the first case has both conditions, strategic land and the own turn;
    // the other two each lack one and must leave the duty to discard in place.
    for (const auto& [colony, settler, mustDiscard] : {std::tuple(Card::ID_STRATEGIC_TERRITORY, 0, false),
                                                       std::tuple(Card::ID_STRATEGIC_TERRITORY, 1, true),
                                                       std::tuple(Card::ID_WEALTHY_TERRITORY, 0, true)}) {
        const PoliticalMatch match{3, 3};
        resolve(match, colony);
        // A bid of 0 is a pass. Seat 0 speaks first in both cases, so it either opens with 1 or
        // leaves the colony to seat 1.
        ASSERT_TRUE(match.brain()->resolveLastEventWithBid(match.player(0), settler == 0 ? 1 : 0));
        ASSERT_TRUE(match.brain()->resolveLastEventWithBid(match.player(1), settler == 1 ? 1 : 0));
        ASSERT_TRUE(match.brain()->resolveLastEventColony(match.player(settler), match.army(settler, 1), {}));
        EXPECT_EQ(match.civilization(settler)->getMustDiscardCards(), mustDiscard);
    }
}

// Runs the whole auction once for each winner: bidding in turn, then a payment that matches the
// bid of 2. Seat 2 has no units and is never asked.
TEST(BrainEventsTest, TheHighestBidderPaysAndSettles) {
    for (const int winner : {0, 1}) {
        const PoliticalMatch match{3, 3, 0};
        Brain& brain = *match.brain();
        resolve(match, Card::ID_WEALTHY_TERRITORY);
        ASSERT_THAT(match.action().getPlayersVector(), ElementsAre(0, 1));
        EXPECT_FALSE(brain.resolveLastEventWithBid(match.player(1), 2)) << "not this seat's turn";
        EXPECT_FALSE(brain.resolveLastEventWithBid(match.player(0), 4)) << "more than all units are worth";
        // When seat 1 is to win, seat 0 opens with 1 and is outbid with 2. It then has to pass
        // before the auction ends, while a winning seat 0 needs just the one pass of seat 1.
        EXPECT_TRUE(brain.resolveLastEventWithBid(match.player(0), winner == 0 ? 2 : 1));
        // A refused bid keeps the turn with the same seat, which is why seat 1 can bid again on
        // the next line. Both a lower bid and an equal one are refused: 1 against 2 in the first
        // round, 1 against 1 in the second.
        EXPECT_FALSE(brain.resolveLastEventWithBid(match.player(1), 1)) << "not above the last bid";
        EXPECT_TRUE(brain.resolveLastEventWithBid(match.player(1), winner == 0 ? 0 : 2));
        if (winner == 1) {
            EXPECT_TRUE(brain.resolveLastEventWithBid(match.player(0), 0));
        }
        ASSERT_EQ(match.action().getStatus(), PendingAction::COLONY_SACRIFICE);

        EXPECT_FALSE(brain.resolveLastEventWithBid(match.player(winner), 0)) << "too late to pass";

        // A refused payment changes nothing.
        EXPECT_FALSE(brain.resolveLastEventColony(match.player(winner), match.army(winner, 1), {}));
        // Four units where three are held; the call before this one offered one unit, short of the
        // bid of 2.
        EXPECT_FALSE(brain.resolveLastEventColony(match.player(winner), match.army(winner, 4), {}));
        // The right amount, but from the seat that lost the auction.
        EXPECT_FALSE(brain.resolveLastEventColony(match.player(1 - winner), match.army(1 - winner, 2), {}));
        EXPECT_EQ(match.action().getStatus(), PendingAction::COLONY_SACRIFICE);
        EXPECT_EQ(match.action().getWinnerId(), "");
        EXPECT_EQ(match.warriors(winner)->getUnits(), 3);

        // This card adds 1 to the one warrior sent below, which together make up the bid of 2.
        Card* ship = match.hold(winner, Card::ID_DEFENSE_1);
        // A technology that gives nothing needn't be held.
        Brain::UnitCounts units = match.army(winner, 1);
        units[TestMatch::card(Card::ID_KNIGHTS)->getId()] = 0;
        EXPECT_TRUE(brain.resolveLastEventColony(match.player(winner), units, {ship->getId()}));
        EXPECT_EQ(match.action().getStatus(),
                  winner == 0 ? PendingAction::COLONY_CLOSED : PendingAction::COLONY_RESOLVED);
        EXPECT_EQ(match.action().getWinnerId(), match.player(winner)->getId());
        // One of the three warriors was given up. The card made up the rest and has left the hand.
        EXPECT_EQ(match.warriors(winner)->getUnits(), 2);
        EXPECT_FALSE(match.civilization(winner)->getMilitaryHand()->hasCards());
        EXPECT_EQ(match.civilization(winner)->getColonies().size(), 1U);
        EXPECT_EQ(match.civilization(winner)->getResources(), 5);
    }
}

// settleByExplorer needs the leader and a colony card in hand, and it works once. No bids or units
// are involved.
TEST(BrainEventsTest, TheExplorerSettlesOneColonyWithoutAnAuction) {
    const PoliticalMatch match{1, 1};
    Civilization& civilization = *match.civilization(0);
    Card* colony = match.hold(0, Card::ID_STRATEGIC_TERRITORY);
    EXPECT_FALSE(match.brain()->settleByExplorer(match.player(0), colony)) << "without him";

    civilization.setLeader(TestMatch::card(Card::ID_LEADER_EXPLORER));
    EXPECT_FALSE(match.brain()->settleByExplorer(match.player(0), match.hold(0, Card::ID_RATS)));
    ASSERT_TRUE(match.brain()->settleByExplorer(match.player(0), colony)) << match.error();
    EXPECT_EQ(civilization.getColonyById(colony->getId()), colony);
    EXPECT_FALSE(civilization.getMilitaryHand()->hasCard(colony->getCardId()));
    EXPECT_EQ(civilization.getStats().getFreeMilitaryActions(), 1);
    EXPECT_FALSE(civilization.getMustDiscardCards()) << "the colony has brought cards";

    // With the actions restored, the refusal below can't be put down to a lack of them: the
    // explorer has already settled his one colony.
    civilization.resetActions(0);
    EXPECT_FALSE(match.brain()->settleByExplorer(match.player(0), match.hold(0, Card::ID_WEALTHY_TERRITORY)));
}

} // namespace
} // namespace zelvane::civ
