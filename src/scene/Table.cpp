/*
 * Loads the atlases of the map when a match screen is set up, and answers the flow of turns
 * without any movement. A step handed to a refresh or to a hand runs within the same call, so code
 * after that call already sees its effects.
 */
#include "scene/Table.h"

#include "engine/FrameCache.h"
#include "framework/ScreenScale.h"
#include "scene/CivGameScene.h"

namespace zelvane::civ {

namespace {

/// The large pictures of the buildings fill several atlases.
void addAtlases() {
    engine::FrameCache& frames = engine::FrameCache::get();
    // Large resources load map_buildings_0 to map_buildings_4, others only map_buildings_0.
    for (int atlas = 0; atlas < (isLargeResource() ? 5 : 1); ++atlas)
        frames.addAtlas(getFullPath("map/map_buildings_" + std::to_string(atlas) + ".plist"));
    frames.addAtlas("civ/workers.plist");
}

} // namespace

// PENDING(scene): everything here, as the map, the HUD and the hand arrive.
Table::Table(CivGameScene& scene) : scene(scene) {
    addAtlases();
}
void Table::refresh(MapEffect, Step then) {
    refreshAtOnce(std::move(then));
}
void Table::refreshAtOnce(Step then) {
    // Calling an empty std::function throws, and callers may pass none.
    if (then)
        then();
}
void Table::forgetWarnings() {}
void Table::expectNextPlayer() {}
bool Table::isHandOpen() const {
    return false;
}
bool Table::isCardOnItsWay() const {
    return false;
}
void Table::openMilitaryHand(Step then) {
    refreshAtOnce(std::move(then));
}
void Table::closeHand(Step then) {
    refreshAtOnce(std::move(then));
}
void Table::putHandAway() {}
void Table::setEndingTurn(bool) {}
void Table::showDrawnCards(Step then) {
    refreshAtOnce(std::move(then));
}
void Table::cancelDrags() {}
void Table::stopFireworks() {}
void Table::stopActions() {
    // Acts on the scene's own actions; steps running on its shield go on.
    scene.stopAllActions();
}

} // namespace zelvane::civ
