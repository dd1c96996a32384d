// Mission 8: the last turn of a match, and the impacts that decide it.
#include "dialogs/journal/JournalDialog.h"
#include "dialogs/turn/ChangeEraDialog.h"
#include "tutorial/missions/Words.h"

namespace zelvane::civ {

namespace {

using namespace words;

// OPEN_JOURNAL and VISIT_RIVAL serve twice: as targets of show(), and in hasSeen() to prove that
// the lesson has come that far.
enum Bookmark { GREETING = 1, OPEN_JOURNAL, VISIT_RIVAL, TAP_WONDER, WONDER_FINISHED, MINE_UPGRADED };

// clang-format off
const std::vector<Page> PAGES = {
    {.bookmark = GREETING, .side = RIGHT, .speech = "M8_START_MISSION_1", .text = "M8_START_MISSION_2",
     .button = NEXT},
    {.side = RIGHT, .speech = "M8_IMPACT_INFO_1", .text = "M8_IMPACT_INFO_2", .button = NEXT},
    {.side = RIGHT, .speech = "M8_IMPACT_PLAY_1", .text = "M8_IMPACT_PLAY_2",
     .then = {EVENT_BUTTON, SANDGLASS, PORTRAIT}, .card = Card::ID_IMPACT_OF_INDUSTRY},

    {.bookmark = OPEN_JOURNAL, .side = RIGHT, .speech = "JOURNAL_TEXT_1", .text = "JOURNAL_TEXT_2",
     .tap = JOURNAL_BUTTON, .then = {CLOSE}},
    {.bookmark = VISIT_RIVAL, .side = RIGHT, .speech = "CHANGE_CIV_TEXT_1", .text = "CHANGE_CIV_TEXT_2",
     .tap = PORTRAIT, .then = {PORTRAIT}},
    {.bookmark = TAP_WONDER, .side = RIGHT, .speech = "COMPLETE_WONDER_TEXT_1", .text = "COMPLETE_WONDER_TEXT_2",
     .tap = slot(Site::FirstWonder), .then = {MORE_STAGES, BUILD_STAGES}},
    {.bookmark = WONDER_FINISHED, .side = RIGHT,
     .speech = "COMPLETED_WONDER_TEXT_1", .text = "COMPLETED_WONDER_TEXT_2", .button = NEXT},
    {.side = RIGHT, .speech = "ROPE_UPGRADE_TEXT_1", .text = "ROPE_UPGRADE_TEXT_2",
     .tap = slot(Site::Mine), .then = {UPGRADE}},
    {.bookmark = MINE_UPGRADED, .side = RIGHT, .speech = "COMPLETED_OIL_TEXT_1", .text = "COMPLETED_OIL_TEXT_2",
     .button = NEXT},
    {.side = RIGHT, .speech = "GRATZ_END_TURN_MISSION_8_TEXT_1", .text = "GRATZ_END_TURN_MISSION_8_TEXT_2",
     .tap = SANDGLASS},
};

// The player can open the journal or visit a rival at any moment, and may do so before the lesson
// asks for it. Rows about these look for a bookmark already seen, and go on just when the player's
// own city is in view.
Script getScript(const Student& student) {
    const bool isAtHome = student.looksAtOwnCity();
    // No wonder under construction, with Hollywood on show at home, is taken as Hollywood
    // finished. While stages remain the count is 0 or more and this stays false. The check for
    // home matters because the count concerns the first seat even when a rival's city is on
    // screen.
    const bool hasWonder = isAtHome && student.looksAt(Card::ID_HOLLYWOOD) && student.countStages() < 0;
    // Upgrading takes a worker off Bronze, so the sign is a number that falls: 2 is not yet, 1 is
    // done. It does not ask which card is closing.
    const bool hasUpgraded = isAtHome && student.countWorkersOn(Card::ID_BRONZE) < 2;
    // There is no row for the opening of the match; the lesson starts when the change of era
    // closes. The wonder stands above the mine, so if both hold as a card closes, WONDER_FINISHED
    // comes first.
    return {
        {CLOSING<ChangeEraDialog>,            ALWAYS,                      show(GREETING)},
        {played(Card::ID_IMPACT_OF_INDUSTRY), ALWAYS,                      CLOSE_PAGE},
        {POLITICS_ENDED,                      !student.hasPendingAction(), show(OPEN_JOURNAL).after(1)},
        {CLOSING<JournalDialog>,              isAtHome && student.hasSeen(OPEN_JOURNAL),
                                                                           show(VISIT_RIVAL)},
        {CITY_CHANGING,                       ALWAYS,                      CLOSE_PAGE},
        {CITY_SHOWN,                          isAtHome && student.hasSeen(VISIT_RIVAL),
                                                                           show(TAP_WONDER)},
        {CLOSING<CardDialog>,                 hasWonder,                   show(WONDER_FINISHED).after(2.4f)},
        {CLOSING<CardDialog>,                 hasUpgraded,                 show(MINE_UPGRADED).after(2)},
    };
}
// clang-format on

} // namespace

const Course LAST_TURN_COURSE{PAGES, getScript};

} // namespace zelvane::civ
