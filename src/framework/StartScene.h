// The start menu: a ring of buttons that folds away for the choice of how to play.
#pragma once

#include "engine/Sprite.h"
#include "framework/CustomShapeMenu.h"
#include "framework/Scene.h"

#include <functional>
#include <vector>

namespace zelvane {

/// The ways to play. The numbers are the tags of their toggles and what is stored as the last choice.
enum PlayMode {
    PLAY_NOTHING = 0,
    PLAY_ALONE = 1,
    PLAY_WITH_INVITED = 2,
    PLAY_QUICK_ONLINE = 3,
    PLAY_SAVED_MATCH = 4,
    PLAY_PASS_AND_PLAY = 5
};

/// Builds and runs the menu; what its buttons lead to is left to the game. First there is a ring of buttons
/// around the play button. Play folds the ring into the middle and opens the toggles of the play modes in its
/// place; then play starts the chosen mode, and the back key leads back to the ring.
class StartScene : public Scene {
public:
    bool init() override;
    void onKeyReleased(engine::Key key) override;

    /// The activity has answered a sign-in.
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
    struct RingButtonLook;
    /// A button of the ring and its place while the ring is open.
    struct RingButton {
        engine::MenuItem* item;
        engine::Point place;
    };

    // Building the screen
    void addRing();
    engine::MenuItem* addRingButton(const RingButtonLook& look, bool signedInLook);
    void addPlayModes();
    void addPersistentMenu();
    engine::MenuItem* createSignInButton();

    // Between ring and play modes
    void openPlayModes();
    void closePlayModes();
    void moveRing(bool open, std::function<void()> finished);
    void scalePlayModes(float scale, std::function<void()> finished);

    // Taps
    void menuRingCallback(const RingButtonLook& look);
    void menuPressedCallback(CustomShapeMenuItemToggle* toggle);
    void menuPlayCallback();
    void menuSigninInOutCallback();

    /// Shows the looks that fit whether the player is signed in.
    void refreshMenuButtons();
    bool isWaitingForActivity();

    // The children keep them alive.
    engine::Sprite* menu1Background = nullptr;
    engine::Menu* menu1 = nullptr;
    engine::Sprite* circle = nullptr;
    CustomShapeMenu* menu2 = nullptr;
    engine::MenuItem* playButton = nullptr;

    /// In the order in which they fold.
    std::vector<RingButton> ring;
    std::vector<CustomShapeMenuItemToggle*> modeToggles;
    std::vector<engine::Node*> shownSignedIn;
    std::vector<engine::Node*> shownSignedOut;

    /// The menus are changing over.
    bool menuAnimating = false;
    /// The player asked for the sign-in that is under way; a silent one makes no sound.
    bool userStartedAuth = false;
};

/// The start menu if it is the running screen, else null.
StartScene* getRealStartScene();

} // namespace zelvane
