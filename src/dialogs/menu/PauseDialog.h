// The menu of a running match.
#pragma once

#include "dialogs/kit/PanelDialog.h"

namespace zelvane::civ {

class MatchFlow;

/// Six plates in the player's colour: a new match, settings, two ways to undo, giving up and closing. Those
/// that can't be used are grey. While the menu is open, the scene holds back computers and online moves.
class PauseDialog : public PanelDialog {
public:
    static constexpr int TAG = 126;

    static PauseDialog* create(DialogManager* dialogManager, MatchFlow& flow) {
        return engine::createNode<PauseDialog>(dialogManager, flow);
    }

    PauseDialog(DialogManager* dialogManager, MatchFlow& flow);
    bool init() override;
    int getDialogTag() const override { return TAG; }

    /// Tells the player that the turn has come.
    void shake();

private:
    struct Item {
        const char* caption;
        const char* icon;
        engine::Point at;
        bool isEnabled;
        void (PauseDialog::*chosen)();
    };

    void addItem(const Item& item);
    void addMyGamesButton();

    void startNewGame();
    void showSettings();
    void undoPhase();
    void undoMove();
    void giveUp();
    void exitGame();

    MatchFlow& flow;
};

} // namespace zelvane::civ
