// Which wonders the event "Ravages of Time" can make obsolete.
#pragma once

#include "game/component/Card.h"
#include "game/player/CivTechCard.h"

namespace zelvane::civ {

/// Wonders of later eras don't age.
inline constexpr int LAST_AGING_ERA = 1;

inline bool canAge(const CivTechCard& wonder) {
    return wonder.isWonderComplete() && wonder.getCard()->getEra() <= LAST_AGING_ERA;
}

} // namespace zelvane::civ
