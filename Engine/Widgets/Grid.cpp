/*
 * Turns a child's index into a column and a row of equal cells. Measure and Apply both take the
 * column count from ColumnCount, so the room asked for and the places given agree. With no fixed
 * count it depends on the object's width, which the layout pass settles before it asks for
 * heights.
 */
#include "Engine/Widgets/Grid.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Grid)

int Grid::ColumnCount() const {
    if (columns > 0) return columns;
    // The last column has no gap after it, so one spacing is added to the room: 320 wide with
    // cells of 100 and gaps of 10 gives 330 / 110 = 3 columns. The .01 keeps rounding from losing
    // a column that just fits.
    float room = GetTransform().Size().x - padding.Sum(0) + spacing.x + .01f;
    return std::max(1, Saturate<int>(room / std::max(1.f, cell.x + spacing.x)));
}

LayoutSize Grid::Measure(int axis) const {
    int count = static_cast<int>(Children().size()), across = ColumnCount();
    int cells = axis == 0 ? std::min(count, across) : (count + across - 1) / across;
    float gap = Along(spacing, axis);
    float length = padding.Sum(axis) + static_cast<float>(cells) * (Along(cell, axis) + gap) - (cells > 0 ? gap : 0);
    return {length, length};
}

void Grid::Apply(int axis) {
    const auto children = Children();
    const int count = static_cast<int>(children.size()), across = ColumnCount();
    const Vector2 own = GetTransform().Size(), step = cell + spacing;
    const float room = Along(own, axis) - Measure(axis).preferred;
    for (int i = 0; i < count; i++) {
        const int column = i % across, row = i / across;
        // Five children in three columns leave the second row one short, so centring shifts that
        // row by half a step more.
        const int missing = std::min(count, across) - std::min(count - row * across, across);  // in this row
        const float left = (room + static_cast<float>(missing) * step.x) * AlignmentShare(0);
        const float above = room * (1 - AlignmentShare(1));
        SceneObject& child = *children[static_cast<size_t>(i)];
        if (axis == 0)
            Place(child, 0, padding.left + left + static_cast<float>(column) * step.x, cell.x);
        else
            Place(child, 1, own.y - padding.top - above - static_cast<float>(row) * step.y - cell.y, cell.y);
    }
}

}
