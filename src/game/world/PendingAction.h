// A move that other players must answer before it is finished: an aggression, a war, a pact, an event or an
// auction.
#pragma once

#include "engine/Property.h"
#include "engine/Ref.h"
#include "game/component/CardConstants.h"
#include "game/Json.h"

#include <map>
#include <string>
#include <vector>

namespace zelvane::civ {

class Card;

/// The one open interaction between seats. The rules engine starts and advances it, the world keeps it, and
/// the journal takes it over once it is closed. Seats that must still act wait in a queue.
class PendingAction : public engine::Ref {
public:
    /// The kind of the card that started the action.
    enum class Kind {
        NONE,
        AGGRESSION = CardConstants::KIND_AGGRESSION,
        WAR = CardConstants::KIND_WAR,
        PACT = CardConstants::KIND_PACT,
        EVENT = CardConstants::KIND_EVENT,
        COLONY = CardConstants::KIND_COLONY,
    };

    /// What the action waits for.
    enum Status {
        STATUS_NONE = -1,

        AGGRESSION_PLAYED = 1,    ///< the defender must answer
        AGGRESSION_ANSWERED = 2,  ///< the winner, who chooses the loot, must see the outcome
        AGGRESSION_LOOTING = 4,   ///< the queued player chooses what is taken
        AGGRESSION_RESOLVED = 41, ///< the owner must see the outcome
        AGGRESSION_CLOSED = 42,

        WAR_ATTACKED = 5,  ///< the defender must answer
        WAR_ANSWERED = 6,  ///< the queued player must see the outcome
        WAR_LOOTING = 7,   ///< the queued player acts on the outcome
        WAR_RESOLVED = 73, ///< the owner must see the outcome
        WAR_CLOSED = 71,

        PACT_OFFERED = 8,  ///< the receiver must answer
        PACT_ANSWERED = 9, ///< the owner must see the answer
        PACT_CLOSED = 91,

        EVENT_CHOOSING = 12, ///< queued players still have choices to make
        EVENT_CLOSED = 11,

        COLONY_BIDDING = 13,
        COLONY_SACRIFICE = 14, ///< the winner must send units
        COLONY_RESOLVED = 15,  ///< the owner must see the outcome
        COLONY_CLOSED = 16,
    };

    /// One row of the status table: whose action a status belongs to and where it leads.
    struct StatusRow {
        int status;
        Kind kind;
        int whenSeen; ///< the status after the player concerned has seen the outcome; the same when nothing
                      ///< is shown
        int whenResolved; ///< the status that only leaves the outcome to be seen by the owner
        int whenClosed;   ///< the final status of this kind
    };
    /// The table's row of a status; an unknown status leads nowhere.
    static const StatusRow& getStatusRow(int status);

    /// The outcome of a confrontation or the answer to an offer.
    enum Response {
        RESPONSE_NONE = -1,
        PACT_ACCEPTED = 1,
        PACT_DECLINED = 2,
        AGGRESSION_WON = 3,
        AGGRESSION_DEFENDED = 4,
        AGGRESSION_CANCELED = 5,
        WAR_WON = 6,
        WAR_LOST = 7,
        WAR_CANCELED = 8,
        WAR_TIED = 9,
    };

    // Keys of the results that each player takes from an event or a war.
    static constexpr int RESULT_DEFAULT = 1;
    static constexpr int RESULT_PLAYER_POSITION = 2;
    static constexpr int RESULT_RESOURCE = 3;
    static constexpr int RESULT_FOOD = 4;
    static constexpr int RESULT_BUILDINGS = 5;
    static constexpr int RESULT_BUILDINGS_DESTROYED = 6;
    static constexpr int RESULT_POPULATION = 7;
    static constexpr int RESULT_CULTURE = 8;
    static constexpr int RESULT_ATTACK = 9;
    static constexpr int RESULT_HAPPY = 10;

