/*
 * Checks how decks are built, drawn from, refilled and read back from JSON. A deck is created from
 * its id and a mission, while the number of players comes from the match that exists at that
 * moment, so a TestMatch has to be made first. Drawing takes the mission again, because a mission
 * can fix which cards come first. Cards are compared by pointer where the same object is expected.
 */
#include "game/world/Deck.h"

#include "game/component/Card.h"
#include "game/TestMatch.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr int FREE = TestMatch::FREE_MATCH;

std::vector<int> getCardIds(const std::vector<Card*>& cards) {
    std::vector<int> ids;
    for (const Card* card : cards)
        ids.push_back(card->getCardId());
    return ids;
}

TEST(DeckTest, SizesDependOnTheNumberOfPlayers) {
    for (const auto& [players, sizes] : std::map<int, std::vector<int>>{
             {2, {10, 48, 46, 43, 20, 45, 45, 45}},
             {3, {10, 50, 50, 47, 20, 50, 50, 50}},
             {4, {10, 50, 50, 47, 20, 55, 54, 55}},
         }) {
        // Made before the decks, as create isn't told the number of players. Deck 13, for example,
        // has 45, 50 or 54 cards for 2, 3 or 4 players.
        const TestMatch match(players);
        std::vector<int> found;
        for (int id : {1, 2, 3, 4, 11, 12, 13, 14})
            found.push_back(Deck::create(id, FREE)->getCardsNumber());
        EXPECT_EQ(found, sizes) << players;
    }
}

TEST(DeckTest, MissionsArrangeTheFront) {
    const TestMatch match;
    const auto deck = Deck::create(12, 2);
    EXPECT_EQ(deck->getBaseCardsNumber(), 45);
    // The draw is called random, yet mission 2 fixes these five cards and their order.
    const std::vector<Card*> front = deck->getRandomCards(5, 2);
    EXPECT_THAT(getCardIds(front), ElementsAre(106, 16, 61, 13, 22));

    EXPECT_EQ(Deck::create(11, 2)->getCardsNumber(), 0);
    EXPECT_EQ(Deck::create(12, 3)->getCardsNumber(), 10);
    EXPECT_EQ(Deck::create(12, 8)->getCardsNumber(), 0);
    const std::vector<int> lastMission = getCardIds(Deck::create(14, 8)->getCards());
    EXPECT_EQ(lastMission.size(), 15u);
    EXPECT_FALSE(std::ranges::count(lastMission, Card::ID_HOLLYWOOD));
}

TEST(DeckTest, TakesBackDiscardedCardsWhenItRunsOut) {
    const TestMatch match;
    Deck* deck = match.world()->getMilitaryDeck(2);
    // Leaves two cards in the deck. They are copied next, because the following draw empties it.
    std::vector<Card*> all = deck->getRandomCards(deck->getCardsNumber() - 2, FREE);
    const std::vector<Card*> left = deck->getCards();
    match.world()->setGraveyard(
        {all[0]->getId(), TestMatch::card(Card::ID_WARRIOR)->getId(), all[1]->getId()});

    // Three cards are asked for but only the two left are handed out; the refill comes too late
    // for this draw. It brings back the deck's own two cards in graveyard order, and the warrior
    // doesn't join them though the graveyard ends up empty.
    EXPECT_EQ(deck->getRandomCards(3, FREE), left);
    EXPECT_THAT(deck->getCards(), ElementsAre(all[0], all[1]));
    EXPECT_THAT(match.world()->getGraveyard(), IsEmpty());
}

TEST(DeckTest, EveryCardCanBeDrawn) {
    const TestMatch match;
    const auto deck = Deck::create(1, FREE);
    std::map<Card*, int> drawn;
    // The deck has ten cards, so a thousand draws work only if drawn cards stay in it. With equal
    // chances, a given card is missed with a probability of 0.9 to the power of 1000, which is
    // practically zero.
    for (int i = 0; i < 1000; ++i)
        ++drawn[deck->getRandomCard(false, FREE)];
    EXPECT_EQ(drawn.size(), 10u);
}

TEST(DeckTest, RemembersItsFullSizeWhenReadAgain) {
    const TestMatch match;
    const auto deck = Deck::create(13, FREE);
    // Five of the 45 cards remain, so the full size can't be worked out from the cards written.
    deck->getRandomCards(40, FREE);
    rapidjson::StringBuffer buffer;
    JsonWriter writer(buffer);
    deck->Serialize(writer);
    const auto copy = Deck::create(parseJson(buffer.GetString()));
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->getCards(), deck->getCards());
    EXPECT_EQ(copy->getBaseCardsNumber(), deck->getBaseCardsNumber());

    // Refused in turn are an unknown deck id, a missing card list, an unknown card and a card that
    // isn't an object.
    for (const char* text : {R"({"id":5,"cards":[]})", R"({"id":1})", R"({"id":1,"cards":[{"id":77777777}]})",
                             R"({"id":1,"cards":[3]})"})
        EXPECT_FALSE(Deck::create(parseJson(text))) << text;
}

} // namespace
} // namespace zelvane::civ
