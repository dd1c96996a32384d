// The pause menu of a running match: undo, giving up, and the ways out.
#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/menu/PauseDialog.h"
#include "dialogs/menu/SettingsDialog.h"
#include "dialogs/move/HandDialog.h"
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "engine/TextureCache.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/StartScene.h"
#include "game/player/Hand.h"
#include "game/Seating.h"
#include "game/world/Track.h"
#include "scene/match/MatchScreens.h"
#include "stage/MatchStage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

class PauseMenuTest : public MatchStage {
protected:
    /// The first seat has its four actions.
    void startSecondRound(const std::vector<int>& seats = {PERSON, PERSON}) {
        start(seats);
        // One phase for each seat completes the first round. Rounds count from 0, so the match is
        // then in round 1.
        passPhases(int(seats.size()));
    }
    void choose(const std::string& caption) {
        chooseInPauseMenu(caption);
        waitUntilIdle();
    }
    void switchNamesInSettings() {
        choose("SETTINGS");
        tap("CARDS_MODE");
        // Two steps back, as the settings lie above the pause menu and both have to close.
        for (int dialog = 0; dialog < 2; ++dialog) {
            pressBack();
            waitUntilIdle();
        }
    }
    static int countCivilCards() { return civilization(0).getCivilHand()->getSize(); }
};

TEST_F(PauseMenuTest, AFingerOnAButtonDoesNothingOnceADialogHasOpenedAboveIt) {
    start();
    pressKey(engine::Key::Menu);
    waitUntilIdle();
    // The finger goes down on the close button of the menu and comes up after the settings have
    // opened above it. The release must not count as a click on the covered button.
    press(getMiddle(*find(Dialog::CLOSE_BUTTON)));
    SettingsDialog::create(dialogs)->open();
    release();
    waitUntilIdle();
    EXPECT_TRUE(isOpen(SettingsDialog::TAG));
    EXPECT_TRUE(isOpen(PauseDialog::TAG));
}

// Undo

TEST_F(PauseMenuTest, UndoTurnRestoresTheStartOfThePhase) {
    startSecondRound();
    // The saved text stands for the whole state, so comparing it finds anything that an undo
    // forgets.
    const std::string atStart = match().saveToString();
    takeCard();
    takeCard();
    choose("UNDO_TURN");
    EXPECT_EQ(match().saveToString(), atStart);
    EXPECT_FALSE(isOpen(PauseDialog::TAG));
    choose("UNDO_TURN");
    EXPECT_TRUE(isOpen(PauseDialog::TAG)) << "there is nothing left to undo";
}

TEST_F(PauseMenuTest, UndoActionGoesBackOneMoveAlsoOnADoubleTap) {
    startSecondRound();
    takeCard();
    takeCard();
    hand().show(HandSide::Civil);
    chooseInPauseMenu("UNDO_ACTION");
    // A second tap before the menu has gone. Two cards were taken and one must be left, so both
    // taps together may undo a single move.
    tap("UNDO_ACTION");
    waitUntilIdle();
    EXPECT_EQ(countCivilCards(), 1);
    // The open hand has to be drawn anew too, not just the cards counted in the match.
    EXPECT_EQ(findAll<SpriteCard>(&hand()).size(), 1u);
    choose("UNDO_ACTION");
    EXPECT_EQ(countCivilCards(), 0);
}

TEST_F(PauseMenuTest, WhatWasPlannedBeforeAnUndoDoesNotHappen) {
    startSecondRound();
    takeCard();
    // The returned function belongs to the state in which it was made. The undo makes it outdated,
    // so calling it later does nothing, while the one made after the undo still runs.
    const auto before = scene().unlessOutdated(note("planned before"));
    choose("UNDO_ACTION");
    const auto after = scene().unlessOutdated(note("planned after"));
    before();
    after();
    EXPECT_THAT(events, testing::ElementsAre("planned after"));
}

TEST_F(PauseMenuTest, NothingIsUndoneFromAnotherCityOrAnEarlierPhase) {
    startSecondRound();
    takeCard();
    scene().getScreens().showCity(1);
    // Asked before the change of city has come to rest, as undoing must be barred from its very
    // start.
    EXPECT_FALSE(scene().canUndo());
    waitUntilIdle();
    scene().getScreens().showCity(0);
    EXPECT_TRUE(scene().canUndo());
    waitUntilIdle();
    passPhases(1);
    EXPECT_FALSE(scene().canUndo());
}

