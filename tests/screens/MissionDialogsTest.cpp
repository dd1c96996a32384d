// Choosing a mission, the welcome of the first, and winning one.
#include "dialogs/menu/PauseDialog.h"
#include "dialogs/mission/ChooseMissionDialog.h"
#include "dialogs/mission/WelcomeTutorialDialog.h"
#include "dialogs/mission/WinnerMissionDialog.h"
#include "engine/ParticleSystem.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "game/TestMatch.h"
#include "scene/CivStartScene.h"
#include "scene/match/Finale.h"
#include "scene/PreloadCivGameScene.h"
#include "stage/MatchStage.h"
#include "stage/RecordingTable.h"

using testing::ElementsAre;

namespace zelvane::civ {
namespace {

class ChooseMissionDialogTest : public Stage {
protected:
    void openPicker() {
        ChooseMissionDialog::create(dialogs, [this](int mission) { chosen.push_back(mission); })->open();
        pass(0.5f);
    }
    /// The missions that are dimmed, and under a lock.
    std::vector<int> getLocked() const {
        // A lock has two signs, the _disabled node and an opacity of 50, and they must agree; a
        // card with one but not the other fails the test here, though the list itself goes by the
        // node alone.
        std::vector<int> locked;
        for (int mission = MISSION_FIRST_STEPS; mission <= MISSION_LAST_TURN; ++mission) {
            const std::string card = "item_" + std::to_string(mission);
            const bool isCovered = sees(card + "_disabled");
            EXPECT_EQ(find(card)->getOpacity(), isCovered ? 50 : 255) << card;
            if (isCovered)
                locked.push_back(mission);
        }
        return locked;
    }

