/*
 * Lets the current player mark several cards within a budget of civil actions and reports them
 * together. Releasing a card toggles it; then `onCardsLaid` asks the rules which others still fit,
 * and `showBudget` redraws markers, button and warning. `selected` holds the choice in order, and
 * the flag on each card repeats it for the display, so both have to change together, as in
 * `toggle`. `confirm` sends off the marked cards and hands over their ids.
 */
#include "dialogs/row/TrackChoiceDialog.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "framework/SoundManager.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "view/card/SmallCards.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/NodeNames.h"
#include "view/Screens.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Point;

namespace {

// On the panel, from the lower left corner of the screen
constexpr Place BAND{.at = {0, -101}};
constexpr Place PROMPT{.at = {50, 23}, .anchor = Anchor::LEFT, .color = Palette::GOLD};
constexpr float PROMPT_WIDTH = 290;
constexpr Point MARKERS_AFTER_PROMPT{36, -1};
constexpr Point MARKER_STEP{46, 0};
constexpr int SPENT_OPACITY = 70;
/// Button and warning are centred in the room right of the lowest plank.
constexpr float LOWEST_PLANK_WIDTH = 560;
constexpr Place CONFIRM_BUTTON{.at = {0, 140}};
constexpr Place WARNING{.at = {15, 23}, .color = engine::Color{255, 150, 125}};
constexpr float WARNING_WIDTH = 240;
constexpr Point PANEL_HIDDEN{0, -190};

// On a chosen card
constexpr Place TICK{.at = {52, -3}, .z = 100};
// By this `toggle` finds the tick again to remove it.
constexpr int TICK_TAG = 1;
constexpr Point RISE{0, 12};
constexpr float RISE_SECONDS = 0.2f;

/// Below the lower left corner of the screen, where the hand is.
constexpr Point INTO_THE_HAND{40, -140};
constexpr int FLYING_Z = 10;

} // namespace

TrackChoiceDialog::TrackChoiceDialog(DialogManager* dialogManager, Screens& screens, Chosen chosen)
    : CardRowDialog(dialogManager, screens), chosen(std::move(chosen)) {}

bool TrackChoiceDialog::init() {
    // This already runs `onCardsLaid`, before there is a panel. That hook must therefore leave the
    // panel alone, and `showBudget` is called separately below.
    if (!CardRowDialog::init())
        return false;
    addPanel();
    showBudget();
    return true;
}

void TrackChoiceDialog::addPanel() {
    panel = addGroup(*this, {.at = PANEL_HIDDEN, .from = Anchor::BOTTOM_LEFT, .z = 1});
    addLeatherBand(*panel, "civ/hand_middle.png", BAND);
    engine::Label* prompt = addText(*panel, __("CHOOSE_CARDS_FOR_ACTIONS"), PROMPT);
    shrinkToWidth(*prompt, PROMPT_WIDTH);
    // Measured after the prompt was shrunk, and divided by `scaled(1)` to get back to the units of
    // the places. A prompt that ends at 340 puts the first marker at 376.
    const Point firstMarker =
        Point{prompt->getBoundingBox().getMaxX() / scaled(1), PROMPT.at.y} + MARKERS_AFTER_PROMPT;
    // The place given is the middle of the row: a budget of 4 would move it 1.5 steps, or 69, to
    // the right of the first marker.
    markers = addRow(*panel, "civ/civil_action.png", Brain::FREE_CARDS_BUDGET, MARKER_STEP,
                     {.at = firstMarker + MARKER_STEP * (float(Brain::FREE_CARDS_BUDGET - 1) / 2)});

    // Halfway between the end of the lowest plank and the right edge of the screen: 780 if the
    // screen is 1000 wide.
    const Point room{(LOWEST_PLANK_WIDTH + getScreenUnits().width) / 2, 0};
    confirmButton = createDiscButton(Disc::Sandglass, getActivePlayerColor(), "civ/ico_check.png",
                                     [this] { confirmTapped(); });
    put(*panel, confirmButton, CONFIRM_BUTTON.movedBy(room))->setName(NodeName::ROW_CONFIRM_BUTTON);
    warning = addText(*panel, __("TOO_MANY_CARDS"), WARNING.movedBy(room));
    shrinkToWidth(*warning, WARNING_WIDTH);
}

// Coming and going

void TrackChoiceDialog::onShowStart() {
    CardRowDialog::onShowStart();
    slideTo(*panel, onScreen(Anchor::BOTTOM_LEFT), SLIDE_SECONDS);
}

void TrackChoiceDialog::onCloseStart() {
    CardRowDialog::onCloseStart();
    slideTo(*panel, onScreen(Anchor::BOTTOM_LEFT, PANEL_HIDDEN), SLIDE_SECONDS);
}

// Choosing

