#include "scene/match/HandOver.h"

#include "dialogs/turn/ChangeEraDialog.h"
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "dialogs/turn/WelcomeDialog.h"
#include "framework/CivSoundManager.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/PhaseEnd.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/ComputerTurns.h"
#include "scene/match/Finale.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/Politics.h"
#include "scene/match/Table.h"
#include "tutorial/MatchWatcher.h"
#include "view/hand/HandSprite.h"

namespace zelvane::civ {

namespace {

// In seconds
constexpr float BEFORE_ANNOUNCEMENT = 0.2f;
constexpr float BEFORE_WELCOME = 0.6f;
/// The welcome reports as it starts to slide out.
constexpr float WELCOME_TO_CARD_ROW = 0.38f;
constexpr float BEFORE_FIRST_PHASE_PASSES = 1;

Match& getMatch() {
    return *gameClient->getMatch();
}

bool isPersonHereOnTurn() {
    return getMatch().isPersonOnThisDevice(getMatch().getCurrentPlayer());
}

/// A match may be continued in the middle of a player's first turn.
bool isBeforeFirstMove(const Match& match) {
    return match.getRoundNumber() == 0 && match.getJournal()->getLastTurn(match.getTurnOwner(), 0).empty();
}

/// An action that waits for answers has come after what is told at the start of a turn, or belongs to the
/// turn of somebody else.
bool isInFirstTurnOfEra(const Match& match) {
    return match.getLastEra() > 0 && !match.getWorld()->getPendingAction() &&
           !match.getJournal()->hasEndedTurnSince(match.getTurnOwner(), match.getLastEraTurnNumber());
}

bool tellsOfEras(const Match& match) {
    return !match.isMission() || match.isMission(MISSION_HAPPINESS) || match.isMission(MISSION_LAST_TURN);
}

bool isWarBeingFought() {
    const PendingAction* action = getMatch().getWorld()->getPendingAction();
    return action ? action->getKind() == PendingAction::Kind::WAR : PhaseEnd(getMatch()).shouldAttackWar();
}

bool hasPoliticsAhead(const Civilization& civilization) {
    return getMatch().getPhase() == Match::POLITICAL_PHASE &&
           civilization.getStats().getFreeMilitaryActions() ==
               civilization.getStatsCounted().getMilitaryActions();
}

} // namespace

void HandOver::noteEras() {
    erasSeen = getMatch().getLastMoveEra();
}

void HandOver::begin() {
    scene.beginPhase();
    scene.getTable().putHandAway();
    if (getMatch().isEnded()) {
        scene.getFinale().begin();
        return;
    }
    scene.closeDialogs();
    if (ComputerTurns::isComputerOnTurn())
        scene.refresh(scene.unlessOutdated([this] { scene.getComputers().start(); }));
    else if (isPersonHereOnTurn())
        passToPerson();
    else
        scene.refresh();
}

// A person's turn

void HandOver::passToPerson() {
    const int turn = getMatch().getTurnNumber();
    const bool isNewTurn = std::exchange(lastTurnOfPerson, turn) != turn;
    scene.getLessons().happened(isNewTurn ? Happening::TurnBegun : Happening::PoliticsEnded);
    const Step takeTurn = scene.unlessOutdated([this] { showEndEraDialog([this] { beginTurn(); }); });
    if (!needsAnnouncement(isNewTurn))
        return takeTurn();
    // What the turn has brought to whoever hands the device over. In the next person's own city, warnings
    // would open above the announcement.
    if (!gameClient->isShownSeatOnTurn())
        scene.refresh();
    showCurrentPlayerDialog(takeTurn);
}

/// On one device when it changes hands; online at the start of a turn, but not for a mere answer.
bool HandOver::needsAnnouncement(bool isNewTurn) const {
    const Match& match = getMatch();
    if (match.isOnline())
        return isNewTurn && !match.getWorld()->getPendingAction();
    return !isHolderKnown || !gameClient->isShownSeatOnTurn();
}

void HandOver::showCurrentPlayerDialog(Step then) {
    const Step announce = [this, then] {
        CivSoundManager::playMilitaryPhase();
        const int year = getMatch().getJournal()->getLastYear();
        CurrentPlayerDialog::create(scene.getDialogManager(), year, then)->open();
        isHolderKnown = true;
    };
    scene.holdFor(BEFORE_ANNOUNCEMENT, scene.unlessOutdated([this, announce] {
        scene.whenGone(CurrentPlayerDialog::TAG, announce);
    }));
}

void HandOver::showEndEraDialog(Step then) {
    const Match& match = getMatch();
    const int seat = match.getCurrentPlayerPos();
    if (erasSeen.at(seat) >= match.getLastMoveEra().at(seat) || !tellsOfEras(match)) {
        then();
        return;
    }
    const Step told = scene.unlessOutdated([this, then] {
        noteEras();
        then();
    });
    scene.whenGone(ChangeEraDialog::TAG, [this, told] {
        CivSoundManager::playChangeEra();
        ChangeEraDialog::create(scene.getDialogManager(), told)->open();
    });
}

void HandOver::beginTurn() {
    gameClient->setActivePlayerPos(getMatch().getCurrentPlayerPos());
    scene.refresh();
    if (getMatch().getPhase() == Match::MAIN_PHASE) {
        if (getMatch().getRoundNumber() == 0)
            animateStartGame();
        else if (missesNews())
            tellNews();
    } else if (!askForAnswer()) {
        openMilitaryHand([this] { tellNews(); });
    }
}

/// Who has paid with the political phase begins the turn with the main phase, or comes to it right from a war
/// of his own.
bool HandOver::missesNews() const {
    const Match& match = getMatch();
    return !match.isMission() && match.getRoundNumber() >= Match::FIRST_ROUND_WITH_POLITICS &&
           match.getTurnNumber() != lastTurnWithNews;
}

void HandOver::tellNews() {
    lastTurnWithNews = getMatch().getTurnNumber();
    scene.getPolitics().showWarAgainstYou([this] { scene.getPolitics().showEventsFromLastRound(); });
}

bool HandOver::askForAnswer() {
    if (getMatch().getWorld()->getPendingAction())
        scene.getPolitics().showEventDialog();
    else if (PhaseEnd(getMatch()).shouldAttackWar())
        scene.getPolitics().showAttackWarDialog();
    else
        return false;
    return true;
}

void HandOver::openMilitaryHand(Step then) {
    // The sandglass rides up with the hand, right below a finger that taps OK once more.
    scene.holdFor(HandSprite::SLIDE_SECONDS, [] {});
    scene.getTable().getHand().show(HandSide::Military, scene.unlessOutdated(std::move(then)));
}

void HandOver::resume() {
    const Match& match = getMatch();
    isHolderKnown = match.getLocalPlayersCount() <= 1;
    lastTurnOfPerson = match.getTurnNumber();
    // Only the own war comes before the news.
    if (!isWarBeingFought())
        lastTurnWithNews = match.getTurnNumber();
    if (!isPersonHereOnTurn())
        return;
    // Nobody knows whether the news was read before the match was left.
    if (isInFirstTurnOfEra(match))
        erasSeen.at(match.getCurrentPlayerPos()) = match.getLastEra() - 1;
    const Step takeUp = [this] { showEndEraDialog([this] { takeUpTurn(); }); };
    if (isHolderKnown)
        takeUp();
    else
        showCurrentPlayerDialog(scene.unlessOutdated(takeUp));
}

void HandOver::takeUpTurn() {
    scene.refresh();
    animateStartGame();
    if (askForAnswer())
        return;
    const Step tellEvents = [this] {
        // Who knows which of them had the device when the match was left.
        if (getMatch().getLocalPlayersCount() > 1)
            scene.getPolitics().showEventsFromLastRound();
    };
    if (hasPoliticsAhead(*gameClient->getShownCivilization()))
        openMilitaryHand([this, tellEvents] { scene.getPolitics().showWarAgainstYou(tellEvents); });
    else
        tellEvents();
}

// The start of a match

void HandOver::animateStartGame() {
    const Match& match = getMatch();
    if (match.isMission(MISSION_NEIGHBOURS) || match.isMission(MISSION_LAST_TURN)) {
        scene.holdFor(BEFORE_FIRST_PHASE_PASSES, [this] { scene.endPhase(); });
    } else if (match.isMission()) {
        scene.getLessons().happened(Happening::MatchOpened);
    } else if (isBeforeFirstMove(match) && isPersonHereOnTurn()) {
        const Step openRow =
            scene.unlessOutdated([this] { scene.getScreens().open(Panel::CardRow, nullptr); });
        scene.holdFor(BEFORE_WELCOME, scene.unlessOutdated([this, openRow] {
            CivSoundManager::playStartGame();
            WelcomeDialog::create(scene.getDialogManager(), [this, openRow] {
                scene.holdFor(WELCOME_TO_CARD_ROW, openRow);
            })->open();
        }));
    }
}

} // namespace zelvane::civ
