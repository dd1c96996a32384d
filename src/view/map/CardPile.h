// A pile of military cards, face down.
#pragma once

#include "engine/Label.h"
#include "engine/Sprite.h"

namespace zelvane::civ {

/// Shows how many cards it holds and an era. What changes bounces or fades.
class CardPile : public engine::Sprite {
public:
    /// The lower corner that carries the number.
    enum class Corner { Left, Right };

    /// An era outside those of the cards isn't shown.
    static CardPile* create(Corner corner, int count, int era);
    void show(int count, int era);

private:
    bool initWithCards(Corner corner, int count, int era);
    void addEraIcon();

    int count = 0;
    int era = 0;
    engine::Label* countLabel = nullptr;
    engine::Node* eraIcon = nullptr;
};

} // namespace zelvane::civ
