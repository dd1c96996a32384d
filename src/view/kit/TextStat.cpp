#include "view/kit/TextStat.h"

#include "framework/Language.h"
#include "game/component/Stat.h"

namespace zelvane::civ {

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

engine::Label* TextStat::getLabel(const std::string& text, engine::TextAlignment alignment,
                                  int maximumLineWidth) {
    engine::Label* label =
        engine::Label::create(replaceTags(text), TEXT_FONT, alignment, static_cast<float>(maximumLineWidth));
    label->setName("description");
    return label;
}

} // namespace zelvane::civ
