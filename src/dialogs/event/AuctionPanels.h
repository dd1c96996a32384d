// How the auction of a colony stands, for those who have nothing to decide. `BidPanel` and `PaymentPanel` are
// for the one who has.
#pragma once

#include "view/kit/Pieces.h"

#include <string>

namespace zelvane::civ {

class Civilization;
class PendingAction;

/// All that a civilization could send to a colony, as navigation.
struct ColonyMeans {
    explicit ColonyMeans(Civilization& civilization);

    int ships;
    /// With the armies that they form.
    int units;
    int cards;
};

/// Who is asked now and who next; after the auction, what the losers have bid.
void addAuctionState(engine::Node& panel, const PendingAction& auction);

/// The best bid and who made it, above a line. Gives back the group in which the rest of a panel has its
/// places.
engine::Node& addAuctionHeader(engine::Node& panel, const PendingAction& auction);
/// A number with the icon of navigation.
std::string describeNavigation(int navigation);

} // namespace zelvane::civ
