// Loads what a match shows, and begins the match.
#pragma once

#include "scene/LoadingScene.h"

namespace zelvane::civ {

/// Which match to show: a new or a continued one, on this device or online.
struct MatchRequest {
    static constexpr int FREE_GAME = -1;

    bool newGame = true;
    bool online = false;
    /// The text of an online match that was begun before.
    std::string matchData{};
    std::vector<std::string> participantIds{};
    /// 1 to 8 for a tutorial mission.
    int missionId = FREE_GAME;
};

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
