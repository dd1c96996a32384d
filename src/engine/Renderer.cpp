/*
 * Collects the quads of a frame and hands them to SDL in batches. A frame runs from `begin`
 * through the drawing calls, with clips pushed and popped around them, to `flush`. Quads are cut
 * to the active clips on their way into one vertex list, and each batch marks a run of it with the
 * same picture, blend mode and global order. `flush` sorts the batches, joins neighbours on the
 * same SDL texture and draws them. All of this relies on vertices coming in groups of four.
 */
#include "engine/Renderer.h"

#include "engine/SoftwareDrawing.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <string_view>

namespace engine {

namespace {

constexpr std::size_t CORNERS = 4;
/// In pixels. A smaller picture gains less from not being blended than a call of its own costs.
constexpr float LEAST_UNBLENDED_AREA = 256 * 256;

/// Not every renderer can mix this way; those that can't take the nearest they know.
void setBlendMode(SDL_Texture* texture, BlendMode blendMode) {
    // Meant for colours already multiplied by their alpha: the source is added whole, and the
    // target fades by what that alpha leaves. If the renderer refuses the mode, the call below
    // returns non-zero and plain alpha blending steps in.
    static const SDL_BlendMode premultiplied = SDL_ComposeCustomBlendMode(
        SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
        SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
    if (blendMode == BlendMode::Opaque)
        SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_NONE);
    else if (blendMode == BlendMode::Alpha || SDL_SetTextureBlendMode(texture, premultiplied) != 0)
        SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
}

/// How far a point lies on the left of the line from `from` to `to`.
float getSide(Point from, Point to, const SDL_FPoint& point) {
    // A cross product: 0 on the line, and growing with the distance from it, so `cut` can use the
    // ratio of two results.
    return (to.x - from.x) * (point.y - from.y) - (to.y - from.y) * (point.x - from.x);
}

SDL_Vertex mix(const SDL_Vertex& from, const SDL_Vertex& to, float share) {
    // The corners of one quad share a single tint, so the colour needs no mixing.
    return {
        {std::lerp(from.position.x, to.position.x, share), std::lerp(from.position.y, to.position.y, share)},
        from.color,
        {std::lerp(from.tex_coord.x, to.tex_coord.x, share),
         std::lerp(from.tex_coord.y, to.tex_coord.y, share)}};
}

/// Twice the area, negative when the corners go round the other way.
float getArea(const std::vector<Point>& shape) {
    float area = 0;
    for (std::size_t i = 0; i < shape.size(); ++i) {
        const Point next = shape[(i + 1) % shape.size()];
        area += shape[i].x * next.y - next.x * shape[i].y;
    }
    return area;
}

/// Cuts off what lies outside the line from `from` to `to`.
void cut(std::vector<SDL_Vertex>& corners, Point from, Point to) {
    std::vector<SDL_Vertex> kept;
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const SDL_Vertex& current = corners[i];
        const SDL_Vertex& next = corners[(i + 1) % corners.size()];
        const float side = getSide(from, to, current.position);
        const float nextSide = getSide(from, to, next.position);
        if (side >= 0)
            kept.push_back(current);
        // An edge that crosses the line gets a new corner there: sides of 3 and -1 give a share of
        // 3 / 4. A corner exactly on the line was kept above, and the strict comparisons stop it
        // from being added twice.
        if ((side > 0 && nextSide < 0) || (side < 0 && nextSide > 0))
            kept.push_back(mix(current, next, side / (side - nextSide)));
    }
    corners.swap(kept);
}

} // namespace

void Renderer::begin() {
    vertices.clear();
    batches.clear();
    clips.clear();
    globalOrder = 0;
}

