// A seat that the program plays itself.
#pragma once

#include "game/player/Player.h"

#include <map>
#include <string>
#include <vector>

namespace zelvane::civ {

class PendingAction;

/// A computer player: a seat with a level from 1 to 5 and a character. New ones are named after their level.
/// The planner (`AiBrain`) chooses its moves; what other players start, it answers itself.
class AiPlayer : public Player {
public:
    static engine::RefPtr<AiPlayer> create(const std::string& id, int difficult, int character, int pos,
                                           const std::string& avatar);
    /// Reads a saved computer player; null when the object is refused.
    static engine::RefPtr<AiPlayer> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const override;

    /// Does what this player, who is on turn, has to do in the present phase: answers the action that waits
    /// for it, or plays the phase. Then ends the phase exactly once, as the very last thing, because the next
    /// player may move before this returns.
    void doMove();

    /// What this player bids now for a colony, 0 for nothing (AiPlayerColonies.cpp).
    int getMyMaxBid(const PendingAction* auction) const;

    using PactsHistory = std::map<int, std::vector<int>>;

    PROPERTY(int, difficult, Difficult, 1);
    PROPERTY(int, character, Character, 2);
    /// The seats to which this player has offered each pact, by card id; not saved.
    PROPERTY(PactsHistory, pactsHistory, PactsHistory, {});

private:
    AiPlayer(const std::string& id, int difficult, int character, int pos, const std::string& avatar);

    /// When the phase may end after an answer.
    enum class HandOver { AT_ONCE, AFTER_REFRESH };

    void doCivilPhase();
    /// Answers the waiting action, or plays the political phase (AiPlayerAnswers.cpp). None of the answers
    /// ends the phase.
    HandOver doPoliticalPhase();

    // ---- Answers to the action that waits for this player; the rest is up to the one who moves next ----

    HandOver answer(PendingAction& action);
    void giveUpAnswering(PendingAction& action) const;
    void answerWar(PendingAction& war);                   // AiPlayerWars.cpp
    void answerPact(PendingAction& pact);                 // AiPlayerPacts.cpp
    void answerColony(PendingAction& auction);            // AiPlayerColonies.cpp
    HandOver answerAggression(PendingAction& aggression); // AiPlayerAggressions.cpp
    void answerEvent(PendingAction& event);               // AiPlayerEvents.cpp
};

} // namespace zelvane::civ
