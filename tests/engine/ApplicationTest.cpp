/*
 * Feeds made-up SDL events to the application and checks what arrives at nodes, layers, typing
 * receivers and the settings file. Mouse events become touches or the back key, keys go to the
 * typing first, and window events send the game to the background and back. The later tests run
 * the real main loop with a store in a temporary directory, to see at which moments changes reach
 * the file. Callbacks of the application and of the touches share one log, so their order is
 * checked too.
 */
#include "engine/StageTest.h"

#include "engine/Application.h"
#include "engine/Layer.h"
#include "engine/Store.h"
#include "TemporaryDirectory.h"

#include <functional>
#include <stdexcept>
#include <utility>

namespace engine {
namespace {

/// Writes down what the system and the player do.
struct Recorder : Application {
    bool onLaunch() override { return true; }
    void onEnterBackground() override { log += "background, "; }
    void onEnterForeground() override { log += "foreground, "; }

    void window(Uint8 kind) {
        // Set to zero first, so that the fields not filled in below have a defined value.
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = kind;
        handleEvent(event);
    }
    void mouse(Uint32 type, int x, int y, Uint8 button = SDL_BUTTON_LEFT) {
        SDL_Event event{};
        event.type = type;
        event.button.button = button;
        (type == SDL_MOUSEMOTION ? event.motion.x : event.button.x) = x;
        (type == SDL_MOUSEMOTION ? event.motion.y : event.button.y) = y;
        handleEvent(event);
    }
    void key(Uint32 type, SDL_Keycode code) {
        SDL_Event event{};
        event.type = type;
        event.key.keysym.sym = code;
        handleEvent(event);
    }
    std::string log;
};

struct KeyLayer : Layer {
    void onKeyReleased(Key key) override { keys.push_back(key); }
    std::vector<Key> keys;
};

struct Typist : TextReceiver {
    void onTextTyped(const std::string&) override {}
    void onBackspace() override { ++backspaces; }
    void onReturn() override {}
    // The receiver takes itself off the input when it is told that the typing is cancelled; the
    // tests check isTyping or the next key afterwards.
    void onTypingCancelled() override { Director::get().getInput().stopTyping(this); }
    int backspaces = 0;
};

class ApplicationTest : public StageTest {
protected:
    Recorder application;
};

TEST_F(ApplicationTest, LosingTheFocusWithTheButtonDownTakesTheTouchAway) {
    Node* card = Node::create();
    card->addTouchListener({.began =
                                [this](const Touch& touch) {
                                    // SDL counts y downwards from the top and the stage upwards
                                    // from the bottom, so 50 becomes 537 - 50 = 487.
                                    expectNear(touch.location, {100, 537 - 50});
                                    return true;
                                },
                            .moved = [this](const Touch&) { application.log += "moved, "; },
                            .ended = [this](const Touch&) { application.log += "ended, "; },
                            .cancelled = [this](const Touch&) { application.log += "cancelled, "; }});
    scene->addChild(card);
    application.mouse(SDL_MOUSEBUTTONDOWN, 100, 50);
    application.mouse(SDL_MOUSEMOTION, 120, 50);
    // The game goes to the background and comes straight back, and then the finger is taken away.
    // The movement and the release that follow find no touch and write nothing.
    application.window(SDL_WINDOWEVENT_FOCUS_LOST);
    application.mouse(SDL_MOUSEMOTION, 140, 50);
    application.mouse(SDL_MOUSEBUTTONUP, 140, 50);
    EXPECT_EQ(application.log, "moved, background, foreground, cancelled, ");

    application.log.clear();
    // Minimizing and hiding come as two events for one change, so the second must not write
    // another "background".
    application.window(SDL_WINDOWEVENT_MINIMIZED);
    application.window(SDL_WINDOWEVENT_HIDDEN);
    application.window(SDL_WINDOWEVENT_RESTORED);
    EXPECT_EQ(application.log, "background, foreground, ");
}

TEST_F(ApplicationTest, KeysOfTheTypingAreNotBackKeys) {
    auto* layer = createNode<KeyLayer>();
    layer->setKeysEnabled(true);
    scene->addChild(layer);
    Typist typist;
    director.getInput().startTyping(&typist);
    // The order matters: Backspace goes to the typist, Escape ends the typing, and only then can
    // F10 reach the layer. Neither the press nor the release of Escape may arrive there as
    // Key::Back.
    for (const SDL_Keycode code : {SDLK_BACKSPACE, SDLK_ESCAPE, SDLK_F10}) {
        application.key(SDL_KEYDOWN, code);
        application.key(SDL_KEYUP, code);
    }
    EXPECT_EQ(typist.backspaces, 1);
    EXPECT_EQ(layer->keys, std::vector{Key::Menu}) << "Escape only ended the typing";
}

TEST_F(ApplicationTest, TheRightAndTheBackButtonOfTheMouseAreTheBackKey) {
    auto* layer = createNode<KeyLayer>();
    layer->setKeysEnabled(true);
    scene->addChild(layer);
    const auto click = [&](Uint8 button) {
        application.mouse(SDL_MOUSEBUTTONDOWN, 100, 50, button);
        application.mouse(SDL_MOUSEBUTTONUP, 100, 50, button);
        // Hands over the keys and leaves the list empty, so each click is judged alone.
        return std::exchange(layer->keys, {});
    };
    EXPECT_EQ(click(SDL_BUTTON_RIGHT), std::vector{Key::Back});
    EXPECT_EQ(click(SDL_BUTTON_X1), std::vector{Key::Back});
    EXPECT_TRUE(click(SDL_BUTTON_MIDDLE).empty());

    Typist typist;
    director.getInput().startTyping(&typist);
    EXPECT_TRUE(click(SDL_BUTTON_RIGHT).empty());
    EXPECT_FALSE(director.getInput().isTyping()) << "like Escape, it only ends the typing";

    // The left button stays down here, and while it does, the right one must give no key.
    application.mouse(SDL_MOUSEBUTTONDOWN, 100, 50);
    EXPECT_TRUE(click(SDL_BUTTON_RIGHT).empty()) << "not in the middle of a drag";
}

/// Runs the application with a store in a file.
class StoringApplicationTest : public ApplicationTest {
protected:
    void SetUp() override {
        ApplicationTest::SetUp();
        store.open(directory / "settings");
    }
    void TearDown() override {
        // The store is shared by the whole process and outlives the test. It is opened anew while
        // the directory still exists, as members are destroyed only after TearDown.
        store.open("");
        ApplicationTest::TearDown();
    }
    std::string read() const { return directory.read("settings"); }

