// Offering, answering and cancelling pacts.
#include "game/rules/PoliticalMatch.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;

// Puts the card into the hand of seat 0 and plays it at once, so seat 0 has to be on turn. That
// seat always takes side A. The pact doesn't hold yet when this returns true; the target still has
// to answer.
bool offer(const PoliticalMatch& match, int cardId, int target = 1) {
    return match.brain()->playPactCard(match.player(0), match.hold<PactCard>(0, cardId), target,
                                       Brain::SIDE_A);
}

// Lets seat 1 answer and tells whether it now has a pact with seat 0. The order matters: the
// answer needs the pending offer, so that is cleared afterwards, and the turn goes back to seat 0
// so that a test can carry on with the next offer.
bool answer(const PoliticalMatch& match, int response) {
    match.putOnTurn(1);
    match.brain()->respondPactCard(match.player(1), response);
    match.world()->clearPendingAction();
    match.putOnTurn(0);
    return match.civilization(1)->getPacts().contains(0);
}

TEST(BrainPactsTest, AnOfferWaitsForItsAnswer) {
    const PoliticalMatch match{1, 1, 1};
    // Kept for the end of the test, where a declined offer must turn out to have cost one action.
    const int actions = match.civilization(0)->getStats().getFreeMilitaryActions();
    ASSERT_TRUE(offer(match, Card::ID_INTERNATIONAL_TOURISM));
    EXPECT_EQ(match.action().getStatus(), PendingAction::PACT_OFFERED);
    EXPECT_EQ(match.action().getReceiver(), match.player(1)->getId());
    EXPECT_THAT(match.action().getPlayersVector(), ElementsAre(1));
    // The card is out of the hand while the offer is open and returns to it only when declined, as
    // shown below.
    EXPECT_FALSE(match.civilization(0)->getMilitaryHand()->hasCards());
    EXPECT_FALSE(offer(match, Card::ID_PEACE_TREATY)) << "two political actions in one turn";

    // Seat 2 is put on turn so that its answer fails because it wasn't asked, and not because of
    // the turn.
    match.putOnTurn(2);
    match.brain()->respondPactCard(match.player(2), PendingAction::PACT_ACCEPTED);
    EXPECT_EQ(match.action().getStatus(), PendingAction::PACT_OFFERED) << "not the one who is asked";

    EXPECT_FALSE(answer(match, PendingAction::PACT_DECLINED));
    EXPECT_TRUE(match.civilization(0)->getMilitaryHand()->hasCard(Card::ID_INTERNATIONAL_TOURISM));
    EXPECT_EQ(match.civilization(0)->getStats().getFreeMilitaryActions(), actions - 1)
        << "spent all the same";
}

TEST(BrainPactsTest, NobodyOffersAPactToThoseWhoLeft) {
    const PoliticalMatch match{1, 1, 1};
    match.player(1)->leaveMatch();
    EXPECT_FALSE(offer(match, Card::ID_PEACE_TREATY));
    EXPECT_EQ(match.error(), Error::PLAYER_HAS_LEFT_MATCH);
    // This question names no target, so it stays true as long as a pact could be offered to
    // somebody, here seat 2.
    EXPECT_TRUE(match.brain()->canPlayPactCard(match.player(0), match.card(Card::ID_PEACE_TREATY)));

    match->setPhase(Match::MAIN_PHASE);
    EXPECT_FALSE(match.brain()->canPlayPactCard(match.player(0), match.card(Card::ID_PEACE_TREATY)));
    // Back to the political phase, so that the mission is the one thing left to forbid the next
    // offer. Seat 2 is the target there because it still plays.
    match->setPhase(Match::POLITICAL_PHASE);

    match->setMissionId(7);
    EXPECT_FALSE(offer(match, Card::ID_PEACE_TREATY, 2));
    EXPECT_EQ(match.error(), Error::NOT_ALLOWED_IN_THIS_MISSION);
}

TEST(BrainPactsTest, ANewPactEndsTheOldOne) {
    const PoliticalMatch match{1, 1, 1};
    ASSERT_TRUE(offer(match, Card::ID_PEACE_TREATY, 2));
    // Answered by hand, as answer() speaks for seat 1 alone.
    match.putOnTurn(2);
    match.brain()->respondPactCard(match.player(2), PendingAction::PACT_ACCEPTED);
    match.world()->clearPendingAction();
    match.putOnTurn(0);
    // The first offer used up the political action of this turn, and without a reset the second
    // would be refused.
    match.civilization(0)->resetActions(0);
    ASSERT_TRUE(match.civilization(2)->hasPact(Card::ID_PEACE_TREATY));

    ASSERT_TRUE(offer(match, Card::ID_SCIENTIFIC_COOPERATION));
    EXPECT_TRUE(answer(match, PendingAction::PACT_ACCEPTED));
    EXPECT_EQ(match.civilization(0)->getMyPact().first, 1);
    // The old pact must vanish on the partner's side too, not just for the one who made the new
    // offer.
    EXPECT_FALSE(match.civilization(2)->hasPact(Card::ID_PEACE_TREATY));
    EXPECT_EQ(match.civilization(1)->getStats().getFreeMilitaryActions(), 2) << "science opens no borders";
}

// All military actions must be left for a political card: what a pact gives or takes counts on both sides.
TEST(BrainPactsTest, PoliticsGoOnAfterOpenBorders) {
    const PoliticalMatch match{1, 1, 1};
    ASSERT_TRUE(offer(match, Card::ID_OPEN_BORDER_AGREEMENT));
    ASSERT_TRUE(answer(match, PendingAction::PACT_ACCEPTED));
    // Held by seat 1 through the whole test, so the same card can be tried while the pact lasts
    // and again after it has ended.
    Card* event = match.hold(1, Card::ID_RATS);
    match.putOnTurn(1);
    EXPECT_TRUE(match.brain()->canPlayCard(match.player(1), event)) << match.error();

    EXPECT_FALSE(match.brain()->canCancelPact(match.player(1))) << "it was the other one's offer";
    EXPECT_FALSE(match.brain()->cancelPactCard(match.player(0))) << "in the turn of another";
    // From here each refusal has one cause: first the phase, then the missing action. The other
    // conditions are put right before each call, and the error code confirms which rule spoke.
    match.putOnTurn(0);
    match->setPhase(Match::MAIN_PHASE);
    EXPECT_FALSE(match.brain()->cancelPactCard(match.player(0)));
    EXPECT_EQ(match.error(), Error::BAD_PHASE);
    match->setPhase(Match::POLITICAL_PHASE);
    match.civilization(0)->getStats().setFreeMilitaryActions(0);
    EXPECT_FALSE(match.brain()->cancelPactCard(match.player(0)));
    EXPECT_EQ(match.error(), Error::NO_FREE_MILITARY_ACTION);
    match.civilization(0)->resetActions(0);
    EXPECT_TRUE(match.brain()->cancelPactCard(match.player(0)));
    // The pact is gone after the first call, so there is nothing left to cancel.
    EXPECT_FALSE(match.brain()->cancelPactCard(match.player(0)));
    match.putOnTurn(1);
    // Seat 1 has lost what the pact gave it, yet it still counts as having all its actions left.
    // If just one side of that comparison had been lowered, the event would be refused.
    EXPECT_TRUE(match.brain()->canPlayCard(match.player(1), event)) << match.error();
}

} // namespace
} // namespace zelvane::civ
