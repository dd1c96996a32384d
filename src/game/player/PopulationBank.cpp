/*
 * Looks up what the people left in the bank mean for worker cost, happiness and food. All three
 * figures come from the same row of one table, so they change at the same thresholds.
 */
#include "game/player/PopulationBank.h"

#include <algorithm>

namespace zelvane::civ::PopulationBank {

namespace {

constexpr int FIRST_ERA_WITH_LOSSES = 2;
constexpr int LOST_WITH_AN_ERA = 2;

struct Row {
    // The row holds from this number up to just below that of the row above.
    int leastPeople;
    int workerCost;
    int happinessLevel;
    int consumption;
};
// clang-format off
constexpr Row ROWS[] = {
//   people  cost  faces  food
    {17,     2,    0,     0},
    {13,     3,    1,     1},
    {11,     4,    2,     2},
    { 9,     4,    3,     2},
    { 7,     5,    4,     3},
    { 5,     5,    5,     3},
    { 3,     7,    6,     4},
    { 1,     7,    7,     4},
    { 0,     0,    8,     6},
};
// clang-format on

const Row& getRow(int people) {
    // The first match wins, so the rows must stay in falling order. The last one starts at 0 and
    // negative numbers are raised to 0, so a row is always found. With 12 people the rows for 17
    // and 13 fail and the one for 11 gives cost 4.
    return *std::ranges::find_if(ROWS,
                                 [=](const Row& row) { return std::max(people, 0) >= row.leastPeople; });
}

} // namespace

int getLostWithEra(int era) {
    return era >= FIRST_ERA_WITH_LOSSES ? LOST_WITH_AN_ERA : 0;
}

int getWorkerCost(int people) {
    return getRow(people).workerCost;
}

int getHappinessLevel(int people) {
    return getRow(people).happinessLevel;
}

int getConsumption(int people) {
    return getRow(people).consumption;
}

} // namespace zelvane::civ::PopulationBank
