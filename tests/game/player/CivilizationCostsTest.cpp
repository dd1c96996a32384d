/*
 * Checks the prices a civilization pays for buildings and units, and the choice of an action card
 * from the hand. Each test gets its own three-player match, changes the first civilization through
 * its technologies, leader, wars or hand, and compares the prices asked for before and after.
 * Passing nullptr as the action card gives the plain price, so the same call shows what a card
 * saves. Within a test the changes add up, so later expectations depend on the steps before them.
 */
#include "game/component/ActionCard.h"
#include "game/player/CivilizationFixture.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"

namespace zelvane::civ {
namespace {

class CivilizationCostsTest : public testing::Test {
protected:
    // Returns null when the card is of another kind than asked for. The default suits
    // technologies; leaders, action cards and wars must name their kind.
    template <class Kind = TechCard>
    static Kind* card(int cardId) {
        return dynamic_cast<Kind*>(TestMatch::card(cardId));
    }

    // Empties the list first, so that one civic technology at most is at work and the rows of a
    // price table do not add up. With 0 the civilization is left without one.
    void setCivic(int cardId) {
        civilization->getCivicTechsRef().clear();
        if (cardId)
            civilization->addCivicTechCard(card(cardId));
    }

    TestMatch match{3};
    // Must stay below match, because members are initialised in the order of their declaration and
    // this one is read from it.
    Civilization* civilization = match.civilization(0);
};

TEST_F(CivilizationCostsTest, ArchitectureMakesUrbanBuildingsCheaper) {
    struct Case {
        int civic, journalism, firstLab, upgradeToSecondEra, upgradeToThirdEra;
    };
    // Both laboratories are added without workers; they are there as targets for the upgrades to
    // the second and third era asked for below.
    civilization->addBuildingTechCard(card(Card::ID_SCIENTIFIC_METHOD), 0);
    civilization->addBuildingTechCard(card(Card::ID_COMPUTERS), 0);
    // Journalism falls from 8 to 7 and 6, and the upgrade of Philosophy to the second era falls in
    // step from 5 to 4 and 3, since the price of Philosophy itself stays at 3. The step from
    // second to third era gets cheaper with Engineering alone, from 2 to 1.
    for (const Case& prices :
         {Case{0, 8, 3, 5, 2}, Case{Card::ID_MASONRY, 7, 3, 4, 2}, Case{Card::ID_ARCHITECTURE, 6, 3, 3, 2},
          Case{Card::ID_ENGINEERING, 6, 3, 3, 1}}) {
        SCOPED_TRACE(prices.civic);
        setCivic(prices.civic);
        EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_JOURNALISM), nullptr), prices.journalism);
        EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_PHILOSOPHY), nullptr), prices.firstLab);
        // A mine is no urban building, so its price is the same in each row.
        EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_IRON), nullptr), 5);
        EXPECT_EQ(civilization->getUpgradeBuildingCost(card(Card::ID_PHILOSOPHY), nullptr, 2),
                  prices.upgradeToSecondEra);
        EXPECT_EQ(civilization->getUpgradeBuildingCost(card(Card::ID_SCIENTIFIC_METHOD), nullptr, 3),
                  prices.upgradeToThirdEra);
    }
}

TEST_F(CivilizationCostsTest, LeadersChangeBuildingPrices) {
    // The leader belongs to the second seat, yet it raises the price for the first one from 8 to
    // 9. Its owner still pays 8.
    match.civilization(1)->setLeader(card<Card>(Card::ID_LEADER_INDUSTRIALIST));
    EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_JOURNALISM), nullptr), 9);
    EXPECT_EQ(match.civilization(1)->getAddBuildingCost(card(Card::ID_JOURNALISM), nullptr), 8);
    EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_DRAMA), nullptr), 5);

    civilization->setLeader(card<Card>(Card::ID_LEADER_COMPOSER));
    EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_DRAMA), nullptr), 4);
}

TEST_F(CivilizationCostsTest, ActionCardsHelpOnlyWithTheirPurpose) {
    // Without a first-era laboratory there would be no target for the upgrades of Philosophy at
    // the end of this test.
    civilization->addBuildingTechCard(card(Card::ID_ALCHEMY), 0);
    const auto* richLand = card<ActionCard>(Card::ID_RICH_LAND_2);
    const auto* buildingSite = card<ActionCard>(Card::ID_IDEAL_BUILDING_SITE_3);
    const auto* upgrade = card<ActionCard>(Card::ID_EFFICIENT_UPGRADE_3);

    EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_BRONZE), richLand), 0) << "never below 0";
    // A card for another purpose is ignored, not refused: Bronze keeps its plain price of 2, as
    // Opera keeps its 9 with richLand below.
    EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_BRONZE), buildingSite), 2);
    EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_OPERA), buildingSite),
              9 - buildingSite->getStatAmount());
    EXPECT_EQ(civilization->getAddBuildingCost(card(Card::ID_OPERA), richLand), 9);
    // The plain upgrade costs 3, as the next line shows with a card that does not fit. The fitting
    // card brings it down to 0.
    EXPECT_EQ(civilization->getUpgradeBuildingCost(card(Card::ID_PHILOSOPHY), upgrade, 1), 0);
    EXPECT_EQ(civilization->getUpgradeBuildingCost(card(Card::ID_PHILOSOPHY), buildingSite, 1), 3);
}

