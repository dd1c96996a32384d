// Lets the player on turn choose a side before a pact with two different sides is offered.
#pragma once

#include "dialogs/pact/PactDialog.h"

#include <array>
#include <functional>

namespace zelvane::civ {

/// The player begins under "A"; a button lets the two portraits change places.
class SelectCivADialog : public PactDialog {
public:
    static constexpr int TAG = 120002;
    using Chosen = std::function<void(bool takesSideA)>;

    static SelectCivADialog* create(DialogManager* dialogManager, Card* pact, int partner, Chosen chosen) {
        return engine::createNode<SelectCivADialog>(dialogManager, pact, partner, std::move(chosen));
    }

    SelectCivADialog(DialogManager* dialogManager, Card* pact, int partner, Chosen chosen);
    bool init() override;
    int getDialogTag() const override { return TAG; }

protected:
    void onShowStart() override;
    void onCloseStart() override;

private:
    void swapSides();
    /// A pact that is played from its large picture would be seen twice.
    void fadeCardBelow(engine::ActionPtr fade);

    Card* pact;
    int partner;
    Chosen chosen;
    bool takesSideA = true;
    bool isSwapping = false;
    std::array<engine::Node*, 2> portraits{};
};

} // namespace zelvane::civ
