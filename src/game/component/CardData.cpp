/*
 * Fills the catalogue group by group, then builds an index so that a card is found by its id
 * without a search. It also works out which technology card stands for a building or unit type in
 * an era, by arithmetic on ids that follow one another era by era.
 */
#include "game/component/CardData.h"

#include "game/component/CardTable.h"

#include <algorithm>

namespace zelvane::civ {

CardData::CardData() {
    CardTable::addBuildings(cards);
    CardTable::addUnits(cards);
    CardTable::addWonders(cards);
    CardTable::addLeaders(cards);
    CardTable::addGovernments(cards);
    CardTable::addCivicTechnologies(cards);
    CardTable::addActions(cards);
    CardTable::addColonies(cards);
    CardTable::addEvents(cards);
    CardTable::addDefenses(cards);
    CardTable::addAggressions(cards);
    CardTable::addWars(cards);
    CardTable::addPacts(cards);
    CardTable::addTactics(cards);

    // The index can only be built once the last group is in: a growing vector may move its
    // entries, which would leave these pointers dangling. Ids without a card keep a null pointer.
    cardsById.resize(std::ranges::max(cards, {}, &CardEntry::id).id + 1);
    for (const CardEntry& card : cards)
        cardsById[card.id] = &card;
}

// Each base id belongs to the first era of its type, so an arena in era 2 gives
// ID_BREAD_AND_CIRCUSES + 1. The caller must not ask for an era before that first one, since the
// sum would then name a card of another kind.
int CardData::generateBuildingCardId(int type, int era) {
    era = std::min(era, CardConstants::LAST_ERA);
    switch (type) {
    case CardConstants::TYPE_FARM:
        return CardConstants::ID_AGRICULTURE + era;
    case CardConstants::TYPE_MINE:
        return CardConstants::ID_BRONZE + era;
    case CardConstants::TYPE_ARENA: // from era 1 on
        return CardConstants::ID_BREAD_AND_CIRCUSES + era - 1;
    case CardConstants::TYPE_LAB:
        return CardConstants::ID_PHILOSOPHY + era;
    case CardConstants::TYPE_LIBRARY: // from era 1 on
        return CardConstants::ID_PRINTING_PRESS + era - 1;
    case CardConstants::TYPE_RELIGION: // none in era 3
        // Era 3 falls back to the card of era 2.
        return CardConstants::ID_RELIGION + std::min(era, 2);
    case CardConstants::TYPE_THEATER: // from era 1 on
        return CardConstants::ID_DRAMA + era - 1;
    case CardConstants::TYPE_INFANTRY:
        return CardConstants::ID_WARRIOR + era;
    case CardConstants::TYPE_CAVALRY: // from era 1 on
        return CardConstants::ID_KNIGHTS + era - 1;
    case CardConstants::TYPE_CANNONS: // from era 2 on
        return CardConstants::ID_CANNON + era - 2;
    case CardConstants::TYPE_PLANES: // only in era 3
        return CardConstants::ID_AIR_FORCE;
    default:
        return type - 1;
    }
}

} // namespace zelvane::civ
