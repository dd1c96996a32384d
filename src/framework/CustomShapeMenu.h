// A menu whose items are touched by their outline, so that slanted ones can stand edge to edge.
#pragma once

#include "engine/Menu.h"

#include <vector>

namespace zelvane {

using Polygon = std::vector<engine::Point>;

/// Gives an item the outline, in its own space, that a finger has to hit.
class CustomShape {
public:
    virtual ~CustomShape() = default;

    const Polygon& getPolygon() const { return polygon; }
    void setPolygon(Polygon points) { polygon = std::move(points); }

private:
    Polygon polygon;
};

/// An item with a picture for each state, and with an outline.
class CustomShapeMenuItemSprite : public engine::MenuItemSprite, public CustomShape {
public:
    static CustomShapeMenuItemSprite* create(engine::Node* normal, engine::Node* selected,
                                             engine::Node* disabled, engine::MenuCallback callback);
};

/// An item that shows one of several others, and has an outline of its own.
class CustomShapeMenuItemToggle : public engine::MenuItemToggle, public CustomShape {
public:
    static CustomShapeMenuItemToggle* createWithCallback(engine::MenuCallback callback,
                                                         const std::vector<engine::MenuItem*>& items);
};

/// Items without an outline are touched by their box, as in any menu.
class CustomShapeMenu : public engine::Menu {
public:
    static CustomShapeMenu* create(const std::vector<engine::MenuItem*>& items);

    static bool isPointInPolygon(engine::Point point, const Polygon& polygon);

protected:
    bool isHit(const engine::MenuItem& item, const engine::Touch& touch) const override;
};

} // namespace zelvane
