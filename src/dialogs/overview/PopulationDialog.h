// The table of the people who are still to come.
#pragma once

#include "dialogs/kit/PanelDialog.h"

namespace zelvane::civ {

/// Shows the population bank of the shown civilization in five groups of four: what a worker from each costs,
/// how much happiness the people ask for by then, and what they eat. The group of the next worker is lit.
class PopulationDialog : public PanelDialog {
public:
    static constexpr int TAG = 1618;

    // The names of its pieces
    static constexpr const char* NEXT_PRICE = "next price";
    static constexpr const char* CITIZEN = "citizen";
    static constexpr const char* MISSING_FACE = "missing face";

    static PopulationDialog* create(DialogManager* dialogManager) {
        return engine::createNode<PopulationDialog>(dialogManager);
    }

    explicit PopulationDialog(DialogManager* dialogManager);
    bool init() override;
    int getDialogTag() const override { return TAG; }
    void showHelp() override;
};

} // namespace zelvane::civ
