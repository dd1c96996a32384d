/*
 * Builds two endless pointers from engine actions, spreading rings and a swinging arrow, and
 * places a pointer over another node. The builders hang their pieces in the parent and start the
 * actions, which then run without further calls. moveOnto works apart from them, on a pointer and
 * a thing that may have different parents, which is why it goes through world coordinates.
 */
#include "view/kit/Pointers.h"

#include "view/card/BaseSpriteCard.h"

#include <cmath>
#include <numbers>

namespace zelvane::civ {

namespace {

constexpr float SMALLEST_RING = 0.01f;
constexpr float BOB_DISTANCE = 28;
constexpr float BOB_SECONDS = 0.2f;

// One round lasts 1.3 seconds: the ring grows to double size in 1.2, opaque for the first 0.4 and
// fading over the other 0.8, then rests for 0.1. The two steps of no duration make it small and
// opaque again, so that each round starts like the first.
engine::ActionPtr ripple() {
    return engine::repeatForever(
        engine::sequence(engine::parallel(engine::scaleTo(1.2f, 2),
                                          engine::sequence(engine::delay(0.4f), engine::fadeOut(0.8f))),
                         engine::delay(0.1f), engine::scaleTo(0, SMALLEST_RING), engine::fadeIn(0)));
}

// For a card the call repeats with its layout, so the middle is that of the layout's box and not
// of the card node's own.
engine::Point getMiddleInWorld(const engine::Node& thing) {
    if (const auto* card = dynamic_cast<const BaseSpriteCard*>(&thing))
        return getMiddleInWorld(*card->getLayout());
    return thing.convertToWorldSpace(scaled(getMiddleUnits(thing)));
}

} // namespace

engine::Node* addRipples(engine::Node& parent, const Place& place) {
    engine::Node* rings = addGroup(parent, place);
    // The wait lies outside the endless part, so it happens once and the three rings stay 0.3
    // seconds apart.
    for (const float wait : {0.0f, 0.3f, 0.6f})
        addPicture(*rings, "civ/circle_drop.png", {.scale = SMALLEST_RING})
            ->runAction(engine::sequence(engine::delay(wait), ripple()));
    return rings;
}

engine::Node* addBobbingArrow(engine::Node& parent, const Place& place, float rotation) {
    // The arrow swings along its own direction: 0 degrees gives {0, -28}, downwards, and 90
    // degrees gives {-28, 0}, to the left.
    const float angle = rotation * std::numbers::pi_v<float> / 180;
    const engine::Point ahead = scaled(engine::Point{-std::sin(angle), -std::cos(angle)} * BOB_DISTANCE);
    engine::Node* arrow = addPicture(parent, "civ/arrow_help.png", place);
    arrow->setRotation(rotation);
    arrow->runAction(engine::repeatForever(
        engine::sequence(engine::moveBy(BOB_SECONDS, ahead), engine::moveBy(BOB_SECONDS, -ahead))));
    return arrow;
}

void moveOnto(engine::Node& pointer, const engine::Node* thing, engine::Point offset) {
    pointer.setVisible(thing != nullptr);
    if (thing)
        pointer.setPosition(getMiddleInWorld(*thing) + scaled(offset));
}

} // namespace zelvane::civ
