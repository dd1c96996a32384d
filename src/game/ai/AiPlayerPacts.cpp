// Which pacts a computer player accepts.
#include "game/ai/AiPlayer.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"

namespace zelvane::civ {

namespace {

/// The one who is asked, and the one who offers.
struct Offer {
    // Holds references to the match and both civilizations, so an offer must not outlive the call
    // that it is built for.
    const Match& match;
    int seat;
    const Civilization& receiver;
    const Civilization& owner;
    /// By how much the owner is stronger.
    int ownersLead;
    /// The owner takes side A of the pact.
    bool isOwnerA;

    bool isReceiverStrongest() const { return match.getCivilizationPlace(seat, Stat::ATTACK) == 1; }
};

bool isAcceptable(int cardId, const Offer& offer) {
    switch (cardId) {
    case Card::ID_OPEN_BORDER_AGREEMENT:
    case Card::ID_SCIENTIFIC_COOPERATION:
    case Card::ID_LOSS_OF_SOVEREIGNTY:
    case Card::ID_MILITARY_PACT:
    case Card::ID_PEACE_TREATY:
        return true;
    case Card::ID_ACCEPTANCE_OF_SUPREMACY:
        // On side A the owner must lead by 8 or more. On side B it may be up to 5 weaker: -5 is
        // accepted, -6 is not.
        return offer.isOwnerA ? offer.ownersLead > 7 : offer.ownersLead >= -5;
    case Card::ID_INTERNATIONAL_TRADE_AGREEMENT:
        // Needs both or neither: a receiver poor in food wants the owner on side A, one that isn't
        // wants it on side B.
        return offer.receiver.isPoorFood() == offer.isOwnerA;
    case Card::ID_PROMISE_OF_MILITARY_PROTECTION:
        // With the owner on side B, the receiver has to be first in strength and at least 6 ahead
        // of the owner.
        return offer.isOwnerA ? !offer.isReceiverStrongest()
                              : offer.isReceiverStrongest() && offer.ownersLead < -5;
    case Card::ID_INTERNATIONAL_TOURISM:
        return offer.owner.getWonders().size() >= offer.receiver.getWonders().size();
    default:
        return false;
    }
}

} // namespace

/// Beginners and the opponents in missions trust everybody.
void AiPlayer::answerPact(PendingAction& pact) {
    constexpr int trustingLevel = 1;
    Match* match = gameClient->getMatch();
    const int seat = match->getCurrentPlayerPos();
    const int ownerSeat = match->getPlayerPos(pact.getOwner());
    const Player* owner = match->getPlayer(ownerSeat);
    // The pact stays unanswered here, and `doPoliticalPhase` then takes the player off the action.
    if (!owner)
        return;
    const Civilization& receiver = *getCivilization();
    const Civilization& offering = *owner->getCivilization();
    // Each strength is measured against the other's seat. 14 against 9 gives a lead of 5; a
    // negative lead means that the receiver is stronger.
    const int ownersLead = offering.getAttackStrength(seat) - receiver.getAttackStrength(ownerSeat);
    const bool isAccepted = match->isMission() || difficult == trustingLevel ||
                            isAcceptable(pact.getCard()->getCardId(),
                                         {*match, seat, receiver, offering, ownersLead, pact.getCivA()});
    gameClient->getBrain()->respondPactCard(this, isAccepted ? PendingAction::PACT_ACCEPTED
                                                             : PendingAction::PACT_DECLINED);
}

} // namespace zelvane::civ
