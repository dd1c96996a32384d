/*
 * Taps and drags on buttons made of plain coloured pictures, and checks both what the touch
 * handler is told and which colour is on the screen. The button covers x 80 to 120 and y 90 to 110
 * in the tests that use addButton, so the points chosen lie just inside or outside of that.
 * Further tests cover handlers that change or remove their own button, and touches that must pass
 * to what lies below.
 */
#include "engine/Button.h"

#include "engine/ImageView.h"
#include "engine/WidgetStage.h"

namespace engine {
namespace {

class ButtonTest : public WidgetStage {
protected:
    /// 40 x 20 about (100, 100): red, green while pressed, blue when disabled.
    Button* addButton() {
        Button* button =
            Button::create(addPicture("normal", RED, 40, 20), addPicture("pressed", GREEN, 20, 20),
                           addPicture("disabled", BLUE, 40, 20));
        button->setPosition(100, 100);
        // The kinds are kept as numbers: 0 and 1 for the start and a move, 2 for lifting on the
        // button and 3 for lifting beside it.
        button->setTouchHandler([this](Node*, TouchKind kind) { kinds.push_back(static_cast<int>(kind)); });
        scene->addChild(button);
        return button;
    }

    std::vector<int> kinds;
};

TEST_F(ButtonTest, TellsWhereTheFingerLifts) {
    addButton();
    tap({85, 95});
    EXPECT_EQ(kinds, (std::vector{0, 2}));
    kinds.clear();
    drag({85, 95}, {85, 300}, 1);
    EXPECT_EQ(kinds, (std::vector{0, 1, 3}));
    kinds.clear();
    tap({125, 100});
    EXPECT_TRUE(kinds.empty());
}

TEST_F(ButtonTest, HitAreaFollowsTheScale) {
    Button* button = addButton();
    // At scale 0.5 the button reaches only from 90 to 110, so 115 misses it. At full size it is
    // hit, which gives two calls, the start and the end.
    for (const auto& [scale, expected] : {std::pair(0.5f, 0), std::pair(1.0f, 2), std::pair(0.0f, 0)}) {
        kinds.clear();
        button->setScale(scale);
        tap({115, 100});
        EXPECT_EQ(kinds.size(), static_cast<std::size_t>(expected)) << scale;
    }
    kinds.clear();
    // The scale is still 0 from the last round. Even the exact middle must not count as a hit.
    tap({100, 100});
    EXPECT_TRUE(kinds.empty()) << "a button scaled to nothing can't be hit";
}

TEST_F(ButtonTest, WhatIsDisabledOrHasNoUseForTouchesLetsThemThrough) {
    int reached = 0;
    Node* below = Node::create();
    below->addTouchListener({.began = [&](const Touch&) {
        ++reached;
        return true;
    }});
    scene->addChild(below);
    Button* button = addButton();
    // Lies above the button but has no touch handler, so the first tap must go through it and stop
    // at the button.
    ImageView* shade = ImageView::create("normal");
    shade->setPosition(100, 100);
    scene->addChild(shade);
    tap({100, 100});
    EXPECT_EQ(reached, 0);
    button->setEnabled(false);
    tap({100, 100});
    EXPECT_EQ(reached, 1);
    button->setEnabled(true);
    // Hidden, the button is passed over as if disabled; opacity 0 further down does not have this
    // effect.
    button->setVisible(false);
    tap({100, 100});
    EXPECT_EQ(reached, 2);
    button->setVisible(true);
    button->setOpacity(0);
    tap({100, 100});
    EXPECT_EQ(reached, 2) << "an invisibly faint button can be tapped";
}

TEST_F(ButtonTest, ShowsTheStateWithItsChildrenAbove) {
    Button* button = addButton();
    Sprite* icon = createBlock(Color::White, 4, 4);
    // Children of a button count from its lower left corner: (20, 10) is the middle of 40 x 20,
    // which is (100, 100) on the stage.
    icon->setPosition(20, 10);
    button->addChild(icon);
    EXPECT_EQ(getColorAt({82, 92}), RED);
    input.touchBegan(0, {100, 100});
    // An unstretched picture of 20 x 20 would begin at x = 90 and leave this point uncovered.
    EXPECT_EQ(getColorAt({82, 92}), GREEN) << "a smaller picture is stretched to the button's size";
    EXPECT_EQ(getColorAt({100, 100}), Color::White);
    // The finger is still down but has left the button, and that alone brings the normal picture
    // back.
    input.touchMoved(0, {300, 300});
    EXPECT_EQ(getColorAt({82, 92}), RED);
    input.touchEnded(0, {300, 300});
    button->setEnabled(false);
    EXPECT_EQ(getColorAt({82, 92}), BLUE);
    EXPECT_EQ(getColorAt({100, 100}), Color::White);
    // Only the icon counts; the pictures of the states must not show up among the children.
    EXPECT_EQ(button->getChildrenCount(), 1);

    button->setPictures("normal");
    EXPECT_EQ(getColorAt({82, 92}), RED) << "without a picture for the state the normal one stays";
    EXPECT_FALSE(button->initWithPictures("none", "", "", PictureSource::Frame));
}

TEST_F(ButtonTest, HandlersMayReplaceThemselvesAndRemoveTheButton) {
    Button* button = addButton();
    int calls = 0;
    button->setTouchHandler([&](Node* sender, TouchKind kind) {
        if (kind != TouchKind::Ended)
            return;
        // Comes before the removal, after which the sender may be gone. The closure has to outlive
        // its own replacement, because the lines after this still use it.
        static_cast<Widget*>(sender)->setTouchHandler(nullptr);
        sender->removeFromParent();
        ++calls;
    });
    tap({100, 100});
    director.step(FRAME);
    tap({100, 100});
    EXPECT_EQ(calls, 1);
}

TEST_F(ButtonTest, TwoFingersCannotDoTwiceWhatDisablesTheButton) {
    Button* button = addButton();
    int calls = 0;
    button->setTouchHandler([&](Node*, TouchKind kind) {
        if (kind != TouchKind::Ended)
            return;
        button->setEnabled(false);
        ++calls;
    });
    // Both fingers go down before either lifts, so the button is still enabled for both starts.
    // The first lift disables it, and the second must then be ignored.
    for (const int finger : {0, 1})
        input.touchBegan(finger, {100, 100});
    for (const int finger : {0, 1})
        input.touchEnded(finger, {100, 100});
    EXPECT_EQ(calls, 1);
}

TEST_F(ButtonTest, ShadesHoldTheirChildrenFromTheirMiddle) {
    ImageView* shade = ImageView::create(addPicture("shade", BLUE, 10, 10));
    // Stretches a picture of 10 x 10 over the whole stage, which the colours near two opposite
    // corners confirm.
    shade->setTextureRect({0, 0, 852, 537});
    shade->setPosition(426, 268.5f);
    scene->addChild(shade);
    Node* child = Node::create();
    child->setPosition(0, -268.5f);
    shade->addChild(child);
    // 268.5 below the middle of the shade is the lower edge of the stage. Counted from the corner,
    // as in a button, the child would lie far outside.
    expectNear(child->convertToWorldSpace({}), {426, 0});
    EXPECT_EQ(getColorAt({2, 2}), BLUE);
    EXPECT_EQ(getColorAt({850, 535}), BLUE);
}

} // namespace
} // namespace engine
