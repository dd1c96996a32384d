/*
 * Tests the point in the node's own coordinates; a zero determinant is ruled out first, because
 * inverse() would then send every point to (0, 0), a corner of the box.
 */
#include "engine/HitTest.h"

namespace engine {

bool isUnder(const Node& node, Point worldPoint) {
    const Size size = node.getContentSize();
    const Transform toWorld = node.getWorldTransform();
    const float stretch = toWorld.a * toWorld.d - toWorld.b * toWorld.c;
    return size.width > 0 && size.height > 0 && stretch != 0 &&
           Rect(Point{}, size).contains(toWorld.inverse().apply(worldPoint));
}

} // namespace engine
