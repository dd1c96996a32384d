// What a move did, in numbers: the only way from the rules to the journal.
#pragma once

#include <map>
#include <vector>

namespace zelvane::civ {

/// One value per key; a move writes only what it has to tell.
using MoveRecord = std::map<int, int>;
/// Cards lost at the end of an era, under the `ACTION_ANTIQUE_...` keys that hold a list of card ids.
using LostCards = std::map<int, std::vector<int>>;

/// The keys of both records, which `Brain` offers as its own: `Brain::ACTION_CARD_ID`.
struct MoveRecordKeys {
    static constexpr int ACTION_PERFORMED_ACTION = 1; ///< the kind of the move, an `AiActionType`
    static constexpr int ACTION_WORKER_ADDED = 2;     ///< 1 when the new worker made nobody discontent
    static constexpr int ACTION_CIVIL_ACTIONS = 3;    ///< also moves the calendar
    static constexpr int ACTION_MILITARY_ACTIONS = 4;
    static constexpr int ACTION_RESOURCE_COST = 5;
    static constexpr int ACTION_SCIENCE_COST = 6;
    static constexpr int ACTION_FOOD_COST = 7;
    static constexpr int ACTION_STAGES_BUILT = 8;
    static constexpr int ACTION_UPGRADE_FROM = 9; ///< era
    static constexpr int ACTION_UPGRADE_TO = 10;  ///< era
    static constexpr int ACTION_WITH_ACTION_CARD = 11;
    static constexpr int ACTION_CARD_ID = 12;
    static constexpr int ACTION_WONDER_COMPLETE = 13;
    static constexpr int ACTION_NEW_WORKER = 14; ///< 0 when a technology of a later era was held as well
    static constexpr int ACTION_GOVERNMENT_REVOLUTION = 15;
    static constexpr int ACTION_REVOLUTION_BY_SOLDIERS = 16;
    static constexpr int ACTION_BONUS_VALUE = 17;
    static constexpr int ACTION_BONUS_STAT = 18;
    static constexpr int ACTION_FOR_UNITS = 19;
    static constexpr int ACTION_ANTIQUE_LEADER = 20;
    static constexpr int ACTION_ANTIQUE_WONDER = 21;
    static constexpr int ACTION_ANTIQUE_PACTS = 22;          ///< list
    static constexpr int ACTION_ANTIQUE_CIVIL_CARDS = 23;    ///< list
    static constexpr int ACTION_ANTIQUE_MILITARY_CARDS = 24; ///< list
    static constexpr int ACTION_WINNER_1 = 25;               ///< seats, -1 for none
    static constexpr int ACTION_WINNER_2 = 26;
    static constexpr int ACTION_WINNER_3 = 27;
    static constexpr int ACTION_WINNER_4 = 28;
    static constexpr int ACTION_GIVE_UP = 29; ///< seat
    static constexpr int ACTION_CONSUMPTION = 191;
    static constexpr int ACTION_CORRUPTION = 192;
    static constexpr int ACTION_REVOLUTION = 193; ///< 1 when unrest stopped the production
    static constexpr int ACTION_HUNGER = 194;     ///< food missing
    static constexpr int ACTION_ATTACKER_POS = 195;
    static constexpr int ACTION_DEFENDER_POS = 196;
    static constexpr int ACTION_UPGRADE_TO_CARD_ID = 1001;
    static constexpr int ACTION_PACT_RESOURCE = 1949; ///< 1 when a food was given for a resource
};

} // namespace zelvane::civ
