// Events, fights and pacts that travel from device to device.
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "game/player/Hand.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"
#include "stage/OnlineStage.h"
#include "view/hand/HandSprite.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

using testing::Contains;
using testing::Not;

/// Anna has her first political phase, with three warriors and actions enough.
class OnlinePoliticsTest : public OnlineStage {
protected:
    // Anna reaches politics only after two rounds of the table. In the first each participant
    // joins and passes a phase, in the second each gets the last text on their own device, closes
    // what it opened and passes one more. The third delivery to Anna starts what the tests see.
    void SetUp() override {
        OnlineStage::SetUp();
        // The order here is the seat order: Anna has seat 0, Ben 1 and Cleo 2. The tests mix names
        // and seat numbers, so both must stay in step.
        participants = {"anna", "ben", "cleo"};
        for (const std::string& next : participants) {
            join(next);
            passPhases(1);
        }
        for (const std::string& next : participants) {
            deliverTo(next);
            dismissDialogs();
            passPhases(1);
        }
        deliverTo("anna");
        dismissDialogs();
        // With empty hands, the military cards that a test finds are those it dealt itself.
        for (int seat = 0; seat < 3; ++seat)
            civilization(seat).getMilitaryHand()->setCards({});
        giveActions(0);
        DevelopedCity(0).employ({{Card::ID_WARRIOR, 3}});
    }

    /// All get the last text, and only the one whose device the test then holds is shown a dialog.
    void expectTurnOf(const std::string& id) {
        // The one whose turn it is comes last, because deliverTo leaves the test on that device
        // and the callers go on tapping there.
        for (const std::string& other : participants) {
            if (other == id)
                continue;
            deliverTo(other);
            EXPECT_EQ(dialogs->getDialogsCount(), 0) << other;
            // A waiting device must neither ask for an answer nor let its owner end a phase that
            // belongs to somebody else.
            EXPECT_FALSE(scene().canEndPhase()) << other;
        }
        deliverTo(id);
        EXPECT_EQ(match().getTurnOwner(), id);
        EXPECT_FALSE(isOpen(CurrentPlayerDialog::TAG)) << "an answer is no new turn";
    }
    // Reads the result on Cleo's device, so the last text must have carried both the closed action
    // and the new phase. The test holds her device afterwards, which the checks after this call
    // rely on.
    void expectMainPhaseOfAnna() {
        deliverTo("cleo");
        EXPECT_FALSE(pendingAction());
        EXPECT_EQ(match().getTurnOwner(), "anna");
        EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
    }
    /// Anna, who has the help of Cleo, is about to attack Ben.
    void prepareAttackWithAlly() {
        auto* pact = static_cast<PactCard*>(card(Card::ID_MILITARY_PACT));
        civilization(0).addPact(pact, 0, false, &civilization(2), 2);
        // The ally has to be counted before the attack opens, so that the attacker's sum starts
        // with the help in it: 7 with Cleo, 3 without her.
        civilization(0).recountStats();
        playAgainst(Card::ID_PLUNDER, 1);
    }
    /// Anna plays an event, and the one that it reveals hasn't taken place yet.
    void launchEvent() {
        DevelopedCity(0).hold({Card::ID_CRUSADES});
        refresh();
        hand().show(HandSide::Military);
        waitUntilIdle();
        tap(hand().findCard(card(Card::ID_CRUSADES)));
        waitUntilIdle();
        tap(NodeName::PLAY_CARD);
        // Stops in the gap between two steps: the played card already lies among the future
        // events, but the revealed one has not yet become a pending action. Waiting until idle
        // would skip the gap that the callers need.
        ASSERT_TRUE(passUntil([] { return !match().getWorld()->getFutureEvents().empty(); }));
        ASSERT_FALSE(pendingAction());
    }
};

TEST_F(OnlinePoliticsTest, APlunderTravelsToTheDefenderAndBackAlsoWhenTextsComeBetween) {
    enrich(1);
    playAgainst(Card::ID_PLUNDER, 1);
    choose("ATTACK");
    expectTurnOf("ben");
    choose(NodeName::FIGHT_UNITS);
    tap(NodeName::oneMore(Card::ID_WARRIOR));
    tap(NodeName::CONFIRM_CHOICE);
    // The newer text arrives after a warrior was chosen but before the fight was confirmed, so the
    // defence has to be rebuilt from the delivered match.
    deliver(makeNewerText());
    waitUntilIdle();
    EXPECT_EQ(read(NodeName::DEFENDER_SUM), "1%") << "he is asked anew";
    choose(NodeName::CONFIRM_FIGHT);

    expectTurnOf("anna");
    // Anna settles her victory twice. In the first pass a newer text overtakes her answer, so the
    // same question must come back; in the second her own last text returns and the match goes on.
    // Ben's food at the end shows that the loot was taken once.
    for (const bool isOvertaken : {true, false}) {
        ASSERT_TRUE(sees("AGGRESSION_WON"));
        choose(NodeName::CONFIRM_FIGHT);
        choose(NodeName::oneMore(Stat::FOOD));
        tap(NodeName::CONFIRM_CHOICE);
        isOvertaken ? deliver(makeNewerText()) : deliver(sent.back());
        waitUntilIdle();
    }
    expectMainPhaseOfAnna();
    EXPECT_EQ(civilization(1).getFood(), 1);
}