    std::vector<int> chosen;
};

TEST_F(ChooseMissionDialogTest, AtFirstOnlyTheFirstMissionCanBeChosen) {
    openPicker();
    EXPECT_THAT(getLocked(), ElementsAre(2, 3, 4, 5, 6, 7, 8));
    // Mission 2 is still locked, so the tap adds nothing to the choices.
    tap("MISSION_2");
    tap("MISSION_1");
    EXPECT_THAT(chosen, ElementsAre(1));
}

TEST_F(ChooseMissionDialogTest, AWonMissionOpensTheNext) {
    const TestMatch match(2, 1, MISSION_FIRST_STEPS);
    RecordingTable table(dialogs);
    // Creating the dialog of the winner already unlocks the mission after the one of the match; it
    // is not opened.
    WinnerMissionDialog::create(dialogs, table);
    openPicker();
    EXPECT_THAT(getLocked(), ElementsAre(3, 4, 5, 6, 7, 8));
    tap("MISSION_2");
    EXPECT_THAT(chosen, ElementsAre(2));
}

TEST_F(ChooseMissionDialogTest, DraggingReachesTheLastMissionAndChoosesNoneOnTheWay) {
    for (int mission = MISSION_FIRST_STEPS; mission <= MISSION_LAST_TURN; ++mission)
        PersistentData::unlockMission(mission);
    openPicker();
    // Both places are measured before the first drag, as the cards move and the places on the
    // screen do not. Each drag starts and ends where a card may lie, yet chooses none.
    const engine::Point left = getMiddle(*find("MISSION_1")), right = getMiddle(*find("MISSION_3"));
    for (int drags = 0; drags < 3; ++drags)
        drag(right, left);
    tap("MISSION_8");
    EXPECT_THAT(chosen, ElementsAre(8));
}

using StartMenuMissionTest = Stage;

TEST_F(StartMenuMissionTest, HelpAndSinglePlayerLeadToTheChosenMission) {
    // Offsets from the middle of the screen, tapped by place. The second way needs its place
    // twice, with a pause for the menu to settle.
    constexpr engine::Point HELP{-162, -22}, PLAY{4, 3};
    const struct {
        std::vector<engine::Point> taps;
        Mission mission;
    } ways[] = {{{HELP}, MISSION_FIRST_STEPS}, {{PLAY, PLAY}, MISSION_LEADERS_AND_CARDS}};
    PersistentData::unlockMission(MISSION_LEADERS_AND_CARDS);
    for (const auto& [taps, mission] : ways) {
        director.replaceScene(CivStartScene::createScene());
        for (engine::Point place : taps) {
            pass(3);
            tapAt(onScreen(Anchor::CENTER, place));
        }
        pass(0.5f);
        tap("MISSION_" + std::to_string(mission));
        // The loading scene holds the request, so the match itself need not be started.
        const auto* loading = getRunningLayer<PreloadCivGameScene>(SceneTag::MATCH_LOADING);
        ASSERT_TRUE(loading);
        EXPECT_TRUE(loading->getRequest().newGame);
        EXPECT_EQ(loading->getRequest().missionId, mission);
    }
}

class WelcomeTutorialDialogTest : public MatchStage {
protected:
    void welcome() { WelcomeTutorialDialog::create(dialogs, note("closed"))->open(); }
    // A missing label and one without text both give an empty string.
    std::string getText(const char* label) const {
        const auto* found = dynamic_cast<engine::Label*>(find(label));
        return found ? found->getText() : "";
    }
};

TEST_F(WelcomeTutorialDialogTest, TypesOneTextAfterTheOther) {
    const std::string first = __("WELCOME_TUTORIAL_TEXT_1_1");
    welcome();
    // The text is due after 0.03 seconds plus 0.02 for each byte: 100 bytes take 2.03. It is
    // looked at two frames before that moment and one frame after it.
    pass(0.03f + 0.02f * float(first.size()) - 2 * FRAME);
    EXPECT_NE(getText("first_text"), first);
    pass(3 * FRAME);
    EXPECT_EQ(getText("first_text"), first);
    pass(0.45f);
    EXPECT_EQ(getText("secound_text"), "");
    pass(3);
    EXPECT_EQ(getText("secound_text"), __("WELCOME_TUTORIAL_TEXT_1_2"));
}

TEST_F(WelcomeTutorialDialogTest, GoingBackEndsTheTypingAndShowsTheStepWhole) {
    welcome();
    pass(0.4f);
    EXPECT_FALSE(sees("PREV"));
    tap("NEXT");
    pass(0.3f);
    tap("PREV");
    // The second tap comes at the first step, where PREV is gone, and must change nothing.
    tap("PREV");
    // Looked at twice: the texts stand whole at once, and no typing left over starts them again
    // later.
    for (float seconds : {0.05f, 3.0f}) {
        pass(seconds);
        EXPECT_EQ(getText("first_text"), __("WELCOME_TUTORIAL_TEXT_1_1"));
        EXPECT_EQ(getText("secound_text"), __("WELCOME_TUTORIAL_TEXT_1_2"));
    }
    EXPECT_TRUE(sees("1/7"));
    EXPECT_FALSE(sees("PREV"));
}

TEST_F(WelcomeTutorialDialogTest, TheSeventhStepClosesOnce) {
    welcome();
    for (int step = 1; step < 7; ++step) {
        pass(0.4f);
        tap("NEXT");
    }
    // Back to the sixth step and on again without a wait, which must still end at the seventh.
    tap("PREV");
    tap("NEXT");
    EXPECT_TRUE(sees("7/7"));
    // The later taps meet a closing dialog and must neither close it again nor turn it back.
    for (const char* button : {"CLOSE", "CLOSE", "PREV"})
        tap(button);
    pass(1);
    EXPECT_THAT(events, ElementsAre("closed"));
}

TEST_F(WelcomeTutorialDialogTest, TheBackKeyOpensThePauseMenuOverIt) {
    start();
    welcome();
    pass(0.5f);
    pressBack();
    pass(1);
    EXPECT_TRUE(isOpen(WelcomeTutorialDialog::TAG));
    EXPECT_TRUE(isOpen(PauseDialog::TAG));
}

using WinnerMissionDialogTest = MatchStage;

TEST_F(WinnerMissionDialogTest, ButtonsLeadOnAndOnlyTheLastMissionEarnsTheAchievement) {
    const struct {
        Mission mission;
        const char* button;
        std::vector<std::string> asked;
    } cases[] = {{MISSION_NEIGHBOURS, "NEXT_MISSION", {"next mission"}},
                 {MISSION_NEIGHBOURS, "MAIN_MENU", {"exit"}},
                 {MISSION_LAST_TURN, "MAIN_MENU", {"exit"}},
                 {MISSION_LAST_TURN, "CLOSE", {}}};
    for (const auto& [mission, button, asked] : cases) {
        const TestMatch match(2, 1, mission);
        RecordingTable table(dialogs);
        activity.answer("isAuthorized()Z", true);
        // Cleared before the dialog is created, so that an unlocking counts whether it comes with
        // the creation or the opening.
        activity.calls.clear();
        WinnerMissionDialog::create(dialogs, table)->open();
        pass(1);
        EXPECT_EQ(findAll<engine::ParticleSystem>().size(), 3u);
        EXPECT_EQ(std::ranges::count(activity.calls, "unlock(student)"),
                  mission == MISSION_LAST_TURN ? 1 : 0);
        tap(button);
        pass(1);
        EXPECT_EQ(table.asked, asked);
        // The table merely records what it is asked, so a button that leaves the mission leaves
        // the dialog open; CLOSE asks nothing and closes it.
        EXPECT_EQ(isOpen(WinnerMissionDialog::TAG), !asked.empty());
        dialogs->hideAllDialogs();
        pass(1);
    }
}

TEST_F(WinnerMissionDialogTest, ADoubleTapStartsTheNextMissionAndNoFurtherOne) {
    open({.missionId = MISSION_LEADERS_AND_CARDS});
    pass(5);
    scene().getFinale().endMission();
    pass(2);
    const engine::Point button = getMiddle(*find("NEXT_MISSION"));
    // The taps fall at 0, 0 and 0.1 seconds, two seconds before the check. Their place was
    // measured beforehand, as the button may be gone by then.
    for (float between : {0.0f, 0.1f, 2.0f}) {
        tapAt(button);
        pass(between);
    }
    EXPECT_TRUE(match().isMission(MISSION_HAPPINESS));
}

} // namespace
} // namespace zelvane::civ
