/*
 * Carries the political cards and events of the player on turn from the rules to the screen. The
 * pending action of the match's world is what ties the steps together: resolveLastEvent() has the
 * Brain work first, saves the match and then looks at what is pending, while showEventDialog()
 * chooses by its kind what to show. Steps that follow a dialog are passed in as callbacks.
 */
#include "scene/Politics.h"

#include "framework/CivSoundManager.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"
#include "scene/CivGameScene.h"
#include "scene/MatchScreens.h"

namespace zelvane::civ {

namespace {

PendingAction* getPendingAction() {
    return gameClient->getMatch()->getWorld()->getPendingAction();
}

/// Keeps the match in the middle of a phase, so that leaving it doesn't take back what others will see.
void saveMatch() {
    Match& match = *gameClient->getMatch();
    // An online match is passed on as text together with the player on turn, a local one saves
    // itself.
    if (match.isOnline())
        match.saveOnlineGame(match.saveToString(), match.getCurrentPlayer());
    else
        match.saveGame();
}

} // namespace

Politics::Politics(CivGameScene& scene) : scene(scene) {}
Politics::~Politics() = default;

// Cards of the player on turn

void Politics::resolveLastEvent(Card* played) {
    Player* player = gameClient->getMatch()->getCurrentPlayer();
    gameClient->getBrain()->resolveLastEvent(player, played);
    // Comes before the early return, so that the events of computer players are saved too.
    saveMatch();
    // Read only after the Brain is done, because its work decides what is pending. Without an
    // action there is nothing to show, and a computer player gets neither sound nor dialog.
    const PendingAction* action = getPendingAction();
    if (!action || player->getType() == Player::COMPUTER)
        return;
    if (action->getCard()->getType() == Card::TYPE_EVENT)
        CivSoundManager::playEvent();
    else
        CivSoundManager::playEventColony();
    showPendingEvent();
}

void Politics::playAttackCard(Card*, int, PlayerMoves::Done done) {
    scene.getScreens().showMissing("AttackDialog"); // PENDING(fights)
    done(false);
}

void Politics::playPactCard(Card*, int, PlayerMoves::Done done) {
    scene.getScreens().showMissing("SelectCivADialog"); // PENDING(fights)
    done(false);
}

// What the player on turn has to answer

void Politics::showEventDialog() {
    // Needs a pending action, as the result is not checked for null. Kinds other than fights and
    // pacts are shown as events.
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

void Politics::showPendingFight() {
    scene.getScreens().showMissing("AttackDialog"); // PENDING(fights)
}

void Politics::showPendingPact() {
    scene.getScreens().showMissing("AcceptPactDialog"); // PENDING(fights)
}

void Politics::showPendingEvent() {
    scene.getScreens().showMissing("EventCardDialog"); // PENDING(events)
}

void Politics::showAttackWarDialog() {
    scene.getScreens().showMissing("AttackDialog"); // PENDING(fights): Brain::attackWar, then endPhase.
}

// Only to be looked at

void Politics::showAction(PendingAction*) {
    scene.getScreens().showMissing(
        "EventCardDialog"); // PENDING(events), for fights and pacts PENDING(fights)
}

void Politics::showWar(Card*, int, int, Step closed) {
    scene.getScreens().showMissing("AttackDialog"); // PENDING(fights)
    if (closed)
        closed();
}

// `then` must not be empty. It runs at once when nobody is at war with the player on turn,
// otherwise it is handed on as the step after the war was shown.
void Politics::showWarAgainstYou(Step then) {
    const int seat = gameClient->getMatch()->getCurrentPlayerPos();
    const auto [attacker, war] = gameClient->getCivilization(seat)->getAnyWarAgainstMe();
    if (!war) {
        then();
        return;
    }
    CivSoundManager::playWarDeclared();
    // The attacker comes first, then the seat of the player on turn. Only this delayed call needs
    // the wrapping, since the match may have moved on by then.
    showWar(war, attacker, seat, scene.unlessOutdated(std::move(then)));
}

} // namespace zelvane::civ