TEST_F(OnlinePoliticsTest, APactIsAnsweredOnThePartnersDeviceAndAnnouncedOnTheOwn) {
    playAgainst(Card::ID_TRADE_ROUTES_AGREEMENT, 2);
    choose(NodeName::OFFER_PACT);
    expectTurnOf("cleo");
    choose(NodeName::ACCEPT_PACT);
    // The answer returns to Anna, who still has to confirm that she saw it. The action counts as
    // closed after that step, not at Cleo's yes.
    expectTurnOf("anna");
    EXPECT_TRUE(sees("PACT_ACCEPTED"));
    choose(NodeName::PACT_SEEN);
    expectMainPhaseOfAnna();
    EXPECT_TRUE(civilization(2).hasPact(Card::ID_TRADE_ROUTES_AGREEMENT));
}

TEST_F(OnlinePoliticsTest, AnAuctionGoesRoundTheDevices) {
    match().getWorld()->setPresentEvents({card(Card::ID_HISTORIC_TERRITORY)});
    // Counted before the event is resolved, since its text has to go out at once and not with
    // Anna's first bid.
    const std::size_t textsBefore = sent.size();
    scene().resolveLastEvent(nullptr);
    EXPECT_EQ(sent.size(), textsBefore + 1) << "leaving the match doesn't take the event back";
    waitUntilIdle();
    // The bids go round by seat: Anna passes, Ben bids, Cleo passes. With nobody left against him,
    // the turn comes back to Ben, who pays with a warrior, and then to Anna, whose political phase
    // the event interrupted.
    choose(NodeName::COLONY_PASS);
    expectTurnOf("ben");
    choose(NodeName::COLONY_OK);
    expectTurnOf("cleo");
    choose(NodeName::COLONY_PASS);
    expectTurnOf("ben");
    for (const std::string& step :
         std::vector<std::string>{NodeName::SEND_UNITS, NodeName::oneMore(Card::ID_WARRIOR),
                                  NodeName::CONFIRM_CHOICE, NodeName::COLONY_OK})
        choose(step);
    expectTurnOf("anna");
    EXPECT_TRUE(sees("WINNER"));
    choose(NodeName::EVENT_BUTTON);
    expectMainPhaseOfAnna();
    EXPECT_TRUE(civilization(1).getColonyByCardId(Card::ID_HISTORIC_TERRITORY));
}

TEST_F(OnlinePoliticsTest, ALateTextDoesNotTakeBackAnEventThatWasRevealed) {
    // A text from before the event, kept to be delivered as a straggler once the event is on the
    // table.
    const std::string beforeTheEvent = sent.back();
    launchEvent();
    waitUntilIdle();
    // Anna revealed the event herself, while Cleo knows it from a text. Both devices must keep the
    // pending action and the one future event when the older text comes in.
    for (const char* id : {"anna", "cleo"}) {
        deliverTo(id);
        deliver(beforeTheEvent);
        waitUntilIdle();
        EXPECT_TRUE(pendingAction()) << id;
        EXPECT_EQ(match().getWorld()->getFutureEvents().size(), 1u) << id;
    }
}

TEST_F(OnlinePoliticsTest, AnEventInFlightDoesNotTakePlaceInACancelledMatch) {
    // Taken before the card is played, so the check below also covers the playing itself: no text
    // may leave the device for a match that ends in between.
    const std::size_t textsBefore = sent.size();
    launchEvent();
    status = Match::STATUS_CANCELED;
    // Comes while the revealed event is still on its way, as launchEvent has stopped before it
    // took place.
    listener.forceGameEnd("", false);
    waitUntilIdle();
    EXPECT_FALSE(pendingAction());
    EXPECT_EQ(sent.size(), textsBefore);
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
}

