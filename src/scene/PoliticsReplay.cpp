// At the start of a turn the player sees, one by one, what was settled since the last one.
#include "dialogs/event/EventCardDialog.h"
#include "dialogs/fight/Fight.h"
#include "framework/CivSoundManager.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/world/PendingAction.h"
#include "scene/CivGameScene.h"
#include "scene/Politics.h"

namespace zelvane::civ {

namespace {

/// The dialog before has almost left by then.
constexpr float SECONDS_BEFORE_FIGHT = 0.3f;

} // namespace

void Politics::showEventsFromLastRound() {
    const Match& match = *gameClient->getMatch();
    const std::vector<PendingAction*> settled = match.getJournal()->getPendingActionsFromLastRound();
    replay.assign(settled.begin(), settled.end());
    replayed = 0;
    if (!replay.empty()) {
        CivSoundManager::playLastEvents();
        showNextEventFromLastRound();
    } else if (!match.isOnline() && match.getLocalPlayersCount() < 2) {
        // Nothing else tells a person who plays alone that the turn is back.
        CivSoundManager::playMilitaryPhase();
    }
}

void Politics::forgetReplay() {
    replay.clear();
}

void Politics::showNextEventFromLastRound() {
    if (replayed >= int(replay.size())) {
        closeReplay();
        return;
    }
    PendingAction* action = replay[replayed++].get();
    const Counter counter{replayed, int(replay.size())};
    const Step next = scene.unlessOutdated([this] { showNextEventFromLastRound(); });
    if (Fight::isFight(*action)) {
        closeReplay();
        scene.holdFor(SECONDS_BEFORE_FIGHT,
                      scene.unlessOutdated([=, this] { replayFight(action, counter, next); }));
    } else {
        replayEvent(action, counter, next);
    }
}

void Politics::replayEvent(PendingAction* event, Counter counter, Step next) {
    showEvent({.action = event, .replay = ReplayStep{counter.number, counter.total, std::move(next)}});
}

void Politics::closeReplay() {
    scene.getDialogManager()->hideDialog(EventCardDialog::TAG);
}

} // namespace zelvane::civ
