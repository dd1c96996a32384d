// What people earn for their moves, and that the neighbouring cases earn nothing.
#include "framework/RecordingActivity.h"
#include "game/player/WonderEffects.h"
#include "game/rules/CityMatch.h"
#include "game/rules/PoliticalMatch.h"

namespace zelvane::civ {
namespace {

using testing::UnorderedElementsAreArray;

// One situation and what it must earn. The moves are a plain function pointer, so a lambda here
// cannot capture anything and has to build its own match.
struct Case {
    const char* what;
    void (*play)();
    // The calls as the recorder writes them, with name and arguments. An empty list demands that
    // nothing at all is earned.
    std::vector<std::string> earned;
};

void expectEarned(std::initializer_list<Case> cases) {
    for (const Case& each : cases) {
        SCOPED_TRACE(each.what);
        // A new recorder for each case, in place before the first move, so that calls from one
        // case cannot count for the next.
        RecordingActivity activity;
        // Achievements are expected as for somebody who is signed in.
        activity.answer("isAuthorized()Z", true);
        each.play();
        // The recorder also notes calls that have nothing to do with achievements; they are
        // dropped before comparing.
        std::erase_if(activity.calls, [](const std::string& call) {
            return !call.starts_with("unlock(") && !call.starts_with("increment(");
        });
        // The order is free, but the number is not: an extra or a repeated achievement fails as
        // much as a missing one.
        EXPECT_THAT(activity.calls, UnorderedElementsAreArray(each.earned));
    }
}

Card* card(int cardId) {
    return TestMatch::card(cardId);
}

// ---- Attacks ----

/// With this pact between both sides.
void attackPartner(int pact, bool inWar) {
    // The numbers are the warriors of each seat, here and in the other political matches.
    const PoliticalMatch match{3, 1, 1};
    match.civilization(1)->addPact(dynamic_cast<PactCard*>(card(pact)), 1, true, match.civilization(0), 0);
    match.civilization(0)->resetActions(0);
    // The aggression is left unanswered, because the attack on the partner already earns the
    // achievement. A war is fought to its end and must earn nothing for the same broken pact.
    if (inWar)
        match.fight(Card::ID_WAR_OVER_CULTURE);
    else
        ASSERT_TRUE(match.attack(1, Card::ID_SPY)) << match.error();
}

/// Both sides know a tactic; each gives up so many warriors. An empty column of the picker counts 0.
void sacrifice(int attackers, int defenders) {
    // The 9 warriors of the defender hold in every case used below, even when the attacker gives
    // up an army.
    const PoliticalMatch match{3, 9};
    // The tactic has to be known before the attack. Two warriors make up its army: giving up one
    // earns nothing for the tactic, giving up two does.
    for (const int seat : {0, 1})
        match.civilization(seat)->setTactic(dynamic_cast<TacticCard*>(card(Card::ID_FIGHTING_BAND)));
    ASSERT_TRUE(match.attack(1, Card::ID_SPY, match.army(0, attackers)));
    ASSERT_TRUE(match.brain()->respondAggressionCard(match.player(1), match.army(1, defenders), {}));
}

TEST(AchievementsTest, Attacks) {
    expectEarned({
        {"a war won by the attacker is told later",
         [] {
             PoliticalMatch{40, 1}.fight(Card::ID_WAR_OVER_TERRITORY);
         },
         {}},
        {"a war held",
         [] {
             // The defender is 20 ahead, which does not earn the achievement "war"; in the next
             // case, with another war card, a lead of 21 does.
             PoliticalMatch{1, 21}.fight(Card::ID_WAR_OVER_CULTURE);
         },
         {"unlock(defender_3)", "unlock(conqueror)"}},
        {"a war held with great strength and people won",
         [] {
             PoliticalMatch{1, 22}.fight(Card::ID_WAR_OVER_TERRITORY);
         },
         {"unlock(defender_3)", "unlock(conqueror)", "unlock(war)", "increment(50_citizens, 8)"}},
        {"a war held by a computer player",
         [] {
             // The second argument is the number of computer players. They take the last seats, so
             // the defender is one here and the same victory as above earns nothing.
             PoliticalMatch({1, 22}, 1).fight(Card::ID_WAR_OVER_TERRITORY);
         },
         {}},
        {"an army given up to hold a war",
         [] {
             const PoliticalMatch match{1, 9};
             // Without a tactic, the two warriors given up below would be no army.
             match.civilization(1)->setTactic(dynamic_cast<TacticCard*>(card(Card::ID_FIGHTING_BAND)));
             // The empty braces are the attacker's units, and the last argument the defender's.
             // With 9 against 1 the war is held, but the lead is too small for the achievement for
             // great strength.
             match.fight(Card::ID_WAR_OVER_CULTURE, {}, match.army(1, 2));
         },
         {"unlock(sacrifice_tactic)", "unlock(defender_3)", "unlock(conqueror)"}},
        {"a broken pact", [] { attackPartner(Card::ID_MILITARY_PACT, false); }, {"unlock(attack_pact)"}},
        {"a pact broken by a war", [] { attackPartner(Card::ID_MILITARY_PACT, true); }, {}},
        {"across open borders",
         [] { attackPartner(Card::ID_OPEN_BORDER_AGREEMENT, false); },
         {"unlock(open_board)"}},
        {"a defence", [] { sacrifice(1, 0); }, {"increment(defender, 1)"}},
        {"a defence with units", [] { sacrifice(1, 1); }, {"increment(defender, 1)", "unlock(defender_2)"}},
        {"an army given up by the attacker",
         [] { sacrifice(2, 0); },
         {"unlock(sacrifice_tactic)", "increment(defender, 1)"}},
        {"an army given up by the defender",
         [] { sacrifice(1, 2); },
         {"unlock(sacrifice_tactic)", "increment(defender, 1)", "unlock(defender_2)"}},
        {"plunder",
         [] {
             const PoliticalMatch match{3, 1};
             // The defender needs goods in store, or the choice below would find nothing to take.
             match.civilization(1)->addFood(2);
             match.civilization(1)->addResources(2);
             ASSERT_TRUE(match.attack(1, Card::ID_PLUNDER));
             // An empty answer loses 1 to 3. The loot can be chosen after that, and each kind of
             // goods is counted by its own amount.
             ASSERT_TRUE(match.brain()->respondAggressionCard(match.player(1), {}, {}));
             match.brain()->chooseAggressionLoot(match.player(0), {{Stat::RESOURCE, 1}, {Stat::FOOD, 2}});
         },
         {"increment(res, 1)", "increment(food, 2)"}},
        {"a raid",
         [] {
             const PoliticalMatch match{3, 1};
             ASSERT_TRUE(match.attack(1, Card::ID_RAID));
             // The answer has to come before the choice of the worker, as it is what decides that
             // the raid succeeds.
             ASSERT_TRUE(match.brain()->respondAggressionCard(match.player(1), {}, {}));
             match.brain()->chooseWorkerToLose(match.onTurn(), card(Card::ID_PHILOSOPHY)->getId());
         },
         {"increment(destroyer, 1)"}},
        {"civics taken in a war",
         [] {
             const PoliticalMatch match{12, 1};
             // The loser must own the civic before the war, so that there is one for the winner to
             // choose.
             match.civilization(1)->addCivicTechCard(card(Card::ID_CODE_OF_LAWS));
             match.fight(Card::ID_WAR_OVER_TECHNOLOGY);
             match.brain()->chooseWarCards(match.player(0), 0, {card(Card::ID_CODE_OF_LAWS)->getId()});
         },
         {"increment(bonus_cards, 1)"}},
        {"giving up under attack",
         [] {
             const PoliticalMatch match{1, 1, 1};
             // Seat 1 has declared this war on seat 0, and seat 0 is the one that leaves. The next
             // case turns the war round and changes nothing else, which shows that its direction
             // decides.
             match.civilization(1)->addWar(match.hold<WarCard>(1, Card::ID_HOLY_WAR), 1,
                                           match.civilization(0), 0, 0);
             ASSERT_TRUE(match.brain()->leaveMatch(match.onTurn()));
         },
         {"unlock(deserter)"}},
        {"giving up an own war",
         [] {
             const PoliticalMatch match{1, 1, 1};
             match.civilization(0)->addWar(match.hold<WarCard>(0, Card::ID_HOLY_WAR), 0,
                                           match.civilization(1), 1, 0);
             ASSERT_TRUE(match.brain()->leaveMatch(match.onTurn()));
         },
         {}},
    });
}

/// Somebody moves while the other seat has so many warriors.
void faceArmy(int warriors, int computers = 0) {
    // Seat 1 gets the army and seat 0 makes the move, so the achievement does not depend on whose
    // turn it is.
    const PoliticalMatch match({1, warriors}, computers);
    // Reports a finished action directly instead of playing one, since the strength is looked at
    // after a move. The limit lies at 60: 59 earn nothing.
    match.brain()->onActionTaken({{Brain::ACTION_PERFORMED_ACTION, PRODUCTION}});
}

TEST(AchievementsTest, TheStrongestArmy) {
    expectEarned({
        {"whoever is on turn", [] { faceArmy(60); }, {"unlock(strongman)"}},
        {"a smaller one", [] { faceArmy(59); }, {}},
        {"that of a computer player", [] { faceArmy(60, 1); }, {}},
    });
}

// ---- Pacts, events and colonies ----

/// Seat 1 accepts the pact after others with so many partners.
void accept(int pact, bool offererIsSideA, int partnersBefore = 0) {
    // Four seats, because seat 1 may already have pacts with seats 2 and 3 before seat 0 makes its
    // offer.
    const PoliticalMatch match{1, 1, 1, 1};
    // One treaty for each earlier partner, which limits partnersBefore to 2. A higher number would
    // run past this array and past the last seat.
    constexpr int treaties[] = {Card::ID_PEACE_TREATY, Card::ID_INTERNATIONAL_TOURISM};
    for (int partner = 0; partner < partnersBefore; ++partner)
        match.civilization(2 + partner)
            ->addPact(dynamic_cast<PactCard*>(card(treaties[partner])), 2 + partner, true,
                      match.civilization(1), 1);
    // The achievements follow the one who accepts. With the offerer on side A, seat 1 gets side B,
    // and that is the better side of LOSS_OF_SOVEREIGNTY.
    ASSERT_TRUE(match.brain()->playPactCard(match.player(0), match.hold<PactCard>(0, pact), 1,
                                            offererIsSideA ? Brain::SIDE_A : Brain::SIDE_B));
    // The offer is made during the turn of seat 0, so the turn has to pass on before seat 1
    // answers.
    match.putOnTurn(1);
    match.brain()->respondPactCard(match.player(1), PendingAction::PACT_ACCEPTED);
}

void changeJob(int event, int warriors = 3) {
    const PoliticalMatch match{warriors, 1};
    // The second argument is the card somebody prepares, none here, and the third is the event
    // that comes true.
    match.brain()->resolveEvent(match.player(0), nullptr, card(event));
    // The event itself tells who has to choose, so the turn goes to the first player it waits for.
    match.putOnTurn(match.action().getFirstPlayerPos());
    ASSERT_TRUE(match.brain()->chooseNewJob(match.onTurn(), Brain::ACCEPT));
    // The army is looked at when the action is reported. That is how 59 warriors and the one
    // gained from the event reach 60 and earn "strongman" as well.
    match.brain()->onActionTaken(&match.action());
}

/// Settles with the given number of warriors, and with no knight.
void settle(int colony, int units, int leader = 0) {
    const PoliticalMatch match{9, 1};
    // 0 stands for no leader.
    if (leader)
        match.civilization(0)->setLeader(card(leader));
    match.brain()->resolveEvent(match.player(0), nullptr, card(colony));
    // Seat 0 bids 1 and seat 1 answers with 0, which ends the bidding with seat 0 as the winner. A
    // bid of 1 can be paid with a single warrior, the smallest number used below.
    ASSERT_TRUE(match.brain()->resolveLastEventWithBid(match.player(0), 1));
    ASSERT_TRUE(match.brain()->resolveLastEventWithBid(match.player(1), 0));
    Brain::UnitCounts given = match.army(0, units);
    // A unit type that is listed with 0 must count as not given up, just like one that is missing
    // from the list.
    given[card(Card::ID_KNIGHTS)->getId()] = 0;
    ASSERT_TRUE(match.brain()->resolveLastEventColony(match.player(0), given, {}));
    match.brain()->onActionTaken(&match.action());
}

TEST(AchievementsTest, PactsEventsAndColonies) {
    expectEarned({
        {"a pact", [] { accept(Card::ID_OPEN_BORDER_AGREEMENT, true); }, {"increment(politican_2, 1)"}},
        {"a pact with a third partner",
         [] { accept(Card::ID_OPEN_BORDER_AGREEMENT, true, 2); },
         {"increment(politican_2, 1)", "unlock(politician)"}},
        {"the better side of an unequal pact",
         [] { accept(Card::ID_LOSS_OF_SOVEREIGNTY, true); },
         {"increment(politican_2, 1)", "unlock(occupant)"}},
        {"the worse side",
         [] { accept(Card::ID_LOSS_OF_SOVEREIGNTY, false); },
         {"increment(politican_2, 1)"}},
        {"a priest", [] { changeJob(Card::ID_DEVELOPMENT_OF_RELIGION); }, {"increment(free_priest, 1)"}},
        {"a warrior", [] { changeJob(Card::ID_DEVELOPMENT_OF_WARFARE); }, {"increment(free_warrior, 1)"}},
        {"the last warrior of the strongest army",
         [] { changeJob(Card::ID_DEVELOPMENT_OF_WARFARE, 59); },
         {"increment(free_warrior, 1)", "unlock(strongman)"}},
        {"an event of the second era prepared",
         [] {
             // The prepared card earns culture and the other one merely comes true. The expected
             // amount is read from the era of the prepared card.
             const PoliticalMatch match{1, 1};
             match.brain()->resolveEvent(match.player(0), card(Card::ID_TERRORISM), card(Card::ID_RATS));
         },
         {"increment(1000_cultury, " + std::to_string(Card(Card::ID_TERRORISM).getEra()) + ")"}},
        {"a colony",
         [] { settle(Card::ID_WEALTHY_TERRITORY, 7); },
         {"increment(colonizer_2, 1)", "increment(paczki, 2)"}},
        {"a colony with people",
         [] { settle(Card::ID_FERTILE_TERRITORY, 1); },
         {"increment(colonizer_2, 1)", "increment(50_citizens, 3)"}},
        {"a colony for a whole army",
         [] { settle(Card::ID_WEALTHY_TERRITORY, 8); },
         {"increment(colonizer_2, 1)", "increment(paczki, 2)", "unlock(poswiecacz_kolonii)"}},
        {"a colony for its leader",
         [] { settle(Card::ID_WEALTHY_TERRITORY, 1, Card::ID_LEADER_CAPTAIN); },
         {"increment(colonizer_2, 1)", "increment(paczki, 2)", "increment(leader_14, 1)"}},
    });
}

// ---- The city ----

void playCard(const CityMatch& match, int cardId) {
    // The card is put into the hand first, because it is played from there.
    ASSERT_TRUE(match.brain()->playCard(match.player(0), match.hold(cardId))) << match.error();
}

void build(int cardId) {
    const CityMatch match;
    // The technology comes without workers. The free worker and the resources set here are what
    // the new building takes.
    match.me()->addBuildingTechCard(card(cardId), 0);
    match.stats().setFreeWorkers(1);
    match.me()->addResources(10);
    ASSERT_TRUE(match.brain()->addBuilding(match.player(0), nullptr, match.card(cardId))) << match.error();
}

void buildPyramids(int stagesBefore) {
    const CityMatch match;
    // Laid down beforehand because up to three stages are built in a single action.
    match.me()->addCivicTechCard(card(Card::ID_ARCHITECTURE));
    match.me()->addWonderCard(card(Card::ID_PYRAMIDS), stagesBefore);
    // Builds whatever is left of the three stages: all 3 from nothing, which earns the
    // achievement, or 2 after an earlier one, which does not.
    ASSERT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 3 - stagesBefore));
}

