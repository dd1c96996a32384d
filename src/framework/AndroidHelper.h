// What the game asks of the activity that runs it: sign-in, online matches, achievements, the platform's own
// screens.
#pragma once

#include "framework/Achievements.h"

#include <string>
#include <vector>

namespace zelvane {

/// One function for each service of the activity. Each passes its call on to the Activity in charge; a
/// service that is missing answers with false, 0 or nothing. Answers that take time come back through the
/// ActivityListener.
class AndroidHelper {
public:
    // Signing in
    static void connect();
    static void signIn();
    static void signOut();
    static bool isAuthorized();

    // The current online match. The three lists describe its participants in the same order.
    static std::string getMatchId();
    static int getMatchStatus();
    static int getTurnStatus();
    static bool isMyTurn();
    static bool checkIfMatchIsEnded();
    static int getAvailableAutoMatchSlots();
    static std::vector<std::string> getPlayersIds();
    static std::vector<std::string> getPlayerNames();
    static std::vector<int> getPlayerStatuses();
    static std::string getMyParticipantId();

    // Playing it
    /// Hands the match to the next participant, or to "nobody".
    static void takeTurn(const std::string& match, const std::string& nextParticipantId);
    static void finishMatch();
    static void leaveMatch(const std::string& nextParticipantId);
    static void cancelMatch();
    static void clearMatch();
    static bool canRematch();
    static void rematch();

    // Starting and finding matches
    static void startQuickGame(int playersNumber);
    static void selectPlayers();
    static void showMyGames();
    static void loadMatch(const std::string& matchId);
    static void acceptInvitation(const std::string& invitationId);
    static void declineInvitation(const std::string& invitationId);

    // Achievements and scores. Nothing is sent while nobody is signed in.
    static void unlock(const char* achievement);
    static void increment(const char* achievement, int steps);
    static void submitScore(int score);
    static void showLeaderboards();
    static void showAchievements();

    // Pictures of the other participants
    /// Fetches the picture of a participant, or of the one who sent an invitation, and gives the path of its
    /// file; "avatars/empty.png" when there is none.
    static std::string refreshPlayerAvatar(const std::string& participantId, bool inviter);

    // The device
    static void vibrate();
    static void hideLoadingScreen();
    static void showAndroidError(const std::string& title, const std::string& message);
    static void rateApp();
    static void openFacebook();
    static void sendReport(const std::string& text);
};

} // namespace zelvane
