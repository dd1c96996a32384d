// Aggressions and wars on the real table, from the card in the hand to the next phase.
#include "dialogs/card/CardDialogNext.h"
#include "dialogs/fight/AttackDialog.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/move/ChoiceGrid.h"
#include "dialogs/move/Grids.h"
#include "dialogs/move/HandDialog.h"
#include "dialogs/picker/SacrificeResourceDialog.h"
#include "dialogs/picker/SelectCardsDialog.h"
#include "framework/Achievements.h"
#include "framework/PersistentData.h"
#include "game/journal/Journal.h"
#include "game/world/Deck.h"
#include "game/world/Track.h"
#include "scene/match/HandOver.h"
#include "scene/match/MatchScreens.h"
#include "stage/FightStage.h"
#include "view/card/SmallCards.h"

namespace zelvane::civ {
namespace {

using testing::Contains;
using testing::ElementsAre;
using Texts = std::vector<std::string>;

// Gives the tests their common steps: a fight is begun by playing a card or by planting a war, the
// dialogs are answered one after another, and the result is read from the match, the journal and
// the recorded activity calls.
class FightsTest : public FightStage {
protected:
    // Sets the number of warriors rather than adding to it: with 9 against the one warrior of an
    // untouched city, the lead is 8.
    static void arm(int seat, int warriors) { DevelopedCity(seat).employ({{Card::ID_WARRIOR, warriors}}); }
    static bool isWar(int cardId) { return card(cardId)->getKind() == Card::KIND_WAR; }

    /// Gives the simplest answer to whatever the uppermost dialog asks.
    void answer() {
        Dialog* dialog = dialogs->getLastDialog();
        // Dispatches on the tag of the uppermost dialog. One that isn't listed is closed with the
        // back key, so a question that must be answered needs its own case here.
        switch (dialog->getDialogTag()) {
        case AttackDialog::TAG:
            return choose(NodeName::CONFIRM_FIGHT);
        case CivConfirmDialog::TAG:
            return choose("YES");
        case SacrificeResourceDialog::TAG:
            // Two resources and one food are the source of the "+2*" and "+1@" that CASES expects
            // of the plundering cards.
            for (const int stat : {Stat::RESOURCE, Stat::RESOURCE, Stat::FOOD})
                choose(NodeName::oneMore(stat));
            return choose(NodeName::CONFIRM_CHOICE);
        case SelectCardsDialog::TAG:
            tap(findAll<SpriteCard>(dialog).front());
            waitUntilIdle();
            return choose(NodeName::CONFIRM_CHOICE);
        case Grids::TYPE_TAG:
        case Grids::BUILD_TAG: {
            const std::string laboratory = ChoiceGrid::getButtonName(Card::ID_PHILOSOPHY);
            // The worker to lose may belong to either side, so the Brain is asked for the seat.
            // Its laboratory is chosen if somebody works there, otherwise the bronze mine's
            // button.
            const bool hasScientists =
                civilization(gameClient->getBrain()->getSeatLosingWorker(match().getCurrentPlayer()))
                    .getLabWorkers() > 0;
            return choose(hasScientists ? laboratory : ChoiceGrid::getButtonName(Card::ID_BRONZE));
        }
        default:
            pressBack();
            return waitUntilIdle();
        }
    }
    void answerAll() {
        for (int answers = 0; dialogs->getLastDialog() && !HasFailure(); ++answers) {
            // A dialog that comes back after each answer would loop forever without this limit.
            // The assertion leaves only this helper, and the failure it records also ends the
            // loops that ask HasFailure().
            ASSERT_LT(answers, 40) << "dialog " << dialogs->getLastDialog()->getDialogTag() << " stays";
            answer();
        }
    }
    int answerAllAndCountDeclaredWars() {
        int told = 0;
        // Looks before it answers, so the news counts once for each dialog during which it is
        // visible; if it were told again, the sum would be 2.
        for (; dialogs->getLastDialog() && !HasFailure(); answer())
            told += sees("WAR_DECLARED");
        return told;
    }
    /// As if seat 0 had declared it in the round before.
    void beginWar(int cardId, int enemy) {
        declareWar(cardId, 0, enemy);
        refresh();
        // Ending the phase is what brings up a war that is due; a cancelled one is reopened in the
        // same way.
        endPhase();
    }
    void beginFight(int cardId, int enemy) {
        // Playing a war card would only declare it, so a war is planted as already declared, while
        // an aggression is really played from the hand.
        isWar(cardId) ? beginWar(cardId, enemy) : playAgainst(cardId, enemy);
    }

