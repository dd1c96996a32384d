// Tactics, which form armies from the units of a civilization.
#pragma once

#include "game/component/Card.h"

#include <algorithm>
#include <limits>
#include <map>

namespace zelvane::civ {

/// Counts armies; what they add to the strength is up to the civilization.
class TacticCard : public Card {
public:
    using Card::Card;

    /// The number of whole armies. `units` maps cards (by card or instance id) to the units on them.
    int getAllArmiesCount(const std::map<int, int>& units) const;
    /// The same for the units that are at most one era older than the tactic.
    int getNewArmiesCount(const std::map<int, int>& units) const;
    /// The same when `unitsOf` gives the units that there are of a type.
    template <class UnitsOf>
    int countArmies(UnitsOf unitsOf) const {
        int armies = std::numeric_limits<int>::max();
        for (const auto& [type, neededUnits] : getUnits())
            armies = std::min(armies, unitsOf(type) / neededUnits);
        return armies;
    }
};

} // namespace zelvane::civ
