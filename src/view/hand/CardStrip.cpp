/*
 * Keeps one `Slot` for each card it holds, matches the slots to the cards it is told to show, and
 * lets the player raise and lower cards while `choice` is set. `showCards` must come before
 * `startChoosing`, which looks only at slots that are already there. A touch runs from `press`
 * through `endPress` to `toggle`, which updates `selected`. A long press also goes through
 * `endPress` but opens the large card, and the release after it finds nothing pressed.
 */
#include "view/hand/CardStrip.h"

#include "framework/SoundManager.h"
#include "view/card/SmallCards.h"
#include "view/card/SpriteCard.h"
#include "view/kit/Motion.h"
#include "view/Screens.h"

#include <algorithm>
#include <ranges>
#include <utility>

namespace zelvane::civ {

using engine::Point;

namespace {

// A card at a later place lies over an earlier one: place 3 gets z 13, far below the marks.
constexpr int FIRST_CARD_Z = 10;
constexpr int MARK_Z = 1000;

constexpr float MOVE_SECONDS = 0.2f;
constexpr float FADE_SECONDS = 0.3f;
// Dealt cards come from beyond the left edge, one after the other.
constexpr float DEALT_FROM_X = -200;
constexpr float DEAL_INTERVAL = 0.15f;
constexpr float DEAL_SECONDS = 0.35f;

constexpr Point CHOSEN_RISE{0, 18};
/// From the end of what can be seen of the card.
constexpr Place MARK{.at = {-20, 127}};

bool holds(const PlacedCards& cards, const Card* card) {
    return std::ranges::count(cards | std::views::values, card) > 0;
}

} // namespace

bool CardStrip::init() {
    // A disabled card can be pressed, and so shown large, but letting go of it doesn't choose it.
    addTouchListener({.began = [this](const engine::Touch& touch) { return press(touch); },
                      .ended =
                          [this](const engine::Touch&) {
                              if (SpriteCard* card = endPress(); card && card->isEnabledCard())
                                  toggle(*card);
                          },
                      .cancelled = [this](const engine::Touch&) { endPress(); }});
    return true;
}

// The cards

float CardStrip::showCards(const PlacedCards& cards, Arrival arrival, const Card* absent) {
    // Goes over a copy, because `removeCard` erases from `slots`.
    for (const auto& [id, slot] : std::map(slots))
        if (!holds(cards, slot.card->getCard()))
            removeCard(slot.card->getCard());

    const HandGrid grid = getGrid(cards);
    float wait = DEAL_INTERVAL;
    for (const auto& [place, card] : cards) {
        if (card == absent)
            continue;
        const Point corner = scaled(grid.getCorner(place));
        const bool isNew = !slots.contains(card->getId());
        if (isNew)
            addSlot(card, place, corner);
        else
            moveSlot(slots[card->getId()], place, corner, arrival);
        SpriteCard& widget = *findCard(card);
        widget.setSeenWidth(grid.getSeenWidth(place));
        if (!isNew)
            continue;
        if (arrival == FADING_IN) {
            widget.toOpacity(0);
            widget.fadeIn(FADE_SECONDS);
        } else if (arrival == DEALT) {
            widget.setPositionX(scaled(DEALT_FROM_X));
            widget.runAction(engine::sequence(engine::delay(wait), engine::moveTo(DEAL_SECONDS, corner)));
            wait += DEAL_INTERVAL;
        }
    }
    refreshCardNames(*this);
    // Three dealt cards start after 0.15, 0.30 and 0.45 seconds, and the last lands at 0.80. The
    // result is 0.60 + 0.15 + 0.35 = 1.10, which leaves a short rest.
    return wait + DEAL_INTERVAL + DEAL_SECONDS;
}

void CardStrip::addSlot(Card* card, int place, Point corner) {
    SpriteCard* widget = createSmallCard(card);
    widget->setPosition(corner);
    addChild(widget, FIRST_CARD_Z + place);
    slots[card->getId()] = {.card = widget, .corner = corner};
}

void CardStrip::moveSlot(Slot& slot, int place, Point corner, Arrival arrival) {
    slot.card->setLocalZ(FIRST_CARD_Z + place);
    // `corner` is the resting place without the rise, so a chosen card whose place is unchanged
    // stays raised unless the arrival is `AT_ONCE`. After `takeBack` it is empty, which differs
    // from any point, and the card slides home.
    if (arrival == AT_ONCE || slot.corner != corner)
        slideTo(*slot.card, corner, arrival == AT_ONCE ? 0 : MOVE_SECONDS);
    slot.corner = corner;
}

SpriteCard* CardStrip::findCard(const Card* card) const {
    const auto found = slots.find(card->getId());
    return found == slots.end() ? nullptr : found->second.card;
}

void CardStrip::handOver(SpriteCard& card, Node& parent, int z) {
    removeSlot(card);
    card.setSeenWidth(SMALL_CARD.width);
    reparent(card, parent, z);
}

void CardStrip::removeSlot(const SpriteCard& card) {
    // The press ends first, else `pressed` would still point to a card that has left. The card
    // must have a slot here.
    if (pressed == &card)
        endPress();
    if (Node* mark = slots.extract(card.getId()).mapped().mark)
        mark->removeFromParent();
}

void CardStrip::takeBack(SpriteCard& card) {
    removeCard(card.getCard());
    reparent(card, *this, FIRST_CARD_Z);
    slots[card.getId()] = {.card = &card};
}

void CardStrip::removeCard(const Card* card) {
    if (SpriteCard* widget = findCard(card)) {
        removeSlot(*widget);
        widget->removeFromParent();
    }
}

void CardStrip::removeAllCards() {
    showCards({}, AT_ONCE);
}

// Choosing

void CardStrip::startChoosing(CardChoice offered) {
    stopChoosing();
    choice = std::move(offered);
    for (const auto& [id, slot] : slots)
        slot.card->setEnableCard(!choice->isOffered || choice->isOffered(*slot.card->getCard()));
    // Ids without a slot are skipped, since `slots[id]` would insert an empty one. The test of the
    // mark keeps a repeated id from being chosen twice.
    for (const int id : choice->preselected)
        if (slots.contains(id) && !slots[id].mark)
            select(slots[id], 0);
    if (!selected.empty() && choice->changed)
        choice->changed();
}

void CardStrip::lockSelection() {
    // Clears `pressed`, so lifting a finger that is still down can't reach `toggle`, which needs a
    // choice.
    endPress();
    choice.reset();
}

void CardStrip::stopChoosing() {
    lockSelection();
    for (auto& [id, slot] : slots)
        if (slot.mark)
            deselect(slot);
    // Drops the ids of chosen cards whose slots are gone, which the loop can't reach.
    selected.clear();
}

void CardStrip::select(Slot& slot, float seconds) {
    selected.push_back(slot.card->getId());
    slot.mark = addGroup(*this, {.z = MARK_Z});
    slot.mark->setPosition(slot.card->getPosition());
    // The sign keeps to the visible part of the card: with 60 units seen it stands at x = 60 - 20
    // = 40.
    addChoiceMark(*slot.mark, choice->mark, MARK.movedBy({slot.card->getSeenWidth(), 0}));
    for (Node* rising : {static_cast<Node*>(slot.card), slot.mark})
        slideTo(*rising, *slot.corner + scaled(CHOSEN_RISE), seconds);
}

void CardStrip::deselect(Slot& slot) {
    std::erase(selected, slot.card->getId());
    std::exchange(slot.mark, nullptr)->removeFromParent();
    slideTo(*slot.card, *slot.corner, MOVE_SECONDS);
}

bool CardStrip::press(const engine::Touch& touch) {
    if (!choice || pressed)
        return false;
    pressed = findCardAt(*this, touch.location);
    if (!pressed)
        return false;
    pressed->startHover();
    pressed->showCountdown([this] {
        const SpriteCard* card = endPress();
        screens.openCard(card->getCard(), CardOrigin::Preview, card->convertToWorldSpace({}), nullptr);
    });
    return true;
}

SpriteCard* CardStrip::endPress() {
    if (pressed) {
        pressed->stopHover();
        pressed->stopCountdown();
    }
    return std::exchange(pressed, nullptr);
}

void CardStrip::toggle(SpriteCard& card) {
    SoundManager::playClick();
    Slot& slot = slots[card.getId()];
    if (slot.mark)
        deselect(slot);
    else
        select(slot, MOVE_SECONDS);
    // Copied before the call, as the callback may lock or stop the choosing and so destroy the
    // original while it runs.
    if (const auto changed = choice->changed)
        changed();
}

} // namespace zelvane::civ
