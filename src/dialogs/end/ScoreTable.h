// The table of the final summary.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

class PendingAction;

/// A row for each seat with its picture and its culture, and room for a column for each of the last events.
/// It draws what it is told to, and knows nothing of the order in which that happens. It stands in the middle
/// of its panel.
class ScoreTable : public engine::Node {
public:
    static ScoreTable* create(int columns) { return engine::createNode<ScoreTable>(columns); }
    /// The panel that such a table needs, without a title.
    static PanelDialog::Frame getFrame(int columns);

    explicit ScoreTable(int columns) : columns(columns) {}
    bool init() override;

    /// The empty corner above the pictures of the players.
    Place getCorner() const;
    /// In the world.
    engine::Point getIconPosition(int column) const;

    /// Its icon fades in; what each seat has gained is still hidden.
    void addColumn(const PendingAction& event, std::function<void()> iconTapped);
    /// Of the latest column.
    void showGain(int seat);
    /// Takes over the culture that the civilization has now.
    void refreshTotal(int seat);
    void highlightLeaders();
    /// All that is still hidden or on its way, at once.
    void showEverything();

private:
    struct Row {
        engine::Node* highlight;
        engine::Label* total;
        engine::Label* latestGain = nullptr;
    };

    float getColumnWidth() const;
    /// In design units: where the table begins, and the middle of a row. The icons stand in the row -1.
    float getLeft() const;
    float getRowY(int row) const;

    void addSeat(int seat);
    engine::Label* addGain(const PendingAction& event, int seat, float x);

    int columns;
    std::vector<Row> rows;
    std::vector<engine::Node*> icons;
};

} // namespace zelvane::civ
