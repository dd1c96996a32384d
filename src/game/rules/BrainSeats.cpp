// Which civilizations an event concerns, and in which order they come.
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// Orders seats by when they are on turn after the given one, which itself comes first.
auto inTurnOrderFrom(int first) {
    return [=](int left, int right) {
        const bool leftIsNextRound = left < first;
        const bool rightIsNextRound = right < first;
        return leftIsNextRound != rightIsNextRound ? rightIsNextRound : left < right;
    };
}

} // namespace

template <class Condition>
std::vector<int> Brain::getSeats(bool onlyPlaying, Condition matches) const {
    const Match* match = gameClient->getMatch();
    std::vector<int> seats;
    for (int seat = 0; seat < match->getPlayersCount(false); ++seat) {
        const Player* player = match->getPlayer(seat);
        if ((!onlyPlaying || player->isPlaying()) && matches(*player->getCivilization()))
            seats.push_back(seat);
    }
    return sortCivilizations(std::move(seats));
}

std::vector<int> Brain::getAllCivilizations(bool onlyPlaying) const {
    return getSeats(onlyPlaying, [](const Civilization&) { return true; });
}

std::vector<int> Brain::getCivilizationsWithFreeWorker(bool onlyPlaying) const {
    return getSeats(onlyPlaying,
                    [](const Civilization& civilization) { return civilization.getStats().hasFreeWorker(); });
}

std::vector<int> Brain::getCivilizationsWithoutFreeWorker(bool onlyPlaying) const {
    return getSeats(onlyPlaying, [](const Civilization& civilization) {
        return !civilization.getStats().hasFreeWorker();
    });
}

std::vector<int> Brain::getCivilizationsWithUnit(bool onlyPlaying) const {
    constexpr int anyType = -1;
    return getSeats(onlyPlaying, [](const Civilization& civilization) {
        return civilization.getUnitsNumber(anyType) > 0;
    });
}

std::vector<int> Brain::sortCivilizations(std::vector<int> seats) const {
    std::ranges::sort(seats, inTurnOrderFrom(gameClient->getMatch()->getCurrentPlayerPos()));
    const auto repeated = std::ranges::unique(seats);
    seats.erase(repeated.begin(), repeated.end());
    return seats;
}

int Brain::getNearestPos(int seat, const std::vector<int>& seats) const {
    return seats.empty() ? -1 : std::ranges::min(seats, inTurnOrderFrom(seat));
}

bool Brain::isLeader20() const {
    return std::ranges::any_of(gameClient->getMatch()->getPlayers(), [](const auto& player) {
        const Card* leader = player->getCivilization()->getLeader();
        return leader && leader->getCardId() == Card::ID_LEADER_20;
    });
}

} // namespace zelvane::civ
