/*
 * Makes the button of a move and keeps its look in step with what is possible. A table with one
 * row for each move gives the node's name and its two icons. addMoveButton() builds the button
 * from that row and leaves the choice between coloured and grey to showAllowed(), which can be
 * called again whenever the permission changes. The tap handler is the same in both looks.
 */
#include "dialogs/card/CardMove.h"

#include "game/GameClient.h"
#include "view/kit/Buttons.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

struct ButtonLook {
    const char* name;
    const char* icon;
    const char* greyIcon;
};
// clang-format off
/// In the order of `CardMove`.
constexpr ButtonLook LOOKS[] = {
    {NodeName::TAKE_CARD,         "civ/hand.png",            "civ/ico_hand_disabled.png"},
    {NodeName::TAKE_CARD,         "civ/hammer.png",          "civ/ico_hammer_disabled.png"},
    {NodeName::PLAY_CARD,         "civ/play.png",            "civ/ico_play_disabled.png"},
    {NodeName::CHANGE_PEACEFULLY, "civ/ico_peaceful.png",    "civ/ico_peaceful_disabled.png"},
    {NodeName::START_REVOLUTION,  "civ/ico_revolution.png",  "civ/ico_revolution_disabled.png"},
    {NodeName::BUILD,             "civ/ico_buy.png",         "civ/ico_buy_disabled.png"},
    {NodeName::UPGRADE,           "civ/ico_upgrade.png",     "civ/ico_upgrade_disabled.png"},
    {NodeName::DESTROY,           "civ/ico_destroy.png",     "civ/ico_destroy_disabled.png"},
    {NodeName::BUILD_STAGES,      "civ/hammer.png",          "civ/ico_hammer_disabled.png"},
    {NodeName::USE_MARSHAL,       "civ/ico_buy.png",         "civ/ico_buy_disabled.png"},
    {NodeName::EXCHANGE_GOODS,    "civ/ico_pact_arrow.png",  "civ/ico_pact_arrow_disabled.png"},
    {NodeName::CANCEL_PACT,       "civ/ico_refuse.png",      "civ/ico_refuse_disabled.png"},
};
// clang-format on

const ButtonLook& getLook(CardMove move) {
    // The move's value is the index: `StartRevolution` has the value 4 and finds the fifth row. No
    // bound is checked, so a new move needs a row at the same position in the table.
    return LOOKS[static_cast<int>(move)];
}

} // namespace

CivButton* addMoveButton(engine::Node& panel, CardMove move, bool isAllowed, const Place& place,
                         const MoveHandler& tapped) {
    const Disc disc = move == CardMove::Destroy ? Disc::Small : Disc::Sandglass;
    // The lambda keeps its own copies of `tapped` and `move`, because the button outlives this
    // call.
    CivButton* button =
        createDiscButton(disc, getActivePlayerColor(), getLook(move).icon, [tapped, move] { tapped(move); });
    button->setName(getLook(move).name);
    // The button was made with the coloured icon; this turns it grey where needed before it is put
    // on the panel.
    showAllowed(*button, move, isAllowed);
    return put(panel, button, place);
}

void showAllowed(CivButton& button, CardMove move, bool isAllowed) {
    const bool isPossible = isAllowed && gameClient->canShownSeatMove();
    setLook(button, isPossible, isPossible ? getLook(move).icon : getLook(move).greyIcon);
}

} // namespace zelvane::civ
