// Mission 2: the card row, a leader, and a technology from the row to its first building.
#include "dialogs/row/TrackDialog.h"
#include "tutorial/missions/Words.h"

#include <vector>

namespace zelvane::civ {

namespace {

using namespace words;

// The pages that take the leader and the yellow card have no bookmark, so the script reaches them
// by way of PRESS_IN_HAND and YELLOW_CARDS, the pages before them.
enum Bookmark {
    CULTURE = 1,
    OPEN_ROW,
    THE_ROW,
    TAP_PRESS,
    TAKE_PRESS,
    PRESS_IN_HAND,
    YELLOW_CARDS,
    PLAY_LEADER,
    TAP_LABORATORY,
    BUILD_LABORATORY,
    END_TURN,
    PLAY_PRESS,
    TAP_LIBRARY,
    BUILD_LIBRARY,
    THE_END
};

// clang-format off
const std::vector<Page> PAGES = {
    {.bookmark = CULTURE, .side = BOTTOM, .button = NEXT,
     .notes = {{ring(Stat::CULTURE), {0, -42}, 170, "CULTURE_TEXT"},
               {ring(Stat::SCIENCE), {28, -36}, 115, "SCIENCE_TEXT", 200}}},
    {.side = BOTTOM, .speech = "LEADER_TEXT_1", .text = "LEADER_TEXT_2", .button = NEXT,
     .notes = {{LEADER, {-26, -28}, 222, "LEADER_TEXT_NO_LEADER"}}},
    {.bookmark = OPEN_ROW, .side = RIGHT, .speech = "TRACK_TEXT_1", .text = "TRACK_TEXT_2",
     .tap = CARD_ROW_BUTTON},

    {.bookmark = THE_ROW, .side = RIGHT, .speech = "DRAW_CARD_TEXT_1", .text = "DRAW_CARD_TEXT_2",
     .button = NEXT, .lit = {CIVIL_TAB, rowPrice(1), rowPrice(2), rowPrice(3)}},
    {.bookmark = TAP_PRESS, .side = BOTTOM, .speech = "DRAW_CARD_TEXT_3", .text = "DRAW_CARD_TEXT_4",
     .tap = rowCard(1), .favour = FORBID_DRAGGING},
    {.bookmark = TAKE_PRESS, .side = LEFT,
     .speech = "TAKE_PRINTING_PRESS_TEXT_1", .text = "TAKE_PRINTING_PRESS_TEXT_2",
     .tap = TAKE_CARD, .allowed = {CLOSE}},
    {.bookmark = PRESS_IN_HAND, .side = TOP,
     .speech = "DRAW_LEADER_TEXT_INFO_1", .text = "DRAW_LEADER_TEXT_INFO_2", .button = NEXT,
     .notes = {{CIVIL_TAB, {80, 26}, 30, "DRAW_LEADER_TEXT_HAND"}}},
    {.side = BOTTOM, .speech = "DRAW_LEADER_TEXT_1", .text = "DRAW_LEADER_TEXT_2",
     .tap = rowCard(2), .favour = FORBID_TAPPING},
    {.bookmark = YELLOW_CARDS, .side = BOTTOM,
     .speech = "DRAW_YELLOW_CARD_TEXT_1", .text = "DRAW_YELLOW_CARD_TEXT_2", .button = NEXT},
    {.side = BOTTOM, .speech = "DRAW_YELLOW_CARD_TEXT_3", .text = "DRAW_YELLOW_CARD_TEXT_4",
     .tap = rowCard(0), .favour = FORBID_TAPPING},

    {.bookmark = PLAY_LEADER, .side = TOP, .speech = "PLAY_LIDER_TEXT_1", .text = "PLAY_LIDER_TEXT_2",
     .card = Card::ID_LEADER_INVENTOR},
    {.bookmark = TAP_LABORATORY, .side = RIGHT, .speech = "BUILD_LAB_TEXT_1", .text = "BUILD_LAB_TEXT_2",
     .tap = slot(Site::Laboratory), .lit = {LEADER}},
    {.bookmark = BUILD_LABORATORY, .side = LEFT, .speech = "BUILD_LAB_CARD_TEXT_1",
     .tap = BUILD, .allowed = {CLOSE}},
    {.bookmark = END_TURN, .side = RIGHT,
     .speech = "GRATZ_END_TURN_MISSION_2_TEXT_1", .text = "GRATZ_END_TURN_MISSION_2_TEXT_2", .tap = SANDGLASS},

    {.bookmark = PLAY_PRESS, .side = RIGHT, .speech = "PLAY_PP_TEXT_1", .text = "PLAY_PP_TEXT_2",
     .card = Card::ID_PRINTING_PRESS},
    {.bookmark = TAP_LIBRARY, .side = LEFT, .speech = "CLICK_PP_TEXT_1", .text = "CLICK_PP_TEXT_2",
     .tap = slot(Site::Library)},
    {.bookmark = BUILD_LIBRARY, .side = LEFT, .speech = "BUILD_LIB_CARD_TEXT_1", .text = "BUILD_LIB_CARD_TEXT_2",
     .tap = BUILD, .allowed = {CLOSE}},
    {.bookmark = THE_END, .side = LEFT, .speech = "END_MISSION_2_TEXT_1", .text = "END_MISSION_2_TEXT_2",
     .button = FINISH},
};

// The first half takes place in the card row and is steered by the size of the hand; the second
// half is on the table and is steered by the card on show. One kind of card dialog serves both, so
// most conditions here exist to tell which of its uses is meant.
Script getScript(const Student& student) {
    // Measures progress in the row: 0 before the press is taken, 1 with it, 2 with the leader, 3
    // with the yellow card. Closing the row at 2 leads back to OPEN_ROW, at 3 on to PLAY_LEADER.
    // This relies on a hand that is empty at the start.
    const int cards = student.countCivilCards();
    // True while the row is open, also beneath a large card. It separates a card looked at for
    // taking from one looked at for building.
    const bool isInRow = student.hasOpen(TrackDialog::TAG);
    const bool atLaboratory = student.looksAt(Card::ID_PHILOSOPHY);
    // The press is shown large more than once, first when it is taken from the row. The bookmark
    // limits this to the time after it was played, when its card is opened to build the library.
    const bool atLibrary = student.looksAt(Card::ID_PRINTING_PRESS) && student.hasSeen(TAP_LIBRARY);
    const bool hasLibrary = student.countWorkersOn(Card::ID_PRINTING_PRESS) > 0;
    // Decides whether the laboratory was built: actions left as its card closes mean that it was
    // not, and TAP_LABORATORY returns; with 0 the lesson goes on to END_TURN. This holds as long
    // as building uses up the last action, so a change to the costs or to the start of the match
    // must keep that true.
    const bool hasActions = student.countCivilActions() > 0;
    // The rows with isInRow stand above those for the laboratory and library, so an open row takes
    // precedence. Closing the press there with 0 cards returns to TAP_PRESS; with 1 it shows
    // PRESS_IN_HAND. The explanation of the row asks for an empty hand, so reopening it with 1 or
    // 2 cards does not repeat it. For the library the narrower row comes first again, or THE_END
    // would never be reached.
    return {
        {MATCH_OPENED,                     ALWAYS,                      show(CULTURE)},
        {SHOWN<TrackDialog>,               cards == 0,                  explain<Topic::CardRow>().after(0.9f)},
        {explained(Topic::CardRow),        ALWAYS,                      show(THE_ROW)},
        {SHOWN<CardDialog>,                isInRow,                     show(TAKE_PRESS).after(CARD_ARRIVES)},
        {CLOSING<CardDialog>,              isInRow && cards == 0,       show(TAP_PRESS)},
        {CLOSING<CardDialog>,              isInRow,                     show(PRESS_IN_HAND)},
        {CARD_TAKEN,                       cards == 2,                  show(YELLOW_CARDS)},
        {CLOSING<TrackDialog>,             cards < 3,                   show(OPEN_ROW)},
        {CLOSING<TrackDialog>,             OTHERWISE,                   show(PLAY_LEADER).after(1)},
        {played(Card::ID_LEADER_INVENTOR), ALWAYS,                      show(TAP_LABORATORY).after(1)},
        {SHOWN<CardDialog>,                atLaboratory,                show(BUILD_LABORATORY).after(CARD_ARRIVES)},
        {CLOSING<CardDialog>,              atLaboratory && hasActions,  show(TAP_LABORATORY)},
        {CLOSING<CardDialog>,              atLaboratory,                show(END_TURN).after(1.5f)},
        {TURN_BEGUN,                       ALWAYS,                      show(PLAY_PRESS).after(1.5f)},
        {played(Card::ID_PRINTING_PRESS),  ALWAYS,                      show(TAP_LIBRARY).after(2)},
        {SHOWN<CardDialog>,                atLibrary,                   show(BUILD_LIBRARY).after(1.5f)},
        {CLOSING<CardDialog>,              atLibrary && hasLibrary,     show(THE_END).after(3)},
        {CLOSING<CardDialog>,              atLibrary,                   show(TAP_LIBRARY)},
    };
}
// clang-format on

} // namespace

// Both arguments must be defined above, and the bookmarks in the pages and in the script must come
// from the same enum, since a number from another mission would name another page.
const Course LEADERS_AND_CARDS_COURSE{PAGES, getScript};

} // namespace zelvane::civ
