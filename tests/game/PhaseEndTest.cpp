/*
 * Checks what PhaseEnd finds due before a phase may end, and what handing over then changes.
 * Several tests keep one PhaseEnd while the match changes under it, so findDuty has to judge the
 * present state at each call. Wars, full hands, a refusal and an event are set up by hand; at the
 * end PlayedMatch takes whole matches through the same class.
 */
#include "game/PhaseEnd.h"

#include "game/PlayedMatch.h"
#include "game/rules/PoliticalMatch.h"

#include <gtest/gtest.h>

namespace zelvane::civ {
namespace {

TEST(PhaseEndTest, AWarThatIsDueComesBeforeTheEndOfThePoliticalPhase) {
    const PoliticalMatch match{1, 1};
    auto* war = match.hold<WarCard>(0, Card::ID_WAR_OVER_CULTURE);
    match.civilization(0)->addWar(war, 0, match.civilization(1), 1, match->getTurnNumber());
    const PhaseEnd end(*match);
    EXPECT_EQ(end.findDuty(), PhaseEnd::NONE) << "declared in this turn";

    // Raising the number by two makes the war due without playing the turns in between.
    match->setTurnNumber(match->getTurnNumber() + 2);
    EXPECT_EQ(end.findDuty(), PhaseEnd::FIGHT_WAR);
    match.brain()->attackWar(match.player(0), war, 1, {});
    EXPECT_EQ(end.findDuty(), PhaseEnd::NONE) << "now the defender has to answer";
    ASSERT_TRUE(end.handOver());
    EXPECT_EQ(match->getCurrentPlayerPos(), 1);
    EXPECT_EQ(end.findDuty(), PhaseEnd::ANSWER_ACTION);
}

TEST(PhaseEndTest, HandsAreCutDownToTheirLimits) {
    const PoliticalMatch match{1, 1};
    const PhaseEnd end(*match);
    // The duty is asked for before each card is added: the first two still fit, the third goes
    // over the limit.
    for (const int card : {Card::ID_ENSLAVE, Card::ID_PLUNDER, Card::ID_RAID}) {
        EXPECT_EQ(end.findDuty(), PhaseEnd::NONE);
        match.hold(0, card);
    }
    EXPECT_EQ(end.findDuty(), PhaseEnd::DISCARD_MILITARY_CARDS);

    match->setPhase(Match::MAIN_PHASE);
    EXPECT_EQ(end.findDuty(), PhaseEnd::NONE) << "military cards are for the political phase";
    // Four of these civil cards fit, the fifth doesn't. The military hand is still too large but
    // must not matter in this phase.
    for (const int card : {Card::ID_IRON, Card::ID_COAL, Card::ID_OIL, Card::ID_DRAMA, Card::ID_OPERA}) {
        EXPECT_EQ(end.findDuty(), PhaseEnd::NONE);
        match.civilization(0)->getCivilHand()->addCard(TestMatch::card(card));
    }
    EXPECT_EQ(end.findDuty(), PhaseEnd::DISCARD_CIVIL_CARDS);

    match.player(0)->leaveMatch();
    for (const int phase : {Match::MAIN_PHASE, Match::POLITICAL_PHASE}) {
        match->setPhase(phase);
        EXPECT_EQ(end.findDuty(), PhaseEnd::NONE) << "whoever has left discards nothing";
    }
}

TEST(PhaseEndTest, ARefusalIsNoReasonToDiscard) {
    const PoliticalMatch match{1, 1};
    match.player(0)->setType(Player::ONLINE); // on another device
    EXPECT_EQ(PhaseEnd(*match).findDuty(), PhaseEnd::REFUSED);
    EXPECT_EQ(match.error(), Error::NOT_YOU);
}

TEST(PhaseEndTest, AnEventThatEverybodyAnsweredIsClosedByItsOwner) {
    const PoliticalMatch match{1, 1};
    const auto event = PendingAction::create(TestMatch::card(Card::ID_DEVELOPMENT_OF_MARKETS),
                                             PendingAction::EVENT_CHOOSING, match.player(0)->getId());
    match.world()->addPendingAction(event);
    const PhaseEnd end(*match);
    EXPECT_EQ(end.findDuty(), PhaseEnd::NONE);
    for (const int card : {Card::ID_ENSLAVE, Card::ID_PLUNDER, Card::ID_RAID, Card::ID_ANNEX, Card::ID_SPY})
        match.hold(0, card);
    EXPECT_EQ(end.findDuty(), PhaseEnd::DISCARD_MILITARY_CARDS) << "nobody else has to answer";
    EXPECT_FALSE(event->isClosed()) << "asking changes nothing";
    // No discards are passed although some are due; handOver is still expected to close the event
    // and go on to the main phase.
    ASSERT_TRUE(end.handOver());
    EXPECT_TRUE(event->isClosed());
    EXPECT_FALSE(match.world()->getPendingAction());
    EXPECT_EQ(match->getPhase(), Match::MAIN_PHASE);
}

/// Every seat, every kind of move and every answer: see also the program "soak".
TEST(PhaseEndTest, WholeMatchesPlayThemselves) {
    // Levels 5 and 1 meet a person who tries moves at random and one who does only what is due. A
    // phase that isn't handed over exactly once throws.
    for (long seed = 1; seed <= 10; ++seed) {
        PlayedMatch match({5, PlayedMatch::PLAYFUL_PERSON, 1, PlayedMatch::QUIET_PERSON}, seed);
        ASSERT_NO_THROW(match.play()) << "seed " << seed;
        // playPhase resolves the remaining events only when a match ends without being cancelled,
        // so the check of the last events depends on this one.
        EXPECT_FALSE(match->isCanceled());
        EXPECT_GT(match->getRoundNumber(), 10);
        EXPECT_FALSE(match.world()->getEventByEra(3)) << "the last events are resolved";
    }
}

} // namespace
} // namespace zelvane::civ
