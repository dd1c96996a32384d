/*
 * Checks the life of dialogs in their manager: sliding in, stacking by z order, blocking touches
 * below, sliding out and being removed. Hiding merely starts the slide, so a dialog stays in the
 * list, keeps its tag and still blocks touches until the slide has ended. Most tests therefore let
 * time pass in frames and compare a list of events that the listeners and callbacks fill.
 */
#include "framework/DialogManager.h"

#include "framework/ScreenStage.h"

#include <gmock/gmock.h>

#include <memory>
#include <string>
#include <vector>

using testing::ElementsAre;

namespace zelvane {

namespace {

class TestDialog : public Dialog {
public:
    TestDialog(DialogManager* dialogManager, int dialogTag, bool fromOutside)
        : Dialog(dialogManager, DialogBackground::None, true), dialogTag(dialogTag),
          fromOutside(fromOutside) {}
    int getDialogTag() const override { return dialogTag; }
    bool isFromOutside() const override { return fromOutside; }

    /// Ends with the dialog.
    std::shared_ptr<int> life = std::make_shared<int>();

private:
    int dialogTag;
    bool fromOutside;
};

constexpr engine::Point CLOSE_BUTTON{822, 497};
constexpr engine::Point BESIDE_EVERYTHING{100, 100};
constexpr float SLIDE_SECONDS = 0.35f;
/// What a dialog may take longer because time passes in frames.
constexpr float TOLERANCE = 2.0f / 60;

class DialogManagerTest : public ScreenStage {
protected:
    // The returned pointer is valid even for a refused dialog, but then just until the next frame.
    TestDialog* show(int tag, bool fromOutside = false) {
        auto* dialog = engine::createNode<TestDialog>(dialogs, tag, fromOutside);
        dialogs->showDialog(dialog, [this, tag] { events.push_back("shown " + std::to_string(tag)); });
        return dialog;
    }
    void listen() {
        dialogs->setOnShowDialogListener(
            [this](int tag) { events.push_back("show " + std::to_string(tag)); });
        dialogs->setOnCloseDialogListener(
            [this](int tag) { events.push_back("close " + std::to_string(tag)); });
    }

