/*
 * Measures and places the children of a row or column, one axis at a time; axis 0 runs to the
 * right and axis 1 upwards. Measure and both placing methods go through MeasureChild, so a child
 * counts for the same size when the line reports its own size as when the room is handed out.
 * Along the main axis sizes add up and leftover room is distributed; across it the largest child
 * counts and each one is aligned by itself.
 */
#include "Engine/Widgets/Line.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Column.h"
#include "Engine/Widgets/FitContent.h"
#include "Engine/Widgets/Row.h"

namespace Engine {

REGISTER_COMPONENT(Row)
REGISTER_COMPONENT(Column)

// ---- what the children need ----

LayoutSize Line::MeasureChild(const SceneObject& child, int axis) const {
    // The child's layout is asked only if the line sizes this axis or the child's own FitContent
    // does. Otherwise, or if Layout::Measure has no answer, the fallbacks below count.
    const auto* fit = child.Get<FitContent>();
    auto wanted = IsSized(axis) || (fit && fit->Fits(axis)) ? Layout::Measure(child, axis) : std::nullopt;
    if (wanted) {
        // A negative flexible becomes one share here, while an explicit 0 stays, so such a child
        // doesn't grow.
        if (IsFilled(axis) && wanted->flexible < 0) wanted->flexible = 1;
        return *wanted;
    }
    if (IsFilled(axis)) return {0, 0, 1};
    float length = Along(child.transform.Size(), axis);
    // Minimum and preferred are equal, so Distribute can't shrink a child that keeps its own size.
    return {length, length, 0};
}

std::vector<LayoutSize> Line::MeasureChildren(const std::vector<SceneObject*>& children, int axis) const {
    std::vector<LayoutSize> sizes;
    for (const SceneObject* child : children) sizes.push_back(MeasureChild(*child, axis));
    return sizes;
}

LayoutSize Line::Measure(int axis) const {
    LayoutSize sum;
    auto children = Children();
    for (const LayoutSize& size : MeasureChildren(children, axis)) {
        bool isAlong = axis == mainAxis;
        sum.min = isAlong ? sum.min + size.min : std::max(sum.min, size.min);
        sum.preferred = isAlong ? sum.preferred + size.preferred : std::max(sum.preferred, size.preferred);
    }
    float fixed = padding.Sum(axis);
    // Three children of 100 with spacing 10 and padding 5 on both sides need 300 + 20 + 10 = 330.
    // With no children the unsigned size() - 1 would wrap round to a huge number.
    if (axis == mainAxis && !children.empty()) fixed += spacing * static_cast<float>(children.size() - 1);
    return {sum.min + fixed, sum.preferred + fixed};
}

// ---- where they go ----

void Line::Apply(int axis) {
    if (axis == mainAxis)
        PlaceAlong(Children());
    else
        PlaceAcross(Children());
}

// Gives what is left over to the flexible ones, or takes what is missing from those that can shrink. Gives what then
// remains.
static float Distribute(std::vector<LayoutSize>& sizes, float left) {
    // With 90 left and flexible 1 and 2, the children gain 30 and 60. With -50 left and 30 and 10
    // to spare, both shrink to their minimum and -10 is returned.
    float claims = 0;
    auto claim = [left](const LayoutSize& size) {
        return left > 0 ? std::max(0.f, size.flexible) : std::max(0.f, size.preferred - size.min);
    };
    for (const LayoutSize& size : sizes) claims += claim(size);
    // Nobody can grow or shrink: this also keeps the division below from dividing by zero.
    if (claims <= 0) return left;
    float given = left > 0 ? left : std::max(left, -claims);
    for (LayoutSize& size : sizes) size.preferred += given * claim(size) / claims;
    return left - given;
}

void Line::PlaceAlong(const std::vector<SceneObject*>& children) {
    if (children.empty()) return;
    auto sizes = MeasureChildren(children, mainAxis);
    float length = Along(GetTransform().Size(), mainAxis);
    float left = length - padding.Sum(mainAxis) - spacing * static_cast<float>(children.size() - 1);
    for (const LayoutSize& size : sizes) left -= size.preferred;
    left = Distribute(sizes, left);

    bool isDown = mainAxis == 1;
    // A column counts down from its upper edge, a row up from its left one. For a column 300 high
    // with padding.top 10, 60 left and a share of .5, place starts at 260, so a child of 50 begins
    // at 210.
    float place =
        isDown ? length - padding.top - left * (1 - AlignmentShare(1)) : padding.left + left * AlignmentShare(0);
    for (size_t i = 0; i < children.size(); i++) {
        float size = sizes[i].preferred;
        Place(*children[i], mainAxis, isDown ? place - size : place, size);
        place += isDown ? -size - spacing : size + spacing;
    }
}

void Line::PlaceAcross(const std::vector<SceneObject*>& children) {
    int axis = 1 - mainAxis;
    float room = Along(GetTransform().Size(), axis) - padding.Sum(axis);
    for (SceneObject* child : children) {
        LayoutSize wanted = MeasureChild(*child, axis);
        // std::clamp needs wanted.min to be no greater than wanted.preferred. If the room is below
        // the minimum, the child keeps the minimum and sticks out.
        float size = IsFilled(axis)  ? room
                     : IsSized(axis) ? std::clamp(room, wanted.min, wanted.preferred)
                                     : wanted.preferred;
        Place(*child, axis, padding.Start(axis) + (room - size) * AlignmentShare(axis), size);
    }
}

}
