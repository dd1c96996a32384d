// The one text of a match, which stored games, undo and the devices of other participants are made of.
#include "game/ai/AiPlayer.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/Participants.h"
#include "game/Plausibility.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

// The keys written here are the ones `read` asks for, so a field added or renamed in one place
// must change in the other. The counted figures of the civilizations are left out;
// `recountCivilizations` works them out again after loading.
std::string Match::saveToString() const {
    rapidjson::StringBuffer buffer;
    JsonWriter writer(buffer);
    writer.StartObject();
    writer.Key("journal");
    journal->Serialize(writer);
    writer.Key("roundNumber");
    writer.Int(roundNumber);
    writer.Key("actionNumber");
    writer.Int(actionNumber);
    writer.Key("phase");
    writer.Int(phase);
    writer.Key("turnNumber");
    writer.Int(turnNumber);
    writer.Key("lastEra");
    writer.Int(lastEra);
    writer.Key("status");
    writer.Int(status);
    writer.Key("turnStatus");
    writer.Int(turnStatus);
    writer.Key("lastEraTurnNumber");
    writer.Int(lastEraTurnNumber);
    writer.Key("missionId");
    writer.Int(missionId);
    writer.Key("lastEraPlayer");
    writer.String(lastEraPlayer);
    writer.Key("turnOwner");
    writer.String(turnOwner);
    writer.Key("world");
    world->Serialize(writer);
    writer.Key("players");
    writer.StartArray();
    for (const auto& player : players)
        player->Serialize(writer);
    writer.EndArray();
    writer.Key("lastMoveEra");
    writeNumbers(writer, lastMoveEra);
    writer.EndObject();
    // The size is passed along, so the string takes the buffer's length as it is and doesn't
    // search for a terminating zero.
    return {buffer.GetString(), buffer.GetSize()};
}

// Builds the match in three steps whose order matters: `read` fills and checks it, the recount
// then needs the complete list of seats, and only an online match has its participants described
// at the end. A match that fails in `read` is dropped with its half-filled state.
engine::RefPtr<Match> Match::create(const std::string& text) {
    const JsonDocument document = parseJson(text);
    if (document.HasParseError())
        return nullptr;
    auto match = engine::RefPtr<Match>::adopt(new Match);
    if (!match->read(document))
        return nullptr;
    match->recountCivilizations();
    if (match->isOnline())
        Participants().describeIn(*match);
    return match;
}

// Collects the fields first and asks `isValid` once for all of them, so the early assignments may
// hold values of a text that is refused in the end. On false the object must not be used.
bool Match::read(const JsonValue& node) {
    JsonObject object(node);
    lastEraPlayer = object.text("lastEraPlayer");
    lastEra = object.integer("lastEra");
    lastEraTurnNumber = object.integer("lastEraTurnNumber", 0, JsonObject::HIGHEST_NUMBER);
    actionNumber = object.integer("actionNumber", 0, JsonObject::HIGHEST_NUMBER);
    roundNumber = object.integer("roundNumber", 0, JsonObject::HIGHEST_NUMBER);
    phase = object.integer("phase", POLITICAL_PHASE, MAIN_PHASE);
    turnNumber = object.integer("turnNumber", 0, JsonObject::HIGHEST_NUMBER);
    // Read without a range, unlike the phase and the counters, because an online match can carry
    // status values of the platform that `Status` doesn't list.
    status = object.integer("status");
    turnStatus = object.integer("turnStatus");
    missionId = object.integer("missionId");
    turnOwner = object.text("turnOwner");
    journal = Journal::create(object.array("journal"));
    const JsonValue& playersNode = object.array("players");
    lastMoveEra = object.numbers("lastMoveEra");
    const JsonValue& worldNode = object.object("world");
    // The order of the tests counts: `players` is empty until `readPlayers` has run, so the sizes
    // can be compared only after it. With three seats `lastMoveEra` needs exactly three entries,
    // since `checkEraEnd` uses the seat as its index.
    if (!object.isValid() || !journal || !readPlayers(playersNode) || lastMoveEra.size() != players.size())
        return false;
    world = World::create(getPlayersCount(), worldNode);
    // `hasOnlyKnownSeats` uses the world without testing it for null, so the test for `world` has
    // to stay in front.
    return world && hasOnlyKnownSeats() && isPlausible(*this);
}

