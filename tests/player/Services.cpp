/*
 * Keeps the match as a list of states, in which a version is simply an index. A request is checked
 * by `accept`, changes a copy of the newest state and is appended by `publish`, which posts the
 * new version to everybody but the sender. Earlier states are left unchanged, so news that come
 * late can still be looked up. Time is counted in calls of `tick`, and news lie in a queue for
 * each participant until their moment has come.
 */
#include "player/Services.h"

#include "game/player/Player.h"
#include "player/Dice.h"
#include "player/Reach.h"

#include <algorithm>
#include <iostream>
#include <stdexcept>

namespace zelvane::civ {

namespace {

// In moments, each of which is a touch of the participant on turn
constexpr int LONGEST_DELAY = 40;
constexpr int BETWEEN_REPEATS = 25;
// One chance in so many for each moment, not a fixed interval.
constexpr int BETWEEN_STRANGERS = 25;

constexpr int NEWS_FOR_EACH_LATE_ONE = 3;
/// So many of the newest states may be told again.
constexpr int REPEATED_VERSIONS = 3;

constexpr const char* TROUBLES = "troubles of the services";

// Gives the number of participants if the id isn't among them, so the result has to be checked
// before it is used as an index.
int findPlace(const Services::State& state, const std::string& id) {
    return int(std::ranges::find(state.participants, id) - state.participants.begin());
}

} // namespace

bool Services::State::isPlaying(const std::string& id) const {
    const int place = findPlace(*this, id);
    return place < std::ssize(statuses) && statuses[place] == STATUS_JOINED;
}

Services::Services(std::vector<std::string> people, Dice& dice, Reach& reach)
    : people(std::move(people)), dice(dice), reach(reach) {
    State first;
    // The parameter has been moved from by now, so the member must be read.
    first.turnOwner = this->people.front();
    first.openSeats = int(this->people.size());
    // With 4 people, `below(4)` leaves 0 to 3 seats to strangers; at 1, three people are admitted
    // at once. The first one always is, as he has the turn.
    for (const int strangers = dice.below(first.openSeats); first.openSeats > strangers;)
        admitNext(first);
    history.push_back(first);
}

// What happens by itself

void Services::tick() {
    ++now;
    // Before the first turn nobody joins and no news are repeated.
    if (history.back().text.empty())
        return;
    if (history.back().openSeats > 0 && dice.oneIn(BETWEEN_STRANGERS))
        letStrangerJoin();
    if (dice.oneIn(BETWEEN_REPEATS)) {
        reach.count(TROUBLES, "news come again");
        // With 5 as the newest version, one of 3, 4 and 5 is told again; with 1, it is 1. Version
        // 0 can't come up, and `below` gets at least 1, because a text means that a turn has been
        // published.
        const Version repeated = getNewest() - dice.below(std::min(REPEATED_VERSIONS, getNewest()));
        post(dice.pick(history.back().participants), repeated);
    }
}

// Seats are filled in the order of `people`, so the number of participants is also the index of
// the next one. `at` throws if there is nobody left.
void Services::admitNext(State& state) const {
    state.participants.push_back(people.at(state.participants.size()));
    state.statuses.push_back(STATUS_JOINED);
    --state.openSeats;
}

void Services::letStrangerJoin() {
    State state = history.back();
    admitNext(state);
    const std::string stranger = state.participants.back();
    std::clog << "== " << stranger << " joins" << std::endl;
    reach.count(TROUBLES,
                state.turnOwner.empty() ? "the turn waits for a stranger" : "a stranger comes early");
    // He must be admitted before this, or `giveTurn` would refuse him.
    if (state.turnOwner.empty())
        giveTurn(state, stranger);
    publish(state, stranger);
}

// Requests

void Services::takeTurn(const std::string& sender, const std::string& text, const std::string& next) {
    State state = accept("sends a turn to " + next, sender);
    state.text = text;
    // The sender may not have heard yet of the stranger who sits next to him.
    const int nextPlace = findPlace(state, sender) + 1;
    // Suppose Bruno, second of two, sends his turn to "nobody" while Celina has just joined. His
    // next place is 2, which is below 3 by now, so the turn goes to her. Without her the match
    // would wait with no owner of the turn until `letStrangerJoin` finds one.
    if (next != "nobody") {
        giveTurn(state, next);
    } else if (nextPlace < std::ssize(state.participants)) {
        giveTurn(state, state.participants[nextPlace]);
    } else {
        state.turnOwner.clear();
        state.status = Match::STATUS_NOBODY;
    }
    publish(state, sender);
}

void Services::leaveMatch(const std::string& sender, const std::string& next) {
    State state = accept("leaves the match to " + next, sender);
    // Set before the count below, so that the sender no longer counts. If one of two joined
    // players leaves, 1 remains and the match is cancelled; open seats don't help.
    state.statuses.at(findPlace(state, sender)) = Player::STATUS_LEFT;
    if (std::ranges::count(state.statuses, STATUS_JOINED) < Match::MIN_PLAYERS)
        state.status = Match::STATUS_CANCELED;
    else
        giveTurn(state, next);
    publish(state, sender);
}

void Services::finishMatch(const std::string& sender) {
    State state = accept("finishes the match", sender);
    state.status = Match::STATUS_ENDED;
    publish(state, sender);
}

// Throws unless the match is running on and the sender has the turn. What it returns is a copy, so
// a request that fails later leaves the history untouched.
Services::State Services::accept(const std::string& request, const std::string& sender) const {
    std::clog << "== " << sender << ' ' << request << std::endl;
    const State& state = history.back();
    if (state.isOver() || state.turnOwner != sender)
        throw std::runtime_error(sender + ' ' + request +
                                 (state.isOver() ? " after the end" : " out of turn"));
    return state;
}

// Also ends a wait for strangers, since the status goes back to running.
void Services::giveTurn(State& state, const std::string& next) {
    if (!state.isPlaying(next))
        throw std::runtime_error("the turn goes to " + next + ", who doesn't play");
    state.turnOwner = next;
    state.status = Match::STATUS_RUNNING;
}

// News

void Services::publish(State state, const std::string& sender) {
    // Appended first, because `getNewest` has to give the new version when the news are posted.
    history.push_back(std::move(state));
    for (const std::string& id : history.back().participants) {
        if (id != sender)
            post(id, getNewest());
    }
}

void Services::post(const std::string& id, Version version) {
    const bool isLate = dice.oneIn(NEWS_FOR_EACH_LATE_ONE);
    if (isLate)
        reach.count(TROUBLES, "news are late");
    // News can overtake each other: version 7, posted late at moment 100, may arrive at 130, while
    // version 8, posted at 110 without delay, is there at once. A late one waits 0 to 39 moments.
    news[id].emplace(now + (isLate ? dice.below(LONGEST_DELAY) : 0), version);
}

// The queue is sorted by arrival, so looking at its first entry is enough.
bool Services::hasNews(const std::string& id) const {
    const auto own = news.find(id);
    return own != news.end() && !own->second.empty() && own->second.begin()->first <= now;
}

// Takes the earliest entry without a look at the clock; `hasNews` must have been asked before.
Services::Version Services::takeNews(const std::string& id) {
    std::multimap<long, Version>& own = news.at(id);
    return own.extract(own.begin()).mapped();
}

} // namespace zelvane::civ
