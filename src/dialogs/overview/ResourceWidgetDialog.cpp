/*
 * Lays out a table that breaks one figure down by its sources, a row for each player and a column
 * for each source. create() collects the sources once and the dialog keeps them, so the columns
 * stay as they were on opening. Grid derives the measures from the number of sources and players;
 * the constructor needs them for the frame, and init() and addSources() work them out again from
 * the same sources, so the parts line up. Faces and totals hang on the table itself, the source
 * columns on a scroll view laid over its right part.
 */
#include "dialogs/overview/ResourceWidgetDialog.h"

#include "engine/ScrollView.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "view/hud/StatFigures.h"
#include "view/kit/TextStat.h"
#include "view/pictures/PlayerAvatar.h"
#include "view/pictures/SourceIcon.h"

#include <algorithm>
#include <map>

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr Size LEATHER{574, 379};
constexpr Size MARGINS{44, 74};
constexpr float TABLE_BELOW_TOP = 50;

constexpr float FIRST_COLUMN = 160;
constexpr float ROW = 80;

/// The measures of the table.
struct Grid {
    explicit Grid(const std::vector<StatSource>& sources) {
        constexpr float COLUMN = 65;
        /// Narrower, so that the next one peeps in.
        constexpr float SCROLLING_COLUMN = 61;
        constexpr int MOST_COLUMNS = 9;
        constexpr float LEAST_ROOM = 236;
        const int columns = int(sources.size());
        // Few sources share the least room: two need 130, get 236 and are 118 wide each. Nine fill
        // 585 at 65 each. From ten on the room stays 585 with columns of 61, so even ten, at 610,
        // are wider than the view and scroll.
        room = std::max(COLUMN * float(std::min(columns, MOST_COLUMNS)), LEAST_ROOM);
        column = columns > MOST_COLUMNS ? SCROLLING_COLUMN : room / float(std::max(columns, 1));
        // Without sources there are no icons to make room for at the top, just a small gap.
        header = sources.empty() ? 8 : 76;
        size = {FIRST_COLUMN + room, header + ROW * float(gameClient->getPlayersCount())};
    }

    Size getPanel() const { return {size.width + MARGINS.width, size.height + MARGINS.height}; }
    /// From the table's upper edge.
    float getRowTop(int seat) const { return -header - ROW * float(seat); }

    Size size;
    /// For the sources, together and for each.
    float room;
    float column;
    float header;
};

// From the upper left corner of a row
constexpr Place FACE{.at = {40, -40}, .scale = 0.47f};
constexpr Place TOTAL{.at = {118, -40}, .scale = 0.85f};
constexpr Place PER_TURN{.at = {118, -27}, .scale = 0.72f};
constexpr Place STOCK{.at = {118, -60}, .scale = 0.48f};
constexpr float TOTAL_WIDTH = 78;
constexpr Place NO_SOURCES{.at = {200, -40}, .anchor = Anchor::LEFT, .color = Palette::GOLD};

// From the middle of a cell's upper edge
constexpr Place AMOUNT{.at = {0, -40}, .scale = 0.62f};
constexpr Place AMOUNT_OF_WORKERS{.at = {0, -56}, .scale = 0.62f};
constexpr Place WORKERS{.at = {0, -23}, .scale = 0.62f};
constexpr Place MANY_WORKERS{.at = {-1, -23}, .scale = 0.62f, .anchor = Anchor::LEFT};
constexpr float WORKER_STEP = 12;
constexpr int MOST_WORKERS = 4;

// addTotals() looks its stat up here with at(), which throws for a missing key, so each stat for
// which hasProduction() is true needs an entry.
const std::map<int, int> PER_TURN_SIGNS = {{Stat::RESOURCE, TextStat::RESOURCE_PER_TURN},
                                           {Stat::FOOD, TextStat::FOOD_PER_TURN},
                                           {Stat::CULTURE, TextStat::CULTURE_PER_TURN},
                                           {Stat::SCIENCE, TextStat::SCIENCE_PER_TURN}};

