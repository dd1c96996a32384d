// Asks the player to rate the game in the store.
#pragma once

#include "framework/Dialog.h"

namespace zelvane::civ {

/// Comes back later when it is closed, but never again once it was answered.
class RateUsDialog : public Dialog {
public:
    static constexpr int TAG = 5555918;

    static RateUsDialog* create(DialogManager* dialogManager) {
        return engine::createNode<RateUsDialog>(dialogManager);
    }

    explicit RateUsDialog(DialogManager* dialogManager)
        : Dialog(dialogManager, DialogBackground::Dark, true) {}
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void answer(bool rate);
};

} // namespace zelvane::civ
