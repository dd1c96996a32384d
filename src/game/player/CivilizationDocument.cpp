// The saved form of a civilization. It may come from another device, so everything in it is checked.
#include "game/player/Civilization.h"

#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/player/Hand.h"

#include <algorithm>
#include <optional>

namespace zelvane::civ {

namespace {

// ---- Writing ----

template <class List>
void writeCards(JsonWriter& writer, const char* key, const List& cards) {
    // Works for plain pointers and counted references alike, since it needs just the arrow
    // operator. The elements must not be null.
    writer.Key(key);
    writer.StartArray();
    for (const auto& card : cards)
        card->Serialize(writer);
    writer.EndArray();
}

// The two overloads let the templates below treat wars and pacts alike. A war is saved as its id
// and seat.
void writeWithSeat(JsonWriter& writer, const Card& war, int seat) {
    writePlacedCard(writer, war.getId(), seat);
}

// A pact is a CivTechCard with a state of its own, so it writes itself together with the seat.
void writeWithSeat(JsonWriter& writer, const CivTechCard& pact, int seat) {
    pact.SerializeWithPos(writer, seat);
}

// The seat, which is the key of the map, goes into the element itself; the reader rebuilds the key
// from there.
template <class Map>
void writeCardsBySeat(JsonWriter& writer, const char* key, const Map& cards) {
    writer.Key(key);
    writer.StartArray();
    for (const auto& [seat, card] : cards)
        writeWithSeat(writer, *card, seat);
    writer.EndArray();
}

// The key is written even without a card. The reader accepts nothing but an object under it, so a
// string there is read as "no card".
void writeCard(JsonWriter& writer, const char* key, const Card* card) {
    writer.Key(key);
    if (card)
        card->Serialize(writer);
    else
        writer.String("");
}

template <class SeatAndCard>
void writeCardWithSeat(JsonWriter& writer, const char* key, const SeatAndCard& held) {
    const auto& [seat, card] = held;
    writer.Key(key);
    // A negative seat and a null card both mean that nothing is held, and either is enough to
    // write the string instead of an object.
    if (seat >= 0 && card)
        writeWithSeat(writer, *card, seat);
    else
        writer.String("");
}

void writeNumber(JsonWriter& writer, const char* key, int number) {
    writer.Key(key);
    writer.Int(number);
}

void writeFlag(JsonWriter& writer, const char* key, bool flag) {
    writer.Key(key);
    writer.Bool(flag);
}

// ---- Reading ----

/// The member, or null when it is missing or of another type, which stands for "none" where it is allowed.
const JsonValue* findOptional(const JsonValue& node, const char* key, bool (JsonValue::*hasType)() const) {
    // The type test is passed as a member function pointer, so one helper serves objects and
    // arrays. The returned pointer points into the node and is valid no longer than the node.
    const auto member = node.FindMember(key);
    return member != node.MemberEnd() && (member->value.*hasType)() ? &member->value : nullptr;
}

/// The card that the object names, null when this match has no such card or it is of another kind.
template <class Kind>
Kind* readCard(JsonObject& object) {
    // The dynamic cast is the check of the kind: a leader's id under "government" gives null here
    // instead of a wrongly typed pointer.
    return dynamic_cast<Kind*>(gameClient->getCardById(object.integer("id")));
}

template <class Kind>
bool readOptionalCard(const JsonValue& node, const char* key, Kind*& card) {
    // With no such member the card keeps the value it had and the reading still succeeds. An
    // unknown id also succeeds, but sets the card to null.
    const JsonValue* member = findOptional(node, key, &JsonValue::IsObject);
    if (!member)
        return true;
    JsonObject object(*member);
    card = readCard<Kind>(object);
    // Fails when the object itself is malformed, not when its card is unknown.
    return object.isValid();
}

/// Leaves out unknown cards, so that nobody meets a missing one later.
template <class Kind>
bool readCards(const JsonValue& node, const char* key, std::vector<Kind*>& cards) {
    // A missing list counts as an empty one. A malformed element fails the whole reading, while a
    // well-formed one with an unknown card is passed over.
    const JsonValue* array = findOptional(node, key, &JsonValue::IsArray);
    if (!array)
        return true;
    for (const JsonValue& element : array->GetArray()) {
        JsonObject object(element);
        Kind* card = readCard<Kind>(object);
        if (!object.isValid())
            return false;
        if (card)
            cards.push_back(card);
    }
    return true;
}

/// Every technology must be of one of the kinds that belong into this list.
bool readTechs(const JsonValue& node, const char* key, std::initializer_list<int> kinds,
               Civilization::TechList& techs) {
    // Stricter than readCards: the array is required, and one bad technology or one of a wrong
    // kind rejects the document. A wonder among the buildings, for instance, would otherwise be
    // counted by its workers.
    JsonObject object(node);
    for (const JsonValue& element : object.array(key).GetArray()) {
        auto tech = CivTechCard::create(element);
        if (!tech || std::find(kinds.begin(), kinds.end(), tech->getCard()->getKind()) == kinds.end())
            return false;
        techs.push_back(std::move(tech));
    }
    return object.isValid();
}

// Null stands both for an unreadable card and for one that is not a pact; the callers treat either
// as a failure.
engine::RefPtr<CivTechCard> readPact(const JsonValue& node) {
    auto pact = CivTechCard::create(node);
    return pact && pact->getCard()->getKind() == Card::KIND_PACT ? pact : nullptr;
}

} // namespace

// The keys must match those in readFigures, readCardsInPlay and readPactsAndWars. A renamed key
// makes saved documents unreadable or, where the member is optional, loses its content without an
// error.
void Civilization::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    writer.Key("stats");
    stats.Serialize(writer);
    writer.Key("civilHand");
    civilHand->Serialize(writer);
    writer.Key("militaryHand");
    militaryHand->Serialize(writer);

