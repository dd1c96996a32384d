// Tells whose turn begins, so that the device can be passed on.
//
// Also the example for a new dialog. Copy from it: the tag as a constant, a `create` that takes plain values
// and the function for the answer, the frame named in the constructor, the places in a table on top of the
// source file, and the answer given in `onCloseEnd`, which every way out passes once. (A dialog with a choice
// calls `decide` instead.) It knows no scene, and keeps no pointer into the match. Its test is
// tests/screens/CurrentPlayerDialogTest.cpp, its picture is drawn by tests/sheets/MessageSheets.cpp.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>

namespace zelvane::civ {

/// Shows the player on turn with the era and the year. At first OK is pale and nothing takes a touch: a
/// second tap on what has ended the turn before would open the next person's hand.
class CurrentPlayerDialog : public PanelDialog {
public:
    static constexpr int TAG = 150;

    /// `closed` runs once the dialog has gone, in whatever way.
    static CurrentPlayerDialog* create(DialogManager* dialogManager, int year, std::function<void()> closed) {
        return engine::createNode<CurrentPlayerDialog>(dialogManager, year, std::move(closed));
    }

    CurrentPlayerDialog(DialogManager* dialogManager, int year, std::function<void()> closed);
    bool init() override;
    int getDialogTag() const override { return TAG; }

protected:
    void onCloseEnd() override;

private:
    int year;
    std::function<void()> closed;
};

} // namespace zelvane::civ
