/*
 * Plays one participant's part in a match by lending the game this device's own activity,
 * `gameClient` and screen for the length of a step. What the activity answers is read from the
 * services' state at version `known`; what the game requests through it goes to the services and
 * moves `known` on to the newest. A step opens the match if it is closed, hands over the news that
 * have arrived, makes one move and puts the device aside again. Between `pickUp` and `putDown` the
 * global things belong to this device, so the two must come in pairs.
 */
#include "player/Device.h"

#include "dialogs/end/WinnerDialog.h"
#include "engine/Director.h"
#include "framework/ActivityListener.h"
#include "framework/DesktopActivity.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "player/Sight.h"
#include "scene/match/CivGameScene.h"

#include <algorithm>
#include <iostream>
#include <stdexcept>

namespace zelvane::civ {

namespace {

// Gives "cancelled", or each player with his culture in the order of the match, such as "Anna 120,
// Bruno 95". The text is compared between steps and between devices, so it has to come out the
// same for the same end.
std::string describeResult(const Match& match) {
    if (match.isCanceled())
        return "cancelled";
    std::string result;
    for (const auto& player : match.getPlayers()) {
        result += (result.empty() ? "" : ", ") + player->getId() + " " +
                  std::to_string(player->getCivilization()->getStats().getCulture());
    }
    return result;
}

} // namespace

// `watch` is declared before `player`, so it is already built when `player` receives it. The
// activity's answers capture `this`, so a device must stay at its address.
Device::Device(std::string id, Services& services, Dice& dice, Reach& reach,
               std::function<void()> beforeTouch)
    : id(std::move(id)), services(services), watch(reach), player(dice, watch, reach, std::move(beforeTouch)),
      activity(createActivity()) {}

// Defined here because the header only declares `Activity` and `GameClient`, and their complete
// types are needed to destroy what the members hold.
Device::~Device() = default;

// Each key is a Java method's name with its JNI signature, and the answer has to be of the type
// after the bracket: `Z` is a boolean, `I` an integer, `[I` an array of integers.
std::unique_ptr<Activity> Device::createActivity() {
    auto created = std::make_unique<DesktopActivity>();
    auto& answers = created->answers;
    answers["isAuthorized()Z"] = [](auto&) { return true; };
    answers["getMyParticipantId()Ljava/lang/String;"] = [this](auto&) { return id; };
    answers["getPlayersIds()[Ljava/lang/String;"] = [this](auto&) { return getKnown().participants; };
    answers["getPlayerNames()[Ljava/lang/String;"] = [this](auto&) { return getKnown().participants; };
    answers["getPlayerStatuses()[I"] = [this](auto&) { return getKnown().statuses; };
    answers["getAvailableAutoMatchSlots()I"] = [this](auto&) { return getKnown().openSeats; };
    answers["getMatchStatus()I"] = [this](auto&) { return getKnown().status; };
    answers["checkIfMatchIsEnded()Z"] = [this](auto&) { return getKnown().isOver(); };

    // The services answer a request with the match as it is then.
    const auto request = [this](auto send) {
        // `send` is copied into the answer, which outlives this function. The sender gets no news
        // of his own request, so `known` has to be moved on here, after the request has gone
        // through; if it throws, `known` stays.
        return [this, send](const ActivityArguments& arguments) {
            send(arguments);
            known = services.getNewest();
            return ActivityValue();
        };
    };
    answers["takeTurn([BLjava/lang/String;)V"] = request([this](const ActivityArguments& arguments) {
        services.takeTurn(id, std::get<Bytes>(arguments[0]).content, std::get<std::string>(arguments[1]));
    });
    answers["leaveMatch(Ljava/lang/String;)V"] = request([this](const ActivityArguments& arguments) {
        services.leaveMatch(id, std::get<std::string>(arguments[0]));
    });
    answers["finishMatch()V"] = request([this](auto&) { services.finishMatch(id); });
    return created;
}

// Being used

void Device::takeStep(const std::function<Mood(const Watch&)>& chooseMood) {
    pickUp();
    if (!Watch::getMatch())
        openMatch();
    // News are heard before the touch, and several may have arrived since the last step.
    // `takeNews` may only be called after `hasNews` has said yes.
    while (services.hasNews(id))
        hear(services.takeNews(id));

    const Match& match = *Watch::getMatch();
    // Once the end has been shown, the match must stay ended with the very same result; news that
    // come late or again must not change it.
    if (!result.empty() && (!match.isEnded() || describeResult(match) != result))
        throw std::runtime_error("the match goes on after its result");
    std::clog << id << " in ";
    // An ended match is watched until its result is noted. After that the player touches on as in
    // any other step, which puts the check above to work.
    if (match.isEnded() && result.empty())
        awaitResult(match);
    else
        player.play(chooseMood(watch));
    putDown();
}

// Without a screen the match is closed already. Otherwise the player leaves and waits for rest in
// turn until there is no match, since one attempt need not be enough.
void Device::leave() {
    if (!screen)
        return;
    pickUp();
    for (; Watch::getMatch(); player.waitForRest())
        player.leave();
    putDown();
}

// What was in place before is kept in the device's own members meanwhile, so that `putDown` can
// put it back by the same exchanges.
void Device::pickUp() {
    activity = Activity::replace(std::move(activity));
    std::swap(gameClient, context);
    engine::Director::get().getRunningScene()->addChild(screen.get());
}

/// A start menu is thrown away, because the way back into the match leads through the activity.
void Device::putDown() {
    // The screen is held by a reference and taken out without cleanup first; otherwise the removal
    // of the remaining children below would reach it too.
    screen = CivGameScene::getRunning();
    if (screen)
        screen->removeFromParent(/*cleanup=*/false);
    engine::Director::get().getRunningScene()->removeAllChildren();
    std::swap(gameClient, context);
    activity = Activity::replace(std::move(activity));
}

// What the activity reports

void Device::openMatch() {
    known = services.getNewest();
    std::clog << "== " << id << " opens version " << known << std::endl;
    // Kept from the moment of opening, because `known` moves on and `awaitResult` needs to know
    // whether winners are to be expected.
    wasOverWhenOpened = getKnown().isOver();
    // The text is empty until the first turn has been taken, so there is nothing to load yet and a
    // new game is created.
    if (getKnown().text.empty())
        ActivityListener::get().createOnlineGame(getKnown().participants);
    else
        ActivityListener::get().loadOnlineGame(getKnown().text, getKnown().participants);
    player.waitForRest();
    if (!Watch::getMatch())
        throw std::runtime_error("the match can't be opened");
}

void Device::hear(Services::Version version) {
    std::clog << "== " << id << " hears of version " << version << std::endl;
    // Asked before `known` changes, so that a cancellation is reported once, at the step from a
    // running match to a cancelled one.
    const bool wasOver = getKnown().isOver();
    // `known` doesn't go back: if it is 5 and late news of version 3 arrive, it stays 5, yet the
    // game is still handed the text of version 3 and has to cope with it.
    known = std::max(known, version);
    ActivityListener::get().updateOnlineGame(services.getState(version).text, false);
    if (!wasOver && getKnown().status == Match::STATUS_CANCELED)
        ActivityListener::get().forceGameEnd("", false);
}

// The end

/// Who opens a match after its end is shown the summary, and no winners.
void Device::awaitResult(const Match& match) {
    // As long as `result` stays empty, the session keeps waiting for this participant, so it is
    // set no sooner than the winners are in sight.
    if (wasOverWhenOpened || Sight::getScreen().getDialogManager()->isDialogVisible(WinnerDialog::TAG))
        result = describeResult(match);
    player.awaitWinners();
}

} // namespace zelvane::civ
