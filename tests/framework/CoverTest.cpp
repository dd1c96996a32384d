/*
 * Checks that a cover takes the larger of the two scales that fill 852 x 537, but at least 1.
 */
#include "framework/Cover.h"

#include "engine/WidgetStage.h"

namespace zelvane {

namespace {

class CoverTest : public engine::WidgetStage {};

TEST_F(CoverTest, LeavesNoBorderAndIsNeverReduced) {
    // 213 x 179 needs 4 across and 3 upwards, so 4; 1000 x 600 would need 0.895 and stays at 1.
    const struct {
        int width, height;
        float scale;
    } pictures[] = {{426, 537, 2}, {852, 179, 3}, {213, 179, 4}, {1000, 600, 1}};
    for (const auto& [width, height, scale] : pictures) {
        const std::string name = std::to_string(width) + " x " + std::to_string(height);
        EXPECT_FLOAT_EQ(createCover(addPicture(name, engine::RED, width, height))->getScale(), scale) << name;
    }
}

} // namespace

} // namespace zelvane
