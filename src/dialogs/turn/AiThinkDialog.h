// The overlay that covers the table while computer players move.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>

namespace zelvane::civ {

class MatchFlow;

/// Shows the computer on turn thinking, and its bid in an auction. It sets the pace: a computer moves only
/// when the overlay reports that it has thought. It stays from one computer to the next, has no button, and
/// keeps the scene busy.
class AiThinkDialog : public PanelDialog {
public:
    static constexpr int TAG = 16174;

    static AiThinkDialog* create(DialogManager* dialogManager, MatchFlow& flow,
                                 std::function<void()> thought) {
        return engine::createNode<AiThinkDialog>(dialogManager, flow, std::move(thought));
    }

    AiThinkDialog(DialogManager* dialogManager, MatchFlow& flow, std::function<void()> thought);
    bool init() override;
    int getDialogTag() const override { return TAG; }

    /// Turns to the computer that is on turn now. Answers and the main phases of other computers than the
    /// first take their time; for everything else `thought` runs at once.
    void animateNextPlayer(std::function<void()> thought);
    /// False lets touches through to a dialog above it.
    void setKeepsSceneBusy(bool busy);

protected:
    void onShowStart() override;
    void onShowEnd() override;
    void onCloseStart() override;

private:
    void showComputerOnTurn();
    void think(std::function<void()> thought);

    MatchFlow& flow;
    std::function<void()> firstThought;
    int firstSeat;
    bool keepsSceneBusy = false;
    /// Holds the avatar, the name and the bid.
    engine::Node* computer = nullptr;
    engine::Node* avatar = nullptr;
};

} // namespace zelvane::civ
