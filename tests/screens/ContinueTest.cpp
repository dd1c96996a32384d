// A match on this device is left and taken up again.
#include "dialogs/fight/AttackDialog.h"
#include "dialogs/turn/ChangeEraDialog.h"
#include "dialogs/turn/HungerDialog.h"
#include "dialogs/turn/RevolutionDialog.h"
#include "engine/Store.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/StartScene.h"
#include "game/component/TypedCards.h"
#include "game/player/Hand.h"
#include "game/rules/Brain.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"
#include "scene/CivAppShell.h"
#include "scene/CivStartScene.h"
#include "scene/PreloadCivGameScene.h"
#include "stage/MatchStage.h"
#include "view/hand/HandSprite.h"

namespace zelvane::civ {
namespace {

// None of these tests keeps a match object across a leave. match(), scene() and dialogs are asked
// again afterwards, because loading builds a new match from the saved text.
class ContinueTest : public MatchStage {
protected:
    // Loads what is stored, not what is being played. A test that calls this without leaving first
    // behaves like a killed program: whatever was not saved by then is lost.
    void leaveAndContinue() { startSaved(PersistentData::getLastSavedData()); }
    /// The text of a match at its first political phase, after a change.
    static std::string prepare(const std::vector<int>& seats, const std::function<void()>& change) {
        // The prepared match has to live until the text is taken, since change() reaches it only
        // through match(), civilization() and card(), which name no particular match. Whatever
        // change() does falls between the start of politics and saving, so the loaded match begins
        // in that very state.
        const TestMatch prepared(seats, 1);
        prepared.playToPolitics();
        change();
        return prepared->saveToString();
    }

    // Also a check: a test that calls this demands that the news is open at this point. The second
    // wait gives a dialog that follows the news time to open before it is looked for.
    void readOfNewEra() {
        waitUntilIdle();
        EXPECT_TRUE(isOpen(ChangeEraDialog::TAG));
        tap("OK");
        waitUntilIdle();
    }

    CivAppShell shell;
};

TEST_F(ContinueTest, AfterAKillTheMatchGoesOnFromTheStartOfThePhase) {
    start();
    takeCard();
    EXPECT_FALSE(PersistentData::hasSavedGame()) << "not before the first phase has ended";
    passPhases(3);
    // Taken directly after a phase has passed, so it equals the text that was saved then. The card
    // taken next is not in that save and must be gone after loading.
    const std::string atStart = match().saveToString();
    takeCard();
    leaveAndContinue();
    EXPECT_EQ(match().saveToString(), atStart);
    EXPECT_EQ(gameClient->getActivePlayerPos(), 1);
    // The loaded match records undo steps of its own: the new move can be taken back although it
    // was made on a match rebuilt from text.
    takeCard();
    EXPECT_TRUE(scene().canUndo());
}

TEST_F(ContinueTest, EveryWayOutKeepsTheMovesAndUndoBeginsThere) {
    // SDL_Event is a union, and an initializer can name only one member of it, so the kind of
    // window event is set in a second step.
    SDL_Event focusLost{.type = SDL_WINDOWEVENT};
    focusLost.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
    // A way that ends the director also ends the loop below, as no scene is left to continue in.
    // Such a way has to stand last, or the ones after it are not tried.
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"close match", [&] { chooseInPauseMenu("CLOSE_MATCH"); }},
        {"online match", [] { SceneActivityListener().loadOnlineGame("{}", {}); }},
        {"background", [&] { shell.onEnterBackground(); }},
        {"another window", [&] { shell.handleEvent(focusLost); }},
        {"close window", [&] { shell.handleEvent({.type = SDL_QUIT}); }},
    };
    for (const auto& [name, leave] : ways) {
        SCOPED_TRACE(name);
        start();
        passPhases(3);
        takeCard();
        const std::string played = match().saveToString();
        leave();
        // Asserted, not just expected, because the steps below load this very text.
        ASSERT_TRUE(PersistentData::getLastSavedData() == played);
        if (director.isEnding())
            break;
        leaveAndContinue();
        // The undo history starts at the loaded state. The card that was saved cannot be taken
        // back, and undoPhase() returns to the text with that card in it, not to the start of the
        // phase.
        EXPECT_FALSE(scene().canUndo());
        takeCard();
        scene().undoPhase();
        EXPECT_TRUE(match().saveToString() == played);
    }
}

TEST_F(ContinueTest, TheActivityEndsTheProgramLikeAClosedWindow) {
    start();
    takeCard();
    ActivityListener::get().exitApplication();
    EXPECT_TRUE(director.isEnding());
    // The card is in the saved text although no phase has ended since it was taken.
    EXPECT_TRUE(PersistentData::getLastSavedData() == match().saveToString());
}

