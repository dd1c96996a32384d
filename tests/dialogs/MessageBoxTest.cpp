// Alerts and questions: what is called, and when, for every way in which they can be closed.
#include "dialogs/CivAlertDialog.h"
#include "dialogs/CivConfirmDialog.h"
#include "framework/ScreenStage.h"
#include "game/TestMatch.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

using testing::ElementsAre;
using testing::ElementsAreArray;

namespace zelvane::civ {

namespace {

// An alert's only button stands midway between the two of a question: (266 + 586) / 2 = 426.
constexpr engine::Point OK_BUTTON{426, 140.5f};
constexpr engine::Point YES_BUTTON{586, 140.5f};
constexpr engine::Point NO_BUTTON{266, 140.5f};
constexpr engine::Point CLOSE_BUTTON{758, 365.5f};

class MessageBoxTest : public ScreenStage {
protected:
    // Makes a callback that records its event in the fixture, so a test can check which callbacks
    // ran, in what order and how often.
    std::function<void()> note(const std::string& event) {
        return [this, event] { events.push_back(event); };
    }

    std::vector<std::string> events;
};

// Both ways of closing an alert must lead to the same single call. The list is still empty right
// after the taps and holds one entry a second later.
TEST_F(MessageBoxTest, AnAlertCallsBackOnceItHasClosed) {
    for (const engine::Point button : {OK_BUTTON, CLOSE_BUTTON}) {
        events.clear();
        dialogs->showDialog(
            CivAlertDialog::create(dialogs, "title", "text", note("closed"), DialogBackground::Red, "red"));
        // Gives the dialog time to open before it is tapped.
        pass(1, 0.1f);
        tap(button);
        // A second tap while the dialog is closing must not lead to a second call.
        tap(button);
        EXPECT_THAT(events, ElementsAre());
        pass(1, 0.1f);
        EXPECT_THAT(events, ElementsAre("closed"));
    }
}

// Creating the alert is enough to clear the brain's error; it is never shown here. The refusal and
// the error are asserted first, since without them the last check would pass for nothing.
TEST_F(MessageBoxTest, AMoveThatWasExplainedLeavesNoReasonBehind) {
    const TestMatch match;
    ASSERT_FALSE(match.brain()->canAddFreeWorker(match.player(0), false))
        << "nobody builds in the first round";
    ASSERT_TRUE(match.brain()->getError());
    const engine::Node* alert = CivAlertDialog::create(dialogs, "title", "text");
    EXPECT_TRUE(alert);
    EXPECT_FALSE(match.brain()->getError());
}

// Unlike an alert, this question calls back before any time passes. Only the first tap counts: yes
// followed by no gives "yes", and closing followed by yes gives nothing at all.
TEST_F(MessageBoxTest, AQuestionCallsTheFunctionOfTheFirstAnswerAtOnce) {
    const struct {
        std::vector<engine::Point> taps;
        std::vector<std::string> events;
    } cases[] = {
        {{YES_BUTTON, YES_BUTTON}, {"yes"}},
        {{NO_BUTTON}, {"no"}},
        {{YES_BUTTON, NO_BUTTON}, {"yes"}},
        {{CLOSE_BUTTON, YES_BUTTON}, {}},
    };
    for (const auto& [taps, expected] : cases) {
        events.clear();
        dialogs->showDialog(
            CivConfirmDialog::create(dialogs, "title", "text", "yes", "no", note("yes"), note("no"), "red"));
        pass(1, 0.1f);
        for (const engine::Point place : taps)
            tap(place);
        EXPECT_THAT(events, ElementsAreArray(expected));
        pass(1, 0.1f);
        // Checked again after a second, so that a late or repeated call during closing would be
        // noticed.
        EXPECT_THAT(events, ElementsAreArray(expected));
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
    }
}

/// A question of the framework's kind, which reports when it has gone.
class PlainQuestion : public ConfirmDialog {
public:
    using ConfirmDialog::ConfirmDialog;
    // Hands click a bare node that carries the button's tag, so the test needs no real button or
    // its place.
    void answer(int buttonTag) {
        engine::Node* button = engine::Node::create();
        button->setTag(buttonTag);
        click(button);
    }
};

// Here the last answer wins, because nothing is reported until the question has gone: yes followed
// by no gives "no". Without an answer the cancel callback runs.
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
        // The test closes the question itself, after all answers are in. Even then the list must
        // stay empty until time has passed.
        dialogs->hideLastDialog();
        EXPECT_THAT(events, ElementsAre());
        pass(1, 0.1f);
        EXPECT_THAT(events, ElementsAre(event));
    }
}

} // namespace

} // namespace zelvane::civ
