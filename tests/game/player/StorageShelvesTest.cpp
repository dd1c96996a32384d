/*
 * Draws the shelves of a civilization's store as text and compares them with the places expected
 * for tokens that are stored, in use or about to leave.
 */
#include "game/player/StorageShelves.h"

#include "game/TestMatch.h"

#include <gtest/gtest.h>

namespace zelvane::civ {
namespace {

/// Upper, left and right shelf: "." is empty, "o" a token, "?" one that is leaving.
std::string draw(const StorageShelves& shelves) {
    std::string text;
    for (const auto& shelf : {shelves.upper, shelves.left, shelves.right}) {
        // The value of a place is the index into the three signs, so their order must match the
        // enumeration.
        for (const StorageShelves::Place place : shelf)
            text += ".o?"[int(place)];
        text += "|";
    }
    return text;
}

TEST(StorageShelvesTest, TheFirstTurnTakesFourOfEighteen) {
    const TestMatch match;
    EXPECT_EQ(draw(StorageShelves::of(*match.civilization(0))), "oooooo????|oooo|oooo|");
}

TEST(StorageShelvesTest, StagesOfAnUnfinishedWonderLeaveEmptyPlaces) {
    const TestMatch match;
    match.civilization(0)->addWonderCard(match.card(Card::ID_PYRAMIDS), 2);
    EXPECT_EQ(draw(StorageShelves::of(*match.civilization(0))), "oooo????..|oooo|oooo|");
}

TEST(StorageShelvesTest, ShelvesEmptyOneAfterTheOther) {
    // The side shelves hold 8 and the upper one has room for the rest, so 10 in store and 8 in use
    // give it 10 places, 2 of them filled. Of 7 leaving, 2 go from there, 4 from the left and 1
    // from the right. Leaving more than is stored stops at the stock, and negative numbers count
    // as 0.
    const struct {
        int inStore, inUse, leaving;
        const char* shelves;
    } cases[] = {
        {12, 8, 0, "oooo........|oooo|oooo|"}, {10, 8, 7, "??........|????|?ooo|"},
        {6, 12, 2, "..........|..??|oooo|"},   {3, 15, 5, "..........|....|.???|"},
        {-1, 17, 2, "........|....|....|"},    {9, 9, -2, "o.........|oooo|oooo|"},
    };
    for (const auto& [inStore, inUse, leaving, shelves] : cases)
        EXPECT_EQ(draw(StorageShelves::arrange(inStore, inUse, leaving)), shelves);
}

} // namespace
} // namespace zelvane::civ
