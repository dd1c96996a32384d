// The tutorial missions, by what they teach.
#pragma once

namespace zelvane::civ {

/// The numbers are those that players see, and that saved matches and settings keep.
enum Mission {
    NO_MISSION = -1,
    MISSION_FIRST_STEPS = 1,
    MISSION_LEADERS_AND_CARDS = 2,
    MISSION_HAPPINESS = 3,
    MISSION_WONDERS = 4,
    MISSION_GOVERNMENTS = 5,
    MISSION_EVENTS = 6,
    MISSION_NEIGHBOURS = 7,
    MISSION_LAST_TURN = 8,
};

/// Whoever has a match asks `Match::isMission`; this is for the time before there is one.
constexpr bool isMissionId(int missionId) {
    return missionId >= MISSION_FIRST_STEPS;
}

} // namespace zelvane::civ
