// Loads what a match shows, and begins the match.
#pragma once

#include "scene/LoadingScene.h"
#include "scene/match/MatchRequest.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// Keeps the request until everything is loaded and the match can begin.
class PreloadCivGameScene : public LoadingScene {
public:
    static engine::Scene* createScene(MatchRequest request);

    explicit PreloadCivGameScene(MatchRequest request) : request(std::move(request)) {}
    const MatchRequest& getRequest() const { return request; }

protected:
    std::vector<std::string> getTextures() const override;
    void preloadSounds() override;
    engine::Scene* createNextScene() override;

private:
    MatchRequest request;
};

} // namespace zelvane::civ
