#include "engine/TexturePage.h"

#include <algorithm>

namespace engine {

namespace {

/// Of a shared page, in pixels; cards that can't do that get what they can.
constexpr int LARGEST_SIDE = 4096;
/// The software renderer gains nothing from few calls, so its pages needn't hold everything.
constexpr int SOFTWARE_SIDE = 2048;
/// Fonts are the largest pictures that share a page: every screen draws them among others.
constexpr int LARGEST_PICTURE = 1024;
/// Scaling mixes a pixel with its neighbour, so every picture repeats its own edge around it.
constexpr int RIM = 1;

/// The page that is being filled. It belongs to the textures on it.
TexturePage* currentPage = nullptr;

/// Counts the renderers.
unsigned currentRenderer = 1;

} // namespace

TexturePage::TexturePage(SDL_Texture* handle, int side)
    : handle(handle), rendererNumber(currentRenderer), side(side) {
    SDL_SetTextureScaleMode(handle, SDL_ScaleModeLinear);
}

TexturePage::~TexturePage() {
    if (currentPage == this)
        currentPage = nullptr;
    if (rendererNumber == currentRenderer)
        SDL_DestroyTexture(handle);
}

void TexturePage::forgetRenderer() {
    ++currentRenderer;
    currentPage = nullptr;
}

SDL_Texture* TexturePage::getHandle() const {
    return rendererNumber == currentRenderer ? handle : nullptr;
}

RefPtr<TexturePage> TexturePage::createShared(SDL_Renderer* renderer) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    int side = info.flags & SDL_RENDERER_SOFTWARE ? SOFTWARE_SIDE : LARGEST_SIDE;
    if (info.max_texture_width > 0)
        side = std::min({side, info.max_texture_width, info.max_texture_height});
    SDL_Texture* handle =
        SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, side, side);
    return handle ? RefPtr<TexturePage>::adopt(new TexturePage(handle, side)) : nullptr;
}

RefPtr<TexturePage> TexturePage::place(SDL_Renderer* renderer, SDL_Surface* picture, Rect& part) {
    SDL_Point corner{};
    const int width = picture->w + 2 * RIM;
    const int height = picture->h + 2 * RIM;
    if (picture->w <= LARGEST_PICTURE && picture->h <= LARGEST_PICTURE) {
        RefPtr<TexturePage> page = currentPage;
        bool hasRoom = page && page->reserve(width, height, corner);
        if (!hasRoom) {
            page = createShared(renderer);
            hasRoom = page && page->reserve(width, height, corner);
        }
        if (hasRoom) {
            currentPage = page.get();
            page->copy(picture, {corner.x + RIM, corner.y + RIM});
            const auto side = static_cast<float>(page->side);
            part = {static_cast<float>(corner.x + RIM) / side, static_cast<float>(corner.y + RIM) / side,
                    static_cast<float>(picture->w) / side, static_cast<float>(picture->h) / side};
            return page;
        }
    }
    part = {0, 0, 1, 1};
    SDL_Texture* handle = SDL_CreateTextureFromSurface(renderer, picture);
    return handle ? RefPtr<TexturePage>::adopt(new TexturePage(handle, 0)) : nullptr;
}

bool TexturePage::reserve(int width, int height, SDL_Point& corner) {
    if (rowWidth + width > side) {
        rowTop += rowHeight;
        rowHeight = 0;
        rowWidth = 0;
    }
    if (width > side || rowTop + height > side)
        return false;
    corner = {rowWidth, rowTop};
    rowWidth += width;
    rowHeight = std::max(rowHeight, height);
    return true;
}

void TexturePage::copy(SDL_Surface* picture, SDL_Point corner) {
    const int width = picture->w;
    const int height = picture->h;
    const auto copyPart = [&](const SDL_Rect& from, int x, int y) {
        const char* pixels = static_cast<const char*>(picture->pixels) +
                             std::ptrdiff_t{from.y} * picture->pitch +
                             std::ptrdiff_t{from.x} * picture->format->BytesPerPixel;
        const SDL_Rect to{corner.x + x, corner.y + y, from.w, from.h};
        SDL_UpdateTexture(handle, &to, pixels, picture->pitch);
    };
    copyPart({0, 0, width, height}, 0, 0);
    copyPart({0, 0, width, 1}, 0, -1);
    copyPart({0, height - 1, width, 1}, 0, height);
    copyPart({0, 0, 1, height}, -1, 0);
    copyPart({width - 1, 0, 1, height}, width, 0);
}

} // namespace engine
