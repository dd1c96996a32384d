// Mission 7: a pact, a tactic, and an aggression.
#include "dialogs/fight/AttackDialog.h"
#include "dialogs/pact/AcceptPactDialog.h"
#include "tutorial/missions/Words.h"

namespace zelvane::civ {

namespace {

using namespace words;

// These are the pages getScript can jump to. A page without a bookmark cannot be named in a step,
// so it is reached by going on from the page before it; its place in PAGES therefore decides which
// lesson it belongs to.
enum Bookmark {
    // Counting starts at 1, so no bookmark has the value 0.
    GREETING = 1,
    PACT_ACCEPTED,
    THE_PACT,
    TACTIC_PLAYED,
    AN_ARMY,
    AGGRESSIONS,
    // This page and THE_RESULT both answer an attack dialog being shown; whether the aggression
    // card is still held decides between them.
    COMPARE,
    THE_RESULT,
    THE_END
};

// clang-format off
const std::vector<Page> PAGES = {
    {.bookmark = GREETING, .side = RIGHT, .speech = "M7_START_MISSION_1", .text = "M7_START_MISSION_2",
     .button = NEXT, .card = Card::ID_OPEN_BORDER_AGREEMENT},
    {.side = RIGHT, .speech = "M7_START_MISSION_3", .text = "M7_START_MISSION_4",
     .button = NEXT, .card = Card::ID_OPEN_BORDER_AGREEMENT},
    {.side = RIGHT, .speech = "M7_PACT_INFO_1", .text = "M7_PACT_INFO_2",
     .button = NEXT, .card = Card::ID_OPEN_BORDER_AGREEMENT},
    {.side = RIGHT, .speech = "M7_PACT_PLAY_1", .text = "M7_PACT_PLAY_2", .card = Card::ID_OPEN_BORDER_AGREEMENT},
    {.bookmark = PACT_ACCEPTED, .side = RIGHT, .speech = "PACT_CARD_TEXT_1", .text = "PACT_CARD_TEXT_2",
     .button = NEXT, .lit = {BIG_CARD}, .favour = HIDE_PANEL},
    {.side = LEFT, .speech = "PACT_CARD_TEXT_3", .text = "PACT_CARD_TEXT_4", .tap = PACT_SEEN},

    {.bookmark = THE_PACT, .side = BOTTOM, .speech = "M7_PACT_PLAYED_1", .text = "M7_PACT_PLAYED_2",
     .button = NEXT, .notes = {{PACT, {-28, -12}, 245, "PACT_ICON"}}},
    {.side = BOTTOM, .speech = "TACTIC_TEXT_1", .text = "TACTIC_TEXT_2",
     .button = NEXT, .notes = {{TACTIC, {0, -22}, 200, "TACTIC_TEXT_NO_TACTIC"}}},
    {.side = RIGHT, .speech = "TACTIC_CARD_TEXT_1", .text = "TACTIC_CARD_TEXT_2",
     .button = NEXT, .card = Card::ID_MEDIEVAL_ARMY},
    {.side = RIGHT, .speech = "PLAY_TACTIC_CARD_TEXT_1", .text = "PLAY_TACTIC_CARD_TEXT_2",
     .card = Card::ID_MEDIEVAL_ARMY},
    {.bookmark = TACTIC_PLAYED, .side = LEFT, .speech = "GRATZ_TACTIC_PLAYED_1", .text = "GRATZ_TACTIC_PLAYED_2",
     .button = NEXT},
    {.side = LEFT, .speech = "CAVALRY_INFO_1", .text = "CAVALRY_INFO_2", .button = NEXT,
     .lit = {slot(Site::Cavalry)}},
    {.side = LEFT, .speech = "CAVALRY_BUY_1", .text = "CAVALRY_BUY_2",
     .tap = slot(Site::Cavalry), .then = {BUILD}},
    {.bookmark = AN_ARMY, .side = LEFT, .speech = "GRATZ_TACTIC_PLAYED_3", .text = "GRATZ_TACTIC_PLAYED_4",
     .tap = SANDGLASS},

    {.bookmark = AGGRESSIONS, .side = RIGHT, .speech = "POLITICAL_ATTACK_TEXT_1", .text = "POLITICAL_ATTACK_TEXT_2",
     .button = NEXT, .card = Card::ID_ENSLAVE},
    {.side = RIGHT, .speech = "ABOUT_ATTACK_TEXT_1", .text = "ABOUT_ATTACK_TEXT_2", .button = NEXT},
    {.side = RIGHT, .speech = "ABOUT_ATTACK_TEXT_3", .text = "ABOUT_ATTACK_TEXT_4", .button = NEXT},
    {.side = RIGHT, .speech = "ABOUT_ATTACK_TEXT_5", .text = "ABOUT_ATTACK_TEXT_6", .button = NEXT},
    {.side = RIGHT, .speech = "DO_ATTACK_TEXT_1", .text = "DO_ATTACK_TEXT_2", .card = Card::ID_ENSLAVE},
    {.bookmark = COMPARE, .side = TOP, .speech = "ATTACK_DIALOG_TEXT_2", .button = NEXT,
     .notes = {{FIGHT_UNITS, {24, 0}, 90, "SACRIFICE_HELP_TEXT_1", 50}}},
    {.side = TOP, .speech = "ATTACK_DIALOG_TEXT_4", .tap = CONFIRM_FIGHT},
    {.bookmark = THE_RESULT, .side = TOP, .speech = "DEFEND_TEXT_2", .tap = CONFIRM_FIGHT},
    {.bookmark = THE_END, .side = BOTTOM, .speech = "M7_GRATZ_1", .text = "M7_GRATZ_2", .button = FINISH},
};

// The conditions are worked out here, once per call, and stored in the rows as plain values. A
// returned script therefore describes the student at the moment of the call and does not follow
// later changes.
Script getScript(const Student& student) {
    // Separates the two kinds of turn in this mission: without the card a turn opens with the pact
    // lesson, with it the turn opens with the lesson on aggressions.
    const bool holdsAggression = student.holds(Card::ID_ENSLAVE);
    // The tactic lesson waits until nothing is pending, as its pages ask for taps that a pending
    // action could get in the way of.
    const bool isTacticNext = student.holds(Card::ID_MEDIEVAL_ARMY) && !student.hasPendingAction();
    // Looking at the card is not enough, because its dialog can be closed without building. The
    // strength above 1 keeps AN_ARMY back in that case.
    const bool hasKnights = student.looksAt(Card::ID_KNIGHTS) && student.getStrength() > 1;
    // Where rows share a cue, the narrower condition has to stand above OTHERWISE, which is simply
    // true and would take every case if it came first. With the aggression in hand, TURN_BEGUN
    // leads to AGGRESSIONS after 1 second; without it, to GREETING. The last row needs THE_RESULT
    // to have been seen, so closing the student's own attack dialog before that does not end the
    // mission.
    return {
        {TURN_BEGUN,                             holdsAggression,             show(AGGRESSIONS).after(1)},
        {TURN_BEGUN,                             OTHERWISE,                   show(GREETING).after(1)},
        {played(Card::ID_OPEN_BORDER_AGREEMENT), ALWAYS,                      CLOSE_PAGE},
        {SHOWN<AcceptPactDialog>,                ALWAYS,                      show(PACT_ACCEPTED).after(1.4f)},
        {POLITICS_ENDED,                         isTacticNext,                show(THE_PACT).after(1)},
        {played(Card::ID_MEDIEVAL_ARMY),         ALWAYS,                      show(TACTIC_PLAYED).after(1)},
        {CLOSING<CardDialog>,                    hasKnights,                  show(AN_ARMY).after(2)},
        {SHOWN<AttackDialog>,                    holdsAggression,             show(COMPARE).after(1)},
        {SHOWN<AttackDialog>,                    OTHERWISE,                   show(THE_RESULT).after(1.5f)},
        {CLOSING<AttackDialog>,                  student.hasSeen(THE_RESULT), show(THE_END).after(1)},
    };
}
// clang-format on

} // namespace

// PAGES is filled at start-up and stands higher up in the same file, so it is ready when this
// course is built. Between different files that order would not be guaranteed.
const Course NEIGHBOURS_COURSE{PAGES, getScript};

} // namespace zelvane::civ
