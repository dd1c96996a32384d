/*
 * Implements changes that run on a node over time. Each action is started and then advanced frame
 * by frame; it returns nothing while it runs, and the time left over once it has ended. Sequences
 * and repetitions hand that rest to the next step, so chains do not lose time at frame borders.
 * Progress is stored in the action itself, and start resets it, which lets a repetition use the
 * same object again. Callbacks may stop the running action, so the containers check for that after
 * each step.
 */
#include "engine/Action.h"

#include "engine/ActionList.h"
#include "engine/Sprite.h"

#include <algorithm>

namespace engine {

namespace {

/// The base of all changes that take a certain time.
class IntervalAction : public Action {
public:
    explicit IntervalAction(float duration) : duration(duration) {}

    // The starting values are read here and not at construction, so an action begins from whatever
    // state the node has by then.
    void start(Node& node) override {
        elapsed = 0;
        begin(node);
    }

    // With a duration of 0.5, 0.48 elapsed and a frame of 0.05, it finishes the change and returns
    // about 0.03.
    std::optional<float> advance(Node& node, float time) override {
        elapsed += time;
        // Frames whose sum misses the end by a rounding error reach it; the next step then begins that much
        // later.
        constexpr double TOLERANCE = 1e-5;
        if (elapsed < duration - TOLERANCE) {
            // The step before may have ended up to the tolerance early and passed on a slightly
            // negative time, which must not give a negative progress.
            update(node, static_cast<float>(std::max(elapsed, 0.0) / duration));
            return std::nullopt;
        }
        // Each interval that runs to its end gets exactly 1 once, however long the last frame was.
        update(node, 1);
        return static_cast<float>(elapsed - duration);
    }

protected:
    virtual void begin(Node&) {}
    virtual void update(Node&, float /*progress*/) {}

private:
    double duration;
    double elapsed = 0;
};

// Sets the position from the starting point each time, so other changes to it during the move are
// overwritten. A relative move takes its target as a distance and goes further with each
// repetition.
class Move : public IntervalAction {
public:
    Move(float duration, Point target, bool relative)
        : IntervalAction(duration), target(target), relative(relative) {}

protected:
    void begin(Node& node) override {
        from = node.getPosition();
        distance = relative ? target : target - from;
    }
    void update(Node& node, float progress) override {
        // An absolute move ends on the target itself and not on a sum with rounding errors.
        node.setPosition(progress < 1 || relative ? from + distance * progress : target);
    }

private:
    Point target;
    bool relative;
    Point from;
    Point distance;
};

class Scale : public IntervalAction {
public:
    Scale(float duration, Point target) : IntervalAction(duration), target(target) {}

protected:
    void begin(Node& node) override { from = {node.getScaleX(), node.getScaleY()}; }
    void update(Node& node, float progress) override {
        const Point scale = progress < 1 ? from + (target - from) * progress : target;
        node.setScale(scale.x, scale.y);
    }

private:
    Point target;
    Point from;
};

// Turns by the plain difference and does not look for the shorter way: from 350 to 10 it goes back
// by 340.
class Rotate : public IntervalAction {
public:
    Rotate(float duration, float target, bool relative)
        : IntervalAction(duration), target(target), relative(relative) {}

protected:
    void begin(Node& node) override {
        from = node.getRotation();
        angle = relative ? target : target - from;
    }
    void update(Node& node, float progress) override { node.setRotation(from + angle * progress); }

private:
    float target;
    bool relative;
    float from = 0;
    float angle = 0;
};

class Fade : public IntervalAction {
public:
    Fade(float duration, int target) : IntervalAction(duration), target(target) {}

protected:
    void begin(Node& node) override { from = node.getOpacity(); }
    void update(Node& node, float progress) override {
        // Cuts off fractions: halfway from 255 to 0 the opacity is 127. The end value is met
        // exactly.
        node.setOpacity(
            static_cast<int>(static_cast<float>(from) + static_cast<float>(target - from) * progress));
    }

private:
    int target;
    int from = 0;
};

class Animate : public IntervalAction {
public:
    Animate(std::vector<SpriteFrame> frames, float frameDuration)
        : IntervalAction(frameDuration * static_cast<float>(frames.size())), frames(std::move(frames)) {}

protected:
    // An index that no frame has, so the first update sets a frame in any case.
    void begin(Node&) override { shown = frames.size(); }
    void update(Node& node, float progress) override {
        auto* sprite = dynamic_cast<Sprite*>(&node);
        // On a node that is no sprite nothing changes, but the time still passes.
        if (!sprite || frames.empty())
            return;
        const auto index = static_cast<std::size_t>(progress * static_cast<float>(frames.size()));
        // At progress 1 the index would be one past the end: four frames give 4, which becomes 3.
        const std::size_t current = std::min(index, frames.size() - 1);
        if (current != std::exchange(shown, current))
            sprite->setFrame(frames[current]);
    }

private:
    std::vector<SpriteFrame> frames;
    std::size_t shown = 0;
};

class Tween : public IntervalAction {
public:
    Tween(float duration, std::function<void(Node&, float)> change)
        : IntervalAction(duration), change(std::move(change)) {}

protected:
    // The function must not be empty, unlike that of a call, because it is not checked here.
    void update(Node& node, float progress) override { change(node, progress); }

private:
    std::function<void(Node&, float)> change;
};

// Takes no time and passes on all it was given, so the next step begins in the same frame.
class Call : public Action {
public:
    explicit Call(std::function<void(Node*)> function) : function(std::move(function)) {}

