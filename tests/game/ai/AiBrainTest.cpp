// Between which moves a computer player chooses, and how it goes on when one is refused.
#include "game/ai/PlanningMatch.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

/// Tells its moves instead of making them: the best one first, then the best of the others, as if the rules
/// refused each of them.
class TellingBrain : public AiBrain {
public:
    // In the order in which the planner tried them, so the first one is the move it liked best.
    std::vector<AiAction> told;

    // Card ids of the told moves of one type, in their order. A move without a card gives 0 and
    // isn't left out, so the size of the result is the number of such moves.
    std::vector<int> getCards(AiActionType actionType) const {
        std::vector<int> cardIds;
        for (const AiAction& move : told)
            if (move.actionType == actionType)
                cardIds.push_back(move.card ? move.card->getCardId() : 0);
        return cardIds;
    }

private:
    // Saying no makes the planner go on to its next choice, and since nothing is carried out the
    // match stays as it was. So one match can be asked several times, with small changes in
    // between.
    bool doAction(const AiAction& action) override {
        told.push_back(action);
        return false;
    }
};

// Uses a planner of its own for the computer player of the match. The phase is set first, because
// it belongs to the state from which the moves are planned. Tests that need the moves really made
// call `match.planner()` instead.
TellingBrain tellMoves(const PlanningMatch& match, Match::Phase phase = Match::MAIN_PHASE) {
    TellingBrain planner;
    planner.setAiPlayer(match.computer());
    match->setPhase(phase);
    if (phase == Match::MAIN_PHASE)
        planner.doCivilPhase();
    else
        planner.doPoliticalPhase();
    return planner;
}

TEST(AiBrainTest, ARefusedMoveIsNotTriedAgain) {
    const PlanningMatch match(1);
    match.own()->addResources(10);
    const std::vector<AiAction> told = tellMoves(match).told;
    // With fewer moves there would be hardly anything to compare, and the loop below would pass
    // without proving much.
    ASSERT_GT(told.size(), 2U);
    // Compares each move with those told before it; the first one has none before it and passes.
    for (auto move = told.begin(); move != told.end(); ++move)
        EXPECT_TRUE(std::none_of(told.begin(), move, [&](const AiAction& earlier) {
            return earlier.isSameMove(*move);
        })) << move->actionType;
}

TEST(AiBrainTest, ActionCardsMustSuitTheCharacter) {
    constexpr int warlike = 1, peaceful = 2;
    const PlanningMatch match(0);
    match.layOut(Card::ID_WORK_OF_ART);
    match.computer()->setCharacter(peaceful);
    EXPECT_THAT(tellMoves(match).getCards(TAKE_CARD), ElementsAre(Card::ID_WORK_OF_ART));
    // The card is still there, since the first planner only told that it would take it.
    match.computer()->setCharacter(warlike);
    EXPECT_THAT(tellMoves(match).getCards(TAKE_CARD), IsEmpty());
}

TEST(AiBrainTest, AGovernmentComesToPowerPeacefullyIfItCan) {
    const PlanningMatch match(1);
    match.holdCivil(Card::ID_MONARCHY);
    // Enough for the peaceful way, which costs more than a revolution.
    match.own()->getStats().setScience(20);
    const TellingBrain rich = tellMoves(match);
    EXPECT_THAT(rich.getCards(PLAY_GOVERNMENT_PEACE), ElementsAre(Card::ID_MONARCHY));
    EXPECT_THAT(rich.getCards(PLAY_GOVERNMENT_REVOLUTION), IsEmpty());
    // Exactly `getScienceCost`, which pays for a revolution but not for a peaceful change.
    match.own()->getStats().setScience(TestMatch::card(Card::ID_MONARCHY)->getScienceCost());
    EXPECT_THAT(tellMoves(match).getCards(PLAY_GOVERNMENT_REVOLUTION), ElementsAre(Card::ID_MONARCHY));
}

TEST(AiBrainTest, ABreakthroughHelpsARevolutionOfSoldiersOnly) {
    for (const int leader : {Card::ID_LEADER_BARD, Card::ID_LEADER_REVOLUTIONARY}) {
        const PlanningMatch match(1);
        match.own()->setLeader(TestMatch::card(leader));
        // The leader comes first, then the recount and then the new actions, so that what he
        // changes is in both.
        match.own()->recountStats();
        match.own()->resetActions(0);
        match.holdCivil(Card::ID_MONARCHY);
        match.holdCivil(Card::ID_BREAKTHROUGH);
        // Leaves the revolution as the only way to the new government.
        match.own()->getStats().setScience(TestMatch::card(Card::ID_MONARCHY)->getScienceCost());
        match->setPhase(Match::MAIN_PHASE);
        // Here the moves are really made, because the test looks at the government and the hand
        // afterwards.
        match.planner()->doCivilPhase();
        ASSERT_EQ(match.own()->getGovernment()->getCardId(), Card::ID_MONARCHY) << leader;
        // Under the bard the card is still in the hand after the revolution; under the
        // revolutionary it has been played.
        EXPECT_EQ(match.own()->getCivilHand()->hasCard(Card::ID_BREAKTHROUGH),
                  leader == Card::ID_LEADER_BARD);
    }
}

