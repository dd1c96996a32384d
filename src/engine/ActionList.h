// The actions that one node runs, and the clock that drives all of them.
#pragma once

#include "engine/Action.h"

#include <memory>
#include <vector>

namespace engine {

/// Actions may start, stop and remove anything while they run: whatever is being run stays alive until it
/// returns.
class ActionList {
public:
    void add(Node& node, ActionPtr action, int tag);
    void stopAll();
    void stop(int tag);
    bool isEmpty() const { return runs.empty(); }
    bool has(int tag) const;

    /// Moves the actions of a node and of everything below it on by `time`.
    static void advanceAll(Node& root, float time);

    /// Whether the action that is being run just now was stopped by something it called. Actions made of
    /// several steps ask before they go on.
    static bool isCurrentStopped();

    /// While it lives, newly started actions are already `time` old. A call step that comes late passes its
    /// delay on this way, so chains of actions that start each other keep exact time.
    class StartTime {
    public:
        explicit StartTime(float time);
        ~StartTime();

    private:
        float outer;
    };

private:
    struct Run;
    struct NewRun;

    void advance(Node& node, float time);
    void advanceRun(Node& node, const std::shared_ptr<Run>& run, float time);
    static void advanceNewRuns();
    static void collect(Node& node, std::vector<RefPtr<Node>>& nodes);

    std::vector<std::shared_ptr<Run>> runs;

    static const Run* currentRun;
    static float startTime;
    static unsigned currentRound;
    static std::vector<NewRun> newRuns;
};

} // namespace engine
