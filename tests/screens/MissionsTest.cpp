// The eight missions, played by touch as their lessons tell.
#include "dialogs/card/CardDialog.h"
#include "dialogs/end/EndGameSumDialog.h"
#include "dialogs/kit/ActivityErrorDialog.h"
#include "dialogs/menu/PauseDialog.h"
#include "dialogs/menu/SettingsDialog.h"
#include "dialogs/move/AddFreeWorkerConfirm.h"
#include "dialogs/move/HandDialog.h"
#include "dialogs/row/TrackDialog.h"
#include "framework/PersistentData.h"
#include "game/journal/Journal.h"
#include "game/player/Hand.h"
#include "game/world/Track.h"
#include "game/world/World.h"
#include "scene/SceneActivityListener.h"
#include "stage/MissionStage.h"
#include "tutorial/Course.h"
#include "tutorial/HelpDialog.h"
#include "tutorial/PageView.h"
#include "tutorial/Reminder.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

#include <random>
#include <set>

namespace zelvane::civ {
namespace {

using engine::Node;
using engine::Point;

// The pupil of a lesson sits on seat 0. The figures are read from the running match at each call,
// so they follow what the lesson has just changed.
class MissionsTest : public MissionStage {
protected:
    static Civilization& student() { return civilization(0); }
    static int civilActions() { return student().getStats().getFreeCivilActions(); }
    static int militaryActions() { return student().getStats().getFreeMilitaryActions(); }
    static int cardInRow(int place) {
        return match().getWorld()->getTrack()->getCardByPos(place)->getCardId();
    }
};

// Every mission from its first page to its last

class EveryMissionTest : public MissionsTest, public testing::WithParamInterface<int> {
protected:
    // Runs for the pages that MissionStage comes across: what the arrows and the light point to
    // must be on the screen under that name. Pages are remembered by address, so one that is shown
    // twice counts once.
    void onPage(const Page& page) override {
        SCOPED_TRACE(getPageKey());
        seen.insert(&page);
        for (const Note& note : page.notes)
            EXPECT_TRUE(screen->findByName(note.thing)) << "an arrow misses " << note.thing;
        for (const std::string& name : page.lit)
            EXPECT_TRUE(screen->findByName(name)) << name;
        expectWordsInTheClear();
    }

    /// On the screen, and apart from each other and from the button.
    void expectWordsInTheClear() {
        std::vector<engine::Rect> boxes;
        for (const Node* node : findAll<Node>(HelpDialog::find(*dialogs))) {
            // An empty text has no width and could neither leave the screen nor cover anything, so
            // it is passed over.
            if ((node->getName() != PageView::WORDS && node->getName() != PageView::BUTTON) ||
                node->getContentSize().width == 0)
                continue;
            const engine::Rect own = node->getBoundingBox();
            // The bounding box is given in the coordinates of the parent; in those of the world,
            // boxes of different parents can be compared with each other and with the screen.
            const engine::Rect box(node->getParent()->convertToWorldSpace(own.getOrigin()), own.getSize());
            const engine::Rect visible(director.getVisibleOrigin(), director.getVisibleSize());
            EXPECT_TRUE(visible.contains(box.getOrigin()) &&
                        visible.contains({box.getMaxX(), box.getMaxY()}));
            for (const engine::Rect& other : boxes)
                EXPECT_FALSE(box.intersects(other));
            boxes.push_back(box);
        }
    }

