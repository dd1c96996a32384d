// The game's message box: refused moves, warnings, errors.
//     CivAlertDialog::create(dialogs, {.text = __("IMPACTS_TIME"), .onClosed = [this] { goOn(); }})->open();
#pragma once

#include "framework/AlertDialog.h"
#include "framework/Language.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// Texts come translated.
struct Message {
    std::string title = __("WARNING");
    std::string text{};
    /// Runs once the dialog has closed, in whatever way.
    std::function<void()> onClosed{};
    DialogBackground background = DialogBackground::Dim;
    /// Empty for that of the player whose civilization is shown.
    std::string playerColor{};
};

/// A title, a text and an OK button in a player's colour.
class CivAlertDialog : public AlertDialog {
public:
    static constexpr int TAG = 444;

    static CivAlertDialog* create(DialogManager* dialogManager, const Message& message) {
        return engine::createNode<CivAlertDialog>(dialogManager, message);
    }
    /// Tells why the rules have just refused a move; nothing if they gave no reason.
    static void showRefusal(DialogManager* dialogManager);

    CivAlertDialog(DialogManager* dialogManager, const Message& message);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    std::string playerColor;
};

} // namespace zelvane::civ