TEST_F(ContinueTest, AMoveThatWasSavedAndThenTakenBackStaysTakenBack) {
    start();
    const std::string atStart = match().saveToString();
    takeCard();
    // This stores the match with the card in it. After undoMove() the match looks untouched, and
    // an untouched match is otherwise not saved on leaving; here that would let the stored card
    // come back, so exitGame() has to write once more.
    shell.onEnterBackground();
    scene().undoMove();
    scene().exitGame();
    EXPECT_TRUE(PersistentData::getLastSavedData() == atStart);
}

TEST_F(ContinueTest, WhoHasMovedAlreadyIsNotWelcomedAgain) {
    start();
    takeCard();
    // The text comes straight from the match in the middle of a turn, with one card already taken.
    openSaved(match().saveToString());
    takeDevice();
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

TEST_F(ContinueTest, LeavingAnUntouchedOrEndedMatchOrAMissionKeepsTheSavedOne) {
    // Not the text of a match. Nothing here loads it; it only has to be recognized at the end,
    // after three leavings that must not overwrite it.
    PersistentData::saveGame("earlier");
    start();
    scene().exitGame();
    start();
    takeCard();
    match().endMatch();
    scene().exitGame();
    open({.missionId = MISSION_LEADERS_AND_CARDS});
    // Gives the mission a move, so that it is not left untouched. Otherwise this would only repeat
    // the first case.
    scene().addTurnAction();
    scene().exitGame();
    EXPECT_EQ(PersistentData::getLastSavedData(), "earlier");
}

TEST_F(ContinueTest, ASaveThatFailsIsToldOnceTheLoadingIsOver) {
    const TemporaryDirectory directory;
    start();
    takeCard();
    // The folder "gone" does not exist in the fresh directory, so writing there fails.
    engine::Store::shared().open(directory / "gone/settings");
    scene().onEnterBackground();
    // The scene is replaced right after the failed save, so the message has to outlast the change
    // of scenes and the loading. It is looked for one second after the match is running.
    director.replaceScene(PreloadCivGameScene::createScene({.newGame = false}));
    ASSERT_TRUE(passUntil([] { return CivGameScene::getRunning(); }, 100'000));
    pass(1);
    EXPECT_TRUE(sees("GAME_NOT_SAVED"));
    // The store is shared by the tests, so it must not go on pointing into a directory that is
    // removed at the end of this one.
    engine::Store::shared().open("");
}

TEST_F(ContinueTest, ADamagedTextLeadsBackToTheMenuAndIsKept) {
    const std::string whole = prepare({PERSON, PERSON}, [] {});
    // Two sorts of damage: a well-formed text without a match in it, and one that breaks off
    // halfway.
    for (const std::string& damaged : {std::string("{}"), whole.substr(0, whole.size() / 2)}) {
        PersistentData::saveGame(damaged);
        director.replaceScene(PreloadCivGameScene::createScene({.newGame = false}));
        // Waits for the loading scene to go, not for a match to come, because here the menu has to
        // follow.
        while (getRunningLayer<Scene>(SceneTag::MATCH_LOADING))
            pass(FRAME);
        pass(1);
        EXPECT_TRUE(getRealStartScene());
        EXPECT_TRUE(sees("GAME_NOT_LOADED"));
        EXPECT_EQ(PersistentData::getLastSavedData(), damaged);
    }
}

TEST_F(ContinueTest, ThatTheMatchIsDamagedIsReadAboveAQuestionOfTheMenu) {
    // With 49 openings counted, the one created below is the fiftieth, at which the menu asks its
    // question. Without that dialog there would be nothing for the message to lie above.
    constexpr int openingsBeforeReminder = 49;
    CivPersistentData::setStartSceneCount(openingsBeforeReminder);
    director.replaceScene(CivStartScene::createSceneWithError(__("GAME_NOT_LOADED")));
    pass(1);
    const auto pictures = findAll<engine::Node>();
    // A picture's place in the list stands for its height: the one found later lies above the one
    // found earlier.
    const auto findPlace = [&](const engine::Node* node) { return std::ranges::find(pictures, node); };
    const Dialog* question = getRealStartScene()->getDialogManager()->getLastDialog();
    ASSERT_TRUE(question);
    EXPECT_GT(findPlace(find("GAME_NOT_LOADED")), findPlace(question));
}

TEST_F(ContinueTest, NobodyIsAskedToAnswerTheOwnOffer) {
    openSaved(prepare({PERSON, PERSON, PERSON}, [] {
        auto* pact = static_cast<PactCard*>(card(Card::ID_OPEN_BORDER_AGREEMENT));
        civilization(0).getMilitaryHand()->addCard(pact);
        // The offer is saved while it still waits for an answer, and seat 0, which made it, is the
        // first to take the device after loading.
        EXPECT_TRUE(gameClient->getBrain()->playPactCard(match().getPlayer(0), pact, 1, Brain::SIDE_A));
    }));
    takeDevice();
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
    endPhase();
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
}

TEST_F(ContinueTest, AComputerFightsItsDueWarItself) {
    // The war bears the number of the turn before, which makes it due now. The tests that only
    // want a war announced declare it with the current number.
    openSaved(prepare({COMPUTER, COMPUTER, PERSON},
                      [] { declareWar(Card::ID_WAR_OVER_CULTURE, 0, 1, match().getTurnNumber() - 1); }));
    EXPECT_EQ(gameClient->getActivePlayerPos(), 2);
    const auto isFought = [] {
        const PendingAction* action = match().getWorld()->getPendingAction();
        return action && action->getKind() == PendingAction::Kind::WAR;
    };
    // Two waits are needed: first the war has to come up, then it has to go. Waiting only for its
    // absence would succeed before the fight had begun. The count of dialogs stands inside the
    // condition, so it is checked again and again during the wait.
    EXPECT_TRUE(passUntil([&] {
        EXPECT_EQ(dialogs->getDialogsCount(), 1) << "only the overlay";
        return isFought();
    }));
    EXPECT_TRUE(passUntil([&] { return !isFought(); }));
    EXPECT_FALSE(civilization(0).hasMyWar());
}

TEST_F(ContinueTest, WhoGaveUpSeesTheOwnCityAgain) {
    // The only person has left, so no seat of a person is still playing, and yet seat 2 stays the
    // one on view.
    openSaved(prepare({COMPUTER, COMPUTER, PERSON}, [] { match().getPlayer(2)->leaveMatch(); }));
    EXPECT_EQ(gameClient->getActivePlayerPos(), 2);
}

TEST_F(ContinueTest, ASeatSkipsExactlyOnePoliticalPhase) {
    startSaved(prepare({PERSON, PERSON}, [] { match().getPlayer(1)->setSkipsMilitaryPhase(true); }));
    const auto findPhaseAtStartOfSecondSeat = [&] {
        // HasFailure() ends the loop when a phase cannot be passed; otherwise the turn of seat 1
        // might never come.
        while (match().getCurrentPlayerPos() != 1 && !HasFailure()) {
            civilization(0).getMilitaryHand()->setCards({});
            passPhases(1);
        }
        // Loading comes before the phase is read, so the answer also shows that the skipping, and
        // later its having been used up, survives in the saved text.
        leaveAndContinue();
        return match().getPhase();
    };
    EXPECT_EQ(findPhaseAtStartOfSecondSeat(), Match::MAIN_PHASE);
    // Leads out of the turn of seat 1. Without it the loop above would not run at all, and the
    // same main phase would be found twice.
    passPhases(1);
    EXPECT_EQ(findPhaseAtStartOfSecondSeat(), Match::POLITICAL_PHASE);
}

TEST_F(ContinueTest, WhoeverHoldsTheDeviceSeesNoCardsBeforeTheirOwnerIsAnnounced) {
    openSaved(prepare({PERSON, PERSON}, [] {}));
    waitUntilIdle();
    EXPECT_FALSE(hand().isAnyHandVisible());
    takeDevice();
    readOfNewEra();
    EXPECT_TRUE(hand().isMilitaryHandVisible());
    // From politics to the main phase the turn stays with the same seat, so no handover is asked
    // for.
    endPhase();
    EXPECT_EQ(dialogs->getDialogsCount(), 0) << "the device stays in the same hands";
}

TEST_F(ContinueTest, TheLastPersonAtTheDeviceNeedNotTakeItOver) {
    // With seat 1 gone, one person is left beside the computer. The news of the era is therefore
    // expected at once, with no takeDevice() before it.
    openSaved(prepare({PERSON, PERSON, COMPUTER}, [] { match().getPlayer(1)->leaveMatch(); }));
    readOfNewEra();
    EXPECT_TRUE(hand().isMilitaryHandVisible());
}

TEST_F(ContinueTest, APersonIsAnnouncedAlsoAfterAComputerThatMovesFirst) {
    openSaved(prepare({COMPUTER, PERSON, PERSON}, [] {}));
    ASSERT_EQ(match().getCurrentPlayerPos(), 0);
    takeDevice();
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
}

TEST_F(ContinueTest, TheMilitaryHandOpensUnlessPoliticsAreDone) {
    startSaved(prepare({PERSON, COMPUTER}, [] {}));
    EXPECT_TRUE(hand().isMilitaryHandVisible());
    // The two saves differ only in this one military action. Its being spent is what tells, after
    // loading, that politics are done.
    startSaved(prepare({PERSON, COMPUTER}, [] { civilization(0).getStats().addFreeMilitaryActions(-1); }));
    EXPECT_FALSE(hand().isAnyHandVisible());
}

TEST_F(ContinueTest, ANewEraIsToldAgainOnlyInTheFirstTurnOfIt) {
    start({COMPUTER, PERSON, COMPUTER, PERSON});
    passPhases(1);
    endPhase();
    takeDevice();
    ASSERT_TRUE(isOpen(ChangeEraDialog::TAG));
    match().getPlayer(3)->leaveMatch(); // so that a round has fewer turns than seats
    // Loaded while the first turn of the era is still running, so the news has to come a second
    // time.
    openSaved(match().saveToString());
    readOfNewEra();
    passPhases(1);
    // This time the text is the one stored by the game itself, one phase later, when the news is
    // no longer due.
    openSaved(PersistentData::getLastSavedData());
    waitUntilIdle();
    EXPECT_FALSE(isOpen(ChangeEraDialog::TAG));
}

TEST_F(ContinueTest, WhoGivesUpWhileReadingOfANewEraLeavesTheNewsToTheNext) {
    start({PERSON, PERSON, PERSON});
    passPhases(3);
    endPhase();
    openSaved(match().saveToString());
    takeDevice();
    ASSERT_TRUE(isOpen(ChangeEraDialog::TAG));
    // The match is left without a tap on OK, so the news counts as unread and has to come up again
    // for seat 2.
    chooseInPauseMenu("LEAVE_MATCH");
    waitUntilIdle();
    tap("YES");
    takeDevice();
    EXPECT_EQ(match().getCurrentPlayerPos(), 2);
    EXPECT_TRUE(isOpen(ChangeEraDialog::TAG));
}

TEST_F(ContinueTest, DangersAreToldBeforeTheFirstMove) {
    // Both dangers start without any food in store. With 12 farmers and no idler there is food but
    // nobody free, which means a revolution; with no farmer and 12 idlers nothing is grown, which
    // means hunger.
    const auto grow = [](int farmers, int idlers) {
        match().setPhase(Match::MAIN_PHASE);
        civilization(0).getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(farmers);
        civilization(0).getStats().setFreeWorkers(idlers);
        civilization(0).removeFood(civilization(0).getFood());
    };
    const std::pair<int, std::function<void()>> dangers[] = {
        {RevolutionDialog::TAG, [&] { grow(12, 0); }},
        {HungerDialog::TAG, [&] { grow(0, 12); }},
        {AttackDialog::TAG, [] { declareWar(Card::ID_WAR_OVER_CULTURE, 1, 0, match().getTurnNumber()); }}};
    // The war is left in the political phase in which prepare() stops, while grow() moves the
    // match on to the main phase. In both cases just one dialog may follow the news.
    for (const auto& [dialog, threaten] : dangers) {
        SCOPED_TRACE(dialog);
        openSaved(prepare({PERSON, COMPUTER}, threaten));
        readOfNewEra();
        EXPECT_TRUE(isOpen(dialog));
        EXPECT_EQ(dialogs->getDialogsCount(), 1);
    }
}

TEST_F(ContinueTest, AWarThatWasToldIsNotToldAgainInTheMainPhase) {
    startSaved(prepare({PERSON, COMPUTER},
                       [] { declareWar(Card::ID_WAR_OVER_CULTURE, 1, 0, match().getTurnNumber()); }));
    endPhase();
    EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

TEST_F(ContinueTest, AnEndedMatchHasItsLastEventsResolvedUnannounced) {
    openSaved(prepare({PERSON, PERSON}, [] {
        // Still lies among the future events when the match ends, so it has to be resolved as part
        // of the ending.
        match().getWorld()->addFutureEvent(card(Card::ID_IMPACT_OF_SCIENCE), &civilization(0));
        match().endMatch();
    }));
    // Checked before any time is passed: the pile is empty as soon as the match is opened. The
    // wait after it gives a late announcement the chance to show itself.
    EXPECT_FALSE(match().getWorld()->getEventByEra(3));
    waitUntilIdle();
    EXPECT_FALSE(sees("IMPACTS_TIME"));
}

} // namespace
} // namespace zelvane::civ
