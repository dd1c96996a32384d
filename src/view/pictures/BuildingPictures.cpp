#include "view/pictures/BuildingPictures.h"

#include "engine/FrameCache.h"
#include "framework/ScreenScale.h"

#include <algorithm>

namespace zelvane::civ {

std::vector<std::string> getBuildingAtlases() {
    // The large pictures don't fit into one.
    const int count = isLargeResource() ? 5 : 1;
    std::vector<std::string> atlases;
    for (int atlas = 0; atlas < count; ++atlas)
        atlases.push_back(getFullPath("map/map_buildings_" + std::to_string(atlas)));
    return atlases;
}

void loadBuildingAtlases() {
    for (const std::string& atlas : getBuildingAtlases())
        engine::FrameCache::get().addAtlas(atlas + ".plist");
}

engine::ImageView* createBuildingPicture(int cardId) {
    return engine::ImageView::create("tech_" + std::to_string(cardId) + ".png", engine::PictureSource::Frame);
}

float getScaleToFit(const engine::ImageView& buildingPicture, engine::Size room) {
    // All miniatures are about as wide as this; their pictures are as high as they need, with a margin.
    constexpr float WIDTH = 108;
    constexpr float MARGIN = 8;
    const float height = buildingPicture.getContentSize().height / getScaleRatio() - 2 * MARGIN;
    return std::min(room.width / WIDTH, room.height / height);
}

} // namespace zelvane::civ
