// Cards: taking them from the card row and playing them from the hand.
#include "game/rules/CityMatch.h"

#include "game/world/PendingAction.h"
#include "game/world/Track.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;

/// Lays cards out on the first places of the row.
void layOut(const CityMatch& match, std::initializer_list<int> cardIds) {
    Track::Places& places = match.world()->getTrack()->getCardsRef();
    places = {};
    std::ranges::transform(cardIds, places.begin(), [](int cardId) { return TestMatch::card(cardId); });
}

// ---- The card row ----

TEST(BrainCardsTest, TakesCardsForCivilActions) {
    const CityMatch match;
    match.me()->setLeader(match.card<Card>(Card::ID_LEADER_TEACHER));
    layOut(match,
           {Card::ID_IRON, Card::ID_RICH_LAND, Card::ID_PYRAMIDS, Card::ID_COLOSSUS, Card::ID_ALCHEMY});
    const int science = match.stats().getScience();
    const auto take = [&](int cardId) {
        return match.brain()->takeCard(match.player(0), match.card<Card>(cardId));
    };
    ASSERT_TRUE(take(Card::ID_IRON));
    // The science total is compared with the value read before the first take. Iron, a technology,
    // raises it by 1, while Rich Land and Pyramids must leave it there.
    EXPECT_EQ(match.stats().getScience(), science + 1) << "the leader learns from technologies";
    ASSERT_TRUE(take(Card::ID_RICH_LAND));
    EXPECT_TRUE(match.me()->getCivilHand()->isFresh(*match.card<Card>(Card::ID_RICH_LAND)));
    ASSERT_TRUE(take(Card::ID_PYRAMIDS));
    EXPECT_EQ(match.stats().getScience(), science + 1);
    // Three cards were taken but only two are in the hand, because a wonder goes straight to
    // construction.
    EXPECT_EQ(match.me()->getCivilHand()->getSize(), 2);
    EXPECT_NE(match.me()->getWonderUnderConstruction(), nullptr);
    EXPECT_EQ(match.stats().getFreeCivilActions(), 1);
    // One action is still free here, so the refusal comes from the unfinished Pyramids and not
    // from a lack of actions.
    EXPECT_FALSE(take(Card::ID_COLOSSUS));
    EXPECT_EQ(match.error(), Error::ALREADY_HAS_WONDER_UNDER_CONSTRUCTION);
    // Iron left the row when it was taken, so asking for it again finds it in no place.
    EXPECT_FALSE(take(Card::ID_IRON));
    EXPECT_EQ(match.error(), Error::NOT_AT_TRACK);

    // The mission refuses Alchemy but must leave it on the row and the last action unspent;
    // otherwise the same take could not succeed once the free match is restored.
    match->setMissionId(5);
    EXPECT_FALSE(take(Card::ID_ALCHEMY));
    EXPECT_EQ(match.error(), Error::NOT_ALLOWED_IN_THIS_MISSION);
    match->setMissionId(TestMatch::FREE_MATCH);
    match.me()->setLeader(match.card<Card>(Card::ID_LEADER_CONQUEROR));
    EXPECT_TRUE(take(Card::ID_ALCHEMY));
    EXPECT_EQ(match.stats().getScience(), science + 1) << "without the leader nobody learns";
}

