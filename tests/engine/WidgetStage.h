// A stage on which widgets are touched, with named pictures and a small font for them.
#pragma once

#include "engine/StageTest.h"
#include "TemporaryDirectory.h"

#include <string>

namespace engine {

class WidgetStage : public StageTest {
protected:
    /// Makes a picture of one colour that widgets find by its name.
    static std::string addPicture(const std::string& name, Color color, int width, int height) {
        SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888);
        SDL_FillRect(surface, nullptr, SDL_MapRGBA(surface->format, color.red, color.green, color.blue, 255));
        TextureCache::get().add(Image::fromSurface(surface), name);
        return name;
    }

    /// A font whose letters a to z and ą take 10 points, blanks 4, and whose icon ^ is wider than the 6
    /// points it takes. Lines are 20 high. All pictures are plain blocks, the letters' standing 5 below the
    /// top.
    std::string addFont() {
        std::string description = "info face=\"test\" size=20\n"
                                  "common lineHeight=20 base=15 scaleW=32 scaleH=32 pages=1\n"
                                  "page id=0 file=\"letters.png\"\n"
                                  "char id=32 x=0 y=0 width=0 height=0 xoffset=0 yoffset=0 xadvance=4\n"
                                  "char id=94 x=0 y=0 width=14 height=14 xoffset=0 yoffset=0 xadvance=6\n";
        for (int code = 'a'; code <= 'z'; ++code)
            description += describeLetter(code);
        description += describeLetter(0x105);
        addPicture(files / "letters.png", Color::White, 32, 32);
        return files.write("letters.fnt", description);
    }

    void drag(Point from, Point to, int steps = 4) {
        input.touchBegan(0, from);
        for (int step = 1; step <= steps; ++step)
            input.touchMoved(0, from + (to - from) * (static_cast<float>(step) / static_cast<float>(steps)));
        input.touchEnded(0, to);
    }
    void tap(Point place) {
        input.touchBegan(0, place);
        input.touchEnded(0, place);
    }

    TemporaryDirectory files;
    InputDispatcher& input = director.getInput();

private:
    static std::string describeLetter(int code) {
        return "char id=" + std::to_string(code) +
               " x=0 y=0 width=8 height=10 xoffset=1 yoffset=5 xadvance=10\n";
    }
};

} // namespace engine
