// The frame of the rules engine: who may act, what a turn produces, what the journal keeps of it.
#include "game/rules/Brain.h"

#include "framework/Achievements.h"
#include "framework/RecordingActivity.h"
#include "game/component/Card.h"
#include "game/component/TypedCards.h"
#include "game/journal/Journal.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Takes the newest entry on trust, so a test may call it only after something has been written to
// the journal. Each further record makes it return another move.
const JournalAction& lastMove(const TestMatch& match) {
    return *match->getJournal()->getLastEntry()->getAction();
}

// Puts the action straight into the world, without the move that would normally create it, so a
// test can start from any status. The owner is given as a seat and stored as a player id, while
// the queue holds seats. An empty queue means that nobody has to answer.
engine::RefPtr<PendingAction> addAction(const TestMatch& match, int cardId, int status, int owner,
                                        std::vector<int> queue = {}) {
    auto action = PendingAction::create(TestMatch::card(cardId), status, match.player(owner)->getId());
    action->setPlayersVector(std::move(queue));
    match.world()->addPendingAction(action);
    return action;
}

// ---- Who may end the phase ----

TEST(BrainTest, OnlyThePlayerOnTurnMayAct) {
    // The refusals build on each other: each step keeps the state of the one before, and the error
    // that comes back shows which rule speaks first.
    const TestMatch match;
    EXPECT_TRUE(match.brain()->canTakeTurn(match.player(0), Match::MAIN_PHASE));
    EXPECT_EQ(match.brain()->getError(), nullptr);

    EXPECT_FALSE(match.brain()->canTakeTurn(match.player(1), Match::MAIN_PHASE));
    EXPECT_EQ(match.brain()->getError()->getCode(), Error::NOT_THIS_PLAYER_TURN);

    // Seat 0 is still on turn, so this refusal can come only from the seat being played elsewhere.
    match.player(0)->setType(Player::ONLINE);
    EXPECT_FALSE(match.brain()->canTakeTurn(match.player(0), Match::MAIN_PHASE));
    EXPECT_EQ(match.brain()->getError()->getCode(), Error::NOT_YOU);

    // The player is still ONLINE here. Getting MATCH_ENDED instead of NOT_YOU shows that the end
    // of the match outranks that rule.
    match->endMatch();
    EXPECT_FALSE(match.brain()->canTakeTurn(match.player(0), Match::MAIN_PHASE));
    EXPECT_EQ(match.brain()->getError()->getCode(), Error::MATCH_ENDED);
}

TEST(BrainTest, TheHandMustBeInOrderUnlessOthersAnswer) {
    const TestMatch match(3);
    // Asked again after every change below, so each answer reflects the pending actions and the
    // hand of that moment.
    const auto canEndPolitics = [&] {
        return match.brain()->canTakeTurn(match.player(0), Match::POLITICAL_PHASE);
    };
    Hand* hand = match.civilization(0)->getMilitaryHand();
    // The loop stops at one card more than allowed, the smallest hand that breaks the limit. With
    // a limit of 2 it would add cards up to a size of 3.
    for (int id = 200; hand->getSize() <= match.civilization(0)->getMaxMilitaryCards(); ++id)
        hand->addCard(TestMatch::card(id));
    // The refusal leaves no error behind, so a caller has to look at the returned value and not
    // only at getError().
    EXPECT_FALSE(canEndPolitics());
    EXPECT_EQ(match.brain()->getError(), nullptr);
    // The same overfull hand does not hold up the main phase; the limit matters for leaving the
    // political phase.
    EXPECT_TRUE(match.brain()->canTakeTurn(match.player(0), Match::MAIN_PHASE));

    // Seat 1 now has to answer the offer, and while another player is awaited the hand is not held
    // against seat 0.
    addAction(match, Card::ID_PEACE_TREATY, PendingAction::PACT_OFFERED, 0, {1});
    EXPECT_TRUE(canEndPolitics());
    // This newer action waits for nobody, so the hand counts again, although the offer before it
    // was never answered.
    addAction(match, Card::ID_PEACE_TREATY, PendingAction::PACT_CLOSED, 0);
    EXPECT_FALSE(canEndPolitics());

    // The hand is as full as before. Clearing the flag alone lifts the limit.
    match.civilization(0)->setMustDiscardCards(false);
    EXPECT_TRUE(canEndPolitics());
}

