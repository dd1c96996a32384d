// Asks whether a new worker is worth the food.
#pragma once

#include "dialogs/kit/MoveConfirmDialog.h"

namespace zelvane::civ {

/// Tells the player on turn the price and what lowers it, whether the worker will be content, and what gets
/// dearer afterwards.
class AddFreeWorkerConfirm : public MoveConfirmDialog {
public:
    static constexpr int TAG = 555;

    static AddFreeWorkerConfirm* create(DialogManager* dialogManager, const Answered& answered) {
        return engine::createNode<AddFreeWorkerConfirm>(dialogManager, answered);
    }

    AddFreeWorkerConfirm(DialogManager* dialogManager, const Answered& answered);
    bool init() override;
    int getDialogTag() const override { return TAG; }

protected:
    void playAnswerSound() const override;
};

} // namespace zelvane::civ
