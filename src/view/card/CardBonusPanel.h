// The lasting bonuses of a card, along the lower edge of its face.
#pragma once

#include "game/component/Card.h"
#include "view/card/CardFace.h"

#include <string>

namespace zelvane::civ {

/// Numbers with icons; actions, faces, packages and citizens as rows of icons. `y`: their middle.
void addLargeBonusPanel(CardFace& face, const Card& card, float y = 112);
/// One sign for each bonus, without numbers. A card whose effect is no figure says that it is special.
void addSmallBonusPanel(CardFace& face, const Card& card);

/// A figure with its icon, "3#"; "? #" if it depends on the state of the match.
std::string getFigureWithIcon(int value, int stat);
/// What a new colony gives at once, as "+3$"; new workers as a row of icons.
std::string getOneTimeBonus(const Card& colony);

} // namespace zelvane::civ
