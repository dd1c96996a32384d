/*
 * Asks a yes/no question on the shared alert panel, with yes on the right and no on the left. Both
 * buttons lead to `answer`, which runs the callback for that choice and then closes the dialog.
 */
#include "dialogs/kit/CivConfirmDialog.h"

#include "dialogs/kit/AlertPanel.h"
#include "framework/CivSoundManager.h"
#include "view/kit/Buttons.h"

namespace zelvane::civ {

namespace {

constexpr float BUTTON_X = 160;

} // namespace

CivConfirmDialog::CivConfirmDialog(DialogManager* dialogManager, const Question& question)
    : ConfirmDialog(dialogManager, question.title, question.text, question.yes, question.no, question.onYes,
                    question.onNo),
      playerColor(question.playerColor.empty() ? getActivePlayerColor() : question.playerColor) {
    // The cancel callback is separate from the two answers, so `onClosed` doesn't tell which one
    // was given.
    setCallbackCancel(question.onClosed);
}

bool CivConfirmDialog::init() {
    if (!ConfirmDialog::init())
        return false;
    CivSoundManager::playWarning();
    removeHelpButton();
    addAlertPanel(*this, getTitle(), getTextContent(), getX());
    addToAlertPanel(*this, createTextButton(playerColor, getTextButtonYes(), [this] { answer(true); }),
                    BUTTON_X);
    addToAlertPanel(*this, createTextButton(playerColor, getTextButtonNo(), [this] { answer(false); }),
                    -BUTTON_X);
    return true;
}

void CivConfirmDialog::answer(bool yes) {
    // A question may leave `onYes` or `onNo` empty; that button then just closes the dialog.
    if (const auto& callback = getCallback(yes))
        callback();
    close();
}

} // namespace zelvane::civ
