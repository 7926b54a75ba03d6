/*
 * Gives the layout groups their list of children, their alignment and the writing of places. A
 * group works out a start and a size for each child from Children and AlignmentShare, then hands
 * them to Place one axis at a time.
 */
#include "Engine/Widgets/LayoutGroup.h"

#include "Engine/Widgets/LayoutElement.h"

namespace Engine {

std::vector<SceneObject*> LayoutGroup::Children() const {
    std::vector<SceneObject*> children;
    for (int i = 0; i < Owner().ChildCount(); i++) {
        SceneObject* child = Owner().Child(i);
        const auto* element = child->Get<LayoutElement>();
        if (child->IsActiveSelf() && !(element && element->ignore)) children.push_back(child);
    }
    return children;
}

float LayoutGroup::AlignmentShare(int axis) const {
    // ShareOf counts from the top, places count from the bottom: Top gives 1 here.
    return axis == 0 ? ShareOf(alignment).x : 1 - ShareOf(alignment).y;
}

// Writes only what really moves: a layout that has settled changes nothing.
void LayoutGroup::Place(SceneObject& child, int axis, float start, float size) {
    constexpr float tolerance = .01f;
    Transform& transform = child.transform;
    Vector2 now = transform.Size();
    float& length = Along(now, axis);
    if (std::abs(length - size) > tolerance) {
        length = size;
        transform.SetSize(now);
    }
    Rect parent = child.Parent()->transform.GetRect();
    Vector3 position = transform.LocalPosition();
    float& place = axis == 0 ? position.x : position.y;
    // The position is that of the pivot: in a parent that begins at -100, a start of 20 and a size
    // of 50 with the pivot at .5 give -55.
    float wanted = Along(parent.Min(), axis) + start + size * Along(transform.Pivot(), axis);
    if (std::abs(place - wanted) <= tolerance) return;
    place = wanted;
    transform.SetLocalPosition(position);
}

}
