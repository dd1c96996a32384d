// The rule text of large cards: what it says in this match, and how it is set.
#pragma once

#include "game/component/Card.h"
#include "game/component/CardConfig.h"
#include "view/CardFace.h"

namespace zelvane::civ {

/// Writes the card's text, with its amounts, into the field "description".
void showRuleText(CardFace& face, const Card& card, const CardConfig& config);

} // namespace zelvane::civ
