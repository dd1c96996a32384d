// Sets up everything that the first scene needs, and rests while the player is elsewhere.
#pragma once

#include "engine/Application.h"

namespace zelvane {

/// The part of the application that any game on this framework has. The game derives from it, calls the
/// functions here from its own and runs its first scene at launch.
class AppShell : public engine::Application {
public:
    /// Fits the design to the screen, chooses the picture set and reads the translations. A window that was
    /// made before is used as it is; without one a default one opens.
    bool onLaunch() override;
    void onEnterBackground() override;
    void onEnterForeground() override;
};

/// Ends the program after this frame. As when the window is closed, nothing that was played is lost.
void exitApplication();

} // namespace zelvane
