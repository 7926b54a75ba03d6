#pragma once

#include "Engine/Drawing/Visual.h"

#include <vector>

namespace Engine {

// A flat shape of one colour, made of triangles in the object's own space.
class MeshFilter : public Visual {
public:
    // Three indices a triangle.
    void SetMesh(std::vector<Vector2> shownVertices, std::vector<int> shownTriangles);
    const std::vector<Vector2>& Vertices() const { return vertices; }
    void Draw(Painter& painter) override;

private:
    BOOST_DESCRIBE_CLASS(MeshFilter, (Visual), (), (), ())
    std::vector<Vector2> vertices;
    std::vector<int> triangles;
};

}
