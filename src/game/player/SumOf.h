// Adding up over the cards that a civilization holds.
#pragma once

namespace zelvane::civ {

/// The sum of what `worth` gives for each card of the list, whether the list owns its cards or points to
/// them.
template <class List, class Worth>
int sumOf(const List& cards, Worth worth) {
    int sum = 0;
    for (const auto& card : cards)
        sum += worth(*card);
    return sum;
}

} // namespace zelvane::civ
