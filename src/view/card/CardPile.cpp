/*
 * Draws a deck's back with a count on a disc and an era icon, and animates changes to both. The
 * deck factories read the current match and return null when there is no pile to show; otherwise
 * all ways of making a pile meet in the private create. Later, show changes the number and, only
 * for a new era, swaps the icon.
 */
#include "view/card/CardPile.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/Deck.h"
#include "game/world/World.h"
#include "view/kit/Motion.h"
#include "view/kit/Pieces.h"

#include <utility>

namespace zelvane::civ {

namespace {

constexpr float DISC_INSET = 25;
constexpr float COUNT_SCALE = 0.55f;
constexpr float ERA_SCALE = 0.65f;
constexpr float FADE_SECONDS = 0.2f;

} // namespace

// Piles keep a reference to one of these, so a back has to outlive them, as the two static ones
// do.
struct CardPile::Back {
    const char* picture;
    /// Without the era and the ending.
    const char* eraIcon;
};
const CardPile::Back CardPile::CIVIL{"civ/deck.png", "civ/civil_"};
const CardPile::Back CardPile::MILITARY{"civ/deck_military.png", "civ/military_"};

CardPile* CardPile::create(Corner corner, int count, int era) {
    return create(MILITARY, corner, count, era);
}

CardPile* CardPile::createCivilDeck() {
    const World& world = *gameClient->getMatch()->getWorld();
    // Tested before the era is used as an index into the decks.
    if (world.isLastEraOver())
        return nullptr;
    const int era = world.getCivilDeckEra();
    return create(CIVIL, Corner::Left, world.getCivilDecks()[era]->getCardsNumber(), era);
}

CardPile* CardPile::createMilitaryDeck() {
    const World& world = *gameClient->getMatch()->getWorld();
    const int era = world.getCurrentEra();
    // In era 0 there is no military deck to ask for.
    if (era == 0 || world.isLastEraOver())
        return nullptr;
    return create(Corner::Left, world.getMilitaryDeck(era)->getCardsNumber(), era);
}

CardPile* CardPile::create(const Back& back, Corner corner, int count, int era) {
    auto* pile = new CardPile(back);
    return engine::finishCreate(pile, pile->initWithCards(corner, count, era));
}

bool CardPile::initWithCards(Corner corner, int count, int firstEra) {
    // The picture comes first, since the places below are worked out from its size.
    initWithFile(back.picture);
    era = firstEra;
    // Twice the middle is the full width: with a middle of 60, the right disc stands at 120 - 25 =
    // 95.
    const float x = corner == Corner::Left ? DISC_INSET : 2 * getMiddleUnits(*this).x - DISC_INSET;
    engine::Sprite* disc = addPicture(*this, "civ/dark_circle.png", {.at = {x, DISC_INSET}, .z = 1});
    countLabel =
        addNumber(*disc, count, {.at = getMiddleUnits(*disc), .scale = COUNT_SCALE, .color = Palette::CREAM});
    addEraIcon();
    return true;
}

void CardPile::addEraIcon() {
    // The group is made even for an era without a picture, so show has a node to fade out.
    // Military era 2 loads "civ/military_2.png".
    eraIcon = addGroup(*this, {.at = getMiddleUnits(*this)});
    if (era >= 0 && era <= Card::LAST_ERA)
        addPicture(*eraIcon, back.eraIcon + std::to_string(era) + ".png", {.scale = ERA_SCALE});
}

void CardPile::show(int count, int newEra) {
    popText(*countLabel, std::to_string(count), COUNT_SCALE);
    // Stores the new era while comparing the old one, as addEraIcon reads the field.
    if (std::exchange(era, newEra) != newEra) {
        // The old icon removes itself once it has faded; addEraIcon then points the field at the
        // new one, which fades in at the same time.
        eraIcon->runAction(engine::sequence(engine::fadeOut(FADE_SECONDS), engine::removeSelf()));
        addEraIcon();
        eraIcon->setOpacity(0);
        eraIcon->runAction(engine::fadeIn(FADE_SECONDS));
    }
}

} // namespace zelvane::civ
