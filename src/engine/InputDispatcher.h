// Brings touches, keys and typed text to whom they are meant for.
#pragma once

#include "engine/Node.h"
#include "engine/Touch.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace engine {

/// Somebody who is being typed to. While there is one, keys go to it alone.
class TextReceiver {
public:
    virtual ~TextReceiver() = default;
    /// UTF-8, usually one character.
    virtual void onTextTyped(const std::string& text) = 0;
    virtual void onBackspace() = 0;
    /// The player pressed Enter.
    virtual void onReturn() = 0;
    /// The player pressed Escape or touched the screen, or another scene came.
    virtual void onTypingCancelled() = 0;
};

/// Touches are fed in world coordinates, by the window's events or by a test. A new touch is offered to the
/// nodes of the running scene from the last drawn to the first; whoever claims it gets the rest of it,
/// whatever appears above. The game is played with one finger: while that is down, another does nothing.
class InputDispatcher {
public:
    void touchBegan(int id, Point location);
    void touchMoved(int id, Point location);
    void touchEnded(int id, Point location);
    /// Ends the touch with "cancelled". What the finger still does until it comes down again means nothing.
    void cancelTouch();
    /// The same if this node or one below it has claimed the touch.
    void cancelTouchWithin(const Node& node);
    /// Drops the touch without a word, as when its scene is gone.
    void forgetTouch() { finger.reset(); }

    /// Cancels the touch first, because the key may take away what the finger holds.
    void keyReleased(Key key);

    void startTyping(TextReceiver* receiver);
    /// Does nothing when another one has taken over since.
    void stopTyping(TextReceiver* receiver);
    bool isTyping() const { return textReceiver != nullptr; }
    void textTyped(const std::string& text);
    void backspacePressed();
    void returnPressed();
    void cancelTyping();

private:
    /// A touch and the listeners that claimed it, which may have gone since.
    struct Finger {
        Touch touch;
        std::vector<std::weak_ptr<Node::Listener>> owners;
    };
    /// A listener on its way to be asked.
    struct Candidate {
        float globalOrder;
        std::weak_ptr<Node::Listener> listener;
    };
    using Handler = std::function<void(const Touch&)> TouchListener::*;

    static void collect(Node& node, Point location, float globalOrder, std::vector<Candidate>& candidates);
    static void tell(const Finger& finger, Handler handler);
    static void letAncestorsIntercept(Finger& finger);
    bool isDown(int id) const { return finger && finger->touch.id == id; }

    std::optional<Finger> finger;
    TextReceiver* textReceiver = nullptr;
};

} // namespace engine
