/*
 * Chooses between a file, an atlas frame and no picture for a sprite, and moves the drawn box once
 * a texture rectangle is set. setTextureRect() empties the content size, and getPictureBox() takes
 * that zero size as the sign to centre the picture on the origin.
 */
#include "engine/ImageView.h"

namespace engine {

bool showPicture(Sprite& sprite, const std::string& picture, PictureSource source) {
    if (picture.empty()) {
        sprite.setTexture(nullptr);
        return true;
    }
    if (source == PictureSource::Frame)
        return sprite.setFrame(picture);
    sprite.setFile(picture);
    return true;
}

ImageView* ImageView::create(const std::string& picture, PictureSource source) {
    auto* view = new ImageView;
    view->initWithPicture(picture, source);
    return finishCreate(view, true);
}

bool ImageView::initWithPicture(const std::string& picture, PictureSource source) {
    return showPicture(*this, picture, source);
}

void ImageView::setPicture(const std::string& picture, PictureSource source) {
    showPicture(*this, picture, source);
}

void ImageView::setTextureRect(const Rect& rect) {
    Sprite::setTextureRect(rect);
    // The content box shrinks to the picture's middle, and the children's origin with it.
    setContentSize({});
}

Rect ImageView::getPictureBox() const {
    if (getContentSize() != Size{})
        return Sprite::getPictureBox();
    // A rectangle of 40 by 20 gives the box (-20, -10, 40, 20).
    const Size size = getTextureRect().getSize();
    return {{-size.width / 2, -size.height / 2}, size};
}

} // namespace engine
