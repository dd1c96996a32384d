/*
 * Places "OK" and "CANCEL" and keeps them in step with `isChoiceValid`, which the subclass
 * answers. A subclass calls `refreshButtons` after a change; "OK" then appears or vanishes and
 * "CANCEL" slides to suit.
 */
#include "dialogs/picker/PickerDialog.h"

#include "framework/Language.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

constexpr int BUTTON_Z = 10;
constexpr float ARRANGE_SECONDS = 0.2f;

} // namespace

void PickerDialog::addButtons(engine::Point okPlace) {
    const std::string color = getActivePlayerColor();
    const Place place{.at = okPlace, .z = BUTTON_Z};
    okButton = put(getContent(), createTextButton(color, __("OK"), [this] { onOkTapped(); }), place);
    okButton->setName(NodeName::CONFIRM_CHOICE);
    cancelButton = put(getContent(), createTextButton(color, __("CANCEL"), [this] { close(); }), place);
    // Already asks `isChoiceValid`, so whatever the subclass reads there must exist before
    // `addButtons`.
    arrangeButtons(0);
}

void PickerDialog::refreshButtons() {
    // Without a change of validity the buttons rest; otherwise each tap would restart the fade.
    if (isChoiceValid() == okButton->isVisible())
        return;
    arrangeButtons(ARRANGE_SECONDS);
    okButton->stopAllActions();
    okButton->setOpacity(0);
    okButton->runAction(
        engine::sequence(engine::delay(ARRANGE_SECONDS / 2), engine::fadeIn(ARRANGE_SECONDS)));
}

void PickerDialog::arrangeButtons(float seconds) {
    const engine::Point ok = okButton->getPosition();
    okButton->setVisible(isChoiceValid());
    // With "OK" at x 160, "CANCEL" goes to -160, or to 0 while "OK" is hidden.
    slideTo(*cancelButton, {okButton->isVisible() ? -ok.x : 0, ok.y}, seconds);
}

void PickerDialog::confirm() {
    decide([this] { reportChoice(); });
}

} // namespace zelvane::civ
