// What the rule text of a card says.
#pragma once

#include "game/component/Card.h"
#include "game/component/CardConfig.h"

#include <string>

namespace zelvane::civ {

/// The card's text with its amounts, which can depend on the number of players, and with its icons. Empty if
/// the card has none.
std::string getRuleText(const Card& card, const CardConfig& config);

} // namespace zelvane::civ
