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
    /// Never null; without its picture the view is empty.
    static ImageView* create(const std::string& picture = "", PictureSource source = PictureSource::File);

    /// False only when an atlas frame is missing; a missing file leaves the view empty.
    bool initWithPicture(const std::string& picture, PictureSource source = PictureSource::File);
    void setPicture(const std::string& picture, PictureSource source = PictureSource::File);

    void setTextureRect(const Rect& rect) override;

protected:
    Rect getPictureBox() const override;
};

/// Gives a sprite a file or a frame as its picture; an empty name takes the picture away. False only when an
/// atlas frame is missing.
bool showPicture(Sprite& sprite, const std::string& picture, PictureSource source);

} // namespace engine
