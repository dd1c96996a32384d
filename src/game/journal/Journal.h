// The log of roughly the last round of a match.
#pragma once

#include "engine/Ref.h"
#include "game/journal/Entry.h"
#include "game/Json.h"

#include <map>
#include <string>
#include <vector>

namespace zelvane::civ {

/// Entries, oldest first. The rules engine appends one after every move and drops the old ones after every
/// production; the journal itself never changes an entry.
class Journal : public engine::Ref {
public:
    static constexpr int FIRST_YEAR = -4000;

    static engine::RefPtr<Journal> create();
    static engine::RefPtr<Journal> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const;

    const std::vector<engine::RefPtr<Entry>>& getEntries() const { return entries; }
    std::vector<engine::RefPtr<Entry>>& getEntriesRef() { return entries; }
    /// Keeps the last round: the current turn and as many turns before it as there are seats.
    void removeOldEntries();

    // The newest entry.
    Entry* getLastEntry() const;
    /// The year in which the match stands.
    int getLastYear() const;
    /// For a mission that begins later than a match. Isn't saved, as missions aren't.
    void beginIn(int year) { yearOfBeginning = year; }

    // Moves of a round.
    /// Whether the player has ended a turn since that one began.
    bool hasEndedTurnSince(const std::string& playerId, int turnNumber) const;
    std::vector<Entry*> getLastTurn(const std::string& playerId, int roundNumber) const;
    /// Leaves out what was lost at the end of an era.
    std::vector<Entry*> getEntriesByRound(int roundNumber) const;
    /// What was answered since the player on turn last had a turn: wars, aggressions, pacts, colonies,
    /// events, in this order.
    std::vector<PendingAction*> getPendingActionsFromLastRound() const;

    // Lost when an era began, as card ids; 0 or empty when there is nothing.
    int getPlayerAntiqueLeader(const std::string& playerId, int era) const;
    int getPlayerAntiqueWonder(const std::string& playerId, int era) const;
    std::vector<int> getPlayerAntiquePacts(const std::string& playerId, int era) const;
    std::vector<int> getPlayerAntiqueCivilCards(const std::string& playerId, int era) const;
    std::vector<int> getPlayerAntiqueMilitaryCards(const std::string& playerId, int era) const;

    // The same for all players, by player id.
    std::map<std::string, int> getAllPlayerAntiqueLeaders(int era) const;
    std::map<std::string, int> getAllPlayerAntiqueWonders(int era) const;
    /// The players who lost a leader, a wonder or pacts.
    std::vector<std::string> getAllPlayersForAntique(int era) const;
    std::map<std::string, std::vector<int>> getAllPlayerAntiquePacts(int era) const;
    std::map<std::string, std::vector<int>> getAllPlayerAntiqueMilitaryCards(int era) const;

private:
    using Entries = std::vector<engine::RefPtr<Entry>>;
    /// The first entry after the player's last turn.
    Entries::const_iterator findNewsFor(const std::string& playerId) const;
    const JournalAction* findLoss(AiActionType kind, const std::string& playerId, int era) const;

    Entries entries;
    int yearOfBeginning = FIRST_YEAR;
};

} // namespace zelvane::civ
