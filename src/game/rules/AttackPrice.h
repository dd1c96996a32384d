// What an aggression or a war costs.
#pragma once

namespace zelvane::civ {

class Card;
class Civilization;
class PendingAction;

/// Military actions. A leader or a wonder costs more the later its era is; where the target has none, the
/// price is `Stat::UNKNOWN_VALUE`.
int getAttackPrice(const Card& card, const Civilization& target);
/// The same after the attack, which may have cost the target its leader or wonder.
int getPaidAttackPrice(const PendingAction& attack, const Civilization& target);

} // namespace zelvane::civ
