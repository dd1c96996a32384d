// What a computer player does when it is on turn.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchHost.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

namespace {

void endPhase() {
    if (MatchHost* host = gameClient->getGameScene())
        host->endPhase();
}

} // namespace

void AiPlayer::doMove() {
    const engine::RefPtr<AiPlayer> self = this; // a new match may replace this one before the phase has ended
    const Match* match = gameClient->getMatch();
    gameClient->getAiBrain()->setAiPlayer(this);

    const PendingAction* action = match->getWorld()->getPendingAction();
    const bool isAsked = action && action->getFirstPlayerPos() == match->getCurrentPlayerPos();
    HandOver handOver = HandOver::AT_ONCE;
    if (isAsked || match->getPhase() == Match::POLITICAL_PHASE)
        handOver = doPoliticalPhase();
    else
        doCivilPhase();

    MatchHost* host = gameClient->getGameScene();
    if (handOver == HandOver::AFTER_REFRESH && host)
        host->refresh(endPhase);
    else
        endPhase();
}

void AiPlayer::doCivilPhase() {
    const Match* match = gameClient->getMatch();
    // Only in the last mission does the opponent work on its city; in the others it passes.
    if (!match->isMission() || match->isMission(MISSION_LAST_TURN))
        gameClient->getAiBrain()->doCivilPhase();
}

} // namespace zelvane::civ
