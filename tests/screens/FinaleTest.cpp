// The final summary and the winners.
#include "dialogs/end/EndGameSumDialog.h"
#include "dialogs/end/WinnerDialog.h"
#include "dialogs/event/EventCardDialog.h"
#include "engine/Store.h"
#include "framework/Language.h"
#include "framework/StartScene.h"
#include "game/MatchEnd.h"
#include "stage/EndingMatch.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

using testing::Contains;
using testing::IsSupersetOf;
using testing::Not;

/// The first gives every new civilization 2 culture.
constexpr int FARMS = Card::ID_IMPACT_OF_AGRICULTURE;
// FARMS stands first, so its column is the one whose timing is measured seat by seat; the last
// event is looked up by its icon in the reopened summary.
const std::vector<int> THREE_EVENTS{FARMS, Card::ID_IMPACT_OF_INDUSTRY, Card::ID_IMPACT_OF_GOVERNMENT};

class FinaleTest : public EndingMatch<MatchStage> {
protected:
    void SetUp() override {
        MatchStage::SetUp();
        activity.answer("isAuthorized()Z", true);
    }
    // A failed assertion leaves only this helper and not the test, so the lines after the call
    // still run and may fail as well.
    void waitFor(int tag) {
        ASSERT_TRUE(passUntil([&] { return isOpen(tag); })) << tag;
        pass(0.6f);
    }
    void closeCard() {
        pressBack();
        ASSERT_TRUE(passUntil([&] { return !isOpen(EventCardDialog::TAG); }));
    }
    // The cast to a reference throws std::bad_cast if the node is no label, so a wrong node cannot
    // pass for an empty text.
    std::string getTotal(int seat) {
        return dynamic_cast<engine::Label&>(*find(NodeName::finalCulture(seat))).getText();
    }
    static std::string culture(int amount) { return TextStat::describe(amount, Stat::CULTURE); }
    // A seat that does not lead has a mark too, so the answer comes from the opacity and not from
    // the presence of the node.
    bool leads(int seat) { return screen->findByName(NodeName::leaderMark(seat))->getOpacity() > 0; }
    // Counts recorded calls that equal this text since the list was last cleared. A test that
    // wants one report per match has to clear it between matches.
    int countReports() { return int(std::ranges::count(activity.calls, "increment(player, 1)")); }

    // The expected figures come from the match itself, so this holds only once the shown columns
    // have caught up with the stats.
    void expectFinalTotals() {
        for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat)
            EXPECT_EQ(getTotal(seat), culture(civilization(seat).getStats().getCulture()));
    }
};

// While the card is open, seat 0 keeps its 10. At 2.3 s after closing, seat 1 has gone from 20 to
// 22 and seat 2 still waits at 30. The next event is taken about 4.2 s after closing: two are left
// three frames before that, one is left three frames after it.
TEST_F(FinaleTest, AColumnIsCountedSeatBySeatOnceItsCardIsClosed) {
    endWith({10, 20, 30, 40}, THREE_EVENTS);
    waitFor(EventCardDialog::TAG);
    pass(10);
    EXPECT_EQ(getTotal(0), culture(10));
    closeCard();
    pass(2.3f);
    EXPECT_EQ(getTotal(1), culture(22));
    EXPECT_EQ(getTotal(2), culture(30));
    pass(4.2f - 2.3f - 3 * FRAME);
    EXPECT_EQ(MatchEnd::countEventsLeft(), 2);
    pass(6 * FRAME);
    EXPECT_EQ(MatchEnd::countEventsLeft(), 1);
}

TEST_F(FinaleTest, WithoutCardsTheWinnersComeByThemselves) {
    engine::Store::shared().set("show_events_on_end", false);
    endWith({10, 20}, THREE_EVENTS);
    waitFor(WinnerDialog::TAG);
    EXPECT_THAT(getTexts(dialogs->getLastDialog()), IsSupersetOf({__("WINNER"), std::string("Bruno")}));
    EXPECT_THAT(getTexts(dialogs->getLastDialog()), Not(Contains("Anna")));
    tap("OK");
    waitUntilIdle();
    EXPECT_EQ(dialogs->getLastDialog()->getTag(), EndGameSumDialog::TAG);
    EXPECT_FALSE(sees(NodeName::SKIP));
    expectFinalTotals();
}

