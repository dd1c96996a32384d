// What the state and the rules of a match ask of the place where it is played.
#pragma once

#include <functional>

namespace zelvane::civ {

class Card;

/// The one way from the game back to its surroundings. The match scene implements it behind the window; a
/// match without a window implements it in a few lines. Everything else the game keeps to itself.
class MatchHost {
public:
    /// Leaves no pointer behind in `gameClient`.
    virtual ~MatchHost();

    /// A move was carried out: keep a snapshot of the match to which undo can return.
    virtual void addTurnAction() = 0;
    /// The player on turn has finished the phase, or answered the pending action.
    virtual void endPhase() = 0;
    /// An event card was played: resolve the last present event.
    virtual void resolveLastEvent(Card* event) = 0;

    /// Show the match as it is now and call back when that is done.
    virtual void refresh(std::function<void()> shown) = 0;
    /// A new round has begun: hunger and unrest may be warned of again.
    virtual void forgetWarnings() = 0;
};

} // namespace zelvane::civ
