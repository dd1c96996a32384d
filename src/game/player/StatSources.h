// What the figures of the civilizations consist of, source by source.
#pragma once

#include <optional>
#include <vector>

namespace zelvane::civ {

class Match;

/// A type of building, a card or the hunger of the people, with what it brings each seat. The shares of a
/// seat add up to its production of resources, food, culture or science, to its strength before the cap, or
/// to its navigation or happiness.
struct StatSource {
    /// In the order in which they are listed. Buildings include units.
    enum class Kind { Building, Wonder, Leader, Government, Civic, Colony, Pact, Consumption, Tactic };
    struct Share {
        int amount = 0;
        /// Of buildings only.
        int workers = 0;
        bool operator==(const Share&) const = default;
    };

    Kind kind;
    /// The type of the buildings, or the card id.
    int key;
    /// By seat. A seat without the card, or without workers there, has none; neither has the side of a pact
    /// that gets nothing.
    std::vector<std::optional<Share>> shares;
};

/// The sources of a `Stat` from resources to happiness, without those that bring nobody anything.
std::vector<StatSource> getStatSources(const Match& match, int statId);

} // namespace zelvane::civ
