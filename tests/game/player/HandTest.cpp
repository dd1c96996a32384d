/*
 * Exercises a player's hand: where cards land, which of them may be played, what is drawn, and how
 * the hand is saved and read back. The fixture gives each test a new match and an empty hand.
 * Cards come from the client's registry, so expectations on positions and leaders compare instance
 * ids, while the list of building cards holds card ids.
 */
#include "game/player/Hand.h"

#include "game/component/Card.h"
#include "game/TestMatch.h"
#include "game/world/Deck.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr int DEFENCE_I = Card::ID_DEFENSE_1;
constexpr int DEFENCE_II = Card::ID_DEFENSE_2;

class HandTest : public testing::Test {
protected:
    // A card id names the kind, the returned id one copy of it; copies count from 1.
    static int instance(int cardId, int copy = 1) {
        return gameClient->getCardByCardIdDeckNr(cardId, copy)->getId();
    }

    // Declared before the hand, so the match exists when the hand is created and outlives it.
    TestMatch match;
    engine::RefPtr<Hand> hand = Hand::create();
};

TEST_F(HandTest, PutsCardsInTheFirstGap) {
    for (int position : {0, 1, 3})
        hand->addCard(TestMatch::card(DEFENCE_I), position);
    // The argument counts gaps and is no starting place: with 0, 1 and 3 taken, the first gap is 2
    // and the second is 4.
    EXPECT_EQ(hand->getFirstFreePos(1), 2);
    EXPECT_EQ(hand->getFirstFreePos(2), 4);

    hand->addCard(TestMatch::card(Card::ID_LEADER_CONQUEROR));
    // Place 0 is taken, so this card does not enlarge the hand: 3 cards and the conqueror make 4.
    hand->addCard(TestMatch::card(Card::ID_LEADER_TEACHER), 0);
    EXPECT_EQ(hand->getPosById(instance(Card::ID_LEADER_CONQUEROR)), 2);
    EXPECT_EQ(hand->getSize(), 4);
}

TEST_F(HandTest, NewActionCardsMustWait) {
    hand->addCards({TestMatch::card(Card::ID_RICH_LAND_1), TestMatch::card(Card::ID_RICH_LAND)});
    hand->markAsFresh(*TestMatch::card(Card::ID_RICH_LAND_1));
    EXPECT_THAT(hand->getCardsToBuildProductionBuilding(), ElementsAre(Card::ID_RICH_LAND));
    hand->markAsFresh(*TestMatch::card(Card::ID_RICH_LAND));
    EXPECT_FALSE(hand->hasCardsToBuildProductionBuilding());
}

TEST_F(HandTest, ChoosesTheLatestLeader) {
    EXPECT_EQ(hand->getBestLeader(), 0);
    // The expected leader stands in the middle, so neither the first nor the last place can win by
    // accident.
    hand->addCards({TestMatch::card(Card::ID_LEADER_ASTRONOMER), TestMatch::card(Card::ID_LEADER_CAPTAIN),
                    TestMatch::card(Card::ID_LEADER_EXPLORER)});
    EXPECT_EQ(hand->getBestLeader(), instance(Card::ID_LEADER_CAPTAIN));
}

TEST_F(HandTest, GivesUpAsFewDearCardsForAColonyAsPossible) {
    ASSERT_EQ(TestMatch::card(DEFENCE_I)->getEra(), 1);
    ASSERT_EQ(TestMatch::card(DEFENCE_II)->getEra(), 2);
    // The results fit worths of 1, 1 and 2: a need of 2 is met by both cheap cards although the
    // dear one would do alone, 3 needs the dear one and a cheap one, and 4 needs all three.
    hand->addCards({gameClient->getCardByCardIdDeckNr(DEFENCE_I, 1),
                    gameClient->getCardByCardIdDeckNr(DEFENCE_I, 2), TestMatch::card(DEFENCE_II)});
    const int first = instance(DEFENCE_I);
    const int second = instance(DEFENCE_I, 2);
    const int dear = instance(DEFENCE_II);
    EXPECT_THAT(hand->getColonizationCards(2), ElementsAre(first, second));
    EXPECT_THAT(hand->getColonizationCards(3), ElementsAre(dear, first));
    EXPECT_THAT(hand->getColonizationCards(4), ElementsAre(dear, first, second));
}

TEST_F(HandTest, DrawsNoMilitaryCardsInTheFirstRound) {
    hand->drawMilitaryCards(2);
    EXPECT_FALSE(hand->hasCards());

    match->setRoundNumber(1);
    Deck* deck = match.world()->getMilitaryDeck(1);
    // Counted after the draw that brought nothing, so the difference of 2 belongs to the second
    // draw.
    const int cards = deck->getCardsNumber();
    hand->drawMilitaryCards(2);
    EXPECT_EQ(hand->getSize(), 2);
    EXPECT_EQ(deck->getCardsNumber(), cards - 2);
}

TEST_F(HandTest, OnlyActionCardsAge) {
    const Card& land = *TestMatch::card(Card::ID_RICH_LAND);
    const Card& iron = *TestMatch::card(Card::ID_IRON);
    // Neither card is in the hand: the fresh mark is kept whether or not the card is held.
    hand->markAsFresh(land);
    hand->markAsFresh(iron);
    hand->clearFreshCards();
    EXPECT_FALSE(hand->isFresh(land));
    EXPECT_TRUE(hand->isFresh(iron));
}

TEST_F(HandTest, KeepsItsFreshCardsInTheSavedForm) {
    // The text is compared as a whole at the end, so field order and spacing matter. Places 1 and
    // 3 show that gaps survive.
    const std::string saved = R"([{"id":)" + std::to_string(instance(Card::ID_RICH_LAND)) +
                              R"(,"fresh":true,"pos":1},{"id":)" +
                              std::to_string(instance(Card::ID_RICH_LAND_1)) + R"(,"fresh":false,"pos":3}])";
    const auto read = Hand::create(parseJson(saved));
    ASSERT_TRUE(read);
    EXPECT_THAT(read->getCardsToBuildProductionBuilding(), ElementsAre(Card::ID_RICH_LAND_1));
    rapidjson::StringBuffer text;
    JsonWriter writer(text);
    read->Serialize(writer);
    EXPECT_EQ(text.GetString(), saved);
}

TEST_F(HandTest, RefusesStrangeDocuments) {
    const std::string id = std::to_string(instance(DEFENCE_I));
    EXPECT_EQ(Hand::create(parseJson(R"([{"id":)" + id + R"(,"fresh":true,"pos":99}])"))->getSize(), 1);
    // In turn: no array, an entry that is no object, an unknown id, and a missing id.
    for (const char* text :
         {R"({})", R"([1])", R"([{"id":1234567,"fresh":false,"pos":0}])", R"([{"fresh":false,"pos":0}])"})
        EXPECT_FALSE(Hand::create(parseJson(text))) << text;
    // Places run from 0 to 99 and must be numbers; one bad entry refuses the whole hand.
    for (const std::string position : {"-1", "100", "\"0\""})
        EXPECT_FALSE(
            Hand::create(parseJson(R"([{"id":)" + id + R"(,"fresh":false,"pos":)" + position + "}]")))
            << position;
}

} // namespace
} // namespace zelvane::civ
