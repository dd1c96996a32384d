// Which cards a computer player gives up first.
#include "game/ai/ComputerMatch.h"

namespace zelvane::civ {
namespace {

using testing::IsEmpty;

// Turns the ids of single cards into the ids of their kinds by building a temporary card from
// each. Order and duplicates are kept, so the tests can also check in which order cards are given
// up.
std::vector<int> getCardIds(const std::vector<int>& instanceIds) {
    std::vector<int> cardIds;
    for (const int id : instanceIds)
        cardIds.push_back(Card(id).getCardId());
    return cardIds;
}

// The counted actions are what limits a hand. A later call replaces the earlier limit: the first
// test below goes from 5 to 3 and then loses two of its five cards.
void limitHands(const ComputerMatch& match, int limit) {
    match.own()->getStatsCounted().addStat({Stat::CIVIL_ACTIONS, limit});
    match.own()->getStatsCounted().addStat({Stat::MILITARY_ACTIONS, limit});
}

/// What goes from a military hand with these cards.
std::vector<int> discard(const ComputerMatch& match, int limit, const std::vector<int>& cardIds) {
    limitHands(match, limit);
    for (const int cardId : cardIds)
        match.hold(match.seat, cardId);
    return getCardIds(match.planner()->getCardsToDiscard());
}

TEST(AiBrainDiscardTest, OldCivilCardsGoFirstAndLeadersStay) {
    const ComputerMatch match{1, 1};
    // The leader is the first card in the hand, so a choice by position alone would give him up
    // and fail.
    for (const int cardId :
         {Card::ID_LEADER_EXPLORER, Card::ID_FRUGALITY, Card::ID_IRON, Card::ID_ALCHEMY, Card::ID_DRAMA})
        match.own()->getCivilHand()->addCard(TestMatch::card(cardId));
    limitHands(match, 5);
    EXPECT_THAT(match.planner()->getCardsToDiscardCivil(), IsEmpty());
    limitHands(match, 3);
    EXPECT_EQ(getCardIds(match.planner()->getCardsToDiscardCivil()),
              (std::vector{Card::ID_FRUGALITY, Card::ID_IRON}));
}

TEST(AiBrainDiscardTest, MilitaryCardsGoInTheOrderOfTheirUse) {
    // Warriors by seat. The computer player has the last seat, so {3, 1} means that it has one
    // warrior against three.
    const std::initializer_list<int> weak{3, 1};
    const std::initializer_list<int> strong{1, 3};
    const struct {
        const char* wish;
        std::initializer_list<int> warriors;
        int level, limit;
        std::vector<int> held, discarded;
    } cases[] = {
        {"nothing within the limit", weak, 3, 2, {Card::ID_PLUNDER, Card::ID_HOLY_WAR}, {}},
        {"beginners don't wage wars",
         strong,
         2,
         1,
         {Card::ID_DEFENSE_1, Card::ID_HOLY_WAR},
         {Card::ID_HOLY_WAR}},
        {"the weakest don't attack",
         weak,
         3,
         2,
         {Card::ID_DEFENSE_1, Card::ID_PLUNDER, Card::ID_PESTILENCE},
         {Card::ID_PLUNDER}},
        {"events that help the strong",
         weak,
         3,
         2,
         {Card::ID_GOOD_HARVEST, Card::ID_CRUSADES, Card::ID_PLUNDER},
         {Card::ID_CRUSADES}},
        {"old defence cards before new ones",
         weak,
         3,
         1,
         {Card::ID_DEFENSE_2, Card::ID_DEFENSE_1},
         {Card::ID_DEFENSE_1}},
        // One heavy cavalry can't be formed without knights.
        {"tactics out of reach",
         strong,
         3,
         1,
         {Card::ID_FIGHTING_BAND, Card::ID_HEAVY_CAVALRY},
         {Card::ID_HEAVY_CAVALRY}},
    };
    for (const auto& each : cases) {
        // A new match for each case, because held cards, limit and level would otherwise carry
        // over to the next one.
        const ComputerMatch match(each.warriors);
        match.computer()->setDifficult(each.level);
        EXPECT_EQ(discard(match, each.limit, each.held), each.discarded) << each.wish;
        // Judging the tactics in the hand must not leave one of them in play.
        EXPECT_EQ(match.own()->getTactic(), nullptr);
    }
}

TEST(AiBrainDiscardTest, ABetterTacticReplacesThoseKeptForLater) {
    const ComputerMatch match{1, 2};
    // Zero units: the knights are known, but nobody serves as one yet, so both cavalry tactics
    // have to wait.
    match.own()->addMilitaryTechCard(TestMatch::card(Card::ID_KNIGHTS), 0);
    // Two warriors form a fighting band; the other two wait for knights.
    EXPECT_EQ(discard(match, 2, {Card::ID_HEAVY_CAVALRY, Card::ID_LIGHT_CAVALRY, Card::ID_FIGHTING_BAND}),
              (std::vector{Card::ID_HEAVY_CAVALRY}));
}

TEST(AiBrainDiscardTest, ATacticInPlayStays) {
    const ComputerMatch match{1, 2};
    auto* inPlay = dynamic_cast<TacticCard*>(TestMatch::card(Card::ID_FIGHTING_BAND));
    match.own()->setTactic(inPlay);
    // With the limit of 1 one of two cards has to go. It is the second tactic, although the
    // defence card was held first.
    EXPECT_EQ(discard(match, 1, {Card::ID_DEFENSE_1, Card::ID_LEGION}), (std::vector{Card::ID_LEGION}));
    EXPECT_EQ(match.own()->getTactic(), inPlay);
}

// Two of three pacts go at a limit of 1. The treaty that stays is the second in the hand, so the
// place alone doesn't decide; a pact without a target is passed over.
TEST(AiBrainDiscardTest, TheFirstPactWithATargetStays) {
    const ComputerMatch match{1, 1, 1};
    match.putOnTurn(match.seat);
    match.own()->getStats().setFreeMilitaryActions(1);
    EXPECT_EQ(
        discard(match, 1, {Card::ID_TRADE_ROUTES_AGREEMENT, Card::ID_PEACE_TREATY, Card::ID_MILITARY_PACT}),
        (std::vector{Card::ID_TRADE_ROUTES_AGREEMENT, Card::ID_MILITARY_PACT}));
}

} // namespace
} // namespace zelvane::civ
