/*
 * Builds the game's alert from the shared panel, with a sound chosen by its background.
 * `showRefusal` turns the last error of the rules into such an alert and does nothing if there is
 * none.
 */
#include "dialogs/kit/CivAlertDialog.h"

#include "dialogs/kit/AlertPanel.h"
#include "framework/CivSoundManager.h"
#include "game/GameClient.h"
#include "game/rules/Brain.h"
#include "view/kit/Buttons.h"

namespace zelvane::civ {

void CivAlertDialog::showRefusal(DialogManager* dialogManager) {
    if (const Error* error = gameClient->getBrain()->getError())
        create(dialogManager, {.title = __("ERROR"), .text = error->getErrorDescription()})->open();
}

CivAlertDialog::CivAlertDialog(DialogManager* dialogManager, const Message& message)
    : AlertDialog(dialogManager, message.title, message.text, __("OK"), message.onClosed, message.background,
                  true),
      playerColor(message.playerColor) {}

bool CivAlertDialog::init() {
    if (!AlertDialog::init())
        return false;
    if (getBgType() == DialogBackground::Red)
        CivSoundManager::playErrorAction();
    else
        CivSoundManager::playWarning();
    removeHelpButton();
    // An empty colour also marks an alert of the game itself. One that brings its own colour, as
    // `ActivityErrorDialog` does with "red", leaves the stored reason of the rules alone.
    if (playerColor.empty()) {
        playerColor = getActivePlayerColor();
        // The player is being told; the next refused move starts without an old reason.
        if (gameClient && gameClient->getBrain())
            gameClient->getBrain()->removeError();
    }
    addAlertPanel(*this, getTitle(), getTextContent(), getX());
    addToAlertPanel(*this, createTextButton(playerColor, getTextButton(), [this] { clickOk(nullptr); }), 0);
    return true;
}

} // namespace zelvane::civ
