/*
 * Checks which set-up method a game scene calls for its kind of match, and that the app's move to
 * the background reaches a running match. A test scene overrides these methods to append to one
 * shared list, whose order the tests then compare. The fixture empties that list before each test.
 */
#include "framework/GameScene.h"

#include "framework/AppShell.h"
#include "framework/ScreenStage.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

using testing::ElementsAre;

namespace zelvane {

namespace {

// Shared by the scenes, because the first test makes four of them and compares their calls as one
// sequence.
std::vector<std::string> events;

/// Notes how it is set up and when it is left.
class TestGameScene : public GameScene {
public:
    using GameScene::GameScene;
    using GameScene::initGame;
    bool isLoading() const override { return false; }
    void onEnterBackground() override { events.push_back("background"); }
    void exitGame() override {}
    void startNewGame() override {}

protected:
    // The first id goes into the text to show that the list arrived; an empty list makes at()
    // throw.
    bool createOnlineGame(const std::string& match, const std::vector<std::string>& ids) override {
        return note("create " + match + ids.at(0));
    }
    bool loadOnlineGame(const std::string& match, const std::vector<std::string>& ids) override {
        return note("load " + match + ids.at(0));
    }
    bool createLocalGame(int mission) override { return note("create " + std::to_string(mission)); }
    bool loadLocalGame() override { return note("load"); }

private:
    // Returns true so that the overrides can note the call and report success in one statement.
    static bool note(const std::string& event) {
        events.push_back(event);
        return true;
    }
};

class GameSceneTest : public ScreenStage {
protected:
    void SetUp() override {
        ScreenStage::SetUp();
        events.clear();
    }
};

TEST_F(GameSceneTest, IsSetUpAsItsMatchNeeds) {
    // Offline comes first, and within each kind loading comes before creating, which gives the
    // order expected below.
    for (const bool online : {false, true}) {
        for (const bool newGame : {false, true})
            engine::createNode<TestGameScene>(newGame, online)->initGame("match ", {"p_1"}, 3);
    }
    EXPECT_THAT(events, ElementsAre("load", "create 3", "load match p_1", "create match p_1"));
}

TEST_F(GameSceneTest, RestsWhileThePlayerIsElsewhere) {
    // The shell gets no pointer to this node, so the node has to be in the running scene under the
    // match tag.
    scene->addChild(engine::createNode<TestGameScene>(true, false), 0, SceneTag::MATCH);
    AppShell shell;
    shell.onEnterBackground();
    EXPECT_THAT(events, ElementsAre("background"));
    EXPECT_FALSE(director.isAnimating());
    shell.onEnterForeground();
    EXPECT_TRUE(director.isAnimating());
}

} // namespace

} // namespace zelvane
