#include "view/hud/ActionMarkers.h"

#include "game/player/Civilization.h"
#include "view/kit/Motion.h"
#include "view/kit/Pieces.h"

#include <algorithm>
#include <utility>

namespace zelvane::civ {

using namespace engine;

const ActionMarkers::Kind ActionMarkers::CIVIL{Stat::FREE_CIVIL_ACTIONS, "civ/civil_action.png", {25, 23}, 1};
const ActionMarkers::Kind ActionMarkers::MILITARY{
    Stat::FREE_MILITARY_ACTIONS, "civ/military_action.png", {265, 23}, -1, Stat::PATRIOTISM_MILITARY_ACTIONS};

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
    // A damaged match may have less than no actions.
    const auto count = [&stats = getShownCivilization().getStats()](int statId) {
        return std::max(stats.getStatValue(statId), 0);
    };
    const int forUnits = kind.statIdForUnits ? count(*kind.statIdForUnits) : 0;
    const int wanted = count(kind.statId) + forUnits;
    if (wanted != std::ssize(markers))
        changeTo(wanted, forUnits, motion);
    for (int index = 0; index < wanted; ++index)
        markers[index]->setColor(index < wanted - forUnits ? Color::White : Palette::FOR_UNITS);
}

void ActionMarkers::changeTo(int wanted, int forUnits, Motion motion) {
    const int before = int(markers.size());
    stopAllActions();
    float wait = INTERVAL;
    while (std::ssize(markers) > wanted) {
        // Those for units stay when another action is spent.
        const auto spent = markers.end() - 1 - forUnits;
        rollOff(**spent, wait += INTERVAL);
        markers.erase(spent);
    }
    if (wanted == 0)
        runAction(after(wait + ROLL_OFF_TIME + FALL_TIME, allSpent));
    lineUp(getStep(wanted), forUnits, motion);
    for (int gained = 1; gained <= wanted - before; ++gained) {
        Node* marker = addMarker();
        if (motion == Motion::Animated)
            rollIn(*marker, INTERVAL * float(gained));
    }
}

/// The markers that are there move together or apart, and those for units close a gap before them.
void ActionMarkers::lineUp(float newStep, int forUnits, Motion motion) {
    const bool isSameStep = std::exchange(step, newStep) == newStep;
    const int first = isSameStep ? std::max(int(markers.size()) - forUnits, 0) : 0;
    for (int index = first; index < std::ssize(markers); ++index) {
        // It may have been rolling in.
        markers[index]->setRotation(0);
        slideTo(*markers[index], scaled(getPlace(index)), motion == Motion::Animated ? MOVE_UP_TIME : 0);
    }
}

Node* ActionMarkers::addMarker() {
    const int index = int(markers.size());
    return markers.emplace_back(
        addPicture(*this, kind.picture, {.at = getPlace(index), .scale = MARKER_SCALE, .z = index}));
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

Point ActionMarkers::getPlace(int index) const {
    return kind.first + Point{step * kind.direction * float(index), 0};
}

} // namespace zelvane::civ
