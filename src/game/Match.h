// One match: its seats, its counters and the way it moves from phase to phase until it ends.
#pragma once

#include "engine/Property.h"
#include "engine/Ref.h"
#include "game/Json.h"
#include "game/Mission.h"

#include <string>
#include <vector>

namespace zelvane::civ {

class Journal;
class Player;
class World;

/// The root of a match's state. The rules engine changes what the seats own; the match itself hands on the
/// turn, ends eras, notices the end and writes itself to one text, from which undo, stored games and other
/// devices rebuild it.
class Match : public engine::Ref {
public:
    enum Phase { POLITICAL_PHASE = 1, MAIN_PHASE = 2 };
    enum Status { STATUS_NOBODY = 0, STATUS_RUNNING = 1, STATUS_ENDED = 2, STATUS_CANCELED = 4 };
    static constexpr int MIN_PLAYERS = 2;
    static constexpr int MAX_PLAYERS = 4;
    /// Of a free match.
    static constexpr int FIRST_ROUND_WITH_POLITICS = 2;

    // Creation; a new match then needs `initialize`, one read from a text is complete
    /// A free match between the seats stored in the settings, or the given `Mission`.
    static engine::RefPtr<Match> create(int missionId);
    /// The number of seats that a free match will have.
    static int getPlayersNrFromLocalStorage();
    /// Reads a saved text; null when it is refused.
    static engine::RefPtr<Match> create(const std::string& text);
    /// A new online match of these participants and whoever else has joined, with an empty seat for each one
    /// still looked for.
    static engine::RefPtr<Match> createOnline(const std::vector<std::string>& participants);
    /// Reads the text of an online match and seats the participants that it doesn't know yet; null when
    /// refused.
    static engine::RefPtr<Match> createOnline(const std::string& text,
                                              const std::vector<std::string>& participants);
    /// Names the computer players, puts the first seat on turn and gives everybody the first civil actions.
    void initialize();
    ~Match() override;

    // The saved text
    std::string saveToString() const;
    static std::vector<std::string> getPlayersFromJson(const std::string& text);
    static std::string getLoadedTurnOwner(const std::string& text);
    static int getLoadedActionNumber(const std::string& text);

    // Seats; a seat's number is its index in the list, and the list is the turn order
    const std::vector<engine::RefPtr<Player>>& getPlayers() const { return players; }
    Player* getPlayer(int seat) const;
    Player* getPlayer(const std::string& id) const;
    Player* getCurrentPlayer() const;
    int getPlayerPos(const std::string& id) const;
    int getCurrentPlayerPos() const;
    /// The seat of the participant who is signed in on this device, -1 for none.
    int getLoggedPlayerPos() const;
    /// Computer players always are.
    bool isPlayingOnThisDevice(const Player* player) const;
    bool isPersonOnThisDevice(const Player* player) const;
    /// All seats, and those whose player hasn't left.
    int getPlayersCount() const;
    int getRemainingPlayersCount() const;
    /// People at this device who haven't left.
    int getLocalPlayersCount() const;
    int getComputerPlayersCount() const;
    bool isOnline() const;
    bool isMission() const { return isMissionId(missionId); }
    bool isMission(Mission mission) const { return missionId == mission; }
    /// Nobody has a pact or a war any more with a player who has left.
    void endPactsAndWarsOfThoseWhoLeft();

    // Online seats that wait for a participant
    static engine::RefPtr<Player> createEmptyPlayer(int seat);
    /// Gives a participant who isn't in the match yet an empty seat, if there is one.
    void seatParticipant(const std::string& id);
    int getGapsNr() const;
    /// The seat for whoever joins next: the one on turn if it is empty, else the first empty one. Null for
    /// none.
    Player* getFirstEmptyPlayer() const;
    /// Gives a seat the identity of the player; the seat -1 stands for that of `getFirstEmptyPlayer`.
    void replacePlayer(const Player* player, int seat);
    std::string getPlayersIdsConnected() const;

