// Amounts that stand in the rule text of a card, for the recounts and for those who explain them.
#pragma once

namespace zelvane::civ {

inline constexpr int OBSOLETE_WONDER_CULTURE = 2;
inline constexpr int LINER_FOOD_DISCOUNT = 5;
inline constexpr int MILITARY_PACT_ATTACK = 4;
/// For the side that is promised protection.
inline constexpr int PROTECTION_ATTACK = 5;

} // namespace zelvane::civ
