// What players choose when an event or an attack asks them.
#include "game/rules/PoliticalMatch.h"

#include "game/world/Track.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

// Turns a Card::ID_ constant into the id of the card object itself. The choose methods take this
// id and store it as the result, so passing the bare constant would name the wrong thing.
int instance(int cardId) {
    return TestMatch::card(cardId)->getId();
}

/// The event takes place, and the first seat that it asks is on turn.
class ChoiceMatch : public PoliticalMatch {
public:
    // The list gives the warriors of each seat, so by default three seats play with 3, 2 and 1.
    // The question is already open when the constructor returns.
    explicit ChoiceMatch(int event, std::initializer_list<int> warriors = {3, 2, 1})
        : PoliticalMatch(warriors) {
        resolve(event);
    }
    // Can be called again to put a second event into the same match. The event must be resolved
    // before the turn is set, because the pending action it creates says which seat is asked
    // first.
    void resolve(int event) const {
        brain()->resolveEvent(player(0), nullptr, card(event));
        putOnTurn(action().getFirstPlayerPos());
    }
    int result(int seat, int key = PendingAction::RESULT_DEFAULT) const {
        return action().getResult(seat, key);
    }
    // Workers at a job plus those without one. The first number includes soldiers, so a free
    // worker who becomes a priest or a warrior leaves the sum unchanged.
    int people(int seat) const {
        return civilization(seat)->getWorkersNumber(true) + civilization(seat)->getStats().getFreeWorkers();
    }
};

TEST(BrainChoicesTest, OnlyTheQuestionThatWasAskedIsAnswered) {
    // Puts all seven questions to the current player and counts the accepted ones. The bools are
    // added, not joined with ||, so a true answer doesn't keep the rest from being called.
    const auto countAnswers = [](Brain& brain) {
        Player* player = gameClient->getMatch()->getCurrentPlayer();
        return brain.chooseGoods(player, Stat::FOOD) + brain.chooseNewJob(player, Brain::ACCEPT) +
               brain.chooseFreeCards(player, {}) + brain.chooseGoodsToLose(player, 0, 0) +
               brain.chooseColonyToLose(player, instance(Card::ID_WEALTHY_TERRITORY)) +
               brain.chooseWonderToAge(player, instance(Card::ID_PYRAMIDS)) +
               brain.chooseWorkerToLose(player, instance(Card::ID_WARRIOR));
    };
    // Seven events, one for each question in countAnswers, and 0 for a match in which nothing is
    // pending.
    for (const int event :
         {0, Card::ID_DEVELOPMENT_OF_MARKETS, Card::ID_DEVELOPMENT_OF_WARFARE,
          Card::ID_INTERNATIONAL_AGREEMENT, Card::ID_RAIDERS, Card::ID_INDEPENDENCE_DECLARATION,
          Card::ID_RAVAGES_OF_TIME, Card::ID_REIGN_OF_TERROR}) {
        SCOPED_TRACE(event);
        const PoliticalMatch match{1, 1};
        Civilization& civilization = *match.civilization(0);
        // The colony and the finished wonder make the answers about them valid, so when one of
        // these is refused the reason is the question and not the lack of a card.
        civilization.addColonyCard(TestMatch::card(Card::ID_WEALTHY_TERRITORY), false);
        civilization.addWonderCard(TestMatch::card(Card::ID_PYRAMIDS), 3);
        if (event) {
            // Built by hand instead of through resolveEvent, so that the test decides the order of
            // the seats.
            auto question = PendingAction::create(TestMatch::card(event), PendingAction::EVENT_CHOOSING,
                                                  match.player(0)->getId());
            question->setPlayersVector({1, 0});
            match.world()->addPendingAction(question);
            EXPECT_EQ(countAnswers(*match.brain()), 0) << "seat 1 comes first";
            // The match holds the same object as this pointer, so changing the order here also
            // changes the question that is already pending.
            question->setPlayersVector({0, 1});
        }
        // With seat 0 in front exactly one of the seven calls fits the event; without an event
        // none does.
        EXPECT_EQ(countAnswers(*match.brain()), event ? 1 : 0);
    }
}

