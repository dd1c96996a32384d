// What the missions forbid.
#pragma once

namespace zelvane::civ {

class Card;
class Match;
class Player;

/// A mission teaches one thing and refuses the moves that would lead away from it. In a free match everything
/// is allowed.
class MissionRules {
public:
    explicit MissionRules(const Match& match) : match(match) {}

    bool allowBuilding() const;
    bool allowDemolition() const;
    bool allowDisbanding() const;
    /// The next stages of a wonder that has so many already.
    bool allowStages(int stages, int stagesCompleted) const;
    bool allowTaking(const Card& card) const;
    bool allowPlaying(const Card& card, const Player& player) const;
    /// Whether the player may attack that seat, or offer it a pact.
    bool allowTarget(int seat) const;
    bool allowBid(int navigation) const;
    /// Whether the student has done what the lesson of this phase asks for.
    bool allowEndingPhase() const;

private:
    const Match& match;
};

} // namespace zelvane::civ