    std::optional<float> advance(Node& node, float time) override {
        const ActionList::StartTime startTime(time);
        if (function)
            function(&node);
        // The node is not touched after the function, which may have removed it.
        return time;
    }

private:
    std::function<void(Node*)> function;
};

class Sequence : public Action {
public:
    explicit Sequence(std::vector<ActionPtr> steps) : steps(std::move(steps)) {}

    void start(Node&) override {
        current = 0;
        currentStarted = false;
    }

    std::optional<float> advance(Node& node, float time) override {
        while (current < steps.size()) {
            // A step starts only when its turn comes, so that it reads the node as the steps
            // before have left it.
            if (!std::exchange(currentStarted, true))
                steps[current]->start(node);
            const std::optional<float> rest = steps[current]->advance(node, time);
            // After a stop no further step may run on the node, which a callback may have removed.
            if (!rest || ActionList::isCurrentStopped())
                return std::nullopt;
            time = *rest;
            ++current;
            currentStarted = false;
        }
        // An empty sequence ends at once and gives back the whole time.
        return time;
    }

private:
    std::vector<ActionPtr> steps;
    std::size_t current = 0;
    bool currentStarted = false;
};

class Parallel : public Action {
public:
    explicit Parallel(std::vector<ActionPtr> actions) {
        for (ActionPtr& action : actions)
            branches.push_back({std::move(action)});
    }

    // All branches start together, before any of them is advanced, so each reads the same state of
    // the node.
    void start(Node& node) override {
        for (Branch& branch : branches) {
            branch.done = false;
            branch.action->start(node);
        }
    }

    std::optional<float> advance(Node& node, float time) override {
        // The branch that ends last leaves the least time over.
        float leastRest = time;
        bool allDone = true;
        for (Branch& branch : branches) {
            // A finished branch must not be advanced again: it would repeat its end value or its
            // call in every frame.
            if (branch.done)
                continue;
            const std::optional<float> rest = branch.action->advance(node, time);
            if (ActionList::isCurrentStopped())
                return std::nullopt;
            branch.done = rest.has_value();
            allDone &= branch.done;
            // If two branches end in this frame with 0.03 and 0.01 left, the rest is 0.01. A
            // branch that still runs does not lower it.
            leastRest = std::min(leastRest, rest.value_or(time));
        }
        return allDone ? std::optional(leastRest) : std::nullopt;
    }

private:
    struct Branch {
        ActionPtr action;
        bool done = false;
    };
    std::vector<Branch> branches;
};

// Runs one action again and again within the time given. With 0 times it ends at once without
// advancing the action.
class Repeat : public Action {
public:
    static constexpr int FOREVER = -1;

