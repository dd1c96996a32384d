/*
 * Works out where the cards of a hand lie in a row and how they are re-ordered by a drop. The
 * constructor settles the columns and their step once, and everything else is derived from these;
 * a drop returns a new map and leaves the grid as it is.
 */
#include "view/hand/HandGrid.h"

#include "view/card/SmallCards.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace zelvane::civ {

namespace {

constexpr int LEFT = -1;
constexpr int RIGHT = 1;

} // namespace

HandGrid::HandGrid(float width, PlacedCards placed)
    : cards(std::move(placed)), columns(int(width / SMALL_CARD.width)),
      isClosedUp(!cards.empty() && cards.rbegin()->first >= columns) {
    // isClosedUp was judged by the columns that fit side by side, before this raises them. With 5
    // fitting columns, cards at places 0, 1 and 7 close up into columns 0, 1 and 2.
    columns = std::max(columns, int(cards.size()));
    step = getCardStep(columns, width);
}

int HandGrid::getColumn(int place) const {
    return isClosedUp ? int(std::distance(cards.begin(), cards.lower_bound(place))) : place;
}

float HandGrid::getSeenWidth(int place) const {
    return getColumn(place) == columns - 1 ? SMALL_CARD.width : step;
}

std::optional<PlacedCards> HandGrid::drop(Card* dropped, engine::Point middle) const {
    // Nothing lies on the last card, so its column is as wide as that.
    const float end = float(columns - 1) * step + SMALL_CARD.width;
    if (!engine::Rect({}, {end, SMALL_CARD.height}).contains(middle))
        return std::nullopt;
    PlacedCards reordered;
    for (const auto& [place, card] : cards)
        if (card != dropped)
            reordered[getColumn(place)] = card;
    if (reordered.size() == cards.size())
        return std::nullopt;
    const int column = std::min(int(middle.x / step), columns - 1);
    const int direction = middle.x - float(column) * step < step / 2 ? RIGHT : LEFT;
    // The column that the card came from is a gap on one of the two sides.
    if (!push(reordered, column, direction))
        push(reordered, column, -direction);
    reordered[column] = dropped;
    return reordered;
}

bool HandGrid::push(PlacedCards& columnCards, int column, int direction) const {
    int gap = column;
    while (columnCards.contains(gap))
        gap += direction;
    if (gap < 0 || gap >= columns)
        return false;
    // Starts at the gap, so no card is overwritten before it has moved: with column 1 to free and
    // the gap at 3, card 2 goes to 3, then card 1 to 2.
    for (; gap != column; gap -= direction)
        columnCards[gap] = columnCards[gap - direction];
    return true;
}

} // namespace zelvane::civ
