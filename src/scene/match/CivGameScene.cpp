#include "scene/match/CivGameScene.h"

#include "dialogs/end/EndGameSumDialog.h"
#include "dialogs/menu/PauseDialog.h"
#include "dialogs/menu/SettingsDialog.h"
#include "dialogs/mission/WelcomeTutorialDialog.h"
#include "dialogs/row/CardRowDialog.h"
#include "dialogs/turn/AiThinkDialog.h"
#include "framework/AndroidHelper.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/Seating.h"
#include "scene/CivStartScene.h"
#include "scene/match/ComputerTurns.h"
#include "scene/match/Finale.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/OnlineUpdates.h"
#include "scene/match/PhaseEnding.h"
#include "scene/match/Politics.h"
#include "scene/match/Table.h"
#include "tutorial/MatchWatcher.h"
#include "view/card/SmallCards.h"
#include "view/hand/HandSprite.h"
#include "view/hud/GameGUI.h"
#include "view/map/Board.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// In seconds. The pause menu has slid out before what it held back goes on.
constexpr float PAUSE_TO_UPDATES = 0.4f;
constexpr float PAUSE_TO_COMPUTERS = 0.5f;
constexpr float DIALOG_CHECK_INTERVAL = 0.05f;
/// Longer than any dialog or movement that may still look at a replaced match.
constexpr float OLD_MATCH_LIFETIME = 3;
constexpr float TRANSITION_TIME = 0.5f;

} // namespace

CivGameScene* CivGameScene::getRunning() {
    return getRunningLayer<CivGameScene>(SceneTag::MATCH);
}

// What the rules and the table ask for

bool CivGameScene::canEndPhase() const {
    return phaseEnding->isAllowed();
}

void CivGameScene::endPhase() {
    phaseEnding->begin();
}

void CivGameScene::resolveLastEvent(Card* event) {
    politics->resolveLastEvent(event);
}

void CivGameScene::refreshTable(MapEffect effect, Step shown) {
    table->getGui().refresh(effect, std::move(shown));
}

void CivGameScene::forgetWarnings() {
    table->getGui().forgetWarnings();
}

// Being busy, and steps that come later

void CivGameScene::startLoading() {
    if (loadingCounter++ == 0)
        engine::Director::get().getInput().cancelTouch();
}

void CivGameScene::stopLoading() {
    loadingCounter = std::max(loadingCounter - 1, 0);
}

void CivGameScene::holdFor(float seconds, Step step) {
    startLoading();
    shield->runAction(engine::after(seconds, [this, step = std::move(step)] {
        stopLoading();
        step();
    }));
}

void CivGameScene::whenGone(int dialogTag, Step step) {
    if (!getDialogManager()->isDialogVisible(dialogTag)) {
        step();
        return;
    }
    getDialogManager()->hideDialog(dialogTag);
    holdFor(DIALOG_CHECK_INTERVAL, unlessOutdated([=, this] { whenGone(dialogTag, step); }));
}

CivGameScene::Step CivGameScene::unlessOutdated(Step step) {
    return step ? Step(unlessAnsweredLate(std::move(step))) : Step([] {});
}

// The match moves on, or back

void CivGameScene::beginPhase() {
    ++generation;
    history.restart();
}

void CivGameScene::replaceMatch(const Step& exchange) {
    ++generation;
    table->getHand().cancelMove();
    // Also what a dialog that is on its way out still has to report belongs to the old match.
    std::ranges::for_each(getDialogManager()->getDialogs(), &Dialog::forgetDecision);
    closeDialogs();
    politics->forgetReplay();
    finale->forgetEvents();
    const engine::RefPtr<Match> oldMatch = gameClient->getMatch();
    shield->runAction(engine::after(OLD_MATCH_LIFETIME, [oldMatch] {}));
    exchange();
}

void CivGameScene::takeBack(bool (UndoHistory::*undo)()) {
    if (!canUndo())
        return;
    // A card on its way must not arrive. The HUD and the map finish their movements, or they would stay
    // halfway.
    stopAllActions();
    table->getHand().stopActions();
    replaceMatch([&] { (history.*undo)(); });
}

void CivGameScene::undoMove() {
    takeBack(&UndoHistory::undoMove);
    refresh();
}

void CivGameScene::undoPhase() {
    takeBack(&UndoHistory::undoPhase);
    refresh();
}

