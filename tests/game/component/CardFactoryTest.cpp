/*
 * Checks which class CardFactory builds for a card, and then how those classes work out their own
 * figures: the costs of governments, the amounts of action cards, the texts of events and the
 * armies of tactics. Most tests get their card through make, which passes the factory's result on
 * as the class under test. Amounts and texts also depend on a CardConfig, which carries the number
 * of players.
 */
#include "game/component/CardFactory.h"

#include "game/component/ActionCard.h"
#include "game/component/EventCard.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"

#include <gtest/gtest.h>

#include <typeindex>

namespace zelvane::civ {
namespace {

// The cast to a reference throws std::bad_cast if the factory built another class, so a wrong
// class ends the test at once. The new pointer is made while card still holds the object.
template <class T>
engine::RefPtr<T> make(int cardId) {
    const engine::RefPtr<Card> card = CardFactory::createCard(cardId, 1);
    return engine::RefPtr<T>(&dynamic_cast<T&>(*card));
}

TEST(CardFactoryTest, ClassFollowsTheType) {
    const std::pair<int, std::type_index> cases[] = {
        {Card::ID_OIL, typeid(ProductionBuildingTechCard)},
        {Card::ID_OPERA, typeid(BuildingTechCard)},
        {Card::ID_AIR_FORCE, typeid(MilitaryTechCard)},
        {Card::ID_PYRAMIDS, typeid(WonderCard)},
        {Card::ID_LEADER_REVOLUTIONARY, typeid(LeaderCard)},
        {Card::ID_DESPOTISM, typeid(GovernmentCard)},
        {Card::ID_ENGINEERING, typeid(CivicTechCard)},
        {Card::ID_FRUGALITY, typeid(ActionCard)},
        {Card::ID_RATS, typeid(EventCard)},
        {Card::ID_DEVELOPED_TERRITORY, typeid(ColonyCard)},
        {Card::ID_DEFENSE_1, typeid(DefenseCard)},
        {Card::ID_SPY, typeid(AggressionCard)},
        {Card::ID_HOLY_WAR, typeid(WarCard)},
        {Card::ID_PEACE_TREATY, typeid(PactCard)},
        {Card::ID_LEGION, typeid(TacticCard)},
    };
    for (const auto& [cardId, type] : cases) {
        const auto card = CardFactory::createCard(cardId, 2);
        // Dereferencing first makes typeid report the class of the object itself. The match is
        // exact, so a subclass or a base class of the expected one fails.
        EXPECT_EQ(std::type_index(typeid(*card.get())), type) << cardId;
        // The second argument of the factory is the number of the copy, and each copy adds 10000:
        // copy 2 of card 6 has the id 20006.
        EXPECT_EQ(card->getId(), cardId + 20000);
        // The returned pointer must be the only owner; an extra reference left by the factory
        // would keep the card alive forever.
        EXPECT_EQ(card->getReferenceCount(), 1);
    }
}

// The same question gets different answers depending on the class: the card from the factory names
// 8, the price of a revolution, while a plain Card with the same id names the full 21. Code that
// needs the full price has to ask for getFullScienceCost.
TEST(CardFactoryTest, GovernmentCostsItsRevolution) {
    const auto democracy = CardFactory::createCard(Card::ID_DEMOCRACY, 1);
    EXPECT_EQ(democracy->getScienceCost(), 8);
    EXPECT_EQ(democracy->getFullScienceCost(), 21);
    EXPECT_EQ(Card(Card::ID_DEMOCRACY).getScienceCost(), 21);
}

TEST(ActionCardTest, AmountIsFixedOrFollowsThePlayers) {
    EXPECT_EQ(make<ActionCard>(Card::ID_PATRIOTISM_2)->getStatAmount(), 3);
    EXPECT_EQ(make<ActionCard>(Card::ID_WORK_OF_ART_3)->getStatAmount(), 3);
    // A card with a fixed amount gives 0 when it is asked with a number of players, so callers
    // must know which of the two forms suits the card.
    EXPECT_EQ(make<ActionCard>(Card::ID_PATRIOTISM_2)->getStatAmount(CardConfig(3)), 0);
    const ActionCard withoutAmount(Card::ID_NO_EVENT);
    EXPECT_EQ(Stat(withoutAmount.getStatId(), withoutAmount.getStatAmount()), Stat());

    struct Case {
        int cardId;
        // The index is the number of players, so Wave of Nationalism gives 6 with two players and
        // 2 with four. Numbers outside two to four give 0.
        int amounts[6]; // with 0 to 5 players
    };
    for (const Case& it : {Case{Card::ID_WAVE_OF_NATIONALISM, {0, 0, 6, 3, 2, 0}},
                           Case{Card::ID_MILITARY_BUILD_UP, {0, 0, 8, 5, 3, 0}},
                           Case{Card::ID_ENDOWMENT_OF_THE_ARTS, {0, 0, 6, 3, 2, 0}}}) {
        const auto card = make<ActionCard>(it.cardId);
        EXPECT_EQ(card->getStatAmount(), 0);
        for (int players = 0; players <= 5; ++players)
            EXPECT_EQ(card->getStatAmount(CardConfig(players)), it.amounts[players]) << it.cardId;
    }
}

TEST(EventCardTest, TextsFollowThePlayers) {
    const auto barbarians = make<EventCard>(Card::ID_BARBARIANS);
    EXPECT_EQ(barbarians->getPlayersNumberDependentString(CardConfig(3)), "14/7/0");
    EXPECT_EQ(barbarians->getPlayersNumberDependentString(CardConfig(1)), "");

    // The question always goes to the same object, while the text depends on the id passed in.
    // Border Conflict therefore gives an empty string with two players, where Barbarians has a
    // text.
    const auto describe = [&](int players, int cardId) {
        return barbarians->getPlayersNumberDependentString2(CardConfig(players), cardId);
    };
    EXPECT_EQ(describe(4, Card::ID_BARBARIANS), barbarians->getDescription());
    EXPECT_NE(describe(2, Card::ID_BARBARIANS), barbarians->getDescription());
    EXPECT_NE(describe(2, Card::ID_BARBARIANS), "");
    EXPECT_EQ(describe(2, Card::ID_BORDER_CONFLICT), "");
    EXPECT_EQ(describe(5, Card::ID_BARBARIANS), "");
}

// The scarcest kind of unit limits the number of armies. For the Phalanx, 5 warriors and 1 knight
// allow 5 / 2 = 2 by infantry but only 1 by cavalry, hence 1. For the Classic Army, 4 infantry and
// 5 cavalry give 4 / 2 = 2 and 5 / 2 = 2, hence 2 armies, of which 1 remains once outdated units
// are left out.
TEST(TacticCardTest, CountsWholeArmies) {
    constexpr int WARRIOR = Card::ID_WARRIOR, SWORDSMEN = Card::ID_SWORDSMEN, RIFLEMAN = Card::ID_RIFLEMAN;
    constexpr int KNIGHTS = Card::ID_KNIGHTS, CAVALRYMEN = Card::ID_CAVALRYMEN, CANNON = Card::ID_CANNON;
    struct Case {
        int tactic;
        // Maps the id of a unit card, with or without a copy number, to how many units of it there
        // are.
        std::map<int, int> units;
        int armies, newArmies;
    };
    const Case cases[] = {
        // Two of the infantry and one of the cavalry make an army.
        {Card::ID_PHALANX, {{WARRIOR, 5}, {KNIGHTS, 1}}, 1, 1},
        {Card::ID_PHALANX, {{WARRIOR, 5}}, 0, 0},
        {Card::ID_PHALANX, {{CANNON, 5}}, 0, 0},
        {Card::ID_PHALANX, {}, 0, 0},
        // Units of one type fight together, also those of instances.
        {Card::ID_FIGHTING_BAND, {{WARRIOR, 1}, {10000 + SWORDSMEN, 1}}, 1, 1},
        // Two of each; units more than one era older than the tactic are outdated.
        {Card::ID_CLASSIC_ARMY, {{WARRIOR, 2}, {RIFLEMAN, 2}, {KNIGHTS, 2}, {CAVALRYMEN, 3}}, 2, 1},
    };
    for (const Case& it : cases) {
        const auto tactic = make<TacticCard>(it.tactic);
        EXPECT_EQ(tactic->getAllArmiesCount(it.units), it.armies);
        EXPECT_EQ(tactic->getNewArmiesCount(it.units), it.newArmies);
    }
}

} // namespace
} // namespace zelvane::civ