// The test only asks whether a card may be taken and never takes one, so the row stays the same
// throughout. What changes between the checks is the set of selected cards, the free actions, the
// wonders and the hand.
TEST(BrainCardsTest, RefusesCardsThatNobodyMayHaveTwice) {
    const CityMatch match;
    layOut(match, {Card::ID_LEADER_CONQUEROR, Card::ID_LEADER_TEACHER, Card::ID_IRON, Card::ID_PYRAMIDS,
                   Card::ID_COLOSSUS, Card::ID_PHILOSOPHY, Card::ID_RICH_LAND, Card::ID_LEADER_EXPLORER});
    // Without selected cards this asks about an ordinary take, paid in actions; with them it asks
    // about a free take, in which the selected cards count as if already owned. The error is read
    // only after a refusal, so a code left by an earlier question cannot leak into an allowed one,
    // which gives 0.
    const auto refusal = [&](int cardId, std::vector<Card*> selected = {}) {
        Card* card = match.card<Card>(cardId);
        const bool isAllowed = selected.empty()
                                   ? match.brain()->canTakeCard(match.player(0), card)
                                   : match.brain()->canTakeFreeCard(match.player(0), card, selected);
        return isAllowed ? Error::Code() : match.error();
    };
    EXPECT_EQ(refusal(Card::ID_LEADER_TEACHER), 0);
    EXPECT_EQ(refusal(Card::ID_LEADER_TEACHER, {match.card<Card>(Card::ID_LEADER_CONQUEROR)}),
              Error::ALREADY_HAS_LEADER_IN_ERA);
    EXPECT_EQ(refusal(Card::ID_LEADER_EXPLORER, {match.card<Card>(Card::ID_LEADER_CONQUEROR)}), 0)
        << "another era";
    // Selecting Iron next to itself stands for owning it already. Philosophy on the next line is
    // refused with nothing selected, because the player starts the match with that technology.
    EXPECT_EQ(refusal(Card::ID_IRON, {match.card<Card>(Card::ID_IRON)}), Error::ALREADY_HAS_TECHNOLOGY_CARD);
    EXPECT_EQ(refusal(Card::ID_PHILOSOPHY), Error::ALREADY_HAS_TECHNOLOGY_CARD);
    EXPECT_EQ(refusal(Card::ID_COLOSSUS, {match.card<Card>(Card::ID_PYRAMIDS)}),
              Error::ALREADY_HAS_WONDER_UNDER_CONSTRUCTION);
    // The explorer lies in the eighth place, which costs 2 actions. With none left, the number
    // reported as missing is therefore the full 2.
    match.stats().setFreeCivilActions(0);
    EXPECT_EQ(refusal(Card::ID_LEADER_EXPLORER), Error::NO_FREE_CIVIL_ACTION);
    EXPECT_EQ(match.missing(), 2);
    EXPECT_TRUE(match.brain()->getError()->isMissingCivilActions());
    // This passes with no free action, which shows that a free take does not look at actions. It
    // also shows that action cards, unlike technologies, may be owned more than once.
    EXPECT_EQ(refusal(Card::ID_RICH_LAND, {match.card<Card>(Card::ID_RICH_LAND)}), 0) << "another copy";
    EXPECT_FALSE(match.brain()->canTakeCard(match.player(1), match.card<Card>(Card::ID_IRON)));
    EXPECT_EQ(match.error(), Error::NOT_THIS_PLAYER_TURN);

    // Every finished wonder makes the next one dearer.
    match.stats().setFreeCivilActions(1);
    EXPECT_EQ(refusal(Card::ID_PYRAMIDS), 0);
    // Passing the full number of stages adds the wonder as finished. With fewer it would count as
    // under construction, and Pyramids would be refused for that reason instead of the price.
    match.me()->addWonderCard(match.card<Card>(Card::ID_TAJ_MAHAL),
                              match.card<Card>(Card::ID_TAJ_MAHAL)->getStagesCount());
    EXPECT_EQ(refusal(Card::ID_PYRAMIDS), Error::NO_FREE_CIVIL_ACTION);

    // Selected wonders take no room in the hand.
    for (int cardId : {Card::ID_ALCHEMY, Card::ID_DRAMA, Card::ID_LEADER_CONQUEROR})
        match.hold(cardId);
    EXPECT_EQ(refusal(Card::ID_IRON, {match.card<Card>(Card::ID_PYRAMIDS)}), 0);
    EXPECT_EQ(refusal(Card::ID_IRON, {match.card<Card>(Card::ID_RICH_LAND)}), Error::TOO_MUCH_CARDS_ON_HAND);
    // The conqueror is only held, not played, yet it blocks another leader of its era. The hand
    // still has room for one card and one action is free, so neither can be the cause of the
    // refusal.
    EXPECT_EQ(refusal(Card::ID_LEADER_TEACHER), Error::ALREADY_HAS_LEADER_IN_ERA) << "in the hand";
}

// ---- Technologies ----

TEST(BrainCardsTest, CivicsReplaceOlderOnesAndGiveTheirActionsAtOnce) {
    const CityMatch match;
    match.stats().setScience(13);
    ASSERT_TRUE(match.brain()->playCard(match.player(0), match.hold(Card::ID_CODE_OF_LAWS)));
    // The player starts with 4 civil actions. Code of Laws costs one and brings one that is usable
    // at once, so 4 stay free while the counted total rises to 5.
    EXPECT_EQ(match.stats().getFreeCivilActions(), 4);
    EXPECT_EQ(match.me()->getStatsCounted().getCivilActions(), 5);
    ASSERT_TRUE(match.brain()->playCard(match.player(0), match.hold(Card::ID_JUSTICE_SYSTEM)));
    // The new civic brings an action, the replaced one takes its own away and playing costs one: 4
    // + 1 - 1 - 1 = 3. Without the subtraction for the replaced civic the result would be 4.
    EXPECT_EQ(match.stats().getFreeCivilActions(), 3) << "one comes, one goes, one was spent";
    EXPECT_EQ(match.stats().getScience(), 0);
    EXPECT_THAT(match.me()->getCivicTechs(), ElementsAre(match.card<Card>(Card::ID_JUSTICE_SYSTEM)));
    EXPECT_FALSE(match.me()->getCivilHand()->hasCards());

    // The older civic is refused for its age although there is no science left either, so the age
    // is checked before the price.
    EXPECT_FALSE(match.brain()->playCard(match.player(0), match.hold(Card::ID_CODE_OF_LAWS)));
    EXPECT_EQ(match.error(), Error::ANTIQUE_CIVIC);
    EXPECT_FALSE(match.brain()->playCard(match.player(0), match.hold(Card::ID_MASONRY)));
    EXPECT_EQ(match.error(), Error::NO_SCIENCE);
    // Science is at 0, so the missing amount is the whole price of Masonry.
    EXPECT_EQ(match.missing(), 3);
}

// Two reductions are stacked here, the pact with a partner and a leader who makes military
// technologies cheaper, so that together they exceed the price of the card.
TEST(BrainCardsTest, PartnersShareThePriceOfScience) {
    const CityMatch match(3);
    match.me()->addPact(match.card<PactCard>(Card::ID_SCIENTIFIC_COOPERATION), 0, true, match.civilization(1),
                        1);
    match.civilization(1)->getStats().setScience(5);
    match.me()->setLeader(match.card<Card>(Card::ID_LEADER_STATESMAN));
    Card* swordsmen = match.hold(Card::ID_SWORDSMEN);
    // This guards the point of the test. The pact saves 2 and the leader 3, so only a price below
    // 5 would go negative without the lower limit of zero.
    ASSERT_LT(swordsmen->getScienceCost(), 5);
    EXPECT_EQ(match.brain()->getPlayCardScienceCost(match.me(), swordsmen), 0) << "never less than nothing";
    match.stats().setScience(0);
    ASSERT_TRUE(match.brain()->playCard(match.player(0), swordsmen));
    EXPECT_EQ(match.stats().getScience(), 0);
    // The partner pays a share of 1, from 5 to 4, even though the player's own part has already
    // fallen to nothing.
    EXPECT_EQ(match.civilization(1)->getStats().getScience(), 4);
}

