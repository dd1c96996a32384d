/*
 * Runs the opening and closing steps of a dialog straight after each other, with no animation
 * between, and cross-fades the veil when its colour changes.
 */
#include "view/hand/DragOverlay.h"

#include "view/kit/Backdrops.h"

namespace zelvane::civ {

namespace {

/// In the order of `Veil`.
constexpr const char* VEILS[] = {"bg_dialog_dark.png", "bg_drop_green.png", "bg_drop_red.png"};
constexpr float VEIL_SECONDS = 0.25f;

} // namespace

bool DragOverlay::init() {
    if (!Dialog::init())
        return false;
    removeHelpButton();
    return true;
}

void DragOverlay::show(std::function<void()> shown) {
    onShowStart();
    if (shown)
        shown();
}

// `hidden` must be callable, while the callback of `show` may be empty.
void DragOverlay::hide(std::function<void()> hidden) {
    onCloseStart();
    onCloseEnd();
    hidden();
}

void DragOverlay::changeVeil(Veil color) {
    if (veil && veilColor == color)
        return;
    // The old veil fades from whatever opacity it has reached and removes itself, while `veil`
    // already points to its successor.
    if (veil) {
        veil->stopAllActions();
        veil->runAction(engine::sequence(engine::fadeOut(VEIL_SECONDS), engine::removeSelf()));
    }
    veilColor = color;
    veil = addVeil(*this, VEILS[static_cast<int>(color)]);
    veil->setName(VEILS[static_cast<int>(color)]);
    veil->setOpacity(0);
    veil->runAction(engine::fadeIn(VEIL_SECONDS));
}

} // namespace zelvane::civ
