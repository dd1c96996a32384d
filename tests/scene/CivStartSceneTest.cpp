/*
 * Drives the start menu by taps, the back key and passing time, and checks what it shows, stores
 * and asks of the activity. A test first puts its state into PersistentData or the activity, then
 * calls openMenu, which builds a new scene. The menu swaps a ring of buttons for the play modes in
 * timed steps, so tests wait relative to RING_FOLDS and MODES_OPEN, with TOLERANCE for whole
 * frames.
 */
#include "scene/CivStartScene.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/menu/RateUsDialog.h"
#include "dialogs/menu/SettingsDialog.h"
#include "framework/CivPersistentData.h"
#include "scene/MenuStage.h"
#include "scene/PreloadCivGameScene.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::HasSubstr;
using testing::Not;

namespace zelvane::civ {

namespace {

class CivStartSceneTest : public MenuStage {
protected:
    bool isChosen(PlayMode mode) {
        // The toggles carry their play mode as tag, and index 1 is the chosen face. A mode without
        // a toggle counts as not chosen.
        const auto* toggle = findBelow<CustomShapeMenuItemToggle>(
            *menu, [mode](const engine::Node& node) { return node.getTag() == mode; });
        return toggle && toggle->getSelectedIndex() == 1;
    }
    bool areModesOpen() {
        // Visible alone isn't enough, since the menu is open only at its full scale.
        const auto* modes = findBelow<CustomShapeMenu>(*menu);
        return modes->isVisible() && modes->getScale() == 1;
    }
    bool canPlay() { return findBelow<CustomShapeMenuItemSprite>(*menu)->isEnabled(); }
    bool isShown(const std::string& text) {
        // The label must exist, shown or hidden, because the result of the search is used
        // unchecked.
        return findBelow<engine::Label>(
                   *menu, [&text](const engine::Label& label) { return label.getText() == text; })
            ->isVisible();
    }
};

TEST_F(CivStartSceneTest, PlayFoldsTheRingAndOpensTheModes) {
    openMenu();
    // Found by its place in the open ring, so this must happen before PLAY moves it to the middle.
    const auto* lastOfRing = findBelow<engine::MenuItem>(*menu, [](const engine::Node& node) {
        return node.getPosition() == engine::Point{-162, -22};
    });
    ASSERT_TRUE(lastOfRing);
    tapAt(PLAY);
    pass(0.5f);
    tapAt(PLAY);
    // The waits add up to 1.21 seconds here, just short of the 1.26 the ring needs, then to 1.31
    // and at last to 1.81, past the 1.76 of the modes. The second tap at 0.5 must not start the
    // folding again.
    pass(RING_FOLDS - 0.5f - TOLERANCE);
    EXPECT_NE(lastOfRing->getPosition(), engine::Point{}) << "it is the last one to arrive";
    pass(2 * TOLERANCE);
    EXPECT_EQ(lastOfRing->getPosition(), engine::Point{});
    EXPECT_FALSE(areModesOpen());
    pass(MODES_OPEN - RING_FOLDS);
    EXPECT_TRUE(areModesOpen());

    EXPECT_TRUE(isChosen(PLAY_ALONE));
    EXPECT_TRUE(canPlay());
    tapAt(ALONE);
    EXPECT_FALSE(isChosen(PLAY_ALONE));
    EXPECT_FALSE(canPlay());
}

TEST_F(CivStartSceneTest, TheChosenModeIsStillChosenNextTime) {
    openMenu();
    openPlayModes();
    tapAt(PASS_AND_PLAY);
    // The new scene knows nothing of the tap, so the choice can only come from the store.
    openMenu();
    EXPECT_TRUE(isChosen(PLAY_PASS_AND_PLAY));
    EXPECT_FALSE(isChosen(PLAY_ALONE));
}

TEST_F(CivStartSceneTest, TheMenusChangeOverUndisturbed) {
    openMenu();
    tapAt(PLAY);
    // The second tap and the back key come after 1.16 seconds, while the ring still folds. The
    // next wait leads to 1.81, when the modes are open if neither disturbed the change.
    pass(RING_FOLDS - 2 * TOLERANCE);
    tapAt(PLAY);
    pressBack();
    EXPECT_FALSE(isDialogOpen(CivConfirmDialog::TAG)) << "the ring is still folding";
    pass(MODES_OPEN - RING_FOLDS + 3 * TOLERANCE);
    ASSERT_TRUE(areModesOpen());
    pressBack();
    pass(1);
    pressBack();
    EXPECT_FALSE(isDialogOpen(CivConfirmDialog::TAG)) << "the ring is still opening";
    pass(1);
    EXPECT_FALSE(areModesOpen());
}

TEST_F(CivStartSceneTest, PlayNeedsAChosenMode) {
    PersistentData::setLastGameTag(PLAY_NOTHING);
    openMenu();
    openPlayModes();
    EXPECT_FALSE(canPlay());
    // PLAY has two roles: among the modes it starts the chosen one and needs a choice, in the ring
    // it only opens the modes.
    pressBack();
    pass(0.5f + TOLERANCE);
    EXPECT_TRUE(canPlay()) << "now it opens the modes again";
}

TEST_F(CivStartSceneTest, AModeThatIsHeldWhileTheModesCloseStaysChosen) {
    // The finger comes down once before the modes start to close and once 0.1 seconds into it. In
    // both rounds it is lifted after they have closed.
    for (const bool isHeldBefore : {true, false}) {
        PersistentData::setLastGameTag(PLAY_ALONE);
        openMenu();
        openPlayModes();
        if (isHeldBefore)
            input.touchBegan(0, getVisibleCenter() + ALONE);
        pressBack();
        pass(0.1f);
        if (!isHeldBefore)
            input.touchBegan(0, getVisibleCenter() + ALONE);
        pass(1);
        input.touchEnded(0, getVisibleCenter() + ALONE);
        pass(2);
        // Had the release toggled the mode, nothing would be chosen and PLAY would be disabled.
        EXPECT_TRUE(canPlay()) << isHeldBefore;
    }
}

TEST_F(CivStartSceneTest, OnlineModesWaitForTheActivityAndASignIn) {
    const auto play = [this](PlayMode mode) {
        PersistentData::setLastGameTag(mode);
        openMenu();
        openPlayModes();
        tapAt(PLAY);
    };
    for (const PlayMode mode : {PLAY_WITH_INVITED, PLAY_QUICK_ONLINE}) {
        play(mode);
        EXPECT_THAT(getToast(), HasSubstr("SIGN_IN_TO_GOOGLE_PLAY_GAMES"));
        // The old toast has to go first, or the empty text below would prove nothing. While the
        // loading sign is visible, a tap on PLAY brings no new one.
        menu->getToast()->hide(false);
        menu->getLoading()->setVisible(true);
        tapAt(PLAY);
        EXPECT_EQ(getToast(), "");
    }
    // Given before the menu is opened again by `play`, so the whole new scene sees a signed-in
    // player.
    activity.answer("isAuthorized()Z", true);
    play(PLAY_WITH_INVITED);
    EXPECT_THAT(activity.calls, Contains("selectPlayers()"));
}

TEST_F(CivStartSceneTest, OnlyASavedMatchCanBeContinued) {
    // The store holds the mode but no match, so PLAY must refuse although a mode was chosen.
    PersistentData::setLastGameTag(PLAY_SAVED_MATCH);
    openMenu();
    openPlayModes();
    tapAt(PLAY);
    EXPECT_EQ(getToast(), "PLEASE_CHOOSE_PLAY_OPTION") << "its match has ended since it was chosen";

    PersistentData::setLastGameTag(PLAY_ALONE);
    openMenu();
    openPlayModes();
    tapAt(SAVED_MATCH);
    // Without a saved match the tap changes nothing, and the former choice stays.
    EXPECT_FALSE(isChosen(PLAY_SAVED_MATCH));
    EXPECT_TRUE(isChosen(PLAY_ALONE));

    PersistentData::saveGame("{}");
    openMenu();
    openPlayModes();
    tapAt(SAVED_MATCH);
    EXPECT_TRUE(isChosen(PLAY_SAVED_MATCH));
    tapAt(PLAY);
    const auto* loading = getRunningLayer<PreloadCivGameScene>(SceneTag::MATCH_LOADING);
    ASSERT_TRUE(loading);
    EXPECT_FALSE(loading->getRequest().newGame);
    EXPECT_FALSE(loading->getRequest().online);
}

TEST_F(CivStartSceneTest, TheBackKeyLeadsOutStepByStep) {
    openMenu();
    openPlayModes();
    pressBack();
    pass(0.5f + RING_FOLDS + 2 * TOLERANCE);
    EXPECT_FALSE(areModesOpen());

    tapAt(SETTINGS);
    ASSERT_TRUE(isDialogOpen(SettingsDialog::TAG));
    pass(0.5f);
    pressBack();
    pass(0.5f);
    EXPECT_EQ(menu->getDialogManager()->getDialogsCount(), 0);

    constexpr engine::Point NO{-160, -128};
    constexpr engine::Point YES{160, -128};
    // Answering NO comes first because it leaves the menu running, so the same question can be
    // asked again for YES.
    pressBack();
    pass(0.5f);
    tapAt(NO);
    pass(0.5f);
    EXPECT_FALSE(director.isEnding());
    EXPECT_EQ(menu->getDialogManager()->getDialogsCount(), 0);
    pressBack();
    pass(0.5f);
    tapAt(YES);
    EXPECT_TRUE(director.isEnding());
}

TEST_F(CivStartSceneTest, GameServicesAskForASignInFirst) {
    constexpr struct {
        engine::Point place;
        const char* call;
    } buttons[] = {{{155, -75}, "showLeaderboards()"},
                   {{127, 110}, "showAchievements()"},
                   {{-102, 147}, "showMyGames()"}};
    openMenu();
    EXPECT_TRUE(isShown("SIGN_IN"));
    EXPECT_FALSE(isShown("SIGN_OUT"));
    for (const auto& [place, call] : buttons) {
        // Hides the toast of the round before, which would otherwise satisfy the check for this
        // button.
        menu->getToast()->hide(false);
        tapAt(place);
        EXPECT_THAT(getToast(), HasSubstr("SIGN_IN_TO_GOOGLE_PLAY_GAMES"));
        EXPECT_THAT(activity.calls, Not(Contains(call)));
    }
    activity.answer("isAuthorized()Z", true);
    openMenu();
    EXPECT_FALSE(isShown("SIGN_IN"));
    EXPECT_TRUE(isShown("SIGN_OUT"));
    for (const auto& [place, call] : buttons) {
        tapAt(place);
        EXPECT_THAT(activity.calls, Contains(call));
    }
}

TEST_F(CivStartSceneTest, OneSignInIsAskedForAtATime) {
    openMenu();
    // The loading sign stands for a request under way and blocks a second one.
    // onAuthorizationFinish takes it away.
    menu->getLoading()->setVisible(true);
    tapAt(SIGN_IN);
    EXPECT_THAT(activity.calls, Not(Contains("signInWrapper()")));
    menu->onAuthorizationFinish(true);
    EXPECT_FALSE(menu->getLoading()->isVisible());
    tapAt(SIGN_IN);
    EXPECT_THAT(activity.calls, Contains("signInWrapper()"));
}

TEST_F(CivStartSceneTest, ConnectsByItselfOnlyWhenTheLastSignInWorked) {
    openMenu();
    EXPECT_THAT(activity.calls, Not(Contains("connect()")));
    PersistentData::setShouldConnect(true);
    openMenu();
    EXPECT_THAT(activity.calls, Contains("connect()"));
}

struct Opening {
    // The stored count before the menu opens, which itself adds one.
    int openingsBefore;
    bool disabled;
    bool reminds;
};

class RateReminderTest : public MenuStage, public testing::WithParamInterface<Opening> {};

// The count includes the present opening: 49 before makes 50 and reminds, 50 before makes 51 and
// doesn't. It goes on rising when the reminder is disabled.
TEST_P(RateReminderTest, ComesEveryFiftiethTimeUntilItIsAnswered) {
    const Opening& opening = GetParam();
    CivPersistentData::setStartSceneCount(opening.openingsBefore);
    CivPersistentData::setRateDialogDisabled(opening.disabled);
    openMenu();
    EXPECT_EQ(isDialogOpen(RateUsDialog::TAG), opening.reminds);
    EXPECT_EQ(CivPersistentData::getStartSceneCount(), opening.openingsBefore + 1);
}

// The last two cases share the count 99, so only the disabled flag can make the difference.
INSTANTIATE_TEST_SUITE_P(Openings, RateReminderTest,
                         testing::Values(Opening{0, false, false}, Opening{49, false, true},
                                         Opening{50, false, false}, Opening{99, false, true},
                                         Opening{99, true, false}));

} // namespace
} // namespace zelvane::civ