/// The last stage, beside another wonder of its era. It gives so much culture for the people at work.
void buildFastFoodChains(int culture) {
    const CityMatch match;
    match.me()->addWonderCard(card(Card::ID_INTERNET), card(Card::ID_INTERNET)->getStagesCount());
    // Everything but the last stage, so that one more stage completes the wonder.
    match.me()->addWonderCard(card(Card::ID_FAST_FOOD_CHAINS),
                              card(Card::ID_FAST_FOOD_CHAINS)->getStagesCount() - 1);
    CivTechCard* warriors = match.me()->getMilitaryTechByCardId(Card::ID_WARRIOR);
    // Asks what completion would bring with the people at work now, and makes up the difference
    // with warriors, each adding 1. If it were 10 and 35 were wanted, 25 warriors would join. This
    // keeps the cases at exactly 34 and 35, on both sides of the limit.
    const int withoutMore = WonderEffects::getCultureOfCompletion(Card::ID_FAST_FOOD_CHAINS, *match.me());
    warriors->setUnits(warriors->getUnits() + culture - withoutMore);
    match.me()->addResources(10);
    ASSERT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 1)) << match.error();
}

void replaceLeader(int leader, int next, int civilActions, bool isAttacked) {
    const CityMatch match;
    match.me()->setLeader(card(leader));
    // Set before the leader is replaced, since it matters whether this move uses the last civil
    // action: 1 earns the achievement, 3 do not.
    match.stats().setFreeCivilActions(civilActions);
    if (isAttacked)
        match.civilization(1)->addWar(match.card<WarCard>(Card::ID_HOLY_WAR), 1, match.me(), 0, 0);
    playCard(match, next);
}

