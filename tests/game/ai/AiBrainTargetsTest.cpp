// Which events a computer player prepares, whom it attacks, and how it fights its wars.
#include "game/ai/PlanningMatch.h"

#include <set>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;
using testing::UnorderedElementsAre;

// ---- Events ----

TEST(AiBrainTargetsTest, TheNextEventHelpsThePlayer) {
    // Warriors by seat, the computer player last. The order within `held` matters too, since some
    // of the cases depend on which card comes first.
    const std::initializer_list<int> weak{3, 1};
    const std::initializer_list<int> strong{1, 5};
    constexpr int none = AiBrain::NO_EVENT;
    const struct {
        std::initializer_list<int> warriors;
        std::vector<int> held;
        int chosen;
    } cases[] = {
        {strong, {Card::ID_GOOD_HARVEST, Card::ID_CRUSADES}, Card::ID_CRUSADES},
        {weak, {Card::ID_CRUSADES, Card::ID_GOOD_HARVEST}, Card::ID_GOOD_HARVEST},
        // Nothing else counts while this card is held.
        {strong, {Card::ID_CRUSADES, Card::ID_RAVAGES_OF_TIME}, none},
        // Of the opportunities only the first one is looked at.
        {weak, {Card::ID_PESTILENCE, Card::ID_TERRORISM}, Card::ID_PESTILENCE},
        {weak, {Card::ID_WEALTHY_TERRITORY}, none},
        {weak, {Card::ID_WEALTHY_TERRITORY, Card::ID_DEFENSE_1}, Card::ID_WEALTHY_TERRITORY},
        // An impact event keeps colonies back, also when others would gain more by it.
        {weak, {Card::ID_WEALTHY_TERRITORY, Card::ID_DEFENSE_1, Card::ID_IMPACT_OF_COMPETITION}, none},
        {weak, {Card::ID_GOOD_HARVEST, Card::ID_IMPACT_OF_AGRICULTURE}, Card::ID_IMPACT_OF_AGRICULTURE},
    };
    for (const auto& each : cases) {
        const ComputerMatch match(each.warriors);
        // The opponent gets one unit of swordsmen besides his warriors. The recount has to follow,
        // or his strength would still be the one without them.
        match.civilization(0)->addMilitaryTechCard(TestMatch::card(Card::ID_SWORDSMEN), 1);
        match.civilization(0)->recountStats();
        for (const int cardId : each.held)
            match.hold(match.seat, cardId);
        // The planner answers with the id of the kind of card, not of the single card, so it can
        // be compared with the table directly.
        EXPECT_EQ(match.planner()->findBestEvent(), each.chosen) << each.held.front();
    }
}

/// Something of everything, so that each event is welcome and each impact gives culture.
void buildUp(Civilization& civilization) {
    // The recount stands at the end so that it takes in the leader, the wonder, the workers and
    // the colony together.
    civilization.setLeader(TestMatch::card(Card::ID_LEADER_ASTRONOMER));
    civilization.addWonderCard(TestMatch::card(Card::ID_PYRAMIDS), 3);
    civilization.addBuildingTechCard(TestMatch::card(Card::ID_PROFESSIONAL_SPORTS), 6);
    civilization.addCivicTechCard(TestMatch::card(Card::ID_MILITARY_THEORY));
    civilization.addColonyCard(TestMatch::card(Card::ID_STRATEGIC_TERRITORY), false);
    civilization.addFood(6);
    civilization.recountStats();
}

/// A new event needs a rule in `AiBrain::findBestEvent`, or a place among those that are left to others.
TEST(AiBrainTargetsTest, NoEventIsOverlooked) {
    const std::set<int> leftToOthers{Card::ID_SCIENTIFIC_BREAKTHROUGH};
    // Tells whether the computer player would prepare this event when it is the only card held.
    // The opponent has 1 culture, so a culture of 0 puts the computer player behind and 2 puts it
    // ahead.
    const auto prepares = [](const CardEntry& event, int culture) {
        const PlanningMatch match(event.era);
        buildUp(*match.own());
        match.own()->getStats().setCulture(culture);
        match.civilization(0)->getStats().setCulture(1);
        match.hold(match.seat, event.id);
        return match.planner()->findBestEvent() == event.id;
    };
    // Runs over the card data itself, so an event added there is tested without a change here.
    for (const CardEntry& card : CardData::getInstance().getCards()) {
        // The events of the first era are never held.
        if (card.type != Card::TYPE_EVENT || card.era == 0 || leftToOthers.contains(card.id))
            continue;
        // One of the two positions is enough, since an event may be welcome only to the one who is
        // behind or only to the one who leads.
        EXPECT_TRUE(prepares(card, 0) || prepares(card, 2))
            << "computer players never prepare card " << card.id << ", " << card.name;
    }
}

