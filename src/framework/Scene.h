// The base of every screen: a layer with its own dialogs and its own notification bar.
#pragma once

#include "engine/Director.h"
#include "engine/Layer.h"
#include "framework/DialogManager.h"

namespace zelvane {

class Toast;

/// The tags under which the layers of the screens hang in their engine scenes, so that others find them.
struct SceneTag {
    static constexpr int START_MENU = 1000;
    static constexpr int MATCH = 2000;
    static constexpr int MATCH_LOADING = 3000;
    static constexpr int START_LOADING = 4000;
};

/// Dialogs and toasts belong to the screen on which they were opened and go with it.
class Scene : public engine::Layer {
public:
    static constexpr int TOAST_TAG = 999;
    static constexpr int TOAST_Z = 80;

    Scene();
    bool init() override;

    DialogManager* getDialogManager() { return &dialogManager; }
    /// Null before `init`.
    Toast* getToast() const { return toast; }

    /// Puts a layer under its tag into a new engine scene, which can then be run. The engine scene stays
    /// empty when there is no layer.
    static engine::Scene* wrap(Scene* layer, int tag);

private:
    DialogManager dialogManager;
    Toast* toast = nullptr;
};

/// The layer of the running screen if it has this tag and is a T, else null.
template <class T>
T* getRunningLayer(int tag) {
    engine::Scene* scene = engine::Director::get().getRunningScene();
    return scene ? scene->getChild<T>(tag) : nullptr;
}

} // namespace zelvane
