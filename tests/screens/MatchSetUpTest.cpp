// From the start menu into a match: the seats, the welcome, quick matches and invitations.
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/menu/InvitationDialog.h"
#include "dialogs/row/CardRowDialog.h"
#include "dialogs/setup/ButtonSelectPlayer.h"
#include "dialogs/setup/SelectPlayerDialog.h"
#include "dialogs/turn/WelcomeDialog.h"
#include "engine/Utf8.h"
#include "framework/CivPersistentData.h"
#include "game/ai/AiPlayer.h"
#include "game/Seating.h"
#include "scene/SceneActivityListener.h"
#include "stage/MatchStage.h"
#include "stage/StartMenuStage.h"
#include "view/kit/TextStat.h"

#include <cstdlib>

namespace zelvane::civ {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using Seat = ButtonSelectPlayer;

constexpr const char* HUMAN = "human_player.png";
constexpr const char* MACHINE = "computer_player.png";

// Drives the set-up by touch on the seats and follows it into the match; the recorded activity
// calls show what was asked of the outside.
class MatchSetUpTest : public StartMenuStage<MatchStage> {
protected:
    // The ring raises the question who sits here, and the plate answers it. Seats count from 0.
    void fill(int seat, const char* plate) {
        tapSeat(seat, Seat::RING);
        tapAndWait(plate);
    }
    std::vector<std::string> getTextsOfSeat(int seat) {
        return getTexts(screen->findByName(NodeName::seat(seat)));
    }
    // Filters a copy, so that the record stays whole and in order for later checks.
    std::vector<std::string> getCalls(const std::string& part) {
        std::vector<std::string> calls = activity.calls;
        std::erase_if(calls, [&](const std::string& call) { return call.find(part) == std::string::npos; });
        return calls;
    }
    SceneActivityListener listener;
};

// The seats

TEST_F(MatchSetUpTest, TheSeatedPlayersPlayTheMatch) {
    play(PLAY_PASS_AND_PLAY);
    EXPECT_THAT(getTextsOfSeat(0), ElementsAre(__("PLAYER_NAME") + " 1"));
    EXPECT_THAT(getTextsOfSeat(1),
                ElementsAre(__("LEVEL_CHIEF"), replacePlaceholder(__("COMPUTER_LEVEL_%d"), "%d", 2)));
    // Seat 2 stays empty and the match closes the gap: seats 0, 1 and 3 become players 0, 1 and 2.
    // The last keeps the name and colour of the seat, hence the 4 and getColor(3).
    fill(3, HUMAN);
    tap("LETS_PLAY");
    ASSERT_TRUE(passUntil([] { return CivGameScene::getRunning(); }, 100'000));

    ASSERT_EQ(match().getPlayersCount(), 3);
    for (int seat = 0; seat < 3; ++seat) {
        EXPECT_EQ(match().getPlayer(seat)->getId(), "lp_" + std::to_string(seat));
        EXPECT_EQ(civilization(seat).getStats().getFreeCivilActions(), seat + 1);
    }
    EXPECT_EQ(dynamic_cast<AiPlayer&>(*match().getPlayer(1)).getDifficult(), 2);
    EXPECT_EQ(match().getPlayer(2)->getName(), __("PLAYER_NAME") + " 4");
    EXPECT_EQ(match().getPlayer(2)->getColor(), Seating::getColor(3));
}

TEST_F(MatchSetUpTest, WhoIsMissingIsTold) {
    play(PLAY_PASS_AND_PLAY);
    // Leaves the computer on seat 1 alone. A second player and a human are both missing then, and
    // the number is complained of first; a second computer brings the other complaint to light.
    tapSeat(0, Seat::REMOVE);
    for (const char* button : {"RANDOM", "LETS_PLAY"}) {
        tapAndWait(button);
        EXPECT_TRUE(sees("AT_LEAST_2_PLAYERS")) << button;
        tapAndWait("OK");
    }
    fill(2, MACHINE);
    tapAndWait("LETS_PLAY");
    EXPECT_TRUE(sees("AT_LEAST_1_HUMAN"));
    EXPECT_TRUE(getRealStartScene());
}

TEST_F(MatchSetUpTest, ASavedMatchIsReplacedOnlyAfterAYes) {
    PersistentData::saveGame("earlier");
    play(PLAY_PASS_AND_PLAY);
    for (const char* button : {"RANDOM", "LETS_PLAY"}) {
        tap(button);
        pass(2.2f);
        ASSERT_TRUE(sees("REPLACE_SAVED_GAME")) << button;
        tapAndWait("NO");
    }
    tapAndWait("LETS_PLAY");
    tap("YES");
    EXPECT_TRUE(getRunningLayer<Scene>(SceneTag::MATCH_LOADING));
}

TEST_F(MatchSetUpTest, TheQuestionOfWhoSitsCanBeLeftUnanswered) {
    play(PLAY_PASS_AND_PLAY);
    tapSeat(2, Seat::RING);
    // The two players of a fresh set-up are enough for a match, so this tap would start one if it
    // got through the open question.
    tapAndWait("LETS_PLAY");
    tapSeat(2, Seat::RING);
    pressBack();
    pass(MOMENT);
    EXPECT_FALSE(Seating::isTaken(2));
    EXPECT_EQ(dialogs->getLastDialog()->getTag(), SelectPlayerDialog::TAG);
}

TEST_F(MatchSetUpTest, OnlyPeopleAreRenamedAndAsOftenAsTheyLike) {
    play(PLAY_PASS_AND_PLAY);
    tapSeat(0, Seat::NAME);
    // Ten letters are cut to eight. The limit counts letters and not bytes: "Małgorza" takes nine
    // bytes in UTF-8, as ł needs two.
    retype("Małgorzata");
    tapSeat(1, Seat::NAME);
    retype("Robot");
    EXPECT_THAT(getTextsOfSeat(0), ElementsAre("Małgorza"));
    EXPECT_EQ(CivPersistentData::getPlayerName(1), "");
    tapSeat(0, Seat::NAME);
    // A typed name is edited from its end, and the change is stored without the return key.
    director.getInput().backspacePressed();
    EXPECT_EQ(CivPersistentData::getPlayerName(0), "Małgorz");
}

TEST_F(MatchSetUpTest, ANameIsShownWithItsLettersAndSignsAsTheyAre) {
    constexpr char32_t PLAIN_SIGNS = 0xE000;
    const auto font = engine::BitmapFont::load(TextStat::TEXT_FONT);
    play(PLAY_PASS_AND_PLAY);
    // Names of at most eight letters, so that none is cut. The last four hold the 32 punctuation
    // signs of ASCII, eight apiece.
    for (const char* name : {"Jörg", "Ștefan", "Ελένη", "Иван", "Мар’яна", "Nguyễn", "Ộ Ợ Ư", "Ləman", "An ",
                             "!\"#$%&'(", ")*+,-./:", ";<=>?@[\\", "]^_`{|}~"}) {
        tapSeat(0, Seat::NAME);
        retype(name);
        EXPECT_EQ(CivPersistentData::getPlayerName(0), name);
        std::u32string shown = engine::decodeUtf8(getTextsOfSeat(0).front());
        for (char32_t& character : shown) {
            // A character with a twin at 0xE000 plus its code must be shown by that twin, as its
            // own place holds an icon: a # (0x23) fails if the font knows 0xE023. Twins are turned
            // back below, to compare the text with the name.
            EXPECT_FALSE(font->find(PLAIN_SIGNS + character))
                << name << " has an icon at " << char(character);
            if (character > PLAIN_SIGNS)
                character -= PLAIN_SIGNS;
        }
        EXPECT_EQ(engine::encodeUtf8(shown), name);
    }
    EXPECT_LT(font->find(U'Ễ')->offset.y, font->find(U'Ê')->offset.y) << "the upper accent is cut off";
}

TEST_F(MatchSetUpTest, TheFirstLetterReplacesADefaultNameAndNoOther) {
    play(PLAY_PASS_AND_PLAY);
    for (const char* letters : {"An", "na"}) {
        tapSeat(0, Seat::NAME);
        // The first round types over the default name and leaves "An"; the second finds a chosen
        // name, appends and makes it "Anna".
        director.getInput().textTyped(letters);
        director.getInput().returnPressed();
    }
    EXPECT_THAT(getTextsOfSeat(0), ElementsAre("Anna"));
}

TEST_F(MatchSetUpTest, WhoHasNoNameThatCanBeShownIsCalledAfterTheSeat) {
    for (const char* name : {"", "李小明", "🎮🎮"}) {
        play(PLAY_PASS_AND_PLAY);
        tapSeat(0, Seat::NAME);
        retype("Anna");
        retype(name);
        tap("LETS_PLAY");
        EXPECT_THAT(getTextsOfSeat(0), ElementsAre(__("PLAYER_NAME") + " 1")) << name;
        ASSERT_TRUE(passUntil([] { return CivGameScene::getRunning(); }, 100'000));
        EXPECT_EQ(match().getPlayer(0)->getName(), __("PLAYER_NAME") + " 1") << name;
    }
}

TEST_F(MatchSetUpTest, AfterAShuffleEachFaceStandsForItsNewSeat) {
    play(PLAY_PASS_AND_PLAY);
    tapSeat(0, Seat::REMOVE);
    // With computers alone the shuffle ends in an alert and not in a match, so the seats can be
    // looked at afterwards.
    fill(0, MACHINE);
    fill(3, MACHINE);
    tapSeat(3, Seat::RING);
    const engine::Point lastPlace = getMiddle(*find(NodeName::seat(3))->findByName(Seat::RING));
    srand48(1);
    tap("RANDOM");
    // This tap falls into the running shuffle; the later one on the same place must reach whoever
    // sits on seat 3 by then.
    tapAt(lastPlace);
    pass(2.2f);
    ASSERT_TRUE(sees("AT_LEAST_1_HUMAN"));
    tapAndWait("OK");
    EXPECT_THAT(getTextsOfSeat(0), Contains(__("LEVEL_WARLORD")));
    tapAt(lastPlace);
    EXPECT_EQ(Seating::getName(3), __("LEVEL_PRINCE"));
    EXPECT_THAT(getTextsOfSeat(3), Contains(__("LEVEL_PRINCE")));
}

TEST_F(MatchSetUpTest, AShuffleStartsTheMatchUnlessTheSetUpIsClosed) {
    play(PLAY_PASS_AND_PLAY);
    tap("RANDOM");
    // Just before the shuffle ends: without the closing, the scene has changed 1.7 seconds after
    // the tap, as the second half shows.
    pass(1.5f);
    tapAndWait(Dialog::CLOSE_BUTTON);
    ASSERT_TRUE(getRealStartScene());

    play(PLAY_PASS_AND_PLAY);
    tap("RANDOM");
    EXPECT_TRUE(passUntil([] { return !getRealStartScene(); }, 1.7f));
}

// The welcome

TEST_F(MatchSetUpTest, TheCardRowFollowsAWelcomeThatWasConfirmed) {
    openNew();
    // The welcome is due 0.6 seconds after the opening, give or take two frames: still absent two
    // frames before, there two frames after.
    pass(0.6f - 2 * FRAME);
    EXPECT_FALSE(isOpen(WelcomeDialog::TAG));
    pass(4 * FRAME);
    ASSERT_TRUE(isOpen(WelcomeDialog::TAG));
    waitUntilIdle();
    EXPECT_TRUE(sees(__("WELCOME") + " Anna"));
    tap("OK");
    waitUntilIdle();
    EXPECT_TRUE(CardRowDialog::find(*dialogs));

    openNew();
    waitUntilIdle();
    // Leaving by the back key is no confirmation, so no card row follows.
    pressBack();
    waitUntilIdle();
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

TEST_F(MatchSetUpTest, ALaterSeatIsToldOfItsYearAndItsFurtherActions) {
    start();
    passPhases(1);
    openSaved(match().saveToString());
    takeDevice();
    EXPECT_TRUE(sees("Era A, 2000 BC")) << "as on the table";
    EXPECT_TRUE(sees(replaceAll(__("ROUND_FIRST_INFO"), "X", "^^")));
}

// Online

TEST_F(MatchSetUpTest, AQuickMatchIsAskedForOnceTheNumberOfPlayersIsChosen) {
    activity.answer("isAuthorized()Z", true);
    play(PLAY_QUICK_ONLINE);
    // A tap beside the plates closes the question and must not ask for a match, as the list of
    // calls at the end shows.
    tapAt({20, 20});
    pass(MOMENT);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);

    for (const char* plate : {"two_players.png", "three_players.png", "four_players.png"}) {
        play(PLAY_QUICK_ONLINE);
        tap(plate);
        tapAndWait("three_players.png");
    }
    EXPECT_THAT(getCalls("Quick"),
                ElementsAre("startQuickGame(2)", "startQuickGame(3)", "startQuickGame(4)"));
}

TEST_F(MatchSetUpTest, AnInvitationIsAnsweredOnlyByItsButtons) {
    openMenu();
    for (const char* button : {"YES", "NO", Dialog::CLOSE_BUTTON}) {
        // The button lends its name to the invitation as its id, so the calls tell which one was
        // answered. The second invitation arrives while the first is open and must not replace it:
        // the text still says 3 players, and "second" appears in no call.
        listener.invitationReceived("Anna", 3, button);
        listener.invitationReceived("Bruno", 2, "second");
        pass(3.6f);
        EXPECT_TRUE(sees(replacePlaceholder(__("ACCEPT_INVITATION_%d"), "%d", 3)));
        EXPECT_NE(dialogs->getLastDialog()->getPositionX(), 0) << "it shakes";
        tap(button);
        tapAndWait(button);
        EXPECT_FALSE(isOpen(InvitationDialog::TAG));
    }
    EXPECT_THAT(getCalls("Invitation"), ElementsAre("acceptInvitation(YES)", "declineInvitation(NO)"));
}

TEST_F(MatchSetUpTest, ThePictureOfTheInviterIsFetchedOnlyForAnOpenInvitation) {
    openMenu();
    listener.inviterAvatarLoaded();
    EXPECT_THAT(getCalls("InviterAvatar"), IsEmpty());
    listener.invitationReceived("Anna", 2, "first");
    listener.inviterAvatarLoaded();
    EXPECT_THAT(activity.calls, Contains("getInviterAvatar()"));
}

} // namespace
} // namespace zelvane::civ
