// Tactics, which form armies from the units of a civilization.
#pragma once

#include "game/component/Card.h"

namespace zelvane::civ {

class TacticCard : public Card {
public:
    using Card::Card;

    /// The number of whole armies. `units` maps cards (by card or instance id) to the units on them.
    int getAllArmiesCount(const std::map<int, int>& units) const;
    /// The same for the units that are at most one era older than the tactic.
    int getNewArmiesCount(const std::map<int, int>& units) const;

private:
    int countArmies(const std::map<int, int>& units, int oldestEra) const;
};

} // namespace zelvane::civ
