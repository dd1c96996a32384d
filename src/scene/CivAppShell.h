// The application: launches the game into its first scene.
#pragma once

#include "framework/AppShell.h"
#include "scene/SceneActivityListener.h"

namespace zelvane::civ {

/// From the moment it exists, the activity's reports reach the screens.
class CivAppShell : public AppShell {
public:
    CivAppShell() { ActivityListener::set(&activityListener); }
    ~CivAppShell() override { ActivityListener::set(nullptr); }
    bool onLaunch() override;

private:
    SceneActivityListener activityListener;
};

} // namespace zelvane::civ