TEST_F(FinaleTest, CultureThatAnEventCostsIsShownAsALoss) {
    endWith({10, 20}, {Card::ID_IMPACT_OF_HAPPINESS});
    // Set before the wait for the card, so that the event counts with these figures: the total
    // falls from 10 to 4, shown as -6.
    civilization(0).getStatsCounted().setPopulation(1);
    civilization(0).getStats().setFreeWorkers(3);
    waitFor(EventCardDialog::TAG);
    closeCard();
    waitFor(WinnerDialog::TAG);
    EXPECT_EQ(getTotal(0), culture(4));
    EXPECT_THAT(getTexts(dialogs->getByTag(EndGameSumDialog::TAG)), Contains(culture(-6)));
}

TEST_F(FinaleTest, SkippingAtAnyMomentFinishesAllColumnsAndShowsTheWinnersOnce) {
    engine::Store::shared().set("show_events_on_end", false);
    for (const float moment : {0.27f, 0.5f, 1.6f, 5.0f}) {
        SCOPED_TRACE(moment);
        activity.calls.clear();
        endWith({10, 20}, THREE_EVENTS);
        pass(moment);
        tap(NodeName::SKIP);
        pass(0.2f);
        EXPECT_TRUE(isOpen(WinnerDialog::TAG));
        expectFinalTotals();
        // Long enough for a second report or a leftover event to come out if skipping had not
        // stopped the running count.
        pass(10);
        EXPECT_EQ(MatchEnd::countEventsLeft(), 0);
        EXPECT_EQ(countReports(), 1);
        EXPECT_EQ(dialogs->getByTag(EndGameSumDialog::TAG)->getPositionY(), 0);
    }
}

// The player opens the card twice, before the event's own card comes and again during the count.
// Each time the sequence goes on only after closing.
TEST_F(FinaleTest, TheCountWaitsForACardThatThePlayerLooksAt) {
    endWith({10, 20}, {FARMS});
    pass(0.6f);
    tap(NodeName::impact(FARMS));
    pass(5);
    closeCard();
    waitFor(EventCardDialog::TAG);
    closeCard();
    tap(NodeName::impact(FARMS));
    pass(10);
    EXPECT_FALSE(isOpen(WinnerDialog::TAG));
    closeCard();
    waitFor(WinnerDialog::TAG);
    EXPECT_EQ(countReports(), 1);
}

// Closing early still applies the remaining events, so the reopened summary shows final totals and
// needs no skipping. Without winners there is no report either.
TEST_F(FinaleTest, ASummaryThatIsClosedEarlyHasNoWinnersAndCanBeOpenedAgain) {
    for (const float moment : {0.1f, 1.1f}) {
        endWith({10, 20}, THREE_EVENTS);
        pass(moment);
        pressBack();
        pass(10);
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
        EXPECT_EQ(MatchEnd::countEventsLeft(), 0);
    }
    tap(NodeName::ADD_WORKER);
    pass(5);
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    EXPECT_TRUE(sees(NodeName::impact(THREE_EVENTS.back())));
    EXPECT_FALSE(sees(NodeName::SKIP));
    expectFinalTotals();
    EXPECT_EQ(countReports(), 0);
}

// Seat 1 has the most culture, 99, but has left, so the two seats with 30 share the victory.
TEST_F(FinaleTest, ATieHasTwoWinnersAndWhoLeftIsNoneOfThem) {
    endWith({30, 99, 30}, {}, 1);
    waitFor(WinnerDialog::TAG);
    EXPECT_TRUE(sees("NO_EVENTS"));
    EXPECT_TRUE(leads(0) && !leads(1) && leads(2));
    EXPECT_THAT(getTexts(dialogs->getLastDialog()),
                testing::ElementsAre(__("WINNERS"), "Anna", culture(30), "Celina", culture(30),
                                     __("HOW_TO_LEAVE"), __("OK")));
}

TEST_F(FinaleTest, ACancelledMatchShowsAllSeatsAndLeadsToTheMenu) {
    start({PERSON, COMPUTER, COMPUTER});
    chooseInPauseMenu("LEAVE_MATCH");
    waitUntilIdle();
    EXPECT_TRUE(sees("MATCH_CANCELED"));
    for (const auto& player : match().getPlayers())
        EXPECT_THAT(getTexts(dialogs->getLastDialog()), Contains(player->getName()));
    dismissDialogs();
    tap(NodeName::ADD_WORKER);
    waitUntilIdle();
    tap("CLOSE_MATCH");
    EXPECT_TRUE(getRealStartScene());
    EXPECT_EQ(countReports(), 0);
}

} // namespace
} // namespace zelvane::civ
