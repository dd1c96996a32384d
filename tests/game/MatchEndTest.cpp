/*
 * Follows the end of a match from the last events to the entry that names the winners. Events are
 * resolved first, one at a time or all together, because the culture they bring counts for the
 * result. Only then does recordWinners write the leading seats to the journal.
 */
#include "game/MatchEnd.h"

#include "game/journal/Journal.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"

#include <gtest/gtest.h>

namespace zelvane::civ {
namespace {

TEST(MatchEndTest, LatestEventsScoreBeforeTheWinnersAreRecorded) {
    const TestMatch match(3);
    match.world()->setPresentEvents({TestMatch::card(Card::ID_IMPACT_OF_POPULATION)});
    match.world()->setFutureEvents(
        {TestMatch::card(Card::ID_RATS), TestMatch::card(Card::ID_IMPACT_OF_HAPPINESS)});
    match->endMatch();

    const auto first = MatchEnd::resolveNextEvent();
    ASSERT_TRUE(first);
    EXPECT_EQ(first->getCard()->getCardId(), Card::ID_IMPACT_OF_POPULATION);
    MatchEnd::resolveAllEvents();
    EXPECT_FALSE(match.world()->getEventByEra(3));
    EXPECT_FALSE(match.world()->getPendingAction());
    EXPECT_FALSE(match.world()->getFutureEvents().empty() && match.world()->getPresentEvents().empty())
        << "events of earlier eras stay";

    // Equal sums for seats 1 and 2 make them share the win. The third winner stays -1, which
    // stands for no seat.
    match.civilization(1)->getStats().addCulture(100);
    match.civilization(2)->getStats().addCulture(100);
    MatchEnd::recordWinners();
    const JournalAction* end = match->getJournal()->getLastEntry()->getAction();
    EXPECT_EQ(end->getAction(), MATCH_ENDED);
    EXPECT_EQ(end->getWinner1Pos(), 1);
    EXPECT_EQ(end->getWinner2Pos(), 2);
    EXPECT_EQ(end->getWinner3Pos(), -1);
}

TEST(MatchEndTest, WhoHasLeftGainsNothingAndNeverLeads) {
    const TestMatch match(3);
    // Seat 2 would lead by far with these 100 points, so its absence from the leaders is due to
    // its leaving alone.
    match.civilization(2)->getStats().addCulture(100);
    match.player(2)->leaveMatch();
    match.world()->setPresentEvents({TestMatch::card(Card::ID_IMPACT_OF_AGRICULTURE)});
    const auto event = MatchEnd::resolveNextEvent();
    // All the culture seat 0 has must come from this one event.
    EXPECT_EQ(MatchEnd::getCultureGained(*event, 0), match.civilization(0)->getStats().getCulture());
    EXPECT_GT(MatchEnd::getCultureGained(*event, 0), 0);
    // No value at all, which is different from a gain of 0.
    EXPECT_EQ(MatchEnd::getCultureGained(*event, 2), std::nullopt);
    EXPECT_EQ(MatchEnd::getLeaders(), (std::vector{0, 1}));

    event->addResult(1, PendingAction::RESULT_DEFAULT, -4);
    EXPECT_EQ(MatchEnd::getCultureGained(*event, 1), -4);
}

} // namespace
} // namespace zelvane::civ
