// The root of what is on the screen at one time.
#pragma once

#include "engine/Node.h"

namespace engine {

/// Holds one layer, which others find by its tag. See Director for how scenes follow each other.
class Scene : public Node {
public:
    static Scene* create();

    Scene();
};

} // namespace engine