// ---- Production ----

/// Nine people at work and nobody happy.
void makeUnrest(Civilization& civilization, int freeWorkers) {
    // Farmers and free workers add up to nine: with freeWorkers 1 there are 8 on the farms and 1
    // idle. The posts below are emptied to keep that sum.
    civilization.getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(9 - freeWorkers);
    civilization.getBuildingTechByCardId(Card::ID_BRONZE)->setWorkers(0);
    civilization.getBuildingTechByCardId(Card::ID_PHILOSOPHY)->setWorkers(0);
    civilization.getMilitaryTechByCardId(Card::ID_WARRIOR)->setUnits(0);
    civilization.getStats().setFreeWorkers(freeWorkers);
    // Has to come last, since the workers and units were set directly on the cards and the counted
    // values must follow them.
    civilization.recountStats();
}

TEST(BrainTest, RebellionStopsTheProduction) {
    const TestMatch match;
    match->setRoundNumber(1);
    Civilization* civilization = match.civilization(0);
    // With no free worker to make up for the missing happiness the city rebels; one idle person
    // further down is enough to calm it.
    makeUnrest(*civilization, 0);
    EXPECT_TRUE(match.brain()->checkRebellion(civilization));
    match.brain()->doProductionPhase(match.player(0));
    EXPECT_EQ(civilization->getFood(), 0);
    EXPECT_FALSE(civilization->getMilitaryHand()->hasCards());
    // A rebellion still leaves a production record. It carries the revolution mark and no
    // consumption, because nothing was produced or eaten.
    EXPECT_TRUE(lastMove(match).getRevolution());
    EXPECT_EQ(lastMove(match).getConsumption(), 0);

    // The same match goes on. Food and hand were both empty after the rebellion, so whatever is
    // found below comes from this second production.
    makeUnrest(*civilization, 1);
    EXPECT_FALSE(match.brain()->checkRebellion(civilization));
    match.brain()->doProductionPhase(match.player(0));
    EXPECT_GT(civilization->getFood(), 0);
    EXPECT_FALSE(lastMove(match).getRevolution());
    EXPECT_EQ(lastMove(match).getConsumption(), 1);
    EXPECT_GT(lastMove(match).getMilitaryActionsUsed(), 0);
    // In a production record this field holds the number of cards drawn. The hand was empty
    // before, so its size must match.
    EXPECT_EQ(lastMove(match).getMilitaryActionsUsed(), civilization->getMilitaryHand()->getSize());
}

TEST(BrainTest, MilitaryActionsThatAreLeftBringCardsThreeAtMost) {
    // Pairs of free military actions and expected cards: 2 actions bring 2 cards, while 5 stop at
    // the cap of 3.
    for (const auto& [actions, cards] : {std::pair{0, 0}, {2, 2}, {5, 3}}) {
        const TestMatch match;
        match->setRoundNumber(1);
        match.civilization(0)->getStats().setFreeMilitaryActions(actions);
        // The forecast and the real draw are checked against the same number, so the two cannot
        // drift apart unnoticed.
        EXPECT_EQ(match.brain()->countCardsToDraw(*match.player(0)), cards);
        match.brain()->doProductionPhase(match.player(0));
        EXPECT_EQ(match.civilization(0)->getMilitaryHand()->getSize(), cards);
    }
}

