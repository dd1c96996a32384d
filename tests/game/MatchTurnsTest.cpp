/*
 * Plays short scripted matches by closing phases with takeMainPhase and takePoliticalPhase, then
 * checks who is on turn, in which round and phase, and what the track, the journal and the stored
 * data hold. State is prepared by hand while one seat is on turn, and the next phase call makes
 * the rules react to it, so the setup lines can't move past that call. Tests about politics first
 * use playToPolitics, which leaves seat 0 at the start of a political phase. The last test lets
 * whole matches play themselves and checks the invariants after every phase.
 */
#include "game/GrowingMatch.h"
#include "game/MatchInvariants.h"

#include "framework/PersistentData.h"
#include "game/journal/Journal.h"
#include "game/world/PendingAction.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

void emptyDeck(Deck& deck) {
    deck.setCards({});
}

/// Everything that was lost when an era began, in the order of the journal.
std::vector<int> getLosses(const Match& match) {
    std::vector<int> losses;
    // Relies on the loss kinds being numbered as one block from the leader to the military cards.
    // A new kind numbered outside that block would be missed by every test that compares losses.
    for (const auto& entry : match.getJournal()->getEntries())
        if (const int kind = entry->getAction()->getAction();
            kind >= LEADER_LOST_AT_ERA_END && kind <= MILITARY_CARDS_LOST_AT_ERA_END)
            losses.push_back(kind);
    return losses;
}

TEST(MatchTurns, TwoRoundsWithoutPoliticsThenBothPhasesForEverySeat) {
    TestMatch match(2);
    std::vector<std::string> phases;
    // Eight phases cover three rounds of two seats: two main phases in round 0, two in round 1,
    // then a political and a main phase for both seats in round 2.
    for (int i = 0; i < 8; ++i) {
        // The label is written before the phase is closed, because closing it already moves the
        // match on to the next one.
        phases.push_back(std::to_string(match->getRoundNumber()) + match->getTurnOwner() +
                         (match->getPhase() == Match::MAIN_PHASE ? " main" : " political"));
        if (match->getPhase() == Match::MAIN_PHASE)
            match->takeMainPhase({});
        else
            match->takePoliticalPhase({});
    }
    EXPECT_THAT(phases, ElementsAre("0lp_0 main", "0lp_1 main", "1lp_0 main", "1lp_1 main", "2lp_0 political",
                                    "2lp_0 main", "2lp_1 political", "2lp_1 main"));
}

TEST(MatchTurns, RoundsGoOnWhenTheLastSeatHasLeft) {
    TestMatch match(3);
    match.player(2)->leaveMatch();
    // With seat 2 gone a round takes two main phases, so four calls finish rounds 0 and 1. The
    // round has to advance after seat 1, although the seat that used to close it no longer gets a
    // turn.
    for (int i = 0; i < 4; ++i)
        match->takeMainPhase({});
    EXPECT_EQ(match->getRoundNumber(), 2);
    EXPECT_EQ(match->getCurrentPlayerPos(), 0);
    EXPECT_EQ(match->getPhase(), Match::POLITICAL_PHASE);
}

TEST(MatchTurns, CardRowStaysForTheFirstPlayersAndMovesOnAfterwards) {
    TestMatch match(2);
    // Keeps its own copy, since the track changes during the calls below.
    const Track::Places before = match.world()->getTrack()->getCards();
    match->takeMainPhase({});
    EXPECT_EQ(match.world()->getTrack()->getCards(), before);
    match->takeMainPhase({});
    const Track::Places after = match.world()->getTrack()->getCards();
    // The first three places are dropped and the rest slides forward: what stood in place 3 is now
    // in place 0. The filled last place shows that new cards came in behind.
    EXPECT_TRUE(std::equal(before.begin() + 3, before.end(), after.begin()));
    EXPECT_NE(after.back(), nullptr);
}

TEST(MatchTurns, SkippedPoliticalPhaseIsSkippedOnce) {
    TestMatch match(2);
    match.playToPolitics();
    match->takePoliticalPhase({});
    // Set while seat 0 is still on turn, so that closing its main phase is what starts the turn of
    // seat 1 and uses up the flag.
    match.player(1)->setSkipsMilitaryPhase(true);
    match->takeMainPhase({});
    EXPECT_EQ(match->getCurrentPlayerPos(), 1);
    EXPECT_EQ(match->getPhase(), Match::MAIN_PHASE);
    // Rebuilds the match from the saved data to prove that the flag was cleared before saving.
    // Otherwise a reloaded match would skip a second political phase.
    const auto stored = Match::create(PersistentData::getLastSavedData());
    ASSERT_TRUE(stored);
    EXPECT_FALSE(stored->getPlayer(1)->getSkipsMilitaryPhase());
    EXPECT_EQ(stored->getPhase(), Match::MAIN_PHASE);
}

