// How a match moves from phase to phase.
#include "framework/AndroidHelper.h"
#include "framework/PersistentData.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/PhaseEnd.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/Track.h"
#include "game/world/World.h"

namespace zelvane::civ {

// ---- Ending a phase ----
// One end of a phase may bring about others: a player who has left or who skips politics is passed over at
// once. Only what comes out at last is saved, because online the first text gives the turn away.

bool Match::takeMainPhase(const std::vector<int>& civilCardsToDiscard) {
    Player* const player = getCurrentPlayer();
    if (!player)
        return false;
    // For a player who has left, the phase is ended from another device, which the rules would refuse.
    if (player->isPlaying() && !gameClient->getBrain()->canTakeTurn(player, phase))
        return false;
    endMainPhase(civilCardsToDiscard);
    saveAfterPhase(player);
    return true;
}

bool Match::takePoliticalPhase(const std::vector<int>& militaryCardsToDiscard) {
    const Player* const player = getCurrentPlayer();
    if (!player || isEnded())
        return false;
    endPoliticalPhase(militaryCardsToDiscard);
    saveAfterPhase(player);
    return true;
}

void Match::endMainPhase(const std::vector<int>& civilCardsToDiscard) {
    Player* const player = getCurrentPlayer();
    for (int id : civilCardsToDiscard)
        player->getCivilization()->getCivilHand()->removeCardById(id);
    gameClient->getBrain()->doProductionPhase(player);
    for (const auto& each : players)
        each->getCivilization()->getCivilHand()->clearFreshCards();
    player->getCivilization()->clearRoundBonuses(false);

    takeTurn();
    refreshCardRow();
    checkEraEnd();
    if (isEnded()) {
        if (!isCanceled())
            turnOwner = player->getId();
        phase = MAIN_PHASE;
    } else {
        passPoliticalPhaseOfNextPlayer();
    }
}

void Match::endPoliticalPhase(const std::vector<int>& militaryCardsToDiscard) {
    Player* const player = getCurrentPlayer();
    for (int id : militaryCardsToDiscard) {
        world->addToGraveyard(id);
        player->getCivilization()->getMilitaryHand()->removeCardById(id);
    }

    takeTurn();
    if (!getCurrentPlayer()->isPlaying())
        endMainPhase({});
    else if (getRemainingPlayersCount() <= 1)
        cancelMatch();
    if (isEnded())
        phase = MAIN_PHASE;
}

/// Takes the front cards off the row and fills it up, but for the first round, in which everybody sees the
/// same row.
void Match::refreshCardRow() {
    const int seats = getPlayersCount();
    if (roundNumber == 0 && turnNumber != seats)
        return;
    world->getTrack()->discardOldCards(seats);
    world->getTrack()->fill(world.get(), missionId);
}

void Match::passPoliticalPhaseOfNextPlayer() {
    if (phase != POLITICAL_PHASE)
        return;
    Player* const player = getCurrentPlayer();
    if (player->getSkipsMilitaryPhase() && !PhaseEnd(*this).shouldAttackWar()) {
        player->setSkipsMilitaryPhase(false);
        endPoliticalPhase({});
        return;
    }
    if (!isMission() || isMission(MISSION_EVENTS))
        return;
    const int seats = getPlayersCount();
    const bool isEarly = roundNumber == 0 || turnNumber == seats || turnNumber == seats + 1;
    if (isEarly || isMission(MISSION_WONDERS))
        endPoliticalPhase({});
}

// ---- Handing on the turn ----

bool Match::takeTurn() {
    if (phase == MAIN_PHASE) {
        changePlayer();
        ++turnNumber;
        changePhase();
    } else if (const engine::RefPtr<PendingAction> action = world->getPendingAction()) {
        // The owner of an event has now seen what everybody chose.
        if (action->getKind() == PendingAction::Kind::EVENT && !action->hasPlayers() &&
            action->getOwner() == turnOwner)
            action->close();
        changePlayer();
        answerForPlayersWhoLeft();
        if (!action->hasPlayers()) {
            // The turn is back with the owner of the action.
            Player* const owner = getCurrentPlayer();
            if (!owner->isPlaying()) {
                action->close();
                changePhase();
            } else if (action->getStatus() == PendingAction::WAR_CLOSED) {
                if (owner->getSkipsMilitaryPhase()) {
                    owner->setSkipsMilitaryPhase(false);
                    changePhase();
                }
            } else if (action->isClosed()) {
                changePhase();
            }
            if (action->isClosed())
                closePendingAction();
        }
    } else {
        changePhase();
    }
    ++actionNumber;
    return true;
}

/// Players who have left still wait in the queue of the action; somebody has to answer for them.
void Match::answerForPlayersWhoLeft() {
    PendingAction* action = world->getPendingAction();
    while (action->hasPlayers() && !getPlayer(action->getFirstPlayerPos())->isPlaying()) {
        const int seat = action->getFirstPlayerPos();
        gameClient->getBrain()->answerForPlayerWhoLeft(getPlayer(seat));
        // Another device may have sent an action that has no answer.
        if (action->getFirstPlayerPos() == seat)
            action->removeFirstPlayer();
        changePlayer();
    }
}

void Match::closePendingAction() {
    const engine::RefPtr<PendingAction> action = world->getPendingAction();
    gameClient->getBrain()->onActionTaken(action.get());
    world->clearPendingAction();
}

void Match::changePlayer() {
    if (const PendingAction* action = world->getPendingAction()) {
        turnOwner =
            action->hasPlayers() ? getPlayer(action->getFirstPlayerPos())->getId() : action->getOwner();
    } else {
        const int seat = getCurrentPlayerPos();
        const int next = getNextPlayingPlayer(seat);
        if (next >= 0) {
            if (next <= seat)
                ++roundNumber;
            turnOwner = getPlayer(next)->getId();
        }
    }
    ++actionNumber;
}

void Match::changePhase() {
    const bool isBeforePolitics = roundNumber < FIRST_ROUND_WITH_POLITICS && !isMission();
    phase = phase == POLITICAL_PHASE || isBeforePolitics ? MAIN_PHASE : POLITICAL_PHASE;
}

int Match::getNextPlayingPlayer(int seat) const {
    const int seats = getPlayersCount();
    for (int step = 1; step <= seats; ++step)
        if (const int next = (seat + step) % seats; getPlayer(next)->isPlaying())
            return next;
    return -1;
}

// ---- Keeping the match after a phase ----

void Match::saveAfterPhase(const Player* actingPlayer) {
    if (!isOnline()) {
        saveGame();
    } else if (actingPlayer->isPlaying() && getCurrentPlayer()->isPlaying()) {
        saveOnlineGame(saveToString(), getCurrentPlayer());
    } else {
        // The turn stays on this device, which is about to leave the match or to finish it.
        saveOnlineGame(saveToString(), actingPlayer);
    }
}

void Match::saveGame() const {
    if (isMission())
        return;
    const bool canContinue = !isEnded() || gameClient->getAllowLoadEndedGame();
    PersistentData::saveGame(canContinue ? saveToString() : "");
}

void Match::saveOnlineGame(const std::string& text, const Player* nextPlayer) {
    const bool isOver = isEnded() && !isCanceled();
    const bool hasNobody = nextPlayer->getStatus() == Player::STATUS_EMPTY_SEAT;
    AndroidHelper::takeTurn(text, hasNobody ? "nobody" : nextPlayer->getId());
    if (hasNobody)
        setStatus(STATUS_NOBODY);
    if (isOver)
        AndroidHelper::finishMatch();
}

} // namespace zelvane::civ