TEST(BrainTest, TheJournalHoldsTheCorruptionThatWasPaid) {
    // Each miner brings one resource. With 5 food in store nothing is paid; with 6, two miners
    // bring 2 and both are lost; with 10, three miners bring 3 and all are lost. The loss thus
    // falls on what has just been produced.
    const struct { int food, miners, paid; } cases[] = {{5, 2, 0}, {6, 2, 2}, {10, 3, 3}};
    for (const auto& [food, miners, paid] : cases) {
        const TestMatch match;
        Civilization* civilization = match.civilization(0);
        civilization->addFood(food);
        civilization->getBuildingTechByCardId(Card::ID_BRONZE)->setWorkers(miners);
        match.brain()->doProductionPhase(match.player(0));
        EXPECT_EQ(civilization->getResources(), miners - paid);
        // The journal must name the amount really taken, the same one that is missing from the
        // stock above.
        EXPECT_EQ(lastMove(match).getCorruption(), paid);
    }
}

TEST(BrainTest, ThoseWhoLeftProduceNothingButStayOnRecord) {
    const TestMatch match;
    // The city is also ripe for rebellion. The record below still shows no revolution, which
    // proves that having left is considered before unrest.
    makeUnrest(*match.civilization(0), 0);
    match.player(0)->leaveMatch();
    match.brain()->doProductionPhase(match.player(0));
    EXPECT_EQ(match.civilization(0)->getFood(), 0);
    // The entry is written even though nothing was produced, so the journal has no gap for this
    // turn.
    EXPECT_EQ(lastMove(match).getAction(), PRODUCTION);
    EXPECT_FALSE(lastMove(match).getRevolution());
}

// ---- Seats ----

TEST(BrainTest, SeatsComeInTurnOrder) {
    const TestMatch match(4);
    // Every order below starts at seat 2 and wraps around: 2, 3, 0, 1.
    match->setTurnOwner(match.player(2)->getId());
    // Seat 1 is passed twice and comes out once, so the result is a set of seats in turn order.
    EXPECT_THAT(match.brain()->sortCivilizations({0, 1, 3, 1}), ElementsAre(3, 0, 1));
    EXPECT_THAT(match.brain()->getAllCivilizations(), ElementsAre(2, 3, 0, 1));
    // Counting up from seat 1 the way leads over 2 to 3 and only then to 0, so 3 is nearer
    // although 0 is the neighbouring number.
    EXPECT_EQ(match.brain()->getNearestPos(1, {0, 3}), 3);
    // The starting seat itself counts as the nearest when it is among the candidates.
    EXPECT_EQ(match.brain()->getNearestPos(1, {0, 3, 1}), 1);
    EXPECT_EQ(match.brain()->getNearestPos(1, {}), -1);

    // Seat 3 drops out of all three lists below, whether or not it has free workers.
    match.player(3)->leaveMatch();
    match.civilization(0)->getStats().setFreeWorkers(0);
    EXPECT_THAT(match.brain()->getCivilizationsWithoutFreeWorker(), ElementsAre(0));
    EXPECT_THAT(match.brain()->getCivilizationsWithFreeWorker(), ElementsAre(2, 1));
    EXPECT_THAT(match.brain()->getPlayingCivilizations(), ElementsAre(2, 0, 1));

    // The leader belongs to seat 3, which has left, and is still found. This question does not
    // skip those who are gone.
    match.civilization(3)->setLeader(TestMatch::card(Card::ID_LEADER_INDUSTRIALIST));
    EXPECT_TRUE(match.brain()->isIndustrialistInPlay());
}

// ---- The calendar ----

