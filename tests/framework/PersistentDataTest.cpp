/*
 * Checks what the settings return when nothing is stored, when a stored value is out of range and
 * when it picks a picture. Settings are written and read through static methods over one shared
 * store, so the fixture opens that store anew around each test.
 */
#include "framework/PersistentData.h"

#include "engine/Store.h"
#include "framework/CivPersistentData.h"

#include <gtest/gtest.h>

namespace zelvane {
namespace {

class PersistentDataTest : public testing::Test {
protected:
    PersistentDataTest() { engine::Store::shared().open(""); }
    ~PersistentDataTest() override { engine::Store::shared().open(""); }
};

TEST_F(PersistentDataTest, ANewInstallationHasItsDefaults) {
    EXPECT_TRUE(PersistentData::isSoundEnabled());
    EXPECT_EQ(PersistentData::getSoundVolume(), 90);
    EXPECT_TRUE(PersistentData::isHdEnabled());
    EXPECT_FALSE(PersistentData::hasSavedGame());
    EXPECT_FALSE(PersistentData::getShouldConnect());
    EXPECT_EQ(PersistentData::getLastGameTag(), 1);
    EXPECT_TRUE(PersistentData::isMissionUnlocked(1));
    EXPECT_FALSE(PersistentData::isMissionUnlocked(2));

    // An index of -1 marks an empty seat, so only the first two seats are taken at first.
    constexpr struct { int type, index; } seats[] = {{10, 0}, {30, 1}, {30, -1}, {30, -1}};
    for (int seat = 0; seat < 4; ++seat) {
        EXPECT_EQ(CivPersistentData::getPlayerType(seat), seats[seat].type) << seat;
        EXPECT_EQ(CivPersistentData::getPlayerIndex(seat), seats[seat].index) << seat;
    }
    // The picture number is the index plus one, and seat 1, of type 30, has 1000 added: index 1
    // gives 1002.
    EXPECT_EQ(CivPersistentData::getPlayerAvatar(0), "avatars/1.png");
    EXPECT_EQ(CivPersistentData::getPlayerAvatar(1), "avatars/1002.png");
}

TEST_F(PersistentDataTest, ValuesThatStandForNoneReadBackAsTheDefault) {
    // Zero counts as not set, so the volume can't be stored as 0; silence is the switch's task.
    PersistentData::setSoundVolume(0);
    EXPECT_EQ(PersistentData::getSoundVolume(), 90);
    CivPersistentData::setPlayerType(0, -1);
    EXPECT_EQ(CivPersistentData::getPlayerType(0), 10);
    // For an index, -2 means not set, because -1 is already taken by the empty seat.
    CivPersistentData::setPlayerIndex(1, -2);
    EXPECT_EQ(CivPersistentData::getPlayerIndex(1), 1);
    CivPersistentData::setPlayerIndex(1, -1);
    EXPECT_EQ(CivPersistentData::getPlayerIndex(1), -1) << "an emptied seat stays empty";
}

TEST_F(PersistentDataTest, ASeatHasAKnownTypeAndAFaceOfThatType) {
    // An index too high is cut to the last picture of the type: 7 becomes 4 for type 30, and 12
    // becomes 11 for type 10. A type the seat doesn't accept falls back to the seat's default
    // first, so 77 on seat 2 becomes 30 and its index 7 then becomes 4.
    constexpr struct {
        int seat, storedType, storedIndex, type, index;
    } cases[] = {
        {1, 30, 7, 30, 4}, {1, 10, 7, 10, 7}, {1, 10, 12, 10, 11}, {0, 20, 7, 10, 7}, {2, 77, 7, 30, 4}};
    for (const auto& [seat, storedType, storedIndex, type, index] : cases) {
        CivPersistentData::setPlayerType(seat, storedType);
        CivPersistentData::setPlayerIndex(seat, storedIndex);
        EXPECT_EQ(CivPersistentData::getPlayerType(seat), type) << storedType;
        EXPECT_EQ(CivPersistentData::getPlayerIndex(seat), index) << storedType << " " << storedIndex;
    }
}

TEST_F(PersistentDataTest, ChosenPicturesMatchTheCatalogues) {
    EXPECT_EQ(PersistentData::getPlayerAvatars().size(), 12u);
    const auto levels = PersistentData::getComputerAvatars();
    // Stops the test here, because the loop below reads five elements.
    ASSERT_EQ(levels.size(), 5u);
    CivPersistentData::setPlayerType(2, GamePlayer::COMPUTER_PLAYER);
    for (int index = 0; index < 5; ++index) {
        CivPersistentData::setPlayerIndex(2, index);
        EXPECT_EQ(CivPersistentData::getPlayerAvatar(2), levels[index].getAvatar());
        // Difficulties count from 1, indexes from 0.
        EXPECT_EQ(levels[index].getDifficult(), index + 1);
    }
}

} // namespace
} // namespace zelvane
