/*
 * Leads a match from its last phase to its result on the screen. A cancelled match goes straight
 * to the ranking and a mission other than the last to its own result, while the rest pass through
 * the announced summary. That summary is a loop of callbacks: showNextEvent() resolves one event,
 * the dialog calls back for the next, and crownWinners() ends it. The events resolved on the way
 * gather in finalEvents, from which the summary can be rebuilt later and the result is reported.
 */
#include "scene/match/Finale.h"

#include "dialogs/end/EndGameSumDialog.h"
#include "dialogs/end/WinnerDialog.h"
#include "dialogs/event/EventCardDialog.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/mission/WinnerMissionDialog.h"
#include "dialogs/turn/AiThinkDialog.h"
#include "framework/AndroidHelper.h"
#include "framework/CivSoundManager.h"
#include "framework/PersistentData.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchEnd.h"
#include "game/ResultReport.h"
#include "game/world/PendingAction.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/Politics.h"

namespace zelvane::civ {

namespace {

// How long the board stays in view, free of dialogs, before the result of a mission covers it.
constexpr float SECONDS_TO_SEE_LAST_TURN = 1.5f;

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
    if (getMatch().isCanceled()) {
        showCancellation();
    } else if (endsWithoutEvents()) {
        // The result does so, too, but the match may be left before it is shown.
        PersistentData::unlockMission(getMatch().getMissionId() + 1);
        scene.getDialogManager()->hideAllDialogs();
        const Step end = scene.unlessOutdated([this] { endMission(); });
        // The refresh comes before the wait, so that the pause shows the board as the last turn
        // left it.
        scene.refresh([this, end] { scene.holdFor(SECONDS_TO_SEE_LAST_TURN, end); });
    } else {
        scene.refresh(scene.unlessOutdated([this] { announce(); }));
    }
}

void Finale::resume() {
    if (getMatch().isCanceled()) {
        showCancellation();
    } else if (getMatch().isOnline() && !AndroidHelper::checkIfMatchIsEnded()) {
        announce();
    } else {
        // Resolving has to come first: showResult() builds the summary from finalEvents, which
        // would otherwise lack these events.
        resolveRemainingEvents();
        showResult(nullptr);
    }
}

void Finale::announce() {
    scene.getDialogManager()->hideDialog(AiThinkDialog::TAG);
    CivSoundManager::playEndGame();
    // Runs when the alert is closed, so no event takes place before the player has read it.
    const Step sumUp = scene.unlessOutdated([this] { beginSummary(); });
    scene.whenGone(CivAlertDialog::TAG, [this, sumUp] {
        CivAlertDialog::create(scene.getDialogManager(), {.title = __("END_GAME"),
                                                          .text = __("IMPACTS_TIME"),
                                                          .onClosed = sumUp,
                                                          .background = DialogBackground::Dark})
            ->open();
    });
}

void Finale::showCancellation() {
    scene.getDialogManager()->hideAllDialogs();
    showWinners();
    CivSoundManager::playCancelGame();
    scene.refresh();
}

void Finale::endMission() {
    scene.getDialogManager()->hideAllDialogs();
    CivSoundManager::playMissionEnd();
    getMatch().endMatch();
    showMissionResult();
    scene.refresh();
}

// The last events

void Finale::beginSummary() {
    // Counted before the first event is resolved, as the number left shrinks from then on.
    EndGameSumDialog* summary = createSummary(MatchEnd::countEventsLeft());
    // Nothing else leads to the result of the last mission, so closing the summary early must not lose it.
    summary->setCallbackCancel([this] {
        if (getMatch().isMission() && !areWinnersCrowned)
            crownWinners();
    });
    summary->open([this] { showNextEvent(); });
}

// The raw pointer stays valid because finalEvents keeps a reference, which lasts until
// forgetEvents().
PendingAction* Finale::resolveNextEvent() {
    const engine::RefPtr<PendingAction> event = MatchEnd::resolveNextEvent();
    if (event)
        finalEvents.push_back(event);
    return event.get();
}

void Finale::showNextEvent() {
    // Once the summary is gone the chain stops here. Events that are still left wait for
    // resolveRemainingEvents().
    EndGameSumDialog* summary = EndGameSumDialog::find(*scene.getDialogManager());
    if (!summary)
        return;
    // With two events left, the first two calls add one each, and the third gets null and crowns
    // the winners.
    if (PendingAction* event = resolveNextEvent()) {
        summary->addEvent(event, [this] {
            scene.refresh();
            showNextEvent();
        });
    } else {
        crownWinners();
    }
}

void Finale::crownWinners() {
    // Set before anything else, so that closing the summary from now on does not crown a mission's
    // winners twice.
    areWinnersCrowned = true;
    if (getMatch().isMission())
        showMissionResult();
    else
        showWinners();
    CivSoundManager::playVictory();
    MatchEnd::recordWinners();
}

// Afterwards

void Finale::resolveRemainingEvents() {
    if (!getMatch().isEnded() || getMatch().isCanceled())
        return;
    // The work is done in the condition: each call resolves one event and stores it, until null
    // ends the loop.
    while (resolveNextEvent()) {
    }
    scene.refresh();
}

void Finale::showResult(Step closed) {
    // Tested first, because a cancelled mission may also satisfy endsWithoutEvents() but has only
    // the ranking to show.
    if (getMatch().isCanceled())
        showWinners(std::move(closed));
    else if (endsWithoutEvents())
        showMissionResult(std::move(closed));
    else
        showFinishedSummary(std::move(closed));
}

void Finale::forgetEvents() {
    finalEvents.clear();
}

// The dialogs

EndGameSumDialog* Finale::createSummary(int eventsCount) {
    return EndGameSumDialog::create(scene.getDialogManager(), eventsCount,
                                    std::bind_front(&Finale::showEvent, this));
}

void Finale::showFinishedSummary(Step closed) {
    // These events have been resolved already, so the count comes from finalEvents and not from
    // MatchEnd.
    EndGameSumDialog* summary = createSummary(int(finalEvents.size()));
    summary->skip();
    for (const auto& event : finalEvents)
        summary->addEvent(event.get(), nullptr);
    summary->setCallbackCancel(std::move(closed));
    summary->open();
}

void Finale::showEvent(PendingAction* event, engine::Point from, Step closed) {
    scene.getPolitics().showEvent(
        {.action = event, .flight = CardFlight{from, from}, .onClosed = std::move(closed)});
}

void Finale::showWinners(Step closed) {
    reportResult(finalEvents);
    scene.whenGone(WinnerDialog::TAG, [this, closed] {
        WinnerDialog* winners = WinnerDialog::create(scene.getDialogManager(), [this] { scene.exitGame(); });
        // Leaving the match is the dialog's main callback; closed runs only when the ranking is
        // cancelled, and is null by default.
        winners->setCallbackCancel(closed);
        winners->open();
    });
}

void Finale::showMissionResult(Step closed) {
    WinnerMissionDialog::create(scene.getDialogManager(), scene, std::move(closed))->open();
}

} // namespace zelvane::civ
