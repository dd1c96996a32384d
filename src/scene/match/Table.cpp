/*
 * Builds the map, the HUD and the hand in the order they depend on each other, and offers the few
 * actions that touch several of them. Picture atlases are loaded first, then the board is made and
 * handed to the HUD, which supplies the hand.
 */
#include "scene/match/Table.h"

#include "dialogs/row/CardRowDialog.h"
#include "engine/FrameCache.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/MatchMoves.h"
#include "scene/match/MatchScreens.h"
#include "view/hand/HandSprite.h"
#include "view/hud/GameGUI.h"
#include "view/map/Board.h"
#include "view/pictures/BuildingPictures.h"

namespace zelvane::civ {

Table::Table(CivGameScene& scene) : scene(scene) {
    loadBuildingAtlases();
    engine::FrameCache::get().addAtlas("civ/workers.plist");
    board = Board::create(scene.getScreens(), scene);
    scene.addChild(board);
    gui = GameGUI::create(scene, scene.getScreens(), scene, scene.getMoves(), *board);
    hand = gui->getHand();
}

bool Table::isCardOnItsWay() const {
    const CardRowDialog* row = CardRowDialog::find(*scene.getDialogManager());
    // The row counts only while its dialog is open; find gives null otherwise.
    return hand->isCardMoving() || hand->getAnimatingHand() || (row && row->isCardMoving());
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