    // Written as a number because readFigures reads it back as an integer, unlike the two flags
    // below.
    writeNumber(writer, "mustDiscardCards", mustDiscardCards ? 1 : 0);
    writeNumber(writer, "startWarTurn", startWarTurn);
    writeNumber(writer, "resourcePool", resourcePool);
    writeNumber(writer, "freeWorkersCounter", freeWorkersCounter);
    writeNumber(writer, "unitsCounter", unitsCounter);
    writeNumber(writer, "leadersNr", leadersNr);
    writeNumber(writer, "lostColonies", lostColonies);
    writeNumber(writer, "governmentsNr", governmentsNr);
    writeNumber(writer, "lastGovernmentEra", lastGovernmentEra);
    writer.Key("pactsHad");
    writeNumbers(writer, pactsHad);
    writeFlag(writer, "leaderUsed", leaderUsed);
    writeFlag(writer, "pactUsed", pactUsed);

    writeCard(writer, "leader", leader);
    writeCard(writer, "tactic", tactic);
    writeCard(writer, "government", government);
    writeCardWithSeat(writer, "myWar", myWar);
    writeCardsBySeat(writer, "wars", wars);
    writeCardWithSeat(writer, "myPact", myPact);
    writeCardsBySeat(writer, "pacts", pacts);
    writeCards(writer, "events", events);
    writeCards(writer, "civic", civicTechs);
    writeCards(writer, "colonies", colonies);
    writeCards(writer, "military", militaryTechs);
    writeCards(writer, "buildings", buildingTechs);
    writeCards(writer, "wonders", wonders);
    writer.EndObject();
}

// Returns null unless the whole document can be read. Seats are not compared with the size of the
// match here; that takes a separate call to fitsSeats.
engine::RefPtr<Civilization> Civilization::create(const JsonValue& node) {
    auto civilization = engine::RefPtr<Civilization>::adopt(new Civilization());
    // The order of the tests matters: the readers search for members, which needs an object, and
    // they stop at the first failure. A partly filled civilization is dropped and never handed
    // out.
    const bool isReadable = node.IsObject() && civilization->readFigures(node) &&
                            civilization->readCardsInPlay(node) && civilization->readPactsAndWars(node);
    return isReadable ? civilization : nullptr;
}

// The figures go straight into the fields and are validated together at the end, so on failure the
// object is half filled and must be thrown away, as create does.
bool Civilization::readFigures(const JsonValue& node) {
    JsonObject object(node);
    governmentsNr = object.integer("governmentsNr");
    lastGovernmentEra = object.integer("lastGovernmentEra");
    leadersNr = object.integer("leadersNr");
    lostColonies = object.integer("lostColonies");
    mustDiscardCards = object.integer("mustDiscardCards") != 0;
    resourcePool = object.integer("resourcePool");
    leaderUsed = object.boolean("leaderUsed");
    pactUsed = object.boolean("pactUsed");
    freeWorkersCounter = object.integer("freeWorkersCounter");
    startWarTurn = object.integer("startWarTurn");
    unitsCounter = object.integer("unitsCounter");

    const std::optional<Stats> saved = Stats::create(object.array("stats"));
    if (!object.isValid() || !saved)
        return false;
    stats = *saved;
    return true;
}

