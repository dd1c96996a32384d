// What the computer players want from the card row in each era.
#pragma once

#include "game/ai/Situation.h"

namespace zelvane::civ {

class Card;
class Modifier;

/// The wish for one card of the card row. Most rules ask what the card costs there: cheap places are used
/// freely, dear ones only for urgent cards or by players with many civil actions. A factor of 0 means that
/// the card isn't wanted now.
class CardRowPlan {
public:
    CardRowPlan(const Modifier& modifier, const Card& card, int takeCost);

    /// By the plan of era 0 to 3 (CardRowPlanEarly.cpp, CardRowPlanLate.cpp).
    float getFactor(int planEra) const;

private:
    float getFactorInEra0() const;
    float getFactorInEra1() const;
    float getFactorInEra2() const;
    float getFactorInEra3() const;

    const Modifier& modifier;
    const Situation& situation;
    const Card& card;
    const int takeCost;
};

} // namespace zelvane::civ