bool Match::readPlayers(const JsonValue& array) {
    if (array.Size() < unsigned(MIN_PLAYERS) || array.Size() > unsigned(MAX_PLAYERS))
        return false;
    for (const JsonValue& node : array.GetArray()) {
        JsonObject object(node);
        engine::RefPtr<Player> player;
        // The stored type decides which class is built, so that a computer player comes back as an
        // `AiPlayer`.
        if (object.integer("type") == Player::COMPUTER)
            player = AiPlayer::create(node);
        else
            player = Player::create(node);
        if (!player)
            return false;
        // The size before the insertion is the index that the player is about to get: 0 for the
        // first, 1 for the second. Seat number and place in the list thus agree.
        player->setPos(int(players.size()));
        players.push_back(player);
    }
    return true;
}

/// Seats are used as places in the list of players without another look.
bool Match::hasOnlyKnownSeats() const {
    const int seats = getPlayersCount();
    // Here -1 means that no seat is meant. With three seats, -1 to 2 pass and 3 is refused.
    const auto existsOrNone = [seats](int seat) { return seat >= -1 && seat < seats; };
    // Aggressions, wars and pacts need an owner and a receiver who both sit in this match; an
    // action of another kind passes here without a look at its sides.
    const auto hasBothSides = [this](const PendingAction& action) {
        using enum PendingAction::Kind;
        const bool isBetweenTwo =
            action.getKind() == AGGRESSION || action.getKind() == WAR || action.getKind() == PACT;
        return !isBetweenTwo || (getPlayer(action.getOwner()) && getPlayer(action.getReceiver()));
    };

    // The code that ends phases calls methods on the player on turn directly, so a text whose turn
    // belongs to nobody here is refused.
    if (!getCurrentPlayer())
        return false;
    // The owner has to exist for every kind of action. A receiver may be missing where the kind
    // doesn't need one, but if one is named it must be a player of this match.
    if (const PendingAction* action = world->getPendingAction())
        if (!getPlayer(action->getOwner()) || !hasBothSides(*action) ||
            (!action->getReceiver().empty() && !getPlayer(action->getReceiver())))
            return false;

    if (!std::ranges::all_of(
            players, [seats](const auto& player) { return player->getCivilization()->fitsSeats(seats); }))
        return false;

    // Old entries are checked as strictly as the present state, as they hold seat numbers too. An
    // entry that answered no pending action needs only valid seat numbers, and an empty journal
    // passes.
    return std::ranges::all_of(journal->getEntries(), [&](const auto& entry) {
        const JournalAction* action = entry->getAction();
        const PendingAction* answered = action->getPendingAction();
        return existsOrNone(action->getAttackerPos()) && existsOrNone(action->getDefenderPos()) &&
               existsOrNone(action->getWinner1Pos()) && existsOrNone(action->getWinner2Pos()) &&
               existsOrNone(action->getWinner3Pos()) && existsOrNone(action->getWinner4Pos()) &&
               existsOrNone(action->getGiveUpPos()) &&
               (!answered || (answered->fitsSeats(seats) && hasBothSides(*answered)));
    });
}

/// The counted figures are not saved. Some of them depend on the other civilizations, which are found through
/// the match in progress: for a moment that has to be this one.
void Match::recountCivilizations() {
    // This reference keeps the other match alive while it is replaced in the client. Nothing may
    // return between the two calls of `setMatch`, or the client would be left with the match that
    // is being loaded.
    const engine::RefPtr<Match> matchInProgress = gameClient->getMatch();
    gameClient->setMatch(this);
    for (const auto& player : players)
        player->getCivilization()->recountStats();
    gameClient->setMatch(matchInProgress);
}

// Reads the ids in seat order without building a match. One unreadable player empties the whole
// result, so a caller never gets a list with shifted seats.
std::vector<std::string> Match::getPlayersFromJson(const std::string& text) {
    std::vector<std::string> ids;
    const JsonDocument document = parseJson(text);
    for (const JsonValue& node : JsonObject(document).array("players").GetArray()) {
        JsonObject player(node);
        ids.push_back(player.text("id"));
        if (!player.isValid())
            return {};
    }
    return ids;
}

std::string Match::getLoadedTurnOwner(const std::string& text) {
    const JsonDocument document = parseJson(text);
    return JsonObject(document).text("turnOwner");
}

int Match::getLoadedActionNumber(const std::string& text) {
    const JsonDocument document = parseJson(text);
    JsonObject object(document);
    const int number = object.integer("actionNumber");
    // A match counts its actions from 0 upwards, so -1 stands apart from the number of a real
    // match.
    return object.isValid() ? number : -1;
}

} // namespace zelvane::civ
