// What the winner of a fight has gained and the loser has lost.
#pragma once

#include "engine/Node.h"

namespace zelvane::civ {

class PendingAction;

/// Lies behind the panel of the outcome, and slides out on the winner's side. Its owner puts it in the middle
/// of that panel.
class LootDrawer : public engine::Node {
public:
    /// Null when there is no loot, or none that fits the card.
    static LootDrawer* create(const PendingAction& fight);

    /// -1 for the left, 1 for the right.
    float getDirection() const { return direction; }
    void slideOut();
    void slideIn();

private:
    float direction = 1;
    engine::Node* drawer = nullptr;
};

} // namespace zelvane::civ
