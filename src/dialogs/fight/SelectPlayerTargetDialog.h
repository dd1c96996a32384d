// Asks the player on turn whom an aggression, a war or a pact is meant for.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>

namespace zelvane::civ {

class Card;

/// Shows every other seat with what the card costs against it, and for an attack how strong everybody is.
/// Whether the seat is a possible target is for the rules to say afterwards.
class SelectPlayerTargetDialog : public PanelDialog {
public:
    static constexpr int TAG = 92383;
    using Chosen = std::function<void(int seat)>;

    /// When the dialog has gone, either `chosen` runs or the cancel callback.
    static SelectPlayerTargetDialog* create(DialogManager* dialogManager, const Card* card, Chosen chosen) {
        return engine::createNode<SelectPlayerTargetDialog>(dialogManager, card, std::move(chosen));
    }

    SelectPlayerTargetDialog(DialogManager* dialogManager, const Card* card, Chosen chosen);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void addRival(int seat, float x);
    void addOwnStrength();

    const Card* card;
    Chosen chosen;
};

} // namespace zelvane::civ
