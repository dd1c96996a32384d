#include "scene/CivAppShell.h"

#include "engine/Director.h"
#include "scene/PreloadCivStartScene.h"

namespace zelvane::civ {

bool CivAppShell::onLaunch() {
    if (!AppShell::onLaunch())
        return false;
    engine::Director::get().runWithScene(PreloadCivStartScene::createScene());
    return true;
}

} // namespace zelvane::civ
