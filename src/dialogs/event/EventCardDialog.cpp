/*
 * Shows an event card with a panel beside it that tells what happened or asks for an answer.
 * `init` and `reload` both go through `fillPanel`, which picks the content by the kind of card;
 * `isPending`, `mayAnswer` and `isWatching` then decide which buttons appear. The same dialog
 * steps through past events when it has a `replay`, which adds a counter. `payment` points into
 * the current panel, so it is reset whenever the panel is filled.
 */
#include "dialogs/event/EventCardDialog.h"

#include "dialogs/event/AuctionPanels.h"
#include "dialogs/event/BidPanel.h"
#include "dialogs/event/OutcomePanels.h"
#include "dialogs/event/PaymentPanel.h"
#include "framework/DialogManager.h"
#include "framework/SoundManager.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"
#include "view/MatchFlow.h"
#include "view/NodeNames.h"
#include "view/Screens.h"

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

// How much of the panel stays beyond the screen
constexpr float WIDE_MARGIN = 80;
constexpr float AUCTION_MARGIN = 100;
constexpr float PICKED_MARGIN = 140;
constexpr float SUM_MARGIN = 150;

// On the screen
constexpr Point PILE{130, 30};
constexpr Point BEYOND_SCREEN{100, 30};
/// Makes room for the counter.
constexpr Point CARD_IN_REPLAY{0, -15};
/// From the middle of the card's upper edge.
constexpr Place COUNTER{.at = {14, 22}, .z = 10};
/// Hides the words of the HUD behind the counter.
constexpr Place COUNTER_GROUND{.at = {-14, 0}};
constexpr Point COUNTER_GROUND_SCALE{0.56f, 0.42f};
constexpr Place COUNTER_NUMBER{.scale = 0.8f, .anchor = Anchor::RIGHT};
constexpr Place COUNTER_PICTURE{.at = {30, 0}, .scale = 0.8f};
constexpr float COUNTER_SECONDS = 0.2f;

// On the panel
constexpr float BUTTONS_Y = 48;
constexpr Place MAIN_BUTTON{.at = {150, BUTTONS_Y}, .z = 20};
constexpr Place LEFT_BUTTON{.at = {90, BUTTONS_Y}, .z = 20};
constexpr Place RIGHT_BUTTON{.at = {195, BUTTONS_Y}, .z = 20};
constexpr Place WIDE_MAIN_BUTTON{.at = {170, BUTTONS_Y}, .z = 20};
constexpr Place BID_BUTTON{.at = {105, BUTTONS_Y}, .z = 20};
constexpr Place PASS_BUTTON{.at = {240, BUTTONS_Y}, .z = 20};
constexpr Place NARROW_MAIN_BUTTON{.at = {20, 80}, .z = 20};

constexpr const char* YES_ICON = "civ/ico_check.png";
constexpr const char* NO_ICON = "civ/ico_no.png";
constexpr const char* END_PHASE_ICON = "civ/ico_next.png";

bool isEmptyEvent(const PendingAction& action) {
    return action.getCard()->getCardId() == Card::ID_NO_EVENT;
}

// A smaller margin leaves more of the panel on the screen. The sacrifice is tested before the
// colony, because a colony that waits for payment needs the wide panel and not that of the
// auction.
float getMargin(const PendingAction& action) {
    if (action.getCard()->getKind() == Card::KIND_PACT || action.isWaitingForSacrifice())
        return WIDE_MARGIN;
    if (action.getCard()->getKind() == Card::KIND_COLONY)
        return AUCTION_MARGIN;
    if (isEmptyEvent(action))
        return BigCardDialog::NARROW_MARGIN;
    return picksCivilizations(*action.getCard()) ? PICKED_MARGIN : SUM_MARGIN;
}

std::optional<BigCardDialog::Spot> getOrigin(const std::optional<CardFlight>& flight) {
    return flight ? std::optional(BigCardDialog::Spot{flight->from}) : std::nullopt;
}

// Plays the click before the action runs, so callers needn't do it themselves.
void addButton(Node& panel, const char* name, const char* icon, const Place& place,
               std::function<void()> tapped) {
    const auto click = [tapped = std::move(tapped)] {
        SoundManager::playClick();
        tapped();
    };
    put(panel, createDiscButton(Disc::Sandglass, getActivePlayerColor(), icon, click), place)->setName(name);
}

} // namespace

CardFlight CardFlight::fromPile() {
    return {onScreen(Anchor::CENTER, PILE), onScreen(Anchor::RIGHT, BEYOND_SCREEN)};
}

// A dialog that is already hiding counts as absent. The cast relies on `TAG` belonging to this
// class alone.
EventCardDialog* EventCardDialog::find(const DialogManager& dialogs) {
    Dialog* dialog = dialogs.getByTag(TAG);
    return dialog && !dialog->getHiding() ? static_cast<EventCardDialog*>(dialog) : nullptr;
}

