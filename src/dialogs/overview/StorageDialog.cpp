/*
 * Draws the store of the shown civilization: an upper shelf, two lower ones beneath a rule, and
 * the corruption that empty shelves bring. init() gets the places sorted into shelves from
 * StorageShelves and lays them out in one enlarged group, whose own units the positions below use.
 * Beside the shelves stand the three levels of corruption, of which the one expected next glows. A
 * storage bonus, if there is one, gets its own crate on the right.
 */
#include "dialogs/overview/StorageDialog.h"

#include "dialogs/explainer/ExplainerDialog.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/player/StorageShelves.h"
#include "view/hud/StatFigures.h"
#include "view/kit/TextStat.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

constexpr float ENLARGED = 1.2f;
/// All other places count from here.
constexpr Place STORE{.at = {-336, -235}, .scale = ENLARGED};
constexpr Point ROOM_FOR_BONUS{-30, 0};

constexpr float STEP = 40;
constexpr int PLACES_IN_ROW = 7;
constexpr int MOST_ROWS = 3;
/// The left end of the upper shelf, halfway up its rows.
constexpr Point UPPER_SHELF{190, 244};
// The first places of the lower shelves, which are their upper right ones.
constexpr Point LEFT_SHELF{230, 136};
constexpr Point RIGHT_SHELF{430, 136};
constexpr int LEAVING_OPACITY = 160;

constexpr Point RULE{280, 174};
constexpr engine::Size RULE_SIZE{360, 4};

struct Level {
    int emptyShelves;
    Point coins;

    int getCorruption() const { return emptyShelves * StorageShelves::CORRUPTION_PER_SHELF; }
};
// The coins of a level are as many as its empty shelves, and its loss is worked out from the same
// number.
constexpr Level LEVELS[] = {{1, {116, 262}}, {2, {116, 136}}, {3, {316, 136}}};
// From the coins
constexpr Place LOSS{.at = {0, -40}, .z = 1};
constexpr Place DIVIDER{.at = {44, -20}};
constexpr Place GLOW_PLACE{.at = {-4, -20}, .z = -1};
constexpr Point COIN_STEP{16, 0};

constexpr Place BONUS_CRATE{.at = {492, 238}, .scale = 1.25f};
constexpr Place BONUS_DISC{.at = {512, 260}, .scale = 0.8f};

void addPlace(Node& store, StorageShelves::Place place, Point at) {
    using enum StorageShelves::Place;
    Node* picture =
        addPicture(store, place == Empty ? "civ/storage_empty.png" : "civ/storage.png", {.at = at});
    // A leaving crate stays in its place, but faded and with a question mark over it.
    if (place != Leaving)
        return;
    picture->setOpacity(LEAVING_OPACITY);
    addText(store, "?", {.at = at, .z = 1});
}

void addUpperShelf(Node& store, const StorageShelves::Shelf& shelf) {
    const int places = int(shelf.size());
    // Rounded up to full rows: 10 places need 2 rows, and more than 21 still get 3.
    const int rows = std::min((places + PLACES_IN_ROW - 1) / PLACES_IN_ROW, MOST_ROWS);
    for (int index = 0; index < places; ++index) {
        // Rows fill from the bottom and are centered on the shelf's height. With 10 places, index
        // 8 is in row 1 at cell (1, 0.5), which is (230, 264). Beyond 21 the last row just grows
        // to the right: index 22 stands in its ninth place.
        const int row = std::min(index / PLACES_IN_ROW, MOST_ROWS - 1);
        const Point cell{float(index - row * PLACES_IN_ROW), float(row) - float(rows - 1) / 2};
        addPlace(store, shelf[index], UPPER_SHELF + cell * STEP);
    }
}

// Fills pairs from right to left, then goes down a row. From the left shelf's (230, 136), index 1
// is at (190, 136), index 2 at (230, 96) and index 3 at (190, 96).
void addLowerShelf(Node& store, const StorageShelves::Shelf& shelf, Point first) {
    for (int index = 0; index < std::ssize(shelf); ++index)
        addPlace(store, shelf[index], first - Point{float(index % 2), float(index / 2)} * STEP);
}

void addRule(Node& store) {
    // Cuts a strip of the rule's size out of the picture instead of squeezing the whole of it.
    const engine::Rect cut{0, 0, scaled(RULE_SIZE.width), scaled(RULE_SIZE.height)};
    put(store, engine::Sprite::create("civ/small_border.png", cut), {.at = RULE});
    // Two corners set apart by the rule's length, one for each end.
    addRow(store, "civ/decoration_corner.png", 2, {RULE_SIZE.width, 0}, {.at = RULE});
}

void addLevel(Node& store, const Level& level, bool isExpected) {
    addRow(store, "civ/corruption.png", level.emptyShelves, COIN_STEP, {.at = level.coins});
    addText(store, std::to_string(-level.getCorruption()) + " " + TextStat::getCharByType(Stat::RESOURCE),
            LOSS.movedBy(level.coins));
    Node* divider = addPicture(store, "civ/hr.png", DIVIDER.movedBy(level.coins));
    divider->setRotation(90);
    divider->setScaleX(0.3f);
    if (!isExpected)
        return;
    Node* glow = addPicture(store, "civ/yellow_bg.png", GLOW_PLACE.movedBy(level.coins));
    glow->setScaleY(0.75f);
    glow->setName(StorageDialog::GLOW);
}

void addBonus(Node& store, int bonus) {
    addPicture(store, "civ/storage.png", BONUS_CRATE);
    Node* disc = addPicture(store, "civ/yellow_circle.png", BONUS_DISC);
    // The figure hangs on the disc and not on the store, so its place is the disc's own middle and
    // it shares the disc's scale.
    addText(*disc, withSign(bonus), {.at = getMiddleUnits(*disc), .color = Palette::INK});
    disc->setName(StorageDialog::BONUS);
}

} // namespace

StorageDialog::StorageDialog(DialogManager* dialogManager)
    : PanelDialog(dialogManager, {.title = __("STORAGE"),
                                  .scale = {ENLARGED, ENLARGED},
                                  .ribbonY = 206,
                                  .closeButton = {316, 208},
                                  .hasHelpButton = true}) {}

bool StorageDialog::init() {
    if (!PanelDialog::init())
        return false;
    const Civilization& civilization = *gameClient->getShownCivilization();
    const StorageShelves shelves = StorageShelves::of(civilization);
    const int bonus = civilization.getStorageBonus();
    // With a bonus everything moves 30 to the left, because the extra crate reaches further right
    // than the shelves. A negative bonus counts as well.
    Node& store = *addGroup(getContent(), bonus != 0 ? STORE.movedBy(ROOM_FOR_BONUS) : STORE);
    addUpperShelf(store, shelves.upper);
    addRule(store);
    addLowerShelf(store, shelves.left, LEFT_SHELF);
    addLowerShelf(store, shelves.right, RIGHT_SHELF);
    // The levels are matched by the amount lost, so when the expected corruption equals none of
    // the three, none glows.
    for (const Level& level : LEVELS)
        addLevel(store, level, level.getCorruption() == civilization.getFutureCorruption());
    if (bonus != 0)
        addBonus(store, bonus);
    return true;
}

void StorageDialog::showHelp() {
    ExplainerDialog::create(getDialogManager(), Topic::Storage)->open();
}

} // namespace zelvane::civ
