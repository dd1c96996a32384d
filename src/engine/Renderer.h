// Collects the textured triangles of a frame and draws them in few calls.
#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "engine/Texture.h"

#include <SDL.h>

#include <span>
#include <vector>

namespace engine {

/// How a picture is laid over those below it.
enum class BlendMode {
    /// Mixes by the picture's alpha.
    Alpha,
    /// Adds the whole picture over what its alpha leaves of the ground.
    Premultiplied,
    /// Covers the ground. The renderer chooses it by itself where that gives the same picture for less.
    Opaque
};

/// Nodes hand in their pictures in the order of the walk. `flush` sorts them by their global order, which
/// leaves equal ones as they came, and gives neighbours with the same texture to SDL together.
class Renderer {
public:
    void begin();
    /// Sorts and draws everything collected since `begin`.
    void flush(SDL_Renderer* target);
    /// Brings what was collected into the order of drawing; `flush` does it by itself.
    void sortBatches();
    /// Stands for everything that was collected and put in order: the same number, the same picture.
    std::size_t getFingerprint() const;

    /// A picture in the box `box` of a node's space; `source` is the part of the texture, in shares of its
    /// size from the upper left corner. Negative widths and heights of `source` mirror it.
    void drawQuad(Texture* texture, const Rect& source, const Transform& toScreen, const Rect& box,
                  Color color, float opacity, BlendMode blendMode = BlendMode::Alpha);

    /// From here to `popClip` only what lies inside a convex shape is drawn. Its corners are pixels of the
    /// screen and go round it in either direction. Inner clips narrow the outer ones.
    void pushClip(std::vector<Point> shape);
    /// The same for a box of a node's space.
    void pushClip(const Transform& toScreen, const Rect& box);
    void popClip();

    /// The order that the next pictures are drawn with.
    float getGlobalOrder() const { return globalOrder; }
    void setGlobalOrder(float value) { globalOrder = value; }

    /// How many calls to SDL the last frame took.
    int getBatchCount() const { return batchCount; }
    /// The corners of all pictures of the frame, four for each.
    const std::vector<SDL_Vertex>& getVertices() const { return vertices; }

private:
    /// Neighbouring quads that can be drawn together. A quad is four corners.
    struct Batch {
        RefPtr<Texture> texture;
        BlendMode blendMode;
        float globalOrder;
        std::size_t firstVertex;
        std::size_t vertexCount;
    };

    void addVertices(Texture* texture, BlendMode blendMode, std::span<const SDL_Vertex> corners);
    /// Adds the part of a convex shape that all clips leave, cut into quads.
    void addClipped(Texture* texture, BlendMode blendMode, std::span<const SDL_Vertex> corners);
    /// Turns to the textures that the card has, and draws neighbours that share one together.
    void joinBatches(SDL_Renderer* target);
    void drawBatch(SDL_Renderer* target, const Batch& batch);
    void drawOnCard(SDL_Renderer* target, SDL_Texture* texture, std::span<const SDL_Vertex> corners);

    std::vector<SDL_Vertex> vertices;
    std::vector<Batch> batches;
    std::vector<int> indices;
    std::vector<std::vector<Point>> clips;
    float globalOrder = 0;
    int batchCount = 0;
};

} // namespace engine
