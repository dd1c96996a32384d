/*
 * Leads a match from its last turn to its result. A cancelled match goes straight to the winners,
 * a mission before the last one ends without further events, and the others first resolve the
 * events that are left. begin() plays this out for a match that ends now, resume() picks up one
 * that is past that point. Resolved events gather in finalEvents until forgetEvents(). Steps that
 * run later are wrapped by scene.unlessOutdated() where they are handed to the scene or to the
 * alert.
 */
#include "scene/Finale.h"

#include "dialogs/AiThinkDialog.h"
#include "dialogs/CivAlertDialog.h"
#include "dialogs/mission/WinnerMissionDialog.h"
#include "framework/AndroidHelper.h"
#include "framework/CivSoundManager.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchEnd.h"
#include "game/world/PendingAction.h"
#include "scene/CivGameScene.h"
#include "scene/MatchScreens.h"

namespace zelvane::civ {

namespace {

Match& getMatch() {
    return *gameClient->getMatch();
}

/// The last mission ends like a free match.
bool endsWithoutEvents() {
    return getMatch().isMission() && !getMatch().isMission(MISSION_LAST_TURN);
}

} // namespace

Finale::Finale(CivGameScene& scene) : scene(scene) {}
Finale::~Finale() = default;

// Ways to the end

void Finale::begin() {
    // Asked before the kind of match, since a cancelled mission would otherwise be ended and shown
    // like a finished one.
    if (getMatch().isCanceled()) {
        showCancellation();
    } else if (endsWithoutEvents()) {
        scene.getDialogManager()->hideAllDialogs();
        scene.refresh(scene.unlessOutdated([this] { endMission(); }));
    } else {
        scene.refresh(scene.unlessOutdated([this] { announce(); }));
    }
}

void Finale::resume() {
    if (getMatch().isCanceled()) {
        showCancellation();
    } else if (getMatch().isOnline() && !AndroidHelper::checkIfMatchIsEnded()) {
        // While checkIfMatchIsEnded() says no, an online match still gets the whole announcement.
        // In the other cases the events are resolved in one go and only the result is shown.
        announce();
    } else {
        resolveRemainingEvents();
        showResult(nullptr);
    }
}

void Finale::announce() {
    // PENDING(missions): the lesson closes too.
    scene.getDialogManager()->hideDialog(AiThinkDialog::TAG);
    CivSoundManager::playEndGame();
    // The events are counted inside the callback, thus when the alert is closed and not when it is
    // prepared.
    const Step sumUp = scene.unlessOutdated(
        [this] { showSummary(MatchEnd::countEventsLeft(), [this] { showNextEvent(); }); });
    scene.whenGone(CivAlertDialog::TAG, [this, sumUp] {
        CivAlertDialog::create(scene.getDialogManager(), {.title = __("END_GAME"),
                                                          .text = __("IMPACTS_TIME"),
                                                          .onClosed = sumUp,
                                                          .background = DialogBackground::Dark})
            ->open();
    });
}

void Finale::showCancellation() {
    scene.closeDialogs();
    showWinners();
    CivSoundManager::playCancelGame();
    scene.refresh();
}

void Finale::endMission() {
    CivSoundManager::playMissionEnd();
    // The match is ended before the dialog with its result is created.
    getMatch().endMatch();
    showMissionResult();
    scene.refresh();
}

// The last events

PendingAction* Finale::resolveNextEvent() {
    // Null means that no event is left, which ends both the chain of showNextEvent() and the loop
    // of resolveRemainingEvents(). The others are kept, as showResult() needs their number.
    const engine::RefPtr<PendingAction> event = MatchEnd::resolveNextEvent();
    if (event)
        finalEvents.push_back(event);
    return event.get();
}

void Finale::showNextEvent() {
    if (!isSummaryOpen())
        return;
    if (PendingAction* event = resolveNextEvent()) {
        // The next event waits until this one is added and the screen is refreshed. With two
        // events left, showNextEvent() runs three times: twice it resolves one, the third time it
        // crowns the winners.
        addToSummary(event, [this] {
            scene.refresh();
            showNextEvent();
        });
    } else {
        crownWinners();
    }
}

void Finale::crownWinners() {
    // PENDING(front): the summary highlights who leads.
    if (getMatch().isMission())
        showMissionResult();
    else
        showWinners();
    CivSoundManager::playVictory();
    MatchEnd::recordWinners();
}

// Afterwards

void Finale::resolveRemainingEvents() {
    // A match that still runs keeps its events, and a cancelled one has no use for them.
    if (!getMatch().isEnded() || getMatch().isCanceled())
        return;
    // The body is empty because the condition does the work: each call resolves one event and
    // stores it.
    while (resolveNextEvent()) {
    }
    scene.refresh();
}

void Finale::showResult(Step closed) {
    if (getMatch().isCanceled())
        showWinners(std::move(closed));
    else if (endsWithoutEvents())
        showMissionResult(std::move(closed));
    else
        showSummary(int(finalEvents.size()), nullptr); // PENDING(front): with `closed`.
}

void Finale::forgetEvents() {
    finalEvents.clear();
}

// The dialogs

void Finale::showSummary(int, Step shown) {
    scene.getScreens().showMissing("EndGameSumDialog"); // PENDING(front): with the rows of `finalEvents`.
    if (shown)
        shown();
}

bool Finale::isSummaryOpen() const {
    return true; // PENDING(front): open and not on its way out.
}

void Finale::addToSummary(PendingAction*, Step added) {
    added(); // PENDING(front)
}

void Finale::showWinners(Step) {
    scene.getScreens().showMissing("WinnerDialog"); // PENDING(front)
}

void Finale::showMissionResult(Step closed) {
    WinnerMissionDialog::create(scene.getDialogManager(), scene, std::move(closed))->open();
}

} // namespace zelvane::civ