// ---- Gifts ----

TEST(BrainChoicesTest, GoodsOfEitherKind) {
    // Each event is paired with the amount it grants; the player decides only between food and
    // resources.
    for (const auto& [event, amount] :
         {std::pair(Card::ID_DEVELOPMENT_OF_MARKETS, 2), std::pair(Card::ID_FORAY, 3)}) {
        const ChoiceMatch match(event);
        ASSERT_THAT(match.action().getPlayersVector().front(), 0);
        EXPECT_TRUE(match.brain()->chooseGoods(match.onTurn(), Stat::RESOURCE));
        EXPECT_EQ(match.civilization(0)->getResources(), amount);
        // The result records the kind that was chosen and not the amount: 1 stands for resources
        // and 2, further down, for food.
        EXPECT_EQ(match.result(0), 1);
        EXPECT_FALSE(match.brain()->chooseGoods(match.onTurn(), Stat::FOOD)) << "one answer each";

        match.putOnTurn(1);
        EXPECT_TRUE(match.brain()->chooseGoods(match.onTurn(), Stat::FOOD));
        EXPECT_EQ(match.civilization(1)->getFood(), amount);
        EXPECT_EQ(match.result(1), 2);
        EXPECT_EQ(match.action().getStatus(), PendingAction::EVENT_CHOOSING);
    }
}

TEST(BrainChoicesTest, AFreeWorkerChangesTheJob) {
    // Religion gives the free worker a place in a temple, warfare makes a warrior of him. Both go
    // through chooseNewJob, which reads the job from the pending event.
    for (const int event : {Card::ID_DEVELOPMENT_OF_RELIGION, Card::ID_DEVELOPMENT_OF_WARFARE}) {
        const ChoiceMatch match(event);
        // Taken before the answer, to show that nobody is born or lost when the job changes.
        const int people = match.people(0);
        EXPECT_TRUE(match.brain()->chooseNewJob(match.onTurn(), Brain::ACCEPT));
        EXPECT_EQ(match.civilization(0)->getStats().getFreeWorkers(), 0);
        EXPECT_EQ(match.people(0), people);
        const bool isPriest = event == Card::ID_DEVELOPMENT_OF_RELIGION;
        // The bool is compared as a number: one religious building after the first event, none
        // after the second.
        EXPECT_EQ(match.civilization(0)->getBuildingsNumber(Card::TYPE_RELIGION), isPriest);
        EXPECT_EQ(match.warriors(0)->getUnits(), isPriest ? 3 : 4);
        // Each warrior counts for one point here, so 3 warriors give 3 and the fourth one raises
        // it to 4. The counted stats must follow the new unit without a separate recount.
        EXPECT_EQ(match.civilization(0)->getStatsCounted().getAttack(), isPriest ? 3 : 4);
        EXPECT_EQ(match.result(0), 1);

        match.putOnTurn(1);
        // Declining is a valid answer too: the call succeeds, the worker stays free and the result
        // is 0 instead of 1.
        EXPECT_TRUE(match.brain()->chooseNewJob(match.onTurn(), Brain::DECLINE));
        EXPECT_EQ(match.civilization(1)->getStats().getFreeWorkers(), 1);
        EXPECT_EQ(match.result(1), 0);
    }
}

