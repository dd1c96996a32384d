/*
 * Loads one nested layout file at one and at two pixels per point and expects the same world
 * rectangles both times. The HD flag, the content scale and the picture size change together in
 * each round.
 */
#include "framework/FittedLayout.h"

#include "engine/ScrollView.h"
#include "engine/WidgetStage.h"
#include "framework/PersistentData.h"

namespace zelvane {
namespace {

using engine::Rect;

class FittedLayoutTest : public engine::WidgetStage {
protected:
    void TearDown() override {
        // The last round leaves the flag on, and it would outlast this test.
        PersistentData::setWasHdEnabled(false);
        WidgetStage::TearDown();
    }

    // Converts two opposite corners rather than reading the size, so that scaling by parents shows
    // in the result.
    static Rect getBoxInWorld(const engine::Node& node) {
        const engine::Point corner = node.convertToWorldSpace({});
        const engine::Size size = node.getContentSize();
        const engine::Point extent = node.convertToWorldSpace({size.width, size.height}) - corner;
        return {corner, {extent.x, extent.y}};
    }
};

TEST_F(FittedLayoutTest, NestedNodesMeasureTheSameWithBothPictureSets) {
    const std::string file = files.write("list.json", R"({"size": [800, 600], "children": [
        {"name": "list", "type": "scroll", "pos": [40, 80], "size": [600, 400], "inner": [2000, 400], "children": [
            {"name": "item", "type": "layout", "pos": [200, 0], "children": [
                {"name": "icon", "type": "image", "pos": [100, 60], "src": "icon"}]}]}]})");
    for (const int pixelsPerPoint : {1, 2}) {
        SCOPED_TRACE(pixelsPerPoint);
        PersistentData::setWasHdEnabled(pixelsPerPoint == 2);
        director.setContentScaleFactor(static_cast<float>(pixelsPerPoint));
        // Both rounds use the same picture name, so a texture kept from the first would have the
        // wrong size in the second.
        engine::TextureCache::get().clear();
        addPicture("icon", engine::RED, 20 * pixelsPerPoint, 20 * pixelsPerPoint);

        auto* list = static_cast<engine::ScrollView*>(loadFittedLayout(file)->getChildByName("list"));
        EXPECT_EQ(getBoxInWorld(*list), Rect(20, 40, 300, 200));
        EXPECT_EQ(getBoxInWorld(*list->getInnerContainer()), Rect(20, 40, 1000, 200));
        // The middle is at ((40 + 200 + 100) / 2, (80 + 0 + 60) / 2) = (170, 70), and half of 20
        // goes off each way. The picture itself isn't halved.
        EXPECT_EQ(getBoxInWorld(*list->getChildByName("item")->getChildByName("icon")),
                  Rect(160, 60, 20, 20));
    }
}

} // namespace
} // namespace zelvane
