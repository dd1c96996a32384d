// What draws the eye to a place.
#pragma once

#include "view/kit/Pieces.h"

namespace zelvane::civ {

/// Rings that spread from the place for ever.
engine::Node* addRipples(engine::Node& parent, const Place& place);
/// An arrow that bobs for ever. Unturned it points down; `rotation` turns it clockwise.
engine::Node* addBobbingArrow(engine::Node& parent, const Place& place, float rotation);
/// For a pointer that lies directly on the screen: puts it so many design units from the middle of the thing,
/// or hides it for null.
void moveOnto(engine::Node& pointer, const engine::Node* thing, engine::Point offset = {});

} // namespace zelvane::civ
