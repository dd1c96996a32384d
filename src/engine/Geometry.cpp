/*
 * Maps rectangles through an affine transform and finds the map that undoes it. The upright box is
 * built from all four mapped corners, since after a turn any of them can be the outermost.
 */
#include "engine/Geometry.h"

#include <algorithm>

namespace engine {

std::array<Point, 4> Transform::corners(const Rect& rect) const {
    return {apply(Point{rect.x, rect.y}), apply(Point{rect.getMaxX(), rect.y}),
            apply(Point{rect.getMaxX(), rect.getMaxY()}), apply(Point{rect.x, rect.getMaxY()})};
}

Rect Transform::apply(const Rect& rect) const {
    const std::array<Point, 4> mapped = corners(rect);
    Point lowest = mapped[0];
    Point highest = mapped[0];
    for (Point corner : mapped) {
        lowest = {std::min(lowest.x, corner.x), std::min(lowest.y, corner.y)};
        highest = {std::max(highest.x, corner.x), std::max(highest.y, corner.y)};
    }
    return {lowest.x, lowest.y, highest.x - lowest.x, highest.y - lowest.y};
}

Transform Transform::inverse() const {
    const float determinant = a * d - b * c;
    if (determinant == 0)
        return {0, 0, 0, 0, 0, 0};
    // Doubling with a shift of 10 along x has determinant 4 and gives a = 0.5 and tx = -5, so 10
    // goes back to 0.
    const float factor = 1 / determinant;
    return {d * factor,
            -b * factor,
            -c * factor,
            a * factor,
            (c * ty - d * tx) * factor,
            (b * tx - a * ty) * factor};
}

} // namespace engine
