/*
 * Draws the strengths of both sides as a grid with a column for each side and a row for each part
 * asked for. init adds titles and lines, while the figures come through setValue, which creates a
 * cell at the first call and changes its text afterwards. The number of rows decides how tightly
 * they stand.
 */
#include "dialogs/fight/StrengthTable.h"

#include "framework/Language.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Motion.h"
#include "view/NodeNames.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// In the order of the rows.
constexpr const char* TITLES[] = {"STRENGTH", "SACRIFICED", "DEFENCES", "SUM"};

constexpr float FIRST_ROW = 18;
constexpr float ROOMY_STEP = 70;
/// When all four rows are there.
constexpr float TIGHT_STEP = 50;
constexpr float SUM_DROP = 4;
constexpr Place TITLE{.at = {-250, 0}, .scale = 0.9f, .color = Palette::GOLD};
constexpr Place SUM_TITLE{.at = TITLE.at};
constexpr float TITLE_WIDTH = 148;
constexpr Place ROOMY_VALUE{.scale = 0.9f, .color = Palette::GOLD};
constexpr Place TIGHT_VALUE{.scale = 0.8f, .color = Palette::GOLD};
constexpr Place SUM_VALUE{.scale = 1.2f};
constexpr Place DIVIDER{.at = {-170, 0}};
constexpr float LINE_LENGTH = 2;

} // namespace

bool StrengthTable::init() {
    if (!Node::init())
        return false;
    // A single row needs neither a title nor lines.
    if (rows.size() == 1)
        return true;
    for (const Row row : rows) {
        const Place title = (row == SUM ? SUM_TITLE : TITLE).movedBy({0, getY(row)});
        shrinkToWidth(*addText(*this, __(TITLES[row]), title), TITLE_WIDTH);
        if (row != SUM)
            addLine(*this, LINE_LENGTH, {.at = {0, getY(row) - getStep() / 2}});
    }
    addUprightLine(*this, 1, DIVIDER);
    return true;
}

float StrengthTable::getStep() const {
    return rows.size() == std::size(TITLES) ? TIGHT_STEP : ROOMY_STEP;
}

// The row must be in the table. With STRENGTH, SACRIFICED and SUM the heights are 18, -52 and
// -126, the last one including the drop.
float StrengthTable::getY(Row row) const {
    const auto index = std::ranges::find(rows, row) - rows.begin();
    return FIRST_ROW - float(index) * getStep() - (row == SUM ? SUM_DROP : 0);
}

void StrengthTable::setValue(Side side, Row row, const std::string& text) {
    // The last row is the large one, even if it is the bare strength of a declaration.
    const bool isResult = row == rows.back();
    const Place place = isResult ? SUM_VALUE : getStep() == TIGHT_STEP ? TIGHT_VALUE : ROOMY_VALUE;
    // A reference into the map, which starts as null for a new cell, so the assignment below
    // stores the label.
    engine::Label*& cell = cells[{side, row}];
    if (cell)
        return popText(*cell, text, *place.scale);
    cell = addNumber(*this, text, place.movedBy({COLUMNS[side], getY(row)}));
    if (isResult)
        cell->setName(side == ATTACKER ? NodeName::ATTACKER_SUM : NodeName::DEFENDER_SUM);
}

void StrengthTable::setLosing(Side side, bool isLosing) {
    // Throws if the side has no SUM value yet.
    cells.at({side, SUM})->setColor(isLosing ? Palette::TOO_DEAR : engine::Color::White);
}

} // namespace zelvane::civ
