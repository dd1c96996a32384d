// How a phase ends and the turn goes from seat to seat on one device.
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/menu/PauseDialog.h"
#include "dialogs/move/HandDialog.h"
#include "dialogs/turn/AiThinkDialog.h"
#include "dialogs/turn/ChangeEraDialog.h"
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "engine/ParticleSystem.h"
#include "framework/PersistentData.h"
#include "game/journal/Journal.h"
#include "game/MatchEnd.h"
#include "game/player/Hand.h"
#include "game/world/World.h"
#include "scene/match/MatchScreens.h"
#include "scene/SceneActivityListener.h"
#include "stage/MatchStage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

// Ends phases, lets time pass and taps, then checks whose turn it is and what the screen shows.
// The match and the client each keep a seat: the current player changes when a turn ends, the
// active player only when the next person has taken the device. Tests about the state at rest use
// waitUntilIdle; those about what happens in between step through time with pass, passUntil or
// timeNextMove, since waiting for rest would run past the moment. A match has to be started before
// the other helpers are used.
class TurnFlowTest : public MatchStage {
protected:
    /// The first of two people has a political phase, and no military card.
    void startPolitics() {
        start();
        passPhases(4);
        ASSERT_EQ(match().getPhase(), Match::POLITICAL_PHASE);
        // Cards drawn during the passed phases would count towards the hand limit, so the tests
        // begin with none and add exactly those they need.
        civilization(0).getMilitaryHand()->setCards({});
    }
    void give(Hand* cards, const std::vector<int>& cardIds) {
        for (const int cardId : cardIds)
            cards->addCard(card(cardId));
        // The view has to learn of cards that were put straight into the hand before a test can
        // find or tap them.
        refresh();
    }
    /// Ends the first phase of the match without a warning.
    void passAtOnce() {
        // A free civil action would bring up a question and hold the phase. The call below does
        // not wait, so the caller can watch what happens next.
        civilization(0).getStats().setFreeCivilActions(0);
        scene().endPhase();
    }
    // Adds up frames until the turn number changes, so the result is exact to about a frame and
    // callers compare with a tolerance of two. After 10 seconds without a move it gives up, and
    // the comparison fails instead of the test hanging.
    float timeNextMove() {
        const int turn = match().getTurnNumber();
        float seconds = 0;
        for (; match().getTurnNumber() == turn && seconds < 10; seconds += FRAME)
            pass(FRAME);
        return seconds;
    }
    void waitForOverlay() {
        // A failed assertion leaves only this helper; the calling test runs on.
        ASSERT_TRUE(passUntil([&] { return isOpen(AiThinkDialog::TAG); }));
    }
};

// Ending a phase

TEST_F(TurnFlowTest, TheNextPersonSeesTheOwnCityOnlyAfterTakingTheDevice) {
    start();
    endPhase();
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG));
    // The match is at seat 1 already, but the client stays with seat 0 until the dialog is
    // dismissed, so the new player's city is not shown to the old one.
    EXPECT_EQ(gameClient->getActivePlayerPos(), 0);
    EXPECT_FALSE(scene().canEndPhase());
    dismissDialogs();
    EXPECT_EQ(gameClient->getActivePlayerPos(), 1);
    EXPECT_TRUE(scene().canEndPhase());
}

TEST_F(TurnFlowTest, WhoHandsTheDeviceOverSeesTheHarvest) {
    start();
    const int resources = civilization(0).getResources();
    endPhase();
    ASSERT_TRUE(isOpen(CurrentPlayerDialog::TAG));
    // Makes sure that there was a harvest; without it the old number on the ring would satisfy the
    // check below.
    ASSERT_GT(civilization(0).getResources(), resources);
    // The rings are counted from 0 and the stats from 1, hence the - 1.
    EXPECT_THAT(getTexts(find(NodeName::STAT_RINGS[Stat::RESOURCE - 1])),
                testing::Contains(std::to_string(civilization(0).getResources())));
}

