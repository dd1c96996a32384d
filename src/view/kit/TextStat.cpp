#include "view/kit/TextStat.h"

#include "framework/Language.h"
#include "game/component/Stat.h"

namespace zelvane::civ {

namespace {

/// Signs that texts use for icons and tags, and the codes at which the text font has them as they are.
constexpr std::pair<const char*, const char*> PLAIN_SIGNS[] = {
    {"#", "\uE023"}, {"$", "\uE024"}, {"%", "\uE025"}, {"&", "\uE026"}, {"*", "\uE02A"}, {";", "\uE03B"},
    {">", "\uE03E"}, {"@", "\uE040"}, {"[", "\uE05B"}, {"]", "\uE05D"}, {"^", "\uE05E"}, {"_", "\uE05F"},
    {"{", "\uE07B"}, {"|", "\uE07C"}, {"}", "\uE07D"}, {"~", "\uE07E"},
};

} // namespace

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
    for (const auto& [tag, icon] : getReplacements())
        text = replaceAll(std::move(text), tag, icon);
    return text;
}

std::string TextStat::withoutIcons(std::string name) {
    for (const auto& [sign, code] : PLAIN_SIGNS)
        name = replaceAll(std::move(name), sign, code);
    return name;
}

engine::Label* TextStat::getLabel(const std::string& text, engine::TextAlignment alignment,
                                  int maximumLineWidth) {
    engine::Label* label =
        engine::Label::create(replaceTags(text), TEXT_FONT, alignment, static_cast<float>(maximumLineWidth));
    label->setName("description");
    return label;
}

} // namespace zelvane::civ
