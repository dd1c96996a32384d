/*
 * Checks the state kept while a move waits for other players: its status, the bids for a colony
 * and its JSON form. A status moves on when the outcome is seen, or through resolve followed by
 * close, and ends in the closed status of its kind. Bids are stored by seat and decide the winner.
 * The JSON test fills an action, writes it, reads it back and compares the texts.
 */
#include "game/world/PendingAction.h"

#include "game/component/Card.h"
#include "game/TestMatch.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using enum PendingAction::Status;

TEST(PendingAction, StatusesLeadToTheEndOfTheirKind) {
    // One row of the table: where an action starts, what it shows after each viewing and where it
    // must end.
    struct Way {
        int begin;
        std::vector<int> seen; ///< the statuses that follow as the players see the outcome
        int closed;
    };
    // A list with one status that equals the start means that seeing changes nothing. Pairs show
    // that a second viewing is harmless: an answered war goes to 7 and stays there, a resolved one
    // goes to 71 and stays there.
    for (const Way& way :
         {Way{AGGRESSION_PLAYED, {AGGRESSION_PLAYED}, 42}, Way{AGGRESSION_ANSWERED, {4, 4}, 42},
          Way{AGGRESSION_RESOLVED, {42, 42}, 42}, Way{WAR_ATTACKED, {5}, 71}, Way{WAR_ANSWERED, {7, 7}, 71},
          Way{WAR_RESOLVED, {71, 71}, 71}, Way{PACT_OFFERED, {8}, 91}, Way{PACT_ANSWERED, {91, 91}, 91},
          Way{EVENT_CHOOSING, {12}, 11}, Way{COLONY_BIDDING, {13}, 16}, Way{COLONY_SACRIFICE, {14}, 16},
          Way{COLONY_RESOLVED, {16, 16}, 16}}) {
        auto action = PendingAction::create(nullptr, way.begin, "");
        for (int status : way.seen) {
            action->markSeen();
            EXPECT_EQ(action->getStatus(), status) << "from " << way.begin;
        }
        // Goes back to the start, since the viewings may have moved or even closed the action. The
        // second half then tests resolve and close from the starting status alone.
        action->setStatus(way.begin);
        EXPECT_FALSE(action->isClosed()) << way.begin;
        action->resolve();
        action->close();
        EXPECT_EQ(action->getStatus(), way.closed);
        EXPECT_TRUE(action->isClosed());
    }
    // Unknown statuses are accepted by create and count as open.
    for (int strange : {-1, 0, 3, 1000})
        EXPECT_FALSE(PendingAction::create(nullptr, strange, "")->isClosed()) << strange;
}

TEST(PendingAction, HighestBidWinsAndTheFirstSeatWinsATie) {
    auto action = PendingAction::create();
    // Without bids there is no winner, shown as -1, and the highest bid is 0.
    EXPECT_EQ(action->getWinningPos(), -1);
    EXPECT_EQ(action->getMaxBid(), 0);
    action->addBid(0, 3);
    action->addBid(1, 0);
    action->addBid(2, 3);
    EXPECT_EQ(action->getWinningPos(), 0);
    // A new bid replaces the seat's old one, so seat 0 drops from 3 to 0 and the tie goes to seat
    // 2.
    action->addBid(0, 0);
    EXPECT_EQ(action->getWinningPos(), 2);
    EXPECT_EQ(action->getMaxBid(), 3);
    // A seat's own limit only rises: 5 followed by 2 stays 5.
    action->addMaxBid(1, 5);
    action->addMaxBid(1, 2);
    EXPECT_EQ(action->getMaxBid(1), 5);
}

std::string write(const PendingAction& action) {
    rapidjson::StringBuffer buffer;
    JsonWriter writer(buffer);
    action.Serialize(writer);
    return buffer.GetString();
}

TEST(PendingAction, ReadsBackEverythingItWrites) {
    const TestMatch match;
    auto action = PendingAction::create(match.card(Card::ID_RAID), WAR_ANSWERED, "lp_0");
    action->setReceiver("lp_1");
    action->setWinnerId("lp_1");
    action->setResponse(PendingAction::WAR_LOST);
    action->setCivA(true);
    action->setAggressorAttack(5);
    action->setUnits({{10031, 2}});
    action->setUnitsDefender({{10028, 1}});
    action->setDefences({10200});
    action->setPlayersVector({1, 0});
    action->setLoot(4, 7);
    action->addBid(1, 2);
    action->addMaxBid(1, 3);
    action->addResult(1, PendingAction::RESULT_FOOD, -2);
    const std::string text = write(*action);
    const JsonDocument document = parseJson(text);
    const auto copy = PendingAction::create(document);
    ASSERT_TRUE(copy);
    // Comparing the texts covers whatever is written, including values that aren't asked for one
    // by one.
    EXPECT_EQ(write(*copy), text);
    // The same pointer is expected, so reading must find the card of the match and not build
    // another one.
    EXPECT_EQ(copy->getCard(), match.card(Card::ID_RAID));
    EXPECT_EQ(copy->getResult(1, PendingAction::RESULT_FOOD), -2);
    // Seat 1 has bids and a result, so a match with one seat is too small for this action and two
    // are enough.
    EXPECT_FALSE(copy->fitsSeats(1));
    EXPECT_TRUE(copy->fitsSeats(2));
}

} // namespace
} // namespace zelvane::civ
