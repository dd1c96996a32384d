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
        {ID_LEADER_CONQUEROR, "LEADER_01", 0,  {attack(UNKNOWN)}},
        {ID_LEADER_TEACHER, "LEADER_02", 0,  {}},
        {ID_LEADER_LAWGIVER, "LEADER_03", 0,  {civilActions(1), militaryActions(-1)}},
        {ID_LEADER_BARD, "LEADER_04", 0,  {culture(UNKNOWN)}},
        {ID_LEADER_GENERAL, "LEADER_05", 0,  {militaryActions(1), attack(1)}},
        {ID_LEADER_STEWARD, "LEADER_06", 0,  {}},
        {ID_LEADER_EXPLORER, "LEADER_07", 1,  {}},
        {ID_LEADER_MARSHAL, "LEADER_08", 1,  {}},
        {ID_LEADER_HORSELORD, "LEADER_09", 1,  {culture(UNKNOWN), attack(UNKNOWN)}},
        {ID_LEADER_DEFENDER, "LEADER_10", 1,  {attack(UNKNOWN)}},
        {ID_LEADER_INVENTOR, "LEADER_11", 1,  {science(UNKNOWN)}},
        {ID_LEADER_SCULPTOR, "LEADER_12", 1,  {culture(UNKNOWN)}},
        {ID_LEADER_ASTRONOMER, "LEADER_13", 2,  {science(UNKNOWN)}},
        {ID_LEADER_CAPTAIN, "LEADER_14", 2,  {culture(UNKNOWN)}},
        {ID_LEADER_COMPOSER, "LEADER_15", 2,  {culture(UNKNOWN)}},
        {ID_LEADER_STRATEGIST, "LEADER_17", 2,  {militaryActions(1), attack(UNKNOWN)}},
        {ID_LEADER_PLAYWRIGHT, "LEADER_18", 2,  {culture(UNKNOWN)}},
        {ID_LEADER_THEORIST, "LEADER_19", 3,  {science(UNKNOWN)}},
        {ID_LEADER_INDUSTRIALIST, "LEADER_20", 3,  {}},
        {ID_LEADER_SINGER, "LEADER_21", 3,  {culture(UNKNOWN), happy(2)}},
        {ID_LEADER_PACIFIST, "LEADER_22", 3,  {culture(2)}},
        {ID_LEADER_PROGRAMMER, "LEADER_23", 3,  {culture(UNKNOWN), science(UNKNOWN)}},
        {ID_LEADER_STATESMAN, "LEADER_24", 3,  {}},
        {ID_LEADER_REVOLUTIONARY, "LEADER_16", 2,  {militaryActions(1)}},
    };
    // clang-format on
    for (const Row& row : rows)
        add(cards, row.id, TYPE_LEADER, row.era, row.text, row.text).bonuses = row.bonuses;
}

} // namespace zelvane::civ
