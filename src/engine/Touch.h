// A finger on the screen (on the desktop the left mouse button), and what a node does with it.
#pragma once

#include "engine/Geometry.h"

#include <functional>

namespace engine {

/// All places are in world space; handlers convert them with Node::convertToNodeSpace.
struct Touch {
    int id = 0;
    Point location;
    Point startLocation;
    Point previousLocation;
};

/// Handlers of one node for single touches; each may be left out. There is no hit test: `began` sees every
/// touch that no node above has swallowed, and claims it by answering true. Who claimed a touch hears of it
/// until its end.
struct TouchListener {
    std::function<bool(const Touch&)> began = nullptr;
    std::function<void(const Touch&)> moved = nullptr;
    std::function<void(const Touch&)> ended = nullptr;
    std::function<void(const Touch&)> cancelled = nullptr;
    /// A claimed touch stays hidden from the nodes below.
    bool swallow = true;
};

/// The keys that the game knows, with the numbers that scenes compare.
enum class Key { Back = 6, Backspace = 7, Menu = 15 };

} // namespace engine
