/*
 * Draws sprites into a picture in memory and compares single pixels, with y counted upwards from
 * the bottom of the scene. Covered are the part of a texture that a sprite shows, its flips, half
 * transparent blocks, missing pictures, frames of an atlas and clipping by a shape.
 */
#include "engine/StageTest.h"

#include "engine/FrameCache.h"
#include "TemporaryDirectory.h"

namespace engine {
namespace {

class SpriteTest : public StageTest {};

TEST_F(SpriteTest, TextureRectangleCutsOrRepeatsTheEdge) {
    Texture* stripes = paint(30, 10, [](int x, int) { return x < 10 ? RED : x < 20 ? GREEN : BLUE; });
    Sprite* sprite = Sprite::createWithTexture(stripes);
    sprite->setAnchor(0, 0);
    scene->addChild(sprite);
    sprite->setTextureRect({10, 0, 10, 10});
    EXPECT_EQ(sprite->getContentSize(), Size(10, 10));
    EXPECT_EQ(getColorAt({5, 5}), GREEN);
    EXPECT_EQ(getColorAt({15, 5}), Color::Black);

    // The rectangle exceeds the 30 x 10 picture, so the last column and row are repeated: x = 195
    // shows column 29, which is blue, and y = 5 shows row 9.
    sprite->setTextureRect({0, 0, 200, 100});
    EXPECT_EQ(getColorAt({5, 95}), RED) << "the picture keeps its size and its upper left corner";
    for (const Point beyond : {Point{195, 95}, Point{195, 5}})
        EXPECT_EQ(getColorAt(beyond), BLUE);
    EXPECT_EQ(getColorAt({5, 5}), RED);
    // The flip mirrors the whole 200 points, repeated edge included, so x = 195 now shows column
    // 5.
    sprite->setFlippedX(true);
    EXPECT_EQ(getColorAt({195, 5}), RED);
    EXPECT_EQ(getColorAt({5, 5}), BLUE);

    // A new texture also brings its own rectangle. Had the 200 x 100 one stayed, y = 8 would show
    // the repeated bottom row, which is green.
    sprite->setTexture(paint(10, 10, [](int, int y) { return y < 5 ? RED : GREEN; }));
    EXPECT_EQ(getColorAt({5, 8}), RED);
    sprite->setFlippedY(true);
    EXPECT_EQ(getColorAt({5, 8}), GREEN);
}

TEST_F(SpriteTest, AVeilLargerThanItsPictureIsEvenThroughout) {
    director.setView(View::createWithoutWindow({1280, 720}));
    Sprite* veil = createBlock(RED, 64, 64);
    veil->setTextureRect({0, 0, 100, 100});
    veil->setAnchor(0, 0);
    veil->setOpacity(128);
    scene->addChild(veil);
    // The repeated edge starts 64 points from the left and the top, so the seams cross at (164,
    // 136) for corner 100, and the diagonal walk passes through that point. The view enlarges by
    // 720 / 537, which puts the seams between whole pixels.
    for (const float corner : {100.0f, 100.2f, 100.4f}) {
        veil->setPosition(corner, corner);
        const Color tone = getColorAt({110, 190});
        // Across both seams, where a gap would be darker and an overlap brighter.
        for (float way = 162; way < 167; way += 0.5f)
            EXPECT_EQ(getColorAt({way, 300 - way}), tone) << corner << ", " << way;
    }
}

TEST_F(SpriteTest, MissingPicturesGiveEmptySprites) {
    for (Sprite* sprite :
         {Sprite::create(), Sprite::create("no such.png"), Sprite::createWithFrame("no such frame")}) {
        ASSERT_NE(sprite, nullptr);
        EXPECT_EQ(sprite->getContentSize(), Size());
    }
    auto* refused = new Sprite;
    // A failed init leaves the sprite with its maker, who has to delete it; it was made with new
    // and belongs to no scene.
    EXPECT_FALSE(refused->initWithFrame("no such frame"));
    delete refused;
}

TEST_F(SpriteTest, FramesComeFromTheAtlasBesideItsPicture) {
    const TemporaryDirectory directory;
    const std::string atlas = directory / "marks.plist";
    const RefPtr<Image> picture =
        Image::fromSurface(SDL_CreateRGBSurfaceWithFormat(0, 64, 32, 32, SDL_PIXELFORMAT_ARGB8888));
    ASSERT_TRUE(picture->savePng(directory / "marks.png"));
    // With a scale factor of 2 the 20 x 10 pixels at x = 32 become 10 x 5 points at x = 16.
    director.setContentScaleFactor(2);
    EXPECT_FALSE(FrameCache::get().addAtlas(atlas)) << "missing";
    directory.write("marks.plist", R"({"frames":{"star.png":{"x":32,)");
    EXPECT_FALSE(FrameCache::get().addAtlas(atlas)) << "cut off";
    directory.write("marks.plist", R"({"frames":{"star.png":{"x":32,"y":0,"w":20,"h":10}},"size":[64,32]})");
    // The earlier failures under the same path are not remembered, and adding a known atlas again
    // succeeds too.
    EXPECT_TRUE(FrameCache::get().addAtlas(atlas));
    EXPECT_TRUE(FrameCache::get().addAtlas(atlas));
    Sprite* star = Sprite::createWithFrame("star.png");
    EXPECT_EQ(star->getContentSize(), Size(10, 5));
    EXPECT_EQ(star->getTextureRect(), Rect(16, 0, 10, 5));
}

TEST_F(SpriteTest, ClipsCutPicturesAlongTheirShape) {
    /// Shows its children inside a triangle.
    struct Clipping : Node {
        // The corners go through toScreen so that the clip follows the node. It must be popped
        // after the children, or it would also cut what is drawn later.
        void visit(Renderer& renderer, const Transform& toScreen, float opacity) override {
            renderer.pushClip(
                {toScreen.apply(Point{0, 0}), toScreen.apply(Point{0, 100}), toScreen.apply(Point{100, 0})});
            Node::visit(renderer, toScreen, opacity);
            renderer.popClip();
        }
    };
    auto* clipping = createNode<Clipping>();
    Sprite* block = createBlock(RED, 200, 200);
    clipping->addChild(block);
    scene->addChild(clipping);
    // Inside means x + y < 100: (40, 55) adds up to 95 and is drawn, (60, 60) to 120 and is not.
    // The block reaches (99, 99) as well, so the black there comes from the clip.
    EXPECT_EQ(getColorAt({20, 20}), RED);
    EXPECT_EQ(getColorAt({40, 55}), RED);
    EXPECT_EQ(getColorAt({60, 60}), Color::Black);
    EXPECT_EQ(getColorAt({99, 99}), Color::Black);
}

} // namespace
} // namespace engine
