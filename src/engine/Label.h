// Text on the screen.
#pragma once

#include "engine/BitmapFont.h"
#include "engine/Node.h"

#include <string>
#include <vector>

namespace engine {

enum class TextAlignment { Left, Center, Right };

/// Draws UTF-8 text with a bitmap font. "\n" starts a new line; with a maximum width, lines also break at
/// blanks. Runs of blanks keep their room. Bytes that form no complete character are left out, so a text may
/// be cut anywhere. The content size follows the text.
class Label : public Node {
public:
    static Label* create(const std::string& text, const std::string& fontFile,
                         TextAlignment alignment = TextAlignment::Left, float maximumLineWidth = 0);

    Label();
    bool initWithText(const std::string& text, const std::string& fontFile,
                      TextAlignment alignment = TextAlignment::Left, float maximumLineWidth = 0);

    const std::string& getText() const { return text; }
    void setText(const std::string& value);
    void setFontFile(const std::string& file);
    /// Of the lines among themselves.
    TextAlignment getAlignment() const { return alignment; }
    void setAlignment(TextAlignment value);
    /// In points before the label's own scale; 0 for no limit.
    float getMaximumLineWidth() const { return maximumLineWidth; }
    void setMaximumLineWidth(float width);

    void draw(Renderer& renderer, const Transform& toScreen, float opacity) override;

private:
    struct PlacedGlyph {
        const Glyph* glyph;
        /// The picture's lower left corner in the label's space.
        Point place;
    };

    /// Breaks the text into lines, places their characters and takes on their size.
    void layOut();

    std::string text;
    RefPtr<const BitmapFont> font;
    TextAlignment alignment = TextAlignment::Left;
    float maximumLineWidth = 0;
    std::vector<PlacedGlyph> placedGlyphs;
};

} // namespace engine
