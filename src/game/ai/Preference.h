// How the computer players' preferences are written down: as lists of rules.
#pragma once

#include <initializer_list>

namespace zelvane::civ {

/// What a move is worth when the condition holds.
struct Preference {
    bool holds;
    float factor;
};

/// The factor of the first rule that holds. A list reads like a table:
///
///     return getFactor({
///         {isOutdated, 10},
///         {copiesLeft > 0 && isCheap(), 10},
///         {copiesLeft == 0, isCheap() ? 50 : 10},
///     });
constexpr float getFactor(std::initializer_list<Preference> rules, float otherwise = 0) {
    for (const Preference& rule : rules)
        if (rule.holds)
            return rule.factor;
    return otherwise;
}

} // namespace zelvane::civ
