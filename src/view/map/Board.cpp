/*
 * Builds the map with its slots and overlays once, in init, and brings them up to date from
 * gameClient at each refresh. A refresh hands every slot the contents of its site, then
 * refreshOverlays chooses what lies above: open seats, the player on turn, or the event panel.
 * Taps come back from the slots through slotClicked, which asks takesTaps before it opens a card.
 * The event panel comes and goes with the phase, so the methods that use it test the pointer
 * first.
 */
#include "view/map/Board.h"

#include "framework/AndroidHelper.h"
#include "framework/ScreenScale.h"
#include "framework/SoundManager.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "view/kit/Pieces.h"
#include "view/map/EventPanel.h"
#include "view/map/Slot.h"
#include "view/map/TroubleMarks.h"
#include "view/map/TurnOverlay.h"
#include "view/MatchFlow.h"
#include "view/Screens.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Point;

namespace {

constexpr Place MAP{.at = {38, -5}, .from = Anchor::LEFT, .anchor = Anchor::LEFT};
/// What the frame of the HUD covers of the screen's width.
constexpr float FRAME_WIDTH = 48;
/// Of what a narrow screen can't show, this share is lost on the left.
constexpr float LOST_ON_THE_LEFT = 0.35f;
/// In less room the land is squeezed, or the frame would cut buildings.
constexpr float LEAST_ROOM = 806;

// This one orders the children of the map, the next three those of the board, so 2000 isn't
// measured against them. On the board the marks lie above the event panel, and the turn overlay
// above both.
constexpr int FIREWORKS_Z = 2000;
constexpr int EVENT_PANEL_Z = 50;
constexpr int MARKS_Z = 55;
constexpr int TURN_OVERLAY_Z = 70;

constexpr float FADE_SECONDS = 0.3f;
constexpr float SECONDS_UNTIL_EVENT = 1;

} // namespace

bool Board::init() {
    if (!Layer::init())
        return false;
    addMap();
    marks = put(*this, TroubleMarks::create(screens), {.z = MARKS_Z});
    // When the player closes the overlay, the flag keeps the refresh that follows from showing it
    // again. It stays away until setShowNextPlayerView(true).
    turnOverlay = put(*this, TurnOverlay::create([this] {
        showNextPlayerView = false;
        refresh(true);
    }),
                      {.z = TURN_OVERLAY_Z});
    // Comes last because it uses the slots, the marks and the turn overlay.
    refresh(false);
    return true;
}

/// A wide screen stretches the land, and the buildings move apart. They don't grow, for there is no more room
/// between the top band and the hand. A very narrow one moves them together.
void Board::addMap() {
    engine::Node* map = addGroup(*this, MAP);
    engine::Sprite* land = addPicture(*map, getFullPath("map/bg.jpg"), {.anchor = Anchor::BOTTOM_LEFT});
    map->setContentSize(land->getContentSize());
    const float room = getRealVisibleSize().width - scaled(FRAME_WIDTH);
    const float width = land->getContentSize().width;
    if (width > 0) {
        // Take a land 900 units wide. Room for 1000 stretches it by 1.11 and nothing is lost. Room
        // for 850 leaves it at 1, with 50 units too many. Room for 700 squeezes it to 700 / 806 =
        // 0.87, about 782 units: 82 too many, of which the shift below puts some 29 beyond the
        // left edge.
        land->setScaleX(std::max(room / width, std::min(room / scaled(LEAST_ROOM), 1.0f)));
        map->setPositionX(map->getPositionX() - LOST_ON_THE_LEFT * (width * land->getScaleX() - room));
    }

    // Has to exist before the slots, as each of them is given this group.
    fireworks = addGroup(*map, {.z = FIREWORKS_Z});
    for (const SitePlan& plan : CityPlan::getSites()) {
        Slot* slot = Slot::addTo(*map, plan, *fireworks, [this](const Slot& slot) { slotClicked(slot); });
        slot->followStretch(land->getScaleX());
        slots.push_back(slot);
    }
}

// Showing the match

void Board::refresh(bool animate, MapEffect effect) {
    // Without an active player nothing is refreshed, and the map keeps what it showed.
    if (gameClient->getActivePlayerPos() < 0)
        return;
    marks->refresh();
    for (Slot* slot : slots)
        slot->refresh(CityPlan::getContents(*gameClient->getShownCivilization(), slot->getSite()), animate,
                      effect);
    refreshOverlays(animate);
}

