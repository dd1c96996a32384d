/*
 * Checks how Seating fills, empties, names and shuffles the seats of the next match. The seats
 * live in the shared store, which is opened anew around each test; CivPersistentData reads and
 * writes the same values directly, to prepare a seat or to see what Seating has stored.
 */
#include "game/Seating.h"

#include "engine/Store.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"

#include <gmock/gmock.h>

#include <cstdlib>

namespace zelvane::civ {
namespace {

using Occupant = Seating::Occupant;
using Stored = CivPersistentData;

/// A new installation: a person with the first face, and a computer of the second level.
class SeatingTest : public testing::Test {
protected:
    void SetUp() override { engine::Store::shared().open(""); }
    void TearDown() override { engine::Store::shared().open(""); }
};

TEST_F(SeatingTest, APersonGetsAFaceThatNoSeatHasAndKeepsTheNameOfTheSeat) {
    Seating::take(3, Occupant::Person);
    // The person at seat 0 has index 0 and the computer at seat 1 has index 1, so 2 is the first
    // one free.
    EXPECT_EQ(Stored::getPlayerIndex(3), 2) << "the level of the computer counts as a face";
    EXPECT_EQ(Seating::getName(3), __("PLAYER_NAME") + " 4");

    Stored::setPlayerName(3, "Anna");
    Seating::vacate(3);
    Seating::vacate(0);
    Seating::take(3, Occupant::Person);
    // Seat 0 is empty by now, which frees face 0, while vacating seat 3 has left its stored name
    // in place.
    EXPECT_EQ(Stored::getPlayerIndex(3), 0);
    EXPECT_EQ(Seating::getName(3), "Anna");
}

TEST_F(SeatingTest, TwoPeopleNeverHaveTheSameDefaultName) {
    Seating::take(0, Occupant::Person);
    // A shuffle may leave everybody in place, so it is repeated until the person, with the name
    // ending in 1, sits at seat 1.
    while (!Seating::isPerson(1))
        Seating::shuffle();
    ASSERT_EQ(Seating::getName(1), __("PLAYER_NAME") + " 1");
    // The number of seat 0 would give the name that seat 1 now has, so the next number is used.
    Seating::take(0, Occupant::Person);
    EXPECT_EQ(Seating::getName(0), __("PLAYER_NAME") + " 2");

    Stored::setPlayerName(3, Seating::getName(1)); // who sat there has moved on
    Seating::take(3, Occupant::Person);
    EXPECT_EQ(Seating::getName(3), __("PLAYER_NAME") + " 4");
}

TEST_F(SeatingTest, ANameOfBlanksIsNone) {
    for (const char* name : {"", "   ", " \u00A0\u3000"}) {
        Stored::setPlayerName(0, name);
        Seating::nameTheNameless();
        EXPECT_EQ(Seating::getName(0), __("PLAYER_NAME") + " 1") << '"' << name << '"';
    }
    // A name with a visible letter is kept as it is, blanks included.
    Stored::setPlayerName(0, " A ");
    Seating::nameTheNameless();
    EXPECT_EQ(Seating::getName(0), " A ");
}

TEST_F(SeatingTest, LevelsAndFacesGoRound) {
    Seating::take(2, Occupant::Computer);
    EXPECT_EQ(Seating::getName(2), __("LEVEL_EMPEROR"));
    Seating::showNextFace(2);
    EXPECT_EQ(Seating::getName(2), __("LEVEL_WARLORD"));

    // Eleven taps lead from face 0 to face 11, so no face is skipped here; the twelfth returns to
    // 0.
    for (int tap = 0; tap < 11; ++tap)
        Seating::showNextFace(0);
    EXPECT_EQ(Stored::getPlayerIndex(0), 11);
    Seating::showNextFace(0);
    EXPECT_EQ(Stored::getPlayerIndex(0), 0);
}

TEST_F(SeatingTest, AMatchNeedsTwoPlayersAndAPerson) {
    EXPECT_EQ(Seating::findLack(), Seating::Lack::None);
    Seating::vacate(0);
    // One computer is left, so a player and a person are both lacking; the player is named first.
    EXPECT_EQ(Seating::findLack(), Seating::Lack::SecondPlayer);
    Seating::take(3, Occupant::Computer);
    EXPECT_EQ(Seating::findLack(), Seating::Lack::Person);
}

TEST_F(SeatingTest, AShuffleMovesWholePlayersAmongTheTakenSeats) {
    Stored::setPlayerName(0, "Anna");
    Stored::setPlayerName(3, "Bruno");
    Seating::take(3, Occupant::Person);
    srand48(1);
    // Each entry is the new seat of whoever sat at that index: Anna goes from 0 to 1, the computer
    // from 1 to 3, Bruno from 3 to 0. The empty seat 2 stays where it is.
    EXPECT_THAT(Seating::shuffle(), testing::ElementsAre(1, 3, 2, 0));
    EXPECT_EQ(Seating::getName(0), "Bruno");
    EXPECT_EQ(Stored::getPlayerIndex(0), 2);
    EXPECT_EQ(Seating::getName(1), "Anna");
    EXPECT_FALSE(Seating::isTaken(2));
    EXPECT_EQ(Seating::getName(3), __("LEVEL_CHIEF"));
}

} // namespace
} // namespace zelvane::civ
