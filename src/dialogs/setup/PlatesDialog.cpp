/*
 * Builds a choice from plates that start at one shared point and slide sideways. A subclass adds
 * its plates in its own init, once this one has succeeded. A tapped plate hands its callback to
 * decide, and a touch that reaches the dialog itself closes it.
 */
#include "dialogs/setup/PlatesDialog.h"

#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"

namespace zelvane::civ {

namespace {

constexpr Place PLATE{.from = Anchor::CENTER, .z = 10};
constexpr Place ICON{.at = {75, 72}};
constexpr Place CAPTION{.at = {75, -2}, .scale = 0.9f, .color = Palette::CREAM};

} // namespace

PlatesDialog::PlatesDialog(DialogManager* dialogManager, DialogBackground background, engine::Point middle)
    : Fading(dialogManager, background, false), middle(middle) {}

bool PlatesDialog::init() {
    if (!Dialog::init())
        return false;
    removeHelpButton();
    return true;
}

void PlatesDialog::addPlate(const std::string& icon, const std::string& caption, float x,
                            std::function<void()> chosen) {
    engine::Button* plate =
        createButton("civ/big_sandglass_red", [this, chosen = std::move(chosen)] { decide(chosen); });
    plate->setName(icon);
    addPicture(*plate, icon, ICON);
    addText(*plate, caption, CAPTION);
    put(*this, plate, PLATE.movedBy(middle));
    // The move lasts as long as the fade. An x of -64 ends left of the middle, 0 stays on it.
    plate->runAction(engine::moveBy(getFadeTime(), scaled(engine::Point{x, 0})));
}

bool PlatesDialog::onTouchBegan(const engine::Touch&) {
    close();
    return true;
}

} // namespace zelvane::civ
