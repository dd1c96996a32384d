// A pact is offered, answered, and the answer told.
#include "scene/match/Politics.h"

#include "dialogs/pact/AcceptPactDialog.h"
#include "dialogs/pact/SelectCivADialog.h"
#include "framework/Achievements.h"
#include "framework/AndroidHelper.h"
#include "framework/CivSoundManager.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "scene/match/CivGameScene.h"

namespace zelvane::civ {

namespace {

/// The rules reward the one who accepts. The one who offered may sit at another device, and is rewarded here.
void rewardOffer(const Player* owner, const PendingAction& offer) {
    constexpr std::size_t PACTS_OF_POLITICIAN = 3;
    if (!gameClient->getBrain()->canUnlockAchievement(owner))
        return;
    AndroidHelper::increment(Achievements::ACH_POLITICIAN_2, 1);
    if (owner->getCivilization()->getPactsHad().size() == PACTS_OF_POLITICIAN)
        AndroidHelper::unlock(Achievements::ACH_POLITICIAN);
    if (offer.getCard()->getCardId() == Card::ID_LOSS_OF_SOVEREIGNTY && !offer.getCivA())
        AndroidHelper::unlock(Achievements::ACH_OCCUPANT);
}

} // namespace

void Politics::playPactCard(Card* card, int targetSeat, PlayerMoves::Done done) {
    if (!getRules().canPlayPactCard(getPlayer(), card, targetSeat))
        return refuse(done);
    const auto offer = [=](bool takesSideA) {
        const bool isOffered = getRules().playPactCard(getPlayer(), static_cast<PactCard*>(card), targetSeat,
                                                       takesSideA ? Brain::SIDE_A : Brain::SIDE_B);
        if (isOffered)
            CivSoundManager::playPlayPact();
        done(isOffered);
    };
    if (card->isPactWithAB())
        return open(SelectCivADialog::create(scene.getDialogManager(), card, targetSeat, offer),
                    [done] { done(false); });
    offer(true);
}

void Politics::showPendingPact() {
    PendingAction* offer = getPendingAction();
    if (offer->getStatus() == PendingAction::PACT_OFFERED && gameClient->canShownSeatAnswer()) {
        CivSoundManager::playPlayPact();
        askForPact(offer);
    } else if (offer->getStatus() == PendingAction::PACT_ANSWERED) {
        showPactAnswer(offer);
    }
}

void Politics::askForPact(PendingAction* offer) {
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
        rewardOffer(getPlayer(), *offer);
    } else {
        CivSoundManager::playPactDenied();
    }
    open(AcceptPactDialog::create(scene.getDialogManager(), offer, nullptr),
         scene.unlessOutdated([this] { refreshAndEnd(); }));
}

} // namespace zelvane::civ
