/*
 * Checks the size of the largest 16:9 window for various sets of monitors, each given as its full
 * size and the part left usable.
 */
#include "engine/Monitor.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(MonitorTest, AWindowFitsOnEveryMonitorOnWhichItMayOpen) {
    const Monitor fullHd{{1920, 1080}, {1920, 1080}};
    const Monitor laptop{{1366, 768}, {1366, 768}};
    const Monitor portrait{{1080, 1920}, {1080, 1920}};
    // The window takes five sixths of the tighter side: 1032 * 5 / 6 = 860, and 860 * 16 / 9 gives
    // 1529. A usable part of nothing or a strip is ignored in favour of the full size. With
    // several monitors the smallest result wins.
    const struct {
        const char* what;
        std::vector<Monitor> monitors;
        Size window;
    } cases[] = {
        {"one monitor", {fullHd}, {1600, 900}},
        {"a panel below", {{{1920, 1080}, {1920, 1032}}}, {1529, 860}},
        {"a panel between two monitors leaves nothing of the first", {{{1920, 1080}, {0, 0}}}, {1600, 900}},
        {"or a strip of it", {{{1920, 1080}, {40, 1080}}}, {1600, 900}},
        {"a turned monitor", {portrait}, {900, 506}},
        {"the smaller one comes first", {laptop, fullHd}, {1138, 640}},
        {"or last", {fullHd, laptop}, {1138, 640}},
        {"no display", {}, {1280, 720}},
    };
    for (const auto& [what, monitors, window] : cases)
        EXPECT_EQ(getLargestWindow(monitors), window) << what;
}

} // namespace
} // namespace engine
