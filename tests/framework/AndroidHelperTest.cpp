/*
 * Checks which calls the helper makes to the activity and what it stores on this side, using a
 * RecordingActivity that logs calls and gives prepared answers. The shared store, the connect flag
 * and the writable directory are global and outlive a test, so each test sets those it depends on.
 */
#include "framework/AndroidHelper.h"

#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/Store.h"
#include "framework/PersistentData.h"
#include "framework/RecordingActivity.h"
#include "TemporaryDirectory.h"

#include <gmock/gmock.h>

namespace zelvane {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

TEST(AndroidHelperTest, SendsAchievementsOnlyWhileSomebodyIsSignedIn) {
    engine::Store::shared().open("");
    RecordingActivity activity;
    // Amounts below one are dropped before the activity is even asked whether somebody is signed
    // in.
    AndroidHelper::increment(Achievements::ACH_UNITS, 0);
    AndroidHelper::increment(Achievements::ACH_UNITS, -3);
    EXPECT_THAT(activity.calls, IsEmpty());

    // No answer is prepared yet, which counts as not signed in: each call asks and then stops.
    AndroidHelper::unlock(Achievements::ACH_CIVIC);
    AndroidHelper::increment(Achievements::ACH_UNITS, 2);
    EXPECT_THAT(activity.calls, ElementsAre("isAuthorized()", "isAuthorized()"));

    activity.calls.clear();
    // Answers are keyed by method name and JNI signature; ()Z takes nothing and returns a boolean.
    activity.answer("isAuthorized()Z", true);
    AndroidHelper::unlock(Achievements::ACH_CIVIC);
    AndroidHelper::increment(Achievements::ACH_UNITS, 2);
    EXPECT_THAT(activity.calls,
                ElementsAre("isAuthorized()", "unlock(civic)", "isAuthorized()", "increment(units, 2)"));
    AndroidHelper::increment(Achievements::ACH_UNITS, 3);
    // 2 + 3 from the time after the sign-in. The 2 sent before it are not counted, or this would
    // be 7.
    EXPECT_EQ(engine::Store::shared().get("achievement_units", 0), 5) << "a desktop counts by itself";
}

TEST(AndroidHelperTest, WithoutServicesASignInFailsAndIsNotTriedAgain) {
    engine::Store::shared().open("");
    PersistentData::setShouldConnect(true);
    AndroidHelper::signIn();
    // The failure is seen after one step of the director, which needs no time to pass.
    engine::Director::get().step(0);
    EXPECT_FALSE(PersistentData::getShouldConnect());
}

TEST(AndroidHelperTest, WritesPicturesOfParticipantsUnderHarmlessNamesOnly) {
    // The smallest GIF that decodes: one pixel.
    const std::string picture(
        "GIF89a\1\0\1\0\x80\0\0\xff\0\0\0\0\0!\xf9\4\0\0\0\0\0,\0\0\0\0\1\0\1\0\0\2\2D\1\0;", 43);
    const TemporaryDirectory directory;
    // The writable directory lies one level down, so that "../x" would land inside the temporary
    // directory, where the check for x.png can find it.
    const std::string writable = directory / "files";
    std::filesystem::create_directory(writable);
    // Kept to be put back at the end, since later tests use the same setting.
    const std::string formerWritable = engine::Files::getWritableDirectory();
    engine::Files::setWritableDirectory(writable);
    RecordingActivity activity;
    activity.answer("getPlayerAvatar(Ljava/lang/String;)[B", Bytes{picture});
    activity.answer("getInviterAvatar()[B", Bytes{picture});

    // A way out of the folder, an empty name, a dot, a zero byte inside and 101 letters are
    // refused before the activity is called. The zero byte needs the explicit length, or the
    // string would end at "a".
    for (const std::string& id : {std::string("../x"), std::string(), std::string("a.b"),
                                  std::string("a\0b", 3), std::string(101, 'a')})
        EXPECT_EQ(AndroidHelper::refreshPlayerAvatar(id, false), "avatars/empty.png") << id;
    EXPECT_THAT(activity.calls, IsEmpty());
    EXPECT_TRUE(std::filesystem::is_empty(writable));
    EXPECT_FALSE(std::filesystem::exists(directory / "x.png"));

    EXPECT_EQ(AndroidHelper::refreshPlayerAvatar("p_1-B", false), writable + "/p_1-B.png");
    // The inviter's picture has a fixed file name, so the id plays no part in the path and is not
    // refused.
    EXPECT_EQ(AndroidHelper::refreshPlayerAvatar("../x", true), writable + "/inviter.png");
    EXPECT_THAT(activity.calls, ElementsAre("getPlayerAvatar(p_1-B)", "getInviterAvatar()"));
    EXPECT_TRUE(std::filesystem::exists(writable + "/p_1-B.png"));
    EXPECT_TRUE(std::filesystem::exists(writable + "/inviter.png"));

    // Bytes that do not decode give the same placeholder as a refused id.
    activity.answer("getPlayerAvatar(Ljava/lang/String;)[B", Bytes{"no picture"});
    EXPECT_EQ(AndroidHelper::refreshPlayerAvatar("p_2", false), "avatars/empty.png");
    engine::Files::setWritableDirectory(formerWritable);
}

} // namespace
} // namespace zelvane
