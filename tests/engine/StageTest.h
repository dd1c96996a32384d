// A stage for tests of the 2D layer: a picture in memory, an empty running scene, and small pictures to put
// on it.
#pragma once

#include "engine/Director.h"
#include "engine/Image.h"
#include "engine/Sprite.h"
#include "engine/TextureCache.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <functional>
#include <string>

namespace engine {

inline const Color RED{255, 0, 0};
inline const Color GREEN{0, 255, 0};
inline const Color BLUE{0, 0, 255};

/// The surface is as large as the design, so a point is a pixel.
class StageTest : public testing::Test {
protected:
    static constexpr Size DESIGN{852, 537};
    static constexpr float FRAME = 1.0f / 60;

    void SetUp() override {
        ASSERT_TRUE(startWithoutWindow(DESIGN));
        director.setDesignResolution(DESIGN, ResolutionPolicy::ShowAll);
        scene = Scene::create();
        director.runWithScene(scene);
    }
    void TearDown() override { director.reset(); }

    /// Lets time pass in frames of the given length.
    void pass(float seconds, float frame = FRAME) {
        for (int frames = static_cast<int>(std::lround(seconds / frame)); frames > 0; --frames)
            director.step(frame);
    }

    /// A picture of the given pixels, each named by a function of its column and row from the upper left.
    static Texture* paint(int width, int height, const std::function<Color(int, int)>& colorOf) {
        SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888);
        for (int y = 0; y < height; ++y) {
            for (int x = 0; x < width; ++x) {
                const Color color = colorOf(x, y);
                const SDL_Rect pixel{x, y, 1, 1};
                SDL_FillRect(surface, &pixel,
                             SDL_MapRGBA(surface->format, color.red, color.green, color.blue, 255));
            }
        }
        static int paintings = 0;
        return TextureCache::get().add(Image::fromSurface(surface),
                                       "painting " + std::to_string(++paintings));
    }
    static Sprite* createBlock(Color color, int width, int height) {
        return Sprite::createWithTexture(paint(width, height, [color](int, int) { return color; }));
    }

    /// What the player sees at a place of the world, or at the edge of the surface next to it.
    Color getColorAt(Point place) {
        director.drawScene();
        const View& view = *director.getView();
        const Size surface = view.getSurfaceSize();
        const Point pixel = director.getWorldToScreen().apply(place);
        const SDL_Rect rect{static_cast<int>(std::clamp(pixel.x, 0.0f, surface.width - 1)),
                            static_cast<int>(std::clamp(pixel.y, 0.0f, surface.height - 1)), 1, 1};
        Uint32 value = 0;
        EXPECT_EQ(SDL_RenderReadPixels(view.getRenderer(), &rect, SDL_PIXELFORMAT_ARGB8888, &value, 4), 0);
        return {static_cast<std::uint8_t>(value >> 16), static_cast<std::uint8_t>(value >> 8),
                static_cast<std::uint8_t>(value)};
    }

    Director& director = Director::get();
    Scene* scene = nullptr;
};

inline void PrintTo(const Color& color, std::ostream* stream) {
    *stream << "(" << +color.red << ", " << +color.green << ", " << +color.blue << ")";
}
inline void PrintTo(const Point& point, std::ostream* stream) {
    *stream << "(" << point.x << ", " << point.y << ")";
}

/// Equal up to a thousandth of a point.
inline void expectNear(Point actual, Point expected) {
    EXPECT_NEAR(actual.x, expected.x, 1e-3) << "x";
    EXPECT_NEAR(actual.y, expected.y, 1e-3) << "y";
}

} // namespace engine
