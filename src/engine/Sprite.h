// A node with a picture.
#pragma once

#include "engine/FrameCache.h"
#include "engine/Node.h"
#include "engine/Renderer.h"

#include <string>

namespace engine {

/// Shows a whole file, a part of it or a frame of an atlas, at its size in points. Without a picture, or with
/// one that is missing, it is an empty container of size 0 x 0. Making one loads nothing and needs no window.
class Sprite : public Node {
public:
    static Sprite* create();
    static Sprite* create(const std::string& file);
    /// `rect` in points from the picture's upper left corner; it is cut out, or the last pixels repeat to
    /// fill it.
    static Sprite* create(const std::string& file, const Rect& rect);
    static Sprite* createWithFrame(const std::string& frameName);
    static Sprite* createWithFrame(const SpriteFrame& frame);
    static Sprite* createWithTexture(Texture* texture);

    Sprite();
    bool initWithFile(const std::string& file);
    bool initWithFile(const std::string& file, const Rect& rect);
    /// False when there is no such frame; the sprite is then empty.
    bool initWithFrame(const std::string& frameName);

    // Other pictures for the same sprite, which keeps its place and scale. False when the picture is missing.
    bool setFile(const std::string& file);
    bool setFrame(const std::string& frameName);
    void setFrame(const SpriteFrame& frame);
    void setTexture(Texture* texture);
    Texture* getTexture() const { return texture.get(); }

    const Rect& getTextureRect() const { return textureRect; }
    virtual void setTextureRect(const Rect& rect);
    void setBlendMode(BlendMode mode) { blendMode = mode; }

    void draw(Renderer& renderer, const Transform& toScreen, float opacity) override;

protected:
    /// Where the picture lies in the node's space.
    virtual Rect getPictureBox() const { return {Point{}, getContentSize()}; }

private:
    RefPtr<Texture> texture;
    Rect textureRect;
    BlendMode blendMode = BlendMode::Alpha;
};

} // namespace engine