TEST(BrainChoicesTest, CardsForFiveActions) {
    const ChoiceMatch match(Card::ID_INTERNATIONAL_AGREEMENT);
    Track& row = *match.world()->getTrack();
    constexpr int placeForThree = Track::LENGTH - 1;
    // The row is emptied first so that just the four cards placed below can be taken, each at a
    // known price.
    row.getCardsRef() = {};
    row.getCardsRef()[0] = TestMatch::card(Card::ID_PYRAMIDS);
    row.getCardsRef()[1] = TestMatch::card(Card::ID_RICH_LAND);
    row.getCardsRef()[2] = TestMatch::card(Card::ID_IRON);
    // The last place costs three actions and the first three places cost one each. All four cards
    // come to 1 + 1 + 1 + 3 = 6, one above the limit; without the iron they come to exactly 5.
    row.getCardsRef()[placeForThree] = TestMatch::card(Card::ID_COAL);
    const int wonder = instance(Card::ID_PYRAMIDS);
    const int land = instance(Card::ID_RICH_LAND);
    const int iron = instance(Card::ID_IRON);
    const int coal = instance(Card::ID_COAL);
    EXPECT_FALSE(match.brain()->chooseFreeCards(match.onTurn(), {wonder, land, iron, coal})) << "six actions";
    // Two actions would be within the limit, so it is the repeated card that is refused.
    EXPECT_FALSE(match.brain()->chooseFreeCards(match.onTurn(), {iron, iron}));
    EXPECT_FALSE(match.brain()->chooseFreeCards(match.onTurn(), {instance(Card::ID_ALCHEMY)}))
        << "not in the row";
    // None of the refusals has used up the question, so the player can still answer.
    EXPECT_TRUE(match.action().hasPlayers());

    const Civilization& civilization = *match.civilization(0);
    ASSERT_TRUE(match.brain()->chooseFreeCards(match.onTurn(), {wonder, land, coal}));
    EXPECT_NE(civilization.getWonderUnderConstruction(), nullptr);
    // Only the land and the coal reach the hand; the wonder goes straight to the building site.
    EXPECT_EQ(civilization.getCivilHand()->getSize(), 2);
    // A card taken this way is marked as fresh, like one taken in a normal turn. BrainCityTest
    // shows that a fresh action card can't be played yet.
    EXPECT_TRUE(civilization.getCivilHand()->isFresh(*TestMatch::card(Card::ID_RICH_LAND)));
    EXPECT_EQ(std::ranges::count(row.getCards(), nullptr), 0) << "the row is full again";
    // The price of taking cards: the player's military phase is skipped. Declining, as below,
    // doesn't cost it.
    EXPECT_TRUE(match.player(0)->getSkipsMilitaryPhase());
    EXPECT_EQ(match.result(0), 1);

    const ChoiceMatch declined(Card::ID_INTERNATIONAL_AGREEMENT);
    // An empty list is how a player declines. It counts as an answer and leaves the result at 0.
    EXPECT_TRUE(declined.brain()->chooseFreeCards(declined.onTurn(), {}));
    EXPECT_FALSE(declined.player(0)->getSkipsMilitaryPhase());
    EXPECT_EQ(declined.result(0), 0);
}

// ---- Losses ----