TEST(AiBrainTargetsTest, AColonyIsPreparedLikeAnEvent) {
    const ComputerMatch match{3, 1};
    match.putOnTurn(match.seat);
    const Card* colony = match.hold(match.seat, Card::ID_WEALTHY_TERRITORY);
    // Needed for the colony to be prepared: in the table above the same territory is left alone
    // when it is held without a defence card.
    match.hold(match.seat, Card::ID_DEFENSE_1);
    match.planner()->doPoliticalPhase();
    // Compares pointers, so it must be the very card that was held and not another one of its
    // kind.
    EXPECT_THAT(match.world()->getFutureEvents(), ElementsAre(colony));
}

// ---- Targets ----

TEST(AiBrainTargetsTest, TheWeakestIsAttackedWhereverHeSits) {
    // The computer player sits in the fourth seat with 3 warriors, and `victim` is a seat. In {5,
    // 5, 1, 2} only the third player is weaker, so seat 2 is attacked; in {3, 4, 5} nobody is
    // weaker and there is no target.
    const struct {
        int first, second, third, victim;
    } cases[] = {{1, 2, 3, 0}, {3, 1, 2, 1}, {5, 5, 1, 2}, {3, 4, 5, AiBrain::NO_TARGET}};
    for (const auto& each : cases) {
        const ComputerMatch match{each.first, each.second, each.third, 3};
        match.putOnTurn(match.seat);
        EXPECT_EQ(match.planner()->findTarget(match.hold(match.seat, Card::ID_ENSLAVE)), each.victim);
    }
}

TEST(AiBrainTargetsTest, SupremacyIsOfferedToTheWeakerOnly) {
    // Against the 3 warriors of the computer player, seat 0 with 5 is stronger and seat 1 with 1
    // is weaker.
    const ComputerMatch match{5, 1, 3};
    match.putOnTurn(match.seat);
    Card* pact = match.hold(match.seat, Card::ID_ACCEPTANCE_OF_SUPREMACY);
    std::set<int> partners;
    // The answer changes from call to call, so one call would prove little. The set gathers the
    // different answers of twenty draws; the stronger seat 0 must not be among them.
    for (int draw = 0; draw < 20; ++draw)
        partners.insert(match.planner()->findTarget(pact));
    EXPECT_THAT(partners, ElementsAre(AiBrain::NO_TARGET, 1));
}

// The number is a template argument so that the function fits the plain function pointer in the
// table below; a lambda that captured it wouldn't.
template <int PEOPLE>
void leavePeople(Civilization& victim) {
    victim.getStatsCounted().addStat({Stat::POPULATION, PEOPLE});
}

TEST(AiBrainTargetsTest, OnlyWorthwhileAttacksHaveATarget) {
    constexpr int nobody = AiBrain::NO_TARGET;
    const std::initializer_list<int> even{3, 3};
    const std::initializer_list<int> stronger{1, 3};
    const std::initializer_list<int> muchStronger{1, 6};
    // `prepare` gives the victim what there is to win, or nothing. Strength alone isn't enough:
    // plunder needs something in store, and six warriors go to war over territory against 4 people
    // but not against 3. With ten warriors even 4 people are no target.
    const struct {
        std::initializer_list<int> warriors;
        int cardId, target;
        void (*prepare)(Civilization& victim);
    } cases[] = {
        {stronger, Card::ID_PLUNDER, nobody, [](Civilization&) {}},
        {stronger, Card::ID_PLUNDER, 0, [](Civilization& victim) { victim.addResources(3); }},
        {even, Card::ID_PLUNDER, nobody, [](Civilization& victim) { victim.addResources(3); }},
        {stronger, Card::ID_RAID, 0, [](Civilization&) {}},
        {stronger, Card::ID_RAID_2, nobody, [](Civilization&) {}},
        {stronger, Card::ID_WAR_OVER_CULTURE, nobody,
         [](Civilization& victim) { victim.getStats().setCulture(9); }},
        {muchStronger, Card::ID_WAR_OVER_CULTURE, 0,
         [](Civilization& victim) { victim.getStats().setCulture(9); }},
        {muchStronger, Card::ID_WAR_OVER_CULTURE, nobody, [](Civilization&) {}},
        {muchStronger, Card::ID_WAR_OVER_CULTURE_3, nobody, [](Civilization&) {}},
        {muchStronger, Card::ID_WAR_OVER_TERRITORY, 0, leavePeople<4>},
        {muchStronger, Card::ID_WAR_OVER_TERRITORY, nobody, leavePeople<3>},
        {{1, 10}, Card::ID_WAR_OVER_TERRITORY, nobody, leavePeople<4>},
    };
    for (const auto& each : cases) {
        const ComputerMatch match(each.warriors);
        match.putOnTurn(match.seat);
        // Free and counted actions are both raised to 4 in each case, so that warriors and spoils
        // make the difference and not a lack of actions.
        match.own()->getStats().setFreeMilitaryActions(4);
        match.own()->getStatsCounted().addStat({Stat::MILITARY_ACTIONS, 4});
        each.prepare(*match.civilization(0));
        Card* card = match.hold(match.seat, each.cardId);
        EXPECT_EQ(match.planner()->findTarget(card), each.target)
            << each.cardId << " with " << *std::rbegin(each.warriors) << " warriors";
    }
}