TEST_F(OnlinePoliticsTest, CardsThatArriveWhileTheTurnEndsComeIntoTheOpenHand) {
    // Leads from politics to the main phase, where the sandglass ends the turn.
    passPhases(1);
    const std::size_t textsBefore = sent.size();
    tap(NodeName::SANDGLASS);
    waitUntilIdle();
    tap("YES");
    // Goes on just until the end of the turn has been sent, so that the next text arrives while
    // the ending is still shown.
    ASSERT_TRUE(passUntil([&] { return sent.size() > textsBefore; }));
    ASSERT_TRUE(sees("ENDING_TURN"));
    Card* dealt = card(Card::ID_HOLY_WAR);
    // The change is made in the newer match before it is written as a text, so the card can reach
    // the hand through the delivery alone.
    deliver(makeNewerText(
        [&](Match& newer) { newer.getPlayer(0)->getCivilization()->getMilitaryHand()->addCard(dealt); }));
    waitUntilIdle();
    EXPECT_TRUE(hand().findCard(dealt));
}

TEST_F(OnlinePoliticsTest, ATurnIsAnnouncedOnceAlsoWithoutPoliticsOrWithAWar) {
    // Covers two unusual starts of a turn: Ben's has no political phase, and Cleo's begins with a
    // war that she has to fight against Anna.
    match().getPlayer(1)->setSkipsMilitaryPhase(true);
    declareWar(Card::ID_HOLY_WAR, 2, 0);
    passPhases(2);
    deliverTo("ben");
    EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG)) << "the turn begins without politics";

    dismissDialogs();
    passPhases(1);
    deliverTo("cleo");
    takeOverDevice();
    choose(NodeName::CONFIRM_FIGHT);
    // The war moves the turn to Anna for her answer and back to Cleo. Neither step may open the
    // dialog of a new turn, as Cleo's turn was announced before the fight.
    expectTurnOf("anna");
    choose(NodeName::CONFIRM_FIGHT);
    expectTurnOf("cleo");
    choose(NodeName::CONFIRM_FIGHT);
    EXPECT_FALSE(pendingAction());
    EXPECT_EQ(match().getPhase(), Match::POLITICAL_PHASE);
    EXPECT_FALSE(isOpen(CurrentPlayerDialog::TAG)) << "the turn goes on after the war";
}

TEST_F(OnlinePoliticsTest, TheOthersHearWhoHasLeftInPolitics) {
    scene().giveUp();
    deliverTo("cleo");
    EXPECT_TRUE(sees("LEFT_GAME"));
}

TEST_F(OnlinePoliticsTest, TheOthersHearWhoHasLeftInsteadOfAnswering) {
    playAgainst(Card::ID_PLUNDER, 1);
    choose("ATTACK");
    // Cleo's device already shows the attack when the news of Ben's leaving reaches it.
    deliverTo("cleo");
    deliverTo("ben");
    scene().giveUp();
    deliverTo("cleo");
    EXPECT_TRUE(sees("LEFT_GAME"));
}

TEST_F(OnlinePoliticsTest, WhoLeavesOutOfTurnKeepsNoPactAndNoWar) {
    departed = {"cleo"};
    // The second pass puts the pact and the wars back and adds an attack on Ben, to show that
    // clearing up after Cleo leaves a fight between the other two alone.
    for (const bool isFightingBen : {false, true}) {
        if (isFightingBen) {
            playAgainst(Card::ID_PLUNDER, 1);
            choose("ATTACK");
        }
        auto* pact = static_cast<PactCard*>(card(Card::ID_TRADE_ROUTES_AGREEMENT));
        civilization(0).addPact(pact, 0, true, &civilization(2), 2);
        // One war in each direction, since both those declared by Cleo and those declared on her
        // have to go.
        declareWar(Card::ID_HOLY_WAR, 2, 0);
        declareWar(Card::ID_WAR_OVER_CULTURE, 0, 2, match().getTurnNumber());
        listener.refreshStatuses({});
        EXPECT_TRUE(civilization(0).getAllPacts().empty());
        EXPECT_FALSE(civilization(0).hasAnyWar());
    }
    EXPECT_EQ(pendingAction()->getStatus(), PendingAction::AGGRESSION_PLAYED);
}

TEST_F(OnlinePoliticsTest, AnAttackLosesTheStrengthOfAnAllyWhoLeavesWhileItIsPrepared) {
    prepareAttackWithAlly();
    EXPECT_EQ(read(NodeName::ATTACKER_SUM), "7%");
    departed = {"cleo"};
    // The dialog of the attack is open all the while, so its sum must follow: 7 falls to 3. The
    // attack that is then sent carries the same 3.
    listener.refreshStatuses({});
    EXPECT_EQ(read(NodeName::ATTACKER_SUM), "3%");
    choose("ATTACK");
    EXPECT_EQ(pendingAction()->getAggressorAttack(), 3);
}

