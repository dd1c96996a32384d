// The positions from which the missions start.
#pragma once

namespace zelvane::civ {

/// Turns the new match in `gameClient` into the position that fits the lessons of its mission. No rule is
/// asked and nothing is counted anew. A free match stays as it is.
void prepareMissionCivilization();

} // namespace zelvane::civ
