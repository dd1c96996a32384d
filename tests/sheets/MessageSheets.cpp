// Message boxes, the hand-over and the settings.
#include "dialogs/CivAlertDialog.h"
#include "dialogs/CivConfirmDialog.h"
#include "dialogs/CurrentPlayerDialog.h"
#include "dialogs/RateUsDialog.h"
#include "dialogs/SettingsDialog.h"
#include "game/TestMatch.h"
#include "stage/Stage.h"

namespace zelvane::civ {
namespace {

using MessageSheets = Sheet;

TEST_F(MessageSheets, Boxes) {
    portray(CivAlertDialog::create(dialogs, {.text = __("IMPACTS_TIME")}), "CivAlertDialog");
    portray(CivConfirmDialog::create(dialogs, {.text = __("CONFIRM_EXIT_TEXT")}), "CivConfirmDialog");
}

TEST_F(MessageSheets, HandOver) {
    const TestMatch match;
    match.player(0)->setName("Anna");
    portray(CurrentPlayerDialog::create(dialogs, -4000, nullptr), "CurrentPlayerDialog");
}

TEST_F(MessageSheets, Menu) {
    portray(SettingsDialog::create(dialogs), "SettingsDialog");
    portray(RateUsDialog::create(dialogs), "RateUsDialog");
}

} // namespace
} // namespace zelvane::civ