TEST(BrainChoicesTest, RaidersTakeTwoGoodsIfThereAreAny) {
    // Seat 1 with its single warrior is the one that gets asked, so onTurn() is that seat
    // throughout this test.
    const ChoiceMatch match(Card::ID_RAIDERS, {3, 1});
    match.civilization(1)->addFood(2);
    match.civilization(1)->addResources(1);
    // The arguments are resources, then food. Two goods are owed and three are there, so offering
    // one is too little.
    EXPECT_FALSE(match.brain()->chooseGoodsToLose(match.onTurn(), 0, 1));
    EXPECT_FALSE(match.brain()->chooseGoodsToLose(match.onTurn(), 2, 0)) << "more resources than there are";
    EXPECT_TRUE(match.brain()->chooseGoodsToLose(match.onTurn(), 1, 1));
    EXPECT_EQ(match.civilization(1)->getFood(), 1);
    EXPECT_EQ(match.civilization(1)->getResources(), 0);
    EXPECT_EQ(match.result(1, PendingAction::RESULT_RESOURCE), 1);
    EXPECT_EQ(match.result(1, PendingAction::RESULT_FOOD), 1);

    match.resolve(Card::ID_RAIDERS);
    // One food is all that is left after the first raid, so the two goods owed shrink to one and
    // the offer that was refused before is now accepted.
    EXPECT_TRUE(match.brain()->chooseGoodsToLose(match.onTurn(), 0, 1));
    EXPECT_FALSE(match.action().hasPlayers());

    match.civilization(1)->addFood(3);
    match.civilization(1)->addResources(3);
    match.resolve(Card::ID_RAIDERS);
    // The sum is 2 as required, so only a check of each amount on its own can refuse this. Without
    // it a player could gain one kind while losing the other.
    EXPECT_FALSE(match.brain()->chooseGoodsToLose(match.onTurn(), -1, 3));
    EXPECT_FALSE(match.brain()->chooseGoodsToLose(match.onTurn(), 3, -1));
    // Three resources remain, so two goods are still owed and the refusal comes from the empty
    // food store alone.
    match.civilization(1)->clearFood();
    EXPECT_FALSE(match.brain()->chooseGoodsToLose(match.onTurn(), 0, 2)) << "more food than there is";
}

TEST(BrainChoicesTest, OneColonyOrWonder) {
    const PoliticalMatch match{3, 1};
    Civilization& civilization = *match.civilization(1);
    for (const int colony : {Card::ID_WEALTHY_TERRITORY, Card::ID_FERTILE_TERRITORY})
        civilization.addColonyCard(TestMatch::card(colony), false);
    for (const int wonder : {Card::ID_PYRAMIDS, Card::ID_COLOSSUS, Card::ID_INTERNET})
        civilization.addWonderCard(TestMatch::card(wonder), TestMatch::card(wonder)->getStagesCount());
    // PoliticalMatch, unlike ChoiceMatch, doesn't put the asked seat on turn, so the test does it.
    match.putOnTurn(1);

    match.brain()->resolveEvent(match.player(0), nullptr, TestMatch::card(Card::ID_INDEPENDENCE_DECLARATION));
    // A territory that the civilization doesn't own can't be given up, and the refusal leaves the
    // question open for the next call.
    EXPECT_FALSE(match.brain()->chooseColonyToLose(match.onTurn(), instance(Card::ID_HISTORIC_TERRITORY)));
    EXPECT_TRUE(match.brain()->chooseColonyToLose(match.onTurn(), instance(Card::ID_WEALTHY_TERRITORY)));
    EXPECT_THAT(civilization.getColonies(), ElementsAre(TestMatch::card(Card::ID_FERTILE_TERRITORY)));

    EXPECT_FALSE(match.action().hasPlayers());

    // One stage of several, so this wonder is owned but still under construction.
    civilization.addWonderCard(TestMatch::card(Card::ID_LIBRARY_OF_ALEXANDRIA), 1);
    match.brain()->resolveEvent(match.player(0), nullptr, TestMatch::card(Card::ID_RAVAGES_OF_TIME));
    // Read before the choice, because the ageing Pyramids take one civil action away at once.
    const int actions = civilization.getStats().getFreeCivilActions();
    EXPECT_FALSE(match.brain()->chooseWonderToAge(match.onTurn(), instance(Card::ID_INTERNET)))
        << "far too new";
    EXPECT_FALSE(match.brain()->chooseWonderToAge(match.onTurn(), instance(Card::ID_LIBRARY_OF_ALEXANDRIA)))
        << "unfinished";
    EXPECT_TRUE(match.brain()->chooseWonderToAge(match.onTurn(), instance(Card::ID_PYRAMIDS)));
    EXPECT_TRUE(civilization.getWonderByCardId(Card::ID_PYRAMIDS)->isObsolete());
    EXPECT_EQ(civilization.getStats().getFreeCivilActions(), actions - 1);
    // Both numbers have to drop: the actions still free this turn and the counted total, which is
    // 5 with working Pyramids.
    EXPECT_EQ(civilization.getStatsCounted().getCivilActions(), 4) << "no more than without it";
    EXPECT_FALSE(match.action().hasPlayers());
}

