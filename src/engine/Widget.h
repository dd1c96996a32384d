// The base of controls: a node that tells a handler how it is touched.
#pragma once

#include "engine/Node.h"

#include <functional>

namespace engine {

/// "Ended" comes only when the finger lifts inside the widget, otherwise it is "cancelled".
enum class TouchKind { Began = 0, Moved = 1, Ended = 2, Cancelled = 3 };
using TouchHandler = std::function<void(Node* sender, TouchKind kind)>;

/// Whether the name of a picture means a file or a frame of an atlas.
enum class PictureSource { File, Frame };

/// A touchable widget swallows the touches that begin in its content box; one that is disabled or invisible
/// lets them through to whatever lies below. Derived classes say with `setTouchable` whether they take
/// touches at all.
class Widget : public Node {
public:
    void setTouchHandler(TouchHandler value) { touchHandler = std::move(value); }
    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool value) { enabled = value; }
    void setTouchable(bool value);

    // What the widget does with a touch. The base remembers whether the finger is inside, tells the press
    // state and calls the handler; an override that wants the handler called calls its base.
    virtual bool onTouchBegan(const Touch& touch);
    virtual void onTouchMoved(const Touch& touch);
    virtual void onTouchEnded(const Touch& touch);
    virtual void onTouchCancelled(const Touch& touch);

protected:
    /// Called when a finger comes to rest on the widget or leaves it.
    virtual void onPressedChanged(bool /*pressed*/) {}
    /// Called when the finger lifts inside, before the handler.
    virtual void onTapped() {}

private:
    void setPressed(bool value);
    void callTouchHandler(TouchKind kind);

    TouchHandler touchHandler;
    bool enabled = true;
    bool touchable = false;
    bool pressed = false;
    /// The listener is added once and asks whether it is wanted.
    bool listening = false;
};

} // namespace engine
