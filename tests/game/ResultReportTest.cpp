/*
 * Checks which counters and achievements reportResult sends to the platform after a match. The
 * tests set cultures, colonies, wonders or events directly on a match that nobody plays, then
 * report() lets a RecordingActivity collect the calls as text. Where the whole list is compared, a
 * call too many fails as well.
 */
#include "game/ResultReport.h"

#include "framework/RecordingActivity.h"
#include "game/MatchEnd.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::Contains;
using testing::IsEmpty;
using testing::Not;
using testing::UnorderedElementsAre;

/// Two people and a computer.
class ResultReportTest : public testing::Test {
protected:
    void setCultures(const std::vector<int>& cultures) {
        for (int seat = 0; seat < int(cultures.size()); ++seat)
            match.civilization(seat)->getStats().setCulture(cultures[seat]);
    }
    // The event has to be in place before resolveNextEvent is called; the gains are then added to
    // the action it returns, one for each seat.
    void addEvent(const std::vector<int>& gains) {
        match.world()->setPresentEvents({TestMatch::card(Card::ID_IMPACT_OF_SCIENCE)});
        events.push_back(MatchEnd::resolveNextEvent());
        for (int seat = 0; seat < int(gains.size()); ++seat)
            events.back()->addResult(seat, PendingAction::RESULT_DEFAULT, gains[seat]);
    }
    // The activity is new in each call, so a second report in one test doesn't see the calls of
    // the first. The question about authorization is dropped because it reports nothing.
    std::vector<std::string> report() {
        RecordingActivity activity;
        activity.answer("isAuthorized()Z", true);
        reportResult(events);
        std::erase(activity.calls, "isAuthorized()");
        return activity.calls;
    }

    // Seats 0 and 1 are people, seat 2 is the computer.
    TestMatch match{3, 1, TestMatch::FREE_MATCH, 1};
    std::vector<engine::RefPtr<PendingAction>> events;
};

TEST_F(ResultReportTest, TwoWinnersOnThisDeviceCountOnce) {
    setCultures({399, 399, 10});
    EXPECT_THAT(report(), UnorderedElementsAre("increment(player, 1)", "increment(winner, 1)",
                                               "increment(single_player, 1)", "unlock(no_wonders)"));
    for (const int seat : {0, 1})
        match.civilization(seat)->addWonderCard(TestMatch::card(40 + seat), 1);
    EXPECT_THAT(report(), Not(Contains("unlock(no_wonders)")));
}

TEST_F(ResultReportTest, WhoLosesToAComputerCanStillEarnSomething) {
    // The computer wins with 500, so neither winner nor single_player goes up, and having no
    // wonders earns nothing either.
    setCultures({400, 0, 500});
    match.civilization(0)->setLostColonies(1);
    EXPECT_THAT(report(),
                UnorderedElementsAre("increment(player, 1)", "unlock(famous)", "unlock(colonizer)"));
}

TEST_F(ResultReportTest, TheBestOfEveryEventMustBeOnePersonHere) {
    // In the first case seat 1 leads with 8 and then ties 4 to 4 with the other person, which
    // still counts. A lead that passes from seat 1 to seat 0 doesn't, nor does a tie with the
    // computer or the computer's own 9.
    const std::vector<std::pair<std::vector<std::vector<int>>, bool>> cases{{{{2, 8, 1}, {4, 4, 0}}, true},
                                                                            {{{2, 8, 1}, {5, 4, 0}}, false},
                                                                            {{{2, 8, 1}, {0, 4, 4}}, false},
                                                                            {{{0, 0, 9}}, false}};
    for (const auto& [gains, isEarned] : cases) {
        events.clear();
        for (const auto& ofEvent : gains)
            addEvent(ofEvent);
        // The flag is compared with a count: true demands exactly one call, false none.
        EXPECT_EQ(std::ranges::count(report(), "increment(developped, 1)"), isEarned)
            << testing::PrintToString(gains);
    }
}

TEST_F(ResultReportTest, ACancelledMatchReportsNothing) {
    match->cancelMatch();
    EXPECT_THAT(report(), IsEmpty());
}

} // namespace
} // namespace zelvane::civ