TEST(BrainTest, TheCalendarSlowsDown) {
    // Gives the year reached from lastYear after a number of actions at a table of that many
    // seats.
    struct Case {
        int seats;
        int lastYear;
        int actions;
        int year;
    };
    // The step is chosen by the starting year and is not split at a border: two seats go from 1499
    // to 1515, a step of 16, while from 1500 the step is 14. Several actions multiply it, as 10
    // times 5 years lead from 1900 to 1950. Zero or fewer actions leave the year alone.
    for (const Case& each : {
             Case{2, -4000, 1, -2000},
             {4, -4000, 2, 0},
             {2, -2000, 2, 0},
             {3, -2000, 1, -1600},
             {4, -200, 1, 0},
             {2, 0, 4, 100},
             {4, 499, 1, 513},
             {3, 500, 1, 518},
             {2, 1499, 1, 1515},
             {2, 1500, 1, 1514},
             {3, 1900, 10, 1950},
             {2, 1200, 0, 1200},
             {2, 1200, -1, 1200},
         }) {
        const TestMatch match(each.seats);
        EXPECT_EQ(match.brain()->getCurrentYear(each.lastYear, each.actions), each.year) << each.lastYear;
    }

    const TestMatch match(4);
    // The position within the match matters too. Two actions from -1000 cover 100 years here, and
    // 400 once the round number is 1.
    match->setTurnNumber(3);
    EXPECT_EQ(match.brain()->getCurrentYear(-1000, 2), -900);
    match->setRoundNumber(1);
    EXPECT_EQ(match.brain()->getCurrentYear(-1000, 2), -600);
}

// ---- Records ----

TEST(BrainTest, RecordsAMoveOfThePlayerOnTurn) {
    TestMatch match;
    // Any round other than the starting one will do; it has to turn up again in the entry.
    match->setRoundNumber(3);
    const int actionNumber = match->getActionNumber();
    // The move is described by keys with whole numbers, flags included: 1 for the new worker is
    // read back as true, and a key that is not given, as for units, reads as false.
    match.brain()->onActionTaken({{Brain::ACTION_PERFORMED_ACTION, UPGRADE_UNIT},
                                  {Brain::ACTION_CIVIL_ACTIONS, 1},
                                  {Brain::ACTION_UPGRADE_TO_CARD_ID, Card::ID_WARRIOR},
                                  {Brain::ACTION_NEW_WORKER, 1}});
    EXPECT_EQ(match.recordedMoves, 1);
    EXPECT_EQ(match->getActionNumber(), actionNumber + 1);
    const Entry* entry = match->getJournal()->getLastEntry();
    // The counter is raised before the entry is written, so the entry carries the new number and
    // not the old one.
    EXPECT_EQ(entry->getActionNumber(), actionNumber + 1);
    EXPECT_EQ(entry->getPlayerId(), match.player(0)->getId());
    // The year has moved on as well, to the -2000 that the first calendar case reaches from -4000
    // with one action.
    EXPECT_EQ(entry->getYear(), -2000);
    EXPECT_EQ(entry->getRoundNumber(), 3);
    EXPECT_EQ(entry->getPhase(), Match::MAIN_PHASE);
    EXPECT_EQ(lastMove(match).getAction(), UPGRADE_UNIT);
    EXPECT_EQ(lastMove(match).getUpgradeToCardId(), Card::ID_WARRIOR);
    EXPECT_TRUE(lastMove(match).getNewWorker());
    EXPECT_FALSE(lastMove(match).getForUnits());
}

TEST(BrainTest, RecordsWhatAPlayerLostWithoutCountingAMove) {
    TestMatch match;
    const int actionNumber = match->getActionNumber();
    // The second map carries lists of cards, and the player id puts the record in the name of
    // somebody who is not on turn.
    match.brain()->onActionTaken({{Brain::ACTION_PERFORMED_ACTION, PACTS_LOST_AT_ERA_END}},
                                 {{Brain::ACTION_ANTIQUE_PACTS, {221, 230}}}, match.player(1)->getId());
    EXPECT_THAT(lastMove(match).getAntiquePacts(), ElementsAre(221, 230));
    // A list that was not passed comes back empty.
    EXPECT_THAT(lastMove(match).getAntiqueCivilCards(), IsEmpty());
    // Unlike the upgrade above, this is something that happened to a player, so neither the action
    // number nor the count of recorded moves may rise.
    EXPECT_EQ(match->getActionNumber(), actionNumber);
    EXPECT_EQ(match.recordedMoves, 0);
}

