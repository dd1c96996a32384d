/*
 * Decodes pictures into SDL surfaces and answers questions about their pixels. The ways of loading
 * end in fromSurface(), which brings the surface to ARGB8888 before it looks at the pixels,
 * because the helpers read each one as 32 bits with the alpha on top. A picture that isn't opaque
 * has its transparent edges coloured before the image is built.
 */
#include "engine/Image.h"

#include "engine/Files.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>

namespace engine {

namespace {

constexpr Uint32 COLOR_BITS = 0x00ffffff;
constexpr int ALPHA_SHIFT = 24;

Uint32* getRow(SDL_Surface* surface, int y) {
    // The pitch counts bytes and may exceed four times the width, so the step is made on a char
    // pointer.
    return reinterpret_cast<Uint32*>(static_cast<char*>(surface->pixels) +
                                     std::ptrdiff_t{y} * surface->pitch);
}

bool isEveryPixelOpaque(SDL_Surface* surface) {
    const auto isOpaque = [](Uint32 pixel) { return (pixel >> ALPHA_SHIFT) == SDL_ALPHA_OPAQUE; };
    for (int y = 0; y < surface->h; ++y) {
        const Uint32* row = getRow(surface, y);
        if (!std::all_of(row, row + surface->w, isOpaque))
            return false;
    }
    return true;
}

/// Gives transparent pixels beside visible ones their colour. Scaling mixes neighbours, which would otherwise
/// draw the black of the transparent ones as a dark seam.
void colorTransparentEdges(SDL_Surface* surface) {
    const auto isVisible = [](Uint32 pixel) { return (pixel >> ALPHA_SHIFT) != 0; };
    for (int y = 0; y < surface->h; ++y) {
        Uint32* row = getRow(surface, y);
        // At a border the pixel stands in for its own missing neighbour; being transparent, it is
        // passed over.
        const Uint32* above = getRow(surface, y > 0 ? y - 1 : y);
        const Uint32* below = getRow(surface, y < surface->h - 1 ? y + 1 : y);
        for (int x = 0; x < surface->w; ++x) {
            if (isVisible(row[x]))
                continue;
            const int left = x > 0 ? x - 1 : x;
            const int right = x < surface->w - 1 ? x + 1 : x;
            for (const Uint32 neighbour : {row[left], row[right], above[x], below[x]}) {
                if (isVisible(neighbour)) {
                    // The alpha stays 0, so the pixel remains invisible and doesn't count as a
                    // visible neighbour later: colour spreads by one pixel only. With 0xffff0000
                    // to its left it becomes 0x00ff0000.
                    row[x] = neighbour & COLOR_BITS;
                    break;
                }
            }
        }
    }
}

} // namespace

void Image::SurfaceDeleter::operator()(SDL_Surface* surface) const {
    SDL_FreeSurface(surface);
}

RefPtr<Image> Image::fromFile(const std::string& file) {
    const auto bytes = Files::read(file);
    return bytes ? fromBytes(*bytes) : nullptr;
}

RefPtr<Image> Image::fromBytes(std::string_view bytes) {
    // The stream reads the caller's bytes without a copy, which is enough because decoding ends
    // before this returns. The 1 below closes the stream, also on failure.
    SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    return stream ? fromSurface(IMG_Load_RW(stream, 1)) : nullptr;
}

RefPtr<Image> Image::fromSurface(SDL_Surface* surface) {
    if (!surface)
        return nullptr;
    if (surface->format->format != SDL_PIXELFORMAT_ARGB8888) {
        SDL_Surface* converted = SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_ARGB8888, 0);
        // The surface was handed over, so it is freed even when the conversion has failed.
        SDL_FreeSurface(surface);
        surface = converted;
        if (!surface)
            return nullptr;
    }
    const bool opaque = isEveryPixelOpaque(surface);
    if (!opaque)
        colorTransparentEdges(surface);
    return RefPtr<Image>::adopt(new Image(surface, opaque));
}

int Image::getWidth() const {
    return surface->w;
}

int Image::getHeight() const {
    return surface->h;
}

int Image::getAlpha(int x, int y) const {
    if (x < 0 || y < 0 || x >= surface->w || y >= surface->h)
        return 0;
    return static_cast<int>(getRow(surface.get(), y)[x] >> ALPHA_SHIFT);
}

bool Image::savePng(const std::string& path) const {
    SDL_Surface* colors = SDL_ConvertSurfaceFormat(surface.get(), SDL_PIXELFORMAT_RGB24, 0);
    const bool saved = colors && IMG_SavePNG(colors, path.c_str()) == 0;
    SDL_FreeSurface(colors);
    return saved;
}

} // namespace engine
