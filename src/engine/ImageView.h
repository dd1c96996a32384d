// A picture that serves as the ground of other nodes.
#pragma once

#include "engine/Sprite.h"
#include "engine/Widget.h"

#include <string>

namespace engine {

/// A sprite whose picture comes from a file or a frame. Once a texture rectangle is set on it, its children
/// are placed from its middle instead of its lower left corner; the shades of the map are built on that.
class ImageView : public Sprite {
public:
    static ImageView* create();
    static ImageView* create(const std::string& picture, PictureSource source = PictureSource::File);

    /// False only when an atlas frame is missing; a missing file leaves the view empty.
    bool initWithPicture(const std::string& picture, PictureSource source = PictureSource::File);
    void setPicture(const std::string& picture, PictureSource source = PictureSource::File);

    void setTextureRect(const Rect& rect) override;

protected:
    Rect getPictureBox() const override;

private:
    /// Set by a texture rectangle: the content box shrinks to its middle, the picture keeps this size.
    Size shadeSize;
};

} // namespace engine