EventCardDialog::EventCardDialog(Surroundings table, EventRequest request)
    : BigCardDialog(&table.screens.getDialogs(), getOrigin(request.flight)), table(table),
      action(request.action), flight(request.flight), replay(std::move(request.replay)),
      onClosed(std::move(request.onClosed)) {}

EventCardDialog::~EventCardDialog() = default;

bool EventCardDialog::init() {
    if (!BigCardDialog::init())
        return false;
    // An outcome counts as seen as soon as the dialog is set up, not when it is closed.
    if (action->getStatus() == PendingAction::COLONY_RESOLVED)
        action->markSeen();
    addCard(createBigCard(action->getCard()), getCardPlace());
    fillPanel(addRightPart(getMargin(*action)));
    showCounter();
    return true;
}

void EventCardDialog::reload(PendingAction* shown, std::optional<ReplayStep> step) {
    // Both members are replaced first, since the place of the card, the margin and the buttons are
    // worked out from them.
    action = shown;
    replay = std::move(step);
    // The same card stays where it is and only the panel beside it is exchanged, as when an
    // auction moves on to the next bidder.
    if (getCard()->getCardId() != action->getCard()->getCardId())
        exchangeCard(createBigCard(action->getCard()), getCardPlace());
    fillPanel(exchangeRightPart(getMargin(*action)));
    showCounter();
}

// Empty unless the panel that asks for payment is on show.
std::map<int, int> EventCardDialog::getSacrificedUnits() const {
    return payment ? payment->getUnits() : std::map<int, int>();
}

std::vector<int> EventCardDialog::getSacrificedDefences() const {
    return payment ? payment->getCards() : std::vector<int>();
}

// False for a past event and after the end of the match, so neither offers a choice.
bool EventCardDialog::isPending() const {
    const Match& match = *gameClient->getMatch();
    return !match.isEnded() && match.getWorld()->getPendingAction() == action.get();
}

bool EventCardDialog::mayAnswer() const {
    return isPending() && gameClient->canShownSeatAnswer();
}

// True while the card is pending and the shown seat is either not on turn or not played here. It
// isn't the opposite of `mayAnswer`: for a card that is no longer pending both are false.
bool EventCardDialog::isWatching() const {
    return isPending() && !(gameClient->isShownSeatOnTurn() && gameClient->isShownSeatPlayedHere());
}

// The look

/// All cards but the empty one stand at the same place, whatever their panels, so that a replay is calm.
Point EventCardDialog::getCardPlace() const {
    const Point place = isEmptyEvent(*action) ? getCentralPlace() : getPlaceBeside(WIDE_MARGIN);
    return replay ? place + scaled(CARD_IN_REPLAY) : place;
}

void EventCardDialog::showCounter() {
    // The old counter removes itself after its fade. The pointer is cleared at once, so nothing
    // else can use a node that is about to go.
    if (counter)
        counter->runAction(engine::sequence(engine::fadeOut(COUNTER_SECONDS), engine::removeSelf()));
    counter = nullptr;
    if (!replay)
        return;
    // The place of the card is in screen units, so it is divided by the scale to get back to
    // design units. Half the width and the full height then lead from its lower left corner to the
    // middle of its upper edge.
    const Point upperEdge = getCardPlace() / scaled(1) + Point{CARD_SIZE.width / 2, CARD_SIZE.height};
    counter = addGroup(*this, COUNTER.movedBy(upperEdge));
    addPicture(*counter, "civ/help_bg_middle.png", COUNTER_GROUND)
        ->setScale(COUNTER_GROUND_SCALE.x, COUNTER_GROUND_SCALE.y);
    addNumber(*counter, std::to_string(replay->number) + "/" + std::to_string(replay->total), COUNTER_NUMBER);
    addPicture(*counter, "civ/present_events.png", COUNTER_PICTURE);
    counter->setOpacity(0);
    counter->runAction(engine::fadeIn(COUNTER_SECONDS));
}

void EventCardDialog::fillPanel(Node& panel) {
    // The former panel takes its payment panel with it, so the pointer must not outlive this line;
    // only `fillAuctionPanel` sets it again.
    payment = nullptr;
    if (action->getCard()->getKind() == Card::KIND_PACT) {
        addPactOutcome(panel, *action);
        addMainButton(panel, WIDE_MAIN_BUTTON, isPending() ? YES_ICON : getMainIcon());
    } else if (action->getCard()->getKind() == Card::KIND_COLONY) {
        fillAuctionPanel(panel);
    } else if (isEmptyEvent(*action)) {
        addMainButton(panel, NARROW_MAIN_BUTTON, getMainIcon());
    } else {
        addEventOutcome(panel, *action);
        addEventButtons(panel);
    }
}

