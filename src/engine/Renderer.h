// Collects the textured triangles of a frame and draws them in few calls.
#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "engine/Texture.h"

#include <SDL.h>

#include <optional>
#include <span>
#include <vector>

namespace engine {

enum class BlendMode {
    /// Mixes by the picture's alpha.
    Alpha,
    /// Adds the whole picture over what its alpha leaves of the ground.
    Premultiplied
};

/// Nodes hand in their pictures in the order of the walk. `present` sorts them by their global order, which
/// leaves equal ones as they came, and gives neighbours with the same texture to SDL together.
class Renderer {
public:
    /// Starts a frame for this renderer and its picture of `surfaceSize` pixels.
    void begin(SDL_Renderer* target, Size surfaceSize);
    /// Draws everything collected since `begin`.
    void flush();

    /// A picture in the box `box` of a node's space; `source` is the part of the texture, in shares of its
    /// size from the upper left corner. Swapped edges mirror it.
    void drawQuad(Texture* texture, const Rect& source, const Transform& toScreen, const Rect& box,
                  Color color, float opacity, BlendMode blendMode = BlendMode::Alpha);
    /// Triangles in pixels of the screen.
    void drawTriangles(Texture* texture, std::span<const SDL_Vertex> corners,
                       BlendMode blendMode = BlendMode::Alpha);

    // Clipping, in pixels of the screen; inner clips narrow the outer ones.
    void pushClip(const Rect& rect);
    /// Clips to a convex shape of any form, whose corners go round it in either direction.
    void pushClip(std::vector<Point> shape);
    void popClip();

    float getGlobalOrder() const { return globalOrder; }
    void setGlobalOrder(float value) { globalOrder = value; }

    /// How many calls to SDL and how many triangles the last frame took.
    int getBatchCount() const { return batchCount; }
    int getTriangleCount() const { return triangleCount; }

private:
    struct Command {
        Texture* texture;
        BlendMode blendMode;
        int clip;
        float globalOrder;
        int firstVertex;
        int vertexCount;
    };
    struct Clip {
        Rect rect;
        std::vector<Point> shape;
        int outer;
    };

    Command& prepare(Texture* texture, BlendMode blendMode);
    void addClipped(Command& command, std::span<const SDL_Vertex> triangle);
    void submit(const Command& command, std::span<const SDL_Vertex> vertices);

    SDL_Renderer* target = nullptr;
    Size surfaceSize;
    std::vector<SDL_Vertex> vertices;
    std::vector<SDL_Vertex> sortedVertices;
    std::vector<Command> commands;
    // A texture may lose its last sprite between the walk and the drawing.
    std::vector<RefPtr<Texture>> textures;
    std::vector<Clip> clips;
    int currentClip = -1;
    float globalOrder = 0;
    bool ordered = false;
    int batchCount = 0;
    int triangleCount = 0;
};

} // namespace engine
