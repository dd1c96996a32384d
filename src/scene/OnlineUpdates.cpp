/*
 * Takes in the texts of an online match and brings them to the screen in the order of their
 * arrival. receive() puts each into a queue; during a pause they stay there, and the player is
 * only called when it is his turn. apply() either updates the seats of the running match, if the
 * text is behind it, or replaces that match with the received one. What has changed is told and
 * presented only if no text as new or newer is waiting.
 */
#include "scene/OnlineUpdates.h"

#include "dialogs/PauseDialog.h"
#include "framework/AndroidHelper.h"
#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "framework/Toast.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/Participants.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "scene/CivGameScene.h"
#include "scene/Finale.h"
#include "scene/HandOver.h"
#include "view/PlayerAvatar.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr float MOVER_PICTURE_SCALE = 0.42f;

bool isMyTurn(const Match& match) {
    return match.getCurrentPlayerPos() == match.getLoggedPlayerPos();
}

/// Somebody who joins or leaves makes the services send their last text again. It knows nothing of the moves
/// that were made here since, nor of the last events.
bool isBehind(const std::string& text, const Match& running) {
    // At action 40 on my own turn, a text with 38 is behind, one with 40 is not. While others are
    // on turn in a running match, an older text is still taken.
    return Match::getLoadedActionNumber(text) < running.getActionNumber() &&
           (running.isEnded() || isMyTurn(running));
}

void updateSeats(Match& match, const Match& before) {
    const Participants participants;
    const bool isFilling = before.getRoundNumber() == 0 && match.getRoundNumber() == 0 &&
                           before.getTurnNumber() == match.getTurnNumber();
    // Worked out before any seat changes, because apply() may pass the same match twice. With a
    // players count of 4 and 1 gap, 3 are occupied: a fourth participant is seated, with only 2
    // left a seat is vacated. The sounds play only if a seat really changed.
    const int occupied = before.getPlayersCount(false) - before.getGapsNr();
    if (isFilling && participants.getCount() > occupied && participants.seatNewcomers(match))
        CivSoundManager::playPlayerJoined();
    else if (isFilling && participants.getCount() < occupied && participants.vacateSeats(match))
        CivSoundManager::playLeaveOnline();
    if (!match.isCanceled())
        participants.describeIn(match);
}

/// Cards that the player has sorted while waiting stay as they lie.
void keepOrderOfHands(const Match& received, const Match& running) {
    const std::string myId = AndroidHelper::getMyParticipantId();
    if (!received.getPlayer(myId) || !running.getPlayer(myId))
        return;
    const Civilization& now = *received.getPlayer(myId)->getCivilization();
    const Civilization& before = *running.getPlayer(myId)->getCivilization();
    // Both hands must hold the same cards. If one of them has changed, both keep the order they
    // were received in.
    if (now.getCivilHand()->isSameHand(before.getCivilHand()) &&
        now.getMilitaryHand()->isSameHand(before.getMilitaryHand())) {
        now.getCivilHand()->setCards(before.getCivilHand()->getCards());
        now.getMilitaryHand()->setCards(before.getMilitaryHand()->getCards());
    }
}

/// The key of the text that tells what the player on turn has done; null when it isn't worth a word.
const char* describeMove(const Match& before, const Match& now) {
    const int mover = before.getCurrentPlayerPos();
    // Silent when the turn is now mine, when the phase is unchanged after round 1, or when the
    // same player is still on turn in round 0.
    if (isMyTurn(now) || (now.getRoundNumber() > 1 && now.getPhase() == before.getPhase()) ||
        (now.getRoundNumber() == 0 && now.getCurrentPlayerPos() == mover))
        return nullptr;
    if (now.getPlayer(mover)->getStatus() == Player::STATUS_LEFT)
        return "LEFT_GAME";
    // The phase is read from the match before, as the one just ended is meant.
    return before.getPhase() == Match::POLITICAL_PHASE ? "ENDED_MILITARY_PHASE" : "ENDED_MAIN_PHASE";
}

} // namespace

void OnlineUpdates::receive(const std::string& text) {
    // Queued before the pause is checked, so a text that arrives during a pause is kept for a
    // later applyWaiting().
    waiting.push_back(text);
    if (!scene.isPaused())
        applyWaiting();
    else if (Match::getLoadedTurnOwner(text) == AndroidHelper::getMyParticipantId())
        callToTurn();
}

void OnlineUpdates::callToTurn() {
    AndroidHelper::vibrate();
    CivSoundManager::playMyTurn();
    scene.getChild<PauseDialog>(PauseDialog::TAG)->shake();
}

void OnlineUpdates::applyWaiting() {
    // The pause is checked again for each text, so one that begins in between leaves the rest in
    // the queue.
    while (!waiting.empty() && !scene.isPaused()) {
        const std::string text = std::move(waiting.front());
        // Taken out before it is applied. Otherwise isFollowedByNewer() would find the text itself
        // and nothing would be presented.
        waiting.pop_front();
        apply(text);
    }
}

void OnlineUpdates::apply(const std::string& text) {
    // Holds the old match beyond the exchange, since tellWhoMoved() compares it with the new one.
    const engine::RefPtr<Match> running = gameClient->getMatch();
    if (int(Match::getPlayersFromJson(text).size()) != running->getPlayersCount(false))
        return;
    if (isBehind(text, *running)) {
        updateSeats(*running, *running);
        refresh();
        return;
    }
    const engine::RefPtr<Match> received = Match::create(text);
    if (!received)
        return;
    // Seats and hands are put in order while the received match is not yet the running one, so the
    // screen never shows it without them.
    updateSeats(*received, *running);
    keepOrderOfHands(*received, *running);
    scene.replaceMatch([&] { gameClient->setMatch(received); });
    if (!isFollowedByNewer(*received)) {
        tellWhoMoved(*running);
        present();
    }
}

bool OnlineUpdates::isFollowedByNewer(const Match& received) const {
    return std::ranges::any_of(waiting, [&](const std::string& text) {
        // An equal number counts as well: with 12 just received, a waiting 12 takes over the
        // presenting, a waiting 11 does not.
        return Match::getLoadedActionNumber(text) >= received.getActionNumber();
    });
}

void OnlineUpdates::tellWhoMoved(const Match& before) {
    const Match& match = *gameClient->getMatch();
    const char* move = describeMove(before, match);
    if (!move)
        return;
    PlayerAvatar* picture =
        PlayerAvatar::create(match.getPlayer(before.getCurrentPlayerPos()), true, true, false);
    picture->setScale(MOVER_PICTURE_SCALE);
    scene.getToast()->showWithText(__(move), ToastType::Info, picture, true);
    CivSoundManager::playSomeoneMoved();
}

void OnlineUpdates::present() {
    const Match& match = *gameClient->getMatch();
    // A match that has ended goes through the hand-over like my own turn; a cancelled one is only
    // drawn anew.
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
    Participants().describeIn(*gameClient->getMatch());
    scene.beginPhase(); // a turn that was just being handed over doesn't begin any more
    scene.getFinale().showCancellation();
}

} // namespace zelvane::civ
