/*
 * Tests whether two rimmed shapes touch. The rims are left out of the geometry: shapes touch when
 * one holds a point of the other or their lines come as near as both rims together. LineAt closes
 * the ring and turns a single point into a line without length, so circles, capsules and polygons
 * share one path.
 */
#include "Engine/Contacts/Outline.h"

namespace Engine {

namespace {

struct Line {
    Vector2 start, end;
};

float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }

float SquaredDistance(Vector2 point, const Line& line) {
    Vector2 way = line.end - line.start, offset = point - line.start;
    float length = way.SquaredLength();
    // The share of the nearest point, held between the ends; a line without length uses its start.
    // Point (3, 4) and a line from (0, 0) to (2, 0) give 1.5, held to 1.
    float share = length > 0 ? std::clamp((offset.x * way.x + offset.y * way.y) / length, 0.f, 1.f) : 0;
    return (offset - way * share).SquaredLength();
}

// Strict signs leave out lines that only meet at an end or lie along each other; SquaredDistance
// finds those through their ends.
bool Cross(const Line& a, const Line& b) {
    Vector2 wayA = a.end - a.start, wayB = b.end - b.start;
    return Cross(wayA, b.start - a.start) * Cross(wayA, b.end - a.start) < 0 &&
           Cross(wayB, a.start - b.start) * Cross(wayB, a.end - b.start) < 0;
}

float SquaredDistance(const Line& a, const Line& b) {
    if (Cross(a, b)) return 0;
    return std::min({SquaredDistance(a.start, b), SquaredDistance(a.end, b), SquaredDistance(b.start, a),
                     SquaredDistance(b.end, a)});
}

Line LineAt(const std::vector<Vector2>& points, size_t index) {
    return {points[index], points[(index + 1) % points.size()]};
}

}

bool Outline::Contains(Vector2 point) const {
    bool isInside = false;
    for (size_t i = 0; i < points.size(); i++) {
        auto [a, b] = LineAt(points, i);
        // Counts the edges to the right of the point; an odd count is inside. Level edges fail the
        // first test, so the division is never by zero.
        if ((a.y > point.y) != (b.y > point.y) && point.x < a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y))
            isInside = !isInside;
    }
    return isInside;
}

bool Outline::Touches(const Outline& other) const {
    if (points.empty() || other.points.empty()) return false;
    float reach = (rim + other.rim) * (rim + other.rim);
    if (points.size() == 1 && other.points.size() == 1) return (points[0] - other.points[0]).SquaredLength() <= reach;
    // One point of each is enough: a shape only partly inside the other has crossing lines, which
    // the loop finds.
    if (Contains(other.points[0]) || other.Contains(points[0])) return true;
    for (size_t i = 0; i < points.size(); i++)
        for (size_t j = 0; j < other.points.size(); j++)
            if (SquaredDistance(LineAt(points, i), LineAt(other.points, j)) <= reach) return true;
    return false;
}

Rect Outline::Bounds() const {
    Rect inner = Rect::Around(points);
    return {inner.x - rim, inner.y - rim, inner.width + 2 * rim, inner.height + 2 * rim};
}

}