TEST_F(OnlinePoliticsTest, AnAttackUnderWayIsShownAsItWasSent) {
    prepareAttackWithAlly();
    choose(NodeName::FIGHT_UNITS);
    tap(NodeName::oneMore(Card::ID_WARRIOR));
    choose(NodeName::CONFIRM_CHOICE);
    // Includes Cleo's help and the warrior that was added. She leaves before Ben opens the
    // journal, so a sum worked out again there would come out lower than the one sent.
    const std::string strength = read(NodeName::ATTACKER_SUM);
    choose("ATTACK");
    departed = {"cleo"};
    deliverTo("ben");
    dismissDialogs();
    choose(NodeName::JOURNAL_BUTTON);
    choose(NodeName::JOURNAL_LOUPE);
    EXPECT_EQ(read(NodeName::ATTACKER_SUM), strength);
}

TEST_F(OnlinePoliticsTest, AnAttackOnSomebodyWhoHasLeftMeanwhileIsRefusedWithTheReason) {
    const struct {
        int cardId, seat;
        const char* attack;
    } cases[] = {{Card::ID_PLUNDER, 1, "ATTACK"}, {Card::ID_HOLY_WAR, 2, "DECLARE"}};
    for (const auto& [cardId, seat, attack] : cases) {
        playAgainst(cardId, seat);
        // The target leaves after the dialog was opened against them, so the refusal has to come
        // from the tap on the button. Those who left add up: in the second case Ben is gone as
        // well as Cleo.
        departed.insert(participants[seat]);
        listener.refreshStatuses({});
        choose(attack);
        EXPECT_TRUE(sees("ERROR_PLAYER_HAS_LEFT_MATCH"));
        dismissDialogs();
        // A refused attack costs nothing: the card stays in the hand and the phase can still be
        // ended.
        EXPECT_TRUE(hand().findCard(card(cardId)));
        EXPECT_TRUE(scene().canEndPhase());
    }
}

TEST_F(OnlinePoliticsTest, APactWithSomebodyWhoHasLeftMeanwhileIsRefusedWithTheReason) {
    playAgainst(Card::ID_TRADE_ROUTES_AGREEMENT, 2);
    departed = {"cleo"};
    listener.refreshStatuses({});
    choose(NodeName::OFFER_PACT);
    EXPECT_TRUE(sees("ERROR_PLAYER_HAS_LEFT_MATCH"));
    dismissDialogs();
    EXPECT_TRUE(hand().findCard(card(Card::ID_TRADE_ROUTES_AGREEMENT)));
}

TEST_F(OnlinePoliticsTest, ACancelledMatchRefusesAnAttackInSilence) {
    playAgainst(Card::ID_PLUNDER, 1);
    // Tapped without waiting, so that the cancellation overtakes the attack. The single dialog at
    // the end means that no error was shown beside it.
    tap("ATTACK");
    status = Match::STATUS_CANCELED;
    listener.forceGameEnd("", false);
    waitUntilIdle();
    EXPECT_FALSE(pendingAction());
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
}

TEST_F(OnlinePoliticsTest, TheTurnGoesOnWhenTheEnemyLeavesBeforeTheWarIsFought) {
    declareWar(Card::ID_WAR_OVER_CULTURE, 0, 2);
    endPhase();
    // Hidden on purpose, so that the visible military hand at the end proves that the turn was
    // taken up again.
    hand().hide();
    departed = {"cleo"};
    listener.refreshStatuses({});
    choose(NodeName::CONFIRM_FIGHT);
    EXPECT_TRUE(hand().isMilitaryHandVisible());
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

TEST_F(OnlinePoliticsTest, WhoGivesUpPassesOverSomebodyWhoLeftDuringThePause) {
    chooseInPauseMenu("LEAVE_MATCH");
    // Ben would be next after Anna. He leaves while she is still being asked, so her yes must look
    // up the successor afresh and name Cleo.
    departed = {"ben"};
    deliver(sent.back());
    waitUntilIdle();
    tap("YES");
    EXPECT_THAT(activity.calls, Contains("leaveMatch(cleo)"));
}

TEST_F(OnlinePoliticsTest, WhoGivesUpInTheLastTurnFinishesTheMatchAndHasNoneToLeave) {
    gameClient->setEndGame(true);
    // Makes the running round the last one. Giving up must then report the end of the match once
    // and hand the turn to nobody.
    gameClient->setEndGameRound(match().getRoundNumber());
    scene().giveUp();
    EXPECT_EQ(std::ranges::count(activity.calls, "finishMatch()"), 1);
    EXPECT_THAT(activity.calls, Not(Contains(testing::StartsWith("leaveMatch"))));
}

} // namespace
} // namespace zelvane::civ
