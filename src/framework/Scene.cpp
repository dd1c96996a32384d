/*
 * Gives each screen its shared parts: dialogs work from construction on, the toast only after
 * init, which a subclass has to run first.
 */
#include "framework/Scene.h"

#include "framework/Toast.h"

namespace zelvane {

Scene::Scene() : dialogManager(this) {}

bool Scene::init() {
    if (!Layer::init())
        return false;
    toast = Toast::create();
    addChild(toast, TOAST_Z, TOAST_TAG);
    return true;
}

engine::Scene* Scene::wrap(Scene* layer, int tag) {
    engine::Scene* scene = engine::Scene::create();
    if (layer)
        scene->addChild(layer, 0, tag);
    return scene;
}

} // namespace zelvane
