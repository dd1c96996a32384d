/*
 * Checks the row of 13 places from which cards are taken: moving up, refilling, prices and reading
 * back. At the end of a turn discardOldCards clears the front and fill then closes the gaps and
 * draws new cards from the civil decks of the world. The price and the cell of a card follow from
 * its place. A starting match has a full row, so the tests make their gaps themselves.
 */
#include "game/world/Track.h"

#include "game/component/Card.h"
#include "game/TestMatch.h"
#include "game/world/Deck.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

constexpr int FREE = TestMatch::FREE_MATCH;

std::string write(const Track& track) {
    rapidjson::StringBuffer buffer;
    JsonWriter writer(buffer);
    track.Serialize(writer);
    return buffer.GetString();
}

TEST(TrackTest, MovesUpAtTheEndOfATurn) {
    const TestMatch match(3);
    Track* track = match.world()->getTrack();
    // A copy, because the row itself changes in the next two steps.
    const Track::Places before = track->getCards();
    track->discardOldCards(3);
    track->fill(match.world(), FREE);
    // Three players clear two places, so places 0 to 10 now hold what stood at 2 to 12. The last
    // two are new cards and are only checked for being filled.
    for (int place = 0; place < 11; ++place)
        EXPECT_EQ(track->getCardByPos(place), before[place + 2]);
    EXPECT_EQ(track->getFirstFreeSpot(), -1);
}

TEST(TrackTest, TakesTheNextEraWhenADeckRunsOut) {
    const TestMatch match(4);
    Track* track = match.world()->getTrack();
    Deck* deckA = match.world()->getCivilDecks()[0].get();
    // One card is left for three gaps. After the others move up, place 10 gets that last card and
    // places 11 and 12 are served by the deck of the next era.
    deckA->getRandomCards(deckA->getCardsNumber() - 1, FREE);
    for (int place : {0, 1, 2})
        track->removeCard(place);
    track->fill(match.world(), FREE);
    EXPECT_EQ(track->getCardByPos(10)->getEra(), 0);
    EXPECT_EQ(track->getCardByPos(11)->getEra(), 1);
    EXPECT_EQ(track->getCardByPos(12)->getEra(), 1);
}

TEST(TrackTest, AFreeLastPlaceStaysFree) {
    const TestMatch match;
    Track* track = match.world()->getTrack();
    // No card stands behind this gap, so nothing moves up, and fill leaves it open.
    track->removeCard(12);
    track->fill(match.world(), FREE);
    EXPECT_EQ(track->getFirstFreeSpot(), 12);
}

TEST(TrackTest, PricesRiseFromLineToLine) {
    const TestMatch match;
    const Track* track = match.world()->getTrack();
    // The lines hold 5, 4 and 4 places, and the price is the line plus one: place 5 begins the
    // second line at 2, place 9 the third at 3.
    const int costs[] = {1, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3};
    const Track::Cell cells[] = {{0, 0}, {1, 0}, {2, 0}, {3, 0}, {4, 0}, {0, 1}, {1, 1},
                                 {2, 1}, {3, 1}, {0, 2}, {1, 2}, {2, 2}, {3, 2}};
    for (int place = 0; place < Track::LENGTH; ++place) {
        const Card* card = track->getCardByPos(place);
        EXPECT_EQ(track->getCivilActionCost(card), costs[place]);
        EXPECT_EQ(track->getCardPos(card->getId()), cells[place]);
    }
}

TEST(TrackTest, ReadsWhatItWroteAndNothingElse) {
    const TestMatch match;
    Track* track = match.world()->getTrack();
    // A gap in the middle makes sure that an empty place survives writing and reading.
    track->removeCard(7);
    const std::string text = write(*track);

    const auto copy = Track::create(parseJson(text));
    ASSERT_TRUE(copy);
    EXPECT_EQ(write(*copy), text);

    // The text is parsed afresh for each broken variant, so that just one thing is wrong at a
    // time: a place number that doesn't match its entry, an entry too few and a card that doesn't
    // exist.
    JsonDocument document = parseJson(text);
    document[3]["pos"].SetInt(4);
    EXPECT_FALSE(Track::create(document));
    document = parseJson(text);
    document.PopBack();
    EXPECT_FALSE(Track::create(document));
    document = parseJson(text);
    document[3]["id"].SetInt(999999);
    EXPECT_FALSE(Track::create(document));
}

} // namespace
} // namespace zelvane::civ
