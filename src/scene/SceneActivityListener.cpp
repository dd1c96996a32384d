/*
 * Passes the reports of the activity on to the screen that is running. Each report looks up its
 * target afresh, as the start menu, the match screen or the OnlineUpdates of an online match, and
 * is mostly dropped when the lookup gives null. Reports that begin or load an online match go
 * another way: they put a preloading scene on top, which carries the request to the match screen.
 * Errors wait for one another, frame by frame, until the dialog before them is closed.
 */
#include "scene/SceneActivityListener.h"

#include "dialogs/kit/ActivityErrorDialog.h"
#include "dialogs/menu/InvitationDialog.h"
#include "engine/Director.h"
#include "framework/AndroidHelper.h"
#include "framework/AppShell.h"
#include "framework/CivSoundManager.h"
#include "framework/GameScene.h"
#include "framework/Language.h"
#include "framework/ScreenScale.h"
#include "framework/StartScene.h"
#include "framework/Toast.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/Participants.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/OnlineUpdates.h"
#include "scene/PreloadCivGameScene.h"

namespace zelvane::civ {

namespace {

/// The match in progress, or null.
Match* getMatch() {
    // Null has two sources: there is no client yet, or the client holds no match because a text
    // could not be read as one.
    return gameClient ? gameClient->getMatch() : nullptr;
}

/// Those of the online match on the screen, or null.
OnlineUpdates* getUpdates() {
    const CivGameScene* scene = CivGameScene::getRunning();
    // A local match has an OnlineUpdates part too, so getOnline() has to be asked. Callers need a
    // single null check for both "no match screen" and "not online".
    return scene && scene->getOnline() ? &scene->getUpdates() : nullptr;
}

void setLoadingVisible(bool visible) {
    StartScene* menu = getRealStartScene();
    if (engine::Node* loading = menu ? menu->getLoading() : nullptr)
        loading->setVisible(visible);
}

} // namespace

Scene* SceneActivityListener::getScreen() {
    // The start menu is asked first; the match screen counts only when there is no menu.
    Scene* menu = getRealStartScene();
    return menu ? menu : getRealGameScene();
}

// Signing in

void SceneActivityListener::signInSuccess() {
    // Only the menu's reaction depends on the screen. The base class is told in either case, after
    // the menu.
    if (StartScene* menu = getRealStartScene())
        menu->onAuthorizationFinish(true);
    ActivityListener::signInSuccess();
}

void SceneActivityListener::signInFailed() {
    if (StartScene* menu = getRealStartScene())
        menu->onAuthorizationFinish(false);
    ActivityListener::signInFailed();
}

// Online matches

void SceneActivityListener::createOnlineGame(const std::vector<std::string>& participantIds) {
    // The missing match text is what marks the game as new further on.
    loadOnlineGame(std::nullopt, participantIds);
}

void SceneActivityListener::loadOnlineGame(const std::optional<std::string>& match,
                                           const std::vector<std::string>& participantIds) {
    // This has to come before the new scene runs: the match screen lets go of a card that is being
    // moved and saves a local match here.
    if (GameScene* covered = getRealGameScene())
        covered->onEnterBackground();
    // Whether a text is present decides, not what it holds. Without one, newGame is true and
    // matchData is ""; with one, even an empty one, newGame is false and the text is passed on.
    engine::Director::get().runWithScene(
        PreloadCivGameScene::createScene({.newGame = !match,
                                          .online = true,
                                          .matchData = match.value_or(""),
                                          .participantIds = participantIds}));
}

void SceneActivityListener::notifChangeInMyGame(const std::string& matchId) {
    // The toast's callback takes its own copy of matchId, because it runs after this call has
    // returned and the reference may be gone. The lambda around it may capture by reference, as it
    // is used only within this call.
    const auto ask = [&](Scene& screen, const char* question, bool isLong) {
        screen.getToast()->showWithCallback(
            __(question), ToastType::Info, [matchId] { AndroidHelper::loadMatch(matchId); }, nullptr, isLong);
        CivSoundManager::playMatchChanged();
    };
    if (GameScene* match = getRealGameScene())
        ask(*match, "ACTION_IN_OTHER_GAME", true);
    else if (StartScene* menu = getRealStartScene())
        ask(*menu, "ACTION_IN_ONE_OF_MY_GAMES", false);
}

void SceneActivityListener::invitationReceived(const std::string& inviterName, int playersNumber,
                                               const std::string& invitationId) {
    if (Scene* screen = getScreen())
        InvitationDialog::create(screen->getDialogManager(), {inviterName, playersNumber, invitationId})
            ->open();
}

void SceneActivityListener::inviterAvatarLoaded() {
    const Scene* screen = getScreen();
    // The dialog is looked up by its tag because it may have been closed before the picture
    // arrived.
    if (auto* invitation = screen ? screen->getChild<InvitationDialog>(InvitationDialog::TAG) : nullptr)
        invitation->refreshAvatar(AndroidHelper::refreshPlayerAvatar("", true));
}

// The running match

void SceneActivityListener::updateOnlineGame(const std::string& match, bool) {
    if (OnlineUpdates* updates = getUpdates())
        updates->receive(match);
}

void SceneActivityListener::onResume(const std::string& match) {
    OnlineUpdates* updates = getUpdates();
    if (!updates)
        return;
    // Only a text that is further on replaces the match. With 12 actions here and 15 in the text
    // it is received; with 15 and 15 the match stays as it is and only the participants are looked
    // at again.
    if (getMatch()->getActionNumber() < Match::getLoadedActionNumber(match))
        updates->receive(match);
    else
        updates->followParticipants();
}

/// The activity answers with the same statuses when it is asked, and also knows whose they are.
void SceneActivityListener::refreshStatuses(const std::vector<int>&) {
    // Without a running online match screen, gameClient may still hold an online match. Then the
    // participants are described in the match itself, with no screen involved.
    if (OnlineUpdates* updates = getUpdates())
        updates->followParticipants();
    else if (Match* match = getMatch(); match && match->isOnline())
        Participants().describeIn(*match);
}

void SceneActivityListener::avatarsLoaded() {
    if (OnlineUpdates* updates = getUpdates())
        updates->takePictures();
}

void SceneActivityListener::showRematchPendingToast() {
    if (GameScene* match = getRealGameScene())
        match->getToast()->showWithText(__("REMATCH_PENDING"));
}

void SceneActivityListener::forceGameEnd(const std::string&, bool) {
    if (OnlineUpdates* updates = getUpdates())
        updates->endGameFromOutside();
}

void SceneActivityListener::endGame() {
    // For the match screen this stops pending steps, saves a local match that has unsaved moves
    // and returns to the start menu.
    if (GameScene* match = getRealGameScene())
        match->exitGame();
}

// The program

void SceneActivityListener::showLoading() {
    setLoadingVisible(true);
}

void SceneActivityListener::hideLoading() {
    setLoadingVisible(false);
}

void SceneActivityListener::errorMessage(const std::string& title, const std::string& message) {
    // Comes before the checks, so the loading sign goes away even if the message has to wait or no
    // screen can show it.
    hideLoading();
    Scene* screen = getScreen();
    if (!screen) {
        // The title is used only on this way; the dialog below shows the message alone.
        ActivityListener::errorMessage(title, message);
        return;
    }
    DialogManager* dialogs = screen->getDialogManager();
    // A screen shows one error at a time, and may itself be gone before that one is closed.
    if (dialogs->isDialogVisible(ActivityErrorDialog::TAG)) {
        // Copies both texts, since the references do not last until the next frame. The retry
        // starts from the top and looks up the screen again, so a second error appears on
        // whichever screen runs once the first is closed.
        engine::Director::get().callNextFrame([=, this] { errorMessage(title, message); });
        return;
    }
    ActivityErrorDialog::create(dialogs, message)->open();
}

void SceneActivityListener::setApkExpansionFilesNames(const std::string& mainFile,
                                                      const std::string& patchFile) {
    expansionFiles = {mainFile, patchFile};
}

void SceneActivityListener::exitApplication() {
    // The qualification picks the free function. Without it the method would call itself without
    // end.
    zelvane::exitApplication();
}

} // namespace zelvane::civ
