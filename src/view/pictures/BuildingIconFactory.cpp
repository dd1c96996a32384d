/*
 * Lays a building's miniature into a ring picked by card id and returns the ring, which has the
 * miniature as its child.
 */
#include "view/pictures/BuildingIconFactory.h"

#include "framework/ScreenScale.h"
#include "game/component/CardConstants.h"
#include "view/pictures/BuildingPictures.h"

namespace zelvane::civ {

namespace {

const char* getRing(int cardId) {
    switch (cardId) {
    case CardConstants::ID_AGRICULTURE:
    case CardConstants::ID_IRRIGATION:
    case CardConstants::ID_SELECTIVE_BREEDING:
    case CardConstants::ID_MECHANIZED_AGRICULTURE:
        return "civ/ring_farm.png";
    case CardConstants::ID_AIR_FORCE:
        return "civ/ring_air_force.png";
    case CardConstants::ID_OCEAN_LINER_SERVICE:
        return "civ/ring_water.png";
    default:
        return "civ/ring_building.png";
    }
}

} // namespace

engine::ImageView* BuildingIconFactory::createIcon(int cardId) {
    constexpr engine::Size ROOM{62, 54};
    constexpr engine::Point PLACE{42, 45};
    engine::ImageView* picture = createBuildingPicture(cardId);
    // The position is scaled to pixels here, but ROOM stays in design units because getScaleToFit
    // divides the ratio out itself. A picture 124 units high has 108 without margins, giving
    // min(62/108, 54/108) = 0.5.
    picture->setPosition(PLACE * getScaleRatio());
    picture->setScale(getScaleToFit(*picture, ROOM));
    engine::ImageView* ring = engine::ImageView::create(getRing(cardId));
    ring->addChild(picture, 2);
    return ring;
}

} // namespace zelvane::civ
