/*
 * Builds veils, bands and dividing lines out of single pictures that are stretched or laid side by
 * side.
 */
#include "view/kit/Backdrops.h"

#include "framework/ScreenScale.h"

namespace zelvane::civ {

engine::Node* addVeil(engine::Node& parent, const std::string& picture) {
    return put(parent, engine::Sprite::create(picture, {engine::Point{}, getRealVisibleSize()}),
               {.from = Anchor::CENTER});
}

engine::Node* addLeatherBand(engine::Node& parent, const std::string& tile, const Place& place) {
    // A tile is added as long as its left edge lies within the screen: a width of 200 units takes
    // four, at 0, 66, 132 and 198, and the last one sticks out.
    constexpr float STEP = 66;
    engine::Node* band = addGroup(parent, place);
    // Every second tile is mirrored, so that their edges match.
    for (int index = 0; float(index) * STEP < getScreenUnits().width; ++index)
        addPicture(*band, tile, {.at = {float(index) * STEP, 0}, .anchor = Anchor::BOTTOM_LEFT})
            ->setFlippedX(index % 2 == 1);
    return band;
}

void addLine(engine::Node& parent, float length, const Place& place) {
    addPicture(parent, "civ/hr.png", place)->setScaleX(length);
}

void addUprightLine(engine::Node& parent, float length, const Place& place) {
    engine::Node* line = addPicture(parent, "civ/hr.png", place);
    // The length is still set along the picture's own x axis; the rotation then stands the line
    // upright.
    line->setScaleX(length);
    line->setRotation(270);
}

} // namespace zelvane::civ
