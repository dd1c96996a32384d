/*
 * Shows one tutorial page above the match and directs the player to the thing to tap. After show,
 * keepUp runs again and again: it finds out whether the page is in front, raises the things the
 * page names and points at the current target. When the page comes to the front, the dialog
 * beneath it is remembered in `below`, and that is where things are looked for first and favours
 * are asked. A layer of glass takes touches while the page is in front. Closing undoes the favour
 * and lowers the raised things.
 */
#include "tutorial/HelpDialog.h"

#include "dialogs/kit/BigCardDialog.h"
#include "dialogs/row/TrackDialog.h"
#include "framework/DialogManager.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "tutorial/PageView.h"
#include "tutorial/Reminder.h"
#include "view/card/SmallCards.h"
#include "view/hand/HandSprite.h"
#include "view/kit/Motion.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;

namespace {

constexpr engine::Point RISE{0, 70};
constexpr float RISE_SECONDS = 0.2f;

HandSide getSide(const Card& card) {
    return card.getDeckType() == Card::DECK_MILITARY ? HandSide::Military : HandSide::Civil;
}

} // namespace

// The cast is unchecked, so no other class may use this tag.
HelpDialog* HelpDialog::find(const DialogManager& dialogs) {
    return static_cast<HelpDialog*>(dialogs.getByTag(TAG));
}

HelpDialog::HelpDialog(DialogManager* dialogManager, const Page& page, HandSprite& hand,
                       std::function<void()> buttonTapped)
    : Dialog(dialogManager, DialogBackground::None, false), page(page), hand(hand),
      buttonTapped(std::move(buttonTapped)) {}

bool HelpDialog::init() {
    if (!Dialog::init())
        return false;
    removeHelpButton();
    view = put(*this, PageView::create(page, buttonTapped), {});
    Node* glass = addGroup(*this);
    glass->setGlobalOrder(Spotlight::GLASS);
    // Taking a touch here keeps it from what lies beneath. While the page is not in front, the
    // touch is let through.
    glass->addTouchListener(
        {.began = [this](const engine::Touch& touch) { return isInFront && onTouchBegan(touch); }});
    return true;
}

// Coming and going

void HelpDialog::show(std::function<void()> shown) {
    onShowStart();
    arrangeHand();
    runAction(engine::repeatForever(engine::after(SECONDS_BETWEEN_LOOKS, [this] { keepUp(); })));
    if (shown)
        shown();
}

void HelpDialog::hide(std::function<void()> hidden) {
    // Keeps this dialog alive to the last line, even if closing it drops the final reference held
    // elsewhere.
    const engine::RefPtr<HelpDialog> self = this;
    onCloseStart();
    spotlight.lowerAll();
    askFavour(false);
    // The view moves to the parent before the dialog closes, so that it can still vanish on screen
    // when the dialog has gone.
    reparent(*view, *getParent(), getLocalZ());
    view->vanish();
    onCloseEnd();
    hidden();
}

void HelpDialog::arrangeHand() {
    if (const Card* card = findCardInHand())
        hand.show(getSide(*card));
    else if (hand.isAnyHandVisible())
        hand.hide();
}

// Called with true when the page comes to the front and with false when it leaves, which restores
// the dialog below.
void HelpDialog::askFavour(bool isWanted) {
    if (auto* card = dynamic_cast<BigCardDialog*>(below.get()); card && page.favour == Page::HIDE_PANEL) {
        card->setRightPartVisible(!isWanted);
    } else if (auto* row = dynamic_cast<TrackDialog*>(below.get())) {
        // Both switches are set each time. A page that forbids dragging leaves tapping allowed,
        // and without a wish both are allowed again.
        row->allowTapping(!isWanted || page.favour != Page::FORBID_TAPPING);
        row->allowDragging(!isWanted || page.favour != Page::FORBID_DRAGGING);
    } else if (below && page.favour == Page::MOVE_UP && !below->getHiding()) {
        below->runAction(engine::moveTo(RISE_SECONDS, isWanted ? scaled(RISE) : engine::Point{}));
    }
}

// In every frame

