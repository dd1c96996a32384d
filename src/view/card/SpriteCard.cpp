/*
 * Builds a small card from its layout, with three hidden veils over its face, and can cover its
 * picture with a panel that bears its name. The countdown veil grows during a long press and then
 * runs a callback, unless it is stopped first. Whenever a name is made or the visible width
 * changes, placeName fits the name again, so the two can come in either order.
 */
#include "view/card/SpriteCard.h"

#include "framework/Language.h"
#include "framework/ScreenScale.h"
#include "view/card/CardFace.h"
#include "view/kit/TextStat.h"

#include <algorithm>

namespace zelvane::civ {

SpriteCard* SpriteCard::create(Card* card, const std::string& layoutFile) {
    auto* widget = new SpriteCard(card);
    return engine::finishCreate(widget, widget->initWithLayout(layoutFile));
}

bool SpriteCard::initWithLayout(const std::string& layoutFile) {
    if (!BaseSpriteCard::initWithLayout(layoutFile))
        return false;
    // All veils lie above the icons on the plate, and this one below the other two.
    disabledVeil = addVeil("bg_dialog.png", 10);
    hoverVeil = addVeil("bg_dialog_white.png", 11);
    countdownVeil = addVeil("bg_dialog_green.png", 11);
    CardFace(*getLayout())
        .addPicture("civ/era_" + std::to_string(getCard()->getEra()) + ".png", {170, 248}, 0.5f);
    return true;
}

engine::Sprite* SpriteCard::addVeil(const std::string& picture, int z) {
    /// What the card's frame leaves free, in units of the design.
    constexpr engine::Size FACE{88, 127};
    engine::Sprite* veil = engine::Sprite::create(picture, {engine::Point{}, FACE * getScaleRatio()});
    // With the anchor in the lower left corner, the place is that corner, and the countdown veil
    // grows upwards from its lower edge.
    veil->setAnchor(0, 0);
    veil->setVisible(false);
    // Places have two units for each one of the design: 16 + 2 * 88 + 16 makes 208, the width of a
    // small card.
    CardFace(*getLayout()).add(veil, {16, 17}, 1, z);
    return veil;
}

void SpriteCard::showCountdown(std::function<void()> callback) {
    constexpr float LONG_PRESS = 0.8f;
    // The horizontal scale stays at its full value even if an earlier countdown was broken off, so
    // it tells how high the veil has to grow.
    const float height = countdownVeil->getScaleX();
    countdownVeil->setScaleY(height / 1000);
    countdownVeil->setVisible(true);
    countdownVeil->runAction(engine::sequence(engine::scaleTo(LONG_PRESS, height),
                                              engine::call([this, callback = std::move(callback)] {
                                                  // The veil is hidden before the callback runs, and a
                                                  // missing callback is allowed.
                                                  countdownVeil->setVisible(false);
                                                  if (callback)
                                                      callback();
                                              })));
}

void SpriteCard::stopCountdown() {
    // Drops the rest of the sequence, and with it the callback.
    countdownVeil->stopAllActions();
    countdownVeil->setVisible(false);
}

void SpriteCard::renderNameInsteadImage(std::string name) {
    constexpr float FADE = 0.3f;
    // An earlier panel goes at once, without fading, so that two names don't lie on each other.
    removeNameInsteadImage(false);
    const engine::Node* picture = getLayout()->getChildByName("image");
    if (!picture)
        return;
    // The names of defense cards name both of their uses.
    if (getCard()->getType() == Card::TYPE_DEFENSE)
        name = replaceAll(std::move(name), "/", __("OR"));
    // The one word that is too wide for a small card.
    name = replaceAll(std::move(name), "Transcontinental", "Trans-\ncontinental");

    const engine::Size size = picture->getContentSize();
    namePanel = engine::Sprite::create("bg_dialog_dark.png", {engine::Point{}, size});
    namePanel->setName("name panel");
    // Anchor, position, scale and size are taken from the picture, so the panel covers it exactly.
    namePanel->setAnchor(picture->getAnchor());
    namePanel->setPosition(picture->getPosition());
    namePanel->setScale(picture->getScale());
    namePanel->setOpacity(0);
    namePanel->runAction(engine::fadeIn(FADE));
    engine::Label* label = engine::Label::create(name, TextStat::TEXT_FONT, engine::TextAlignment::Center);
    // The label must stay the first child, as placeName takes that one for the name.
    namePanel->addChild(label);
    // Above the picture, but below the icons on the plate.
    getLayout()->addChild(namePanel, CardFace::ON_PICTURE);
    placeName();
}

void SpriteCard::setSeenWidth(float width) {
    seenWidth = width;
    placeName();
}

/// In the middle of what is seen of the picture, and smaller if it needs more room.
void SpriteCard::placeName() {
    constexpr float LARGEST_SCALE = 0.59f;
    constexpr float RIM = 5;
    if (!namePanel)
        return;
    const engine::Rect panel = namePanel->getBoundingBox();
    // A design unit in the layout, whose units depend on the picture set.
    const float unit = getScaleRatio() / getLayout()->getScale();
    // The seen width counts from the card's left edge. The name ends where the picture does or
    // where the next card begins, whichever comes first.
    float end = std::min(panel.getMaxX(), seenWidth * unit);
    // Of all figures only those of a defence card stand on the picture.
    if (const engine::Node* figure = getLayout()->getChildByName("defense_bonus"))
        end = std::min(end, figure->getBoundingBox().x);
    // Divided by the panel's scale, since the name is placed in the panel's own units.
    const float room = (end - panel.x) / namePanel->getScale();
    const float rim = RIM * unit / namePanel->getScale();
    engine::Node& name = *namePanel->getChildren().front();
    // With a room of 100 and a rim of 5, a name 180 wide gets 90 / 180 = 0.5, while one 100 wide
    // stops at the largest scale.
    name.setScale(std::min(LARGEST_SCALE, (room - 2 * rim) / name.getContentSize().width));
    name.setPosition(room / 2, namePanel->getContentSize().height / 2);
}

void SpriteCard::removeNameInsteadImage(bool animated) {
    constexpr float FADE = 0.3f;
    if (!namePanel)
        return;
    // Ends a fade-in that may still run, which would work against the fade-out.
    namePanel->stopAllActions();
    if (animated)
        namePanel->runAction(engine::sequence(engine::fadeOut(FADE), engine::removeSelf()));
    else
        namePanel->removeFromParent();
    // Cleared at once, though the old panel may still be fading, so that placeName leaves it alone
    // and a new name gets its own panel.
    namePanel = nullptr;
}

void SpriteCard::toOpacity(int opacity) {
    getLayout()->setOpacity(opacity);
}

} // namespace zelvane::civ
