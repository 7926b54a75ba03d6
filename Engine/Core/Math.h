/*
 * Value types for geometry and colour, with their arithmetic defined in place. Vector2 serves as
 * both point and direction: Matrix carries it between coordinate systems, Rect bounds it, and Lerp
 * blends it. Vector3 converts to and from Vector2 implicitly, so the two can be mixed in calls.
 * Normalized, Inverse and Saturate settle degenerate input with zeros or bounds instead of
 * reporting an error.
 */
#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>
#include <span>

namespace Engine {

struct Vector2 {
    float x = 0, y = 0;

    friend Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
    friend Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
    // Component by component, not a dot product: {2, 3} * {4, 5} is {8, 15}.
    friend Vector2 operator*(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }
    friend Vector2 operator*(Vector2 a, float f) { return {a.x * f, a.y * f}; }
    friend Vector2 operator/(Vector2 a, float f) { return {a.x / f, a.y / f}; }
    Vector2 operator-() const { return {-x, -y}; }
    Vector2& operator+=(Vector2 b) { return *this = *this + b; }
    Vector2& operator-=(Vector2 b) { return *this = *this - b; }
    bool operator==(const Vector2&) const = default;

    float Length() const { return std::hypot(x, y); }
    float SquaredLength() const { return x * x + y * y; }
    // Zero for vectors that are too short to have a direction.
    Vector2 Normalized() const {
        float length = Length();
        return length > 1e-5f ? *this / length : Vector2{};
    }
};

struct Vector3 {
    float x = 0, y = 0, z = 0;

    Vector3() = default;
    Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    Vector3(Vector2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
    // Drops z and needs no cast, so a Vector3 can go straight into Rect::At or Matrix::Apply.
    operator Vector2() const { return {x, y}; }

    friend Vector3 operator+(Vector3 a, Vector3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend Vector3 operator-(Vector3 a, Vector3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend Vector3 operator*(Vector3 a, float f) { return {a.x * f, a.y * f, a.z * f}; }
    friend Vector3 operator/(Vector3 a, float f) { return {a.x / f, a.y / f, a.z / f}; }
    Vector3& operator+=(Vector3 b) { return *this = *this + b; }
    Vector3& operator-=(Vector3 b) { return *this = *this - b; }
    bool operator==(const Vector3&) const = default;

    float Length() const { return std::sqrt(x * x + y * y + z * z); }
};

// Colour channels run from 0 to 1.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;
    bool operator==(const Color&) const = default;
    // Alpha is multiplied like the rest: 0.5 with 0.5 gives 0.25. The default colour, all ones,
    // leaves the other unchanged.
    friend Color operator*(Color a, Color b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }
};

// x and y name the lower left corner; y points up.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;
    bool operator==(const Rect&) const = default;

    static Rect At(Vector2 corner, Vector2 size) { return {corner.x, corner.y, size.x, size.y}; }
    // The smallest that holds all these points.
    static Rect Around(std::span<const Vector2> points) {
        if (points.empty()) return {};
        // Starting from the first point rather than from zero keeps the origin out of the result:
        // (2, 3) and (5, 1) give corner (2, 1) and size (3, 2).
        Vector2 min = points[0], max = points[0];
        for (Vector2 point : points) {
            min = {std::min(min.x, point.x), std::min(min.y, point.y)};
            max = {std::max(max.x, point.x), std::max(max.y, point.y)};
        }
        return At(min, max - min);
    }

    Vector2 Min() const { return {x, y}; }
    Vector2 Max() const { return {x + width, y + height}; }
    Vector2 Size() const { return {width, height}; }
    Vector2 Center() const { return {x + width / 2, y + height / 2}; }
    // The left and bottom edges belong to the rectangle, the right and top ones don't. With x = 0
    // and width = 10, 0 is inside and 10 is not, so a point on the border between two neighbours
    // is in just one of them.
    bool Contains(Vector2 p) const { return p.x >= x && p.y >= y && p.x < x + width && p.y < y + height; }
    bool Overlaps(const Rect& o) const {
        // Strict comparisons: rectangles that merely share an edge don't overlap.
        return x < o.x + o.width && o.x < x + width && y < o.y + o.height && o.y < y + height;
    }
    // Covers the gap between the two as well. An empty Rect still counts through its corner, so a
    // default one stretches the result to the origin.
    Rect Union(const Rect& o) const {
        float left = std::min(x, o.x), bottom = std::min(y, o.y);
        return {left, bottom, std::max(x + width, o.x + o.width) - left, std::max(y + height, o.y + o.height) - bottom};
    }
    Rect Intersection(const Rect& o) const {
        float left = std::max(x, o.x), bottom = std::max(y, o.y);
        // Without the clamp, rectangles that lie apart would get a negative size: for 0 to 4 and 6
        // to 9, left is 6 and the nearer right end 4, so -2 becomes 0.
        return {left, bottom, std::max(0.f, std::min(x + width, o.x + o.width) - left),
                std::max(0.f, std::min(y + height, o.y + o.height) - bottom)};
    }
};

// A placement in the plane: x' = a x + c y + tx, y' = b x + d y + ty.
struct Matrix {
    // The defaults are the identity. (a, b) is where the x axis goes, (c, d) where the y axis
    // goes, and (tx, ty) where the origin goes.
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;
    bool operator==(const Matrix&) const = default;

