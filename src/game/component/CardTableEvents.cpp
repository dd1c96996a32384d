// Events. The rules know what each of them does.
#include "game/component/CardTable.h"

namespace zelvane::civ {

// Appends one entry for each row, with just an id, an era and two texts. The reference that add()
// returns is dropped because an event has no figures to fill in: costs stay unset and bonuses stay
// as they are by default. Code that needs an event's effect therefore can't read it from the entry
// and has to tell events apart by their id. A new event needs a row here for its texts and its
// era, and its effect has to be written into the rules as well.
void CardTable::addEvents(Cards& cards) {
    struct Row {
        // Must be unique in the whole catalogue, not just among events, since all groups share one
        // index by id. ID_NO_EVENT has a row like the others, so looking it up gives a real entry
        // with a name, not null. No event is listed in CardTableCopies.cpp, which means one copy
        // of each, whatever the number of players.
        int id;
        // Passed to add() twice, as the end of the name key and of the description key. It has to
        // match the keys of the language data letter by letter and is not derived from the name of
        // the id, so renaming an id constant leaves the texts as they were, while changing this
        // string asks for other texts.
        const char* text;
        // Runs from 0 to 3. The rows are grouped by it for the reader only; each entry takes its
        // era from its own row, not from its place in the table.
        int era;
    };
    // clang-format off
    const Row rows[] = {
        // card                          text                           era
        {ID_NO_EVENT,                    "NO_EVENT",                    0},
        {ID_DEVELOPMENT_OF_AGRICULTURE,  "DEVELOPMENT_OF_AGRICULTURE",  0},
        {ID_DEVELOPMENT_OF_CRAFTS,       "DEVELOPMENT_OF_CRAFT",        0},
        {ID_DEVELOPMENT_OF_MARKETS,      "DEVELOPMENT_OF_MARKETS",      0},
        {ID_DEVELOPMENT_OF_POLITICS,     "DEVELOPMENT_OF_POLITICS",     0},
        {ID_DEVELOPMENT_OF_RELIGION,     "DEVELOPMENT_OF_RELIGION",     0},
        {ID_DEVELOPMENT_OF_SCIENCE,      "DEVELOPMENT_OF_SCIENCE",      0},
        {ID_DEVELOPMENT_OF_SETTLEMENT,   "DEVELOPMENT_OF_SETTLEMENT",   0},
        {ID_DEVELOPMENT_OF_TRADE_ROUTES, "DEVELOPMENT_OF_TRADE_ROUTES", 0},
        {ID_DEVELOPMENT_OF_WARFARE,      "DEVELOPMENT_OF_WARFARE",      0},
        {ID_BARBARIANS,                  "BARBARIANS",                  1},
        {ID_BORDER_CONFLICT,             "BORDER_CONFLICT",             1},
        {ID_CRUSADES,                    "CRUSADES",                    1},
        {ID_CULTURAL_INFLUENCE,          "CULTURAL_INFLUENCE",          1},
        {ID_FORAY,                       "FORAY",                       1},
        {ID_GOOD_HARVEST,                "GOOD_HARVEST",                1},
        {ID_IMMIGRATION,                 "IMMIGRATION",                 1},
        {ID_NEW_DEPOSITS,                "NEW_DEPOSITS",                1},
        {ID_PESTILENCE,                  "PESTILENCE",                  1},
        {ID_RAIDERS,                     "RAIDERS",                     1},
        {ID_RATS,                        "RATS",                        1},
        {ID_REBELLION,                   "REBELION",                    1},
        {ID_REIGN_OF_TERROR,             "REIGN_OF_TERROR",             1},
        {ID_SCIENTIFIC_BREAKTHROUGH,     "SCIENTIFIC_BREAKTHROUGH",     1},
        {ID_UNCERTAIN_BORDERS,           "UNCERTAIN_BORDERS",           1},
        {ID_CIVIL_UNREST,                "CIVIL_UNREST",                2},
        {ID_COLD_WAR,                    "COLD_WAR",                    2},
        {ID_CRIME_WAVE,                  "CRIME_WAVE",                  2},
        {ID_ECONOMIC_PROGRESS,           "ECONOMIC_PROGRESS",           2},
        {ID_EMIGRATION,                  "EMIGRATION",                  2},
        {ID_ICONOCLASM,                  "ICONOCLASM",                  2},
        {ID_INDEPENDENCE_DECLARATION,    "INDEPENDENCE_DECLARATION",    2},
        {ID_INTERNATIONAL_AGREEMENT,     "INTERNATIONAL_AGREEMENT",     2},
        {ID_NATIONAL_PRIDE,              "NATIONAL_PRIDE",              2},
        {ID_POPULARIZATION_OF_SCIENCE,   "POPULARIZATION_OF_SCIENCE",   2},
        {ID_RAVAGES_OF_TIME,             "RAVAGES_OF_TIME",             2},
        {ID_REFUGEES,                    "REFUGEES",                    2},
        {ID_TERRORISM,                   "TERRORISM",                   2},
        {ID_IMPACT_OF_AGRICULTURE,       "IMPACT_OF_AGRICULTURE",       3},
        {ID_IMPACT_OF_ARCHITECTURE,      "IMPACT_OF_ARCHITECTURE",      3},
        {ID_IMPACT_OF_COLONIES,          "IMPACT_OF_COLONIES",          3},
        {ID_IMPACT_OF_COMPETITION,       "IMPACT_OF_COMPETITION",       3},
        {ID_IMPACT_OF_GOVERNMENT,        "IMPACT_OF_GOVERNMENT",        3},
        {ID_IMPACT_OF_HAPPINESS,         "IMPACT_OF_HAPPINES",          3},
        {ID_IMPACT_OF_INDUSTRY,          "IMPACT_OF_INDUSTRY",          3},
        {ID_IMPACT_OF_POPULATION,        "IMPACT_OF_POPULATION",        3},
        {ID_IMPACT_OF_PROGRESS,          "IMPACT_OF_PROGRESS",          3},
        {ID_IMPACT_OF_SCIENCE,           "IMPACT_OF_SCIENCE",           3},
        {ID_IMPACT_OF_STRENGTH,          "IMPACT_OF_STRENGTH",          3},
        {ID_IMPACT_OF_TECHNOLOGY,        "IMPACT_OF_TECHNOLOGY",        3},
        {ID_IMPACT_OF_WONDERS,           "IMPACT_OF_WONDERS",           3},
    };
    // clang-format on
    for (const Row& row : rows)
        add(cards, row.id, TYPE_EVENT, row.era, row.text, row.text);
}

} // namespace zelvane::civ
