/*
 * Builds the message box on top of the general alert dialog: the base class keeps the texts and
 * the callback, while init adds the sound, the panel and the OK button. A tap on OK takes the same
 * way out as the close button of the base class.
 */
#include "dialogs/CivAlertDialog.h"

#include "dialogs/AlertPanel.h"
#include "dialogs/TextButton.h"
#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "framework/TapHandler.h"
#include "game/GameClient.h"
#include "game/rules/Brain.h"

namespace zelvane::civ {

CivAlertDialog* CivAlertDialog::create(DialogManager* dialogManager, const std::string& title,
                                       const std::string& text, std::function<void()> onClosed,
                                       DialogBackground background, const std::string& playerColor) {
    return engine::createNode<CivAlertDialog>(dialogManager, title, text, std::move(onClosed), background,
                                              playerColor);
}

CivAlertDialog* CivAlertDialog::create(DialogManager* dialogManager, const std::string& title,
                                       const std::string& text, const std::string& playerColor) {
    // Without a callback there is nothing to run on closing; the background is the dimmed one.
    return create(dialogManager, title, text, nullptr, DialogBackground::Dim, playerColor);
}

CivAlertDialog::CivAlertDialog(DialogManager* dialogManager, const std::string& title,
                               const std::string& text, std::function<void()> onClosed,
                               DialogBackground background, const std::string& playerColor)
    : AlertDialog(dialogManager, title, text, __("OK"), std::move(onClosed), background, true),
      playerColor(playerColor) {}

// The base goes first, since the close button and the texts used below come from it. If it fails,
// no sound is played and nothing is added.
bool CivAlertDialog::init() {
    if (!AlertDialog::init())
        return false;
    // The red background also selects the sound: red plays the error, any other the warning.
    if (getBgType() == DialogBackground::Red)
        CivSoundManager::playErrorAction();
    else
        CivSoundManager::playWarning();
    removeHelpButton();
    // Settled before the OK button is made, which needs the colour. A caller that names a colour
    // also leaves the brain's error in place.
    if (playerColor.empty()) {
        playerColor = getActivePlayerColor();
        // The player is being told; the next refused move starts without an old reason.
        if (gameClient && gameClient->getBrain())
            gameClient->getBrain()->removeError();
    }
    addAlertPanel(*this, getTitle(), getTextContent(), getX());
    // With an empty button text the box has no OK button.
    if (!getTextButton().empty()) {
        engine::Button* button = createTextButton(playerColor, getTextButton());
        button->setTouchHandler(onTap([this](engine::Node* sender) { clickOk(sender); }));
        addToAlertPanel(*this, button, 0);
    }
    return true;
}

void CivAlertDialog::clickOk(engine::Node* sender) {
    closeButtonCallback(sender);
}

} // namespace zelvane::civ
