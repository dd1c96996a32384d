/*
 * Shows the cards of a civilization on shelves, with tabs to change the page and a column of decks
 * and event piles. `page` is the shared state: `layShelves` reads its contents anew from the
 * match, and `markTab` selects its tab. Changing the page slides the old shelves out, replaces
 * them out of sight and slides the new ones in. A touch holds one card until it is released, which
 * opens the card; when a move was made there, the shelves are laid again in place.
 */
#include "dialogs/overview/CivDialog.h"

#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "framework/Tab.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/World.h"
#include "view/card/CardPile.h"
#include "view/card/SmallCards.h"
#include "view/kit/Motion.h"
#include "view/NodeNames.h"
#include "view/Screens.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

// `layShelves` takes one height from here for each shelf, so `readShelves` must not return more
// than three.
constexpr float SHELF_Y[] = {340, 175, 5};
constexpr float SHELF_SHOWN = 0, SHELF_HIDDEN = -760;

// From the lower right corner of the screen
constexpr Point PANEL_SHOWN{-65, 10}, PANEL_HIDDEN{20, 10};
constexpr Place DECKS{.at = {-97, 0}, .from = Anchor::BOTTOM_RIGHT, .z = 1};

// On the panel
constexpr Place NAMES_BUTTON{.at = {35, 320}, .scale = 0.85f};
constexpr Place FIRST_TAB{.at = {34.5f, 90}};
constexpr Point TAB_STEP{0, 62};
constexpr Place TAB_ICON{.at = {34, 30}, .z = 2};
struct TabIcons {
    const char* enabled;
    const char* disabled;
};
// Looked up by the number of the page, so the order has to be that of `OverviewPage`.
constexpr TabIcons TAB_ICONS[] = {{"civ/ico_palace.png", "civ/ico_palace.png"},
                                  {"civ/ico_star.png", "civ/ico_star_disabled.png"},
                                  {"civ/ico_train.png", "civ/ico_train_disabled.png"}};

// In the column of the decks
constexpr Place MILITARY_DECK{.at = {0, 425}, .scale = 0.62f};
constexpr Place CIVIL_DECK{.at = {0, 325}, .scale = 0.62f};
constexpr Place PRESENT_PILE{.at = {0, 215}}, FUTURE_PILE{.at = {0, 115}};
constexpr Place PILE_PICTURE{.at = {-14, 0}};
constexpr Place PILE_COUNT{.at = {17, -3}, .scale = 0.9f};
constexpr Place PILE_WORD{.at = {0, -36}, .scale = 0.65f, .color = Palette::GOLD};
constexpr float PILE_WORD_WIDTH = 66;

constexpr float SLIDE_SECONDS = 0.18f;
constexpr float SECONDS_BETWEEN_SHELVES = SLIDE_SECONDS / 2;
constexpr float FADE_SECONDS = 0.3f;

void addEventPile(Node& pile, const char* picture, const std::string& word, const World::Pile& events) {
    addPicture(pile, picture, PILE_PICTURE);
    addText(pile, std::to_string(events.size()), PILE_COUNT);
    shrinkToWidth(*addText(pile, word, PILE_WORD), PILE_WORD_WIDTH);
}

} // namespace

CivDialog::CivDialog(Screens& screens, OverviewPage page, std::function<void()> namesSwitched)
    : Dialog(&screens.getDialogs(), DialogBackground::Dark, true), screens(screens), page(page),
      namesSwitched(std::move(namesSwitched)) {}

bool CivDialog::init() {
    if (!Dialog::init())
        return false;
    removeHelpButton();
    shelves = addGroup(*this, {.from = Anchor::BOTTOM_LEFT, .z = 1});
    layShelves(SHELF_HIDDEN);
    addDecks();
    addSidePanel();
    return true;
}

void CivDialog::addDecks() {
    decks = addGroup(*this, DECKS);
    decks->setOpacity(0);
    // Either deck can be null; its place in the column then stays empty and nothing moves up.
    if (CardPile* deck = CardPile::createMilitaryDeck())
        put(*decks, deck, MILITARY_DECK);
    if (CardPile* deck = CardPile::createCivilDeck())
        put(*decks, deck, CIVIL_DECK);
    const World& world = *gameClient->getMatch()->getWorld();
    addEventPile(*addGroup(*decks, PRESENT_PILE), "civ/present_events.png", __("PRESENT"),
                 world.getPresentEvents());
    addEventPile(*addGroup(*decks, FUTURE_PILE), "civ/future_events.png", __("FUTURE"),
                 world.getFutureEvents());
}

void CivDialog::addSidePanel() {
    sidePanel =
        addPicture(*this, "civ/card_part_dialog.png",
                   {.at = PANEL_HIDDEN, .from = Anchor::BOTTOM_RIGHT, .z = 2, .anchor = Anchor::BOTTOM_LEFT});
    put(*sidePanel, createCardNamesButton(*this, namesSwitched), NAMES_BUTTON);
    // `tabs` is filled in this order, and `markTab` compares positions in it with the number of
    // the page, so the loop must follow the order of the enum.
    for (const OverviewPage each : {OverviewPage::City, OverviewPage::Colonies, OverviewPage::Politics})
        addTab(each);
    markTab();
}

