// Both sides of an aggression or a war that waits for an answer.
#pragma once

#include <map>
#include <optional>
#include <vector>

namespace zelvane::civ {

class Civilization;
class Match;
class PendingAction;
class Player;

/// The waiting attack of a match together with the players it is about, for as long as a rule looks at it.
struct Confrontation {
    struct Side {
        Player* player;
        Civilization* civilization;
        int seat;
    };

    /// Nothing when no attack waits or a side can't be found.
    static std::optional<Confrontation> find(const Match& match);

    /// A tie is the defender's.
    const Side& getWinner() const;
    const Side& getLoser() const;
    int getLead() const { return attack - defence; }

    /// Notes what the defender gives and compares the strengths.
    void defend(const std::map<int, int>& units, const std::vector<int>& cards);
    /// The units that both sides gave are gone.
    void loseSacrifices() const;
    /// Nobody has to choose anything; the owner still sees the outcome.
    void settle() const;

    PendingAction& action;
    Side aggressor;
    Side defender;
    int attack = 0;
    int defence = 0;
};

} // namespace zelvane::civ
