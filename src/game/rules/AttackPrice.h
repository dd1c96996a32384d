// What an aggression or a war costs.
#pragma once

namespace zelvane::civ {

class Card;
class Civilization;

/// Military actions. A leader or a wonder costs more the later its era is; where the target has none, the
/// price is `Stat::UNKNOWN_VALUE`.
int getAttackPrice(const Card& card, const Civilization& target);

} // namespace zelvane::civ
