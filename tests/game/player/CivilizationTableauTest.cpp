/*
 * Checks which cards a civilization has in play, how they enter and leave, and what they give or
 * take on the way. Cards enter through the general addCard, which sorts them by type, or through a
 * method for one kind that lets the test choose details such as completed stages. Leaving a card
 * undoes its lasting effects, so the tests first set the free actions and pools by hand and then
 * compare them. The last test needs a whole match, because events are kept by the world and not by
 * the player.
 */
#include "game/player/CivilizationFixture.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"

namespace zelvane::civ {
namespace {

class CivilizationTableauTest : public CivilizationFixture {
protected:
    bool hasCivic(int cardId) { return civilization->getCivicTechByCardId(cardId) != nullptr; }
};

TEST_F(CivilizationTableauTest, EveryCardGoesWhereItsTypeBelongs) {
    // One card for each kind of place. Monarchy takes the seat of the starting government, so the
    // checks on leader, government and tactic compare the very card object.
    for (const int cardId :
         {Card::ID_IRON, Card::ID_THEOLOGY, Card::ID_KNIGHTS, Card::ID_PYRAMIDS, Card::ID_MASONRY,
          Card::ID_HISTORIC_TERRITORY, Card::ID_LEADER_CONQUEROR, Card::ID_MONARCHY, Card::ID_PHALANX})
        civilization->addCard(card(cardId));

    EXPECT_TRUE(civilization->getBuildingTechByCardId(Card::ID_IRON));
    EXPECT_TRUE(civilization->getBuildingTechByCardId(Card::ID_THEOLOGY));
    EXPECT_TRUE(civilization->getMilitaryTechByCardId(Card::ID_KNIGHTS));
    EXPECT_TRUE(civilization->getWonderByCardId(Card::ID_PYRAMIDS));
    EXPECT_TRUE(hasCivic(Card::ID_MASONRY));
    EXPECT_TRUE(civilization->getColonyByCardId(Card::ID_HISTORIC_TERRITORY));
    EXPECT_EQ(civilization->getLeader(), card(Card::ID_LEADER_CONQUEROR));
    EXPECT_EQ(civilization->getGovernment(), card(Card::ID_MONARCHY));
    EXPECT_EQ(civilization->getTactic(), card(Card::ID_PHALANX));
}

TEST_F(CivilizationTableauTest, CardsThatDoNotStayInPlayChangeNothing) {
    // Comparing the whole saved state catches a change anywhere in it, not just in the lists a
    // card might be expected to join.
    const std::string before = save(*civilization);
    for (const int cardId : {Card::ID_PEACE_TREATY, Card::ID_FRUGALITY, Card::ID_RATS, Card::ID_HOLY_WAR})
        civilization->addCard(card(cardId));
    EXPECT_EQ(save(*civilization), before);
}

TEST_F(CivilizationTableauTest, ColonyGivesItsBonusOnceAndItsFiguresAtOnce) {
    // Clears the free worker every civilization starts with, so the 1 expected below can come from
    // the colony alone.
    stats().setFreeWorkers(0);
    // addCard pays the one-time bonus of 5 resources and recounts at once, raising storage from 18
    // to 20.
    civilization->addCard(card(Card::ID_WEALTHY_TERRITORY));
    EXPECT_EQ(civilization->getResources(), 5);
    EXPECT_EQ(counted().getStorage(), 20);

    civilization->addColonyCard(card(Card::ID_INHABITED_TERRITORY), true);
    EXPECT_EQ(stats().getFreeWorkers(), 1);

    // With false the one-time bonus is withheld, so culture stays at 0, but the lasting happiness
    // is still counted.
    civilization->addColonyCard(card(Card::ID_HISTORIC_TERRITORY), false);
    EXPECT_EQ(stats().getCulture(), 0);
    EXPECT_EQ(counted().getHappy(), 1);
}

TEST_F(CivilizationTableauTest, NewCivicReplacesItsWholeLine) {
    // addCard replaces nothing: Masonry, Architecture and Engineering lie side by side until
    // replaceCivic is called.
    for (const int cardId :
         {Card::ID_MASONRY, Card::ID_ARCHITECTURE, Card::ID_CODE_OF_LAWS, Card::ID_ENGINEERING})
        civilization->addCard(card(cardId));
    EXPECT_TRUE(civilization->isReplaceCivic(Card::TYPE_SPEC_LAW));
    // Looks for a card of that type below the given era, so it finds Masonry and passes over
    // Architecture.
    EXPECT_EQ(civilization->getOlderCivic(Card::TYPE_SPEC_ARCHITECTURE, 2), card(Card::ID_MASONRY));

    // Engineering is already in play and must survive its own replacement. The other cards of its
    // type go, while Code of Laws, being of another type, stays.
    civilization->replaceCivic(card(Card::ID_ENGINEERING));
    EXPECT_FALSE(hasCivic(Card::ID_MASONRY));
    EXPECT_FALSE(hasCivic(Card::ID_ARCHITECTURE));
    EXPECT_TRUE(hasCivic(Card::ID_ENGINEERING));
    EXPECT_TRUE(hasCivic(Card::ID_CODE_OF_LAWS));
}

TEST_F(CivilizationTableauTest, LosingACivicTakesItsActionsButNoMoreThanThereAre) {
    stats().setFreeCivilActions(0);
    stats().setFreeMilitaryActions(1);
    civilization->addCard(card(Card::ID_JUSTICE_SYSTEM));
    civilization->addCard(card(Card::ID_STRATEGY));
    // The two cards together brought 2 military actions on top of the 1 set above.
    EXPECT_EQ(stats().getFreeMilitaryActions(), 3);

    EXPECT_TRUE(civilization->destroyCivic(card(Card::ID_JUSTICE_SYSTEM)->getId()));
    EXPECT_TRUE(civilization->destroyCivic(card(Card::ID_STRATEGY)->getId()));
    // Destroying takes the id of the copy, not the card id. The second attempt finds nothing and
    // returns false, and it must not take actions again: military actions end at 1, where they
    // began.
    EXPECT_FALSE(civilization->destroyCivic(card(Card::ID_STRATEGY)->getId()));
    EXPECT_EQ(stats().getFreeCivilActions(), 0);
    EXPECT_EQ(stats().getFreeMilitaryActions(), 1);
}

TEST_F(CivilizationTableauTest, LeaderTakesTheLastingEffectAlong) {
    // The numbers are what should remain of 1 after the leader has gone, so a 0 marks what he
    // takes with him. The conqueror takes nothing.
    struct Case {
        int leader;
        int civilActions, militaryActions, resourcePool;
    };
    for (const auto& [leader, civilActions, militaryActions, resourcePool] : {
             Case{Card::ID_LEADER_LAWGIVER, 0, 1, 1},
             Case{Card::ID_LEADER_BARD, 1, 1, 0},
             Case{Card::ID_LEADER_GENERAL, 1, 0, 1},
             Case{Card::ID_LEADER_REVOLUTIONARY, 1, 0, 1},
             Case{Card::ID_LEADER_STRATEGIST, 1, 0, 1},
             Case{Card::ID_LEADER_CONQUEROR, 1, 1, 1},
         }) {
        // Set anew for every leader, because the one before may have used up a figure.
        stats().setFreeCivilActions(1);
        stats().setFreeMilitaryActions(1);
        civilization->setResourcePool(1);
        civilization->setLeaderUsed(true);
        setLeader(leader);

        EXPECT_TRUE(civilization->destroyLeader());
        EXPECT_EQ(civilization->getLeader(), nullptr);
        EXPECT_FALSE(civilization->getLeaderUsed());
        EXPECT_EQ(stats().getFreeCivilActions(), civilActions) << leader;
        EXPECT_EQ(stats().getFreeMilitaryActions(), militaryActions) << leader;
        EXPECT_EQ(civilization->getResourcePool(), resourcePool) << leader;
    }
    // The last pass left no leader, so there is nothing to destroy.
    EXPECT_FALSE(civilization->destroyLeader());
}

TEST_F(CivilizationTableauTest, OnlyTheDestroyedWonderIsGone) {
    addBuiltWonder(Card::ID_KREMLIN);
    civilization->addWonderCard(card(Card::ID_COLOSSUS), 1);
    // The Kremlin is finished, so the wonder under construction is the Colossus with its single
    // stage.
    EXPECT_TRUE(civilization->destroyWonderBuilding(civilization->getWonderUnderConstruction()));
    EXPECT_EQ(civilization->getWonderByCardId(Card::ID_COLOSSUS), nullptr);
    EXPECT_TRUE(civilization->hasWonder(Card::ID_KREMLIN, true));
}

TEST_F(CivilizationTableauTest, WondersGetDearerWithEachOneHeld) {
    civilization->addWonderCard(card(Card::ID_COLOSSUS), 2);
    civilization->addWonderCard(card(Card::ID_PYRAMIDS), 0);
    // The base cost of 2 rises by 1 for each of the two wonders held, including the Pyramids, on
    // which no stage has been built. The sculptor takes 1 off.
    EXPECT_EQ(civilization->getTakeWonderCost(card(Card::ID_KREMLIN), 2), 4);
    setLeader(Card::ID_LEADER_SCULPTOR);
    EXPECT_EQ(civilization->getTakeWonderCost(card(Card::ID_KREMLIN), 2), 3);
}

TEST_F(CivilizationTableauTest, CardsLeaveTheHandOfTheirDeck) {
    civilization->getCivilHand()->addCard(card(Card::ID_IRON));
    civilization->getMilitaryHand()->addCard(card(Card::ID_RATS));

    // The caller does not name a hand; removeCard finds the right one from the card itself.
    civilization->removeCard(card(Card::ID_IRON));
    EXPECT_FALSE(civilization->getCivilHand()->hasCards());
    civilization->removeCard(card(Card::ID_RATS));
    EXPECT_FALSE(civilization->getMilitaryHand()->hasCards());
}

TEST_F(CivilizationTableauTest, EventsAreRemovedAsTheVeryCopy) {
    Card* event = card(Card::ID_RATS);
    civilization->addEvent(event);
    // The same card in another copy: ids of copies lie 10000 apart. Unlike the lookup of
    // technologies, removing an event needs the exact copy.
    EXPECT_FALSE(civilization->removeEvent(event->getId() + 10000));
    EXPECT_TRUE(civilization->removeEvent(event->getId()));
    EXPECT_TRUE(civilization->getEvents().empty());
}

TEST(CivilizationEventsTest, ImpactsAreThoseStillToComeAndPreparedByThisCivilization) {
    TestMatch match;
    Civilization* civilization = match.civilization(0);
    const auto prepare = [&](int cardId) { match.world()->addFutureEvent(match.card(cardId), civilization); };
    prepare(Card::ID_IMPACT_OF_WONDERS);
    prepare(Card::ID_RATS);
    // Turns the events prepared so far into present ones, so the next two go to the future events.
    // Impacts have to be found in both places.
    match.world()->switchEvents();
    prepare(Card::ID_IMPACT_OF_SCIENCE);
    match.world()->addFutureEvent(match.card(Card::ID_IMPACT_OF_COLONIES), match.civilization(1));

    // Present events come before future ones. Rats is no impact, and the impact of colonies was
    // prepared by the other player.
    EXPECT_THAT(civilization->getImpacts(),
                testing::ElementsAre(Card::ID_IMPACT_OF_WONDERS, Card::ID_IMPACT_OF_SCIENCE));

    // A resolved event no longer counts as still to come, which leaves the future one.
    match.world()->resolvePresentEvent(match.card(Card::ID_IMPACT_OF_WONDERS));
    EXPECT_THAT(civilization->getImpacts(), testing::ElementsAre(Card::ID_IMPACT_OF_SCIENCE));
}

} // namespace
} // namespace zelvane::civ
