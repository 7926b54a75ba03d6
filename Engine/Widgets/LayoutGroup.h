#pragma once

#include "Engine/Widgets/Edges.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Layout.h"
#include "Engine/Widgets/LayoutComponent.h"

#include <vector>

namespace Engine {

// Base of Row, Column and Grid: places the active children of its object.
class LayoutGroup : public LayoutComponent {
public:
    // What all children need together.
    virtual LayoutSize Measure(int axis) const = 0;

protected:
    explicit LayoutGroup(TextAlignment alignment) : alignment(alignment) {}
    std::vector<SceneObject*> Children() const;
    // 0 to 1 from the lower left: where children lie that leave room.
    float AlignmentShare(int axis) const;
    // Along one axis, from the lower left corner of the object's rectangle.
    static void Place(SceneObject& child, int axis, float start, float size);

    Edges padding;
    TextAlignment alignment;
    BOOST_DESCRIBE_CLASS(LayoutGroup, (LayoutComponent), (), (padding, alignment), ())
};

}
