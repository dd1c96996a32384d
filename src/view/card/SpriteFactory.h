// Makes small cards.
#pragma once

#include "view/card/SpriteCard.h"

namespace zelvane::civ {

/// Knows how each kind of card is laid out in small, and fills the layout in.
class SpriteFactory {
public:
    /// The small card, not yet in a parent; null if nothing is known of how such a card looks.
    static SpriteCard* createCard(Card* card);
};

} // namespace zelvane::civ
