/*
 * Ends the phase of the player on turn, from the request to the handing over. A human passes an
 * optional warning, then any duty that is still open, such as a war, an unanswered action or
 * discards, and only then does the match move on; a computer player skips the questions. PhaseEnd
 * decides and changes the match, this class opens the dialogs and starts the scene's HandOver once
 * PhaseEnd has agreed. At the end of the main phase, newly drawn military cards are shown before
 * that start.
 */
#include "scene/match/PhaseEnding.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/move/HandDialog.h"
#include "framework/CivPersistentData.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/PhaseEnd.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/MissionRules.h"
#include "game/world/World.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/ComputerTurns.h"
#include "scene/match/HandOver.h"
#include "scene/match/Politics.h"
#include "scene/match/Table.h"
#include "tutorial/MatchWatcher.h"
#include "view/hand/HandSprite.h"
#include "view/map/Board.h"

namespace zelvane::civ {

namespace {

constexpr float SECONDS_TO_SEE_DRAWN_CARDS = 0.8f;

Match& getMatch() {
    return *gameClient->getMatch();
}

bool leavesCivilActions(const Civilization& civilization) {
    // One free civil action is enough for the question, but missions never ask it.
    return CivPersistentData::isNotUsedCivilActionsWarningEnabled() && !getMatch().isMission() &&
           civilization.getStats().getFreeCivilActions() > 0;
}

// Asks only when no military action has been spent: 2 free of 2 counts, 1 free of 2 doesn't. The
// hand must also hold an event or colony card, and no action may be pending.
bool leavesEventUnplayed(const Civilization& civilization) {
    return CivPersistentData::isNotUsedMilitaryActionsWarningEnabled() &&
           civilization.getMilitaryHand()->hasEventsColoniesCards() &&
           civilization.getStats().getFreeMilitaryActions() ==
               civilization.getStatsCounted().getMilitaryActions() &&
           !getMatch().getWorld()->getPendingAction();
}

/// The key of the question to the player on turn, or null.
const char* findWarning() {
    // Looks at the player on turn, not at the seat that is shown. Who no longer plays is asked
    // nothing.
    const Player& player = *getMatch().getCurrentPlayer();
    const Civilization& civilization = *player.getCivilization();
    if (!player.isPlaying())
        return nullptr;
    if (getMatch().getPhase() == Match::MAIN_PHASE)
        return leavesCivilActions(civilization) ? "U_HAVE_FREE_CIVIL_ACTIONS_SURE_END_TURN" : nullptr;
    return leavesEventUnplayed(civilization) ? "U_DIDNT_USE_MILITARY_ACTIONS_SURE_END_TURN" : nullptr;
}

/// Whether the end of the main phase brings military cards that are worth a look. The first missions don't
/// know of them yet.
bool showsDrawnCards() {
    const Match& match = getMatch();
    return (!match.isMission() || match.getMissionId() >= MISSION_EVENTS) &&
           gameClient->getBrain()->countCardsToDraw(*match.getCurrentPlayer()) > 0;
}

} // namespace

// Only answers whether the player may ask for the end. begin doesn't repeat these tests, so a
// caller has to ask first.
bool PhaseEnding::isAllowed() const {
    const Match& match = getMatch();
    // Only an online match can wait for a participant; elsewhere the status doesn't block the end.
    const bool waitsForParticipant = match.isOnline() && match.getStatus() == Match::STATUS_NOBODY;
    return gameClient->canShownSeatMove() && gameClient->isShownSeatPlayedHere() &&
           match.getCurrentPlayer()->isPlaying() && !waitsForParticipant &&
           !scene.getTable().isCardOnItsWay() && MissionRules(match).allowEndingPhase() &&
           scene.getLessons().mayEndPhase();
}

// The order counts. The computer and a war to be fought come before the test of the shown seat, so
// they go ahead even when another city is on view. The warning comes last, before any duty is
// looked for.
void PhaseEnding::begin() {
    if (getMatch().isEnded())
        return;
    if (ComputerTurns::isComputerOnTurn())
        endForComputer();
    else if (PhaseEnd(getMatch()).shouldAttackWar())
        scene.getPolitics().showAttackWarDialog();
    else if (!gameClient->isShownSeatOnTurn())
        return;
    else if (const char* question = findWarning())
        warn(question);
    else
        fulfilDuty();
}

void PhaseEnding::endForComputer() {
    scene.getTable().getBoard().stopFireworks();
    if (PhaseEnd(getMatch()).handOverComputer())
        scene.getHandOver().begin();
}

// Only a yes goes on. Any other answer calls nothing here, and the phase stays open.
void PhaseEnding::warn(const char* question) {
    CivConfirmDialog::create(scene.getDialogManager(),
                             {.text = __(question), .onYes = [this] { fulfilDuty(); }})
        ->open();
}

void PhaseEnding::fulfilDuty() {
    // Hidden before a duty opens its own dialog or the match moves on.
    scene.getDialogManager()->hideDialog(HandSprite::CARD_ROW_TAG);
    // Sought at this moment and not before the warning, as the player may take time to answer it.
    // War and pending action open their dialog and return without handing over.
    switch (PhaseEnd(getMatch()).findDuty()) {
    case PhaseEnd::NONE:
        return handOver({});
    case PhaseEnd::FIGHT_WAR:
        return scene.getPolitics().showAttackWarDialog();
    case PhaseEnd::ANSWER_ACTION:
        return scene.getPolitics().showEventDialog();
    case PhaseEnd::DISCARD_CIVIL_CARDS:
        return chooseDiscards(HandPurpose::DiscardCivil);
    case PhaseEnd::DISCARD_MILITARY_CARDS:
        // With the skip set, the phase is handed over with an empty list, as if there were nothing
        // to discard.
        if (gameClient->getSkipMilitaryDiscard())
            return handOver({});
        return chooseDiscards(HandPurpose::DiscardMilitary);
    case PhaseEnd::REFUSED:
        return;
    }
}

void PhaseEnding::chooseDiscards(HandPurpose purpose) {
    // The answer comes after this method has returned, and an online text may have replaced the
    // match by then, hence the guard around the callback.
    const auto discard =
        scene.unlessAnsweredLate([this](const std::vector<int>& cards, bool) { handOver(cards); });
    // Only onChosen is set, so leaving the dialog without a choice doesn't hand over.
    HandDialog::create(scene.getDialogManager(), scene.getTable().getHand(),
                       {.purpose = purpose, .onChosen = discard})
        ->open();
}

void PhaseEnding::handOver(const std::vector<int>& discards) {
    scene.getLessons().happened(Happening::PhaseEnding);
    // The phase has to be read before PhaseEnd hands over, because that moves the match on.
    if (getMatch().getPhase() == Match::MAIN_PHASE) {
        scene.getTable().getBoard().stopFireworks();
        scene.getTable().getBoard().setShowNextPlayerView(true);
        if (showsDrawnCards())
            return handOverAndDraw(discards);
    }
    // When PhaseEnd refuses, the scene's hand over doesn't begin.
    if (PhaseEnd(getMatch()).handOver(discards))
        scene.getHandOver().begin();
}

/// The match moves on and is saved while the player still looks at the new cards.
void PhaseEnding::handOverAndDraw(const std::vector<int>& discards) {
    HandSprite& hand = scene.getTable().getHand();
    // Undoes startLoading and createBgBelowCards below. Each way out of the callbacks must call it
    // once, or the scene stays locked.
    const auto release = [this, &hand] {
        scene.stopLoading();
        hand.removeBgBelowCards();
        hand.refresh(true); // a text that came meanwhile may have dealt more cards
    };
    const auto goOn = scene.unlessOutdated([this] { scene.getHandOver().begin(); });
    scene.startLoading();
    hand.createBgBelowCards();
    // The RefPtr keeps the old match alive while the hand opens. Without it a new match could be
    // created at the same address, and the comparison below would take it for the old one.
    hand.show(HandSide::Military, [=, this, &hand, match = engine::RefPtr<Match>(&getMatch())] {
        // If the match was replaced meanwhile, the test stops before PhaseEnd touches it. In both
        // cases the table is released, but no hand over begins.
        if (match.get() != &getMatch() || !PhaseEnd(*match).handOver(discards))
            return release();
        scene.refresh();
        hand.animateDrawCards([=, this] {
            // The hold starts when the animation reports its end, so the cards stay in view for
            // another 0.8 seconds. Loading is ended before goOn, so that the hand over starts on a
            // released table.
            scene.holdFor(SECONDS_TO_SEE_DRAWN_CARDS, [=] {
                release();
                goOn();
            });
        });
    });
}

} // namespace zelvane::civ
