// Leaders. What they do beyond their bonuses is up to the rules.
#include "game/component/CardTable.h"

namespace zelvane::civ {

void CardTable::addLeaders(Cards& cards) {
    struct Row {
        int id;
        const char* text;
        int era;
        Stats bonuses;
    };
    // clang-format off
    const Row rows[] = {
        // card        text         era bonuses
        {ID_LEADER_01, "LEADER_01", 0,  {attack(UNKNOWN)}},
        {ID_LEADER_02, "LEADER_02", 0,  {}},
        {ID_LEADER_03, "LEADER_03", 0,  {civilActions(1), militaryActions(-1)}},
        {ID_LEADER_04, "LEADER_04", 0,  {culture(UNKNOWN)}},
        {ID_LEADER_05, "LEADER_05", 0,  {militaryActions(1), attack(1)}},
        {ID_LEADER_06, "LEADER_06", 0,  {}},
        {ID_LEADER_07, "LEADER_07", 1,  {}},
        {ID_LEADER_08, "LEADER_08", 1,  {}},
        {ID_LEADER_09, "LEADER_09", 1,  {culture(UNKNOWN), attack(UNKNOWN)}},
        {ID_LEADER_10, "LEADER_10", 1,  {attack(UNKNOWN)}},
        {ID_LEADER_11, "LEADER_11", 1,  {science(UNKNOWN)}},
        {ID_LEADER_12, "LEADER_12", 1,  {culture(UNKNOWN)}},
        {ID_LEADER_13, "LEADER_13", 2,  {science(UNKNOWN)}},
        {ID_LEADER_14, "LEADER_14", 2,  {culture(UNKNOWN)}},
        {ID_LEADER_15, "LEADER_15", 2,  {culture(UNKNOWN)}},
        {ID_LEADER_17, "LEADER_17", 2,  {militaryActions(1), attack(UNKNOWN)}},
        {ID_LEADER_18, "LEADER_18", 2,  {culture(UNKNOWN)}},
        {ID_LEADER_19, "LEADER_19", 3,  {science(UNKNOWN)}},
        {ID_LEADER_20, "LEADER_20", 3,  {}},
        {ID_LEADER_21, "LEADER_21", 3,  {culture(UNKNOWN), happy(2)}},
        {ID_LEADER_22, "LEADER_22", 3,  {culture(2)}},
        {ID_LEADER_23, "LEADER_23", 3,  {culture(UNKNOWN), science(UNKNOWN)}},
        {ID_LEADER_24, "LEADER_24", 3,  {}},
        {ID_LEADER_16, "LEADER_16", 2,  {militaryActions(1)}},
    };
    // clang-format on
    for (const Row& row : rows)
        add(cards, row.id, TYPE_LEADER, row.era, row.text, row.text).bonuses = row.bonuses;
}

} // namespace zelvane::civ