void CivDialog::addTab(OverviewPage tabPage) {
    const int index = static_cast<int>(tabPage);
    Tab* tab = put(*sidePanel, Tab::create(), FIRST_TAB.movedBy(TAB_STEP * float(index)));
    tab->setName(NodeName::OVERVIEW_TABS[index]);
    tab->setPictures("civ/tab_normal_vertical.png", "civ/tab_normal_hover_vertical.png",
                     "civ/tab_selected_vertical.png", "civ/tab_disabled_vertical.png",
                     "civ/tab_disabled_vertical.png");
    tab->setEnabled(hasCards(tabPage));
    // `markTab` also runs when the page was already open and `turnTo` returned early, so the tab
    // of the current page stays selected.
    tab->setSelectionHandler([this, tabPage](Node*, bool) {
        turnTo(tabPage);
        markTab();
    });
    addPicture(*tab, tab->isEnabled() ? TAB_ICONS[index].enabled : TAB_ICONS[index].disabled, TAB_ICON);
    tabs.push_back(tab);
}

// Coming and going

void CivDialog::show(std::function<void()> shown) {
    onShowStart();
    slideTo(*sidePanel, onScreen(Anchor::BOTTOM_RIGHT, PANEL_SHOWN), SLIDE_SECONDS);
    const float seconds = slideShelvesTo(SHELF_SHOWN);
    decks->runAction(engine::sequence(engine::delay(seconds), engine::fadeIn(FADE_SECONDS)));
    runAction(
        engine::sequence(engine::after(seconds, [this] { onShowEnd(); }), engine::call(std::move(shown))));
}

void CivDialog::hide(std::function<void()> hidden) {
    onCloseStart();
    // The fade-in from `show` may still be waiting. Unless it is stopped, the decks could come
    // back while the dialog closes.
    for (Node* fading : {decks, static_cast<Node*>(getX())}) {
        fading->stopAllActions();
        fading->runAction(engine::fadeOut(FADE_SECONDS));
    }
    slideTo(*sidePanel, onScreen(Anchor::BOTTOM_RIGHT, PANEL_HIDDEN), SLIDE_SECONDS);
    // Closing waits for the slower effect: a single shelf is out after 0.18 seconds, but the fade
    // needs 0.3; three shelves take 0.36.
    const float seconds = std::max(slideShelvesTo(SHELF_HIDDEN), FADE_SECONDS);
    runAction(
        engine::sequence(engine::after(seconds, [this] { onCloseEnd(); }), engine::call(std::move(hidden))));
}

// Pages

void CivDialog::turnTo(OverviewPage next) {
    // The page is stored before the animation, so the delayed step below lays whichever page was
    // asked for last. Another tap in the meantime cancels that step and starts the slide again.
    if (std::exchange(page, next) == next)
        return;
    CivSoundManager::playTabChange();
    const float seconds = slideShelvesTo(SHELF_HIDDEN);
    shelves->runAction(engine::after(seconds, [this] {
        layShelves(SHELF_HIDDEN);
        slideShelvesTo(SHELF_SHOWN);
    }));
}

void CivDialog::markTab() {
    for (int index = 0; index < std::ssize(tabs); ++index)
        tabs[index]->setSelected(index == static_cast<int>(page));
}

void CivDialog::layShelves(float x) {
    shelves->stopAllActions();
    shelves->removeAllChildren();
    const std::vector<Shelf> contents = readShelves(page);
    for (std::size_t line = 0; line < contents.size(); ++line)
        put(*shelves, createShelf(contents[line]), {.at = {x, SHELF_Y[line]}});
}

float CivDialog::slideShelvesTo(float x) {
    // A page that was still to come in is called off.
    shelves->stopAllActions();
    // Starts one gap below zero so that the first shelf moves at once. Three shelves wait 0, 0.09
    // and 0.18 seconds, and the answer is 0.18 + 0.18 = 0.36; with no shelves it is 0.09.
    float wait = -SECONDS_BETWEEN_SHELVES;
    for (const auto& shelf : shelves->getChildren()) {
        wait += SECONDS_BETWEEN_SHELVES;
        shelf->stopAllActions();
        shelf->runAction(engine::sequence(
            engine::delay(wait), engine::moveTo(SLIDE_SECONDS, {scaled(x), shelf->getPosition().y})));
    }
    return wait + SLIDE_SECONDS;
}

// Cards

bool CivDialog::onTouchBegan(const engine::Touch& touch) {
    touchedCard = findCardAt(*shelves, touch.location);
    if (touchedCard)
        touchedCard->startHover();
    return true;
}

void CivDialog::onTouchEnded(const engine::Touch& touch) {
    const auto card = letGo();
    // The shelves may have been laid anew since the touch began. The reference keeps the old card
    // alive, but it is no longer within the dialog and must not open. Nor does a card open when
    // the finger has slid off it.
    if (!card || !card->isWithin(*this) || !isOnCard(*card, touch.location))
        return;
    SoundManager::playClick();
    screens.openCard(card->getCard(), CardOrigin::Overview, card->convertToWorldSpace({}),
                     [overview = engine::RefPtr(this)] { overview->onCardMoveMade(); });
}

void CivDialog::onTouchCancelled(const engine::Touch&) {
    letGo();
}

engine::RefPtr<SpriteCard> CivDialog::letGo() {
    if (touchedCard)
        touchedCard->stopHover();
    return std::exchange(touchedCard, nullptr);
}

void CivDialog::onCardMoveMade() {
    // The callback holds a reference and can arrive when the dialog is already closing; laying the
    // shelves then would put them back on the screen. A change of page that is still pending is
    // called off here, but `page` already names the new one.
    if (!getHiding())
        layShelves(SHELF_SHOWN);
}

} // namespace zelvane::civ
