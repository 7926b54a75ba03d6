#include "OrbFramework/Util/Toolbox/Triangulation.h"

#include <algorithm>
#include <limits>

namespace OrbFramework {

using Engine::Vector2;
using Engine::Vector3;
using Outline = Triangulation::Outline;

namespace {

// Above 0 when c lies left of the way from a to b.
float Turn(Vector2 a, Vector2 b, Vector2 c) { return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x); }

float SignedArea(const Outline& outline) {
    float area = 0;
    for (size_t i = 0; i < outline.size(); i++) area += Turn({}, outline[i], outline[(i + 1) % outline.size()]);
    return area;
}

Outline TurnedLeft(Outline outline, bool isLeft) {
    if ((SignedArea(outline) > 0) != isLeft) std::reverse(outline.begin(), outline.end());
    return outline;
}

// Whether no point of the outline, other than the corners themselves, lies in the triangle.
bool IsFree(const Outline& outline, Vector2 a, Vector2 b, Vector2 c) {
    return std::none_of(outline.begin(), outline.end(), [&](Vector2 p) {
        return p != a && p != b && p != c && Turn(a, b, p) >= 0 && Turn(b, c, p) >= 0 && Turn(c, a, p) >= 0;
    });
}

bool Crosses(Vector2 a, Vector2 b, Vector2 c, Vector2 d) {
    return Turn(a, b, c) * Turn(a, b, d) < 0 && Turn(c, d, a) * Turn(c, d, b) < 0;
}

bool CrossesOutline(Vector2 a, Vector2 b, const Outline& outline) {
    for (size_t i = 0; i < outline.size(); i++)
        if (Crosses(a, b, outline[i], outline[(i + 1) % outline.size()])) return true;
    return false;
}

// Whether the way to the point begins inside. After a cut the same corner stands in the outline twice.
bool OpensTo(const Outline& outline, size_t corner, Vector2 point) {
    Vector2 a = outline[(corner + outline.size() - 1) % outline.size()], b = outline[corner],
            c = outline[(corner + 1) % outline.size()];
    bool isLeftOfFirst = Turn(a, b, point) > 0, isLeftOfSecond = Turn(b, c, point) > 0;
    return Turn(a, b, c) > 0 ? isLeftOfFirst && isLeftOfSecond : isLeftOfFirst || isLeftOfSecond;
}

// Joins the nearest hole to the outline by a cut, there and back, along the shortest free way.
void CutOpen(Outline& outline, std::vector<Outline>& holes) {
    size_t from = 0, to = 0;
    auto nearest = holes.begin();
    float shortest = std::numeric_limits<float>::max();
    for (auto hole = holes.begin(); hole != holes.end(); ++hole)
        for (size_t i = 0; i < outline.size(); i++)
            for (size_t k = 0; k < hole->size(); k++) {
                Vector2 a = outline[i], b = (*hole)[k];
                float distance = (b - a).SquaredLength();
                auto isInWay = [&](const Outline& other) { return CrossesOutline(a, b, other); };
                if (distance >= shortest || !OpensTo(outline, i, b) || isInWay(outline) ||
                    std::any_of(holes.begin(), holes.end(), isInWay))
                    continue;
                shortest = distance, nearest = hole, from = i, to = k;
            }
    Outline detour(nearest->begin() + static_cast<ptrdiff_t>(to), nearest->end());
    detour.insert(detour.end(), nearest->begin(), nearest->begin() + static_cast<ptrdiff_t>(to) + 1);
    detour.push_back(outline[from]);
    outline.insert(outline.begin() + static_cast<ptrdiff_t>(from) + 1, detour.begin(), detour.end());
    holes.erase(nearest);
}

// Whether the way turns back at b, as it does at a cut's end when both its sides are covered.
bool IsTip(Vector2 a, Vector2 b, Vector2 c) {
    return Turn(a, b, c) == 0 && (a.x - b.x) * (c.x - b.x) + (a.y - b.y) * (c.y - b.y) >= 0;
}

// Cuts off corner after corner that has nothing inside.
std::vector<Triangulation::Triangle> ClipEars(Outline outline) {
    std::vector<Triangulation::Triangle> triangles;
    size_t tried = 0;
    for (size_t i = 0; outline.size() >= 3 && tried < outline.size(); tried++) {
        size_t count = outline.size();
        i %= count;
        Vector2 a = outline[(i + count - 1) % count], b = outline[i], c = outline[(i + 1) % count];
        bool isEar = Turn(a, b, c) > 0 && IsFree(outline, a, b, c);
        if (!isEar && !IsTip(a, b, c)) {
            i++;
            continue;
        }
        if (isEar) triangles.push_back({a, b, c});
        outline.erase(outline.begin() + static_cast<ptrdiff_t>(i));
        tried = 0;
    }
    return triangles;
}

}

std::vector<Triangulation::Triangle> Triangulation::Triangulate(const Outline& points) {
    return ClipEars(TurnedLeft(points, true));
}

bool Triangulation::Triangulate(const Outline& points, const std::vector<Outline>& holes, std::vector<int>& indices,
                                std::vector<Vector3>& vertices) {
    Outline outline = TurnedLeft(points, true);
    std::vector<Outline> remaining;
    for (const Outline& hole : holes) remaining.push_back(TurnedLeft(hole, false));
    while (!remaining.empty()) CutOpen(outline, remaining);
    for (const Triangle& triangle : ClipEars(outline))
        for (size_t corner : {2, 1, 0}) {
            Vector3 vertex{triangle[corner].x, 0, triangle[corner].y};
            auto known = std::find(vertices.begin(), vertices.end(), vertex);
            indices.push_back(static_cast<int>(known - vertices.begin()));
            if (known == vertices.end()) vertices.push_back(vertex);
        }
    return true;
}

}
