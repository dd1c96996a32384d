/*
 * Shows a dark veil that closes at the first touch, which it also claims. Showing and hiding take
 * no time, so their callbacks run within the call itself; only an animated caption delays its own.
 */
#include "dialogs/kit/BoardDialog.h"

#include "framework/Language.h"
#include "view/kit/Pieces.h"

namespace zelvane::civ {

namespace {

constexpr Place CAPTION{.at = {0, -170}, .from = Anchor::TOP, .z = 3, .color = Palette::GOLD};
constexpr float FADE_SECONDS = 0.3f;

} // namespace

BoardDialog::BoardDialog(DialogManager* dialogManager, int type, Closed closed)
    : Dialog(dialogManager, DialogBackground::Dark, true), type(type), closed(std::move(closed)) {}

void BoardDialog::createLabel(const std::string& key, bool animate, std::function<void()> shown) {
    engine::Label* caption = addText(*this, __(key), CAPTION);
    if (animate) {
        caption->setOpacity(0);
        // When animated, `shown` waits for the 0.3 second fade; otherwise it runs before
        // `createLabel` returns.
        caption->runAction(engine::sequence(engine::fadeIn(FADE_SECONDS), engine::call(std::move(shown))));
    } else if (shown) {
        shown();
    }
}

void BoardDialog::show(std::function<void()> shown) {
    onShowStart();
    if (shown)
        shown();
}

void BoardDialog::hide(std::function<void()> hidden) {
    onCloseStart();
    // The owner hears of the selected card before `hidden` reports that the dialog has gone.
    if (closed)
        closed(selectedCard);
    hidden();
}

bool BoardDialog::onTouchBegan(const engine::Touch&) {
    close();
    return true;
}

} // namespace zelvane::civ
