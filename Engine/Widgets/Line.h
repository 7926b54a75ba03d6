#pragma once

#include "Engine/Widgets/LayoutGroup.h"

namespace Engine {

// Base of Row and Column: the children one after another.
class Line : public LayoutGroup {
public:
    LayoutSize Measure(int axis) const override;
    void Apply(int axis) override;

protected:
    Line(int mainAxis, TextAlignment alignment) : LayoutGroup(alignment), mainAxis(mainAxis) {}

private:
    bool IsSized(int axis) const { return axis == 0 ? sizeWidths || fillWidth : sizeHeights || fillHeight; }
    bool IsFilled(int axis) const { return axis == 0 ? fillWidth : fillHeight; }
    LayoutSize MeasureChild(const SceneObject& child, int axis) const;
    std::vector<LayoutSize> MeasureChildren(const std::vector<SceneObject*>& children, int axis) const;
    void PlaceAlong(const std::vector<SceneObject*>& children);
    void PlaceAcross(const std::vector<SceneObject*>& children);

    int mainAxis;
    float spacing = 0;
    // Children get the size that they ask for; otherwise they keep their own.
    bool sizeWidths = false, sizeHeights = false;
    // Children share all the room that there is.
    bool fillWidth = false, fillHeight = false;
    BOOST_DESCRIBE_CLASS(Line, (LayoutGroup), (), (), (spacing, sizeWidths, sizeHeights, fillWidth, fillHeight))
};

}
