// A window on something wider than itself.
#pragma once

#include "engine/Widget.h"

namespace engine {

/// Scrolls sideways. What is added to it goes into an inner container that hangs from the view's upper edge
/// and is never smaller than the view; child lookups on the scroll view find it there. Outside the view
/// nothing is drawn and nothing can be touched. A drag to the side may begin on a button inside, which is
/// then cancelled if there is anything to scroll.
class ScrollView : public Widget {
public:
    static ScrollView* create();

    ScrollView();

    /// The size of the view.
    void setContentSize(Size value) override;
    Size getInnerSize() const { return innerContainer->getContentSize(); }
    void setInnerSize(Size value);
    Node* getInnerContainer() const { return innerContainer; }

    /// Lets the view begin at this point of the inner container, as far as that reaches.
    void scrollTo(float x) { moveInnerContainer(-x); }
    /// Shows the given share of the hidden width, 0 to 100: at once, or in an eased movement.
    void scrollToPercent(float percent, float duration = 0);
    float getScrollPercent() const;

    bool onTouchBegan(const Touch& touch) override;
    void onTouchMoved(const Touch& touch) override;
    bool interceptsTouch(const Touch& touch) override;
    bool clipsAway(Point worldPoint) const override;
    void visit(Renderer& renderer, const Transform& parentToScreen, float parentOpacity) override;

protected:
    Node* getChildHolder() override { return innerContainer; }

private:
    float getHiddenWidth() const { return getInnerSize().width - getContentSize().width; }
    /// Sizes and hangs the inner container anew.
    void arrange();
    void moveInnerContainer(float x);

    // The node holds it as its part.
    Node* innerContainer;
    Size wantedInnerSize;
};

} // namespace engine
