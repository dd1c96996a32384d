// The last round and the present one as a timeline.
#pragma once

#include "dialogs/kit/PanelDialog.h"

namespace zelvane::civ {

class Screens;

/// A ruler in the colours of the players, with a slot for each move: above it the year, on it the actions,
/// below it what was done. It opens at its newest end and shows the match as it was then. Loupes open events,
/// pacts and fights once more, on top of the journal.
class JournalDialog : public PanelDialog {
public:
    static constexpr int TAG = 15567;

    static JournalDialog* create(Screens& screens) { return engine::createNode<JournalDialog>(screens); }

    explicit JournalDialog(Screens& screens);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    Screens& screens;
};

} // namespace zelvane::civ
