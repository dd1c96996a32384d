/*
 * Puts two answer buttons and an empty content group on the shared alert panel. Both answers and
 * the cancel callback lead to the one `Answered` function, bound beforehand to true or false.
 */
#include "dialogs/kit/MoveConfirmDialog.h"

#include "dialogs/kit/AlertPanel.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"

namespace zelvane::civ {

namespace {

constexpr Place CONTENT{.from = Anchor::CENTER, .z = 2};
constexpr float BUTTON_X = 160;

} // namespace

MoveConfirmDialog::MoveConfirmDialog(DialogManager* dialogManager, const std::string& title,
                                     const std::string& yes, const std::string& no, const Answered& answered)
    : ConfirmDialog(dialogManager, title, "", yes, no, std::bind_front(answered, true),
                    std::bind_front(answered, false)) {
    setCallbackCancel(getCallback(false));
}

bool MoveConfirmDialog::init() {
    if (!ConfirmDialog::init())
        return false;
    removeHelpButton();
    addAlertPanel(*this, getTitle(), getTextContent(), getX());
    // `getContent` dereferences this pointer, so a subclass may fill the content only after this
    // `init` has succeeded.
    content = addGroup(*this, CONTENT);
    addAnswer(getTextButtonYes(), YES_TAG, BUTTON_X);
    addAnswer(getTextButtonNo(), NO_TAG, -BUTTON_X);
    return true;
}

void MoveConfirmDialog::addAnswer(const std::string& text, int tag, float x) {
    engine::Button* button = createTextButton(getActivePlayerColor(), text, nullptr);
    button->setTag(tag);
    // The button has no callback of its own; the handler passes the button itself to `click`, and
    // its tag says which answer it stands for.
    button->setTouchHandler(onTap([this](engine::Node* sender) {
        playAnswerSound();
        click(sender);
    }));
    addToAlertPanel(*this, button, x);
}

void MoveConfirmDialog::playAnswerSound() const {
    SoundManager::playClick();
}

} // namespace zelvane::civ
