/*
 * Gives the cards places from 0 on in the order of the list and shows them before choosing starts,
 * which needs their slots to exist.
 */
#include "view/hand/CustomHandSprite.h"

namespace zelvane::civ {

CustomHandSprite* CustomHandSprite::create(Screens& screens, float width, const std::vector<Card*>& cards,
                                           CardChoice choice) {
    PlacedCards placed;
    for (Card* card : cards)
        placed.emplace(int(placed.size()), card);
    auto* hand = engine::createNode<CustomHandSprite>(screens, width);
    hand->showCards(placed, AT_ONCE);
    hand->startChoosing(std::move(choice));
    return hand;
}

} // namespace zelvane::civ
