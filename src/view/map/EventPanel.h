// The event piles, which cover the map during the political phase.
#pragma once

#include "engine/Node.h"

namespace zelvane::civ {

class CardPile;

/// On the left the future events, to which played cards go; on the right the present ones, which come up
/// next; in the corner the military deck.
class EventPanel : public engine::Node {
public:
    static EventPanel* create(bool fadesIn) { return engine::createNode<EventPanel>(fadesIn); }

    explicit EventPanel(bool fadesIn);
    bool init() override;

    /// Brings the piles up to date, unless they are showing a played event.
    void refresh();
    /// The future pile grows, then the present one shrinks. If that runs out, the future pile takes its place
    /// when the event is resolved.
    void showEventPlayed(float secondsUntilResolved);
    /// What an open hand would cover.
    void setLowerPartVisible(bool visible) { lowerPart->setVisible(visible); }

private:
    void addLowerPart();
    void showFuturePile();
    void showPresentPile(int cardsTaken);
    void swapPiles();

    engine::Node* lowerPart = nullptr;
    CardPile* futurePile = nullptr;
    CardPile* presentPile = nullptr;
    /// Null when no military cards are drawn.
    CardPile* deck = nullptr;
};

} // namespace zelvane::civ
