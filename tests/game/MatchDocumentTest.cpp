/*
 * Checks that a match survives being written as JSON and read back, and that a text which can't be
 * a match is refused. The fixture plays three seats into a late state, adds a waiting action and
 * keeps the saved text. The tests then damage copies of that text at one place or at random and
 * hand them to Match::create, which answers with a match or with null. Some faults are repaired
 * instead of refused, so an accepted text need not be saved again unchanged.
 */
#include "game/GrowingMatch.h"
#include "game/MatchInvariants.h"

#include "game/journal/Journal.h"
#include "game/world/PendingAction.h"

#include <gmock/gmock.h>
#include <rapidjson/pointer.h>

#include <cstdlib>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Takes any node, not just a whole document, so that a part such as the waiting action can be cut
// out and altered by itself.
std::string write(const JsonValue& node) {
    rapidjson::StringBuffer buffer;
    JsonWriter writer(buffer);
    node.Accept(writer);
    return {buffer.GetString(), buffer.GetSize()};
}

/// The text with the value at one place, as "/players/0/id", replaced by another one, or removed when there
/// is none.
std::string change(const std::string& text, const char* place, const char* value) {
    JsonDocument document = parseJson(text);
    const rapidjson::Pointer pointer(place);
    // A place that is missing from the text counts as a failure, so that a misspelt path can't
    // pass for a refused change.
    EXPECT_NE(pointer.Get(document), nullptr) << place;
    if (value) {
        JsonDocument replacement;
        replacement.Parse(value);
        EXPECT_FALSE(replacement.HasParseError()) << value;
        // The copy is made with the allocator of the document, because the replacement and its
        // memory are gone at the end of this block.
        pointer.Get(document)->CopyFrom(replacement, document.GetAllocator());
    } else {
        pointer.Erase(document);
    }
    return write(document);
}

/// Three seats with a waiting action, far enough into the match for wars and pacts.
class MatchDocument : public testing::Test {
protected:
    MatchDocument() {
        // Rounds are played before the action is added, so that the action is still waiting when
        // the text is saved.
        match.playRounds(6);
        auto action =
            PendingAction::create(match.card(Card::ID_RAID), PendingAction::AGGRESSION_PLAYED, "lp_0");
        action->setReceiver("lp_1");
        action->addPlayerToVector(1);
        action->addBid(1, 2);
        action->addResult(2, PendingAction::RESULT_FOOD, 1);
        match.world()->addPendingAction(action);
        // Letters outside ASCII, one of them four bytes long in UTF-8, show whether names come
        // back unharmed.
        match.player(1)->setName("Żaba 😀");
        // Saved last, so that the text holds the action and the name set above. Tests that change
        // the match afterwards have to save it again.
        text = match->saveToString();
    }

    GrowingMatch match{3};
    std::string text;
};

TEST_F(MatchDocument, ReadMatchIsCompleteAndTheSame) {
    const auto copy = Match::create(text);
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->saveToString(), text);
    EXPECT_EQ(copy->getPlayer(1)->getName(), "Żaba 😀");
    for (int seat = 0; seat < 3; ++seat)
        EXPECT_EQ(copy->getPlayer(seat)->getCivilization()->getStatsCounted().getAttack(),
                  match.civilization(seat)->getStatsCounted().getAttack())
            << "the counted figures are there at once";
    // Reading a text only builds a match. It doesn't become the current one of the client until
    // setMatch is called.
    EXPECT_NE(copy.get(), gameClient->getMatch());
}

