// Mission 3: a new era, a revolt that threatens, and the temple that ends it.
#include "dialogs/overview/PopulationDialog.h"
#include "dialogs/turn/ChangeEraDialog.h"
#include "tutorial/missions/Words.h"

namespace zelvane::civ {

namespace {

using namespace words;

// STILL_ANGRY and HAPPY lie off the main path and are reached through the script, when a card
// closes with nothing gained or the population table opens with no trouble left.
enum Bookmark {
    GREETING = 1,
    NEW_ERA,
    REVOLT,
    THE_TABLE,
    BUY_WORKER,
    LOOK_AGAIN,
    DISCONTENT,
    TAP_TEMPLE,
    STILL_ANGRY,
    HAPPY
};

// Shared by the pages REVOLT and STILL_ANGRY. It has to be defined above PAGES, whose initialiser
// reads it.
const Note REVOLT_NOTE{REVOLT_MARK, {16, -26}, 160, "REVOLUTION_TIP", 70};

// clang-format off
const std::vector<Page> PAGES = {
    {.bookmark = GREETING, .side = BOTTOM, .speech = "MISSION_3_START_1", .text = "MISSION_3_START_2",
     .button = NEXT, .notes = {{ring(Stat::HAPPY), {-12, -42}, 205, "HAPPY_TEXT"}}},
    {.side = RIGHT, .speech = "M3_END_TURN_TEXT_1", .text = "M3_END_TURN_TEXT_2", .tap = SANDGLASS},
    {.bookmark = NEW_ERA, .side = BOTTOM, .speech = "CHANGE_ERA_TEXT_1", .button = OK},

    {.bookmark = REVOLT, .side = RIGHT, .speech = "REVOLUTION_TEXT_1", .text = "REVOLUTION_TEXT_2",
     .button = NEXT, .notes = {REVOLT_NOTE}},
    {.side = RIGHT, .speech = "REVOLUTION_MAP_TEXT_1", .text = "REVOLUTION_MAP_TEXT_2", .tap = POPULATION_BUTTON},
    {.bookmark = THE_TABLE, .side = BOTTOM, .button = OK, .then = {CLOSE}, .allowed = {CLOSE},
     .notes = {{LOST_CITIZENS, {33, 2}, 170, "COUNTER_CITIZEN_ERA_TEXT", 277},
               {NEEDED_HAPPINESS, {18, -22}, 140, "REVOLUTION_HAPPY_TEXT", 270}},
     .favour = MOVE_UP},

    {.bookmark = BUY_WORKER, .side = LEFT,
     .speech = "M3_BUILD_FREE_WORKER_TEXT_1", .text = "M3_BUILD_FREE_WORKER_TEXT_2", .tap = ADD_WORKER},
    {.bookmark = LOOK_AGAIN, .side = RIGHT, .speech = "UNHAPPY_MAP_TEXT_1", .text = "UNHAPPY_MAP_TEXT_2",
     .tap = POPULATION_BUTTON, .lit = {FREE_WORKERS}},
    {.bookmark = DISCONTENT, .side = BOTTOM, .button = OK, .then = {CLOSE}, .allowed = {CLOSE},
     .notes = {{NEEDED_HAPPINESS, {18, -22}, 140, "UNHAPPY_WORKER_TEXT", 250}}, .favour = MOVE_UP},
    {.bookmark = TAP_TEMPLE, .side = RIGHT, .speech = "BUILD_CHURCH_TEXT_1", .text = "BUILD_CHURCH_TEXT_2",
     .tap = slot(Site::Temple), .then = {BUILD}, .lit = {FREE_WORKERS}},

    // Off the beaten track
    {.bookmark = STILL_ANGRY, .side = RIGHT, .speech = "REVOLUTION_MAP_TEXT_1", .text = "REVOLUTION_MAP_TEXT_2",
     .tap = POPULATION_BUTTON, .notes = {REVOLT_NOTE}},
    {.bookmark = HAPPY, .side = BOTTOM, .button = OK, .then = {CLOSE}, .allowed = {CLOSE},
     .notes = {{NEEDED_HAPPINESS, {18, -22}, 140, "HAPPY_OK_TEXT", 250}}, .favour = MOVE_UP},
};

// The player visits the population table twice: without a free worker to learn of the threat, and
// with one to see that a worker alone does not help. Free workers and the temple are therefore
// what tell the stages apart, and each closing dialog leads to the next thing missing.
Script getScript(const Student& student) {
    const bool hasFreeWorker = student.countFreeWorkers() > 0;
    // One worker on Religion is enough. This is asked before hasFreeWorker in the closing rows, so
    // a worker left over does not hold up the win.
    const bool hasTemple = student.countWorkersOn(Card::ID_RELIGION) > 0;
    // Matters when the population table opens with no free worker: it chooses between the
    // explanation and HAPPY.
    const bool isAngry = student.isThreatenedByRevolt();
    // Opening the population table with 1 free worker gives DISCONTENT even under threat, as that
    // row stands first; with 0 and a threat it gives the explanation, and THE_TABLE follows once
    // that is over. The closing rows of the two dialogs differ in their last line: with neither
    // temple nor worker, the table leads to BUY_WORKER, while a card leads to STILL_ANGRY, which
    // sends the player to the table. WIN waits after a card but not after the table.
    return {
        {MATCH_OPENED,                 ALWAYS,         show(GREETING)},
        {SHOWN<ChangeEraDialog>,       ALWAYS,         show(NEW_ERA).after(CARD_ARRIVES)},
        {read(NEW_ERA),                ALWAYS,         explain<Topic::ChangeOfEra>()},
        {CLOSING<ChangeEraDialog>,     ALWAYS,         show(REVOLT)},
        {SHOWN<PopulationDialog>,      hasFreeWorker,  show(DISCONTENT).after(0.8f)},
        {SHOWN<PopulationDialog>,      isAngry,        explain<Topic::Population>().after(1)},
        {SHOWN<PopulationDialog>,      OTHERWISE,      show(HAPPY).after(0.8f)},
        {explained(Topic::Population), !hasFreeWorker, show(THE_TABLE)},
        {CLOSING<PopulationDialog>,    hasTemple,      WIN},
        {CLOSING<PopulationDialog>,    hasFreeWorker,  show(TAP_TEMPLE)},
        {CLOSING<PopulationDialog>,    OTHERWISE,      show(BUY_WORKER)},
        {WORKER_BOUGHT,                ALWAYS,         show(LOOK_AGAIN).after(0.8f)},
        {CLOSING<CardDialog>,          hasTemple,      WIN.after(2.6f)},
        {CLOSING<CardDialog>,          hasFreeWorker,  show(TAP_TEMPLE)},
        {CLOSING<CardDialog>,          OTHERWISE,      show(STILL_ANGRY)},
    };
}
// clang-format on

} // namespace

// The list and the function are both local to this file, so this object is how the rest of the
// program gets at them.
const Course HAPPINESS_COURSE{PAGES, getScript};

} // namespace zelvane::civ
