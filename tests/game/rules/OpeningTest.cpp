// The first two rounds of a match between two players, figure by figure.
#include "game/journal/Journal.h"
#include "game/MatchInvariants.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"
#include "game/world/Deck.h"
#include "game/world/Track.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Keeps the order of the decks, so the position in the result is the era.
std::vector<int> sizes(const World::Decks& decks) {
    std::vector<int> cards;
    for (const auto& deck : decks)
        cards.push_back(deck->getCardsNumber());
    return cards;
}

// Empty places are null pointers in the row, so the cards are the length of the row less the
// nulls.
int cardsInRow(const TestMatch& match) {
    return int(Track::LENGTH - std::ranges::count(match.world()->getTrack()->getCards(), nullptr));
}

// Takes for whoever is on turn and returns the year the journal has reached afterwards. A refused
// card is reported with its place, but the test goes on.
int take(const TestMatch& match, int place) {
    Card* card = match.world()->getTrack()->getCardByPos(place);
    EXPECT_TRUE(match.brain()->takeCard(match->getCurrentPlayer(), card)) << place;
    return match->getJournal()->getLastYear();
}

/// Food, resources, science and the tokens left in the bank.
std::vector<int> goods(const Civilization& civilization) {
    return {civilization.getFood(), civilization.getResources(), civilization.getStats().getScience(),
            civilization.getStats().getStorage()};
}

TEST(OpeningTest, TwoRoundsOfTwoPlayers) {
    // The test takes cards by place, so the shuffle has to be the same in each run and put cards
    // there that the players may take.
    constexpr long seedWithCardsThatAllMayBeTaken = 5;
    const TestMatch match(2, seedWithCardsThatAllMayBeTaken);
    // The first civil deck starts with 20 cards and fills the 13 places of the row, which leaves
    // 7. The first military deck gives 4 of its 10 cards to the present events, which leaves 6.
    EXPECT_THAT(sizes(match.world()->getCivilDecks()), ElementsAre(7, 45, 45, 45));
    EXPECT_THAT(sizes(match.world()->getMilitaryDecks()), ElementsAre(6, 48, 46, 43));
    EXPECT_EQ(match.world()->getPresentEvents().size(), 4);
    EXPECT_EQ(match.civilization(0)->getStats().getFreeCivilActions(), 1);
    EXPECT_EQ(match.civilization(1)->getStats().getFreeCivilActions(), 2);

    EXPECT_EQ(take(match, 0), -2000);
    // An assertion, since the figures after it mean nothing if the turn has not ended.
    ASSERT_TRUE(match->takeMainPhase({}));
    EXPECT_THAT(goods(*match.civilization(0)), ElementsAre(2, 2, 1, 14));
    EXPECT_EQ(match->getActionNumber(), 4);
    // The gap stays open after the first turn. The second player takes two more, leaving 10 cards,
    // and then the row is filled up to 13, so the deck falls from 7 to 4.
    EXPECT_EQ(cardsInRow(match), 12);

    EXPECT_EQ(take(match, 1), -1000);
    EXPECT_EQ(take(match, 2), 0);
    ASSERT_TRUE(match->takeMainPhase({}));
    EXPECT_EQ(match->getActionNumber(), 9);
    EXPECT_EQ(match->getTurnNumber(), 2);
    EXPECT_EQ(match->getRoundNumber(), 1);
    EXPECT_EQ(cardsInRow(match), 13);
    EXPECT_EQ(match.world()->getCivilDecks()[0]->getCardsNumber(), 4);

    Player* first = match.player(0);
    // The building gives back a general card, while addBuilding is called with a technology. The
    // same pointer serves the second player's farm later on.
    auto* farm = dynamic_cast<TechCard*>(
        match.civilization(0)->getBuildingTechByCardId(Card::ID_AGRICULTURE)->getCard());
    EXPECT_TRUE(match.brain()->addBuilding(first, nullptr, farm));
    EXPECT_TRUE(match.brain()->addFreeWorker(first));
    take(match, 0);
    EXPECT_EQ(take(match, 1), 100);
    ASSERT_TRUE(match->takeMainPhase({}));
    EXPECT_THAT(goods(*match.civilization(0)), ElementsAre(3, 2, 2, 13));
    // The two cards in hand are the ones missing from the military deck, which went from 48 to 46.
    EXPECT_EQ(match.civilization(0)->getMilitaryHand()->getSize(), 2);
    EXPECT_EQ(match.world()->getMilitaryDecks()[1]->getCardsNumber(), 46);
    // The era changes as the first player's second turn ends. The player and turn stored with it
    // belong to the turn that starts now, and the new civil deck has already given up 3 of its 45
    // cards.
    EXPECT_EQ(match->getLastEra(), 1);
    EXPECT_EQ(match->getLastEraPlayer(), match.player(1)->getId());
    EXPECT_EQ(match->getLastEraTurnNumber(), 3);
    EXPECT_EQ(match.world()->getCivilDecks()[1]->getCardsNumber(), 42);

    Player* second = match.player(1);
    EXPECT_TRUE(match.brain()->addBuilding(second, nullptr, farm));
    EXPECT_TRUE(match.brain()->addFreeWorker(second));
    take(match, 0);
    EXPECT_EQ(take(match, 1), 200);
    ASSERT_TRUE(match->takeMainPhase({}));
    EXPECT_EQ(match->getRoundNumber(), 2);
    EXPECT_EQ(match->getCurrentPlayer(), first);
    EXPECT_EQ(match->getPhase(), Match::POLITICAL_PHASE);
    // The figures above cover chosen values only; this looks for contradictions anywhere else in
    // the match.
    EXPECT_THAT(MatchInvariants::findBroken(*match), IsEmpty());
}

} // namespace
} // namespace zelvane::civ
