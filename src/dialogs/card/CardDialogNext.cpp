/*
 * Shows one card large and adds no move buttons: init() gives up if the base fails, then places
 * card and panel.
 */
#include "dialogs/card/CardDialogNext.h"

namespace zelvane::civ {

CardDialogNext::CardDialogNext(DialogManager* dialogManager, Card* card, engine::Point from)
    : BigCardDialog(dialogManager, Spot{from}), card(card) {}

bool CardDialogNext::init() {
    if (!BigCardDialog::init())
        return false;
    addCard(createBigCard(card), getCentralPlace());
    addRightPart(NARROW_MARGIN);
    return true;
}

} // namespace zelvane::civ
