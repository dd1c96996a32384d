// The round icons that stand for the last events of a match.
#pragma once

#include "engine/Button.h"

#include <functional>

namespace zelvane::civ {

/// A ring, 85 design units across, with what the event rewards; a bare ring for any other card. It clicks
/// before `tapped` runs.
engine::Button* createImpactIcon(int cardId, std::function<void()> tapped);

} // namespace zelvane::civ