    // Ranking of the civilizations by a stat, 1 being the best place
    int getCivilizationPlace(int seat, int statId) const;
    /// How many have more than this seat. Equals don't count, whoever moves sooner.
    int countAhead(int seat, int statId) const;
    std::vector<int> getCivilizationsByPlace(int place, int statId) const;
    /// The first seat at that place when ties go to whoever moves sooner, -1 for none.
    int getCivilizationPos(int place, int statId) const;

    // Turns and phases
    /// End the phase of the player on turn and save the match once; false when the rules don't allow it.
    bool takeMainPhase(const std::vector<int>& civilCardsToDiscard);
    bool takePoliticalPhase(const std::vector<int>& militaryCardsToDiscard);
    bool takeTurn();
    void changePlayer();
    void changePhase();
    /// The next seat after the given one that still plays, -1 when nobody does.
    int getNextPlayingPlayer(int seat) const;

    // Eras and the end
    void checkEraEnd();
    bool isNewEra() const;
    int getMaxSawEra() const;
    bool sawThisEra(int seat) const;
    bool isEnded() const;
    bool isCanceled() const;
    void endMatch();
    void cancelMatch();

    // Keeping the match after a phase
    void saveGame() const;
    void saveOnlineGame(const std::string& text, const Player* nextPlayer);

    // State
    World* getWorld() const { return world.get(); }
    Journal* getJournal() const { return journal.get(); }

    /// A `Status`, or whatever else the platform reports of an online match.
    PROPERTY(int, status, Status, STATUS_RUNNING);
    /// Only kept for the platform; no rule reads it.
    PROPERTY(int, turnStatus, TurnStatus, 0);
    PROPERTY(int, actionNumber, ActionNumber, 0);
    /// The number of main phases that have ended.
    PROPERTY(int, turnNumber, TurnNumber, 0);
    /// The number of rounds that are complete.
    PROPERTY(int, roundNumber, RoundNumber, 0);
    PROPERTY(int, phase, Phase, MAIN_PHASE);
    /// A `Mission`.
    PROPERTY(int, missionId, MissionId, NO_MISSION);
    PROPERTY(std::string, turnOwner, TurnOwner, {});
    /// Who saw the latest era first, and in which turn.
    PROPERTY(int, lastEra, LastEra, 0);
    PROPERTY(std::string, lastEraPlayer, LastEraPlayer, {});
    PROPERTY(int, lastEraTurnNumber, LastEraTurnNumber, 0);
    /// The era that each seat saw when the turn last came to it.
    PROPERTY(std::vector<int>, lastMoveEra, LastMoveEra, {});

private:
    Match();

    // Set-up (Match.cpp)
    void addStoredPlayers();
    void addMissionPlayers();
    void addOnlinePlayers(const std::vector<std::string>& participants);
    void createBoard();

    // The saved text (MatchDocument.cpp)
    bool read(const JsonValue& node);
    bool readPlayers(const JsonValue& array);
    bool hasOnlyKnownSeats() const;
    void recountCivilizations();

    // Turns and eras (MatchTurns.cpp, MatchEras.cpp)
    void endMainPhase(const std::vector<int>& civilCardsToDiscard);
    void endPoliticalPhase(const std::vector<int>& militaryCardsToDiscard);
    void answerForPlayersWhoLeft();
    void closePendingAction();
    void refreshCardRow();
    void passPoliticalPhaseOfNextPlayer();
    void saveAfterPhase(const Player* actingPlayer);
    void beginEra(int era);
    void removeAntiques(const Player& player, int era);

    // Ranking (Match.cpp)
    std::vector<int> getPlayingSeats() const;
    int getCivilizationValue(int seat, int statId) const;
    int getOrderedPlace(const std::vector<int>& seats, int seat, int statId) const;

    engine::RefPtr<Journal> journal;
    engine::RefPtr<World> world;
    std::vector<engine::RefPtr<Player>> players;
};

} // namespace zelvane::civ
