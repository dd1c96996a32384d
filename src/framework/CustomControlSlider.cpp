/*
 * Builds a slider from three picture files and ties the opacity of its parts to whether it is
 * enabled.
 */
#include "framework/CustomControlSlider.h"

namespace zelvane {

CustomControlSlider* CustomControlSlider::create(const std::string& background, const std::string& progress,
                                                 const std::string& thumb) {
    auto* slider = new CustomControlSlider;
    return engine::finishCreate(slider, slider->initWithSprites(engine::Sprite::create(background),
                                                                engine::Sprite::create(progress),
                                                                engine::Sprite::create(thumb)));
}

void CustomControlSlider::setEnabled(bool value) {
    // The base switches the behaviour; the lines below change only the look, and enabling brings
    // all three parts back to the full 255.
    Slider::setEnabled(value);
    // The thumb fades less than the track, 200 against 100, so the set value stays readable while
    // the slider is disabled.
    getThumb()->setOpacity(value ? 255 : 200);
    getBackground()->setOpacity(value ? 255 : 100);
    getProgress()->setOpacity(value ? 255 : 100);
}

} // namespace zelvane
