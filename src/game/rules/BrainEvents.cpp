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

// The event no longer counts as due, even if there turns out to be none and the result is false.
// With the setting for played events on, the card just played takes place itself, except in
// missions, and must therefore leave the future events.
bool Brain::resolveLastEvent(Player* player, Card* played) {
    const Match* match = gameClient->getMatch();
    World* world = match->getWorld();
    world->setEventDue(false);
    Card* event = world->getLastPresentEvent();
    if (gameClient->getResolvePlayedEvents() && !match->isMission()) {
        world->removeFutureEvent(played);
        event = played;
    }
    return event && resolveEvent(player, played, event);
}

bool Brain::resolveEvent(Player* player, Card* played, Card* event) {
    World* world = gameClient->getMatch()->getWorld();
    world->resolvePresentEvent(event);
    // There may be no played card, in which case nothing is credited.
    if (played)
        advance(player, Achievements::ACH_1000_CULTURE, played->getEra());

    // Starts out closed. The auction or the effect may open it, and has to do so before the world
    // takes the action over below.
    auto action = PendingAction::create(event, PendingAction::EVENT_CLOSED, player->getId());
    if (event->getType() == Card::TYPE_COLONY)
        openAuction(*action);
    else
        applyEvent(*action, player->getCivilization());
    world->addPendingAction(std::move(action));

    if (world->getPresentEvents().empty())
        world->switchEvents();
    return true;
}

// Takes free workers first and notes the rest as a debt. With 3 people wanted and 1 free worker, 2
// are left: the results are -1, 2, 0 and 1, and false tells the caller to ask the player.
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
