// Events of the political phase, and the auction that a colony opens.
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

bool Brain::resolveLastEventWithBid(int bid, int seat) {
    const Match* match = gameClient->getMatch();
    PendingAction* action = match->getWorld()->getPendingAction();
    if (!action || action->getCard()->getType() != Card::TYPE_COLONY || !action->hasPlayers() ||
        action->getFirstPlayerPos() != seat ||
        bid > match->getPlayer(seat)->getCivilization()->getMaxNavigation() ||
        (bid > 0 && bid <= action->getMaxBid()))
        return false;

    action->addBid(seat, bid);
    action->addMaxBid(seat, bid);
    action->removeFirstPlayer();
    if (bid > 0) {
        // Whoever bids stays in the auction, behind the others.
        std::vector<int> bidders = sortCivilizations(action->getPlayersVector());
        bidders.push_back(seat);
        action->setPlayersVector(std::move(bidders));
    }

    const std::size_t biddersLeft = action->getPlayersVector().size();
    const bool hasBid = action->getMaxBid() > 0;
    if (biddersLeft == 1 && hasBid)
        action->setStatus(PendingAction::COLONY_SACRIFICE);
    else if (biddersLeft == 0 && !hasBid)
        action->setStatus(PendingAction::COLONY_RESOLVED);
    return true;
}

} // namespace zelvane::civ