TEST(BrainTest, AColonyIsLostOnlyWhenSomebodySettledIt) {
    const TestMatch match(3);
    // The auction is closed but has no winner yet, so nobody can have lost the colony to another.
    const auto auction = addAction(match, Card::ID_WEALTHY_TERRITORY, PendingAction::COLONY_CLOSED, 0);
    const int actionNumber = match->getActionNumber();
    match.brain()->onActionTaken(auction.get());
    EXPECT_EQ(match->getActionNumber(), actionNumber + 1);
    EXPECT_EQ(match.civilization(1)->getLostColonies(), 0);
    EXPECT_EQ(lastMove(match).getAction(), PENDING_ACTION_CLOSED);
    EXPECT_EQ(lastMove(match).getMilitaryActionsUsed(), 1);

    // The same auction is reported again, now with seat 1 as winner. A loss is counted for every
    // other seat, here 0 and 2, and not for the winner.
    auction->setWinnerId(match.player(1)->getId());
    match.brain()->onActionTaken(auction.get(), Brain::AT_MATCH_END);
    EXPECT_EQ(match.civilization(0)->getLostColonies(), 1);
    EXPECT_EQ(match.civilization(1)->getLostColonies(), 0);
    EXPECT_EQ(match.civilization(2)->getLostColonies(), 1);
    EXPECT_EQ(lastMove(match).getAction(), EVENT_AT_MATCH_END);
    // The closing move cost one military action; the same report at the end of the match costs
    // none.
    EXPECT_EQ(lastMove(match).getMilitaryActionsUsed(), 0);
}

TEST(BrainTest, ComputerPlayersEarnNoAchievements) {
    for (const bool isPerson : {true, false}) {
        const TestMatch match;
        if (!isPerson)
            match.player(0)->setType(Player::COMPUTER);
        // Passing the full number of stages makes each of the four wonders complete at once.
        for (int id : {Card::ID_PYRAMIDS, Card::ID_TAJ_MAHAL, Card::ID_EIFFEL_TOWER, Card::ID_INTERNET})
            match.civilization(0)->addWonderCard(TestMatch::card(id), TestMatch::card(id)->getStagesCount());
        RecordingActivity activity;
        // The platform says that somebody is signed in, so a missing unlock for the computer
        // player can only be due to the kind of player.
        activity.answer("isAuthorized()Z", true);
        match.brain()->onActionTaken({{Brain::ACTION_PERFORMED_ACTION, BUILD_WONDER_STAGES}});
        const std::string unlocked = std::string("unlock(") + Achievements::ACH_BUILDER + ")";
        // The flag serves as the expected count: exactly one unlock for a person, none for the
        // computer.
        EXPECT_EQ(std::ranges::count(activity.calls, unlocked), isPerson);
    }
}

// ---- Leaving ----

