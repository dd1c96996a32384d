// The storage tokens of a civilization, laid out on three shelves.
#pragma once

#include <vector>

namespace zelvane::civ {

class Civilization;

/// Tokens leave the upper shelf first, then the left one, then the right one; every shelf that is empty at
/// the end of a turn costs two resources more. The upper shelf empties from its last place, the others from
/// their first.
struct StorageShelves {
    enum class Place {
        Empty,
        Token,
        /// This turn's production will take it.
        Leaving
    };
    using Shelf = std::vector<Place>;

    /// The screens show a coin for so many resources.
    static constexpr int CORRUPTION_PER_SHELF = 2;
    /// Places of the left and of the right shelf.
    static constexpr int LOWER_SHELF_PLACES = 4;

    static StorageShelves of(const Civilization& civilization);
    /// `leaving` counts among the tokens in store.
    static StorageShelves arrange(int inStore, int inUse, int leaving);

    Shelf upper;
    Shelf left;
    Shelf right;
};

} // namespace zelvane::civ
