// Brings touches, keys and typed text to whom they are meant for.
#pragma once

#include "engine/Node.h"
#include "engine/Touch.h"

#include <functional>
#include <map>
#include <memory>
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
/// whatever appears above.
class InputDispatcher {
public:
    void touchBegan(int id, Point location);
    void touchMoved(int id, Point location);
    void touchEnded(int id, Point location);
    /// Ends every touch with "cancelled".
    void cancelTouches();
    /// The same for the touches that this node or one below it has claimed.
    void cancelTouchesWithin(const Node& node);
    /// Drops the touches without a word, as when their scene is gone.
    void forgetTouches() { fingers.clear(); }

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
    Finger takeFinger(int id);

    std::map<int, Finger> fingers;
    TextReceiver* textReceiver = nullptr;
};

} // namespace engine