TEST_F(CivilizationCostsTest, UnitPrices) {
    const TechCard* knights = card(Card::ID_KNIGHTS);
    // No swordsmen are built, but the technology has to be held for the warrior upgrades below.
    civilization->addMilitaryTechCard(card(Card::ID_SWORDSMEN), 0);
    civilization->setResourcePool(1);
    EXPECT_EQ(civilization->getAddUnitCost(knights), 3);
    // The price of 3 falls by 1 for the marshal and by the 1 resource in the pool. The call above
    // leaves the pool out, as it was not asked to count it.
    EXPECT_EQ(civilization->getAddUnitCost(knights, Civilization::MARSHALS_PRICE, Civilization::AFTER_POOL),
              1);

    civilization->setLeader(card<Card>(Card::ID_LEADER_LAWGIVER));
    EXPECT_EQ(civilization->getAddUnitCost(knights), 4);
    EXPECT_EQ(civilization->getUpgradeUnitCost(card(Card::ID_WARRIOR), 1), 1);
    EXPECT_EQ(civilization->getUpgradeUnitCost(card(Card::ID_WARRIOR), 1, Civilization::AFTER_POOL), 0);

    // Replaces the lawgiver, so the price is back at 3. This leader helps only once a war is on,
    // when it drops to 1.
    civilization->setLeader(card<Card>(Card::ID_LEADER_STATESMAN));
    EXPECT_EQ(civilization->getAddUnitCost(knights), 3);
    civilization->startWar(1, card<WarCard>(Card::ID_WAR_OVER_CULTURE));
    EXPECT_EQ(civilization->getAddUnitCost(knights), 1);
    EXPECT_EQ(civilization->getAddUnitCost(card(Card::ID_WARRIOR), Civilization::MARSHALS_PRICE), 0);
}

TEST_F(CivilizationCostsTest, BestActionCardForAPurpose) {
    Hand* hand = civilization->getCivilHand();
    EXPECT_EQ(civilization->getBestActionCard(Card::KIND_WONDER, Civilization::TO_BUILD), nullptr);
    // The strongest card stands between two others, so neither the first nor the last card of the
    // hand would pass as the best by chance.
    for (const int cardId : {Card::ID_ENGINEERING_GENIUS, Card::ID_ENGINEERING_GENIUS_2,
                             Card::ID_ENGINEERING_GENIUS_1, Card::ID_RICH_LAND})
        hand->addCard(card<Card>(cardId));

    Card* best = card<Card>(Card::ID_ENGINEERING_GENIUS_2);
    EXPECT_EQ(civilization->getBestActionCard(Card::KIND_WONDER, Civilization::TO_BUILD), best);
    EXPECT_EQ(civilization->getMaxBonusFromActionCard(Card::KIND_WONDER, Civilization::TO_BUILD),
              best->getBonuses().getResource());
    EXPECT_EQ(civilization->getBestActionCard(Card::KIND_WONDER, Civilization::TO_UPGRADE), nullptr);
    EXPECT_EQ(civilization->getBestActionCard(Card::KIND_URBAN, Civilization::TO_BUILD), nullptr);
    // Where no card fits, the bonus is 0, so callers need not test for null first.
    EXPECT_EQ(civilization->getMaxBonusFromActionCard(Card::KIND_PRODUCTION, Civilization::TO_UPGRADE), 0);

    // A card marked as fresh is passed over although it is still in the hand, and another one
    // takes its place.
    hand->markAsFresh(*best);
    EXPECT_NE(civilization->getBestActionCard(Card::KIND_WONDER, Civilization::TO_BUILD), best)
        << "taken in this turn";

    hand->markAsFresh(*card<Card>(Card::ID_RICH_LAND));
    // The mark belongs to one copy and not to the card id: the first copy of this card is fresh,
    // the second can be played.
    Card* olderCopy = gameClient->getCardByCardIdDeckNr(Card::ID_RICH_LAND, 2);
    hand->addCard(olderCopy);
    EXPECT_EQ(civilization->getBestActionCard(Card::KIND_PRODUCTION, Civilization::TO_BUILD), olderCopy);
}

} // namespace
} // namespace zelvane::civ
