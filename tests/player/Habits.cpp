/*
 * Rates how much a target attracts the player, from a table of places, targets and moods.
 * `getAppeal` searches `HABITS` from the top and takes the first row whose place and target both
 * fit, so special rows must stand above general ones. The number is a weight beside those of other
 * targets, not a probability.
 */
#include "player/Habits.h"

#include "framework/Dialog.h"
#include "player/Sight.h"
#include "view/NodeNames.h"

#include <string_view>

namespace zelvane::civ {

namespace {

constexpr std::string_view ANY;
constexpr std::string_view TABLE = "CivGameScene";
/// What is left of the appeal of something grey, except to the careless.
constexpr double GREY = 0.03;

// `appeal` is indexed with the number of the mood, so its three columns must keep the order in
// which `Mood` is declared.
struct Habit {
    // Compared with what `Sight::getPlace` gives: the name of a dialog, or `TABLE`.
    std::string_view place;
    std::string_view target;
    /// By mood.
    double appeal[3];
};

using namespace NodeName;
// The first row that fits holds.
// clang-format off
constexpr Habit HABITS[] = {
    //                                          sensible careless  hurried
    // What throws a match away is rare, so that most are played to their end.
    {"PauseDialog",     "NEW_GAME",            {0,       0.003,    0}},
    {"PauseDialog",     "LEAVE_MATCH",         {0,       0.003,    0}},
    {"PauseDialog",     "CLOSE_MATCH",         {0.3,     0.5,      0}},
    {"PauseDialog",     "UNDO_TURN",           {0.3,     1,        0}},
    {"PauseDialog",     "UNDO_ACTION",         {1,       2,        0}},
    {"PauseDialog",     "SETTINGS",            {0.1,     0.3,      0}},

    {TABLE,             SANDGLASS,             {0.2,     1,        100}},
    {TABLE,             PORTRAIT,              {0.1,     0.5,      3}},
    {TABLE,             CARD_ROW_BUTTON,       {8,       2,        1}},
    {TABLE,             CIVIL_TAB,             {5,       2,        1}},
    {TABLE,             MILITARY_TAB,          {1,       2,        1}},
    {TABLE,             "hand card",           {6,       2,        1}},
    {TABLE,             ADD_WORKER,            {6,       1,        1}},
    {TABLE,             "slot",                {2,       1,        1}},
    {TABLE,             ANY,                   {0.1,     0.5,      0.3}},

    {"TrackDialog",     Dialog::CLOSE_BUTTON,  {5,       3,        30}},
    {"TrackDialog",     "hand card",           {0.1,     1,        0.3}},
    {"HandDialog",      "hand card",           {5,       3,        10}},
    {"HandDialog",      "OK",                  {20,      5,        20}},
    {"EventCardDialog", Dialog::CLOSE_BUTTON,  {0.2,     1,        0.05}},
    {"CardDialog",      Dialog::CLOSE_BUTTON,  {1,       1,        3}},
    {ANY,               TAKE_CARD,             {20,      3,        1}},
    {ANY,               PLAY_CARD,             {20,      3,        1}},
    {ANY,               BUILD,                 {20,      3,        1}},
    {ANY,               UPGRADE,               {20,      3,        1}},
    {ANY,               BUILD_STAGES,          {20,      3,        1}},
    {ANY,               DESTROY,               {0.05,    0.5,      0.1}},

    {ANY,               "LETS_PLAY",           {8,       2,        8}},
    {ANY,               "YES",                 {8,       2,        8}},
    {ANY,               "OK",                  {8,       2,        8}},
    {ANY,               CONFIRM_CHOICE,        {3,       2,        2}},
    {ANY,               CONFIRM_FIGHT,         {3,       2,        8}},
    {ANY,               "one more",            {3,       2,        6}},
    {ANY,               "CANCEL",              {0.2,     1,        0.2}},
    {ANY,               Dialog::HELP_BUTTON,   {0.05,    0.5,      0.05}},
    {ANY,               Dialog::CLOSE_BUTTON,  {0.7,     1,        1}},
};
// clang-format on

bool fits(std::string_view pattern, std::string_view name) {
    // Names are compared whole, so "OK" doesn't fit a longer name that contains it. `ANY` fits
    // whatever stands in its column.
    return pattern == ANY || pattern == name;
}

} // namespace

// The order of the rows decides. "OK" gives a sensible player 20 in the `HandDialog`, because that
// row stands above the general one with 8. The row of `TABLE` with `ANY` ends the search for
// everything at the table: `DESTROY` gets 0.1 there, and its own row with 0.05 counts in other
// places. A new row for the table must therefore go above that one.
double getAppeal(const Sight& sight, const Target& target, Mood mood) {
    // A grey target keeps 3 percent of its weight: a grey sandglass draws a hurried player with
    // 100 * 0.03 = 3 instead of 100. The careless see no difference.
    const double look = target.looksEnabled || mood == Mood::Careless ? 1 : GREY;
    for (const Habit& habit : HABITS) {
        // An appeal of 0 ends the search as well, so a hurried player gets 0 for "UNDO_TURN" in
        // the `PauseDialog` and doesn't fall through to a later row.
        if (fits(habit.place, sight.getPlace()) && fits(habit.target, target.name))
            return look * habit.appeal[int(mood)];
    }
    // No row fits, so the target counts 1, or 0.03 if it looks grey and the player isn't careless.
    return look;
}

} // namespace zelvane::civ
