// The dark veil that overlays lay over the map.
#pragma once

#include "engine/Node.h"

namespace zelvane::civ {

/// As large as the screen. It takes no touches.
void addShade(engine::Node& overlay);

} // namespace zelvane::civ
