/*
 * Keeps the texts and the two answer functions of a question, and blocks touches from the start of
 * the slide-in until its end. A tap on a button picks one function by the button's tag and gives
 * it to decide, which closes the dialog and runs the function after the slide-out.
 */
#include "framework/ConfirmDialog.h"

namespace zelvane {

ConfirmDialog::ConfirmDialog(DialogManager* dialogManager, std::string title, std::string textContent,
                             std::string textButtonYes, std::string textButtonNo,
                             std::function<void()> callbackYes, std::function<void()> callbackNo)
    : Dialog(dialogManager, DialogBackground::Dark, true), title(std::move(title)),
      textContent(std::move(textContent)), textButtonYes(std::move(textButtonYes)),
      textButtonNo(std::move(textButtonNo)), callbackYes(std::move(callbackYes)),
      callbackNo(std::move(callbackNo)) {}

void ConfirmDialog::onShowStart() {
    Dialog::onShowStart();
    // Kept so that onShowEnd can remove exactly this node; the one that onCloseStart adds later
    // has to stay.
    shield = shutOutTouches();
}

void ConfirmDialog::onShowEnd() {
    shield->removeFromParent();
}

void ConfirmDialog::click(engine::Node* sender) {
    // Any tag other than YES_TAG counts as no. If the chosen function is empty, the dialog still
    // closes as answered, and the cancel callback doesn't run.
    decide(getCallback(sender->getTag() == YES_TAG));
}

} // namespace zelvane