TEST_F(PauseMenuTest, UndoClosesAChooserWhateverItIsDoing) {
    // The chooser is interrupted once with a card merely picked and once after its OK, when it is
    // already carrying out the choice.
    for (const bool isConfirmed : {false, true}) {
        startSecondRound();
        const std::string atStart = match().saveToString();
        takeCard();
        // With the card taken before, these make five in the hand, and ending the phase then opens
        // the chooser.
        for (const int cardId : {Card::ID_COAL, Card::ID_OIL, Card::ID_OPERA, Card::ID_TANKS})
            civilization(0).getCivilHand()->addCard(card(cardId));
        endPhase();
        tap(hand().findCard(card(Card::ID_OIL)));
        waitUntilIdle();
        if (isConfirmed)
            tap("OK");
        pressKey(engine::Key::Menu);
        // A short step instead of waiting until idle, so that the menu can be used while the
        // chooser is still there. The assertion after it makes sure that the undo really has
        // something to interrupt.
        pass(0.4f);
        ASSERT_TRUE(isOpen(HandDialog::TAG));
        tap("UNDO_TURN");
        pass(5);
        EXPECT_EQ(dialogs->getDialogsCount(), 0) << isConfirmed;
        EXPECT_EQ(match().saveToString(), atStart) << isConfirmed;
        EXPECT_TRUE(scene().canEndPhase());
    }
}

TEST_F(PauseMenuTest, UndoClosesTheRowUnderAFinger) {
    startSecondRound();
    const std::string atStart = match().saveToString();
    takeCard();
    holdCardOfRow();
    // Called directly because the finger is busy holding a card. The release then comes when the
    // row that it began on is being closed, and must neither take a card nor leave a dialog.
    scene().undoMove();
    release();
    pass(5);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
    EXPECT_EQ(match().saveToString(), atStart);
}

// Giving up

TEST_F(PauseMenuTest, WhoGivesUpTakesTheMovesBackAndTheOthersPlayOn) {
    startSecondRound({PERSON, PERSON, PERSON});
    takeCard();
    choose("LEAVE_MATCH");
    EXPECT_TRUE(match().getPlayer(0)->isPlaying()) << "not before a yes";
    tap("YES");
    waitUntilIdle();
    EXPECT_FALSE(match().getPlayer(0)->isPlaying());
    // The card taken in this turn goes back before the player leaves, so the hand is empty.
    EXPECT_EQ(countCivilCards(), 0);
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG));
}

TEST_F(PauseMenuTest, AMatchWithoutPeopleIsCancelled) {
    start({PERSON, COMPUTER, COMPUTER});
    // No yes is needed here: the match is cancelled at the first tap, and no final count is shown.
    choose("LEAVE_MATCH");
    EXPECT_TRUE(match().isCanceled());
    EXPECT_FALSE(sees("IMPACTS_TIME"));
}

TEST_F(PauseMenuTest, WhoGivesUpInTheFirstTurnLeavesNoMenuInTheWayOfTheComputers) {
    start({PERSON, COMPUTER, PERSON});
    choose("LEAVE_MATCH");
    EXPECT_FALSE(isOpen(PauseDialog::TAG));
    // The computer at seat 1 has already played, which an open menu would have held up, and the
    // person at seat 2 is next.
    EXPECT_EQ(match().getCurrentPlayerPos(), 2);
}

// Settings

TEST_F(PauseMenuTest, NamesChosenInTheSettingsReachTheHandAndTheRowWithItsSwitch) {
    startSecondRound();
    takeCard();
    hand().show(HandSide::Civil);
    scene().getScreens().open(Panel::CardRow, nullptr);
    waitUntilIdle();
    for (const bool areShown : {true, false}) {
        switchNamesInSettings();
        // The taken card moved from the row to the hand, so the two together still show as many
        // cards as the track is long.
        EXPECT_EQ(findAll<SpriteCard>().size(), Track::LENGTH);
        for (const SpriteCard* shown : findAll<SpriteCard>())
            EXPECT_EQ(shown->isNameShown(), areShown) << shown->getCard()->getName();
        const auto* icon = findAll<engine::Sprite>(find(NodeName::CARD_NAMES_BUTTON)).back();
        // The icon shows what a tap would switch to: the picture while names are shown, the
        // letters while pictures are.
        EXPECT_EQ(icon->getTexture(),
                  engine::TextureCache::get().load(areShown ? "civ/ico_picture.png" : "civ/ico_abc.png"));
    }
}

