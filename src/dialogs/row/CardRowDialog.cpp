/*
 * Lays the cards of the track on three planks, slides these in and out, and follows the finger on
 * one card. `init` hangs the planks outside the screen and fills them through `refresh`; `show`
 * then brings them in. Two members describe a touch: `isFingerOnCard` ends when the finger lifts,
 * while `heldPlace` stays set until `letGo`, so a released card can still travel without another
 * being picked up. Subclasses decide in the hooks what pressing, moving and releasing mean.
 */
#include "dialogs/row/CardRowDialog.h"

#include "dialogs/explainer/ExplainerDialog.h"
#include "framework/DialogManager.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/World.h"
#include "view/card/SmallCards.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

using engine::Point;

namespace {

// One plank for each price. Its index in `PLANKS` must be the price minus 1, because `getLine`
// finds it that way.
struct PlankLayout {
    int firstPlace;
    /// The corner of the screen from which it comes, which is also its anchor.
    Point side;
    Point at;
    // On the plank
    float firstCardX;
    // Negative where the row runs back to the left: on the middle plank place 5 lies at 406 and
    // place 8 at 406 - 3 * 104 = 94.
    float cardStep;
    Point markers;
};
// clang-format off
constexpr PlankLayout PLANKS[] = {
    {0, Anchor::BOTTOM_LEFT,  {-60, 360}, 120, 104,  {680, 91}},
    {5, Anchor::BOTTOM_RIGHT, {160, 205}, 406, -104, {44, 91}},
    {9, Anchor::BOTTOM_LEFT,  {-160, 50}, 220, 104,  {680, 91}},
};
// clang-format on
constexpr float CARD_Y = 20;
constexpr Point MARKER_STEP{0, 46};
/// Between the cards that will leave and the others; a line stands in it.
constexpr float GAP = 30;
// The middle of the gap in front of a card at 120: 120 - 30 / 2 = 105. `addPlanks` moves it right
// by the width of the leaving cards.
constexpr Place GAP_LINE{.at = {105, 91}};
constexpr Place NAMES_BUTTON{.at = {102, -60}};

constexpr float SECONDS_BETWEEN_PLANKS = 0.15f;
constexpr float BUTTON_FADE_SECONDS = 0.2f;

int getLine(int place) {
    return Track::getCivilActionCost(place) - 1;
}

Point getShownPosition(const PlankLayout& plank) {
    return onScreen(plank.side, plank.at);
}

// Moves the plank sideways by a whole screen width and keeps its height, so that it slides in
// level.
Point getHiddenPosition(const PlankLayout& plank) {
    const float outwards = plank.side == Anchor::BOTTOM_LEFT ? -1 : 1;
    return onScreen(plank.side, {outwards * getScreenUnits().width, plank.at.y});
}

} // namespace

CardRowDialog::CardRowDialog(DialogManager* dialogManager, Screens& screens)
    : Dialog(dialogManager, DialogBackground::Dark, true), screens(screens) {}

CardRowDialog* CardRowDialog::find(const DialogManager& dialogs) {
    // The cast relies on the tag being used by card rows alone.
    return static_cast<CardRowDialog*>(dialogs.getByTag(TAG));
}

bool CardRowDialog::init() {
    if (!Dialog::init())
        return false;
    // The planks come first, since the button and the cards are hung on them. `refresh` already
    // calls `onCardsLaid`, so a subclass can't use there what it builds after this `init`.
    addPlanks();
    put(*planks[0], createCardNamesButton(*this, [this] { onNamesSwitched(); }), NAMES_BUTTON);
    refresh();
    return true;
}

void CardRowDialog::showHelp() {
    ExplainerDialog::create(getDialogManager(), Topic::CardRow)->open();
}

void CardRowDialog::addPlanks() {
    for (int line = 0; line < std::ssize(PLANKS); ++line) {
        const PlankLayout& layout = PLANKS[line];
        planks[line] = addPicture(*this, "civ/single_track.png", {.anchor = layout.side});
        planks[line]->setPosition(getHiddenPosition(layout));
        // One picture serves both sides, mirrored for the planks from the left.
        planks[line]->setFlippedX(layout.side == Anchor::BOTTOM_LEFT);
        const int actions = Track::getCivilActionCost(layout.firstPlace);
        engine::Node* price = addGroup(*planks[line], {.at = layout.markers});
        price->setName(NodeName::rowPrice(actions));
        addRow(*price, "civ/civil_action.png", actions, MARKER_STEP, {});
    }
    engine::Node* line = addPicture(*planks[0], "civ/hr.png",
                                    GAP_LINE.movedBy({SMALL_CARD.width * float(countLeavingCards()), 0}));
    line->setRotation(90);
    line->setScaleX(0.55f);
    line->setOpacity(190);
}

// Sliding in and out

