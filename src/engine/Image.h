// A decoded picture in memory.
#pragma once

#include "engine/Ref.h"

#include <memory>
#include <string>
#include <string_view>

struct SDL_Surface;

namespace engine {

/// The format of a file is told by its content (PNG, JPEG).
class Image : public Ref {
public:
    /// Null when the file is missing or can't be decoded.
    static RefPtr<Image> fromFile(const std::string& file);
    static RefPtr<Image> fromBytes(std::string_view bytes);
    /// Takes over the surface.
    static RefPtr<Image> fromSurface(SDL_Surface* surface);

    int getWidth() const;
    int getHeight() const;
    /// From 0 to 255; 0 outside the picture. The first row is the top one.
    int getAlpha(int x, int y) const;
    /// Whether no pixel lets the ground shine through.
    bool isOpaque() const { return opaque; }
    /// Writes the picture without its alpha.
    bool savePng(const std::string& path) const;
    SDL_Surface* getSurface() const { return surface.get(); }

private:
    struct SurfaceDeleter {
        void operator()(SDL_Surface* surface) const;
    };
    Image(SDL_Surface* surface, bool opaque) : surface(surface), opaque(opaque) {}

    std::unique_ptr<SDL_Surface, SurfaceDeleter> surface;
    const bool opaque;
};

} // namespace engine
