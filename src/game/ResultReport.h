// What the game services learn of a match that was played to its end.
#pragma once

#include "engine/Ref.h"

#include <vector>

namespace zelvane::civ {

class PendingAction;

/// Submits the score of an online winner and advances the achievements, for the people on this device. Every
/// call reports anew; a cancelled match reports nothing.
void reportResult(const std::vector<engine::RefPtr<PendingAction>>& finalEvents);

} // namespace zelvane::civ
