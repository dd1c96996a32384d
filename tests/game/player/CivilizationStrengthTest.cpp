/*
 * Checks military strength: what units, armies, planes and other cards add, and how the total is
 * stored. A tactic's scheme says how many units of which type make one army, and outdated units
 * lower an army's value unless the tactic has no lower one. The helpers set the tactic and the
 * unit counts first, then the tests ask for the partial bonuses and for the full sum. Expected
 * values are mostly built from the tactic's own two strengths, so they hold whatever numbers the
 * card carries.
 */
#include "game/component/CardData.h"
#include "game/player/CivilizationFixture.h"

namespace zelvane::civ {
namespace {

class CivilizationStrengthTest : public CivilizationFixture {
protected:
    void setTactic(int cardId) { civilization->setTactic(card<TacticCard>(cardId)); }

    // Sets the number of units and does not add to it: a second call for the same card replaces
    // the first count. The technology is put in play just when it is missing, so a starting card
    // such as the Warrior is not entered twice.
    void addUnits(int cardId, int count) {
        if (!civilization->getMilitaryTechByCardId(cardId))
            civilization->addMilitaryTechCard(card(cardId), 0);
        civilization->getMilitaryTechByCardId(cardId)->setUnits(count);
    }

    /// Units for one army of the tactic without outdated units and two armies with them, and two planes.
    void formThreeArmies() {
        setTactic(Card::ID_CLASSIC_ARMY);
        const auto& scheme = civilization->getTactic()->getTacticScheme();
        // A fatal assertion in a helper ends the helper alone; the calling test goes on. The unit
        // counts below fit this scheme and no other.
        ASSERT_EQ(scheme, (std::map<int, int>{{Card::TYPE_INFANTRY, 2}, {Card::TYPE_CAVALRY, 2}}));
        // Six infantry and six cavalry fill the 2 + 2 scheme three times. Two Swordsmen with two
        // Knights make the strong army, and the four Warriors with the other four Knights make the
        // two weak ones.
        addUnits(Card::ID_WARRIOR, 4);
        addUnits(Card::ID_SWORDSMEN, 2);
        addUnits(Card::ID_KNIGHTS, 6);
        addUnits(Card::ID_AIR_FORCE, 2);
    }
};

TEST_F(CivilizationStrengthTest, OutdatedUnitsMakeWeakerArmies) {
    formThreeArmies();
    const int strong = civilization->getTactic()->getTacticStrength();
    const int weak = civilization->getTactic()->getDeprecatedTacticStrength();
    // The two strengths must differ and be positive, or the sums below could not tell which kind
    // of army was counted.
    ASSERT_GT(strong, weak);
    ASSERT_GT(weak, 0);

    EXPECT_EQ(civilization->getTacticBonus(), strong + 2 * weak);
    // Two planes each repeat the bonus of one army, the strong one first, so the second weak army
    // goes without.
    EXPECT_EQ(civilization->getPlanesBonus({}), strong + weak);
    EXPECT_EQ(civilization->getTacticMultiply(), 2 + 3);
    // Units give 4 + 4 + 12 + 10 = 30. The armies add strong + 2 * weak, and the planes strong +
    // weak once more, which is why the multiplier above is 5.
    EXPECT_EQ(civilization->getRecountAttack(true), 4 + 2 * 2 + 6 * 2 + 2 * 5 + 2 * strong + 3 * weak);

    setLeader(Card::ID_LEADER_STRATEGIST);
    EXPECT_EQ(civilization->getTacticMultiply(), 6);
    EXPECT_EQ(civilization->getBestArmyAttack(), 2 * strong);

    setLeader(Card::ID_LEADER_HORSELORD);
    // The tactic is still set, but under this leader armies and planes count for nothing; the unit
    // sum of 30 gets a plain 6 instead.
    EXPECT_EQ(civilization->getTacticBonus(), 0);
    EXPECT_EQ(civilization->getPlanesBonus({}), 0);
    EXPECT_EQ(civilization->getTacticMultiply(), 0);
    EXPECT_EQ(civilization->getRecountAttack(true), 4 + 2 * 2 + 6 * 2 + 2 * 5 + 6);
}

TEST_F(CivilizationStrengthTest, SomeTacticsTakeOutdatedUnitsAsTheyAre) {
    setTactic(Card::ID_MOBILE_ARTILLERY);
    // A value of 0 or less means the tactic has no weaker form, so both armies below count at full
    // strength.
    ASSERT_LE(civilization->getTactic()->getDeprecatedTacticStrength(), 0);
    for (const auto& [unitType, count] : civilization->getTactic()->getTacticScheme())
        addUnits(CardData::generateBuildingCardId(unitType, 2), 2 * count);

    EXPECT_EQ(civilization->getTacticBonus(), 2 * civilization->getTactic()->getTacticStrength());
    EXPECT_EQ(civilization->getTacticMultiply(), 2);
    EXPECT_EQ(civilization->getBestArmyAttack(), civilization->getTactic()->getTacticStrength());
}

TEST_F(CivilizationStrengthTest, AirForceStaysWithTheStrongArmiesThatAreNotSacrificed) {
    formThreeArmies();
    // Now there are two strong armies and one weak one. Sacrificing a strong army uses up one
    // plane: of two planes one is left for the other strong army, and of a single plane nothing
    // remains.
    addUnits(Card::ID_SWORDSMEN, 4);
    const int strong = civilization->getTactic()->getTacticStrength();
    const Civilization::UnitCounts oneArmy = {{Card::ID_SWORDSMEN, 2}, {Card::ID_KNIGHTS, 2}};

    EXPECT_EQ(civilization->getPlanesBonus(oneArmy), strong);
    addUnits(Card::ID_AIR_FORCE, 1);
    EXPECT_EQ(civilization->getPlanesBonus(oneArmy), 0);
}

TEST_F(CivilizationStrengthTest, CardsAddStrength) {
    const int before = civilization->getRecountAttack(true);
    // One Warrior is there from the start, so setting three adds 2; the Cannon adds 3.
    addUnits(Card::ID_WARRIOR, 3);
    addUnits(Card::ID_CANNON, 1);
    int expected = before + 2 + 3;
    EXPECT_EQ(civilization->getRecountAttack(true), expected);

    // Raises the running total before comparing, so the checks build on one another and their
    // order matters. One wrong step usually makes the later ones fail too.
    const auto adds = [&](int attack) {
        expected += attack;
        return civilization->getRecountAttack(true) == expected;
    };
    civilization->addBuildingTechCard(card(Card::ID_TEAM_SPORTS), 2);
    EXPECT_TRUE(adds(4));
    civilization->addCivicTechCard(card(Card::ID_STRATEGY));
    EXPECT_TRUE(adds(3));
    civilization->addColonyCard(card(Card::ID_STRATEGIC_TERRITORY_2), false);
    EXPECT_TRUE(adds(4));
    civilization->addWonderCard(card(Card::ID_GREAT_WALL), 4);
    // Three Warriors and one Cannon give 1 each.
    EXPECT_TRUE(adds(3 + 1)) << "infantry and artillery";
    civilization->setGovernment(card(Card::ID_FUNDAMENTALISM));
    EXPECT_TRUE(adds(5));
    civilization->addMyPactCard(card<PactCard>(Card::ID_MILITARY_PACT), 1, true);
    EXPECT_TRUE(adds(4));
    civilization->addPactCard(card<PactCard>(Card::ID_PROMISE_OF_MILITARY_PROTECTION), 2, false);
    EXPECT_TRUE(adds(5)) << "only the protected side";
    setLeader(Card::ID_LEADER_CONQUEROR);
    EXPECT_TRUE(adds(4));
    setLeader(Card::ID_LEADER_GENERAL);
    // The general brings 1, and the conqueror he replaces takes his 4 away, a net loss of 3.
    EXPECT_TRUE(adds(1 - 4));
}

TEST_F(CivilizationStrengthTest, CountedStrengthEndsAtSixty) {
    addUnits(Card::ID_WARRIOR, 75);
    civilization->recountAttack();
    // The cap applies to the stored figure; the sum returned below is still the full 75.
    EXPECT_EQ(counted().getAttack(), 60);
    EXPECT_EQ(civilization->getRecountAttack(true), 75);
}

} // namespace
} // namespace zelvane::civ
