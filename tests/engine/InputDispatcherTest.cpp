/*
 * Sends touches and keys straight to the input dispatcher and compares the order in which nodes
 * and layers hear of them. A touch is offered from the topmost node downwards until one claims it,
 * and from then on it belongs to that node. Nodes may be removed, moved or added meanwhile, an
 * ancestor may take the touch over, and a key or a cancel ends it. The helpers write to one shared
 * log, so a call too many shows up as clearly as a missing one.
 */
#include "engine/StageTest.h"

#include "engine/Layer.h"

namespace engine {
namespace {

class InputDispatcherTest : public StageTest {
protected:
    /// A node that writes down what it hears.
    Node* addListener(const std::string& name, bool claims, int z = 0) {
        Node* node = Node::create();
        // Name and claims are copied into the callbacks, which are called long after this method
        // has returned.
        node->addTouchListener({.began =
                                    [=, this](const Touch&) {
                                        log += name + " began, ";
                                        return claims;
                                    },
                                .moved = [=, this](const Touch&) { log += name + " moved, "; },
                                .ended = [=, this](const Touch&) { log += name + " ended, "; },
                                .cancelled = [=, this](const Touch&) { log += name + " cancelled, "; }});
        scene->addChild(node, z);
        return node;
    }
    std::string tap(int id = 0) {
        log.clear();
        input.touchBegan(id, {10, 10});
        input.touchEnded(id, {10, 10});
        return log;
    }