// Each case plays the same technology under a different leader and compares it with the first
// case, which has none. There the play costs one of 4 actions and brings nothing. The astronomer
// gives the action back, the theorist gives 3 culture and the inventor 1 resource.
TEST(BrainCardsTest, SomeLeadersRewardEveryTechnology) {
    struct Case {
        int leader;
        int actions;
        int culture;
        int resources;
    };
    for (const Case& each :
         {Case{0, 3, 0, 0}, Case{Card::ID_LEADER_ASTRONOMER, 4, 0, 0},
          Case{Card::ID_LEADER_THEORIST, 3, 3, 0}, Case{Card::ID_LEADER_INVENTOR, 3, 0, 1}}) {
        SCOPED_TRACE(each.leader);
        const CityMatch match;
        // A leader id of 0 means no leader, so the setter receives a null pointer and must not be
        // given a card looked up by 0.
        match.me()->setLeader(each.leader ? match.card<Card>(each.leader) : nullptr);
        const int resources = match.me()->getResources();
        ASSERT_TRUE(match.brain()->playCard(match.player(0), match.hold(Card::ID_IRON)));
        EXPECT_EQ(match.stats().getFreeCivilActions(), each.actions);
        EXPECT_EQ(match.stats().getCulture(), each.culture);
        EXPECT_EQ(match.me()->getResources(), resources + each.resources);
    }
}

// Iron is checked as well, because the reduction of 1 must stay limited to theatres and not apply
// to technologies in general.
TEST(BrainCardsTest, TheatresAreCheaperForTheirLeader) {
    const CityMatch match;
    const Card* drama = match.card<Card>(Card::ID_DRAMA);
    match.me()->setLeader(match.card<Card>(Card::ID_LEADER_COMPOSER));
    EXPECT_EQ(match.brain()->getPlayCardScienceCost(match.me(), drama), drama->getScienceCost() - 1);
    const Card* iron = match.card<Card>(Card::ID_IRON);
    EXPECT_EQ(match.brain()->getPlayCardScienceCost(match.me(), iron), iron->getScienceCost());
}

// The cards are asked about without being put in the hand, so this check judges phase and actions
// but not whether the player holds the card.
TEST(BrainCardsTest, EveryCardTakesAnActionOfItsKind) {
    const CityMatch match;
    const auto refusal = [&](int cardId) {
        return match.brain()->canPlayCard(match.player(0), match.card<Card>(cardId)) ? Error::Code()
                                                                                     : match.error();
    };
    EXPECT_EQ(refusal(Card::ID_IRON), 0);
    EXPECT_EQ(refusal(Card::ID_FIGHTING_BAND), 0);
    match.stats().setFreeCivilActions(0);
    match.stats().setFreeMilitaryActions(0);
    EXPECT_EQ(refusal(Card::ID_IRON), Error::NO_FREE_CIVIL_ACTION);
    EXPECT_EQ(refusal(Card::ID_FIGHTING_BAND), Error::NO_FREE_MILITARY_ACTION);
    match->setPhase(Match::POLITICAL_PHASE);
    // No actions are free at this point, so getting the phase error shows that the phase is
    // checked first. An event is allowed in this phase and therefore gets as far as the missing
    // military action.
    EXPECT_EQ(refusal(Card::ID_IRON), Error::BAD_PHASE);
    EXPECT_EQ(refusal(Card::ID_RATS), Error::NO_FREE_MILITARY_ACTION);
}

// ---- Leaders, tactics and events ----

TEST(BrainCardsTest, LeadersBringAndTakeTheirActions) {
    const CityMatch match;
    const auto play = [&](int cardId) {
        return match.brain()->playCard(match.player(0), match.hold(cardId));
    };
    ASSERT_TRUE(play(Card::ID_LEADER_GENERAL));
    EXPECT_EQ(match.stats().getFreeMilitaryActions(), 3);
    EXPECT_EQ(match.me()->getStatsCounted().getMilitaryActions(), 3);
    match.me()->setResourcePool(2);
    ASSERT_TRUE(play(Card::ID_LEADER_BARD));
    // The general's extra military action leaves with him, 3 back to 2, while the bard adds 1 to
    // the pool that was set to 2 above.
    EXPECT_EQ(match.stats().getFreeMilitaryActions(), 2);
    EXPECT_EQ(match.me()->getResourcePool(), 3);
    EXPECT_EQ(match.stats().getFreeCivilActions(), 2);
    ASSERT_TRUE(play(Card::ID_LEADER_LAWGIVER));
    // The bard's resource leaves the pool again, 3 back to 2. Civil actions stay at 2 because the
    // play costs one and the lawgiver brings one.
    EXPECT_EQ(match.me()->getResourcePool(), 2);
    EXPECT_EQ(match.stats().getFreeCivilActions(), 2);
}

