// What two aggressions bring their winner, however little the loser has. The loot on record leaves it out.
#pragma once

namespace zelvane::civ {

inline constexpr int RESOURCES_FOR_SLAVE = 3;
inline constexpr int CULTURE_FOR_INTERVENTION = 7;

} // namespace zelvane::civ
