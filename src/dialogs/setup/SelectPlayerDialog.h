// The set-up of a match on this device.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

class ButtonSelectPlayer;

/// Shows the four seats of the `Seating` side by side. One button lets the match begin, the other shuffles
/// the players first; both tell when somebody is still missing.
class SelectPlayerDialog : public PanelDialog {
public:
    static constexpr int TAG = 123;

    /// `seated` runs when a match can begin with the stored seats. The dialog stays open.
    static SelectPlayerDialog* create(DialogManager* dialogManager, std::function<void()> seated) {
        return engine::createNode<SelectPlayerDialog>(dialogManager, std::move(seated));
    }

    SelectPlayerDialog(DialogManager* dialogManager, std::function<void()> seated);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void addButton(const char* caption, const char* icon, float x, std::function<void()> tapped);
    void askWhoSits(ButtonSelectPlayer& button);
    void vacate(ButtonSelectPlayer& button);
    void showChange(ButtonSelectPlayer& changed);
    void shuffle();
    void setShuffling(bool value);
    void confirm();

    std::function<void()> seated;
    /// In no order: a shuffle gives them other seats.
    std::vector<ButtonSelectPlayer*> seats;
    engine::Node* buttons = nullptr;
    /// Meanwhile only the close button takes touches.
    bool isShuffling = false;
};

} // namespace zelvane::civ
