// What the player is told when something has gone wrong outside the game.
//     ActivityErrorDialog::create(dialogs, "The turn was not sent")->open();
#pragma once

#include "dialogs/kit/CivAlertDialog.h"

namespace zelvane::civ {

/// An error of the activity. The game's own alerts go when the match moves on; this one stays until the
/// player closes it.
class ActivityErrorDialog : public CivAlertDialog {
public:
    static constexpr int TAG = 445;

    static ActivityErrorDialog* create(DialogManager* dialogManager, const std::string& text) {
        return engine::createNode<ActivityErrorDialog>(dialogManager, text);
    }

    ActivityErrorDialog(DialogManager* dialogManager, const std::string& text)
        : CivAlertDialog(dialogManager, {.title = __("ERROR"),
                                         .text = text,
                                         .background = DialogBackground::Red,
                                         .playerColor = "red"}) {}
    int getDialogTag() const override { return TAG; }
    bool isFromOutside() const override { return true; }
};

} // namespace zelvane::civ
