// The round icons of leader, government and pact.
#pragma once

#include "view/hud/SlidingCard.h"

namespace zelvane::civ {

/// A ring with the picture of the card. A missing leader leaves a ring that says so, a missing pact nothing.
class CardIcon : public SlidingCard {
public:
    enum class Kind { Leader, Government, Pact };

    CardIcon(Kind kind, Tapped tapped);

protected:
    Card* getCard() const override;
    void drawCard(engine::Node& slide, const Card* card) override;

private:
    Kind kind;
};

} // namespace zelvane::civ
