// Message boxes, the hand-over and the settings.
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/menu/RateUsDialog.h"
#include "dialogs/menu/SettingsDialog.h"
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "game/TestMatch.h"
#include "stage/Stage.h"

namespace zelvane::civ {
namespace {

using MessageSheets = Sheet;

TEST_F(MessageSheets, Boxes) {
    // Neither box needs a match, so none is created. The text is the only option set, and the rest
    // keeps its defaults.
    portray(CivAlertDialog::create(dialogs, {.text = __("IMPACTS_TIME")}), "CivAlertDialog");
    portray(CivConfirmDialog::create(dialogs, {.text = __("CONFIRM_EXIT_TEXT")}), "CivConfirmDialog");
}

TEST_F(MessageSheets, HandOver) {
    const TestMatch match;
    // The dialog is not handed a match, so the match must exist and carry the name before the
    // dialog is created.
    match.player(0)->setName("Anna");
    portray(CurrentPlayerDialog::create(dialogs, -4000, nullptr), "CurrentPlayerDialog");
}

TEST_F(MessageSheets, Menu) {
    portray(SettingsDialog::create(dialogs), "SettingsDialog");
    portray(RateUsDialog::create(dialogs), "RateUsDialog");
}

} // namespace
} // namespace zelvane::civ
