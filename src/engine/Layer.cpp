/*
 * Sizes a node to the window and passes its touches to overridable functions through one listener.
 */
#include "engine/Layer.h"

#include "engine/Director.h"

namespace engine {

Layer* Layer::create() {
    return createNode<Layer>();
}

Layer::Layer() {
    setAnchor(0.5f, 0.5f);
    setPositionedByCorner(true);
    setContentSize(Director::get().getWindowSize());
}

void Layer::setTouchEnabled(bool value) {
    touchEnabled = value;
    if (!value || listening)
        return;
    listening = true;
    // The flag is read only when a touch begins, so the moves and the end of a touch already
    // claimed are still passed on after switching off.
    addTouchListener({.began = [this](const Touch& touch) { return touchEnabled && onTouchBegan(touch); },
                      .moved = [this](const Touch& touch) { onTouchMoved(touch); },
                      .ended = [this](const Touch& touch) { onTouchEnded(touch); },
                      .cancelled = [this](const Touch& touch) { onTouchCancelled(touch); }});
}

} // namespace engine
