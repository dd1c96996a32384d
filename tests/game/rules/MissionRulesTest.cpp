// Which moves each mission leaves to the student.
#include "game/rules/MissionRules.h"

#include "game/player/Hand.h"
#include "game/TestMatch.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr int FREE_MATCH = TestMatch::FREE_MATCH;

// Looks for the missions that refuse a move, so an expected list names the exceptions and a
// mission missing from it allows the move.
TEST(MissionRulesTest, SomeMissionsKeepTheCityAsItIs) {
    const TestMatch match;
    // The pointer to a const method lets one loop serve three rules. The rules object is made anew
    // after the mission number is set, so the result doesn't depend on when it reads that number.
    const auto missionsWithout = [&](bool (MissionRules::*allow)() const) {
        std::vector<int> missions;
        for (const int mission : {FREE_MATCH, 1, 2, 3, 4, 5, 6, 7, 8}) {
            match->setMissionId(mission);
            if (!(MissionRules(*match).*allow)())
                missions.push_back(mission);
        }
        return missions;
    };
    EXPECT_THAT(missionsWithout(&MissionRules::allowBuilding), ElementsAre(8));
    EXPECT_THAT(missionsWithout(&MissionRules::allowDemolition), ElementsAre(1, 8));
    EXPECT_THAT(missionsWithout(&MissionRules::allowDisbanding), ElementsAre(1));
}

// Ending a phase depends on the mission, the phase, the round, the actions left and what the
// student owns. The cases build on one another: cards and stats given to the student stay for the
// later checks, so their order matters.
TEST(MissionRulesTest, APhaseEndsOnlyWhenItsLessonIsDone) {
    const TestMatch match(3);
    Civilization& student = *match.civilization(0);
    // Sets the whole situation before asking, so that phase, round and actions never leak from one
    // case into the next. The result lists the missions that allow the phase to end, in the order
    // of the loop.
    const auto missionsThatGoOn = [&](int phase, int round, int civilActions, int militaryActions) {
        match->setPhase(phase);
        match->setRoundNumber(round);
        student.getStats().setFreeCivilActions(civilActions);
        student.getStats().setFreeMilitaryActions(militaryActions);
        std::vector<int> missions;
        for (const int mission : {FREE_MATCH, 1, 2, 3, 4, 5, 6, 7, 8}) {
            match->setMissionId(mission);
            if (MissionRules(*match).allowEndingPhase())
                missions.push_back(mission);
        }
        return missions;
    };
    // One civil action is still unused, which holds back the missions from 2 upwards.
    EXPECT_THAT(missionsThatGoOn(Match::MAIN_PHASE, 2, 1, 0), ElementsAre(FREE_MATCH, 1));
    // With the civil actions spent, missions 2, 3, 4 and 6 let go although a military action is
    // left. Mission 5 still refuses in this situation and agrees in the next, where the round is 3
    // and no military action remains.
    EXPECT_THAT(missionsThatGoOn(Match::MAIN_PHASE, 2, 0, 1), ElementsAre(FREE_MATCH, 1, 2, 3, 4, 6));
    EXPECT_THAT(missionsThatGoOn(Match::MAIN_PHASE, 3, 0, 0), ElementsAre(FREE_MATCH, 1, 2, 3, 4, 5, 6));
    EXPECT_THAT(missionsThatGoOn(Match::POLITICAL_PHASE, 2, 1, 2), ElementsAre(FREE_MATCH, 1, 6, 7, 8));

    // The card in hand and the third military action come together here, and missions 6 and 8 now
    // refuse. Mission 7 still agrees in round 2 but no longer in round 3.
    student.getMilitaryHand()->addCard(match.card(Card::ID_ENSLAVE));
    EXPECT_THAT(missionsThatGoOn(Match::POLITICAL_PHASE, 2, 1, 3), ElementsAre(FREE_MATCH, 1, 7));
    EXPECT_THAT(missionsThatGoOn(Match::POLITICAL_PHASE, 3, 1, 3), ElementsAre(FREE_MATCH, 1));

    // Technology, attack and resources are raised together. Missions 6, 7 and 8 then let the main
    // phase end even with a civil action left, which they refused in the first case.
    student.addCivicTechCard(match.card(Card::ID_CARTOGRAPHY));
    student.getStatsCounted().addStat({Stat::ATTACK, 5});
    student.getStatsCounted().addStat({Stat::RESOURCE, 21});
    EXPECT_THAT(missionsThatGoOn(Match::MAIN_PHASE, 2, 1, 0), ElementsAre(FREE_MATCH, 1, 6, 7, 8));
}

