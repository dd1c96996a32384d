// The figures of the two sides of a fight.
#pragma once

#include "engine/Label.h"

#include <map>
#include <string>
#include <vector>

namespace zelvane::civ {

/// A column for each side, below its portrait, and a row for each part of the strength. A single row stands
/// without title and lines. Its places count from the middle of the dialog.
class StrengthTable : public engine::Node {
public:
    enum Side { ATTACKER, DEFENDER };
    enum Row { STRENGTH, SACRIFICED, DEFENCES, SUM };
    /// In design units, by side.
    static constexpr float COLUMNS[] = {-85, 180};

    static StrengthTable* create(std::vector<Row> rows) {
        return engine::createNode<StrengthTable>(std::move(rows));
    }

    explicit StrengthTable(std::vector<Row> rows) : rows(std::move(rows)) {}
    bool init() override;

    const std::vector<Row>& getRows() const { return rows; }
    /// Of the middle of a row, in design units.
    float getY(Row row) const;
    /// A value that was there before changes with a jump.
    void setValue(Side side, Row row, const std::string& text);
    /// Reddens the sum, which must be there.
    void setLosing(Side side, bool isLosing);

private:
    float getStep() const;

    std::vector<Row> rows;
    std::map<std::pair<Side, Row>, engine::Label*> cells;
};

} // namespace zelvane::civ
