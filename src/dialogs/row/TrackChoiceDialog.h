// The card row as a chooser, for the event that gives cards away.
#pragma once

#include "dialogs/row/CardRowDialog.h"

#include <functional>
#include <vector>

namespace zelvane {
class CivButton;
}

namespace zelvane::civ {

/// The player on turn ticks cards whose prices fit into a budget of civil actions; a long press shows a card
/// large. Nothing is taken here.
class TrackChoiceDialog : public CardRowDialog {
public:
    /// Instance ids in the order of choosing, maybe none. Runs when the dialog has gone, and only if the
    /// choice was confirmed; else the cancel callback does.
    using Chosen = std::function<void(std::vector<int> cardIds)>;

    static TrackChoiceDialog* create(DialogManager* dialogManager, Screens& screens, Chosen chosen) {
        return engine::createNode<TrackChoiceDialog>(dialogManager, screens, std::move(chosen));
    }

    TrackChoiceDialog(DialogManager* dialogManager, Screens& screens, Chosen chosen);
    bool init() override;

protected:
    void onShowStart() override;
    void onCloseStart() override;

    void onCardsLaid() override;
    void onCardPressed(const engine::Touch& touch) override;
    void onCardReleased(const engine::Touch& touch) override;

private:
    void addPanel();
    void toggle(int place);
    int getActionsLeft() const;
    void showBudget();
    void confirmTapped();
    void confirm();

    Chosen chosen;
    std::vector<Card*> selected;

    engine::Node* panel = nullptr;
    std::vector<engine::Sprite*> markers;
    CivButton* confirmButton = nullptr;
    engine::Node* warning = nullptr;
};

} // namespace zelvane::civ
