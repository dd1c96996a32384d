// The leaders who teach the missions.
#pragma once

#include "game/Mission.h"

#include <iterator>

namespace zelvane::civ {

inline constexpr float TEACHER_SCALE = 1.3f;

/// The portrait of a mission's teacher; a stranger's for any other number.
constexpr const char* getTeacherAvatar(int mission) {
    constexpr const char* teachers[] = {"civ/leader_53.png", "civ/leader_61.png", "civ/leader_62.png",
                                        "civ/leader_56.png", "civ/leader_57.png", "civ/leader_66.png",
                                        "civ/leader_60.png", "civ/leader_71.png"};
    const int index = mission - MISSION_FIRST_STEPS;
    return index >= 0 && index < std::ssize(teachers) ? teachers[index] : "civ/leader_72.png";
}

} // namespace zelvane::civ
