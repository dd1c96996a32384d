#include "framework/FittedLayout.h"

#include "engine/LayoutLoader.h"
#include "engine/ScrollView.h"
#include "framework/ScreenScale.h"

namespace zelvane {

namespace {

/// `share` is what the pictures of this run measure of the large ones.
void fitContainer(engine::Node& container, float share) {
    if (auto* scrollView = dynamic_cast<engine::ScrollView*>(&container))
        scrollView->setInnerSize(scrollView->getInnerSize() * share);
    container.setContentSize(container.getContentSize() * share);
    for (const engine::RefPtr<engine::Node>& child : container.getChildren()) {
        child->setPosition(child->getPosition() * share);
        if (dynamic_cast<engine::Layout*>(child.get()) || dynamic_cast<engine::ScrollView*>(child.get())) {
            fitContainer(*child, share);
        } else {
            // Pictures have their right size already, so the root's scale must not reach them.
            child->setScale(child->getScaleX() / getScaleFactor(), child->getScaleY() / getScaleFactor());
        }
    }
}

} // namespace

engine::Layout* loadFittedLayout(const std::string& file) {
    engine::Layout* layout = engine::loadLayout(file);
    if (!layout)
        return nullptr;
    layout->setScale(getScaleFactor());
    fitContainer(*layout, isLargeResource() ? 1 : 0.5f);
    return layout;
}

} // namespace zelvane
