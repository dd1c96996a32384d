// The end of a match on the screen.
#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

class CivGameScene;
class EndGameSumDialog;
class PendingAction;

/// A match that was played to its end is announced; then its last events take place one by one in the
/// summary, and the winners follow. A cancelled match has only its ranking, a mission only its result.
class Finale {
public:
    using Step = std::function<void()>;

    explicit Finale(CivGameScene& scene);
    ~Finale();

    // Ways to the end
    /// The phase that has just ended was the last.
    void begin();
    /// A match was loaded that had ended already.
    void resume();
    /// Tells that the last events are about to take place, and then lets them.
    void announce();
    void showCancellation();
    /// The goal of the mission is reached.
    void endMission();

    // Afterwards
    /// Lets the last events take place unseen, for a summary that was closed early or never shown.
    void resolveRemainingEvents();
    /// The summary, the ranking or the end of the mission once more, whichever fits.
    void showResult(Step closed);
    /// They belong to a match that is being replaced.
    void forgetEvents();

private:
    void beginSummary();
    /// Null when none is left.
    PendingAction* resolveNextEvent();
    void showNextEvent();
    void crownWinners();

    // The dialogs
    EndGameSumDialog* createSummary(int eventsCount);
    void showFinishedSummary(Step closed);
    void showEvent(PendingAction* event, engine::Point from, Step closed);
    void showWinners(Step closed = nullptr);
    void showMissionResult(Step closed = nullptr);

    CivGameScene& scene;
    /// What the last events did, in the order in which they took place.
    std::vector<engine::RefPtr<PendingAction>> finalEvents;
    bool areWinnersCrowned = false;
};

} // namespace zelvane::civ
