// What a computer player knows when it weighs its moves.
#pragma once

namespace zelvane::civ {

class AiBrain;
class Card;
class Civilization;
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

    /// 0 to 3, and 4 when the last civil deck is used up.
    int era;
    /// The era with the share of its civil deck that is gone, up to 4.
    float period;
    bool firstRound;

    int strengthPlace;
    bool lastByStrength;
    bool atWar;
    /// Whether there is a point in becoming stronger.
    bool reasonToArmor;

    int food;
    int foodProduction;
    int consumption;
    int resources;
    int resourceProduction;
    int science;
    int scienceProduction;
    int happy;
    int requiredHappiness;
    /// Civil actions of a whole turn.
    int civilActions;

    bool hasLeader(int cardId) const;
    /// Whether the player prepared this impact event.
    bool hasImpact(int cardId) const;
};

} // namespace zelvane::civ
