/*
 * Checks when the renderer draws, how it blends and where it puts textures. Some tests read pixels
 * back, others ask SDL for the state of the textures after drawing. The fixture adds a probe that
 * tells a drawn frame from a skipped one.
 */
#include "engine/StageTest.h"

namespace engine {
namespace {

class RendererTest : public StageTest {
protected:
    /// Whether the next frame draws over what is on the surface.
    bool isNextFrameDrawn() {
        SDL_Renderer* target = director.getView()->getRenderer();
        // The mark is painted straight onto the target, behind the director's back. A frame that
        // draws clears it away; a skipped one leaves it to be read back. The scene must not show
        // this same colour in the corner. Each call runs a frame, so it also uses up a pending
        // change.
        const Uint32 mark = 0xff123456;
        const SDL_Rect corner{0, 0, 1, 1};
        SDL_SetRenderDrawColor(target, 0x12, 0x34, 0x56, 0xff);
        SDL_RenderFillRect(target, &corner);
        director.step(FRAME);
        Uint32 color = 0;
        SDL_RenderReadPixels(target, &corner, SDL_PIXELFORMAT_ARGB8888, &color, 4);
        return color != mark;
    }
};

TEST_F(RendererTest, OnlyChangedPicturesAreDrawn) {
    Sprite* block = createBlock(RED, 40, 40);
    block->setPosition(100, 100);
    scene->addChild(block);
    EXPECT_TRUE(isNextFrameDrawn());
    EXPECT_FALSE(isNextFrameDrawn());

    // The changes build on one another and run in this order. After each, one frame has to be
    // drawn and the one after it skipped, so a change may not leave the scene marked as changed
    // for good.
    const std::function<void()> changes[] = {
        [&] { block->setPosition(101, 100); },
        [&] { block->setOpacity(100); },
        // Of the same size, and perhaps at the same address once the old one has gone.
        [&] { block->setTexture(paint(40, 40, [](int, int) { return GREEN; })); },
        [&] { block->setBlendMode(BlendMode::Premultiplied); },
        [&] { block->setVisible(false); },
        [&] { director.drawScene(); },
        [&] { director.redraw(); },
    };
    for (const auto& change : changes) {
        change();
        // The difference of the addresses is the index in the array; it works only because the
        // loop takes its elements by reference.
        EXPECT_TRUE(isNextFrameDrawn()) << "change " << &change - changes;
        EXPECT_FALSE(isNextFrameDrawn());
    }
}

TEST_F(RendererTest, ATurnedPictureAsLargeAsTheScreenKeepsItsColours) {
    Sprite* band =
        Sprite::createWithTexture(paint(2000, 8, [](int x, int) { return x < 1000 ? RED : GREEN; }));
    band->setPosition(426, 268);
    // The band becomes 540 x 856 and, once turned, 856 wide and 540 high. Turning clockwise brings
    // its red left half to the top.
    band->setScale(0.27f, 107);
    band->setRotation(90);
    scene->addChild(band);
    for (const float x : {10.0f, 400.0f, 840.0f}) {
        EXPECT_EQ(getColorAt({x, 500}), RED) << x;
        EXPECT_EQ(getColorAt({x, 30}), GREEN) << x;
    }
}

TEST_F(RendererTest, LargePicturesAreBlendedOnlyWhereTheGroundShinesThrough) {
    Sprite* cover = createBlock(RED, 400, 300);
    scene->addChild(cover);
    const auto isBlended = [&] {
        // The mode is set while drawing, so the scene has to be drawn before SDL is asked.
        director.drawScene();
        SDL_BlendMode mode{};
        SDL_GetTextureBlendMode(cover->getTexture()->getHandle(director.getView()->getRenderer()), &mode);
        return mode != SDL_BLENDMODE_NONE;
    };
    EXPECT_FALSE(isBlended());
    cover->setOpacity(254);
    EXPECT_TRUE(isBlended());

    SDL_Surface* holed = SDL_CreateRGBSurfaceWithFormat(0, 400, 300, 32, SDL_PIXELFORMAT_ARGB8888);
    const SDL_Rect lastPixel{399, 299, 1, 1};
    SDL_FillRect(holed, nullptr, 0xffff0000);
    // One pixel with an alpha of 254, the very last, must be enough to call for blending.
    SDL_FillRect(holed, &lastPixel, 0xfeff0000);
    cover->setTexture(TextureCache::get().add(Image::fromSurface(holed), "holed"));
    // Full opacity comes back first, so that only the pixel can be the reason for blending.
    cover->setOpacity(255);
    EXPECT_TRUE(isBlended());
}

TEST_F(RendererTest, PicturesOfMixedHeightsFillASharedPageWithoutCoveringEachOther) {
    SDL_Renderer* target = director.getView()->getRenderer();
    // Together they take two thirds of a page.
    std::vector<Texture*> textures;
    for (int i = 0; i < 60; ++i) {
        // Twenty pictures are 400 high and the others from 31 to 89, so tall and low ones take
        // turns. All heights add up to 10400, or 2.6 million pixels at a width of 250.
        const int height = i % 3 == 0 ? 400 : 30 + i;
        SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, 250, height, 32, SDL_PIXELFORMAT_ARGB8888);
        Texture* texture = TextureCache::get().add(Image::fromSurface(surface), std::to_string(i));
        SDL_Texture* page = texture->getHandle(target);
        // Each new picture is compared with all the earlier ones: same page, no shared area.
        for (Texture* earlier : textures) {
            ASSERT_EQ(earlier->getHandle(target), page) << i;
            ASSERT_FALSE(earlier->getPart().intersects(texture->getPart())) << i;
        }
        textures.push_back(texture);
    }
}

} // namespace
} // namespace engine
