/*
 * Puts the match display on the screen and tells where its parts rest, in world coordinates, by
 * looking up fixed places. Its refreshing methods draw nothing themselves, but refresh still
 * reports back, so that a caller waiting for it goes on.
 */
#include "view/GameGUI.h"

#include "view/hud/HudPlaces.h"

namespace zelvane::civ {

GameGUI* GameGUI::create(engine::Node& screen, Screens& screens, MatchFlow& flow, PlayerMoves& moves,
                         Board& board) {
    return engine::createNode<GameGUI>(screen, screens, flow, moves, board);
}

GameGUI::GameGUI(engine::Node& screen, Screens& screens, MatchFlow& flow, PlayerMoves& moves, Board& board)
    : screen(screen), screens(screens), flow(flow), moves(moves), board(board) {}

bool GameGUI::init() {
    // Adds itself to the screen, so whoever creates it must not add it a second time.
    screen.addChild(this, Z);
    return true;
}

// Runs shown before returning, whatever the effect; an empty one is allowed.
void GameGUI::refresh(MapEffect, std::function<void()> shown) {
    if (shown)
        shown();
}

void GameGUI::refreshCivilActions() {}
void GameGUI::forgetWarnings() {}
void GameGUI::addCardToHand(Card*) {}

void GameGUI::stopActions() {
    cleanup();
}

// Where things rest

engine::Point GameGUI::getPlayerPos() {
    return HudPlace::inWorld(HudPlace::PORTRAIT);
}

engine::Point GameGUI::getLeaderPos() {
    return HudPlace::inWorld(HudPlace::LEADER);
}

engine::Point GameGUI::getGovernmentPos() {
    return HudPlace::inWorld(HudPlace::GOVERNMENT);
}

engine::Point GameGUI::getPactPos() {
    return HudPlace::inWorld(HudPlace::PACT);
}

engine::Point GameGUI::getTacticPos() {
    return HudPlace::inWorld(HudPlace::TACTIC);
}

engine::Point GameGUI::getStatPos(int statId) {
    // Stat ids count from 1, so id 1 is the first place.
    return HudPlace::inWorld(HudPlace::STATS[statId - 1]);
}

} // namespace zelvane::civ
