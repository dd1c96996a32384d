// What a computer player wants from the card row.
#include "game/ai/PlanningMatch.h"
#include "game/component/CardData.h"

#include <set>

namespace zelvane::civ {
namespace {

// The table test calls the given of each row without a check, so a row that needs no preparation
// names this function instead of leaving the field empty.
void nothing(const PlanningMatch&) {}

/// Science after the next production.
Given science(int outlook) {
    // The stock is set to the outlook minus production, so that both add up to the outlook: with a
    // production of 1, science(5) stores 4. The number is captured by value because the lambda
    // runs after this function has returned.
    return [=](const PlanningMatch& match) {
        match.own()->getStats().setScience(outlook - match.own()->getScienceProduction());
    };
}
Given holding(int cardId) {
    return [=](const PlanningMatch& match) { match.holdCivil(cardId); };
}
Given spareFaces(int faces) {
    // The required level is read when the row runs, so the surplus fits the match at that moment;
    // later changes to it are not followed.
    return [=](const PlanningMatch& match) {
        match.setCounted(Stat::HAPPY, match.own()->getRequiredHappinessLevel() + faces);
    };
}
Given resources(int amount) {
    // This adds to what the match already holds, so the 15 and 16 in the table are extra
    // resources, not totals.
    return [=](const PlanningMatch& match) { match.own()->addResources(amount); };
}
Given civilActionsLeft(int actions) {
    return [=](const PlanningMatch& match) { match.own()->getStats().setFreeCivilActions(actions); };
}
void firstRound(const PlanningMatch& match) {
    match->setRoundNumber(0);
}
void lastCopies(const PlanningMatch& match) {
    // The whole deck of era 1 is replaced by one Monarchy, so no further Iron can come from it. At
    // a cost of 1 that lifts Iron from 10 to 50, while at a cost of 3 it stays at 10.
    match.world()->getCivilDecks()[1]->setCards({TestMatch::card(Card::ID_MONARCHY)});
}
void goodMine(const PlanningMatch& match) {
    match.own()->addBuildingTechCard(TestMatch::card(Card::ID_COAL), 1);
}
void poorInFood(const PlanningMatch& match) {
    match.setWorkers(Card::ID_AGRICULTURE, 0);
}
void competition(const PlanningMatch& match) {
    match.world()->addFutureEvent(TestMatch::card(Card::ID_IMPACT_OF_COMPETITION), match.own());
}
// The leader who suits the situation displaces the usual choice: the Statesman is expected at 11
// and the Industrialist drops from 11 to 0.
void warAndItsLeader(const PlanningMatch& match) {
    match.declareWar();
    match.layOut(Card::ID_LEADER_STATESMAN);
}
void weaknessAndItsLeader(const PlanningMatch& match) {
    match.setCounted(Stat::ATTACK, 0);
    match.layOut(Card::ID_LEADER_PACIFIST);
}

TEST(CardRowPlanTest, WishesFollowEraPriceAndSituation) {
    // The factors are exact expectations, not lower bounds, and 0 means the card is not wanted.
    // Many rows come in pairs around a limit: Monarchy for 2 actions gets 0 at a science outlook
    // of 7 and 9 at 8. More is not always better, as Civil Service gets 8 at 7, 0 at 9 and 8 again
    // at 12.
    const struct {
        int era, cardId, takeCost;
        float factor;
        Given given;
    } cases[] = {
        {0, Card::ID_PYRAMIDS, 3, 11, firstRound},
        {0, Card::ID_PYRAMIDS, 1, 10, nothing},
        {0, Card::ID_PYRAMIDS, 2, 0, nothing},
        {0, Card::ID_LEADER_TEACHER, 3, 12, firstRound},
        {0, Card::ID_LEADER_LAWGIVER, 3, 0, civilActionsLeft(5)},
        {0, Card::ID_LEADER_LAWGIVER, 3, 10, civilActionsLeft(6)},

        {1, Card::ID_IRRIGATION, 2, 3, nothing},
        {1, Card::ID_IRON, 1, 10, nothing},
        {1, Card::ID_IRON, 1, 50, lastCopies},
        {1, Card::ID_IRON, 3, 10, lastCopies},
        {1, Card::ID_THEOCRACY, 1, 0, science(10)},
        {1, Card::ID_MONARCHY, 1, 9, science(5)},
        {1, Card::ID_MONARCHY, 2, 9, science(8)},
        {1, Card::ID_MONARCHY, 2, 0, science(7)},
        {1, Card::ID_LEADER_EXPLORER, 1, 0, nothing},
        // Leftovers count half, older ones are nothing that the plan knows.
        {1, Card::ID_PYRAMIDS, 1, 5, nothing},
        {2, Card::ID_IRRIGATION, 1, 5.5, nothing},
        {2, Card::ID_PYRAMIDS, 1, 0, nothing},

        {2, Card::ID_SCIENTIFIC_METHOD, 1, 10, nothing},
        {2, Card::ID_SCIENTIFIC_METHOD, 1, 5, holding(Card::ID_ALCHEMY)},
        {2, Card::ID_SCIENTIFIC_METHOD, 2, 0, holding(Card::ID_ALCHEMY)},
        {2, Card::ID_KREMLIN, 3, 0, spareFaces(1)},
        {2, Card::ID_KREMLIN, 3, 8, spareFaces(2)},
        {2, Card::ID_OCEAN_LINER_SERVICE, 3, 0, nothing},
        {2, Card::ID_OCEAN_LINER_SERVICE, 3, 11, poorInFood},

        {3, Card::ID_OIL, 1, 10, nothing},
        {3, Card::ID_OIL, 1, 0, goodMine},
        {3, Card::ID_CIVIL_SERVICE, 3, 8, science(7)},
        {3, Card::ID_CIVIL_SERVICE, 3, 0, science(9)},
        {3, Card::ID_CIVIL_SERVICE, 3, 8, science(12)},
        {3, Card::ID_AIR_FORCE, 2, 0, nothing},
        {3, Card::ID_AIR_FORCE, 2, 8, competition},
        {3, Card::ID_LEADER_INDUSTRIALIST, 1, 11, nothing},
        {3, Card::ID_LEADER_INDUSTRIALIST, 1, 0, warAndItsLeader},
        {3, Card::ID_LEADER_STATESMAN, 1, 11, warAndItsLeader},
        {3, Card::ID_LEADER_INDUSTRIALIST, 1, 0, weaknessAndItsLeader},
        {3, Card::ID_LEADER_PACIFIST, 1, 11, weaknessAndItsLeader},

        // After the last civil deck only a wonder that can be paid at once is worth an action.
        {4, Card::ID_WORK_OF_ART_3, 1, 0, nothing},
        {4, Card::ID_FAST_FOOD_CHAINS, 1, 0, resources(15)},
        {4, Card::ID_FAST_FOOD_CHAINS, 1, 50, resources(16)},
    };
    for (const auto& each : cases) {
        // A new match for each row keeps one preparation from leaking into the next.
        const PlanningMatch match(each.era);
        each.given(match);
        EXPECT_EQ(
            match.judge(
                {.actionType = TAKE_CARD, .card = TestMatch::card(each.cardId), .takeCost = each.takeCost}),
            each.factor)
            << "case " << &each - cases << ", card " << each.cardId << " for " << each.takeCost;
    }
}

TEST(CardRowPlanTest, ThreeComputersTakeTheirFirstCards) {
    const TestMatch match(4, 1, TestMatch::FREE_MATCH, 3);
    Track::Places& row = match.world()->getTrack()->getCardsRef();
    std::ranges::transform(std::array{96, 98, 100, 35, 94, 54, 53, 99, 38, 95, 97, 36, 51}, row.begin(),
                           &TestMatch::card);
    ASSERT_TRUE(match->takeMainPhase({}));

    // The index is the seat, so the empty first entry only fills the place of seat 0, which the
    // loop skips. Cards are listed in row order, not in the order they were taken.
    const std::vector<int> taken[] = {{}, {54}, {35, 53}, {98, 51}};
    for (int seat = 1; seat < 4; ++seat) {
        // This has to be a copy, since row refers to the live track and changes as the computer
        // takes cards.
        const Track::Places before = row;
        static_cast<AiPlayer*>(match.player(seat))->doMove();
        std::vector<int> missing;
        // Empty places are skipped, and the lookup uses the id of the single card, while the list
        // collects card ids that can be compared with the table above.
        for (const Card* card : before)
            if (card && !match.world()->getTrack()->getCardById(card->getId()))
                missing.push_back(card->getCardId());
        EXPECT_EQ(missing, taken[seat]) << seat;
        EXPECT_EQ(match.civilization(seat)->getStats().getFreeCivilActions(), 0);
        ASSERT_TRUE(match->takeMainPhase({}));
    }
}

/// A new action card or wonder needs a rule in the plan of its era, or a place among those that are left to
/// others.
TEST(CardRowPlanTest, NoActionCardOrWonderIsOverlooked) {
    const std::set<int> leftToOthers{Card::ID_MINERAL_DEPOSIT_2, Card::ID_MINERAL_DEPOSIT_3};
    for (const CardEntry& card : CardData::getInstance().getCards()) {
        if ((card.type != Card::TYPE_ACTION && card.type != Card::TYPE_WONDER) ||
            leftToOthers.contains(card.id))
            continue;
        // Each card is judged in its own era, because leftovers count only half and a factor could
        // fall to 0 for that reason alone.
        const PlanningMatch match(card.era);
        // From here on several situations are combined in one match, so that cards wanted only
        // under a condition get their chance too.
        match.own()->addWonderCard(TestMatch::card(Card::ID_PYRAMIDS), 0);
        match.civilization(0)->getStats().setCulture(1);
        match.declareWar();
        match.own()->setLeader(TestMatch::card(Card::ID_LEADER_SCULPTOR));
        // The first call builds the preparation and the second applies it. Two spare faces are
        // needed, as the Kremlin gets 0 with one.
        spareFaces(2)(match);
        poorInFood(match);
        // Any factor above 0 will do here; the exact values are left to the table test.
        EXPECT_GT(match.judge({.actionType = TAKE_CARD, .card = TestMatch::card(card.id), .takeCost = 1}), 0)
            << "computer players never take card " << card.id << ", " << card.name;
    }
}

} // namespace
} // namespace zelvane::civ
