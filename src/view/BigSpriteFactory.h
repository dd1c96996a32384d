// Makes large cards.
#pragma once

#include "game/component/CardConfig.h"
#include "view/BigSpriteCard.h"

namespace zelvane::civ {

class BigSpriteFactory {
public:
    /// Shows no stages of a wonder as built, and a question mark where the number of players counts.
    static BigSpriteCard* createCard(Card* card);
    static BigSpriteCard* createCard(Card* card, const CardConfig& config);
};

} // namespace zelvane::civ
