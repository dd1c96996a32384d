// The places of a hand of cards on the screen.
#pragma once

#include "engine/Geometry.h"

#include <map>
#include <optional>

namespace zelvane::civ {

class Card;

/// Cards by their place, as a `Hand` of the match keeps them. There may be gaps.
using PlacedCards = std::map<int, Card*>;

/// One row of places, numbered from the left, in design units. The places touch each other while there is
/// room; in a full hand they overlap, so that one of them is always free.
class HandGrid {
public:
    HandGrid(float width, const PlacedCards& cards);

    /// The lower left corner of the card at a place.
    engine::Point getCorner(int place) const { return {float(place) * step, 0}; }

    /// The cards after one of them was dropped with its middle at a point: it takes the place there, and its
    /// neighbours make room, those to the right if the point lies in the left half of the place. Nothing for
    /// a point outside the row.
    std::optional<PlacedCards> drop(PlacedCards cards, Card* dropped, engine::Point middle) const;

private:
    /// Frees a place by pushing cards towards the next gap; false if there is none in that direction.
    bool push(PlacedCards& cards, int place, int direction) const;

    int places;
    float step;
};

} // namespace zelvane::civ
