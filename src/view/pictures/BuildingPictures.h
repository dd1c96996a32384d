// The miniatures of the city map, for small cards and round icons.
#pragma once

#include "engine/Geometry.h"
#include "engine/ImageView.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// The files of the atlases that hold the miniatures, without their endings.
std::vector<std::string> getBuildingAtlases();
/// Must come before the first miniature is shown.
void loadBuildingAtlases();
/// The picture of a farm, building, unit or wonder as the city map shows it. The miniature stands in the
/// middle of it.
engine::ImageView* createBuildingPicture(int cardId);
/// The scale at which the miniature in such a picture fills a room, given in units of the design.
float getScaleToFit(const engine::ImageView& buildingPicture, engine::Size room);

} // namespace zelvane::civ
