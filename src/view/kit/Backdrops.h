// Surfaces as wide as the screen, and the lines that divide a surface.
#pragma once

#include "view/kit/Pieces.h"

#include <string>

namespace zelvane::civ {

/// Covers the visible area with a flat picture, for a parent that lies directly on the screen.
engine::Node* addVeil(engine::Node& parent, const std::string& picture);
/// A band of the hands' leather, "civ/hand_middle.png" or its like. The place is its lower left corner, its
/// children are the tiles.
engine::Node* addLeatherBand(engine::Node& parent, const std::string& tile, const Place& place);

/// Thin lines of brass. Their length is a share of that of the picture.
void addLine(engine::Node& parent, float length, const Place& place);
void addUprightLine(engine::Node& parent, float length, const Place& place);

} // namespace zelvane::civ
