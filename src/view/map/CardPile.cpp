/*
 * Draws a pile with its count on a disc and its era as an icon, and animates what changes.
 * initWithCards stores the first values and makes the label and the icon; show relies on both,
 * compares new values with the stored ones and leaves alone what is the same.
 */
#include "view/map/CardPile.h"

#include "view/Pieces.h"

namespace zelvane::civ {

namespace {

constexpr float DISC_INSET = 25;
constexpr float COUNT_SCALE = 0.5f;
constexpr float ERA_SCALE = 0.65f;
constexpr int LAST_ERA = 3;
constexpr float FADE_SECONDS = 0.2f;

} // namespace

CardPile* CardPile::create(Corner corner, int count, int era) {
    auto* pile = new CardPile;
    return engine::finishCreate(pile, pile->initWithCards(corner, count, era));
}

bool CardPile::initWithCards(Corner corner, int firstCount, int firstEra) {
    initWithFile("civ/deck_military.png");
    count = firstCount;
    era = firstEra;
    // Twice the middle is the full width: with a middle at 60, the right disc lies at 120 - 25 =
    // 95.
    const float x = corner == Corner::Left ? DISC_INSET : 2 * getMiddleUnits(*this).x - DISC_INSET;
    engine::Sprite* disc = addPicture(*this, "civ/dark_circle.png", {.at = {x, DISC_INSET}, .z = 1});
    countLabel = addNumber(*disc, count, {.at = getMiddleUnits(*disc), .scale = COUNT_SCALE});
    addEraIcon();
    return true;
}

// For an era outside 0 to 3 the group stays empty, but eraIcon is set all the same, so show can
// fade it like any other.
void CardPile::addEraIcon() {
    eraIcon = addGroup(*this, {.at = getMiddleUnits(*this)});
    if (era >= 0 && era <= LAST_ERA)
        addPicture(*eraIcon, "civ/military_" + std::to_string(era) + ".png", {.scale = ERA_SCALE});
}

void CardPile::show(int newCount, int newEra) {
    // std::exchange stores the new count and compares the old one. A bounce still running is
    // stopped, and the text is changed while the label is small. It then overshoots to 0.75 before
    // it settles at 0.5.
    if (std::exchange(count, newCount) != newCount) {
        countLabel->stopAllActions();
        countLabel->runAction(
            engine::sequence(engine::scaleTo(0.05f, 0.2f),
                             engine::call([this] { countLabel->setText(std::to_string(count)); }),
                             engine::scaleTo(0.15f, 1.5f * COUNT_SCALE), engine::scaleTo(0.1f, COUNT_SCALE)));
    }
    if (std::exchange(era, newEra) != newEra) {
        // The old icon must get its actions before addEraIcon points eraIcon at the new one. It
        // removes itself after the fade.
        eraIcon->runAction(engine::sequence(engine::fadeOut(FADE_SECONDS), engine::removeSelf()));
        addEraIcon();
        eraIcon->setOpacity(0);
        eraIcon->runAction(engine::fadeIn(FADE_SECONDS));
    }
}

} // namespace zelvane::civ
