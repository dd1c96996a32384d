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
bool cancelOwnPact(const Match& match, Civilization& civilization) {
    const Civilization::HeldPact pact = civilization.getMyPact();
    if (pact.first < 0 || !pact.second)
        return false;
    const Card* card = pact.second->getCard();
    civilization.cancelPactCard(card);
    match.getPlayer(pact.first)->getCivilization()->cancelPactCard(card);
    return true;
}

} // namespace

bool Brain::canPlayPactCard(Match* match, Card* pact, int seat, int targetSeat, bool, bool) {
    const bool hasTarget = targetSeat >= 0;
    return (!hasTarget || canTarget(targetSeat)) && canPlayCard(match->getPlayer(seat), pact, true);
}

bool Brain::playPactCard(Match* match, int seat, int targetSeat, PactCard* pact, bool sideA) {
    Player* offerer = match->getPlayer(seat);
    if (!canPlayPactCard(match, pact, seat, targetSeat) || !playCard(offerer, pact, true))
        return false;
    auto offer = PendingAction::create(pact, PendingAction::PACT_OFFERED, offerer->getId());
    offer->setCivA(sideA);
    offer->setReceiver(match->getPlayer(targetSeat)->getId());
    offer->addPlayerToVector(targetSeat);
    match->getWorld()->addPendingAction(std::move(offer));
    return true;
}

void Brain::respondPactCard(Match* match, int, int response) {
    PendingAction* action = match->getWorld()->getPendingAction();
    const Player* answering = match->getCurrentPlayer();
    if (!action || !answering || action->getReceiver() != answering->getId())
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
        offering->getMilitaryHand()->addCard(pact);
        return;
    }

    Civilization* accepting = answering->getCivilization();
    cancelOwnPact(*match, *offering);
    offering->addPact(pact, match->getPlayerPos(offerer->getId()), action->getCivA(), accepting,
                      match->getCurrentPlayerPos());
    if (pact->getCardId() == Card::ID_OPEN_BORDER_AGREEMENT) {
        offering->getStats().addFreeMilitaryActions(1);
        accepting->getStats().addFreeMilitaryActions(1);
    }
    recountAll();

    constexpr std::size_t pactsOfPolitician = 3;
    advance(answering, Achievements::ACH_POLITICAN_2, 1);
    if (accepting->getPactsHad().size() == pactsOfPolitician)
        unlock(answering, Achievements::ACH_POLITICIAN);
    if (pact->getCardId() == Card::ID_LOSS_OF_SOVEREIGNITY && action->getCivA())
        unlock(answering, Achievements::ACH_OCCUPANT);
}

bool Brain::canCancelPact(Player* player) {
    return isOnTurn(player) && isInPhase(Match::POLITICAL_PHASE) &&
           hasFreeMilitaryAction(player->getCivilization());
}

bool Brain::cancelPactCard(Match* match, int seat) {
    Player* player = match->getPlayer(seat);
    if (!canCancelPact(player) || !cancelOwnPact(*match, *player->getCivilization()))
        return false;
    recountAll();
    return true;
}

} // namespace zelvane::civ
