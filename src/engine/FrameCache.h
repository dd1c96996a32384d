// Pictures that share one texture: an atlas "X.plist" names the parts of "X.png" beside it.
#pragma once

#include "engine/Geometry.h"
#include "engine/Texture.h"

#include <string>
#include <unordered_map>
#include <unordered_set>

namespace engine {

/// A part of a texture; the rectangle is in points from the texture's upper left corner.
struct SpriteFrame {
    RefPtr<Texture> texture;
    Rect rect;
};

/// All frames by name; the names of all atlases share one space.
/// An atlas is the text {"frames":{"name.png":{"x":0,"y":0,"w":92,"h":96}},"size":[512,128]}, in pixels.
class FrameCache {
public:
    static FrameCache& get();

    /// False, and a line in the log, when the atlas or its picture is missing or damaged. Adding it again
    /// does nothing.
    bool addAtlas(const std::string& plistFile);
    /// Null when no atlas has it.
    const SpriteFrame* find(const std::string& name) const;
    void clear();

private:
    std::unordered_map<std::string, SpriteFrame> frames;
    std::unordered_set<std::string> atlases;
};

} // namespace engine
