/*
 * Draws a check box from five sprites and flips its state on a tap. Presses, taps and the look
 * functions each set one flag and then call showPictures, which works out the visibility of all
 * five sprites from the flags alone, so no caller has to undo an earlier look.
 */
#include "engine/CheckBox.h"

#include "engine/ImageView.h"

namespace engine {

CheckBox* CheckBox::create() {
    return createNode<CheckBox>();
}

CheckBox::CheckBox()
    : normalPicture(Sprite::create()), pressedPicture(Sprite::create()), selectedMark(Sprite::create()),
      disabledPicture(Sprite::create()), disabledMark(Sprite::create()) {
    setAnchor(0.5f, 0.5f);
    setTouchable(true);
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture, selectedMark, disabledMark})
        addPart(picture);
    showPictures();
}

void CheckBox::setPictures(const std::string& normal, const std::string& pressed, const std::string& mark,
                           const std::string& disabled, const std::string& markDisabled,
                           PictureSource source) {
    showPicture(*normalPicture, normal, source);
    showPicture(*pressedPicture, pressed, source);
    showPicture(*selectedMark, mark, source);
    showPicture(*disabledPicture, disabled, source);
    showPicture(*disabledMark, markDisabled, source);
    // The normal picture alone decides the size of the box; the others are put at its middle and
    // keep their own size.
    const Size size = normalPicture->getContentSize();
    setContentSize(size);
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture, selectedMark, disabledMark})
        picture->setPosition(size.width / 2, size.height / 2);
    showPictures();
}

void CheckBox::setSelected(bool value) {
    selected = value;
    showPictures();
}

void CheckBox::onTapped() {
    // Flipped before the handler is called, so that the handler gets the new state.
    setSelected(!selected);
    // The handler may be replaced while it runs.
    if (const SelectionHandler handler = selectionHandler)
        handler(this, selected);
}

void CheckBox::onPressedChanged(bool pressed) {
    looksPressed = pressed;
    showPictures();
}

void CheckBox::showNormalLook() {
    looksDisabled = false;
    showPictures();
}

void CheckBox::showDisabledLook() {
    looksDisabled = true;
    showPictures();
}

void CheckBox::showPictures() {
    // A picture without a texture gives way to the usual one.
    const auto choose = [](bool special, Sprite* picture, Sprite* usual) {
        return special && picture->getTexture() ? picture : usual;
    };
    // The disabled look wins over the pressed one: a pressed, disabled box without a disabled
    // picture shows the normal one.
    const Sprite* ground = choose(looksDisabled, disabledPicture,
                                  choose(looksPressed && !looksDisabled, pressedPicture, normalPicture));
    const Sprite* mark = choose(looksDisabled, disabledMark, selectedMark);
    for (Sprite* picture : {normalPicture, pressedPicture, disabledPicture})
        picture->setVisible(picture == ground);
    // While the box is not selected, both marks are hidden.
    for (Sprite* picture : {selectedMark, disabledMark})
        picture->setVisible(selected && picture == mark);
}

} // namespace engine
