#pragma once

#include "OrbFramework/Util/Toolbox/Triangulation.h"

#include <boost/describe/class.hpp>

namespace OrbFramework {

// An area that gives random points inside itself.
class PolygonArea {
public:
    static constexpr size_t MIN_POINT_COUNT = 3;

    PolygonArea() = default;
    // Throws for fewer than three points.
    explicit PolygonArea(Triangulation::Outline points);

    void GenerateTriangle();
    void MarkDirty() { isDirty = true; }  // after a change of the outline
    // Every triangle is as likely as the others, whatever its size.
    Engine::Vector2 GetRandomPoint();
    static Engine::Vector2 RandomWithinTriangle(const Triangulation::Triangle& triangle);

    Triangulation::Outline vertices;

private:
    std::vector<Triangulation::Triangle> triangles;
    bool isDirty = true;
    BOOST_DESCRIBE_CLASS(PolygonArea, (), (vertices), (), ())
};

}
