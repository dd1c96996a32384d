/*
 * Calls the listener directly, as the platform would, and checks what comes of it: a toast, a
 * dialog, the match loading screen, a changed match or a call back to the platform. Most tests
 * open the menu first, because toasts, dialogs and the loading sign are looked up there. The
 * platform itself is played by `activity`, which answers by method signature and keeps the calls
 * it receives as text. Its answers have to be set before the listener call that needs them.
 */
#include "scene/SceneActivityListener.h"

#include "dialogs/kit/ActivityErrorDialog.h"
#include "dialogs/menu/InvitationDialog.h"
#include "game/TestMatch.h"
#include "scene/CivAppShell.h"
#include "scene/MenuStage.h"
#include "scene/PreloadCivGameScene.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

namespace zelvane::civ {

namespace {

class SceneActivityListenerTest : public MenuStage {
protected:
    // Built anew for every test and before openMenu(), so the listener has to cope with there
    // being no menu yet.
    SceneActivityListener listener;
};

TEST_F(SceneActivityListenerTest, ASignInEndsTheWaitingAndIsRemembered) {
    openMenu();
    listener.showLoading();
    EXPECT_TRUE(menu->getLoading()->isVisible());
    // A failed sign-in has to take away the loading sign that showLoading() put up, and it also
    // switches the remembered wish to connect off. The later success switches it on again, so a
    // failure is not final.
    listener.signInFailed();
    EXPECT_FALSE(menu->getLoading()->isVisible());
    EXPECT_EQ(getToast(), "SIGN_OUT_FAILED");
    EXPECT_FALSE(PersistentData::getShouldConnect());
    listener.signInSuccess();
    EXPECT_TRUE(PersistentData::getShouldConnect());
}

TEST_F(SceneActivityListenerTest, OnlineMatchesOpenAboveTheMenu) {
    openMenu();
    listener.loadOnlineGame("{}", {"p_1", "p_2"});
    // Looks the loading scene up at every call, because each request to the listener may put
    // another scene in its place and a kept reference could then be stale.
    const auto getRequest = [] {
        return getRunningLayer<PreloadCivGameScene>(SceneTag::MATCH_LOADING)->getRequest();
    };
    EXPECT_FALSE(getRequest().newGame);
    EXPECT_TRUE(getRequest().online);
    EXPECT_EQ(getRequest().matchData, "{}");
    EXPECT_THAT(getRequest().participantIds, ElementsAre("p_1", "p_2"));

    // The missing text is what makes a match new. The "{}" above is a text, however empty it
    // looks, and counts as a match to be continued.
    listener.loadOnlineGame(std::nullopt, {});
    EXPECT_TRUE(getRequest().newGame) << "without a text a new match begins";
    listener.createOnlineGame({"p_3"});
    EXPECT_TRUE(getRequest().newGame);
    EXPECT_THAT(getRequest().participantIds, ElementsAre("p_3"));
}

TEST_F(SceneActivityListenerTest, TheGameHearsWhereItsFilesAreBeforeItsLaunch) {
    const CivAppShell application;
    // Goes through the shared accessor and not through the fixture's own listener, after the
    // application shell has been built.
    ActivityListener::get().setApkExpansionFilesNames("/packages/main", "");
    EXPECT_EQ(getFullPath("map.png"), "/packages/main/assets/common/map.png");
    // Emptied again, as the path just set would otherwise go on leading file lookups to
    // /packages/main.
    expansionFiles = {};
}

TEST_F(SceneActivityListenerTest, ErrorsReachThePlayerWithAndWithoutAScreen) {
    // No menu is open yet, so there is nothing to hold a dialog and the error has to go to the
    // platform. The answer is registered under the full signature: two strings in, nothing out.
    activity.answer("showAndroidError(Ljava/lang/String;Ljava/lang/String;)V", {});
    listener.errorMessage("title", "text");
    EXPECT_THAT(activity.calls, ElementsAre("showAndroidError(title, text)"));
    // Forgets the first error, so that the last expectation speaks of the second one alone.
    activity.calls.clear();

    openMenu();
    listener.showLoading();
    listener.errorMessage("title", "text");
    EXPECT_TRUE(isDialogOpen(ActivityErrorDialog::TAG));
    EXPECT_FALSE(menu->getLoading()->isVisible());
    EXPECT_THAT(activity.calls, testing::Not(Contains("showAndroidError(title, text)")));
}

TEST_F(SceneActivityListenerTest, AnErrorWaitsForTheOneThatIsOpen) {
    openMenu();
    listener.errorMessage("title", "first");
    listener.errorMessage("title", "second");
    // The errors have to appear in the order in which they came. The second opens after the back
    // key has closed the first and some time has passed.
    for (const char* text : {"first", "second"}) {
        pass(1);
        const auto* alert = menu->getChild<ActivityErrorDialog>(ActivityErrorDialog::TAG);
        ASSERT_TRUE(alert) << text;
        EXPECT_EQ(alert->getTextContent(), text);
        pressBack();
    }
    pass(1);
    EXPECT_FALSE(isDialogOpen(ActivityErrorDialog::TAG));
}

TEST_F(SceneActivityListenerTest, AnInvitationTakesTheButtonFromUnderTheFinger) {
    PersistentData::saveGame("{}");
    PersistentData::setLastGameTag(PLAY_SAVED_MATCH);
    openMenu();
    openPlayModes();
    // The finger goes down before the invitation arrives and comes up after it at the same place.
    // If the button still took the release as a tap, the saved match would start and the
    // invitation would be lost with the menu.
    input.touchBegan(0, getVisibleCenter() + PLAY);
    listener.invitationReceived("Anna", 2, "invitation 7");
    input.touchEnded(0, getVisibleCenter() + PLAY);
    EXPECT_TRUE(getRealStartScene()) << "the match would take the invitation away";
    EXPECT_TRUE(isDialogOpen(InvitationDialog::TAG));
}

TEST_F(SceneActivityListenerTest, AMoveElsewhereCanBeOpened) {
    openMenu();
    listener.notifChangeInMyGame("match 7");
    pass(0.5f);
    EXPECT_EQ(getToast(), "ACTION_IN_ONE_OF_MY_GAMES");
    // A fixed screen position, so it has to follow the layout if the YES button moves.
    constexpr engine::Point YES{300, 223};
    tapAt(YES);
    EXPECT_THAT(activity.calls, Contains("loadGame(match 7)"));
}

TEST_F(SceneActivityListenerTest, StatusesReachOnlyAnOnlineMatchAlsoIfItIsNoLongerShown) {
    // Sets the platform's answers to the same values that it then reports, so that both sources
    // agree whichever one is read.
    const auto report = [&](int status, int turnStatus) {
        activity.answer("getMatchStatus()I", status);
        activity.answer("getTurnStatus()I", turnStatus);
        listener.refreshStatuses({status, turnStatus, 5, 6});
    };
    // Comes before there is a menu or a match, and has to pass without effect.
    report(1, 1);
    openMenu();
    const TestMatch match;
    // No seat is marked as online yet, so the reported end must not touch this match.
    report(Match::STATUS_ENDED, 1);
    EXPECT_FALSE(match->isEnded());

    match.player(0)->setType(Player::ONLINE);
    match.player(0)->setId("p_1");
    activity.answer("getMyParticipantId()Ljava/lang/String;", std::string("p_1"));
    // The platform lists "other" first, while "p_1" sits on seat 0 here. Statuses therefore have
    // to be matched by id: "p_1" is at index 1 and gets 6, where matching by seat would give 5.
    activity.answer("getPlayersIds()[Ljava/lang/String;", std::vector<std::string>{"other", "p_1"});
    activity.answer("getPlayerNames()[Ljava/lang/String;", std::vector<std::string>{"Other", "Anna"});
    activity.answer("getPlayerStatuses()[I", std::vector{5, 6});
    report(3, 7);
    EXPECT_EQ(match->getStatus(), 3);
    EXPECT_EQ(match->getTurnStatus(), 7);
    EXPECT_EQ(match.player(0)->getStatus(), 6);

    // A match that has ended stays so although status 1 is reported, but it still takes the new
    // turn status 8.
    match->endMatch();
    report(1, 8);
    EXPECT_TRUE(match->isEnded());
    EXPECT_EQ(match->getTurnStatus(), 8);
    // After cancelling, reports are ignored altogether: turn status 9 is dropped and 8 remains.
    match->cancelMatch();
    report(1, 9);
    EXPECT_EQ(match->getTurnStatus(), 8);
}

} // namespace
} // namespace zelvane::civ
