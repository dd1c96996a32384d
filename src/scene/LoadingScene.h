// The screen with the progress bar that comes before the larger ones.
#pragma once

#include "engine/Sprite.h"
#include "framework/Scene.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// Loads pictures, then sounds, and gives way to the next scene. It stays alive until the last picture is
/// there, even when it was replaced or closed before; then no other scene follows.
class LoadingScene : public Scene {
public:
    bool init() override;

protected:
    virtual std::vector<std::string> getTextures() const = 0;
    virtual void preloadSounds() = 0;
    virtual engine::Scene* createNextScene() = 0;

private:
    void loadingCallBack();

    int texturesCount = 0;
    int texturesLoaded = 0;
    /// A child of the layer.
    engine::Sprite* progressBar = nullptr;
};

} // namespace zelvane::civ
