// The tactic in the top band.
#pragma once

#include "view/hud/SlidingCard.h"

namespace engine {
class Label;
}

namespace zelvane::civ {

/// Shows the units that make up one army, and on a badge how many armies there are.
class TacticBar : public SlidingCard {
public:
    explicit TacticBar(Tapped tapped);
    void refresh(Motion motion) override;

protected:
    Card* getCard() const override;
    void drawCard(engine::Node& slide, const Card* card) override;

private:
    void writeArmies();

    int armies = 0;
    engine::Node* badge = nullptr;
    engine::Label* count = nullptr;
};

} // namespace zelvane::civ
