/*
 * Turns the code of a refused move into a translation key and into the text for the player. Three
 * shortages of goods and the wrong phase get a wording of their own, and the other codes go
 * through the key table. Whatever the code, a missing stat that is counted in goods adds a second
 * line with its amount. The wording for a wrong phase depends on the phase of the running match at
 * the moment of composing, not at the moment of the refusal.
 */
#include "game/rules/Error.h"

#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"

namespace zelvane::civ {

namespace {

/// By code. The misspelled keys are those of the translations.
constexpr const char* KEYS[] = {
    "NO_KEY",
    "ERROR_FRESH_ACTION_CARD",
    "ERROR_NO_FREE_CIVIL_ACTION",
    "ERROR_NO_SCIENCE",
    "ERROR_NO_CIVIL_ACTIONS_FOR_REVOLUTION",
    "ERROR_NO_MILITARY_ACTIONS_FOR_REVOLUTION",
    "ERROR_NO_FREE_MILITARY_ACTION",
    "ERROR_ALREADY_HAS_LEADER_IN_ERA",
    "ERROR_ALREADY_HAS_TECHNOLOGY_CARD",
    "ERROR_ALREADY_HAS_WONDER_UNDER_CONSTRUCTION",
    "ERROR_TOO_MUCH_CARDS_ON_HAND",
    "ERROR_NO_RESOURCE",
    "ERROR_NO_FOOD",
    "ERROR_BUILDINGS_LIMIT_REACHED",
    "ERROR_CIVILIZATION_HAS_NO_LEADER",
    "ERROR_CIVILIZATION_HAS_NO_WONDER_UNDER_CONSTUCTION",
    "ERROR_BAD_PHASE",
    "ERROR_ROUND_ZERO",
    "ERROR_NO_FREE_WORKER",
    "ERROR_CANT_PLAY_DEFENSE_NO_UNDER_ATTACK",
    "NO_KEY",
    "ERROR_NO_TECH_TO_PLAY",
    "ERROR_NO_POSSIBLE_TECH_TO_PLAY",
    "ERROR_NO_CIVILIZATION_TO_ATTACK",
    "ERROR_ONLY_ONE_POLITICAL_ACTION",
    "NO_KEY",
    "ERROR_CIVILIZATION_HAS_NO_COLONY",
    "ERROR_CIVILIZATION_HAS_PACT_WITH_YOU",
    "ERROR_CIVILIZATION_HAS_NO_URBAN_WORKER",
    "ERROR_MATCH_ENDED",
    "ERROR_ANTIQUE_CIVIC",
    "ERROR_NOT_AT_TRACK",
    "ERROR_YOU_CAN_ONLY_MAKE_WAR_ATTACK",
    "ERROR_PACT_NO_FOOD",
    "ERROR_PACT_NO_RES",
    "ERROR_PLAYER_HAS_LEFT_MATCH",
    "ERROR_NO_WARS_IN_LAST_AGE",
    "ERROR_NOT_ALLOWED_IN_THIS_MISSION",
    "ERROR_BUILD_TWO_STAGES",
    "ERROR_NOT_YOU",
    "ERROR_PACT_ALREADY_USED",
    "ERROR_NOT_YOUR_TURN",
    "ERROR_NOT_THIS_PLAYER_TURN",
    "ERROR_NO_CITIZEN_LEFT",
    "NO_BUILDING_TO_UPGRADE",
    "ERROR_DECISION_WAITING",
};

// The card fonts draw these characters as symbols.
constexpr const char* SCIENCE_SYMBOL = " $";
constexpr const char* RESOURCE_SYMBOL = " *";
constexpr const char* FOOD_SYMBOL = " @";

/// Empty for what is not counted in goods.
std::string getSymbol(int statId) {
    // The empty default doubles as a signal: `getErrorDescription` then leaves out the line with
    // the amount.
    switch (statId) {
    case Stat::SCIENCE:
        return SCIENCE_SYMBOL;
    case Stat::RESOURCE:
        return RESOURCE_SYMBOL;
    case Stat::FOOD:
        return FOOD_SYMBOL;
    default:
        return "";
    }
}

// The two wordings point in opposite directions. In the political phase a card's text names the
// main phase, where it can be played, while an action's text names the political phase, where it
// is refused.
std::string getPhaseKey(bool forCard) {
    const bool political = gameClient->getMatch()->getPhase() == Match::POLITICAL_PHASE;
    if (forCard)
        return political ? "CARD_CAN_ONLY_BE_PLAYED_IN_MAIN_PHASE"
                         : "CARD_CAN_ONLY_BE_PLAYED_IN_POLITICAL_PHASE";
    return political ? "ERROR_ACTION_NOT_ALLOWED_IN_POLITICAL_PHASE"
                     : "ERROR_ACTION_NOT_ALLOWED_IN_MAIN_PHASE";
}

} // namespace

// Goes by the stat and not by the code, so it holds for whichever code was raised with it.
bool Error::isMissingCivilActions() const {
    return missing.getId() == Stat::CIVIL_ACTIONS;
}

std::string Error::getErrorKey() const {
    // The code is an index into the table, so the entries must stay in the order of the codes. The
    // last one, 45, is the last of 46 entries; zero, negative and larger codes fall back to the
    // first key.
    return code > 0 && code < int(std::size(KEYS)) ? KEYS[code] : KEYS[0];
}

std::string Error::getErrorDescription() const {
    std::string text;
    switch (code) {
    case NO_SCIENCE:
        text = __("NOT_ENOUGH") + SCIENCE_SYMBOL;
        break;
    case NO_RESOURCE:
        text = __("NOT_ENOUGH") + RESOURCE_SYMBOL;
        break;
    case NO_FOOD:
        text = __("NOT_ENOUGH") + FOOD_SYMBOL;
        break;
    case BAD_PHASE:
        text = __(getPhaseKey(card != nullptr));
        break;
    default:
        text = __(getErrorKey());
    }
    // This applies to the default texts as well. A shortage of 2 food reads as the text for not
    // enough with " @", then a new line with the text for missing, ": 2" and " @".
    const std::string symbol = getSymbol(missing.getId());
    if (!symbol.empty())
        text.append("\n")
            .append(__("MISSING"))
            .append(": ")
            .append(std::to_string(missing.getValue()))
            .append(symbol);
    return text;
}

} // namespace zelvane::civ
