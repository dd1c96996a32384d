/*
 * Draws the final standings and lets its caller reveal them step by step. The rows are built once,
 * in the order of the seats, so a seat number is also an index into `rows`; a new column takes its
 * position from the number of icons already there. `addColumn` puts in hidden gains, `showGain`
 * fades them in and `refreshTotal` reads the culture anew. `latestGain` knows only the newest
 * column, so its gains must be shown before the next column is added.
 */
#include "dialogs/end/ScoreTable.h"

#include "dialogs/end/ImpactIcon.h"
#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/component/Stat.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchEnd.h"
#include "game/player/Civilization.h"
#include "game/world/PendingAction.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Motion.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"
#include "view/pictures/PlayerAvatar.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// What depends on the number of seats.
struct Height {
    float panelScale;
    float ribbonY;
    float firstRowY;
    float columnLine;
};
// By the number of seats less `Match::MIN_PLAYERS`; a further size of match needs an entry here.
constexpr Height HEIGHTS[] = {{0.85f, 146, -18, 0.9f}, {1.1f, 192, 28, 1.18f}, {1.32f, 228, 70, 1.45f}};

/// What depends on the number of columns.
struct Width {
    float panelScale;
    float closeButtonX;
    float highlight;
    float rowLine;
};
constexpr Width NARROW{0.8125f, 215, 438, 1.6f};
constexpr Width WIDE{1.25f, 335, 687, 2.5f};
constexpr int MOST_COLUMNS_WHEN_NARROW = 2;
constexpr int MOST_COLUMNS_WITH_CULTURE_SIGN = 6;

constexpr float ROW_HEIGHT = 80;
constexpr float HIGHLIGHT_HEIGHT = 78;
/// For a player's picture and culture.
constexpr float SEAT_WIDTH = 178;
constexpr float WIDEST_COLUMN = 90;
constexpr float ROOM_FOR_COLUMNS = 500;
constexpr float CELL_MARGINS = 6;
constexpr float ICON_WIDTH = 85;
constexpr float LARGEST_ICON = 0.8f;

// From the left end of a row
constexpr Place AVATAR{.at = {44, 0}, .scale = 0.52f, .z = 2};
constexpr float TOTAL_SCALE = 0.66f;
constexpr Place TOTAL{.at = {131, 0}, .scale = TOTAL_SCALE, .z = 2};
constexpr Place NO_EVENTS{.at = {200, 0}, .z = 2, .anchor = Anchor::LEFT, .color = Palette::GOLD};
// From the middle of a cell
constexpr Place GAIN{.at = {0, 0}, .scale = 0.56f, .z = 2};

constexpr int LINE_Z = 1;
constexpr int ICON_ROW = -1;
constexpr engine::Color HAS_LEFT{150, 130, 108};
constexpr float FADE_TIME = 0.2f;

const Height& getHeight() {
    return HEIGHTS[gameClient->getPlayersCount() - Match::MIN_PLAYERS];
}

const Width& getWidth(int columns) {
    return columns <= MOST_COLUMNS_WHEN_NARROW ? NARROW : WIDE;
}

std::string describeCulture(int seat) {
    return TextStat::describe(gameClient->getCivilization(seat)->getStats().getCulture(), Stat::CULTURE);
}

// A dash for zero, a plus before a gain; a loss brings its own minus. Without the sign, 5 gives
// "+5" and -3 gives "-3".
std::string describeGain(int culture, bool withSign) {
    if (culture == 0)
        return "-";
    const std::string amount =
        withSign ? TextStat::describe(culture, Stat::CULTURE) : std::to_string(culture);
    return culture > 0 ? "+" + amount : amount;
}

// A fade that is still running would go on changing the opacity, so it is stopped first.
void showAtOnce(engine::Node& node) {
    node.stopAllActions();
    node.setOpacity(255);
}

} // namespace

// Measures

PanelDialog::Frame ScoreTable::getFrame(int columns) {
    return {.scale = {getWidth(columns).panelScale, getHeight().panelScale},
            .ribbonY = getHeight().ribbonY,
            .closeButton = {getWidth(columns).closeButtonX, getHeight().ribbonY},
            .background = DialogBackground::Plain};
}

// Up to five columns get the full 90 units; more of them share 500, so eight get 62.5 each. The
// lower limit of one avoids a division by zero.
float ScoreTable::getColumnWidth() const {
    return std::min(WIDEST_COLUMN, ROOM_FOR_COLUMNS / float(std::max(columns, 1)));
}

// Centres the table by its planned width, so nothing shifts while columns arrive. Without columns
// it keeps room for two, where the text goes: -(178 + 2 * 90) / 2 = -179.
float ScoreTable::getLeft() const {
    const int roomFor = columns == 0 ? MOST_COLUMNS_WHEN_NARROW : columns;
    return -(SEAT_WIDTH + getColumnWidth() * float(roomFor)) / 2;
}

// Higher rows stand lower, and -1 lies one row above the first seat. Without columns no icons need
// that space, so the rows move up by half a row.
float ScoreTable::getRowY(int row) const {
    const float withoutIcons = columns == 0 ? ROW_HEIGHT / 2 : 0;
    return getHeight().firstRowY + withoutIcons - ROW_HEIGHT * float(row);
}

Place ScoreTable::getCorner() const {
    return {.at = {getLeft() + AVATAR.at.x, getRowY(ICON_ROW)}};
}

