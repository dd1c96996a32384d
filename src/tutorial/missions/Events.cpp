// Mission 6: the political phase, events, and the auction of a colony.
#include "dialogs/event/EventCardDialog.h"
#include "dialogs/move/HandDialog.h"
#include "dialogs/overview/CivDialog.h"
#include "dialogs/picker/SacrificeDialog.h"
#include "dialogs/row/TrackDialog.h"
#include "tutorial/missions/Words.h"

namespace zelvane::civ {

namespace {

using namespace words;

// The script jumps to these names, which follow the order of the pages. A page without a bookmark
// cannot be named in show(), so each place where the lesson may resume needs one. The numbers hold
// within this mission alone: OPEN_ROW is 5 here and 2 in the lesson about the card row.
enum Bookmark {
    GREETING = 1,
    POLITICS,
    OLDER_EVENT,
    NAVIGATION,
    OPEN_ROW,
    PLAY_CARTOGRAPHY,
    SET_SAIL,
    POLITICS_AGAIN,
    A_COLONY,
    BID_AGAIN,
    AUCTION_WON,
    PAY_UNITS,
    PAY_CARDS,
    PAY,
    SETTLED,
    THE_END
};

// clang-format off
const std::vector<Page> PAGES = {
    {.bookmark = GREETING, .side = BOTTOM, .speech = "MISSION_6_START_1", .text = "MISSION_6_START_2",
     .button = NEXT},
    {.side = LEFT, .speech = "MILITARY_HAND_TEXT_1", .text = "MILITARY_HAND_TEXT_2", .button = NEXT,
     .notes = {{MILITARY_TAB, {90, 26}, 340}}},
    {.side = RIGHT, .speech = "M6_END_TURN_TEXT_1", .text = "M6_END_TURN_TEXT_2", .tap = SANDGLASS},

    {.bookmark = POLITICS, .side = RIGHT, .speech = "M6_MILITARY_PHASE_TEXT_1", .text = "M6_MILITARY_PHASE_TEXT_2",
     .button = NEXT, .lit = {SANDGLASS}},
    {.side = RIGHT, .speech = "M6_MILITARY_PHASE_TEXT_3", .text = "M6_MILITARY_PHASE_TEXT_4", .button = NEXT},
    {.side = RIGHT, .speech = "M6_PLAY_EVENT_1", .text = "M6_PLAY_EVENT_2", .card = Card::ID_NEW_DEPOSITS},
    {.bookmark = OLDER_EVENT, .side = RIGHT, .speech = "M6_PLAY_EVENT_INFO", .button = NEXT, .lit = {BIG_CARD},
     .favour = HIDE_PANEL},
    {.side = LEFT, .speech = "CLOSE_EVENT_TEXT_1", .text = "CLOSE_EVENT_TEXT_2", .tap = EVENT_BUTTON},

    {.bookmark = NAVIGATION, .side = BOTTOM, .speech = "NAVIGATION_TEXT_1", .text = "NAVIGATION_TEXT_22",
     .button = NEXT, .notes = {{ring(Stat::NAVIGATION), {-10, -42}, 200, "NAVIGATION_TEXT_2"}}},
    {.side = BOTTOM, .speech = "CIVIC_INFO_TEXT_1", .text = "CIVIC_INFO_TEXT_2", .button = NEXT},
    {.side = BOTTOM, .speech = "CIVIC_INFO_TEXT_3", .text = "CIVIC_INFO_TEXT_4", .button = NEXT},
    {.bookmark = OPEN_ROW, .side = RIGHT, .speech = "TAKE_CIVIC_TEXT_1", .text = "TAKE_CIVIC_TEXT_2",
     .tap = CARD_ROW_BUTTON, .then = {TAKE_CARD, rowCard(0), CLOSE}},
    {.bookmark = PLAY_CARTOGRAPHY, .side = RIGHT, .speech = "PLAY_CIVIC_TEXT_1", .text = "PLAY_CIVIC_TEXT_2",
     .card = Card::ID_CARTOGRAPHY},
    {.bookmark = SET_SAIL, .side = LEFT, .speech = "GRATZ_PLAYED_CIVIC_TEXT_1", .text = "GRATZ_PLAYED_CIVIC_TEXT_2",
     .button = NEXT},
    {.side = RIGHT, .speech = "M6_END_PHASE_CIVIL", .text = "M6_END_PHASE_CIVIL_2",
     .tap = SANDGLASS, .lit = {MILITARY_TAB}},

    {.bookmark = POLITICS_AGAIN, .side = RIGHT,
     .speech = "M6_NEW_MILITARY_PHASE_TEXT_1", .text = "M6_NEW_MILITARY_PHASE_TEXT_2", .button = NEXT},
    {.side = RIGHT, .speech = "M6_PLAY_EVENT_AGAIN_1", .card = Card::ID_CRUSADES},
    {.bookmark = A_COLONY, .side = RIGHT, .speech = "COLONY_CARD_TEXT_1", .text = "COLONY_CARD_TEXT_2",
     .button = NEXT, .lit = {BIG_CARD}, .favour = HIDE_PANEL},
    {.side = LEFT, .speech = "COLONY_CARD_TEXT_3", .text = "COLONY_CARD_TEXT_4", .button = NEXT},
    {.side = LEFT, .speech = "COLONY_CARD_TEXT_5", .text = "COLONY_CARD_TEXT_6", .button = NEXT},
    {.side = LEFT, .speech = "COLONY_CARD_TEXT_7", .text = "COLONY_CARD_TEXT_8", .tap = COLONY_OK},
    {.bookmark = BID_AGAIN, .side = LEFT, .speech = "COLONY_BID_AGAIN_1", .text = "COLONY_BID_AGAIN_2",
     .tap = RAISE_BID, .then = {COLONY_OK}, .allowed = {LOWER_BID, COLONY_OK}},
    {.bookmark = AUCTION_WON, .side = LEFT, .speech = "COLONY_WON_1", .text = "COLONY_WON_2", .button = NEXT},
    {.side = LEFT, .speech = "COLONY_SACRIFICE_1", .button = NEXT,
     .notes = {{UNITS_TO_SEND, {-45, 10}, 270, "UNITS_NAVIGATION", 70},
               {CARDS_TO_SEND, {-45, 10}, 270, "CARDS_NAVIGATION", 70},
               {LEFT_TO_PAY, {-55, 0}, 270, "TO_PAY_NAVIGATION", 70}}},
    {.bookmark = PAY_UNITS, .side = LEFT, .speech = "COLONY_PAY_UNITS_1", .text = "COLONY_PAY_UNITS_2",
     .tap = SEND_UNITS, .then = {oneMore(Card::ID_WARRIOR), CONFIRM_CHOICE}},
    {.bookmark = PAY_CARDS, .side = LEFT, .speech = "COLONY_PAY_CARDS_1", .text = "COLONY_PAY_CARDS_2",
     .tap = SEND_CARDS},
    {.bookmark = PAY, .side = LEFT, .speech = "COLONY_PAY_1", .text = "COLONY_PAY_2", .tap = COLONY_OK},

    {.bookmark = SETTLED, .side = RIGHT, .speech = "GRATZ_COLONY_TEXT_1", .text = "GRATZ_COLONY_TEXT_2",
     .button = NEXT},
    {.side = RIGHT, .speech = "CIV_BUTTON_TEXT_1", .text = "CIV_BUTTON_TEXT_2",
     .tap = CITY_BUTTON, .then = {OVERVIEW_TABS[int(OverviewPage::Colonies)], CLOSE}},
    {.bookmark = THE_END, .side = RIGHT, .speech = "M6_GRATZ_TEXT_1", .text = "M6_GRATZ_TEXT_2", .button = FINISH},
};

// The player goes through two political phases, and navigation tells them apart. At 0 Cartography
// is still to come, so the turn opens with the explanation and POLITICS; at any other value it
// opens with POLITICS_AGAIN and leads to the colony. The answers are taken once, at the top, so
// the table describes the moment of the call and must be built anew after the player has acted.
Script getScript(const Student& student) {
    // Not the card just played: the player gives New Deposits, and the dialog then shows this
    // older event.
    const bool atFirstEvent = student.looksAt(Card::ID_DEVELOPMENT_OF_AGRICULTURE);
    // Here the player gives Crusades and the territory appears. The payment rows ask for it too,
    // so that closing a picker elsewhere does not call up a payment page.
    const bool atColony = student.looksAt(Card::ID_WEALTHY_TERRITORY);
    // With the colony on show, 2 leads to BID_AGAIN and 4 or more to AUCTION_WON. Other values,
    // such as the 0 before a bid, fall through to A_COLONY.
    const int bid = student.getHighestBid();
    const bool holdsCartography = student.holds(Card::ID_CARTOGRAPHY);
    // Finds the first thing still missing, units before cards. With a unit chosen and no card it
    // is PAY_CARDS, with both chosen PAY. Leaving a picker with nothing chosen therefore brings
    // its page back, and withdrawing the units later returns to PAY_UNITS.
    const Step pay = show(!student.offersUnits() ? PAY_UNITS : !student.offersCards() ? PAY_CARDS : PAY);
    // Rows of one event stand from the special to the general. The two rows with a bid come before
    // the plain atColony, which would otherwise take their place. The colony is asked about before
    // the pending action, or NAVIGATION could return after the auction. If a phase ends with an
    // action pending and no colony, neither row applies and no page is called up.
    return {
        {MATCH_OPENED,                    ALWAYS,                       show(GREETING)},
        {TURN_BEGUN,                      student.getNavigation() == 0, explain<Topic::MilitaryPhase>().after(1)},
        {TURN_BEGUN,                      OTHERWISE,                    show(POLITICS_AGAIN).after(1)},
        {explained(Topic::MilitaryPhase), ALWAYS,                       show(POLITICS)},
        {played(Card::ID_CRUSADES),       ALWAYS,                       CLOSE_PAGE},
        {played(Card::ID_NEW_DEPOSITS),   ALWAYS,                       CLOSE_PAGE},
        {SHOWN<EventCardDialog>,          atFirstEvent,                 show(OLDER_EVENT).after(1)},
        {POLITICS_ENDED,                  student.hasColony(),          show(SETTLED).after(1)},
        {POLITICS_ENDED,                  !student.hasPendingAction(),  show(NAVIGATION).after(1)},
        {CLOSING<TrackDialog>,            holdsCartography,             show(PLAY_CARTOGRAPHY)},
        {CLOSING<TrackDialog>,            OTHERWISE,                    show(OPEN_ROW)},
        {played(Card::ID_CARTOGRAPHY),    ALWAYS,                       show(SET_SAIL).after(1.5f)},
        {SHOWN<EventCardDialog>,          atColony && bid == 2,         show(BID_AGAIN).after(CARD_ARRIVES)},
        {SHOWN<EventCardDialog>,          atColony && bid >= 4,         show(AUCTION_WON).after(CARD_ARRIVES)},
        {SHOWN<EventCardDialog>,          atColony,                     show(A_COLONY).after(1)},
        {GONE<SacrificeDialog>,           atColony,                     pay},
        {GONE<HandDialog>,                atColony,                     pay},
        {CLOSING<CivDialog>,              ALWAYS,                       show(THE_END)},
    };
}
// clang-format on

} // namespace

// Must stay below PAGES: objects of one file are initialised from top to bottom, so a course
// placed higher would receive a list that is not constructed yet.
const Course EVENTS_COURSE{PAGES, getScript};

} // namespace zelvane::civ
