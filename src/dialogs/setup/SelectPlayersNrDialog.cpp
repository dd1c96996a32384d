#include "dialogs/setup/SelectPlayersNrDialog.h"

namespace zelvane::civ {

namespace {
constexpr float PLATE_STEP = 128;
} // namespace

SelectPlayersNrDialog::SelectPlayersNrDialog(DialogManager* dialogManager, Chosen chosen)
    : PlatesDialog(dialogManager, DialogBackground::Dark, {}), chosen(std::move(chosen)) {}

bool SelectPlayersNrDialog::init() {
    if (!PlatesDialog::init())
        return false;
    addPlate("two_players.png", -PLATE_STEP, [this] { chosen(2); });
    addPlate("three_players.png", 0, [this] { chosen(3); });
    addPlate("four_players.png", PLATE_STEP, [this] { chosen(4); });
    return true;
}

} // namespace zelvane::civ
