/*
 * Appends one entry with its basic fields and translated texts, leaving the figures to the
 * function that holds the row.
 */
#include "game/component/CardTable.h"

#include "framework/Language.h"

namespace zelvane::civ {

CardEntry& CardTable::add(Cards& cards, int id, int type, int era, const std::string& name,
                          const std::string& description) {
    CardEntry& card = cards.emplace_back();
    card.id = id;
    card.type = type;
    card.era = era;
    card.name = __("CARD_NAME_" + name);
    if (!description.empty())
        card.description = __("CARD_DESCRIPTION_" + description);
    // Valid only until the next add(), because the growing vector may move its entries.
    return card;
}

} // namespace zelvane::civ
