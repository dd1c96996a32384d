// The store of the shown civilization: what is free, what this turn will take, and what will rot.
#pragma once

#include "dialogs/kit/PanelDialog.h"

namespace zelvane::civ {

/// Draws the `StorageShelves`. Beside each shelf stands the corruption that sets in when it is empty; the one
/// that this turn will end with glows.
class StorageDialog : public PanelDialog {
public:
    static constexpr int TAG = 1515;
    // Names of its pieces
    static constexpr const char* GLOW = "corruption glow";
    static constexpr const char* BONUS = "storage bonus";

    static StorageDialog* create(DialogManager* dialogManager) {
        return engine::createNode<StorageDialog>(dialogManager);
    }

    explicit StorageDialog(DialogManager* dialogManager);
    bool init() override;
    int getDialogTag() const override { return TAG; }
    void showHelp() override;
};

} // namespace zelvane::civ
