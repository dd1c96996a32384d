/*
 * Runs an overlay from fading in to removing itself, and reports the picked value through a
 * callback. `init` prepares an invisible backdrop, `show` fades it in, and `hide` fades it out and
 * takes the widget from its parent. `EraWidget` adds a row of buttons, which report through
 * `choose` and leave the hiding to the owner.
 */
#include "view/kit/ChoiceWidget.h"

#include "engine/Button.h"
#include "framework/ScreenScale.h"
#include "framework/TapHandler.h"
#include "view/kit/Pieces.h"

namespace zelvane::civ {

namespace {

constexpr float BACKDROP_SECONDS = 0.4f, SHOW_SECONDS = 0.2f, HIDE_SECONDS = 0.5f;
constexpr Place FIRST_ERA{.at = {50, 50}, .from = Anchor::BOTTOM_LEFT};
constexpr engine::Point ERA_STEP{70, 0};

} // namespace

bool ChoiceWidget::init() {
    if (!Layer::init())
        return false;
    setTouchEnabled(true);
    setKeysEnabled(true);
    backdrop = put(*this, engine::Sprite::create("bg_dialog.png", engine::Rect({}, getRealVisibleSize())),
                   {.from = Anchor::CENTER});
    // `show` fades the backdrop in from here.
    backdrop->setOpacity(0);
    return true;
}

void ChoiceWidget::show(std::function<void()> shown) {
    backdrop->runAction(engine::fadeIn(BACKDROP_SECONDS));
    runAction(engine::sequence(engine::fadeIn(SHOW_SECONDS), engine::call(std::move(shown))));
}

void ChoiceWidget::hide(std::function<void()> hidden) {
    // Set at the start of the fade, so that a further touch doesn't report a second dismissal.
    isHiding = true;
    backdrop->runAction(engine::fadeOut(BACKDROP_SECONDS));
    // Takes 0.5 seconds against the backdrop's 0.4, so the backdrop is done before the widget
    // goes. `hidden` runs while the widget still has its parent.
    runAction(engine::sequence(engine::fadeOut(HIDE_SECONDS), engine::call(std::move(hidden)),
                               engine::removeSelf()));
}

bool ChoiceWidget::onTouchBegan(const engine::Touch&) {
    // Without a callback a touch doesn't close the widget. It is claimed in any case.
    if (chosen && !isHiding) {
        hide(nullptr);
        chosen(DISMISSED);
    }
    return true;
}

void ChoiceWidget::onKeyReleased(engine::Key key) {
    if (key == engine::Key::Backspace)
        hide(nullptr);
}

void ChoiceWidget::choose(int value) const {
    if (chosen)
        chosen(value);
}

bool EraWidget::init() {
    if (!ChoiceWidget::init())
        return false;
    Place place = FIRST_ERA;
    // The buttons stand at 50, 120, 190 and so on from the left edge, in the order of the list.
    for (const int era : eras) {
        engine::Button* button =
            put(*this, engine::Button::create("era_" + std::to_string(era) + ".png"), place);
        button->setTouchHandler(onTap([this, era](engine::Node*) { choose(era); }));
        place = place.movedBy(ERA_STEP);
    }
    return true;
}

} // namespace zelvane::civ