TEST(BrainTest, AnswersForThoseWhoLeave) {
    // Read from a fresh match, as every case below starts with the same number of warriors.
    const int warriors = TestMatch().civilization(0)->getMilitaryTechByCardId(Card::ID_WARRIOR)->getUnits();
    struct Case {
        const char* what;
        int cardId;
        int status;
        int statusAfter;
        int unitsLost;
        int response = -1; ///< none
    };
    // Seat 0 has acted and seat 1 leaves instead of answering. Where the defender's answer was
    // still due, the attacker's committed unit is spent and the attack cancelled; a pact is
    // declined, and colony auctions are resolved without a response. The event keeps its status,
    // but no longer waits for anybody.
    for (const Case& each : {
             Case{"pact", Card::ID_PEACE_TREATY, PendingAction::PACT_OFFERED, PendingAction::PACT_ANSWERED, 0,
                  PendingAction::PACT_DECLINED},
             {"raid", Card::ID_RAID, PendingAction::AGGRESSION_PLAYED, PendingAction::AGGRESSION_RESOLVED, 1,
              PendingAction::AGGRESSION_CANCELED},
             {"war", Card::ID_HOLY_WAR, PendingAction::WAR_ATTACKED, PendingAction::WAR_RESOLVED, 1,
              PendingAction::WAR_CANCELED},
             // The units went when the defender answered.
             {"slave", Card::ID_ENSLAVE, PendingAction::AGGRESSION_LOOTING,
              PendingAction::AGGRESSION_RESOLVED, 0, PendingAction::AGGRESSION_CANCELED},
             {"war won", Card::ID_HOLY_WAR, PendingAction::WAR_LOOTING, PendingAction::WAR_RESOLVED, 0,
              PendingAction::WAR_CANCELED},
             {"event", Card::ID_FORAY, PendingAction::EVENT_CHOOSING, PendingAction::EVENT_CHOOSING, 0},
             {"bid", Card::ID_WEALTHY_TERRITORY, PendingAction::COLONY_BIDDING,
              PendingAction::COLONY_RESOLVED, 0},
             {"settler", Card::ID_WEALTHY_TERRITORY, PendingAction::COLONY_SACRIFICE,
              PendingAction::COLONY_RESOLVED, 0},
         }) {
        const TestMatch match(3);
        const auto action = addAction(match, each.cardId, each.status, 0, {1});
        action->setReceiver(match.player(1)->getId());
        CivTechCard* units = match.civilization(0)->getMilitaryTechByCardId(Card::ID_WARRIOR);
        // One warrior is committed, so a case can lose one at most.
        action->setUnits({{units->getCard()->getId(), 1}});
        // The player who leaves must be on turn and also be the active one on this device;
        // leaveMatch refuses otherwise.
        match->setTurnOwner(match.player(1)->getId());
        gameClient->setActivePlayerPos(1);

        EXPECT_TRUE(match.brain()->leaveMatch(match.onTurn())) << each.what;
        EXPECT_FALSE(match.player(1)->isPlaying());
        EXPECT_FALSE(action->hasPlayers()) << each.what;
        EXPECT_EQ(action->getStatus(), each.statusAfter) << each.what;
        EXPECT_EQ(action->getResponse(), each.response) << each.what;
        EXPECT_EQ(units->getUnits(), warriors - each.unitsLost) << each.what;
        EXPECT_EQ(lastMove(match).getGiveUpPos(), 1);
        // The comparison stands for 1 or 0: only the card of the declined pact goes back to its
        // owner's hand.
        EXPECT_EQ(match.civilization(0)->getMilitaryHand()->getSize(), each.cardId == Card::ID_PEACE_TREATY);
    }
}

TEST(BrainTest, WhatWaitsForOthersGoesOnWithoutThoseWhoLeave) {
    // Seat 0 is on turn in a new match, so this time the attacker leaves. Seat 1 still owes an
    // answer, and the attack has to stay as it is until then.
    const TestMatch match(3);
    const auto attack = addAction(match, Card::ID_RAID, PendingAction::AGGRESSION_PLAYED, 0, {1});
    attack->setReceiver(match.player(1)->getId());
    ASSERT_TRUE(match.brain()->leaveMatch(match.onTurn()));
    EXPECT_EQ(attack->getStatus(), PendingAction::AGGRESSION_PLAYED);
    EXPECT_THAT(attack->getPlayersVector(), ElementsAre(1));
}