void Board::refreshOverlays(bool animate) {
    const Match& match = *gameClient->getMatch();
    // The cases are tried in order and the first that fits ends the method, so open seats go
    // before waiting for another player.
    if (match.isOnline() && match.getStatus() == Match::STATUS_NOBODY &&
        AndroidHelper::getAvailableAutoMatchSlots() > 0) {
        turnOverlay->showOpenSeats();
        return;
    }
    if (isWaitingForAnother()) {
        removeEventPanel(animate);
        turnOverlay->showPlayerOnTurn();
        return;
    }
    turnOverlay->dismiss();

    // While computers make their political moves, a panel that is there stays, so that the map doesn't
    // flicker.
    const bool isComputerOnTurn = match.getCurrentPlayer()->getType() == Player::COMPUTER;
    // The panel is wanted on the shown seat's own turn or a computer's, but a new one is made only
    // on the own turn. If a computer is on turn and there is no panel, none is added.
    const bool wantsPanel = match.getPhase() == Match::POLITICAL_PHASE &&
                            gameClient->isShownSeatPlayedHere() &&
                            (gameClient->isShownSeatOnTurn() || isComputerOnTurn);
    if (!wantsPanel)
        removeEventPanel(animate);
    else if (eventPanel)
        eventPanel->refresh();
    else if (!isComputerOnTurn)
        eventPanel = put(*this, EventPanel::create(animate), {.z = EVENT_PANEL_Z});
}

bool Board::isWaitingForAnother() const {
    const Match& match = *gameClient->getMatch();
    return showNextPlayerView && match.isOnline() && !match.isEnded() &&
           gameClient->isShownSeatPlayedHere() && !gameClient->isShownSeatOnTurn();
}

// The pointer is cleared at once, even while the old panel is still fading. The next refresh can
// then make a new panel, and no other method reaches the one that is going.
void Board::removeEventPanel(bool animate) {
    if (!eventPanel)
        return;
    eventPanel->stopAllActions();
    if (animate)
        eventPanel->runAction(engine::sequence(engine::fadeOut(FADE_SECONDS), engine::removeSelf()));
    else
        eventPanel->removeFromParent();
    eventPanel = nullptr;
}

void Board::eventDropped(Card* card) {
    if (eventPanel)
        eventPanel->showEventPlayed(SECONDS_UNTIL_EVENT);
    flow.startLoading();
    // The RefPtr keeps the old match alive during the wait, so no new match can lie at its address
    // and pass for it in the comparison. stopLoading runs in either case, as the counterpart of
    // startLoading above.
    runAction(
        engine::after(SECONDS_UNTIL_EVENT, [this, card, match = engine::RefPtr(gameClient->getMatch())] {
            // In a match that an update has brought meanwhile, the card is still in the hand.
            if (gameClient->getMatch() == match.get())
                flow.resolveLastEvent(card);
            flow.stopLoading();
        }));
}

void Board::stopFireworks() {
    fireworks->removeAllChildren();
}

void Board::stopActions() {
    // This also drops the step that eventDropped has waiting on the board, so its event is no
    // longer resolved.
    stopAllActions();
    for (Slot* slot : slots)
        slot->stopAllActions();
}

// Places

Slot* Board::findSlot(int type) const {
    // Slots can share a type, and the first in the order of CityPlan::getSites is the one found.
    const auto found = std::ranges::find(slots, type, &Slot::getAcceptType);
    return found == slots.end() ? nullptr : *found;
}

// A type that has no slot gives {0, 0}.
Point Board::getCardPosition(int type) const {
    const Slot* slot = findSlot(type);
    return slot ? slot->getMiddleInWorld() : Point{};
}

Point Board::getSlotPosition(int type) const {
    const Slot* slot = findSlot(type);
    return slot ? slot->convertToWorldSpace({}) : Point{};
}

// Taps

bool Board::takesTaps() const {
    const bool isOwnPolitics = gameClient->getMatch()->getPhase() == Match::POLITICAL_PHASE &&
                               gameClient->isShownSeatPlayedHere() && gameClient->isShownSeatOnTurn();
    // isHandOpen may not have been set yet, and calling an empty std::function throws, hence the
    // test before the call.
    return !isOwnPolitics && !(isHandOpen && isHandOpen()) && !turnOverlay->isShown();
}

void Board::slotClicked(const Slot& slot) {
    if (!takesTaps())
        return;
    // The click sounds for each tap that is taken, even if the site has no card to open.
    SoundManager::playClick();
    if (Card* card = CityPlan::getCardToOpen(*gameClient->getShownCivilization(), slot.getSite()))
        screens.openCard(card, CardOrigin::Map, slot.getMiddleInWorld(), nullptr);
}

// The hand

void Board::handShown() {
    if (eventPanel)
        eventPanel->setLowerPartVisible(false);
}

void Board::handHiding() {
    if (eventPanel)
        eventPanel->setLowerPartVisible(true);
}

} // namespace zelvane::civ
