// Aggressions: an attack that the defender answers at once.
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

void Brain::cancelAggressionCard(int) {
    const Match* match = gameClient->getMatch();
    PendingAction* action = match->getWorld()->getPendingAction();
    Civilization* aggressor = match->getPlayer(action->getOwner())->getCivilization();
    // Once the defender has answered, the units are gone already.
    if (action->getStatus() == PendingAction::AGGRESSION_PLAYED)
        for (const auto& [unitId, count] : action->getUnits())
            aggressor->sacrificeUnits(unitId, count);
    aggressor->recountStats();
    action->setStatus(PendingAction::AGGRESSION_RESOLVED);
    action->setResponse(PendingAction::AGGRESSION_CANCELED);
    action->removeFirstPlayer();
}

} // namespace zelvane::civ
