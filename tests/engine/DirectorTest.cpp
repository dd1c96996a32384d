/*
 * Checks how the director fits the design onto surfaces of other shapes, and how it changes,
 * stacks and ends scenes. Tests that need another surface start the director anew, after which the
 * design resolution has to be set again. The scene tests count steps, references and touches on
 * both sides of a transition, and look at single colours to tell which scene is shown.
 */
#include "engine/StageTest.h"

#include "engine/Layer.h"

namespace engine {
namespace {

class DirectorTest : public StageTest {};

TEST_F(DirectorTest, DesignFitsEverySurface) {
    struct Case {
        Size surface;
        ResolutionPolicy policy;
        Size visible;
        Point origin;
    };
    // NoBorder takes the larger of the two scales. For 1920 x 1080 that is 1920 / 852, about 2.25,
    // so 1080 / 2.25 = 479.25 of the height is visible and (537 - 479.25) / 2 = 28.875 is cut off
    // below. For 1500 x 1000 the height decides and the sides are cut. ShowAll keeps the whole
    // design.
    const Case cases[] = {
        {{1920, 1080}, ResolutionPolicy::NoBorder, {852, 479.25f}, {0, 28.875f}},
        {{1280, 720}, ResolutionPolicy::NoBorder, {852, 479.25f}, {0, 28.875f}},
        {{1280, 800}, ResolutionPolicy::NoBorder, {852, 532.5f}, {0, 2.25f}},
        {{2340, 1080}, ResolutionPolicy::NoBorder, {852, 393.2308f}, {0, 71.8846f}},
        {{1500, 1000}, ResolutionPolicy::NoBorder, {805.5f, 537}, {23.25f, 0}},
        {{2048, 1536}, ResolutionPolicy::ShowAll, {852, 537}, {0, 0}},
        {{1080, 1920}, ResolutionPolicy::ShowAll, {852, 537}, {0, 0}},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(testing::Message() << c.surface.width << " x " << c.surface.height);
        ASSERT_TRUE(startWithoutWindow(c.surface));
        EXPECT_EQ(director.getVisibleSize(), c.surface) << "before there is a design resolution";
        director.setDesignResolution(DESIGN, c.policy);
        EXPECT_EQ(director.getWindowSize(), DESIGN);
        EXPECT_NEAR(director.getVisibleSize().width, c.visible.width, 1e-3);
        EXPECT_NEAR(director.getVisibleSize().height, c.visible.height, 1e-3);
        expectNear(director.getVisibleOrigin(), c.origin);
        expectNear(director.toWorld({c.surface.width / 2, c.surface.height / 2}), {426, 268.5f});
        // The first pixel of a surface is at its top left, while the world counts from the bottom,
        // so it maps to the upper edge of what is visible.
        if (c.policy == ResolutionPolicy::NoBorder)
            expectNear(director.toWorld({0, 0}), {c.origin.x, c.origin.y + c.visible.height});
    }
}

TEST_F(DirectorTest, WhatReachesBeyondTheDesignShowsAtNoEdgeOfIt) {
    for (const Size surface : {Size{1280, 960}, {1024, 768}, {1080, 1920}, {1500, 900}}) {
        SCOPED_TRACE(testing::Message() << surface.width << " x " << surface.height);
        ASSERT_TRUE(startWithoutWindow(surface));
        director.setDesignResolution(DESIGN, ResolutionPolicy::ShowAll);
        scene = Scene::create();
        director.runWithScene(scene);
        // The red block is larger than the design and lies under a green one that fits exactly.
        // Red at an edge would mean that something beyond the design is drawn.
        for (Sprite* block : {createBlock(RED, 1000, 700), createBlock(GREEN, 852, 537)}) {
            block->setPosition(426, 268.5f);
            scene->addChild(block);
        }
        EXPECT_EQ(getColorAt({426, 268.5f}), GREEN);
        // The samples lie right on the border, where green and the colour of the bars are both
        // fine; only red is ruled out.
        for (const Point edge : {Point{426, 0}, {426, 537}, {0, 268.5f}, {852, 268.5f}})
            EXPECT_NE(getColorAt(edge), RED) << edge.x << ", " << edge.y;
    }
}

TEST_F(DirectorTest, PicturesMeasureTheSameInBothSets) {
    const auto black = [](int, int) { return Color::Black; };
    director.setContentScaleFactor(1.1205f);
    // 574 / 1.1205 and 1148 / 2.2410 both give about 512.3, so layouts needn't know which set is
    // loaded.
    EXPECT_NEAR(Sprite::createWithTexture(paint(574, 10, black))->getContentSize().width, 512.3, 0.1);
    director.setContentScaleFactor(2.2410f);
    EXPECT_NEAR(Sprite::createWithTexture(paint(1148, 10, black))->getContentSize().width, 512.3, 0.1);
}

TEST_F(DirectorTest, ScenesFollowEachOther) {
    int oldSteps = 0;
    int newSteps = 0;
    // Counts the steps a scene gets. The steps are taken by reference, as the action goes on after
    // this lambda has returned.
    const auto count = [](int& steps) { return repeatForever(call([&steps] { ++steps; })); };
    scene->runAction(count(oldSteps));
    scene->addChild(createBlock(RED, 852, 537), 0, 1);
    scene->getChildByTag(1)->setPosition(426, 268.5f);
    director.step(FRAME);

    director.replaceScene(nullptr, Transition::zoomFlip(0.5f));
    EXPECT_EQ(director.getRunningScene(), scene) << "without a new scene the old one stays";

    // Keeps the old scene alive beyond the transition, so that its reference count can be read at
    // the end.
    const RefPtr<Scene> old = scene;
    Scene* next = Scene::create();
    next->addChild(createBlock(GREEN, 852, 537));
    next->getChildren().front()->setPosition(426, 268.5f);
    next->runAction(count(newSteps));
    // From here on the old scene must not move at all, not even while the transition still shows
    // it.
    oldSteps = 0;
    director.replaceScene(next, Transition::zoomFlip(0.5f));
    EXPECT_EQ(director.getRunningScene(), next) << "the new scene is found from the first moment";
    EXPECT_EQ(getColorAt({426, 270}), RED);
    // 0.4 s of 0.5 s is past the middle of the flip, so the new scene is already the one that
    // shows.
    pass(0.4f);
    EXPECT_EQ(getColorAt({426, 270}), GREEN);
    EXPECT_TRUE(director.isInTransition());
    int touches = 0;
    // Claims the touch and counts it at once: the raised count is always above 0.
    next->addTouchListener({.began = [&touches](const Touch&) { return ++touches > 0; }});
    director.getInput().touchBegan(0, {10, 10});
    EXPECT_EQ(touches, 0) << "what still moves can't be touched";
    pass(0.2f);
    director.getInput().touchBegan(0, {10, 10});
    EXPECT_EQ(touches, 1);
    EXPECT_EQ(oldSteps, 0);
    // 0.6 s are 36 frames, and the new scene runs from the start of the transition, not only from
    // its end.
    EXPECT_GE(newSteps, 35);
    EXPECT_EQ(old->getReferenceCount(), 1) << "only this test still holds the old scene";

    Scene* above = Scene::create();
    // Called while another scene runs, this puts the new one on top instead of replacing it.
    director.runWithScene(above);
    newSteps = 0;
    director.step(FRAME);
    EXPECT_EQ(director.getRunningScene(), above);
    EXPECT_EQ(newSteps, 0) << "the scene below waits";
    // The test has only a plain pointer to this scene, so the one reference is the director's.
    EXPECT_EQ(next->getReferenceCount(), 1) << "and is kept";

    director.end();
    director.step(FRAME);
    EXPECT_EQ(director.getRunningScene(), nullptr);
}

TEST_F(DirectorTest, AFoldingSceneHidesWhatWaitsBeyondTheScreen) {
    Scene* next = Scene::create();
    for (Scene* each : {scene, next}) {
        // Larger than the stage, so that the scene's content alone would still cover the points
        // that have to be black.
        Sprite* block = createBlock(RED, 1600, 1000);
        block->setPosition(426, 268.5f);
        each->addChild(block);
    }
    director.replaceScene(next, Transition::zoomFlip(1));
    for (const bool isOpening : {false, true}) {
        SCOPED_TRACE(isOpening);
        // A quarter of the time is over, then three quarters: 639 x 201 points are left.
        pass(isOpening ? 0.5f : 0.25f);
        // 639 x 201 about the middle reaches from 106.5 to 745.5 and from 168 to 369. The points
        // lie roughly 6 inside and outside of these borders.
        for (const Point inside : {Point{426, 268.5f}, {112, 268.5f}, {426, 363}})
            EXPECT_EQ(getColorAt(inside), RED) << inside.x << ", " << inside.y;
        for (const Point beyond : {Point{100, 268.5f}, {752, 268.5f}, {426, 375}, {426, 162}})
            EXPECT_EQ(getColorAt(beyond), Color::Black) << beyond.x << ", " << beyond.y;
    }
}

TEST_F(DirectorTest, AReplacedSceneEndsWithAllItsActions) {
    const auto leave = [this] { director.replaceScene(Scene::create()); };
    Node* button = Node::create();
    button->addTouchListener({.began =
                                  [=](const Touch&) {
                                      // The scene is replaced in the middle of its own touch. The
                                      // claim is still returned, but the end of the touch must not
                                      // come back to this button.
                                      leave();
                                      return true;
                                  },
                              .ended = [](const Touch&) { ADD_FAILURE() << "its scene has gone"; }});
    // An action that holds its own node would keep both for ever.
    auto token = std::make_shared<int>();
    const std::weak_ptr<int> life = token;
    // The delay of 5 s never runs out in this test, so the closure can only go because the scene
    // ends its actions. The token goes with it, and the weak pointer shows that.
    button->runAction(sequence(delay(5), call([held = RefPtr<Node>(button), token = std::move(token)] {})));
    scene->addChild(button);
    director.step(FRAME);
    director.getInput().touchBegan(0, {10, 10});
    director.step(FRAME);
    director.getInput().touchEnded(0, {10, 10});
    EXPECT_TRUE(life.expired());

    Scene* next = director.getRunningScene();
    // The first step of the chain replaces the scene, and the second is due in the same frame. It
    // must be dropped all the same.
    next->runAction(sequence(call(leave), call([] { ADD_FAILURE() << "its scene has gone"; })));
    director.step(FRAME);
    EXPECT_NE(director.getRunningScene(), next);
}

} // namespace
} // namespace engine
