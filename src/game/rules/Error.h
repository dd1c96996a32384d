// Why the rules engine refused a move.
#pragma once

#include "game/component/Stat.h"

#include <string>

namespace zelvane::civ {

class Card;

/// The reason that a refused check leaves behind, with the amount that was missing or the card concerned. It
/// composes the text shown to the player.
class Error {
public:
    /// Every code has a text of its own in the translations, but for 20 and 25.
    enum Code {
        FRESH_ACTION_CARD = 1,
        NO_FREE_CIVIL_ACTION = 2,
        NO_SCIENCE = 3,
        NO_CIVIL_ACTIONS_FOR_REVOLUTION = 4,
        NO_MILITARY_ACTIONS_FOR_REVOLUTION = 5,
        NO_FREE_MILITARY_ACTION = 6,
        ALREADY_HAS_LEADER_IN_ERA = 7,
        ALREADY_HAS_TECHNOLOGY_CARD = 8,
        ALREADY_HAS_WONDER_UNDER_CONSTRUCTION = 9,
        TOO_MUCH_CARDS_ON_HAND = 10,
        NO_RESOURCE = 11,
        NO_FOOD = 12,
        BUILDINGS_LIMIT_REACHED = 13,
        CIVILIZATION_HAS_NO_LEADER = 14,
        CIVILIZATION_HAS_NO_WONDER_UNDER_CONSTRUCTION = 15,
        BAD_PHASE = 16,
        ROUND_ZERO = 17,
        NO_FREE_WORKER = 18,
        CANT_PLAY_DEFENSE_NO_UNDER_ATTACK = 19,
        NO_WONDER_TO_BUILD = 20,
        NO_TECH_TO_PLAY = 21,
        NO_POSSIBLE_TECH_TO_PLAY = 22,
        NO_CIVILIZATION_TO_ATTACK = 23,
        ONLY_ONE_POLITICAL_ACTION = 24,
        CIVILIZATION_HAS_NO_COLONY = 26,
        CIVILIZATION_HAS_PACT_WITH_YOU = 27,
        CIVILIZATION_HAS_NO_URBAN_WORKER = 28,
        MATCH_ENDED = 29,
        ANTIQUE_CIVIC = 30,
        NOT_AT_TRACK = 31,
        YOU_CAN_ONLY_MAKE_WAR_ATTACK = 32,
        PACT_NO_FOOD = 33,
        PACT_NO_RES = 34,
        PLAYER_HAS_LEFT_MATCH = 35,
        NO_WARS_IN_LAST_AGE = 36,
        NOT_ALLOWED_IN_THIS_MISSION = 37,
        BUILD_TWO_STAGES = 38,
        NOT_YOU = 39,
        PACT_ALREADY_USED = 40,
        NOT_YOUR_TURN = 41,
        NOT_THIS_PLAYER_TURN = 42,
        NO_CITIZEN_LEFT = 43,
        NO_BUILDING_TO_UPGRADE = 44,
        DECISION_WAITING = 45,
    };

    explicit Error(int code, Card* card = nullptr) : code(code), card(card) {}
    /// The stat names what was missing, its value how much.
    Error(int code, const Stat& missing) : code(code), missing(missing) {}

    int getCode() const { return code; }
    const Stat& getMissing() const { return missing; }
    Card* getCard() const { return card; }
    bool isMissingCivilActions() const;

    /// The translation key of the code.
    std::string getErrorKey() const;
    /// The translated text; compose it before the next check replaces the error.
    std::string getErrorDescription() const;

private:
    int code;
    Stat missing;
    Card* card = nullptr;
};

} // namespace zelvane::civ
