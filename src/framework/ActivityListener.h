// The way in: what the activity reports to the running game.
#pragma once

#include <optional>
#include <string>
#include <vector>

namespace zelvane {

/// One function for each kind of report, called on the main thread. The screens implement it; the functions
/// here do what is left to do while no screen is up, so an override of the sign-in functions or
/// `errorMessage` passes on what it doesn't settle itself.
class ActivityListener {
public:
    virtual ~ActivityListener() = default;

    static ActivityListener& get();
    /// The listener must live until another takes its place; null brings back the one without screens.
    static void set(ActivityListener* listener);

    // Signing in. Both store whether to connect without being asked next time.
    virtual void signInSuccess();
    virtual void signInFailed();

    // Online matches that begin. Without match data a new one is set up.
    virtual void createOnlineGame(const std::vector<std::string>& /*participantIds*/) {}
    virtual void loadOnlineGame(const std::optional<std::string>& /*match*/,
                                const std::vector<std::string>& /*participantIds*/) {}

    // The running match
    virtual void updateOnlineGame(const std::string& /*match*/, bool /*flag*/) {}
    /// The activity came back to the front and tells what it knows of the match.
    virtual void onResume(const std::string& /*match*/) {}
    /// The status of the match, of the turn, and of each participant.
    virtual void refreshStatuses(const std::vector<int>& /*statuses*/) {}
    virtual void avatarsLoaded() {}
    virtual void showRematchPendingToast() {}
    virtual void forceGameEnd(const std::string& /*text*/, bool /*flag*/) {}
    virtual void endGame() {}

    // Other matches and invitations
    virtual void notifChangeInMyGame(const std::string& /*matchId*/) {}
    virtual void invitationReceived(const std::string& /*inviterName*/, int /*playersNumber*/,
                                    const std::string& /*invitationId*/) {}
    virtual void inviterAvatarLoaded() {}

    // The program
    virtual void showLoading() {}
    virtual void hideLoading() {}
    virtual void errorMessage(const std::string& title, const std::string& message);
    /// The paths of the packages that hold the game's pictures and sounds.
    virtual void setApkExpansionFilesNames(const std::string& /*mainFile*/,
                                           const std::string& /*patchFile*/) {}
    virtual void exitApplication() {}
};

} // namespace zelvane
