// A list of cards to choose from, laid out like a hand.
#pragma once

#include "view/hand/CardStrip.h"

#include <vector>

namespace zelvane::civ {

/// For cards that lie in no hand: colonies, wonders, technologies. It is always a chooser, and its owner
/// places it by its lower left corner and asks it for `getSelectedCardsIds`.
class CustomHandSprite : public CardStrip {
public:
    /// `width` is in design units.
    static CustomHandSprite* create(Screens& screens, float width, const std::vector<Card*>& cards,
                                    CardChoice choice);

    using CardStrip::CardStrip;
};

} // namespace zelvane::civ