void changeGovernment(int lastEra, int government, int leader) {
    const CityMatch match;
    if (leader) {
        match.me()->setLeader(card(leader));
        // The leader has to be in the counts before the actions are renewed.
        match.me()->recountStats();
        match.me()->resetActions(0);
    }
    // Stands for the governments before. The new one must be of the very next era: DEMOCRACY earns
    // the achievement after 2, but not after 1.
    match.me()->setLastGovernmentEra(lastEra);
    match.stats().setScience(50);
    ASSERT_TRUE(match.brain()->playGovernmentCard(match.player(0), match.hold(government), Brain::REVOLUTION,
                                                  nullptr));
}

TEST(AchievementsTest, TheCity) {
    expectEarned({
        {"a building while all kinds are known",
         [] {
             const CityMatch match;
             // None of these has a worker. Knowing all kinds is enough, and the check is made when
             // some building is put up, here a farm.
             for (const int cardId :
                  {Card::ID_RELIGION, Card::ID_DRAMA, Card::ID_PRINTING_PRESS, Card::ID_BREAD_AND_CIRCUSES})
                 match.me()->addBuildingTechCard(card(cardId), 0);
             match.stats().setFreeWorkers(1);
             ASSERT_TRUE(
                 match.brain()->addBuilding(match.player(0), nullptr, match.card(Card::ID_AGRICULTURE)));
         },
         {"increment(bud_produkcyjne, 1)", "unlock(all_buildings)"}},
        {"a mine", [] { build(Card::ID_IRON); }, {"increment(bud_produkcyjne, 1)"}},
        {"a theatre", [] { build(Card::ID_DRAMA); }, {"increment(teatry, 1)"}},
        {"a unit trained by the leader",
         [] {
             const CityMatch match;
             match.me()->setLeader(card(Card::ID_LEADER_MARSHAL));
             // One unit earns twice, once as a unit and once for the leader who trained it.
             ASSERT_TRUE(match.brain()->useMarshal(match.player(0), match.card(Card::ID_WARRIOR)));
         },
         {"increment(units, 1)", "increment(leader_08b, 1)"}},
        {"a wonder in one go", [] { buildPyramids(0); }, {"unlock(constructor)"}},
        {"the rest of a wonder", [] { buildPyramids(1); }, {}},
        {"two wonders of the last era, one of them famous",
         [] { buildFastFoodChains(35); },
         {"unlock(builder_2)", "unlock(35_from_wonder)"}},
        {"a modern wonder beside an unfinished one",
         [] {
             const CityMatch match;
             match.me()->addWonderCard(card(Card::ID_INTERNET), card(Card::ID_INTERNET)->getStagesCount());
             // The stage built below does not complete this wonder, so only the Internet stands
             // finished and the pair of modern wonders is not reached.
             match.me()->addWonderCard(card(Card::ID_FIRST_SPACE_FLIGHT), 0);
             ASSERT_TRUE(match.brain()->buildWonderStages(match.player(0), nullptr, 1)) << match.error();
         },
         {}},
        {"a less famous one", [] { buildFastFoodChains(34); }, {"unlock(builder_2)"}},
        {"a law with room for goods",
         [] {
             const CityMatch match;
             playCard(match, Card::ID_JUSTICE_SYSTEM);
         },
         {"increment(paczki, 3)"}},
        {"civics of all lines",
         [] {
             const CityMatch match;
             // Three lines are known already; WARFARE adds the missing one.
             for (const int civic : {Card::ID_CODE_OF_LAWS, Card::ID_MASONRY, Card::ID_CARTOGRAPHY})
                 match.me()->addCivicTechCard(card(civic));
             playCard(match, Card::ID_WARFARE);
         },
         {"unlock(civic)"}},
        {"the fourth leader",
         [] {
             const CityMatch match;
             // Pretends that three leaders came before, which makes the next one the fourth.
             match.me()->setLeadersNr(3);
             playCard(match, Card::ID_LEADER_GENERAL);
         },
         {"unlock(leader)"}},
        {"the last action for another leader",
         [] { replaceLeader(Card::ID_LEADER_LAWGIVER, Card::ID_LEADER_EXPLORER, 1, false); },
         {"unlock(leader_03)"}},
        {"one of several actions",
         [] { replaceLeader(Card::ID_LEADER_LAWGIVER, Card::ID_LEADER_EXPLORER, 3, false); },
         {}},
        {"the peacemaker in a war",
         [] { replaceLeader(Card::ID_LEADER_CONQUEROR, Card::ID_LEADER_STATESMAN, 3, true); },
         {"unlock(leader_24)"}},
        {"the peacemaker in peace",
         [] { replaceLeader(Card::ID_LEADER_CONQUEROR, Card::ID_LEADER_STATESMAN, 3, false); },
         {}},
        {"a revolution by the army",
         [] { changeGovernment(0, Card::ID_MONARCHY, Card::ID_LEADER_REVOLUTIONARY); },
         {"increment(leader_16c, 1)"}},
        {"governments of all eras",
         [] { changeGovernment(2, Card::ID_DEMOCRACY, 0); },
         {"unlock(govermenciarz)"}},
        {"a government that leaves out an era", [] { changeGovernment(1, Card::ID_DEMOCRACY, 0); }, {}},
    });
}

} // namespace
} // namespace zelvane::civ
