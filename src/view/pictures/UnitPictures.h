// The signs of unit types: on unit cards, and as the army that a tactic asks for.
#pragma once

#include "game/component/Card.h"
#include "view/card/CardFace.h"

#include <string>
#include <vector>

namespace zelvane::civ {

enum class CardSize { Small, Large };

/// The picture file for a type of unit.
std::string getUnitPicture(int type, CardSize size);
/// One for each unit of the army that a tactic asks for.
std::vector<std::string> getArmyPictures(const Card& tactic, CardSize size);

/// Puts the units of a tactic on its picture: in pairs from the top, the odd one in the middle. `area`
/// reaches from the middle of the first to that of the last.
void addArmy(CardFace& face, const Card& tactic, CardSize size, engine::Rect area, float scale);
/// The same around the origin of a node, `step` design units apart.
void addArmy(engine::Node& parent, const Card& tactic, CardSize size, float step, float scale);

} // namespace zelvane::civ
