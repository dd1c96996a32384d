// What the two dialogs about a pact have in common: the card, and the partners beside it.
#pragma once

#include "dialogs/kit/BigCardDialog.h"

#include <array>
#include <functional>
#include <optional>
#include <string>

namespace zelvane::civ {

/// Shows the two partners side by side on the panel, under "A" and "B" if the pact tells them apart, and
/// leaves the room below them to its buttons.
class PactDialog : public BigCardDialog {
protected:
    /// In design units on the panel.
    struct Arrangement {
        float margin;
        float leftPartner;
        float rightPartner;

        constexpr float getMiddle() const { return (leftPartner + rightPartner) / 2; }
    };
    static constexpr float PARTNERS_Y = 265;

    explicit PactDialog(DialogManager* dialogManager) : BigCardDialog(dialogManager, std::nullopt) {}

    /// The title comes translated. Gives the portraits of the two seats, from the left.
    std::array<engine::Node*, 2> addPact(Card* pact, const std::string& title, std::array<int, 2> seats,
                                         const Arrangement& arrangement);
    void addButton(const char* name, const char* icon, float x, std::function<void()> tapped);
};

} // namespace zelvane::civ
