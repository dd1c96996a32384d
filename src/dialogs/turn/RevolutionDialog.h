// Warns that the people are about to revolt.
#pragma once

#include "dialogs/kit/PanelDialog.h"

namespace zelvane::civ {

/// Tells, on red, what a revolt costs and how it can be stopped. The revolution that changes a government has
/// nothing to do with it.
class RevolutionDialog : public PanelDialog {
public:
    static constexpr int TAG = 1615;

    static RevolutionDialog* create(DialogManager* dialogManager) {
        return engine::createNode<RevolutionDialog>(dialogManager);
    }

    explicit RevolutionDialog(DialogManager* dialogManager);
    bool init() override;
    int getDialogTag() const override { return TAG; }
};

} // namespace zelvane::civ
