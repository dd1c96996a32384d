// Lets computer players move at a pace that a person can follow.
#pragma once

namespace zelvane::civ {

class AiThinkDialog;
class CivGameScene;

/// A computer plays its phase in one call, once the overlay has shown it thinking. That call ends with the
/// hand-over, which starts the next computer, so their turns run as a chain. The pause menu holds the chain.
class ComputerTurns {
public:
    explicit ComputerTurns(CivGameScene& scene) : scene(scene) {}

    /// False once the match has ended.
    static bool isComputerOnTurn();

    /// Does nothing unless a computer is on turn.
    void start();
    /// The pause menu has gone: makes the move that it held back, if any.
    void resume();

private:
    void move();
    /// Null when there is none or when it is on its way out.
    AiThinkDialog* getOverlay() const;

    CivGameScene& scene;
    bool isMoveHeldBack = false;
};

} // namespace zelvane::civ
