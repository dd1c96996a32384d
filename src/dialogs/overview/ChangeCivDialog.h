// The choice of the city to look at, in a match of three or four.
#pragma once

#include "framework/Dialog.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// A drawer with the faces of all seats that slides in from the left, below the portrait of the HUD. A touch
/// anywhere else closes it.
class ChangeCivDialog : public Dialog {
public:
    static constexpr int TAG = 1223;
    /// Runs as the drawer starts to close, and not at all without a choice.
    using Chosen = std::function<void(int seat)>;

    static ChangeCivDialog* create(DialogManager* dialogManager, Chosen chosen) {
        return engine::createNode<ChangeCivDialog>(dialogManager, std::move(chosen));
    }
    static std::string getButtonName(int seat) { return "city " + std::to_string(seat); }

    ChangeCivDialog(DialogManager* dialogManager, Chosen chosen);
    bool init() override;
    int getDialogTag() const override { return TAG; }

    void show(std::function<void()> shown) override;
    void hide(std::function<void()> hidden) override;
    bool onTouchBegan(const engine::Touch& touch) override;

private:
    void addSeat(int seat);

    Chosen chosen;
    engine::Node* drawer = nullptr;
    /// Lies exactly on the portrait of the HUD, which so seems to stay above the drawer.
    engine::Node* portrait = nullptr;
};

} // namespace zelvane::civ