void CardRowDialog::show(std::function<void()> shown) {
    onShowStart();
    float wait = 0;
    for (int line = 0; line < std::ssize(PLANKS); ++line, wait += SECONDS_BETWEEN_PLANKS)
        planks[line]->runAction(engine::sequence(
            engine::delay(wait), engine::moveTo(SLIDE_SECONDS, getShownPosition(PLANKS[line]))));
    // The last plank starts after two waits: 2 * 0.15 + 0.3 = 0.6 seconds until all three are in
    // place. A fourth plank would need a third wait here and in `hide`.
    runAction(engine::after(2 * SECONDS_BETWEEN_PLANKS + SLIDE_SECONDS, std::move(shown)));
}

void CardRowDialog::hide(std::function<void()> hidden) {
    // A card still held is let go before the planks leave.
    cancelMove();
    onCloseStart();
    getX()->runAction(engine::fadeOut(BUTTON_FADE_SECONDS));
    getHelpButton()->runAction(engine::fadeOut(BUTTON_FADE_SECONDS));
    float wait = 0;
    // The planks leave in reverse order, the lowest first.
    for (int line = int(std::ssize(PLANKS)) - 1; line >= 0; --line, wait += SECONDS_BETWEEN_PLANKS) {
        // Ends a slide from `show` that may still be running; otherwise both would move the plank
        // at once.
        planks[line]->stopAllActions();
        planks[line]->runAction(engine::sequence(
            engine::delay(wait), engine::moveTo(SLIDE_SECONDS, getHiddenPosition(PLANKS[line]))));
    }
    runAction(
        engine::sequence(engine::after(2 * SECONDS_BETWEEN_PLANKS + SLIDE_SECONDS, [this] { onCloseEnd(); }),
                         engine::call(std::move(hidden))));
}

// Places

const Track& CardRowDialog::getTrack() {
    return *gameClient->getMatch()->getWorld()->getTrack();
}

int CardRowDialog::countLeavingCards() {
    return Track::getCardsNrToDiscard(gameClient->getPlayersCount());
}

engine::Node& CardRowDialog::getPlank(int place) const {
    return *planks[getLine(place)];
}

Point CardRowDialog::getCardPosition(int place) {
    const PlankLayout& plank = PLANKS[getLine(place)];
    // If two cards are to leave, place 1 lies at 120 + 104 - 30 = 194 and place 2 at 120 + 208 =
    // 328, which leaves the gap between them.
    const float x = plank.firstCardX + plank.cardStep * float(place - plank.firstPlace);
    return scaled({place < countLeavingCards() ? x - GAP : x, CARD_Y});
}

void CardRowDialog::refresh() {
    // Must come before the cards are replaced, as it stops hover and countdown on the card that is
    // held now.
    cancelMove();
    for (int place = 0; place < Track::LENGTH; ++place) {
        // The old card goes even if the place is empty now; its slot then stays null.
        removeCard(place);
        if (Card* card = getTrack().getCardByPos(place)) {
            cards[place] = createSmallCard(card);
            cards[place]->setName(NodeName::rowCard(place));
            cards[place]->setPosition(getCardPosition(place));
            getPlank(place).addChild(cards[place].get());
        }
    }
    onCardsLaid();
}

void CardRowDialog::removeCard(int place) {
    // The slot is emptied first, while the local reference keeps the card alive until it has left
    // its plank. An empty place is left as it is.
    if (const auto card = std::exchange(cards[place], nullptr))
        card->removeFromParent();
}

// The finger

bool CardRowDialog::onTouchBegan(const engine::Touch& touch) {
    // Ends at the first card hit, and doesn't start while an earlier card is still on its way.
    // Disabled cards can't be picked up.
    for (int place = 0; place < Track::LENGTH && !isCardMoving(); ++place) {
        SpriteCard* card = getCardAt(place);
        if (card && card->isEnabledCard() && isOnCard(*card, touch.location)) {
            heldPlace = place;
            isFingerOnCard = true;
            card->startHover();
            // The hook comes after `heldPlace` is set, because it may ask for the held card.
            onCardPressed(touch);
        }
    }
    return true;
}

void CardRowDialog::onTouchMoved(const engine::Touch& touch) {
    if (isFingerOnCard)
        onCardMoved(touch);
}

void CardRowDialog::onTouchEnded(const engine::Touch& touch) {
    // A touch that hit no card, or whose card was taken away by `cancelMove`, ends here without a
    // release.
    if (!std::exchange(isFingerOnCard, false))
        return;
    getHeldCard()->stopHover();
    onCardReleased(touch);
}

void CardRowDialog::onTouchCancelled(const engine::Touch&) {
    // A card that was already released isn't called back by this.
    if (isFingerOnCard)
        cancelMove();
}

void CardRowDialog::cancelMove() {
    letGo();
}

void CardRowDialog::letGo() {
    // Without a held card just the two members are reset, so calling this again does no harm.
    if (SpriteCard* card = getHeldCard()) {
        card->stopHover();
        card->stopCountdown();
    }
    heldPlace = NO_PLACE;
    isFingerOnCard = false;
}

} // namespace zelvane::civ