void HelpDialog::keepUp() {
    // Everything is lowered first and raised again below, so things that have changed or gone
    // leave no light behind, and a page in the background raises nothing.
    spotlight.lowerAll();
    const std::vector<Dialog*>& open = getDialogManager()->getDialogs();
    const auto* row = dynamic_cast<TrackDialog*>(below.get());
    const bool isCardInAir = row && row->isLifted();
    // In front means last in the list, with no dialog still hiding and no card of the row lifted.
    setInFront(open.back() == this && std::ranges::none_of(open, &Dialog::getHiding) && !isCardInAir);
    if (!isInFront)
        return;
    raiseThings();
    // A page with its own button has no target, as the button is what should be tapped.
    view->pointAt(page.button == Page::NO_BUTTON ? findTarget() : nullptr,
                  [this](const std::string& name) { return findThing(name); });
}

void HelpDialog::setInFront(bool value) {
    // Goes on only if the value has changed, so the favour is asked once per appearance and not at
    // every look.
    if (std::exchange(isInFront, value) == value)
        return;
    view->setShown(value);
    if (!value)
        return;
    const std::vector<Dialog*>& open = getDialogManager()->getDialogs();
    // This page is the last in the list, so the one before it is the dialog beneath; with only
    // this page open there is none.
    below = open.size() > 1 ? open[open.size() - 2] : nullptr;
    askFavour(true);
    // Only the first note is tested: if its thing isn't in the dialog below, the page is taken to
    // be about the table.
    const bool pointsAtTable = !page.notes.empty() && !(below && below->findByName(page.notes[0].thing));
    view->setVeiled(pointsAtTable);
    // The card row leaves the hand raised when a page opens while it closes.
    if (!below)
        hand.backToNormal();
}

void HelpDialog::raiseThings() {
    for (const std::string& name : page.lit)
        spotlight.raise(findThing(name), Spotlight::LIT);
    for (const Note& note : page.notes)
        spotlight.raise(findThing(note.thing), Spotlight::LIT);
    for (const std::string& name : page.allowed)
        spotlight.raise(findThing(name), Spotlight::TOUCHABLE);
    spotlight.raise(findThing(page.tap), Spotlight::TOUCHABLE);
    if (page.card)
        spotlight.raise(&hand, page.button == Page::NO_BUTTON ? Spotlight::TOUCHABLE : Spotlight::LIT);
}

// Finding things

Node* HelpDialog::findThing(const std::string& name) const {
    if (name.empty())
        return nullptr;
    // The dialog below takes precedence over the table if both have a thing of that name.
    Node* thing = below ? below->findByName(name) : nullptr;
    return thing ? thing : getParent()->findByName(name);
}

Card* HelpDialog::findCardInHand() const {
    const Civilization& civilization = *gameClient->getShownCivilization();
    Card* card = civilization.getCivilHand()->getCardByCardId(page.card);
    return card ? card : civilization.getMilitaryHand()->getCardByCardId(page.card);
}

// Follows the player through the move. While the card is in the hand, the target is the card
// itself, or the tab of its side if the hand is closed. Once it has left, or if the page names
// none, the target is the thing to tap; if the dialog below no longer offers that, it is the first
// offered of the things in `then`.
Node* HelpDialog::findTarget() const {
    const Card* card = findCardInHand();
    if (!card) {
        const bool isDone = below && !page.then.empty() && !findFirstOffered(*below, {page.tap});
        return isDone ? findFirstOffered(*below, page.then) : findThing(page.tap);
    }
    if (SpriteCard* inOpenHand = hand.findCard(card))
        return inOpenHand;
    return findThing(getSide(*card) == HandSide::Civil ? NodeName::CIVIL_TAB : NodeName::MILITARY_TAB);
}

/// The cards of the row take no touches themselves, their dialog does it for them.
bool HelpDialog::onTouchBegan(const engine::Touch& touch) {
    // Touches are held back everywhere except on the row card that the page wants tapped. If the
    // thing to tap is no card, every touch that reaches the glass is taken.
    const auto* rowCard = dynamic_cast<const SpriteCard*>(findThing(page.tap));
    return !isInFront || !rowCard || !isOnCard(*rowCard, touch.location);
}

} // namespace zelvane::civ
