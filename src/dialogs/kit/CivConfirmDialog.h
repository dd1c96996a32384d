// The game's yes/no question before something that can't be taken back.
//     CivConfirmDialog::create(dialogs, {.text = __("CONFIRM_EXIT_TEXT"), .onYes = [this] { leave();
//     }})->open();
#pragma once

#include "framework/ConfirmDialog.h"
#include "framework/Language.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// Texts come translated.
struct Question {
    std::string title = __("WARNING");
    std::string text{};
    std::string yes = __("YES");
    std::string no = __("NO");
    std::function<void()> onYes{};
    std::function<void()> onNo{};
    /// Runs once the dialog has gone, whether it was answered or not.
    std::function<void()> onClosed{};
    /// Empty for that of the player whose civilization is shown.
    std::string playerColor{};
};

/// Calls the function of the answer at once, while the dialog is still open; the close button calls neither.
class CivConfirmDialog : public ConfirmDialog {
public:
    static constexpr int TAG = 51515;

    static CivConfirmDialog* create(DialogManager* dialogManager, const Question& question) {
        return engine::createNode<CivConfirmDialog>(dialogManager, question);
    }

    CivConfirmDialog(DialogManager* dialogManager, const Question& question);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void answer(bool yes);

    std::string playerColor;
};

} // namespace zelvane::civ