// The column must already have been added, as the position is read from its icon.
engine::Point ScoreTable::getIconPosition(int column) const {
    return convertToWorldSpace(icons[column]->getPosition());
}

// The rows

bool ScoreTable::init() {
    for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat)
        addSeat(seat);
    // Works on the finished rows, so it has to follow the loop.
    highlightLeaders();
    return true;
}

void ScoreTable::addSeat(int seat) {
    const Player* player = gameClient->getMatch()->getPlayer(seat);
    const engine::Point start{getLeft(), getRowY(seat)};
    put(*this, PlayerAvatar::create(player), AVATAR.movedBy(start));
    if (columns == 0)
        addText(*this, __("NO_EVENTS"), NO_EVENTS.movedBy(start));
    // The line runs along the upper edge of the row; the first row needs one only when icons stand
    // above it.
    if (columns > 0 || seat > 0)
        addLine(*this, getWidth(columns).rowLine, {.at = {0, start.y + ROW_HEIGHT / 2}, .z = LINE_Z});

    const engine::Size area{scaled(getWidth(columns).highlight), scaled(HIGHLIGHT_HEIGHT)};
    const Row row{.highlight = put(*this, engine::Sprite::create("civ/small_bg_green.png", {{}, area}),
                                   {.at = {0, start.y}}),
                  .total = addNumber(*this, describeCulture(seat), TOTAL.movedBy(start))};
    row.highlight->setOpacity(0);
    row.highlight->setName(NodeName::leaderMark(seat));
    row.total->setName(NodeName::finalCulture(seat));
    if (!player->isPlaying())
        row.total->setColor(HAS_LEFT);
    rows.push_back(row);
}

void ScoreTable::refreshTotal(int seat) {
    popText(*rows[seat].total, describeCulture(seat), TOTAL_SCALE);
}

// There may be several leaders. Every row gets a fade, so a seat that has lost the lead goes dark
// in the same call; older fades are stopped so that two don't work on one opacity.
void ScoreTable::highlightLeaders() {
    const std::vector<int> leaders = MatchEnd::getLeaders();
    for (int seat = 0; seat < int(rows.size()); ++seat) {
        rows[seat].highlight->stopAllActions();
        rows[seat].highlight->runAction(std::ranges::count(leaders, seat) ? engine::fadeIn(FADE_TIME)
                                                                          : engine::fadeOut(FADE_TIME));
    }
}

// The columns

void ScoreTable::addColumn(const PendingAction& event, std::function<void()> iconTapped) {
    const float width = getColumnWidth();
    // Counts the icons before the new one is pushed. With five columns planned, the third begins
    // at -314 + 178 + 2 * 90 = 44.
    const float left = getLeft() + SEAT_WIDTH + width * float(icons.size());
    const float middleY = (getRowY(ICON_ROW) + getRowY(int(rows.size()) - 1)) / 2;
    addUprightLine(*this, getHeight().columnLine, {.at = {left, middleY}, .z = LINE_Z});
    // Replaces the pointers to the previous column's labels, which stay on the table but are out
    // of reach for `showGain` and `showEverything`.
    for (int seat = 0; seat < int(rows.size()); ++seat)
        rows[seat].latestGain = addGain(event, seat, left + width / 2);

    const int cardId = event.getCard()->getCardId();
    engine::Node* icon = put(*this, createImpactIcon(cardId, std::move(iconTapped)),
                             {.at = {left + width / 2, getRowY(ICON_ROW)},
                              .scale = std::min(LARGEST_ICON, (width - CELL_MARGINS) / ICON_WIDTH),
                              .z = LINE_Z});
    icon->setName(NodeName::impact(cardId));
    icon->setOpacity(0);
    icon->runAction(engine::fadeIn(FADE_TIME));
    icons.push_back(icon);
}

engine::Label* ScoreTable::addGain(const PendingAction& event, int seat, float x) {
    // A missing value and a gain of 0 both read "-", but the missing one takes the colour of a
    // seat that is no longer playing.
    const std::optional<int> gain = MatchEnd::getCultureGained(event, seat);
    engine::Label* label =
        addNumber(*this, describeGain(gain.value_or(0), columns <= MOST_COLUMNS_WITH_CULTURE_SIGN),
                  GAIN.movedBy({x, getRowY(seat)}));
    shrinkToWidth(*label, getColumnWidth() - CELL_MARGINS);
    label->setOpacity(0);
    if (!gain)
        label->setColor(HAS_LEFT);
    return label;
}

// Needs a column: `latestGain` is null until the first `addColumn`.
void ScoreTable::showGain(int seat) {
    rows[seat].latestGain->runAction(engine::fadeIn(FADE_TIME));
}

// Brings the newest column to its end state. Scale and text of a total are set again because a pop
// stopped midway may leave them unfinished. Before the first column `latestGain` is null, hence
// the early return.
void ScoreTable::showEverything() {
    if (icons.empty())
        return;
    showAtOnce(*icons.back());
    for (int seat = 0; seat < int(rows.size()); ++seat) {
        showAtOnce(*rows[seat].latestGain);
        engine::Label& total = *rows[seat].total;
        total.stopAllActions();
        total.setScale(TOTAL_SCALE);
        total.setText(describeCulture(seat));
    }
    highlightLeaders();
}

} // namespace zelvane::civ
