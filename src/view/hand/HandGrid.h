// The places of a hand of cards on the screen.
#pragma once

#include "engine/Geometry.h"

#include <map>
#include <optional>

namespace zelvane::civ {

class Card;

/// Cards by their place, as a `Hand` of the match keeps them. There may be gaps.
using PlacedCards = std::map<int, Card*>;

/// One row of columns, numbered from the left, in design units. While the cards fit side by side each lies in
/// the column of its place, and gaps stay as the player has left them. More cards close up and overlap, only
/// as far as they must.
class HandGrid {
public:
    HandGrid(float width, PlacedCards cards);

    /// The lower left corner of the card at a place.
    engine::Point getCorner(int place) const { return {float(getColumn(place)) * step, 0}; }
    /// Of the card at a place, up to its right neighbour.
    float getSeenWidth(int place) const;

    /// The cards after one of them was dropped with its middle at a point: it takes the column there, and its
    /// neighbours make room, those to the right if the point lies in the left half of the column. Nothing for
    /// a point outside the row.
    std::optional<PlacedCards> drop(Card* dropped, engine::Point middle) const;

private:
    int getColumn(int place) const;
    /// Frees a column by pushing cards towards the next gap; false if there is none in that direction.
    bool push(PlacedCards& columnCards, int column, int direction) const;

    PlacedCards cards;
    int columns;
    bool isClosedUp;
    float step;
};

} // namespace zelvane::civ
