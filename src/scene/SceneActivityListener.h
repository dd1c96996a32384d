// Brings what the activity reports to the running screen.
#pragma once

#include "framework/ActivityListener.h"
#include "framework/Scene.h"

#include <optional>
#include <string>
#include <vector>

namespace zelvane::civ {

/// Reports may arrive at any moment. One whose screen or match isn't there changes nothing.
class SceneActivityListener : public ActivityListener {
public:
    /// The start menu or the match screen; null while another one runs.
    static Scene* getScreen();

    // Signing in
    void signInSuccess() override;
    void signInFailed() override;

    // Online matches that begin, above the running screen
    void createOnlineGame(const std::vector<std::string>& participantIds) override;
    void loadOnlineGame(const std::optional<std::string>& match,
                        const std::vector<std::string>& participantIds) override;

    // The running match
    void updateOnlineGame(const std::string& match, bool flag) override;
    void onResume(const std::string& match) override;
    void refreshStatuses(const std::vector<int>& statuses) override;
    void avatarsLoaded() override;
    void showRematchPendingToast() override;
    void forceGameEnd(const std::string& text, bool flag) override;
    void endGame() override;

    // Other matches
    void notifChangeInMyGame(const std::string& matchId) override;
    void invitationReceived(const std::string& inviterName, int playersNumber,
                            const std::string& invitationId) override;
    void inviterAvatarLoaded() override;

    // The program
    void showLoading() override;
    void hideLoading() override;
    void errorMessage(const std::string& title, const std::string& message) override;
    void setApkExpansionFilesNames(const std::string& mainFile, const std::string& patchFile) override;
    void exitApplication() override;
};

} // namespace zelvane::civ
