/*
 * Checks that a button's look and its reaction to taps are two separate switches, by reading its
 * colour and counting calls of its handler.
 */
#include "framework/CivButton.h"

#include "engine/WidgetStage.h"
#include "framework/TapHandler.h"

namespace zelvane {

namespace {

class CivButtonTest : public engine::WidgetStage {};

TEST_F(CivButtonTest, LookAndTouchAreSwitchedApart) {
    const engine::Point place{100, 100};
    CivButton* button = CivButton::create(addPicture("normal", engine::GREEN, 40, 40), "",
                                          addPicture("disabled", engine::RED, 40, 40));
    button->setPosition(place);
    scene->addChild(button);
    int taps = 0;
    button->setTouchHandler(onTap([&taps](engine::Node*) { ++taps; }));

    // This changes the picture alone; the tap below still counts.
    button->setEnabled(false);
    EXPECT_EQ(getColorAt(place), engine::RED);
    input.touchBegan(0, place);
    EXPECT_LT(getColorAt(place).red, 255) << "a held one darkens";
    input.touchEnded(0, place);
    EXPECT_EQ(getColorAt(place), engine::RED);
    EXPECT_EQ(taps, 1);

    button->setEnabled(true);
    // The reverse case: the button looks normal, but the count stays at 1.
    button->setCallbacksEnabled(false);
    tap(place);
    EXPECT_EQ(getColorAt(place), engine::GREEN);
    EXPECT_EQ(taps, 1);
}

} // namespace

} // namespace zelvane
