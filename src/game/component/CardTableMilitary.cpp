// What civilizations do to each other: defences, aggressions, wars, pacts and the tactics of their armies.
#include "game/component/CardTable.h"

#include <optional>

namespace zelvane::civ {

void CardTable::addDefenses(Cards& cards) {
    struct Row {
        int id;
        const char* text;
        int era;
        Stats bonuses;
    };
    // clang-format off
    const Row rows[] = {
        // card        text       era bonuses
        {ID_DEFENSE_1, "DEFENSE", 1,  {defense(2), navigation(1)}},
        {ID_DEFENSE_2, "DEFENSE", 2,  {defense(4), navigation(2)}},
        {ID_DEFENSE_3, "DEFENSE", 3,  {defense(6), navigation(3)}},
    };
    // clang-format on
    for (const Row& row : rows)
        add(cards, row.id, TYPE_DEFENSE, row.era, row.text).bonuses = row.bonuses;
}

void CardTable::addAggressions(Cards& cards) {
    struct Row {
        int id;
        const char* name;
        const char* description;
        int era, militaryActions;
        Stats plunder;
    };
    // clang-format off
    const Row rows[] = {
        // card                 name                  description           era actions  plunder
        {ID_ENSLAVE,            "ENSLAVE",            "ENSLAVE",            1,  2,       {}},
        {ID_PLUNDER,            "PLUNDER",            "PLUNDER",            1,  2,       {resource(3)}},
        {ID_RAID,               "RAID",               "RAID",               1,  1,       {}},
        {ID_ANNEX,              "ANNEX",              "ANNEX",              2,  2,       {}},
        {ID_ASSASSINATE,        "ASSASSINATE",        "ASSASSINATE",        2,  UNKNOWN, {}},
        {ID_PLUNDER_2,          "PLUNDER",            "PLUNDER",            2,  2,       {resource(5)}},
        {ID_RAID_2,             "RAID",               "RAID_2",             2,  2,       {}},
        {ID_SABOTAGE,           "SABOTAGE",           "SABOTAGE",           2,  UNKNOWN, {}},
        {ID_SPY,                "SPY",                "SPY",                2,  1,       {}},
        {ID_ARMED_INTERVENTION, "ARMED_INTERVENTION", "ARMED_INTERVENTION", 3,  2,       {}},
        {ID_PLUNDER_3,          "PLUNDER",            "PLUNDER",            3,  2,       {resource(8)}},
        {ID_RAID_3,             "RAID",               "RAID_3",             3,  3,       {}},
    };
    // clang-format on
    for (const Row& row : rows) {
        CardEntry& card = add(cards, row.id, TYPE_AGGRESSION, row.era, row.name, row.description);
        card.militaryActions = row.militaryActions;
        card.bonuses = row.plunder;
    }
}

void CardTable::addWars(Cards& cards) {
    struct Row {
        int id;
        const char* name;
        const char* description;
        int era, militaryActions;
    };
    // clang-format off
    const Row rows[] = {
        // card                  name                   description            era actions
        {ID_WAR_OVER_CULTURE,    "WAR_OVER_CULTURE",    "WAR_OVER_CULTURE",    2,  3},
        {ID_WAR_OVER_RESOURCES,  "WAR_OVER_RESOURCES",  "WAR_OVER_RESOURCES",  2,  2},
        {ID_WAR_OVER_TECHNOLOGY, "WAR_OVER_TECHNOLOGY", "WAR_OVER_TECHNOLOGY", 2,  2},
        {ID_WAR_OVER_TERRITORY,  "TERRITORY",           "WAR_OVER_TERRITORY",  2,  3},
        {ID_WAR_OVER_CULTURE_3,  "WAR_OVER_CULTURE",    "WAR_OVER_CULTURE",    3,  3},
        {ID_HOLY_WAR,            "HOLY_WAR",            "HOLY_WAR",            3,  3},
    };
    // clang-format on
    for (const Row& row : rows)
        add(cards, row.id, TYPE_WAR, row.era, row.name, row.description).militaryActions =
            row.militaryActions;
}

void CardTable::addPacts(Cards& cards) {
    /// Whether the two partners play different roles.
    enum Partners { ALIKE, A_AND_B };
    struct Row {
        int id;
        const char* text;
        Partners partners;
        int era;
    };
    // clang-format off
    const Row rows[] = {
        // card                             text                              partners  era
        {ID_OPEN_BORDER_AGREEMENT,          "OPEN_BORDER_AGREEMENT",          ALIKE,    1},
        {ID_TRADE_ROUTES_AGREEMENT,         "TRADE_ROUTES_AGREEMENT",         A_AND_B,  1},
        {ID_ACCEPTANCE_OF_SUPREMACY,        "ACCEPTANCE_OF_SUPREMACY",        A_AND_B,  2},
        {ID_INTERNATIONAL_TRADE_AGREEMENT,  "INTERNATIONAL_TRADE_AGREEMENT",  A_AND_B,  2},
        {ID_PROMISE_OF_MILITARY_PROTECTION, "PROMISE_OF_MILITARY_PROTECTION", A_AND_B,  2},
        {ID_SCIENTIFIC_COOPERATION,         "SCIENTIFIC_COOPERATION",         ALIKE,    2},
        {ID_INTERNATIONAL_TOURISM,          "INTERNATIONAL_TOURISM",          ALIKE,    3},
        {ID_LOSS_OF_SOVEREIGNTY,            "LOSS_OF_SOVEREIGNITY",           A_AND_B,  3},
        {ID_MILITARY_PACT,                  "MILITARY_PACT",                  ALIKE,    3},
        {ID_PEACE_TREATY,                   "PEACE_TREATY",                   ALIKE,    3},
    };
    // clang-format on
    for (const Row& row : rows)
        add(cards, row.id, TYPE_PACT, row.era, row.text, row.text).isPactWithAB = row.partners == A_AND_B;
}

void CardTable::addTactics(Cards& cards) {
    constexpr std::nullopt_t NONE = std::nullopt;
    struct Row {
        int id;
        const char* text;
        int era, strength;
        std::optional<int> outdatedStrength;
        int infantry, cavalry, cannons;
    };
    // clang-format off
    const Row rows[] = {
        // card               text                era strength outdated infantry cavalry cannons
        {ID_FIGHTING_BAND,    "FIGHTING_BAND",    1,  1,       NONE,    2,       0,      0},
        {ID_HEAVY_CAVALRY,    "HEAVY_CAVALRY",    1,  4,       NONE,    0,       3,      0},
        {ID_LEGION,           "LEGION",           1,  2,       NONE,    3,       0,      0},
        {ID_LIGHT_CAVALRY,    "LIGHT_CAVALRY",    1,  2,       NONE,    0,       2,      0},
        {ID_MEDIEVAL_ARMY,    "MEDIEVAL_ARMY",    1,  2,       NONE,    1,       1,      0},
        {ID_PHALANX,          "PHALANX",          1,  3,       NONE,    2,       1,      0},
        {ID_CLASSIC_ARMY,     "CLASSIC_ARMY",     2,  9,       5,       2,       2,      0},
        {ID_CONQUISTADORS,    "CONQUISTADORS",    2,  5,       3,       1,       2,      0},
        {ID_DEFENSIVE_ARMY,   "DEFENSIVE_ARMY",   2,  6,       3,       2,       0,      1},
        {ID_FORTIFICATIONS,   "FORTIFICATIONS",   2,  4,       NONE,    0,       0,      2},
        {ID_MOBILE_ARTILLERY, "MOBILE_ARTILLERY", 2,  5,       NONE,    0,       1,      1},
        {ID_IMPERIAL_ARMY,    "IMPERIAL_ARMY",    2,  8,       4,       1,       1,      1},
        {ID_ENTRENCHMENTS,    "ENTRENCHMENTS",    3,  9,       5,       1,       0,      2},
        {ID_MECHANIZED_ARMY,  "MECHANIZED_ARMY",  3,  10,      5,       0,       1,      2},
        {ID_MODERN_ARMY,      "MODERN_ARMY",      3,  13,      7,       2,       1,      1},
        {ID_SHOCK_TROOPS,     "SHOCK_TROOPS",     3,  11,      6,       1,       3,      0},
    };
    // clang-format on
    for (const Row& row : rows) {
        CardEntry& card = add(cards, row.id, TYPE_TACTIC, row.era, row.text);
        card.strength = row.strength;
        card.outdatedStrength = row.outdatedStrength;
        card.units = {
            {TYPE_INFANTRY, row.infantry}, {TYPE_CAVALRY, row.cavalry}, {TYPE_CANNONS, row.cannons}};
        std::erase_if(card.units, [](const auto& unit) { return unit.second == 0; });
    }
}

} // namespace zelvane::civ