TEST_F(MatchDocument, RefusesWhatCanNotBeAMatch) {
    const std::string raid = std::to_string(match.card(Card::ID_RAID)->getId());
    const std::string wonder = std::to_string(match.card(Card::ID_TAJ_MAHAL)->getId());
    // The raw string leaves the object open and the id closes it: "12" gives [{"pos": 0, "fresh":
    // false, "id": 12}].
    const auto listOf = [](const std::string& id) {
        return R"([{"pos": 0, "fresh": false, "id": )" + id + "}]";
    };
    // These strings have to outlive the table below, whose rows keep only the pointers from
    // c_str().
    const std::string onlyRaid = listOf(raid), onlyWonder = listOf(wonder), wonderId = "[" + wonder + "]";
    const JsonDocument sound = parseJson(text);
    // Two changes nested in each other: the inner one replaces the action, the outer one the card,
    // and the result is put into the journal as a whole by one row of the table.
    const std::string farmAsLeader =
        change(change(write(sound["journal"][0]["action"]), "/action", "34"), "/cardId", "1");
    const std::string fightWithoutCard = change(write(sound["world"]["pendingAction"]), "/card", "\"\"");

    struct Change {
        const char* place;
        const char* value;
    };
    // Each row is applied by itself to the sound text, so a refusal is due to that one change. A
    // null value removes the place.
    const Change changes[] = {
        {"/players/2", nullptr}, // no longer one era for each seat
        {"/players/0", "7"},
        {"/players/0/civ", nullptr},
        {"/players/0/civ/government", nullptr},
        {"/lastMoveEra", "[0, 0, 0, 0]"},
        {"/lastMoveEra/0", "\"1\""},
        {"/turnOwner", "\"somebody\""},
        {"/turnOwner", "1"},
        {"/phase", "3"},
        {"/phase", "0"},
        {"/roundNumber", "1e300"},
        {"/roundNumber", "2147483647"},
        {"/journal", "{}"},
        {"/journal/0/action/winner1Pos", "3"},
        {"/world/track", "[]"},
        {"/world/civilDecks/3", nullptr},
        {"/world/civilDecks/0/id", "12"},
        {"/world/militaryDecks/1/id", "1"},
        {"/world/presentEvents", "[{\"id\": 5}]"},
        {"/world/pendingAction/playersVector", "[1, 3]"},
        {"/world/pendingAction/playersVector", "[-1]"},
        {"/world/pendingAction/bids/0/pos", "17"},
        {"/world/pendingAction/result/0/pos", "-1"},
        {"/world/pendingAction/owner", "\"somebody\""},
        {"/world/pendingAction/receiver", "\"\""},
        {"/world/pendingAction/card/id", "99999"},
        {"/world/pendingAction/card", "\"\""},
        {"/world/pendingAction/status", "5"}, // a war for an aggression card
        {"/world/pendingAction/status", "3"},
        // Well formed, but nothing that could have been played
        {"/players/0/civ/stats/0", R"({"id": 10, "value": 101})"},  // free workers
        {"/players/0/civ/stats/0", R"({"id": 14, "value": -101})"}, // tokens
        {"/players/0/civ/stats/0", R"({"id": 13, "value": 1000})"}, // civil actions
        {"/players/0/civ/civilHand", onlyRaid.c_str()},
        {"/players/0/civ/militaryHand", onlyWonder.c_str()},
        {"/players/0/civ/events", onlyWonder.c_str()},
        {"/players/0/civ/military", "[]"},
        {"/players/0/civ/buildings", "[]"},
        {"/players/2/id", "\"lp_1\""},
        {"/players/2/type", "11"},
        {"/phase", "2"},                   // with the waiting action
        {"/journal/0/action/action", "0"}, // takes no card
        {"/journal/0/action", farmAsLeader.c_str()},
        {"/journal/0/action/pendingAction", fightWithoutCard.c_str()},
        {"/journal/0/action/antiquePacts", "[1]"},
        {"/world/track/0/id", raid.c_str()},
        {"/world/civilDecks/3/cards/0/id", raid.c_str()},
        {"/world/militaryDecks/3/cards/0/id", wonder.c_str()},
        {"/world/graveyard", wonderId.c_str()},
        {"/world/presentEvents", onlyWonder.c_str()},
        {"/world/futureEvents", onlyWonder.c_str()},
        {"/world/pastEvents", onlyWonder.c_str()},
    };
    for (const auto& [place, value] : changes)
        EXPECT_FALSE(Match::create(change(text, place, value)))
            << place << " " << (value ? value : "removed");

    const std::string players = write(parseJson(text)["players"]);
    const std::string player = write(parseJson(text)["players"][0]);
    // Without its opening bracket the list still holds three seats and the closing bracket, so two
    // more in front make five. The list of eras is lengthened to five as well, so that it isn't
    // the unequal lengths that cause the refusal.
    const std::string fivePlayers = "[" + player + "," + player + "," + players.substr(1);
    EXPECT_FALSE(
        Match::create(change(change(text, "/players", fivePlayers.c_str()), "/lastMoveEra", "[0,0,0,0,0]")));

    // Besides empty, cut off and wrongly rooted texts, there are 100,000 brackets that are never
    // closed, which would exhaust the stack of a reader that calls itself for each level.
    for (const std::string& broken :
         {std::string(), std::string("[]"), std::string("null"), text.substr(0, 5000),
          std::string(100'000, '['), std::string(100'000, '{')})
        EXPECT_FALSE(Match::create(broken));
    EXPECT_EQ(match->saveToString(), text) << "a refused text changes nothing";
}

TEST_F(MatchDocument, AcceptsGreatAmountsAndTheQuestionOfAMatchThatWasCalledOff) {
    // Unlike the 101 free workers refused above, large sums of culture and science are nothing
    // impossible and must be read.
    match.civilization(0)->getStats().addCulture(400);
    match.civilization(0)->getStats().addScience(200);
    match->cancelMatch();
    match->setPhase(Match::MAIN_PHASE);
    EXPECT_TRUE(Match::create(match->saveToString()));
}

TEST_F(MatchDocument, RefusesAFightOfTheJournalAgainstAStranger) {
    // The reference keeps the action alive when the world lets go of it below. The journal refers
    // to the same object, so changing the receiver later changes what the journal saves.
    const engine::RefPtr fight = match.world()->getPendingAction();
    match.brain()->onActionTaken(fight.get());
    match.world()->clearPendingAction();
    // Shows that the recorded fight is accepted as it is, so that the refusal below can only come
    // from the receiver.
    ASSERT_TRUE(Match::create(match->saveToString()));
    fight->setReceiver("somebody");
    EXPECT_FALSE(Match::create(match->saveToString()));
}

TEST_F(MatchDocument, CleansWhatOthersMayHaveMixedUp) {
    // Both faults are mended instead of refused: the position 77 gives way to the place in the
    // list, 1, and neither entry of the graveyard is kept.
    const auto copy =
        Match::create(change(change(text, "/players/1/pos", "77"), "/world/graveyard", "[5, 99999]"));
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->getPlayer(1)->getPos(), 1);
    EXPECT_THAT(copy->getWorld()->getGraveyard(), IsEmpty());
}

