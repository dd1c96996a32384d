/*
 * Fills a loaded layout with translated texts and ties its buttons to answer(), which opens the
 * rating if the player agreed and switches the reminder off. Closing with the X doesn't pass
 * through answer(), so the reminder stays on.
 */
#include "dialogs/menu/RateUsDialog.h"

#include "engine/Label.h"
#include "framework/AndroidHelper.h"
#include "framework/CivPersistentData.h"
#include "framework/FittedLayout.h"
#include "framework/Language.h"
#include "framework/ScreenScale.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"

namespace zelvane::civ {

bool RateUsDialog::init() {
    if (!Dialog::init())
        return false;
    removeHelpButton();
    getX()->setPosition(getVisibleCenter() + engine::Point{285, 135} * getScaleRatio());
    // Keeps the close button above the panel, which is added later.
    getX()->setLocalZ(50);

    engine::Layout* panel = loadFittedLayout("rate_us.json");
    // Without its panel the dialog can still be closed.
    if (!panel)
        return true;
    panel->setAnchor(0.5f, 0.5f);
    panel->setPosition(getVisibleCenter());
    addChild(panel);

    constexpr struct {
        const char* name;
        const char* text;
    } texts[] = {{"header", "RATE_APP_HEADER"},
                 {"main_text", "RATE_US_TEXT"},
                 {"ok_label", "DONT_REMIND"},
                 {"ok_label_0", "RATE_US"}};
    for (const auto& [name, text] : texts) {
        // A label or button that the layout lacks is skipped, and the rest still works.
        if (auto* label = panel->getChild<engine::Label>(name)) {
            label->setAlignment(engine::TextAlignment::Center);
            label->setText(__(text));
        }
    }
    constexpr struct {
        const char* name;
        bool rates;
    } buttons[] = {{"button_ok", false}, {"button_ok_0", true}, {"button_gp", true}};
    for (const auto& [name, rates] : buttons) {
        // The capture copies the flag, so the handler doesn't depend on the loop that made it.
        if (auto* button = panel->getChild<engine::Button>(name))
            button->setTouchHandler(onTap([this, rates = rates](engine::Node*) { answer(rates); }));
    }
    return true;
}

void RateUsDialog::answer(bool rate) {
    SoundManager::playClick();
    if (rate)
        AndroidHelper::rateApp();
    // Set for both answers: agreeing to rate ends the reminders just as declining does.
    CivPersistentData::setRateDialogDisabled(true);
    close();
}

} // namespace zelvane::civ
