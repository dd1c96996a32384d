/*
 * Builds avatars for players with different pictures and options, then inspects the nodes: how
 * many children there are, how far the picture is scaled and which texture it ends up with. SetUp
 * registers the pictures under the names the cases use, so it has to run before an avatar is made.
 * A local avatar carries its texture itself, while an online one holds it in its first child.
 */
#include "view/pictures/PlayerAvatar.h"

#include "engine/TextureCache.h"
#include "engine/WidgetStage.h"
#include "game/TestMatch.h"

namespace zelvane::civ {
namespace {

/// The stage is as large as the design, so r is 1 and an avatar 135 wide.
class PlayerAvatarTest : public engine::WidgetStage {
protected:
    void SetUp() override {
        WidgetStage::SetUp();
        for (const char* name : {"avatars/transparent.png", "avatars/avatar_ring.png",
                                 "avatars/avatar_mask.png", "avatars/square_frame.png", "avatars/left.png",
                                 "avatars/left_square.png", "avatars/empty.png", "avatars/1.png"})
            addPicture(name, engine::BLUE, 135, 135);
        addPicture("civ/player_red.png", engine::RED, 24, 24);
        addPicture("downloaded.png", engine::GREEN, 270, 270);
    }

    /// Players need a match that knows the cards they start with.
    TestMatch match;

    /// How many pictures lie over the one of the avatar itself.
    static int countPictures(int type, const std::string& picture, bool left, bool dark, bool dot,
                             bool square) {
        const auto player = Player::create("p1", type, 0, "");
        player->setAvatar(picture);
        if (left)
            player->leaveMatch();
        // The flags fill showsLeaving, hasDot and isSquare by position; all are bool, so a swapped
        // order would still compile.
        return PlayerAvatar::create(player.get(), {dark, dot, square})->getChildrenCount();
    }
};

TEST_F(PlayerAvatarTest, ShowsWhatItIsAskedFor) {
    // The player has not left, so asking to show the leaving adds nothing.
    EXPECT_EQ(countPictures(Player::LOCAL, "avatars/1.png", false, true, false, true), 0);
    EXPECT_EQ(countPictures(Player::LOCAL, "avatars/1.png", true, true, true, false), 2);
    EXPECT_EQ(countPictures(Player::LOCAL, "avatars/1.png", true, false, false, false), 0);
    EXPECT_EQ(countPictures(Player::ONLINE, "downloaded.png", false, true, false, false), 2);
    // Two as for the online player above, plus the two that leaving and the dot add for the local
    // one.
    EXPECT_EQ(countPictures(Player::ONLINE, "downloaded.png", true, true, true, true), 4);
}

TEST_F(PlayerAvatarTest, FitsDownloadedPicturesIntoTheirFrame) {
    const auto getScale = [](const char* picture) {
        const auto player = Player::create("p1", Player::ONLINE, 0, "");
        player->setAvatar(picture);
        return PlayerAvatar::create(player.get(), {.showsLeaving = false, .hasDot = false, .isSquare = true})
            ->getChildren()
            .front()
            ->getScale();
    };
    // 135 / 270 gives 0.5, times 0.85; the empty picture is 135 wide already, so just 0.85
    // remains.
    EXPECT_FLOAT_EQ(getScale("downloaded.png"), 0.5f * 0.85f);
    EXPECT_FLOAT_EQ(getScale("avatars/empty.png"), 0.85f);
}

TEST_F(PlayerAvatarTest, APictureThatIsGoneGivesWayToTheEmptyOne) {
    // The comparison below is by pointer, so it relies on the cache handing out one texture per
    // name.
    const engine::Texture* empty = engine::TextureCache::get().load("avatars/empty.png");
    for (const int type : {Player::LOCAL, Player::ONLINE}) {
        const auto player = Player::create("p1", type, 0, "");
        player->setAvatar("gone.png");
        engine::Node* avatar =
            PlayerAvatar::create(player.get(), {.showsLeaving = false, .hasDot = false, .isSquare = true});
        engine::Node* picture = type == Player::ONLINE ? avatar->getChildren().front().get() : avatar;
        EXPECT_EQ(dynamic_cast<engine::Sprite&>(*picture).getTexture(), empty) << type;
    }
}

} // namespace
} // namespace zelvane::civ
