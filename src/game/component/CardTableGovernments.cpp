// Governments and the civic technologies beside them.
#include "game/component/CardTable.h"

namespace zelvane::civ {

void CardTable::addGovernments(Cards& cards) {
    struct Row {
        int id;
        const char* text;
        int era, scienceCost, revolutionCost, civilActions, militaryActions, buildingLimit;
        Stats bonuses;
    };
    // clang-format off
    const Row rows[] = {
        // card                      text                       era science revolution civil military limit bonuses
        {ID_DESPOTISM,               "DESPOTISM",               0,  0,      0,         4,    2,       2,    {}},
        {ID_MONARCHY,                "MONARCHY",                1,  9,      3,         5,    3,       3,    {}},
        {ID_THEOCRACY,               "THEOCRACY",               1,  7,      2,         4,    3,       3,    {culture(1), happy(2)}},
        {ID_CONSTITUTIONAL_MONARCHY, "CONSTITUTIONAL_MONARCHY", 2,  12,     5,         6,    4,       3,    {}},
        {ID_REPUBLIC,                "REPUBLIC",                2,  14,     4,         7,    2,       3,    {}},
        {ID_COMMUNISM,               "COMMUNISM",               3,  17,     6,         7,    5,       4,    {unhappy(1)}},
        {ID_DEMOCRACY,               "DEMOCRACY",               3,  21,     8,         7,    3,       4,    {culture(2)}},
        {ID_FUNDAMENTALISM,          "FUNDAMENTALISM",          3,  19,     7,         6,    5,       4,    {attack(5)}},
    };
    // clang-format on
    for (const Row& row : rows) {
        CardEntry& card = add(cards, row.id, TYPE_GOVERNMENT, row.era, row.text);
        card.scienceCost = row.scienceCost;
        card.revolutionCost = row.revolutionCost;
        card.civilActions = row.civilActions;
        card.militaryActions = row.militaryActions;
        card.buildingLimit = row.buildingLimit;
        card.bonuses = row.bonuses;
    }
}

void CardTable::addCivicTechnologies(Cards& cards) {
    struct Row {
        int id;
        const char* text;
        bool isDescribed;
        int era, type, scienceCost;
        Stats bonuses;
    };
    // clang-format off
    const Row rows[] = {
        // card              text                          era type                    science bonuses
        {ID_CODE_OF_LAWS,    "CODE_OF_LAWS",    PLAIN,     1,  TYPE_SPEC_LAW,          6,      {civilActions(1)}},
        {ID_MASONRY,         "MASONRY",         DESCRIBED, 1,  TYPE_SPEC_ARCHITECTURE, 3,      {}},
        {ID_CARTOGRAPHY,     "CARTOGRAPHY",     PLAIN,     1,  TYPE_SPEC_NAVIGATION,   4,      {attack(1), navigation(2)}},
        {ID_WARFARE,         "WARFARE",         PLAIN,     1,  TYPE_SPEC_STRATEGY,     4,      {militaryActions(1), attack(1)}},
        {ID_JUSTICE_SYSTEM,  "JUSTICE_SYSTEM",  PLAIN,     2,  TYPE_SPEC_LAW,          7,      {civilActions(1), storageBonus(3)}},
        {ID_ARCHITECTURE,    "ARCHITECTURE",    DESCRIBED, 2,  TYPE_SPEC_ARCHITECTURE, 6,      {}},
        {ID_NAVIGATION,      "NAVIGATION",      PLAIN,     2,  TYPE_SPEC_NAVIGATION,   6,      {attack(2), navigation(3)}},
        {ID_STRATEGY,        "STRATEGY",        PLAIN,     2,  TYPE_SPEC_STRATEGY,     8,      {militaryActions(2), attack(3)}},
        {ID_CIVIL_SERVICE,   "CIVIL_SERVICE",   PLAIN,     3,  TYPE_SPEC_LAW,          10,     {civilActions(2), storageBonus(3)}},
        {ID_ENGINEERING,     "ENGINEERING",     DESCRIBED, 3,  TYPE_SPEC_ARCHITECTURE, 9,      {}},
        {ID_SATELLITES,      "SATELITES",       PLAIN,     3,  TYPE_SPEC_NAVIGATION,   8,      {attack(3), navigation(4)}},
        {ID_MILITARY_THEORY, "MILITARY_THEORY", PLAIN,     3,  TYPE_SPEC_STRATEGY,     12,     {militaryActions(3), attack(5)}},
    };
    // clang-format on
    for (const Row& row : rows) {
        CardEntry& card = add(cards, row.id, row.type, row.era, row.text, row.isDescribed ? row.text : "");
        card.scienceCost = row.scienceCost;
        card.bonuses = row.bonuses;
    }
}

} // namespace zelvane::civ
