// The buttons of the event dialog: they open the pickers, give the answers to the rules and pass the turn on.
#include "dialogs/event/EventCardDialog.h"
#include "dialogs/event/PaymentPanel.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/move/Grids.h"
#include "dialogs/picker/SacrificeResourceDialog.h"
#include "dialogs/picker/SelectCardsDialog.h"
#include "dialogs/row/TrackChoiceDialog.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "game/rules/MissionRules.h"
#include "game/rules/Raiders.h"
#include "game/world/PendingAction.h"
#include "game/world/Track.h"
#include "game/world/World.h"
#include "view/MatchFlow.h"

namespace zelvane::civ {

namespace {

// Fetched anew on each call, because the pickers report back later and by then the game client may
// hold another match.
Brain& getRules() {
    return *gameClient->getBrain();
}

Player* getAsked() {
    return gameClient->getActivePlayer();
}

/// Whether the card row has nothing for the player who is asked, because the hand is full.
bool isHandInTheWay() {
    // True only if the row holds cards, none of them can be taken, and at least one was refused
    // for the full hand. An empty row, or one refused for other reasons alone, gives false, so
    // acceptCards opens the picker.
    bool isHandFull = false;
    for (Card* card : gameClient->getMatch()->getWorld()->getTrack()->getCards()) {
        if (!card)
            continue;
        // One card that can be taken settles it, whatever the others were refused for.
        if (getRules().canTakeFreeCard(getAsked(), card, {}))
            return false;
        // The error has to be read right after the refusal it belongs to, before the next card is
        // checked.
        isHandFull |= getRules().getError()->getCode() == Error::TOO_MUCH_CARDS_ON_HAND;
    }
    return isHandFull;
}

} // namespace

// Wraps an answer for the rules as a picker callback. The answer's bool goes to goOn, just as with
// the buttons that need no picker.
template <class Answer>
auto EventCardDialog::whileAsking(Answer answer) {
    // The RefPtr keeps the dialog alive as long as the picker holds the callback. The answer is
    // copied, so it may capture only what outlives the calling method.
    return [dialog = engine::RefPtr<EventCardDialog>(this), answer](const auto&... choice) {
        // Checked when the choice arrives, not when the picker opened. The answer itself runs only
        // after both checks, so a late choice never reaches the rules.
        if (!dialog->getHiding() && dialog->mayAnswer())
            dialog->goOn(answer(choice...));
    };
}

// A replay comes first, even if the shown action could be answered.
void EventCardDialog::mainButtonTapped() {
    if (replay) {
        // A copy, because the next step takes this one's place.
        const ReplayStep step = *replay;
        step.next();
    } else if (mayAnswer()) {
        chooseLoss();
    } else {
        leave();
    }
}

// Gifts

void EventCardDialog::chooseGoods(int stat) {
    // The && keeps the rules from being called for a seat that may not answer. goOn(false) then
    // changes nothing.
    goOn(mayAnswer() && getRules().chooseGoods(getAsked(), stat));
}

void EventCardDialog::acceptJob() {
    goOn(mayAnswer() && getRules().chooseNewJob(getAsked(), Brain::ACCEPT));
}

void EventCardDialog::declineJob() {
    goOn(mayAnswer() && getRules().chooseNewJob(getAsked(), Brain::DECLINE));
}

// The full hand is reported before the picker opens. Declining needs no such check.
void EventCardDialog::acceptCards() {
    if (isHandInTheWay())
        return CivAlertDialog::create(getDialogManager(), {.text = __("HAND_IS_FULL")})->open();
    const auto take = [](const std::vector<int>& cards) {
        return getRules().chooseFreeCards(getAsked(), cards);
    };
    TrackChoiceDialog::create(getDialogManager(), table.screens, whileAsking(take))->open();
}

void EventCardDialog::declineCards() {
    // An empty list of cards is the refusal.
    goOn(mayAnswer() && getRules().chooseFreeCards(getAsked(), {}));
}

// Losses

void EventCardDialog::chooseLoss() {
    using enum Brain::Choice;
    // Gifts are listed without a default, so that the compiler can point out a new choice that has
    // no case here.
    switch (Brain::getChoice(*getCard())) {
    case GOODS_TO_LOSE:
        return chooseGoodsToLose();
    case COLONY_TO_LOSE:
    case WONDER_TO_AGE:
        return chooseCardToLose();
    case WORKER_TO_LOSE:
        return chooseWorkerToLose();
    case NOTHING:
    case GOODS:
    case NEW_JOB:
    case FREE_CARDS:
        return; // gifts have buttons of their own
    }
}

void EventCardDialog::chooseWorkerToLose() {
    const auto lose = [](int technology) { return getRules().chooseWorkerToLose(getAsked(), technology); };
    Grids::chooseWorkerToLose(getDialogManager(), {}, whileAsking(lose));
}

void EventCardDialog::chooseGoodsToLose() {
    const int amount = countGoodsForRaiders(*gameClient->getShownCivilization());
    // With nothing to lose there is nothing to pick, but the rules still need an answer before the
    // phase can go on. Both callers of chooseLoss have already checked mayAnswer.
    if (amount == 0)
        return goOn(getRules().chooseGoodsToLose(getAsked(), 0, 0));
    const auto lose = [](SacrificeResourceDialog::Goods goods) {
        return getRules().chooseGoodsToLose(getAsked(), goods[Stat::RESOURCE], goods[Stat::FOOD]);
    };
    SacrificeResourceDialog::create(getDialogManager(), {.purpose = SacrificeResourceDialog::LOSS,
                                                         .seat = gameClient->getActivePlayerPos(),
                                                         .amount = amount,
                                                         .onChosen = whileAsking(lose)})
        ->open();
}

void EventCardDialog::chooseCardToLose() {
    const bool isWonder = Brain::getChoice(*getCard()) == Brain::Choice::WONDER_TO_AGE;
    // isWonder is captured by value, since the picker reports after this method has returned. Only
    // the first card counts, so the list must not be empty.
    const auto lose = [isWonder](const std::vector<int>& cards, int) {
        return isWonder ? getRules().chooseWonderToAge(getAsked(), cards.front())
                        : getRules().chooseColonyToLose(getAsked(), cards.front());
    };
    const auto purpose = isWonder ? SelectCardsDialog::AGE_WONDER : SelectCardsDialog::LOSE_COLONY;
    SelectCardsDialog::create(table.screens, purpose, gameClient->getActivePlayerPos(), whileAsking(lose))
        ->open();
}

// Colonies

/// A bid of 0 passes.
void EventCardDialog::bid(int navigation) {
    // An amount that isn't allowed only brings the alert; the rules aren't asked and the dialog
    // stays as it is.
    if (MissionRules(*gameClient->getMatch()).allowBid(navigation))
        goOn(mayAnswer() && getRules().resolveLastEventWithBid(getAsked(), navigation));
    else
        CivAlertDialog::create(getDialogManager(), {.text = __("CHOOSE_4_NAVIGATION_POINTS")})->open();
}

void EventCardDialog::payForColony() {
    // Needs the payment panel, which exists only while a colony is being paid for. Paying more
    // than the price passes, as only a rest above 0 stops it.
    if (payment->getLeftToPay() > 0)
        CivAlertDialog::create(getDialogManager(), {.text = __("NOT_ENOUGHT_NAVIGATION")})->open();
    else
        goOn(mayAnswer() &&
             getRules().resolveLastEventColony(getAsked(), payment->getUnits(), payment->getCards()));
}

// After an answer

/// The same seat is asked again when it has won the auction with its bid, or has another victim to choose
/// from.
void EventCardDialog::goOn(bool isTaken) {
    // After a refusal the dialog stays open and unchanged, so the seat can try again.
    if (!isTaken)
        return;
    // Asked again, because the answer that was just taken may have changed who is asked.
    if (!mayAnswer())
        return leave();
    reload(action.get());
    // The next victim's picker opens at once. A winner who has to pay does so in the reloaded
    // panel instead.
    if (!action->isWaitingForSacrifice())
        chooseLoss();
}

void EventCardDialog::leave() {
    close();
    // Without isPending, closing an action that is only looked at could end the phase the match is
    // in now.
    if (isPending() && table.flow.canEndPhase())
        table.flow.endPhase();
}

} // namespace zelvane::civ
