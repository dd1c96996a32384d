// Fireworks and sound of a move that changed a place of the map.
#pragma once

#include "engine/Node.h"
#include "view/map/CityPlan.h"
#include "view/PlayerMoves.h"

namespace zelvane::civ {

/// Lets the icons of what the shown city has gained or lost burst above a place, with the amounts rising from
/// them, and plays the sound of the building. Does nothing when the change isn't one that the move can have
/// made. `middle` is that of the place, in design units of `sky`.
void celebrate(engine::Node& sky, engine::Point middle, const SiteContents& before, const SiteContents& after,
               MapEffect move);

} // namespace zelvane::civ