void Renderer::drawQuad(Texture* texture, const Rect& source, const Transform& toScreen, const Rect& box,
                        Color color, float opacity, BlendMode blendMode) {
    if (!texture)
        return;
    const SDL_Color tint{color.red, color.green, color.blue,
                         static_cast<Uint8>(std::lround(std::clamp(opacity, 0.0f, 1.0f) * 255))};
    // The box counts upwards, the texture downwards.
    const Point lowerLeft = toScreen.apply(Point{box.x, box.y});
    // The edges take just the linear part of the transform; its shift is already in `lowerLeft`.
    const Point along{toScreen.a * box.width, toScreen.b * box.width};
    const Point up{toScreen.c * box.height, toScreen.d * box.height};
    const SDL_FPoint corners[CORNERS] = {{lowerLeft.x + up.x, lowerLeft.y + up.y},
                                         {lowerLeft.x + up.x + along.x, lowerLeft.y + up.y + along.y},
                                         {lowerLeft.x + along.x, lowerLeft.y + along.y},
                                         {lowerLeft.x, lowerLeft.y}};
    const SDL_Vertex quad[CORNERS] = {{corners[0], tint, {source.x, source.y}},
                                      {corners[1], tint, {source.getMaxX(), source.y}},
                                      {corners[2], tint, {source.getMaxX(), source.getMaxY()}},
                                      {corners[3], tint, {source.x, source.getMaxY()}}};
    // The cross product of the edges is the area on the screen, even when rotated, and before
    // clipping. An opaque picture of 300 by 300 pixels covers 90000 and goes unblended; one of 200
    // by 200 covers 40000, below the limit of 65536, and keeps its mode.
    if (texture->isOpaque() && tint.a == SDL_ALPHA_OPAQUE &&
        std::abs(along.x * up.y - along.y * up.x) >= LEAST_UNBLENDED_AREA)
        blendMode = BlendMode::Opaque;
    if (clips.empty())
        addVertices(texture, blendMode, quad);
    else
        addClipped(texture, blendMode, quad);
}

void Renderer::addVertices(Texture* texture, BlendMode blendMode, std::span<const SDL_Vertex> corners) {
    // Only the newest batch may grow, which keeps the quads in drawing order.
    if (batches.empty() || batches.back().texture != texture || batches.back().blendMode != blendMode ||
        batches.back().globalOrder != globalOrder)
        batches.push_back({texture, blendMode, globalOrder, vertices.size(), 0});
    vertices.insert(vertices.end(), corners.begin(), corners.end());
    batches.back().vertexCount += corners.size();
}

void Renderer::addClipped(Texture* texture, BlendMode blendMode, std::span<const SDL_Vertex> corners) {
    std::vector<SDL_Vertex> rest(corners.begin(), corners.end());
    // Each clip cuts what the earlier ones left, so nested clips yield their intersection. Shapes
    // must be convex, because an edge cuts along its whole line.
    for (const std::vector<Point>& shape : clips) {
        for (std::size_t i = 0; i < shape.size() && !rest.empty(); ++i)
            cut(rest, shape[i], shape[(i + 1) % shape.size()]);
    }
    // Five corners become the quads 0, 1, 2, 3 and 0, 3, 4, 4; fewer than three leave nothing to
    // draw.
    for (std::size_t i = 1; i + 1 < rest.size(); i += 2) {
        // An odd triangle at the end becomes a quad with two corners in one place.
        const SDL_Vertex quad[CORNERS] = {rest[0], rest[i], rest[i + 1],
                                          rest[std::min(i + 2, rest.size() - 1)]};
        addVertices(texture, blendMode, quad);
    }
}

void Renderer::pushClip(std::vector<Point> shape) {
    // `cut` keeps the left side of each edge, so the corners have to go round in the direction
    // that puts the inside there.
    if (getArea(shape) < 0)
        std::reverse(shape.begin(), shape.end());
    clips.push_back(std::move(shape));
}

void Renderer::pushClip(const Transform& toScreen, const Rect& box) {
    const auto corners = toScreen.corners(box);
    pushClip({corners.begin(), corners.end()});
}

void Renderer::popClip() {
    // Needs an earlier `pushClip` that is still open, as popping from an empty list is undefined.
    clips.pop_back();
}

