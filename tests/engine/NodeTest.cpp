/*
 * Checks the node tree: how places pass between a node and its parent, how opacity and drawing
 * order work, and how children may come and go. Geometry is compared by numbers and by colours
 * read from the drawn scene, which shows what a matrix alone would not, such as a mirrored
 * picture. The drawing checks depend on nodes being added to the scene first.
 */
#include "engine/StageTest.h"

#include "engine/Layer.h"

namespace engine {
namespace {

class NodeTest : public StageTest {};

TEST_F(NodeTest, ChildrenLieInTheirParentsBox) {
    Sprite* turned = createBlock(RED, 100, 20);
    turned->setAnchor(0, 1);
    turned->setPosition(200, 200);
    turned->setRotation(90);
    const Rect box = turned->getBoundingBox();
    // A positive rotation turns clockwise. The box hung to the right of and below (200, 200), 100
    // wide and 20 high; turned, it reaches 20 to the left and 100 down.
    expectNear(box.getOrigin(), {180, 100});
    expectNear({box.getMaxX(), box.getMaxY()}, {200, 200});
    expectNear(turned->convertToNodeSpace(turned->convertToWorldSpace({7, 5})), {7, 5});

    // A mirrored strip turns its picture round, but neither moves nor mirrors what stands on it.
    Sprite* strip =
        Sprite::createWithTexture(paint(720, 100, [](int x, int) { return x < 360 ? RED : GREEN; }));
    strip->setAnchor(1, 0);
    strip->setPosition(700, 60);
    strip->setFlippedX(true);
    scene->addChild(strip);
    Sprite* child = Sprite::createWithTexture(paint(20, 20, [](int x, int) { return x < 10 ? BLUE : RED; }));
    child->setPosition(104, 0);
    strip->addChild(child);
    // The strip's left edge is at 700 - 720 = -20, so the child stands at -20 + 104 = 84, as
    // without the flip. Its blue half still lies to the left, from 74 to 84.
    expectNear(strip->convertToWorldSpace(child->getPosition()), {84, 60});
    EXPECT_EQ(getColorAt({600, 100}), RED);
    EXPECT_EQ(getColorAt({200, 100}), GREEN);
    EXPECT_EQ(getColorAt({79, 64}), BLUE);

    // A layer scales about its middle, but is placed by its corner.
    Layer* layer = Layer::create();
    layer->setScale(0.5f);
    // The middle is the fixed point of the scaling, so it maps to itself; with the anchor in the
    // corner the same point is halved.
    expectNear(layer->convertToWorldSpace({426, 268.5f}), {426, 268.5f});
    layer->setAnchor(0, 0);
    expectNear(layer->convertToWorldSpace({426, 268.5f}), {213, 134.25f});
}

TEST_F(NodeTest, OpacityCascadesAndColourDoesNot) {
    Sprite* group = Sprite::create();
    Sprite* block = createBlock(Color::White, 20, 20);
    block->setPosition(100, 100);
    group->addChild(block);
    scene->addChild(group);
    group->setColor(BLUE);
    EXPECT_EQ(getColorAt({100, 100}), Color::White);
    group->setOpacity(128);
    block->setOpacity(128);
    EXPECT_EQ(block->getOpacity(), 128);
    // Both opacities multiply: 255 * (128 / 255) * (128 / 255) is about 64, with 2 left for
    // rounding. The getter above still gives the block's own value.
    EXPECT_NEAR(getColorAt({100, 100}).red, 64, 2);
    group->setOpacity(0);
    EXPECT_EQ(getColorAt({100, 100}), Color::Black);
}

TEST_F(NodeTest, DrawingOrder) {
    Sprite* parent = createBlock(RED, 20, 20);
    parent->setPosition(100, 100);
    scene->addChild(parent, 1, 7);
    Sprite* icon = createBlock(BLUE, 10, 10);
    icon->setPosition(10, 10);
    parent->addChild(icon, -1);
    EXPECT_EQ(getColorAt({100, 100}), RED) << "a negative z lies behind the parent's picture";
    icon->setLocalZ(1);
    EXPECT_EQ(getColorAt({100, 100}), BLUE);

    Sprite* above = createBlock(GREEN, 40, 40);
    above->setPosition(100, 100);
    scene->addChild(above, 1, 7);
    EXPECT_EQ(getColorAt({100, 100}), GREEN) << "equal z: as added";
    EXPECT_EQ(scene->getChildByTag(7), parent) << "lookups give the first one drawn";
    parent->setLocalZ(2);
    // At z = 2 the parent is drawn last, so the other node with tag 7 is found first.
    EXPECT_EQ(scene->getChildByTag(7), above);
    parent->setLocalZ(1);
    EXPECT_EQ(scene->getChildByTag(7), parent) << "a way there and back changes no order";
    parent->setGlobalOrder(20);
    EXPECT_EQ(getColorAt({100, 100}), BLUE) << "a raised node brings its children along";
}

TEST_F(NodeTest, FamilyChangesWhileSomebodyWalks) {
    for (int i = 0; i < 5; ++i)
        scene->addChild(Node::create(), 0, i);
    for (const auto& child : scene->getChildren()) {
        // The child with tag 0 takes 4 along, 1 takes 3, and 2 removes itself here, so that its
        // next call runs without a parent. The walk must stand the loss of children ahead of it as
        // well as of the current one.
        scene->removeChildByTag(4 - child->getTag());
        child->removeFromParent();
    }
    EXPECT_EQ(scene->getChildrenCount(), 0);

    // Moving to another parent keeps the actions when told so.
    Node* first = Node::create();
    Node* second = Node::create();
    Node* child = Node::create();
    first->addChild(child);
    child->runAction(delay(1), 5);
    child->removeFromParent(false);
    second->addChild(child);
    EXPECT_TRUE(child->hasAction(5));
    // Unlike the removal with false above, this one also ends the actions of the children.
    second->removeAllChildren();
    EXPECT_FALSE(child->hasActions());
}

} // namespace
} // namespace engine
