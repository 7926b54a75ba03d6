/*
 * Rim gives the points of a circle around the pivot, and both drawing and hit testing are built on
 * it. Draw joins the rims to triangles, and IsHit counts how often a ray crosses the same rims, so
 * the two agree on a full disc or ring.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/CircleImage.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(CircleImage)

float CircleImage::OuterRadius() const { return GetTransform().Size().x * GetTransform().Pivot().x; }
float CircleImage::InnerRadius() const {
    // The clamp keeps the ring from being thicker than half the width: at width 100 and pivot 0.5,
    // thickness 5 gives 45, and 60 gives 0.
    return OuterRadius() - std::clamp(thickness, 0.f, GetTransform().Size().x / 2);
}

std::vector<Vector2> CircleImage::Rim(float radius) const {
    // The fraction is cut off. Half of 30 segments gives 15 points, 12 degrees apart.
    std::vector<Vector2> points(static_cast<size_t>(fillPercent * static_cast<float>(segements)));
    for (size_t i = 0; i < points.size(); i++) {
        float angle = 360 * degreesToRadians * static_cast<float>(i) / static_cast<float>(segements);
        points[i] = {radius * std::cos(angle), radius * std::sin(angle)};
    }
    return points;
}

// A strip between two rims, or a fan around the middle.
void CircleImage::Draw(Painter& painter) {
    // For a disc the inner rim is a single point, the middle, so the outer points start at index
    // 1.
    std::vector<Vector2> inner = fill ? std::vector<Vector2>(1) : Rim(InnerRadius()), outer = Rim(OuterRadius());
    Vector2 size = GetTransform().Size();
    std::vector<Vertex> vertices;
    for (const auto* rim : {&inner, &outer})
        for (Vector2 place : *rim) vertices.push_back({place, color, {.5f + place.x / size.x, .5f + place.y / size.y}});

    std::vector<int> indices;
    int first = static_cast<int>(inner.size()), count = static_cast<int>(outer.size());
    // Only a full circle joins its last point to the first; a part stays open there.
    for (int i = 0; i < (fillPercent == 1 ? count : count - 1); i++) {
        int next = (i + 1) % count;
        indices.insert(indices.end(), {fill ? 0 : i, first + i, first + next});
        // The second half of each piece of the strip. In a full ring of 30, piece 29 is (29, 59,
        // 30) and (29, 30, 0).
        if (!fill) indices.insert(indices.end(), {i, first + next, next});
    }
    painter.DrawTriangles(vertices, indices, sprite.Get());
}

// How often a line from the point to the right crosses the closed rim.
static int Crossings(const std::vector<Vector2>& rim, Vector2 point) {
    int count = 0;
    for (size_t i = 0; i < rim.size(); i++) {
        Vector2 a = rim[i], b = rim[(i + 1) % rim.size()];
        // Also skips level edges, which would divide by zero below. A corner shared by two edges
        // isn't counted twice.
        if ((point.y >= a.y) == (point.y >= b.y)) continue;
        count += point.x < a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y);
    }
    return count;
}

bool CircleImage::IsHit(Vector2 point) const {
    if (!sprite) return true;
    // In the hole of a ring the ray crosses both rims, an even number, so the touch misses.
    int crossings = Crossings(Rim(OuterRadius()), point) + (fill ? 0 : Crossings(Rim(InnerRadius()), point));
    return crossings % 2 == 1;
}

}
