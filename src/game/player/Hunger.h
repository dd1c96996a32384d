// What it costs to let the people starve.
#pragma once

namespace zelvane::civ {

constexpr int getCultureLostToHunger(int missingFood) {
    constexpr int CULTURE_FOR_FOOD = 4;
    return CULTURE_FOR_FOOD * missingFood;
}

} // namespace zelvane::civ
