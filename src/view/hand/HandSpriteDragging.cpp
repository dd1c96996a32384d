// A card of the hand from the touch to its arrival: tapped, dragged, put back or played.
#include "framework/DialogManager.h"
#include "framework/SoundManager.h"
#include "game/component/ActionCardFamilies.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Hand.h"
#include "view/card/SmallCards.h"
#include "view/card/SpriteCard.h"
#include "view/hand/DropDialog.h"
#include "view/hand/HandSprite.h"
#include "view/Screens.h"

#include <utility>

namespace zelvane::civ {

using engine::Point;
using engine::RefPtr;

namespace {

/// A touch so close above the cards was meant for them, and doesn't close the hand.
constexpr float NEAR_MISS = 20;
constexpr float SETTLE_SECONDS = 0.2f;

constexpr int ABOVE_DIALOGS = 999;
/// While the player answers what the card asks.
constexpr int BELOW_DIALOGS = 90;

/// A card shrinks or fades in this time, and arrives a moment later.
constexpr float PLAYED_SECONDS = 0.3f;
constexpr float CHOSEN_SECONDS = 0.25f;
constexpr float ARRIVAL_LAG = 0.05f;
constexpr Point DISCARD_WAY{-80, -350};

// The shrinking ends before the move: with 0.3 seconds the card is at a hundredth of its size
// after 0.3 and arrives after 0.35. A follow-up must wait for the longer time.
engine::ActionPtr flyTo(Point destination, float seconds) {
    return engine::parallel(engine::moveTo(seconds + ARRIVAL_LAG, destination),
                            engine::scaleTo(seconds, 0.01f));
}

} // namespace

// True from `play` until the card has arrived or is refused, and for 0.2 seconds after a card was
// put back. No other card can be gripped in that time.
bool HandSprite::getAnimatingHand() const {
    return playedCard || hasAction(SETTLING);
}

// Under the finger

bool HandSprite::onTouchBegan(const engine::Touch& touch) {
    if (!shownSide)
        return false;
    const bool onCards = convertToNodeSpace(touch.location).y < scaled(HEIGHT + NEAR_MISS);
    const bool rowIsTaught =
        gameClient->getMatch()->isMission() && getDialogs().isDialogVisible(CARD_ROW_TAG);
    // Without a grip the later touch events do nothing. The result still tells a touch on the
    // cards from one above them.
    if (dismissChooser || rowIsTaught || getAnimatingHand())
        return onCards;

    if (SpriteCard* card = findCardAt(*get(*shownSide).strip, touch.location)) {
        card->startHover();
        // The offset is where the finger lies within the card, so that the card doesn't jump when
        // it is dragged.
        grip = {RefPtr<SpriteCard>(card), card->convertToNodeSpace(touch.location)};
    } else if (!onCards) {
        hide();
    }
    return true;
}

void HandSprite::onTouchMoved(const engine::Touch& touch) {
    if (!grip || gameClient->getMatch()->isMission(MISSION_WONDERS))
        return;
    // No drag starts while this dialog is open. A finger that leaves the card gives up the grip,
    // and lifting it then opens nothing; one that stays can still tap.
    if (!grip->dragging && getDialogs().isDialogVisible(CARD_ROW_TAG)) {
        if (!isOnCard(*grip->card, touch.location))
            letGo();
        return;
    }
    // The same event that starts the drag goes on to place the card, so it follows the finger from
    // the first step.
    if (!grip->dragging && isDrag(touch))
        startDragging();
    if (!grip || !grip->dragging)
        return;
    // A finger at (300, 200) that holds the card at (40, 60) puts its corner at (260, 140).
    const Point corner = touch.location - grip->offset;
    grip->card->setPosition(getParent()->convertToNodeSpace(corner));
    if (DropDialog* overlay = DropDialog::find(getDialogs()))
        overlay->followCard(corner);
}

void HandSprite::onTouchEnded(const engine::Touch& touch) {
    if (!grip)
        return;
    // The card and the overlay get the last position first, as the choice is read from the overlay
    // right after.
    if (grip->dragging)
        onTouchMoved(touch);
    // Must be read before `letGo`, which hides the dialog.
    const DropDialog* overlay = DropDialog::find(getDialogs());
    const std::optional<PlayChoice> choice = overlay ? overlay->getResult() : std::nullopt;
    const Grip ended = letGo();
    if (ended.dragging)
        dropCard(*ended.card, choice);
    else
        openCard(*ended.card);
}

// Only the grip's flag tells a drag from a tap, so it is set before the holder of the sandglass is
// refreshed. The card moves from its strip to the parent of the hand, and from then on needs
// `dropCard` or `putBack`.
void HandSprite::startDragging() {
    SpriteCard& card = *grip->card;
    grip->dragging = true;
    card.stopHover();
    getStripOf(card.getCard()).handOver(card, *getParent(), ABOVE_DIALOGS);
    refreshSandglassHolder();
    DropDialog* overlay = DropDialog::create(&getDialogs(), card.getCard());
    overlay->open();
    raiseAbove(*overlay);
}

// Needs a grip. It is emptied before anything is refreshed, and the returned copy keeps the card
// alive for the caller, who must still find a place for a dragged one.
HandSprite::Grip HandSprite::letGo() {
    const Grip ended = *std::exchange(grip, std::nullopt);
    ended.card->stopHover();
    if (ended.dragging) {
        refreshSandglassHolder();
        getDialogs().hideDialog(DropDialog::TAG);
        backToNormal();
    }
    return ended;
}

void HandSprite::cancelMove() {
    if (!grip)
        return;
    if (const Grip ended = letGo(); ended.dragging)
        putBack(*ended.card);
}

void HandSprite::openCard(SpriteCard& card) {
    SoundManager::playClick();
    screens.openCard(card.getCard(), CardOrigin::Hand, card.convertToWorldSpace({}), nullptr);
}

// Let go

void HandSprite::dropCard(SpriteCard& card, std::optional<PlayChoice> choice) {
    Hand& hand = getHand(getSideOf(card.getCard()));
    // The grid works in design units, so the corner is divided by the scale of the screen. The
    // middle of the card, not the finger, decides where it lands.
    const Point corner = convertToNodeSpace(card.convertToWorldSpace({})) / scaled(1);
    const Point middle = corner + Point{SMALL_CARD.width, SMALL_CARD.height} / 2;
    const HandGrid grid = getStripOf(card.getCard()).getGrid(hand.getCards());
    // A new order wins over a choice in the overlay. The reordered card then takes the same way
    // back as one that was dropped in vain.
    if (const auto reordered = grid.drop(card.getCard(), middle))
        hand.setCards(*reordered);
    else if (choice)
        return play(card, *choice);
    putBack(card);
}

void HandSprite::putBack(SpriteCard& card) {
    const HandSide side = getSideOf(card.getCard());
    // The strip of this card isn't on show or a chooser is open, so there is nothing to slide back
    // to and the sprite just goes.
    if (shownSide != side || dismissChooser)
        return card.removeFromParent();
    // `play` may have hidden it.
    card.setVisible(true);
    get(side).strip->takeBack(card);
    refreshCards(side, CardStrip::FADING_IN);
    runAction(engine::delay(SETTLE_SECONDS), SETTLING);
}

// `playedCard` is set first and blocks further touches until the move is answered. A refusal
// brings the card back through `putBack`, success sends it to `flyAway`.
void HandSprite::play(SpriteCard& card, PlayChoice choice) {
    playedCard = RefPtr<SpriteCard>(&card);
    refreshCards(getSideOf(card.getCard()), CardStrip::FADING_IN);
    card.setLocalZ(BELOW_DIALOGS);
    // The technology that is chosen for a Breakthrough flies in its stead.
    card.setVisible(!isOneOf(*card.getCard(), CARDS_FOR_TECHNOLOGIES));
    // The callback holds the hand and the card, as the answer may come when nothing else does.
    moves.play(card.getCard(), choice,
               [this, keep = RefPtr<Node>(this), card = playedCard, choice](bool done) {
                   // An answer for a card that is no longer the played one changes nothing.
                   if (playedCard != card)
                       return;
                   if (done)
                       return flyAway(*card, choice);
                   playedCard = nullptr;
                   putBack(*card);
               });
}

void HandSprite::flyAway(SpriteCard& card, PlayChoice choice) {
    hide();
    // Holding the old match keeps its address from being used again, so comparing the pointers
    // later is reliable.
    const auto arrive = [this, choice, match = RefPtr<Match>(gameClient->getMatch())] {
        Card* played = playedCard->getCard();
        // Emptied before the move is finished, so that the hand no longer counts as animating by
        // then. The `Card` was read from the sprite beforehand.
        std::exchange(playedCard, nullptr)->removeFromParent();
        // Undo or an update may have replaced the match in which the card was played.
        if (gameClient->getMatch() == match.get())
            moves.finishPlaying(played, choice);
    };
    // A hidden card has no flight to wait for.
    if (!card.isVisible())
        return arrive();
    card.runAction(flyTo(moves.getDestination(card.getCard()), PLAYED_SECONDS));
    // Waits 0.35 seconds, just as long as the move in `flyTo`.
    runAction(engine::after(PLAYED_SECONDS + ARRIVAL_LAG, arrive));
}

// Chosen in a chooser

void HandSprite::animateCardPlay(const Card* card) {
    if (SpriteCard* widget = findCard(card)) {
        // Outside its strip the sprite can finish its flight on its own, then removes itself.
        getStripOf(card).handOver(*widget, *getParent(), ABOVE_DIALOGS);
        widget->runAction(
            engine::sequence(flyTo(moves.getDestination(card), CHOSEN_SECONDS), engine::removeSelf()));
    }
}

void HandSprite::animateCardDiscard(const Card* card) {
    if (SpriteCard* widget = findCard(card)) {
        getStripOf(card).handOver(*widget, *getParent(), ABOVE_DIALOGS);
        // Faded out after 0.25 seconds, while the move and the removal take until 0.3.
        widget->fadeOut(CHOSEN_SECONDS);
        widget->runAction(engine::sequence(engine::moveBy(CHOSEN_SECONDS + ARRIVAL_LAG, scaled(DISCARD_WAY)),
                                           engine::removeSelf()));
    }
}

} // namespace zelvane::civ