TEST(BrainChoicesTest, SomeOfTheLostWorkersStay) {
    struct Case {
        int event;
        int technology;
        int refused; ///< has a worker who can't be chosen; 0 when everybody can
        // The worker gives up the job but becomes free instead of leaving the civilization.
        bool stays;
    };
    for (const Case& each : {
             // The farmer may go while the warrior may not, although seat 1 has two of them. The
             // other rows have nobody at work who is refused.
             Case{Card::ID_BORDER_CONFLICT, Card::ID_AGRICULTURE, Card::ID_WARRIOR, true},
             {Card::ID_REIGN_OF_TERROR, Card::ID_WARRIOR, 0, true},
             {Card::ID_REFUGEES, Card::ID_WARRIOR, 0, false},
             {Card::ID_PESTILENCE, Card::ID_PHILOSOPHY, 0, false},
         }) {
        SCOPED_TRACE(each.event);
        const PoliticalMatch match{3, 2};
        Civilization& civilization = *match.civilization(1);
        // With no one free at the start, the number of free workers at the end tells whether the
        // chosen one stayed.
        civilization.getStats().setFreeWorkers(0);
        match.brain()->resolveEvent(match.player(0), nullptr, TestMatch::card(each.event));
        match.putOnTurn(1);
        const int workers = civilization.getWorkersNumber(true);
        // NOBODY is no way out as long as somebody can be chosen.
        EXPECT_FALSE(match.brain()->chooseWorkerToLose(match.onTurn(), Brain::NOBODY));
        EXPECT_FALSE(match.brain()->chooseWorkerToLose(match.onTurn(), instance(Card::ID_RELIGION)))
            << "nobody there";
        if (each.refused) {
            EXPECT_FALSE(match.brain()->chooseWorkerToLose(match.onTurn(), instance(each.refused)));
        }
        EXPECT_TRUE(match.brain()->chooseWorkerToLose(match.onTurn(), instance(each.technology)));
        // One fewer in all the cases, because a worker who stays is free and no longer counted
        // among those at work.
        EXPECT_EQ(civilization.getWorkersNumber(true), workers - 1);
        EXPECT_EQ(civilization.getStats().getFreeWorkers(), each.stays);
        EXPECT_EQ(match.action().getResult(1, PendingAction::RESULT_DEFAULT), instance(each.technology));
        EXPECT_FALSE(match.action().hasPlayers());
    }
}

TEST(BrainChoicesTest, TerroristsSpareThoseWhoLeft) {
    const PoliticalMatch match{1, 1, 1};
    // Seats 0 and 1 get the culture that makes them targets. Seat 2 goes without and is the one
    // who picks the victims' workers.
    for (const int seat : {0, 1})
        match.civilization(seat)->getStats().setCulture(5);
    match.player(0)->leaveMatch();
    match.brain()->resolveEvent(match.player(0), nullptr, TestMatch::card(Card::ID_TERRORISM));
    match.putOnTurn(2);
    // This is the seat that suffers, not the one that answers. Seat 0 would come first but has
    // left, so the strike falls on seat 1.
    EXPECT_EQ(match.brain()->getSeatLosingWorker(match.onTurn()), 1);
}

