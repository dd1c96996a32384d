/*
 * Checks pacts, wars, the strength of sacrificed units and cards, and which cards are outdated.
 * Pacts and wars are stored with the seat of the other side; addPact and addWar make the entry in
 * both civilizations, while the simpler calls touch one only. Ending works by seat, by era or for
 * all at once, and the tests compare what is left. The strength tests put in one leader after
 * another, so each expectation holds for the leader set last.
 */
#include "game/player/CivilizationFixture.h"
#include "game/player/Hand.h"

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

class CivilizationMilitaryTest : public CivilizationFixture {
protected:
    PactCard* pact(int cardId) { return card<PactCard>(cardId); }
    WarCard* war(int cardId) { return card<WarCard>(cardId); }

    // The other side for calls that change two civilizations. As a member of the derived class it
    // is released before the fixture's destructor drains the pool and drops the cards.
    engine::RefPtr<Civilization> neighbour = Civilization::create();
};

TEST_F(CivilizationMilitaryTest, PactBindsBothSides) {
    // Seat 0 offers the pact as side A to the neighbour on seat 2. Each side stores the other's
    // seat, and only the one who offers holds it as its own pact.
    civilization->addPact(pact(Card::ID_ACCEPTANCE_OF_SUPREMACY), 0, true, neighbour.get(), 2);

    EXPECT_EQ(civilization->getMainPactCard()->getPactOtherCiv(), 2);
    EXPECT_TRUE(civilization->amICivA(civilization->getMainPactCard()));
    const CivTechCard* other = neighbour->getPactByCardId(Card::ID_ACCEPTANCE_OF_SUPREMACY);
    ASSERT_TRUE(other);
    EXPECT_FALSE(neighbour->amICivA(other));
    EXPECT_EQ(other->getPactOtherCiv(), 0);
    EXPECT_FALSE(neighbour->hasMyPact());
}

TEST_F(CivilizationMilitaryTest, FirstPactWithASeatStays) {
    civilization->addPactCard(pact(Card::ID_PEACE_TREATY), 1, false);
    // Seat 1 already has a pact here, so the second one is turned away and the seat is listed once
    // in the pacts had.
    civilization->addPactCard(pact(Card::ID_MILITARY_PACT), 1, false);
    EXPECT_TRUE(civilization->hasPact(Card::ID_PEACE_TREATY));
    EXPECT_FALSE(civilization->hasPact(Card::ID_MILITARY_PACT));
    EXPECT_THAT(civilization->getPactsHad(), ElementsAre(1));
}

TEST_F(CivilizationMilitaryTest, OpenBordersHelpAgainstThePartnerAndTakeTheirActionBack) {
    civilization->addPactCard(pact(Card::ID_OPEN_BORDER_AGREEMENT), 3, false);
    // The bonus of 3 counts only against the partner on seat 3; against seat 1 the strength is the
    // plain attack.
    EXPECT_EQ(civilization->getAttackStrength(3), counted().getAttack() + 3);
    EXPECT_EQ(civilization->getAttackStrength(1), counted().getAttack());

    stats().setFreeMilitaryActions(2);
    // The action this pact gave is already spent, so cancelling takes it from the free ones, 2 -
    // 1, and clears the mark for the next pact.
    civilization->setPactUsed(true);
    civilization->cancelPactCard(pact(Card::ID_OPEN_BORDER_AGREEMENT));
    EXPECT_EQ(stats().getFreeMilitaryActions(), 1);
    EXPECT_FALSE(civilization->getPactUsed());
    EXPECT_THAT(civilization->getAllPacts(), IsEmpty());
}

TEST_F(CivilizationMilitaryTest, PactsEndWithTheirEraOrTheirSeat) {
    const auto pactsLeft = [this] {
        std::vector<int> cardIds;
        for (const CivTechCard* held : civilization->getAllPacts())
            cardIds.push_back(held->getCard()->getCardId());
        return cardIds;
    };
    PactCard* early = pact(Card::ID_OPEN_BORDER_AGREEMENT);
    PactCard* late = pact(Card::ID_MILITARY_PACT);
    ASSERT_LT(early->getEra(), late->getEra());
    // The own pact is added second but listed first, so the order of getAllPacts does not follow
    // the order of adding.
    civilization->addPactCard(late, 1, false);
    civilization->addMyPactCard(early, 2, true);
    EXPECT_THAT(pactsLeft(), ElementsAre(early->getCardId(), late->getCardId()));

    // Only names the outdated pacts. They stay in force until removeOldPacts is called with the
    // same era.
    EXPECT_THAT(civilization->getAntiquePacts(early->getEra()), ElementsAre(early->getCardId()));
    civilization->removeOldPacts(early->getEra());
    EXPECT_THAT(pactsLeft(), ElementsAre(late->getCardId()));
    // The pact with seat 2 is gone already, and the one with seat 1 has to survive a call meant
    // for another seat.
    civilization->cancelAllPacts(2);
    EXPECT_THAT(pactsLeft(), ElementsAre(late->getCardId()));
    civilization->cancelAllPacts();
    EXPECT_THAT(pactsLeft(), IsEmpty());
}

