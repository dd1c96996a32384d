// Mission 5: a revolution, and the first unit.
#include "tutorial/missions/Words.h"

#include <vector>

namespace zelvane::civ {

namespace {

using namespace words;

// PLAY_REPUBLIC and TAP_WARRIORS are where the script sends a player after a card closes. The
// pages between MONARCHY and PLAY_REPUBLIC have no names, so the script cannot resume among them.
enum Bookmark {
    GREETING = 1,
    MONARCHY,
    PLAY_REPUBLIC,
    REPUBLIC,
    TAP_WARRIORS,
    BUILD_WARRIORS,
    WARRIORS_BUILT,
    THE_END
};

// clang-format off
const std::vector<Page> PAGES = {
    {.bookmark = GREETING, .side = BOTTOM, .speech = "MISSION_5_START_1", .text = "MISSION_5_START_2",
     .button = NEXT},
    {.side = BOTTOM, .speech = "GOVERNMENT_TEXT_1", .text = "GOVERNMENT_TEXT_2", .tap = GOVERNMENT},

    {.bookmark = MONARCHY, .side = LEFT, .speech = "GOVERNMENT_TEXT_3", .button = NEXT,
     .notes = {{BIG_CARD, {-150, -62}, 290, "GOVERNMENT_INFO_1", 70},
               {BIG_CARD, {-150, -132}, 305, "GOVERNMENT_INFO_2", 70},
               {BIG_CARD, {112, -180}, 255, "GOVERNMENT_INFO_3", 45}}},
    {.side = LEFT, .speech = "GOVERNMENT_TEXT_4", .text = "GOVERNMENT_TEXT_5", .button = NEXT, .lit = {BIG_CARD}},
    {.side = LEFT, .speech = "GOVERNMENT_TEXT_6", .text = "GOVERNMENT_TEXT_7", .button = NEXT, .lit = {BIG_CARD}},
    {.side = LEFT, .speech = "GOVERNMENT_TEXT_8", .text = "GOVERNMENT_TEXT_9", .tap = CLOSE},
    {.bookmark = PLAY_REPUBLIC, .side = RIGHT,
     .speech = "PLAY_GOVERNMENT_REVOLUTION_TEXT_1", .text = "PLAY_GOVERNMENT_REVOLUTION_TEXT_2",
     .card = Card::ID_REPUBLIC},
    {.bookmark = REPUBLIC, .side = LEFT, .speech = "GRATZ_GOVERNMENT_TEXT_1", .text = "GRATZ_GOVERNMENT_TEXT_2",
     .button = NEXT},

    {.side = BOTTOM, .text = "ATTACK_TEXT_1", .button = NEXT,
     .notes = {{ring(Stat::ATTACK), {-10, -42}, 200, "ATTACK_OK_TEXT"}}},
    {.side = LEFT, .speech = "BUILD_WARRIOR_TEXT_1", .text = "BUILD_WARRIOR_TEXT_2", .button = NEXT},
    {.bookmark = TAP_WARRIORS, .side = RIGHT, .speech = "BUILD_WARRIOR_TEXT_3", .text = "BUILD_WARRIOR_TEXT_4",
     .tap = slot(Site::Infantry)},
    {.bookmark = BUILD_WARRIORS, .side = LEFT,
     .speech = "BUILD_WARRIOR_CARD_TEXT_1", .text = "BUILD_WARRIOR_CARD_TEXT_2", .tap = BUILD, .allowed = {CLOSE}},
    {.bookmark = WARRIORS_BUILT, .side = LEFT,
     .speech = "BUILD_WARRIOR_BUILT_TEXT_1", .text = "BUILD_WARRIOR_BUILT_TEXT_2", .button = NEXT},
    {.side = RIGHT, .speech = "M5_END_PHASE_TEXT_1", .text = "M5_END_PHASE_TEXT_2", .tap = SANDGLASS},
    {.bookmark = THE_END, .side = RIGHT, .speech = "M5_COMPLETED_TEXT_1", .text = "M5_COMPLETED_TEXT_2",
     .button = FINISH, .notes = {{CIVIL_TAB, {-40, 26}, 20}}},
};

// Two card dialogs carry this lesson, so each row about one asks which card it shows; other cards
// match no row. Monarchy is just looked at, and closing it moves on. The warriors have to be
// built, so closing their card leads on or back depending on strength.
Script getScript(const Student& student) {
    // Also needed while the dialog is closing, so the card must still be found at that moment.
    const bool atMonarchy = student.looksAt(Card::ID_MONARCHY);
    const bool atWarriors = student.looksAt(Card::ID_WARRIOR);
    // Stands for "no warriors built yet", which works as long as the match begins with a strength
    // of 0. If something else gave strength first, opening the warriors would bring no page and
    // closing them would count as success.
    const bool isUnarmed = student.getStrength() == 0;
    // At strength 0, closing the warriors returns to TAP_WARRIORS; at 1 the narrower row fails and
    // the one below it shows WARRIORS_BUILT. Swapping those two would praise a player who built
    // nothing. The last row has no condition, so the next turn to begin ends the mission, whatever
    // was done before.
    return {
        {MATCH_OPENED,              ALWAYS,                  show(GREETING)},
        {SHOWN<CardDialog>,         atMonarchy,              show(MONARCHY).after(CARD_ARRIVES)},
        {CLOSING<CardDialog>,       atMonarchy,              show(PLAY_REPUBLIC)},
        {played(Card::ID_REPUBLIC), ALWAYS,                  show(REPUBLIC).after(2)},
        {SHOWN<CardDialog>,         atWarriors && isUnarmed, show(BUILD_WARRIORS).after(1.4f)},
        {CLOSING<CardDialog>,       atWarriors && isUnarmed, show(TAP_WARRIORS)},
        {CLOSING<CardDialog>,       atWarriors,              show(WARRIORS_BUILT).after(2)},
        {TURN_BEGUN,                ALWAYS,                  show(THE_END)},
    };
}
// clang-format on

} // namespace

// Takes the script as a function, not as a finished table, because its conditions depend on the
// student handed in.
const Course GOVERNMENTS_COURSE{PAGES, getScript};

} // namespace zelvane::civ