    InputDispatcher& input = director.getInput();
    std::string log;
};

TEST_F(InputDispatcherTest, TouchesDontBeginInTheBarsButMayEndThere) {
    // The surface is 263 higher than the design of 852 x 537. That leaves bars of 131.5 above and
    // below, so 750 from the top lies in the lower one, which begins at 668.5.
    director.setView(View::createWithoutWindow({852, 800}));
    addListener("hand", true);
    const Point inBar = director.toWorld({400, 750});
    input.touchBegan(0, inBar);
    // A touch that was refused at its start stays unheard, even when it ends on the stage.
    input.touchEnded(0, {400, 10});
    EXPECT_EQ(log, "");
    input.touchBegan(0, {400, 10});
    input.touchEnded(0, inBar);
    EXPECT_EQ(log, "hand began, hand ended, ");
}

TEST_F(InputDispatcherTest, LastDrawnIsAskedFirst) {
    addListener("map", true, 0);
    Node* button = addListener("button", true, 2);
    Node* overlay = addListener("overlay", false, 5);
    // The overlay is asked first but doesn't claim, so the button is next. The map is never asked,
    // because the button has claimed.
    EXPECT_EQ(tap(), "overlay began, button began, button ended, ");
    overlay->setVisible(false);
    EXPECT_EQ(tap(), "button began, button ended, ");

    Node* dialog = addListener("dialog", true, 100);
    EXPECT_EQ(tap(), "dialog began, dialog ended, ");
    // The global order goes before the order among siblings: 20 beats the dialog although its z is
    // 100 and the button's only 2.
    button->setGlobalOrder(20);
    EXPECT_EQ(tap(), "button began, button ended, ") << "a raised node lies above the dialog";
    Node* icon = addListener("icon", true);
    button->addChild(icon);
    EXPECT_EQ(tap(), "icon began, icon ended, ") << "and brings its children along";
    icon->removeFromParent();
    Node* busyLayer = addListener("busy", true, 1);
    busyLayer->setGlobalOrder(10000);
    EXPECT_EQ(tap(), "busy began, busy ended, ");
    busyLayer->removeFromParent();
    // Back at 0, the plain z counts again, and the dialog with 100 is on top.
    button->setGlobalOrder(0);
    EXPECT_EQ(tap(), "dialog began, dialog ended, ");
    dialog->removeFromParent();
    EXPECT_EQ(tap(), "button began, button ended, ");
}

TEST_F(InputDispatcherTest, ATouchStaysWithWhoClaimedIt) {
    Node* card = addListener("card", true);
    input.touchBegan(0, {10, 10});
    // Lies above the card but comes after the touch began, so it must not hear this touch.
    addListener("overlay", true, 9);
    input.touchMoved(0, {20, 10});
    Node* hand = Node::create();
    scene->addChild(hand);
    // Removed with false, the card keeps its touch while it changes its parent; the plain removal
    // in HandlersMayRemoveTheirNode ends it.
    card->removeFromParent(false);
    hand->addChild(card);
    input.touchMoved(0, {30, 10});
    input.touchEnded(0, {30, 10});
    EXPECT_EQ(log, "card began, card moved, card moved, card ended, ");
    log.clear();
    input.touchBegan(0, {50, 50});
    input.cancelTouch();
    // After a cancel the finger may still move, but nobody is told until a new touch begins.
    input.touchMoved(0, {0, 0});
    EXPECT_EQ(log, "overlay began, overlay cancelled, ");
}

TEST_F(InputDispatcherTest, WhileOneFingerIsDownAnotherDoesNothing) {
    addListener("card", true);
    input.touchBegan(0, {10, 10});
    // The second finger is refused at its start, so its moves and its end must not be taken for
    // those of the first.
    input.touchBegan(1, {50, 50});
    input.touchMoved(1, {60, 50});
    input.touchMoved(0, {20, 10});
    input.touchEnded(1, {60, 50});
    input.touchEnded(0, {20, 10});
    EXPECT_EQ(log, "card began, card moved, card ended, ");
    // The number of the finger doesn't matter once the first has lifted.
    EXPECT_EQ(tap(1), "card began, card ended, ");
}

TEST_F(InputDispatcherTest, HandlersMayRemoveTheirNode) {
    for (int round = 0; round < 100; ++round) {
        Node* node = Node::create();
        node->addTouchListener(
            {.began =
                 [=, this](const Touch&) {
                     // The node leaves in its own callback and still claims the touch. The closure
                     // must live on until it returns, as the next line uses what it captured.
                     node->removeFromParent();
                     log = "gone";
                     return true;
                 },
             .ended = [](const Touch&) { ADD_FAILURE() << "a removed node hears no more"; }});
        scene->addChild(node);
        EXPECT_EQ(tap(), "gone");
        // Lets go of the removed node before the next round, so a pointer that was kept too long
        // would meet a dead node.
        AutoreleasePool::drain();
    }
}

TEST_F(InputDispatcherTest, AncestorsMayTakeATouchOver) {
    struct Scroller : Node {
        bool interceptsTouch(const Touch& touch) override {
            // Measured from where the touch began, not from the last move: 55 is 5 away and stays
            // with the button, 65 is 15 away and goes to the scroller.
            return touch.location.distance(touch.startLocation) > 10;
        }
        bool clipsAway(Point place) const override { return place.x > 100; }
    };
    auto* scroller = createNode<Scroller>();
    scroller->addTouchListener(
        {.began = [](const Touch&) { return true; }, .moved = [this](const Touch&) { log += "scrolled, "; }});
    scene->addChild(scroller);
    Node* button = addListener("button", true);
    button->removeFromParent();
    scroller->addChild(button);

    input.touchBegan(0, {50, 50});
    input.touchMoved(0, {55, 50});
    input.touchMoved(0, {65, 50});
    input.touchMoved(0, {66, 50});
    input.touchEnded(0, {66, 50});
    // The move that crosses the limit cancels the button and is then given to the scroller itself,
    // so no movement is lost. The scroller has no handler for the end, which is allowed.
    EXPECT_EQ(log, "button began, button moved, button cancelled, scrolled, scrolled, ");
    log.clear();
    input.touchBegan(0, {150, 50});
    EXPECT_EQ(log, "") << "outside its view nothing inside can be touched";
}

struct KeyLayer : Layer {
    void onKeyReleased(Key key) override {
        keys.push_back(key);
        onKey();
    }
    std::vector<Key> keys;
    // Does nothing by default, as calling an empty std::function would throw.
    std::function<void()> onKey = [] {};
};

TEST_F(InputDispatcherTest, AKeyTakesTheFingerOffFirst) {
    addListener("button", true);
    auto* layer = createNode<KeyLayer>();
    layer->setKeysEnabled(true);
    layer->onKey = [this] { log += "key, "; };
    scene->addChild(layer);
    input.touchBegan(0, {10, 10});
    // The touch is cancelled before the layer hears of the key, so whatever the key does meets no
    // finger that is still down. The later lift is ignored.
    input.keyReleased(Key::Back);
    input.touchEnded(0, {10, 10});
    EXPECT_EQ(log, "button began, button cancelled, key, ");
}

TEST_F(InputDispatcherTest, KeysReachTheSceneUnlessSomebodyTypes) {
    struct Typist : TextReceiver {
        void onTextTyped(const std::string& typed) override { text += typed; }
        // Needs a letter to take away; the test types "Al" first.
        void onBackspace() override { text.pop_back(); }
        void onReturn() override {}
        void onTypingCancelled() override { Director::get().getInput().stopTyping(this); }
        std::string text;
    };
    auto* layer = createNode<KeyLayer>();
    layer->setKeysEnabled(true);
    scene->addChild(layer);
    Typist typist;
    input.startTyping(&typist);
    input.textTyped("Al");
    input.backspacePressed();
    // The press and the release come by separate ways. Only the press removes a letter, so "A" is
    // left, and the release is kept from the layer.
    input.keyReleased(Key::Backspace);
    EXPECT_EQ(typist.text, "A");
    EXPECT_TRUE(layer->keys.empty());
    // Ends the typing even though no node here listens to touches. The keys after it go to the
    // layer again.
    input.touchBegan(0, {10, 10});
    EXPECT_FALSE(input.isTyping()) << "a touch ends the typing";
    input.keyReleased(Key::Back);
    EXPECT_EQ(layer->keys, std::vector{Key::Back});
}

} // namespace
} // namespace engine
