// How the computer players' preferences are written down: as lists of rules.
#pragma once

#include <initializer_list>

namespace zelvane::civ {

/// What a move is worth when the condition holds.
struct Preference {
    bool holds;
    int factor;
};

/// Leaves the worth of a move as it is.
inline constexpr int NEUTRAL = 1;

/// The factor of the first rule that holds, so an earlier rule settles the matter, also with a 0. A list
/// reads like a table:
///
///     return prefer({
///         {outdated, 10},
///         {lastCopy && costsUpTo(1), 50},
///         {lastCopy, 10},
///     });
constexpr float prefer(std::initializer_list<Preference> rules, int otherwise = 0) {
    for (const Preference& rule : rules)
        if (rule.holds)
            return float(rule.factor);
    return float(otherwise);
}

} // namespace zelvane::civ
