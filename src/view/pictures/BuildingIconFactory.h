// Round icons of buildings, units and wonders.
#pragma once

#include "engine/ImageView.h"

namespace zelvane::civ {

/// The picture of the city map in a ring, for dialogs that name a technology without showing its card.
class BuildingIconFactory {
public:
    static engine::ImageView* createIcon(int cardId);
};

} // namespace zelvane::civ
