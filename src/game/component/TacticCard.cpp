/*
 * Counts the armies that a set of units can form, by giving countArmies a lambda that sums the
 * units of one type from a minimum era on.
 */
#include "game/component/TacticCard.h"

namespace zelvane::civ {

namespace {

int countArmiesSince(const TacticCard& tactic, const std::map<int, int>& units, int oldestEra) {
    return tactic.countArmies([&](int type) {
        int count = 0;
        for (const auto& [id, unitsOnCard] : units) {
            const Card card(id);
            if (card.getType() == type && card.getEra() >= oldestEra)
                count += unitsOnCard;
        }
        return count;
    });
}

} // namespace

int TacticCard::getAllArmiesCount(const std::map<int, int>& units) const {
    return countArmiesSince(*this, units, 0);
}

int TacticCard::getNewArmiesCount(const std::map<int, int>& units) const {
    // A tactic of era 3 counts units of era 2 and later.
    return countArmiesSince(*this, units, getEra() - 1);
}

} // namespace zelvane::civ
