/*
 * Cuts an outline into triangles and picks random points from them. The triangles are kept until
 * MarkDirty is called, and the next GetRandomPoint then cuts anew.
 */
#include "OrbFramework/Util/Toolbox/PolygonArea.h"

#include "OrbFramework/Util/RandomUtil.h"

#include <cmath>
#include <stdexcept>

namespace OrbFramework {

PolygonArea::PolygonArea(Triangulation::Outline points) : vertices(std::move(points)) {
    if (vertices.size() < MIN_POINT_COUNT) throw std::invalid_argument("Area need at least 3 points");
    GenerateTriangle();
}

void PolygonArea::GenerateTriangle() {
    triangles = Triangulation::Triangulate(vertices);
    isDirty = false;
}

Engine::Vector2 PolygonArea::GetRandomPoint() {
    if (isDirty) GenerateTriangle();
    // An outline that gave no triangles still answers, with its first point.
    if (triangles.empty()) return vertices.empty() ? Engine::Vector2() : vertices.front();
    return RandomWithinTriangle(RandomUtil::OneOf(triangles));
}

Engine::Vector2 PolygonArea::RandomWithinTriangle(const Triangulation::Triangle& triangle) {
    // The three weights add up to 1. Without the square root, points would crowd around the first
    // corner.
    float s = std::sqrt(Engine::Random::Range(0.f, 1.f)), r = Engine::Random::Range(0.f, 1.f);
    return triangle[0] * (1 - s) + triangle[1] * (s * (1 - r)) + triangle[2] * (s * r);
}

}
