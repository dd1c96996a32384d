/*
 * Draws the ring of one stat and keeps its numbers in step with the shown civilization. `refresh`
 * takes one of three ways: it sets the values at once, lets the badge dip when the seat's colour
 * has changed, or blinks the differences and pops the new numbers. `value` and `production` hold
 * what was shown last and are the base for those differences. The dip calls `takeOnSeat` halfway,
 * while the badge is behind the disc.
 */
#include "view/hud/ResourceSprite.h"

#include "game/player/Civilization.h"
#include "view/hud/PoppingLabel.h"
#include "view/hud/StatFigures.h"
#include "view/kit/Buttons.h"
#include "view/NodeNames.h"

#include <utility>

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr Color FIGURES{255, 231, 140};

constexpr int BEHIND_DISC = 1;
constexpr Place DISC{.z = 2};
constexpr Place ICON{.at = {1, 5}, .scale = 0.85f, .z = 3};
constexpr Place RING{.scale = 0.8f, .z = 10};
constexpr Place PRODUCTION_DOT{.at = {24, 24}, .scale = 0.6f, .z = 11};
constexpr PoppingLabel::Look PRODUCTION{.place = {.at = {24, 25}, .scale = 0.87f, .z = 12, .color = FIGURES},
                                        .width = 22};
constexpr Place BADGE{.at = {0, -25}, .z = 15};
constexpr PoppingLabel::Look VALUE{.place = {.at = {30, 15}}, .width = 46};

/// A disc that blinks with the difference on it.
struct Blinker {
    const char* name;
    const char* gain;
    const char* loss;
    Place disc;
    Place text;
    float textWidth;
};
constexpr Blinker VALUE_BLINKER{"value difference", "civ/dot_green.png", "civ/dot_red.png",
                                {.z = 4},           {.at = {38, 43}},    50};
constexpr Blinker PRODUCTION_BLINKER{"production difference",
                                     "civ/dot3_green.png",
                                     "civ/dot3_red.png",
                                     {.at = {24, 24}, .scale = 0.68f, .z = 13},
                                     {.at = {38, 40}, .scale = 1.45f},
                                     42};

/// The badge swings down to here, to get clear of the ring.
constexpr Point BELOW_RING{0, -40};
constexpr float DIP_INTERVAL = 0.1f;

void stopBlinking(Node& ring, const Blinker& blinker) {
    // A running blinker is found by its name. The two kinds bear different names, so neither
    // removes the other.
    if (Node* disc = ring.getChildByName(blinker.name))
        disc->removeFromParent();
}

void blink(Node& ring, const Blinker& blinker, int difference) {
    // Comes before `stopBlinking`, so a refresh without a change lets a running disc finish.
    if (difference == 0)
        return;
    stopBlinking(ring, blinker);
    Node* disc = addPicture(ring, difference > 0 ? blinker.gain : blinker.loss, blinker.disc);
    shrinkToWidth(*addText(*disc, withSign(difference), blinker.text), blinker.textWidth);
    disc->setName(blinker.name);
    disc->setOpacity(0);
    // Two blinks of 0.8 seconds, then 0.2 to appear, 1 to stay and 0.5 to fade: the disc is gone
    // after 3.3 seconds.
    disc->runAction(sequence(repeat(2, sequence(fadeIn(0.2f), delay(0.2f), fadeOut(0.2f), delay(0.2f))),
                             fadeIn(0.2f), delay(1), fadeOut(0.5f), removeSelf()));
}

ActionPtr goToLayer(int z) {
    return callWithNode([z](Node* node) { node->setLocalZ(z); });
}

} // namespace

ResourceSprite::ResourceSprite(int statId, int index, std::function<void()> tapped)
    : statId(statId), index(index), tapped(std::move(tapped)) {}

bool ResourceSprite::init() {
    // Stat ids start at 1, the array of names at 0.
    setName(NodeName::STAT_RINGS[statId - 1]);
    addPicture(*this, "civ/dot2.png", DISC);
    addPicture(*this, getStatPicture(statId), ICON);
    put(*this, createButton("civ/ring", tapped), RING);
    if (hasProduction(statId)) {
        addPicture(*this, "civ/dot3.png", PRODUCTION_DOT);
        productionLabel = PoppingLabel::add(*this, PRODUCTION);
    }
    badge = put(*this, Sprite::create(), BADGE);
    valueLabel = PoppingLabel::add(*badge, VALUE);
    return true;
}

void ResourceSprite::refresh(Motion motion) {
    const std::string color = getActivePlayerColor();
    const bool isOtherSeat = std::exchange(seatColor, color) != color;
    if (motion == Motion::AtOnce) {
        takeOnSeat(motion);
    } else if (isOtherSeat) {
        dip();
    } else if (!isDipping) {
        // Has to come before the two calls below, which overwrite the old numbers: 5 shown and 8
        // now make +3. During a dip all three are left out, as `takeOnSeat` will read the newest
        // numbers anyway.
        blinkDifferences();
        showValue(motion);
        showProduction(motion);
    }
}

void ResourceSprite::showValue(Motion motion) {
    const Civilization& civilization = getShownCivilization();
    value = getValueWithPool(civilization, statId);
    valueLabel->show(std::to_string(value), motion);
    // A value raised by the pool stands out by its colour: 5 with the pool against 3 without it
    // takes `FOR_UNITS`.
    valueLabel->setColor(value > getValue(civilization, statId) ? Palette::FOR_UNITS : FIGURES);
}

void ResourceSprite::showProduction(Motion motion) {
    if (!productionLabel)
        return;
    production = getProduction(getShownCivilization(), statId);
    productionLabel->show(withSign(production), motion);
}

void ResourceSprite::blinkDifferences() {
    blink(*this, VALUE_BLINKER, getValueWithPool(getShownCivilization(), statId) - value);
    if (productionLabel)
        blink(*this, PRODUCTION_BLINKER, getProduction(getShownCivilization(), statId) - production);
}

void ResourceSprite::dip() {
    isDipping = true;
    // A difference that still blinks belongs to the seat before.
    stopBlinking(*this, VALUE_BLINKER);
    stopBlinking(*this, PRODUCTION_BLINKER);
    ActionPtr hide = sequence(moveTo(0.15f, scaled(BELOW_RING)), goToLayer(BEHIND_DISC),
                              parallel(moveTo(0.25f, {}), scaleTo(0.2f, 0.6f)));
    ActionPtr comeBack = sequence(parallel(moveTo(0.25f, scaled(BELOW_RING)), scaleTo(0.2f, 1)),
                                  goToLayer(BADGE.z), moveTo(0.15f, scaled(BADGE.at)));
    // A change of seat in the middle of a dip starts over from wherever the badge is. The way back
    // ends at a fixed place, layer and scale, so the badge still settles where it belongs.
    badge->stopAllActions();
    // The ring with index 0 sets off after 0.1 seconds, one with index 6 after 0.7. Hiding takes
    // 0.15 + 0.25 = 0.4, so the first ring changes its numbers after 0.5 seconds.
    badge->runAction(sequence(delay(DIP_INTERVAL * float(index + 1)), std::move(hide),
                              call([this] { takeOnSeat(Motion::Animated); }), std::move(comeBack)));
}

void ResourceSprite::takeOnSeat(Motion motion) {
    isDipping = false;
    badge->setFile("civ/res_" + seatColor + ".png");
    // In a dip the badge is hidden at this point, so a pop would go unseen. The production dot
    // stays in sight and therefore follows `motion`.
    showValue(Motion::AtOnce);
    showProduction(motion);
}

} // namespace zelvane::civ
