#include "scene/match/OnlineUpdates.h"

#include "dialogs/fight/AttackDialog.h"
#include "dialogs/menu/PauseDialog.h"
#include "framework/AndroidHelper.h"
#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "framework/Toast.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/Participants.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/Finale.h"
#include "scene/match/HandOver.h"
#include "view/pictures/PlayerAvatar.h"

#include <utility>

namespace zelvane::civ {

namespace {

constexpr float MOVER_PICTURE_SCALE = 0.42f;

bool isMyTurn(const Match& match) {
    return match.getCurrentPlayerPos() == match.getLoggedPlayerPos();
}

/// Texts come late, and the services send their last one again when somebody joins or leaves. Not all that is
/// done here raises the action number, so an equal one is news only to a device that waits. Nothing follows a
/// cancelled match, whose end must stay on the screen.
bool isBehind(const std::string& text, const Match& running) {
    const int number = Match::getLoadedActionNumber(text);
    return running.isCanceled() || number < running.getActionNumber() ||
           (number == running.getActionNumber() && (running.isEnded() || isMyTurn(running)));
}

void updateSeats(Match& match, const Match& before) {
    const int gapsBefore = before.getGapsNr();
    Participants().seatIn(match);
    if (match.getGapsNr() < gapsBefore)
        CivSoundManager::playPlayerJoined();
    else if (match.getGapsNr() > gapsBefore)
        CivSoundManager::playLeaveOnline();
}

/// Cards that the player has sorted while waiting stay as they lie.
void keepOrderOfHands(const Match& received, const Match& running) {
    const std::string myId = AndroidHelper::getMyParticipantId();
    if (!received.getPlayer(myId) || !running.getPlayer(myId))
        return;
    const Civilization& now = *received.getPlayer(myId)->getCivilization();
    const Civilization& before = *running.getPlayer(myId)->getCivilization();
    if (now.getCivilHand()->isSameHand(before.getCivilHand()) &&
        now.getMilitaryHand()->isSameHand(before.getMilitaryHand())) {
        now.getCivilHand()->setCards(before.getCivilHand()->getCards());
        now.getMilitaryHand()->setCards(before.getMilitaryHand()->getCards());
    }
}

/// The key of the text that tells what the player on turn has done; null when it isn't worth a word.
const char* describeMove(const Match& before, const Match& now) {
    const int mover = before.getCurrentPlayerPos();
    if (isMyTurn(now))
        return nullptr;
    if (!now.getPlayer(mover)->isPlaying() && now.getCurrentPlayerPos() != mover)
        return "LEFT_GAME";
    // Since there are politics, only a change of phase is told. An answer brings none, and neither does the
    // end of a turn before one without politics.
    const bool isSameTurn = now.getTurnNumber() == before.getTurnNumber();
    if (now.getPhase() == before.getPhase() &&
        (isSameTurn || now.getRoundNumber() >= Match::FIRST_ROUND_WITH_POLITICS))
        return nullptr;
    return before.getPhase() == Match::POLITICAL_PHASE ? "ENDED_MILITARY_PHASE" : "ENDED_MAIN_PHASE";
}

} // namespace

void OnlineUpdates::receive(const std::string& text) {
    if (waiting.empty() && isBehind(text, *gameClient->getMatch()))
        return followParticipants();
    const bool isNews =
        waiting.empty() || Match::getLoadedActionNumber(text) > Match::getLoadedActionNumber(waiting.back());
    waiting.push_back(text);
    if (!scene.isPaused())
        applyWaiting();
    else if (isNews && Match::getLoadedTurnOwner(text) == AndroidHelper::getMyParticipantId())
        callToTurn();
}

void OnlineUpdates::callToTurn() {
    AndroidHelper::vibrate();
    CivSoundManager::playMyTurn();
    scene.getChild<PauseDialog>(PauseDialog::TAG)->shake();
}

void OnlineUpdates::followParticipants() {
    takeNews([this](Match& match) {
        const std::string seats = match.getPlayersIdsConnected();
        updateSeats(match, match);
        // Undo would bring the former seats back.
        if (match.getPlayersIdsConnected() != seats)
            scene.restartUndo();
    });
}

void OnlineUpdates::takePictures() {
    takeNews([](Match& match) {
        for (const auto& player : match.getPlayers()) {
            if (player->getStatus() != Player::STATUS_EMPTY_SEAT)
                player->setAvatar(AndroidHelper::refreshPlayerAvatar(player->getId(), false));
        }
    });
}

/// News that change nothing don't take the card from the finger of whoever is moving.
void OnlineUpdates::takeNews(const std::function<void(Match&)>& take) {
    Match& match = *gameClient->getMatch();
    const std::string before = match.saveToString();
    take(match);
    if (match.saveToString() == before)
        return;
    refresh();
    // Who has left may have lent strength to a side.
    if (auto* fight = scene.getChild<AttackDialog>(AttackDialog::TAG))
        fight->refreshTable();
}

void OnlineUpdates::applyWaiting() {
    if (scene.isPaused())
        return;
    engine::RefPtr<Match> lastReplaced;
    for (const std::string& text : std::exchange(waiting, {})) {
        if (const engine::RefPtr<Match> running = gameClient->getMatch(); apply(text))
            lastReplaced = running;
    }
    if (lastReplaced) {
        tellWhoMoved(*lastReplaced);
        present();
    }
}

bool OnlineUpdates::apply(const std::string& text) {
    const engine::RefPtr<Match> running = gameClient->getMatch();
    if (int(Match::getPlayersFromJson(text).size()) != running->getPlayersCount() || isBehind(text, *running))
        return false;
    const engine::RefPtr<Match> received = Match::create(text);
    if (!received)
        return false;
    updateSeats(*received, *running);
    keepOrderOfHands(*received, *running);
    scene.replaceMatch([&] { gameClient->setMatch(received); });
    return true;
}

void OnlineUpdates::tellWhoMoved(const Match& before) {
    const Match& match = *gameClient->getMatch();
    const char* move = describeMove(before, match);
    if (!move)
        return;
    PlayerAvatar* picture = PlayerAvatar::create(match.getPlayer(before.getCurrentPlayerPos()));
    picture->setScale(MOVER_PICTURE_SCALE);
    scene.getToast()->showWithText(__(move), ToastType::Info, picture, true);
    CivSoundManager::playSomeoneMoved();
}

void OnlineUpdates::present() {
    const Match& match = *gameClient->getMatch();
    // The activity notices the end by this question.
    if (match.isEnded() && !match.isCanceled())
        AndroidHelper::checkIfMatchIsEnded();
    if (!match.isCanceled() && (match.isEnded() || isMyTurn(match)))
        scene.getHandOver().begin();
    else
        refresh();
}

void OnlineUpdates::refresh() {
    scene.startLoading();
    scene.refresh([this] { scene.stopLoading(); });
}

void OnlineUpdates::endGameFromOutside() {
    // The last text tells of an end that was played to.
    if (AndroidHelper::getMatchStatus() == Match::STATUS_ENDED)
        return;
    Participants().describeIn(*gameClient->getMatch());
    scene.beginPhase(); // a turn that was just being handed over doesn't begin any more
    scene.getFinale().showCancellation();
}

} // namespace zelvane::civ
