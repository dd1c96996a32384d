// The game and an activity in a real Java VM: what the game calls arrives there, and the other way round.
#include "framework/JavaActivity.h"

#include "framework/ActivityListener.h"
#include "framework/AndroidHelper.h"

#include <gmock/gmock.h>

/// Asked by the address sanitizer: what the Java VM keeps until the end of the process is its own business,
/// and some of it belongs to modules that are gone by then, which no suppression could name.
extern "C" JNIEXPORT const char* __asan_default_options() {
    // Turns off only the search for leaks; the sanitizer still stops at bad memory accesses.
    return "detect_leaks=0";
}

namespace zelvane {
namespace {

using testing::ElementsAre;

/// Remembers what the activity reports.
class RecordingListener : public ActivityListener {
public:
    // Registers itself for as long as it lives. The destructor has to clear the pointer, or a
    // later report would reach a destroyed object; a second recorder alive at the same time would
    // break this.
    RecordingListener() { set(this); }
    ~RecordingListener() override { set(nullptr); }

    void signInSuccess() override { reports.push_back("signInSuccess"); }
    void signInFailed() override { reports.push_back("signInFailed"); }
    void createOnlineGame(const std::vector<std::string>& ids) override {
        add("createOnlineGame", "new", ids);
    }
    // A missing match is written as "new", which keeps it apart from an empty text.
    void loadOnlineGame(const std::optional<std::string>& match,
                        const std::vector<std::string>& ids) override {
        add("loadOnlineGame", match.value_or("new"), ids);
    }
    void updateOnlineGame(const std::string& match, bool flag) override {
        add("updateOnlineGame", match, {flag ? "true" : "false"});
    }
    void onResume(const std::string& match) override { add("onResume", match); }
    // Only the first and third status are noted, so the list 1, 2, 3 would read "1,3". A list with
    // fewer than three entries throws.
    void refreshStatuses(const std::vector<int>& statuses) override {
        add("refreshStatuses", std::to_string(statuses.at(0)), {std::to_string(statuses.at(2))});
    }
    void avatarsLoaded() override { reports.push_back("avatarsLoaded"); }
    void showRematchPendingToast() override { reports.push_back("showRematchPendingToast"); }
    void forceGameEnd(const std::string& text, bool flag) override {
        add("forceGameEnd", text, {flag ? "true" : "false"});
    }
    void endGame() override { reports.push_back("endGame"); }
    void notifChangeInMyGame(const std::string& matchId) override { add("notifChangeInMyGame", matchId); }
    void invitationReceived(const std::string& name, int players, const std::string& id) override {
        add("invitationReceived", name, {std::to_string(players), id});
    }
    void inviterAvatarLoaded() override { reports.push_back("inviterAvatarLoaded"); }
    void showLoading() override { reports.push_back("showLoading"); }
    void hideLoading() override { reports.push_back("hideLoading"); }
    void errorMessage(const std::string& title, const std::string& text) override {
        add("errorMessage", title, {text});
    }
    void setApkExpansionFilesNames(const std::string& mainFile, const std::string& patchFile) override {
        add("setApkExpansionFilesNames", mainFile, {patchFile});
    }
    void exitApplication() override { reports.push_back("exitApplication"); }

    std::vector<std::string> reports;

private:
    // Puts a space before the first argument and a comma before each further one. An empty
    // argument still leaves its comma, as in the last report expected below, where the patch file
    // has no name.
    void add(std::string report, const std::string& first, const std::vector<std::string>& others = {}) {
        report += " " + first;
        for (const std::string& other : others)
            report += "," + other;
        reports.push_back(report);
    }
};

// Shares one Java VM among the tests, because a process can't create a second one. What a test
// does install, the current activity, is removed again after it.
class JavaActivityTest : public testing::Test {
protected:
    static void SetUpTestSuite() {
        // The option keeps a bare pointer into this string, so the string has to live until the VM
        // has been created.
        std::string classes = "-Djava.class.path=" TEST_ACTIVITY;
        JavaVMOption option = {classes.data(), nullptr};
        // Version, number of options, the options, and no tolerance for options the VM doesn't
        // know.
        JavaVMInitArgs arguments = {JNI_VERSION_1_6, 1, &option, JNI_FALSE};
        void* java = nullptr;
        ASSERT_EQ(JNI_CreateJavaVM(&machine, &java, &arguments), JNI_OK);
        // This environment is valid only on the thread that created the VM, which is the one the
        // tests run on.
        environment = static_cast<JNIEnv*>(java);
    }
    // Runs after the locals of the test are gone, so a listener has already signed off by then.
    ~JavaActivityTest() override { Activity::replace(nullptr); }

