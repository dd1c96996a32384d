// Makes the cards of a match.
#pragma once

#include "game/component/Card.h"

namespace zelvane::civ {

/// The one place that knows which class stands for which type of card.
class CardFactory {
public:
    /// A new card of the class that fits its type. The catalogue must know the card.
    static engine::RefPtr<Card> createCard(int instanceId);
    static engine::RefPtr<Card> createCard(int cardId, int copy);
};

} // namespace zelvane::civ
