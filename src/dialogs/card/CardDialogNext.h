// A card that is only looked at, on top of another dialog.
#pragma once

#include "dialogs/kit/BigCardDialog.h"

namespace zelvane::civ {

/// Has a tag of its own, so that it also opens while a `CardDialog` is there.
class CardDialogNext : public BigCardDialog {
public:
    static constexpr int TAG = 102020;

    /// The card grows from the point `from`.
    static CardDialogNext* create(DialogManager* dialogManager, Card* card, engine::Point from) {
        return engine::createNode<CardDialogNext>(dialogManager, card, from);
    }

    CardDialogNext(DialogManager* dialogManager, Card* card, engine::Point from);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    Card* card;
};

} // namespace zelvane::civ
