#pragma once

#include "Engine/Core/Math.h"

#include <vector>

namespace Engine {
class Sprite;
}

namespace OrbFramework {

struct Mesh {
    std::vector<Engine::Vector3> vertices, normals;
    std::vector<Engine::Vector2> uv;
    std::vector<Engine::Color> colors;
    std::vector<int> triangles;  // three indices each
};

class OrbMeshUtil {
public:
    // A grid of at least 2 x 2 vertices, row by row from below; the pivot (0 to 1) lies at the origin.
    static Mesh CreatePlane(int vertexRowCount, int vertexColumnCount, float rowSize, float columnSize,
                            Engine::Vector2 pivot);
    static Mesh GetMeshFromSprite(const Engine::Sprite& sprite);
};

}
