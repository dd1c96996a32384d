/*
 * Turns the two flags given at construction into one of four set-up calls and loads the shared
 * icons.
 */
#include "framework/GameScene.h"

#include "engine/FrameCache.h"

namespace zelvane {

bool GameScene::init() {
    if (!Scene::init())
        return false;
    engine::FrameCache::get().addAtlas("icons.plist");
    return true;
}

bool GameScene::initGame(const std::string& match, const std::vector<std::string>& participantIds,
                         int mission) {
    // The mission counts only for a new local match; match and participants only for online ones.
    if (online)
        return newGame ? createOnlineGame(match, participantIds) : loadOnlineGame(match, participantIds);
    return newGame ? createLocalGame(mission) : loadLocalGame();
}

GameScene* getRealGameScene() {
    return getRunningLayer<GameScene>(SceneTag::MATCH);
}

} // namespace zelvane