    Repeat(int times, ActionPtr action) : times(times), action(std::move(action)) {}

    void start(Node& node) override {
        rounds = 0;
        action->start(node);
    }

    std::optional<float> advance(Node& node, float time) override {
        while (times == FOREVER || rounds < times) {
            const std::optional<float> rest = action->advance(node, time);
            if (!rest || ActionList::isCurrentStopped())
                return std::nullopt;
            ++rounds;
            // Makes the action ready for the next round. It happens after the last round too,
            // where the actions of this file only read the node and change nothing on it.
            action->start(node);
            // An endless repetition of something that takes no time happens once a frame.
            if (times == FOREVER && *rest >= time)
                return std::nullopt;
            // A limited repetition of something that takes no time does all its rounds in one
            // frame.
            time = *rest;
        }
        return time;
    }

private:
    int times;
    int rounds = 0;
    ActionPtr action;
};

} // namespace

ActionPtr moveTo(float duration, Point position) {
    return std::make_unique<Move>(duration, position, false);
}

ActionPtr moveBy(float duration, Point distance) {
    return std::make_unique<Move>(duration, distance, true);
}

ActionPtr scaleTo(float duration, float scale) {
    return scaleTo(duration, scale, scale);
}

ActionPtr scaleTo(float duration, float scaleX, float scaleY) {
    return std::make_unique<Scale>(duration, Point{scaleX, scaleY});
}

ActionPtr rotateTo(float duration, float angle) {
    return std::make_unique<Rotate>(duration, angle, false);
}

ActionPtr rotateBy(float duration, float angle) {
    return std::make_unique<Rotate>(duration, angle, true);
}

ActionPtr fadeIn(float duration) {
    return fadeTo(duration, 255);
}

ActionPtr fadeOut(float duration) {
    return fadeTo(duration, 0);
}

ActionPtr fadeTo(float duration, int opacity) {
    return std::make_unique<Fade>(duration, opacity);
}

ActionPtr animate(std::vector<SpriteFrame> frames, float frameDuration) {
    return std::make_unique<Animate>(std::move(frames), frameDuration);
}

ActionPtr tween(float duration, std::function<void(Node&, float progress)> update) {
    return std::make_unique<Tween>(duration, std::move(update));
}

ActionPtr delay(float duration) {
    // The bare interval does nothing in begin and update, and so only lets time pass.
    return std::make_unique<IntervalAction>(duration);
}

ActionPtr call(std::function<void()> function) {
    // An empty function must not be wrapped, as the lambda would then call it and throw; a null
    // one is skipped by the call.
    if (!function)
        return callWithNode(nullptr);
    return callWithNode([function = std::move(function)](Node*) { function(); });
}

ActionPtr after(float seconds, std::function<void()> function) {
    return sequence(delay(seconds), call(std::move(function)));
}

ActionPtr callWithNode(std::function<void(Node*)> function) {
    return std::make_unique<Call>(std::move(function));
}

ActionPtr removeSelf() {
    // Belongs at the end of a sequence, since the node is taken from its parent here.
    return callWithNode([](Node* node) { node->removeFromParent(); });
}

ActionPtr sequence(std::vector<ActionPtr> steps) {
    return std::make_unique<Sequence>(std::move(steps));
}

ActionPtr parallel(std::vector<ActionPtr> branches) {
    return std::make_unique<Parallel>(std::move(branches));
}

ActionPtr repeat(int times, ActionPtr action) {
    return std::make_unique<Repeat>(times, std::move(action));
}

ActionPtr repeatForever(ActionPtr action) {
    return std::make_unique<Repeat>(Repeat::FOREVER, std::move(action));
}

} // namespace engine
