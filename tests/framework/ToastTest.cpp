/*
 * Moves time forward and taps to follow the toast bar through its life: sliding in, resting, being
 * answered and leaving. Messages leave after a while, whereas questions stay until a button is
 * tapped. The bar must be in place before a tap can hit its buttons.
 */
#include "framework/Toast.h"

#include "framework/ScreenStage.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

using testing::ElementsAre;

namespace zelvane {

namespace {

// The bar is 600 wide with its middle at x = 426, so its ends are at 126 and 726.
constexpr engine::Point NO_BUTTON{126, 492};
constexpr engine::Point YES_BUTTON{726, 492};
constexpr float SLIDE_SECONDS = 0.35f;

class ToastTest : public ScreenStage {
protected:
    void SetUp() override {
        ScreenStage::SetUp();
        toast = screen->getToast();
    }
    /// The middle of the bar; there is never more than one.
    engine::Point getBarPosition() const {
        EXPECT_EQ(toast->getChildrenCount(), 1);
        return toast->getChildren().front()->getPosition();
    }
    // Makes a callback that notes its text, so that the order and number of answers can be
    // compared.
    std::function<void()> answer(const std::string& text) {
        return [this, text] { answers.push_back(text); };
    }

    Toast* toast = nullptr;
    std::vector<std::string> answers;
};

TEST_F(ToastTest, AMessageComesAndGoesByItself) {
    toast->showWithText("first");
    pass(1);
    toast->showWithText("second", ToastType::Info, nullptr, true);
    // The second message replaces the first at once and starts its own slide, 400 above where it
    // will rest.
    engine::expectNear(getBarPosition(), {426, 837});
    pass(SLIDE_SECONDS);
    engine::expectNear(getBarPosition(), {426, 437});
    // It still rests 4.85 seconds after its start and is gone one second later.
    pass(4.5f);
    engine::expectNear(getBarPosition(), {426, 437});
    pass(1);
    EXPECT_EQ(toast->getChildrenCount(), 0);
    EXPECT_FALSE(toast->isVisible());
}

TEST_F(ToastTest, AQuestionWaitsForOneAnswer) {
    toast->showWithCallback("question", ToastType::Info, answer("yes"), answer("no"));
    // Far longer than a plain message stays.
    pass(60, 0.1f);
    engine::expectNear(getBarPosition(), {426, 492});
    tap(YES_BUTTON);
    // The question is already answered, so this tap must not add "no".
    tap(NO_BUTTON);
    pass(1);
    EXPECT_THAT(answers, ElementsAre("yes"));
    EXPECT_FALSE(toast->isVisible());
}

TEST_F(ToastTest, AnAnswerWithoutCallbackDropsTheOtherOne) {
    toast->showWithCallback("question", ToastType::Info, answer("yes"), nullptr);
    pass(SLIDE_SECONDS);
    // Having no callback still makes this an answer, so the tap on the other button comes too
    // late.
    tap(NO_BUTTON);
    tap(YES_BUTTON);
    EXPECT_THAT(answers, ElementsAre());
}

TEST_F(ToastTest, AnAnswerMayAskTheNextQuestion) {
    // The callback runs while the first question is being answered, so closing that one must not
    // take the new one with it.
    toast->showWithCallback(
        "question", ToastType::Info,
        [this] { toast->showWithCallback("next", ToastType::Info, answer("next yes"), nullptr); }, nullptr);
    pass(SLIDE_SECONDS);
    tap(YES_BUTTON);
    // Leaves time for one bar to go and the next to come, 0.35 seconds each.
    pass(1);
    engine::expectNear(getBarPosition(), {426, 492});
    tap(YES_BUTTON);
    EXPECT_THAT(answers, ElementsAre("next yes"));
}

} // namespace

} // namespace zelvane
