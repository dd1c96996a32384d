// Lifts things of the table and of dialogs above a lesson.
#pragma once

#include "engine/Node.h"

#include <vector>

namespace zelvane::civ {

/// Short enough for every frame: things may move, come late or be replaced.
inline constexpr float SECONDS_BETWEEN_LOOKS = 0.01f;

/// Remembers what it has raised, so that one call puts everything back.
class Spotlight {
public:
    /// Global orders, from the lowest.
    enum Level {
        /// Above the page, but out of reach.
        LIT = 10,
        /// Here the page takes the touches.
        GLASS,
        TOUCHABLE,
        POINTERS
    };

    /// Does nothing for null.
    void raise(engine::Node* thing, Level level);
    void lowerAll();

private:
    std::vector<engine::RefPtr<engine::Node>> raised;
};

} // namespace zelvane::civ