TEST(MissionRulesTest, OneNeighbourAndTwoStages) {
    const TestMatch match(3);
    // The free match accepts every question below. Mission 7 differs only in refusing seat 2 as a
    // target, and mission 4 only in refusing the pair 1 and 1 while it accepts 2 and 1.
    for (const int mission : {FREE_MATCH, 4, 7}) {
        match->setMissionId(mission);
        const MissionRules rules(*match);
        EXPECT_TRUE(rules.allowTarget(1));
        EXPECT_EQ(rules.allowTarget(2), mission != 7);
        EXPECT_TRUE(rules.allowStages(2, 1));
        EXPECT_EQ(rules.allowStages(1, 1), mission != 4);
    }
}

TEST(MissionRulesTest, OnlyTheCardsOfTheLesson) {
    // The order counts: the helpers below keep it, and the expected lists are compared element by
    // element.
    const std::vector<int> cards{
        Card::ID_LEADER_INVENTOR,       Card::ID_PRINTING_PRESS,      Card::ID_TAJ_MAHAL,
        Card::ID_CARTOGRAPHY,           Card::ID_NEW_DEPOSITS,        Card::ID_CRUSADES,
        Card::ID_IDEAL_BUILDING_SITE_1, Card::ID_ENGINEERING_GENIUS_1};
    const TestMatch match;
    match->setRoundNumber(1);
    const auto without = [&](std::initializer_list<int> refused) {
        std::vector<int> rest = cards;
        std::erase_if(rest, [&](int card) { return std::ranges::count(refused, card) > 0; });
        return rest;
    };
    // Takes the question as a parameter, so taking and playing share one loop. The mission is set
    // once, before the first card is asked about.
    const auto allowed = [&](int mission, auto allows) {
        match->setMissionId(mission);
        std::vector<int> result;
        for (const int cardId : cards)
            if (allows(MissionRules(*match), Card(cardId)))
                result.push_back(cardId);
        return result;
    };
    const auto taken = [&](int mission) {
        return allowed(mission, [](auto rules, const Card& card) { return rules.allowTaking(card); });
    };
    // Playing also depends on the player, so this asks on behalf of seat 0, whose leader and
    // actions change further down.
    const auto played = [&](int mission) {
        return allowed(mission, [&](auto rules, const Card& card) {
            return rules.allowPlaying(card, *match.player(0));
        });
    };
    EXPECT_EQ(taken(FREE_MATCH), cards);
    EXPECT_THAT(taken(4), ElementsAre(Card::ID_TAJ_MAHAL));
    EXPECT_THAT(taken(5), IsEmpty());
    EXPECT_THAT(taken(6), ElementsAre(Card::ID_CARTOGRAPHY));

    EXPECT_EQ(played(FREE_MATCH), cards);
    // In round 1 mission 4 refuses just one card of the list; from the next check on, in round 2,
    // it refuses them all.
    EXPECT_EQ(played(4), without({Card::ID_ENGINEERING_GENIUS_1}));
    match->setRoundNumber(2);
    EXPECT_THAT(played(4), IsEmpty()) << "the wonder must be finished";
    EXPECT_THAT(played(6), ElementsAre(Card::ID_CARTOGRAPHY, Card::ID_NEW_DEPOSITS, Card::ID_CRUSADES));

    // The second mission plays the leader first, then the technology, then what the student likes.
    match->setTurnNumber(2);
    // The free actions fall from 5 to 4 to 3 as the lesson advances. With 5 only the leader may be
    // played, with 4 and the leader in place only the technology, and with 3 everything but the
    // building site.
    match.civilization(0)->getStats().setFreeCivilActions(5);
    EXPECT_THAT(played(2), ElementsAre(Card::ID_LEADER_INVENTOR));
    match.civilization(0)->setLeader(TestMatch::card(Card::ID_LEADER_INVENTOR));
    match.civilization(0)->getStats().setFreeCivilActions(4);
    EXPECT_THAT(played(2), ElementsAre(Card::ID_PRINTING_PRESS));
    match.civilization(0)->getStats().setFreeCivilActions(3);
    EXPECT_EQ(played(2), without({Card::ID_IDEAL_BUILDING_SITE_1}));
}

} // namespace
} // namespace zelvane::civ
