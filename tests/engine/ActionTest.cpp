/*
 * Runs actions on nodes of a stage whose clock moves only when a test steps it, and compares
 * positions, opacity and callback times with the durations asked for. The main rule under test is
 * that time is exact: what a frame has left after one action goes to the next one in the chain.
 * Other tests change nodes and actions from inside a running step, or keep a node off the stage.
 */
#include "engine/StageTest.h"

namespace engine {
namespace {

class ActionTest : public StageTest {
protected:
    Node* addNode() {
        Node* node = Node::create();
        scene->addChild(node);
        return node;
    }
};

TEST_F(ActionTest, SlidesGoOnWhileTheNextOneBegins) {
    // A panel slides in; at 0.2 seconds it is told to leave again, which does not stop the first movement.
    Node* panel = addNode();
    double time = 0;
    double shownAt = 0;
    double removedAt = 0;
    panel->setPosition(0, 617);
    // Nothing moves until the first step, so the panel is still at 617 right after this.
    panel->runAction(sequence(moveTo(0.25f, {0, -60}), moveTo(0.1f, {0, 0}), call([&] { shownAt = time; })));
    EXPECT_EQ(panel->getPositionY(), 617);
    const auto run = [&](int frames) {
        for (; frames > 0; --frames) {
            // The time is raised before the step, so a callback sees the end of the frame in which
            // it fires.
            time += FRAME;
            director.step(FRAME);
        }
    };
    run(12);
    // Starts at 0.2 s while the first sequence runs until 0.25 + 0.1 = 0.35 s; this one is due at
    // 0.2 + 0.1 + 0.25 = 0.55 s.
    panel->runAction(sequence(moveTo(0.1f, {0, -60}), moveTo(0.25f, {0, 737}),
                              call([&] { removedAt = time; }), removeSelf()));
    run(60);
    EXPECT_NEAR(shownAt, 0.35, FRAME);
    EXPECT_NEAR(removedAt, 0.55, FRAME);
    EXPECT_EQ(scene->getChildrenCount(), 0);

    Node* alone = addNode();
    alone->setPosition(0, 617);
    alone->runAction(sequence(moveTo(0.25f, {0, -60}), moveTo(0.1f, {0, 0})));
    // 15 frames are the 0.25 s of the first move, and the 6 after them the 0.1 s of the second.
    run(15);
    EXPECT_NEAR(alone->getPositionY(), -60, 1e-2);
    run(6);
    EXPECT_NEAR(alone->getPositionY(), 0, 1e-2);
}

TEST_F(ActionTest, ChainsKeepExactTime) {
    // Each letter starts the delay for the next one; slow frames type several.
    for (const float frame : {1.0f / 60, 1.0f / 25, 0.1f}) {
        Node* node = addNode();
        int letters = 0;
        // A std::function, because the lambda has to name itself to start the next delay.
        std::function<void()> type = [&] {
            if (++letters < 100)
                node->runAction(sequence(delay(0.02f), call(type)));
        };
        node->runAction(sequence(delay(0.02f), call(type)));
        float time = 0;
        // The limit of 5 seconds ends the loop if the chain breaks off.
        while (letters < 100 && time < 5) {
            director.step(frame);
            time += frame;
        }
        // 100 letters of 0.02 s take 2 s, and the last may be seen one frame late. If each delay
        // began with a new frame, frames of 0.1 s would need 10 s.
        EXPECT_GE(time, 1.999f);
        EXPECT_LE(time, 2.001f + frame);
    }

    Node* shaking = addNode();
    int cycles = 0;
    std::vector<ActionPtr> moves;
    // Eight moves of 2 to the right and left by turns add up to nothing. They take 0.4 s, which
    // with the delay of 3.6 s makes a cycle of 4 s.
    for (int i = 0; i < 8; ++i)
        moves.push_back(moveBy(0.05f, {i % 2 ? -2.0f : 2.0f, 0}));
    moves.push_back(delay(3.6f));
    moves.push_back(call([&] { ++cycles; }));
    shaking->runAction(repeatForever(sequence(std::move(moves))));
    // No cycle ends with a frame, so each begins with the rest of one.
    pass(39.97f, 0.07f);
    // The tenth cycle ends at 40 s. After 571 frames of 0.07 s it is 39.97 s, so nine are over;
    // one more frame gives 40.04 s.
    EXPECT_EQ(cycles, 9);
    pass(0.07f, 0.07f);
    EXPECT_EQ(cycles, 10);
    pass(1);
    EXPECT_NEAR(shaking->getPositionX(), 0, 0.01) << "it rests where it began";
}

TEST_F(ActionTest, BranchesOfARippleStayTogether) {
    Node* ripple = addNode();
    ripple->setScale(0.01f);
    const auto reset = [](Node* node) {
        node->setScale(0.01f);
        node->setOpacity(255);
    };
    // The branches last 1.3 s and 1.2 s, so the shorter one has to wait 0.1 s in each round.
    // Without that the fade would run ahead of the growth a little more every time.
    ripple->runAction(repeatForever(parallel(sequence(scaleTo(1.2f, 2), delay(0.1f), callWithNode(reset)),
                                             sequence(delay(0.4f), fadeOut(0.8f)))));
    pass(0.8f);
    // At 0.8 s the fade is half over: 255 / 2 is cut to 127. The scale is 0.01 + 1.99 * 0.8 / 1.2,
    // about 1.34.
    EXPECT_EQ(ripple->getOpacity(), 127);
    EXPECT_NEAR(ripple->getScale(), 1.34, 0.01);
    // 13 s are ten whole rounds, so the ripple has just been reset.
    pass(13 - 0.8f);
    EXPECT_EQ(ripple->getOpacity(), 255);
    EXPECT_NEAR(ripple->getScale(), 0.01, 0.001);
}

TEST_F(ActionTest, StepsMayChangeEverything) {
    // Each round, a step removes its own node, starts an action on a sibling and stops those of a third node.
    int started = 0;
    int forbidden = 0;
    for (int round = 0; round < 10000; ++round) {
        // A plain pointer, since the action belongs to this very node and a counted one would keep
        // both alive. The other two are counted because the closure uses them later.
        Node* removed = addNode();
        const RefPtr<Node> sibling = addNode();
        const RefPtr<Node> stopped = addNode();
        removed->runAction(sequence(call([=, &started] {
                                        removed->removeFromParent();
                                        sibling->runAction(call([&started] { ++started; }));
                                        stopped->stopAllActions();
                                    }),
                                    call([&forbidden] { ++forbidden; })));
        removed->runAction(call([&forbidden] { ++forbidden; }));
        // The delay is shorter than a frame and would fire in the first step if the node were not
        // stopped before its turn.
        stopped->runAction(sequence(delay(0.001f), call([&forbidden] { ++forbidden; })));
        director.step(FRAME);
        // The sibling's action is started in the middle of a step, so it may need the second one
        // to run.
        director.step(FRAME);
        scene->removeAllChildren();
    }
    EXPECT_EQ(started, 10000);
    EXPECT_EQ(forbidden, 0);
}

TEST_F(ActionTest, ActionsWaitUntilTheirNodeIsOnStage) {
    const RefPtr<Node> node = Node::create();
    bool fired = false;
    node->runAction(sequence(delay(0.5f), call([&] { fired = true; })));
    // Four times the delay goes by off stage and must not count: the action fires only 0.5 s after
    // the node is added.
    pass(2);
    scene->addChild(node.get());
    pass(0.45f);
    EXPECT_FALSE(fired);
    pass(0.1f);
    EXPECT_TRUE(fired);
}

TEST_F(ActionTest, FadesBeginWhereTheNodeIs) {
    Node* node = addNode();
    node->runAction(fadeIn(0.4f));
    pass(0.2f);
    EXPECT_EQ(node->getOpacity(), 255) << "on an opaque node a fade-in only waits";
    node->stopAllActions();
    node->setOpacity(100);
    // 3 and 4 are the tags by which one action can be stopped without touching the other.
    node->runAction(fadeOut(0.4f), 3);
    node->runAction(rotateBy(0.4f, 360), 4);
    pass(0.2f);
    // Half of the fade from 100 to 0 is over. A fade that started from 255 would be at about 127.
    EXPECT_NEAR(node->getOpacity(), 50, 1);
    node->stopAction(3);
    pass(0.3f);
    EXPECT_NEAR(node->getOpacity(), 50, 1);
    EXPECT_NEAR(node->getRotation(), 360, 0.01);
    // The fade was stopped and the rotation ended by itself at 0.4 s; neither may stay behind in
    // the node.
    EXPECT_FALSE(node->hasActions());
}

} // namespace
} // namespace engine
