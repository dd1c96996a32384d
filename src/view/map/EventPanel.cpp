/*
 * Shows the two event piles and the military deck, and animates an event that is played. init()
 * builds everything from the current world, and refresh() later copies the world's counts into the
 * same piles. showEventPlayed() runs its steps under EVENT_ACTION, and refresh() does nothing
 * while that action lasts, so that it can't overtake the animation. When the present pile runs
 * out, swapPiles() exchanges the two piles on the screen and in the members.
 */
#include "view/map/EventPanel.h"

#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/Deck.h"
#include "game/world/World.h"
#include "view/card/CardPile.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Pieces.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr Place TITLE{.at = {0, 76}, .from = Anchor::CENTER, .color = Palette::GOLD};
constexpr Place ARROW{.at = {0, 30}, .from = Anchor::CENTER};
constexpr Place FUTURE_PILE{.at = {-130, 30}, .from = Anchor::CENTER};
constexpr Place PRESENT_PILE{.at = {130, 30}, .from = Anchor::CENTER};
constexpr Place DECK{.at = {-150, 135}, .from = Anchor::BOTTOM_RIGHT, .scale = 0.8f};
constexpr struct {
    const char* icon;
    const char* text;
    float x;
} CAPTIONS[] = {{"civ/future_events.png", "FUTURE", -130}, {"civ/present_events.png", "PRESENT", 130}};
/// Above the piles, where the open hand doesn't reach.
constexpr Place CAPTION_ICON{.at = {-46, 118}, .from = Anchor::CENTER, .scale = 0.8f};
constexpr Place CAPTION_TEXT{
    .at = {-24, 115}, .from = Anchor::CENTER, .anchor = Anchor::LEFT, .color = Palette::CREAM};
constexpr engine::Point BEYOND_RIGHT_EDGE{150, 30};

constexpr int EVENT_ACTION = 1;
constexpr float FADE_SECONDS = 0.3f;
constexpr float SECONDS_UNTIL_DRAWN = 0.6f;
constexpr float SLIDE_SECONDS = 0.2f;

const World& getWorld() {
    return *gameClient->getMatch()->getWorld();
}

int countMilitaryCards() {
    return getWorld().getMilitaryDeck(getWorld().getMilitaryDeckEra())->getCardsNumber();
}

} // namespace

EventPanel::EventPanel(bool fadesIn) {
    if (!fadesIn)
        return;
    // Starts out transparent, or the panel would be seen in full before the fade begins.
    setOpacity(0);
    runAction(engine::fadeIn(FADE_SECONDS));
}

bool EventPanel::init() {
    addVeil(*this, "bg_dialog_dark.png");
    addLowerPart();
    addText(*this, __("EVENTS"), TITLE);
    for (const auto& [icon, text, x] : CAPTIONS) {
        addPicture(*this, icon, CAPTION_ICON.movedBy({x, 0}));
        addText(*this, __(text), CAPTION_TEXT.movedBy({x, 0}));
    }
    addPicture(*this, "civ/arrow_help.png", ARROW)->setRotation(270);
    const World::Pile& future = getWorld().getFutureEvents();
    const World::Pile& present = getWorld().getPresentEvents();
    futurePile =
        put(*this, CardPile::create(CardPile::Corner::Right, int(future.size()), World::getNewestAge(future)),
            FUTURE_PILE);
    presentPile = put(
        *this, CardPile::create(CardPile::Corner::Left, int(present.size()), World::getOldestAge(present)),
        PRESENT_PILE);
    return true;
}

void EventPanel::addLowerPart() {
    lowerPart = addGroup(*this);
    const int era = getWorld().getMilitaryDeckEra();
    // The era is tested before countMilitaryCards() looks up a deck by it. Otherwise deck stays
    // null, which refresh() checks for.
    if (era >= 0 && !getWorld().isLastEraOver())
        deck = put(*lowerPart, CardPile::create(CardPile::Corner::Left, countMilitaryCards(), era), DECK);
}

void EventPanel::refresh() {
    if (hasAction(EVENT_ACTION))
        return;
    showFuturePile();
    showPresentPile(0);
    if (deck)
        deck->show(countMilitaryCards(), getWorld().getMilitaryDeckEra());
}

void EventPanel::showFuturePile() {
    const World::Pile& future = getWorld().getFutureEvents();
    futurePile->show(int(future.size()), World::getNewestAge(future));
}

void EventPanel::showPresentPile(int cardsTaken) {
    const World::Pile& present = getWorld().getPresentEvents();
    // A played card may be subtracted before the world has let it go; the count never falls below
    // 0.
    presentPile->show(std::max(0, int(present.size()) - cardsTaken), World::getOldestAge(present));
}

void EventPanel::showEventPlayed(float secondsUntilResolved) {
    // Decided now and captured by value, because the world may have moved on by the time the
    // second step runs.
    const bool runsOut = getWorld().getPresentEvents().size() <= 1;
    showFuturePile();
    // The second delay counts from the end of the first: with 2 seconds until the event is
    // resolved, the present pile shrinks after 0.6 and the piles are swapped 1.4 later.
    runAction(engine::sequence(engine::after(SECONDS_UNTIL_DRAWN, [this] { showPresentPile(1); }),
                               engine::after(secondsUntilResolved - SECONDS_UNTIL_DRAWN,
                                             [this, runsOut] {
                                                 if (runsOut)
                                                     swapPiles();
                                             })),
              EVENT_ACTION);
}

void EventPanel::swapPiles() {
    // Read before the future pile starts to move, as the other pile needs this spot at the end.
    const engine::Point left = futurePile->getPosition();
    futurePile->runAction(engine::moveTo(SLIDE_SECONDS, presentPile->getPosition()));
    // The old present pile leaves to the right, turns transparent, jumps to the left unseen and
    // fades in there as the new future pile.
    presentPile->runAction(
        engine::sequence(engine::moveTo(SLIDE_SECONDS, onScreen(Anchor::RIGHT, BEYOND_RIGHT_EDGE)),
                         engine::fadeOut(0), engine::moveTo(0, left), engine::fadeIn(SLIDE_SECONDS)));
    // Keeps futurePile the left one for later refreshes. The actions already belong to the nodes,
    // so exchanging the pointers doesn't disturb them.
    std::swap(futurePile, presentPile);
}

} // namespace zelvane::civ
