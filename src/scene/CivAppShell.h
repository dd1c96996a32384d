// The application: launches the game into its first scene.
#pragma once

#include "framework/AppShell.h"
#include "scene/SceneActivityListener.h"

namespace zelvane::civ {

class CivAppShell : public AppShell {
public:
    bool onLaunch() override;

private:
    SceneActivityListener activityListener;
};

} // namespace zelvane::civ