TEST(BrainChoicesTest, TerroristsWhoseLastVictimLeavesHitNobody) {
    const PoliticalMatch match{1, 1, 1};
    for (const int seat : {0, 1})
        match.civilization(seat)->getStats().setCulture(5);
    // Without a laboratory seat 0 has nothing to lose, which leaves seat 1 as the only victim.
    match.civilization(0)->getBuildingTechByCardId(Card::ID_PHILOSOPHY)->setWorkers(0);
    match.brain()->resolveEvent(match.player(0), nullptr, TestMatch::card(Card::ID_TERRORISM));
    match.putOnTurn(2);
    // Leaving comes after the event is resolved, so the victim disappears while the question is
    // already open.
    match.player(1)->leaveMatch();
    EXPECT_FALSE(match.brain()->chooseWorkerToLose(match.player(2), instance(Card::ID_PHILOSOPHY)));
    // With no victim left NOBODY becomes the valid answer. It has to be accepted, or the question
    // would stay open for good.
    EXPECT_TRUE(match.brain()->chooseWorkerToLose(match.player(2), Brain::NOBODY));
    EXPECT_FALSE(match.action().hasPlayers());
    // The refused choice must not fall back on the laboratory of the player who answers.
    EXPECT_EQ(match.civilization(2)->getBuildingsNumber(Card::TYPE_LAB), 1);
}

TEST(BrainChoicesTest, NobodyAnswersForAnother) {
    const PoliticalMatch match{3, 1};
    match.civilization(1)->addResources(3);
    ASSERT_TRUE(match.attack(1, Card::ID_PLUNDER));
    // The empty lists mean no defence, so the attack succeeds and the choice of loot belongs to
    // the attacker. Seat 1 is then refused even for loot that it really has.
    ASSERT_TRUE(match.brain()->respondAggressionCard(match.player(1), {}, {}));
    EXPECT_FALSE(match.brain()->chooseAggressionLoot(match.player(1), {{Stat::RESOURCE, 1}}));

    match.brain()->resolveEvent(match.player(0), nullptr, TestMatch::card(Card::ID_DEVELOPMENT_OF_MARKETS));
    EXPECT_FALSE(match.brain()->chooseGoods(match.player(1), Stat::FOOD));
    EXPECT_TRUE(match.brain()->chooseGoods(match.player(0), Stat::FOOD));
}

TEST(BrainChoicesTest, TerroristsStrikeOneAfterTheOther) {
    const PoliticalMatch match{1, 1, 1, 1};
    for (const int seat : {0, 1, 3})
        match.civilization(seat)->getStats().setCulture(5);
    // Seat 1 has the culture of a target but no laboratory, so it is passed over and the victims
    // are 0 and then 3.
    match.civilization(1)->getBuildingTechByCardId(Card::ID_PHILOSOPHY)->setWorkers(0);
    match.brain()->resolveEvent(match.player(0), nullptr, TestMatch::card(Card::ID_TERRORISM));
    match.putOnTurn(2);
    const int laboratory = instance(Card::ID_PHILOSOPHY);
    for (const int victim : {0, 3}) {
        // Seat 2 stays on turn for both strikes; each accepted choice moves the question on to the
        // next victim.
        EXPECT_EQ(match.brain()->getSeatLosingWorker(match.onTurn()), victim);
        EXPECT_FALSE(match.brain()->chooseWorkerToLose(match.onTurn(), instance(Card::ID_AGRICULTURE)));
        EXPECT_TRUE(match.brain()->chooseWorkerToLose(match.onTurn(), laboratory));
        EXPECT_EQ(match.civilization(victim)->getBuildingsNumber(Card::TYPE_LAB), 0);
        // The result is stored under the victim's seat, although seat 2 gave the answer.
        EXPECT_EQ(match.action().getResult(victim, PendingAction::RESULT_DEFAULT), laboratory);
    }
    EXPECT_EQ(match.civilization(2)->getBuildingsNumber(Card::TYPE_LAB), 1);
    EXPECT_FALSE(match.action().hasPlayers());
}

