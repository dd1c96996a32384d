// The small values of the plane: points, sizes, rectangles, colours and the transform between two of them.
// Lengths are points of the design, x to the right and y upwards, unless a name says pixels.
#pragma once

#include <array>
#include <cmath>
#include <cstdint>

namespace engine {

/// A place, or the way from one place to another.
struct Point {
    float x = 0;
    float y = 0;

    friend bool operator==(const Point&, const Point&) = default;
    constexpr Point operator+(Point other) const { return {x + other.x, y + other.y}; }
    constexpr Point operator-(Point other) const { return {x - other.x, y - other.y}; }
    constexpr Point operator-() const { return {-x, -y}; }
    constexpr Point operator*(float factor) const { return {x * factor, y * factor}; }
    constexpr Point operator/(float divisor) const { return {x / divisor, y / divisor}; }
    Point& operator+=(Point other) { return *this = *this + other; }
    Point& operator-=(Point other) { return *this = *this - other; }
    float length() const { return std::hypot(x, y); }
    float distance(Point other) const { return (*this - other).length(); }
};

struct Size {
    float width = 0;
    float height = 0;

    friend bool operator==(const Size&, const Size&) = default;
    constexpr Size operator*(float factor) const { return {width * factor, height * factor}; }
    constexpr Size operator/(float divisor) const { return {width / divisor, height / divisor}; }
};

/// An upright box that reaches from its corner (x, y) to the right and upwards; within a picture, to the
/// right and downwards.
struct Rect {
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;

    constexpr Rect() = default;
    constexpr Rect(float x, float y, float width, float height) : x(x), y(y), width(width), height(height) {}
    constexpr Rect(Point origin, Size size)
        : x(origin.x), y(origin.y), width(size.width), height(size.height) {}

    friend bool operator==(const Rect&, const Rect&) = default;
    float getMaxX() const { return x + width; }
    float getMaxY() const { return y + height; }
    Point getOrigin() const { return {x, y}; }
    Point getCenter() const { return {x + width / 2, y + height / 2}; }
    Size getSize() const { return {width, height}; }
    /// The edges count as inside.
    bool contains(Point point) const {
        return point.x >= x && point.x <= getMaxX() && point.y >= y && point.y <= getMaxY();
    }
    bool intersects(const Rect& other) const {
        return x <= other.getMaxX() && other.x <= getMaxX() && y <= other.getMaxY() && other.y <= getMaxY();
    }
};

/// A colour that a picture is multiplied with: white leaves it as it is.
struct Color {
    std::uint8_t red = 255;
    std::uint8_t green = 255;
    std::uint8_t blue = 255;

    friend bool operator==(const Color&, const Color&) = default;
    static const Color White;
    static const Color Black;
};
inline constexpr Color Color::White{255, 255, 255};
inline constexpr Color Color::Black{0, 0, 0};

/// An affine map of the plane: x' = a x + c y + tx, y' = b x + d y + ty.
struct Transform {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Point apply(Point point) const {
        return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty};
    }
    /// The upright box around the mapped rectangle.
    Rect apply(const Rect& rect) const;
    /// The mapped corners: lower left, lower right, upper right, upper left.
    std::array<Point, 4> corners(const Rect& rect) const;
    /// The map that first applies `inner` and then this one.
    Transform operator*(const Transform& inner) const {
        return {a * inner.a + c * inner.b,        b * inner.a + d * inner.b,
                a * inner.c + c * inner.d,        b * inner.c + d * inner.d,
                a * inner.tx + c * inner.ty + tx, b * inner.tx + d * inner.ty + ty};
    }
    /// The way back. A map that flattens the plane has none and gives zeros.
    Transform inverse() const;
};

} // namespace engine
