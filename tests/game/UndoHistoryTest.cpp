/*
 * Checks that card moves of the main phase can be taken back one by one or all together, and only
 * while the person whose turn it is is shown. The fixture passes the turn actions that the match
 * reports on to the history, so taking a card through the brain adds an entry without further
 * calls. The history starts anew after the set-up, which makes that state the one where undoing
 * ends.
 */
#include "game/UndoHistory.h"

#include "game/TestMatch.h"
#include "game/world/Track.h"

#include <gtest/gtest.h>

namespace zelvane::civ {
namespace {

/// The first player takes cards, and the history hears of it.
class UndoneMatch : public TestMatch {
public:
    UndoneMatch() : TestMatch(2, 1, FREE_MATCH, 1) {
        civilization(0)->getStats().setFreeCivilActions(4);
        // Comes after the actions are set, so that undoing the phase gives back four of them.
        history.restart();
    }
    void addTurnAction() override { history.add(); }
    // A failed ASSERT leaves only this helper; the test itself goes on.
    void takeCard(int place) const {
        ASSERT_TRUE(brain()->takeCard(player(0), world()->getTrack()->getCardByPos(place)));
    }

    UndoHistory history;
};

TEST(UndoHistoryTest, MovesAreTakenBackOneByOneOrTogether) {
    UndoneMatch match;
    EXPECT_FALSE(match.history.undoMove()) << "nothing has been done yet";
    const auto isInRow = [&match](int place) {
        return match.world()->getTrack()->getCardByPos(place) != nullptr;
    };
    match.takeCard(0);
    match.takeCard(2);
    EXPECT_TRUE(match.history.undoMove());
    EXPECT_TRUE(!isInRow(0) && isInRow(2));

    // Two moves are in the history again, so undoPhase has to take back more than the last one.
    match.takeCard(2);
    EXPECT_TRUE(match.history.undoPhase());
    EXPECT_TRUE(isInRow(0) && isInRow(2));
    EXPECT_EQ(match.civilization(0)->getStats().getFreeCivilActions(), 4);
    EXPECT_FALSE(match.history.undoMove());
}

TEST(UndoHistoryTest, OnlyTheMainPhaseOfThePersonWhoIsShownCanBeTakenBack) {
    UndoneMatch match;
    match.takeCard(0);
    gameClient->setActivePlayerPos(1);
    EXPECT_FALSE(match.history.canUndo());
    gameClient->setActivePlayerPos(0);
    EXPECT_TRUE(match.history.canUndo());

    match->setPhase(Match::POLITICAL_PHASE);
    EXPECT_FALSE(match.history.canUndo());
    match->setPhase(Match::MAIN_PHASE);
    match->takeMainPhase({}); // the computer player's turn
    match.history.restart();
    // With a fresh entry the refusal can't come from an empty history, only from whose turn it is.
    match.history.add();
    EXPECT_FALSE(match.history.canUndo());
}

TEST(UndoHistoryTest, UndoGivesBackTheSameTextWithTheJournal) {
    UndoneMatch match;
    match.takeCard(0);
    // Saved after the first card: undoing must stop here and not at the start of the phase.
    const std::string before = match->saveToString();
    match.takeCard(2);
    ASSERT_TRUE(match.history.undoMove());
    EXPECT_EQ(match->saveToString(), before);
}

} // namespace
} // namespace zelvane::civ
