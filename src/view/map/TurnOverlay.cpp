/*
 * Keeps a veil over the map with at most one current page on it, each page known by a subject
 * string made from the ids and avatars of the players it concerns. Both show functions build that
 * string first and hand it to turnPage, which answers null when the subject is already up, so
 * repeated calls cost no rebuilding. The subject also decides isShown, so it is set and cleared
 * together with the page pointer. Dismissed pages fade and remove themselves, while the veil stays
 * and merely becomes transparent.
 */
#include "view/map/TurnOverlay.h"

#include "framework/AndroidHelper.h"
#include "framework/Dialog.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"
#include "view/kit/TextStat.h"
#include "view/pictures/PlayerAvatar.h"

namespace zelvane::civ {

namespace {

constexpr Place HEADING{.at = {0, 90}, .color = Palette::GOLD};
constexpr Place SEAT{.at = {0, -20}, .scale = 0.7f};
constexpr float SEAT_STEP = 110;
constexpr Place PLAYER{.at = {0, -10}, .scale = 0.8f};
constexpr Place NAME{.at = {0, -90}};
constexpr float NAME_WIDTH = 600;
/// From the right edge.
constexpr engine::Point CLOSE_BUTTON{-90, 90};
constexpr float FADE_SECONDS = 0.3f;

engine::ActionPtr fadeAway() {
    return engine::sequence(engine::fadeOut(FADE_SECONDS), engine::removeSelf());
}

/// Pictures of participants may arrive later than they do.
std::string describe(const Player& player) {
    return ' ' + player.getId() + ' ' + player.getAvatar();
}

} // namespace

bool TurnOverlay::init() {
    addVeil(*this, "bg_dialog_dark.png");
    // Invisible until turnPage fades the whole overlay in.
    setOpacity(0);
    return true;
}

engine::Node* TurnOverlay::turnPage(const std::string& newSubject) {
    if (newSubject == subject)
        return nullptr;
    // Must be read before dismiss, which clears the subject and with it isShown.
    const bool replacesOne = isShown();
    dismiss();
    subject = newSubject;
    // When a page was replaced, dismiss has just started fading the overlay out; without this stop
    // that fade would run against the fade-in.
    stopAllActions();
    runAction(engine::fadeIn(FADE_SECONDS));
    page = addGroup(*this, {.from = Anchor::CENTER});
    // The new page waits 0.3 s for the old one to fade, then takes 0.3 s to appear. A first page
    // needs no fade of its own, since it comes in with the overlay.
    if (replacesOne) {
        page->setOpacity(0);
        page->runAction(engine::sequence(engine::delay(FADE_SECONDS), engine::fadeIn(FADE_SECONDS)));
    }
    return page;
}

void TurnOverlay::dismiss() {
    if (!isShown())
        return;
    subject.clear();
    // The page may still be waiting for its own fade-in, which would otherwise work against the
    // fade-out. From here on it removes itself, so the pointer is dropped.
    page->stopAllActions();
    page->runAction(fadeAway());
    page = nullptr;
    stopAllActions();
    runAction(engine::fadeOut(FADE_SECONDS));
}

void TurnOverlay::showOpenSeats() {
    const Match& match = *gameClient->getMatch();
    std::string seats = "seats of";
    for (const auto& player : match.getPlayers())
        seats += describe(*player);
    if (!turnPage(seats))
        return;
    const int open = AndroidHelper::getAvailableAutoMatchSlots();
    addText(*page,
            open == 1 ? __("WAITING_FOR_ONE_PLAYER")
                      : replacePlaceholder(__("WAITING_FOR_PLAYERS_%d"), "%d", open),
            HEADING);
    // Centres the row on the page: three players start at -110 and follow at 0 and 110.
    float x = -float(gameClient->getPlayersCount() - 1) * SEAT_STEP / 2;
    for (const auto& player : match.getPlayers()) {
        put(*page, PlayerAvatar::create(player.get()), SEAT.movedBy({x, 0}));
        x += SEAT_STEP;
    }
}

void TurnOverlay::showPlayerOnTurn() {
    // Somebody must be on turn, as the pointer is dereferenced at once.
    const Player* player = gameClient->getMatch()->getCurrentPlayer();
    if (!turnPage("turn of" + describe(*player)))
        return;
    addText(*page, __("PLAYER_TURN"), HEADING);
    put(*page, PlayerAvatar::create(player), PLAYER);
    shrinkToWidth(*addText(*page, TextStat::getName(*player), NAME), NAME_WIDTH);
    // The group's origin is the middle of the screen, so half the screen's width turns the offset
    // from the right edge into a place on the page.
    put(*page, createButton("civ/close", closeTapped),
        {.at = CLOSE_BUTTON + engine::Point{getScreenUnits().width / 2, 0}})
        ->setName(Dialog::CLOSE_BUTTON);
}

} // namespace zelvane::civ
