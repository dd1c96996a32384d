#include "engine/TexturePage.h"

#include <algorithm>
#include <array>

namespace engine {

namespace {

/// Of a shared page, in pixels; cards that can't do that get what they can. It takes 16 MB however little of
/// it is used.
constexpr int SHARED_SIDE = 2048;
/// Fonts are the largest pictures that share a page: every screen draws them among others. Higher ones would
/// leave much of their row empty.
constexpr SDL_Point LARGEST_PICTURE{1024, 400};
/// Scaling mixes a pixel with its neighbour, so every picture repeats its own edge around it.
constexpr int RIM = 1;
/// The heights of rows are multiples of this, so that a slightly higher picture needs no row of its own.
constexpr int ROW_STEP = 16;

/// The pages that may still take pictures. Each belongs to the textures on it.
std::vector<TexturePage*>& getSharedPages() {
    // Never destroyed: textures in static storage may outlive everything else.
    static auto& pages = *new std::vector<TexturePage*>;
    return pages;
}

/// Counts the renderers.
unsigned currentRenderer = 1;

} // namespace

TexturePage::TexturePage(SDL_Texture* handle, int side)
    : handle(handle), rendererNumber(currentRenderer), side(side) {
    SDL_SetTextureScaleMode(handle, SDL_ScaleModeLinear);
}

TexturePage::~TexturePage() {
    std::erase(getSharedPages(), this);
    if (rendererNumber == currentRenderer)
        SDL_DestroyTexture(handle);
}

void TexturePage::forgetRenderer() {
    ++currentRenderer;
    getSharedPages().clear();
}

SDL_Texture* TexturePage::getHandle() const {
    return rendererNumber == currentRenderer ? handle : nullptr;
}

RefPtr<TexturePage> TexturePage::createShared(SDL_Renderer* renderer) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    int side = SHARED_SIDE;
    if (info.max_texture_width > 0)
        side = std::min({side, info.max_texture_width, info.max_texture_height});
    SDL_Texture* handle =
        SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, side, side);
    if (!handle)
        return nullptr;
    return RefPtr<TexturePage>::adopt(getSharedPages().emplace_back(new TexturePage(handle, side)));
}

RefPtr<TexturePage> TexturePage::place(SDL_Renderer* renderer, SDL_Surface* picture, Rect& part) {
    SDL_Point corner{};
    const int width = picture->w + 2 * RIM;
    const int height = picture->h + 2 * RIM;
    if (picture->w <= LARGEST_PICTURE.x && picture->h <= LARGEST_PICTURE.y) {
        const auto makesRoom = [&](TexturePage* page) {
            return page && page->reserve(width, height, corner);
        };
        const auto found = std::ranges::find_if(getSharedPages(), makesRoom);
        const bool hasRoom = found != getSharedPages().end();
        const RefPtr<TexturePage> page = hasRoom ? RefPtr<TexturePage>(*found) : createShared(renderer);
        if (hasRoom || makesRoom(page.get())) {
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
    SDL_Rect* lowest = nullptr;
    for (SDL_Rect& row : rows) {
        if (row.h >= height && row.w + width <= side && (!lowest || row.h < lowest->h))
            lowest = &row;
    }
    const int top = rows.empty() ? 0 : rows.back().y + rows.back().h;
    const int rowHeight = (height + ROW_STEP - 1) / ROW_STEP * ROW_STEP;
    const bool wastesRoom = !lowest || lowest->h > rowHeight + rowHeight / 2;
    if (wastesRoom && width <= side && top + rowHeight <= side)
        lowest = &rows.emplace_back(SDL_Rect{0, top, 0, rowHeight});
    if (!lowest)
        return false;
    corner = {lowest->w, lowest->y};
    lowest->w += width;
    return true;
}

void TexturePage::copy(SDL_Surface* picture, SDL_Point corner) {
    const auto copyPart = [&](const SDL_Rect& from, int x, int y) {
        const char* pixels = static_cast<const char*>(picture->pixels) +
                             std::ptrdiff_t{from.y} * picture->pitch +
                             std::ptrdiff_t{from.x} * picture->format->BytesPerPixel;
        const SDL_Rect to{corner.x + x, corner.y + y, from.w, from.h};
        SDL_UpdateTexture(handle, &to, pixels, picture->pitch);
    };
    /// Along one axis: which pixels of the picture go where.
    struct Strip {
        int from;
        int length;
        int to;
    };
    const auto getStrips = [](int length) {
        return std::array<Strip, 3>{{{0, RIM, -RIM}, {0, length, 0}, {length - RIM, RIM, length}}};
    };
    for (const Strip& row : getStrips(picture->h)) {
        for (const Strip& column : getStrips(picture->w))
            copyPart({column.from, row.from, column.length, row.length}, column.to, row.to);
    }
}

} // namespace engine
