/*
 * Hands its stored corners and index triples to the painter as triangles of one colour; without a
 * sprite, the uv left empty here plays no part.
 */
#include "Engine/Drawing/MeshFilter.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(MeshFilter)

void MeshFilter::SetMesh(std::vector<Vector2> shownVertices, std::vector<int> shownTriangles) {
    Change(vertices, shownVertices);
    Change(triangles, shownTriangles);
}

void MeshFilter::Draw(Painter& painter) {
    std::vector<Vertex> points;
    points.reserve(vertices.size());
    for (Vector2 vertex : vertices) points.push_back({vertex, color, {}});
    painter.DrawTriangles(points, triangles);
}

}
