// A pile of cards, face down.
#pragma once

#include "engine/Label.h"
#include "engine/Sprite.h"

namespace zelvane::civ {

/// Shows how many cards it holds and an era. What changes bounces or fades.
class CardPile : public engine::Sprite {
public:
    /// The lower corner that carries the number.
    enum class Corner { Left, Right };

    /// Of military cards. An era outside those of the cards isn't shown.
    static CardPile* create(Corner corner, int count, int era);
    /// The deck that fills the card row, as it is now; null when the last one is used up.
    static CardPile* createCivilDeck();
    /// The deck from which military cards are drawn; null in the eras without one.
    static CardPile* createMilitaryDeck();

    void show(int count, int era);

private:
    struct Back;
    static const Back CIVIL, MILITARY;

    static CardPile* create(const Back& back, Corner corner, int count, int era);
    explicit CardPile(const Back& back) : back(back) {}
    bool initWithCards(Corner corner, int count, int era);
    void addEraIcon();

    const Back& back;
    int era = 0;
    engine::Label* countLabel = nullptr;
    engine::Node* eraIcon = nullptr;
};

} // namespace zelvane::civ
