// The running program as the system sees it: launched, sent to the background, brought back, closed.
#pragma once

#include "engine/Geometry.h"

namespace engine {

/// The game derives from it and makes one object that lives as long as the program. Window events reach the
/// director through it.
class Application {
public:
    Application();
    virtual ~Application() = default;
    static Application* get();

    /// Sets everything up and runs the first scene; false ends the program.
    virtual bool onLaunch() = 0;
    virtual void onEnterBackground() {}
    virtual void onEnterForeground() {}
    virtual void onScreenSizeChanged(int /*width*/, int /*height*/) {}

    /// Launches and runs frames until the director ends; gives the program's exit code.
    int run();

private:
    void handleEvents();
    void handleFocusLost();
    void enterBackground();
    void enterForeground();

    bool inBackground = false;
};

} // namespace engine
