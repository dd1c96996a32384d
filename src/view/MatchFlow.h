// How the table and the dialogs move the match on.
#pragma once

#include "game/MatchHost.h"
#include "view/PlayerMoves.h"

#include <functional>

namespace zelvane::civ {

/// What the rules ask of the match screen, and on top of it what only a person at the screen can want.
class MatchFlow : public MatchHost {
public:
    /// Whether the person at the screen may end the phase now.
    virtual bool canEndPhase() const = 0;

    /// Shows the match as it is now. `shown` may be empty.
    virtual void refreshTable(MapEffect effect, std::function<void()> shown) = 0;

    // While something has started and not stopped, the screen takes no touches. Calls are counted.
    virtual void startLoading() = 0;
    virtual void stopLoading() = 0;

    // The pause menu
    virtual bool canUndo() const = 0;
    virtual void undoMove() = 0;
    virtual void undoPhase() = 0;
    virtual void giveUp() = 0;

    // Each of these replaces the screen.
    virtual void exitGame() = 0;
    virtual void startNewGame() = 0;
    virtual void startNextMission() = 0;
};

} // namespace zelvane::civ
