// Who attacks whom, and with which card.
#pragma once

namespace zelvane::civ {

class Card;
class PendingAction;

/// An aggression or a war between two seats, whether it is planned, under way or over.
struct Fight {
    Card* card = nullptr;
    int attacker = 0;
    int defender = 0;

    static bool isFight(const PendingAction& action);
    static Fight of(const PendingAction& action);
    bool isWar() const;
};

} // namespace zelvane::civ