    // Asks the Java side which calls reached it. The answer comes through the same bridge that is
    // being tested, which also covers lists of texts.
    static std::vector<std::string> takeCalls() {
        return Activity::call<std::vector<std::string>>("takeCalls");
    }

    static inline JavaVM* machine = nullptr;
    static inline JNIEnv* environment = nullptr;
};

/// The library holds a game of its own. Its loading screen can't show an error, which goes back to the
/// activity.
TEST_F(JavaActivityTest, LoadsTheLibraryAndFindsAllNativeMethods) {
    Activity::replace(std::make_unique<JavaActivity>(machine, "civilization"));
    // Has to come before callNatives: Java throws an error when a native method is called that no
    // loaded library provides.
    Activity::call("loadLibrary", std::string(GAME_LIBRARY));
    Activity::call("callNatives");
    EXPECT_THAT(takeCalls(), ElementsAre("showAndroidError[Title, Żaba 😀]"));
}

TEST_F(JavaActivityTest, HandsEveryReportToTheListener) {
    ASSERT_EQ(connectActivity(machine, "civilization"), JNI_VERSION_1_6);
    RecordingListener listener;
    Activity::call("callNatives");
    // The emoji lies outside the basic plane, where the modified UTF-8 of JNI differs from the
    // standard form. It arrives intact only if the text is converted properly on the way.
    const std::string match = "{\"name\":\"😀\"}";
    // The order is that of the Java calls. Loading is reported three times: with a match and two
    // players, with one player, and with neither, which leaves just "new".
    EXPECT_THAT(listener.reports,
                ElementsAre("signInFailed", "signInSuccess", "exitApplication", "endGame",
                            "showRematchPendingToast", "createOnlineGame new,p_1,p_2", "refreshStatuses 1,3",
                            "loadOnlineGame " + match + ",p_1,p_2", "loadOnlineGame " + match + ",p_1",
                            "loadOnlineGame new", "updateOnlineGame " + match + ",false",
                            "forceGameEnd left,true", "onResume " + match, "notifChangeInMyGame m_1",
                            "invitationReceived Żaba 😀,3,i_1", "inviterAvatarLoaded", "avatarsLoaded",
                            "errorMessage Title,Żaba 😀", "showLoading", "hideLoading",
                            "setApkExpansionFilesNames main.obb,"));
}

TEST_F(JavaActivityTest, FindsEveryMethodOfTheActivity) {
    ASSERT_EQ(connectActivity(machine, "civilization"), JNI_VERSION_1_6);
    RecordingListener listener;

    EXPECT_EQ(AndroidHelper::getMatchStatus(), 2);
    EXPECT_EQ(AndroidHelper::getTurnStatus(), 3);
    EXPECT_EQ(AndroidHelper::getAvailableAutoMatchSlots(), 4);
    EXPECT_THAT(AndroidHelper::getPlayerStatuses(), ElementsAre(1, 4));
    EXPECT_THAT(AndroidHelper::getPlayerNames(), ElementsAre("Żaba 😀", "Ola"));
    EXPECT_THAT(AndroidHelper::getPlayersIds(), ElementsAre("p_1", "p_2"));
    EXPECT_EQ(AndroidHelper::getMyParticipantId(), "p_1");
    EXPECT_EQ(AndroidHelper::getMatchId(), "");
    EXPECT_TRUE(AndroidHelper::isAuthorized());
    EXPECT_TRUE(AndroidHelper::isMyTurn());
    EXPECT_TRUE(AndroidHelper::canRematch());
    // An exception thrown in Java must end as the default value, false, and must not disturb the
    // calls that follow.
    EXPECT_FALSE(AndroidHelper::checkIfMatchIsEnded()) << "it throws";

    // The length is given because the text has zero bytes at its end, where a plain literal would
    // stop. The JSON takes 15 bytes, 4 of them for the emoji, and the two zeros make 17.
    const std::string match("{\"name\":\"😀\"}\0\0", 17);
    AndroidHelper::takeTurn(match, "żaba😀");
    // The turn comes back to the listener during the call, with the zero bytes kept and the flag
    // set to true. Java noted only the length of the data, hence the 17 in the list of calls
    // below.
    EXPECT_THAT(listener.reports, ElementsAre("updateOnlineGame " + match + ",true"));

    AndroidHelper::finishMatch();
    AndroidHelper::rematch();
    AndroidHelper::vibrate();
    AndroidHelper::leaveMatch("p_2");
    AndroidHelper::loadMatch("m_1");
    AndroidHelper::acceptInvitation("i_1");
    AndroidHelper::declineInvitation("i_2");
    AndroidHelper::unlock("a_1");
    AndroidHelper::increment("a_2", 5);
    AndroidHelper::submitScore(120);
    AndroidHelper::startQuickGame(3);
    // The flag decides which Java method is called. With true it is the one for the inviter, which
    // takes no argument, so the id is dropped.
    AndroidHelper::refreshPlayerAvatar("p_2", false);
    AndroidHelper::refreshPlayerAvatar("", true);
    AndroidHelper::connect();
    AndroidHelper::signIn();
    AndroidHelper::signOut();
    AndroidHelper::rateApp();
    AndroidHelper::openFacebook();
    AndroidHelper::showLeaderboards();
    AndroidHelper::showAchievements();
    AndroidHelper::selectPlayers();
    AndroidHelper::showMyGames();
    AndroidHelper::showAndroidError("T", "");
    AndroidHelper::clearMatch();
    AndroidHelper::cancelMatch();
    AndroidHelper::hideLoadingScreen();
    AndroidHelper::sendReport("{}");
    // One list checks names, arguments and order together. Some names differ between the two
    // sides: loadMatch arrives as loadGame, and signIn as signInWrapper.
    EXPECT_THAT(takeCalls(),
                ElementsAre("takeTurn[17, żaba😀]", "finishMatch[]", "rematch[]", "vibrate[]",
                            "leaveMatch[p_2]", "loadGame[m_1]", "acceptInvitation[i_1]",
                            "declineInvitation[i_2]", "unlock[a_1]", "increment[a_2, 5]", "submitScore[120]",
                            "startQuickGame[3]", "getPlayerAvatar[p_2]", "getInviterAvatar[]", "connect[]",
                            "signInWrapper[]", "signOutWrapper[]", "rateApp[]", "openFacebook[]",
                            "showLeaderboards[]", "showAchievements[]", "selectPlayers[]", "showMyGames[]",
                            "showAndroidError[T, ]", "clearMatch[]", "cancelMatch[]", "hideLoadingScreen[]",
                            "sendReport[{}]"));
}

TEST_F(JavaActivityTest, AMissingMethodOrClassGivesItsDefaultAndLeavesNoException) {
    // The first name has an activity class and the second has none, so both kinds of failed lookup
    // go through the same checks.
    for (const char* game : {"civilization", "chess"}) {
        JavaActivity activity(machine, game);
        // The method exists but returns a number, while this signature asks for a boolean. Java
        // looks methods up by name and signature together, so it isn't found.
        EXPECT_EQ(activity.invoke("getMatchStatus()Z", {}), ActivityValue());
        EXPECT_EQ(activity.invoke("explore(Ljava/lang/String;)I", {"far"}), ActivityValue());
        // A failed lookup leaves an exception pending in Java, and most JNI calls are forbidden
        // until it is cleared.
        EXPECT_FALSE(environment->ExceptionCheck());
    }
    // Connecting reports the JNI version even without the class, and it too has to clean up after
    // the failed lookup.
    EXPECT_EQ(connectActivity(machine, "chess"), JNI_VERSION_1_6);
    EXPECT_FALSE(environment->ExceptionCheck());
}

} // namespace
} // namespace zelvane