TEST_F(CivilizationMilitaryTest, WarIsEnteredOnBothSides) {
    WarCard* declared = war(Card::ID_WAR_OVER_CULTURE);
    // Seat 1 declares war on seat 3 in turn 14. The attacker keeps seat 3 and the turn, the
    // neighbour keeps seat 1.
    civilization->addWar(declared, 1, neighbour.get(), 3, 14);
    EXPECT_EQ(civilization->getMyWar(), std::pair(3, declared));
    EXPECT_EQ(civilization->getStartWarTurn(), 14);
    EXPECT_TRUE(neighbour->isWarDeclaredAgainstYou());
    EXPECT_EQ(neighbour->getWarAgainstMe(declared->getId()), std::pair(1, declared));
    // Wars are matched by full id, unlike buildings: another copy of the same card finds nothing,
    // which is reported as seat -1.
    EXPECT_EQ(neighbour->getWarAgainstMe(declared->getId() + 10000).first, -1);

    // Each side has to end its own entry, as neither call reaches the other civilization. The turn
    // of the declaration outlasts the war.
    neighbour->endWar(declared);
    civilization->endMyWar();
    EXPECT_FALSE(neighbour->hasAnyWar());
    EXPECT_FALSE(civilization->hasAnyWar());
    EXPECT_EQ(civilization->getStartWarTurn(), 14);
}

TEST_F(CivilizationMilitaryTest, WarsOfOneSeatEndWithIt) {
    civilization->startMyWar(war(Card::ID_HOLY_WAR), 2);
    civilization->startWar(2, war(Card::ID_WAR_OVER_TECHNOLOGY));
    civilization->startWar(1, war(Card::ID_WAR_OVER_RESOURCES));

    // Ends the own war against seat 2 as well as the war declared by seat 2. The one from seat 1
    // stays.
    civilization->cancelAllWars(2);
    EXPECT_THAT(civilization->getAllWars(), ElementsAre(war(Card::ID_WAR_OVER_RESOURCES)));
    civilization->cancelAllWars();
    EXPECT_FALSE(civilization->hasAnyWar());
}

TEST_F(CivilizationMilitaryTest, StrengthOfSacrificedUnits) {
    const Civilization::UnitCounts knights{{card(Card::ID_KNIGHTS)->getId(), 2}};
    EXPECT_EQ(civilization->getSacrificedAttack(knights, false), 4);

    // Of three armies two hold warriors, who are too old for this tactic.
    TacticCard* conquistadors = card<TacticCard>(Card::ID_CONQUISTADORS);
    civilization->setTactic(conquistadors);
    // Units are given by plain card id here and by full id above; both are understood. Six knights
    // and three units on foot make three armies. The one with swordsmen counts 5, the two with
    // warriors 3 each, 11 in all.
    const Civilization::UnitCounts armies{
        {Card::ID_KNIGHTS, 6}, {Card::ID_WARRIOR, 2}, {Card::ID_SWORDSMEN, 1}};
    ASSERT_EQ(civilization->getSacrificedTacticCount(armies), 3);
    EXPECT_EQ(civilization->getSacrificedTacticAttack(armies), 5 + 2 * 3);
    EXPECT_EQ(civilization->getSacrificedTacticAttack({}), 0);

    // With this leader the two knights rise from 4 to 6 when the flag is set, while the same
    // armies bring nothing for their tactic.
    setLeader(Card::ID_LEADER_HORSELORD);
    EXPECT_EQ(civilization->getSacrificedAttack(knights, true), 6);
    EXPECT_EQ(civilization->getSacrificedTacticAttack(armies), 0);
}

TEST_F(CivilizationMilitaryTest, StrengthOfSacrificedDefenceCards) {
    // A plain card id and a full id side by side, as both forms have to be counted.
    const std::vector<int> cards{Card::ID_DEFENSE_1, card(Card::ID_DEFENSE_3)->getId()};
    EXPECT_EQ(civilization->getSacrificedCardDefences(cards), 8);
    EXPECT_EQ(civilization->getSacrificedCardNavigation(cards), 4);
    // Doubles the defence of the cards from 8 to 16. The captain, who replaces this leader, raises
    // navigation from 4 to 6 instead.
    setLeader(Card::ID_LEADER_STATESMAN);
    EXPECT_EQ(civilization->getSacrificedCardDefences(cards), 16);
    setLeader(Card::ID_LEADER_CAPTAIN);
    EXPECT_EQ(civilization->getSacrificedCardNavigation(cards), 6);

    civilization->getMilitaryHand()->addCard(card(Card::ID_DEFENSE_2));
    // The captain is still in place, so his bonus is part of the 3 from the card.
    EXPECT_EQ(civilization->getMaxNavigation(), 1 + 3) << "one warrior and the card";
}

TEST_F(CivilizationMilitaryTest, CardsOfPastErasAreOutdated) {
    setLeader(Card::ID_LEADER_CONQUEROR);
    civilization->addWonderCard(card(Card::ID_GREAT_WALL), 1);
    civilization->getCivilHand()->addCard(card(Card::ID_OIL));
    civilization->getCivilHand()->addCard(card(Card::ID_IRON));

    EXPECT_EQ(civilization->getAntiqueLeader(0), Card::ID_LEADER_CONQUEROR);
    // 0 means that no wonder is outdated. The era given is the last one that has passed: the
    // wonder goes with era 1, not with era 0.
    EXPECT_EQ(civilization->getAntiqueWonder(0), 0);
    EXPECT_EQ(civilization->getAntiqueWonder(1), Card::ID_GREAT_WALL);
    // Of the two cards in the hand only the one of the passed era is named; oil belongs to a later
    // one.
    EXPECT_THAT(civilization->getAntiqueCivilCards(1), ElementsAre(Card::ID_IRON));
    EXPECT_THAT(civilization->getAntiqueMilitaryCards(3), IsEmpty());
}

} // namespace
} // namespace zelvane::civ
