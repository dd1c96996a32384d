/*
 * Turns the game's requests into calls by name through `Activity::call`, where the C++ types of
 * arguments and result decide the Java signature. Most functions are only that one call. Some do
 * more: `signOut` stores a setting, `unlock` and `increment` first ask `isAuthorized`, and
 * `refreshPlayerAvatar` makes a picture file of the bytes it receives.
 */
#include "framework/AndroidHelper.h"

#include "engine/Files.h"
#include "engine/Image.h"
#include "engine/TextureCache.h"
#include "framework/Activity.h"
#include "framework/PersistentData.h"

#include <algorithm>

namespace zelvane {

namespace {

constexpr const char* NO_AVATAR = "avatars/empty.png";

/// The id comes from another device and becomes a file name: it must not lead anywhere else.
bool isFileName(const std::string& participantId) {
    constexpr std::size_t LONGEST = 100;
    const auto isHarmless = [](char c) {
        return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-' ||
               c == '_';
    };
    // Neither '.' nor '/' is allowed, so "../x" is refused. The empty id is refused too, as it
    // would name the file ".png".
    return !participantId.empty() && participantId.size() <= LONGEST &&
           std::all_of(participantId.begin(), participantId.end(), isHarmless);
}

} // namespace

void AndroidHelper::connect() {
    Activity::call("connect");
}

void AndroidHelper::signIn() {
    Activity::call("signInWrapper");
}

void AndroidHelper::signOut() {
    // Stored without waiting for an answer, so it holds even if the activity lacks the method.
    PersistentData::setShouldConnect(false);
    Activity::call("signOutWrapper");
}

bool AndroidHelper::isAuthorized() {
    return Activity::call<bool>("isAuthorized");
}

std::string AndroidHelper::getMatchId() {
    return Activity::call<std::string>("getMatchId");
}

int AndroidHelper::getMatchStatus() {
    // A missing method gives 0 as well, so the caller can't tell it from a status of 0.
    return Activity::call<int>("getMatchStatus");
}

int AndroidHelper::getTurnStatus() {
    return Activity::call<int>("getTurnStatus");
}

bool AndroidHelper::isMyTurn() {
    return Activity::call<bool>("isMyTurn");
}

bool AndroidHelper::checkIfMatchIsEnded() {
    return Activity::call<bool>("checkIfMatchIsEnded");
}

int AndroidHelper::getAvailableAutoMatchSlots() {
    return Activity::call<int>("getAvailableAutoMatchSlots");
}

std::vector<std::string> AndroidHelper::getPlayersIds() {
    return Activity::call<std::vector<std::string>>("getPlayersIds");
}

std::vector<std::string> AndroidHelper::getPlayerNames() {
    return Activity::call<std::vector<std::string>>("getPlayerNames");
}

std::vector<int> AndroidHelper::getPlayerStatuses() {
    return Activity::call<std::vector<int>>("getPlayerStatuses");
}

std::string AndroidHelper::getMyParticipantId() {
    return Activity::call<std::string>("getMyParticipantId");
}

void AndroidHelper::takeTurn(const std::string& match, const std::string& nextParticipantId) {
    // `Bytes` makes the match travel as a byte array, with the signature
    // "([BLjava/lang/String;)V". As a plain `std::string` it would be announced as a Java String
    // and no longer fit that method.
    Activity::call("takeTurn", Bytes{match}, nextParticipantId);
}

void AndroidHelper::finishMatch() {
    Activity::call("finishMatch");
}

void AndroidHelper::leaveMatch(const std::string& nextParticipantId) {
    Activity::call("leaveMatch", nextParticipantId);
}

void AndroidHelper::cancelMatch() {
    Activity::call("cancelMatch");
}

void AndroidHelper::clearMatch() {
    Activity::call("clearMatch");
}

bool AndroidHelper::canRematch() {
    return Activity::call<bool>("canRematch");
}

void AndroidHelper::rematch() {
    Activity::call("rematch");
}

void AndroidHelper::startQuickGame(int playersNumber) {
    Activity::call("startQuickGame", playersNumber);
}

void AndroidHelper::selectPlayers() {
    Activity::call("selectPlayers");
}

void AndroidHelper::showMyGames() {
    Activity::call("showMyGames");
}

void AndroidHelper::loadMatch(const std::string& matchId) {
    Activity::call("loadGame", matchId);
}

void AndroidHelper::acceptInvitation(const std::string& invitationId) {
    Activity::call("acceptInvitation", invitationId);
}

void AndroidHelper::declineInvitation(const std::string& invitationId) {
    Activity::call("declineInvitation", invitationId);
}

void AndroidHelper::unlock(const char* achievement) {
    // The name must become a `std::string`, because `javaType` admits no `const char*`. Without a
    // sign-in the call is dropped, not kept for later.
    if (isAuthorized())
        Activity::call("unlock", std::string(achievement));
}

void AndroidHelper::increment(const char* achievement, int steps) {
    // Steps of zero or less end here, before the activity is even asked about the sign-in.
    if (steps > 0 && isAuthorized())
        Activity::call("increment", std::string(achievement), steps);
}

void AndroidHelper::submitScore(int score) {
    Activity::call("submitScore", score);
}

void AndroidHelper::showLeaderboards() {
    Activity::call("showLeaderboards");
}

void AndroidHelper::showAchievements() {
    Activity::call("showAchievements");
}

std::string AndroidHelper::refreshPlayerAvatar(const std::string& participantId, bool inviter) {
    // The inviter's file has a fixed name, so the id isn't used then and needs no test.
    if (!inviter && !isFileName(participantId))
        return NO_AVATAR;

    // The id "p_12" gives "p_12.png", an inviter "inviter.png", so each new inviter's picture
    // replaces the last. No separator is added, so the directory has to end with one.
    const std::string file =
        engine::Files::getWritableDirectory() + (inviter ? "inviter" : participantId) + ".png";
    // The same path gets new content, and a texture still cached under it would go on showing the
    // old picture.
    engine::TextureCache::get().remove(file);
    const Bytes bytes = inviter ? Activity::call<Bytes>("getInviterAvatar")
                                : Activity::call<Bytes>("getPlayerAvatar", participantId);
    if (bytes.content.empty())
        return NO_AVATAR;
    const auto picture = engine::Image::fromBytes(bytes.content);
    // Bytes that can't be read as a picture and a failed save both end in NO_AVATAR, so a
    // participant's path is given only after its file was written.
    return picture && picture->savePng(file) ? file : NO_AVATAR;
}

void AndroidHelper::vibrate() {
    Activity::call("vibrate");
}

void AndroidHelper::hideLoadingScreen() {
    Activity::call("hideLoadingScreen");
}

void AndroidHelper::showAndroidError(const std::string& title, const std::string& message) {
    Activity::call("showAndroidError", title, message);
}

void AndroidHelper::rateApp() {
    Activity::call("rateApp");
}

void AndroidHelper::openFacebook() {
    Activity::call("openFacebook");
}

void AndroidHelper::sendReport(const std::string& text) {
    Activity::call("sendReport", text);
}

} // namespace zelvane
