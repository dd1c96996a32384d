// Wars: declared in one round and fought in the next.
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

void Brain::cancelWarCard(int seat) {
    const Match* match = gameClient->getMatch();
    PendingAction* action = match->getWorld()->getPendingAction();
    const Player* aggressor = match->getPlayer(action->getOwner());
    const Player* leaving = match->getPlayer(seat);
    if (!aggressor || !leaving)
        return;
    Civilization* civilization = aggressor->getCivilization();
    // Once the defender has answered, the units are gone already.
    if (action->getStatus() == PendingAction::WAR_ATTACKED)
        for (const auto& [unitId, count] : action->getUnits())
            civilization->sacrificeUnits(unitId, count);
    civilization->endMyWar();
    leaving->getCivilization()->endWar(static_cast<WarCard*>(action->getCard()));
    civilization->recountStats();
    action->setStatus(PendingAction::WAR_RESOLVED);
    action->setResponse(PendingAction::WAR_CANCELED);
    action->removeFirstPlayer();
}

} // namespace zelvane::civ