TEST_F(MatchDocument, SingleValuesAreReadWithoutAMatch) {
    EXPECT_THAT(Match::getPlayersFromJson(text), ElementsAre("lp_0", "lp_1", "lp_2"));
    EXPECT_EQ(Match::getLoadedTurnOwner(text), match->getTurnOwner());
    EXPECT_EQ(Match::getLoadedActionNumber(text), match->getActionNumber());
    // The third text has the right keys with values of the wrong types. It must lead to the same
    // answers as a text without them: no players, an empty owner and -1.
    for (const char* refused : {"", "[]", "{\"players\": [1], \"turnOwner\": 5, \"actionNumber\": \"3\"}"}) {
        EXPECT_THAT(Match::getPlayersFromJson(refused), IsEmpty());
        EXPECT_EQ(Match::getLoadedTurnOwner(refused), "");
        EXPECT_EQ(Match::getLoadedActionNumber(refused), -1);
    }
}

/// Collects every value of a document, however deep.
void collect(JsonValue& node, std::vector<JsonValue*>& nodes) {
    // The node itself goes in before its children, so the list is never empty. The pointers hold
    // only until the document is changed.
    nodes.push_back(&node);
    if (node.IsObject())
        for (auto& member : node.GetObject())
            collect(member.value, nodes);
    else if (node.IsArray())
        for (JsonValue& element : node.GetArray())
            collect(element, nodes);
}