TEST(BrainChoicesTest, ManyPeopleGoOneByOne) {
    // Three people must go and one is free. With 5 warriors two choices follow and 3 remain; with
    // 1 warrior the first choice empties the civilization and the question ends early.
    for (const int stillThere : {5, 1}) {
        const PoliticalMatch match{stillThere, 0};
        Civilization& civilization = *match.civilization(0);
        // Empties the buildings so that the warriors are the only ones at work.
        for (const auto& building : civilization.getBuildingTechs())
            building->setWorkers(0);
        auto event = PendingAction::create(TestMatch::card(Card::ID_EMIGRATION),
                                           PendingAction::EVENT_CHOOSING, match.player(0)->getId());
        civilization.getStats().setFreeWorkers(1);
        // The free worker is taken at once without asking. False means that the matter isn't
        // settled by that, so the seat has to be added to the question next.
        EXPECT_FALSE(Brain::takePeople(*event, 0, civilization, 3));
        event->addPlayerToVector(0);
        match.world()->addPendingAction(std::move(event));

        const int warriors = instance(Card::ID_WARRIOR);
        EXPECT_TRUE(match.brain()->chooseWorkerToLose(match.onTurn(), warriors));
        EXPECT_EQ(match.action().hasPlayers(), stillThere > 1) << "without anybody left it is over";
        // The second choice is accepted only if somebody was left after the first.
        EXPECT_EQ(match.brain()->chooseWorkerToLose(match.onTurn(), warriors), stillThere > 1);
        EXPECT_FALSE(match.action().hasPlayers());
        EXPECT_EQ(match.warriors(0)->getUnits(), stillThere > 1 ? 3 : 0);
        EXPECT_EQ(civilization.getStats().getFreeWorkers(), 0);
        // The result keeps the number demanded at the start: it is 3 even when just two people
        // were there to go.
        EXPECT_EQ(match.action().getResult(0, PendingAction::RESULT_DEFAULT), 3);
    }
}

// ---- After an attack ----

TEST(BrainChoicesTest, TheLoserOfAHolyWarGivesUpPeople) {
    using Status = PendingAction::Status;
    // Whoever loses makes the choice. If that is the defender, the war stays resolved until the
    // attacker has seen it; if the attacker loses, he knows already and it is closed.
    for (const auto& [attackers, defenders, loser, status] :
         {std::tuple(8, 1, 1, Status::WAR_RESOLVED), std::tuple(1, 8, 0, Status::WAR_CLOSED)}) {
        const PoliticalMatch match{attackers, defenders};
        match.fight(Card::ID_HOLY_WAR);
        match.putOnTurn(loser);
        EXPECT_TRUE(match.brain()->chooseWorkerToLose(match.onTurn(), instance(Card::ID_BRONZE)));
        EXPECT_EQ(match.civilization(loser)->getBuildingsNumber(Card::TYPE_MINE), 1);
        EXPECT_EQ(match.civilization(loser)->getStats().getFreeWorkers(), 0);
        // Two people go: the free worker without being asked, and the miner who was chosen.
        EXPECT_EQ(match.action().getResult(loser, PendingAction::RESULT_DEFAULT), 2);
        EXPECT_EQ(match.action().getStatus(), status) << "the attacker sees what the defender chose";
    }
}

TEST(BrainChoicesTest, TheDefenderChoosesTheSlave) {
    const PoliticalMatch match{3, 1};
    // A free worker could go without a choice, so there must be none for the question to be about
    // people at work.
    match.civilization(1)->getStats().setFreeWorkers(0);
    ASSERT_TRUE(match.attack(1, Card::ID_ENSLAVE));
    ASSERT_TRUE(match.brain()->respondAggressionCard(match.player(1), {}, {}));
    match.putOnTurn(1);
    const int mine = instance(Card::ID_BRONZE);
    EXPECT_TRUE(match.brain()->chooseWorkerToLose(match.onTurn(), mine));
    EXPECT_EQ(match.civilization(0)->getResources(), 3);
    EXPECT_EQ(match.civilization(1)->getBuildingsNumber(Card::TYPE_MINE), 1);
    // The slave leaves the civilization and doesn't turn into a free worker.
    EXPECT_EQ(match.civilization(1)->getStats().getFreeWorkers(), 0);
    // Loot is keyed by the id of the technology that the worker came from, with the number of
    // people as the value.
    EXPECT_THAT(match.action().getLoot(), ElementsAre(Pair(mine, 1)));
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_RESOLVED);
}

