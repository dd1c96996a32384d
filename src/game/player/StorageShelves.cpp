/*
 * Lays the tokens in store out as places on the shelves, numbered from the one that would leave
 * last: 0 to 3 on the right, 4 to 7 on the left, the rest above.
 */
#include "game/player/StorageShelves.h"

#include "game/player/Civilization.h"

namespace zelvane::civ {

StorageShelves StorageShelves::of(const Civilization& civilization) {
    return arrange(civilization.getFreeStorage(), civilization.getStorageUsedInCiv(),
                   civilization.getStorageProduced());
}

StorageShelves StorageShelves::arrange(int inStore, int inUse, int leaving) {
    // Place 0 holds the token that would leave last.
    const auto getPlace = [=](int index) {
        // With 6 in store and 2 leaving, places 0 to 3 are tokens, 4 and 5 are leaving, and 6
        // onwards are empty.
        if (index >= inStore)
            return Place::Empty;
        return index >= inStore - leaving ? Place::Leaving : Place::Token;
    };
    StorageShelves shelves;
    // Counts down because the lower shelves empty from their first place, so the highest number
    // has to come first.
    for (int index = LOWER_SHELF_PLACES - 1; index >= 0; --index) {
        shelves.right.push_back(getPlace(index));
        shelves.left.push_back(getPlace(LOWER_SHELF_PLACES + index));
    }
    // The upper shelf has only as many places as the tokens in store and in use together need
    // beyond the lower eight, and none when they need no more.
    for (int index = 2 * LOWER_SHELF_PLACES; index < inStore + inUse; ++index)
        shelves.upper.push_back(getPlace(index));
    return shelves;
}

} // namespace zelvane::civ
