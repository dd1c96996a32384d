/*
 * Launches the app shell without a window on screens of several shapes, once with each picture
 * set, and compares the visible part of the 852 x 537 design with values worked out by hand. The
 * choice between the sets is made at launch and must hold until the next one.
 */
#include "framework/AppShell.h"

#include "engine/Director.h"
#include "framework/PersistentData.h"
#include "framework/ScreenScale.h"

#include <gtest/gtest.h>

namespace zelvane {

namespace {

struct Screen {
    engine::Size pixels;
    engine::Size visible;
    engine::Point origin;
    float scaleRatio;
};

class AppShellTest : public testing::TestWithParam<Screen> {
protected:
    // Settings, expansion files and director are global, so they are put back for the next screen.
    void TearDown() override {
        PersistentData::setHdEnabled(true);
        expansionFiles = {};
        engine::Director::get().reset();
    }
};

TEST_P(AppShellTest, FitsTheDesignAndBothPictureSetsToTheScreen) {
    const Screen& screen = GetParam();
    for (const bool hd : {false, true}) {
        ASSERT_TRUE(engine::startWithoutWindow(screen.pixels));
        PersistentData::setHdEnabled(hd);
        AppShell shell;
        ASSERT_TRUE(shell.onLaunch());

        EXPECT_NEAR(getRealVisibleSize().width, screen.visible.width, 0.01);
        EXPECT_NEAR(getRealVisibleSize().height, screen.visible.height, 0.01);
        EXPECT_NEAR(getVisibleOrigin().x, screen.origin.x, 0.01);
        EXPECT_NEAR(getVisibleOrigin().y, screen.origin.y, 0.01);
        EXPECT_NEAR(getScaleRatio(), screen.scaleRatio, 1e-4);
        // A picture of the large set has twice the pixels for the same size.
        EXPECT_NEAR(getScaleFactor() * (hd ? 2.0f : 1.0f), screen.scaleRatio, 1e-4);

        // Both the setting and the data folder change after the launch: the folder is followed,
        // the new setting is not.
        PersistentData::setHdEnabled(!hd);
        expansionFiles.mainFile = "/data";
        EXPECT_EQ(getFullPath("map.png"), hd ? "/data/assets/ipad/map.png" : "/data/assets/common/map.png")
            << "the choice of the launch holds";
    }
}

// Wide screens keep the width: 1920 x 1080 shows 852 * 1080 / 1920 = 479.25 points of height,
// starts at (537 - 479.25) / 2 = 28.875 and has the ratio 479.25 / 537 = 0.8925. Narrower ones
// keep the height, as 537 * 1.5 = 805.5 for 1500 x 1000. Below 1.49 the whole design is shown.
INSTANTIATE_TEST_SUITE_P(Screens, AppShellTest,
                         testing::Values(Screen{{1920, 1080}, {852, 479.25f}, {0, 28.875f}, 0.8925f},
                                         Screen{{1280, 800}, {852, 532.5f}, {0, 2.25f}, 0.9916f},
                                         Screen{{2340, 1080}, {852, 393.23f}, {0, 71.885f}, 0.7323f},
                                         Screen{{1500, 1000}, {805.5f, 537}, {23.25f, 0}, 1},
                                         // Exactly the narrowest screen that is filled.
                                         Screen{{1490, 1000}, {800.13f, 537}, {25.935f, 0}, 1},
                                         Screen{{800, 600}, {852, 537}, {0, 0}, 1},
                                         Screen{{1080, 1920}, {852, 537}, {0, 0}, 1}));

} // namespace

} // namespace zelvane
