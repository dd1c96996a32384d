/*
 * Turns a card and the state of the match into the rule text that is shown. The kind of card
 * decides which marks in the catalogue's text give way to amounts: "X" on actions and aggressions,
 * "X/X" on events. Then the line breaks are joined, and last the tags are replaced.
 */
#include "view/RuleText.h"

#include "framework/Language.h"
#include "game/component/ActionCard.h"
#include "game/component/EventCard.h"
#include "game/component/TypedCards.h"
#include "view/TextStat.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// An action whose amount comes out as 0 shows "?", so 3 is written "3" and 0 is written "?".
std::string writeAmount(int amount) {
    return amount == 0 ? "?" : std::to_string(amount);
}

std::string getTextWithAmounts(const Card& card, const CardConfig& config) {
    const int id = card.getCardId();
    switch (card.getKind()) {
    case Card::KIND_ACTION: {
        const ActionCard action(id);
        // Whichever amount is larger, the one with the config or the one without it, is written.
        // Only if neither is above 0 can the "?" appear.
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
    // Starts at 1 because each step looks at the character before it. With `keepSentences`,
    // "A.\nB\nC" becomes "A.\nB C".
    for (std::size_t i = 1; i < text.size(); ++i) {
        if (text[i] == '\n' && !(keepSentences && text[i - 1] == '.'))
            text[i] = ' ';
    }
    return text;
}

} // namespace

std::string getRuleText(const Card& card, const CardConfig& config) {
    if (!card.hasDescription())
        return "";
    const bool isPact = card.getKind() == Card::KIND_PACT;
    return TextStat::replaceTags(joinLines(getTextWithAmounts(card, config), isPact));
}

} // namespace zelvane::civ
