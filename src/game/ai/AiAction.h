// One move that a computer player could make now.
#pragma once

#include "game/journal/AiActionType.h"

namespace zelvane::civ {

class Card;

/// A candidate of the planner: what to do, and what that is worth. Only the numbers that its kind needs are
/// filled in.
struct AiAction {
    AiActionType actionType;
    /// The card to take, to play, to build on or to destroy; null for a new worker.
    Card* card = nullptr;

    /// Civil actions for a card of the card row.
    int takeCost = 0;
    /// Wonder stages to build at once.
    int stages = 0;
    /// The era to upgrade to, from that of the card.
    int toEra = 0;
    /// The seat to attack, or to which a pact is offered.
    int victimPos = -1;

    /// What such a move is worth in itself, and the factor that the present situation gives it.
    float profitStatic = 0;
    float profitDynamic = 0;

    float getScore() const { return profitStatic * profitDynamic; }
    /// Whether the other candidate does the same, whatever it is worth.
    bool isSameMove(const AiAction& other) const {
        return actionType == other.actionType && card == other.card && stages == other.stages &&
               toEra == other.toEra && victimPos == other.victimPos;
    }
};

} // namespace zelvane::civ
