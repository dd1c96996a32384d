/*
 * Draws one textured quad with SDL's software renderer. A quad whose edges run the same way on the
 * screen and in the texture becomes a single rectangle copy, mirrored if need be; any other is cut
 * into small enough pieces and drawn triangle by triangle. Corners must go round the quad, since
 * corners 0 and 2 are taken as opposite. The copy takes its tint from the first corner, so it
 * expects one colour for the whole quad.
 */
#include "engine/SoftwareDrawing.h"

#include <algorithm>
#include <array>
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
    // The length is the difference of the rounded ends, not a rounded length. From 10.4 to 20.6
    // gives 10 and length 11, and a neighbour that begins at 20.6 starts at 21, right behind it.
    const auto from = static_cast<int>(std::lround(std::min(oneEnd, otherEnd)));
    return {from, static_cast<int>(std::lround(std::max(oneEnd, otherEnd))) - from};
}

/// The ends are shares of the texture's side. However close they are, they show a pixel.
Run getTextureRun(float oneEnd, float otherEnd, int side) {
    const auto pixels = static_cast<float>(side);
    const Run run = getRun(oneEnd * pixels, otherEnd * pixels);
    // If both ends round to the same pixel, the one under their middle is taken. On a side of 64,
    // two ends at 0.5 give pixel 32; two ends at 1 would give 64, which is held at 63.
    return run.length > 0 ? run
                          : Run{std::min(static_cast<int>((oneEnd + otherEnd) / 2 * pixels), side - 1), 1};
}

/// Whether rows of the texture stay rows on the screen, and columns columns.
bool isUnturned(Quad quad) {
    constexpr float SAME_PLACE = 0.01f;
    constexpr float SAME_SHARE = 0.00001f;
    // Each edge must be level in both places or upright in both. A quarter turn fails, because its
    // level edges on the screen are upright in the texture; a half turn passes and is later drawn
    // as two flips.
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

// Compares the directions along the diagonal. If x grows from 0 to 100 while the texture's share
// falls from 0.5 to 0.2, the product is negative and the picture is mirrored. Without any extent
// in the texture the product is 0, which flips nothing.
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
    // Less than half a pixel may round to nothing, and then there is nothing to copy.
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
    // The tint stays with the texture, so without this the next picture drawn from it would be
    // coloured too.
    setTint(texture, {255, 255, 255, SDL_ALPHA_OPAQUE});
}

SDL_Vertex getHalfway(const SDL_Vertex& one, const SDL_Vertex& other) {
    return {{(one.position.x + other.position.x) / 2, (one.position.y + other.position.y) / 2},
            one.color,
            {(one.tex_coord.x + other.tex_coord.x) / 2, (one.tex_coord.y + other.tex_coord.y) / 2}};
}

float getDistance(const SDL_Vertex& one, const SDL_Vertex& other) {
    return std::hypot(one.position.x - other.position.x, one.position.y - other.position.y);
}

/// SDL multiplies a triangle's area with its place in the texture, in 32 bits. A large picture would show
/// parts of its neighbours on the page, so it is drawn in halves.
void drawTurned(SDL_Renderer* target, SDL_Texture* texture, Quad quad) {
    constexpr float LARGEST_AREA = 256 * 256;
    const float firstSide = getDistance(quad[0], quad[1]);
    const float secondSide = getDistance(quad[1], quad[2]);
    // Each cut halves the area, so the recursion ends: 1024 x 512 comes down to 65536 after three
    // cuts, as eight pieces.
    if (firstSide * secondSide > LARGEST_AREA) {
        // Shifts the corners by one if the second side is longer, so that the cut always goes
        // across the long side. A quad of 100 x 1000 becomes two of 100 x 500, not two slivers of
        // 50 x 1000.
        const auto at = [&](std::size_t corner) { return quad[(corner + (firstSide < secondSide)) % 4]; };
        const SDL_Vertex near = getHalfway(at(0), at(1));
        const SDL_Vertex far = getHalfway(at(3), at(2));
        drawTurned(target, texture, std::array{at(0), near, far, at(3)});
        drawTurned(target, texture, std::array{near, at(1), at(2), far});
        return;
    }
    // Each triangle gets a call of its own, because SDL would treat the two together as an upright
    // copy.
    constexpr int TRIANGLES[][3] = {{0, 1, 2}, {0, 2, 3}};
    for (const auto& triangle : TRIANGLES)
        SDL_RenderGeometry(target, texture, quad.data(), static_cast<int>(quad.size()), triangle, 3);
}

} // namespace

bool isSoftware(SDL_Renderer* target) {
    // Starts out as zero, so a failed query counts as not being software.
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(target, &info);
    return (info.flags & SDL_RENDERER_SOFTWARE) != 0;
}

void drawInSoftware(SDL_Renderer* target, SDL_Texture* texture, Quad quad) {
    if (isUnturned(quad)) {
        copy(target, texture, quad[0], quad[2]);
        return;
    }
    drawTurned(target, texture, quad);
}

} // namespace engine
