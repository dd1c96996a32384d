// Cards that are played once for a gain or a discount.
#pragma once

#include "game/component/Card.h"
#include "game/component/CardConfig.h"

namespace zelvane::civ {

/// Tells its amount; what becomes of it is up to the rules.
class ActionCard : public Card {
public:
    using Card::Card;

    /// The `Stat` that the amount is counted in; -1 for a card without an amount.
    int getStatId() const;
    /// The gain or discount; 0 for the cards whose amount depends on the number of players.
    int getStatAmount() const;
    /// The amount for each place behind the first of those cards; 0 for all others.
    int getStatAmount(const CardConfig& config) const;
};

} // namespace zelvane::civ
