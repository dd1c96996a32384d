// Event cards, some of which read differently with the number of players.
#pragma once

#include "game/component/Card.h"
#include "game/component/CardConfig.h"

#include <span>
#include <string>

namespace zelvane::civ {

/// Knows how it reads; what the event does is up to the rules.
class EventCard : public Card {
public:
    using Card::Card;

    /// What the impacts of science and strength give, from the first place to the last one.
    static std::span<const int> getCultureByPlace(const CardConfig& config);
    /// The same as a text: "14/7/0".
    std::string getPlayersNumberDependentString(const CardConfig& config) const;
    /// The description of the events that strike by rank, which have another one for two players.
    std::string getPlayersNumberDependentString2(const CardConfig& config, int cardId) const;
};

} // namespace zelvane::civ
