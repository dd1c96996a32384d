// A stand-in for the game services, with one match in its care.
#pragma once

#include "game/Match.h"

#include <map>
#include <string>
#include <vector>

namespace zelvane::civ {

class Dice;
class Reach;

/// Takes the turn of whoever has it and tells the others. It loses nothing, but its news are sometimes late,
/// overtake each other or come again, and strangers take the open seats at any moment. It throws
/// `std::runtime_error` at a request that real services would refuse.
class Services {
public:
    static constexpr int STATUS_JOINED = 2;

    /// The match as the services had it at one moment.
    struct State {
        /// Empty until the first turn is taken.
        std::string text;
        /// Empty while the turn waits for a stranger.
        std::string turnOwner;
        int status = Match::STATUS_RUNNING;
        int openSeats = 0;
        std::vector<std::string> participants;
        std::vector<int> statuses;

        bool isOver() const { return status == Match::STATUS_ENDED || status == Match::STATUS_CANCELED; }
        bool isPlaying(const std::string& id) const;
    };
    /// Counts the states of the match from its first.
    using Version = int;

    /// The first of the people begins the match and invites some of the next; the rest are strangers.
    Services(std::vector<std::string> people, Dice& dice, Reach& reach);

    const std::vector<std::string>& getPeople() const { return people; }
    const State& getState() const { return history.back(); }
    const State& getState(Version version) const { return history.at(version); }
    Version getNewest() const { return int(history.size()) - 1; }

    /// A moment passes.
    void tick();
    bool hasNews(const std::string& id) const;
    /// The next one that has arrived. There must be one.
    Version takeNews(const std::string& id);

    // Requests of the participant on turn
    void takeTurn(const std::string& sender, const std::string& text, const std::string& next);
    void leaveMatch(const std::string& sender, const std::string& next);
    void finishMatch(const std::string& sender);

private:
    void admitNext(State& state) const;
    void letStrangerJoin();
    /// The newest state, for the sender to change.
    State accept(const std::string& request, const std::string& sender) const;
    static void giveTurn(State& state, const std::string& next);
    void publish(State state, const std::string& sender);
    void post(const std::string& id, Version version);

    std::vector<std::string> people;
    Dice& dice;
    Reach& reach;
    std::vector<State> history;
    long now = 0;
    /// For each participant, by the moment of their arrival.
    std::map<std::string, std::multimap<long, Version>> news;
};

} // namespace zelvane::civ