TEST(AiBrainTargetsTest, APactIsOfferedOnceToEverybody) {
    const ComputerMatch match{1, 1, 1};
    match.putOnTurn(match.seat);
    Card* pact = match.hold(match.seat, Card::ID_PEACE_TREATY);
    match.planner()->doPoliticalPhase();
    ASSERT_TRUE(match.world()->getPendingAction());
    // Either of the two others may get the offer, so the seat is read from the action instead of
    // being fixed.
    const int receiver = match->getPlayerPos(match.action().getReceiver());
    EXPECT_THAT(match.computer()->getPactsHistory(),
                ElementsAre(Pair(Card::ID_PEACE_TREATY, ElementsAre(receiver))));
    // The history lists, for each pact, the seats that have had the offer. With 0 and 1 both in it
    // nobody is left to ask.
    match.computer()->setPactsHistory({{Card::ID_PEACE_TREATY, {0, 1}}});
    EXPECT_EQ(match.planner()->findTarget(pact), AiBrain::NO_TARGET);
}

// ---- The declared war ----

TEST(AiBrainTargetsTest, AWarIsFoughtWithTheArmiesOfTheTactic) {
    ComputerMatch match{1, 3};
    match.own()->setTactic(dynamic_cast<TacticCard*>(TestMatch::card(Card::ID_FIGHTING_BAND)));
    // The war is laid down directly, without a card being played, so neither its price nor the
    // choice of a target plays a part here.
    match.own()->addWar(dynamic_cast<WarCard*>(TestMatch::card(Card::ID_HOLY_WAR)), match.seat,
                        match.civilization(0), 0, 1);
    match.putOnTurn(match.seat);
    match.planner()->attackWar();
    // Attacking hands the match over exactly once, and the war then waits for the defender.
    EXPECT_EQ(match.handOvers, 1);
    EXPECT_EQ(match.action().getStatus(), PendingAction::WAR_ATTACKED);
    EXPECT_EQ(match.action().getUnits(), match.army(match.seat, 3));
}

TEST(AiBrainTargetsTest, NearTheEndAllUnitsFightForCultureButNoneInTheLastRound) {
    // Cards left in the last deck and units that are given up: with 30 the end is far away and
    // none fights to the death, with 1 the single warrior does, with 0 it would come too late.
    for (const auto& [cardsLeft, fighters] : {std::pair(30U, 0U), std::pair(1U, 1U), std::pair(0U, 0U)}) {
        const PlanningMatch match(3);
        Deck& lastDeck = *match.world()->getCivilDecks()[3];
        // A copy is cut and then put back. This relies on the deck holding at least thirty cards,
        // since resizing a shorter list would append empty entries.
        auto cards = lastDeck.getCards();
        cards.resize(cardsLeft);
        lastDeck.setCards(cards);
        match.own()->addWar(dynamic_cast<WarCard*>(TestMatch::card(Card::ID_WAR_OVER_CULTURE)), match.seat,
                            match.civilization(0), 0, 1);
        match.planner()->attackWar();
        EXPECT_EQ(match.action().getUnits().size(), fighters) << cardsLeft;
    }
}

} // namespace
} // namespace zelvane::civ
