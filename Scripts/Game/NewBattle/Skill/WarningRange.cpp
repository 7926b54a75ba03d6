/*
 * Draws a warning shape that grows from its start to the full outline. OnStart takes the outline
 * from the collider and cuts it into triangles; Grow then restarts the clock, and each step moves
 * the points further out until the shape is whole and the component switches itself off. A
 * separate debugging helper draws paths as thin strips.
 */
#include "Scripts/Game/NewBattle/Skill/WarningRange.h"

#include "Engine/Contacts/PolygonCollider.h"
#include "Engine/Drawing/MeshFilter.h"
#include "Engine/Input/Input.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Layers.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"

#include <numeric>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(WarningRange)

void WarningRange::Grow(float seconds) {
    duration = seconds;
    timer = 0;
    // Clears the last shape, which would otherwise stay until the next step.
    meshFilter->SetMesh({}, {});
    SetEnabled(true);
}

void WarningRange::OnStart() {
    vertecies = polygonCollider->Points();
    int last = Saturate<int>(static_cast<double>(vertecies.size())) - 1;
    // A fan around the last point: four points give (3, 0, 1) and (3, 1, 2). It fits convex
    // outlines.
    for (int i = 0; i < last - 1; i++) triangles.insert(triangles.end(), {last, i, i + 1});
    if (startType != WarningStartType::Rect) return;
    Vector2 middle = std::accumulate(vertecies.begin(), vertecies.end(), Vector2{}) / static_cast<float>(last + 1);
    // From the middle of the side to the centre is half the way, hence the doubling: side (0,
    // 0)-(2, 0) and centre (1, 3) give (0, 6).
    dir = (middle - Vector2(startPoints.at(0) + startPoints.at(1)) / 2) * 2;
}

void WarningRange::OnStep() {
    if (Input::WentDown(Key::Escape)) timer = 0;
    // No duration means whole at once. The cap makes the share exactly 1 at the end, which the
    // test below relies on.
    float share = duration > 0 ? std::min(timer / duration, 1.f) : 1;
    Show(share);
    timer += Time::Delta();
    if (share == 1) SetEnabled(false);
}

Vector2 WarningRange::OriginOf(Vector2 point) const {
    if (startType == WarningStartType::Sector) return startPoints.at(0);
    auto isAt = [point](Vector2 place) { return (point - place).SquaredLength() < 1e-10f; };
    // A rectangle's near corners stay put and each far corner starts at the near one opposite:
    // with dir (0, 6), (2, 6) starts at (2, 0).
    for (Vector2 start : startPoints)
        if (isAt(start) || isAt(start + dir)) return start;
    return {};
}

void WarningRange::Show(float share) const {
    std::vector<Vector2> shown;
    // Keeps the number and order of the points, so the triangles stay valid.
    for (Vector2 point : vertecies) shown.push_back(Lerp(OriginOf(point), point, share));
    meshFilter->SetMesh(std::move(shown), triangles);
}

void WarningRange::RecordAndDrawPath(const std::vector<Vector2>& points) {
    constexpr float halfWidth = .02f;
    for (const auto& line : std::exchange(obstacleVertexDebugDict, {})) Scene::Destroy(line.Get());
    SceneObject* path = obstacleVertexDebugDict.emplace_back(Scene::Create("Path")).Get();
    path->SetLayer(layers.Find("PathFindingDebug"));
    std::vector<Vector2> corners;
    std::vector<int> strips;
    for (size_t i = 1; i < points.size(); i++) {
        Vector2 along = (points[i] - points[i - 1]).Normalized(), aside = Vector2{-along.y, along.x} * halfWidth;
        // Read before the insertion, since each segment adds four corners: the second one's
        // indices start at 4.
        int first = Saturate<int>(static_cast<double>(corners.size()));
        corners.insert(corners.end(),
                       {points[i - 1] + aside, points[i - 1] - aside, points[i] + aside, points[i] - aside});
        strips.insert(strips.end(), {first, first + 1, first + 2, first + 1, first + 2, first + 3});
    }
    auto* mesh = path->Add<MeshFilter>();
    mesh->SetSorting("EntityEffect", 0);
    mesh->SetMesh(std::move(corners), std::move(strips));
}

}
