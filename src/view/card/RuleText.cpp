#include "view/card/RuleText.h"

#include "framework/Language.h"
#include "game/component/ActionCard.h"
#include "game/component/EventCard.h"
#include "game/component/TypedCards.h"
#include "view/kit/TextStat.h"

#include <algorithm>
#include <cctype>

namespace zelvane::civ {

namespace {

std::string writeAmount(int amount) {
    return amount == 0 ? "?" : std::to_string(amount);
}

std::string getTextWithAmounts(const Card& card, const CardConfig& config) {
    const int id = card.getCardId();
    switch (card.getKind()) {
    case Card::KIND_ACTION: {
        const ActionCard action(id);
        return replaceAll(card.getDescription(), "X",
                          writeAmount(std::max(action.getStatAmount(), action.getStatAmount(config))));
    }
    case Card::KIND_AGGRESSION: {
        const int amount = AggressionCard(id).getStatAmount();
        return amount == 0 ? card.getDescription()
                           : replaceAll(card.getDescription(), "X", std::to_string(amount));
    }
    case Card::KIND_EVENT: {
        const EventCard event(id);
        const std::string text = event.getPlayersNumberDependentString2(config, id);
        return replaceAll(text.empty() ? card.getDescription() : text, "X/X",
                          event.getPlayersNumberDependentString(config));
    }
    default:
        return card.getDescription();
    }
}

/// The catalogue breaks lines for one type size; faces set the text anew. In pacts each role keeps its line.
std::string joinLines(std::string text, bool keepSentences) {
    for (std::size_t i = 1; i < text.size(); ++i) {
        if (text[i] == '\n' && !(keepSentences && text[i - 1] == '.'))
            text[i] = ' ';
    }
    return text;
}

/// Letters of other languages are bytes beyond ASCII.
bool isLetter(char character) {
    const auto byte = static_cast<unsigned char>(character);
    return byte >= 0x80 || std::isalpha(byte);
}

/// Whether a line that ends at this blank reads badly: after a word of one character, before the name of an
/// era or partner (A, B, I, II, III), or with nothing but a short word after it.
bool isBoundAt(const std::string& text, std::size_t blank) {
    constexpr std::size_t SHORT_WORD = 10;
    const char before = text[blank - 1];
    const std::size_t wordStart = text.find_last_of(" \n", blank - 1) + 1;
    const std::size_t nextEnd = std::min(text.find_first_of(" \n", blank + 1), text.size());
    const std::size_t nameEnd = std::min(text.find_first_not_of("ABI", blank + 1), text.size());
    const bool afterOneCharacter =
        blank - wordStart == 1 && !std::isupper(static_cast<unsigned char>(before));
    const bool beforeName =
        before != '.' && nameEnd > blank + 1 && (nameEnd == text.size() || !isLetter(text[nameEnd]));
    const bool beforeShortEnd =
        (nextEnd == text.size() || text[nextEnd] == '\n') && nextEnd - blank - 1 <= SHORT_WORD;
    return afterOneCharacter || beforeName || beforeShortEnd;
}

std::string bindWords(const std::string& text) {
    constexpr const char* UNBREAKABLE_BLANK = "\u00A0";
    std::string bound;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == ' ' && i > 0 && i + 1 < text.size() && isBoundAt(text, i))
            bound += UNBREAKABLE_BLANK;
        else
            bound += text[i];
    }
    return bound;
}

} // namespace

std::string getRuleText(const Card& card, const CardConfig& config) {
    if (!card.hasDescription())
        return "";
    const bool isPact = card.getKind() == Card::KIND_PACT;
    return TextStat::replaceTags(bindWords(joinLines(getTextWithAmounts(card, config), isPact)));
}

} // namespace zelvane::civ
