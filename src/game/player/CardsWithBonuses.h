// Going through all cards whose printed bonuses a civilization has.
#pragma once

#include "game/component/TypedCards.h"
#include "game/player/Civilization.h"

namespace zelvane::civ {

/// Calls `visit` with each such card, and with how often its bonuses count: once for each worker or unit, and
/// once for any other card. Technologies without people and wonders that are unfinished or obsolete are left
/// out; pacts and tactics have no printed bonuses.
template <class Visit>
void forEachCardWithBonuses(const Civilization& city, Visit visit) {
    for (const auto* technologies : {&city.getBuildingTechs(), &city.getMilitaryTechs()}) {
        for (const auto& technology : *technologies) {
            if (technology->getWorkers() > 0)
                visit(*technology->getCard(), technology->getWorkers());
        }
    }
    for (const auto& wonder : city.getWonders()) {
        if (wonder->isWonderActive())
            visit(*wonder->getCard(), 1);
    }
    if (const Card* leader = city.getLeader())
        visit(*leader, 1);
    visit(*city.getGovernment(), 1);
    for (const Card* civic : city.getCivicTechs())
        visit(*civic, 1);
    for (const Card* colony : city.getColonies())
        visit(*colony, 1);
}

} // namespace zelvane::civ
