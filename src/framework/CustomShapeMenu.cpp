/*
 * Lets a menu test touches against a polygon instead of a box. The create functions build the
 * items and the menu; the outline is set on an item afterwards through CustomShape. For each item
 * it is asked about, isHit looks for that second base class and chooses the polygon test or the
 * test of the engine's menu.
 */
#include "framework/CustomShapeMenu.h"

namespace zelvane {

CustomShapeMenuItemSprite* CustomShapeMenuItemSprite::create(engine::Node* normal, engine::Node* selected,
                                                             engine::Node* disabled,
                                                             engine::MenuCallback callback) {
    auto* item = new CustomShapeMenuItemSprite;
    return engine::finishCreate(item,
                                item->initWithPictures(normal, selected, disabled, std::move(callback)));
}

CustomShapeMenuItemToggle*
CustomShapeMenuItemToggle::createWithCallback(engine::MenuCallback callback,
                                              const std::vector<engine::MenuItem*>& items) {
    auto* item = new CustomShapeMenuItemToggle;
    return engine::finishCreate(item, item->initWithItems(std::move(callback), items));
}

CustomShapeMenu* CustomShapeMenu::create(const std::vector<engine::MenuItem*>& items) {
    auto* menu = new CustomShapeMenu;
    return engine::finishCreate(menu, menu->initWithItems(items));
}

// In a square from (0, 0) to (10, 10), the point (5, 5) has two edges at its height, at x = 0 and
// x = 10. Only the second lies to its right, so there is one crossing and the point is inside.
bool CustomShapeMenu::isPointInPolygon(engine::Point point, const Polygon& polygon) {
    // A ray from the point crosses the outline an odd number of times if it starts inside.
    bool inside = false;
    // Pairs each corner with the one before it, and the first with the last, which closes the
    // outline. With no corners the loop doesn't run, so an empty polygon contains no point.
    for (std::size_t i = 0, before = polygon.size() - 1; i < polygon.size(); before = i++) {
        const engine::Point from = polygon[i];
        const engine::Point to = polygon[before];
        // Only an edge with its ends on different sides of the point's height counts. This also
        // rules out level edges, for which the division below would be by zero, and counts a
        // corner shared by two edges consistently.
        if ((from.y >= point.y) != (to.y >= point.y) &&
            point.x <= (to.x - from.x) * (point.y - from.y) / (to.y - from.y) + from.x)
            inside = !inside;
    }
    return inside;
}

// MenuItem knows nothing of outlines, so the cast finds out whether the item is a CustomShape as
// well. The polygon is in the item's own space, hence the touch is converted before the test.
bool CustomShapeMenu::isHit(const engine::MenuItem& item, const engine::Touch& touch) const {
    const auto* shape = dynamic_cast<const CustomShape*>(&item);
    return shape ? isPointInPolygon(item.convertToNodeSpace(touch.location), shape->getPolygon())
                 : Menu::isHit(item, touch);
}

} // namespace zelvane
