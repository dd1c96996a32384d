/*
 * Puts a dark sprite with the size of the visible screen at the centre of the overlay.
 */
#include "view/map/Shade.h"

#include "framework/ScreenScale.h"
#include "view/Pieces.h"

namespace zelvane::civ {

void addShade(engine::Node& overlay) {
    const engine::Rect screen({}, getRealVisibleSize());
    put(overlay, engine::Sprite::create("bg_dialog_dark.png", screen), {.from = Anchor::CENTER});
}

} // namespace zelvane::civ