// Fills the hands, the government and the lists. Both hands and the government are mandatory, the
// leader and the tactic are not.
bool Civilization::readCardsInPlay(const JsonValue& node) {
    JsonObject object(node);
    civilHand = Hand::create(object.array("civilHand"));
    militaryHand = Hand::create(object.array("militaryHand"));
    JsonObject governmentObject(object.object("government"));
    government = readCard<GovernmentCard>(governmentObject);
    // Other code, such as getCardsBonus, dereferences the government without asking, so a
    // civilization without one must not get past this point.
    if (!object.isValid() || !civilHand || !militaryHand || !government)
        return false;

    // The helper takes a reference to a plain pointer and derives the wanted kind from its type,
    // hence the detour over a local variable.
    LeaderCard* savedLeader = nullptr;
    const bool isReadable =
        readOptionalCard(node, "leader", savedLeader) && readOptionalCard(node, "tactic", tactic) &&
        readCards(node, "events", events) && readCards(node, "civic", civicTechs) &&
        readCards(node, "colonies", colonies) &&
        readTechs(node, "military", {Card::KIND_MILITARY}, militaryTechs) &&
        readTechs(node, "buildings", {Card::KIND_PRODUCTION, Card::KIND_URBAN}, buildingTechs) &&
        readTechs(node, "wonders", {Card::KIND_WONDER}, wonders);
    leader = savedLeader;
    return isReadable;
}

// All five members may be absent. Wars and pacts differ in strictness: an unknown war is left out,
// whereas an unknown pact rejects the document.
bool Civilization::readPactsAndWars(const JsonValue& node) {
    if (findOptional(node, "pactsHad", &JsonValue::IsArray)) {
        JsonObject object(node);
        pactsHad = object.numbers("pactsHad");
        if (!object.isValid())
            return false;
    }
    if (const JsonValue* saved = findOptional(node, "myWar", &JsonValue::IsObject)) {
        JsonObject object(*saved);
        const int enemy = object.integer("pos");
        // With an unknown card myWar stays as it was, and the seat that was read is ignored.
        if (WarCard* war = readCard<WarCard>(object))
            myWar = {enemy, war};
        if (!object.isValid())
            return false;
    }
    if (const JsonValue* saved = findOptional(node, "wars", &JsonValue::IsArray)) {
        for (const JsonValue& element : saved->GetArray()) {
            JsonObject object(element);
            const int aggressor = object.integer("pos");
            // There is one war per aggressor: a second entry with the same seat replaces the
            // first.
            if (WarCard* war = readCard<WarCard>(object))
                wars.insert_or_assign(aggressor, war);
            if (!object.isValid())
                return false;
        }
    }
    const JsonValue* saved = findOptional(node, "myPact", &JsonValue::IsObject);
    // An object without an id also counts as "no pact", so it is skipped and not rejected.
    if (saved && saved->HasMember("id")) {
        JsonObject object(*saved);
        // The seat is kept beside the pact, both taken from the same object. The test below covers
        // the two at once.
        myPact = {object.integer("pos"), readPact(*saved)};
        if (!object.isValid() || !myPact.second)
            return false;
    }
    if (const JsonValue* array = findOptional(node, "pacts", &JsonValue::IsArray)) {
        for (const JsonValue& element : array->GetArray()) {
            JsonObject object(element);
            const int partner = object.integer("pos");
            auto pact = readPact(element);
            // Null pacts are refused here, which is why fitsSeats can dereference the values of
            // this map without a test.
            if (!object.isValid() || !pact)
                return false;
            pacts.insert_or_assign(partner, std::move(pact));
        }
    }
    return true;
}

// Checks the seats that the reading had to take as they came. With 4 seats, 0 to 3 pass, while -1
// and 4 fail.
bool Civilization::fitsSeats(int seats) const {
    const auto exists = [seats](int seat) { return seat >= 0 && seat < seats; };
    const auto isBetweenSeats = [exists](const auto& held) { return exists(held.first); };
    // A pact names two seats, the one it is stored under and the other party noted on the card,
    // and both must exist.
    const auto isPactBetweenSeats = [exists](const auto& held) {
        return exists(held.first) && exists(held.second->getPactOtherCiv());
    };
    // The null tests on myWar and myPact come first because a civilization without them is valid,
    // and because the pact check would dereference the missing card.
    return std::ranges::all_of(pactsHad, exists) && std::ranges::all_of(wars, isBetweenSeats) &&
           std::ranges::all_of(pacts, isPactBetweenSeats) && (!myWar.second || isBetweenSeats(myWar)) &&
           (!myPact.second || isPactBetweenSeats(myPact));
}

} // namespace zelvane::civ
