// Alerts and questions: what is called, and when, for every way in which they can be closed.
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/kit/MoveConfirmDialog.h"
#include "game/TestMatch.h"
#include "stage/Stage.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

using testing::ElementsAre;
using testing::ElementsAreArray;

namespace zelvane::civ {

namespace {

using MessageBoxTest = Stage;

TEST_F(MessageBoxTest, AnAlertCallsBackOnceItHasClosed) {
    for (const char* button : {"OK", "close"}) {
        events.clear();
        dialogs->showDialog(CivAlertDialog::create(dialogs, {.text = "text", .onClosed = note("closed")}));
        pass(1);
        tap(button);
        // The second tap meets a dialog that is already closing and must not lead to a second
        // call. Nothing is noted before the dialog has gone, unlike the answer to a
        // CivConfirmDialog.
        tap(button);
        EXPECT_THAT(events, ElementsAre());
        pass(1);
        EXPECT_THAT(events, ElementsAre("closed"));
    }
}

TEST_F(MessageBoxTest, AMoveThatWasExplainedLeavesNoReasonBehind) {
    const TestMatch match;
    ASSERT_FALSE(match.brain()->canAddFreeWorker(match.player(0))) << "nobody builds in the first round";
    ASSERT_TRUE(match.brain()->getError());
    // Creating the alert is enough to clear the reason that the refused move left in the brain; it
    // is not shown here.
    const engine::Node* alert = CivAlertDialog::create(dialogs, {.text = "text"});
    EXPECT_TRUE(alert);
    EXPECT_FALSE(match.brain()->getError());
}

TEST_F(MessageBoxTest, AQuestionCallsTheFunctionOfTheFirstAnswerAtOnce) {
    // The first tap decides: YES followed by NO notes "yes" alone, and after the close button a
    // YES counts for nothing.
    const struct {
        std::vector<std::string> taps;
        std::vector<std::string> events;
    } cases[] = {
        {{"YES", "YES"}, {"yes"}},
        {{"NO"}, {"no"}},
        {{"YES", "NO"}, {"yes"}},
        {{"close", "YES"}, {}},
    };
    for (const auto& [taps, expected] : cases) {
        events.clear();
        dialogs->showDialog(
            CivConfirmDialog::create(dialogs, {.text = "text", .onYes = note("yes"), .onNo = note("no")}));
        pass(1);
        for (const std::string& button : taps)
            tap(button);
        // Checked at once and again a second later, so that neither a late call nor a repeated one
        // slips through.
        EXPECT_THAT(events, ElementsAreArray(expected));
        pass(1);
        EXPECT_THAT(events, ElementsAreArray(expected));
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
    }
}

TEST_F(MessageBoxTest, AQuestionThatStillSlidesInTakesNoAnswer) {
    // Both are created before the first is opened, so the references hold the second until its
    // turn comes.
    const engine::RefPtr<Dialog> questions[] = {
        CivConfirmDialog::create(dialogs, {.text = "text", .onYes = note("yes")}),
        engine::createNode<MoveConfirmDialog>(dialogs, "", __("YES"), __("NO"),
                                              [this](bool) { note("yes")(); }),
    };
    for (const auto& question : questions) {
        events.clear();
        question->open();
        pass(0.3f);
        // Press and release both fall into the first 0.4 seconds, while the dialog is still
        // moving. A second later the same button works, so the early touch was dropped and not
        // saved up.
        press(getMiddle(*find("YES")));
        pass(0.1f);
        release();
        pass(1);
        EXPECT_THAT(events, ElementsAre());
        tap("YES");
        pass(1);
        EXPECT_THAT(events, ElementsAre("yes"));
    }
}

TEST_F(MessageBoxTest, AFingerThatRestedOnAButtonOfAClosingDialogDoesNotAnswer) {
    CivConfirmDialog::create(dialogs, {.text = "text", .onYes = note("yes")})->open();
    pass(1);
    press(getMiddle(*find("YES")));
    // Closes the dialog between press and release, so the finger lifts from a button that no
    // longer takes an answer.
    dialogs->hideLastDialog();
    release();
    EXPECT_THAT(events, ElementsAre());
}

/// A question of the framework's kind, which reports when it has gone.
class PlainQuestion : public ConfirmDialog {
public:
    using ConfirmDialog::ConfirmDialog;
    // Hands click() a bare node with the tag of a button. No touch is needed, so a case can answer
    // twice in a row before the dialog closes.
    void answer(int buttonTag) {
        engine::Node* button = engine::Node::create();
        button->setTag(buttonTag);
        click(button);
    }
};

TEST_F(MessageBoxTest, APlainQuestionReportsItsLastAnswerOnceItHasClosed) {
    const struct {
        std::vector<int> buttons;
        const char* event;
    } cases[] = {
        {{ConfirmDialog::YES_TAG}, "yes"},
        {{ConfirmDialog::YES_TAG, ConfirmDialog::NO_TAG}, "no"},
        {{}, "cancel"},
    };
    for (const auto& [buttons, event] : cases) {
        events.clear();
        auto* question =
            engine::createNode<PlainQuestion>(dialogs, "title", "text", "yes", "no", note("yes"), note("no"));
        question->setCallbackCancel(note("cancel"));
        dialogs->showDialog(question);
        for (const int button : buttons)
            question->answer(button);
        dialogs->hideLastDialog();
        // The answers are kept until the dialog has closed, and the last one wins: YES, then NO
        // reports "no" alone. Closing without an answer reports "cancel".
        EXPECT_THAT(events, ElementsAre());
        pass(1);
        EXPECT_THAT(events, ElementsAre(event));
    }
}

} // namespace

} // namespace zelvane::civ
