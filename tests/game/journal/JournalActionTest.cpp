/*
 * Checks that a JournalAction comes back unchanged from its saved form, and that create refuses
 * records with missing or impossible values. The tests start from makeFullRecord, which takes its
 * keys from an action that was really written, and then read the record whole, drop one key at a
 * time or spoil a single value.
 */
#include "game/journal/JournalAction.h"

#include "game/component/Card.h"
#include "game/TestMatch.h"

#include <gtest/gtest.h>

namespace zelvane::civ {
namespace {

std::string write(const JournalAction& action) {
    rapidjson::StringBuffer buffer;
    JsonWriter writer(buffer);
    action.Serialize(writer);
    return buffer.GetString();
}

/// Every number differs, every flag is set, so that no field can stand for another.
JsonDocument makeFullRecord() {
    // The keys come from Serialize itself, so a new field is covered without being listed here;
    // only the expected number of members has to follow.
    JsonDocument record = parseJson(write(*JournalAction::create()));
    int number = 1;
    // A member that is neither flag, number nor list keeps the value it was written with.
    for (auto& member : record.GetObject()) {
        if (member.value.IsBool())
            member.value.SetBool(true);
        else if (member.value.IsInt())
            member.value.SetInt(++number);
        else if (member.value.IsArray())
            member.value.PushBack(++number, record.GetAllocator());
    }
    return record;
}

class JournalActionTest : public testing::Test {
protected:
    TestMatch match{3}; // two players have no pacts
};

TEST_F(JournalActionTest, KeepsAllFields) {
    JsonDocument record = makeFullRecord();
    ASSERT_EQ(record.MemberCount(), 39u);
    const auto offer = PendingAction::create(TestMatch::card(Card::ID_PEACE_TREATY),
                                             PendingAction::PACT_CLOSED, match.player(0)->getId());
    auto action = JournalAction::create(record);
    ASSERT_TRUE(action);
    action->setPendingAction(offer);
    // Comparing texts alone would miss two fields that are swapped both in reading and in writing.
    // These getters tie the fields to their keys.
    EXPECT_EQ(action->getCardId(), record["cardId"].GetInt());
    EXPECT_EQ(action->getAction(), record["action"].GetInt());

    const std::string text = write(*action);
    const auto copy = JournalAction::create(parseJson(text));
    ASSERT_TRUE(copy);
    EXPECT_EQ(write(*copy), text);
    EXPECT_EQ(copy->getPendingAction()->getCard(), offer->getCard());
}

TEST_F(JournalActionTest, OnlyListsAndThePendingActionMayBeMissing) {
    const JsonDocument record = makeFullRecord();
    for (const auto& member : record.GetObject()) {
        const std::string key = member.name.GetString();
        JsonDocument incomplete;
        // Every round needs a fresh copy, because removing a key from the shared record would
        // carry over into the next one.
        incomplete.CopyFrom(record, incomplete.GetAllocator());
        incomplete.RemoveMember(key.c_str());
        const bool mayBeMissing = member.value.IsArray() || key == "pendingAction";
        EXPECT_EQ(bool(JournalAction::create(incomplete)), mayBeMissing) << key;
    }
}

TEST_F(JournalActionTest, RefusesWhatNoMoveWrites) {
    struct Case {
        const char* key;
        const char* value;
    };
    for (const Case& wrong :
         {Case{"cardId", "4444"}, Case{"antiquePacts", "[221, \"x\"]"}, Case{"antiqueCivilCards", "[-5]"},
          Case{"revolution", "1"}, Case{"hunger", "1.5"}, Case{"pendingAction", "{}"}}) {
        // Just one value is spoiled in a record that is otherwise accepted, so the refusal can
        // only come from that value.
        JsonDocument record = makeFullRecord();
        // The parsed value is a temporary, so it has to be copied into memory that belongs to the
        // record.
        record[wrong.key].CopyFrom(parseJson(wrong.value), record.GetAllocator());
        EXPECT_FALSE(JournalAction::create(record)) << wrong.key;
    }
}

} // namespace
} // namespace zelvane::civ
