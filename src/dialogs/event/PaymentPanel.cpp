/*
 * Builds the table in which an auction's winner covers the bid, and works out what is still
 * missing from the units and cards chosen so far. The constructor fixes the seat and the price,
 * then lays out the labels and two buttons. Each button opens a picker, whose answer replaces
 * `units` or `cards` and calls refresh(). The amounts are derived anew from these two containers
 * on each refresh, so there is no running total to keep in step.
 */
#include "dialogs/event/PaymentPanel.h"

#include "dialogs/event/AuctionPanels.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/move/HandDialog.h"
#include "dialogs/picker/SacrificeDialog.h"
#include "framework/SoundManager.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/world/PendingAction.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// The table needs more room than the other panels.
constexpr engine::Point RISE{3, 20};

constexpr Place SHIPS_DISC{.at = {284, 318}, .scale = 1.05f, .z = 16};
// Relative to the disc, which is the parent of this text, and not to the table like the places
// below.
constexpr Place SHIPS{.at = {25, 26}, .scale = 0.8f, .color = Palette::INK};
constexpr float SHIPS_WIDTH = 40;

constexpr Place TITLE{.at = {180, 262}, .scale = 0.9f};
constexpr Place MAX_HEAD{.at = {110, 220}, .scale = 0.9f};
constexpr Place PAID_HEAD{.at = {230, 220}, .scale = 0.9f};
constexpr Place LINES[] = {{.at = {180, 200}}, {.at = {180, 142}}, {.at = {180, 85}}};
constexpr Place UPRIGHT_LINE{.at = {167, 155}};
constexpr float UPRIGHT_LINE_LENGTH = 0.52f;

// The row of the units; that of the cards is below it.
constexpr Place MAX{.at = {110, 171}, .scale = 0.8f, .color = Palette::GOLD};
// Anchored at its right edge, so a longer number grows away from the button at x 280.
constexpr Place PAID{.at = {250, 171}, .scale = 0.8f, .anchor = Anchor::RIGHT, .color = Palette::GOLD};
constexpr Place BUTTON{.at = {280, 170}, .scale = 0.5f, .z = 2};
// The offset from the units' row to the cards' row: a number at y 171 lands at 114, between the
// lines at 142 and 85.
constexpr engine::Point TO_CARDS{0, -57};
constexpr float ICON_SCALE = 1.35f;

constexpr Place TO_PAY_TITLE{.at = {102, 52}, .scale = 0.95f};
constexpr Place TO_PAY{.at = {258, 49}, .scale = 1.15f, .anchor = Anchor::RIGHT};

// What differs between the two buttons. Tap handlers keep a reference to it, so a look has to live
// as long as its button; the two constants below do.
struct ButtonLook {
    const char* name;
    Place place;
    const char* icon;
    const char* disabledIcon;
    /// Told when there is nothing to choose from.
    const char* excuse;
};
constexpr ButtonLook UNITS_BUTTON{NodeName::SEND_UNITS, BUTTON, "civ/ico_skull.png",
                                  "civ/ico_skull_disabled.png", "NO_UNITS_TO_SACRIFICE"};
constexpr ButtonLook CARDS_BUTTON{NodeName::SEND_CARDS, BUTTON.movedBy(TO_CARDS), "civ/play.png",
                                  "civ/ico_play_disabled.png", "NO_COLONIZATION_CARDS_TO_PLAY"};

void addButton(engine::Node& body, const ButtonLook& look, bool hasAny, DialogManager& dialogs,
               std::function<void()> choose) {
    // `hasAny` and `choose` are copied because they are gone once addButton() returns; `look` and
    // `dialogs` are held by reference and must outlive the button.
    const auto tapped = [=, &look, &dialogs] {
        SoundManager::playClick();
        if (hasAny)
            choose();
        else
            CivAlertDialog::create(&dialogs, {.text = __(look.excuse)})->open();
    };
    CivButton* button = createDiscButton(Disc::Big, getActivePlayerColor(),
                                         hasAny ? look.icon : look.disabledIcon, tapped, ICON_SCALE);
    button->setEnabled(hasAny);
    put(body, button, look.place)->setName(look.name);
}

} // namespace

