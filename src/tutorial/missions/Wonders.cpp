// Mission 4: corruption and storage, a better mine, and a wonder in stages.
#include "dialogs/move/HandDialog.h"
#include "dialogs/overview/StorageDialog.h"
#include "dialogs/row/TrackDialog.h"
#include "tutorial/missions/Words.h"

#include <vector>

namespace zelvane::civ {

namespace {

using namespace words;

// Each name is the start of a stretch of pages that the script can enter. Several are entered more
// than once: when a dialog is closed with its task undone, the script shows the page that asked
// for it again.
enum Bookmark {
    // Shown when the match opens, and again whenever the card is closed while still in hand.
    TAP_IRON = 1,
    PLAY_IRON,
    IRON_KNOWN,
    OPEN_ROW,
    A_WONDER,
    OPEN_STORAGE,
    // Also serves as a memory: until this page has been seen, closing the storage leads back to
    // OPEN_STORAGE.
    IN_STORAGE,
    PRODUCTION,
    COUNT_RESOURCES,
    // Reached by closing the storage in the second turn, and again if the mine's card is closed
    // without an upgrade.
    TAP_MINE,
    UPGRADE_MINE,
    MINE_UPGRADED,
    TAP_WONDER,
    WONDER_CARD,
    // Once seen, this page switches off the rows for the first stage, so that finishing the wonder
    // in the next turn does not repeat them.
    STAGE_BUILT,
    END_SECOND_TURN,
    FINISH_WONDER,
    THE_END
};

// clang-format off
const std::vector<Page> PAGES = {
    {.bookmark = TAP_IRON, .side = RIGHT, .speech = "MISSION_4_START_1", .card = Card::ID_IRON},
    {.bookmark = PLAY_IRON, .side = LEFT, .speech = "PLAY_MINE_CARD_TEXT_1", .text = "PLAY_MINE_CARD_TEXT_2",
     .tap = PLAY_CARD, .allowed = {CLOSE}},
    {.bookmark = IRON_KNOWN, .side = RIGHT, .speech = "MINER_UPGRADE_TEXT_1", .text = "MINER_UPGRADE_TEXT_2",
     .button = NEXT},
    {.bookmark = OPEN_ROW, .side = RIGHT, .speech = "TRACK_M4_TEXT_1", .text = "TRACK_M4_TEXT_2",
     .tap = CARD_ROW_BUTTON, .then = {TAKE_CARD, rowCard(0), CLOSE}},

    {.bookmark = A_WONDER, .side = RIGHT, .speech = "WONDER_TEXT_1", .text = "WONDER_TEXT_2", .button = NEXT,
     .lit = {slot(Site::FirstWonder)}},
    {.side = BOTTOM, .speech = "CORRUPTION_TEXT_1", .text = "CORRUPTION_TEXT_2", .button = NEXT,
     .notes = {{CORRUPTION, {16, -18}, 130, "CORRUPTION_INFO"}}},
    {.side = TOP, .text = "USED_PACKEGES_TEXT_1", .button = NEXT,
     .notes = {{slot(Site::Mine), {20, -78}, 140, "MINE_PACKAGES", 70},
               {slot(Site::Farm), {-45, -55}, 300, "FARM_PACKAGES", 70}}},
    {.side = TOP, .text = "USED_PACKEGES_TEXT_2", .button = NEXT,
     .notes = {{slot(Site::Mine), {20, -78}, 140, "MINE_PACKAGES2", 70},
               {slot(Site::Farm), {-45, -55}, 300, "FARM_PACKAGES2", 70}}},
    {.side = BOTTOM, .text = "WIDGET_CLICK", .button = NEXT,
     .allowed = {ring(Stat::CULTURE), ring(Stat::SCIENCE), ring(Stat::RESOURCE), ring(Stat::FOOD),
                 ring(Stat::HAPPY)},
     .notes = {{ring(Stat::FOOD), {10, -42}, 160}, {ring(Stat::HAPPY), {-14, -42}, 210}}},
    {.bookmark = OPEN_STORAGE, .side = RIGHT, .speech = "STORAGE_TEXT_1", .text = "STORAGE_TEXT_2",
     .tap = STORAGE_BUTTON},
    {.bookmark = IN_STORAGE, .side = BOTTOM, .text = "USED_PACKEGES_TEXT_DIALOG", .button = OK, .then = {CLOSE},
     .allowed = {CLOSE}},
    {.bookmark = PRODUCTION, .side = RIGHT, .speech = "PRODUCTION_TEXT_1", .text = "PRODUCTION_TEXT_2",
     .button = NEXT},
    {.side = RIGHT, .speech = "DO_END_TURN_CORRUPTION_TEXT_1", .text = "DO_END_TURN_CORRUPTION_TEXT_2",
     .tap = SANDGLASS, .lit = {ring(Stat::RESOURCE)}},

    {.bookmark = COUNT_RESOURCES, .side = RIGHT, .speech = "LOOK_RES_TEXT_1", .text = "LOOK_RES_TEXT_2",
     .button = NEXT, .notes = {{ring(Stat::RESOURCE), {0, -42}, 185}}},
    {.side = BOTTOM, .speech = "CORRUPTION_TEXT_2_1", .text = "CORRUPTION_TEXT_2_2", .button = NEXT,
     .notes = {{CORRUPTION, {24, -18}, 130, "CORRUPTION_INFO_2"}}},
    {.side = RIGHT, .speech = "M4_STORAGE_TEXT_1", .text = "M4_STORAGE_TEXT_2",
     .tap = STORAGE_BUTTON, .then = {CLOSE}},
    {.bookmark = TAP_MINE, .side = RIGHT, .speech = "UPGRADE_MINE_CLICK_TEXT_1", .text = "UPGRADE_MINE_CLICK_TEXT_2",
     .tap = slot(Site::Mine)},
    {.bookmark = UPGRADE_MINE, .side = LEFT, .speech = "UPGRADE_MINE_TEXT_1", .text = "UPGRADE_MINE_TEXT_2",
     .tap = UPGRADE, .allowed = {CLOSE}},
    {.bookmark = MINE_UPGRADED, .side = RIGHT, .speech = "M4_UPGRADED_TEXT_1", .text = "M4_UPGRADED_TEXT_2",
     .button = NEXT},
    {.side = RIGHT, .speech = "UPGRADED_MINE_CLICK_TEXT_1", .text = "UPGRADED_MINE_CLICK_TEXT_2", .button = NEXT,
     .lit = {slot(Site::FirstWonder)}},
    {.bookmark = TAP_WONDER, .side = RIGHT, .speech = "WONDER_CLICK_TEXT_1", .text = "WONDER_CLICK_TEXT_2",
     .tap = slot(Site::FirstWonder)},
    {.bookmark = WONDER_CARD, .side = RIGHT, .speech = "WONDER_CARD_INFO_TEXT_1", .button = NEXT,
     .notes = {{BIG_CARD, {75, -84}, 80, "WONDER_CARD_INFO_COST", 150},
               {BIG_CARD, {55, -165}, 82, "WONDER_CARD_INFO_PROFIT", 180}},
     .favour = HIDE_PANEL},
    {.side = LEFT, .speech = "BUILD_WONDER_STAGE_CARD_TEXT_1", .text = "BUILD_WONDER_STAGE_CARD_TEXT_2",
     .tap = BUILD_STAGES, .allowed = {CLOSE}},
    {.bookmark = STAGE_BUILT, .side = RIGHT,
     .speech = "BUILT_WONDER_STAGE_CARD_TEXT_1", .text = "BUILT_WONDER_STAGE_CARD_TEXT_2", .button = NEXT},
    {.side = LEFT, .speech = "M4_BUILD_WORKER_TEXT_1", .text = "M4_BUILD_WORKER_TEXT_2", .tap = ADD_WORKER,
     .lit = {ring(Stat::FOOD), CORRUPTION}},
    {.bookmark = END_SECOND_TURN, .side = RIGHT,
     .speech = "WONDER_END_PHASE_TEXT_1", .text = "WONDER_END_PHASE_TEXT_2", .tap = SANDGLASS},

    {.bookmark = FINISH_WONDER, .side = RIGHT,
     .speech = "WONDER_CLICK_BUILD_ALL_TEXT_1", .text = "WONDER_CLICK_BUILD_ALL_TEXT_2",
     .tap = slot(Site::FirstWonder), .then = {MORE_STAGES, BUILD_STAGES}},
    {.bookmark = THE_END, .side = RIGHT, .speech = "WONDER_COMPLETED_TEXT_1", .text = "WONDER_COMPLETED_TEXT_2",
     .button = FINISH},
};

// The script keeps no progress of its own. It works out how far the student is from cards,
// workers, stages, actions and pages seen, so the same cue can lead to different pages as the
// mission goes on.
Script getScript(const Student& student) {
    // Still holding the card while looking at it means that it has not been played. Closing the
    // dialog then leads back to TAP_IRON, while a played card goes on through its own cue to
    // IRON_KNOWN.
    const bool atIron = student.looksAt(Card::ID_IRON) && student.holds(Card::ID_IRON);
    // The mine is tapped on its old card, so Bronze is the card looked at both before and after
    // the upgrade; hasIronMine tells the two apart.
    const bool atMine = student.looksAt(Card::ID_BRONZE);
    const bool hasIronMine = student.countWorkersOn(Card::ID_IRON) > 0;
    // Limits the wonder's card rows to one lesson. Before TAP_WONDER has been shown, a look at the
    // card must not start it, and after STAGE_BUILT it must not start again.
    const bool atFirstStage = student.looksAt(Card::ID_TAJ_MAHAL) && student.hasSeen(TAP_WONDER) &&
                              !student.hasSeen(STAGE_BUILT);
    // The rows use three ranges: below 0 sends the student back to the card row for a wonder, 0 is
    // a wonder with nothing built, and above 0 has at least one stage.
    const int stages = student.countStages();
    // Tells the two visits to the storage apart. The first comes when the actions are used up and
    // brings the explanation; the second comes early in the next turn, with actions left, and goes
    // on to the mine.
    const bool hasActions = student.countCivilActions() > 0;
    // Order matters among rows with the same cue. When the storage closes, an unseen IN_STORAGE is
    // tested first, then used-up actions, then the rest. When the wonder's card closes in the
    // first lesson, stages == 0 returns to TAP_WONDER, so the row below it can take a built stage
    // for granted and show STAGE_BUILT. At a new turn, 0 stages gives COUNT_RESOURCES, while 1
    // stage falls through to FINISH_WONDER.
    return {
        {MATCH_OPENED,              ALWAYS,                             show(TAP_IRON)},
        {SHOWN<CardDialog>,         atIron,                             show(PLAY_IRON).after(1.4f)},
        {CLOSING<CardDialog>,       atIron,                             show(TAP_IRON)},
        {played(Card::ID_IRON),     ALWAYS,                             show(IRON_KNOWN).after(1.5f)},
        {CLOSING<TrackDialog>,      stages < 0,                         show(OPEN_ROW)},
        {CLOSING<TrackDialog>,      OTHERWISE,                          show(A_WONDER)},
        {SHOWN<StorageDialog>,      !hasActions,                        explain<Topic::Storage>().after(1)},
        {explained(Topic::Storage), !hasActions,                        show(IN_STORAGE)},
        {CLOSING<StorageDialog>,    !student.hasSeen(IN_STORAGE),       show(OPEN_STORAGE)},
        {CLOSING<StorageDialog>,    !hasActions,                        show(PRODUCTION)},
        {CLOSING<StorageDialog>,    OTHERWISE,                          show(TAP_MINE)},
        {TURN_BEGUN,                stages == 0,                        show(COUNT_RESOURCES)},
        {SHOWN<CardDialog>,         atMine,                             show(UPGRADE_MINE).after(CARD_ARRIVES)},
        {CLOSING<CardDialog>,       atMine && hasIronMine,              show(MINE_UPGRADED).after(1.5f)},
        {CLOSING<CardDialog>,       atMine,                             show(TAP_MINE)},
        {SHOWN<CardDialog>,         atFirstStage,                       show(WONDER_CARD).after(CARD_ARRIVES)},
        {GONE<HandDialog>,          atFirstStage && stages > 0,         CLOSE_PAGE},
        {CLOSING<CardDialog>,       atFirstStage && stages == 0,        show(TAP_WONDER)},
        {CLOSING<CardDialog>,       atFirstStage,                       show(STAGE_BUILT).after(1.5f)},
        {WORKER_BOUGHT,             !hasActions,                        show(END_SECOND_TURN).after(0.8f)},
        {TURN_BEGUN,                OTHERWISE,                          show(FINISH_WONDER)},
        {CLOSING<CardDialog>,       student.owns(Card::ID_TAJ_MAHAL),   show(THE_END).after(1.5f)},
    };
}
// clang-format on

} // namespace

// The third value is a bookmark and not a position in PAGES, so adding or moving pages does not
// change which page it means.
const Course WONDERS_COURSE{PAGES, getScript, IN_STORAGE};

} // namespace zelvane::civ
