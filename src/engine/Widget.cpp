/*
 * Turns the touches from one listener into a press state, taps and calls of the handler. `began`
 * decides whether the widget claims a touch; after that, moves switch the press state as the
 * finger leaves and returns, and the end or a cancellation clears it.
 */
#include "engine/Widget.h"

#include "engine/HitTest.h"

namespace engine {

void Widget::setTouchable(bool value) {
    touchable = value;
    // Switching off leaves the listener in place: `isWanted` refuses new touches, while one
    // already claimed is followed to its end.
    if (!value || listening)
        return;
    listening = true;
    const auto isWanted = [this](const Touch& touch) {
        return touchable && enabled && isUnder(*this, touch.location);
    };
    addTouchListener(
        {.began = [this, isWanted](const Touch& touch) { return isWanted(touch) && onTouchBegan(touch); },
         .moved = [this](const Touch& touch) { onTouchMoved(touch); },
         .ended = [this](const Touch& touch) { onTouchEnded(touch); },
         .cancelled = [this](const Touch& touch) { onTouchCancelled(touch); }});
}

void Widget::setPressed(bool value) {
    // Moves arrive many times with the finger still inside; only a change reaches
    // `onPressedChanged`.
    if (value == pressed)
        return;
    pressed = value;
    onPressedChanged(value);
}

void Widget::callTouchHandler(TouchKind kind) {
    // The handler may be replaced while it runs.
    if (const TouchHandler handler = touchHandler)
        handler(this, kind);
}

bool Widget::onTouchBegan(const Touch&) {
    setPressed(true);
    callTouchHandler(TouchKind::Began);
    return true;
}

void Widget::onTouchMoved(const Touch& touch) {
    setPressed(isUnder(*this, touch.location));
    callTouchHandler(TouchKind::Moved);
}

void Widget::onTouchEnded(const Touch& touch) {
    // It may have been disabled under the finger.
    const bool tapped = enabled && isUnder(*this, touch.location);
    // Released first, so `onTapped` and the handler find the widget no longer pressed.
    setPressed(false);
    if (tapped)
        onTapped();
    callTouchHandler(tapped ? TouchKind::Ended : TouchKind::Cancelled);
}

void Widget::onTouchCancelled(const Touch&) {
    setPressed(false);
    callTouchHandler(TouchKind::Cancelled);
}

} // namespace engine