/// Remembers the match as undo does.
class UndoMatch : public CityMatch {
public:
    void addTurnAction() override { snapshots.push_back((*this)->saveToString()); }
    std::vector<std::string> snapshots;
};

// Two moves give two snapshots. The first must already contain the played tactic but not yet the
// new unit, so loading it takes back the unit alone.
TEST(BrainCardsTest, UndoLeavesAPlayedTacticInPlay) {
    const UndoMatch match;
    match.stats().setFreeWorkers(1);
    match.stats().setFreeMilitaryActions(3);
    ASSERT_TRUE(match.brain()->playCard(match.player(0), match.hold(Card::ID_FIGHTING_BAND)));
    ASSERT_TRUE(match.brain()->addUnit(match.player(0), match.card(Card::ID_WARRIOR)));
    ASSERT_EQ(match.snapshots.size(), 2);
    // The tactic and the unit cost one military action each, which leaves 1 of the 3 set above.
    EXPECT_EQ(match.stats().getFreeMilitaryActions(), 1);

    // The restored match replaces the current one in the client, and the helpers used below are
    // expected to answer from it. The free worker spent on the warrior is back, which tells the
    // restored state from the one before.
    gameClient->setMatch(Match::create(match.snapshots.front()));
    // The pointers are compared, so loading a match must lead back to the same card object and not
    // to a copy of it.
    EXPECT_EQ(match.me()->getTactic(), match.card<TacticCard>(Card::ID_FIGHTING_BAND));
    EXPECT_FALSE(match.me()->getMilitaryHand()->hasCards());
    EXPECT_EQ(match.stats().getFreeWorkers(), 1);
}

// The refusals are checked from the outside in: wrong phase, wrong kind of card, another player's
// open decision, the political action already spent and finally a war that is due. Each obstacle
// is removed before the next one is tried.
TEST(BrainCardsTest, OnePoliticalActionEachTurn) {
    const CityMatch match(3);
    Card* event = match.hold(Card::ID_BARBARIANS);
    const auto refusal = [&](Card* card) {
        return match.brain()->canPlayCard(match.player(0), card) ? Error::Code() : match.error();
    };
    EXPECT_EQ(refusal(event), Error::BAD_PHASE);
    // The error also remembers which card was refused, and the caller can read it from there.
    EXPECT_EQ(match.brain()->getError()->getCard(), event);
    match->setPhase(Match::POLITICAL_PHASE);
    EXPECT_EQ(refusal(match.card<Card>(Card::ID_FIGHTING_BAND)), Error::BAD_PHASE);
    EXPECT_EQ(refusal(match.card<Card>(Card::ID_DEFENSE_1)), Error::CANT_PLAY_DEFENSE_NO_UNDER_ATTACK);

    // The decision belongs to the second player, yet it holds up the player on turn until it is
    // cleared.
    match.world()->addPendingAction(PendingAction::create(
        match.card<Card>(Card::ID_PEACE_TREATY), PendingAction::PACT_OFFERED, match.player(1)->getId()));
    EXPECT_EQ(refusal(event), Error::DECISION_WAITING);
    match.world()->clearPendingAction();

    const int culture = match.stats().getCulture();
    ASSERT_TRUE(match.brain()->playCard(match.player(0), event));
    // A played event goes to the end of the future events. Its player gains 1 culture and pays one
    // military action.
    EXPECT_EQ(match.world()->getFutureEvents().back(), event);
    EXPECT_EQ(match.stats().getCulture(), culture + 1);
    EXPECT_EQ(match.stats().getFreeMilitaryActions(), 1);
    EXPECT_EQ(refusal(match.card<Card>(Card::ID_RAIDERS)), Error::ONLY_ONE_POLITICAL_ACTION);

    // Until it is fought, a war allows nothing else.
    match.me()->resetActions(0);
    match.me()->addWar(match.card<WarCard>(Card::ID_HOLY_WAR), 0, match.civilization(1), 1, 3);
    // The war is entered with turn 3 and does not limit the player in that same turn; by turn 5 it
    // does.
    match->setTurnNumber(3);
    EXPECT_EQ(refusal(match.card<Card>(Card::ID_RAIDERS)), 0);
    match->setTurnNumber(5);
    EXPECT_EQ(refusal(match.card<Card>(Card::ID_RAIDERS)), Error::YOU_CAN_ONLY_MAKE_WAR_ATTACK);
}

// ---- Governments ----

