// Who takes part in an online match, as the game services see it.
#pragma once

#include <string>
#include <vector>

namespace zelvane::civ {

class Match;

/// The services know better than the text of the match who has joined or left, and how everybody is called.
class Participants {
public:
    Participants();

    /// Gives empty seats to those who have none, then describes everybody. Whoever leaves in the first round
    /// makes room for a stranger.
    void seatIn(Match& match) const;
    /// Gives the match its status, and the players their names and statuses; whoever has left has no pacts
    /// and wars any more. Old news and those of a match that was cancelled change nothing.
    void describeIn(Match& match) const;

private:
    bool isCurrent() const;
    void vacateSeats(Match& match) const;

    // In the same order
    std::vector<std::string> ids;
    std::vector<std::string> names;
    std::vector<int> statuses;
};

} // namespace zelvane::civ
