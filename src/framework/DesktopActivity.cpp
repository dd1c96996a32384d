/*
 * Answers calls that are made by method name and signature, using a table filled in the
 * constructor. Sign-in is refused through ActivityListener, achievements are kept in the shared
 * store, errors go to a message box, and a group of other requests is just logged. invoke looks up
 * the full key and returns an empty value when there is no entry. As the table is public, entries
 * can be replaced or added after construction.
 */
#include "framework/DesktopActivity.h"

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "framework/ActivityListener.h"

#include <SDL.h>

namespace zelvane {

namespace {

/// Requests that have no effect here but should be seen by a developer.
constexpr const char* LOGGED_METHODS[] = {
    "submitScore(I)V",
    "showLeaderboards()V",
    "showAchievements()V",
    "showMyGames()V",
    "rateApp()V",
    "openFacebook()V",
    "sendReport(Ljava/lang/String;)V",
    "vibrate()V",
};

/// Like a service, it answers when the caller is done.
ActivityValue refuseSignIn(const ActivityArguments&) {
    // Waiting for the next frame lets invoke return first, so the listener isn't called in the
    // middle of the caller's own code.
    engine::Director::get().callNextFrame([] { ActivityListener::get().signInFailed(); });
    return {};
}

// Shared by unlock and increment, so that both build the key in the same way; the achievement's id
// is the first argument.
std::string achievementKey(const ActivityArguments& arguments) {
    return "achievement_" + std::get<std::string>(arguments.at(0));
}

ActivityValue unlock(const ActivityArguments& arguments) {
    engine::Store::shared().set(achievementKey(arguments), true);
    return {};
}

ActivityValue increment(const ActivityArguments& arguments) {
    engine::Store& store = engine::Store::shared();
    const std::string key = achievementKey(arguments);
    // A missing entry counts as 0: steps of 3 and then 2 store 3 and then 5.
    store.set(key, store.get(key, 0) + std::get<int>(arguments.at(1)));
    return {};
}

ActivityValue showError(const ActivityArguments& arguments) {
    const auto& title = std::get<std::string>(arguments.at(0));
    const auto& message = std::get<std::string>(arguments.at(1));
    // SDL returns 0 on success. If the box can't be shown, the text goes to the log and isn't
    // lost.
    if (SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), message.c_str(), nullptr) != 0)
        engine::logError(title, message);
    return {};
}

} // namespace

DesktopActivity::DesktopActivity()
    : answers{
          {"connect()V", refuseSignIn},
          {"signInWrapper()V", refuseSignIn},
          {"unlock(Ljava/lang/String;)V", unlock},
          {"increment(Ljava/lang/String;I)V", increment},
          {"showAndroidError(Ljava/lang/String;Ljava/lang/String;)V", showError},
      } {
    // Each name becomes a string of its own, which the lambda copies, so the entry can log it long
    // after this loop has ended.
    for (const std::string method : LOGGED_METHODS) {
        answers[method] = [method](const ActivityArguments&) {
            engine::logDebug("Activity", method);
            return ActivityValue();
        };
    }
}

// The key must match to the letter, signature included: "vibrate()V" is found, "vibrate" is not.
// An unknown method is no error and gives an empty value.
ActivityValue DesktopActivity::invoke(const std::string& method, const ActivityArguments& arguments) {
    const auto answer = answers.find(method);
    return answer == answers.end() ? ActivityValue() : answer->second(arguments);
}

} // namespace zelvane
