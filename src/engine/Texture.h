// A picture ready to be drawn.
#pragma once

#include "engine/Geometry.h"
#include "engine/Image.h"
#include "engine/Ref.h"

struct SDL_Renderer;
struct SDL_Texture;

namespace engine {

/// Knows its size from the start, and hands its pixels to the graphics card when it is drawn for the first
/// time; so pictures can be measured without a window.
class Texture : public Ref {
public:
    explicit Texture(RefPtr<Image> image);
    ~Texture() override;

    /// In points: pixels divided by the content scale factor.
    Size getSize() const;
    Size getPixelSize() const { return pixelSize; }
    /// Never given to another texture, as its address may be.
    unsigned getNumber() const { return number; }
    /// Null when the card refuses the picture.
    SDL_Texture* getHandle(SDL_Renderer* renderer);

private:
    friend class View;

    /// Lets go of what belongs to a renderer that is about to end.
    static void forgetRenderer();

    const unsigned number;
    Size pixelSize;
    RefPtr<Image> image;
    SDL_Texture* handle = nullptr;
    unsigned rendererNumber = 0;
};

} // namespace engine