TEST(BrainCardsTest, ARevolutionTakesTheWholeTurn) {
    struct Case {
        const char* what;
        Brain::GovernmentChange change;
        int leader;
        int science;
        int civilActions; // left afterwards
        int militaryActions;
        int usedCivilActions; // on record, where they move the calendar
    };
    for (const Case& each : {
             Case{"revolution", Brain::REVOLUTION, 0, 3, 0, 3, 4},
             {"revolution by the army", Brain::REVOLUTION, Card::ID_LEADER_REVOLUTIONARY, 3, 5, 0, 0},
             {"peaceful", Brain::PEACEFUL_CHANGE, 0, 9, 4, 3, 1},
         }) {
        SCOPED_TRACE(each.what);
        const CityMatch match;
        // Setting a leader directly does not bring the counted and free actions up to date, so
        // both are refreshed by hand. The army's revolution needs all its military actions to be
        // free.
        if (each.leader) {
            match.me()->setLeader(match.card<Card>(each.leader));
            match.me()->recountStats();
            match.me()->resetActions(0);
        }
        Card* monarchy = match.hold(Card::ID_MONARCHY);
        // One point below the price must be refused with exactly 1 missing, and the exact price
        // must be accepted. Together the two checks pin the price down from both sides.
        match.stats().setScience(each.science - 1);
        EXPECT_FALSE(match.brain()->canPlayGovernmentCard(match.player(0), monarchy, each.change));
        EXPECT_EQ(match.error(), Error::NO_SCIENCE);
        EXPECT_EQ(match.missing(), 1);
        match.stats().setScience(each.science);
        ASSERT_TRUE(match.brain()->playGovernmentCard(match.player(0), monarchy, each.change, nullptr));
        EXPECT_EQ(match.me()->getGovernment(), monarchy);
        EXPECT_EQ(match.stats().getScience(), 0);
        // An ordinary revolution uses up all civil actions, including the one the new government
        // brings, and leaves 0. The army's revolution leaves all 5 untouched. The peaceful way
        // gives 4 - 1 + 1 = 4.
        EXPECT_EQ(match.stats().getFreeCivilActions(), each.civilActions);
        EXPECT_EQ(match.stats().getFreeMilitaryActions(), each.militaryActions);
        EXPECT_EQ(match.me()->getStatsCounted().getCivilActions(), 5);
        EXPECT_EQ(match.lastMove().getAction(),
                  each.change == Brain::REVOLUTION ? PLAY_GOVERNMENT_REVOLUTION : PLAY_GOVERNMENT_PEACE);
        // The record holds what was actually spent: 4 civil actions for a revolution, none when
        // the army makes it, and 1 for the peaceful change.
        EXPECT_EQ(match.lastMove().getCivilActionsUsed(), each.usedCivilActions);
        EXPECT_EQ(match.lastMove().getScienceCost(), each.science);
        EXPECT_FALSE(match.me()->getCivilHand()->hasCards());
    }
}

TEST(BrainCardsTest, NoRevolutionAfterAnotherMove) {
    const CityMatch match;
    Card* monarchy = match.hold(Card::ID_MONARCHY);
    const auto refusal = [&](Brain::GovernmentChange change) {
        return match.brain()->canPlayGovernmentCard(match.player(0), monarchy, change) ? Error::Code()
                                                                                       : match.error();
    };
    // One of 4 civil actions is gone, which is enough to rule out a revolution.
    match.stats().setFreeCivilActions(3);
    EXPECT_EQ(refusal(Brain::REVOLUTION), Error::NO_CIVIL_ACTIONS_FOR_REVOLUTION);
    EXPECT_EQ(refusal(Brain::ANY_CHANGE), 0) << "there is the peaceful way";
    match.me()->setLeader(match.card<Card>(Card::ID_LEADER_REVOLUTIONARY));
    match.me()->recountStats();
    // All military actions are made free, so the army can make the revolution even though the
    // civil actions are still incomplete. Taking a single one away below is enough to prevent it.
    match.stats().setFreeMilitaryActions(match.me()->getStatsCounted().getMilitaryActions());
    EXPECT_EQ(refusal(Brain::REVOLUTION), 0);
    match.stats().addFreeMilitaryActions(-1);
    EXPECT_EQ(refusal(Brain::REVOLUTION), Error::NO_MILITARY_ACTIONS_FOR_REVOLUTION);
    match->setPhase(Match::POLITICAL_PHASE);
    EXPECT_FALSE(
        match.brain()->playGovernmentCard(match.player(0), monarchy, Brain::PEACEFUL_CHANGE, nullptr));
    EXPECT_EQ(match.error(), Error::BAD_PHASE);
}

// ---- Action cards ----

TEST(BrainCardsTest, ActionCardsGiveWhatTheySay) {
    struct Case {
        int cardId;
        int stat;
        int amount;
        bool forUnits;
    };
    for (const Case& each : {
             Case{Card::ID_PATRIOTISM_1, Stat::RESOURCE, 2, true},
             {Card::ID_REVOLUTIONARY_IDEA_1, Stat::SCIENCE, 2, false},
             {Card::ID_WORK_OF_ART, Stat::CULTURE, 6, false},
             {Card::ID_BOUNTIFUL_HARVEST, Stat::FOOD, 2, false},
             {Card::ID_MINERAL_DEPOSIT, Stat::RESOURCE, 2, false},
             // The last of three gets twice the amount.
             {Card::ID_WAVE_OF_NATIONALISM, Stat::RESOURCE, 6, true},
             {Card::ID_ENDOWMENT_OF_THE_ARTS, Stat::CULTURE, 6, false},
         }) {
        SCOPED_TRACE(each.cardId);
        const CityMatch match(3);
        // The other two civilizations are made stronger and richer in culture, because some of
        // these cards pay according to how many rivals are ahead. The strength changes only after
        // the recount.
        for (int stronger : {1, 2}) {
            match.civilization(stronger)->getMilitaryTechByCardId(Card::ID_WARRIOR)->setUnits(4);
            match.civilization(stronger)->recountStats();
            match.civilization(stronger)->getStats().setCulture(10);
        }
        // Resources for units are kept in a separate pool, so they are read from a different place
        // than ordinary ones.
        const auto has = [&] {
            switch (each.stat) {
            case Stat::FOOD:
                return match.me()->getFood();
            case Stat::RESOURCE:
                return each.forUnits ? match.me()->getResourcePool() : match.me()->getResources();
            default:
                return match.stats().getStatValue(each.stat);
            }
        };
        auto* card = match.hold<ActionCard>(each.cardId);
        const int before = has();
        ASSERT_TRUE(match.brain()->playActionCard(match.player(0), card));
        EXPECT_EQ(has(), before + each.amount);
        // The comparison is between a number and a truth value: Patriotism must give exactly 1
        // extra military action, and the other cards 0.
        EXPECT_EQ(match.stats().getPatriotismMilitaryActions(), each.cardId == Card::ID_PATRIOTISM_1);
        EXPECT_EQ(match.stats().getFreeCivilActions(), 3);
        EXPECT_FALSE(match.me()->getCivilHand()->hasCards());
        EXPECT_EQ(match.recordedMoves, 1);
        EXPECT_EQ(match.lastMove().getBonusValue(), each.amount);
        EXPECT_EQ(match.lastMove().getBonusStat(), each.stat);
        EXPECT_EQ(match.lastMove().getForUnits(), each.forUnits);
    }
}

