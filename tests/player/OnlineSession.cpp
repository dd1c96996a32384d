/*
 * Plays a whole online match by letting the devices take steps one after another in a single
 * thread of control. Each round lets one moment pass at the services, then gives a step to every
 * device that has reason for one, until nobody still in the match lacks a result. The results are
 * then compared, and the devices leave. All chance comes from the session's dice, so the order of
 * the throws is part of what a seed means.
 */
#include "player/OnlineSession.h"

#include "engine/Director.h"
#include "game/Mission.h"
#include "player/Reach.h"

#include <algorithm>
#include <functional>
#include <stdexcept>

namespace zelvane::civ {

namespace {

constexpr const char* PEOPLE[] = {"Anna", "Bruno", "Celina", "Darek"};
/// In touches of the participant on turn: so often the others look around.
constexpr int BETWEEN_IDLE_TOUCHES = 10;

// Takes the names from the front. With 2 as the least and 4 as the most, `below(3)` adds 0 to 2,
// and 3 seats give Anna, Bruno and Celina. `PEOPLE` needs a name for every possible seat.
std::vector<std::string> choosePeople(Dice& dice) {
    const int seats = Match::MIN_PLAYERS + dice.below(Match::MAX_PLAYERS - Match::MIN_PLAYERS + 1);
    return {PEOPLE, PEOPLE + seats};
}

} // namespace

// The base class comes first and provides the dice that the services need. The devices are built
// in place in a list, which doesn't move them, because their activities point back to them.
OnlineSession::OnlineSession(long seed, Reach& reach, long& touches, long lastTouch)
    : Session(seed, NO_MISSION, reach, touches, lastTouch), services(choosePeople(dice), dice, reach) {
    for (const std::string& id : services.getPeople())
        devices.emplace_back(id, services, dice, reach, beforeTouch);
}

void OnlineSession::playMatch() {
    // Each device brings its own screen.
    engine::Director::get().replaceScene(engine::Scene::create());
    // Asked anew in each round, because strangers join and participants leave on the way.
    while (std::ranges::any_of(devices, std::bind_front(&OnlineSession::isAwaited, this))) {
        services.tick();
        for (Device& device : devices) {
            if (isUsedNow(device))
                device.takeStep(std::bind_front(&OnlineSession::chooseMood, this));
        }
    }
    compareResults();
    for (Device& device : devices)
        device.leave();
}

// Who has left, or has not joined yet, isn't waited for.
bool OnlineSession::isAwaited(const Device& device) const {
    return services.getState().isPlaying(device.getId()) && device.getResult().empty();
}

// Asked just before each step, so a turn handed on by one device can be taken up by a later one in
// the same round. After the end everybody who still plays is used in each round, to be shown the
// winners.
bool OnlineSession::isUsedNow(const Device& device) {
    const Services::State& state = services.getState();
    if (!state.isPlaying(device.getId()))
        return false;
    if (state.isOver() || state.turnOwner == device.getId())
        return true;
    // Before the first turn the others have nothing to open. The dice are thrown only if no news
    // wait.
    return !state.text.empty() && (services.hasNews(device.getId()) || dice.oneIn(BETWEEN_IDLE_TOUCHES));
}

// The first result that isn't empty is the measure for the rest; those who left early have none
// and are passed over.
void OnlineSession::compareResults() {
    std::string first;
    for (const Device& device : devices) {
        if (first.empty())
            first = device.getResult();
        else if (!device.getResult().empty() && device.getResult() != first)
            throw std::runtime_error(device.getId() + " is shown " + device.getResult() + ", another " +
                                     first);
    }
    const bool isCancelled = services.getState().status == Match::STATUS_CANCELED;
    reach.count(ENDINGS, isCancelled ? "given up" : std::to_string(devices.size()) + " devices");
}

} // namespace zelvane::civ
