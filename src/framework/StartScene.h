// The start menu: a ring of buttons that folds away for the choice of how to play.
#pragma once

#include "framework/CustomShapeMenu.h"
#include "framework/Scene.h"

#include <vector>

namespace zelvane {

/// Builds and runs the menu; what its buttons lead to is left to the game.
class StartScene : public Scene {
public:
    bool init() override;
    void onKeyReleased(engine::Key key) override;

    // Signing in
    /// Whether the player asked for the sign-in that is under way.
    bool hasUserStartedAuth() const { return userStartedAuth; }
    /// The activity has answered; the buttons follow.
    void onAuthorizationFinish(bool success);
    /// The sign that an answer of the activity is awaited, or null.
    virtual engine::Node* getLoading() = 0;

protected:
    // What the buttons lead to
    virtual void showHelp() = 0;
    virtual void showSettings() = 0;
    virtual void startQuickOnlineGame() = 0;
    virtual void continueGame() = 0;
    virtual void startPassAndPlay() = 0;
    virtual void startSinglePlayer() = 0;
    virtual void showLeaderboards() = 0;
    /// The back key was released with nothing left to go back to.
    virtual void exitGame() = 0;

    void showPleaseLoginToast();

private:
    bool userStartedAuth = false;
};

/// The start menu if it is the running screen, else null.
StartScene* getRealStartScene();

} // namespace zelvane
