// Where the pictures of the city map stand on small cards and in round icons.
#pragma once

#include "engine/Geometry.h"
#include "engine/ImageView.h"

namespace zelvane::civ {

/// How the picture of a farm, building, unit or wonder is placed, so that its subject and not its box stands
/// in the middle.
struct BuildingPicture {
    int card;
    /// On a small card, in units of its layout file.
    engine::Point cardPlace;
    float cardScale;
    /// In the ring of an icon, in units of the design.
    engine::Point ringPlace;
    float ringScale;
};

const BuildingPicture& getBuildingPicture(int cardId);
/// The picture as the city map shows it; the map's atlases must be loaded.
engine::ImageView* createBuildingPicture(int cardId);

} // namespace zelvane::civ