    std::set<const Page*> seen;
};

TEST_P(EveryMissionTest, IsWonByDoingWhatThePagesSay) {
    startMission(GetParam());
    EXPECT_FALSE(PersistentData::isMissionUnlocked(GetParam() + 1));
    learnUntilWon();
    EXPECT_TRUE(PersistentData::isMissionUnlocked(GetParam() + 1));
    EXPECT_TRUE(match().isEnded());
    // The revolt has two pages that a pupil who does as he is told does not meet. Of the other
    // courses, every page must have been seen.
    const size_t forDetours = GetParam() == MISSION_HAPPINESS ? 2 : 0;
    EXPECT_EQ(seen.size(), findCourse(GetParam())->pages.size() - forDetours);
}

/// Whatever a page lets through by mistake leads away from the script sooner or later.
TEST_P(EveryMissionTest, IsWonByAPupilWhoAlsoTapsAroundAndBacksOut) {
    // Seeded with the number of the mission, so that a failure comes back in the next run with the
    // same taps.
    std::mt19937 random{unsigned(GetParam())};
    const auto share = [&] { return float(random() % 1000) / 1000; };
    startMission(GetParam());
    for (int steps = 0; !hasWon() && !HasFailure(); ++steps) {
        ASSERT_LT(steps, 400) << "stuck at " << getPageKey();
        // On a page without a card, up to ten taps go to random places, and stop as soon as the
        // page has changed, since the rest were meant for it. Where no page but a dialog is open,
        // three times in ten it is left by the back key.
        if (const Page* page = getPage(); page && !page->card) {
            for (int taps = 0; taps < 10 && getPage() == page; ++taps)
                tapAt(onScreen({share(), share()}));
        } else if (!page && dialogs->getLastDialog() && share() < 0.3f) {
            pressBack();
        }
        pass(0.5f);
        waitUntilIdle();
        // The back key may have opened the pause menu, which would swallow the next step.
        if (isOpen(PauseDialog::TAG)) {
            pressBack();
            waitUntilIdle();
        }
        if (!hasWon())
            takeStep();
    }
}

/// They come at any moment, and are closed in every way.
TEST_P(EveryMissionTest, IsWonThoughTheActivityReportsErrorsAndInvitations) {
    std::mt19937 random{unsigned(GetParam())};
    SceneActivityListener reports;
    const auto hasReport = [&] {
        return dialogs->getLastDialog() && dialogs->getLastDialog()->isFromOutside();
    };
    const auto report = [&] {
        // One report at a time: a new one is dropped while another is open.
        if (hasReport())
            return;
        if (random() % 2)
            reports.errorMessage("", "The turn was not sent");
        else
            reports.invitationReceived("Anna", 3, "7");
    };
    const auto closeReport = [&](const Dialog& dialog) {
        const bool isError = dialog.getTag() == ActivityErrorDialog::TAG;
        // An error has one answer, so OK stands in for both YES and NO and the index works for
        // either dialog. Of the four ways, 0 to 2 are buttons and 3 is the back key.
        const char* buttons[] = {isError ? "OK" : "YES", isError ? "OK" : "NO", Dialog::CLOSE_BUTTON};
        pass(0.5f);
        if (const size_t way = random() % 4; way < std::size(buttons)) {
            const Point button = getMiddle(*find(buttons[way]));
            tapAt(button);
            // The second tap meets the closing dialog and must not reach what lies beneath.
            tapAt(button);
        } else {
            pressBack();
        }
        EXPECT_TRUE(dialog.getHiding());
        waitUntilIdle();
    };
    startMission(GetParam());
    for (int steps = 0; !hasWon() && !HasFailure(); ++steps) {
        ASSERT_LT(steps, 400) << "stuck at " << getPageKey();
        // The report comes between 0 and 2.99 seconds from now, so it can fall into the middle of
        // this step or of a later one.
        screen->runAction(engine::after(float(random() % 300) / 100, report));
        takeStep();
        while (hasReport())
            closeReport(*dialogs->getLastDialog());
    }
}

// The end of the range is left out by Range, so the + 1 brings in the last mission.
INSTANTIATE_TEST_SUITE_P(, EveryMissionTest, testing::Range<int>(MISSION_FIRST_STEPS, MISSION_LAST_TURN + 1),
                         testing::PrintToStringParamName());

/// The design loses most of its width on a screen of three to two.
class NarrowScreenTest : public EveryMissionTest {
    Display getDisplay() const override { return {{1200, 800}}; }
};

// Checks through onPage(), inherited from EveryMissionTest, which looks at the words of the pages
// on the way; winning is the road and not the question.
TEST_P(NarrowScreenTest, HasRoomForAllThatThePagesSay) {
    startMission(GetParam());
    learnUntilWon();
}

INSTANTIATE_TEST_SUITE_P(, NarrowScreenTest, testing::Range<int>(MISSION_FIRST_STEPS, MISSION_LAST_TURN + 1),
                         testing::PrintToStringParamName());

// The figures that the teachers name

TEST_F(MissionsTest, FirstStepsEndWithAMineAWorkerAndAFarm) {
    startMission(MISSION_FIRST_STEPS);
    EXPECT_EQ(std::tuple(student().getResources(), student().getFood(), civilActions()), std::tuple(4, 3, 3));
    learnUntilWon();
    EXPECT_EQ(std::tuple(student().getResources(), student().getFood()), std::tuple(3, 4));
}

TEST_F(MissionsTest, TheHarvestOfTheLastTurnIsSeenBeforeTheMissionEnds) {
    startMission(MISSION_FIRST_STEPS);
    learnUntil("CONGRATZ_BUILT_FARM");
    tap(NodeName::SANDGLASS);
    pass(1);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
    // The list of rings begins one below the stats, hence the - 1. The harvest must be readable
    // here before anything covers it.
    EXPECT_THAT(getTexts(find(NodeName::STAT_RINGS[Stat::RESOURCE - 1])),
                testing::Contains(std::to_string(student().getResources())));
    EXPECT_TRUE(PersistentData::isMissionUnlocked(MISSION_LEADERS_AND_CARDS)) << "he might leave now";
    // The pause opens between the end of the turn and the victory. The victory does not wait for
    // it: a second later it has closed the menu.
    pressKey(engine::Key::Menu);
    pass(0.4f);
    EXPECT_TRUE(isOpen(PauseDialog::TAG));
    EXPECT_FALSE(hasWon());
    pass(1);
    EXPECT_TRUE(hasWon());
    EXPECT_FALSE(isOpen(PauseDialog::TAG));
}

TEST_F(MissionsTest, TheYellowCardMakesTheLibraryCheaper) {
    startMission(MISSION_LEADERS_AND_CARDS);
    EXPECT_THAT((std::array{cardInRow(0), cardInRow(1), cardInRow(2), cardInRow(3), cardInRow(4)}),
                testing::ElementsAre(106, 16, 61, 13, 22));
    learnUntil("PLAY_LIDER_TEXT_1");
    EXPECT_EQ(civilActions(), 2);
    learnUntil("PLAY_PP_TEXT_1");
    EXPECT_EQ(student().getResources(), 2);
    learnUntil("BUILD_LIB_CARD_TEXT_1");
    EXPECT_EQ(student().getResources(), 3) << "the leader's gift for a technology";
    learnUntil("END_MISSION_2_TEXT_1");
    EXPECT_EQ(student().getResources(), 1);
}

TEST_F(MissionsTest, AWorkerAndATempleEndTheRevolt) {
    startMission(MISSION_HAPPINESS);
    learnUntil("M3_BUILD_FREE_WORKER_TEXT_1");
    EXPECT_EQ(student().getStatsCounted().getPopulation(), 16);
    EXPECT_EQ(student().getFreeWorkerCost(), 3);
    learnUntil("BUILD_CHURCH_TEXT_1");
    EXPECT_EQ(std::tuple(student().getDiscontentWorkers(), student().getResources()), std::tuple(1, 4));
    takeStep();
    // The last tap is made by hand, because the victory has to be caught in a narrow window: 2.5
    // seconds after it nothing, 0.2 later it is there. The temple costs 3 of the 4 resources.
    tap(NodeName::BUILD);
    pass(2.5f);
    EXPECT_FALSE(hasWon());
    pass(0.2f);
    EXPECT_TRUE(hasWon());
    EXPECT_EQ(student().getResources(), 1);
}

TEST_F(MissionsTest, WhoStraysFromTheRevoltIsLedBackToIt) {
    startMission(MISSION_HAPPINESS);
    learnUntil("M3_BUILD_FREE_WORKER_TEXT_1");
    // With the page gone, the table takes touches that the page would have stopped, and the pupil
    // can wander off to a mine.
    dialogs->hideDialog(HelpDialog::TAG);
    pass(0.5f);
    for (const std::string& name : {NodeName::slot(Site::Mine), {Dialog::CLOSE_BUTTON}}) {
        tap(name);
        waitUntilIdle();
    }
    EXPECT_EQ(getPageKey(), "REVOLUTION_MAP_TEXT_1");
    EXPECT_TRUE(sees("REVOLUTION_TIP"));
    learnUntilWon();
}

TEST_F(MissionsTest, AQuickLookAfterTheTempleShowsHappyPeople) {
    startMission(MISSION_HAPPINESS);
    learnUntil("BUILD_CHURCH_TEXT_1");
    takeStep();
    tap(NodeName::BUILD);
    pass(1);
    tap(NodeName::POPULATION_BUTTON);
    pass(1.3f);
    EXPECT_EQ(getPageKey(), "HAPPY_OK_TEXT");
    pass(2);
    EXPECT_TRUE(hasWon());
    EXPECT_FALSE(findAll<Reminder>(screen).at(0)->findTarget()) << "nothing is left to do";
}

TEST_F(MissionsTest, TheEndAfterTheTempleWaitsForWhoeverReadsTheSettings) {
    startMission(MISSION_HAPPINESS);
    learnUntil("BUILD_CHURCH_TEXT_1");
    takeStep();
    tap(NodeName::BUILD);
    chooseInPauseMenu("SETTINGS");
    pass(3);
    EXPECT_TRUE(isOpen(SettingsDialog::TAG));
    EXPECT_TRUE(PersistentData::isMissionUnlocked(MISSION_WONDERS)) << "he might leave now";
    // Two dialogs lie on top of each other, the settings and the pause menu. The victory waits
    // until both are closed, though the next mission is already unlocked.
    for (int dialog = 0; dialog < 2; ++dialog) {
        EXPECT_FALSE(hasWon());
        pressBack();
        waitUntilIdle();
    }
    EXPECT_TRUE(hasWon());
}

TEST_F(MissionsTest, CorruptionIsExplainedBeforeItStrikes) {
    startMission(MISSION_WONDERS);
    learnUntil("STORAGE_TEXT_1");
    EXPECT_FALSE(scene().canEndPhase());
    EXPECT_EQ(student().getFutureCorruption(), 2);
    learnUntil("LOOK_RES_TEXT_1");
    EXPECT_EQ(std::tuple(student().getResources(), student().getFood()), std::tuple(4, 4));
    learnUntil("WONDER_CLICK_BUILD_ALL_TEXT_1");
    EXPECT_EQ(student().getResources(), 6);
}

TEST_F(MissionsTest, TheRevolutionTakesAllCivilActions) {
    startMission(MISSION_GOVERNMENTS);
    EXPECT_EQ(std::tuple(student().getStats().getScience(), civilActions()), std::tuple(5, 5));
    learnUntil("GRATZ_GOVERNMENT_TEXT_1");
    // The revolution costs 4 of the 5 science and whatever civil actions are left, here all 5.
    EXPECT_EQ(std::tuple(student().getStats().getScience(), civilActions()), std::tuple(1, 0));
    EXPECT_EQ(match().getJournal()->getLastYear(), 1000);
    learnUntil("M5_COMPLETED_TEXT_1");
    EXPECT_EQ(civilActions(), 7);
}

TEST_F(MissionsTest, ThePactGivesItsActionBackAndTheArmyEndsThePhase) {
    startMission(MISSION_NEIGHBOURS);
    learnUntil("M7_PACT_PLAY_1");
    EXPECT_EQ(militaryActions(), 3);
    // The drag costs one of 3 military actions, and the action comes back once the pact is made.
    // The 2 lasts a moment, so it is caught by passing time until it appears instead of after a
    // fixed wait.
    const auto isPaid = [] { return militaryActions() == 2; };
    drag(getMiddle(*HelpDialog::find(*dialogs)->findTarget()), onScreen(Anchor::CENTER, {-220, 60}));
    EXPECT_TRUE(passUntil(isPaid, 2));
    waitUntilIdle();
    learnUntil("M7_PACT_PLAYED_1");
    EXPECT_EQ(militaryActions(), 3);
    learnUntil("CAVALRY_BUY_1");
    EXPECT_FALSE(scene().canEndPhase());
    learnUntil("GRATZ_TACTIC_PLAYED_3");
    EXPECT_EQ(student().getStatsCounted().getAttack(), 5);
    learnUntil("DEFEND_TEXT_2");
    EXPECT_FALSE(civilization(1).getMilitaryHand()->hasCard(Card::ID_DEFENSE_1)) << "all three were needed";
    EXPECT_TRUE(sees("AGGRESSION_LOST"));
}

TEST_F(MissionsTest, TheLastTurnBeginsInThePresent) {
    open({.missionId = MISSION_LAST_TURN});
    EXPECT_TRUE(sees("2000 AD"));
}

TEST_F(MissionsTest, TheLastTurnIsWonOnCultureAlsoIfTheSummaryIsClosedEarly) {
    startMission(MISSION_LAST_TURN);
    learnUntil("COMPLETE_WONDER_TEXT_1");
    const int culture = student().getStats().getCulture();
    learnUntil("COMPLETED_OIL_TEXT_1");
    EXPECT_EQ(student().getStats().getCulture(), culture + 24);
    // Learning stops as soon as the summary opens, so that the back key closes it before it was
    // read to the end.
    learnWhile([&] { return !isOpen(EndGameSumDialog::TAG); });
    pressBack();
    waitUntilIdle();
    EXPECT_TRUE(hasWon());
    EXPECT_GT(student().getStats().getCulture(), civilization(1).getStats().getCulture());
}

// The overlay

TEST_F(MissionsTest, OnlyTheMarkedThingCanBeTouchedAndNotDuringAPause) {
    startMission(MISSION_FIRST_STEPS);
    learnUntil("BUILD_WORKER_TEXT_1");
    // None of these is what the page asks for, so the same page must still stand after the three
    // taps.
    for (const std::string& name :
         {NodeName::slot(Site::Farm), {NodeName::SANDGLASS}, {NodeName::STAT_RINGS[0]}})
        tap(name);
    EXPECT_EQ(getPageKey(), "BUILD_WORKER_TEXT_1");

    pressBack();
    waitUntilIdle();
    // This is the marked thing, but the pause lies over it: the tap must do nothing until the menu
    // is closed, and work right afterwards.
    tap(NodeName::ADD_WORKER);
    EXPECT_EQ(dialogs->getLastDialog()->getTag(), PauseDialog::TAG);
    pressBack();
    waitUntilIdle();
    tap(NodeName::ADD_WORKER);
    waitUntilIdle();
    EXPECT_TRUE(isOpen(AddFreeWorkerConfirm::TAG));
}

TEST_F(MissionsTest, TwoQuickTapsTurnOnePage) {
    // From two taps in one frame to 0.38 seconds apart, the second must not turn the page that the
    // first brought up.
    for (const float gap : {0.0f, 0.2f, 0.38f}) {
        startMission(MISSION_LEADERS_AND_CARDS);
        const Point button = getMiddle(*find(PageView::BUTTON));
        tapAt(button);
        pass(gap);
        tapAt(button);
        waitUntilIdle();
        EXPECT_TRUE(sees("LEADER_TEXT_1")) << gap;
        EXPECT_FALSE(sees("CULTURE_TEXT"));
    }
}

TEST_F(MissionsTest, APageWaitsForTheEndOfAPause) {
    startMission(MISSION_FIRST_STEPS);
    learnUntil("BUY_FARM_TEXT_1");
    tap(NodeName::slot(Site::Farm));
    pass(0.5f);
    pressBack();
    // Three seconds would be more than enough for the next page, yet the pause must stay on top;
    // the page and its card come once it is closed.
    pass(3);
    EXPECT_EQ(dialogs->getLastDialog()->getTag(), PauseDialog::TAG);
    pressBack();
    waitUntilIdle();
    EXPECT_EQ(getPageKey(), "BUILD_FARM_CARD_TEXT_1");
    EXPECT_TRUE(isOpen(CardDialog::TAG));
}

TEST_F(MissionsTest, AnEventThatIsRevealedDuringAPauseEndsItAndGetsItsPage) {
    startMission(MISSION_EVENTS);
    learnUntil("M6_PLAY_EVENT_1");
    drag(getMiddle(*hand().findCard(card(Card::ID_NEW_DEPOSITS))), {426, 310});
    // Pressed while the event is on its way. Here the pause gives way, because the event brings a
    // page that has to be seen.
    pressKey(engine::Key::Menu);
    ASSERT_TRUE(scene().isPaused());
    EXPECT_TRUE(passUntil([this] { return getPageKey() == "M6_PLAY_EVENT_INFO"; }));
    EXPECT_FALSE(scene().isPaused());
}

TEST_F(MissionsTest, WhatComesFromOutsideLeavesThePauseOpen) {
    startMission(MISSION_FIRST_STEPS);
    SceneActivityListener reports;
    pressBack();
    waitUntilIdle();
    tap("SETTINGS");
    waitUntilIdle();
    reports.invitationReceived("Anna", 3, "7");
    waitUntilIdle();
    reports.errorMessage("", "The turn was not sent");
    waitUntilIdle();
    EXPECT_TRUE(isOpen(PauseDialog::TAG) && isOpen(SettingsDialog::TAG));
}

TEST_F(MissionsTest, APageIsNotTurnedInTheFrameInWhichThePauseBegins) {
    startMission(MISSION_GOVERNMENTS);
    learnUntil("MISSION_5_START_1");
    const engine::Point next = getMiddle(*find(PageView::BUTTON));
    pressBack();
    // No frame passes between the key and the tap, so the pause has to block the page from the
    // moment it opens and not from the next frame.
    tapAt(next);
    waitUntilIdle();
    EXPECT_EQ(dialogs->getLastDialog()->getTag(), PauseDialog::TAG);
}

TEST_F(MissionsTest, ALookIntoTheJournalDuringTheLastPoliticsSkipsNoLesson) {
    startMission(MISSION_LAST_TURN);
    learnUntil("M8_IMPACT_PLAY_1");
    drag(getMiddle(*hand().findCard(card(Card::ID_IMPACT_OF_INDUSTRY))), {426, 310});
    pass(4);
    // Closes the event, opens the journal and closes it again. The last closing must not be taken
    // for the end of a lesson: the phase is still political and no page is shown, for which the
    // key is empty.
    for (const char* button : {Dialog::CLOSE_BUTTON, NodeName::JOURNAL_BUTTON, Dialog::CLOSE_BUTTON}) {
        tap(button);
        waitUntilIdle();
    }
    EXPECT_EQ(match().getPhase(), Match::POLITICAL_PHASE);
    EXPECT_EQ(getPageKey(), "");
}

TEST_F(MissionsTest, WhoClosesTheLastEventIsShownHowToGoOn) {
    startMission(MISSION_LAST_TURN);
    learnUntil("M8_IMPACT_PLAY_1");
    drag(getMiddle(*hand().findCard(card(Card::ID_IMPACT_OF_INDUSTRY))), {426, 310});
    const Reminder& reminder = *findAll<Reminder>(screen).at(0);
    pass(1);
    EXPECT_FALSE(reminder.findTarget()) << "the event is still to come";
    pass(3);
    tap(Dialog::CLOSE_BUTTON);
    waitUntilIdle();
    ASSERT_EQ(reminder.findTarget(), find(NodeName::SANDGLASS));
    // Strays to the rival first. One step then has to lead home before the next one can go on to
    // the following page.
    tap(NodeName::PORTRAIT);
    waitUntilIdle();
    ASSERT_EQ(gameClient->getActivePlayerPos(), 1);
    takeStep();
    EXPECT_EQ(gameClient->getActivePlayerPos(), 0) << "the way back from the rival";
    takeStep();
    EXPECT_EQ(getPageKey(), "JOURNAL_TEXT_1");
}

TEST_F(MissionsTest, ClosingACardLeadsBackToItsPageAndClosingATableLeadsOn) {
    // Mission, the page whose card or table is closed, and the page expected afterwards. A card
    // closed without being used leads back to the page that asks for it; the last row closes a
    // table that was merely to be read and goes on. The rows start their mission afresh, so their
    // order does not matter.
    const std::tuple<int, const char*, const char*> closings[] = {
        {MISSION_FIRST_STEPS, "BUILD_MINE_CARD_TEXT_1", "BUILD_MINE_TEXT_1"},
        {MISSION_FIRST_STEPS, "BUILD_FARM_CARD_TEXT_1", "BUY_FARM_TEXT_1"},
        {MISSION_LEADERS_AND_CARDS, "TAKE_PRINTING_PRESS_TEXT_1", "DRAW_CARD_TEXT_3"},
        {MISSION_LEADERS_AND_CARDS, "BUILD_LAB_CARD_TEXT_1", "BUILD_LAB_TEXT_1"},
        {MISSION_LEADERS_AND_CARDS, "BUILD_LIB_CARD_TEXT_1", "CLICK_PP_TEXT_1"},
        {MISSION_WONDERS, "PLAY_MINE_CARD_TEXT_1", "MISSION_4_START_1"},
        {MISSION_WONDERS, "UPGRADE_MINE_TEXT_1", "UPGRADE_MINE_CLICK_TEXT_1"},
        {MISSION_WONDERS, "BUILD_WONDER_STAGE_CARD_TEXT_1", "WONDER_CLICK_TEXT_1"},
        {MISSION_GOVERNMENTS, "BUILD_WARRIOR_CARD_TEXT_1", "BUILD_WARRIOR_TEXT_3"},
        {MISSION_HAPPINESS, "COUNTER_CITIZEN_ERA_TEXT", "M3_BUILD_FREE_WORKER_TEXT_1"},
        {MISSION_HAPPINESS, "UNHAPPY_WORKER_TEXT", "BUILD_CHURCH_TEXT_1"},
        {MISSION_WONDERS, "USED_PACKEGES_TEXT_DIALOG", "PRODUCTION_TEXT_1"}};
    for (const auto& [mission, page, next] : closings) {
        startMission(mission);
        learnUntil(page);
        tap(Dialog::CLOSE_BUTTON);
        waitUntilIdle();
        EXPECT_EQ(getPageKey(), next);
    }
}

TEST_F(MissionsTest, AnInvitationIsNotWhatALessonAsksToClose) {
    startMission(MISSION_WONDERS);
    learnUntil("USED_PACKEGES_TEXT_DIALOG");
    takeStep();
    const Reminder& reminder = *findAll<Reminder>(screen).at(0);
    EXPECT_TRUE(reminder.findTarget()) << "the storage";
    // The lesson asks to close the storage, but the invitation is now the topmost dialog. Its
    // close button must not be pointed at in place of the other.
    SceneActivityListener().invitationReceived("Anna", 3, "7");
    waitUntilIdle();
    EXPECT_FALSE(reminder.findTarget());
}

TEST_F(MissionsTest, TheRowTeachesOneCardAndOneGestureAtATime) {
    startMission(MISSION_LEADERS_AND_CARDS);
    const auto dragDown = [&](int place) {
        drag(getMiddle(*find(NodeName::rowCard(place))), onScreen(Anchor::BOTTOM));
        waitUntilIdle();
    };
    learnUntil("DRAW_CARD_TEXT_3");
    dragDown(2);
    dragDown(1);
    EXPECT_EQ(student().getCivilHand()->getSize(), 0);
    learnUntil("DRAW_LEADER_TEXT_1");
    // Here a drag is asked for, so a tap does not count, nor does the drag of the card on place 3;
    // the hand keeps the one card it had.
    tap(NodeName::rowCard(2));
    dragDown(3);
    EXPECT_EQ(getPageKey(), "DRAW_LEADER_TEXT_1");
    EXPECT_EQ(student().getCivilHand()->getSize(), 1);
}

TEST_F(MissionsTest, APageStaysBackWhileItsCardIsOnTheWayIntoTheHand) {
    startMission(MISSION_LEADERS_AND_CARDS);
    learnUntil("DRAW_LEADER_TEXT_1");
    press(getMiddle(*HelpDialog::find(*dialogs)->findTarget()));
    moveTo(onScreen(Anchor::BOTTOM));
    pass(0.5f);
    release();
    const auto* row = static_cast<const TrackDialog*>(dialogs->getByTag(TrackDialog::TAG));
    // Checked frame by frame, because the page might show through for a moment only. HasFailure()
    // ends the loop after the first miss.
    while (row->isLifted() && !HasFailure()) {
        EXPECT_FALSE(sees("DRAW_LEADER_TEXT_1"));
        pass(FRAME);
    }
    EXPECT_EQ(student().getCivilHand()->getSize(), 2);
}

TEST_F(MissionsTest, NothingHidesTheFirstCrateOnItsWayToTheWonder) {
    startMission(MISSION_WONDERS);
    learnUntil("BUILD_WONDER_STAGE_CARD_TEXT_1");
    takeStep();
    ASSERT_TRUE(isOpen(HandDialog::TAG));
    tap("YES");
    // The card dialog closes while the crate is under way; until it has gone, the page must not
    // come back over it.
    while (isOpen(CardDialog::TAG) && !HasFailure()) {
        EXPECT_FALSE(sees("BUILD_WONDER_STAGE_CARD_TEXT_1"));
        pass(FRAME);
    }
    waitUntilIdle();
    EXPECT_EQ(getPageKey(), "BUILT_WONDER_STAGE_CARD_TEXT_1");
}

TEST_F(MissionsTest, CardsOfTheHandCanAlsoBePlayedFromTheirDialog) {
    const std::tuple<int, const char*, const char*, const char*> plays[] = {
        {MISSION_LEADERS_AND_CARDS, "PLAY_LIDER_TEXT_1", NodeName::PLAY_CARD, "BUILD_LAB_TEXT_1"},
        {MISSION_LEADERS_AND_CARDS, "PLAY_PP_TEXT_1", NodeName::PLAY_CARD, "CLICK_PP_TEXT_1"},
        {MISSION_GOVERNMENTS, "PLAY_GOVERNMENT_REVOLUTION_TEXT_1", NodeName::START_REVOLUTION,
         "GRATZ_GOVERNMENT_TEXT_1"},
        {MISSION_EVENTS, "M6_PLAY_EVENT_1", NodeName::PLAY_CARD, "M6_PLAY_EVENT_INFO"},
        {MISSION_NEIGHBOURS, "PLAY_TACTIC_CARD_TEXT_1", NodeName::PLAY_CARD, "GRATZ_TACTIC_PLAYED_1"}};
    for (const auto& [mission, asking, button, next] : plays) {
        startMission(mission);
        learnUntil(asking);
        // A tap opens the dialog of the card in place of the drag; the button there must lead the
        // lesson to its next page as well.
        tap(HelpDialog::find(*dialogs)->findTarget());
        waitUntilIdle();
        tap(button);
        waitUntilIdle();
        EXPECT_EQ(getPageKey(), next);
    }
}

} // namespace
} // namespace zelvane::civ
