// Announces a new era.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

class Card;

/// Tells the player on turn what the civilization has lost with the old era. That has happened already; the
/// dialog reads it from the journal, and is as high as it takes to show it.
class ChangeEraDialog : public PanelDialog {
public:
    static constexpr int TAG = 161000;

    struct Losses {
        /// Leader, wonder under construction and pacts.
        std::vector<Card*> fromCity;
        std::vector<Card*> fromHands;
    };

    /// `closed` runs once the dialog has gone, in whatever way.
    static ChangeEraDialog* create(DialogManager* dialogManager, std::function<void()> closed);

    ChangeEraDialog(DialogManager* dialogManager, Losses losses);
    bool init() override;
    int getDialogTag() const override { return TAG; }
    void showHelp() override;

private:
    Losses losses;
};

} // namespace zelvane::civ
