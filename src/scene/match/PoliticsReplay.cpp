// At the start of a turn the player sees, one by one, what was settled since the last one.
#include "dialogs/event/EventCardDialog.h"
#include "dialogs/fight/AttackDialog.h"
#include "framework/CivSoundManager.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "game/world/PendingAction.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/Politics.h"

namespace zelvane::civ {

namespace {

/// The dialog before has almost left by then.
constexpr float SECONDS_BEFORE_FIGHT = 0.3f;

/// A war is fought at the very start of the attacker's turn, who has seen its outcome a moment ago.
bool isOwnWar(const PendingAction* action) {
    return action->getKind() == PendingAction::Kind::WAR &&
           action->getOwner() == gameClient->getMatch()->getCurrentPlayer()->getId();
}

} // namespace

void Politics::showEventsFromLastRound() {
    const Match& match = *gameClient->getMatch();
    std::vector<PendingAction*> settled = match.getJournal()->getPendingActionsFromLastRound();
    std::erase_if(settled, isOwnWar);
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
        scene.getDialogManager()->hideDialog(EventCardDialog::TAG);
        return;
    }
    PendingAction* action = replay[replayed++].get();
    const ReplayStep step{replayed, int(replay.size()),
                          scene.unlessOutdated([this] { showNextEventFromLastRound(); })};
    if (Fight::isFight(*action))
        scene.holdFor(SECONDS_BEFORE_FIGHT, scene.unlessOutdated([=, this] { replayFight(action, step); }));
    else
        showEvent({.action = action, .replay = step});
}

/// Fights come before everything else, so no event is open.
void Politics::replayFight(PendingAction* fight, const ReplayStep& step) {
    AttackDialog* dialog = AttackDialog::createForInfo(scene.getDialogManager(), fight);
    dialog->showCounter(step.number, step.total);
    open(dialog, step.next);
}

} // namespace zelvane::civ
