/*
 * Settles the score of the match that the game client holds, using the rules engine for every
 * change. Events of the last era are resolved one at a time, each leaving a pending action that is
 * recorded, cleared and handed back to the caller. The winners have to be recorded after the last
 * event, because events can still change the culture by which the leaders are found.
 */
#include "game/MatchEnd.h"

#include "game/component/Card.h"
#include "game/component/Stat.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

int MatchEnd::countEventsLeft() {
    return int(gameClient->getMatch()->getWorld()->getEventsByEra(Card::LAST_ERA).size());
}

engine::RefPtr<PendingAction> MatchEnd::resolveNextEvent() {
    const Match* match = gameClient->getMatch();
    World* world = match->getWorld();
    Card* event = world->getEventByEra(Card::LAST_ERA);
    if (!event)
        return nullptr;
    Brain* brain = gameClient->getBrain();
    brain->resolveEvent(match->getCurrentPlayer(), nullptr, event);
    world->removeFutureEvent(event);
    world->removePresentEvent(event);
    // Holds a reference of its own, so the outcome outlives `clearPendingAction` and can be
    // returned.
    const engine::RefPtr<PendingAction> outcome = world->getPendingAction();
    brain->onActionTaken(outcome.get(), Brain::AT_MATCH_END);
    world->clearPendingAction();
    return outcome;
}

void MatchEnd::resolveAllEvents() {
    while (resolveNextEvent()) {
    }
}

std::optional<int> MatchEnd::getCultureGained(const PendingAction& event, int seat) {
    // Keeps apart a seat without any result, which gives an empty value, and one that took part
    // and gained 0.
    if (!event.hasAnyResult(seat))
        return std::nullopt;
    return event.getResult(seat, PendingAction::RESULT_DEFAULT);
}

std::vector<int> MatchEnd::getLeaders() {
    constexpr int firstPlace = 1;
    return gameClient->getMatch()->getCivilizationsByPlace(firstPlace, Stat::CULTURE);
}

void MatchEnd::recordWinners() {
    MoveRecord move{{Brain::ACTION_PERFORMED_ACTION, MATCH_ENDED},
                    {Brain::ACTION_CIVIL_ACTIONS, 0},
                    {Brain::ACTION_MILITARY_ACTIONS, 0}};
    const std::vector<int> winners = getLeaders();
    constexpr int nobody = -1;
    std::size_t next = 0;
    for (const int key :
         {Brain::ACTION_WINNER_1, Brain::ACTION_WINNER_2, Brain::ACTION_WINNER_3, Brain::ACTION_WINNER_4}) {
        // All four keys are filled, with -1 after the last winner because 0 is a real seat.
        // Leaders 0 and 2 give 0, 2, -1, -1.
        move[key] = next < winners.size() ? winners[next] : nobody;
        ++next;
    }
    gameClient->getBrain()->onActionTaken(move);
}

} // namespace zelvane::civ