void EventCardDialog::fillAuctionPanel(Node& panel) {
    if (!mayAnswer()) {
        addAuctionState(panel, *action);
        // Whoever merely watches gets no button while bidders are still queued; once the queue is
        // empty the button appears.
        if (!isWatching() || !action->hasPlayers())
            addMainButton(panel, WIDE_MAIN_BUTTON, getMainIcon());
    } else if (action->isWaitingForSacrifice()) {
        payment = put(panel, PaymentPanel::create(*action, *getDialogManager(), table.hand), {});
        addButton(panel, NodeName::COLONY_OK, YES_ICON, WIDE_MAIN_BUTTON, [this] { payForColony(); });
    } else if (BidPanel* bids = put(panel, BidPanel::create(*action), {}); bids->canOutbid()) {
        // The bid is read when the button is tapped, not when it is made, so it includes the
        // changes on the counter.
        addButton(panel, NodeName::COLONY_OK, YES_ICON, BID_BUTTON, [this, bids] { bid(bids->getBid()); });
        addButton(panel, NodeName::COLONY_PASS, NO_ICON, PASS_BUTTON, [this] { bid(0); });
    } else {
        // A bid of 0 means passing, and here it is the only way on. The panel was put in by the
        // condition above and shows why.
        addButton(panel, NodeName::COLONY_PASS, END_PHASE_ICON, WIDE_MAIN_BUTTON, [this] { bid(0); });
    }
}

void EventCardDialog::addEventButtons(Node& panel) {
    if (isWatching())
        return;
    using enum Brain::Choice;
    // Someone who may not answer is treated as having no choice and gets the main button. There is
    // no default, so a new choice without a case here would leave the panel without buttons.
    switch (mayAnswer() ? Brain::getChoice(*action->getCard()) : NOTHING) {
    case GOODS:
        addButton(panel, NodeName::CHOOSE_RESOURCES, "civ/resource.png", LEFT_BUTTON,
                  [this] { chooseGoods(Stat::RESOURCE); });
        addButton(panel, NodeName::CHOOSE_FOOD, "civ/food.png", RIGHT_BUTTON,
                  [this] { chooseGoods(Stat::FOOD); });
        return;
    case NEW_JOB:
        return addGiftButtons(
            panel, [this] { acceptJob(); }, [this] { declineJob(); });
    case FREE_CARDS:
        return addGiftButtons(
            panel, [this] { acceptCards(); }, [this] { declineCards(); });
    // These need no buttons of their own here; the single main button leads on to
    // `mainButtonTapped`.
    case NOTHING:
    case GOODS_TO_LOSE:
    case COLONY_TO_LOSE:
    case WONDER_TO_AGE:
    case WORKER_TO_LOSE:
        return addMainButton(panel, MAIN_BUTTON, getMainIcon());
    }
}

void EventCardDialog::addGiftButtons(Node& panel, std::function<void()> accept,
                                     std::function<void()> decline) {
    addButton(panel, NodeName::ACCEPT_GIFT, YES_ICON, LEFT_BUTTON, std::move(accept));
    addButton(panel, NodeName::DECLINE_GIFT, NO_ICON, RIGHT_BUTTON, std::move(decline));
}

void EventCardDialog::addMainButton(Node& panel, const Place& place, const char* icon) {
    addButton(panel, NodeName::EVENT_BUTTON, icon, place, [this] { mainButtonTapped(); });
}

// A replay comes before all else: step 3 of 3 gets the last icon, 2 of 3 the next one. The icon
// for ending the phase is left for a seat that is on turn and played here but has nothing to
// answer.
const char* EventCardDialog::getMainIcon() const {
    if (replay)
        return replay->number == replay->total ? "civ/ico_button_last.png" : "civ/ico_next.png";
    if (mayAnswer())
        return "civ/ico_select.png";
    return isPending() && !isWatching() ? END_PHASE_ICON : YES_ICON;
}

// Closing

/// A card that still waits for answers doesn't go to the past events.
float EventCardDialog::prepareCardToLeave() {
    if (counter)
        counter->runAction(engine::fadeOut(COUNTER_SECONDS));
    // The card flies off only if a flight was given and nobody is left in the queue; otherwise it
    // gets no destination.
    setDestination(flight && !action->hasPlayers() ? std::optional(Spot{flight->to}) : std::nullopt);
    return 0;
}

void EventCardDialog::onCloseEnd() {
    // A card that is still pending was closed without being settled, so the flow is refreshed; for
    // a past event it is left alone.
    if (isPending())
        table.flow.refresh(nullptr);
    // Tested because calling an empty `std::function` throws. It runs before the base class
    // finishes the closing.
    if (onClosed)
        onClosed();
    BigCardDialog::onCloseEnd();
}

} // namespace zelvane::civ
