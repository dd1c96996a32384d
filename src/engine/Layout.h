// A container among the widgets.
#pragma once

#include "engine/Widget.h"

namespace engine {

/// Has no picture, is 0 x 0 until told otherwise, takes no touches and arranges nothing.
class Layout : public Widget {
public:
    static Layout* create() { return createNode<Layout>(); }
};

} // namespace engine
