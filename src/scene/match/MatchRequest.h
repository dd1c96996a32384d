// What the match screen is opened with.
#pragma once

#include "game/Mission.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// Which match to show: a new or a continued one, on this device or online.
struct MatchRequest {
    bool newGame = true;
    bool online = false;
    /// The text of an online match that was begun before.
    std::string matchData{};
    std::vector<std::string> participantIds{};
    int missionId = NO_MISSION;
};

} // namespace zelvane::civ
