// What a card face or a rule has to know of the match to tell what a card gives.
#pragma once

#include "engine/Property.h"

namespace zelvane::civ {

/// Goes along with a card to whoever shows it, since a card itself knows nothing of the match.
class CardConfig {
public:
    CardConfig() = default;
    explicit CardConfig(int playersNumber, int stagesCompleted = 0)
        : playersNumber(playersNumber), stagesCompleted(stagesCompleted) {}

    PROPERTY(int, playersNumber, PlayersNumber, 0);
    /// Finished stages of a wonder, -1 when they are not to be shown.
    PROPERTY(int, stagesCompleted, StagesCompleted, 0);
};

} // namespace zelvane::civ
