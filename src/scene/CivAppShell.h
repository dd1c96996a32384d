// The application: launches the game into its first scene.
#pragma once

#include "framework/AppShell.h"

namespace zelvane::civ {

class CivAppShell : public AppShell {
public:
    bool onLaunch() override;
    void onEnterBackground() override;
    void onEnterForeground() override;
};

} // namespace zelvane::civ