void TrackChoiceDialog::onCardsLaid() {
    Player* player = gameClient->getMatch()->getCurrentPlayer();
    for (int place = 0; place < Track::LENGTH; ++place) {
        // Chosen cards are passed over and stay enabled, since a disabled card can't be touched
        // and so couldn't be given back.
        if (SpriteCard* card = getCardAt(place); card && !card->getSelected())
            card->setEnableCard(gameClient->getBrain()->canTakeFreeCard(player, card->getCard(), selected));
    }
}

void TrackChoiceDialog::onCardPressed(const engine::Touch&) {
    // Holding a card long enough opens it instead of choosing it. `letGo` comes first, so that
    // lifting the finger afterwards doesn't toggle the card too; the card is captured because
    // `getHeldCard` is null from then on.
    getHeldCard()->showCountdown([this, card = getHeldCard()] {
        letGo();
        screens.openCard(card->getCard(), CardOrigin::Preview, card->convertToWorldSpace({}), nullptr);
    });
}

void TrackChoiceDialog::onCardReleased(const engine::Touch&) {
    SoundManager::playClick();
    // Needs the held place, which `letGo` clears. The other cards are judged after that, with the
    // new choice.
    toggle(getHeldPlace());
    letGo();
    onCardsLaid();
    showBudget();
}

void TrackChoiceDialog::toggle(int place) {
    SpriteCard& card = *getCardAt(place);
    card.setSelected(!card.getSelected());
    // The goal is reckoned from the place in the row, not from where the card is now, so quick
    // taps don't add up to a drift.
    slideTo(card, getCardPosition(place) + scaled(card.getSelected() ? RISE : Point{}), RISE_SECONDS);
    if (!card.getSelected()) {
        // The others keep their order, in which they are reported later.
        std::erase(selected, card.getCard());
        card.removeChildByTag(TICK_TAG);
        return;
    }
    selected.push_back(card.getCard());
    addChoiceMark(card, ChoiceMark::Tick, TICK)->setTag(TICK_TAG);
}

int TrackChoiceDialog::getActionsLeft() const {
    const Civilization* civilization = gameClient->getMatch()->getCurrentPlayer()->getCivilization();
    // May go below 0: of a budget of 4, cards for 1 and 2 leave 1, and another for 2 makes it -1.
    int left = Brain::FREE_CARDS_BUDGET;
    for (const Card* card : selected)
        left -= gameClient->getBrain()->getTakeCardCivilCost(civilization, card);
    return left;
}

void TrackChoiceDialog::showBudget() {
    const int left = getActionsLeft();
    for (int index = 0; index < std::ssize(markers); ++index) {
        // With 1 action left the first marker is bright and the others are dim; with a negative
        // number all are dim.
        const int opacity = index < left ? 255 : SPENT_OPACITY;
        // Markers that stay as they are don't pulse, so the eye is led to those that changed.
        if (markers[index]->getOpacity() == opacity)
            continue;
        markers[index]->setOpacity(opacity);
        markers[index]->runAction(engine::sequence(engine::scaleTo(0.08f, 1.5f), engine::scaleTo(0.15f, 1)));
    }
    // Spending the budget exactly is allowed; the button is blocked only below 0.
    confirmButton->setEnabled(left >= 0);
    confirmButton->getChild<engine::Sprite>(DISC_ICON)->setFile(left >= 0 ? "civ/ico_check.png"
                                                                          : "civ/ico_check_disabled.png");
    warning->setVisible(left < 0);
}

// Confirming

void TrackChoiceDialog::confirmTapped() {
    if (getActionsLeft() < 0)
        return;
    if (!selected.empty())
        return confirm();
    // Taking nothing is a valid answer, but is asked about first. The reference keeps the row
    // alive for as long as the question holds its callback.
    CivConfirmDialog::create(getDialogManager(), {.text = __("DONT_WANT_MORE_CARDS"),
                                                  .onYes = [row = engine::RefPtr(this)] { row->confirm(); }})
        ->open();
}

void TrackChoiceDialog::confirm() {
    for (int place = 0; place < Track::LENGTH; ++place) {
        if (SpriteCard* card = getCardAt(place); card && card->getSelected()) {
            // The cards leave their planks, which slide off sideways on closing, and so can fly to
            // the hand on their own.
            reparent(*card, *this, FLYING_Z);
            slideTo(*card, onScreen(Anchor::BOTTOM_LEFT, INTO_THE_HAND), SLIDE_SECONDS);
        }
    }
    std::vector<int> cardIds;
    // Taken from `selected` instead of the places, to keep the order of choosing.
    std::ranges::transform(selected, std::back_inserter(cardIds), &Card::getId);
    // The ids are copied into the callback, which therefore doesn't depend on this function still
    // running.
    decide([this, cardIds] { chosen(cardIds); });
}

} // namespace zelvane::civ
