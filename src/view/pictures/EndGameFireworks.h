// The fountain of small pictures that celebrates a won match or mission.
#pragma once

#include "view/kit/Pieces.h"

#include <string>

namespace zelvane::civ::EndGameFireworks {

/// After the delay, so many copies of the picture shoot up from the place, fall back and fade. The delay is
/// an action of the parent: stopping its actions calls off what hasn't been fired yet.
void launch(engine::Node& parent, const std::string& picture, int particles, const Place& place,
            float delay = 0);

} // namespace zelvane::civ::EndGameFireworks