/// Puts a wrong value, or the value of another place, into a few places of the document.
std::string mutate(const std::string& text) {
    JsonDocument document = parseJson(text);
    // The remainder is 0 to 2, so one to three changes are made.
    for (long changes = 1 + lrand48() % 3; changes > 0; --changes) {
        // Collected anew for each change, because the one before may have removed or moved the
        // values that the old pointers lead to.
        std::vector<JsonValue*> nodes;
        collect(document, nodes);
        JsonValue& node = *nodes[lrand48() % nodes.size()];
        static constexpr int numbers[] = {-1, 0, 1, 3, 4, 14, 100, 10001, 10074, 50200, INT_MAX, INT_MIN};
        // The cases 0 to 4 come up once in eight draws each. The remaining three draws put in a
        // number, which is therefore the most frequent change.
        switch (lrand48() % 8) {
        case 0:
            node.SetNull();
            break;
        case 1:
            node.SetArray();
            break;
        case 2:
            node.SetObject();
            break;
        case 3:
            // Copied first, because the source may lie within the node or contain it, and writing
            // straight into the node would destroy what is still to be read.
            if (const JsonValue copy(*nodes[lrand48() % nodes.size()], document.GetAllocator()); true)
                node.CopyFrom(copy, document.GetAllocator());
            break;
        case 4:
            if (node.IsArray() && !node.Empty())
                node.PopBack();
            break;
        default:
            node.SetInt(numbers[lrand48() % std::size(numbers)]);
        }
    }
    std::string result = write(document);
    // One text in eight also gets a random byte, which may leave it unreadable as JSON.
    if (lrand48() % 8 == 0)
        result[lrand48() % result.size()] = char(lrand48());
    return result;
}

/// FUZZ_DOCUMENTS sets how many texts are tried, for a longer run by hand.
TEST_F(MatchDocument, SurvivesWhateverOtherDevicesSend) {
    const char* wanted = std::getenv("FUZZ_DOCUMENTS");
    const int documents = wanted ? std::atoi(wanted) : 300;
    int accepted = 0;
    for (int seed = 0; seed < documents; ++seed) {
        SCOPED_TRACE(seed);
        // Seeded for each document, so that the changes depend only on the seed in the trace and
        // on the text they start from.
        srand48(seed);
        const std::string mutated = mutate(text);
        const auto copy = Match::create(mutated);
        if (!copy)
            continue;
        ++accepted;
        // What was accepted can be played on. A match that is over would only be refused.
        gameClient->setMatch(copy);
        copy->setStatus(Match::STATUS_RUNNING);
        // Compared with its own second reading, not with the mutated text, because reading may
        // have mended something. Once mended, a text has to stay the same.
        const std::string cleaned = copy->saveToString();
        const auto again = Match::create(cleaned);
        ASSERT_TRUE(again);
        EXPECT_EQ(again->saveToString(), cleaned);
        // Tries the main phase first and falls back to politics when that is refused, so the loop
        // needn't know which phase the text was in.
        for (int phase = 0; phase < 6 && !copy->isEnded(); ++phase)
            if (!copy->takeMainPhase({}))
                copy->takePoliticalPhase({});
    }
    // With the usual 300 texts at least 16 must be accepted; otherwise the checks in the loop
    // would hardly have run.
    EXPECT_GT(accepted, documents / 20) << "most changes are harmless numbers";
}

} // namespace
} // namespace zelvane::civ
