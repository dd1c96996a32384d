/*
 * Checks the point-in-polygon test by itself and then a menu whose items share one rectangle and
 * differ in their polygons. The toggles add their tags to a list when activated, so the list shows
 * which item answered and in what order.
 */
#include "framework/CustomShapeMenu.h"

#include "engine/WidgetStage.h"

#include <gmock/gmock.h>

#include <vector>

using testing::ElementsAre;

namespace zelvane {

namespace {

// The right and upper edges count as inside, the left and lower ones do not, so a point on the
// border between two such squares belongs to one of them.
TEST(CustomShapeMenuPolygonTest, OnlyTwoOfFourEdgesBelongToASquare) {
    const Polygon square{{0, 0}, {10, 0}, {10, 10}, {0, 10}};
    const auto isInside = [&square](float x, float y) {
        return CustomShapeMenu::isPointInPolygon({x, y}, square);
    };
    EXPECT_TRUE(isInside(5, 5));
    EXPECT_TRUE(isInside(10, 5));
    EXPECT_TRUE(isInside(5, 10));
    EXPECT_FALSE(isInside(0, 5));
    EXPECT_FALSE(isInside(5, 0));
    EXPECT_FALSE(isInside(15, 5));
    EXPECT_FALSE(CustomShapeMenu::isPointInPolygon({0, 0}, {}));
}

class CustomShapeMenuTest : public engine::WidgetStage {
protected:
    /// A toggle of 100 x 100 points on the middle of the given place.
    CustomShapeMenuItemToggle* addToggle(int tag, engine::Point place, Polygon polygon) {
        // Called once per state, so that the two states do not share a node.
        const auto createState = [] {
            return engine::MenuItemSprite::create(createBlock(engine::GREEN, 100, 100), nullptr, nullptr);
        };
        auto* toggle = CustomShapeMenuItemToggle::createWithCallback(
            [this](engine::Node* sender) { activated.push_back(sender->getTag()); },
            {createState(), createState()});
        toggle->setTag(tag);
        toggle->setPosition(place);
        toggle->setPolygon(std::move(polygon));
        return toggle;
    }

    std::vector<int> activated;
};

TEST_F(CustomShapeMenuTest, OverlappingItemsAreToldApartByTheirOutline) {
    // Two triangles on the same place, which meet in the diagonal.
    auto* lower = addToggle(1, {200, 200}, {{0, 0}, {100, 0}, {100, 100}});
    auto* upper = addToggle(2, {200, 200}, {{0, 0}, {0, 100}, {100, 100}});
    scene->addChild(CustomShapeMenu::create({lower, upper}));
    // The items cover 150 to 250 both ways, so this is (80, 20) within them, below the diagonal,
    // and the next point is (20, 80), above it.
    const engine::Point onLower{230, 170};
    const engine::Point onUpper{170, 230};
    tap(onLower);
    tap(onUpper);
    // The item under the lifting finger is activated, not the one where the touch began.
    drag(onUpper, onLower);
    EXPECT_THAT(activated, ElementsAre(1, 2, 1));
    upper->setEnabled(false);
    tap(onUpper);
    EXPECT_THAT(activated, ElementsAre(1, 2, 1)) << "nobody else answers for it";
}

} // namespace

} // namespace zelvane
