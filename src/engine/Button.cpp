/*
 * A button made of three sprites lying over each other, for the normal, pressed and disabled
 * looks, of which one is visible at a time. Changes of press state, enabling and new pictures all
 * end in the same switch of visibility. Size, flips and colour go to all three sprites, so the
 * hidden ones already fit when their turn comes.
 */
#include "engine/Button.h"

#include "engine/ImageView.h"

namespace engine {

Button* Button::create(const std::string& normal, const std::string& pressed, const std::string& disabled,
                       PictureSource source) {
    auto* button = new Button;
    button->initWithPictures(normal, pressed, disabled, source);
    return finishCreate(button, true);
}

Button::Button()
    : normalPicture(Sprite::create()), pressedPicture(Sprite::create()), disabledPicture(Sprite::create()) {
    setAnchor(0.5f, 0.5f);
    setTouchable(true);
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture})
        addPart(picture);
    showPicture(normalPicture);
}

bool Button::initWithPictures(const std::string& normal, const std::string& pressed,
                              const std::string& disabled, PictureSource source) {
    // Not short-circuited: the other pictures are still set when one fails. The qualified name
    // reaches the free function, which the member of the same name hides.
    bool complete = engine::showPicture(*normalPicture, normal, source);
    complete &= engine::showPicture(*pressedPicture, pressed, source);
    complete &= engine::showPicture(*disabledPicture, disabled, source);
    // Comes after the pictures, whose own sizes decide their scales. With a normal picture of 100
    // x 40, a pressed one of 50 x 40 is stretched by 2 and 1.
    setContentSize(normalPicture->getContentSize());
    showPicture(isEnabled() ? normalPicture : disabledPicture);
    return complete;
}

void Button::setPictures(const std::string& normal, const std::string& pressed, const std::string& disabled,
                         PictureSource source) {
    initWithPictures(normal, pressed, disabled, source);
}

void Button::setEnabled(bool value) {
    Widget::setEnabled(value);
    showPicture(value ? normalPicture : disabledPicture);
}

void Button::setContentSize(Size value) {
    Widget::setContentSize(value);
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture}) {
        picture->setPosition(value.width / 2, value.height / 2);
        const Size own = picture->getContentSize();
        // An empty picture has no size to divide by and keeps its scale.
        if (own.width > 0 && own.height > 0)
            picture->setScale(value.width / own.width, value.height / own.height);
    }
}

void Button::setFlippedX(bool value) {
    Widget::setFlippedX(value);
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture})
        picture->setFlippedX(value);
}

void Button::setFlippedY(bool value) {
    Widget::setFlippedY(value);
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture})
        picture->setFlippedY(value);
}

void Button::setColor(Color value) {
    Widget::setColor(value);
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture})
        picture->setColor(value);
}

// A button that was disabled while held goes to the disabled look on release.
void Button::onPressStateChangedToNormal() {
    showPicture(isEnabled() ? normalPicture : disabledPicture);
}

void Button::onPressStateChangedToPressed() {
    showPicture(pressedPicture);
}

// Changes the look alone; the button stays enabled, and the next change of press state replaces
// the picture.
void Button::showDisabledLook() {
    showPicture(disabledPicture);
}

void Button::onPressedChanged(bool pressed) {
    if (pressed)
        onPressStateChangedToPressed();
    else
        onPressStateChangedToNormal();
}

// A look without a texture falls back to the normal picture, so the pressed and disabled ones are
// optional.
void Button::showPicture(Sprite* wanted) {
    if (!wanted->getTexture())
        wanted = normalPicture;
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture})
        picture->setVisible(picture == wanted);
}

} // namespace engine