TEST_F(PauseMenuTest, TheJournalKeepsItsPicturesWhateverTheSettingsSay) {
    startSecondRound();
    takeCard();
    scene().getScreens().open(Panel::Journal, nullptr);
    waitUntilIdle();
    switchNamesInSettings();
    const auto cards = findAll<SpriteCard>(dialogs->getLastDialog());
    // Without a card in the journal the last check would hold for nothing, as none_of is true for
    // an empty range.
    ASSERT_FALSE(cards.empty());
    EXPECT_TRUE(std::ranges::none_of(cards, &SpriteCard::isNameShown));
}

// Ways out

TEST_F(PauseMenuTest, ItsKeyClosesAnOpenQuestionWithoutAYesSoThatTheMenuCanAskItsOwn) {
    startSecondRound();
    tap(NodeName::SANDGLASS);
    waitUntilIdle();
    ASSERT_TRUE(isOpen(CivConfirmDialog::TAG));
    // Each choice finds another question still open: first the one about ending the turn, then the
    // one about a new game. Opening the menu must close it as a no, so the turn stays with seat 0.
    for (const auto& [caption, question] :
         {std::pair{"NEW_GAME", "RESET_GAME"}, {"LEAVE_MATCH", "LEAVE_MATCH_CONFIRMATION"}}) {
        choose(caption);
        EXPECT_TRUE(sees(question));
    }
    EXPECT_EQ(match().getCurrentPlayerPos(), 0);
}

TEST_F(PauseMenuTest, ANewGameNeedsAYesWhileTheMatchRuns) {
    startSecondRound();
    choose("NEW_GAME");
    EXPECT_EQ(match().getRoundNumber(), 1);
    tap("YES");
    EXPECT_EQ(match().getRoundNumber(), 0);
    director.step(FRAME); // the old screen is still drawn, with the cards of its own match
    pass(1);
    EXPECT_EQ(gameClient->getGameScene(), &scene());
}

TEST_F(PauseMenuTest, ANewGameNamesWhoeverWasStillTypingInTheStartMenu) {
    start();
    // Stands for a name field that was left empty. The new game falls back to the general word for
    // a player and the seat counted from 1.
    CivPersistentData::setPlayerName(0, "");
    scene().startNewGame();
    EXPECT_EQ(match().getPlayer(0)->getName(), __("PLAYER_NAME") + " 1");
}

TEST_F(PauseMenuTest, ANewGameThatLacksPlayersLeadsToTheStartMenuAndKeepsTheMatch) {
    // Without seat 0 two computers remain but no person. Without seats 1 and 2 the person is
    // alone. With all seats empty both rules are broken, and the message about the number of
    // players wins.
    const std::pair<std::vector<int>, const char*> cases[] = {
        {{0}, "AT_LEAST_1_HUMAN"}, {{1, 2}, "AT_LEAST_2_PLAYERS"}, {{0, 1, 2}, "AT_LEAST_2_PLAYERS"}};
    for (const auto& [vacated, message] : cases) {
        start({PERSON, COMPUTER, COMPUTER});
        takeCard();
        // Taken with a move already made, so the saved match must hold the running turn and not
        // just its start.
        const std::string played = match().saveToString();
        std::ranges::for_each(vacated, Seating::vacate);
        choose("NEW_GAME");
        tap("YES");
        pass(1);
        EXPECT_TRUE(getRealStartScene() && sees(message)) << vacated.size();
        EXPECT_TRUE(PersistentData::getLastSavedData() == played) << vacated.size();
    }
}

TEST_F(PauseMenuTest, AMissionStartsAgainOrLeadsToTheNext) {
    Seating::vacate(0); // a mission brings its own players
    open({.missionId = MISSION_EVENTS});
    scene().startNewGame();
    EXPECT_TRUE(match().isMission(MISSION_EVENTS));
    // Follows the mission that was started again, so the restart must have kept its place in the
    // order.
    scene().startNextMission();
    EXPECT_TRUE(match().isMission(MISSION_NEIGHBOURS));
    EXPECT_TRUE(card(Card::ID_OPEN_BORDER_AGREEMENT)) << "there are pacts for its three seats";
}

TEST_F(PauseMenuTest, SettingsOpenAboveItAndClosingLeadsToTheStartMenu) {
    start();
    choose("SETTINGS");
    EXPECT_TRUE(isOpen(SettingsDialog::TAG) && isOpen(PauseDialog::TAG));
    pressBack();
    waitUntilIdle();
    // The step back closed just the settings, so this button of the menu below can be reached
    // again.
    tap("CLOSE_MATCH");
    pass(1);
    EXPECT_TRUE(getRealStartScene());
    // The match screen must be gone from the client as well, not merely covered by the start menu.
    EXPECT_FALSE(gameClient->getGameScene());
}

} // namespace
} // namespace zelvane::civ
