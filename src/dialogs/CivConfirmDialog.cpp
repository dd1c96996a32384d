/*
 * Asks a question with two buttons, drawn on the same panel as the message box. Both buttons lead
 * to one handler, which tells them apart by their tags, runs the matching callback and then closes
 * the dialog.
 */
#include "dialogs/CivConfirmDialog.h"

#include "dialogs/AlertPanel.h"
#include "dialogs/TextButton.h"
#include "framework/CivSoundManager.h"
#include "framework/TapHandler.h"

namespace zelvane::civ {

CivConfirmDialog* CivConfirmDialog::create(DialogManager* dialogManager, const std::string& title,
                                           const std::string& text, const std::string& textYes,
                                           const std::string& textNo, std::function<void()> onYes,
                                           std::function<void()> onNo, const std::string& playerColor) {
    return engine::createNode<CivConfirmDialog>(dialogManager, title, text, textYes, textNo, std::move(onYes),
                                                std::move(onNo), playerColor);
}

CivConfirmDialog::CivConfirmDialog(DialogManager* dialogManager, const std::string& title,
                                   const std::string& text, const std::string& textYes,
                                   const std::string& textNo, std::function<void()> onYes,
                                   std::function<void()> onNo, const std::string& playerColor)
    : ConfirmDialog(dialogManager, title, text, textYes, textNo, std::move(onYes), std::move(onNo)),
      playerColor(playerColor) {}

// Stops at once if the base fails, because the panel needs the base's close button. The colour
// must be known before the buttons are made.
bool CivConfirmDialog::init() {
    if (!ConfirmDialog::init())
        return false;
    CivSoundManager::playWarning();
    removeHelpButton();
    if (playerColor.empty())
        playerColor = getActivePlayerColor();
    addAlertPanel(*this, getTitle(), getTextContent(), getX());
    // The tag is what click later reads to choose the callback, so each button needs its own.
    const auto addButton = [this](const std::string& text, int tag, float x) {
        engine::Button* button = createTextButton(playerColor, text);
        button->setTag(tag);
        button->setTouchHandler(onTap([this](engine::Node* sender) { click(sender); }));
        addToAlertPanel(*this, button, x);
    };
    // Yes stands to the right of the middle and No equally far to the left.
    addButton(getTextButtonYes(), YES_TAG, 160);
    addButton(getTextButtonNo(), NO_TAG, -160);
    return true;
}

void CivConfirmDialog::click(engine::Node* sender) {
    // The other button can still be tapped while the dialog slides out.
    if (getHidding())
        return;
    // A second tap on the same button must not run the callback again. The cast holds because only
    // the buttons made in init use this handler.
    static_cast<engine::Button*>(sender)->setEnabled(false);
    CivSoundManager::playClick();
    // Any tag but YES_TAG counts as No. An empty callback is skipped, and the dialog closes all
    // the same. The callback runs first, so it still finds this dialog open, and a dialog it opens
    // is there before this one goes.
    if (const auto& callback = getCallback(sender->getTag() == YES_TAG))
        callback();
    close();
}

} // namespace zelvane::civ