// The gain must be worked out for the player who is asked about, not for the one on turn, so both
// are asked without changing the turn. With two players, one stronger rival is worth 6, as much as
// two rivals are in a match of three.
TEST(BrainCardsTest, EquallyStrongCivilizationsGainNothingWhoeverIsOnTurn) {
    const CityMatch match;
    const auto* wave = match.card<ActionCard>(Card::ID_WAVE_OF_NATIONALISM);
    const auto getGains = [&] {
        return std::vector{match.brain()->getGainFromActionCard(match.player(0), wave).getValue(),
                           match.brain()->getGainFromActionCard(match.player(1), wave).getValue()};
    };
    EXPECT_THAT(getGains(), ElementsAre(0, 0));
    match.me()->getMilitaryTechByCardId(Card::ID_WARRIOR)->setUnits(4);
    match.me()->recountStats();
    EXPECT_THAT(getGains(), ElementsAre(0, 6));
}

// One match runs through four cards that help with another move. Each costs its own civil action
// and the helped move costs none, so the four starting actions are used up at the end. Refused
// attempts in between must cost nothing.
TEST(BrainCardsTest, ActionCardsHelpWithOtherMoves) {
    const CityMatch match;
    const int food = match.me()->getFood();
    auto* frugality = match.hold<ActionCard>(Card::ID_FRUGALITY);
    const int workerCost = match.me()->getFreeWorkerCost();
    ASSERT_TRUE(match.brain()->playActionCard(match.player(0), frugality));
    // The full price of the worker is paid and the card's bonus is added to it, all recorded as
    // one move.
    EXPECT_EQ(match.me()->getFood(), food - workerCost + frugality->getStatAmount());
    EXPECT_EQ(match.recordedMoves, 1);

    auto* genius = match.hold<ActionCard>(Card::ID_ENGINEERING_GENIUS);
    EXPECT_FALSE(match.brain()->playActionCard(match.player(0), genius));
    EXPECT_EQ(match.error(), Error::NO_WONDER_TO_BUILD);
    // Zero built stages put the wonder under construction, which gives the card something to
    // build. Its first stage costs 3 resources, as the sum below shows.
    match.me()->addWonderCard(match.card<Card>(Card::ID_COLOSSUS), 0);
    const int resources = match.me()->getResources();
    ASSERT_TRUE(match.brain()->playActionCard(match.player(0), genius));
    EXPECT_EQ(match.me()->getResources(), resources - 3 + genius->getStatAmount());

    auto* breakthrough = match.hold<ActionCard>(Card::ID_BREAKTHROUGH);
    EXPECT_FALSE(match.brain()->canPlayActionCard(match.player(0), breakthrough));
    EXPECT_EQ(match.error(), Error::NO_TECH_TO_PLAY);
    auto* iron = match.hold<TechCard>(Card::ID_IRON);
    // With Iron in the hand the error changes: there is now a technology to play, but it is one
    // science point too dear.
    match.stats().setScience(iron->getScienceCost() - 1);
    EXPECT_FALSE(match.brain()->canPlayActionCard(match.player(0), breakthrough));
    EXPECT_EQ(match.error(), Error::NO_POSSIBLE_TECH_TO_PLAY);
    match.stats().setScience(iron->getScienceCost());
    ASSERT_TRUE(match.brain()->playActionCard(match.player(0), breakthrough, iron));
    // The player must own the full price first and gets the bonus afterwards, so what remains is
    // just the bonus.
    EXPECT_EQ(match.stats().getScience(), breakthrough->getStatAmount());
    EXPECT_EQ(match.lastMove().getActionCardId(), Card::ID_BREAKTHROUGH);

    auto* upgrade = match.hold<ActionCard>(Card::ID_EFFICIENT_UPGRADE);
    EXPECT_FALSE(match.brain()->playActionCard(match.player(0), upgrade)) << "it needs a building";
    // The upgrade has its own call because it needs the building to start from. The worker moves
    // from Bronze to Iron, which is known since the breakthrough above.
    ASSERT_TRUE(match.brain()->playUpgradeCard(match.player(0), upgrade, match.card(Card::ID_BRONZE), 1));
    EXPECT_EQ(match.me()->getBuildingTechByCardId(Card::ID_IRON)->getWorkers(), 1);
    EXPECT_FALSE(match.me()->getCivilHand()->hasCards());
    EXPECT_EQ(match.stats().getFreeCivilActions(), 0);
}

