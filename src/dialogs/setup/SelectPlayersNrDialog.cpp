/*
 * Offers two, three or four players on plates side by side and reports the number on the tapped
 * one.
 */
#include "dialogs/setup/SelectPlayersNrDialog.h"

#include "framework/Language.h"

namespace zelvane::civ {

namespace {

// Caption and reported number come from the same entry, so they cannot differ.
constexpr struct {
    int players;
    const char* icon;
    float x;
} PLATES[] = {{2, "two_players.png", -128}, {3, "three_players.png", 0}, {4, "four_players.png", 128}};

} // namespace

SelectPlayersNrDialog::SelectPlayersNrDialog(DialogManager* dialogManager, Chosen chosen)
    : PlatesDialog(dialogManager, DialogBackground::Dark, {}), chosen(std::move(chosen)) {}

bool SelectPlayersNrDialog::init() {
    if (!PlatesDialog::init())
        return false;
    // bind_front copies the callback and the number into each plate.
    for (const auto& [players, icon, x] : PLATES)
        addPlate(icon, replacePlaceholder(__("PLAYERS_%d"), "%d", players), x,
                 std::bind_front(chosen, players));
    return true;
}

} // namespace zelvane::civ
