/*
 * Holds the content of the explainers as constant tables and looks one up by its topic. Each topic
 * has an array of pages, in the order in which they are leafed through, and EXPLANATIONS ties the
 * array to its topic and button behaviour. The explanations only view the arrays, and dialogs keep
 * references to the entries, so all of it has to stay in static storage.
 */
#include "dialogs/explainer/Explanations.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

using Page = Explanation::Page;

// clang-format off
constexpr Page CARD_ROW[] = {
    {"track_info1.json", "TRACK_INFO_COST_HEADER",    "TRACK_INFO_COST_TEXT",    {"TRACK_INFO_COST"}},
    {"track_info2.json", "TRACK_INFO_ORDER_HEADER",   "TRACK_INFO_ORDER_TEXT",   {"TRACK_INFO_ORDER"}},
    {"track_info3.json", "TRACK_INFO_DISCARD_HEADER", "TRACK_INFO_ORDER_TEXT_2", {"TRACK_INFO_ORDER_2"}},
    {"track_info4.json", "TRACK_INFO_ERA_HEADER",     "TRACK_INFO_ORDER_TEXT_3", {"TRACK_INFO_ORDER_3"}},
};

// The page count comes from the array's size, so these five rows count from "1/5" to "5/5", and a
// row added here needs no other change for the counter. The last row names no captions: its array
// holds three null pointers, and no label is given a text.
constexpr Page MILITARY_PHASE[] = {
    {"military_phase_info1.json", "MILITARY_PHASE_INFO_HEADER",            "MILITARY_PHASE_INFO_TEXT_1",
        {"TRACK_INFO_COST"}},
    {"military_phase_info2.json", "MILITARY_PHASE_CARD_TYPES_INFO_HEADER", "MILITARY_PHASE_CARD_TYPES_TEXT",
        {"HELP_EVENT", "HELP_COLONY", "HELP_PACT"}},
    {"military_phase_info3.json", "MILITARY_PHASE_CARD_TYPES_INFO_HEADER", "MILITARY_PHASE_CARD_TYPES_ATTACKS",
        {"HELP_AGGRESSION", "HELP_WAR"}},
    {"military_phase_info4.json", "MILITARY_PHASE_EVENTS_INFO_HEADER",     "MILITARY_PHASE_EVENTS_TYPE",
        {"DECK_FUTURE", "DECK_PRESENCE"}},
    {"military_phase_info5.json", "MILITARY_PHASE_EVENTS_INFO_HEADER",     "MILITARY_PHASE_EVENTS_TYPE_2"},
};

// The header is the same on all six pages, so the title reads the same while the player leafs
// through.
constexpr Page CHANGE_OF_ERA[] = {
    {"change_era_info1.json",   "CHANGE_ERA_INFO_HEADER", "CHANGE_ERA_INFO_1"},
    {"change_era_info1_1.json", "CHANGE_ERA_INFO_HEADER", "CHANGE_ERA_INFO_2",
        {"HELP_NEW_ERA", "HELP_OUTDATED"}},
    {"change_era_info2.json",   "CHANGE_ERA_INFO_HEADER", "CHANGE_ERA_INFO_3",
        {"HELP_LEADER", "HELP_UNFINISHED_WONDER"}},
    {"change_era_info3.json",   "CHANGE_ERA_INFO_HEADER", "CHANGE_ERA_INFO_4",
        {"HELP_PACT", "HELP_HAND"}},
    {"change_era_info4.json",   "CHANGE_ERA_INFO_HEADER", "CHANGE_ERA_INFO_5"},
    {"change_era_info5.json",   "CHANGE_ERA_INFO_HEADER", "CHANGE_ERA_INFO_6"},
};

// Four of these pages fill all three caption slots or come close to it; three is the limit, as a
// fourth caption would not compile.
constexpr Page POPULATION[] = {
    {"population_info1.json", "POPULATION_INFO_HEADER",             "POPULATION_INFO_1",
        {"HELP_CITIZENS", "HELP_WORKERS", "HELP_EMPLOYEES"}},
    {"population_info2.json", "POPULATION_INFO_HEADER",             "POPULATION_INFO_2",
        {"HELP_COST_WORKER", "HELP_REQUIRED_HAPPY", "HELP_CONSUMPTION"}},
    {"population_info3.json", "POPULATION_CONSUMPTION_INFO_HEADER", "POPULATION_INFO_3",
        {"HELP_CONSUMPTION", "HELP_FOOD_MISSING"}},
    {"population_info4.json", "POPULATION_HAPPY_INFO_HEADER",       "POPULATION_INFO_4",
        {"HELP_HAPPINESS_MISSING", "HELP_DISCONTENT", "REVOLUTION"}},
    {"population_info5.json", "POPULATION_CITIZEN_INFO_HEADER",     "POPULATION_INFO_5",
        {"HELP_NEW_ERA", "HELP_COLONY"}},
};

// Captions go to the labels by position: "STORAGE_1" to "text_1", "STORAGE_3" to "text_3".
// Reordering them moves the texts in the picture.
constexpr Page STORAGE[] = {
    {"storage_info1.json", "STORAGE_INFO_STORAGES_HEADER",   "STORAGE_INFO_TEXT_1",
        {"STORAGE_1", "STORAGE_2", "STORAGE_3"}},
    {"storage_info2.json", "STORAGE_INFO_PACKAGES_HEADER",   "STORAGE_INFO_TEXT_2",
        {"PACKAGE_EMPTY", "PACKAGE_TO_USE", "PACKAGE_FREE"}},
    {"storage_info3.json", "STORAGE_INFO_CORRUPTION_HEADER", "STORAGE_INFO_TEXT_3",
        {"CORRUPTION_DESC_1", "CORRUPTION_DESC_2", "CORRUPTION_DESC_3"}},
    {"storage_info4.json", "STORAGE_INFO_BONUS_HEADER",      "STORAGE_INFO_TEXT_4",
        {"BONUS_PACKAGES"}},
};

// A new topic needs a row here besides its enum value. `holdsButtons` matters on the way forward;
// the first page and pages reached by PREV respond at once.
constexpr Explanation EXPLANATIONS[] = {
    {.topic = Topic::CardRow,       .pages = CARD_ROW,       .holdsButtons = true},
    {.topic = Topic::MilitaryPhase, .pages = MILITARY_PHASE, .holdsButtons = true},
    {.topic = Topic::ChangeOfEra,   .pages = CHANGE_OF_ERA,  .holdsButtons = false},
    {.topic = Topic::Population,    .pages = POPULATION,     .holdsButtons = false},
    {.topic = Topic::Storage,       .pages = STORAGE,        .holdsButtons = true},
};
// clang-format on

} // namespace

const Explanation& getExplanation(Topic topic) {
    // Compares the `topic` of each row and takes the first match. The result is dereferenced
    // without a check, so the topic must be in the table, as all five enum values are.
    return *std::ranges::find(EXPLANATIONS, topic, &Explanation::topic);
}

} // namespace zelvane::civ
