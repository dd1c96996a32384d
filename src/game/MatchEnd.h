// The last act of a match: the events of the latest era that nobody has met yet take place, then the winners
// go on record.
#pragma once

#include "engine/Ref.h"

#include <optional>
#include <vector>

namespace zelvane::civ {

class PendingAction;

/// Brings an ended match to its final score.
class MatchEnd {
public:
    static int countEventsLeft();
    /// Lets one more event take place and returns what it did; null when none is left.
    static engine::RefPtr<PendingAction> resolveNextEvent();
    static void resolveAllEvents();
    /// What one of these events gave a seat, or cost it if it is below 0. Empty when the seat took no part.
    static std::optional<int> getCultureGained(const PendingAction& event, int seat);

    /// The seats that still play and have the most culture.
    static std::vector<int> getLeaders();
    /// Writes them into the journal.
    static void recordWinners();
};

} // namespace zelvane::civ
