// The last act of a match: the events of the latest era that nobody has met yet take place, then the winners
// go on record.
#pragma once

#include "engine/Ref.h"

namespace zelvane::civ {

class PendingAction;

/// Brings an ended match to its final score.
class MatchEnd {
public:
    static int countEventsLeft();
    /// Lets one more event take place and returns what it did; null when none is left.
    static engine::RefPtr<PendingAction> resolveNextEvent();
    static void resolveAllEvents();
    /// Writes the civilizations with the most culture into the journal.
    static void recordWinners();
};

} // namespace zelvane::civ