TEST(AiBrainTest, TheNewestBuildingThatCanBePaidIsChosen) {
    const PlanningMatch match(1);
    match.own()->addBuildingTechCard(TestMatch::card(Card::ID_IRRIGATION), 0);
    // Comes on top of what is in store at the start, so the irrigation can be paid in any case.
    match.own()->addResources(TestMatch::card(Card::ID_IRRIGATION)->getResourceCost());
    EXPECT_THAT(tellMoves(match).getCards(ADD_FARM), ElementsAre(Card::ID_IRRIGATION));
    // Takes away all but the price of the older farm. If that price is 2 and 9 are in store, 7 go
    // and 2 stay.
    match.own()->removeResources(match.own()->getResources() -
                                 TestMatch::card(Card::ID_AGRICULTURE)->getResourceCost());
    EXPECT_THAT(tellMoves(match).getCards(ADD_FARM), ElementsAre(Card::ID_AGRICULTURE));
}

TEST(AiBrainTest, WonderStagesAreBuiltOneByOneWhileACardHelps) {
    const PlanningMatch match(1);
    match.own()->addCard(TestMatch::card(Card::ID_ENGINEERING)); // allows several stages at once
    match.own()->addWonderCard(TestMatch::card(Card::ID_PYRAMIDS), 0);
    match.own()->addResources(20);
    // Stages of the first wonder move that the planner tells, or 0 if it tells none.
    const auto getStages = [&] {
        const std::vector<AiAction> told = tellMoves(match).told;
        const auto wonder = std::ranges::find(told, BUILD_WONDER_STAGES, &AiAction::actionType);
        return wonder == told.end() ? 0 : wonder->stages;
    };
    EXPECT_GT(getStages(), 1);
    match.holdCivil(Card::ID_ENGINEERING_GENIUS);
    // The same wonder and resources as before, so the single stage comes from the card in the hand
    // alone.
    EXPECT_EQ(getStages(), 1);
}

TEST(AiBrainTest, DiscontentWorkersOnlyGoWhereTheyPleasePeople) {
    const PlanningMatch match(1);
    match.own()->addBuildingTechCard(TestMatch::card(Card::ID_BREAD_AND_CIRCUSES), 0);
    match.own()->addResources(20);
    match.own()->clearFood();
    // The counterpart: as long as the people are content, a farm is a welcome place for a worker.
    EXPECT_THAT(tellMoves(match).getCards(ADD_FARM), ElementsAre(Card::ID_AGRICULTURE));

    // Adds farmers until the discontent are at least as many as the free workers. The recount
    // belongs inside the loop, since the condition reads what it works out.
    for (int farmers = 1; match.own()->getDiscontentWorkers() < match.own()->getStats().getFreeWorkers();
         ++farmers) {
        match.setWorkers(Card::ID_AGRICULTURE, farmers);
        match.own()->recountStats();
    }
    const TellingBrain planner = tellMoves(match);
    EXPECT_THAT(planner.getCards(ADD_ARENA), ElementsAre(Card::ID_BREAD_AND_CIRCUSES));
    for (const AiActionType other : {ADD_FARM, ADD_MINE, ADD_LABORATORY})
        EXPECT_THAT(planner.getCards(other), IsEmpty()) << other;
}

TEST(AiBrainTest, FullGranariesFeedANewWorkerBeforeTheyCorrupt) {
    const PlanningMatch match(1);
    // These two premises make sure that the missing move below isn't due to a lack of workers or
    // actions.
    ASSERT_GT(match.own()->getStats().getFreeWorkers(), 0);
    ASSERT_GT(match.own()->getStats().getFreeCivilActions(), 1);
    EXPECT_THAT(tellMoves(match).getCards(ADD_FREE_WORKER), IsEmpty());
    match.own()->addFood(12);
    // Counts the move whether it names a card or not, since one without a card is listed as 0.
    EXPECT_THAT(tellMoves(match).getCards(ADD_FREE_WORKER), SizeIs(1));
}

