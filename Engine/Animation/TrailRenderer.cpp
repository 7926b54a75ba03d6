/*
 * Records where its object has been and draws a ribbon through these places, narrower and fainter
 * with age.
 */
#include "Engine/Animation/TrailRenderer.h"

#include "Engine/Animation/PixelSpace.h"
#include "Engine/Drawing/Painter.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(TrailRenderer)

void TrailRenderer::Clear() {
    if (!way.empty()) Redraw::Request();
    way.clear();
}

// An object at rest keeps one place, which is no ribbon.
void TrailRenderer::OnAnimate() {
    // Asked before old places are dropped, so that the frame in which the ribbon vanishes is drawn
    // too.
    if (way.size() > 1) Redraw::Request();
    for (Place& place : way) place.age += Time::Delta();
    std::erase_if(way, [this](const Place& place) { return place.age >= seconds; });
    Vector2 here = GetTransform().Position();
    if (!way.empty() && way.back().position == here)
        way.back().age = 0;
    else
        way.push_back({here, 0});
}

// Two points at each place of the way, to both sides of it; each pair and the next one span two triangles.
void TrailRenderer::Draw(Painter& painter) {
    if (way.size() < 2) return;
    std::vector<Vertex> vertices;
    std::vector<int> indices;
    float halfWidth = width / 2 * UnitsPerPixel(Owner());
    for (size_t i = 0; i < way.size(); i++) {
        Vector2 here = GetTransform().ToLocal(way[i].position);
        // The direction from the place before to the one after; the first and last use themselves
        // for the missing neighbour.
        Vector2 along = GetTransform().ToLocal(way[std::min(i + 1, way.size() - 1)].position) -
                        GetTransform().ToLocal(way[i > 0 ? i - 1 : 0].position);
        // At an age of 0.1 of 0.3 seconds, two thirds of width and alpha are left. With seconds at
        // 0, OnAnimate keeps a single place, and Draw returns before this division.
        float left = 1 - way[i].age / seconds;
        Vector2 aside = Vector2{-along.y, along.x}.Normalized() * (halfWidth * left);
        Color faded = color * Color{1, 1, 1, left};
        int first = static_cast<int>(vertices.size());
        vertices.push_back({here + aside, faded, {}});
        vertices.push_back({here - aside, faded, {}});
        if (i > 0) indices.insert(indices.end(), {first - 2, first - 1, first, first - 1, first, first + 1});
    }
    painter.DrawTriangles(vertices, indices);
}

}
