// What hand, card row and overview have in common: small cards in rows, under a finger, and with their names.
#pragma once

#include "view/kit/Pieces.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

class Card;
class SpriteCard;

/// In design units. A small card's position is the lower left corner of this box.
inline constexpr engine::Size SMALL_CARD{104, 143};

// Making them
/// With its name or its picture, as the player has chosen.
SpriteCard* createSmallCard(Card* card);
/// Side by side from the place on, each above the one before. They overlap as far as they must to fit into
/// `width` design units.
std::vector<SpriteCard*> addCardRow(engine::Node& parent, const std::vector<Card*>& cards, float width,
                                    const Place& first);
/// The distance from one card of such a row to the next.
float getCardStep(int count, float width);

/// The sign on a chosen card: a green tick, or a red cross on one that is to go.
enum class ChoiceMark { Tick, Cross };
engine::Node* addChoiceMark(engine::Node& parent, ChoiceMark mark, const Place& place);

// Touching them
/// Whether the finger has moved too far for a tap.
bool isDrag(const engine::Touch& touch);
bool isOnCard(const SpriteCard& card, engine::Point worldPoint);
/// The uppermost of the small cards that lie in `parent`, at any depth, under the point; null for none.
SpriteCard* findCardAt(const engine::Node& parent, engine::Point worldPoint);

// Names or pictures: one setting for all small cards, which is stored
bool areCardNamesShown();
void setCardNamesShown(bool shown);
/// Lets all small cards in the node, at any depth, and the button that switches them follow the setting.
void refreshCardNames(engine::Node& parent);
/// The button that turns the setting over. The cards in `owner` follow at once, then `switched` runs.
engine::Node* createCardNamesButton(engine::Node& owner, std::function<void()> switched);

} // namespace zelvane::civ