TEST(AiBrainTest, WhoIsDismissedIsNotEmployedAgainInTheSameTurn) {
    constexpr int farmers = 7;
    const PlanningMatch match(1);
    match.setWorkers(Card::ID_AGRICULTURE, farmers);
    // Nobody is wanted anywhere else, and no unit can be dismissed.
    match.setWorkers(Card::ID_BRONZE, 4);
    match.setWorkers(Card::ID_PHILOSOPHY, 2);
    match.setWorkers(Card::ID_RELIGION, 2);
    // Without military actions and free workers, a farmer is the one who has to leave his work to
    // end the revolt.
    match.own()->getStats().setFreeMilitaryActions(0);
    match.own()->getStats().setFreeWorkers(0);
    match.own()->recountStats();
    match.own()->clearFood();
    match.own()->addResources(20);
    match.own()->addWonderCard(TestMatch::card(Card::ID_HANGING_GARDENS), 0);
    CivTechCard* gardens = match.own()->getWonderUnderConstruction();
    // Leaves one stage to build, so the gardens can be finished within this turn and please the
    // people at once.
    gardens->setStagesCompleted(gardens->getStagesLeft() - 1);
    // The turn must begin in revolt, or nobody would have to be dismissed.
    ASSERT_TRUE(match.brain()->checkRebellion(match.own()));

    match->setPhase(Match::MAIN_PHASE);
    match.planner()->doCivilPhase();
    // Since the gardens please the people, a farmer could be paid again.
    EXPECT_EQ(match.own()->getWonderUnderConstruction(), nullptr);
    EXPECT_EQ(match.own()->getDiscontentWorkers(), 0);
    // Of 7 farmers 6 are left: one was dismissed, and he isn't employed again although the revolt
    // is over.
    EXPECT_EQ(match.own()->getBuildingTechByCardId(Card::ID_AGRICULTURE)->getWorkers(), farmers - 1);
}

TEST(AiBrainTest, OnlyHigherLevelsAttack) {
    struct Case {
        int level;
        std::size_t aggressions, wars;
    };
    // Level 1 tries neither, level 2 only the aggression, and from level 3 on the war is tried as
    // well. Both can appear in one phase because each told move counts as refused and the planner
    // goes on.
    for (const Case& each : {Case{1, 0, 0}, Case{2, 1, 0}, Case{3, 1, 1}, Case{5, 1, 1}}) {
        const PlanningMatch match(2);
        match.computer()->setDifficult(each.level);
        match.hold(match.seat, Card::ID_ENSLAVE);
        match.hold(match.seat, Card::ID_WAR_OVER_CULTURE);
        match.warriors(match.seat)->setUnits(8);
        match.own()->recountStats();
        // Set after the recount, so that it can't put another number in its place.
        match.setCounted(Stat::MILITARY_ACTIONS, 4);
        match.own()->getStats().setFreeMilitaryActions(4);
        // Gives the war something to win; without culture on the other side it would have no
        // target.
        match.civilization(0)->getStats().setCulture(50);
        const TellingBrain planner = tellMoves(match, Match::POLITICAL_PHASE);
        EXPECT_EQ(planner.getCards(DECLARE_AGGRESSION).size(), each.aggressions) << "level " << each.level;
        EXPECT_EQ(planner.getCards(DECLARE_WAR).size(), each.wars) << "level " << each.level;
    }
}

TEST(AiBrainTest, AWarriorIsSacrificedToGetBeyondAClearLead) {
    struct Case {
        int warriors, sacrificed;
    };
    // Against one warrior, 2, 3 and 4 make leads of 1, 2 and 3. Only the lead of exactly 2, which
    // just reaches the mark without passing it, is worth a sacrifice. The attack comes in all
    // three cases.
    for (const Case& each :
         {Case{2, 0}, Case{3, 1}, Case{4, 0}}) { // the victim has one, and era I asks for two more
        const PlanningMatch match(1);
        match.hold(match.seat, Card::ID_ENSLAVE);
        match.warriors(match.seat)->setUnits(each.warriors);
        match.own()->recountStats();
        match.setCounted(Stat::MILITARY_ACTIONS, 4);
        match.own()->getStats().setFreeMilitaryActions(4);
        match->setPhase(Match::POLITICAL_PHASE);
        // The moves are really made here, since the sacrifice can only be read from the pending
        // action.
        match.planner()->doPoliticalPhase();
        ASSERT_TRUE(match.world()->getPendingAction()) << each.warriors << " warriors";
        EXPECT_EQ(match.action().getAggressorSacrificed(), each.sacrificed) << each.warriors << " warriors";
    }
}

} // namespace
} // namespace zelvane::civ
