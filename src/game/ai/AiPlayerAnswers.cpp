// How a computer player deals with the action that waits, if any, before it plays its political phase.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

AiPlayer::HandOver AiPlayer::doPoliticalPhase() {
    const Match* match = gameClient->getMatch();
    const engine::RefPtr<PendingAction> action = match->getWorld()->getPendingAction();
    const int seat = match->getCurrentPlayerPos();

    // The player sees how its own action ended.
    if (action && !action->hasPlayers() && action->getOwner() == getId()) {
        action->resolve();
        action->markSeen();
    }
    if (!action || action->getFirstPlayerPos() != seat) {
        gameClient->getAiBrain()->doPoliticalPhase();
        return HandOver::AT_ONCE;
    }

    if (action->getStatus() == PendingAction::AGGRESSION_ANSWERED)
        action->markSeen();
    const int status = action->getStatus();
    const HandOver handOver = answer(*action);
    if (action->getFirstPlayerPos() == seat && action->getStatus() == status)
        giveUpAnswering(*action);
    return handOver;
}

AiPlayer::HandOver AiPlayer::answer(PendingAction& action) {
    switch (action.getCard()->getKind()) {
    case Card::KIND_AGGRESSION:
        return answerAggression(action);
    case Card::KIND_WAR:
        answerWar(action);
        break;
    case Card::KIND_PACT:
        answerPact(action);
        break;
    case Card::KIND_COLONY:
        answerColony(action);
        break;
    default:
        answerEvent(action);
    }
    return HandOver::AT_ONCE;
}

/// The player has no answer, or the rules refuse it. Asked again it would do the same, so the match goes on
/// without it.
void AiPlayer::giveUpAnswering(PendingAction& action) const {
    action.removeFirstPlayer();
    if (action.hasPlayers())
        return;
    action.resolve();
    if (action.getKind() == PendingAction::Kind::COLONY && action.getOwner() == getId())
        action.close();
}

} // namespace zelvane::civ
