// Pacts: an offer, the answer to it, and the end of the pact.
#include "framework/AndroidHelper.h"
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

    if (!canUnlockAchievement(answering))
        return;
    constexpr std::size_t pactsOfPolitician = 3;
    AndroidHelper::increment(Achievements::ACH_POLITICAN_2, 1);
    if (accepting->getPactsHad().size() == pactsOfPolitician)
        AndroidHelper::unlock(Achievements::ACH_POLITICIAN);
    if (pact->getCardId() == Card::ID_LOSS_OF_SOVEREIGNITY && action->getCivA())
        AndroidHelper::unlock(Achievements::ACH_OCCUPANT);
}

bool Brain::canCancelPact(Player* player) {
    if (!isOnTurn(player) || !isInPhase(Match::POLITICAL_PHASE))
        return false;
    return player->getCivilization()->getStats().getFreeMilitaryActions() > 0 ||
           addError(Error::NO_FREE_MILITARY_ACTION);
}

bool Brain::cancelPactCard(Match* match, int seat) {
    Player* player = match->getPlayer(seat);
    return canCancelPact(player) && cancelOwnPact(*match, *player->getCivilization());
}

} // namespace zelvane::civ
