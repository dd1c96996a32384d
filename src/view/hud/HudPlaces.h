// Where the sections of the HUD stand on the screen, and which lies above which.
#pragma once

#include "view/kit/Pieces.h"

namespace zelvane::civ::HudPlace {

inline constexpr Place PORTRAIT{.at = {46, -45}, .from = Anchor::TOP_LEFT, .z = 7};
inline constexpr Place TURN_INFO{.at = {120, 0}, .from = Anchor::TOP_LEFT, .z = 6};
inline constexpr Place CORRUPTION{.at = {346, -26}, .from = Anchor::TOP_LEFT, .z = 3};
inline constexpr Place POPULATION{.at = {-340, -32}, .from = Anchor::TOP_RIGHT, .z = 6};
inline constexpr Place TACTIC{.at = {-147.5f, -33}, .from = Anchor::TOP_RIGHT, .z = 3};
inline constexpr Place LEADER{.at = {-38, -40}, .from = Anchor::TOP_RIGHT, .z = 4};
inline constexpr Place GOVERNMENT{.at = {-30, -100}, .from = Anchor::TOP_RIGHT, .z = 7};
inline constexpr Place PACT{.at = {-30, -152}, .from = Anchor::TOP_RIGHT, .z = 10};
inline constexpr Place LEFT_BUTTONS{.at = {42, 100}, .from = Anchor::BOTTOM_LEFT, .z = 7};

/// By the stat's id less one. Each lies above its right neighbour, on which its production rests.
inline constexpr Place STATS[] = {
    {.at = {270, -83}, .from = Anchor::TOP_LEFT, .z = 17},   // resources
    {.at = {340, -83}, .from = Anchor::TOP_LEFT, .z = 16},   // food
    {.at = {-242, -83}, .from = Anchor::TOP_RIGHT, .z = 15}, // strength
    {.at = {130, -83}, .from = Anchor::TOP_LEFT, .z = 19},   // culture
    {.at = {200, -83}, .from = Anchor::TOP_LEFT, .z = 18},   // science
    {.at = {-172, -83}, .from = Anchor::TOP_RIGHT, .z = 14}, // navigation
    {.at = {-102, -83}, .from = Anchor::TOP_RIGHT, .z = 13}, // happiness
};

inline engine::Point inWorld(const Place& place) {
    return onScreen(*place.from, place.at);
}

} // namespace zelvane::civ::HudPlace
