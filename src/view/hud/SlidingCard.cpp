/*
 * Redraws a card's icon, either at once or in the middle of a slide out and back. `refresh`
 * compares card ids to decide whether to slide, and `redraw` asks for the card again when the icon
 * is out, so it shows what is in play by then.
 */
#include "view/hud/SlidingCard.h"

#include "game/component/Card.h"
#include "view/kit/Pieces.h"

#include <utility>

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr float SLIDE_TIME = 0.4f;

} // namespace

SlidingCard::SlidingCard(Point wayOut, float wait, Tapped tapped)
    : wayOut(wayOut), wait(wait), tapped(std::move(tapped)) {}

bool SlidingCard::init() {
    slide = addGroup(*this);
    return true;
}

void SlidingCard::refresh(Motion motion) {
    const Card* card = getCard();
    const int before = std::exchange(cardId, card ? card->getCardId() : 0);
    if (motion == Motion::AtOnce)
        return redraw();
    // A slide under way needs no second one: its `redraw` fetches the newest card.
    if (cardId == before || leaving)
        return;
    leaving = true;
    slide->stopAllActions();
    slide->runAction(sequence(delay(wait), moveTo(SLIDE_TIME, scaled(wayOut)), call([this] { redraw(); }),
                              moveTo(SLIDE_TIME, {})));
}

void SlidingCard::redraw() {
    const Card* card = getCard();
    cardId = card ? card->getCardId() : 0;
    leaving = false;
    slide->removeAllChildren();
    drawCard(*slide, card);
}

} // namespace zelvane::civ
