/*
 * Measures a list item as the box around its own rectangle and those of its descendants, on first
 * need, and keeps that as the base for scaling. Scaling changes the reported size with it; an
 * explicit resize also raises an event with the item's index.
 */
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

#include "Engine/Scene/Register.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(TwScrollViewItem)

// Grows the bounds by what lies in the object, in the space that `toItem` leads to.
static void AddBounds(const SceneObject& object, const Matrix& toItem, Vector2& min, Vector2& max) {
    Rect rect = object.transform.GetRect();
    Matrix place = toItem * object.transform.LocalToWorld();
    // All four corners count: once rotated, the lowest and highest corner alone no longer bound
    // the rectangle.
    for (Vector2 corner : {rect.Min(), rect.Max(), Vector2{rect.x, rect.Max().y}, Vector2{rect.Max().x, rect.y}}) {
        Vector2 point = place.Apply(corner);
        min = {std::min(min.x, point.x), std::min(min.y, point.y)};
        max = {std::max(max.x, point.x), std::max(max.y, point.y)};
    }
    for (int i = 0; i < object.ChildCount(); i++) AddBounds(*object.Child(i), toItem, min, max);
}

void TwScrollViewItem::ComputeItemSize() {
    Rect rect = GetTransform().GetRect();
    Vector2 min = rect.Min(), max = rect.Max();
    // The inverse cancels the item's own scale, so a scaled item still measures in its unscaled
    // units.
    AddBounds(Owner(), GetTransform().LocalToWorld().Inverse(), min, max);
    originSize = size = max - min;
}

void TwScrollViewItem::CheckSize() {
    if (sizeCacluated) return;
    sizeCacluated = true;
    ComputeItemSize();
}

Vector2 TwScrollViewItem::Size() {
    CheckSize();
    return size;
}

void TwScrollViewItem::SetSize(Vector2 value) {
    size = value;
    GetTransform().SetSizeDelta(value);
    Event_OnWrapContentItemSizeChanged.Raise(Index(), value);
}

Vector2 TwScrollViewItem::Position() const { return GetTransform().AnchoredPosition(); }

void TwScrollViewItem::Scale(float factor) {
    CheckSize();
    GetTransform().SetLocalScale({factor, factor, 1});
    size = originSize * factor;
}

void TwScrollViewItem::ScaleTo(Vector2 wanted) {
    CheckSize();
    // Width alone sets the factor: 200 by 100 with 100 by 80 wanted is drawn at 0.5, yet reports
    // 100 by 80.
    if (originSize.x > 0) Scale(wanted.x / originSize.x);
    size = wanted;
}

}