TEST_F(TurnFlowTest, UnusedActionsAreWarnedOf) {
    const auto isWarnedOf = [&](const char* question) {
        const int actions = match().getActionNumber();
        scene().endPhase();
        waitUntilIdle();
        const bool isAsked = sees(question);
        if (isAsked)
            tap("NO");
        waitUntilIdle();
        // The action number tells whether the phase ended: after a question answered with NO it
        // must be the same, without a question it must have changed. A call that returns false has
        // therefore moved the match on, and the next check starts in the following phase.
        EXPECT_EQ(match().getActionNumber() == actions, isAsked) << "the phase goes on only after a no";
        return isAsked;
    };
    startPolitics();
    give(civilization(0).getMilitaryHand(), {Card::ID_CRUSADES});
    EXPECT_TRUE(isWarnedOf("U_DIDNT_USE_MILITARY_ACTIONS_SURE_END_TURN"));
    civilization(0).getStats().addFreeMilitaryActions(-1);
    EXPECT_FALSE(isWarnedOf("U_DIDNT_USE_MILITARY_ACTIONS_SURE_END_TURN"));

    civilization(0).getStats().setFreeCivilActions(1);
    EXPECT_TRUE(isWarnedOf("U_HAVE_FREE_CIVIL_ACTIONS_SURE_END_TURN"));
    civilization(0).getStats().setFreeCivilActions(0);
    EXPECT_FALSE(isWarnedOf("U_HAVE_FREE_CIVIL_ACTIONS_SURE_END_TURN"));
}

TEST_F(TurnFlowTest, DrawnCardsAreShownToTheirOwnerWhileTheMatchIsSavedAlready) {
    start();
    passPhases(2);
    passAtOnce();
    // Stops as soon as seat 1 is current, while the end of the turn is still being shown. Waiting
    // for rest would skip that part.
    ASSERT_TRUE(passUntil([] { return match().getCurrentPlayerPos() == 1; }));
    // The save already holds the next player's turn, so leaving the game during the display loses
    // nothing.
    EXPECT_EQ(PersistentData::getLastSavedData(), match().saveToString());
    pass(0.8f);
    EXPECT_TRUE(scene().isLoading());
    EXPECT_TRUE(sees("ENDING_TURN"));
    const auto& drawn = civilization(0).getMilitaryHand()->getCards();
    ASSERT_EQ(drawn.size(), 2u);
    // The cards of seat 0 are on screen although seat 1 is current, because the device has not
    // been handed over yet.
    EXPECT_TRUE(hand().findCard(drawn.begin()->second));

    waitUntilIdle();
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG));
    EXPECT_FALSE(hand().isAnyHandVisible()) << "the next player must not see them";
    EXPECT_FALSE(sees("ENDING_TURN"));
}

TEST_F(TurnFlowTest, CardsOverTheLimitAreDiscardedFirst) {
    // Ends the phase twice: the first time the hand dialog is dismissed, which must leave the
    // phase as it was, the second time one card is chosen and confirmed. That the phase then
    // changes shows that a single discard was enough.
    const auto discard = [&](Hand* cards, int cardId) {
        const int phase = match().getPhase();
        endPhase();
        ASSERT_TRUE(isOpen(HandDialog::TAG));
        dismissDialogs();
        ASSERT_EQ(match().getPhase(), phase) << "backing out keeps the phase";
        endPhase();
        tap(hand().findCard(card(cardId)));
        waitUntilIdle();
        tap("OK");
        waitUntilIdle();
        waitUntilIdle();
        EXPECT_NE(match().getPhase(), phase);
        EXPECT_FALSE(cards->hasCard(cardId));
    };
    startPolitics();
    give(civilization(0).getMilitaryHand(), {Card::ID_ENSLAVE, Card::ID_PLUNDER, Card::ID_RAID});
    discard(civilization(0).getMilitaryHand(), Card::ID_PLUNDER);
    // The first discard has ended the political phase, so the civil hand is filled for the phase
    // after it, whose end checks that hand.
    give(civilization(0).getCivilHand(),
         {Card::ID_COAL, Card::ID_OIL, Card::ID_OPERA, Card::ID_TANKS, Card::ID_MOVIES});
    discard(civilization(0).getCivilHand(), Card::ID_OIL);
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG));
}

TEST_F(TurnFlowTest, ADeveloperCanKeepAllMilitaryCards) {
    startPolitics();
    give(civilization(0).getMilitaryHand(), {Card::ID_ENSLAVE, Card::ID_PLUNDER, Card::ID_RAID});
    // The same three cards force a discard in the test above; with this switch the phase ends at
    // once and all three stay.
    gameClient->setSkipMilitaryDiscard(true);
    endPhase();
    EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
    EXPECT_EQ(civilization(0).getMilitaryHand()->getSize(), 3);
}

