// Asks who shall take an empty seat.
#pragma once

#include "dialogs/setup/PlatesDialog.h"
#include "game/Seating.h"

#include <functional>

namespace zelvane::civ {

/// A plate for a computer and one for a person, above the seat.
class SelectPlayerTypeDialog : public PlatesDialog {
public:
    static constexpr int TAG = 124;
    using Chosen = std::function<void(Seating::Occupant)>;

    /// `seatPlace` counts in design units from the middle of the screen.
    static SelectPlayerTypeDialog* create(DialogManager* dialogManager, engine::Point seatPlace,
                                          Chosen chosen) {
        return engine::createNode<SelectPlayerTypeDialog>(dialogManager, seatPlace, std::move(chosen));
    }

    SelectPlayerTypeDialog(DialogManager* dialogManager, engine::Point seatPlace, Chosen chosen);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    Chosen chosen;
};

} // namespace zelvane::civ
