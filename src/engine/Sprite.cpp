/*
 * Shows a rectangle of a texture in a node, and goes on with the edge pixels where the rectangle
 * reaches past the texture's right or lower end. Files, frames and textures all end in setFrame,
 * which replaces texture, rectangle and node size together. When drawing, getStretches splits each
 * axis into a part inside the texture and a part beyond it, mirror turns these round for flipped
 * sprites, and each pair of a row and a column becomes one quad.
 */
#include "engine/Sprite.h"

#include "engine/Log.h"
#include "engine/TextureCache.h"

#include <algorithm>
#include <array>

namespace engine {

namespace {

/// A stretch of a picture along one axis: where it lies in the node, and which part of the texture it shows.
struct Stretch {
    // Counted in points from the picture's left or upper edge; the two texture values are shares
    // of the texture's side.
    float from = 0;
    float length = 0;
    float textureFrom = 0;
    float textureLength = 0;
};

/// What is longer than the texture goes on with its last pixel. A stretch without length shows nothing.
std::array<Stretch, 2> getStretches(float from, float length, float textureLength, float pixel) {
    // For a texture of 100, a stretch from 90 with length 30 has 10 inside. The first part shows
    // the shares 0.9 to 1, the second covers the other 20 with the last pixel. If it starts past
    // the end, the first part has no length and draw skips it.
    const float inside = std::clamp(textureLength - from, 0.0f, length);
    constexpr float ROUNDING = 0.001f;
    if (length - inside < ROUNDING)
        return {{{0, length, from / textureLength, length / textureLength}, {}}};
    // The middle of the pixel, where scaling mixes in nothing of its neighbours.
    return {{{0, inside, from / textureLength, inside / textureLength},
             {inside, length - inside, 1 - pixel / 2 / textureLength, 0}}};
}

/// Turns a stretch round within the whole length.
void mirror(Stretch& stretch, float length) {
    // In a whole length of 30, a stretch at 0 with length 10 moves to 20. Its texture part 0.9
    // with length 0.1 becomes 1.0 with length -0.1, and drawQuad takes the negative length as
    // mirrored.
    stretch.from = length - stretch.from - stretch.length;
    stretch.textureFrom += stretch.textureLength;
    stretch.textureLength = -stretch.textureLength;
}

} // namespace

Sprite* Sprite::create() {
    return createNode<Sprite>();
}

Sprite* Sprite::create(const std::string& file) {
    auto* sprite = new Sprite;
    return finishCreate(sprite, sprite->initWithFile(file));
}

Sprite* Sprite::create(const std::string& file, const Rect& rect) {
    auto* sprite = new Sprite;
    return finishCreate(sprite, sprite->initWithFile(file, rect));
}

Sprite* Sprite::createWithFrame(const std::string& frameName) {
    Sprite* sprite = create();
    // An unknown name still gives a sprite, only an empty one.
    sprite->setFrame(frameName);
    return sprite;
}

Sprite* Sprite::createWithFrame(const SpriteFrame& frame) {
    Sprite* sprite = create();
    sprite->setFrame(frame);
    return sprite;
}

Sprite* Sprite::createWithTexture(Texture* texture) {
    Sprite* sprite = create();
    sprite->setTexture(texture);
    return sprite;
}

Sprite::Sprite() {
    setAnchor(0.5f, 0.5f);
}

bool Sprite::initWithFile(const std::string& file) {
    // The result is left aside on purpose of the contract here: a missing picture doesn't make the
    // creation fail.
    setFile(file);
    return true;
}

bool Sprite::initWithFile(const std::string& file, const Rect& rect) {
    if (!initWithFile(file))
        return false;
    // Must follow the loading, which sets the rectangle to the whole texture.
    setTextureRect(rect);
    return true;
}

bool Sprite::initWithFrame(const std::string& frameName) {
    return setFrame(frameName);
}

bool Sprite::setFile(const std::string& file) {
    setTexture(TextureCache::get().load(file));
    return texture.get() != nullptr;
}

bool Sprite::setFrame(const std::string& frameName) {
    const SpriteFrame* frame = FrameCache::get().find(frameName);
    if (!frame)
        logError("engine", "no frame named " + frameName);
    // An unknown name clears the old picture instead of leaving it on show.
    setFrame(frame ? *frame : SpriteFrame{});
    return frame != nullptr;
}

void Sprite::setFrame(const SpriteFrame& frame) {
    texture = frame.texture;
    textureRect = frame.rect;
    setContentSize(frame.rect.getSize());
}

void Sprite::setTexture(Texture* value) {
    setFrame(SpriteFrame{value, value ? Rect(Point{}, value->getSize()) : Rect()});
}

void Sprite::setTextureRect(const Rect& rect) {
    textureRect = rect;
    setContentSize(rect.getSize());
}

void Sprite::draw(Renderer& renderer, const Transform& toScreen, float opacity) {
    // Besides skipping empty pictures, this keeps the divisions by the rectangle's sides below
    // from dividing by zero.
    if (!texture || textureRect.width <= 0 || textureRect.height <= 0)
        return;
    const Rect box = getPictureBox();
    const Size textureSize = texture->getSize();
    // The size of one texture pixel in points, 0.5 for a texture with two pixels to the point. The
    // width's ratio serves both axes.
    const float pixel = textureSize.width / texture->getPixelSize().width;
    for (Stretch row : getStretches(textureRect.y, textureRect.height, textureSize.height, pixel)) {
        if (row.length <= 0)
            continue;
        if (isFlippedY())
            mirror(row, textureRect.height);
        for (Stretch column : getStretches(textureRect.x, textureRect.width, textureSize.width, pixel)) {
            if (column.length <= 0)
                continue;
            if (isFlippedX())
                mirror(column, textureRect.width);
            // The picture fills the box, whatever size the node was given.
            const float scaleX = box.width / textureRect.width;
            const float scaleY = box.height / textureRect.height;
            // Rows count downwards from the upper edge, while y grows upwards in the node. In a
            // box 30 high at y = 0, unscaled, the row from 10 with length 20 gets its lower edge
            // at 30 - (10 + 20) = 0.
            const Rect part(box.x + column.from * scaleX, box.getMaxY() - (row.from + row.length) * scaleY,
                            column.length * scaleX, row.length * scaleY);
            renderer.drawQuad(texture.get(),
                              {column.textureFrom, row.textureFrom, column.textureLength, row.textureLength},
                              toScreen, part, getColor(), opacity, blendMode);
        }
    }
}

} // namespace engine
