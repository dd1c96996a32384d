#include "engine/StageTest.h"

namespace engine {
namespace {

class RendererTest : public StageTest {
protected:
    /// Whether the next frame draws over what is on the surface.
    bool isNextFrameDrawn() {
        SDL_Renderer* target = director.getView()->getRenderer();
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
        EXPECT_TRUE(isNextFrameDrawn()) << "change " << &change - changes;
        EXPECT_FALSE(isNextFrameDrawn());
    }
}

} // namespace
} // namespace engine
