/*
 * Turns a tap on the button into `close()` and leaves the callback to `onCloseEnd`, so `clickOk`
 * must not call it as well.
 */
#include "framework/AlertDialog.h"

namespace zelvane {

AlertDialog::AlertDialog(DialogManager* dialogManager, std::string title, std::string textContent,
                         std::string textButton, std::function<void()> callback, DialogBackground background,
                         bool hasCloseButton)
    : Dialog(dialogManager, background, hasCloseButton), title(std::move(title)),
      textContent(std::move(textContent)), textButton(std::move(textButton)), callback(std::move(callback)) {}

void AlertDialog::clickOk(engine::Node*) {
    close();
}

void AlertDialog::onCloseEnd() {
    // Calling an empty `std::function` would throw, so a dialog may come without a callback.
    if (callback)
        callback();
}

} // namespace zelvane
