// Warns that the food won't do.
#pragma once

#include "dialogs/kit/PanelDialog.h"

namespace zelvane::civ {

/// Tells what the food that the shown civilization lacks will cost it, and shows the farm to build.
class HungerDialog : public PanelDialog {
public:
    static constexpr int TAG = 1617;

    static HungerDialog* create(DialogManager* dialogManager) {
        return engine::createNode<HungerDialog>(dialogManager);
    }

    explicit HungerDialog(DialogManager* dialogManager);
    bool init() override;
    int getDialogTag() const override { return TAG; }
};

} // namespace zelvane::civ
