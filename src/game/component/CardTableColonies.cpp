// Colonies: bonuses for as long as they are held, and a gain when they are taken.
#include "game/component/CardTable.h"

namespace zelvane::civ {

// Each text stands in two rows, one for era 1 and one for era 2, and the two are separate cards
// with their own ids. DEVELOPED_TERRITORY, for example, gives 1 population bonus, 1 storage bonus
// and once 3 science in era 1, but 2, 2 and 5 in era 2.
void CardTable::addColonies(Cards& cards) {
    struct Row {
        int id;
        const char* text;
        int era;
        // Kept apart because the first set counts while the colony is held and the second is paid
        // out once; a stat put in the wrong set would change from a single gain to a lasting one,
        // or the reverse.
        Stats bonuses, oneTimeBonuses;
    };
    // clang-format off
    const Row rows[] = {
        // card                    text                   era bonuses                                once
        {ID_DEVELOPED_TERRITORY,   "DEVELOPED_TERRITORY", 1,  {populationBonus(1), storageBonus(1)}, {science(3)}},
        {ID_FERTILE_TERRITORY,     "FERTILE_TERRITORY",   1,  {populationBonus(3)},                  {food(3)}},
        {ID_HISTORIC_TERRITORY,    "HISTORIC_TERRITORY",  1,  {happy(1)},                            {culture(6)}},
        {ID_INHABITED_TERRITORY,   "INHABITED_TERRITORY", 1,  {populationBonus(2)},                  {freeWorkers(1)}},
        {ID_STRATEGIC_TERRITORY,   "STRATEGIC_TERRITORY", 1,  {attack(2)},                           {militaryCards(3)}},
        {ID_WEALTHY_TERRITORY,     "WEALTHY_TERRITORY",   1,  {storageBonus(2)},                     {resource(5)}},
        {ID_DEVELOPED_TERRITORY_2, "DEVELOPED_TERRITORY", 2,  {populationBonus(2), storageBonus(2)}, {science(5)}},
        {ID_FERTILE_TERRITORY_2,   "FERTILE_TERRITORY",   2,  {populationBonus(4)},                  {food(5)}},
        {ID_HISTORIC_TERRITORY_2,  "HISTORIC_TERRITORY",  2,  {happy(2)},                            {culture(11)}},
        {ID_INHABITED_TERRITORY_2, "INHABITED_TERRITORY", 2,  {populationBonus(3)},                  {freeWorkers(2)}},
        {ID_STRATEGIC_TERRITORY_2, "STRATEGIC_TERRITORY", 2,  {attack(4)},                           {militaryCards(5)}},
        {ID_WEALTHY_TERRITORY_2,   "WEALTHY_TERRITORY",   2,  {storageBonus(3)},                     {resource(8)}},
    };
    // clang-format on
    for (const Row& row : rows) {
        // The reference is used up before the next round, whose add() may move the entries.
        CardEntry& card = add(cards, row.id, TYPE_COLONY, row.era, row.text, row.text);
        card.bonuses = row.bonuses;
        card.oneTimeBonuses = row.oneTimeBonuses;
    }
}

} // namespace zelvane::civ
