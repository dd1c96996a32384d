#include "game/MatchHost.h"

#include "game/GameClient.h"

namespace zelvane::civ {

MatchHost::~MatchHost() {
    if (gameClient && gameClient->getGameScene() == this)
        gameClient->setGameScene(nullptr);
}

} // namespace zelvane::civ