    const TemporaryDirectory directory;
    Store& store = Store::shared();
};

TEST_F(StoringApplicationTest, AFrameIsWrittenAtItsEndOrWhenTheSystemMayCloseTheGame) {
    // Each entry runs in a frame of its own, so an entry can check what the end of the frame
    // before it has written.
    const std::function<void()> frames[] = {
        [this] {
            store.set("a", 1);
            store.set("b", 1);
            // Both values are set, but the file stays empty until the frame ends, which saves one
            // write per change.
            EXPECT_EQ(read(), "");
        },
        [this] {
            EXPECT_EQ(read(), R"({"a":1,"b":1})");
            store.set("a", 2);
            // Losing the focus writes at once, in the middle of the frame, without waiting for its
            // end.
            application.window(SDL_WINDOWEVENT_FOCUS_LOST);
            EXPECT_EQ(read(), R"({"a":2,"b":1})");
        },
        [this] {
            store.set("b", 3);
            EXPECT_EQ(read(), R"({"a":2,"b":1})");
            application.window(SDL_WINDOWEVENT_MINIMIZED);
            EXPECT_EQ(read(), R"({"a":2,"b":3})");
        },
        [this] {
            store.set("a", 4);
            // The last change is made in the frame that ends the game; it must be in the file when
            // run returns.
            director.end();
        },
    };
    std::size_t next = 0;
    // Plays one entry and books itself for the next frame while there are more. After the last one
    // nothing is booked, and the loop ends through director.end().
    const std::function<void()> play = [&] {
        frames[next]();
        if (++next < std::size(frames))
            director.callNextFrame(play);
    };
    director.callNextFrame(play);
    application.run();
    EXPECT_EQ(read(), R"({"a":4,"b":3})");
}

TEST_F(StoringApplicationTest, AnExceptionCostsNothingThatWasChangedBefore) {
    // The change and the exception share one frame, so the usual writing at the end of a frame
    // can't be what saves the value.
    director.callNextFrame([this] {
        store.set("match", std::string("kept"));
        throw std::runtime_error("a fault");
    });
    // As in the program, nobody around it catches anything.
    const auto run = [this]() noexcept { application.run(); };
    // The statement dies in a child process: the exception meets noexcept and ends it. Only the
    // file can bring the value back to this process, whose own store never saw it.
    EXPECT_DEATH(run(), "");
    EXPECT_EQ(read(), R"({"match":"kept"})");
}

} // namespace
} // namespace engine
