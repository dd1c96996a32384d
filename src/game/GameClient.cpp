/*
 * Builds the physical cards for a number of players and answers who is shown, who is on turn and
 * who may act. Most answers compare the shown seat with the turn owner of the current match, which
 * `setMatch` replaces. Cards are made once, in the constructor, and outlast such a replacement.
 */
#include "game/GameClient.h"

#include "game/ai/AiBrain.h"
#include "game/component/CardData.h"
#include "game/component/CardFactory.h"
#include "game/Match.h"
#include "game/MatchHost.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

engine::RefPtr<GameClient> gameClient;

engine::RefPtr<GameClient> GameClient::create(MatchHost* gameScene, int playersCount) {
    return engine::RefPtr<GameClient>::adopt(new GameClient(gameScene, playersCount));
}

GameClient::GameClient(MatchHost* gameScene, int playersCount)
    : brain(Brain::create()), aiBrain(AiBrain::create()), gameScene(gameScene) {
    // The initializers run first, so both brains are created while there are no cards yet.
    createCards(playersCount);
}

GameClient::~GameClient() = default;

void GameClient::createCards(int playersCount) {
    for (const CardEntry& entry : CardData::getInstance().getCards())
        addCard(entry.id, CardData::getCopies(entry.id, playersCount));
}

void GameClient::addCard(int cardId, int copies) {
    // Copies count from 1, and the instance id is generated from card and copy, just as the lookup
    // by copy does.
    for (int copy = 1; copy <= copies; ++copy)
        cards.emplace(CardData::generateId(cardId, copy), CardFactory::createCard(cardId, copy));
}

void GameClient::setMatch(engine::RefPtr<Match> newMatch) {
    match = std::move(newMatch);
}

Player* GameClient::getActivePlayer() const {
    return match ? match->getPlayer(activePlayerPos) : nullptr;
}

Civilization* GameClient::getCivilization(int seat) const {
    // Needs a match, and throws for a seat beyond the last.
    return match->getPlayer(seat)->getCivilization();
}

int GameClient::getPlayersCount() const {
    return match ? match->getPlayersCount() : 0;
}

std::string GameClient::getMyParticipantId() const {
    // Null also when the turn owner's id belongs to no seat.
    const Player* player = match ? match->getCurrentPlayer() : nullptr;
    return player ? player->getId() : std::string();
}

bool GameClient::isShownSeatOnTurn() const {
    return activePlayerPos == match->getCurrentPlayerPos();
}

bool GameClient::canShownSeatMove() const {
    return isShownSeatOnTurn() && !match->isEnded();
}

bool GameClient::isShownSeatPlayedHere() const {
    return getActivePlayer()->isPlayingOnThisDevice();
}

bool GameClient::isOwnView() const {
    // Offline the view follows the turn: with seat 0 on turn, showing seat 1 is a foreign view.
    return match->isOnline() ? isShownSeatPlayedHere() : isShownSeatOnTurn();
}

bool GameClient::canShownSeatAnswer() const {
    const PendingAction* action = match->getWorld()->getPendingAction();
    // The order matters: the first player may be asked for once there is an action that has
    // players.
    return action && action->hasPlayers() && action->getFirstPlayerPos() == activePlayerPos &&
           isShownSeatOnTurn() && isShownSeatPlayedHere();
}

Card* GameClient::getCardById(int instanceId) const {
    const auto found = cards.find(instanceId);
    return found == cards.end() ? nullptr : found->second.get();
}

Card* GameClient::getCardByCardIdDeckNr(int cardId, int copy) const {
    return getCardById(CardData::generateId(cardId, copy));
}

} // namespace zelvane::civ