PanelDialog::Frame getFrame(int statId, const Grid& grid) {
    // The background is stretched from its own size to that of the panel, and the ribbon and the
    // close button follow the panel's upper edge, counted from its middle.
    const Size panel = grid.getPanel();
    return {.title = __(hasProduction(statId) ? "RESOURCE_SUMMARY" : "STATS_SUMMARY") + "  " +
                     TextStat::getCharByType(statId),
            .scale = {panel.width / LEATHER.width, panel.height / LEATHER.height},
            .ribbonY = panel.height / 2 - 18,
            .closeButton = {panel.width / 2 - 14, panel.height / 2 - 22},
            .background = DialogBackground::Plain};
}

Node* addLine(Node& parent, Point middle, float length) {
    Node* line = addPicture(parent, "civ/hr.png", {.at = middle});
    // The picture is stretched along its width, so an upright line is made by giving its height as
    // the length and turning it by 90 degrees.
    line->setScaleX(scaled(length) / line->getContentSize().width);
    return line;
}

void addWorkers(Node& cell, int type, int workers) {
    // Up to four workers stand side by side around the middle, three of them at -12, 0 and 12. Six
    // become one picture at -12 with "x6" to its right, and none draws nothing.
    const bool areMany = workers > MOST_WORKERS;
    const int figures = areMany ? 1 : workers;
    const float first = areMany ? -WORKER_STEP : -WORKER_STEP * float(figures - 1) / 2;
    for (int index = 0; index < figures; ++index)
        put(cell, Sprite::createWithFrame("worker_" + std::to_string(type) + ".png"),
            WORKERS.movedBy({first + WORKER_STEP * float(index), 0}));
    if (areMany)
        addText(cell, "x" + std::to_string(workers), MANY_WORKERS);
}

ActionPtr tremble() {
    // The way there and the way back must cancel out, or the face would drift off as the sequence
    // repeats.
    const Point way = scaled(Point{3, 0});
    return repeatForever(sequence(moveBy(0.11f, way), moveBy(0.11f, way * -1)));
}

} // namespace

ResourceWidgetDialog* ResourceWidgetDialog::create(DialogManager* dialogManager, int statId) {
    return createNode<ResourceWidgetDialog>(dialogManager, statId,
                                            getStatSources(*gameClient->getMatch(), statId));
}

// The base is built before the members, so Grid still sees the full `sources` parameter; the move
// into the member comes after it.
ResourceWidgetDialog::ResourceWidgetDialog(DialogManager* dialogManager, int statId,
                                           std::vector<StatSource> sources)
    : PanelDialog(dialogManager, getFrame(statId, Grid(sources))), statId(statId),
      sources(std::move(sources)) {}

bool ResourceWidgetDialog::init() {
    if (!PanelDialog::init())
        return false;
    const Grid grid(sources);
    // The origin is the table's upper left corner, so rows have negative heights. Of the 74 units
    // of margin in height, 50 lie above the table and 24 below.
    Node& table =
        *addGroup(getContent(), {.at = {-grid.size.width / 2, grid.getPanel().height / 2 - TABLE_BELOW_TOP}});
    for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat) {
        Node& row = *addGroup(table, {.at = {0, grid.getRowTop(seat)}});
        if (seat > 0 || !sources.empty())
            addLine(row, {grid.size.width / 2, 0}, grid.size.width);
        addSeat(row, seat);
    }
    if (!sources.empty())
        addSources(table);
    return true;
}

void ResourceWidgetDialog::addSeat(Node& row, int seat) const {
    const Match& match = *gameClient->getMatch();
    Node* face = put(
        row, PlayerAvatar::create(match.getPlayer(seat), {.showsLeaving = false, .isSquare = true}), FACE);
    if (match.isOnline() && !match.isEnded() && seat == match.getCurrentPlayerPos())
        face->runAction(tremble());
    addTotals(row, seat);
    if (sources.empty())
        addText(row, __("NO_BONUS"), NO_SOURCES);
}