// `price` is initialized from `seat`, so `seat` has to stay declared before it in the class. With
// a top bid of 7 and 4 ships the price is 3; with a bid of 4 and 4 ships the difference is 0, and
// the price becomes 1.
PaymentPanel::PaymentPanel(const PendingAction& auction, DialogManager& dialogs, HandSprite& hand)
    : dialogs(dialogs), hand(hand), seat(auction.getFirstPlayerPos()),
      price(std::max(auction.getMaxBid() - ColonyMeans(*gameClient->getCivilization(seat)).ships, 1)) {
    Node& body = addAuctionHeader(*addGroup(*this, {.at = RISE}), auction);
    const ColonyMeans means(*gameClient->getCivilization(seat));
    addTable(body, means);
    addButton(body, UNITS_BUTTON, means.units > 0, dialogs, [this] { chooseUnits(); });
    addButton(body, CARDS_BUTTON, means.cards > 0, dialogs, [this] { chooseCards(); });
}

// The lower limit depends on whether units contribute. At a price of 3, cards worth 5 and no units
// leave max(-2, 1) = 1, while units worth 1 and cards worth 2 leave max(0, 0) = 0. Paying too much
// with units among the choice gives 0 as well, not a negative amount.
int PaymentPanel::getLeftToPay() const {
    return std::max(price - getPaidWithUnits() - getPaidWithCards(), getPaidWithUnits() > 0 ? 0 : 1);
}

// Hands the whole choice to the civilization instead of adding up single units here, so the rules
// of their strength stay in one place.
int PaymentPanel::getPaidWithUnits() const {
    return gameClient->getCivilization(seat)->getSacrificedAttack(units, true);
}

int PaymentPanel::getPaidWithCards() const {
    return gameClient->getCivilization(seat)->getSacrificedCardNavigation(cards);
}

// Also sets the three label pointers, which refresh() uses without a check; it therefore has to
// run before a picker can answer.
void PaymentPanel::addTable(Node& body, const ColonyMeans& means) {
    Node& disc = *addPicture(body, "civ/yellow_circle.png", SHIPS_DISC);
    // Shrunk so that a wide number still fits into the disc.
    shrinkToWidth(*addText(disc, describeNavigation(means.ships), SHIPS), SHIPS_WIDTH);

    addText(body, __("SEND_UNITS_TO_COLONY"), TITLE);
    addText(body, __("MAX"), MAX_HEAD);
    addText(body, __("PAYED"), PAID_HEAD);
    addText(body, __("TO_PAY"), TO_PAY_TITLE)->setName(NodeName::LEFT_TO_PAY);
    for (const Place& line : LINES)
        addPicture(body, "civ/hr.png", line);
    addUprightLine(body, UPRIGHT_LINE_LENGTH, UPRIGHT_LINE);

    addNumber(body, TextStat::describe(means.units, Stat::ATTACK), MAX)->setName(NodeName::UNITS_TO_SEND);
    addNumber(body, TextStat::describe(means.cards, Stat::MILITARY_CARDS), MAX.movedBy(TO_CARDS))
        ->setName(NodeName::CARDS_TO_SEND);
    unitsPaidLabel = addNumber(body, describeNavigation(0), PAID);
    cardsPaidLabel = addNumber(body, describeNavigation(0), PAID.movedBy(TO_CARDS));
    toPayLabel = addNumber(body, describeNavigation(price), TO_PAY);
}

// A picker may outlive the dialog below it, so its answer holds the panel.

void PaymentPanel::chooseUnits() {
    const auto chosen = [panel = engine::RefPtr<PaymentPanel>(this)](const SacrificeDialog::Units& choice) {
        panel->units = choice;
        panel->refresh();
    };
    // The current units go along as the picker's starting choice.
    SacrificeDialog::create(&dialogs, units, chosen)->open();
}

void PaymentPanel::chooseCards() {
    const auto chosen = [panel = engine::RefPtr<PaymentPanel>(this)](const std::vector<int>& choice, bool) {
        panel->cards = choice;
        panel->refresh();
    };
    HandDialog::create(&dialogs, hand, {.purpose = HandPurpose::Colonize, .onChosen = chosen})->open();
}

// Run after either picker, because a change of units or cards also changes what is left to pay.
// The scales are those the labels were placed with, so PAID and TO_PAY must keep theirs set.
void PaymentPanel::refresh() {
    popText(*unitsPaidLabel, describeNavigation(getPaidWithUnits()), *PAID.scale);
    popText(*cardsPaidLabel, describeNavigation(getPaidWithCards()), *PAID.scale);
    popText(*toPayLabel, describeNavigation(getLeftToPay()), *TO_PAY.scale);
}

} // namespace zelvane::civ