// The saving is subtracted from the printed price, so a negative one makes the technology dearer.
// Monarchy has a price of 3: with the bard only the peaceful way remains, at 3 + 6 = 9, while the
// revolutionary pays the plain 3. One point less must be refused in every case.
TEST(BrainCardsTest, ABreakthroughReckonsWithThePriceOfTheRules) {
    const struct {
        int technology, helper, saving;
    } cases[] = {
        {Card::ID_TANKS, Card::ID_LEADER_STATESMAN, 3},
        {Card::ID_OPERA, Card::ID_LEADER_COMPOSER, 1},
        {Card::ID_IRON, Card::ID_SCIENTIFIC_COOPERATION, 2},
        // Without soldiers to make it, a revolution would leave no action for the card.
        {Card::ID_MONARCHY, Card::ID_LEADER_BARD, -6},
        {Card::ID_MONARCHY, Card::ID_LEADER_REVOLUTIONARY, 0},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.helper);
        const CityMatch match(3);
        // The helper is either a pact or a leader. The lookup as a pact gives null for a leader,
        // and that decides how the helper is added.
        if (auto* pact = match.card<PactCard>(each.helper))
            match.me()->addPact(pact, 0, true, match.civilization(1), 1);
        else
            match.me()->setLeader(match.card<Card>(each.helper));
        Card* breakthrough = match.hold(Card::ID_BREAKTHROUGH);
        const int price = match.hold(each.technology)->getScienceCost() - each.saving;
        match.stats().setScience(price - 1);
        EXPECT_FALSE(match.brain()->canPlayActionCard(match.player(0), breakthrough));
        EXPECT_EQ(match.error(), Error::NO_POSSIBLE_TECH_TO_PLAY);
        match.stats().setScience(price);
        EXPECT_TRUE(match.brain()->canPlayActionCard(match.player(0), breakthrough)) << match.error();
    }
}

// Each case prepares a fresh match, puts the card in the hand and expects the precise reason for
// the refusal, or none. The prepared states capture nothing, which lets them be stored as plain
// function pointers.
TEST(BrainCardsTest, AnActionCardWithNothingToHelpIsRefusedAtOnce) {
    using Given = void (*)(const CityMatch&);
    const Given nobodyFree = [](const CityMatch& match) { match.stats().setFreeWorkers(0); };
    // Every urban building is filled up to the limit of the government. The limit does not concern
    // farms and mines, so Rich Land stays playable in the same state.
    const Given cityFull = [](const CityMatch& match) {
        for (CivTechCard* building : match.me()->getBuildingsTechsByKind(Card::KIND_URBAN))
            building->setWorkers(match.me()->getGovernment()->getBuildingLimit());
    };
    // The only technology in the hand is older than the civic in play, so the breakthrough passes
    // on that specific reason instead of a general one.
    const Given outdatedCivic = [](const CityMatch& match) {
        match.me()->addCard(match.card<Card>(Card::ID_JUSTICE_SYSTEM));
        match.hold(Card::ID_CODE_OF_LAWS);
    };
    const Given marshalShortOfFood = [](const CityMatch& match) {
        match.me()->setLeader(match.card<Card>(Card::ID_LEADER_MARSHAL));
        match.me()->clearFood();
        match.me()->addFood(match.me()->getFreeWorkerCost() - 1);
    };
    // A newer unit is known, but the upgrade card works on buildings only, so the warriors do not
    // count.
    const Given newUnitKnown = [](const CityMatch& match) {
        match.me()->addCard(match.card<Card>(Card::ID_SWORDSMEN));
    };
    const Given newMineKnown = [](const CityMatch& match) {
        match.me()->addCard(match.card<Card>(Card::ID_IRON));
    };
    // The workers are all on the newest mine and the older one is empty, so there is nobody to
    // move up even though both mines are known.
    const Given oldMineEmpty = [](const CityMatch& match) {
        match.me()->addCard(match.card<Card>(Card::ID_IRON));
        match.me()->getBuildingTechByCardId(Card::ID_BRONZE)->setWorkers(0);
        match.me()->getBuildingTechByCardId(Card::ID_IRON)->setWorkers(2);
    };
    const Given bankEmpty = [](const CityMatch& match) { match.me()->getStatsCounted().setPopulation(0); };
    const struct {
        int cardId;
        Given given;
        Error::Code refusal;
    } cases[] = {
        {Card::ID_IDEAL_BUILDING_SITE, nobodyFree, Error::NO_FREE_WORKER},
        {Card::ID_RICH_LAND, nobodyFree, Error::NO_FREE_WORKER},
        {Card::ID_IDEAL_BUILDING_SITE, cityFull, Error::BUILDINGS_LIMIT_REACHED},
        {Card::ID_RICH_LAND, cityFull, Error::Code()},
        {Card::ID_BREAKTHROUGH, outdatedCivic, Error::ANTIQUE_CIVIC},
        {Card::ID_FRUGALITY, marshalShortOfFood, Error::NO_FOOD},
        {Card::ID_FRUGALITY, bankEmpty, Error::NO_CITIZEN_LEFT},
        {Card::ID_EFFICIENT_UPGRADE, newUnitKnown, Error::NO_BUILDING_TO_UPGRADE},
        {Card::ID_EFFICIENT_UPGRADE_2, oldMineEmpty, Error::NO_BUILDING_TO_UPGRADE},
        {Card::ID_EFFICIENT_UPGRADE_3, newMineKnown, Error::Code()},
    };
    for (const auto& each : cases) {
        const CityMatch match;
        each.given(match);
        EXPECT_EQ(match.brain()->canPlayActionCard(match.player(0), match.hold(each.cardId)),
                  each.refusal == Error::Code());
        // The error is read after an allowed check too, so a successful question must leave no
        // code behind.
        EXPECT_EQ(match.error(), each.refusal) << each.cardId;
    }
}

