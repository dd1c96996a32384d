/*
 * Turns a text into placed glyphs and draws them. Each setter that changes something ends in
 * layOut(), which decodes the text, splits it at line feeds, wraps each paragraph by the font's
 * advances and stores glyphs with their places; draw() only reads that result. The content size
 * follows from the lines, and without a font it is zero and nothing is drawn.
 */
#include "engine/Label.h"

#include "engine/Renderer.h"
#include "engine/Utf8.h"

#include <algorithm>
#include <string_view>

namespace engine {

namespace {

float measure(const BitmapFont& font, std::u32string_view characters) {
    float width = 0;
    for (const char32_t character : characters)
        width += font.getAdvance(character);
    return width;
}

bool isLetter(char32_t character) {
    return (character >= U'a' && character <= U'z') || (character >= U'A' && character <= U'Z');
}

/// Where the line ends without the words of one letter that are its last. Its first word stays.
std::size_t findEndBeforeShortWords(std::u32string_view line) {
    // The line must hold a word. "ala i" ends after "ala"; "a i" ends after "a", where the length
    // of 1 stops the loop before it can take the first word.
    const std::size_t firstWord = line.find_first_not_of(U' ');
    std::size_t end = line.size();
    while (end - firstWord > 1 && isLetter(line[end - 1]) && line[end - 2] == U' ')
        end = line.find_last_not_of(U' ', end - 2) + 1;
    return end;
}

/// Adds one paragraph, broken into lines that fit into `maximumWidth` if their words allow it. The blanks at
/// which a line breaks belong to neither part; all others stay. A word of one letter moves to the next line
/// with the word that it belongs to, as Polish asks for.
void addLines(std::vector<std::u32string_view>& lines, const BitmapFont& font, std::u32string_view paragraph,
              float maximumWidth) {
    constexpr auto END = std::u32string_view::npos;
    // Starting at the first word keeps leading blanks from being taken for a place to break.
    std::size_t lineEnd = paragraph.find_first_not_of(U' ');
    while (maximumWidth > 0 && lineEnd != END) {
        lineEnd = paragraph.find(U' ', lineEnd);
        std::size_t nextWord = paragraph.find_first_not_of(U' ', lineEnd);
        // No word follows, so blanks at the end stay with the last line.
        if (lineEnd == END || nextWord == END)
            break;
        const std::size_t nextEnd = std::min(paragraph.find(U' ', nextWord), paragraph.size());
        if (measure(font, paragraph.substr(0, nextEnd)) > maximumWidth) {
            const std::size_t end = findEndBeforeShortWords(paragraph.substr(0, lineEnd));
            const std::size_t moved = paragraph.find_first_not_of(U' ', end);
            // Short words move only if they fit together with the next word. With advances of 10
            // and a maximum of 60, "ala i kot" first breaks after "i"; "i kot" takes 50, so the
            // lines become "ala" and "i kot".
            if (measure(font, paragraph.substr(moved, nextEnd - moved)) <= maximumWidth) {
                lineEnd = end;
                nextWord = moved;
            }
            lines.push_back(paragraph.substr(0, lineEnd));
            paragraph.remove_prefix(nextWord);
            // The remainder begins with a word, so the search can start at its front.
            lineEnd = 0;
        } else {
            lineEnd = nextWord;
        }
    }
    // Also reached with an empty paragraph, so "a", two line feeds and "b" make three lines.
    lines.push_back(paragraph);
}

float getShare(TextAlignment alignment) {
    switch (alignment) {
    case TextAlignment::Center:
        return 0.5f;
    case TextAlignment::Right:
        return 1;
    default:
        return 0;
    }
}

} // namespace

Label* Label::create(const std::string& text, const std::string& fontFile, TextAlignment alignment,
                     float maximumLineWidth) {
    auto* label = new Label;
    return finishCreate(label, label->initWithText(text, fontFile, alignment, maximumLineWidth));
}

Label::Label() {
    setAnchor(0.5f, 0.5f);
}

bool Label::initWithText(const std::string& newText, const std::string& newFontFile,
                         TextAlignment newAlignment, float newMaximumLineWidth) {
    text = newText;
    alignment = newAlignment;
    maximumLineWidth = newMaximumLineWidth;
    // Last, because it lays out the text with the values set above.
    setFontFile(newFontFile);
    return true;
}

void Label::setText(const std::string& value) {
    if (value == text)
        return;
    text = value;
    layOut();
}

void Label::setFontFile(const std::string& file) {
    // The placed glyphs point into the font, so a new one needs a new layout at once.
    font = BitmapFont::load(file);
    layOut();
}

void Label::setAlignment(TextAlignment value) {
    alignment = value;
    layOut();
}

void Label::setMaximumLineWidth(float width) {
    maximumLineWidth = width;
    layOut();
}

void Label::layOut() {
    placedGlyphs.clear();
    if (!font) {
        setContentSize({});
        return;
    }
    // The lines are views into this string, so it has to outlive them.
    const std::u32string characters = decodeUtf8(text);
    std::vector<std::u32string_view> lines;
    std::u32string_view rest = characters;
    for (std::size_t end = rest.find(U'\n'); end != rest.npos; end = rest.find(U'\n')) {
        addLines(lines, *font, rest.substr(0, end), maximumLineWidth);
        rest.remove_prefix(end + 1);
    }
    addLines(lines, *font, rest, maximumLineWidth);

    // There is at least one line, so an empty text has the height of one line and no width.
    Size size{0, font->getLineHeight() * static_cast<float>(lines.size())};
    for (const std::u32string_view line : lines)
        size.width = std::max(size.width, measure(*font, line));
    float top = size.height;
    for (const std::u32string_view line : lines) {
        // In a label 100 wide, a line of 60 starts at 0, 20 or 40 for left, centre or right.
        float pen = (size.width - measure(*font, line)) * getShare(alignment);
        for (const char32_t character : line) {
            // A blank or unknown character places nothing, yet the pen moves on. Glyph offsets
            // count down from the line's top, while the label's y goes up: with the top at 20, an
            // offset of 3 and a height of 12, the glyph's lower edge is at 5.
            if (const Glyph* glyph = font->find(character); glyph && glyph->rect.width > 0)
                placedGlyphs.push_back(
                    {glyph, {pen + glyph->offset.x, top - glyph->offset.y - glyph->rect.height}});
            pen += font->getAdvance(character);
        }
        top -= font->getLineHeight();
    }
    setContentSize(size);
}

void Label::draw(Renderer& renderer, const Transform& toScreen, float opacity) {
    if (!font)
        return;
    // The renderer gets the glyph's part as fractions of the page: x 64 on a page 256 wide becomes
    // 0.25.
    const Size page = font->getTexture()->getSize();
    for (const auto& [glyph, place] : placedGlyphs) {
        const Rect& rect = glyph->rect;
        renderer.drawQuad(
            font->getTexture(),
            {rect.x / page.width, rect.y / page.height, rect.width / page.width, rect.height / page.height},
            toScreen, {place, rect.getSize()}, getColor(), opacity);
    }
}

} // namespace engine
