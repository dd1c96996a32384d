// Makes small cards.
#pragma once

#include "view/SpriteCard.h"

namespace zelvane::civ {

class SpriteFactory {
public:
    /// The small card, not yet in a parent; null if nothing is known of how such a card looks.
    static SpriteCard* createCard(Card* card);
};

} // namespace zelvane::civ
