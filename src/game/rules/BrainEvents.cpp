// Events: a card is played face down among the future events, and one of the present events takes place.
#include "framework/Achievements.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

bool Brain::resolveLastEvent(Card* played, Civilization* civilization) {
    Card* event = gameClient->getMatch()->getWorld()->getLastPresentEvent();
    return event && resolveEvent(played, event, civilization);
}

bool Brain::resolveEvent(Card* played, Card* event, Civilization* civilization) {
    const Match* match = gameClient->getMatch();
    const Player* current = match->getCurrentPlayer();
    World* world = match->getWorld();
    world->resolvePresentEvent(event);
    if (played)
        advance(current, Achievements::ACH_1000_CULTURY, played->getEra());

    auto action = PendingAction::create(event, PendingAction::EVENT_CLOSED, current->getId());
    if (event->getType() == Card::TYPE_COLONY)
        openAuction(*action);
    else
        applyEvent(*action, civilization);
    world->addPendingAction(std::move(action));

    if (world->getPresentEvents().empty())
        world->switchEvents();
    return true;
}

bool Brain::takePeople(PendingAction& action, int seat, Civilization& civilization, int count) {
    const int freeWorkers = std::min(count, civilization.getStats().getFreeWorkers());
    civilization.sacrificeFreeWorkers(freeWorkers);
    const int left = count - freeWorkers;
    action.addResult(seat, PendingAction::RESULT_DEFAULT, left == 0 ? count : -1);
    action.addResult(seat, PendingAction::RESULT_BUILDINGS, left);
    action.addResult(seat, PendingAction::RESULT_BUILDINGS_DESTROYED, 0);
    action.addResult(seat, PendingAction::RESULT_POPULATION, freeWorkers);
    return left == 0;
}

void Brain::recountAll() {
    for (const auto& player : gameClient->getMatch()->getPlayers())
        player->getCivilization()->recountStats();
}

} // namespace zelvane::civ
