/*
 * Makes a root node that starts out as large as the window.
 */
#include "engine/Scene.h"

#include "engine/Director.h"

namespace engine {

Scene* Scene::create() {
    return createNode<Scene>();
}

Scene::Scene() {
    setContentSize(Director::get().getWindowSize());
}

} // namespace engine
