#include "scene/match/Table.h"

#include "engine/FrameCache.h"
#include "framework/ScreenScale.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/MatchMoves.h"
#include "scene/match/MatchScreens.h"
#include "view/hand/HandSprite.h"
#include "view/hud/GameGUI.h"
#include "view/map/Board.h"

namespace zelvane::civ {

namespace {

/// The large pictures of the buildings fill several atlases.
void addAtlases() {
    engine::FrameCache& frames = engine::FrameCache::get();
    for (int atlas = 0; atlas < (isLargeResource() ? 5 : 1); ++atlas)
        frames.addAtlas(getFullPath("map/map_buildings_" + std::to_string(atlas) + ".plist"));
    frames.addAtlas("civ/workers.plist");
}

} // namespace

Table::Table(CivGameScene& scene) {
    addAtlases();
    board = Board::create(scene.getScreens(), scene);
    scene.addChild(board);
    gui = GameGUI::create(scene, scene.getScreens(), scene, scene.getMoves(), *board);
    hand = gui->getHand();
}

bool Table::isCardOnItsWay() const {
    return hand->isCardMoving() || hand->getAnimatingHand();
}

void Table::putHandAway() {
    hand->backToNormal();
    hand->hide();
}

void Table::stopActions() {
    board->stopActions();
    gui->stopActions();
}

} // namespace zelvane::civ