TEST_F(TurnFlowTest, TheHandThatCardsAreChosenFromCoversNoInvitation) {
    startPolitics();
    give(civilization(0).getMilitaryHand(), {Card::ID_ENSLAVE, Card::ID_PLUNDER, Card::ID_RAID});
    // Without free military actions the question about unused ones cannot come before the choice
    // of a discard.
    civilization(0).getStats().setFreeMilitaryActions(0);
    scene().endPhase();
    // Arrives straight after the phase was ended, with no wait, so it meets the hand just as that
    // is being opened for the choice.
    SceneActivityListener().invitationReceived("Anna", 2, "7");
    waitUntilIdle();
    EXPECT_TRUE(hand().isMilitaryHandVisible());
    // The tap has to reach the invitation with the hand still visible; the recorded call carries
    // the id 7 given above.
    tap("NO");
    EXPECT_THAT(activity.calls, testing::Contains("declineInvitation(7)"));
}

TEST_F(TurnFlowTest, APoliticalPhaseBeginsWithTheMilitaryHand) {
    startPolitics();
    EXPECT_TRUE(hand().isMilitaryHandVisible());
    endPhase();
    EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
    EXPECT_FALSE(hand().isAnyHandVisible());
    EXPECT_EQ(dialogs->getDialogsCount(), 0) << "the device stays in the same hands";
}

TEST_F(TurnFlowTest, ASecondTapOnOkDoesNotEndThePhaseThatBegins) {
    start();
    // The first round ends in the announcement of an era, which comes after the device was taken,
    // the second in the handover alone. Both dialogs must swallow the second tap.
    for (const bool isNewEra : {true, false}) {
        passPhases(3);
        endPhase();
        if (isNewEra)
            takeDevice();
        ASSERT_TRUE(isOpen(isNewEra ? ChangeEraDialog::TAG : CurrentPlayerDialog::TAG));
        // An empty hand needs no discard, which might otherwise hold up a phase ended by mistake
        // and hide it.
        civilization(0).getMilitaryHand()->setCards({});
        // Remembered as a point, because the button may be gone at the second tap, which then
        // lands on whatever is there 0.55 seconds later.
        const engine::Point ok = getMiddle(*find("OK"));
        for (const float seconds : {0.55f, 1.0f}) {
            tapAt(ok);
            pass(seconds);
        }
        EXPECT_EQ(match().getPhase(), Match::POLITICAL_PHASE) << isNewEra;
    }
}

// Computers

TEST_F(TurnFlowTest, ComputersPlayUntilThePersonIsOnTurnAgain) {
    start({COMPUTER, PERSON, COMPUTER, COMPUTER});
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
    // Seats 2, 3 and then 0 move before the person is on turn again, so one call takes the match
    // into the next round.
    endPhase();
    EXPECT_EQ(match().getRoundNumber(), 1);
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
    EXPECT_FALSE(isOpen(CurrentPlayerDialog::TAG)) << "the device stays in the same hands";
    EXPECT_TRUE(isOpen(ChangeEraDialog::TAG));
    dismissDialogs();
    EXPECT_TRUE(scene().canEndPhase());
    endPhase();
    EXPECT_FALSE(isOpen(ChangeEraDialog::TAG)) << "an era is announced once";
}

TEST_F(TurnFlowTest, EachComputerTakesItsTimeUnderOneOverlay) {
    start({PERSON, COMPUTER, COMPUTER});
    passAtOnce();
    waitForOverlay();
    const Dialog* overlay = dialogs->getLastDialog();
    EXPECT_TRUE(scene().isLoading());
    EXPECT_NEAR(timeNextMove(), 1.31f, 2 * FRAME);
    // The same pointer as before the move shows that the overlay stayed open and was not replaced
    // for the second computer.
    EXPECT_EQ(dialogs->getLastDialog(), overlay);
    EXPECT_NEAR(timeNextMove(), 1.26f, 2 * FRAME);
    // The turn is back with the person, yet the overlay still names seat 2 while it goes. The
    // screen must not count as busy any longer.
    EXPECT_TRUE(sees(match().getPlayer(2)->getName() + " " + __("IS_THINKING")));
    EXPECT_FALSE(scene().isLoading());
}

