// What stands between the player on turn and the end of the phase.
#pragma once

#include <vector>

namespace zelvane::civ {

class Match;

/// The steps at the end of a phase in their order, for every place where a match is played. People are asked
/// for each of them by a screen or a script; computer players do them all at once.
class PhaseEnd {
public:
    explicit PhaseEnd(Match& match) : match(match) {}

    /// `REFUSED`: nothing that the player does can end the phase now. `Brain::getError` may tell why.
    enum Duty { NONE, FIGHT_WAR, ANSWER_ACTION, DISCARD_CIVIL_CARDS, DISCARD_MILITARY_CARDS, REFUSED };
    /// What the player on turn has to do next before the phase can end.
    Duty findDuty() const;

    /// The player on turn declared a war in an earlier turn and must fight it now.
    bool shouldAttackWar() const;

    /// Hands the phase to the match, which puts the next player on turn. False when the rules refuse it.
    bool handOver(const std::vector<int>& discardedCards = {}) const;

    /// Does all that for the computer player on turn. False when a war has to be fought first: then the
    /// computer player starts it and ends the phase itself, before this returns.
    bool handOverComputer() const;

private:
    Match& match;
};

} // namespace zelvane::civ
