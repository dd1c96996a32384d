// What the buttons beside a large card do.
#include "dialogs/card/CardDialog.h"

#include "dialogs/card/ShownTechnology.h"
#include "dialogs/card/WonderPanel.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/kit/CivConfirmDialog.h"
#include "framework/CivSoundManager.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/rules/Brain.h"
#include "view/hand/HandSprite.h"
#include "view/MatchFlow.h"

namespace zelvane::civ {

namespace {

Brain& getBrain() {
    return *gameClient->getBrain();
}

Player* getPlayer() {
    return gameClient->getActivePlayer();
}

} // namespace

// Two gates come before the move. While an answer is awaited, a tap is dropped without even its
// click; when the shown seat isn't on turn, it clicks and goes no further. Neither gate asks
// whether the rules allow the move, because grey buttons pass on their taps too.
void CardDialog::make(CardMove move) {
    if (isWaiting)
        return;
    CivSoundManager::playClick();
    if (!gameClient->isShownSeatOnTurn())
        return;
    switch (move) {
    case CardMove::Take:
    // Both moves end in take(), which tells a wonder from another card by its kind and not by the
    // move.
    case CardMove::BeginWonder:
        return take();
    case CardMove::Play:
        return getBrain().isColonyForExplorer(getPlayer(), card) ? askForExplorer() : play({});
    case CardMove::ChangePeacefully:
        return play({});
    case CardMove::StartRevolution:
        return play({.revolution = true});
    case CardMove::Build:
        return table.moves.build(getTechnology(), awaitAndClose(MapEffect::Built));
    case CardMove::Upgrade:
        return table.moves.upgrade(getTechnology(), awaitAndClose(MapEffect::Upgraded));
    case CardMove::Destroy:
        return destroy();
    case CardMove::BuildStages:
        return buildStages();
    case CardMove::UseMarshal:
        return table.moves.useMarshal(awaitAndClose(MapEffect::None));
    case CardMove::ExchangeGoods:
        return table.moves.exchangeGoods(awaitAndClose(MapEffect::None));
    case CardMove::CancelPact:
        return cancelPact();
    }
}

// Cards of the row and of the hand

void CardDialog::take() {
    // The card's destination depends on its kind: a wonder goes where the moves say, any other
    // card to its place in the hand at the small scale.
    table.moves.take(card, await([this] {
                         setDestination(card->getKind() == Card::KIND_WONDER
                                            ? Spot{table.moves.getDestination(card)}
                                            : Spot{table.hand.getCardPosition(card), SMALL_CARD_SCALE});
                         refreshAfterwards(MapEffect::None);
                         close();
                     }));
}

void CardDialog::play(PlayChoice choice) {
    table.moves.play(card, choice, await([this, choice] {
                         setDestination(Spot{table.moves.getDestination(card)});
                         table.hand.removeCard(card);
                         // After a government the hand stays open; after any other card it is
                         // hidden.
                         if (card->getKind() != Card::KIND_GOVERNMENT)
                             table.hand.hide();
                         // Only stored here, not run. Holding the match by reference keeps its
                         // address from being used again, so the comparison of pointers can't take
                         // a new match for the old one.
                         showMove = [this, choice, match = engine::RefPtr(gameClient->getMatch())] {
                             // An update may have replaced the match in which the card was played.
                             if (gameClient->getMatch() == match.get())
                                 table.moves.finishPlaying(card, choice);
                         };
                         close();
                     }));
}

void CardDialog::askForExplorer() {
    // Refused before the question, so that nobody is asked about the leader for a card that can't
    // be played.
    if (!getBrain().canPlayCard(getPlayer(), card))
        return CivAlertDialog::showRefusal(getDialogManager());
    const engine::RefPtr<CardDialog> self = this;
    // Both answers play the card; they differ only in `leaderAbility`.
    CivConfirmDialog::create(getDialogManager(), {.text = __("WANNA_USE_LEADER_07B"),
                                                  .onYes = [self] { self->play({.leaderAbility = true}); },
                                                  .onNo = [self] { self->play({}); }})
        ->open();
}

// Cards in play

void CardDialog::destroy() {
    const bool isUnit = card->getKind() == Card::KIND_MILITARY;
    confirm(canDestroyShown(getTechnology()), isUnit ? "DESTROY_UNIT" : "DESTROY_WORKER",
            isUnit ? "ARE_U_SURE_DESTROY_UNIT" : "ARE_U_SURE_DESTROY_WORKER",
            [this] { table.moves.destroy(getTechnology(), awaitAndClose(MapEffect::Destroyed)); });
}

void CardDialog::buildStages() {
    table.moves.buildStages(
        wonderPanel->getChosenStages(), await([this] {
            refreshAfterwards(MapEffect::WonderStage);
            // await() has just cleared the flag. Setting it again keeps the buttons dead while the
            // crates are on their way, as close() comes only after that time.
            isWaiting = true;
            runAction(engine::after(wonderPanel->sendCratesTo(*getBigCard()), [this] { close(); }));
        }));
}

void CardDialog::cancelPact() {
    confirm(getBrain().canCancelPact(getPlayer()), "CANCEL_PACT", "ARE_U_SURE_CANCEL_PACT",
            [this] { table.moves.cancelPact(awaitAndClose(MapEffect::Destroyed)); });
}

TechCard* CardDialog::getTechnology() const {
    // The cast checks nothing, so this may be called only when the card really is a technology, as
    // for building, upgrading and destroying.
    return static_cast<TechCard*>(card);
}

// Asking and waiting. Questions may outlast the dialog, so their answers hold it.

void CardDialog::confirm(bool isAllowed, const char* title, const char* question,
                         std::function<void()> move) {
    // There is no point in asking whether the player is sure of a forbidden move. It is called
    // directly, so `move` can't take permission for granted.
    if (!isAllowed)
        return move();
    // The functions passed in capture a bare `this`; the reference stored beside them keeps it
    // valid until the answer.
    const auto onYes = [self = engine::RefPtr<CardDialog>(this), move = std::move(move)] { move(); };
    CivConfirmDialog::create(getDialogManager(), {.title = __(title), .text = __(question), .onYes = onYes})
        ->open();
}

// Blocks further taps from the moment the answer function is made, which is before the move itself
// is called. The function returned has to be called with either result, or the buttons stay dead.
PlayerMoves::Done CardDialog::await(std::function<void()> made) {
    isWaiting = true;
    return [self = engine::RefPtr<CardDialog>(this), made = std::move(made)](bool carriedOut) {
        // Cleared before `made` runs, so that `made` can block the buttons again, as buildStages()
        // does.
        self->isWaiting = false;
        // After a refusal the dialog stays open and can be used again. If it is already hiding,
        // the rest is skipped.
        if (carriedOut && !self->getHiding())
            made();
    };
}

PlayerMoves::Done CardDialog::awaitAndClose(MapEffect effect) {
    return await([this, effect] {
        refreshAfterwards(effect);
        close();
    });
}

void CardDialog::refreshAfterwards(MapEffect effect) {
    // Replaces whatever `showMove` held. It captures a bare `this`, since a counted reference
    // stored in the dialog's own member would keep the dialog alive for good.
    showMove = [this, effect] { table.flow.refreshTable(effect, nullptr); };
}

} // namespace zelvane::civ
