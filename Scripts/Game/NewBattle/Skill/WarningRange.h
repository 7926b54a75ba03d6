#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class MeshFilter;
class PolygonCollider;
class SceneObject;
}

namespace Game {

// A shape on the ground that shows where a skill will strike: it grows to its outline while the skill winds up. A
// sector opens from its tip, a rectangle slides out of one side. The outline is the collider's, which feels nothing.
class WarningRange : public Engine::Component {
public:
    enum class WarningStartType { Sector, Rect };
    BOOST_DESCRIBE_NESTED_ENUM(WarningStartType, Sector, Rect)

    // Starts as nothing; whole after so many seconds.
    void Grow(float seconds);
    void OnStart() override;
    void OnStep() override;

    // For debugging: a line through these places in the world, in place of the last one.
    void RecordAndDrawPath(const std::vector<Engine::Vector2>& points);

private:
    // Where a point of the outline comes from.
    Engine::Vector2 OriginOf(Engine::Vector2 point) const;
    void Show(float share) const;

    std::vector<Engine::Vector3> startPoints;  // the tip, or the ends of the side; part of the outline
    WarningStartType startType = WarningStartType::Sector;
    Engine::Ref<Engine::MeshFilter> meshFilter;
    Engine::Ref<Engine::PolygonCollider> polygonCollider;
    BOOST_DESCRIBE_CLASS(WarningRange, (Engine::Component), (), (),
                         (startPoints, startType, meshFilter, polygonCollider))

    std::vector<Engine::Vector2> vertecies;  // the outline
    std::vector<int> triangles;
    Engine::Vector2 dir;  // of a rectangle: from the side where it starts to the far one
    float timer = 0, duration = 0;
    std::vector<Engine::Ref<Engine::SceneObject>> obstacleVertexDebugDict;  // the lines
};

}
