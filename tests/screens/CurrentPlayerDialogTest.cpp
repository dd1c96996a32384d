/*
 * Checks the dialog that hands the device to the next player: what it shows and how it may be
 * closed. The stage supplies the dialogs, and note() writes into its list of events, where number
 * and order of the callbacks can be compared. A newly opened dialog ignores taps for a while, so
 * tests that tap let time pass first.
 */
#include "dialogs/turn/CurrentPlayerDialog.h"

#include "framework/Language.h"
#include "game/TestMatch.h"
#include "stage/Stage.h"

using testing::Contains;
using testing::ElementsAre;

namespace zelvane::civ {
namespace {

using CurrentPlayerDialogTest = Stage;

TEST_F(CurrentPlayerDialogTest, NamesThePlayerOnTurnAndTheYear) {
    const TestMatch match;
    match.player(1)->setName("Anna");
    // Ends the turn of seat 0, so that seat 1, whose name was set above, is on turn.
    match->takeMainPhase({});
    CurrentPlayerDialog::create(dialogs, -2000, nullptr)->open();
    EXPECT_TRUE(sees("Anna"));
    EXPECT_TRUE(sees("2000 BC"));
}

TEST_F(CurrentPlayerDialogTest, ANameIsOneLineOfWhatTheFontDrawsOrElseThatOfTheSeat) {
    const std::string nameless = __("PLAYER_NAME") + " 2";
    // Signs the font lacks are dropped, each run of blanks and line breaks becomes one space, and
    // both ends are trimmed. If nothing is left, the seat is named, counted from one: seat 1
    // becomes 2.
    const std::pair<const char*, std::string> cases[] = {
        {"李小明", nameless},
        {"محمد", nameless},
        {"🎮🎮", nameless},
        {" \u00A0\u3000\n", nameless},
        {"", nameless},
        {"Li 李", "Li"},
        {"🎮 Anna\nMaria 李小明  Nowak\n", "Anna Maria Nowak"},
        {"Nguyễn Thị Ánh", "Nguyễn Thị Ánh"},
        {"He\u0301le\u0300ne", "Helene"},
    };
    const TestMatch match;
    match->takeMainPhase({});
    for (const auto& [name, shown] : cases) {
        match.player(1)->setName(name);
        Dialog* dialog = CurrentPlayerDialog::create(dialogs, 0, nullptr);
        EXPECT_THAT(getTexts(dialog), Contains(shown)) << name;
        EXPECT_EQ(match.player(1)->getName(), name);
    }
}

TEST_F(CurrentPlayerDialogTest, TheMatchGoesOnOnceHoweverItIsClosed) {
    const TestMatch match;
    for (const char* button : {"OK", Dialog::CLOSE_BUTTON}) {
        events.clear();
        Dialog* dialog = CurrentPlayerDialog::create(dialogs, 0, note("closed"));
        dialog->setCallbackCancel(note("nothing decided"));
        dialog->open();
        pass(1);
        tap(button);
        // The second tap meets a dialog that is already closing and must not run the callbacks
        // again.
        tap(button);
        pass(1);
        EXPECT_THAT(events, ElementsAre("closed", "nothing decided"));
    }
}

TEST_F(CurrentPlayerDialogTest, ASecondTapThatEndedTheTurnBeforeDoesNotTakeTheDevice) {
    const TestMatch match;
    const auto open = [this] { CurrentPlayerDialog::create(dialogs, 0, note("closed"))->open(); };
    open();
    // The taps come 0.42 and 0.84 seconds after opening, and neither counts.
    for (const char* button : {"OK", Dialog::CLOSE_BUTTON}) {
        pass(0.42f);
        tap(button);
    }
    pass(1);
    EXPECT_THAT(events, ElementsAre());
    tap("OK");
    pass(1);
    EXPECT_THAT(events, ElementsAre("closed"));

    open();
    dialogs->hideLastDialog();
    pass(0.5f);
    EXPECT_THAT(events, ElementsAre("closed", "closed")) << "the back key works at once";
}

TEST_F(CurrentPlayerDialogTest, OkIsPaleAsLongAsItTakesNoTouch) {
    const TestMatch match;
    Dialog* dialog = CurrentPlayerDialog::create(dialogs, 0, nullptr);
    dialog->open();
    const auto isReady = [&] { return find("OK")->getParent()->getOpacity() == 255; };
    EXPECT_TRUE(passUntil([&] {
        // Tapping goes on while OK is pale. If one such tap were taken, the dialog would be hiding
        // and the assertion below would fail.
        if (!isReady())
            tap("OK");
        return isReady() || dialog->getHiding();
    }));
    ASSERT_FALSE(dialog->getHiding());
    tap("OK");
    EXPECT_TRUE(dialog->getHiding());
}

} // namespace
} // namespace zelvane::civ