TEST_F(TurnFlowTest, ThePauseMenuHoldsComputersBack) {
    start({PERSON, COMPUTER});
    passAtOnce();
    waitForOverlay();
    pressBack();
    // Much longer than the roughly 1.3 seconds a computer takes in the test above, so an unpaused
    // one would have moved by now.
    pass(5);
    ASSERT_TRUE(isOpen(PauseDialog::TAG) && isOpen(AiThinkDialog::TAG));
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
    tap(Dialog::CLOSE_BUTTON);
    // After the menu closes, the move comes half a second later and not at once.
    EXPECT_NEAR(timeNextMove(), 0.5f, 2 * FRAME);
    waitUntilIdle();
    EXPECT_FALSE(isOpen(AiThinkDialog::TAG));
}

TEST_F(TurnFlowTest, AMoveThatFallsDueWhileThePauseMenuLeavesIsNotLost) {
    start({PERSON, COMPUTER});
    passAtOnce();
    waitForOverlay();
    pressBack();
    // Just short of the usual 1.31 seconds, so the move falls due while the menu closed by the
    // next key press is still on its way out.
    pass(1.2f);
    pressBack();
    waitUntilIdle();
    // Round 1 is reached only if the computer has moved after all.
    EXPECT_EQ(match().getRoundNumber(), 1);
}

TEST_F(TurnFlowTest, ComputersMoveAlsoWhenTheirLastOverlayIsStillLeaving) {
    start({PERSON, COMPUTER});
    passAtOnce();
    // The measured time does not matter here; the call brings the match to the very frame of the
    // computer's move, when its overlay is still open.
    timeNextMove();
    ASSERT_TRUE(isOpen(AiThinkDialog::TAG));
    // passAtOnce clears only the civil actions, and unused military ones could raise a question
    // too.
    civilization(0).getStats().setFreeMilitaryActions(0);
    passAtOnce();
    waitUntilIdle();
    EXPECT_EQ(match().getRoundNumber(), 2);
}

TEST_F(TurnFlowTest, AnInvitationCanBeDeclinedWhileAComputerMoves) {
    start({PERSON, COMPUTER});
    passAtOnce();
    waitForOverlay();
    SceneActivityListener().invitationReceived("Anna", 2, "7");
    pass(0.6f);
    // A busy screen otherwise takes no touches, so this makes sure that the tap below is tested
    // under that condition.
    ASSERT_TRUE(scene().isLoading());
    tap("NO");
    EXPECT_THAT(activity.calls, testing::Contains("declineInvitation(7)"));
    waitUntilIdle();
    // The computer has finished its move, so the invitation did not stop the match.
    EXPECT_EQ(match().getRoundNumber(), 1);
}

TEST_F(TurnFlowTest, AnInvitationThatComesWhileAComputerMovesWaitsForItsAnswer) {
    start({PERSON, COMPUTER});
    passAtOnce();
    waitForOverlay();
    SceneActivityListener().invitationReceived("Anna", 2, "7");
    // Nobody answers during the whole move, and the invitation must still be open for the tap on
    // YES afterwards.
    waitUntilIdle();
    EXPECT_EQ(match().getRoundNumber(), 1);
    tap("YES");
    EXPECT_THAT(activity.calls, testing::Contains("acceptInvitation(7)"));
}

// The end

TEST_F(TurnFlowTest, TheEndIsAnnouncedAndThenTheLastEventsTakePlace) {
    start({PERSON, COMPUTER});
    // Leaves one event unsettled, so that the count can be seen to go from 1 at the announcement
    // to 0 at the end.
    match().getWorld()->addFutureEvent(card(Card::ID_IMPACT_OF_SCIENCE), &civilization(0));
    gameClient->setEndGame(true);
    gameClient->setEndGameRound(1);
    endPhase();
    ASSERT_TRUE(sees("IMPACTS_TIME"));
    EXPECT_FALSE(isOpen(AiThinkDialog::TAG));
    EXPECT_EQ(MatchEnd::countEventsLeft(), 1);
    // The saved game is gone as soon as the end is announced, before the last events have been
    // settled.
    EXPECT_FALSE(PersistentData::hasSavedGame());
    tap("OK");
    pass(1);
    tap(NodeName::SKIP);
    // Watches the journal for the closing entry, since the last events take time to play even
    // after the skip.
    EXPECT_TRUE(passUntil(
        [] { return match().getJournal()->getLastEntry()->getAction()->getAction() == MATCH_ENDED; }, 30));
    EXPECT_EQ(MatchEnd::countEventsLeft(), 0);
}