// Both kinds of action card are tried while fresh, one that needs a target and one that does not,
// because both must wait.
TEST(BrainCardsTest, ActionCardsHelpFromTheNextTurnOn) {
    const CityMatch match;
    TechCard* farm = match.card(Card::ID_AGRICULTURE);
    auto* land = match.hold<ActionCard>(Card::ID_RICH_LAND);
    // Putting a card in the hand through the helper does not make it fresh, so the mark is set
    // here by hand, as taking from the row would do.
    match.me()->getCivilHand()->markAsFresh(*land);
    EXPECT_FALSE(match.brain()->playActionCard(match.player(0), land, farm));
    EXPECT_EQ(match.error(), Error::FRESH_ACTION_CARD);
    auto* art = match.hold<ActionCard>(Card::ID_WORK_OF_ART);
    match.me()->getCivilHand()->markAsFresh(*art);
    EXPECT_FALSE(match.brain()->playActionCard(match.player(0), art));
    match.me()->getCivilHand()->clearFreshCards();
    // The card is no longer fresh, so the missing target is the only difference between this
    // refusal and the success below.
    EXPECT_FALSE(match.brain()->playActionCard(match.player(0), land)) << "it needs a farm or a mine";
    EXPECT_TRUE(match.brain()->playActionCard(match.player(0), land, farm));
    EXPECT_EQ(match.me()->getBuildingsNumber(Card::TYPE_FARM), 3);
    EXPECT_EQ(match.lastMove().getActionCardId(), Card::ID_RICH_LAND);
}

// The pact works in opposite directions for its two sides: the first gives 1 resource for 1 food,
// the second 1 food for 1 resource. Each side has its own use, so the second may still trade after
// the first has done so.
TEST(BrainCardsTest, PartnersExchangeGoodsOncePerTurn) {
    const CityMatch match(3);
    EXPECT_FALSE(match.brain()->switchResFood(match.player(0)));
    // Without a pact the exchange is refused but no error is set, so a caller cannot rely on the
    // code alone.
    EXPECT_EQ(match.error(), 0);
    match.me()->addPact(match.card<PactCard>(Card::ID_TRADE_ROUTES_AGREEMENT), 0, true, match.civilization(1),
                        1);
    const int food = match.me()->getFood();
    const int resources = match.me()->getResources();
    EXPECT_FALSE(match.brain()->switchResFood(match.player(1)));
    EXPECT_EQ(match.error(), Error::NOT_THIS_PLAYER_TURN);
    ASSERT_TRUE(match.brain()->switchResFood(match.player(0)));
    EXPECT_EQ(match.me()->getFood(), food + 1);
    EXPECT_EQ(match.me()->getResources(), resources - 1);
    EXPECT_FALSE(match.brain()->switchResFood(match.player(0)));
    EXPECT_EQ(match.error(), Error::PACT_ALREADY_USED);

    match->setTurnOwner(match.player(1)->getId());
    EXPECT_FALSE(match.brain()->switchResFood(match.player(1)));
    EXPECT_EQ(match.error(), Error::PACT_NO_FOOD) << "the other side gives food";
    // The partner had no food, so the one unit added here is exactly what the exchange takes away
    // again.
    match.civilization(1)->addFood(1);
    EXPECT_TRUE(match.brain()->switchResFood(match.player(1)));
    EXPECT_EQ(match.civilization(1)->getFood(), 0);
    EXPECT_EQ(match.civilization(1)->getResources(), 1);
}

TEST(BrainCardsTest, OnlookersExchangeNothingAndTheEndStopsTheTrade) {
    const CityMatch match(3);
    match.me()->addPact(match.card<PactCard>(Card::ID_TRADE_ROUTES_AGREEMENT), 0, true, match.civilization(1),
                        1);
    // The player is on turn and has a valid pact, but is not played on this device, and that alone
    // is enough for a refusal.
    match.player(0)->setType(Player::ONLINE);
    EXPECT_FALSE(match.brain()->switchResFood(match.player(0)));
    EXPECT_EQ(match.error(), Error::NOT_YOU);
    // The player is made local again so that the next refusal can only come from the end of the
    // match.
    match.player(0)->setType(Player::LOCAL);
    match->endMatch();
    EXPECT_FALSE(match.brain()->switchResFood(match.player(0)));
    EXPECT_EQ(match.error(), Error::MATCH_ENDED);
}

// True when the call compiles with a last argument of the given type. Nothing is run, so the null
// pointers are never used.
template <class Last>
constexpr bool HELPS_TECHNOLOGY_WITH = requires(Brain brain, Last last) {
    brain.playActionCard(nullptr, nullptr, nullptr, last);
};
// A mix-up of the two meanings stops the build instead of failing a test. The government change
// must be accepted as the last argument, and a plain number must not convert to it.
static_assert(HELPS_TECHNOLOGY_WITH<Brain::GovernmentChange> && !HELPS_TECHNOLOGY_WITH<int>,
              "the era of an upgrade must not pass for a revolution");

} // namespace
} // namespace zelvane::civ
