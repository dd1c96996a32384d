// The base of the icons in the upper right corner, which stand for a card in play.
#pragma once

#include "view/hud/HudSection.h"

#include <functional>

namespace zelvane::civ {

class Card;

/// When another card comes into play, or another city is shown, the icon slides off the screen and comes back
/// with that card.
class SlidingCard : public HudSection {
public:
    /// Gets null while there is no such card.
    using Tapped = std::function<void(Card* card)>;

    bool init() override;
    void refresh(Motion motion) override;

protected:
    /// `wayOut` leads off the screen, in design units; the icon lingers for `wait` seconds before it goes.
    SlidingCard(engine::Point wayOut, float wait, Tapped tapped);

    /// Of the shown civilization; null without one.
    virtual Card* getCard() const = 0;
    /// Fills the empty slide. The card may be null.
    virtual void drawCard(engine::Node& slide, const Card* card) = 0;

    void reportTap() const { tapped(getCard()); }
    /// The icon that is seen is about to be exchanged.
    bool isLeaving() const { return leaving; }

private:
    void redraw();

    engine::Point wayOut;
    float wait;
    Tapped tapped;
    engine::Node* slide = nullptr;
    /// 0 for no card.
    int cardId = 0;
    bool leaving = false;
};

} // namespace zelvane::civ
