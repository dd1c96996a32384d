/*
 * Holds one decision that is waiting for players, be it an aggression, a war, a pact, an event or
 * a colony, and stores it with the match. A table of statuses gives the kind of the action and the
 * status that follows each step. The seats still to choose wait in a queue, whose front is taken
 * off as choices end. Bids and results are kept by seat, and a missing entry reads as 0 or -1
 * instead of failing. `Serialize` and the reading `create` must name the same keys, so a new field
 * belongs in both.
 */
#include "game/world/PendingAction.h"

#include "game/component/Card.h"
#include "game/GameClient.h"

#include <algorithm>
#include <cstdlib>

namespace zelvane::civ {

namespace {

// Stored matches use these names for all pairs, and the results use the first one for the seat as
// well, so changing them would make such matches unreadable.
constexpr const char* KEY = "pos";
constexpr const char* VALUE = "id";

// Integer keys can't be names in a JSON object, so each entry becomes a small object: 2 with the
// value 5 is written as "pos" 2 and "id" 5.
void writePairs(JsonWriter& writer, const PendingAction::Numbers& numbers) {
    writer.StartArray();
    for (const auto& [key, value] : numbers) {
        writer.StartObject();
        writer.Key(KEY);
        writer.Int(key);
        writer.Key(VALUE);
        writer.Int(value);
        writer.EndObject();
    }
    writer.EndArray();
}

/// Refuses the object when the array isn't one of key and value pairs.
PendingAction::Numbers readPairs(JsonObject& object, const JsonValue& array) {
    PendingAction::Numbers numbers;
    for (const JsonValue& element : array.GetArray()) {
        JsonObject pair(element);
        const int key = pair.integer(KEY);
        const int value = pair.integer(VALUE);
        // The pair is an object of its own, so its failure has to be passed on to the enclosing
        // one, which is what the caller checks. The pairs read so far are still returned, but the
        // refusal makes them worthless.
        if (!pair.isValid()) {
            object.refuse();
            break;
        }
        // When a key occurs twice, the later value wins.
        numbers[key] = value;
    }
    return numbers;
}

} // namespace

// A status that a step doesn't move names itself in that column: an aggression that was only
// played stays so when seen, while an answered one goes on to looting. Closed statuses lead only
// to themselves, so a late step can't reopen an action. The rows are static, so the returned
// reference stays valid.
const PendingAction::StatusRow& PendingAction::getStatusRow(int status) {
    using enum Kind;
    // clang-format off
    static constexpr StatusRow rows[] = {
        // status             kind        once seen           once resolved        once closed
        {AGGRESSION_PLAYED,   AGGRESSION, AGGRESSION_PLAYED,  AGGRESSION_RESOLVED, AGGRESSION_CLOSED},
        {AGGRESSION_ANSWERED, AGGRESSION, AGGRESSION_LOOTING, AGGRESSION_RESOLVED, AGGRESSION_CLOSED},
        {AGGRESSION_LOOTING,  AGGRESSION, AGGRESSION_LOOTING, AGGRESSION_RESOLVED, AGGRESSION_CLOSED},
        {AGGRESSION_RESOLVED, AGGRESSION, AGGRESSION_CLOSED,  AGGRESSION_RESOLVED, AGGRESSION_CLOSED},
        {AGGRESSION_CLOSED,   AGGRESSION, AGGRESSION_CLOSED,  AGGRESSION_CLOSED,   AGGRESSION_CLOSED},
        {WAR_ATTACKED,        WAR,        WAR_ATTACKED,       WAR_RESOLVED,        WAR_CLOSED},
        {WAR_ANSWERED,        WAR,        WAR_LOOTING,        WAR_RESOLVED,        WAR_CLOSED},
        {WAR_LOOTING,         WAR,        WAR_LOOTING,        WAR_RESOLVED,        WAR_CLOSED},
        {WAR_RESOLVED,        WAR,        WAR_CLOSED,         WAR_RESOLVED,        WAR_CLOSED},
        {WAR_CLOSED,          WAR,        WAR_CLOSED,         WAR_CLOSED,          WAR_CLOSED},
        {PACT_OFFERED,        PACT,       PACT_OFFERED,       PACT_ANSWERED,       PACT_CLOSED},
        {PACT_ANSWERED,       PACT,       PACT_CLOSED,        PACT_ANSWERED,       PACT_CLOSED},
        {PACT_CLOSED,         PACT,       PACT_CLOSED,        PACT_CLOSED,         PACT_CLOSED},
        // An event has no outcome of its own to show: its owner closes it by ending the phase.
        {EVENT_CHOOSING,      EVENT,      EVENT_CHOOSING,     EVENT_CHOOSING,      EVENT_CLOSED},
        {EVENT_CLOSED,        EVENT,      EVENT_CLOSED,       EVENT_CLOSED,        EVENT_CLOSED},
        {COLONY_BIDDING,      COLONY,     COLONY_BIDDING,     COLONY_RESOLVED,     COLONY_CLOSED},
        {COLONY_SACRIFICE,    COLONY,     COLONY_SACRIFICE,   COLONY_RESOLVED,     COLONY_CLOSED},
        {COLONY_RESOLVED,     COLONY,     COLONY_CLOSED,      COLONY_RESOLVED,     COLONY_CLOSED},
        {COLONY_CLOSED,       COLONY,     COLONY_CLOSED,      COLONY_CLOSED,       COLONY_CLOSED},
    };
    // clang-format on
    static constexpr StatusRow unknown{STATUS_NONE, NONE, STATUS_NONE, STATUS_NONE, STATUS_NONE};
    // An unlisted status gets a row of kind `NONE` that leads nowhere, which spares callers a null
    // check. A new status needs a row above, or it is treated like that.
    const StatusRow* row = std::ranges::find(rows, status, &StatusRow::status);
    return row == std::end(rows) ? unknown : *row;
}

engine::RefPtr<PendingAction> PendingAction::create() {
    return engine::RefPtr<PendingAction>::adopt(new PendingAction);
}

// The receiver, the queue of seats and all numbers keep their defaults; they have to be set
// afterwards where the kind of action needs them.
engine::RefPtr<PendingAction> PendingAction::create(Card* card, int status, const std::string& owner) {
    auto action = create();
    action->card = card;
    action->status = status;
    action->owner = owner;
    return action;
}

// Reads all fields first and judges once at the end, so a half-filled action never gets out: the
// result is complete or null. Seats and the kind of the card are not compared here; `fitsSeats`
// and `hasFittingCard` answer for those.
engine::RefPtr<PendingAction> PendingAction::create(const JsonValue& node) {
    JsonObject object(node);
    auto action = create();
    action->aggressorAttack = object.integer("aggressorAttack");
    action->defenderAttack = object.integer("defenderAttack");
    action->aggressorSacrificed = object.integer("aggressorSacrificed");
    action->defenderSacrificed = object.integer("defenderSacrificed");
    action->defenderDefences = object.integer("defenderDefences");
    action->civA = object.boolean("civA");
    action->choice = object.boolean("choice");
    action->response = object.integer("reponse");
    action->status = object.integer("status");
    action->owner = object.text("owner");
    action->receiver = object.text("receiver");
    action->winnerId = object.text("winnerId");
    action->defences = object.numbers("defences");
    action->units = readPairs(object, object.array("units"));
    action->unitsDefender = readPairs(object, object.array("unitsDefender"));
    action->playersVector = object.numbers("playersVector");
    action->loot = readPairs(object, object.array("loot"));
    action->bids = readPairs(object, object.array("bids"));
    action->maxBids = readPairs(object, object.array("maxBids"));
    for (const JsonValue& element : object.array("result").GetArray()) {
        JsonObject entry(element);
        const int seat = entry.integer(KEY);
        // A refusal climbs two levels: a bad pair refuses the entry, and the entry then refuses
        // the whole action. Results added before that do no harm, since the action is dropped.
        for (const auto& [key, value] : readPairs(entry, entry.array("result")))
            action->addResult(seat, key, value);
        if (!entry.isValid())
            object.refuse();
    }
    // An action without a card is stored with an empty string here, so anything but an object
    // means no card. An object whose id is unknown refuses the action, as the card would otherwise
    // be lost unnoticed.
    if (object.has("card") && node["card"].IsObject()) {
        JsonObject card(node["card"]);
        action->card = gameClient->getCardById(card.integer("id"));
        if (!action->card)
            object.refuse();
    }
    return object.isValid() ? action : nullptr;
}

void PendingAction::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    writer.Key("aggressorAttack");
    writer.Int(aggressorAttack);
    writer.Key("defenderAttack");
    writer.Int(defenderAttack);
    writer.Key("aggressorSacrificed");
    writer.Int(aggressorSacrificed);
    writer.Key("defenderSacrificed");
    writer.Int(defenderSacrificed);
    writer.Key("defenderDefences");
    writer.Int(defenderDefences);
    writer.Key("civA");
    writer.Bool(civA);
    writer.Key("choice");
    writer.Bool(choice);
    writer.Key("reponse"); // spelled like this in all stored matches
    writer.Int(response);
    writer.Key("status");
    writer.Int(status);
    writer.Key("owner");
    writer.String(owner);
    writer.Key("receiver");
    writer.String(receiver);
    writer.Key("winnerId");
    writer.String(winnerId);
    writer.Key("defences");
    writeNumbers(writer, defences);
    writer.Key("units");
    writePairs(writer, units);
    writer.Key("unitsDefender");
    writePairs(writer, unitsDefender);
    writer.Key("playersVector");
    writeNumbers(writer, playersVector);
    writer.Key("loot");
    writePairs(writer, loot);
    writer.Key("bids");
    writePairs(writer, bids);
    writer.Key("maxBids");
    writePairs(writer, maxBids);
    writer.Key("result");
    writer.StartArray();
    for (const auto& [seat, numbers] : result) {
        writer.StartObject();
        writer.Key(KEY);
        writer.Int(seat);
        writer.Key("result");
        writePairs(writer, numbers);
        writer.EndObject();
    }
    writer.EndArray();
    writer.Key("card");
    if (card)
        card->Serialize(writer);
    else
        writer.String("");
    writer.EndObject();
}