    Vector2 Apply(Vector2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    // Leaves out the translation, for offsets and axes, which have a length but no place.
    Vector2 ApplyDirection(Vector2 p) const { return {a * p.x + c * p.y, b * p.x + d * p.y}; }
    // First `inner`, then `outer`.
    friend Matrix operator*(const Matrix& outer, const Matrix& inner) {
        // The axes of `inner` are directions, so they pass through `outer` without its
        // translation; its origin is a point and takes it. If `outer` moves by (10, 0) and `inner`
        // doubles and has tx = 1, the product has a = 2 and tx = 11.
        Vector2 x = outer.ApplyDirection({inner.a, inner.b}), y = outer.ApplyDirection({inner.c, inner.d});
        Vector2 t = outer.Apply({inner.tx, inner.ty});
        return {x.x, x.y, y.x, y.y, t.x, t.y};
    }
    float Determinant() const { return a * d - b * c; }
    // Scaled to nothing: there is no way back from it.
    bool IsFlat() const { return std::abs(Determinant()) < 1e-12f; }
    // Of a flat one: maps everything to the origin.
    Matrix Inverse() const {
        if (IsFlat()) return {0, 0, 0, 0, 0, 0};
        float det = Determinant();
        Matrix m{d / det, -b / det, -c / det, a / det, 0, 0};
        // The old translation has to be undone in the inverse's own scale, hence it goes through
        // the new axes and is negated. With a = d = 2 and tx = 6, the inverse has a = 0.5 and tx =
        // -3: 2 maps to 10, and 10 back to 5 - 3 = 2.
        Vector2 t = m.ApplyDirection({tx, ty});
        m.tx = -t.x, m.ty = -t.y;
        return m;
    }
};

// t isn't clamped, so values outside 0 to 1 extrapolate: Lerp(10, 20, 1.5) is 25.
inline float Lerp(float a, float b, float t) { return a + (b - a) * t; }
inline Vector2 Lerp(Vector2 a, Vector2 b, float t) { return a + (b - a) * t; }
inline Vector3 Lerp(Vector3 a, Vector3 b, float t) { return a + (b - a) * t; }
inline Color Lerp(Color a, Color b, float t) {
    return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)};
}

constexpr float degreesToRadians = 3.14159265358979f / 180;

// Truncates toward zero; what leaves the range becomes the nearest bound, not-a-number 0.
template <class Integer>
Integer Saturate(double value) {
    // Not-a-number fails both comparisons below and would reach the cast, which is undefined for
    // it.
    if (std::isnan(value)) return 0;
    constexpr auto low = std::numeric_limits<Integer>::min(), high = std::numeric_limits<Integer>::max();
    if (value <= static_cast<double>(low)) return low;
    // The bounds are tested before the cast because casting a double outside the range is
    // undefined. The equality matters for 64 bits, where the highest value rounds up to one that
    // no longer fits. For uint8_t, 300.7 gives 255, -3 gives 0 and 12.9 gives 12.
    if (value >= static_cast<double>(high)) return high;
    return static_cast<Integer>(value);
}

}
