#include "framework/FittedLayout.h"

#include "engine/LayoutLoader.h"
#include "framework/ScreenScale.h"

namespace zelvane {

engine::Layout* loadFittedLayout(const std::string& file) {
    engine::Layout* layout = engine::loadLayout(file);
    if (!layout)
        return nullptr;
    const float factor = getScaleFactor();
    const float share = isLargeResource() ? 1 : 0.5f;
    layout->setScale(factor);
    layout->setContentSize(layout->getContentSize() * share);
    for (const engine::RefPtr<engine::Node>& child : layout->getChildren()) {
        // Pictures have their right size already, so the root's scale must not reach them.
        child->setScale(child->getScaleX() / factor, child->getScaleY() / factor);
        child->setPosition(child->getPosition() * share);
    }
    return layout;
}

} // namespace zelvane