    std::vector<std::string> events;
};

TEST_F(DialogManagerTest, DialogsStackInTheOrderOfTheirOpening) {
    const TestDialog* lower = show(5);
    const TestDialog* upper = show(7);
    EXPECT_EQ(lower->getLocalZ(), 100);
    EXPECT_EQ(upper->getLocalZ(), 200);

    // The hidden dialog keeps its 100 while it slides, so the third gets 300. After its removal
    // the other two move down to 100 and 200.
    dialogs->hideDialog(5);
    const TestDialog* third = show(9);
    EXPECT_EQ(third->getLocalZ(), 300) << "the lowest is still sliding out";
    pass(SLIDE_SECONDS + TOLERANCE);
    EXPECT_EQ(upper->getLocalZ(), 100);
    EXPECT_EQ(third->getLocalZ(), 200);
    EXPECT_EQ(dialogs->getLastDialog(), third);
}

TEST_F(DialogManagerTest, TheGameNeitherCoversNorClosesWhatComesFromOutside) {
    show(5);
    const TestDialog* message = show(7, true);
    pass(1);
    // The finger goes down before the new page opens and lifts after the page has gone, so the
    // touch has to survive the reordering.
    input.touchBegan(0, CLOSE_BUTTON);
    // The page is put below the message from outside: it takes 200, and the message moves up to
    // 300.
    const TestDialog* page = show(9);
    EXPECT_EQ(page->getLocalZ(), 200);
    EXPECT_EQ(message->getLocalZ(), 300);
    EXPECT_EQ(dialogs->getLastDialog(), message);
    dialogs->hideAllDialogs();
    pass(1);
    EXPECT_THAT(dialogs->getDialogs(), ElementsAre(message));
    input.touchEnded(0, CLOSE_BUTTON);
    EXPECT_TRUE(message->getHiding()) << "the finger was on its button all the time";
}

TEST_F(DialogManagerTest, DialogsOvershootOnTheirWayInAndOut) {
    const TestDialog* dialog = show(5);
    const auto isAt = [dialog](float y) { return std::abs(dialog->getPositionY() - y) < 0.01f; };
    // In: from 617 to -60 in 0.25 seconds, then to 0 in 0.1.
    EXPECT_TRUE(isAt(617));
    pass(0.25f, 0.05f);
    EXPECT_TRUE(isAt(-60));
    pass(0.1f, 0.05f);
    EXPECT_TRUE(isAt(0));
    dialogs->hideDialog(5);
    // Out: to -60 in 0.1 seconds, then 797 up to 737. After 0.2 of the remaining 0.25 seconds, 0.8
    // of that way is done.
    pass(0.1f, 0.05f);
    EXPECT_TRUE(isAt(-60));
    pass(0.2f, 0.05f);
    EXPECT_NEAR(dialog->getPositionY(), -60 + 0.8f * 797, 0.01f);
}

TEST_F(DialogManagerTest, ATagIsTakenUntilItsDialogHasGone) {
    listen();
    show(5);
    pass(1);
    dialogs->hideDialog(5);
    pass(0.2f);
    // A weak pointer watches the refused dialog without keeping its counter alive.
    const std::weak_ptr<int> refused = show(5)->life;
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    // 0.02 seconds round to one frame of 1/60.
    pass(0.02f);
    EXPECT_TRUE(refused.expired()) << "a refused dialog ends with the frame";

    pass(SLIDE_SECONDS);
    EXPECT_FALSE(dialogs->isDialogVisible(5));
    EXPECT_EQ(dialogs->getLastDialog(), nullptr);
    EXPECT_EQ(show(5)->getParent(), screen);
    // The refused dialog reported nothing, and the last one has had no time to slide in, so its
    // "shown" is missing.
    EXPECT_THAT(events, ElementsAre("show 5", "shown 5", "close 5", "show 5"));
}

TEST_F(DialogManagerTest, ADialogHiddenWhileItComesStillReportsThatItWasShown) {
    listen();
    const std::weak_ptr<int> life = show(5)->life;
    pass(0.2f);
    // Hidden 0.2 seconds into the 0.35 of its way in. The report still comes when that way would
    // have ended, and the dialog goes 0.35 seconds after the hiding.
    dialogs->hideDialog(5);
    pass(0.15f + TOLERANCE);
    EXPECT_THAT(events, ElementsAre("show 5", "close 5", "shown 5"));
    EXPECT_FALSE(life.expired());
    pass(0.2f + TOLERANCE);
    EXPECT_TRUE(life.expired());
}

TEST_F(DialogManagerTest, NothingBelowADialogCanBeTouched) {
    int touches = 0;
    // The listener claims the touch by returning true; the count is above zero after the
    // increment.
    screen->addTouchListener({.began = [&touches](const engine::Touch&) { return ++touches > 0; }});
    // Proves first that the listener hears this place, or the unchanged count below would mean
    // nothing.
    tap(BESIDE_EVERYTHING);
    ASSERT_EQ(touches, 1);
    show(5);
    // Touched while the dialog comes, rests and goes: the count stays at 1 throughout.
    tap(BESIDE_EVERYTHING);
    pass(1);
    tap(BESIDE_EVERYTHING);
    dialogs->hideDialog(5);
    pass(0.2f);
    tap(BESIDE_EVERYTHING);
    EXPECT_EQ(touches, 1);
    pass(1);
    tap(BESIDE_EVERYTHING);
    EXPECT_EQ(touches, 2);
}

TEST_F(DialogManagerTest, TheCloseButtonClosesOnceAndCancels) {
    listen();
    show(5)->setCallbackCancel([this] {
        events.push_back(dialogs->isDialogVisible(5) ? "cancelled while still there" : "cancelled");
    });
    pass(1);
    drag(CLOSE_BUTTON, BESIDE_EVERYTHING);
    EXPECT_FALSE(dialogs->getByTag(5)->getHiding()) << "the finger lifted elsewhere";
    tap(CLOSE_BUTTON);
    // The second tap and the call to hideDialog meet a dialog that is already going, so they add
    // neither a "close" nor a cancellation.
    tap(CLOSE_BUTTON);
    dialogs->hideDialog(5);
    pass(1);
    EXPECT_THAT(events, ElementsAre("show 5", "shown 5", "close 5", "cancelled while still there"));
}

TEST_F(DialogManagerTest, HidesTheLastOneOrAllButSome) {
    EXPECT_FALSE(dialogs->hideLastDialog());
    for (const int tag : {1212, 124, 125, 126})
        show(tag);
    // Listening starts after the opening, so the list holds no "show"; no "shown" either, since no
    // time has passed.
    listen();
    EXPECT_TRUE(dialogs->hideLastDialog());
    EXPECT_TRUE(dialogs->hideLastDialog()) << "it is sliding out, but it is there";
    // 126 is already going and is not reported again; 124 and 125 close in the order of their
    // opening, and 1212 is spared.
    dialogs->hideAllDialogs({1212});
    EXPECT_THAT(events, ElementsAre("close 126", "close 124", "close 125"));
    pass(1);
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    dialogs->hideAllDialogs();
    pass(1);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

} // namespace

} // namespace zelvane
