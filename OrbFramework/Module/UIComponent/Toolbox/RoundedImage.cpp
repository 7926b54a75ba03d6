/*
 * Draws the sprite as a fan of triangles with rounded corners, or leaves the drawing to Image when
 * there is no sprite.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/RoundedImage.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(RoundedImage)

// A fan around the middle, whose rim takes the four corners in turn, counterclockwise from the upper right one.
void RoundedImage::Draw(Painter& painter) {
    const Sprite* shown = sprite.Get();
    if (!shown) return Image::Draw(painter);
    Rect rect = ShownRect();
    // A radius above half the shorter side would make opposite corners overlap: 20 in a 100 by 30
    // rectangle becomes 15, which leaves straight edges of 70 and 0.
    float radius = std::clamp(Radius, 0.f, std::min(rect.width, rect.height) / 2);
    Vector2 straight = rect.Size() - Vector2{2 * radius, 2 * radius};
    int steps = std::clamp(TriangleNum, 1, 20);

    std::vector<Vertex> vertices;
    auto add = [&](Vector2 place) {
        vertices.push_back({place, color, {(place.x - rect.x) / rect.width, (place.y - rect.y) / rect.height}});
    };
    add(rect.Center());
    for (int corner = 0; corner < 4; corner++) {
        Vector2 side{corner == 0 || corner == 3 ? .5f : -.5f, corner < 2 ? .5f : -.5f};
        for (int i = 0; i <= steps; i++) {
            float angle = (static_cast<float>(corner) + static_cast<float>(i) / static_cast<float>(steps)) * 90 *
                          degreesToRadians;
            add(rect.Center() + side * straight + Vector2{std::cos(angle), std::sin(angle)} * radius);
        }
    }
    std::vector<int> indices;
    int rim = static_cast<int>(vertices.size()) - 1;
    // With 6 steps the rim has 4 * 7 = 28 points and gives 28 triangles; the modulo joins the last
    // point to the first.
    for (int i = 0; i < rim; i++) indices.insert(indices.end(), {0, 1 + i, 1 + (i + 1) % rim});
    painter.DrawTriangles(vertices, indices, shown);
}

}