TEST(MatchTurns, AnswersComeInTheOrderOfTheQueueAndTheTurnReturnsToTheOwner) {
    TestMatch match(3);
    match.playToPolitics();
    // Owned by lp_0 and waiting for position 2, so the turn has to jump over seat 1 and later come
    // back to seat 0.
    auto action = PendingAction::create(match.card(Card::ID_RAID), PendingAction::AGGRESSION_PLAYED, "lp_0");
    action->setReceiver("lp_2");
    action->addPlayerToVector(2);
    match.world()->addPendingAction(action);

    match->takePoliticalPhase({});
    EXPECT_EQ(match->getCurrentPlayerPos(), 2);
    EXPECT_EQ(match->getPhase(), Match::POLITICAL_PHASE);

    // Plays the part of seat 2 by hand: it leaves the queue and the action counts as resolved, but
    // the owner hasn't seen the result yet.
    action->removeFirstPlayer();
    action->resolve();
    match->takePoliticalPhase({});
    EXPECT_EQ(match->getCurrentPlayerPos(), 0) << "the owner sees the outcome";
    EXPECT_EQ(match->getPhase(), Match::POLITICAL_PHASE);

    // Until this mark is set the owner stays in the political phase. With it, the next call
    // removes the action from the world and opens the main phase.
    action->markSeen();
    match->takePoliticalPhase({});
    EXPECT_EQ(match->getCurrentPlayerPos(), 0);
    EXPECT_EQ(match->getPhase(), Match::MAIN_PHASE);
    EXPECT_EQ(match.world()->getPendingAction(), nullptr);
    // Compares addresses: the journal must point to the very same action after the world has let
    // go of it.
    EXPECT_EQ(match->getJournal()->getLastEntry()->getAction()->getPendingAction(), action.get());
}

TEST(MatchTurns, WhoeverHasLeftKeepsNobodyWaiting) {
    TestMatch match(4);
    match.playToPolitics();
    auto action = PendingAction::create(match.card(Card::ID_REFUGEES), PendingAction::EVENT_CHOOSING, "lp_0");
    action->addPlayerToVector(1);
    action->addPlayerToVector(2);
    match.world()->addPendingAction(action);
    // Seat 1 is first in the queue and leaves before the phase is closed, so the turn must go
    // straight to seat 2.
    match.player(1)->leaveMatch();

    match->takePoliticalPhase({});
    EXPECT_EQ(match->getCurrentPlayerPos(), 2);

    // The owner goes while seat 2 is answering, so there is nobody to return to. The next turn
    // skips seats 0 and 1 and falls to seat 2 again, now as its own turn. Seats 2 and 3 remain,
    // enough for the match to go on.
    match.player(0)->leaveMatch();
    action->removeFirstPlayer();
    match->takePoliticalPhase({});
    EXPECT_EQ(match.world()->getPendingAction(), nullptr);
    EXPECT_EQ(match->getCurrentPlayerPos(), 2) << "the owner's main phase is over as well";
    EXPECT_FALSE(match->isEnded());
}

TEST(MatchTurns, EndsWhenASeatThatHasSeenTheLastEraWouldStartItsPolitics) {
    TestMatch match(2);
    match.playToPolitics();
    match->takePoliticalPhase({});
    match.world()->getTrack()->getCardsRef() = {};
    // Place 5 lies behind the three places that a row for two seats drops, so this card isn't
    // among those swept away.
    match.world()->getTrack()->getCardsRef()[5] = match.card(Card::ID_COMPUTERS);
    for (const auto& deck : match.world()->getCivilDecks())
        emptyDeck(*deck);

    match->takeMainPhase({}); // seat 0 uses up the last deck
    // Seat 1 and then seat 0 play one more full turn. The match ends when seat 1 would start its
    // politics again, and the turn stays with seat 0 in its main phase.
    for (int seat : {1, 0}) {
        ASSERT_FALSE(match->isEnded());
        ASSERT_EQ(match->getCurrentPlayerPos(), seat) << "everybody has one more turn";
        match->takePoliticalPhase({});
        match->takeMainPhase({});
    }
    EXPECT_EQ(match->getStatus(), Match::STATUS_ENDED);
    EXPECT_EQ(match->getPhase(), Match::MAIN_PHASE);
    EXPECT_EQ(match->getCurrentPlayerPos(), 0);
    EXPECT_EQ(PersistentData::getLastSavedData(), "");
}

TEST(MatchTurns, WhoeverEmptiesTheRowInTheLastTurnsBringsNothingBack) {
    TestMatch match(2);
    match.playToPolitics();
    match->takePoliticalPhase({});
    for (const int era : {1, 2, 3})
        emptyDeck(*match.world()->getCivilDecks()[era]);
    // Guards the test itself: deck 0 must still hold cards, or an empty row at the end would prove
    // nothing.
    ASSERT_GT(match.world()->getCivilDecks()[0]->getCardsNumber(), 0);
    Track& row = *match.world()->getTrack();
    row.getCardsRef() = {};
    row.getCardsRef()[5] = match.card(Card::ID_COMPUTERS);
    match->takeMainPhase({});
    match->takePoliticalPhase({});

    row.getCardsRef() = {};
    // Gives the seat unused military actions, so that the empty hand checked below can't be put
    // down to having none.
    match.civilization(1)->getStats().setFreeMilitaryActions(2);
    EXPECT_EQ(match.world()->getCurrentEra(), World::ERA_OF_LAST_TURNS);
    match->takeMainPhase({});
    EXPECT_EQ(row.getFirstFreeSpot(), 0);
    EXPECT_EQ(match.civilization(1)->getMilitaryHand()->getSize(), 0);
}

