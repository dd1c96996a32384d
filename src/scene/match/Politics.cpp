/*
 * Takes a political action from the card that starts it to the dialog that shows it. Playing an
 * event lets the rules resolve it, saves the match and then shows whatever action waits in the
 * world. A seat that comes on turn with an action waiting goes through showEventDialog, which
 * picks the dialog by the action's kind. Once an answer is given, refreshAndEnd redraws the scene
 * and ends the phase if that is allowed. The rules, the player and the pending action are fetched
 * from gameClient at each use, not kept here.
 */
#include "scene/match/Politics.h"

#include "dialogs/event/EventCardDialog.h"
#include "dialogs/fight/Fight.h"
#include "framework/CivSoundManager.h"
#include "framework/Dialog.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/Table.h"

namespace zelvane::civ {

Politics::Politics(CivGameScene& scene) : scene(scene) {}
Politics::~Politics() = default;

// What all kinds of actions share

Brain& Politics::getRules() {
    return *gameClient->getBrain();
}

Player* Politics::getPlayer() {
    return gameClient->getMatch()->getCurrentPlayer();
}

PendingAction* Politics::getPendingAction() {
    return gameClient->getMatch()->getWorld()->getPendingAction();
}

void Politics::saveMatch() {
    Match& match = *gameClient->getMatch();
    if (!match.isOnline())
        return match.saveGame();
    // Those who wait must not take the text before, if it comes late, for the newer one.
    match.setActionNumber(match.getActionNumber() + 1);
    match.saveOnlineGame(match.saveToString(), match.getCurrentPlayer());
}

// The captured reference keeps the dialog alive while it waits for an earlier one with its tag to
// go.
void Politics::open(Dialog* dialog, Step closed) {
    dialog->setCallbackCancel(std::move(closed));
    scene.whenGone(dialog->getDialogTag(), [dialog = engine::RefPtr(dialog)] { dialog->open(); });
}

void Politics::refuse(const PlayerMoves::Done& done) {
    // If the services have cancelled the match meanwhile, that is told already.
    if (!gameClient->getMatch()->isEnded())
        scene.getScreens().showRefusal();
    // Runs in either case, so whoever played the card learns that it wasn't taken.
    done(false);
}

void Politics::refreshAndEnd() {
    scene.refresh(scene.unlessOutdated([this] {
        // Asked only after the refresh; if the phase can't be ended yet, the player simply stays
        // in it.
        if (scene.canEndPhase())
            scene.endPhase();
    }));
}

// Cards of the player on turn

void Politics::resolveLastEvent(Card* played) {
    // The services may have cancelled the match while the card was on its way.
    if (gameClient->getMatch()->isEnded())
        return;
    getRules().resolveLastEvent(getPlayer(), played);
    saveMatch();
    // Read after the rules have run, so this is what the event has left waiting; null means there
    // is nothing to show.
    PendingAction* action = getPendingAction();
    if (!action || getPlayer()->getType() == Player::COMPUTER)
        return;
    if (action->getCard()->getType() == Card::TYPE_EVENT)
        CivSoundManager::playEvent();
    else
        CivSoundManager::playEventColony();
    showEvent({.action = action});
}

// What the player on turn has to answer

void Politics::showEventDialog() {
    switch (getPendingAction()->getKind()) {
    case PendingAction::Kind::AGGRESSION:
    case PendingAction::Kind::WAR:
        return showPendingFight();
    case PendingAction::Kind::PACT:
        return showPendingPact();
    default:
        return showPendingEvent();
    }
}

void Politics::showPendingEvent() {
    // Checked before showEvent, which would open that dialog; refilling one that is already open
    // stays silent.
    if (gameClient->getMatch()->isOnline() &&
        !scene.getDialogManager()->isDialogVisible(EventCardDialog::TAG))
        CivSoundManager::playMilitaryPhase();
    showEvent({.action = getPendingAction()});
}

// Only to be looked at

void Politics::showAction(PendingAction* action) {
    if (Fight::isFight(*action))
        return showFight(action);
    // Only the offer that still waits can be answered here. A settled one, or one shown to a seat
    // that can't answer, is just displayed.
    if (action == getPendingAction() && action->getStatus() == PendingAction::PACT_OFFERED &&
        gameClient->canShownSeatAnswer())
        return askForPact(action);
    showEvent({.action = action, .flight = std::nullopt});
}

void Politics::showEvent(const EventRequest& request) {
    if (EventCardDialog* shown = EventCardDialog::find(*scene.getDialogManager()))
        shown->reload(request.action, request.replay);
    else
        open(EventCardDialog::create({scene.getScreens(), scene, scene.getTable().getHand()}, request));
}

void Politics::showWarAgainstYou(Step then) {
    const int seat = gameClient->getMatch()->getCurrentPlayerPos();
    const auto [attacker, war] = gameClient->getCivilization(seat)->getAnyWarAgainstMe();
    // Without a war no dialog opens whose closing could run the next step, so it runs right here.
    if (!war) {
        then();
        return;
    }
    CivSoundManager::playWarDeclared();
    showWar(war, attacker, seat, scene.unlessOutdated(std::move(then)));
}

} // namespace zelvane::civ
