// How much a computer player wants a move other than taking a card.
#include "game/ai/PlanningMatch.h"

namespace zelvane::civ {
namespace {

// Stands for the match just as PlanningMatch builds it. Rows that need no special circumstance
// must still name a callable, because the loop calls the given of each row and an empty
// std::function would throw.
void nothing(const PlanningMatch&) {}

// The count is captured by value because the closure runs long after this function has returned.
Given miners(int workers) {
    return [=](const PlanningMatch& match) { match.setWorkers(Card::ID_BRONZE, workers); };
}
Given holding(int cardId, bool fresh = false) {
    return [=](const PlanningMatch& match) { match.holdCivil(cardId, fresh); };
}
// Puts the leader in office directly, without a move and without taking the card from the hand.
// Rows about replacing a leader therefore add the new one with holding.
Given leader(int cardId) {
    return [=](const PlanningMatch& match) { match.own()->setLeader(TestMatch::card(cardId)); };
}
Given tactic(int cardId) {
    return [=](const PlanningMatch& match) {
        match.own()->setTactic(static_cast<TacticCard*>(TestMatch::card(cardId)));
    };
}
// Both figures decide whether a revolution is worth it. With one scientist the factor drops from
// 50 to 1 between 5 and 6 stored science, with none between 8 and 9, so one scientist weighs as
// much as three stored points.
Given science(int stored, int scientists = 1) {
    return [=](const PlanningMatch& match) {
        match.own()->getStats().setScience(stored);
        match.setWorkers(Card::ID_PHILOSOPHY, scientists);
    };
}
/// By how much the player is stronger than the only other one.
Given lead(int strength) {
    // The rival's attack is read when the closure runs, since no match exists yet while the table
    // of cases is built. Inside all, anything that changes the rival's strength has to stand
    // before this.
    return [=](const PlanningMatch& match) {
        match.setCounted(Stat::ATTACK, match.civilization(0)->getStatsCounted().getAttack() + strength);
    };
}
void war(const PlanningMatch& match) {
    match.declareWar();
}
void firstRound(const PlanningMatch& match) {
    match->setRoundNumber(0);
}
void noFreeWorker(const PlanningMatch& match) {
    match.own()->getStats().setFreeWorkers(0);
}
// Without anybody on the farm the factor of upgrading it rises from 5 to 48 * 100. In the first
// round the hundredfold urgency is absent and 48 remains.
void hunger(const PlanningMatch& match) {
    match.setWorkers(Card::ID_AGRICULTURE, 0);
}

// The fold over the comma operator runs the circumstances strictly from left to right, so a later
// one sees what an earlier one has set. The pack is captured by copy, which lets the result
// outlive its arguments.
template <class... Circumstances>
Given all(Circumstances... given) {
    return [=](const PlanningMatch& match) { (given(match), ...); };
}

// Each row sets up a match of its own, judges one move and compares the resulting profitDynamic.
// Neighbouring rows mostly differ in a single circumstance, so that a failure points to the rule
// behind it. Sums such as 45 + 12 keep the factor of the row before visible: 45 for cavalry that
// fits the tactic, 12 more for the leader.
TEST(ModifierTest, EveryKindOfMoveHasItsFactor) {
    const struct {
        // PlanningMatch empties the civil decks of all earlier eras, so 2 clears decks 0 and 1.
        int era;
        AiActionType move;
        int cardId;
        // Compared exactly, not within a tolerance, so even a small rounding difference in the
        // calculation fails the row.
        float factor;
        Given given;
    } cases[] = {
        {0, ADD_MINE, Card::ID_BRONZE, 0, miners(1)},
        {0, ADD_MINE, Card::ID_BRONZE, 50, miners(2)},
        {0, ADD_MINE, Card::ID_BRONZE, 0, miners(3)},
        {1, ADD_MINE, Card::ID_BRONZE, 20, miners(3)},
        {1, ADD_FREE_WORKER, Card::ID_WARRIOR, 1, nothing},
        {1, ADD_FREE_WORKER, Card::ID_WARRIOR, 35, noFreeWorker},
        {1, UPGRADE_FARM, Card::ID_AGRICULTURE, 5, nothing},
        {1, UPGRADE_FARM, Card::ID_AGRICULTURE, 48 * 100, hunger},
        {1, UPGRADE_FARM, Card::ID_AGRICULTURE, 48, all(hunger, firstRound)},

        {1, BUILD_WONDER_STAGES, Card::ID_PYRAMIDS, 43, nothing},
        {1, BUILD_WONDER_STAGES, Card::ID_PYRAMIDS, 50, holding(Card::ID_ENGINEERING_GENIUS)},
        {1, BUILD_WONDER_STAGES, Card::ID_PYRAMIDS, 43,
         all(holding(Card::ID_ENGINEERING_GENIUS), holding(Card::ID_ENGINEERING_GENIUS_1, true))},
        {2, BUILD_WONDER_STAGES, Card::ID_PYRAMIDS, 0, war},
        {2, BUILD_WONDER_STAGES, Card::ID_TRANSCONTINENTAL_RAILROAD, 91, war},

        {1, ADD_INFANTRY_UNIT, Card::ID_WARRIOR, 0, nothing},
        {1, ADD_INFANTRY_UNIT, Card::ID_WARRIOR, 41, tactic(Card::ID_FIGHTING_BAND)},
        {1, ADD_CAVALRY_UNIT, Card::ID_KNIGHTS, 45, tactic(Card::ID_LIGHT_CAVALRY)},
        {1, ADD_CAVALRY_UNIT, Card::ID_KNIGHTS, 45 + 12,
         all(tactic(Card::ID_LIGHT_CAVALRY), leader(Card::ID_LEADER_HORSELORD))},

        {1, PLAY_BUILDING_TECHNOLOGY, Card::ID_ALCHEMY, 34, nothing},
        {1, PLAY_BUILDING_TECHNOLOGY, Card::ID_ALCHEMY, 0, holding(Card::ID_MONARCHY)},
        {1, PLAY_BUILDING_TECHNOLOGY, Card::ID_ALCHEMY, 0, holding(Card::ID_DRAMA)},
        {1, PLAY_GOVERNMENT_PEACE, Card::ID_MONARCHY, 50, nothing},
        {1, PLAY_GOVERNMENT_REVOLUTION, Card::ID_MONARCHY, 50, science(5)},
        {1, PLAY_GOVERNMENT_REVOLUTION, Card::ID_MONARCHY, 1, science(6)},
        {1, PLAY_GOVERNMENT_REVOLUTION, Card::ID_MONARCHY, 50, science(8, 0)},
        {1, PLAY_GOVERNMENT_REVOLUTION, Card::ID_MONARCHY, 1, science(9, 0)},

        // A tactic pays off at once, is a little better only, or still needs its units.
        {1, PLAY_TACTIC, Card::ID_FIGHTING_BAND, 0, nothing},
        {1, PLAY_TACTIC, Card::ID_LEGION, 0, tactic(Card::ID_FIGHTING_BAND)},
        {1, PLAY_TACTIC, Card::ID_LEGION, 30, nothing},
        {1, PLAY_TACTIC, Card::ID_HEAVY_CAVALRY, 0, tactic(Card::ID_FIGHTING_BAND)},
        {1, PLAY_TACTIC, Card::ID_HEAVY_CAVALRY, 1,
         all(tactic(Card::ID_FIGHTING_BAND), holding(Card::ID_KNIGHTS))},
        {1, PLAY_TACTIC, Card::ID_FIGHTING_BAND, 50,
         [](const PlanningMatch& match) { match.warriors(match.seat)->setUnits(2); }},

        // A clear lead needs no more arms, unless they are cheap.
        {1, PLAY_ACTION_CARD, Card::ID_PATRIOTISM, 50, lead(2)},
        {1, PLAY_ACTION_CARD, Card::ID_PATRIOTISM, 2, lead(3)},
        {1, PLAY_ACTION_CARD, Card::ID_PATRIOTISM, 50, all(lead(3), holding(Card::ID_PATRIOTISM))},

        {1, PLAY_LEADER, Card::ID_LEADER_SCULPTOR, 1, all(holding(Card::ID_LEADER_SCULPTOR), firstRound)},
        {1, PLAY_LEADER, Card::ID_LEADER_SCULPTOR, 50, holding(Card::ID_LEADER_SCULPTOR)},
        {1, PLAY_LEADER, Card::ID_LEADER_SCULPTOR, 0,
         all(holding(Card::ID_LEADER_SCULPTOR), leader(Card::ID_LEADER_BARD))},
        {1, PLAY_LEADER, Card::ID_LEADER_BARD, 50,
         all(holding(Card::ID_LEADER_BARD), leader(Card::ID_LEADER_SCULPTOR))},
    };
    for (const auto& each : cases) {
        const PlanningMatch match(each.era);
        each.given(match);
        // Read after the circumstances are in place and before judging. The two checks at the end
        // thus prove that weighing a new leader or tactic leaves the current one where it was.
        const Card* oldLeader = match.own()->getLeader();
        const Card* oldTactic = match.own()->getTactic();
        // The index in the message is a difference of addresses, which works because each is a
        // reference into the array and not a copy.
        EXPECT_EQ(match.judge({.actionType = each.move, .card = TestMatch::card(each.cardId)}), each.factor)
            << "case " << &each - cases << ", card " << each.cardId;
        EXPECT_EQ(match.own()->getLeader(), oldLeader);
        EXPECT_EQ(match.own()->getTactic(), oldTactic);
    }
}

// Two missing faces against one free worker mean a revolt. Only then does giving up a warrior or a
// farmer reach a static profit of 1000, while the philosophers keep the unwanted value even in a
// revolt.
TEST(ModifierTest, OnlyARevoltMakesThePlayerGiveUpPeople) {
    // The action starts with this value, so a row that expects it again shows that judging did not
    // raise the static profit.
    constexpr float unwanted = -9999;
    constexpr int unrest = 1; // the only free worker is discontent
    constexpr int revolt = 2;
    const struct {
        AiActionType move;
        int cardId, missingFaces;
        float profitStatic, profitDynamic;
    } cases[] = {
        {DESTROY_UNIT, Card::ID_WARRIOR, unrest, unwanted, 1},
        {DESTROY_UNIT, Card::ID_WARRIOR, revolt, 1000, 65},
        {DESTROY_BUILDING, Card::ID_AGRICULTURE, unrest, unwanted, 1},
        {DESTROY_BUILDING, Card::ID_AGRICULTURE, revolt, 1000, 60},
        {DESTROY_BUILDING, Card::ID_PHILOSOPHY, revolt, unwanted, 1},
    };
    for (const auto& each : cases) {
        const PlanningMatch match(1);
        match.own()->getStats().setFreeWorkers(1);
        // Happiness is set relative to what the player needs at this moment. If 2 were required, a
        // case of revolt would leave 0 and a case of unrest 1.
        match.setCounted(Stat::HAPPY, match.own()->getRequiredHappinessLevel() - each.missingFaces);
        AiAction action{
            .actionType = each.move, .card = TestMatch::card(each.cardId), .profitStatic = unwanted};
        // Modifier is called directly because PlanningMatch::judge works on a copy of the action
        // and returns the dynamic profit alone; the static one would be lost.
        Modifier(*match.planner()).judge(action);
        EXPECT_EQ(action.profitStatic, each.profitStatic) << &each - cases;
        EXPECT_EQ(action.profitDynamic, each.profitDynamic) << &each - cases;
    }
}

// The period is the era plus the share of its deck that is gone: 36 of 45 cards are gone in era 1,
// which gives 1 + 0.8.
TEST(ModifierTest, ThePeriodGrowsAsTheDeckOfItsEraEmpties) {
    const PlanningMatch match(1);
    Deck& deck = *match.world()->getCivilDecks()[1];
    deck.setCards({deck.getCards().begin(), deck.getCards().begin() + 9});
    EXPECT_FLOAT_EQ(Modifier(*match.planner()).getSituation().period, 1.8F); // 9 of 45 cards are left
    // Era 4 counts as exactly 4, with no fraction on top.
    EXPECT_EQ(Modifier(*PlanningMatch(4).planner()).getSituation().period, 4);
}

// Compares pairs of buildings by rank and leaves the exact factors open, so the weights may change
// as long as the order holds.
TEST(ModifierTest, ARevoltIsEndedWhereThereAreWorkersButNotInTemples) {
    const PlanningMatch match(1);
    match.setWorkers(Card::ID_AGRICULTURE, 0);
    match.own()->addFood(5);
    match.setCounted(Stat::HAPPY, match.own()->getRequiredHappinessLevel() - 2);
    // Holds the match by reference, so every call judges the workers as they stand at that moment.
    const auto judge = [&](int cardId) {
        return match.judge({.actionType = DESTROY_BUILDING, .card = TestMatch::card(cardId)});
    };
    EXPECT_GT(judge(Card::ID_BRONZE), judge(Card::ID_PHILOSOPHY));

    // The second half clears both buildings of the first and puts a worker into Religion.
    // Destroying Iron must still score higher, although the temple has somebody to give up.
    match.setWorkers(Card::ID_BRONZE, 0);
    match.setWorkers(Card::ID_PHILOSOPHY, 0);
    match.setWorkers(Card::ID_RELIGION, 1);
    match.own()->addBuildingTechCard(TestMatch::card(Card::ID_IRON), 1);
    EXPECT_GT(judge(Card::ID_IRON), judge(Card::ID_RELIGION));
}

} // namespace
} // namespace zelvane::civ
