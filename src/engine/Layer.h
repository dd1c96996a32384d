// A screen-sized node that can take touches and keys.
#pragma once

#include "engine/Node.h"

namespace engine {

/// As large as the design resolution. Its position is that of its lower left corner; it scales about its
/// middle.
class Layer : public Node {
public:
    static Layer* create();

    Layer();

    /// Sends touches to the four functions below; a touch that `onTouchBegan` claims is swallowed.
    void setTouchEnabled(bool value);
    virtual bool onTouchBegan(const Touch&) { return true; }
    virtual void onTouchMoved(const Touch&) {}
    virtual void onTouchEnded(const Touch&) {}
    virtual void onTouchCancelled(const Touch&) {}

    /// Sends released keys to `onKeyReleased`, also while touches are swallowed above.
    void setKeysEnabled(bool value) { keysEnabled = value; }
    bool areKeysEnabled() const { return keysEnabled; }
    virtual void onKeyReleased(Key) {}

private:
    bool touchEnabled = false;
    bool keysEnabled = false;
    /// The listener is added once and asks whether it is wanted.
    bool listening = false;
};

} // namespace engine
