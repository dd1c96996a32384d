/*
 * Slides one inner container sideways behind a view that cuts off both drawing and touches.
 * Dragging, resizing and eased movements all set its x through moveInnerContainer, which holds it
 * between minus the hidden width and 0. A new touch, an intercepted drag or a new scroll stops the
 * movement that is running, so two sources never pull at the container together.
 */
#include "engine/ScrollView.h"

#include "engine/HitTest.h"
#include "engine/Renderer.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

ScrollView* ScrollView::create() {
    return createNode<ScrollView>();
}

ScrollView::ScrollView() : innerContainer(Node::create()) {
    addPart(innerContainer);
    setTouchable(true);
}

void ScrollView::setContentSize(Size value) {
    Widget::setContentSize(value);
    arrange();
}

void ScrollView::setInnerSize(Size value) {
    wantedInnerSize = value;
    arrange();
}

void ScrollView::arrange() {
    const Size view = getContentSize();
    const Size inner{std::max(wantedInnerSize.width, view.width),
                     std::max(wantedInnerSize.height, view.height)};
    // The size comes first, because the clamp in moveInnerContainer reads the hidden width from
    // it. A view 300 high with an inner height of 500 gives y = -200, which brings the upper edges
    // together.
    innerContainer->setContentSize(inner);
    innerContainer->setPositionY(view.height - inner.height);
    moveInnerContainer(innerContainer->getPositionX());
}

void ScrollView::moveInnerContainer(float x) {
    // arrange makes the container at least as wide as the view, so the lower bound does not exceed
    // the upper one, as std::clamp demands.
    innerContainer->setPositionX(std::clamp(x, -getHiddenWidth(), 0.0f));
}

void ScrollView::scrollToPercent(float percent, float duration) {
    innerContainer->stopAllActions();
    const float from = innerContainer->getPositionX();
    // With 400 hidden, 25 percent leads to x = -100. The clamp catches shares outside 0 to 100.
    const float target = -getHiddenWidth() * percent / 100;
    if (duration <= 0) {
        moveInnerContainer(target);
        return;
    }
    innerContainer->runAction(tween(duration, [this, from, target](Node&, float progress) {
        const float eased = (1 - std::cos(progress * std::numbers::pi_v<float>)) / 2;
        moveInnerContainer(std::lerp(from, target, eased));
    }));
}

float ScrollView::getScrollPercent() const {
    const float hidden = getHiddenWidth();
    return hidden > 0 ? -innerContainer->getPositionX() / hidden * 100 : 0;
}

bool ScrollView::onTouchBegan(const Touch& touch) {
    innerContainer->stopAllActions();
    return Widget::onTouchBegan(touch);
}

void ScrollView::onTouchMoved(const Touch& touch) {
    // Both points are converted before they are subtracted, so the content keeps up with the
    // finger in a scaled view too.
    const float way = convertToNodeSpace(touch.location).x - convertToNodeSpace(touch.previousLocation).x;
    moveInnerContainer(innerContainer->getPositionX() + way);
    Widget::onTouchMoved(touch);
}

bool ScrollView::interceptsTouch(const Touch& touch) {
    constexpr float DRAG_THRESHOLD = 10;
    const float way = std::abs(touch.location.x - touch.startLocation.x);
    // A way of exactly 10 still belongs to the child under the finger.
    if (!isEnabled() || getHiddenWidth() <= 0 || way <= DRAG_THRESHOLD)
        return false;
    innerContainer->stopAllActions();
    return true;
}

bool ScrollView::clipsAway(Point worldPoint) const {
    return !isUnder(*this, worldPoint);
}

void ScrollView::visit(Renderer& renderer, const Transform& parentToScreen, float parentOpacity) {
    if (!isVisible())
        return;
    // The clip must stay pushed until the children have been visited, and each push needs its pop.
    renderer.pushClip(parentToScreen * getTransform(), Rect(Point{}, getContentSize()));
    Widget::visit(renderer, parentToScreen, parentOpacity);
    renderer.popClip();
}

} // namespace engine
