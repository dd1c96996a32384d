// Wonders: built in stages, each for its own price.
#include "game/component/CardTable.h"

namespace zelvane::civ {

void CardTable::addWonders(Cards& cards) {
    struct Row {
        int id;
        const char* text;
        bool isDescribed;
        int era;
        std::vector<int> stages;
        Stats bonuses;
    };
    // clang-format off
    const Row rows[] = {
        // card                        text                                    era stages           bonuses
        {ID_COLOSSUS,                  "COLOSSUS",                  PLAIN,     0,  {3, 3},          {culture(1), attack(1), navigation(1)}},
        {ID_HANGING_GARDENS,           "HANGING_GARDENS",           PLAIN,     0,  {2, 2, 2},       {culture(1), happy(2)}},
        {ID_LIBRARY_OF_ALEXANDRIA,     "LIBRARY_OF_ALEXANDRIA",     DESCRIBED, 0,  {1, 2, 2, 1},    {culture(1), science(1)}},
        {ID_PYRAMIDS,                  "PYRAMIDS",                  PLAIN,     0,  {3, 2, 1},       {civilActions(1)}},
        {ID_GREAT_WALL,                "GREAT_WALL",                DESCRIBED, 1,  {2, 2, 3, 2},    {culture(1), happy(1), attack(UNKNOWN)}},
        {ID_ST_PETERS_BASILICA,        "ST_PETERS_BASILICA",        DESCRIBED, 1,  {4, 4},          {culture(2)}},
        {ID_TAJ_MAHAL,                 "TAJ_MAHAL",                 PLAIN,     1,  {2, 4, 2},       {culture(3)}},
        {ID_UNIVERSITAS_CAROLINA,      "UNIVERSITAS_CAROLINA",      PLAIN,     1,  {3, 3, 3},       {culture(1), science(2)}},
        {ID_EIFFEL_TOWER,              "EIFFEL_TOWER",              PLAIN,     2,  {3, 7, 3},       {culture(4), happy(1)}},
        {ID_KREMLIN,                   "KREMLIN",                   PLAIN,     2,  {4, 4, 4},       {civilActions(1), militaryActions(1), culture(3), unhappy(2)}},
        {ID_OCEAN_LINER_SERVICE,       "OCEAN_LINEAR_SERVICE",      DESCRIBED, 2,  {3, 2, 2, 2, 3}, {}},
        {ID_TRANSCONTINENTAL_RAILROAD, "TRANSCONTINENTAL_RAILROAD", DESCRIBED, 2,  {3, 4, 5},       {attack(5)}},
        {ID_FAST_FOOD_CHAINS,          "FAST_FOOD_CHAINS",          DESCRIBED, 3,  {4, 4, 4, 4},    {}},
        {ID_FIRST_SPACE_FLIGHT,        "FIRST_SPACE_FLIGHT",        DESCRIBED, 3,  {3, 4, 9},       {}},
        {ID_HOLLYWOOD,                 "HOLLYWOOD",                 DESCRIBED, 3,  {5, 6, 5},       {}},
        {ID_INTERNET,                  "INTERNET",                  DESCRIBED, 3,  {2, 3, 4, 3, 2}, {}},
    };
    // clang-format on
    for (const Row& row : rows) {
        CardEntry& card = add(cards, row.id, TYPE_WONDER, row.era, row.text, row.isDescribed ? row.text : "");
        card.stages = row.stages;
        card.bonuses = row.bonuses;
    }
}

} // namespace zelvane::civ
