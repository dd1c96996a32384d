/*
 * Asks the player on turn to pick cards from the real hand and reports the answer through one
 * callback of the request. A row of `MODES` turns the purpose into a side of the hand, a rule for
 * the count and a heading; `getChoice` turns that into what the hand offers and preselects. The
 * panel slides in, the hand opens as a chooser, and changes of the selection come back through
 * `refresh`, which shows "OK" only while `getNeededCards` is 0. After "OK", `confirm` locks the
 * selection and, if the move is allowed, lets the cards fly before the answer is given.
 */
#include "dialogs/move/HandDialog.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "engine/Director.h"
#include "game/component/ActionCard.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "view/hand/HandSprite.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/kit/Pieces.h"

#include <algorithm>
#include <ranges>

namespace zelvane::civ {

namespace {

// From the middle of the screen
constexpr Place LEATHER{.at = {0, 72}};
constexpr float LEATHER_HEIGHT_SCALE = 0.4f;
constexpr Place RIBBON{.at = {0, 138.5f}};
constexpr Place HEADING{.at = {0, 140.5f}, .color = Palette::CREAM};
constexpr float HEADING_WIDTH = 400;
constexpr Place OK_BUTTON{.at = {132, 48}};
constexpr Place CANCEL_BUTTON{.at = {-132, 48}};
constexpr Place CANCEL_ALONE{.at = {0, 48}};
constexpr engine::Point OUT_OF_SIGHT{0, 300};

constexpr float BUTTON_SECONDS = 0.2f;
/// After "OK" the panel starts to leave, then the cards, then the hand.
constexpr float CARDS_LEAVE_AFTER = 0.2f;
constexpr float HAND_LEAVES_AFTER = 0.55f;

enum class Need { DownToLimit, AnyDefence, Anything, OneHelper, OneTechnology };

// What a purpose means for the dialog. Rows with `OneHelper` must set `getHelpers`, because
// `getChoice` calls it with no test for null. A row without a text gets an empty heading, unless
// it is about discarding.
struct Mode {
    HandPurpose purpose;
    HandSide side;
    Need need;
    /// The key of the heading, or of the name of the helping card in it.
    const char* text = nullptr;
    /// Card ids.
    std::vector<int> (Hand::*getHelpers)() const = nullptr;
};

using enum HandPurpose;
using enum HandSide;
// clang-format off
constexpr Mode MODES[] = {
    {DiscardMilitary,       Military, Need::DownToLimit},
    {DiscardCivil,          Civil,    Need::DownToLimit},
    {Defend,                Military, Need::AnyDefence,    "PLAY_DEFENSE_CARDS"},
    {Colonize,              Military, Need::AnyDefence,    "PLAY_COLONIZATION_CARDS"},
    {PayWonderStages,       Civil,    Need::OneHelper,     "CARD_NAME_ENGINEERING_GENIUS",  &Hand::getCardsToBuildWonderStage},
    {PayUrbanBuilding,      Civil,    Need::OneHelper,     "CARD_NAME_IDEAL_BUILDING_SITE", &Hand::getCardsToBuildUrbanBuilding},
    {PayProductionBuilding, Civil,    Need::OneHelper,     "CARD_NAME_RICH_LAND",           &Hand::getCardsToBuildProductionBuilding},
    {PayUpgrade,            Civil,    Need::OneHelper,     "CARD_NAME_EFFICIENT_UPGRADE",   &Hand::getCardsToUpgradeBuilding},
    {PayTechnology,         Civil,    Need::OneHelper,     "CARD_NAME_BREAKTHROUGH",        &Hand::getCardsToInventTechnology},
    {PayWorker,             Civil,    Need::OneHelper,     "CARD_NAME_FRUGALITY",           &Hand::getCardsToIncreasePopulation},
    {PayUpgradeFreely,      Civil,    Need::Anything},
    {ChooseTechnology,      Civil,    Need::OneTechnology, "CHOOSE_TECH_CARD_TO_PLAY"},
};
// clang-format on

const Mode& getMode(const HandRequest& request) {
    // Each purpose needs a row in `MODES`: the result of the search is dereferenced directly, so a
    // purpose added to the enum alone would read past the table.
    return *std::ranges::find(MODES, request.purpose, &Mode::purpose);
}

Player* getPlayer() {
    return gameClient->getMatch()->getCurrentPlayer();
}

const Civilization& getCivilization() {
    return *getPlayer()->getCivilization();
}

const Hand& getHand(HandSide side) {
    return side == Civil ? *getCivilization().getCivilHand() : *getCivilization().getMilitaryHand();
}

/// Card ids.
std::vector<int> getTechnologiesToDevelop() {
    std::vector<int> cardIds;
    for (Card* card : getHand(Civil).getCards() | std::views::values)
        if (gameClient->getBrain()->canDevelopWithCard(getPlayer(), card))
            cardIds.push_back(card->getCardId());
    return cardIds;
}

/// Offers the civil cards with these card ids that can be used; the first of the latest era is chosen.
void offer(CardChoice& choice, const std::vector<int>& cardIds) {
    // The ids are captured by value because the choice outlives the list. They are card ids, while
    // `preselected` holds instance ids: copies of one card match alike, but a single one is
    // preselected.
    choice.isOffered = [cardIds](const Card& card) {
        return !getHand(Civil).isFresh(card) && std::ranges::count(cardIds, card.getCardId()) > 0;
    };
    // Only a strictly later era replaces the best so far: with eras 1, 2, 2 in the order of the
    // hand, the first card of era 2 wins. Nothing is preselected when no card is offered.
    const Card* best = nullptr;
    for (const Card* card : getHand(Civil).getCards() | std::views::values)
        if (choice.isOffered(*card) && (!best || card->getEra() > best->getEra()))
            best = card;
    if (best)
        choice.preselected = {best->getId()};
}

CardChoice getChoice(const HandRequest& request) {
    const Mode& mode = getMode(request);
    CardChoice choice;
    if (mode.need == Need::DownToLimit) {
        choice.mark = ChoiceMark::Cross;
    } else if (mode.need == Need::AnyDefence) {
        choice.isOffered = [](const Card& card) { return card.getType() == Card::TYPE_DEFENSE; };
        choice.preselected = request.preselected;
    } else if (mode.need == Need::OneHelper) {
        offer(choice, (getHand(Civil).*mode.getHelpers)());
    } else if (mode.need == Need::OneTechnology) {
        // With exactly one affordable technology the proposal of `offer` stands. With two or more
        // it is dropped, so `getNeededCards` starts at 1 and "OK" stays hidden until the player
        // picks.
        const std::vector<int> affordable = getTechnologiesToDevelop();
        offer(choice, affordable);
        if (affordable.size() != 1)
            choice.preselected.clear();
    }
    return choice;
}

/// Null unless a single action card is among the instance ids.
ActionCard* getPayingCard(const std::vector<int>& chosen) {
    return chosen.size() == 1 ? dynamic_cast<ActionCard*>(gameClient->getCardById(chosen[0])) : nullptr;
}

// A negative count means that too many are chosen: -2 gives the text for two cards less. Only the
// civil hand gets there, as `getNeededCards` clamps the military count at 0.
std::string describeDiscard(int needed, bool anyChosen) {
    if (needed == 0)
        return __("CONFIRM_TO_DISCARD");
    if (needed == -1)
        return __("DISCARD_1_LESS_CARD");
    if (needed < 0)
        return replacePlaceholder(__("DISCARD_%d_LESS_CARDS"), "%d", -needed);
    if (needed == 1)
        return __(anyChosen ? "DISCARD_1_MORE_CARD" : "DISCARD_1_CARD");
    return replacePlaceholder(__(anyChosen ? "DISCARD_%d_MORE_CARDS" : "DISCARD_%d_CARDS"), "%d", needed);
}

} // namespace

ActionCard* HandDialog::findPayingCard(const HandRequest& request) {
    return getPayingCard(getChoice(request).preselected);
}

HandDialog::HandDialog(DialogManager* dialogManager, HandSprite& hand, HandRequest request)
    : Dialog(dialogManager, DialogBackground::Dark, true), hand(hand), request(std::move(request)) {}

bool HandDialog::init() {
    if (!Dialog::init())
        return false;
    setCallbackCancel(request.onDismissed);
    removeHelpButton();
    panel = addGroup(*this, {.at = OUT_OF_SIGHT, .from = Anchor::CENTER, .z = 1});
    addPicture(*panel, "civ/bg_brown.png", LEATHER)->setScaleY(LEATHER_HEIGHT_SCALE);
    addPicture(*panel, "civ/header_brown.png", RIBBON);
    heading = addText(*panel, "", HEADING);

    const Need need = getMode(request).need;
    const bool isQuestion = need == Need::OneHelper || need == Need::Anything;
    const std::string color = getActivePlayerColor();
    okButton = put(*panel, createTextButton(color, __(isQuestion ? "YES" : "OK"), [this] { onOkTapped(); }),
                   OK_BUTTON);
    cancelButton =
        put(*panel, createTextButton(color, __(isQuestion ? "NO" : "CANCEL"), [this] { decline(); }),
            CANCEL_BUTTON);
    // The hand will preselect these; knowing them now keeps the buttons from moving when it opens.
    if (need != Need::AnyDefence)
        selected = getChoice(request).preselected;
    // For defence cards `selected` is still empty here, which changes no button: their needed
    // count is 0 whatever is chosen.
    refresh(0);
    return true;
}

// Coming and going

void HandDialog::show(std::function<void()> shown) {
    onShowStart();
    slideTo(*panel, onScreen(Anchor::CENTER), HandSprite::SLIDE_SECONDS);
    hand.hide();
    // The chooser waits until the panel has arrived and the hand has had the same time to close.
    // Taps on "OK" before that are ignored, as `offering` is still false.
    runAction(
        engine::after(HandSprite::SLIDE_SECONDS, [this, shown = std::move(shown)] { openChooser(shown); }));
}

void HandDialog::openChooser(std::function<void()> shown) {
    CardChoice choice = getChoice(request);
    choice.changed = [this] {
        selected = hand.getSelectedCardsIds();
        refresh(BUTTON_SECONDS);
    };
    // Once "OK" is accepted the answer is on its way, so a dismissal by the hand must not close
    // the dialog as if the player had left.
    const auto dismiss = [this] {
        if (!confirmed)
            close();
    };
    offering = true;
    hand.raiseAbove(*this);
    hand.showForCards(getMode(request).side, std::move(choice), dismiss, std::move(shown));
}

void HandDialog::hide(std::function<void()> hidden) {
    // Calls off a chooser that is still to open and card flights that are still to start;
    // otherwise they could run while the dialog is leaving. After `confirm` the panel may already
    // be on its way out, and `slideOut` just sends it to the same place again.
    stopAllActions();
    onCloseStart();
    slideOut();
    hand.hide();
    runAction(engine::sequence(engine::delay(HandSprite::SLIDE_SECONDS),
                               engine::call([this] { onCloseEnd(); }), engine::call(std::move(hidden))));
}

void HandDialog::slideOut() {
    slideTo(*panel, onScreen(Anchor::CENTER, OUT_OF_SIGHT), HandSprite::SLIDE_SECONDS);
}

void HandDialog::onCloseEnd() {
    // A tab that is held was meant to dismiss the chooser, not to open the hand below other dialogs.
    engine::Director::get().getInput().cancelTouchWithin(hand);
    hand.backToNormal();
    Dialog::onCloseEnd();
}

// Following the selection

int HandDialog::getNeededCards() const {
    const Mode& mode = getMode(request);
    const int chosen = int(selected.size());
    if (mode.need == Need::OneHelper || mode.need == Need::OneTechnology)
        return 1 - chosen;
    if (mode.need != Need::DownToLimit)
        return 0;
    // With 7 cards, a limit of 5 and 1 chosen, 7 - 5 - 1 = 1 more is needed. With 3 chosen the
    // result is -1: a civil hand then loses its "OK", while for a military hand it becomes 0 and
    // "OK" stays.
    const int needed =
        getHand(mode.side).getSize() - getCivilization().getMaxHandSize(mode.side == Civil) - chosen;
    // Of the military cards one may give up more than one has to.
    return mode.side == Military ? std::max(needed, 0) : needed;
}

std::string HandDialog::getHeading() const {
    const Mode& mode = getMode(request);
    if (mode.need == Need::DownToLimit)
        return describeDiscard(getNeededCards(), !selected.empty());
    if (mode.need == Need::OneHelper)
        return replacePlaceholder(__("WANT_TO_PLAY_%s"), "%s", __(mode.text));
    return mode.text ? __(mode.text) : "";
}

void HandDialog::refresh(float seconds) {
    heading->setText(getHeading());
    heading->setScale(1);
    shrinkToWidth(*heading, HEADING_WIDTH);

    const bool complete = getNeededCards() == 0;
    if (complete == okButton->isVisible())
        return;
    okButton->setVisible(complete);
    okButton->setOpacity(0);
    okButton->stopAllActions();
    // With 0.2 seconds the cancel button slides for 0.2, while "OK" waits 0.1 and then fades in
    // for 0.2, so it appears when its neighbour has begun to make room.
    okButton->runAction(engine::sequence(engine::delay(seconds / 2), engine::fadeIn(seconds)));
    slideTo(*cancelButton, scaled(complete ? CANCEL_BUTTON.at : CANCEL_ALONE.at), seconds);
}

// Answers

void HandDialog::decline() {
    if (!confirmed)
        decide(request.onDeclined);
}

void HandDialog::onOkTapped() {
    if (!offering || confirmed || getNeededCards() != 0)
        return;
    Card* government = request.purpose == ChooseTechnology ? gameClient->getCardById(selected[0]) : nullptr;
    const auto allows = [government](Brain::GovernmentChange change) {
        return gameClient->getBrain()->canDevelopWithCard(getPlayer(), government, change);
    };
    // The question below is asked only if both ways are open. A card that is no government, or one
    // that can't come by revolution, is confirmed without one; if revolution is the only way, it
    // is taken without asking.
    if (!government || government->getKind() != Card::KIND_GOVERNMENT || !allows(Brain::REVOLUTION))
        return confirm(false);
    if (!allows(Brain::PEACEFUL_CHANGE))
        return confirm(true);
    // The question may outlast this dialog, so its callbacks hold a reference; `confirm` then
    // drops an answer that arrives when this dialog is already closing.
    const engine::RefPtr<HandDialog> self(this);
    CivConfirmDialog::create(getDialogManager(), {.title = __("HOW_TO_PLAY"),
                                                  .text = __("PLAY_REVOLUTION_COST?"),
                                                  .onYes = [self] { self->confirm(true); },
                                                  .onNo = [self] { self->confirm(false); }})
        ->open();
}

void HandDialog::confirm(bool asRevolution) {
    if (getHiding())
        return;
    confirmed = true;
    revolution = asRevolution;
    hand.lockSelection();
    const auto finish = [this] {
        decide([this] {
            if (request.onChosen)
                request.onChosen(selected, revolution);
        });
    };
    // With no card, several cards or one that is no action card, `allows` gets null. A refusal
    // skips the flight and hands over the answer at once.
    if (!request.allows(getPayingCard(selected)))
        return finish();
    slideOut();
    // Both delays count from now, so the cards have 0.55 - 0.2 = 0.35 seconds to fly before the
    // answer closes the hand.
    runAction(engine::after(CARDS_LEAVE_AFTER, [this] { sendCardsAway(); }));
    runAction(engine::after(HAND_LEAVES_AFTER, finish));
}

void HandDialog::sendCardsAway() {
    for (const int id : selected) {
        if (getMode(request).need == Need::DownToLimit)
            hand.animateCardDiscard(gameClient->getCardById(id));
        else
            hand.animateCardPlay(gameClient->getCardById(id));
    }
}

} // namespace zelvane::civ
