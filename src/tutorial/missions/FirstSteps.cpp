// Mission 1: a mine, a worker and a farm.
#include "dialogs/mission/WelcomeTutorialDialog.h"
#include "tutorial/missions/Words.h"

#include <vector>

namespace zelvane::civ {

namespace {

using namespace words;

// TAP_MINE and TAP_FARM are also the places to fall back to when a card is closed with nothing
// built.
enum Bookmark { FIRST_LOOK = 1, TAP_MINE, MINE_CARD, MINE_BUILT, TAP_FARM, BUILD_FARM, END_TURN };

// The lambda captures nothing and makes the dialog when it is called, so the step itself can be a
// compile-time constant. Its return type is spelled out to give a plain Dialog pointer.
constexpr Step WELCOME{.kind = Step::OPEN_DIALOG, .createDialog = [](DialogManager* dialogs) -> Dialog* {
                           return WelcomeTutorialDialog::create(dialogs, nullptr);
                       }};

// clang-format off
const std::vector<Page> PAGES = {
    {.bookmark = FIRST_LOOK, .side = BOTTOM, .button = NEXT,
     .notes = {{PORTRAIT, {18, -44}, 160, "AVATAR_HELP_TEXT_1"},
               {ring(Stat::FOOD), {6, -42}, 155, "RES_NR_TEXT_1"},
               {ring(Stat::FOOD), {42, 18}, 112, "RES_PROFIT_TEXT_1"}}},
    {.side = BOTTOM, .button = NEXT,
     .notes = {{ADD_WORKER, {-18, -36}, 205, "BUY_WORKER_TEXT"},
               {FREE_WORKERS, {8, -28}, 155, "FREE_WORKERS_TEXT"}}},
    {.bookmark = TAP_MINE, .side = RIGHT, .speech = "BUILD_MINE_TEXT_1", .text = "BUILD_MINE_TEXT_2",
     .tap = slot(Site::Mine), .lit = {FREE_WORKERS}},

    {.bookmark = MINE_CARD, .side = RIGHT, .speech = "MINE_CARD_INFO_TEXT_1", .button = NEXT,
     .notes = {{BIG_CARD, {160, 132}, 140, "MINE_CARD_INFO_COST", 200},
               {BIG_CARD, {65, -150}, 85, "MINE_CARD_INFO_PROFIT", 200}},
     .favour = HIDE_PANEL},
    {.side = LEFT, .speech = "BUILD_MINE_CARD_TEXT_1", .text = "BUILD_MINE_CARD_TEXT_2",
     .tap = BUILD, .allowed = {CLOSE},
     .notes = {{CIVIL_TAB, {-80, 26}, 50, "BUILD_MINE_CARD_CIVIL_ACTIONS"}}},

    {.bookmark = MINE_BUILT, .side = RIGHT, .speech = "CONGRATZ_BUILT_MINT", .text = "CONGRATZ_BUILT_MINT_2",
     .button = NEXT, .lit = {ring(Stat::RESOURCE)}},
    {.side = LEFT, .speech = "BUILD_WORKER_TEXT_1", .text = "BUILD_WORKER_TEXT_2", .tap = ADD_WORKER,
     .lit = {ring(Stat::FOOD)}},
    {.bookmark = TAP_FARM, .side = LEFT, .speech = "BUY_FARM_TEXT_1", .text = "BUY_FARM_TEXT_2",
     .tap = slot(Site::Farm)},
    {.bookmark = BUILD_FARM, .side = LEFT, .speech = "BUILD_FARM_CARD_TEXT_1", .text = "BUILD_FARM_CARD_TEXT_2",
     .tap = BUILD, .allowed = {CLOSE}},
    {.bookmark = END_TURN, .side = LEFT, .speech = "CONGRATZ_BUILT_FARM", .text = "CONGRATZ_BUILT_FARM_2",
     .tap = SANDGLASS, .lit = {CIVIL_TAB}},
};

// Opens with the welcome dialog and starts the pages once that is gone. From then on progress is
// read from the table, not from the last page shown, so a player who closes a card early is led
// back to the step still open.
Script getScript(const Student& student) {
    // The mine counts as built from the third worker on: 2 on Bronze is still no, 3 is yes. A
    // match set up with another number of workers needs another limit here.
    const bool hasMine = student.countWorkersOn(Card::ID_BRONZE) > 2;
    const bool hasFarm = student.countWorkersOn(Card::ID_AGRICULTURE) > 2;
    // The closing rows do not ask which card closes, so their order carries the lesson: mine, then
    // farm, then worker. With 3 workers on Bronze, 2 on Agriculture and a worker bought, the first
    // three fail and TAP_FARM follows; without the purchase it is MINE_BUILT, whose next page asks
    // for the worker. The opening rows do check the card, and stay silent for one already dealt
    // with.
    return {
        {MATCH_OPENED,                ALWAYS,                     WELCOME},
        {GONE<WelcomeTutorialDialog>, ALWAYS,                     show(FIRST_LOOK)},
        {SHOWN<CardDialog>,           student.looksAt(Card::ID_BRONZE) && !hasMine,
                                                                  show(MINE_CARD).after(CARD_ARRIVES)},
        {SHOWN<CardDialog>,           student.looksAt(Card::ID_AGRICULTURE) && !hasFarm,
                                                                  show(BUILD_FARM).after(1.5f)},
        {CLOSING<CardDialog>,         !hasMine,                   show(TAP_MINE)},
        {CLOSING<CardDialog>,         hasFarm,                    show(END_TURN).after(1.5f)},
        {CLOSING<CardDialog>,         !student.hasBoughtWorker(), show(MINE_BUILT).after(1.5f)},
        {CLOSING<CardDialog>,         OTHERWISE,                  show(TAP_FARM)},
        {WORKER_BOUGHT,               ALWAYS,                     show(TAP_FARM).after(0.8f)},
    };
}
// clang-format on

} // namespace

// A const object is local to its file unless a declaration with extern comes first, so other files
// can use this one just as long as an included header declares it.
const Course FIRST_STEPS_COURSE{PAGES, getScript};

} // namespace zelvane::civ