// Checks the seats in the queue and those that serve as keys. In a match of 3 seats, 0 to 2 pass,
// while -1 and 3 fail; empty collections pass.
bool PendingAction::fitsSeats(int seats) const {
    const auto exists = [seats](int seat) { return seat >= 0 && seat < seats; };
    const auto keyExists = [&](const auto& entry) { return exists(entry.first); };
    return std::ranges::all_of(playersVector, exists) && std::ranges::all_of(bids, keyExists) &&
           std::ranges::all_of(maxBids, keyExists) && std::ranges::all_of(result, keyExists);
}

bool PendingAction::hasFittingCard() const {
    // The kinds are compared as numbers, so the card's kinds and those of the status table must
    // share their values. An action without a card doesn't fit.
    return card && card->getKind() == int(getKind());
}

int PendingAction::getFirstPlayerPos() const {
    // -1 says that nobody is left to choose.
    return playersVector.empty() ? -1 : playersVector.front();
}

// An empty queue is allowed, so callers such as `Confrontation::settle` needn't check for one.
void PendingAction::removeFirstPlayer() {
    if (!playersVector.empty())
        playersVector.erase(playersVector.begin());
}

// Takes the front seat off without comparing it with the given player, so call this only for the
// player whose turn it is to choose. When the owner chose, nobody else has to see the outcome and
// the action closes. After another player's choice it is resolved, which leaves the outcome for
// the owner to see. Resolving an event keeps its status.
void PendingAction::endChoice(const std::string& playerId) {
    removeFirstPlayer();
    // An event stays open until its owner ends the phase.
    if (playerId == owner && getKind() != Kind::EVENT)
        close();
    else
        resolve();
}

