/*
 * Writes small JSON pages to files, loads them and compares the nodes with the written values. The
 * tests cover a full tree, one page shown at two picture scales, and input that is damaged or has
 * fields of the wrong type. The pages are not added to the scene, since the checks need only
 * sizes, places and lookups.
 */
#include "engine/LayoutLoader.h"

#include "engine/Button.h"
#include "engine/ImageView.h"
#include "engine/Label.h"
#include "engine/ScrollView.h"
#include "engine/WidgetStage.h"

namespace engine {
namespace {

using LayoutLoaderTest = WidgetStage;

TEST_F(LayoutLoaderTest, BuildsTheTreeWithItsValuesAsWritten) {
    const std::string font = addFont();
    addPicture("ground.png", RED, 100, 80);
    // The root has no type and still becomes a Layout. The string is broken off once, to put in
    // the path of the font that the stage has made.
    Layout* page = loadLayout(files.write("page.json", R"({
        "size": [1200, 800], "z": 10, "unknown": {"field": 1}, "children": [
        {"name": "ground", "type": "image", "pos": [600, 400], "src": "ground.png", "scale": [1.5, 2],
         "z": -1, "flip": "x", "opacity": 128, "children": [{"name": "mark", "type": "image", "rot": 90}]},
        {"name": "title", "type": "text", "pos": [600, 700], "font": ")" +
                                                           font + R"(", "text": "ab",
         "color": [193, 166, 112], "anchor": [0, 1], "scale": 2, "visible": false, "tag": 7},
        {"name": "button_ok", "type": "button", "pos": [800, 90], "src": "ground.png"},
        {"name": "wheel", "type": "wheel"},
        {"name": "scroll_view", "type": "scroll", "size": [300, 200], "inner": [900, 200],
         "children": [{"name": "item_1", "type": "layout", "pos": [20, 0]}]}]})"));
    ASSERT_TRUE(page);
    EXPECT_EQ(page->getContentSize(), (Size{1200, 800}));
    EXPECT_EQ(page->getLocalZ(), 10);
    EXPECT_EQ(page->getChildrenCount(), 4) << "an unknown type is left out";

    auto* ground = page->getChild<ImageView>("ground");
    ASSERT_TRUE(ground);
    // A lookup asks for name and type together, so a node of another type gives null just as an
    // unknown name does.
    EXPECT_FALSE(page->getChild<Label>("ground"));
    EXPECT_FALSE(page->getChild<ImageView>("nothing"));
    // The z of -1 puts the ground first among the children.
    EXPECT_EQ(page->getChildren().front(), ground);
    // The picture of 100 x 80 grows to 150 x 160 about its middle at (600, 400), so its corner is
    // at 600 - 75 and 400 - 80.
    EXPECT_EQ(ground->getBoundingBox(), Rect(525, 320, 150, 160));
    EXPECT_TRUE(ground->isFlippedX());
    EXPECT_FALSE(ground->isFlippedY());
    EXPECT_EQ(ground->getOpacity(), 128);
    ASSERT_TRUE(ground->getChildByName("mark"));
    EXPECT_EQ(ground->getChildByName("mark")->getRotation(), 90);

    auto* title = page->getChild<Label>(7);
    ASSERT_TRUE(title);
    // Two letters make 20 x 20, doubled to 40 x 40. The anchor (0, 1) hangs the box below y = 700,
    // hence 660.
    EXPECT_EQ(title->getBoundingBox(), Rect(600, 660, 40, 40));
    EXPECT_EQ(title->getColor(), (Color{193, 166, 112}));
    EXPECT_FALSE(title->isVisible());
    auto* scrollView = page->getChild<ScrollView>("scroll_view");
    ASSERT_TRUE(scrollView);
    EXPECT_TRUE(scrollView->getChild<Layout>("item_1"));
    EXPECT_EQ(scrollView->getInnerSize(), (Size{900, 200}));
}

TEST_F(LayoutLoaderTest, OnePageServesBothPictureSets) {
    const std::string file = files.write("page.json", R"({"size": [1200, 800], "children": [
        {"name": "button_ok", "type": "button", "pos": [800, 90]}]})");
    for (const bool isLargeSet : {true, false}) {
        const float pixelsPerPoint = isLargeSet ? 2 : 1;
        Layout* page = loadLayout(file);
        Button* button = page->getChild<Button>("button_ok");
        page->setAnchor(0.5f, 0.5f);
        page->setScale(1 / pixelsPerPoint);
        page->setPosition(426, 268.5f);
        if (!isLargeSet) {
            // The normal set halves the places of the nodes, and the shift makes up for it.
            page->setPosition(page->getPosition() + Point{300, 200});
            button->setPosition(button->getPosition() / 2);
        }
        // Both ways lead to one place. Large: 426 + (800 - 600) / 2 = 526 and 268.5 + (90 - 400) /
        // 2 = 113.5. Normal: 726 + (400 - 600) = 526 and 468.5 + (45 - 400) = 113.5.
        expectNear(button->convertToWorldSpace({}), {526, 113.5f});
    }
}

TEST_F(LayoutLoaderTest, DamagedFilesGiveNothing) {
    EXPECT_FALSE(loadLayout(files / "none.json"));
    // The last text is sound JSON, but its root is an image and not a layout.
    for (const char* text : {"", "{\"size\": [1200, 8", "[]", "{\"type\": \"image\"}"})
        EXPECT_FALSE(loadLayout(files.write("damaged.json", text))) << text;
    EXPECT_TRUE(
        loadLayout(files.write("odd.json", R"({"size": "big", "name": 3, "children": [4, {"pos": [1]}]})")))
        << "a field of the wrong type counts as missing";
}

} // namespace
} // namespace engine
