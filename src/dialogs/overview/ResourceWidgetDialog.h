// Explains one of the figures in the rings, for all players at once.
#pragma once

#include "dialogs/kit/PanelDialog.h"
#include "game/player/StatSources.h"

#include <vector>

namespace zelvane::civ {

/// A table with a row for each seat and a column for each `StatSource`. The panel is as large as the table
/// needs; when the sources don't fit they scroll, while faces and totals stay.
class ResourceWidgetDialog : public PanelDialog {
public:
    static constexpr int TAG = 19214;

    static ResourceWidgetDialog* create(DialogManager* dialogManager, int statId);

    ResourceWidgetDialog(DialogManager* dialogManager, int statId, std::vector<StatSource> sources);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void addSeat(engine::Node& row, int seat) const;
    void addTotals(engine::Node& row, int seat) const;
    void addSources(engine::Node& table) const;
    void addShare(engine::Node& cell, const StatSource& source, const StatSource::Share& share) const;

    int statId;
    std::vector<StatSource> sources;
};

} // namespace zelvane::civ
