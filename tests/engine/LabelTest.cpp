/*
 * Checks how labels break, align and colour their text, how damaged UTF-8 is decoded, and what is
 * left of a label without a font. Sizes are compared as numbers, places by reading colours off the
 * drawn scene. The widths rest on the stage's font: 10 for the letters a to h, 4 for a blank, 20
 * for a line.
 */
#include "engine/Label.h"

#include "engine/Utf8.h"
#include "engine/WidgetStage.h"

namespace engine {
namespace {

using LabelTest = WidgetStage;

// A maximum width of 0 means no limit. At 48 the text "ab   cd ef\ng" breaks before "cd", as 20 +
// 12 + 20 = 52 is too wide; the blanks at the break vanish, and "cd ef" gives the 44. A word wider
// than the limit stays whole.
TEST_F(LabelTest, BreaksLinesAndKeepsBlanks) {
    const std::string font = addFont();
    struct {
        std::string text;
        float maximumWidth;
        Size expected;
    } const cases[] = {
        {"", 0, {0, 20}},
        {"ab cd", 0, {44, 20}},
        {"ab  cd ", 0, {52, 20}},
        {"  ab", 20, {28, 20}},
        {"ab\ncde", 0, {30, 40}},
        {"ab\n\nab", 0, {20, 60}},
        {"ab cd", 44, {44, 20}},
        {"ab cd", 43, {20, 40}},
        {"ab   cd ef\ng", 48, {44, 60}},
        {"ab abcdefgh ab", 30, {80, 60}},
        {"\u0105b?", 0, {24, 20}},
        // A word of one letter goes with the next one, if both fit and another word stays.
        {"abc d e fg", 60, {48, 40}},
        {"abc ^ fg", 50, {40, 40}},
        {"ab c defg", 50, {40, 40}},
        {" a bc", 35, {20, 40}},
    };
    for (const auto& [text, maximumWidth, expected] : cases) {
        const Label* label = Label::create(text, font, TextAlignment::Left, maximumWidth);
        EXPECT_EQ(label->getContentSize(), expected)
            << '"' << text << "\" in " << maximumWidth << " is " << label->getContentSize().width << " x "
            << label->getContentSize().height;
        EXPECT_EQ(label->getText(), text);
    }
}

TEST_F(LabelTest, DrawsEachLineAtItsPlaceInTheLabelsColor) {
    Label* label = Label::create("a\nabc", addFont());
    label->setAnchor(0, 0);
    label->setPosition(100, 100);
    label->setColor(RED);
    scene->addChild(label);
    // The short line is 10 wide in a label of 30.
    const std::pair<TextAlignment, float> cases[] = {
        {TextAlignment::Left, 105}, {TextAlignment::Center, 115}, {TextAlignment::Right, 125}};
    // The label spans 100 to 130 across and 100 to 140 upwards, so y = 130 meets the short line
    // and y = 110 the long one. Each alignment must light one of the three places and leave the
    // other two black.
    for (const auto& [alignment, place] : cases) {
        label->setAlignment(alignment);
        for (const float x : {105.0f, 115.0f, 125.0f})
            EXPECT_EQ(getColorAt({x, 130}), x == place ? RED : Color::Black) << x << " for " << place;
        EXPECT_EQ(getColorAt({125, 110}), RED);
    }
    EXPECT_EQ(getColorAt({105, 137}), Color::Black) << "letters begin 5 below the top of the line";
}

TEST_F(LabelTest, TextsMayBeCutOrDamagedAnywhere) {
    const std::string text = "Za\u017c\u00f3\u0142\u0107 \U0001F600!";
    Label* label = Label::create("", addFont());
    // Cutting by bytes also ends the text inside the letters of two bytes and the emoji of four.
    for (std::size_t length = 0; length <= text.size(); ++length)
        label->setText(text.substr(0, length));
    EXPECT_EQ(decodeUtf8(text), U"Za\u017c\u00f3\u0142\u0107 \U0001F600!");
    // Broken sequences are dropped and the text after them goes on. Among them are an overlong
    // form (C0 AF) and a surrogate (ED A0 80). The letter z also ends the hex escape before it,
    // which an a to f would lengthen.
    const std::pair<std::string, std::u32string> cases[] = {
        {"a\xC4", U"a"},
        {"a\xC4z", U"az"},
        {"\x85z", U"z"},
        {"\xF0\x9F\x98z", U"z"},
        {"\xC0\xAFz", U"z"},
        {"\xED\xA0\x80z", U"z"},
        {"\xFFz\xC4\x85", U"z\u0105"},
    };
    for (const auto& [bytes, expected] : cases)
        EXPECT_EQ(decodeUtf8(bytes), expected) << testing::PrintToString(bytes);
}

TEST_F(LabelTest, WithoutItsFontALabelStaysEmpty) {
    for (const std::string& file :
         {files / "none.fnt",
          files.write("damaged.fnt", "common lineHeight=20\npage id=0 file=\"none.png\"")}) {
        Label* label = Label::create("abc", file);
        scene->addChild(label);
        EXPECT_EQ(label->getContentSize(), Size{});
        director.step(FRAME);
        EXPECT_EQ(label->getText(), "abc");
    }
}

} // namespace
} // namespace engine
