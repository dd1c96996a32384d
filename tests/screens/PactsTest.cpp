// Pacts on the real table, from the offer to the announcement of the answer.
#include "dialogs/move/CardConfirmDialog.h"
#include "dialogs/pact/AcceptPactDialog.h"
#include "dialogs/pact/SelectCivADialog.h"
#include "framework/Achievements.h"
#include "framework/Language.h"
#include "game/component/CardTable.h"
#include "scene/match/MatchScreens.h"
#include "stage/FightStage.h"

namespace zelvane::civ {
namespace {

class PactsTest : public FightStage {
protected:
    // Only pacts with two different sides ask who takes side A, so the dialog must open for these
    // and for no others. Without it the offer is made as soon as the partner is chosen.
    void offer(int cardId, int seat) {
        playAgainst(cardId, seat);
        ASSERT_EQ(isOpen(SelectCivADialog::TAG), card(cardId)->isPactWithAB());
        if (isOpen(SelectCivADialog::TAG))
            choose(NodeName::OFFER_PACT);
    }
    void expectMainPhase() {
        EXPECT_FALSE(pendingAction());
        EXPECT_EQ(match().getCurrentPlayerPos(), 0);
        EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
    }
    bool standsLeftOf(int seat, int other) const {
        return getMiddle(*find(NodeName::partner(seat))).x < getMiddle(*find(NodeName::partner(other))).x;
    }
};

/// The catalogue can't be asked yet, because it would be built before there are texts.
std::vector<int> getPacts() {
    CardTable::Cards pacts;
    // Fills a table of its own, from which just the ids are taken.
    CardTable::addPacts(pacts);
    std::vector<int> cardIds;
    std::ranges::transform(pacts, std::back_inserter(cardIds), &CardEntry::id);
    return cardIds;
}

class EveryPactTest : public PactsTest, public testing::WithParamInterface<int> {};
// A pact added to the table gets all three tests below without a change here.
INSTANTIATE_TEST_SUITE_P(Cards, EveryPactTest, testing::ValuesIn(getPacts()));

TEST_P(EveryPactTest, APersonAcceptsOrReturnsIt) {
    for (const bool accepts : {true, false}) {
        // Each pass needs a new match, as the first one leaves a concluded pact behind.
        startPolitics({PERSON, PERSON, PERSON});
        offer(GetParam(), 2);
        // The device goes to the partner for the answer and then back to the owner for the news of
        // it.
        takeOverDevice();
        EXPECT_EQ(sees("A"), card(GetParam())->isPactWithAB());
        choose(accepts ? NodeName::ACCEPT_PACT : NodeName::REJECT_PACT);
        takeOverDevice();
        EXPECT_TRUE(sees(accepts ? "PACT_ACCEPTED" : "PACT_REJECTED"));
        choose(NodeName::PACT_SEEN);
        expectMainPhase();
        EXPECT_EQ(civilization(2).hasPact(GetParam()), accepts);
        // A rejected pact returns to the hand of the one who offered it, while an accepted one
        // leaves it.
        EXPECT_EQ(DevelopedCity(0).holds(GetParam()), !accepts);
    }
}

TEST_P(EveryPactTest, AComputerAnswersIt) {
    startPolitics({PERSON, COMPUTER, COMPUTER});
    offer(GetParam(), 1);
    // The computer is free to decide either way, so the test ties the message to the outcome and
    // not to a fixed answer.
    EXPECT_TRUE(sees(civilization(1).hasPact(GetParam()) ? "PACT_ACCEPTED" : "PACT_REJECTED"));
    dismissDialogs();
    expectMainPhase();
}

TEST_P(EveryPactTest, AComputerOffersItAndGoesOnAfterTheAnswer) {
    startPolitics({PERSON, COMPUTER, COMPUTER});
    // Plays the person's phases directly on the match, which brings the computer at seat 1 to its
    // turn without the screen.
    match().takePoliticalPhase({});
    match().takeMainPhase({});
    DevelopedCity(1).hold({GetParam()});
    giveActions(1);
    // Makes the computer offer this very pact to seat 0 instead of waiting for its own choice.
    ASSERT_TRUE(gameClient->getBrain()->playPactCard(
        match().getPlayer(1), static_cast<PactCard*>(card(GetParam())), 0, Brain::SIDE_A));
    scene().endPhase();
    waitUntilIdle();
    choose(NodeName::ACCEPT_PACT);
    dismissDialogs();
    EXPECT_TRUE(civilization(0).hasPact(GetParam()));
    // After the answer both computers have to finish their turns, so it is the person's turn
    // again.
    EXPECT_EQ(match().getCurrentPlayerPos(), 0);
    EXPECT_TRUE(scene().canEndPhase());
}

TEST_F(PactsTest, AfterOneSwapThePartnerStandsUnderAAlsoWhenItWasTappedTwice) {
    startPolitics({PERSON, PERSON, PERSON});
    playAgainst(Card::ID_LOSS_OF_SOVEREIGNTY, 1);
    EXPECT_TRUE(standsLeftOf(0, 1));
    // Tapped without waiting, so the second tap falls into the movement of the first. If both
    // counted, the sides would be back where they began.
    tap(NodeName::SWAP_SIDES);
    choose(NodeName::SWAP_SIDES);
    EXPECT_TRUE(standsLeftOf(1, 0));
    choose(NodeName::OFFER_PACT);
    takeOverDevice();
    EXPECT_TRUE(standsLeftOf(1, 0));
    choose(NodeName::ACCEPT_PACT);
    // Cleared so that the achievements found below come from the return of the device to the owner
    // and not from an earlier step.
    activity.calls.clear();
    takeOverDevice();
    EXPECT_TRUE(civilization(1).amICivA(civilization(1).getPactByCardId(Card::ID_LOSS_OF_SOVEREIGNTY)));
    for (const char* earned : {Achievements::ACH_POLITICIAN_2, Achievements::ACH_OCCUPANT})
        EXPECT_THAT(activity.calls, testing::Contains(testing::HasSubstr(earned)));
}

TEST_F(PactsTest, ThePartnerWhoWasOfferedSideAOfTheTradeRoutesGetsIt) {
    startPolitics({PERSON, PERSON, PERSON});
    playAgainst(Card::ID_TRADE_ROUTES_AGREEMENT, 2);
    choose(NodeName::SWAP_SIDES);
    choose(NodeName::OFFER_PACT);
    takeOverDevice();
    // The partner must see the sides as they were swapped by the owner, and the owner must see
    // them so again in the announcement.
    EXPECT_TRUE(standsLeftOf(2, 0));
    choose(NodeName::ACCEPT_PACT);
    takeOverDevice();
    EXPECT_TRUE(standsLeftOf(2, 0) && sees("PACT_ACCEPTED"));
    EXPECT_TRUE(civilization(2).amICivA(civilization(2).getPactByCardId(Card::ID_TRADE_ROUTES_AGREEMENT)));
}

TEST_F(PactsTest, ClosingOffersNothingAndAnswersNothing) {
    startPolitics({PERSON, PERSON, PERSON});
    playAgainst(Card::ID_TRADE_ROUTES_AGREEMENT, 1);
    choose(Dialog::CLOSE_BUTTON);
    EXPECT_EQ(find(NodeName::BIG_CARD)->getOpacity(), 255) << "the card that was played from is back";
    dismissDialogs();
    EXPECT_FALSE(pendingAction());
    // Closing the dialog offered nothing, so the card is still in the hand. It goes before the
    // same pact is played a second time.
    civilization(0).getMilitaryHand()->setCards({});
    offer(Card::ID_TRADE_ROUTES_AGREEMENT, 1);
    dismissDialogs();
    // The offer stands although its dialog was closed, so ending the phase leads back to the
    // question and not past it.
    endPhase();
    EXPECT_TRUE(sees(NodeName::ACCEPT_PACT));
    dismissDialogs();

    // Closed once more, the question has given no answer and the action is still pending; showing
    // it again must allow a normal yes.
    scene().getScreens().showAction(pendingAction());
    waitUntilIdle();
    choose(NodeName::ACCEPT_PACT);
    dismissDialogs();
    expectMainPhase();
    EXPECT_TRUE(civilization(0).hasMyPact());
}

TEST_F(PactsTest, WhoHasOfferedAPactIsWarnedThatTheNextOneEndsIt) {
    startPolitics({PERSON, PERSON, PERSON});
    conclude(Card::ID_PEACE_TREATY, 1);
    playAgainst(Card::ID_TRADE_ROUTES_AGREEMENT, 2);
    ASSERT_TRUE(isOpen(CardConfirmDialog::PACT_TAG));
    EXPECT_TRUE(sees("REPLACE_PACT_WARNING"));
    // The card on display is the old pact that would end, not the new one.
    EXPECT_EQ(findAll<SpriteCard>(dialogs->getLastDialog()).at(0)->getCard(), card(Card::ID_PEACE_TREATY));
    choose("NO");
    EXPECT_FALSE(pendingAction());
    EXPECT_TRUE(DevelopedCity(0).holds(Card::ID_TRADE_ROUTES_AGREEMENT));
    // The no ended the whole attempt, so the target has to be chosen again before the warning can
    // be answered with yes.
    choose(NodeName::PLAY_CARD);
    choose(NodeName::target(2));
    choose("YES");
    choose(NodeName::OFFER_PACT);
    EXPECT_TRUE(pendingAction());
}

TEST_F(PactsTest, WhoIsAskedReadsWhichPactWithThemWouldEndUntilItIsAnswered) {
    // The offer always goes to seat 1. With the old treaty at seat 1 the one who is asked loses it
    // by accepting and must read so; with seat 2 it is none of their business.
    for (const int partner : {1, 2}) {
        startPolitics({PERSON, PERSON, PERSON});
        conclude(Card::ID_PEACE_TREATY, partner);
        playAgainst(Card::ID_OPEN_BORDER_AGREEMENT, 1);
        choose("YES");
        takeOverDevice();
        const std::string warning =
            replaceAll(__("PACT_ENDS_PACT"), "X", card(Card::ID_PEACE_TREATY)->getName());
        EXPECT_EQ(sees(warning), partner == 1);
        choose(NodeName::REJECT_PACT);
        takeOverDevice();
        EXPECT_TRUE(sees("PACT_REJECTED"));
        // A rejected offer ends no pact, so the warning must be gone from the announcement.
        EXPECT_FALSE(sees(warning));
    }
}

TEST_F(PactsTest, NobodyAnswersForAParticipantAtAnotherDevice) {
    startPolitics({PERSON, PERSON, PERSON});
    offer(Card::ID_PEACE_TREATY, 1);
    dismissDialogs();
    // The seat changes to another device after the offer, and the dialog is then opened directly.
    // Its callback fails the test, so closing must not pass for an answer.
    match().getPlayer(1)->setType(Player::ONLINE);
    AcceptPactDialog::create(dialogs, pendingAction(), [](bool) { ADD_FAILURE(); })->open();
    waitUntilIdle();
    EXPECT_FALSE(sees(NodeName::ACCEPT_PACT));
    choose(NodeName::PACT_SEEN);
}

} // namespace
} // namespace zelvane::civ
