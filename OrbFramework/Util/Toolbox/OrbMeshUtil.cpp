/*
 * Builds flat grids in the x-y plane. CreatePlane does the work, and GetMeshFromSprite asks it for
 * a single cell as large as the sprite. Colours are left empty for the caller to fill.
 */
#include "OrbFramework/Util/Toolbox/OrbMeshUtil.h"

#include "Engine/Drawing/Sprite.h"

#include <stdexcept>

namespace OrbFramework {

Mesh OrbMeshUtil::CreatePlane(int vertexRowCount, int vertexColumnCount, float rowSize, float columnSize,
                              Engine::Vector2 pivot) {
    // With one row or column the texture coordinates below would divide by zero.
    if (vertexRowCount < 2 || vertexColumnCount < 2) throw std::invalid_argument("a plane needs 2 x 2 vertices");
    auto lastRow = static_cast<float>(vertexRowCount - 1), lastColumn = static_cast<float>(vertexColumnCount - 1);
    Mesh mesh;
    for (int i = 0; i < vertexRowCount; i++)
        for (int j = 0; j < vertexColumnCount; j++) {
            auto row = static_cast<float>(i), column = static_cast<float>(j);
            // The sizes are those of one cell. Three columns of size 2 with pivot 0.5 lie at x =
            // -2, 0 and 2.
            mesh.vertices.emplace_back(columnSize * (column - lastColumn * pivot.x),
                                       rowSize * (row - lastRow * pivot.y));
            mesh.normals.emplace_back(0.f, 0.f, 1.f);
            mesh.uv.push_back({column / lastColumn, row / lastRow});
        }
    for (int j = 0; j + 1 < vertexColumnCount; j++)
        for (int i = 0; i + 1 < vertexRowCount; i++) {
            // b is the cell's lower left corner and c the one above it. With three columns the
            // first cell gives 0, 3, 4 and 0, 4, 1.
            int b = i * vertexColumnCount + j, c = b + vertexColumnCount;
            mesh.triangles.insert(mesh.triangles.end(), {b, c, c + 1, b, c + 1, b + 1});
        }
    return mesh;
}

Mesh OrbMeshUtil::GetMeshFromSprite(const Engine::Sprite& sprite) {
    Engine::Vector2 size = sprite.Size() / sprite.PixelsPerUnit();
    return CreatePlane(2, 2, size.y, size.x, sprite.Pivot());
}

}