TEST(BrainTest, NotEverybodyCanGiveUp) {
    struct Case {
        const char* what;
        void (*prepare)(const TestMatch&);
    };
    // Each preparation spoils exactly one condition of an otherwise valid departure.
    for (const Case& each : {
             Case{"another one plays", [](const TestMatch&) { gameClient->setActivePlayerPos(1); }},
             {"a computer player",
              [](const TestMatch& match) { match.player(0)->setType(Player::COMPUTER); }},
             {"a mission", [](const TestMatch& match) { match->setMissionId(1); }},
             {"the match is over", [](const TestMatch& match) { match->endMatch(); }},
             {"a played event still flies", [](const TestMatch& match) { match.world()->setEventDue(true); }},
         }) {
        const TestMatch match;
        // Asked before the preparation, so the refusal afterwards can only come from it. As
        // gameClient is shared by all matches, this also shows that the first case leaves nothing
        // behind for the next.
        EXPECT_TRUE(match.brain()->canLeaveMatch(match.onTurn()));
        each.prepare(match);
        EXPECT_FALSE(match.brain()->leaveMatch(match.onTurn())) << each.what;
        EXPECT_TRUE(match.player(0)->isPlaying()) << each.what;
    }
    const TestMatch match;
    ASSERT_TRUE(match.brain()->leaveMatch(match.onTurn()));
    EXPECT_FALSE(match.brain()->leaveMatch(match.onTurn())) << "nobody gives up twice";
}

TEST(BrainTest, WarsEndWithThosePlayersWhoLeave) {
    const TestMatch match(4);
    // Enters the war directly with both sides, without cards in hand or actions being spent.
    const auto declare = [&](int seat, int targetSeat, int cardId) {
        match.civilization(seat)->addWar(dynamic_cast<WarCard*>(TestMatch::card(cardId)), seat,
                                         match.civilization(targetSeat), targetSeat, 0);
    };
    // The leaving seat 0 is the attacker in the first war, the target in the second and has no
    // part in the third.
    declare(0, 1, Card::ID_HOLY_WAR);
    declare(2, 0, Card::ID_WAR_OVER_CULTURE);
    declare(3, 1, Card::ID_WAR_OVER_TERRITORY);
    ASSERT_TRUE(match.brain()->leaveMatch(match.onTurn()));
    EXPECT_FALSE(match.civilization(0)->hasAnyWar());
    EXPECT_FALSE(match.civilization(2)->hasAnyWar());
    // Seat 1 was attacked twice and keeps only the war of seat 3.
    EXPECT_EQ(match.civilization(1)->getWars().size(), 1U) << "the war between others goes on";
    EXPECT_TRUE(match.civilization(3)->hasMyWar());
}

TEST(BrainTest, PactsEndWithThosePlayersWhoLeave) {
    const TestMatch match(3);
    const auto offer = addAction(match, Card::ID_OPEN_BORDER_AGREEMENT, PendingAction::PACT_OFFERED, 0, {1});
    offer->setReceiver(match.player(1)->getId());
    match->setTurnOwner(match.player(1)->getId());
    // Remembered before the pact, since accepting it brings one free military action that must
    // vanish again with it.
    const int actions = match.civilization(0)->getStats().getFreeMilitaryActions();
    match.brain()->respondPactCard(match.player(1), PendingAction::PACT_ACCEPTED);
    EXPECT_TRUE(match.civilization(0)->hasMyPact());
    EXPECT_TRUE(match.civilization(1)->hasPact(Card::ID_OPEN_BORDER_AGREEMENT));
    EXPECT_EQ(match.civilization(0)->getStats().getFreeMilitaryActions(), actions + 1);

    gameClient->setActivePlayerPos(1);
    ASSERT_TRUE(match.brain()->leaveMatch(match.onTurn()));
    EXPECT_FALSE(match.civilization(0)->hasMyPact());
    EXPECT_FALSE(match.civilization(1)->hasPact(Card::ID_OPEN_BORDER_AGREEMENT));
    EXPECT_EQ(match.civilization(0)->getStats().getFreeMilitaryActions(), actions);
    // The counted total is checked besides the free actions, because ending the pact has to take
    // back both.
    EXPECT_EQ(match.civilization(0)->getStatsCounted().getMilitaryActions(), 2);
}

} // namespace
} // namespace zelvane::civ
