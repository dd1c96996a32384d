/*
 * Offers a computer and a person on two plates that part to the left and right of the seat, and
 * reports the tapped one as a Seating::Occupant.
 */
#include "dialogs/setup/SelectPlayerTypeDialog.h"

#include "framework/Language.h"

namespace zelvane::civ {

namespace {
// Counted from the seat to either side, so the plates' middles end 128 apart.
constexpr float PLATE_X = 64;
} // namespace

SelectPlayerTypeDialog::SelectPlayerTypeDialog(DialogManager* dialogManager, engine::Point seatPlace,
                                               Chosen chosen)
    : PlatesDialog(dialogManager, DialogBackground::Dim, seatPlace), chosen(std::move(chosen)) {}

bool SelectPlayerTypeDialog::init() {
    if (!PlatesDialog::init())
        return false;
    addPlate("computer_player.png", __("COMPUTER"), -PLATE_X,
             [this] { chosen(Seating::Occupant::Computer); });
    addPlate("human_player.png", __("HUMAN"), PLATE_X, [this] { chosen(Seating::Occupant::Person); });
    return true;
}

} // namespace zelvane::civ
