/*
 * Moves one slider by code and then by touch, and checks its value, the pixels around the thumb
 * and the calls of the handler. The steps build on one another, so their order matters.
 */
#include "engine/Slider.h"

#include "engine/WidgetStage.h"

namespace engine {
namespace {

using SliderTest = WidgetStage;

TEST_F(SliderTest, FollowsTheFingerWithinTheAllowedRange) {
    Slider* slider =
        Slider::create(createBlock(RED, 200, 10), createBlock(GREEN, 200, 10), createBlock(BLUE, 6, 20));
    slider->setRange(-4, 105);
    slider->setAllowedRange(1, 100);
    slider->setPosition(400, 200);
    scene->addChild(slider);
    std::vector<float> values;
    slider->setValueHandler([&](Node*) { values.push_back(slider->getValue()); });

    // 90 lies (90 + 4) / 109 = 0.862 along the full range, not the allowed one. The bar is 200
    // wide around x = 400 and so starts at 300.
    slider->setValue(90);
    EXPECT_TRUE(values.empty()) << "code changes the value silently";
    const float thumb = slider->getThumb()->convertToWorldSpace({3, 10}).x;
    EXPECT_NEAR((thumb - 300) / 200, 0.862f, 0.001f);
    EXPECT_EQ(getColorAt({thumb, 200}), BLUE);
    EXPECT_EQ(getColorAt({thumb - 10, 200}), GREEN);
    EXPECT_EQ(getColorAt({thumb + 10, 200}), RED);

    drag({thumb, 200}, {700, 200});
    EXPECT_EQ(values.back(), 100);
    drag({400, 200}, {100, 200});
    EXPECT_EQ(values.back(), 1);
    values.clear();
    // The middle of the bar stands for -4 + 109 / 2 = 50.5.
    tap({400, 200});
    ASSERT_EQ(values.size(), 1u);
    EXPECT_NEAR(values[0], 50.5f, 0.01f);
    slider->setEnabled(false);
    tap({350, 200});
    EXPECT_EQ(values.size(), 1u);
}

} // namespace
} // namespace engine
