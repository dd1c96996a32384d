// What a node can be told to do over time. Small functions make actions and put them together:
//     node->runAction(sequence(moveTo(0.25f, place), delay(0.1f), call([this] { onShown(); })));
// All changes are linear and durations are seconds.
#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"

#include <functional>
#include <memory>
#include <optional>
#include <vector>

namespace engine {

class Node;
struct SpriteFrame;

/// Something that happens to a node over time. It belongs to the node that runs it and can be run again from
/// its beginning, which is how repetitions work.
class Action {
public:
    virtual ~Action() = default;

    /// Prepares the run; called when the action's turn comes, so movements set off from where the node is
    /// then.
    virtual void start(Node&) {}
    /// Goes on by `time`. The result is empty while the action lasts, afterwards it is the time that was left
    /// over.
    virtual std::optional<float> advance(Node& node, float time) = 0;
};
using ActionPtr = std::unique_ptr<Action>;

// Movement. Rotations are clockwise, in degrees.
ActionPtr moveTo(float duration, Point position);
ActionPtr moveBy(float duration, Point distance);
ActionPtr scaleTo(float duration, float scale);
ActionPtr scaleTo(float duration, float scaleX, float scaleY);
ActionPtr rotateTo(float duration, float angle);
ActionPtr rotateBy(float duration, float angle);

// Look. Fades set off from the current opacity.
ActionPtr fadeIn(float duration);
ActionPtr fadeOut(float duration);
ActionPtr fadeTo(float duration, int opacity);
/// Shows the frames of a sprite one after the other, each for `frameDuration`.
ActionPtr animate(std::vector<SpriteFrame> frames, float frameDuration);
/// Any other change: `update` gets the node and the progress from 0 to 1.
ActionPtr tween(float duration, std::function<void(Node&, float progress)> update);

// Time and effects.
ActionPtr delay(float duration);
/// An empty function is passed over.
ActionPtr call(std::function<void()> function);
ActionPtr callWithNode(std::function<void(Node*)> function);
/// Takes the node out of its parent and stops everything in it.
ActionPtr removeSelf();

// Composition. A sequence loses no time between its steps; a parallel lasts as long as its longest branch.
ActionPtr sequence(std::vector<ActionPtr> steps);
ActionPtr parallel(std::vector<ActionPtr> branches);
ActionPtr repeat(int times, ActionPtr action);
ActionPtr repeatForever(ActionPtr action);
/// Calls a function when the time has passed.
ActionPtr after(float seconds, std::function<void()> function);

/// Collects actions into the list that `sequence` and `parallel` take.
template <class... Actions>
std::vector<ActionPtr> actionList(Actions... actions) {
    std::vector<ActionPtr> list;
    list.reserve(sizeof...(actions));
    (list.push_back(std::move(actions)), ...);
    return list;
}
template <class... Actions>
ActionPtr sequence(ActionPtr first, Actions... others) {
    return sequence(actionList(std::move(first), std::move(others)...));
}
template <class... Actions>
ActionPtr parallel(ActionPtr first, Actions... others) {
    return parallel(actionList(std::move(first), std::move(others)...));
}

} // namespace engine
