/*
 * Builds a ring button with an icon on top, both sized by a fixed table with a row for each button
 * type. The ring pictures load first; the icon then becomes a child under the caller's tag.
 */
#include "framework/FrameButton.h"

#include "framework/ScreenScale.h"

#include <map>

namespace zelvane {

namespace {

struct Arrangement {
    float buttonScale;
    engine::Point iconPosition;
    float iconScale;
};

const std::map<FrameButtonType, Arrangement> ARRANGEMENTS = {
    {FrameButtonType::Government, {0.7f, {53, 53}, 0.78f}},
    {FrameButtonType::Leader, {0.75f, {53, 53}, 1.05f}},
    {FrameButtonType::Pact, {0.6f, {53, 53}, 1.2f}},
    {FrameButtonType::Rebellion, {0.66f, {53, 52}, 1}},
    {FrameButtonType::Hunger, {0.62f, {50.5f, 51.5f}, 1.13f}},
    {FrameButtonType::War, {0.66f, {53.5f, 49.5f}, 1}},
    {FrameButtonType::Impact, {0.7f, {53, 53}, 1.1f}},
};

} // namespace

FrameButton* FrameButton::create(const std::string& iconFile, int iconTag, FrameButtonType type) {
    auto* button = new FrameButton;
    return engine::finishCreate(button, button->initWithIcon(iconFile, iconTag, type));
}

bool FrameButton::initWithIcon(const std::string& iconFile, int iconTag, FrameButtonType type) {
    if (!initWithPictures("civ/ring.png", "civ/ring_hover_strong.png"))
        return false;
    // A type without a row makes at() throw std::out_of_range, so a new enumerator needs an entry
    // in the table too.
    const Arrangement& arrangement = ARRANGEMENTS.at(type);
    // This scale reaches the icon as well: for Leader it ends at 0.75 * 1.05, about 0.79.
    setScale(arrangement.buttonScale);
    engine::Sprite* icon = engine::Sprite::create(iconFile);
    icon->setPosition(arrangement.iconPosition * getScaleRatio());
    icon->setScale(arrangement.iconScale);
    addChild(icon, 0, iconTag);
    return true;
}

} // namespace zelvane
