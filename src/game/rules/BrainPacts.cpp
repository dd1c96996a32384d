// Pacts: an offer, the answer to it, and the end of the pact.
#include "framework/Achievements.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

namespace {

/// Ends the pact that the civilization once offered, for both partners.
bool cancelOwnPact(Civilization& civilization) {
    // The first value is the partner's seat, negative when there is no pact; the second is the
    // pact as held.
    const Civilization::HeldPact pact = civilization.getMyPact();
    if (pact.first < 0 || !pact.second)
        return false;
    const Card* card = pact.second->getCard();
    civilization.cancelPactCard(card);
    gameClient->getCivilization(pact.first)->cancelPactCard(card);
    return true;
}

} // namespace

// ANYBODY asks whether the pact could be offered at all; playPactCard needs a real seat.
bool Brain::canPlayPactCard(Player* player, Card* pact, int targetSeat) {
    return (targetSeat == ANYBODY || canTarget(targetSeat)) && canPlayCard(player, pact);
}

bool Brain::playPactCard(Player* player, PactCard* pact, int targetSeat, PactSide side) {
    // The target is checked before playCard, which spends the military action and takes the card
    // from the hand.
    if (!canPlayPactCard(player, pact, targetSeat) || !playCard(player, pact))
        return false;
    const Match* match = gameClient->getMatch();
    auto offer = PendingAction::create(pact, PendingAction::PACT_OFFERED, player->getId());
    offer->setCivA(side == SIDE_A);
    offer->setReceiver(match->getPlayer(targetSeat)->getId());
    // Puts the target in line to decide; respondPactCard takes them out again.
    offer->addPlayerToVector(targetSeat);
    match->getWorld()->addPendingAction(std::move(offer));
    return true;
}

void Brain::respondPactCard(Player* player, int response) {
    const Match* match = gameClient->getMatch();
    PendingAction* action = match->getWorld()->getPendingAction();
    // Only the receiver may answer, in their own turn. A second answer finds the status changed
    // and does nothing.
    if (!action || action->getStatus() != PendingAction::PACT_OFFERED ||
        player != match->getCurrentPlayer() || action->getReceiver() != player->getId())
        return;
    action->setStatus(PendingAction::PACT_ANSWERED);
    action->setResponse(response);
    action->removeFirstPlayer();

    const Player* offerer = match->getPlayer(action->getOwner());
    if (!offerer)
        return;
    Civilization* offering = offerer->getCivilization();
    auto* pact = static_cast<PactCard*>(action->getCard());
    if (response != PendingAction::PACT_ACCEPTED) {
        // playCard took the card from the hand, so a refusal brings it back. The military action
        // stays spent.
        offering->getMilitaryHand()->addCard(pact);
        return;
    }

    Civilization* accepting = player->getCivilization();
    // The earlier pact ends only now, so a refused offer leaves it in force.
    cancelOwnPact(*offering);
    offering->addPact(pact, getSeat(offerer), action->getCivA(), accepting, getSeat(player));
    if (pact->getCardId() == Card::ID_OPEN_BORDER_AGREEMENT) {
        // Both can use the extra action at once, without waiting for their next turn.
        offering->getStats().addFreeMilitaryActions(1);
        accepting->getStats().addFreeMilitaryActions(1);
    }
    recountAll();
    rewardPartner(player, *action);
}

void Brain::rewardPartner(const Player* partner, const PendingAction& pact) const {
    constexpr std::size_t pactsOfPolitician = 3;
    advance(partner, Achievements::ACH_POLITICIAN_2, 1);
    // Equality, so the achievement is unlocked at the third pact and not again at the fourth.
    if (partner->getCivilization()->getPactsHad().size() == pactsOfPolitician)
        unlock(partner, Achievements::ACH_POLITICIAN);
    const bool isOwner = partner->getId() == pact.getOwner();
    // If the owner took side A, the partner gives false == true and stands on B; if the owner took
    // B, false == false puts the partner on A.
    const bool standsOnSideA = isOwner == pact.getCivA();
    if (pact.getCard()->getCardId() == Card::ID_LOSS_OF_SOVEREIGNTY && !standsOnSideA)
        unlock(partner, Achievements::ACH_OCCUPANT);
}

bool Brain::canCancelPact(Player* player) {
    return isOnTurn(player) && isInPhase(Match::POLITICAL_PHASE) &&
           hasFreeMilitaryAction(player->getCivilization()) && player->getCivilization()->hasMyPact();
}

bool Brain::cancelPactCard(Player* player) {
    if (!canCancelPact(player) || !cancelOwnPact(*player->getCivilization()))
        return false;
    // Both partners lose the effects of the pact, so recounting one civilization would not do.
    recountAll();
    return true;
}

} // namespace zelvane::civ
