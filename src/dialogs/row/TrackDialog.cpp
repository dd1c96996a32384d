/*
 * Lets the player take cards by dragging them out of the row. A touch that counts as a drag lifts
 * the held card out of its plank and opens a drop overlay, which follows the card and knows the
 * zone under it. On release the card flies home and is put back, or flies to the hand and is taken
 * through the match's brain. The base class's held card is the shared state: it stays held during
 * the flight, until putBack or take lets it go.
 */
#include "dialogs/row/TrackDialog.h"

#include "dialogs/row/DropTrackDialog.h"
#include "framework/CivSoundManager.h"
#include "framework/DialogManager.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/rules/Brain.h"
#include "view/card/CardPile.h"
#include "view/card/SmallCards.h"
#include "view/hand/HandSprite.h"
#include "view/kit/Motion.h"
#include "view/kit/Pieces.h"
#include "view/MatchFlow.h"
#include "view/Screens.h"

namespace zelvane::civ {

using engine::Point;

// The two constants are declared apart but have to agree, so the build stops if they differ.
static_assert(HandSprite::CARD_ROW_TAG == CardRowDialog::TAG);

namespace {

// From the lower right corner of the screen
constexpr Point DECK_SHOWN{-130, 60};
constexpr Point DECK_HIDDEN{130, 60};

constexpr int LIFTED_Z = 9999;
constexpr float FLIGHT_SECONDS = 0.3f;

// Four swings of 0.1 s and a rest of 3.6 s make one shake every 4 s. The two moves of a swing
// cancel out, so the card does not drift.
engine::ActionPtr shake() {
    const Point step = scaled({2, 0});
    return engine::repeatForever(engine::sequence(
        engine::repeat(4, engine::sequence(engine::moveBy(0.05f, -step), engine::moveBy(0.05f, step))),
        engine::delay(3.6f)));
}

} // namespace

TrackDialog::TrackDialog(DialogManager* dialogManager, Screens& screens, MatchFlow& flow, HandSprite& hand)
    : CardRowDialog(dialogManager, screens), flow(flow), hand(hand) {}

bool TrackDialog::init() {
    if (!CardRowDialog::init())
        return false;
    deck = CardPile::createCivilDeck();
    if (deck)
        put(*this, deck, {.at = DECK_HIDDEN, .from = Anchor::BOTTOM_RIGHT, .anchor = Anchor::BOTTOM_LEFT});
    return true;
}

// Coming and going

void TrackDialog::slideDeckTo(Point place) {
    if (!deck)
        return;
    // The dialog may close while the deck still slides in, and two moves at once would fight over
    // its position.
    deck->stopAllActions();
    deck->runAction(
        engine::sequence(engine::delay(0.1f), engine::moveTo(0.35f, onScreen(Anchor::BOTTOM_RIGHT, place))));
}

// Also runs after a drag, because lift may have raised the hand above the overlay.
void TrackDialog::restoreHand() {
    const Match& match = *gameClient->getMatch();
    if (match.isMission() && match.getMissionId() <= MISSION_HAPPINESS)
        hand.setLocalZ(HandSprite::NORMAL_Z);
    else
        hand.backToNormal();
}

void TrackDialog::onShowStart() {
    CardRowDialog::onShowStart();
    restoreHand();
    slideDeckTo(DECK_SHOWN);
}

void TrackDialog::onCloseStart() {
    CardRowDialog::onCloseStart();
    slideDeckTo(DECK_HIDDEN);
}

// The cards at rest

void TrackDialog::onCardsLaid() {
    const Match& match = *gameClient->getMatch();
    const bool offersOnlyTheFirst = match.isMission(MISSION_WONDERS) || match.isMission(MISSION_EVENTS);
    // Starts at place 1, so the card at place 0 stays enabled. An empty place gives null and is
    // skipped.
    for (int place = 1; offersOnlyTheFirst && place < Track::LENGTH; ++place) {
        if (SpriteCard* card = getCardAt(place))
            card->setEnableCard(false);
    }
    shakeLeavingCards();
}

void TrackDialog::shakeLeavingCards() {
    if (gameClient->getMatch()->isEnded() || gameClient->getMatch()->isMission())
        return;
    for (int place = 0; place < countLeavingCards(); ++place) {
        if (SpriteCard* card = getCardAt(place)) {
            // The shake consists of relative moves, so the card must start from its exact place or
            // it would swing about a wrong one.
            slideTo(*card, getCardPosition(place), 0);
            card->runAction(shake());
        }
    }
}

void TrackDialog::onNamesSwitched() {
    hand.refresh(true);
}

// Tapping and dragging

bool TrackDialog::isLifted() const {
    // No flag is kept: lift moves the card out of this dialog's node tree, and putBack returns it.
    return getHeldCard() && !getHeldCard()->isWithin(*this);
}

void TrackDialog::onCardPressed(const engine::Touch& touch) {
    grip = getHeldCard()->convertToNodeSpace(touch.location);
}

void TrackDialog::onCardMoved(const engine::Touch& touch) {
    // takesDrags is asked only for the start of a drag; a card already lifted keeps following the
    // finger.
    if (takesDrags && !isLifted() && isDrag(touch))
        lift();
    if (!isLifted())
        return;
    // Keeps the gripped point under the finger: with a grip of (30, 40), a touch at (500, 300)
    // puts the card at (470, 260).
    getHeldCard()->setPosition(touch.location - grip);
    if (DropTrackDialog* overlay = DropTrackDialog::find(*getDialogManager()))
        overlay->followCard(getHeldCard()->getPosition());
}

void TrackDialog::onCardReleased(const engine::Touch& touch) {
    if (!isLifted())
        return takesTaps ? openCard() : letGo();
    // Brings the overlay up to the point of release, since drop reads the zone from it.
    onCardMoved(touch);
    drop();
}

void TrackDialog::openCard() {
    SoundManager::playClick();
    // Fetched before letGo, after which the card is no longer held. The callback's RefPtr keeps
    // the row alive until the opened card reports back.
    const SpriteCard& card = *getHeldCard();
    letGo();
    screens.openCard(card.getCard(), CardOrigin::Row, card.convertToWorldSpace({}),
                     [row = engine::RefPtr(this)] { row->refresh(); });
}

void TrackDialog::lift() {
    getHeldCard()->stopHover();
    reparent(*getHeldCard(), *getParent(), LIFTED_Z);
    DropTrackDialog* overlay = DropTrackDialog::create(getDialogManager(), getHeldCard()->getCard());
    overlay->open();
    if (overlay->isTakeAllowed())
        hand.raiseAbove(*overlay);
}

void TrackDialog::closeOverlay() {
    getDialogManager()->hideDialog(DropTrackDialog::TAG);
    restoreHand();
}

void TrackDialog::drop() {
    using Zone = DropTrackDialog::Zone;
    // The zone must be read before closeOverlay hides the overlay. A missing overlay counts as no
    // zone, so the card goes home.
    const DropTrackDialog* overlay = DropTrackDialog::find(*getDialogManager());
    const Zone zone = overlay ? overlay->getZone() : Zone::None;
    closeOverlay();
    SpriteCard& card = *getHeldCard();
    if (zone == Zone::None) {
        // The lifted card is no longer a child of its plank, so the flight needs the place in
        // world coordinates. putBack then sets it in the plank's own.
        const Point home = getPlank(getHeldPlace()).convertToWorldSpace(getCardPosition(getHeldPlace()));
        card.runAction(
            engine::sequence(engine::moveTo(FLIGHT_SECONDS, home), engine::call([this] { putBack(); })));
        return;
    }
    if (card.getCard()->getKind() == Card::KIND_WONDER)
        CivSoundManager::playPlayWonder();
    else
        CivSoundManager::playCardDraw();
    // Both remaining outcomes take the card; only Zone::Exit closes the row afterwards.
    card.runAction(engine::sequence(engine::moveTo(FLIGHT_SECONDS, hand.getCardPosition(card.getCard())),
                                    engine::call([this, zone] { take(zone == Zone::Exit); })));
}

void TrackDialog::putBack() {
    const int place = getHeldPlace();
    reparent(*getHeldCard(), getPlank(place), 0);
    getHeldCard()->setPosition(getCardPosition(place));
    // Names may have been switched while the card was away.
    refreshCardNames(getPlank(place));
    letGo();
    shakeLeavingCards();
}

void TrackDialog::take(bool thenClose) {
    // Kept aside, because the sprite leaves the row before the brain is asked.
    Card* card = getHeldCard()->getCard();
    removeCard(getHeldPlace());
    letGo();
    // A refusal comes when the sprite is already gone, so the row is refreshed; neither the table
    // nor the listener hears of it.
    if (!gameClient->getBrain()->takeCard(gameClient->getActivePlayer(), card))
        return refresh();
    flow.refreshTable(MapEffect::None, nullptr);
    if (takenListener)
        takenListener();
    if (!thenClose)
        return;
    close();
    if (!gameClient->getMatch()->isMission(MISSION_WONDERS))
        hand.show(HandSide::Civil);
}

void TrackDialog::cancelMove() {
    if (!isLifted())
        return letGo();
    // Goes back at once, without the flight home that drop gives it.
    putBack();
    closeOverlay();
}

} // namespace zelvane::civ
