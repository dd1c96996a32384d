/*
 * Loads the face of a card from its layout file and fades that face in or out. The fades work on
 * `layout`, so `initWithLayout` must have succeeded before them.
 */
#include "view/card/BaseSpriteCard.h"

#include "framework/FittedLayout.h"
#include "framework/ScreenScale.h"

namespace zelvane::civ {

bool BaseSpriteCard::initWithLayout(const std::string& layoutFile) {
    if (!Layout::init())
        return false;
    layout = loadFittedLayout(layoutFile);
    // The log names the missing file. The card has only its signs then, but the match goes on.
    if (!layout) {
        // An empty layout takes the place, so `getLayout` and the fades have a node to work on.
        layout = engine::Layout::create();
        layout->setScale(getScaleFactor());
    }
    addChild(layout);
    return true;
}

void BaseSpriteCard::fadeIn(float seconds, std::function<void()> callback) {
    fade(engine::fadeIn(seconds), std::move(callback));
}

void BaseSpriteCard::fadeOut(float seconds, std::function<void()> callback) {
    fade(engine::fadeOut(seconds), std::move(callback));
}

void BaseSpriteCard::fade(engine::ActionPtr action, std::function<void()> callback) {
    constexpr int FADE = 1;
    // Both directions share one tag, so a new fade replaces a running one instead of working
    // against it. The old callback is the last step of the stopped sequence and goes with it.
    layout->stopAction(FADE);
    if (callback)
        action = engine::sequence(std::move(action), engine::call(std::move(callback)));
    layout->runAction(std::move(action), FADE);
}

} // namespace zelvane::civ
