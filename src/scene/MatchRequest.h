// What the match screen is opened with.
#pragma once

#include <string>
#include <vector>

namespace zelvane::civ {

/// Which match to show: a new or a continued one, on this device or online.
struct MatchRequest {
    static constexpr int FREE_GAME = -1;

    bool newGame = true;
    bool online = false;
    /// The text of an online match that was begun before.
    std::string matchData{};
    std::vector<std::string> participantIds{};
    /// 1 to 8 for a tutorial mission.
    int missionId = FREE_GAME;
};

} // namespace zelvane::civ
