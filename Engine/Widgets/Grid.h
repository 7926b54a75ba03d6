#pragma once

#include "Engine/Widgets/LayoutGroup.h"

namespace Engine {

// Places its children in cells of one size, row by row from above. A last row that isn't full is aligned like the rest.
class Grid : public LayoutGroup {
public:
    Grid() : LayoutGroup(TextAlignment::TopLeft) {}
    LayoutSize Measure(int axis) const override;
    void Apply(int axis) override;

private:
    int ColumnCount() const;

    Vector2 cell{100, 100};
    Vector2 spacing;
    int columns = 0;  // 0: as many as there is room for
    BOOST_DESCRIBE_CLASS(Grid, (LayoutGroup), (), (), (cell, spacing, columns))
};

}
