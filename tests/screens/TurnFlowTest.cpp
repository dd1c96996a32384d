// How the turn goes from seat to seat on one device.
#include "dialogs/ChangeEraDialog.h"
#include "dialogs/CurrentPlayerDialog.h"
#include "stage/MatchStage.h"

namespace zelvane::civ {
namespace {

using TurnFlowTest = MatchStage;

TEST_F(TurnFlowTest, TheNextPersonSeesTheOwnCityOnlyAfterTakingTheDevice) {
    start();
    endPhase();
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG));
    EXPECT_EQ(gameClient->getActivePlayerPos(), 0);
    EXPECT_FALSE(scene().canEndPhase());
    dismissDialogs();
    EXPECT_EQ(gameClient->getActivePlayerPos(), 1);
    EXPECT_TRUE(scene().canEndPhase());
}

TEST_F(TurnFlowTest, ComputersPlayUntilThePersonIsOnTurnAgain) {
    start({COMPUTER, PERSON, COMPUTER, COMPUTER});
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
    endPhase();
    EXPECT_EQ(match().getRoundNumber(), 1);
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
    EXPECT_FALSE(isOpen(CurrentPlayerDialog::TAG)) << "the device stays in the same hands";
    EXPECT_TRUE(isOpen(ChangeEraDialog::TAG));
    dismissDialogs();
    EXPECT_TRUE(scene().canEndPhase());
}

} // namespace
} // namespace zelvane::civ
