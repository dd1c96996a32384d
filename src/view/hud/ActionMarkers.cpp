#include "view/hud/ActionMarkers.h"

#include "game/player/Civilization.h"
#include "view/kit/Motion.h"
#include "view/kit/Pieces.h"

#include <algorithm>
#include <ranges>
#include <utility>

namespace zelvane::civ {

using namespace engine;

const ActionMarkers::Kind ActionMarkers::CIVIL{
    {{Stat::FREE_CIVIL_ACTIONS}}, "civ/civil_action.png", {25, 23}, 1};
const ActionMarkers::Kind ActionMarkers::MILITARY{
    {{Stat::FREE_MILITARY_ACTIONS}, {Stat::PATRIOTISM_MILITARY_ACTIONS, Palette::FOR_UNITS}},
    "civ/military_action.png",
    {265, 23},
    -1};

namespace {

constexpr float STEP = 15;
/// From the first marker to the last. The count of the hand begins behind it.
constexpr float LONGEST_ROW = 120;
constexpr float MARKER_SCALE = 0.9f;
constexpr float FULL_TURN = 360;

/// Between two markers that set off.
constexpr float INTERVAL = 0.2f;
constexpr float MOVE_UP_TIME = 0.25f;
constexpr float ROLL_IN_DISTANCE = 250;
constexpr float ROLL_IN_TIME = 0.45f;
constexpr float ROLL_OFF_DISTANCE = 20;
constexpr float ROLL_OFF_TIME = 0.25f;
/// Deep enough to leave the screen from the tab of an open hand.
constexpr float FALL_DISTANCE = 210;
constexpr float FALL_TIME = 0.45f;

float getStep(int count) {
    return std::min(STEP, LONGEST_ROW / float(std::max(count - 1, 1)));
}

} // namespace

void ActionMarkers::refresh(Motion motion) {
    const auto isShown = [this](const Actions& each) {
        return std::ssize(markers[each.statId]) == count(each);
    };
    if (std::ranges::all_of(kind.actions, isShown))
        return;
    stopAllActions();
    const float lastWait = rollOffSpent();
    int left = 0;
    for (const Actions& each : kind.actions)
        left += count(each);
    if (left == 0)
        runAction(after(lastWait + ROLL_OFF_TIME + FALL_TIME, allSpent));
    lineUp(getStep(left), motion);
}

int ActionMarkers::count(const Actions& actions) {
    return std::max(getShownCivilization().getStats().getStatValue(actions.statId), 0);
}

float ActionMarkers::rollOffSpent() {
    float wait = INTERVAL;
    for (const Actions& each : kind.actions | std::views::reverse)
        for (std::vector<Marker>& row = markers[each.statId]; std::ssize(row) > count(each); row.pop_back())
            rollOff(*row.back().node, wait += INTERVAL);
    return wait;
}

void ActionMarkers::lineUp(float step, Motion motion) {
    int z = 0;
    float wait = 0;
    for (const Actions& each : kind.actions) {
        std::vector<Marker>& row = markers[each.statId];
        for (int index = 0; index < count(each); ++index, ++z) {
            const Point place = kind.first + Point{step * kind.direction * float(z), 0};
            if (index < std::ssize(row)) {
                move(row[index], place, motion);
            } else {
                const Place look{.at = place, .scale = MARKER_SCALE, .color = each.color};
                row.push_back({addPicture(*this, kind.picture, look), place});
                if (motion == Motion::Animated)
                    rollIn(*row.back().node, wait += INTERVAL);
            }
            row[index].node->setLocalZ(z);
        }
    }
}

void ActionMarkers::move(Marker& marker, Point place, Motion motion) {
    if (std::exchange(marker.place, place) == place)
        return;
    // It may have been rolling in.
    marker.node->setRotation(0);
    slideTo(*marker.node, scaled(place), motion == Motion::Animated ? MOVE_UP_TIME : 0);
}

void ActionMarkers::rollIn(Node& marker, float wait) const {
    const Point place = marker.getPosition();
    marker.setPositionX(place.x - scaled(ROLL_IN_DISTANCE * kind.direction));
    marker.runAction(sequence(delay(wait), parallel(moveTo(ROLL_IN_TIME, place),
                                                    rotateBy(ROLL_IN_TIME, FULL_TURN * kind.direction))));
}

void ActionMarkers::rollOff(Node& marker, float wait) const {
    ActionPtr path = sequence(moveBy(ROLL_OFF_TIME, scaled(Point{ROLL_OFF_DISTANCE * kind.direction, 0})),
                              moveBy(FALL_TIME, scaled(Point{0, -FALL_DISTANCE})));
    ActionPtr spin = rotateBy(ROLL_OFF_TIME + FALL_TIME, FULL_TURN * kind.direction);
    marker.stopAllActions();
    marker.runAction(sequence(delay(wait), parallel(std::move(path), std::move(spin)), removeSelf()));
}

} // namespace zelvane::civ
