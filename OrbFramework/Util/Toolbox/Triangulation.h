#pragma once

#include "Engine/Core/Math.h"

#include <array>
#include <vector>

namespace OrbFramework {

// Cuts polygons into triangles that cover them. Outlines may run either way round, but must not cross themselves.
class Triangulation {
public:
    using Outline = std::vector<Engine::Vector2>;
    using Triangle = std::array<Engine::Vector2, 3>;

    static std::vector<Triangle> Triangulate(const Outline& points);
    // Without the holes, as a mesh on the ground: x and z, each point once.
    static bool Triangulate(const Outline& points, const std::vector<Outline>& holes, std::vector<int>& indices,
                            std::vector<Engine::Vector3>& vertices);
};

}
