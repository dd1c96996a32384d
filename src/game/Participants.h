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

    int getCount() const { return int(participants.size()); }

    /// Gives empty seats to those who have none; false if nobody got one.
    bool seatNewcomers(Match& match) const;
    /// Empties the seats of those who are no longer listed; false if there are none.
    bool vacateSeats(Match& match) const;
    /// Gives the match its status, and the players their names and statuses.
    void describeIn(Match& match) const;

private:
    struct Participant {
        std::string id;
        std::string name;
        int status;
    };

    std::vector<Participant> participants;
};

} // namespace zelvane::civ
