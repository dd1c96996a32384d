// Which civilizations an event concerns, and in which order they come.
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"

#include <algorithm>
#include <numeric>

namespace zelvane::civ {

namespace {

/// Orders seats by when they are on turn after the given one, which itself comes first.
auto inTurnOrderFrom(int first) {
    // The captures are copies because the lambda outlives this call; a reference to first would
    // dangle.
    return [=](int left, int right) {
        const bool leftIsNextRound = left < first;
        const bool rightIsNextRound = right < first;
        // A seat below first has to wait until the order wraps around. From seat 2 of four the
        // order is 2, 3, 0, 1: when 3 is compared with 0, just 0 has wrapped, so 3 comes before
        // it.
        return leftIsNextRound != rightIsNextRound ? rightIsNextRound : left < right;
    };
}

} // namespace

std::vector<int> Brain::getAllCivilizations() const {
    std::vector<int> seats(gameClient->getPlayersCount());
    std::iota(seats.begin(), seats.end(), 0);
    return sortCivilizations(std::move(seats));
}

// Erasing keeps the order that getAllCivilizations has set, so the getters below need no sort of
// their own. The condition is asked just for seats whose player is still playing.
template <class Condition>
std::vector<int> Brain::getSeats(Condition matches) const {
    std::vector<int> seats = getAllCivilizations();
    std::erase_if(seats, [&](int seat) {
        const Player* player = gameClient->getMatch()->getPlayer(seat);
        return !player->isPlaying() || !matches(*player->getCivilization());
    });
    return seats;
}

std::vector<int> Brain::getPlayingCivilizations() const {
    return getSeats([](const Civilization&) { return true; });
}

std::vector<int> Brain::getCivilizationsWithFreeWorker() const {
    return getSeats([](const Civilization& civilization) { return civilization.getStats().hasFreeWorker(); });
}

std::vector<int> Brain::getCivilizationsWithoutFreeWorker() const {
    return getSeats(
        [](const Civilization& civilization) { return !civilization.getStats().hasFreeWorker(); });
}

std::vector<int> Brain::getCivilizationsWithUnit() const {
    return getSeats([](const Civilization& civilization) { return civilization.getUnitsNumber() > 0; });
}

std::vector<int> Brain::sortCivilizations(std::vector<int> seats) const {
    std::ranges::sort(seats, inTurnOrderFrom(gameClient->getMatch()->getCurrentPlayerPos()));
    // Sorting has put equal seats side by side, which unique needs to find them. With seat 2 on
    // turn, {1, 3, 1} becomes {3, 1}.
    const auto repeated = std::ranges::unique(seats);
    seats.erase(repeated.begin(), repeated.end());
    return seats;
}

int Brain::getNearestPos(int seat, const std::vector<int>& seats) const {
    // The minimum of an empty list is undefined, so -1 stands for no seat. A seat that is itself
    // in the list is its own nearest; from seat 2, {0, 1} gives 0.
    return seats.empty() ? -1 : std::ranges::min(seats, inTurnOrderFrom(seat));
}

bool Brain::isIndustrialistInPlay() const {
    return std::ranges::any_of(gameClient->getMatch()->getPlayers(), [](const auto& player) {
        const Card* leader = player->getCivilization()->getLeader();
        return leader && leader->getCardId() == Card::ID_LEADER_INDUSTRIALIST;
    });
}

} // namespace zelvane::civ
