// Icons within texts: the card fonts draw food, science, actions … at ordinary characters.
#pragma once

#include "engine/Label.h"

#include <map>
#include <string>

namespace zelvane::civ {

class Player;

/// The catalogue writes icons as tags ("[resource]"), code as the character of a stat ("3" and "*"). Both
/// card fonts have the same icons at the same characters.
class TextStat {
public:
    static constexpr const char* TEXT_FONT = "civ/cardText.fnt";
    /// Large numbers with their icons; it has no letters.
    static constexpr const char* NUMBER_FONT = "civ/actionCardFont.fnt";

    // Figures that have icons of their own though they are no stats: what is gained in each turn.
    static constexpr int RESOURCE_PER_TURN = 1001;
    static constexpr int FOOD_PER_TURN = 1002;
    static constexpr int CULTURE_PER_TURN = 1003;
    static constexpr int SCIENCE_PER_TURN = 1004;

    /// The icon of a stat, a blank if it has none.
    static std::string getCharByType(int statId);
    /// A number with the icon of its stat behind it.
    static std::string describe(int amount, int statId) {
        return std::to_string(amount) + getCharByType(statId);
    }
    /// All tags and the characters that draw them. Blanks give room beside wide icons.
    static const std::map<std::string, std::string>& getReplacements();
    static std::string replaceTags(std::string text);
    /// What a player is called on the screen: the name as the text font draws it, or else the seat's.
    static std::string getName(const Player& player);
    static std::string getName(const std::string& name, int seat);
    /// One line with every sign as it was typed, none as an icon, and one gap for whatever the text font
    /// lacks between words. Empty when it draws nothing of the name.
    static std::string getDrawnName(const std::string& name);
    /// A label, named "description", of a text with tags. Lines break at the width, in points.
    static engine::Label* getLabel(const std::string& text, engine::TextAlignment alignment,
                                   int maximumLineWidth);
};

} // namespace zelvane::civ
