// What lies over the screen while a card is dragged.
#pragma once

#include "framework/Dialog.h"

#include <functional>

namespace zelvane::civ {

/// Has no buttons, comes and goes at once, and tells by its colour what letting go would do. The finger stays
/// with whoever holds the card.
class DragOverlay : public Dialog {
public:
    explicit DragOverlay(DialogManager* dialogManager)
        : Dialog(dialogManager, DialogBackground::None, false) {}
    bool init() override;

    void show(std::function<void()> shown) override;
    void hide(std::function<void()> hidden) override;

protected:
    /// Nothing would happen, the move would be made, the move is refused.
    enum class Veil { Dark, Green, Red };
    void changeVeil(Veil color);

private:
    engine::Node* veil = nullptr;
    Veil veilColor = Veil::Dark;
};

} // namespace zelvane::civ
