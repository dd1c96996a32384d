/*
 * Turns stats, tags and player names into strings for the card fonts, in which ordinary characters
 * can stand for icons. Texts with tags go through replaceTags, which puts those characters in.
 * Names take the opposite way through getDrawnName, which moves their signs to where the font
 * draws them literally, and getName falls back on the seat when nothing is left.
 */
#include "view/kit/TextStat.h"

#include "engine/Utf8.h"
#include "framework/Language.h"
#include "game/component/Stat.h"
#include "game/player/Player.h"
#include "game/Seating.h"

namespace zelvane::civ {

namespace {

/// So much further on, the text font has the signs of icons and tags as they are.
constexpr char32_t PLAIN_SIGNS = 0xE000;

/// Some keyboards send an accent after its letter. The font has only letters with their accents.
constexpr bool isLooseAccent(char32_t character) {
    // This is Unicode's block of combining diacritical marks. An "e" followed by U+0301 is such a
    // pair of letter and loose accent.
    return character >= U'\u0300' && character <= U'\u036F';
}

} // namespace

// Stat ids and the four per-turn ids share this switch, so no Stat id listed here may equal one of
// 1001 to 1004. With describe, 3 of Stat::FOOD becomes "3@".
std::string TextStat::getCharByType(int statId) {
    switch (statId) {
    case Stat::RESOURCE:
        return "*";
    case Stat::FOOD:
        return "@";
    case Stat::ATTACK:
        return "%";
    case Stat::CULTURE:
        return "#";
    case Stat::SCIENCE:
        return "$";
    case Stat::NAVIGATION:
        return "]";
    case Stat::HAPPY:
        return ">";
    case Stat::POPULATION:
        return "_";
    case Stat::STORAGE:
        return ";";
    case Stat::UNHAPPY_BONUS:
        return "e";
    case Stat::MILITARY_CARDS:
        return "f";
    case Stat::CIVIL_ACTIONS:
        return "^";
    case Stat::MILITARY_ACTIONS:
        return "&";
    case RESOURCE_PER_TURN:
        return "a";
    case FOOD_PER_TURN:
        return "b";
    case CULTURE_PER_TURN:
        return "d";
    case SCIENCE_PER_TURN:
        return "c";
    default:
        return " ";
    }
}

// The table is built at the first call and lives until the program ends, so the reference stays
// valid.
const std::map<std::string, std::string>& TextStat::getReplacements() {
    static const std::map<std::string, std::string> replacements{
        {"[resource]", "*"},
        {"[food]", "@"},
        {"[science]", "$"},
        {"[culture]", "#"},
        {"[strength]", "%"},
        {"[navigation]", "]"},
        {"[percent]", "}"},
        {"[civil_action]", " ^   "},
        {"[double_civil_action]", " ^^   "},
        {"[military_action]", " &   "},
        {"[citizen]", "_  "},
        {"[bad_worker]", "|"},
        {"[content_worker]", "~"},
        {"[package]", ";"},
        {"[happy]", ">    "},
        {"[resource_plus]", "a"},
        {"[food_plus]", "b"},
        {"[science_plus]", "c"},
        {"[culture_plus]", "d"},
        {"[unhappy]", "e"},
    };
    return replacements;
}

std::string TextStat::replaceTags(std::string text) {
    // A tag that isn't in the table stays in the text as it was written.
    for (const auto& [tag, icon] : getReplacements())
        text = replaceAll(std::move(text), tag, icon);
    return text;
}

// If the font can't be loaded, no sign counts as drawn and the result is empty, which makes
// getName use the seat's name.
std::string TextStat::getDrawnName(const std::string& name) {
    const auto font = engine::BitmapFont::load(TEXT_FONT);
    const auto isDrawn = [&](char32_t character) {
        const engine::Glyph* glyph = font ? font->find(character) : nullptr;
        // A glyph without width counts as lacking.
        return glyph && glyph->rect.width > 0;
    };
    std::u32string drawn;
    for (const char32_t character : engine::decodeUtf8(name)) {
        // The plain sign has to be tried first. A typed "*" is 0x2A and becomes U+E02A; taken as
        // it is, it would show the resource icon. What can't be drawn either way becomes a blank,
        // but only behind something drawn that isn't a blank itself, so several in a row leave one
        // gap. An undrawn loose accent leaves no gap, or it would split the word.
        if (isDrawn(PLAIN_SIGNS + character))
            drawn += PLAIN_SIGNS + character;
        else if (isDrawn(character))
            drawn += character;
        else if (!isLooseAccent(character) && !drawn.empty() && drawn.back() != U' ')
            drawn += U' ';
    }
    // Signs that can't be drawn at the end of a name leave a blank behind them.
    if (drawn.ends_with(U' '))
        drawn.pop_back();
    return engine::encodeUtf8(drawn);
}

std::string TextStat::getName(const std::string& name, int seat) {
    const std::string drawn = getDrawnName(name);
    return drawn.empty() ? Seating::getDefaultName(seat) : drawn;
}

std::string TextStat::getName(const Player& player) {
    return getName(player.getName(), player.getPos());
}

engine::Label* TextStat::getLabel(const std::string& text, engine::TextAlignment alignment,
                                  int maximumLineWidth) {
    engine::Label* label =
        engine::Label::create(replaceTags(text), TEXT_FONT, alignment, static_cast<float>(maximumLineWidth));
    label->setName("description");
    return label;
}

} // namespace zelvane::civ