    /// A war that is fought doesn't use up the political phase.
    void expectAttackerOnTurn(bool isAfterWar = false) {
        // No fight may be pending, seat 0 must be on turn and the scene must let the phase end. An
        // aggression has used up politics, so the main phase follows it.
        EXPECT_FALSE(pendingAction());
        EXPECT_EQ(match().getCurrentPlayerPos(), 0);
        EXPECT_EQ(match().getPhase(), isAfterWar ? Match::POLITICAL_PHASE : Match::MAIN_PHASE);
        EXPECT_TRUE(scene().canEndPhase());
    }
    /// What the journal tells of the only fight so far.
    Texts reviewLoot() {
        const std::vector<PendingAction*> fights = match().getJournal()->getPendingActionsFromLastRound();
        // A text that no expected loot contains makes the comparison fail, where front() of an
        // empty list would be undefined.
        if (fights.empty())
            return {"no fight"};
        scene().getScreens().showAction(fights.front());
        waitUntilIdle();
        Texts amounts = sees(NodeName::LOOT) ? getTexts(find(NodeName::LOOT)) : Texts();
        // Keeps a sign, digits and one closing character, as in "+3*" or "-5#". Names, strengths
        // such as "2%" and other captions of the panel are dropped.
        std::erase_if(amounts, [](const std::string& text) {
            return !testing::Value(text, testing::MatchesRegex("[-+][0-9]+[^ ]"));
        });
        // Closes the fight again, so that the steps after the review start without its dialog.
        choose(NodeName::CONFIRM_FIGHT);
        return amounts;
    }
    int countCalls(const char* achievement) const {
        return int(std::ranges::count_if(activity.calls, [=](const std::string& call) {
            // The closing bracket and the comma end the identifier, so an achievement whose name
            // merely begins with this one isn't counted.
            return call == std::string("unlock(") + achievement + ")" ||
                   call.starts_with(std::string("increment(") + achievement + ",");
        }));
    }
};

// What is shown

TEST_F(FightsTest, TheStrengthShownBeforeAnAttackLeavesOutThePactThatItEnds) {
    // The pact is with seat 1. Attacking that seat ends it and leaves the two warriors, 2;
    // attacking seat 2 keeps it, which gives 7 or 6. Before a target is chosen both ends are
    // shown, as "2-7%".
    const struct {
        int pact;
        bool isOnlyRival;
        const char* ownStrength;
    } cases[] = {{Card::ID_PROMISE_OF_MILITARY_PROTECTION, false, "2-7%"},
                 {Card::ID_MILITARY_PACT, false, "2-6%"},
                 {Card::ID_MILITARY_PACT, true, "2%"}};
    for (const auto& [pact, isOnlyRival, ownStrength] : cases) {
        startPolitics({PERSON, PERSON, PERSON});
        // With the third player gone, the partner of the pact is the only target left, so the
        // range shrinks to a single "2%".
        if (isOnlyRival)
            match().getPlayer(2)->leaveMatch();
        civilization(0).addPact(static_cast<PactCard*>(card(pact)), 0, false, &civilization(1), 1);
        arm(0, 2);
        arm(1, 4);
        DevelopedCity(0).hold({Card::ID_PLUNDER});
        refresh();
        hand().show(HandSide::Military);
        waitUntilIdle();
        const engine::Point held = getMiddle(*hand().findCard(card(Card::ID_PLUNDER)));
        press(held);
        moveTo({held.x, 200});
        pass(0.5f);
        EXPECT_THAT(getTexts(), testing::IsSupersetOf({ownStrength, "4%"})) << "above the dragged card";
        // The card goes back to where it was picked up before it is released, so the drag only
        // shows the strengths and plays nothing.
        moveTo(held);
        release();
        waitUntilIdle();

        tap(hand().findCard(card(Card::ID_PLUNDER)));
        waitUntilIdle();
        choose(NodeName::PLAY_CARD);
        EXPECT_THAT(getTexts(dialogs->getLastDialog()), testing::IsSupersetOf({ownStrength, "4%"}));
        // Once the partner is the target the range is settled: 2 against 4, and the pending action
        // must store the same 2.
        choose(NodeName::target(1));
        EXPECT_THAT(getTexts(dialogs->getLastDialog()), testing::IsSupersetOf({"2%", "4%"}));
        choose(NodeName::CONFIRM_FIGHT);
        EXPECT_EQ(pendingAction()->getAggressorAttack(), 2);
    }
}

// The winner's gain doesn't depend on what the loser can pay: "+7#" stays as in CASES, but the
// line "-5#" is missing because there is no culture to lose.
TEST_F(FightsTest, ALoserWhoHadNothingLosesNothing) {
    startPolitics();
    arm(0, 9);
    civilization(1).getStats().setCulture(0);
    playAgainst(Card::ID_ARMED_INTERVENTION, 1);
    answerAll();
    EXPECT_THAT(reviewLoot(), ElementsAre("+7#"));
}

TEST_F(FightsTest, FourCivicsInTheLootLeaveRoomForEachOthersNames) {
    startPolitics();
    setCardNamesShown(true);
    // The fight is put together by hand as a closed and won war, since only the layout of its
    // dialog matters here.
    const auto fight = PendingAction::create(card(Card::ID_WAR_OVER_TECHNOLOGY), PendingAction::WAR_CLOSED,
                                             match().getPlayer(0)->getId());
    fight->setReceiver(match().getPlayer(1)->getId());
    fight->setWinnerId(match().getPlayer(0)->getId());
    fight->setResponse(PendingAction::WAR_WON);
    // The loot is one map for both kinds of entries: amounts under the number of a stat, and won
    // cards under their id with the value 1.
    PendingAction::Numbers loot{{Stat::SCIENCE, 9}};
    for (const int civic :
         {Card::ID_CODE_OF_LAWS, Card::ID_MASONRY, Card::ID_CARTOGRAPHY, Card::ID_MILITARY_THEORY})
        loot[card(civic)->getId()] = 1;
    fight->setLoot(loot);
    AttackDialog::createForInfo(dialogs, fight.get())->open();
    waitUntilIdle();

    const std::vector<SpriteCard*> civics = findAll<SpriteCard>(find(NodeName::LOOT));
    ASSERT_EQ(civics.size(), 4u);
    for (std::size_t next = 1; next < civics.size(); ++next) {
        // Each card is compared with the one before it: the name of the earlier card must begin
        // higher than the top edge of the next, or that card would cover it.
        const float edge = civics[next]->convertToWorldSpace({0, SMALL_CARD.height}).y;
        const engine::Label* name = findAll<engine::Label>(civics[next - 1]->findByName("name panel")).at(0);
        EXPECT_GT(name->convertToWorldSpace({}).y, edge) << name->getText();
    }
}

TEST_F(FightsTest, ADeclaredWarIsToldOnceInTheNextTurnWhateverItBeginsWith) {
    const struct {
        const char* beginning;
        bool skipsPolitics;
        bool hasOwnWar;
    } cases[] = {{"politics", false, false}, {"main phase", true, false}, {"own war", true, true}};
    for (const auto& [beginning, skipsPolitics, hasOwnWar] : cases) {
        SCOPED_TRACE(beginning);
        startPolitics({PERSON, PERSON, PERSON});
        // Three seats with two phases each make six, so after five the next endPhase() hands the
        // turn back to seat 0.
        passPhases(5);
        match().getPlayer(0)->setSkipsMilitaryPhase(skipsPolitics);
        // The current turn number makes this a fresh declaration, still to be told. beginWar()
        // leaves the number out for a war that is due.
        declareWar(Card::ID_HOLY_WAR, 1, 0, match().getTurnNumber());
        if (hasOwnWar)
            declareWar(Card::ID_WAR_OVER_CULTURE, 0, 2);
        endPhase();
        int told = answerAllAndCountDeclaredWars();
        // With politics the turn has two phases, and both are searched: news told in the first
        // must not come again in the second.
        if (!skipsPolitics)
            endPhase();
        told += answerAllAndCountDeclaredWars();
        EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
        EXPECT_EQ(match().getCurrentPlayerPos(), 0);
        EXPECT_EQ(told, 1);
        EXPECT_FALSE(civilization(0).hasMyWar()) << "it is fought even without politics";
        EXPECT_FALSE(match().getPlayer(0)->getSkipsMilitaryPhase()) << "only one phase was skipped";

        // The saved match must remember that the news was told, so opening it again brings up no
        // dialog.
        openSaved(PersistentData::getLastSavedData());
        takeDevice();
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
    }
}

TEST_F(FightsTest, WhoContinuesInAFightIsToldTheNewsAfterItOnlyIfItIsTheOwnWar) {
    const struct {
        const char* moment;
        int cardId;
        bool isAttacked;
    } cases[] = {{"before the own war", Card::ID_WAR_OVER_CULTURE, false},
                 {"in the own war", Card::ID_WAR_OVER_CULTURE, true},
                 {"in an aggression, after the news", Card::ID_SPY, true}};
    for (const auto& [moment, cardId, isAttacked] : cases) {
        SCOPED_TRACE(moment);
        startPolitics({PERSON, PERSON, PERSON});
        // A fought war leaves politics open, an aggression uses it up. Skipping politics for the
        // wars lets all three cases end in the main phase.
        match().getPlayer(0)->setSkipsMilitaryPhase(isWar(cardId));
        declareWar(Card::ID_HOLY_WAR, 1, 0, match().getTurnNumber());
        beginFight(cardId, 2);
        // Decides where the match is saved: before the attacker has confirmed anything, or with
        // the attack already under way.
        if (isAttacked)
            choose("ATTACK");
        openSaved(match().saveToString());
        waitUntilIdle();
        // The comparison uses isWar() as a number: 1 when the news still has to follow the own
        // war, 0 for the aggression, which was played after the news.
        EXPECT_EQ(answerAllAndCountDeclaredWars(), isWar(cardId));
        EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
    }
}

// Every card

struct Case {
    int cardId;
    /// With a lead of 8, against the city of `enrich`.
    Texts loot;
};
// Plus is the winner's line and minus the loser's. An empty list means that no signed amount is
// shown, not that nothing is won: AComputerIsBeaten requires loot for these cards too.
const Case CASES[] = {
    {Card::ID_ENSLAVE, {"+3*", "-1~"}},
    {Card::ID_PLUNDER, {"+2*", "+1@", "-2*", "-1@"}},
    {Card::ID_PLUNDER_2, {"+2*", "+1@", "-2*", "-1@"}},
    {Card::ID_PLUNDER_3, {"+2*", "+1@", "-2*", "-1@"}},
    {Card::ID_RAID, {"+2*"}},
    {Card::ID_RAID_2, {"+4*"}},
    {Card::ID_RAID_3, {"+4*"}},
    {Card::ID_ANNEX, {}},
    {Card::ID_ASSASSINATE, {"+3#"}},
    {Card::ID_SABOTAGE, {"+0#"}},
    {Card::ID_SPY, {"+5$", "-5$"}},
    {Card::ID_ARMED_INTERVENTION, {"+7#", "-5#"}},
    {Card::ID_WAR_OVER_CULTURE, {"+5#", "-5#"}},
    {Card::ID_WAR_OVER_CULTURE_3, {"+5#", "-5#"}},
    {Card::ID_WAR_OVER_RESOURCES, {"+2*", "+1@", "-2*", "-1@"}},
    {Card::ID_WAR_OVER_TECHNOLOGY, {"+2$"}},
    {Card::ID_WAR_OVER_TERRITORY, {"+3_", "-3_"}},
    {Card::ID_HOLY_WAR, {"+6#", "-2~"}},
};

// Runs each of its tests once per entry of CASES, with the helpers of FightsTest at hand.
class EveryFightTest : public FightsTest, public testing::WithParamInterface<Case> {
protected:
    static int cardId() { return GetParam().cardId; }
};
// The card id becomes the end of the test's name. Names must be unique within a suite, so a card
// may stand in CASES only once.
INSTANTIATE_TEST_SUITE_P(Cards, EveryFightTest, testing::ValuesIn(CASES),
                         [](const auto& info) { return std::to_string(info.param.cardId); });

TEST_P(EveryFightTest, TheAttackerWinsAndTakesTheLoot) {
    for (const auto& seats : {std::vector{PERSON, PERSON}, {PERSON, PERSON, PERSON}}) {
        startPolitics(seats);
        arm(0, 9);
        // The amounts in CASES count on this wealth of the loser, together with the lead of 9 - 1
        // = 8.
        enrich(1);
        beginFight(cardId(), 1);
        answerAll();
        expectAttackerOnTurn(isWar(cardId()));
        EXPECT_EQ(reviewLoot(), GetParam().loot);
    }
}

TEST_P(EveryFightTest, TheDefenderHoldsAndWinsWhatAWarIsAbout) {
    startPolitics({PERSON, PERSON, PERSON});
    arm(1, 9);
    // The loser has to be the rich one. A lost war costs the attacker, so seat 0 is enriched; a
    // repelled aggression yields nothing, whatever seat 1 owns.
    enrich(isWar(cardId()) ? 0 : 1);
    beginFight(cardId(), 1);
    answerAll();
    expectAttackerOnTurn(isWar(cardId()));
    EXPECT_EQ(reviewLoot(), isWar(cardId()) ? GetParam().loot : Texts());
    // The bool serves as a count: exactly one call after a lost war and none after a failed
    // aggression.
    EXPECT_EQ(countCalls(Achievements::ACH_LOSE_WAR), isWar(cardId()));
}

TEST_P(EveryFightTest, AComputerIsBeaten) {
    startPolitics({PERSON, COMPUTER});
    arm(0, 15);
    enrich(1);
    beginFight(cardId(), 1);
    answerAll();
    expectAttackerOnTurn(isWar(cardId()));
    // Shows that the fight can be opened from the journal. Its amounts aren't compared; the check
    // below only asks that the loot isn't empty.
    reviewLoot();
    EXPECT_FALSE(match().getJournal()->getPendingActionsFromLastRound().at(0)->getLoot().empty());
}

TEST_P(EveryFightTest, AComputerAttacksAndThePersonSeesTheOutcomeInTheNextTurn) {
    startPolitics({PERSON, COMPUTER, COMPUTER});
    enrich(0);
    arm(1, 9);
    // The person's two phases are taken directly on the match, which puts the computer on turn.
    match().takePoliticalPhase({});
    match().takeMainPhase({});
    Player* computer = match().getCurrentPlayer();
    Brain& rules = *gameClient->getBrain();
    // A war is planted and the hand-over started. An aggression needs the card in the hand and
    // actions to pay for it before the Brain can play it; endPhase() then lets the scene carry on
    // from there.
    if (isWar(cardId())) {
        declareWar(cardId(), 1, 0);
        scene().getHandOver().begin();
    } else {
        DevelopedCity(1).hold({cardId()});
        giveActions(1);
        ASSERT_TRUE(rules.playAggressionCard(computer, static_cast<AggressionCard*>(card(cardId())), 0, {}));
        scene().endPhase();
    }
    waitUntilIdle();
    ASSERT_TRUE(sees(isWar(cardId()) ? "DEFEND_WAR" : "DEFEND_AGGRESION"));

    const char* outcome = isWar(cardId()) ? "WAR_WON" : "AGGRESSION_WON";
    // Stops as soon as the outcome is visible, because one more answer would confirm it away. The
    // limit of 20 ends the loop if it never appears.
    for (int answers = 0; answers < 20 && dialogs->getLastDialog() && !sees(outcome); ++answers)
        answer();
    EXPECT_TRUE(sees(outcome));
    EXPECT_TRUE(sees(NodeName::LOOT));
    EXPECT_THAT(getTexts(dialogs->getLastDialog()), Contains(testing::StartsWith("1/")));
    answerAll();
    EXPECT_EQ(match().getPhase(), Match::POLITICAL_PHASE);
    EXPECT_TRUE(scene().canEndPhase());
}

// Sacrifices and defence cards

class EnslavingTest : public FightsTest {
protected:
    /// Three warriors, of whom two are an army, are all thrown in; then the defender has the device.
    void attackWithEverybody() {
        startPolitics();
        civilization(0).addCard(card(Card::ID_FIGHTING_BAND));
        arm(0, 3);
        DevelopedCity(1).hold({Card::ID_DEFENSE_1, Card::ID_DEFENSE_2});
        playAgainst(Card::ID_ENSLAVE, 1);
        choose(NodeName::FIGHT_UNITS);
        Texts sums;
        // The second warrior completes the army and adds 1 more, so the sums run 1, 3, 4. The
        // fourth tap finds no warrior left and must change nothing.
        for (int taps = 0; taps < 4; ++taps) {
            choose(NodeName::oneMore(Card::ID_WARRIOR));
            sums.push_back(read(NodeName::CHOICE_TOTAL));
        }
        EXPECT_THAT(sums, ElementsAre("1%", "3%", "4%", "4%"));
        choose(NodeName::CONFIRM_CHOICE);
        // The strength of the city, 3 warriors and 1 for the army, is joined by the 4 of the
        // sacrifice. The defender's sum stays hidden until the device has changed hands.
        EXPECT_EQ(read(NodeName::ATTACKER_SUM), "8%");
        EXPECT_EQ(read(NodeName::DEFENDER_SUM), "?");
        choose("ATTACK");
        takeOverDevice();
        EXPECT_EQ(read(NodeName::DEFENDER_SUM), "1%");
    }
    // Opens the picker, taps the cards and confirms. Cards from an earlier call stay chosen, so
    // only those that change are passed.
    void toggleCards(std::initializer_list<int> cardIds) {
        choose(NodeName::FIGHT_CARDS);
        for (const int cardId : cardIds) {
            tap(hand().findCard(card(cardId)));
            waitUntilIdle();
        }
        choose("OK");
    }
};

TEST_F(EnslavingTest, TheDefenderIsWarnedAndHoldsWithATie) {
    attackWithEverybody();
    // Nothing has been staked yet, so confirming must ask first; NO leads back to the same fight.
    choose(NodeName::CONFIRM_FIGHT);
    ASSERT_TRUE(sees("DONT_WANT_TO_DEFEND"));
    choose("NO");
    toggleCards({Card::ID_DEFENSE_1});
    EXPECT_EQ(read(NodeName::DEFENDER_SUM), "3%");
    toggleCards({Card::ID_DEFENSE_2});
    choose(NodeName::FIGHT_UNITS);
    choose(NodeName::oneMore(Card::ID_WARRIOR));
    choose(NodeName::CONFIRM_CHOICE);
    // The sum is 1 for the city, 2 and 4 for the cards and 1 for the sacrificed warrior. That
    // equals the attacker's 8, and a tie is enough to hold.
    EXPECT_EQ(read(NodeName::DEFENDER_SUM), "8%");

    choose(NodeName::FIGHT_UNITS);
    choose(NodeName::oneFewer(Card::ID_WARRIOR));
    // CANCEL must throw away the warrior just taken back, so the sum remains 8.
    choose("CANCEL");
    EXPECT_EQ(read(NodeName::DEFENDER_SUM), "8%");
    choose(NodeName::CONFIRM_FIGHT);
    takeOverDevice();
    EXPECT_TRUE(sees("AGGRESSION_LOST"));
    EXPECT_FALSE(sees(NodeName::LOOT));
    choose(NodeName::CONFIRM_FIGHT);
    expectAttackerOnTurn();
    // What was sacrificed is gone for both sides, also for the defender who held: three warriors
    // here and one there.
    EXPECT_EQ(civilization(0).getMilitaryWorkers() + civilization(1).getMilitaryWorkers(), 0);
    EXPECT_EQ(civilization(1).getMilitaryHand()->getSize(), 0);
}

TEST_F(EnslavingTest, WhoGivesInLosesTheFreeWorkerAndKeepsTheCards) {
    attackWithEverybody();
    const int resources = civilization(0).getResources();
    toggleCards({Card::ID_DEFENSE_1});
    // Leaving the fight before it is confirmed drops the stake: the card is back in the hand, and
    // the fight that endPhase() reopens shows 1 again.
    pressBack();
    waitUntilIdle();
    choose(NodeName::MILITARY_TAB);
    EXPECT_TRUE(hand().findCard(card(Card::ID_DEFENSE_1)));
    endPhase();
    EXPECT_EQ(read(NodeName::DEFENDER_SUM), "1%");
    answerAll();
    expectAttackerOnTurn();
    // The 3 resources are the "+3*" of this card in CASES; the free worker is taken without a
    // question.
    EXPECT_EQ(civilization(0).getResources(), resources + 3);
    EXPECT_FALSE(civilization(1).getStats().hasFreeWorker());
    EXPECT_EQ(civilization(1).getMilitaryHand()->getSize(), 2);
}

TEST_F(FightsTest, WithoutAFreeWorkerTheDefenderChoosesTheSlaveAndWithoutAnybodyNobodyIsAsked) {
    for (const int workers : {1, 0}) {
        startPolitics();
        arm(0, 3);
        // Clears the other workplaces, so that the laboratory holds the last worker or nobody at
        // all.
        DevelopedCity(1).employ({{Card::ID_PHILOSOPHY, workers},
                                 {Card::ID_WARRIOR, 0},
                                 {Card::ID_BRONZE, 0},
                                 {Card::ID_AGRICULTURE, 0}});
        civilization(1).getStats().setFreeWorkers(0);
        playAgainst(Card::ID_ENSLAVE, 1);
        choose("ATTACK");
        takeOverDevice();
        for (const auto& [button, reason] : {std::pair{NodeName::FIGHT_UNITS, "NO_UNITS_TO_SACRIFICE"},
                                             {NodeName::FIGHT_CARDS, "NO_DEFENCE_CARDS_TO_PLAY"}}) {
            choose(button);
            EXPECT_TRUE(sees(reason));
            choose("OK");
        }
        choose(NodeName::CONFIRM_FIGHT);
        // The question comes while the defender still has the device, and only if there is a
        // worker to choose.
        EXPECT_EQ(isOpen(Grids::TYPE_TAG), workers > 0);
        answerAll();
        expectAttackerOnTurn();
        EXPECT_EQ(civilization(1).getLabWorkers(), 0);
    }
}

TEST_F(FightsTest, ADraggedCardAttacksOnceAndCardsOverTheLimitAreDiscardedAfterTheOutcome) {
    startPolitics();
    // Six cards are held and one is played. The remaining five are still too many, and after the
    // outcome one discarded card is enough for OK to go through.
    DevelopedCity(0).hold(
        {Card::ID_SPY, Card::ID_RAID, Card::ID_ANNEX, Card::ID_ENSLAVE, Card::ID_PLUNDER, Card::ID_SABOTAGE});
    refresh();
    drag(getMiddle(*hand().findCard(card(Card::ID_SPY))), {426, 330});
    waitUntilIdle();
    choose(NodeName::FIGHT_LOUPE);
    EXPECT_TRUE(isOpen(CardDialogNext::TAG));
    choose(Dialog::CLOSE_BUTTON);
    // This tap isn't waited for, so the second one follows at once; the pair must count as a
    // single attack.
    tap("ATTACK");
    choose("ATTACK");
    takeOverDevice();
    choose(NodeName::CONFIRM_FIGHT);
    takeOverDevice();
    choose(NodeName::CONFIRM_FIGHT);
    waitUntilIdle();
    ASSERT_TRUE(isOpen(HandDialog::TAG));
    EXPECT_FALSE(hand().findCard(card(Card::ID_SPY)));
    tap(hand().findCard(card(Card::ID_RAID)));
    waitUntilIdle();
    choose("OK");
    expectAttackerOnTurn();
}

TEST_F(FightsTest, AfterTheLastEraNobodyIsSacrificedAndTheDefenderIsNotAskedToDoSo) {
    startPolitics();
    arm(0, 2);
    playAgainst(Card::ID_SPY, 1);
    choose("ATTACK");
    // The last era begins only after the attack has been sent, so it is the defender's turn that
    // falls under its rule.
    for (const auto& deck : match().getWorld()->getCivilDecks())
        deck->setCards({});
    match().getWorld()->getTrack()->getCardsRef()[0] = card(Card::ID_TANKS);
    match().setRoundNumber(20);
    takeOverDevice();
    choose(NodeName::FIGHT_UNITS);
    EXPECT_TRUE(sees("CANT_SACRIFCE_IN_LAST_AGE"));
    choose("OK");
    // Here confirming without a stake ends the fight at once, without the warning that the
    // defender gets in earlier eras.
    choose(NodeName::CONFIRM_FIGHT);
    EXPECT_EQ(pendingAction()->getResponse(), PendingAction::AGGRESSION_WON);
}

// Backing out

TEST_F(FightsTest, ACardThatIsNotPlayedStaysInTheHand) {
    startPolitics();
    // One aggression and one war, since both leave the hand by the same buttons but are resolved
    // differently.
    for (const int cardId : {Card::ID_ENSLAVE, Card::ID_HOLY_WAR}) {
        play(cardId);
        pressBack();
        waitUntilIdle();
        choose(NodeName::PLAY_CARD);
        choose(NodeName::target(1));
        choose("CANCEL");
        dismissDialogs();
        EXPECT_TRUE(DevelopedCity(0).holds(cardId));
    }
    // The free actions still equal the full number, so backing out of both cards has cost nothing.
    EXPECT_EQ(civilization(0).getStats().getFreeMilitaryActions(),
              civilization(0).getStatsCounted().getMilitaryActions());
    EXPECT_TRUE(scene().canEndPhase());
}

TEST_F(EnslavingTest, TheDefendersPickersKeepTheStakeHoweverTheyAreClosed) {
    attackWithEverybody();
    toggleCards({Card::ID_DEFENSE_1});
    for (const char* opener : {NodeName::FIGHT_UNITS, NodeName::FIGHT_CARDS}) {
        for (const std::string way : {Dialog::CLOSE_BUTTON, "CANCEL", "back key"}) {
            choose(opener);
            ASSERT_EQ(dialogs->getDialogsCount(), 2) << opener;
            // "back key" is not a caption, so it is never seen and the key is pressed; the same
            // happens for a button that the picker doesn't have.
            sees(way) ? tap(way) : pressBack();
            waitUntilIdle();
            ASSERT_EQ(dialogs->getDialogsCount(), 1) << opener << ", " << way;
            // 1 for the city and 2 for the card chosen before: closing a picker neither drops nor
            // doubles it.
            EXPECT_EQ(read(NodeName::DEFENDER_SUM), "3%");
        }
    }
}

TEST_F(FightsTest, TheTargetsShowTheirPricesAndOneWithoutALeaderIsRefused) {
    startPolitics({PERSON, PERSON, PERSON});
    civilization(2).addCard(card(Card::ID_LEADER_PACIFIST));
    // The markers are siblings of the target's button, so they are counted among the children of
    // its parent.
    const auto countMarkers = [this](int seat) {
        return std::ranges::count_if(
            find(NodeName::target(seat))->getParent()->getChildren(),
            [](const auto& piece) { return piece->getName() == NodeName::PRICE_MARKER; });
    };
    play(Card::ID_RAID);
    EXPECT_EQ(countMarkers(1), 1);
    // The leader of seat 2 doubles the price, two markers instead of one.
    EXPECT_EQ(countMarkers(2), 2);
    dismissDialogs();
    civilization(2).setLeader(card(Card::ID_LEADER_HORSELORD));
    play(Card::ID_ASSASSINATE);
    // Without a leader seat 1 has no price. Its button can still be pressed, but answers with an
    // alert and leaves the card in the hand.
    EXPECT_EQ(countMarkers(1), 0);
    choose(NodeName::target(1));
    EXPECT_TRUE(isOpen(CivAlertDialog::TAG));
    dismissDialogs();
    EXPECT_TRUE(DevelopedCity(0).holds(Card::ID_ASSASSINATE));
}

TEST_F(FightsTest, EveryQuestionForLootComesAgainHoweverItWasClosed) {
    const std::pair<int, int> questions[] = {{Card::ID_PLUNDER, SacrificeResourceDialog::TAG},
                                             {Card::ID_ANNEX, SelectCardsDialog::TAG},
                                             {Card::ID_WAR_OVER_TECHNOLOGY, SelectCardsDialog::TAG},
                                             {Card::ID_RAID, Grids::TYPE_TAG}};
    for (const auto& [cardId, tag] : questions) {
        startPolitics();
        arm(0, 9);
        enrich(1);
        beginFight(cardId, 1);
        while (dialogs->getLastDialog() && !isOpen(tag))
            answer();
        // Taken with the question open and compared after three closings: dismissing it must leave
        // no trace in the match, and endPhase() must ask it again each time.
        const std::string before = match().saveToString();
        for (const std::string way : {Dialog::CLOSE_BUTTON, "CANCEL", "back key"}) {
            ASSERT_TRUE(isOpen(tag)) << cardId;
            sees(way) ? tap(way) : pressBack();
            waitUntilIdle();
            ASSERT_EQ(dialogs->getDialogsCount(), 0);
            endPhase();
        }
        EXPECT_EQ(match().saveToString(), before);
        answerAll();
        expectAttackerOnTurn(isWar(cardId));
    }
}

TEST_F(FightsTest, TheLootToTakeIsNoMoreThanTheLoserHas) {
    startPolitics();
    arm(0, 9);
    enrich(1);
    beginFight(Card::ID_PLUNDER_3, 1);
    while (dialogs->getLastDialog() && !isOpen(SacrificeResourceDialog::TAG))
        answer();
    EXPECT_THAT(getTexts(dialogs->getLastDialog()), Contains(__("TO_GET") + ": 6"));
}

TEST_F(FightsTest, NobodyIsAskedWhatToTakeFromEmptyStores) {
    for (const int cardId : {Card::ID_PLUNDER, Card::ID_WAR_OVER_RESOURCES}) {
        startPolitics();
        arm(0, 9);
        // Resources and food are both emptied, because either of them would be something to choose
        // from.
        DevelopedCity(1).setResources(0);
        civilization(1).clearFood();
        beginFight(cardId, 1);
        while (dialogs->getLastDialog() && !HasFailure()) {
            EXPECT_FALSE(isOpen(SacrificeResourceDialog::TAG)) << cardId;
            answer();
        }
        expectAttackerOnTurn(isWar(cardId));
    }
}

TEST_F(FightsTest, AComputerThatWonEmptyStoresShowsNoLoot) {
    startPolitics({PERSON, COMPUTER});
    arm(1, 9);
    DevelopedCity(0).setResources(0);
    civilization(0).clearFood();
    // Seat 0 declares the war but has only its one warrior against 9, so the computer wins with
    // nothing to take.
    beginWar(Card::ID_WAR_OVER_RESOURCES, 1);
    answerAll();
    const std::vector<PendingAction*> fights = match().getJournal()->getPendingActionsFromLastRound();
    ASSERT_EQ(fights.size(), 1u);
    scene().getScreens().showAction(fights.front());
    waitUntilIdle();
    EXPECT_TRUE(isOpen(AttackDialog::TAG));
    EXPECT_FALSE(sees(NodeName::LOOT));
}

TEST_F(FightsTest, WithoutScienceAWinnerIsAskedForCivicsOnlyIfTheLeadPaysForOne) {
    for (const bool isPaid : {false, true}) {
        startPolitics();
        // The bool takes 1 off the price when the lead must fall short. For a cost of 6 the
        // attacker would get 6 warriors and a lead of 5, or 7 and a lead of 6.
        const int lead = card(Card::ID_CODE_OF_LAWS)->getScienceCost() - !isPaid;
        arm(0, lead + 1);
        civilization(1).addCard(card(Card::ID_CODE_OF_LAWS));
        // With no science to take, the lead can only be spent on the civic, so the question
        // depends on the price alone.
        civilization(1).getStats().setScience(0);
        beginWar(Card::ID_WAR_OVER_TECHNOLOGY, 1);
        bool isAsked = false;
        for (; dialogs->getLastDialog() && !HasFailure(); answer())
            isAsked |= isOpen(SelectCardsDialog::TAG);
        EXPECT_EQ(isAsked, isPaid);
        expectAttackerOnTurn(true);
    }
}

TEST_F(FightsTest, AMatchThatIsLeftAtAnyQuestionGoesOnWhenItIsOpenedAgain) {
    startPolitics();
    arm(0, 9);
    enrich(1);
    playAgainst(Card::ID_PLUNDER, 1);
    choose("ATTACK");
    for (int step = 0; step < 10 && pendingAction(); ++step) {
        // The match is saved and reopened before each single answer, so every stage of the fight
        // has to be restored from the text. The limit of 10 stops a fight that never ends.
        openSaved(match().saveToString());
        takeDevice();
        answer();
    }
    dismissDialogs();
    expectAttackerOnTurn();
    // The loot takes 2 resources and leaves 2; taking it a second time after a reopening would
    // leave fewer.
    EXPECT_EQ(civilization(1).getResources(), 2);
}

// Wars

TEST_F(FightsTest, AWarIsDeclaredAnnouncedAndFoughtInTheNextRound) {
    startPolitics();
    arm(0, 23);
    playAgainst(Card::ID_WAR_OVER_TERRITORY, 1);
    choose("DECLARE");
    expectAttackerOnTurn();
    // Continues from the saved text, so the declaration has to survive saving before it is
    // announced.
    startSaved(match().saveToString());
    endPhase();
    takeOverDevice();
    while (dialogs->getLastDialog() && !sees("WAR_DECLARED"))
        answer();
    EXPECT_TRUE(sees("WAR_DECLARED"));
    answerAll();
    // Plays on until the defender's turn is over, with at most three phases in case it never ends.
    for (int phases = 0; phases < 3 && match().getCurrentPlayerPos() == 1; ++phases)
        endPhase();
    while (dialogs->getLastDialog() && !sees("START_WAR"))
        answer();
    // Cancelling only puts the war off: it remains declared, and the next endPhase() asks again.
    choose("CANCEL");
    EXPECT_TRUE(civilization(0).hasMyWar());

    endPhase();
    choose("ATTACK");
    takeOverDevice();
    // Defence cards are for aggressions, so a war doesn't offer them.
    EXPECT_FALSE(sees(NodeName::FIGHT_CARDS));
    choose(NodeName::CONFIRM_FIGHT);
    takeOverDevice();
    EXPECT_TRUE(sees("WAR_WON"));
    for (const char* earned :
         {Achievements::ACH_CONQUEROR, Achievements::ACH_WAR, Achievements::ACH_50_CITIZENS})
        EXPECT_EQ(countCalls(earned), 1) << earned;
    choose(NodeName::CONFIRM_FIGHT);
    EXPECT_FALSE(civilization(0).hasMyWar());
    EXPECT_FALSE(pendingAction());
    EXPECT_FALSE(sees("WAR_WON")) << "the replay doesn't tell the attacker again";
}

TEST_F(FightsTest, ADeclarationIsToldWithThePriceThatThePacifistDoubles) {
    startPolitics();
    civilization(1).addCard(card(Card::ID_LEADER_PACIFIST));
    playAgainst(Card::ID_WAR_OVER_RESOURCES, 1);
    choose("DECLARE");
    const JournalAction& declaration = *match().getJournal()->getLastEntry()->getAction();
    ASSERT_EQ(declaration.getAction(), DECLARE_WAR);
    // The journal must hold the price that was really paid, twice the cost printed on the card, as
    // the target is led by the pacifist.
    EXPECT_EQ(declaration.getMilitaryActionsUsed(),
              2 * card(Card::ID_WAR_OVER_RESOURCES)->getMilitaryActionsCost());
}

TEST_F(FightsTest, EqualSidesDrawAndNobodyTakesAnything) {
    startPolitics();
    // Nobody is armed here, so both sides fight with the same strength of 1.
    beginWar(Card::ID_WAR_OVER_RESOURCES, 1);
    while (dialogs->getLastDialog() && !sees("WAR_DRAW"))
        answer();
    EXPECT_TRUE(sees("WAR_DRAW"));
    answerAll();
    expectAttackerOnTurn(true);
}

TEST_F(FightsTest, AnAttackUnderWayCanOnlyBeLookedAtAndEndsWhenTheDefenderLeaves) {
    // The third seat keeps the match going after the defender has left.
    startPolitics({PERSON, PERSON, PERSON});
    playAgainst(Card::ID_SPY, 1);
    choose("ATTACK");
    dismissDialogs();
    scene().getScreens().showAction(pendingAction());
    waitUntilIdle();
    EXPECT_TRUE(sees("AGGRESION_STARTED"));
    EXPECT_FALSE(sees(NodeName::FIGHT_UNITS));
    choose(NodeName::CONFIRM_FIGHT);
    // Confirming in this view only closes it; the attack must still wait for the defender's
    // answer.
    EXPECT_EQ(pendingAction()->getStatus(), PendingAction::AGGRESSION_PLAYED);

    scene().giveUp();
    waitUntilIdle();
    while (dialogs->getLastDialog() && !sees("AGGRESSION_CANCELED"))
        answer();
    // A defender who has left has no strength to show, so a dash takes the place of the sum.
    EXPECT_EQ(read(NodeName::DEFENDER_SUM), "-");
    answerAll();
    // The cancelled aggression has still used up politics, so the attacker goes on in the main
    // phase.
    expectAttackerOnTurn();
}

} // namespace
} // namespace zelvane::civ