void ResourceWidgetDialog::addTotals(Node& row, int seat) const {
    const Civilization& civilization = *gameClient->getCivilization(seat);
    const bool isAttack = statId == Stat::ATTACK;
    // Attack is counted anew here instead of being read through getValue() like the other stats.
    const int value = isAttack ? civilization.getRecountAttack(true) : getValue(civilization, statId);
    // A stat with production shows two figures in the cell, so its stock is smaller and lower,
    // below the amount per turn.
    Node* total = addNumber(row, std::to_string(value) + TextStat::getCharByType(statId),
                            hasProduction(statId) ? STOCK : TOTAL);
    shrinkToWidth(*total, TOTAL_WIDTH);
    if (isAttack && value >= Civilization::HIGHEST_ATTACK)
        total->setColor(Palette::TOO_DEAR);
    if (!hasProduction(statId))
        return;
    const std::string perTurn = withSign(getProduction(civilization, statId));
    shrinkToWidth(*addNumber(row, perTurn + TextStat::getCharByType(PER_TURN_SIGNS.at(statId)), PER_TURN),
                  TOTAL_WIDTH);
}

void ResourceWidgetDialog::addSources(Node& table) const {
    const Grid grid(sources);
    const float height = grid.size.height;
    ScrollView* view =
        put(table, ScrollView::create(), {.at = {FIRST_COLUMN, 0}, .anchor = Anchor::TOP_LEFT});
    // The view is as wide as the room and its inside as wide as the columns together. Up to nine
    // sources both are equal and there is nothing to scroll.
    view->setContentSize({scaled(grid.room), scaled(height)});
    view->setInnerSize({scaled(grid.column * float(sources.size())), scaled(height)});
    // This line belongs to the table and not to the view, so it stays at the edge while the
    // columns scroll.
    addLine(table, {FIRST_COLUMN, -height / 2}, height)->setRotation(90);
    float x = grid.column / 2;
    for (const StatSource& source : sources) {
        // Heights inside the view count from its bottom. Starting at the full height puts the
        // column's origin on the table's upper edge, so getRowTop() fits here too and the shares
        // meet their players' rows.
        Node& column = *addGroup(*view, {.at = {x, height}});
        // The first source is known by its address, so the loop has to go by reference; a copy
        // would never match.
        if (&source != &sources.front())
            addLine(column, {-grid.column / 2, -height / 2}, height)->setRotation(90);
        put(column, createSourceIcon(source), {.at = {0, -grid.header / 2}});
        for (int seat = 0; seat < std::ssize(source.shares); ++seat) {
            // A seat without a share leaves its cell blank, which differs from a share of 0.
            if (const auto& share = source.shares[seat])
                addShare(*addGroup(column, {.at = {0, grid.getRowTop(seat)}}), source, *share);
        }
        x += grid.column;
    }
}

void ResourceWidgetDialog::addShare(Node& cell, const StatSource& source,
                                    const StatSource::Share& share) const {
    using Kind = StatSource::Kind;
    const bool isCard = source.kind != Kind::Building && source.kind != Kind::Consumption;
    // For stats with production, card amounts are signed even at 0, while a building or
    // consumption of 0 stays a bare "0". Other stats show the plain number, which still has its
    // minus when negative.
    const bool hasSign = hasProduction(statId) && (isCard || share.amount != 0);
    Node* amount = addNumber(cell, hasSign ? withSign(share.amount) : std::to_string(share.amount),
                             share.workers > 0 ? AMOUNT_OF_WORKERS : AMOUNT);
    if (share.amount < 0)
        amount->setColor(Palette::TOO_DEAR);
    addWorkers(cell, source.key, share.workers);
}

} // namespace zelvane::civ
