// The eight missions side by side, over the start menu.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>

namespace zelvane::civ {

/// Scrolls sideways. A mission that isn't unlocked yet lies dimmed under a lock, and a tap on it does
/// nothing.
class ChooseMissionDialog : public PanelDialog {
public:
    static constexpr int TAG = 987654;
    using Chosen = std::function<void(int mission)>;

    /// `chosen` runs at the tap; the dialog stays, and goes with its screen.
    static ChooseMissionDialog* create(DialogManager* dialogManager, Chosen chosen) {
        return engine::createNode<ChooseMissionDialog>(dialogManager, std::move(chosen));
    }

    ChooseMissionDialog(DialogManager* dialogManager, Chosen chosen);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void setUpMission(engine::Node& layout, int mission);

    Chosen chosen;
};

} // namespace zelvane::civ
