// Buildings and units: what a civilization discovers for science and then builds for resources.
#include "game/component/CardTable.h"

namespace zelvane::civ {

void CardTable::addBuildings(Cards& cards) {
    struct Row {
        int id;
        const char* text;
        int era, type, scienceCost, resourceCost;
        Stats bonuses;
    };
    // clang-format off
    const Row rows[] = {
        // card                     text                      era type           science resources bonuses of a building
        {ID_AGRICULTURE,            "AGRICULTURE",            0,  TYPE_FARM,     0,      2,        {food(1)}},
        {ID_IRRIGATION,             "IRRIGATION",             1,  TYPE_FARM,     3,      4,        {food(2)}},
        {ID_SELECTIVE_BREEDING,     "SELECTIVE_BREEDING",     2,  TYPE_FARM,     5,      6,        {food(3)}},
        {ID_MECHANIZED_AGRICULTURE, "MECHANIZED_AGRICULTURE", 3,  TYPE_FARM,     7,      8,        {food(5)}},
        {ID_BRONZE,                 "BRONZE",                 0,  TYPE_MINE,     0,      2,        {resource(1)}},
        {ID_IRON,                   "IRON",                   1,  TYPE_MINE,     5,      5,        {resource(2)}},
        {ID_COAL,                   "COAL",                   2,  TYPE_MINE,     7,      8,        {resource(3)}},
        {ID_OIL,                    "OIL",                    3,  TYPE_MINE,     9,      11,       {resource(5)}},
        {ID_BREAD_AND_CIRCUSES,     "BREAD_AND_CIRCUSES",     1,  TYPE_ARENA,    3,      4,        {attack(1), happy(2)}},
        {ID_TEAM_SPORTS,            "TEAM_SPORTS",            2,  TYPE_ARENA,    5,      6,        {attack(2), happy(3)}},
        {ID_PROFESSIONAL_SPORTS,    "PROFESSIONAL_SPORTS",    3,  TYPE_ARENA,    7,      8,        {attack(3), happy(4)}},
        {ID_PHILOSOPHY,             "PHILOSOPHY",             0,  TYPE_LAB,      0,      3,        {science(1)}},
        {ID_ALCHEMY,                "ALCHEMY",                1,  TYPE_LAB,      4,      6,        {science(2)}},
        {ID_SCIENTIFIC_METHOD,      "SCIENTIFIC_METHOD",      2,  TYPE_LAB,      6,      8,        {science(3)}},
        {ID_COMPUTERS,              "COMPUTERS",              3,  TYPE_LAB,      8,      10,       {science(5)}},
        {ID_PRINTING_PRESS,         "PRINTING_PRESS",         1,  TYPE_LIBRARY,  3,      4,        {culture(1), science(1)}},
        {ID_JOURNALISM,             "JOURNALISM",             2,  TYPE_LIBRARY,  6,      8,        {culture(2), science(2)}},
        {ID_MULTIMEDIA,             "MULTIMEDIA",             3,  TYPE_LIBRARY,  9,      11,       {culture(3), science(3)}},
        {ID_RELIGION,               "RELIGION",               0,  TYPE_RELIGION, 0,      3,        {culture(1), happy(1)}},
        {ID_THEOLOGY,               "THEOLOGY",               1,  TYPE_RELIGION, 2,      5,        {culture(1), happy(2)}},
        {ID_ORGANIZED_RELIGION,     "ORGANIZED_RELIGION",     2,  TYPE_RELIGION, 4,      7,        {culture(1), happy(3)}},
        {ID_DRAMA,                  "DRAMA",                  1,  TYPE_THEATER,  4,      5,        {culture(2), happy(1)}},
        {ID_OPERA,                  "OPERA",                  2,  TYPE_THEATER,  7,      9,        {culture(3), happy(1)}},
        {ID_MOVIES,                 "MOVIES",                 3,  TYPE_THEATER,  10,     12,       {culture(4), happy(1)}},
    };
    // clang-format on
    for (const Row& row : rows) {
        CardEntry& card = add(cards, row.id, row.type, row.era, row.text);
        card.scienceCost = row.scienceCost;
        card.resourceCost = row.resourceCost;
        card.bonuses = row.bonuses;
    }
}

void CardTable::addUnits(Cards& cards) {
    struct Row {
        int id;
        const char* text;
        int era, type, scienceCost, resourceCost, strength;
    };
    // clang-format off
    const Row rows[] = {
        // card               text                era type            science resources strength of a unit
        {ID_AIR_FORCE,        "AIR_FORCE",        3,  TYPE_PLANES,    11,     7,        5},
        {ID_CANNON,           "CANNON",           2,  TYPE_CANNONS,   7,      5,        3},
        {ID_ROCKETS,          "ROCKETS",          3,  TYPE_CANNONS,   10,     7,        5},
        {ID_KNIGHTS,          "KNIGHTS",          1,  TYPE_CAVALRY,   4,      3,        2},
        {ID_CAVALRYMEN,       "CAVALRYMEN",       2,  TYPE_CAVALRY,   6,      5,        3},
        {ID_TANKS,            "TANKS",            3,  TYPE_CAVALRY,   9,      7,        5},
        {ID_WARRIOR,          "WARRIOR",          0,  TYPE_INFANTRY,  0,      2,        1},
        {ID_SWORDSMEN,        "SWORDSMEN",        1,  TYPE_INFANTRY,  3,      3,        2},
        {ID_RIFLEMAN,         "RIFLEMAN",         2,  TYPE_INFANTRY,  5,      5,        3},
        {ID_MODERN_INFANTRY,  "MODERN_INFRANTRY", 3,  TYPE_INFANTRY,  8,      7,        5},
    };
    // clang-format on
    for (const Row& row : rows) {
        CardEntry& card = add(cards, row.id, row.type, row.era, row.text);
        card.scienceCost = row.scienceCost;
        card.resourceCost = row.resourceCost;
        card.strength = row.strength;
    }
}

} // namespace zelvane::civ
