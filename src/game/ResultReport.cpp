/*
 * Tells the game services what the people on this device achieved in a finished match. Players are
 * reported first, then winners, then whoever did best in the final events, and in each step only
 * seats that may unlock achievements count. Culture, colonies and wonders are read from the global
 * game client, so it must still hold the finished match.
 */
#include "game/ResultReport.h"

#include "framework/AndroidHelper.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchEnd.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr int FAMOUS_CULTURE = 400;
// Stands for no seat, and `isPlayedHere` answers false to it before it can be used as an index.
constexpr int NOBODY = -1;

bool isPlayedHere(int seat) {
    return seat != NOBODY &&
           gameClient->getBrain()->canUnlockAchievement(gameClient->getMatch()->getPlayer(seat));
}

int getCulture(int seat) {
    return gameClient->getCivilization(seat)->getStats().getCulture();
}

void reportPlayers(const Match& match) {
    // Looks at all players, since the loss may have struck somebody who isn't played here.
    const bool wasColonyLost = std::ranges::any_of(match.getPlayers(), [](const auto& player) {
        return player->getCivilization()->getLostColonies() > 0;
    });
    bool hasPlayed = false;
    for (int seat = 0; seat < match.getPlayersCount(); ++seat) {
        if (!isPlayedHere(seat))
            continue;
        hasPlayed = true;
        if (getCulture(seat) >= FAMOUS_CULTURE)
            AndroidHelper::unlock(Achievements::ACH_FAMOUS);
        if (wasColonyLost && gameClient->getCivilization(seat)->getLostColonies() == 0)
            AndroidHelper::unlock(Achievements::ACH_COLONIZER);
    }
    // Counts the match once, however many people played it on this device.
    if (hasPlayed)
        AndroidHelper::increment(Achievements::ACH_PLAYER, 1);
}

void reportWinners(const Match& match) {
    std::vector<int> winners = MatchEnd::getLeaders();
    std::erase_if(winners, [](int seat) { return !isPlayedHere(seat); });
    if (winners.empty())
        return;
    // When several winners from this device are tied, the first one's culture is submitted.
    if (match.isOnline())
        AndroidHelper::submitScore(getCulture(winners.front()));
    AndroidHelper::increment(Achievements::ACH_WINNER, 1);
    AndroidHelper::increment(match.isOnline() ? Achievements::ACH_ONLINE : Achievements::ACH_SINGLE_PLAYER,
                             1);
    if (std::ranges::any_of(winners,
                            [](int seat) { return gameClient->getCivilization(seat)->getWonders().empty(); }))
        AndroidHelper::unlock(Achievements::ACH_NO_WONDERS);
}

/// A tie goes to the later seat.
int findBestSeat(const PendingAction& event) {
    int best = NOBODY;
    // Starting from 0 with `>=` lets a gain of 0 count, but not a loss. Results of 3, 5 and 5 give
    // seat 2; if everybody loses, nobody is best.
    int most = 0;
    for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat) {
        if (const int gained = event.getResult(seat, PendingAction::RESULT_DEFAULT); gained >= most) {
            most = gained;
            best = seat;
        }
    }
    return best;
}

// Two events with different best seats, such as 1 and then 2, give nobody, and so does an empty
// list.
int findBestOfAllEvents(const std::vector<engine::RefPtr<PendingAction>>& events) {
    int candidate = NOBODY;
    for (const auto& event : events) {
        const int best = findBestSeat(*event);
        if (candidate != NOBODY && best != candidate)
            return NOBODY;
        candidate = best;
    }
    return candidate;
}

} // namespace

void reportResult(const std::vector<engine::RefPtr<PendingAction>>& finalEvents) {
    const Match& match = *gameClient->getMatch();
    if (match.isCanceled())
        return;
    reportPlayers(match);
    reportWinners(match);
    if (isPlayedHere(findBestOfAllEvents(finalEvents)))
        AndroidHelper::increment(Achievements::ACH_DEVELOPED, 1);
}

} // namespace zelvane::civ
