// What a computer player knows when it weighs its moves.
#pragma once

#include <vector>

namespace zelvane::civ {

class AiBrain;
class Civilization;
class Hand;
class Match;
class World;

/// The figures on which most preferences rest, taken once for all candidates of a pass. They hold until the
/// next move.
struct Situation {
    /// Of the player at whom the planner is pointed.
    explicit Situation(const AiBrain& planner);

    const AiBrain& planner;
    const Match& match;
    const World& world;
    Civilization& civilization;
    const Hand& civilHand;

    // ---- The course of the match ----

    bool firstRound;
    /// 0 to 3, and 4 when the last civil deck is used up.
    int era;
    /// The era with the share of its civil deck that is gone, up to 4.
    float period;
    bool isPeriodOfEra(int number) const { return number <= period && period < number + 1; }

    // ---- Strength ----

    bool atWar;
    bool lastByStrength;
    /// Whether there is a point in becoming stronger.
    bool reasonToArmor;

    // ---- Goods ----

    int food;
    /// Production without what the people eat.
    int foodSurplus;
    /// What is left of food after the next production; the people hunger when it is negative.
    int foodOutlook;
    bool poorInFood;
    bool veryPoorInFood;
    int resources;
    int resourceProduction;

    int science;
    int scienceProduction;
    /// Science after the next production.
    int scienceOutlook;

    // ---- People ----

    /// Civil actions of a whole turn.
    int civilActions;
    int happy;
    int requiredHappiness;
    /// All free workers are discontent.
    bool unrest;
    /// There will be no production.
    bool revolt;

    // ---- Cards ----

    template <class... CardIds>
    bool hasLeader(CardIds... cardIds) const {
        return ((leader == cardIds) || ...);
    }
    /// Whether the player prepared this impact event.
    bool hasImpact(int cardId) const;
    /// Whether the civil hand holds a card of one of the types.
    template <class... Types>
    bool handHolds(Types... types) const {
        return (holdsType(types) || ...);
    }
    /// Whether the building technology is in play, with or without workers.
    bool hasBuilding(int type) const;

private:
    bool holdsType(int type) const;

    /// Its card id, 0 for none.
    int leader;
    std::vector<int> impacts;
};

} // namespace zelvane::civ