void Renderer::sortBatches() {
    const auto isBefore = [](const Batch& left, const Batch& right) {
        return left.globalOrder < right.globalOrder;
    };
    if (std::is_sorted(batches.begin(), batches.end(), isBefore))
        return;
    // Stable, so batches of equal order stay as they were drawn. The vertices must follow, because
    // `joinBatches` merges by adding counts and needs neighbours to lie back to back.
    std::stable_sort(batches.begin(), batches.end(), isBefore);
    std::vector<SDL_Vertex> sorted;
    sorted.reserve(vertices.size());
    for (Batch& batch : batches) {
        const auto first = vertices.begin() + static_cast<std::ptrdiff_t>(batch.firstVertex);
        batch.firstVertex = sorted.size();
        sorted.insert(sorted.end(), first, first + static_cast<std::ptrdiff_t>(batch.vertexCount));
    }
    vertices.swap(sorted);
}

std::size_t Renderer::getFingerprint() const {
    // Has to be taken before `flush`, which rewrites texture coordinates and empties the batches.
    const std::hash<std::string_view> hash;
    std::size_t fingerprint =
        hash({reinterpret_cast<const char*>(vertices.data()), vertices.size() * sizeof(SDL_Vertex)});
    for (const Batch& batch : batches) {
        for (const std::size_t part : {std::size_t{batch.texture->getNumber()},
                                       static_cast<std::size_t>(batch.blendMode), batch.vertexCount})
            fingerprint = fingerprint * 31 + part;
    }
    return fingerprint;
}

void Renderer::joinBatches(SDL_Renderer* target) {
    auto last = batches.begin();
    for (auto batch = batches.begin(); batch != batches.end(); ++batch) {
        SDL_Texture* handle = batch->texture->getHandle(target);
        const Rect& part = batch->texture->getPart();
        for (std::size_t i = batch->firstVertex; i < batch->firstVertex + batch->vertexCount; ++i) {
            // Turns a share of the picture into a place in its SDL texture: with a part that
            // starts at 0.5 and is 0.25 wide, 1 becomes 0.75. A second pass over the same vertices
            // would map them twice.
            SDL_FPoint& place = vertices[i].tex_coord;
            place = {part.x + place.x * part.width, part.y + place.y * part.height};
        }
        if (batch == last)
            continue;
        // Different pictures can have the same handle and then go out in one call. The global
        // order no longer matters here, since sorting has already applied it.
        if (last->blendMode == batch->blendMode && last->texture->getHandle(target) == handle)
            last->vertexCount += batch->vertexCount;
        else if (++last != batch)
            *last = std::move(*batch);
    }
    if (last != batches.end())
        batches.erase(last + 1, batches.end());
}

void Renderer::drawBatch(SDL_Renderer* target, const Batch& batch) {
    SDL_Texture* texture = batch.texture->getHandle(target);
    if (!texture)
        return;
    setBlendMode(texture, batch.blendMode);
    const auto corners = std::span(vertices).subspan(batch.firstVertex, batch.vertexCount);
    if (isSoftware(target)) {
        for (std::size_t first = 0; first < corners.size(); first += CORNERS)
            drawInSoftware(target, texture, corners.subspan(first).first<CORNERS>());
    } else {
        drawOnCard(target, texture, corners);
    }
    ++batchCount;
}

void Renderer::drawOnCard(SDL_Renderer* target, SDL_Texture* texture, std::span<const SDL_Vertex> corners) {
    const std::size_t quads = corners.size() / CORNERS;
    // The two triangles of every quad use its corners in the same way, so the list only ever grows.
    for (std::size_t quad = indices.size() / 6; quad < quads; ++quad) {
        // Quad 1 starts at corner 4 and gets the triangles 4, 5, 6 and 4, 6, 7.
        const int first = static_cast<int>(quad * CORNERS);
        indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
    }
    // The index count comes from this batch, since the list may be longer after a bigger one.
    SDL_RenderGeometry(target, texture, corners.data(), static_cast<int>(corners.size()), indices.data(),
                       static_cast<int>(quads * 6));
}

void Renderer::flush(SDL_Renderer* target) {
    sortBatches();
    batchCount = 0;
    joinBatches(target);
    for (const Batch& batch : batches)
        drawBatch(target, batch);
    // Pictures that were removed during the frame are not kept beyond it.
    batches.clear();
}

} // namespace engine