TEST(MatchTurns, NewEraTakesWhatIsTwoErasOld) {
    TestMatch match(2);
    match.playToPolitics();
    const int discarded = match.card(Card::ID_RAID)->getId();
    // Puts a card into the graveyard first, so that finding it empty after the change of era means
    // something.
    match->takePoliticalPhase({discarded});
    EXPECT_THAT(match.world()->getGraveyard(), ElementsAre(discarded));
    Civilization& civilization = *match.civilization(1);
    civilization.setLeader(match.card(Card::ID_LEADER_CONQUEROR));
    civilization.addWonderCard(match.card(Card::ID_COLOSSUS), 1);
    civilization.getCivilHand()->addCard(match.card(Card::ID_FRUGALITY));
    civilization.getCivilHand()->addCard(match.card(Card::ID_OIL));
    // This card in the last place is what brings on era 2 with the next main phase; the decks are
    // left as they are.
    match.world()->getTrack()->getCardsRef().back() = match.card(Card::ID_JOURNALISM); // era II

    match->takeMainPhase({});
    EXPECT_EQ(match->getLastEra(), 2);
    EXPECT_EQ(match->getLastEraPlayer(), "lp_1");
    EXPECT_THAT(match.world()->getGraveyard(), IsEmpty());
    EXPECT_EQ(civilization.getLeader(), nullptr);
    EXPECT_EQ(civilization.getWonderUnderConstruction(), nullptr);
    EXPECT_EQ(civilization.getCivilHand()->getSize(), 1) << "newer cards stay";
    // Seat 0 was not prepared in any way, which shows that the change of era reaches the other
    // civilization too.
    EXPECT_EQ(match.civilization(0)->getStats().getPopulationBonus(), -2);
    EXPECT_THAT(getLosses(*match),
                ElementsAre(WONDER_LOST_AT_ERA_END, LEADER_LOST_AT_ERA_END, CIVIL_CARDS_LOST_AT_ERA_END));
}

TEST(MatchTurns, CanceledWhenOnlyOnePersonOrOnlyComputersAreLeft) {
    {
        TestMatch match(2);
        match.player(1)->leaveMatch();
        match->takeMainPhase({});
        EXPECT_TRUE(match->isCanceled());
    }
    {
        // Two seats remain after seat 0 leaves, unlike the block above where one does, so their
        // number alone can't be the reason for canceling.
        TestMatch match(3, 1, TestMatch::FREE_MATCH, 2);
        match.player(0)->leaveMatch();
        match->takeMainPhase({});
        EXPECT_TRUE(match->isCanceled());
    }
}

TEST(MatchTurns, MissionsTreatPoliticsInTheirOwnWay) {
    struct Case {
        int missionId;
        int firstPoliticalTurn; ///< -1 when there is none
    };
    for (const Case& expected : {Case{2, 4}, Case{4, -1}, Case{6, 1}}) {
        TestMatch match(2, 1, expected.missionId);
        int turn = -1;
        // Stops at the first political phase or after eight main phases, so -1 means that none
        // came within eight. Closing main phases is enough, because the loop ends as soon as
        // politics begin.
        for (int i = 0; i < 8 && turn < 0; ++i) {
            match->takeMainPhase({});
            if (match->getPhase() == Match::POLITICAL_PHASE)
                turn = match->getTurnNumber();
        }
        EXPECT_EQ(turn, expected.firstPoliticalTurn) << "mission " << expected.missionId;
    }
    TestMatch match(2, 1, 1);
    match->takeMainPhase({});
    EXPECT_EQ(match->getStatus(), Match::STATUS_ENDED);
}

TEST(MatchTurns, WholeMatchesKeepTheirInvariants) {
    for (int seats = Match::MIN_PLAYERS; seats <= Match::MAX_PLAYERS; ++seats)
        for (int seed = 1; seed <= 3; ++seed) {
            GrowingMatch match(seats, seed, TestMatch::FREE_MATCH, 1);
            while (!match->isEnded()) {
                match.playPhase();
                // An assertion rather than an expectation, to stop at the first broken phase. The
                // message names the seats, the seed and the turn to look for.
                ASSERT_THAT(MatchInvariants::findBroken(*match), IsEmpty())
                    << seats << " seats, seed " << seed << ", turn " << match->getTurnNumber();
                // Keeps a match that makes no progress from looping forever.
                ASSERT_LT(match->getRoundNumber(), 100) << "a match must come to its end";
            }
            EXPECT_EQ(match->getStatus(), Match::STATUS_ENDED);
        }
}

} // namespace
} // namespace zelvane::civ
