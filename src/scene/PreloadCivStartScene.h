// The first screen of the program; it loads what the start menu shows.
#pragma once

#include "scene/LoadingScene.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// Gives way to the start menu.
class PreloadCivStartScene : public LoadingScene {
public:
    static engine::Scene* createScene();

protected:
    std::vector<std::string> getTextures() const override;
    void preloadSounds() override;
    engine::Scene* createNextScene() override;
};

} // namespace zelvane::civ
