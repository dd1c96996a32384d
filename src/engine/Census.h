// How many of the engine's heavy things are alive.
#pragma once

namespace engine {

/// Nodes count themselves and the texture cache its pictures, so that a long run can tell whether they grow.
struct Census {
    static inline int nodes = 0;
    static inline int pictures = 0;
};

} // namespace engine