void CivGameScene::giveUp() {
    Brain* brain = gameClient->getBrain();
    if (!brain->canLeaveMatch(gameClient->getActivePlayer()))
        return;
    takeBack(&UndoHistory::undoPhase);
    brain->leaveMatch(gameClient->getActivePlayer());
    endPhase();
    if (!getOnline())
        return;
    // If that was the last turn, the services have finished the match and there is none to leave.
    if (const Match& match = *gameClient->getMatch(); !match.isEnded() || match.isCanceled())
        AndroidHelper::leaveMatch(match.getTurnOwner());
    exitGame();
}

// Dialogs and keys

void CivGameScene::closeDialogs() {
    std::vector<int> staying{PauseDialog::TAG};
    if (ComputerTurns::isComputerOnTurn())
        staying.push_back(AiThinkDialog::TAG);
    getDialogManager()->hideAllDialogs(staying);
}

bool CivGameScene::isPaused() {
    return getDialogManager()->isDialogVisible(PauseDialog::TAG);
}

void CivGameScene::onDialogShown(int tag) {
    table->getBoard().stopFireworks();
    lessons->happened(Happening::DialogShown, tag);
}

void CivGameScene::onDialogClosing(int tag) {
    lessons->happened(Happening::DialogClosing, tag);
    if (tag == PauseDialog::TAG) {
        shield->runAction(engine::after(PAUSE_TO_UPDATES, [this] { updates->applyWaiting(); }));
        shield->runAction(engine::after(PAUSE_TO_COMPUTERS, [this] { computers->resume(); }));
    }
    if (tag == SettingsDialog::TAG)
        refreshCardNames(*this);
    if (tag == EndGameSumDialog::TAG)
        finale->resolveRemainingEvents();
}

void CivGameScene::onKeyReleased(engine::Key key) {
    if (key == engine::Key::Back || key == engine::Key::Backspace)
        goBack();
    else if (key == engine::Key::Menu)
        screens->open(Panel::Pause, nullptr);
}

/// Closes the uppermost dialog, else the hand; with nothing to close it pauses.
void CivGameScene::goBack() {
    if (isClosableLastDialog() && getDialogManager()->hideLastDialog())
        return;
    if (getDialogManager()->getLastDialog() || !table->getHand().isAnyHandVisible())
        screens->open(Panel::Pause, nullptr);
    else if (!isLoading())
        table->getHand().hide();
}

bool CivGameScene::isClosableLastDialog() {
    const Dialog* last = getDialogManager()->getLastDialog();
    return !last || last->isFromOutside() ||
           (last->getTag() != AiThinkDialog::TAG && last->getTag() != WelcomeTutorialDialog::TAG &&
            lessons->mayCloseDialog());
}

void CivGameScene::onEnterBackground() {
    table->getHand().cancelMove();
    if (CardRowDialog* row = CardRowDialog::find(*getDialogManager()))
        row->cancelMove();
    saveMoves();
}

// Leaving

void CivGameScene::stopGame() {
    stopAllActions();
    table->stopActions();
}

void CivGameScene::saveMoves() {
    const Match& match = *context->getMatch();
    if (history.hasSeenMove() && !match.isOnline() && !match.isEnded())
        match.saveGame();
}

void CivGameScene::leaveFor(engine::Scene* next) {
    engine::Director::get().replaceScene(next, engine::Transition::zoomFlip(TRANSITION_TIME));
}

void CivGameScene::exitGame() {
    stopGame();
    saveMoves();
    leaveFor(CivStartScene::createScene());
}

void CivGameScene::startNewGame() {
    stopGame();
    const Match& match = *context->getMatch();
    // The seats may have been changed in the start menu since this match began.
    if (const Seating::Lack lack = Seating::findLack(); lack != Seating::Lack::None && !match.isMission()) {
        saveMoves();
        return leaveFor(CivStartScene::createSceneWithError(Seating::describe(lack)));
    }
    // The window may have been closed there while a name was being typed.
    Seating::nameTheNameless();
    leaveFor(createScene({.missionId = match.getMissionId()}));
}

void CivGameScene::startNextMission() {
    stopGame();
    leaveFor(createScene({.missionId = context->getMatch()->getMissionId() + 1}));
}

} // namespace zelvane::civ
