/*
 * Steps the computer's thinking dialog through an auction by changing the pending action or the
 * mission between calls of animateNextPlayer(), and checks the texts it then shows.
 */
#include "dialogs/turn/AiThinkDialog.h"

#include "framework/Language.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"

namespace zelvane::civ {
namespace {

using AiThinkDialogTest = Stage;

TEST_F(AiThinkDialogTest, AnAuctionShowsWhatTheComputerBids) {
    const TestMatch match({Player::COMPUTER, Player::LOCAL}, 1);
    RecordingTable table(dialogs);
    AiThinkDialog* overlay = AiThinkDialog::create(dialogs, table, note("thought"));
    overlay->open();
    pass(2);
    const auto auction = PendingAction::create(match.card(Card::ID_STRATEGIC_TERRITORY),
                                               PendingAction::COLONY_BIDDING, match.player(1)->getId());
    auction->addBid(1, 30);
    auction->addMaxBid(1, 30);
    match.world()->addPendingAction(auction);
    const auto showNext = [&] {
        overlay->animateNextPlayer(note("thought"));
        pass(2);
    };

    showNext();
    EXPECT_TRUE(sees("PASS"));
    // The same action moves from bidding to paying, so the dialog has to show the bid of 30 in
    // place of PASS.
    auction->setStatus(PendingAction::COLONY_SACRIFICE);
    showNext();
    EXPECT_TRUE(sees("30]"));
    EXPECT_TRUE(sees(match.player(0)->getName() + " " + __("IS_SACRIFICING")));
    match->setMissionId(MISSION_EVENTS);
    showNext();
    EXPECT_FALSE(sees("30]"));
    // One thought from opening the dialog and one from each of the three showNext() calls.
    EXPECT_EQ(events.size(), 4u);

    // The table counts as loading for as long as the dialog is open.
    EXPECT_EQ(table.loading, 1);
    overlay->close();
    EXPECT_EQ(table.loading, 0);
}

} // namespace
} // namespace zelvane::civ
