/*
 * Builds a centred sprite and scales it evenly, so that it fills the screen in both directions and
 * keeps its proportions.
 */
#include "framework/Cover.h"

#include "framework/ScreenScale.h"

#include <algorithm>

namespace zelvane {

engine::Sprite* createCover(const std::string& file) {
    engine::Sprite* cover = engine::Sprite::create(file);
    cover->setPosition(getVisibleCenter());
    const engine::Size picture = cover->getContentSize();
    // A picture without a size would lead to a division by zero below.
    if (picture.width > 0 && picture.height > 0) {
        const engine::Size screen = getRealVisibleSize();
        // The larger ratio wins, and what sticks out is cut off by the screen: a picture of 1000
        // by 500 on a screen of 1200 by 800 gets max(1, 1.2, 1.6) = 1.6 and becomes 1600 by 800.
        cover->setScale(std::max({1.0f, screen.width / picture.width, screen.height / picture.height}));
    }
    return cover;
}

} // namespace zelvane
