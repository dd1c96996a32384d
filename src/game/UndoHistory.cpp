/*
 * Keeps the match as a row of texts and rebuilds it from one of them to take back moves. The last
 * text is the present state, so undoing drops it and restores the one before.
 */
#include "game/UndoHistory.h"

#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Player.h"

namespace zelvane::civ {

void UndoHistory::restart() {
    texts.clear();
    add();
}

void UndoHistory::add() {
    const Match* match = gameClient->getMatch();
    if (match->getPhase() == Match::MAIN_PHASE && match->getCurrentPlayer()->getType() != Player::COMPUTER)
        texts.push_back(match->saveToString());
    // The first text is the start of the phase, so only a second one stands for a move.
    seenMove = texts.size() > 1;
}

bool UndoHistory::canUndo() const {
    const Match* match = gameClient->getMatch();
    return !match->isMission() && gameClient->canShownSeatMove() && gameClient->isShownSeatPlayedHere() &&
           match->getPhase() == Match::MAIN_PHASE && texts.size() > 1;
}

bool UndoHistory::undoMove() {
    if (!canUndo())
        return false;
    // At least two texts are there after canUndo(), so one is left to restore.
    texts.pop_back();
    return restoreLast();
}

bool UndoHistory::undoPhase() {
    if (!canUndo())
        return false;
    texts.resize(1);
    return restoreLast();
}

bool UndoHistory::restoreLast() {
    const auto match = Match::create(texts.back());
    if (!match)
        return false;
    gameClient->setMatch(match);
    return true;
}

} // namespace zelvane::civ
