// A seat that the program plays itself.
#pragma once

#include "game/player/Player.h"

#include <map>
#include <vector>

namespace zelvane::civ {

/// A computer player: a seat with a level from 1 to 5 and a character. New ones are named after their level.
class AiPlayer : public Player {
public:
    static engine::RefPtr<AiPlayer> create(const std::string& id, int difficult, int character, int pos,
                                           const std::string& avatar);
    /// Reads a saved computer player; null when the object is refused.
    static engine::RefPtr<AiPlayer> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const override;

    using PactsHistory = std::map<int, std::vector<int>>;

    PROPERTY(int, difficult, Difficult, 1);
    PROPERTY(int, character, Character, 2);
    /// The seats to which this player has offered each pact, by card id; not saved.
    PROPERTY(PactsHistory, pactsHistory, PactsHistory, {});

private:
    AiPlayer(const std::string& id, int difficult, int character, int pos, const std::string& avatar);
};

} // namespace zelvane::civ