TEST(BrainChoicesTest, ARaidDestroysBuildingsOfOneKind) {
    struct Case {
        int cardId;
        int laboratories;
        int destroyed;
    };
    // The first raid destroys one of two laboratories and the second two of three. The third finds
    // only two and destroys both.
    for (const Case& each :
         {Case{Card::ID_RAID, 2, 1}, Case{Card::ID_RAID_2, 3, 2}, Case{Card::ID_RAID_3, 2, 2}}) {
        SCOPED_TRACE(each.cardId);
        const PoliticalMatch match{3, 1};
        match.civilization(0)->getStats().setFreeMilitaryActions(3);
        match.civilization(0)->getStatsCounted().addStat({Stat::MILITARY_ACTIONS, 3});
        match.civilization(1)->getBuildingTechByCardId(Card::ID_PHILOSOPHY)->setWorkers(each.laboratories);
        ASSERT_TRUE(match.attack(1, each.cardId)) << match.error();
        ASSERT_TRUE(match.brain()->respondAggressionCard(match.player(1), {}, {}));
        const int laboratory = instance(Card::ID_PHILOSOPHY);
        // The mines are manned, so this is refused for the kind of building and not for want of
        // one.
        EXPECT_FALSE(match.brain()->chooseWorkerToLose(match.onTurn(), instance(Card::ID_BRONZE)));
        // The attacker names the kind once and all the buildings the raid may destroy fall
        // together.
        EXPECT_TRUE(match.brain()->chooseWorkerToLose(match.onTurn(), laboratory));
        EXPECT_EQ(match.civilization(1)->getBuildingsNumber(Card::TYPE_LAB),
                  each.laboratories - each.destroyed);
        constexpr int halfPriceRoundedUp = 2;
        EXPECT_EQ(match.civilization(0)->getResources(), halfPriceRoundedUp * each.destroyed);
        // The second raid, for example, yields 2 * 2 = 4 resources and records two laboratories.
        EXPECT_THAT(match.action().getLoot(),
                    ElementsAre(Pair(Stat::RESOURCE, halfPriceRoundedUp * each.destroyed),
                                Pair(laboratory, each.destroyed)));
        // The attacker chose himself, so nothing is left for him to see, unlike after the
        // defender's choice of a slave.
        EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_CLOSED);
    }
}

TEST(BrainChoicesTest, NobodyCanBeLostTwice) {
    const PoliticalMatch match{3, 0};
    Civilization& civilization = *match.civilization(1);
    civilization.getStats().setFreeWorkers(0);
    // Together with no warriors and no free workers this leaves the defender without a single
    // person.
    for (const auto& building : civilization.getBuildingTechs())
        building->setWorkers(0);
    ASSERT_TRUE(match.attack(1, Card::ID_ENSLAVE));
    ASSERT_TRUE(match.brain()->respondAggressionCard(match.player(1), {}, {}));
    match.putOnTurn(1);
    EXPECT_FALSE(match.brain()->chooseWorkerToLose(match.onTurn(), instance(Card::ID_BRONZE)));
    // The defender still has to answer, and NOBODY is accepted because there is no one to name.
    // The attacker then gets neither resources nor loot.
    EXPECT_TRUE(match.brain()->chooseWorkerToLose(match.onTurn(), Brain::NOBODY));
    EXPECT_EQ(match.civilization(0)->getResources(), 0);
    EXPECT_THAT(match.action().getLoot(), IsEmpty());
    EXPECT_EQ(match.action().getStatus(), PendingAction::AGGRESSION_RESOLVED);
}

} // namespace
} // namespace zelvane::civ
