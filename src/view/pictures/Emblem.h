// The picture that stands for a card where the card itself would be too large.
#pragma once

namespace engine {
class Node;
}

namespace zelvane::civ {

class Card;

/// The portrait of a leader, the sign of a government, civic, pact or war, the round icon of a building, unit
/// or wonder. Null for the cards that have none.
engine::Node* createEmblem(const Card& card);

} // namespace zelvane::civ
