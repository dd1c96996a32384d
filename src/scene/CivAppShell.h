// The application: launches the game into its first scene.
#pragma once

#include "framework/AppShell.h"
#include "scene/SceneActivityListener.h"

namespace zelvane::civ {

/// From the moment it exists, the activity's reports and the store's failures reach the screens.
class CivAppShell : public AppShell {
public:
    CivAppShell();
    ~CivAppShell() override;
    bool onLaunch() override;

private:
    SceneActivityListener activityListener;
};

/// Shows the error toast as soon as the start menu or a match is on the screen.
void tellOfFailedSave();

} // namespace zelvane::civ
