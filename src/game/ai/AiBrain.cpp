/*
 * Points the shared planner at the computer player who moves, and reaches the match and the rules
 * through the game client.
 */
#include "game/ai/AiBrain.h"

#include "game/ai/AiPlayer.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/rules/Brain.h"

namespace zelvane::civ {

engine::RefPtr<AiBrain> AiBrain::create() {
    return engine::RefPtr<AiBrain>::adopt(new AiBrain());
}

AiBrain::AiBrain() = default;

AiBrain::~AiBrain() = default;

// Has to come before anything that reads the seat, which is looked up in the present match.
void AiBrain::setAiPlayer(AiPlayer* player) {
    aiPlayer = player;
    seat = getMatch()->getPlayerPos(player->getId());
}

Civilization* AiBrain::getCivilization() const {
    return aiPlayer->getCivilization();
}

Match* AiBrain::getMatch() {
    return gameClient->getMatch();
}

Brain* AiBrain::getBrain() {
    return gameClient->getBrain();
}

} // namespace zelvane::civ
