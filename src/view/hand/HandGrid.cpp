#include "view/hand/HandGrid.h"

#include "view/card/SmallCards.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr int LEFT = -1;
constexpr int RIGHT = 1;

/// Enough for the last card, and one more unless there is a gap before it.
int countNeededPlaces(const PlacedCards& cards) {
    const int reach = cards.empty() ? 0 : cards.rbegin()->first + 1;
    return std::max(reach, int(cards.size()) + 1);
}

} // namespace

HandGrid::HandGrid(float width, const PlacedCards& cards)
    : places(std::max(int(width / SMALL_CARD.width), countNeededPlaces(cards))),
      step(getCardStep(places, width)) {}

std::optional<PlacedCards> HandGrid::drop(PlacedCards cards, Card* dropped, engine::Point middle) const {
    const int place = int(middle.x / step);
    if (middle.x < 0 || place >= places || middle.y < 0 || middle.y > SMALL_CARD.height)
        return std::nullopt;
    if (!std::erase_if(cards, [dropped](const auto& placed) { return placed.second == dropped; }))
        return std::nullopt;
    const int direction = middle.x - getCorner(place).x < step / 2 ? RIGHT : LEFT;
    // The place that the card came from is a gap on one of the two sides.
    if (!push(cards, place, direction))
        push(cards, place, -direction);
    cards[place] = dropped;
    return cards;
}

bool HandGrid::push(PlacedCards& cards, int place, int direction) const {
    int gap = place;
    while (cards.contains(gap))
        gap += direction;
    if (gap < 0 || gap >= places)
        return false;
    for (; gap != place; gap -= direction)
        cards[gap] = cards[gap - direction];
    return true;
}

} // namespace zelvane::civ
