#include "Engine/Widgets/Grid.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Grid)

int Grid::ColumnCount() const {
    if (columns > 0) return columns;
    float room = GetTransform().Size().x - padding.Sum(0) + spacing.x + .01f;
    return std::max(1, Saturate<int>(room / std::max(1.f, cell.x + spacing.x)));
}

LayoutSize Grid::Measure(int axis) const {
    int count = static_cast<int>(Children().size()), across = ColumnCount();
    int cells = axis == 0 ? std::min(count, across) : (count + across - 1) / across;
    float size = axis == 0 ? cell.x : cell.y, gap = axis == 0 ? spacing.x : spacing.y;
    float length = padding.Sum(axis) + static_cast<float>(cells) * (size + gap) - (cells > 0 ? gap : 0);
    return {length, length};
}

void Grid::Apply(int axis) {
    int across = ColumnCount(), i = 0;
    Vector2 own = GetTransform().Size();
    float left = (axis == 0 ? own.x : own.y) - Measure(axis).preferred;
    for (SceneObject* child : Children()) {
        auto column = static_cast<float>(i % across), row = static_cast<float>(i / across);
        i++;
        if (axis == 0)
            Place(*child, 0, padding.left + left * AlignmentShare(0) + column * (cell.x + spacing.x), cell.x);
        else
            Place(*child, 1, own.y - padding.top - left * (1 - AlignmentShare(1)) - row * (cell.y + spacing.y) - cell.y,
                  cell.y);
    }
}

}
