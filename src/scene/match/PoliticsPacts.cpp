// A pact is offered, answered, and the answer told.
#include "scene/match/Politics.h"

#include "dialogs/move/CardConfirmDialog.h"
#include "dialogs/pact/AcceptPactDialog.h"
#include "dialogs/pact/SelectCivADialog.h"
#include "framework/CivSoundManager.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "scene/match/CivGameScene.h"

namespace zelvane::civ {

void Politics::playPactCard(Card* card, int targetSeat, PlayerMoves::Done done) {
    // Three steps follow if the card may be played: the question about replacing a pact, the
    // choice of a side where the card has two, and the offer itself. Each runs from the callback
    // of the one before, so values are captured by copy.
    if (!getRules().canPlayPactCard(getPlayer(), card, targetSeat))
        return refuse(done);
    const auto offer = [=, this](bool takesSideA) {
        const bool isOffered = getRules().playPactCard(getPlayer(), static_cast<PactCard*>(card), targetSeat,
                                                       takesSideA ? Brain::SIDE_A : Brain::SIDE_B);
        if (!isOffered)
            return refuse(done); // the partner has left meanwhile
        CivSoundManager::playPlayPact();
        // Unlike an attack, the offer doesn't end the phase here; it only reports success.
        done(true);
    };
    // Refusing the replacement or closing the choice of sides both report that the card wasn't
    // played. A card without two sides is offered as side A.
    const auto chooseSide = [=, this](bool mayReplacePact) {
        if (!mayReplacePact)
            done(false);
        else if (card->isPactWithAB())
            open(SelectCivADialog::create(scene.getDialogManager(), card, targetSeat, offer),
                 [done] { done(false); });
        else
            offer(true);
    };
    CardConfirmDialog::askToReplacePact(scene.getDialogManager(), chooseSide);
}

void Politics::showPendingPact() {
    PendingAction* offer = getPendingAction();
    // An offer whose seat can't answer from this screen opens nothing.
    if (offer->getStatus() == PendingAction::PACT_OFFERED && gameClient->canShownSeatAnswer()) {
        CivSoundManager::playPlayPact();
        askForPact(offer);
    } else if (offer->getStatus() == PendingAction::PACT_ANSWERED) {
        showPactAnswer(offer);
    }
}

void Politics::askForPact(PendingAction* offer) {
    // Both answers go to the rules and end the phase alike; declining is an answer too.
    const auto respond = scene.unlessAnsweredLate([this](bool isAccepted) {
        getRules().respondPactCard(getPlayer(),
                                   isAccepted ? PendingAction::PACT_ACCEPTED : PendingAction::PACT_DECLINED);
        refreshAndEnd();
    });
    open(AcceptPactDialog::create(scene.getDialogManager(), offer, respond));
}

void Politics::showPactAnswer(PendingAction* offer) {
    offer->markSeen();
    if (offer->getResponse() == PendingAction::PACT_ACCEPTED) {
        CivSoundManager::playPactAccepted();
        // Only an accepted pact is rewarded, and before the dialog opens.
        getRules().rewardPartner(getPlayer(), *offer);
    } else {
        CivSoundManager::playPactDenied();
    }
    // Without a callback for an answer the dialog only informs, so its closing continues the
    // phase.
    open(AcceptPactDialog::create(scene.getDialogManager(), offer, nullptr),
         scene.unlessOutdated([this] { refreshAndEnd(); }));
}

} // namespace zelvane::civ
