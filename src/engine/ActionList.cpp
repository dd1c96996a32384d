#include "engine/ActionList.h"

#include "engine/Node.h"

#include <algorithm>

namespace engine {

struct ActionList::Run {
    ActionPtr action;
    int tag;
    /// The round in which the action was started, when another action started it; 0 otherwise.
    unsigned round;
    /// Time that passed before the action could begin.
    float owedTime;
    bool started = false;
    bool stopped = false;
};

struct ActionList::NewRun {
    RefPtr<Node> node;
    std::shared_ptr<Run> run;
};

const ActionList::Run* ActionList::currentRun = nullptr;
float ActionList::startTime = 0;
unsigned ActionList::currentRound = 0;
std::vector<ActionList::NewRun> ActionList::newRuns;

ActionList::StartTime::StartTime(float time) : outer(startTime) {
    startTime = time;
}

ActionList::StartTime::~StartTime() {
    startTime = outer;
}

bool ActionList::isCurrentStopped() {
    return currentRun && currentRun->stopped;
}

void ActionList::add(Node& node, ActionPtr action, int tag) {
    const unsigned round = currentRun ? currentRound : 0;
    runs.push_back(std::make_shared<Run>(Run{std::move(action), tag, round, startTime}));
    if (currentRun && startTime > 0)
        newRuns.push_back({&node, runs.back()});
}

void ActionList::stopAll() {
    // The list is emptied first: what dies with an action may come back here.
    std::vector<std::shared_ptr<Run>> stopped;
    stopped.swap(runs);
    for (const auto& run : stopped)
        run->stopped = true;
}

void ActionList::stop(int tag) {
    auto found = std::find_if(runs.begin(), runs.end(), [tag](const auto& run) { return run->tag == tag; });
    if (found == runs.end())
        return;
    const std::shared_ptr<Run> run = *found;
    run->stopped = true;
    runs.erase(found);
}

bool ActionList::has(int tag) const {
    return std::any_of(runs.begin(), runs.end(), [tag](const auto& run) { return run->tag == tag; });
}

void ActionList::advanceRun(Node& node, const std::shared_ptr<Run>& run, float time) {
    const Run* outerRun = std::exchange(currentRun, run.get());
    if (!run->started) {
        run->started = true;
        run->action->start(node);
    }
    const bool done = run->action->advance(node, time + std::exchange(run->owedTime, 0.0f)).has_value();
    currentRun = outerRun;
    if (done && !run->stopped) {
        run->stopped = true;
        std::erase(runs, run);
    }
}

void ActionList::advance(Node& node, float time) {
    const std::vector<std::shared_ptr<Run>> present = runs;
    for (const auto& run : present) {
        // Actions that were started in this round have not lived through the frame's time.
        if (!run->stopped && run->round != currentRound)
            advanceRun(node, run, time);
    }
}

void ActionList::advanceNewRuns() {
    // Actions without duration that start each other for ever go on in the next frame.
    constexpr int MAXIMUM_CHAIN = 64;
    for (int link = 0; link < MAXIMUM_CHAIN && !newRuns.empty(); ++link) {
        std::vector<NewRun> started;
        started.swap(newRuns);
        for (const NewRun& newRun : started) {
            if (!newRun.run->stopped && newRun.node->isRunning())
                newRun.node->actions->advanceRun(*newRun.node, newRun.run, 0);
        }
    }
    newRuns.clear();
}

void ActionList::collect(Node& node, std::vector<RefPtr<Node>>& nodes) {
    if (node.actions && !node.actions->isEmpty())
        nodes.emplace_back(&node);
    for (const RefPtr<Node>& part : node.parts)
        collect(*part, nodes);
    for (const RefPtr<Node>& child : node.children)
        collect(*child, nodes);
}

void ActionList::advanceAll(Node& root, float time) {
    // 0 stands for actions that no other action started.
    if (++currentRound == 0)
        currentRound = 1;
    std::vector<RefPtr<Node>> nodes;
    collect(root, nodes);
    for (const RefPtr<Node>& node : nodes) {
        if (node->isRunning())
            node->actions->advance(*node, time);
    }
    advanceNewRuns();
}

} // namespace engine
