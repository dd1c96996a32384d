/*
 * Turns a value into the place of a thumb and the visible part of a progress picture, and a
 * finger's place back into a value. Code and finger both pass through setValue, which limits the
 * value and then calls placeThumb. Only followTouch calls the handler, and only if the limited
 * value has changed.
 */
#include "engine/Slider.h"

#include <algorithm>

namespace engine {

Slider* Slider::create(Sprite* background, Sprite* progress, Sprite* thumb) {
    auto* slider = new Slider;
    return finishCreate(slider, slider->initWithSprites(background, progress, thumb));
}

bool Slider::initWithSprites(Sprite* newBackground, Sprite* newProgress, Sprite* newThumb) {
    if (!newBackground || !newProgress || !newThumb)
        return false;
    background = newBackground;
    progress = newProgress;
    thumb = newThumb;
    // Must be kept before the first placeThumb, which cuts the sprite's own rectangle down.
    fullProgress = progress->getTextureRect();
    setAnchor(0.5f, 0.5f);
    setTouchable(true);

    const Size track = background->getContentSize();
    const Size size{track.width, std::max(track.height, thumb->getContentSize().height)};
    setContentSize(size);
    for (Sprite* picture : {background, progress, thumb})
        addPart(picture);
    background->setPosition(size.width / 2, size.height / 2);
    // The progress lies in the middle of the track and is uncovered from its left end.
    progress->setAnchor(0, 0.5f);
    progress->setPosition((size.width - fullProgress.width) / 2, size.height / 2);
    placeThumb();
    return true;
}

void Slider::setValue(float newValue) {
    // The upper limit is applied last, so it wins if the two limits ever cross.
    value = std::min(std::max(newValue, allowedMinimum), allowedMaximum);
    placeThumb();
}

void Slider::setRange(float newMinimum, float newMaximum) {
    minimum = newMinimum;
    maximum = newMaximum;
    placeThumb();
}

void Slider::setAllowedRange(float newMinimum, float newMaximum) {
    allowedMinimum = newMinimum;
    allowedMaximum = newMaximum;
    // Brings the present value into the new limits: 80 becomes 60 when the allowed range shrinks
    // to 0 to 60. The handler isn't told.
    setValue(value);
}

void Slider::placeThumb() {
    const float share = std::clamp((value - minimum) / (maximum - minimum), 0.0f, 1.0f);
    const Size size = getContentSize();
    const float end = size.width * share;
    thumb->setPosition(end, size.height / 2);
    // The thumb's place is measured from the track's left end, the progress from its own. On a
    // track 200 wide with a progress of 180 that starts at 10, a share of 0.25 puts the thumb at
    // 50 and uncovers 40.
    const float uncovered = std::clamp(end - progress->getPositionX(), 0.0f, fullProgress.width);
    progress->setTextureRect({fullProgress.getOrigin(), {uncovered, fullProgress.height}});
}

bool Slider::onTouchBegan(const Touch& touch) {
    Widget::onTouchBegan(touch);
    followTouch(touch);
    return true;
}

void Slider::onTouchMoved(const Touch& touch) {
    Widget::onTouchMoved(touch);
    followTouch(touch);
}

void Slider::followTouch(const Touch& touch) {
    const float share = convertToNodeSpace(touch.location).x / getContentSize().width;
    const float oldValue = value;
    // A finger beyond the track gives a share below 0 or above 1, which setValue limits.
    setValue(minimum + share * (maximum - minimum));
    if (value == oldValue)
        return;
    // The handler may be replaced while it runs.
    if (const ValueHandler handler = valueHandler)
        handler(this);
}

} // namespace engine