int PendingAction::getBid(int seat) const {
    const auto found = bids.find(seat);
    // No bid and a bid of 0 look the same, which `getWinningPos` relies on.
    return found == bids.end() ? 0 : found->second;
}

int PendingAction::getMaxBid(int seat) const {
    const auto found = maxBids.find(seat);
    return found == maxBids.end() ? 0 : found->second;
}

void PendingAction::addMaxBid(int seat, int bid) {
    const auto [entry, isNew] = maxBids.emplace(seat, bid);
    // `emplace` leaves an existing entry alone, so the higher value is kept by hand: 4 followed by
    // 3 stays 4, followed by 6 becomes 6.
    if (!isNew)
        entry->second = std::max(entry->second, bid);
}

// Despite its name, this reads the bids made and not `maxBids`, which the overload with a seat
// reads. Without a winner it is 0.
int PendingAction::getMaxBid() const {
    return getBid(getWinningPos());
}

int PendingAction::getWinningPos() const {
    int winner = -1;
    // The start value -1 has no bid and so counts as 0, which means that a bid must be above 0 to
    // win. On a tie the seat met first stays: with bids of 0, 3 and 3 visited in that order, the
    // second one wins.
    for (const auto& [seat, bid] : bids)
        if (bid > getBid(winner))
            winner = seat;
    return winner;
}

int PendingAction::getAttackPowerDifference() const {
    // The sign is dropped, so this tells by how much and not who won: 10 + 2 against 7 + 1 gives
    // 4, and so does the reverse.
    return std::abs(aggressorAttack + aggressorSacrificed - defenderAttack - defenderSacrificed);
}

// -1 stands for a missing seat as well as for a missing key. Where -1 could be a real value,
// `hasResult` tells the two apart.
int PendingAction::getResult(int seat, int key) const {
    const auto numbers = result.find(seat);
    if (numbers == result.end())
        return -1;
    const auto found = numbers->second.find(key);
    return found == numbers->second.end() ? -1 : found->second;
}

bool PendingAction::hasResult(int seat, int key) const {
    const auto numbers = result.find(seat);
    return numbers != result.end() && numbers->second.contains(key);
}

bool PendingAction::hasAnyResult(int seat) const {
    const auto numbers = result.find(seat);
    // A seat whose entry holds no numbers counts as having no result.
    return numbers != result.end() && !numbers->second.empty();
}

} // namespace zelvane::civ
