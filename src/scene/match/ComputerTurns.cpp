/*
 * Plays a computer's turn in two steps: an overlay shows it thinking, then move() lets the player
 * on turn act. Opening a new overlay and making the move both check for the pause menu, and set
 * isMoveHeldBack instead of going on when it is there. resume() then takes up the step that was
 * held.
 */
#include "scene/match/ComputerTurns.h"

#include "dialogs/turn/AiThinkDialog.h"
#include "game/ai/AiPlayer.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "scene/match/CivGameScene.h"

namespace zelvane::civ {

namespace {

/// Null when a person is on turn, or nobody.
AiPlayer* getComputerOnTurn() {
    const Match& match = *gameClient->getMatch();
    return match.isEnded() ? nullptr : dynamic_cast<AiPlayer*>(match.getCurrentPlayer());
}

} // namespace

bool ComputerTurns::isComputerOnTurn() {
    return getComputerOnTurn() != nullptr;
}

void ComputerTurns::start() {
    if (!isComputerOnTurn())
        return;
    const auto thought = scene.unlessOutdated([this] { move(); });
    if (AiThinkDialog* overlay = getOverlay()) {
        overlay->animateNextPlayer(thought);
        return;
    }
    scene.whenGone(AiThinkDialog::TAG, [this, thought] {
        // Above the pause menu it would make that unusable.
        isMoveHeldBack = scene.isPaused();
        if (!isMoveHeldBack)
            AiThinkDialog::create(scene.getDialogManager(), scene, thought)->open();
    });
}

void ComputerTurns::resume() {
    if (!isMoveHeldBack)
        return;
    // An overlay that is still up was past its opening, so only the move is left. Without one, the
    // thinking has to be shown first.
    if (getOverlay())
        move();
    else
        start();
}

void ComputerTurns::move() {
    isMoveHeldBack = scene.isPaused();
    // A held move must not leave the overlay keeping the scene busy.
    if (AiThinkDialog* overlay = getOverlay())
        overlay->setKeepsSceneBusy(!isMoveHeldBack);
    if (AiPlayer* computer = getComputerOnTurn(); computer && !isMoveHeldBack)
        computer->doMove();
}

AiThinkDialog* ComputerTurns::getOverlay() const {
    auto* overlay = dynamic_cast<AiThinkDialog*>(scene.getDialogManager()->getByTag(AiThinkDialog::TAG));
    return overlay && !overlay->getHiding() ? overlay : nullptr;
}

} // namespace zelvane::civ
