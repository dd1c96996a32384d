// What the player likes to touch.
#pragma once

namespace zelvane::civ {

class Sight;
struct Target;

enum class Mood {
    /// Waits until things have come to rest, and makes the moves that a person would make.
    Sensible,
    /// Touches anything, in any way, at any moment.
    Careless,
    /// Has had enough of this phase. Neither undoes nor leaves, so a dead end stays one.
    Hurried
};

/// How likely the target is chosen, beside the others in sight. What the player has never heard of gets 1.
double getAppeal(const Sight& sight, const Target& target, Mood mood);

} // namespace zelvane::civ
