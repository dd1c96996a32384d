// The end of a won mission.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>

namespace zelvane::civ {

class MatchFlow;

/// The teacher of the match's mission congratulates under fireworks, and the next mission is unlocked. The
/// buttons lead on to it or back to the start menu; closing leaves the ended match on the screen.
class WinnerMissionDialog : public PanelDialog {
public:
    static constexpr int TAG = 800880;

    /// `closed` runs when the dialog has gone and the match is still there.
    static WinnerMissionDialog* create(DialogManager* dialogManager, MatchFlow& flow,
                                       std::function<void()> closed = nullptr) {
        return engine::createNode<WinnerMissionDialog>(dialogManager, flow, std::move(closed));
    }

    WinnerMissionDialog(DialogManager* dialogManager, MatchFlow& flow, std::function<void()> closed);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void addButtons(int mission);

    MatchFlow& flow;
};

} // namespace zelvane::civ
