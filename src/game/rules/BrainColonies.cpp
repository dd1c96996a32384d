// The auction of a colony: whoever bids most has to send as many units and ships.
#include "framework/Achievements.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

void Brain::openAuction(PendingAction& action) const {
    const std::vector<int> bidders = getCivilizationsWithUnit(true);
    for (int seat = 0; seat < gameClient->getMatch()->getPlayersCount(false); ++seat)
        if (!std::ranges::count(bidders, seat))
            action.addBid(seat, 0);
    action.setPlayersVector(bidders);
    action.setStatus(bidders.empty() ? PendingAction::COLONY_RESOLVED : PendingAction::COLONY_BIDDING);
}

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

bool Brain::resolveLastEventColony(const UnitCounts& units, const std::vector<int>& navigationCards,
                                   int seat) {
    const Match* match = gameClient->getMatch();
    PendingAction* action = match->getWorld()->getPendingAction();
    if (!action || !action->isWaitingForSacrifice() || action->getFirstPlayerPos() != seat)
        return false;
    const Player* settler = match->getPlayer(seat);
    Civilization* civilization = settler->getCivilization();
    const int navigation = civilization->getStatsCounted().getNavigation() +
                           civilization->getSacrificedCardNavigation(navigationCards) +
                           civilization->getSacrificedAttack(units, true);
    if (!civilization->hasUnits(units) || navigation < action->getBid(seat))
        return false;

    constexpr int greatNavigation = 7;
    if (units.size() == 1 && navigation > greatNavigation)
        unlock(settler, Achievements::ACH_POSWIECACZ_KOLONII);
    if (civilization->hasLeader(Card::ID_LEADER_14))
        advance(settler, Achievements::ACH_LEADER_14, 1);

    Card* colony = action->getCard();
    for (const int id : navigationCards)
        civilization->getMilitaryHand()->removeCardById(id);
    civilization->sacrificeUnits(units);
    civilization->addColonyCard(colony, true);
    action->setWinnerId(settler->getId());
    action->endChoice(settler->getId());
    // These colonies bring military cards, more perhaps than the hand may hold.
    const int cardId = colony->getCardId();
    const bool bringsCards =
        cardId == Card::ID_STRATEGIC_TERRITORY || cardId == Card::ID_STRATEGIC_TERRITORY_2;
    if (bringsCards && settler->getId() == action->getOwner())
        civilization->setMustDiscardCards(false);
    return true;
}

} // namespace zelvane::civ
