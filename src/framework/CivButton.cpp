/*
 * Keeps the look in `looksEnabled` and leaves the hearing of taps to the engine's widget. Both
 * press handlers ask `looksEnabled` first, so that pressing and releasing a button that looks
 * disabled doesn't bring back its enabled pictures.
 */
#include "framework/CivButton.h"

namespace zelvane {

CivButton* CivButton::create(const std::string& normal, const std::string& pressed,
                             const std::string& disabled, engine::PictureSource source) {
    auto* button = new CivButton;
    return engine::finishCreate(button, button->initWithPictures(normal, pressed, disabled, source));
}

void CivButton::setEnabled(bool value) {
    looksEnabled = value;
    // Enabling goes through the engine's button and so switches taps on along with the look;
    // disabling changes the look alone.
    if (value)
        Button::setEnabled(true);
    else
        showDisabledLook();
}

void CivButton::setCallbacksEnabled(bool value) {
    // Naming `Widget` bypasses the overrides of `setEnabled` in the button classes, which would
    // change the look.
    Widget::setEnabled(value);
}

void CivButton::onPressStateChangedToNormal() {
    if (!looksEnabled) {
        showDisabledPicture(engine::Color::White, engine::BlendMode::Alpha);
        return;
    }
    getNormalPicture()->setVisible(true);
    getPressedPicture()->setVisible(false);
    getDisabledPicture()->setVisible(false);
}

void CivButton::onPressStateChangedToPressed() {
    if (looksEnabled)
        Button::onPressStateChangedToPressed();
    else
        showDisabledPicture({230, 230, 230}, engine::BlendMode::Premultiplied);
}

void CivButton::showDisabledPicture(engine::Color color, engine::BlendMode blendMode) {
    getDisabledPicture()->setColor(color);
    getDisabledPicture()->setBlendMode(blendMode);
    showDisabledLook();
}

} // namespace zelvane
