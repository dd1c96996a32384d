// Moves what is on the screen already.
#pragma once

#include "engine/Node.h"

namespace zelvane::civ {

/// In place of whatever the node was doing; with no time it is there at once.
void slideTo(engine::Node& node, engine::Point position, float seconds);
/// Gives a node another parent, and leaves it where it is on the screen. Its own actions end.
void reparent(engine::Node& node, engine::Node& parent, int z);

} // namespace zelvane::civ
