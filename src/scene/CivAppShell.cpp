#include "scene/CivAppShell.h"

#include "engine/Director.h"
#include "engine/Store.h"
#include "framework/Language.h"
#include "framework/Toast.h"
#include "scene/PreloadCivStartScene.h"

namespace zelvane::civ {

CivAppShell::CivAppShell() {
    ActivityListener::set(&activityListener);
    engine::Store::shared().setOnWriteFailed(tellOfFailedSave);
}

CivAppShell::~CivAppShell() {
    engine::Store::shared().setOnWriteFailed(nullptr);
    ActivityListener::set(nullptr);
}

bool CivAppShell::onLaunch() {
    if (!AppShell::onLaunch())
        return false;
    engine::Director::get().runWithScene(PreloadCivStartScene::createScene());
    return true;
}

void tellOfFailedSave() {
    // Not at once: a screen that is being left may be the one that saves.
    engine::Director::get().callNextFrame([] {
        if (!SceneActivityListener::getScreen())
            return tellOfFailedSave();
        // A dialog may follow the end of a phase.
        Toast::showErrorAbove(*engine::Director::get().getRunningScene(), __("GAME_NOT_SAVED"), true);
    });
}

} // namespace zelvane::civ
