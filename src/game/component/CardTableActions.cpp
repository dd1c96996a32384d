// Action cards: played once for a gain or a discount of the given amount.
#include "game/component/CardTable.h"

namespace zelvane::civ {

// Appends one entry for each row through add(), which sets id, type, era and texts and returns the
// new entry, so that the amount can go into its bonuses at once. That reference must not be kept
// for later, as the next add() may move the entries. Costs and the other optional fields stay
// empty. The order of the rows shows only to those who walk getCards(); lookups go by id, so an id
// may stand in just one row.
void CardTable::addActions(Cards& cards) {
    struct Row {
        // How many copies exist is kept apart from this table: ID_FRUGALITY is listed with two in
        // CardTableCopies.cpp, while ID_FRUGALITY_1 is not listed and so exists once.
        int id;
        // Serves as the end of both the name key and the description key. Rows that share a text
        // are separate cards with their own ids and amounts: ENGINEERING_GENIUS gives 2, 3, 4 and
        // 5 resources in eras 0 to 3.
        const char* text;
        int era;
        // Usually a single stat, but WAVE_OF_NATIONALISM has three: 6 of the plain resource kind,
        // 3 of the kind for three players and 2 of the kind for four. They are stored side by side
        // because the table doesn't know the number of players; the choice is left to whoever
        // reads the bonuses. A later era doesn't always mean more: WORK_OF_ART goes 6, 5, 4, 3.
        Stats amount;
    };
    // clang-format off
    const Row rows[] = {
        // card                    text                     era amount
        {ID_ENGINEERING_GENIUS,    "ENGINEERING_GENIUS",    0,  {resource(2)}},
        {ID_FRUGALITY,             "FRUGALITY",             0,  {food(1)}},
        {ID_IDEAL_BUILDING_SITE,   "IDEAL_BUILDING_SITE",   0,  {resource(1)}},
        {ID_PATRIOTISM,            "PATRIOTISM",            0,  {resource(1)}},
        {ID_REVOLUTIONARY_IDEA,    "REVOLUTIONARY_IDEA",    0,  {science(1)}},
        {ID_RICH_LAND,             "RICH_LAND",             0,  {resource(1)}},
        {ID_WORK_OF_ART,           "WORK_OF_ART",           0,  {culture(6)}},
        {ID_BOUNTIFUL_HARVEST,     "BOUNTIFUL_HARVEST",     1,  {food(2)}},
        {ID_BREAKTHROUGH,          "BREAKTHROUGH",          1,  {science(2)}},
        {ID_EFFICIENT_UPGRADE,     "EFFICIENT_UPGRADE",     1,  {resource(2)}},
        {ID_ENGINEERING_GENIUS_1,  "ENGINEERING_GENIUS",    1,  {resource(3)}},
        {ID_FRUGALITY_1,           "FRUGALITY",             1,  {food(2)}},
        {ID_IDEAL_BUILDING_SITE_1, "IDEAL_BUILDING_SITE",   1,  {resource(2)}},
        {ID_MINERAL_DEPOSIT,       "MINERAL_DEPOSIT",       1,  {resource(2)}},
        {ID_PATRIOTISM_1,          "PATRIOTISM",            1,  {resource(2)}},
        {ID_REVOLUTIONARY_IDEA_1,  "REVOLUTIONARY_IDEA",    1,  {science(2)}},
        {ID_RICH_LAND_1,           "RICH_LAND",             1,  {resource(2)}},
        {ID_WORK_OF_ART_1,         "WORK_OF_ART",           1,  {culture(5)}},
        {ID_BOUNTIFUL_HARVEST_2,   "BOUNTIFUL_HARVEST",     2,  {food(3)}},
        {ID_BREAKTHROUGH_2,        "BREAKTHROUGH",          2,  {science(4)}},
        {ID_EFFICIENT_UPGRADE_2,   "EFFICIENT_UPGRADE",     2,  {resource(3)}},
        {ID_ENGINEERING_GENIUS_2,  "ENGINEERING_GENIUS",    2,  {resource(4)}},
        {ID_FRUGALITY_2,           "FRUGALITY",             2,  {food(3)}},
        {ID_IDEAL_BUILDING_SITE_2, "IDEAL_BUILDING_SITE",   2,  {resource(3)}},
        {ID_MINERAL_DEPOSIT_2,     "MINERAL_DEPOSIT",       2,  {resource(3)}},
        {ID_PATRIOTISM_2,          "PATRIOTISM",            2,  {resource(3)}},
        {ID_REVOLUTIONARY_IDEA_2,  "REVOLUTIONARY_IDEA",    2,  {science(4)}},
        {ID_RICH_LAND_2,           "RICH_LAND",             2,  {resource(3)}},
        {ID_WAVE_OF_NATIONALISM,   "WAVE_OF_NATIONALISM",   2,  {resource(6), resourceWithThreePlayers(3), resourceWithFourPlayers(2)}},
        {ID_WORK_OF_ART_2,         "WORK_OF_ART",           2,  {culture(4)}},
        {ID_BOUNTIFUL_HARVEST_3,   "BOUNTIFUL_HARVEST",     3,  {food(4)}},
        {ID_EFFICIENT_UPGRADE_3,   "EFFICIENT_UPGRADE",     3,  {resource(4)}},
        {ID_ENDOWMENT_OF_THE_ARTS, "ENDOWMENT_OF_THE_ARTS", 3,  {culture(6), cultureWithThreePlayers(3), cultureWithFourPlayers(2)}},
        {ID_ENGINEERING_GENIUS_3,  "ENGINEERING_GENIUS",    3,  {resource(5)}},
        {ID_IDEAL_BUILDING_SITE_3, "IDEAL_BUILDING_SITE",   3,  {resource(4)}},
        {ID_MILITARY_BUILD_UP,     "MILITARY_BUILD_UP",     3,  {resource(8), resourceWithThreePlayers(5), resourceWithFourPlayers(3)}},
        {ID_MINERAL_DEPOSIT_3,     "MINERAL_DEPOSIT",       3,  {resource(4)}},
        {ID_PATRIOTISM_3,          "PATRIOTISM",            3,  {resource(4)}},
        {ID_REVOLUTIONARY_IDEA_3,  "REVOLUTIONARY_IDEA",    3,  {science(6)}},
        {ID_WORK_OF_ART_3,         "WORK_OF_ART",           3,  {culture(3)}},
    };
    // clang-format on
    for (const Row& row : rows)
        add(cards, row.id, TYPE_ACTION, row.era, row.text, row.text).bonuses = row.amount;
}

} // namespace zelvane::civ
