#include "engine/SoftwareDrawing.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

using Quad = std::span<const SDL_Vertex, 4>;

/// Whole pixels along one axis.
struct Run {
    int from;
    int length;
};

/// Both ends are rounded, so that neighbours meet.
Run getRun(float oneEnd, float otherEnd) {
    const auto from = static_cast<int>(std::lround(std::min(oneEnd, otherEnd)));
    return {from, static_cast<int>(std::lround(std::max(oneEnd, otherEnd))) - from};
}

/// The ends are shares of the texture's side. However close they are, they show a pixel.
Run getTextureRun(float oneEnd, float otherEnd, int side) {
    const auto pixels = static_cast<float>(side);
    const Run run = getRun(oneEnd * pixels, otherEnd * pixels);
    return run.length > 0 ? run
                          : Run{std::min(static_cast<int>((oneEnd + otherEnd) / 2 * pixels), side - 1), 1};
}

/// Whether rows of the texture stay rows on the screen, and columns columns.
bool isUnturned(Quad quad) {
    constexpr float SAME_PLACE = 0.01f;
    constexpr float SAME_SHARE = 0.00001f;
    for (std::size_t i = 0; i < quad.size(); ++i) {
        const SDL_Vertex& from = quad[i];
        const SDL_Vertex& to = quad[(i + 1) % quad.size()];
        const bool isRow = std::abs(from.position.y - to.position.y) < SAME_PLACE &&
                           std::abs(from.tex_coord.y - to.tex_coord.y) < SAME_SHARE;
        const bool isColumn = std::abs(from.position.x - to.position.x) < SAME_PLACE &&
                              std::abs(from.tex_coord.x - to.tex_coord.x) < SAME_SHARE;
        if (!isRow && !isColumn)
            return false;
    }
    return true;
}

SDL_RendererFlip getFlip(const SDL_Vertex& corner, const SDL_Vertex& opposite) {
    const bool flipsX =
        (opposite.position.x - corner.position.x) * (opposite.tex_coord.x - corner.tex_coord.x) < 0;
    const bool flipsY =
        (opposite.position.y - corner.position.y) * (opposite.tex_coord.y - corner.tex_coord.y) < 0;
    return static_cast<SDL_RendererFlip>((flipsX ? SDL_FLIP_HORIZONTAL : 0) |
                                         (flipsY ? SDL_FLIP_VERTICAL : 0));
}

void setTint(SDL_Texture* texture, SDL_Color tint) {
    SDL_SetTextureColorMod(texture, tint.r, tint.g, tint.b);
    SDL_SetTextureAlphaMod(texture, tint.a);
}

void copy(SDL_Renderer* target, SDL_Texture* texture, const SDL_Vertex& corner, const SDL_Vertex& opposite) {
    const Run columns = getRun(corner.position.x, opposite.position.x);
    const Run rows = getRun(corner.position.y, opposite.position.y);
    if (columns.length == 0 || rows.length == 0)
        return;
    int width = 0;
    int height = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
    const Run sourceColumns = getTextureRun(corner.tex_coord.x, opposite.tex_coord.x, width);
    const Run sourceRows = getTextureRun(corner.tex_coord.y, opposite.tex_coord.y, height);
    const SDL_Rect source{sourceColumns.from, sourceRows.from, sourceColumns.length, sourceRows.length};
    const SDL_Rect place{columns.from, rows.from, columns.length, rows.length};
    setTint(texture, corner.color);
    SDL_RenderCopyEx(target, texture, &source, &place, 0, nullptr, getFlip(corner, opposite));
    setTint(texture, {255, 255, 255, SDL_ALPHA_OPAQUE});
}

} // namespace

bool isSoftware(SDL_Renderer* target) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(target, &info);
    return (info.flags & SDL_RENDERER_SOFTWARE) != 0;
}

void drawInSoftware(SDL_Renderer* target, SDL_Texture* texture, Quad quad) {
    if (isUnturned(quad)) {
        copy(target, texture, quad[0], quad[2]);
        return;
    }
    constexpr int TRIANGLES[][3] = {{0, 1, 2}, {0, 2, 3}};
    for (const auto& triangle : TRIANGLES)
        SDL_RenderGeometry(target, texture, quad.data(), static_cast<int>(quad.size()), triangle, 3);
}

} // namespace engine
