// Letters and icons drawn from one picture, as a ".fnt" file describes them.
#pragma once

#include "engine/Geometry.h"
#include "engine/Texture.h"

#include <string>
#include <unordered_map>

namespace engine {

/// A character's picture, all in points: `rect` in the page from its upper left corner, `offset` from the pen
/// to the picture's upper left corner (y downwards from the top of the line), `advance` the way to the next
/// character.
struct Glyph {
    Rect rect;
    Point offset;
    float advance = 0;
};

/// The characters of one font with their measures. All labels that name the same file share it, and nothing
/// changes it once it is read.
class BitmapFont : public Ref {
public:
    /// Each file is read once. Null, and a line in the log, when it is missing or damaged.
    static RefPtr<const BitmapFont> load(const std::string& file);
    static void clearCache();

    /// Null for characters that the font doesn't draw; they take the room of a blank.
    const Glyph* find(char32_t character) const;
    float getAdvance(char32_t character) const;
    float getLineHeight() const { return lineHeight; }
    Texture* getTexture() const { return texture.get(); }

private:
    /// Reads the text form of a font description.
    bool read(const std::string& description, const std::string& folder);

    std::unordered_map<char32_t, Glyph> glyphs;
    float lineHeight = 0;
    RefPtr<Texture> texture;
};

} // namespace engine
