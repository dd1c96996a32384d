// The last word of a match.
#pragma once

#include "dialogs/kit/Fading.h"
#include "dialogs/kit/PanelDialog.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

/// Shows who has the most culture, under fireworks. For a cancelled match it shows every seat instead, and
/// its button leads out of the match.
class WinnerDialog : public Fading<PanelDialog> {
public:
    static constexpr int TAG = 10080;

    /// `leaveMatch` is what the button of a cancelled match does.
    static WinnerDialog* create(DialogManager* dialogManager, std::function<void()> leaveMatch);

    WinnerDialog(DialogManager* dialogManager, std::vector<int> seats, std::function<void()> leaveMatch);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void addPlayers();
    void addButton(const char* caption, std::function<void()> tapped);
    void planFireworks();

    std::vector<int> seats;
    std::function<void()> leaveMatch;
};

} // namespace zelvane::civ
