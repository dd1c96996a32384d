/*
 * Shows one card large and sets the matching panel beside it. `init` chooses the view first,
 * because the card's place, its stages and the panel depend on it. The card is made together with
 * its side notes, and the panel is filled by functions that get a `MoveHandler` leading back to
 * `make`. Era tabs exchange card and page while the dialog stays open. The notes slide out once
 * the dialog is shown and back before the card leaves; what a move changed is shown only in
 * `onCloseEnd`.
 */
#include "dialogs/card/CardDialog.h"

#include "dialogs/card/CardPanels.h"
#include "dialogs/card/ShownTechnology.h"
#include "dialogs/card/SideNotes.h"
#include "dialogs/card/WonderPanel.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "view/card/BigSpriteCard.h"

#include <optional>

namespace zelvane::civ {

using engine::Point;

namespace {

constexpr float PARTNERS_MARGIN = 215;
constexpr float EXCHANGE_MARGIN = 70;
// Below the face, so that the notes come out from behind the card.
constexpr int BEHIND_FACE_Z = -1;
constexpr float PAGE_FADE_SECONDS = 0.3f;

// The lessons of these missions write beside the card.
constexpr Point ROOM_ON_THE_RIGHT{-50, 0};
constexpr Point ROOM_ON_THE_LEFT{180, 0};

// A zero point means that the card has no place to come from, and gives no start; a hand card
// keeps its point even then. Cards from the map and icons start at the spot's default scale, the
// others at that of a small card.
std::optional<BigCardDialog::Spot> getStart(CardOrigin origin, Point from) {
    if (from == Point{} && origin != CardOrigin::Hand)
        return {};
    if (origin == CardOrigin::Map || origin == CardOrigin::Icon)
        return BigCardDialog::Spot{from};
    return BigCardDialog::Spot{from, BigCardDialog::SMALL_CARD_SCALE};
}

// In design units; `getCardPlace` scales it. Two of the missions move every card 50 to the left,
// the one on governments moves only Monarchy, 180 to the right.
Point getShiftForLesson(const Card& card) {
    const Match& match = *gameClient->getMatch();
    if (match.isMission(MISSION_FIRST_STEPS) || match.isMission(MISSION_WONDERS))
        return ROOM_ON_THE_RIGHT;
    return match.isMission(MISSION_GOVERNMENTS) && card.getCardId() == Card::ID_MONARCHY ? ROOM_ON_THE_LEFT
                                                                                         : Point{};
}

// Null unless this very wonder is being built. `View::Wonder` is chosen only when it isn't, which
// is why later calls for that view use the result unchecked.
const CivTechCard* findUnderConstruction(const Card& card) {
    const CivTechCard* wonder = gameClient->getShownCivilization()->getWonderUnderConstruction();
    return wonder && wonder->getCard()->getCardId() == card.getCardId() ? wonder : nullptr;
}

/// The legend is for what isn't in the city yet, and for the pride of a finished wonder.
bool hasLegend(const Card& card, CardOrigin origin) {
    if (origin == CardOrigin::Map)
        return gameClient->getShownCivilization()->hasWonder(card.getCardId(), false);
    return origin == CardOrigin::Row || origin == CardOrigin::Hand || origin == CardOrigin::Preview;
}

} // namespace

// The base class is built before the members, so `getStart` works from the parameters and not from
// `origin`.
CardDialog::CardDialog(DialogManager* dialogManager, Table table, Card* card, CardOrigin origin, Point from,
                       std::function<void()> moved)
    : BigCardDialog(dialogManager, getStart(origin, from)), table(table), card(card), origin(origin),
      wasTapped(from != Point{}), moved(std::move(moved)) {}

bool CardDialog::init() {
    if (!BigCardDialog::init())
        return false;
    view = chooseView();
    addCard(createCardWithNotes(), getCardPlace());
    if (view != View::NoPanel)
        fillPanel(addRightPart(getMargin()));
    return true;
}

// Which panel, and where the card stands

CardDialog::View CardDialog::chooseView() const {
    switch (origin) {
    case CardOrigin::Row:
        return View::Row;
    case CardOrigin::Hand:
        return View::Hand;
    case CardOrigin::Preview:
        return View::BarePanel;
    default:
        return chooseViewInPlay();
    }
}

// For cards on the map, in an overview or shown as an icon. Anything that offers a move on a
// wonder or on the marshal needs the player's own view, and the marshal the turn as well.
CardDialog::View CardDialog::chooseViewInPlay() const {
    const bool isOwn = gameClient->isOwnView();
    const bool isOnTurn = gameClient->isShownSeatOnTurn();
    switch (card->getKind()) {
    case Card::KIND_WONDER:
        if (isOwn && findUnderConstruction(*card))
            return View::Wonder;
        return isOwn && origin == CardOrigin::Map ? View::BarePanel : View::NoPanel;
    case Card::KIND_LEADER:
        return isOwn && isOnTurn && card->getCardId() == Card::ID_LEADER_MARSHAL ? View::Marshal
                                                                                 : View::NoPanel;
    case Card::KIND_PACT:
        return isOwn || origin == CardOrigin::Overview ? View::Pact : View::NoPanel;
    case Card::KIND_WAR:
        return origin == CardOrigin::Overview ? View::War : View::NoPanel;
    case Card::KIND_TACTIC:
        return View::BarePanel;
    default:
        if (origin != CardOrigin::Map)
            return View::NoPanel;
        // Out of turn, a technology with nobody on it gets just the bare panel.
        return isOnTurn || countShownPeople(*card) > 0 ? View::Technology : View::BarePanel;
    }
}

float CardDialog::getMargin() const {
    switch (view) {
    case View::Hand:
        return getHandPanelMargin(*card);
    case View::Technology:
    case View::Wonder:
    case View::Marshal:
        return 0;
    case View::Pact:
        return offersExchange(*card) ? EXCHANGE_MARGIN : PARTNERS_MARGIN;
    case View::War:
        return PARTNERS_MARGIN;
    default:
        return NARROW_MARGIN;
    }
}

Point CardDialog::getCardPlace() const {
    const float margin = getMargin();
    // The comparison is strict: pacts and wars with a margin of exactly 215 still stand beside the
    // panel, and only a wider margin moves the card to the central place.
    return (margin > PARTNERS_MARGIN ? getCentralPlace() : getPlaceBeside(margin)) +
           scaled(getShiftForLesson(*card));
}

// Putting it together

BigSpriteCard* CardDialog::createCardWithNotes() {
    BigSpriteCard* face =
        createBigCard(card, view == View::Wonder ? findUnderConstruction(*card)->getStagesCompleted() : 0);
    // Each call replaces `sideNotes`, so whoever still needs the old notes has to deal with them
    // before.
    sideNotes = put(*face, SideNotes::create(), {.z = BEHIND_FACE_Z});
    sideNotes->addBonuses(findBonuses(*card, origin));
    if (hasLegend(*card, origin))
        sideNotes->addLegend(*card);
    return face;
}

void CardDialog::fillPanel(engine::Node& panel) {
    switch (view) {
    case View::Row:
        return fillRowPanel(panel, card, getMoveHandler());
    case View::Hand:
        return fillHandPanel(panel, card, getMoveHandler());
    case View::Technology:
        // The tabs go on the panel itself and not on the page, so they stay when a tap on them
        // removes the page.
        addEraTabs(panel, *card, [this](Card* technology) { turnToTechnology(technology); });
        return addTechnologyPage();
    case View::Wonder:
        wonderPanel = put(panel, WonderPanel::create(*findUnderConstruction(*card), getMoveHandler()), {});
        return;
    case View::Marshal:
        return fillMarshalPanel(panel, getMoveHandler());
    case View::Pact:
        // Without a tap, or out of turn, the panel gets an empty handler, so no move can reach
        // `make` from it.
        return fillPactPanel(panel, *card,
                             wasTapped && gameClient->isShownSeatOnTurn() ? getMoveHandler() : nullptr);
    case View::War:
        return fillWarPanel(panel, *card);
    case View::NoPanel:
    case View::BarePanel:
        return;
    }
}

void CardDialog::addTechnologyPage() {
    // A group of its own, so that `turnToTechnology` can take away text and buttons in one go.
    technologyPage = addGroup(*getRightPart());
    fillTechnologyPanel(*technologyPage, *card);
    if (gameClient->isOwnView())
        addTechnologyButtons(*technologyPage, getTechnology(), getMoveHandler());
}

void CardDialog::turnToTechnology(Card* technology) {
    // Set first, because the new face, its place and the new page are all made from `card`.
    card = technology;
    // Still the old notes; the next line puts the new ones in their place.
    sideNotes->slideBack();
    // The function looks up `sideNotes` when it runs, and by then that is the set made for the new
    // card.
    exchangeCard(createCardWithNotes(), getCardPlace(), [this] { sideNotes->slideOut(); });
    technologyPage->removeFromParent();
    addTechnologyPage();
    // Starts out invisible and fades in over 0.3 seconds.
    technologyPage->setOpacity(0);
    technologyPage->runAction(engine::fadeIn(PAGE_FADE_SECONDS));
}

MoveHandler CardDialog::getMoveHandler() {
    // Holds the bare `this`, so the handler must not be called after the dialog is gone.
    return [this](CardMove move) { make(move); };
}

// Coming and going

void CardDialog::onShowEnd() {
    // A dialog that is already hiding again leaves its notes where they are.
    if (!getHiding())
        sideNotes->slideOut();
}

float CardDialog::prepareCardToLeave() {
    return sideNotes->slideBack();
}

void CardDialog::onCloseEnd() {
    BigCardDialog::onCloseEnd();
    // Empty if the dialog closes without a move; then `moved` isn't called either.
    if (!showMove)
        return;
    // The table is brought up to date before the opener hears of the move through `moved`.
    showMove();
    if (moved)
        moved();
}

} // namespace zelvane::civ
