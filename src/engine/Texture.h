// A picture ready to be drawn.
#pragma once

#include "engine/Geometry.h"
#include "engine/Image.h"
#include "engine/Ref.h"
#include "engine/TexturePage.h"

namespace engine {

/// Knows its size from the start, and hands its pixels to the graphics card when its handle is first asked
/// for; so pictures can be measured without a window.
class Texture : public Ref {
public:
    explicit Texture(RefPtr<Image> image);

    /// In points: pixels divided by the content scale factor.
    Size getSize() const;
    Size getPixelSize() const { return pixelSize; }
    bool isOpaque() const { return opaque; }
    /// Never given to another texture, as its address may be.
    unsigned getNumber() const { return number; }
    /// Null when the card refuses the picture.
    SDL_Texture* getHandle(SDL_Renderer* renderer);
    /// Small pictures share a texture: the part that shows this one, in shares, once there is a handle.
    const Rect& getPart() const { return part; }

private:
    const unsigned number;
    const bool opaque;
    Size pixelSize;
    RefPtr<Image> image;
    RefPtr<TexturePage> page;
    Rect part;
};

} // namespace engine
