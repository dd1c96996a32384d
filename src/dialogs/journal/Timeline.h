// What the journal shows, from the oldest to the newest, before anything is drawn.
#pragma once

#include "game/journal/JournalAction.h"

#include <optional>
#include <string>
#include <vector>

namespace zelvane::civ {

class Match;

/// One stretch of the timeline.
struct Station {
    static constexpr int NOBODY = -1;

    /// Null where an era begins. The action that still waits for answers is told like a recorded one.
    engine::RefPtr<JournalAction> move{};
    int era = 0;
    /// Whose move it is.
    int seat = NOBODY;
    /// Whose picture stands above it: the player who begins to move here, or who has yet to answer.
    int shownSeat = NOBODY;
    bool isWaiting = false;
    std::optional<int> year{};
    /// The actions that were spent, or left over at the end of a turn, as icons of the card font.
    std::string actions{};
};

/// The last round and the present one. Empty before the first move.
std::vector<Station> readTimeline(const Match& match);

/// An icon of the card fonts, so many times. Counts come from other devices too: one that no move can have
/// gives nothing.
std::string repeatIcon(char icon, int count);

} // namespace zelvane::civ