    static engine::RefPtr<PendingAction> create();
    static engine::RefPtr<PendingAction> create(Card* card, int status, const std::string& owner);
    /// Reads a saved action; null when the object is refused.
    static engine::RefPtr<PendingAction> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const;
    /// Whether every seat that the action names is one of a match with that many seats.
    bool fitsSeats(int seats) const;
    /// Whether the card is one that can have led to the status. Nobody could answer anything else.
    bool hasFittingCard() const;

    // Status
    Kind getKind() const { return getStatusRow(status).kind; }
    bool isClosed() const { return status != STATUS_NONE && getStatusRow(status).whenClosed == status; }
    bool isWaitingForSacrifice() const { return status == COLONY_SACRIFICE; }
    /// The player on turn has seen the outcome.
    void markSeen() { status = getStatusRow(status).whenSeen; }
    /// Nobody needs to answer any more; the owner still sees the outcome.
    void resolve() { status = getStatusRow(status).whenResolved; }
    void close() { status = getStatusRow(status).whenClosed; }

    // The queue of seats that must still act
    int getFirstPlayerPos() const;
    bool hasPlayers() const { return !playersVector.empty(); }
    void addPlayerToVector(int seat) { playersVector.push_back(seat); }
    void removeFirstPlayer();
    /// The player, first in the queue, has chosen. The owner still has to see a choice that wasn't its own.
    void endChoice(const std::string& playerId);

    // Auction of a colony
    int getBid(int seat) const;
    void addBid(int seat, int bid) { bids[seat] = bid; }
    int getMaxBid(int seat) const;
    void addMaxBid(int seat, int bid);
    int getMaxBid() const;
    bool isBidding(int seat) const { return getBid(seat) > 0; }
    /// The seat with the highest bid, the lowest one on a tie, -1 when nobody bids.
    int getWinningPos() const;

    // Outcome
    /// Adds the loot unless there is already some of that kind.
    void setLoot(int key, int amount) { loot.emplace(key, amount); }
    void addToLoot(int key, int amount) { loot[key] += amount; }
    /// By how much the attacks differ, defence cards left out.
    int getAttackPowerDifference() const;
    int getResult(int seat, int key) const;
    bool hasResult(int seat, int key) const;
    bool hasAnyResult(int seat) const;
    void addResult(int seat, int key, int value) { result[seat][key] = value; }

    Card* getCard() const { return card; }
    void setCard(Card* card) { this->card = card; }
    void deleteAction() { card = nullptr; }

    using Numbers = std::map<int, int>;
    using Results = std::map<int, Numbers>;

    PROPERTY(int, status, Status, STATUS_NONE);
    PROPERTY(int, response, Response, RESPONSE_NONE);
    PROPERTY(std::string, owner, Owner, {});
    PROPERTY(std::string, receiver, Receiver, {});
    PROPERTY(std::string, winnerId, WinnerId, {});
    /// The one who offers a pact takes its side A.
    PROPERTY(bool, civA, CivA, false);
    PROPERTY(bool, choice, Choice, false);

    PROPERTY(int, aggressorAttack, AggressorAttack, 0);
    PROPERTY(int, aggressorSacrificed, AggressorSacrificed, 0);
    /// Sacrificed units by the instance id of their card.
    PROPERTY(Numbers, units, Units, {});
    PROPERTY(int, defenderAttack, DefenderAttack, 0);
    PROPERTY(int, defenderSacrificed, DefenderSacrificed, 0);
    PROPERTY(int, defenderDefences, DefenderDefences, 0);
    PROPERTY(Numbers, unitsDefender, UnitsDefender, {});
    /// Instance ids of the defence cards that the defender gave.
    PROPERTY(std::vector<int>, defences, Defences, {});

    /// What the winner takes: a stat or card id with the amount.
    PROPERTY(Numbers, loot, Loot, {});
    PROPERTY(Results, result, Result, {});
    PROPERTY(std::vector<int>, playersVector, PlayersVector, {});

private:
    PendingAction() = default;

    Numbers bids;
    Numbers maxBids;
    Card* card = nullptr;
};

} // namespace zelvane::civ
