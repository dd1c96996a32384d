/*
 * Moves one big card and an optional panel on and off the screen, each by actions on its own node,
 * while the dialog's node runs only the timers that report the end of opening and closing. A
 * subclass must have added its card before `show`, because the position given to `addCard` is
 * where the flight ends. `bigCard` and `rightPart` point to the newest pieces; an exchange sends
 * the old ones away before it replaces these pointers.
 */
#include "dialogs/kit/BigCardDialog.h"

#include "game/GameClient.h"
#include "view/card/BigSpriteFactory.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

#include <algorithm>
#include <limits>

namespace zelvane::civ {

using engine::Point;

namespace {

// The place where the panel waits out of sight: its right edge lies 440 units beyond the screen's,
// so a panel 400 wide starts 40 units outside.
constexpr Place RIGHT_PART{
    .at = {440, 10}, .from = Anchor::BOTTOM_RIGHT, .z = 1, .anchor = Anchor::BOTTOM_RIGHT};
/// What the rim and the leather of the panel cover when all of it is in.
constexpr float RIGHT_PART_WIDTH = 382;
constexpr Place CLOSE_ON_PANEL{.at = {20, 480}, .z = 20};
constexpr Place CLOSE_ON_SCREEN{.at = {-40, -57}, .from = Anchor::TOP_RIGHT, .z = 2};
constexpr int CARD_Z = 2;
/// Leaves room for what peeps out from behind the card.
constexpr float CARD_LEFT_MARGIN = 86;
constexpr float CARD_OFF_SCREEN = -400;

// `show` and `hide` report their end after the open and close times, so the slide times must not
// be longer than these.
constexpr float OPEN_SECONDS = 0.35f;
constexpr float CLOSE_SECONDS = 0.45f;
constexpr float SLIDE_IN_SECONDS = 0.3f;
constexpr float SLIDE_OUT_SECONDS = 0.4f;
/// For each half of an exchange.
constexpr float EXCHANGE_SECONDS = 0.22f;

/// The left edge of a card in the middle of what a panel with this margin leaves free.
float getLeftBeside(float margin) {
    // With a margin of 335 the panel covers 47 units: a screen 1000 wide leaves 953, and the card
    // starts at 307.5. On one 800 wide with no margin the middle would give 40, so the minimum of
    // 86 holds.
    const float freeWidth = getScreenUnits().width - (RIGHT_PART_WIDTH - margin);
    return std::max(CARD_LEFT_MARGIN, (freeWidth - BigCardDialog::CARD_SIZE.width) / 2);
}

Point leftOfScreen(Point place) {
    return {onScreen(Anchor::LEFT, {CARD_OFF_SCREEN, 0}).x, place.y};
}

} // namespace

BigCardDialog::BigCardDialog(DialogManager* dialogManager, std::optional<Spot> origin)
    : Dialog(dialogManager, DialogBackground::Dark, false), origin(origin), destination(origin) {}

bool BigCardDialog::init() {
    if (!Dialog::init())
        return false;
    removeHelpButton();
    return true;
}

Card* BigCardDialog::getCard() const {
    return bigCard->getCard();
}

void BigCardDialog::setRightPartVisible(bool isVisible) {
    if (rightPart)
        rightPart->setVisible(isVisible);
}

// Setting up

BigSpriteCard* BigCardDialog::createBigCard(Card* card, int stagesCompleted) {
    return BigSpriteFactory::createCard(card, CardConfig(gameClient->getPlayersCount(), stagesCompleted));
}

Point BigCardDialog::getCentralPlace() {
    return onScreen(Anchor::CENTER, {-CARD_SIZE.width / 2, -CARD_SIZE.height / 2});
}

Point BigCardDialog::getPlaceBeside(float margin) {
    return onScreen(Anchor::LEFT, {getLeftBeside(margin), -CARD_SIZE.height / 2});
}

void BigCardDialog::addCard(BigSpriteCard* card, Point place) {
    bigCard = card;
    card->setName(NodeName::BIG_CARD);
    card->setPosition(place);
    addChild(card, CARD_Z);
}

engine::Node& BigCardDialog::addRightPart(float margin) {
    rightPartMargin = margin;
    rightPart = addPicture(*this, "civ/card_part_dialog.png", RIGHT_PART);
    engine::Button* closeButton = createCloseButton();
    // On a narrow screen the card, which lies above the panel, reaches onto it.
    const float panelLeft = getScreenUnits().width + margin - 2 * getMiddleUnits(*rightPart).x;
    // On a screen 800 wide with no margin, a panel 400 wide begins at 400 and the card ends at
    // 424. It covers 24 units of the panel, so the button's middle moves to 24 plus half its
    // width.
    const float cardEnd = getLeftBeside(margin) + CARD_SIZE.width - panelLeft;
    Place place = CLOSE_ON_PANEL;
    place.at.x = std::max(place.at.x, cardEnd + getMiddleUnits(*closeButton).x);
    put(*rightPart, closeButton, place);
    return *rightPart;
}

// Opening

void BigCardDialog::show(std::function<void()> shown) {
    onShowStart();
    bringCardIn();
    if (rightPart) {
        rightPart->runAction(slideRightPartIn(SLIDE_IN_SECONDS));
    } else {
        put(*this, createCloseButton(), CLOSE_ON_SCREEN)->setOpacity(0);
        getX()->runAction(engine::fadeIn(OPEN_SECONDS));
    }
    // The timer runs on the dialog itself, so stopping the actions of the card or the panel
    // doesn't lose the report.
    runAction(engine::sequence(engine::after(OPEN_SECONDS, [this] { onShowEnd(); }),
                               engine::call(std::move(shown))));
}

void BigCardDialog::bringCardIn() {
    // The resting place has to be read before the card is put at its starting point, which
    // overwrites it.
    const Point place = bigCard->getPosition();
    bigCard->runAction(engine::moveTo(OPEN_SECONDS, place));
    bigCard->setPosition(origin ? origin->at : leftOfScreen(place));
    if (!origin)
        return;
    bigCard->setScale(origin->scale);
    bigCard->setOpacity(0);
    bigCard->runAction(engine::parallel(engine::scaleTo(OPEN_SECONDS, 1), engine::fadeIn(SLIDE_IN_SECONDS)));
}

engine::ActionPtr BigCardDialog::slideRightPartIn(float seconds) const {
    // With a margin of 335, 65 of the panel's 400 units come onto the screen. The height stays the
    // same, so the panel moves only sideways.
    return engine::moveTo(seconds, onScreen(Anchor::BOTTOM_RIGHT, {rightPartMargin, RIGHT_PART.at.y}));
}

// Exchanges

void BigCardDialog::exchangeCard(BigSpriteCard* card, Point place, std::function<void()> arrived) {
    // The name passes to the new card, so that a search for it doesn't find the one that is
    // leaving.
    bigCard->setName("");
    // If this card was still on its way in, its arrival ends here and the `arrived` of that
    // exchange never runs.
    bigCard->stopAllActions();
    bigCard->runAction(engine::sequence(
        engine::moveTo(EXCHANGE_SECONDS, leftOfScreen(bigCard->getPosition())), engine::removeSelf()));
    addCard(card, leftOfScreen(place));
    card->runAction(engine::sequence(engine::delay(EXCHANGE_SECONDS), engine::moveTo(EXCHANGE_SECONDS, place),
                                     engine::call(std::move(arrived))));
}

engine::Node& BigCardDialog::exchangeRightPart(float margin, std::function<void()> arrived) {
    if (rightPart) {
        // Its buttons belong to what is over.
        addGroup(*rightPart, {.z = std::numeric_limits<int>::max()})
            ->addTouchListener({.began = [](const engine::Touch&) { return true; }});
        // Must come before the removal is scheduled, because it stops all actions of the panel and
        // would cancel that too.
        slideRightPartOut(EXCHANGE_SECONDS);
        rightPart->runAction(engine::sequence(engine::delay(EXCHANGE_SECONDS), engine::removeSelf()));
    }
    // `addRightPart` stores the new margin before `slideRightPartIn` reads it; C++17 guarantees
    // that order within this call.
    addRightPart(margin).runAction(engine::sequence(engine::delay(EXCHANGE_SECONDS),
                                                    slideRightPartIn(EXCHANGE_SECONDS),
                                                    engine::call(std::move(arrived))));
    return *rightPart;
}

// Closing

void BigCardDialog::hide(std::function<void()> hidden) {
    onCloseStart();
    getX()->stopAllActions();
    getX()->runAction(engine::fadeOut(EXCHANGE_SECONDS));
    if (rightPart)
        slideRightPartOut(SLIDE_OUT_SECONDS);
    // Asked before the exit is built, so a subclass may still call `setDestination` in it. The
    // panel doesn't wait: it is already sliding out.
    const float wait = prepareCardToLeave();
    bigCard->stopAllActions();
    bigCard->runAction(engine::sequence(engine::delay(wait), getCardExit()));
    runAction(engine::sequence(engine::after(wait + CLOSE_SECONDS, [this] { onCloseEnd(); }),
                               engine::call(std::move(hidden))));
}

engine::ActionPtr BigCardDialog::getCardExit() const {
    if (!destination)
        return engine::moveTo(CLOSE_SECONDS, leftOfScreen(bigCard->getPosition()));
    // The card has faded after 0.4 seconds, just before it reaches its small end at 0.45.
    return engine::parallel(engine::moveTo(CLOSE_SECONDS, destination->at),
                            engine::scaleTo(CLOSE_SECONDS, destination->scale),
                            engine::fadeOut(SLIDE_OUT_SECONDS));
}

void BigCardDialog::slideRightPartOut(float seconds) {
    rightPart->stopAllActions();
    rightPart->runAction(engine::moveTo(seconds, onScreen(Anchor::BOTTOM_RIGHT, RIGHT_PART.at)));
}

} // namespace zelvane::civ
