/*
 * Answers questions about a civilization's figures by stat id, and gives the picture and the
 * signed number to show with them. What a player owns and what a round brings are kept apart:
 * `getValue` reads the first, `getProduction` the second.
 */
#include "view/StatFigures.h"

#include "game/player/Civilization.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// By the stat's id less one.
constexpr const char* PICTURES[] = {"civ/resource.png", "civ/food.png",    "civ/attack.png",
                                    "civ/culture.png",  "civ/science.png", "civ/navigation.png",
                                    "civ/happy.png"};

} // namespace

bool hasProduction(int statId) {
    return statId == Stat::RESOURCE || statId == Stat::FOOD || statId == Stat::CULTURE ||
           statId == Stat::SCIENCE;
}

int getValue(const Civilization& civilization, int statId) {
    if (statId == Stat::RESOURCE)
        return civilization.getResources();
    if (statId == Stat::FOOD)
        return civilization.getFood();
    // Resources and food have returned by now, so `hasProduction` picks out culture and science
    // here; the other stats come from the counted figures.
    return (hasProduction(statId) ? civilization.getStats() : civilization.getStatsCounted())
        .getStatValue(statId);
}

int getValueWithPool(const Civilization& civilization, int statId) {
    return getValue(civilization, statId) + (statId == Stat::RESOURCE ? civilization.getResourcePool() : 0);
}

int getProduction(const Civilization& civilization, int statId) {
    // Food alone is lessened by what is eaten, so the result can be negative: 3 produced and 5
    // eaten give -2.
    const int eaten = statId == Stat::FOOD ? civilization.getConsumption() : 0;
    return civilization.getStatsCounted().getStatValue(statId) - eaten;
}

std::string getStatPicture(int statId) {
    // Needs an id from 1 to 7, since it is used as an index unchecked.
    return PICTURES[statId - 1];
}

std::string withSign(int number) {
    // A negative number brings its own sign; zero counts as a gain and becomes "+0".
    return (number < 0 ? "" : "+") + std::to_string(number);
}

} // namespace zelvane::civ
