// The running program as the system sees it: launched, sent to the background, brought back, closed.
#pragma once

#include <SDL.h>

#include <set>

namespace engine {

/// The game derives from it and makes one object that lives as long as the program. Window events reach the
/// director through it.
class Application {
public:
    virtual ~Application() = default;

    /// Sets everything up and runs the first scene; false ends the program.
    virtual bool onLaunch() = 0;
    /// Also when the window is closed.
    virtual void onEnterBackground() {}
    virtual void onEnterForeground() {}
    virtual void onScreenSizeChanged(int /*width*/, int /*height*/) {}

    /// Launches and runs frames until the director ends; gives the program's exit code.
    int run();

    /// Passes an event of the window on to the scene or to the functions above.
    void handleEvent(const SDL_Event& event);

private:
    static constexpr int MOUSE_TOUCH = 0;

    void handleEvents();
    void handleKeyDown(int keyCode);
    void handleWindowEvent(const SDL_WindowEvent& event);
    void setInBackground(bool value);
    void enterBackground();

    bool inBackground = false;
    bool mouseHeld = false;
    /// Keys that went down while somebody was typing; their release is not meant for the scene.
    std::set<int> typingKeys;
};

} // namespace engine
