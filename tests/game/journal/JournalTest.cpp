/*
 * Checks what the Journal tells about past moves: the last round, the answers given in it and what
 * players lost when an era began. The fixture appends hand-made entries straight to the list, in
 * the order of the calls, so a test can choose turn, player and era freely. The current turn and
 * its owner come from the match, which has three players and stands at turn 10 unless a test
 * changes it.
 */
#include "game/journal/Journal.h"

#include "game/component/Card.h"
#include "game/TestMatch.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

class JournalTest : public testing::Test {
protected:
    JournalTest() { match->setTurnNumber(10); }

    // The returned pointer owns nothing. It serves to fill in the action afterwards and is valid
    // as long as the journal keeps the entry.
    JournalAction* add(int turn, AiActionType kind, const std::string& playerId = "anna", int era = 1) {
        auto action = JournalAction::create();
        action->setAction(kind);
        auto entry = Entry::create();
        entry->setAction(action);
        entry->setTurnNumber(turn);
        // Whole division by the three players: turns 9 to 11 belong to round 3.
        entry->setRoundNumber(turn / 3);
        entry->setPlayerId(playerId);
        entry->setEra(era);
        journal->getEntriesRef().push_back(entry);
        return action.get();
    }

    void addAnswered(int turn, int status) {
        add(turn, PENDING_ACTION_CLOSED)
            ->setPendingAction(PendingAction::create(TestMatch::card(Card::ID_PEACE_TREATY), status, "anna"));
    }

    std::vector<int> getStatusesOfLastRound() const {
        std::vector<int> statuses;
        for (const PendingAction* action : journal->getPendingActionsFromLastRound())
            statuses.push_back(action->getStatus());
        return statuses;
    }

    std::vector<int> getTurns() const {
        std::vector<int> turns;
        for (const auto& entry : journal->getEntries())
            turns.push_back(entry->getTurnNumber());
        return turns;
    }

    TestMatch match{3};
    engine::RefPtr<Journal> journal = Journal::create();
};

TEST_F(JournalTest, BeginsInTheYearOfTheFirstMove) {
    EXPECT_EQ(journal->getLastEntry(), nullptr);
    EXPECT_EQ(journal->getLastYear(), -4000);
}

TEST_F(JournalTest, KeepsTheLastRound) {
    for (int turn = 5; turn <= 10; ++turn)
        add(turn, TAKE_CARD);
    // Entries stay if they are at most as many turns old as there are players: 10 - 3 = 7. At turn
    // 2 that limit lies below zero and nothing is removed.
    journal->removeOldEntries();
    EXPECT_THAT(getTurns(), ElementsAre(7, 8, 9, 10));

    match->setTurnNumber(2);
    journal->removeOldEntries();
    EXPECT_THAT(getTurns(), ElementsAre(7, 8, 9, 10));
}

TEST_F(JournalTest, SortsTheAnswersOfTheLastRoundByKind) {
    addAnswered(7, PendingAction::WAR_CLOSED);
    addAnswered(8, PendingAction::EVENT_CLOSED);
    addAnswered(8, PendingAction::COLONY_CLOSED);
    addAnswered(9, PendingAction::PACT_CLOSED);
    addAnswered(9, PendingAction::PACT_ANSWERED);
    addAnswered(10, PendingAction::AGGRESSION_CLOSED);
    addAnswered(10, PendingAction::WAR_CLOSED);
    // Seven answers go in and five come out, in an order that does not follow the turns. The
    // statuses stand as plain numbers, so a changed constant fails here too.
    EXPECT_THAT(getStatusesOfLastRound(), ElementsAre(71, 42, 91, 16, 11));
}

// Three players would put the own last turn at 7, but it was 8. The start is therefore found by
// anna's own production: the answer written before it in the same turn is left out, and bert's
// production does not move the start.
TEST_F(JournalTest, TheLastRoundBeginsAfterTheOwnTurnAlsoWhenSomebodyHasLeft) {
    match->setTurnOwner("anna");
    addAnswered(8, PendingAction::AGGRESSION_CLOSED);
    add(8, PRODUCTION);
    addAnswered(9, PendingAction::EVENT_CLOSED);
    add(9, PRODUCTION, "bert");
    EXPECT_THAT(getStatusesOfLastRound(), ElementsAre(PendingAction::EVENT_CLOSED));
}

TEST_F(JournalTest, TellsWhatPlayersLostWhenAnEraBegan) {
    add(9, MILITARY_CARDS_LOST_AT_ERA_END, "carl")->setAntiqueMilitaryCards({200});
    add(9, PACTS_LOST_AT_ERA_END, "bert")->setAntiquePacts({221, 222});
    add(9, LEADER_LOST_AT_ERA_END)->setAntiqueLeader(Card::ID_LEADER_LAWGIVER);
    add(9, LEADER_LOST_AT_ERA_END)->setAntiqueLeader(Card::ID_LEADER_BARD);
    add(9, LEADER_LOST_AT_ERA_END, "anna", 2)->setAntiqueLeader(Card::ID_LEADER_INDUSTRIALIST);
    add(9, TAKE_CARD);

    // Two leaders are recorded for anna in era 1 and the first one counts; the one from era 2 is
    // not mixed in.
    EXPECT_EQ(journal->getPlayerAntiqueLeader("anna", 1), Card::ID_LEADER_LAWGIVER);
    EXPECT_EQ(journal->getPlayerAntiqueLeader("bert", 1), 0);
    EXPECT_THAT(journal->getAllPlayerAntiqueLeaders(1), ElementsAre(Pair("anna", Card::ID_LEADER_LAWGIVER)));
    // Players come in the order of their first loss. Carl is absent because he lost nothing but
    // hand cards.
    EXPECT_THAT(journal->getAllPlayersForAntique(1), ElementsAre("bert", "anna"));
    // Anna is listed with an empty list although she lost no pact, whereas the leaders above leave
    // out bert, who lost none.
    EXPECT_THAT(journal->getAllPlayerAntiquePacts(1),
                ElementsAre(Pair("anna", IsEmpty()), Pair("bert", ElementsAre(221, 222))));
    // Hand cards alone are shown to their owner only.
    EXPECT_THAT(journal->getPlayerAntiqueMilitaryCards("carl", 1), ElementsAre(200));
    EXPECT_FALSE(journal->getAllPlayerAntiqueMilitaryCards(1).contains("carl"));
    // All six entries belong to round 3, as 9 / 3 = 3, but those about losses are left out, so
    // only the taken card remains.
    EXPECT_EQ(journal->getEntriesByRound(3).size(), 1u);
}

TEST_F(JournalTest, IsRefusedAsAWhole) {
    add(9, TAKE_CARD);
    add(10, ADD_FREE_WORKER);
    rapidjson::StringBuffer buffer;
    JsonWriter writer(buffer);
    journal->Serialize(writer);

    JsonDocument document = parseJson(buffer.GetString());
    EXPECT_EQ(Journal::create(document)->getEntries().size(), 2u);
    // The first entry is still complete, yet no shortened journal is returned: one bad entry
    // refuses everything.
    document[1].RemoveMember("year");
    EXPECT_FALSE(Journal::create(document));
}

} // namespace
} // namespace zelvane::civ
