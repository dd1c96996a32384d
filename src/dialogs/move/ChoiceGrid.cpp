/*
 * Lays out a finished `Content` as a row of columns and hands the chosen technology back. The
 * number of columns picks the spread, from which the frame, the table and the distance between
 * columns are all derived, so they stay in step. Each column then gets its icon, its people, a
 * price if it has one, and either a button or a sign. The buttons refer to the columns stored in
 * `grid`, so these must not be changed or moved once init() has run.
 */
#include "dialogs/move/ChoiceGrid.h"

#include "dialogs/kit/CivAlertDialog.h"
#include "engine/ScrollView.h"
#include "framework/SoundManager.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/rules/Brain.h"
#include "view/kit/Buttons.h"
#include "view/kit/TextStat.h"
#include "view/pictures/BuildingIconFactory.h"
#include "view/pictures/PlayerAvatar.h"

#include <algorithm>

namespace zelvane::civ {

using Column = ChoiceGrid::Column;

namespace {

/// The panel for so many columns. The last row holds for all that are more: half a column peeps in and shows
/// that the table scrolls.
struct Spread {
    // The distance from the middle of one column to the middle of the next.
    float step;
    float panelWidth;
};
// Entry n - 1 is for n columns. Six need 6 * 106 = 636 and fit into the visible 690 - 44 = 646.
// Seven need 7 * 99 = 693, so about six and a half are seen.
constexpr Spread SPREADS[] = {{200, 440}, {170, 440}, {160, 574}, {125, 574},
                              {115, 640}, {106, 690}, {99, 690}};
constexpr float LEATHER_WIDTH = 574;
constexpr float TABLE_HEIGHT = 320;
constexpr float TABLE_MARGINS = 44;
constexpr Place TABLE{.at = {0, -18}, .anchor = Anchor::CENTER};
constexpr Place OWNER{.at = {65, -65}, .from = Anchor::TOP_LEFT, .scale = 0.7f, .z = 15};

// From the middle of the table, or of a column
constexpr float LINE_LENGTH = 275;
constexpr Place LINE{.at = {0, -2}};
constexpr Place DIVIDER{.at = {0, 12}};
constexpr Place ICON{.at = {0, 98}};
constexpr Place ERA{.at = {35, 135}, .z = 1};
constexpr Place WORKERS{.at = {0, 33}, .scale = 0.9f};
constexpr float WORKER_STEP = 30;
constexpr float WORKERS_WIDTH = 84;
constexpr Place PRICE{.at = {0, -26}, .scale = 1.2f};
constexpr Place BUTTON{.at = {0, -92}};

// A column that sums up a type
constexpr Place ERAS{.at = {0, 60}, .scale = 0.6f, .z = 1};
constexpr engine::Point ERA_STEP{22, 0};
constexpr Place ALL_WORKERS{.at = {-16, 23}, .scale = 0.8f};
constexpr Place WORKER_COUNT{.at = {2, 21}, .anchor = Anchor::LEFT};
constexpr Place YIELD{.at = {0, -26}, .scale = 0.75f};

constexpr float WORDS_WIDTH = 110;
struct SignLook {
    const char* text;
    float rotation;
    Place arrow, words;
};
constexpr SignLook UPGRADE_COST{"UPGRADE_COST", 270, {.at = {0, -26}, .scale = 0.6f}, {.at = {0, -82}}};
constexpr SignLook MAX_LEVEL{"MAX_LEVEL", 180, {.at = {0, -36}, .scale = 0.6f}, {.at = {0, -96}}};

/// In the order of `Purpose`.
constexpr const char* MARKS[] = {"civ/ico_check", "civ/ico_buy", "civ/ico_upgrade", "civ/ico_destroy"};

const Spread& getSpread(const ChoiceGrid::Content& grid) {
    // The clamp keeps the index within the array: an empty grid gets the first spread rather than
    // an index below zero, and nine columns get the seventh.
    return SPREADS[std::clamp<std::size_t>(grid.columns.size(), 1, std::size(SPREADS)) - 1];
}

PanelDialog::Frame getFrame(const ChoiceGrid::Content& grid) {
    // Only the width is stretched. For a width of 440 the scale is 440 / 574, about 0.77, the
    // ribbon is narrow and the close button stands at x = 206.
    const float width = getSpread(grid).panelWidth;
    return {.title = grid.title,
            .scale = {width / LEATHER_WIDTH, 1},
            .ribbon = width < LEATHER_WIDTH ? PanelDialog::Ribbon::Narrow : PanelDialog::Ribbon::Wide,
            .closeButton = {width / 2 - 14, 178}};
}

void addEra(engine::Node& node, int era, const Place& place) {
    addPicture(node, "civ/era_" + std::to_string(era) + ".png", place);
}

void addWorker(engine::Node& node, const Column& column, const Place& place) {
    const std::string frame = (column.isOutdated ? "worker_old_" : "worker_") +
                              std::to_string(column.technology->getType()) + ".png";
    put(node, engine::Sprite::createWithFrame(frame), place);
}

/// The place of one of several things that stand centred in a row.
engine::Point getOffset(int index, int count, engine::Point step) {
    // Three things at a step of 30 stand at -30, 0 and 30, two at -15 and 15. A single one stays
    // in the middle.
    return step * (float(index) - float(count - 1) / 2);
}

void addTechnology(engine::Node& node, const Column& column) {
    addEra(node, column.technology->getEra(), ERA);
    // Workers move closer together when they would not fit: two keep the step of 30, four get 84 /
    // 4 = 21. The max() avoids a division by zero where nobody works.
    const float step = std::min(WORKER_STEP, WORKERS_WIDTH / float(std::max(1, column.workers)));
    for (int worker = 0; worker < column.workers; ++worker)
        addWorker(node, column, WORKERS.movedBy(getOffset(worker, column.workers, {step, 0})));
}

std::string describeYield(const Card& technology) {
    // A unit shows just the attack sign, whatever else it gives. Other technologies show one sign
    // for each bonus, without amounts.
    if (technology.getKind() == Card::KIND_MILITARY)
        return TextStat::getCharByType(Stat::ATTACK);
    std::string icons;
    for (const Stat& bonus : technology.getBonuses().getStats())
        icons += TextStat::getCharByType(bonus.getId());
    return icons;
}

void addType(engine::Node& node, const Column& column) {
    addWorker(node, column, ALL_WORKERS);
    addText(node, "x" + std::to_string(column.workers), WORKER_COUNT);
    const int count = int(column.eras.size());
    for (int index = 0; index < count; ++index)
        addEra(node, column.eras[index], ERAS.movedBy(getOffset(index, count, ERA_STEP)));
    addNumber(node, describeYield(*column.technology), YIELD);
}

void addPrice(engine::Node& node, int price, bool isTooDear) {
    engine::Label* label = addText(node, std::to_string(price) + " *", PRICE);
    if (isTooDear)
        label->setColor(Palette::TOO_DEAR);
}

void addSign(engine::Node& node, const SignLook& look) {
    addPicture(node, "civ/arrow_help.png", look.arrow)->setRotation(look.rotation);
    // Each word gets a line of its own before the text is measured, so that it has to shrink as
    // little as possible to fit its column.
    shrinkToWidth(*addText(node, replaceAll(__(look.text), " ", "\n"), look.words), WORDS_WIDTH);
}

} // namespace

// The base is constructed before the members, so getFrame() still reads the full parameter; only
// afterwards is it moved into the member of the same name.
ChoiceGrid::ChoiceGrid(DialogManager* dialogManager, Content grid, Chosen chosen, Closed closed)
    : PanelDialog(dialogManager, getFrame(grid)), grid(std::move(grid)), chosen(std::move(chosen)) {
    setCallbackCancel([closed = std::move(closed)] {
        // Backing out is no refusal, so nobody must find an old reason and tell it.
        gameClient->getBrain()->removeError();
        if (closed)
            closed();
    });
}

bool ChoiceGrid::init() {
    if (!PanelDialog::init())
        return false;
    // This tests whether a seat is given, not its number, so seat 0 counts as well.
    if (grid.foreignSeat) {
        const Player* owner = gameClient->getMatch()->getPlayer(*grid.foreignSeat);
        put(*this, PlayerAvatar::create(owner), OWNER);
    }
    const int count = int(grid.columns.size());
    const float step = getSpread(grid).step;
    engine::Node& table = addTable(step * float(count));
    for (int index = 0; index < count; ++index) {
        engine::Node& node = *addGroup(table, {.at = getOffset(index, count, {step, 0})});
        addColumn(node, grid.columns[index]);
        // The divider belongs to the column on its right and stands half a step to the left of its
        // middle, which leaves none before the first column. The picture is a horizontal line,
        // turned to stand upright.
        if (index > 0)
            addPicture(node, "civ/hr.png", DIVIDER.movedBy({-step / 2, 0}))->setRotation(270);
    }
    return true;
}

engine::Node& ChoiceGrid::addTable(float width) {
    const float visibleWidth = getSpread(grid).panelWidth - TABLE_MARGINS;
    // The inner width is never below the visible one, so that few columns stay centred: two need
    // 340 of 396 and nothing scrolls. Eight need 792 and scroll within 646.
    const float wholeWidth = std::max(width, visibleWidth);
    engine::ScrollView* view = put(getContent(), engine::ScrollView::create(), TABLE);
    view->setContentSize({scaled(visibleWidth), scaled(TABLE_HEIGHT)});
    view->setInnerSize({scaled(wholeWidth), scaled(TABLE_HEIGHT)});
    // The group sits in the middle of the inner area because the columns are placed by offsets to
    // both sides of it.
    engine::Node& table = *addGroup(*view, {.at = {wholeWidth / 2, TABLE_HEIGHT / 2}});
    addPicture(table, "civ/hr.png", LINE)->setScale(wholeWidth / LINE_LENGTH, 1);
    return table;
}

void ChoiceGrid::addColumn(engine::Node& node, const Column& column) {
    put(node, BuildingIconFactory::createIcon(column.technology->getCardId()), ICON);
    // Eras are given only for a column that sums up a type, so their absence marks a single
    // technology.
    if (column.eras.empty())
        addTechnology(node, column);
    else
        addType(node, column);
    if (column.price)
        addPrice(node, *column.price, column.isTooDear);
    // A sign takes the place of the button, so such a column cannot be chosen. A price is drawn
    // regardless.
    if (column.sign == Column::Sign::None)
        addButton(node, column);
    else
        addSign(node, column.sign == Column::Sign::UpgradeCost ? UPGRADE_COST : MAX_LEVEL);
}

void ChoiceGrid::addButton(engine::Node& node, const Column& column) {
    const bool isGrey = column.isTooDear || column.refusal;
    // The purpose is used as an index, so MARKS must have an entry for each value of the enum, in
    // the same order. Build gives civ/ico_buy.
    const std::string mark = MARKS[static_cast<int>(grid.purpose)];
    // The handler keeps a reference to the column, so callers must pass an element of
    // `grid.columns` and not a temporary copy.
    CivButton* button =
        createDiscButton(Disc::Sandglass, getActivePlayerColor(), mark + (isGrey ? "_disabled.png" : ".png"),
                         [this, &column] { choose(column); });
    button->setEnabled(!isGrey);
    button->setName(getButtonName(column.technology->getCardId()));
    put(node, button, BUTTON);
}

void ChoiceGrid::choose(const Column& column) {
    SoundManager::playClick();
    if (column.refusal) {
        CivAlertDialog::create(getDialogManager(), {.text = __(column.refusal)})->open();
        return;
    }
    decide([this, technology = column.technology] { chosen(technology); });
}

} // namespace zelvane::civ
