/*
 * Turns text font descriptions into fonts and keeps them by resolved path, so that names leading
 * to the same file share one font. A load looks in the cache first, then parses the description
 * line by line: each line is split into its kind and fields, from which come the line height, the
 * page texture and the glyphs. Only a font that has all three enters the cache.
 */
#include "engine/BitmapFont.h"

#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/TextureCache.h"

#include <cstdlib>
#include <sstream>

namespace engine {

namespace {

using Cache = std::unordered_map<std::string, RefPtr<const BitmapFont>>;

Cache& getCache() {
    static Cache cache;
    return cache;
}

/// A line of the description: its kind, followed by fields like `x=12` or `file="page.png"`.
class Line {
public:
    explicit Line(const std::string& text) {
        std::istringstream words(text);
        words >> kind;
        for (std::string word; words >> word;) {
            // Words without a sign are skipped. The first sign splits, so a value may contain
            // others.
            const std::size_t sign = word.find('=');
            if (sign != std::string::npos)
                fields[word.substr(0, sign)] = word.substr(sign + 1);
        }
    }

    const std::string& getKind() const { return kind; }
    /// 0 when the field is missing.
    float getNumber(const std::string& name) const { return std::strtof(getText(name).c_str(), nullptr); }
    std::string getText(const std::string& name) const {
        const auto found = fields.find(name);
        if (found == fields.end())
            return {};
        const std::string& text = found->second;
        // The length check keeps a lone quote from counting as both ends.
        const bool quoted = text.size() >= 2 && text.front() == '"' && text.back() == '"';
        return quoted ? text.substr(1, text.size() - 2) : text;
    }

private:
    std::string kind;
    std::unordered_map<std::string, std::string> fields;
};

} // namespace

RefPtr<const BitmapFont> BitmapFont::load(const std::string& file) {
    const std::string path = Files::find(file);
    const auto found = getCache().find(path);
    if (found != getCache().end())
        return found->second;
    const auto description = Files::read(path);
    const auto font = makeRef<BitmapFont>();
    // Pages are looked up beside the description: "fonts/a.fnt" gives "fonts/", and without a
    // slash npos + 1 wraps to 0, an empty folder. A failed font isn't cached, so the next call
    // tries again.
    if (!description || !font->read(*description, path.substr(0, path.rfind('/') + 1))) {
        logError("engine", "no font in " + file);
        return nullptr;
    }
    getCache()[path] = font;
    return font;
}

// Fonts still referenced elsewhere live on; the next load builds a new object.
void BitmapFont::clearCache() {
    getCache().clear();
}

bool BitmapFont::read(const std::string& description, const std::string& folder) {
    const float scaleFactor = Director::get().getContentScaleFactor();
    std::istringstream lines(description);
    for (std::string text; std::getline(lines, text);) {
        const Line line(text);
        // Divides by the scale factor of this moment: 48 at factor 2 becomes 24. A cached font
        // keeps such values until the cache is cleared.
        const auto getLength = [&](const char* name) { return line.getNumber(name) / scaleFactor; };
        if (line.getKind() == "common") {
            lineHeight = getLength("lineHeight");
        } else if (line.getKind() == "page") {
            texture = TextureCache::get().load(folder + line.getText("file"));
        } else if (line.getKind() == "char") {
            glyphs[static_cast<char32_t>(line.getNumber("id"))] = {
                Rect(getLength("x"), getLength("y"), getLength("width"), getLength("height")),
                {getLength("xoffset"), getLength("yoffset")},
                getLength("xadvance")};
        }
    }
    return texture && lineHeight > 0 && !glyphs.empty();
}

const Glyph* BitmapFont::find(char32_t character) const {
    const auto found = glyphs.find(character);
    return found == glyphs.end() ? nullptr : &found->second;
}

float BitmapFont::getAdvance(char32_t character) const {
    if (const Glyph* glyph = find(character))
        return glyph->advance;
    // Without a blank in the font, unknown characters take no room.
    const Glyph* blank = find(U' ');
    return blank ? blank->advance : 0;
}

} // namespace engine
