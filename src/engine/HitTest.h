// Whether a finger is on a node.
#pragma once

#include "engine/Node.h"

namespace engine {

/// True when the node's content box, with all its scaling and turning, lies under this place of the world. A
/// node without size or scaled to nothing lies nowhere.
bool isUnder(const Node& node, Point worldPoint);

} // namespace engine
