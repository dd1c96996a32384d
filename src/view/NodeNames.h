// The names of the things on the table and in the dialogs that lessons point at and tests tap.
#pragma once

#include "view/map/CityPlan.h"

#include <string>

/// Whoever makes such a node names it with `setName`; others find it with `findByName` and ask it for its
/// place. A refresh may put a new node in its stead, so nobody keeps one.
namespace zelvane::civ::NodeName {

// Before and after the match
inline std::string seat(int number) {
    return "seat " + std::to_string(number);
}
inline constexpr const char* SKIP = "skip";
inline std::string impact(int cardId) {
    return "impact " + std::to_string(cardId);
}
inline std::string finalCulture(int seat) {
    return "final culture " + std::to_string(seat);
}
inline std::string leaderMark(int seat) {
    return "leader mark " + std::to_string(seat);
}

// The HUD
inline constexpr const char* PORTRAIT = "portrait";
inline constexpr const char* LEADER = "leader icon";
inline constexpr const char* GOVERNMENT = "government icon";
inline constexpr const char* PACT = "pact icon";
inline constexpr const char* TACTIC = "tactic bar";
inline constexpr const char* ADD_WORKER = "add worker";
inline constexpr const char* FREE_WORKERS = "free workers";
inline constexpr const char* CORRUPTION = "corruption coins";
inline constexpr const char* SANDGLASS = "sandglass";
inline constexpr const char* JOURNAL_BUTTON = "journal button";
inline constexpr const char* CITY_BUTTON = "city button";
inline constexpr const char* STORAGE_BUTTON = "storage button";
inline constexpr const char* POPULATION_BUTTON = "population button";
inline constexpr const char* CARD_ROW_BUTTON = "card row button";
/// By the stat's id less one.
inline constexpr const char* STAT_RINGS[] = {"resource ring", "food ring",    "attack ring",
                                             "culture ring",  "science ring", "navigation ring",
                                             "happy ring"};

// The map
inline std::string slot(Site site) {
    return "slot " + std::to_string(static_cast<int>(site));
}
inline constexpr const char* REVOLT_MARK = "revolt mark";
inline constexpr const char* HUNGER_MARK = "hunger mark";
inline constexpr const char* WAR_MARK = "war mark";

// The hand
inline constexpr const char* HAND = "hand";
inline constexpr const char* CIVIL_TAB = "civil tab";
inline constexpr const char* MILITARY_TAB = "military tab";

// The card row
inline std::string rowCard(int place) {
    return "row card " + std::to_string(place);
}
/// The civil actions that the cards of a plank cost.
inline std::string rowPrice(int actions) {
    return "row price " + std::to_string(actions);
}
inline constexpr const char* CARD_NAMES_BUTTON = "card names";
inline constexpr const char* ROW_CONFIRM_BUTTON = "confirm cards";

// The overview of a civilization, and the journal
inline constexpr const char* OVERVIEW_TABS[] = {"city tab", "colonies tab", "politics tab"};
inline constexpr const char* CONSTRUCTION_BADGE = "construction badge";
inline constexpr const char* OBSOLETE_BADGE = "obsolete badge";
inline constexpr const char* JOURNAL_LOUPE = "journal loupe";
inline constexpr const char* JOURNAL_COIN = "journal coin";

// The large card
inline constexpr const char* BIG_CARD = "big card";
inline constexpr const char* TAKE_CARD = "take card";
inline constexpr const char* PLAY_CARD = "play card";
inline constexpr const char* CHANGE_PEACEFULLY = "change peacefully";
inline constexpr const char* START_REVOLUTION = "start revolution";
inline constexpr const char* BUILD = "build";
inline constexpr const char* UPGRADE = "upgrade";
inline constexpr const char* DESTROY = "destroy";
inline constexpr const char* ERA_TABS[] = {"era tab A", "era tab I", "era tab II", "era tab III"};
inline constexpr const char* BUILD_STAGES = "build stages";
inline constexpr const char* MORE_STAGES = "more stages";
inline constexpr const char* FEWER_STAGES = "fewer stages";
inline constexpr const char* USE_MARSHAL = "use marshal";
inline constexpr const char* EXCHANGE_GOODS = "exchange goods";
inline constexpr const char* CANCEL_PACT = "cancel pact";

// The population table
inline constexpr const char* LOST_CITIZENS = "lost citizens";
inline constexpr const char* NEEDED_HAPPINESS = "needed happiness";

// Pickers
inline constexpr const char* CONFIRM_CHOICE = "confirm choice";
inline constexpr const char* CHOICE_TOTAL = "choice total";
/// By the card id of a unit technology, or the id of a stat.
inline std::string oneMore(int id) {
    return "one more " + std::to_string(id);
}
inline std::string oneFewer(int id) {
    return "one fewer " + std::to_string(id);
}

// Fights and pacts
inline std::string target(int seat) {
    return "target " + std::to_string(seat);
}
inline constexpr const char* PRICE_MARKER = "price marker";
inline constexpr const char* CONFIRM_FIGHT = "confirm fight";
inline constexpr const char* FIGHT_UNITS = "fight units";
inline constexpr const char* FIGHT_CARDS = "fight cards";
inline constexpr const char* FIGHT_LOUPE = "fight loupe";
inline constexpr const char* ATTACKER_SUM = "attacker sum";
inline constexpr const char* DEFENDER_SUM = "defender sum";
inline constexpr const char* LOOT = "loot";
inline std::string partner(int seat) {
    return "partner " + std::to_string(seat);
}
inline constexpr const char* SWAP_SIDES = "swap sides";
inline constexpr const char* OFFER_PACT = "offer pact";
inline constexpr const char* ACCEPT_PACT = "accept pact";
inline constexpr const char* REJECT_PACT = "reject pact";
inline constexpr const char* PACT_SEEN = "pact seen";

// Events
/// Ends the phase, opens the choice of a loss, or shows the next event of a replay.
inline constexpr const char* EVENT_BUTTON = "event button";
inline constexpr const char* CHOOSE_RESOURCES = "choose resources";
inline constexpr const char* CHOOSE_FOOD = "choose food";
inline constexpr const char* ACCEPT_GIFT = "accept gift";
inline constexpr const char* DECLINE_GIFT = "decline gift";
/// Makes the bid, and later the payment.
inline constexpr const char* COLONY_OK = "colony ok";
inline constexpr const char* COLONY_PASS = "colony pass";
inline constexpr const char* RAISE_BID = "raise bid";
inline constexpr const char* LOWER_BID = "lower bid";
inline constexpr const char* SEND_UNITS = "send units";
inline constexpr const char* SEND_CARDS = "send cards";
inline constexpr const char* UNITS_TO_SEND = "units to send";
inline constexpr const char* CARDS_TO_SEND = "cards to send";
inline constexpr const char* LEFT_TO_PAY = "left to pay";

} // namespace zelvane::civ::NodeName