TEST_F(TurnFlowTest, AnAlertThatIsStillLeavingDoesNotSwallowTheEnd) {
    start();
    gameClient->setEndGame(true);
    CivAlertDialog::create(dialogs, {})->open();
    pass(1);
    pressBack();
    // No wait comes between the back key and the end of the phase, so the announcement has to open
    // while the alert is leaving.
    passAtOnce();
    waitUntilIdle();
    EXPECT_TRUE(sees("IMPACTS_TIME"));
}

// Keys, and looking around

TEST_F(TurnFlowTest, BackClosesADialogThenTheHandAndThenPauses) {
    start();
    hand().show(HandSide::Civil);
    CivAlertDialog::create(dialogs, {})->open();
    // Gives the number of open dialogs and whether a hand is visible, so each step below reads as
    // one state: (0, true) after the alert closes, (0, false) after the hand goes, (1, false) with
    // the pause menu.
    const auto goBack = [&](engine::Key key) {
        pressKey(key);
        pass(1);
        return std::pair(dialogs->getDialogsCount(), hand().isAnyHandVisible());
    };
    EXPECT_EQ(goBack(engine::Key::Back), std::pair(0, true));
    scene().startLoading();
    EXPECT_EQ(goBack(engine::Key::Back), std::pair(0, true)) << "not while the screen is busy";
    scene().stopLoading();
    EXPECT_EQ(goBack(engine::Key::Backspace), std::pair(0, false));
    EXPECT_EQ(goBack(engine::Key::Back), std::pair(1, false));
    EXPECT_TRUE(isOpen(PauseDialog::TAG));
    // The menu key neither closes the pause menu nor opens a second one on top.
    EXPECT_EQ(goBack(engine::Key::Menu), std::pair(1, false));
    EXPECT_EQ(goBack(engine::Key::Back), std::pair(0, false));
}

TEST_F(TurnFlowTest, ADraggedCardHoldsThePhaseUntilTheGameGoesToTheBackground) {
    start();
    const Card* taken = takeCard();
    hand().show(HandSide::Civil);
    waitUntilIdle();
    press(getMiddle(*hand().findCard(taken)));
    // The finger is never lifted in this test, so only the move to the background can end the
    // drag.
    moveTo({400, 350});
    EXPECT_FALSE(scene().canEndPhase());
    scene().onEnterBackground();
    waitUntilIdle();
    EXPECT_TRUE(scene().canEndPhase());
    // The dropped card must not have opened a dialog either.
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

TEST_F(TurnFlowTest, ABusyScreenTakesNoTouches) {
    start();
    // Begins with a screen that is not busy, so the refused tap is due to the call below.
    scene().stopLoading();
    scene().startLoading();
    tap(NodeName::CIVIL_TAB);
    EXPECT_FALSE(hand().isAnyHandVisible());
    scene().stopLoading();
    tap(NodeName::CIVIL_TAB);
    EXPECT_TRUE(hand().isAnyHandVisible());
}

TEST_F(TurnFlowTest, FireworksStayBehindInTheOwnCity) {
    start();
    CivTechCard& farms = *civilization(0).getBuildingTechByCardId(Card::ID_AGRICULTURE);
    // Leaves the city once right after the building and once half a second later, so that both a
    // start still to come and fireworks under way are covered.
    for (const float secondsAfterMove : {0.1f, 0.5f}) {
        farms.setWorkers(farms.getWorkers() + 1);
        scene().refreshTable(MapEffect::Built, nullptr);
        pass(secondsAfterMove);
        scene().getScreens().showCity(1);
        pass(0.5f);
        EXPECT_TRUE(findAll<engine::ParticleSystem>().empty()) << secondsAfterMove;
        // Back to the own city, so that the next round starts from the same view.
        scene().getScreens().showCity(0);
        waitUntilIdle();
    }
}

TEST_F(TurnFlowTest, OtherCitiesCanBeVisitedExceptWhileAComputerMoves) {
    start({PERSON, COMPUTER});
    scene().getScreens().showCity(1);
    waitUntilIdle();
    EXPECT_EQ(gameClient->getActivePlayerPos(), 1);
    EXPECT_FALSE(scene().canEndPhase());
    scene().getScreens().showCity(0);
    waitUntilIdle();
    passAtOnce();
    // Follows the end of the phase without a wait, while the computer is about to move; the
    // request must be ignored, so the active seat stays 0.
    scene().getScreens().showCity(1);
    waitUntilIdle();
    EXPECT_EQ(gameClient->getActivePlayerPos(), 0);
}

} // namespace
} // namespace zelvane::civ
