// What draws the eye to a place.
#pragma once

#include "view/Pieces.h"

namespace zelvane::civ {

/// Rings that spread from the place for ever.
engine::Node* addRipples(engine::Node& parent, const Place& place);
/// An arrow that bobs for ever. Unturned it points down; `rotation` turns it clockwise.
engine::Node* addBobbingArrow(engine::Node& parent, const Place& place, float rotation);

} // namespace zelvane::civ
