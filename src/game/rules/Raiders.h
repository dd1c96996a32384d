// What the event "Raiders" demands.
#pragma once

#include "game/player/Civilization.h"
#include "game/rules/CardAmounts.h"

#include <algorithm>

namespace zelvane::civ {

/// Resources and food in any mix. Whoever has fewer than two goods loses those.
inline int countGoodsForRaiders(const Civilization& civilization) {
    return std::min(RAIDERS_GOODS, civilization.getResources() + civilization.getFood());
}

} // namespace zelvane::civ
