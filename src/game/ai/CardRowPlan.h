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

    /// By the plan of era 0 to 3. A plan also judges what is left of its era later on.
    float getFactor(int planEra) const;

private:
    // ---- The plans of eras 0 and 1 (CardRowPlanEarly.cpp) ----

    float getFactorInEra0() const;
    float getPatriotismFactorInEra0() const;
    float getLeaderFactorInFirstRound() const;
    float getFactorInEra1() const;
    float getActionCardFactorInEra1() const;

    // ---- The plans of eras 2 and 3 (CardRowPlanLate.cpp) ----

    float getFactorInEra2() const;
    float getActionCardFactorInEra2() const;
    float getFactorInEra3() const;
    float getActionCardFactorInEra3() const;

    // ---- Wonders (CardRowPlanWonders.cpp) ----

    float getWonderFactorInEra0() const;
    float getWonderFactorInEra1() const;
    float getWonderFactorInEra2() const;
    float getWonderFactorInEra3() const;

    // ---- What the rules ask about the card (CardRowPlan.cpp) ----

    static constexpr int MANY_CIVIL_ACTIONS = 5;
    /// Or the player has more than so many civil actions in a turn and needn't care.
    bool costsUpTo(int cost, int manyActions = MANY_CIVIL_ACTIONS) const {
        return takeCost <= cost || situation.civilActions > manyActions;
    }
    /// Of era 0. In the first round, in which nothing else can be done, a card is worth any price. Later it
    /// is taken from the cheapest places only.
    float getFirstFactor(int inFirstRound, int later) const;
    /// No other copy is still to come.
    bool isLastCopy() const;
    /// The player's best technology of this type is more than an era behind.
    bool isOutdated() const;
    /// The factor of a technology, which is lower when one of its type waits in the hand already.
    int unlessInHand(int factor) const;
    /// Whether units of this type fight in the armies of the current tactic, or of one in the hand.
    bool isInTactic() const;
    bool isInTacticOfHand() const;
    bool isWonderOfOthersUnderConstruction() const;

    const Modifier& modifier;
    const Situation& situation;
    const Civilization& civilization;
    const Card& card;
    const int takeCost;
};

} // namespace zelvane::civ
