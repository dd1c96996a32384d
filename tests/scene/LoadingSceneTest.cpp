/*
 * Checks how loading scenes hand over to the next scene when pictures are missing, when the silent
 * sign-in fails and when the loading scene itself has been replaced. Time is advanced by hand, and
 * the running scene tells how far the change has come.
 */
#include "scene/LoadingScene.h"

#include "scene/CivAppShell.h"
#include "scene/MenuStage.h"
#include "scene/PreloadCivGameScene.h"
#include "scene/PreloadCivStartScene.h"

namespace zelvane::civ {

namespace {

class LoadingSceneTest : public MenuStage {};

TEST_F(LoadingSceneTest, TheMenuFollowsAlsoWhenPicturesAreMissing) {
    director.replaceScene(PreloadCivStartScene::createScene());
    // Nearly all of its pictures don't exist here; one frame is enough to find that out.
    director.step(FRAME);
    // The loading scene still runs after 0.2 seconds. Shortly after 0.3 the menu has taken over,
    // while the transition goes on.
    pass(0.2f);
    EXPECT_TRUE(getRunningLayer<PreloadCivStartScene>(SceneTag::START_LOADING));
    pass(0.1f + TOLERANCE);
    EXPECT_TRUE(getRunningLayer<CivStartScene>(SceneTag::START_MENU));
    EXPECT_TRUE(director.isInTransition());
}

TEST_F(LoadingSceneTest, TheMenuHearsThatItsSilentSignInFailed) {
    CivAppShell application;
    PersistentData::setShouldConnect(true);
    director.replaceScene(PreloadCivStartScene::createScene());
    pass(1);
    // The failure also clears the stored wish to connect, so the next menu doesn't try by itself.
    EXPECT_FALSE(PersistentData::getShouldConnect());
    EXPECT_EQ(getToast(*director.getRunningScene()), "SIGN_OUT_FAILED");
}

/// Loads two pictures and counts what is alive.
class TestLoadingScene : public LoadingScene {
public:
    TestLoadingScene() { ++alive; }
    ~TestLoadingScene() override { --alive; }
    // Static, so both counts can be read after the scene is gone.
    static inline int alive = 0;
    static inline int finished = 0;

protected:
    std::vector<std::string> getTextures() const override { return {"one.png", "two.png"}; }
    void preloadSounds() override { ++finished; }
    engine::Scene* createNextScene() override { return engine::Scene::create(); }
};

TEST_F(LoadingSceneTest, ALoadingSceneThatWasReplacedLeadsNowhere) {
    director.replaceScene(Scene::wrap(engine::createNode<TestLoadingScene>(), SceneTag::START_LOADING));
    engine::Scene* other = engine::Scene::create();
    director.replaceScene(other);
    pass(1);
    EXPECT_EQ(TestLoadingScene::finished, 1) << "the last pictures still report to it";
    EXPECT_EQ(director.getRunningScene(), other);
    // Reporting pictures must not keep the replaced scene alive once loading is over.
    EXPECT_EQ(TestLoadingScene::alive, 0);
}

} // namespace
} // namespace zelvane::civ
