#include "game/component/TacticCard.h"

#include <algorithm>
#include <limits>

namespace zelvane::civ {

int TacticCard::getAllArmiesCount(const std::map<int, int>& units) const {
    return countArmies(units, 0);
}

int TacticCard::getNewArmiesCount(const std::map<int, int>& units) const {
    return countArmies(units, getEra() - 1);
}

int TacticCard::countArmies(const std::map<int, int>& units, int oldestEra) const {
    int armies = std::numeric_limits<int>::max();
    for (const auto& [unitType, neededUnits] : getUnits()) {
        int count = 0;
        for (const auto& [id, unitsOnCard] : units) {
            const Card card(id);
            if (card.getType() == unitType && card.getEra() >= oldestEra)
                count += unitsOnCard;
        }
        armies = std::min(armies, count / neededUnits);
    }
    return armies;
}

} // namespace zelvane::civ
