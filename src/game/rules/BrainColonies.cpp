// Colonies: whoever bids most in the auction has to send as many units and ships. The Explorer needs neither.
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

namespace {

/// These colonies bring military cards, more perhaps than the hand may hold.
bool bringsCards(const Card& colony) {
    // Both ways of settling a colony ask this, and clear the must-discard flag when the answer is
    // yes.
    return colony.getCardId() == Card::ID_STRATEGIC_TERRITORY ||
           colony.getCardId() == Card::ID_STRATEGIC_TERRITORY_2;
}

} // namespace

// Bids of 0 are entered for the seats without a unit, so that they have a bid on record although
// they never join the queue. With four players and bidders 2 and 0, seats 1 and 3 get a 0. Without
// bidders the auction is skipped and the colony counts as resolved.
void Brain::openAuction(PendingAction& action) const {
    const std::vector<int> bidders = getCivilizationsWithUnit();
    for (int seat = 0; seat < gameClient->getMatch()->getPlayersCount(); ++seat)
        if (!std::ranges::count(bidders, seat))
            action.addBid(seat, 0);
    action.setPlayersVector(bidders);
    action.setStatus(bidders.empty() ? PendingAction::COLONY_RESOLVED : PendingAction::COLONY_BIDDING);
}

// Takes one bid from the seat at the head of the queue. A bid of 0 is a pass, while a positive one
// must beat the highest bid so far and stay within the navigation the civilization can reach. A
// refused bid returns false and changes nothing.
bool Brain::resolveLastEventWithBid(Player* player, int bid) {
    const int seat = getSeat(player);
    PendingAction* action = gameClient->getMatch()->getWorld()->getPendingAction();
    if (!action || action->getStatus() != PendingAction::COLONY_BIDDING || !action->hasPlayers() ||
        action->getFirstPlayerPos() != seat || bid > player->getCivilization()->getMaxNavigation() ||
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

    // One seat left is not enough to end the auction: when the others passed without a bid, the
    // last one still has its turn. If the highest bid is 3 and the other seat of two passes, the
    // one left has to sacrifice. If the last one passes as well with no bid made, nobody gets the
    // colony.
    const std::size_t biddersLeft = action->getPlayersVector().size();
    const bool hasBid = action->getMaxBid() > 0;
    if (biddersLeft == 1 && hasBid)
        action->setStatus(PendingAction::COLONY_SACRIFICE);
    else if (biddersLeft == 0 && !hasBid)
        action->setStatus(PendingAction::COLONY_RESOLVED);
    return true;
}

// Pays the winning bid with units and navigation cards. Every check comes before the first change,
// so false means that nothing was spent.
bool Brain::resolveLastEventColony(Player* player, UnitCounts units,
                                   const std::vector<int>& navigationCards) {
    dropEmptyCounts(units);
    const int seat = getSeat(player);
    PendingAction* action = gameClient->getMatch()->getWorld()->getPendingAction();
    if (!action || !action->isWaitingForSacrifice() || action->getFirstPlayerPos() != seat)
        return false;
    Civilization* civilization = player->getCivilization();
    // Three sources add up: 2 from the stats, 1 from cards and 4 from units make 7, enough for a
    // bid of 7 but not for one of 8.
    const int navigation = civilization->getStatsCounted().getNavigation() +
                           civilization->getSacrificedCardNavigation(navigationCards) +
                           civilization->getSacrificedAttack(units, true);
    if (!civilization->hasUnits(units) || navigation < action->getBid(seat))
        return false;

    constexpr int greatNavigation = 7;
    // Counts the entries in units, not the units themselves, and takes a navigation of at least 8.
    if (units.size() == 1 && navigation > greatNavigation)
        unlock(player, Achievements::ACH_POSWIECACZ_KOLONII);
    if (civilization->hasLeader(Card::ID_LEADER_CAPTAIN))
        advance(player, Achievements::ACH_LEADER_CAPTAIN, 1);

    Card* colony = action->getCard();
    for (const int id : navigationCards)
        civilization->getMilitaryHand()->removeCardById(id);
    civilization->sacrificeUnits(units);
    civilization->addColonyCard(colony, true);
    action->setWinnerId(player->getId());
    action->endChoice(player->getId());
    // The owner is the player whose event opened the auction, see resolveEvent. Another winner
    // leaves the flag as it is.
    if (bringsCards(*colony) && player->getId() == action->getOwner())
        civilization->setMustDiscardCards(false);
    return true;
}

// The leader's ability must still be unused.
bool Brain::isColonyForExplorer(const Player* player, const Card* card) const {
    const Civilization* civilization = player->getCivilization();
    return card->getKind() == Card::KIND_COLONY && civilization->hasLeader(Card::ID_LEADER_EXPLORER) &&
           !civilization->getLeaderUsed();
}

bool Brain::settleByExplorer(Player* player, Card* colony) {
    if (!canPlayCard(player, colony) || !isColonyForExplorer(player, colony))
        return false;
    Civilization* civilization = player->getCivilization();
    civilization->removeCard(colony);
    civilization->addColonyCard(colony, true);
    // The price is one military action and the leader's ability. Once that is marked as used,
    // isColonyForExplorer refuses the next colony.
    civilization->getStats().addFreeMilitaryActions(-1);
    civilization->setLeaderUsed(true);
    if (bringsCards(*colony))
        civilization->setMustDiscardCards(false);
    advance(player, Achievements::ACH_LEADER_EXPLORER, 1);
    return true;
}

} // namespace zelvane::civ
