// The greeting at the start of a match.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>

namespace zelvane::civ {

/// Shows the player at the screen what every civilization starts with, and how many civil actions their seat
/// has in the first round.
class WelcomeDialog : public PanelDialog {
public:
    /// `PopulationDialog` has the same.
    static constexpr int TAG = 1618;

    /// `confirmed` runs when OK is tapped, and not when the dialog is closed in another way.
    static WelcomeDialog* create(DialogManager* dialogManager, std::function<void()> confirmed) {
        return engine::createNode<WelcomeDialog>(dialogManager, std::move(confirmed));
    }

    WelcomeDialog(DialogManager* dialogManager, std::function<void()> confirmed);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void confirm();

    std::function<void()> confirmed;
};

} // namespace zelvane::civ
