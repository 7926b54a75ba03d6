/*
 * Turns a sprite into a coloured grid and draws it. CreateColorMesh has to run first, and again
 * after a change of the picture or the grid settings; Draw only reads the stored mesh.
 */
#include "OrbFramework/Util/Toolbox/ImageToColorMesh.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(ImageToColorMesh)

void ImageToColorMesh::CreateColorMesh() {
    if (!sourceImage) return;
    Engine::Vector2 size = sourceImage->Size();
    Engine::Picture picture = sourceImage->Draw(static_cast<int>(size.x), static_cast<int>(size.y));
    mesh = OrbMeshUtil::CreatePlane(vertexRowCount, vertexColumnCount, vertexYHdelta, vertexXDetla, {.5f, .5f});
    // Whole steps keep the samples inside the picture: 120 pixels over 50 rows give step 2, and
    // the last row reads pixel row 98.
    int rowStep = picture.Height() / vertexRowCount, columnStep = picture.Width() / vertexColumnCount;
    for (int i = 0; i < vertexRowCount && !picture.IsEmpty(); i++)
        for (int j = 0; j < vertexColumnCount; j++) {
            auto channel = [](uint8_t value) { return static_cast<float>(value) / 255; };
            Engine::Pixel pixel = picture.At(j * columnStep, i * rowStep);
            mesh.colors.push_back({channel(pixel.r), channel(pixel.g), channel(pixel.b), channel(pixel.a)});
        }
    Engine::Redraw::Request();
}

void ImageToColorMesh::Draw(Engine::Painter& painter) {
    std::vector<Engine::Vertex> vertices;
    // Colours were added in the order of the vertices, so one index fits both. An empty picture
    // left no colours, and nothing is drawn.
    for (size_t i = 0; i < mesh.colors.size(); i++)
        vertices.push_back({mesh.vertices[i], mesh.colors[i] * color, mesh.uv[i]});
    if (!vertices.empty()) painter.DrawTriangles(vertices, mesh.triangles);
}

}
