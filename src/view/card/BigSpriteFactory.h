// Makes large cards.
#pragma once

#include "game/component/CardConfig.h"
#include "view/card/BigSpriteCard.h"

namespace zelvane::civ {

/// Knows how each kind of card is laid out in full size, and fills the layout in.
class BigSpriteFactory {
public:
    /// Shows no stages of a wonder as built, and a question mark where the number of players counts.
    static BigSpriteCard* createCard(Card* card);
    static BigSpriteCard* createCard(Card* card, const CardConfig& config);
};

} // namespace zelvane::civ
