/*
 * Keeps a collider's world outline up to date and enlists it for contact finding while it is
 * active. The outline is cached: GetOutline traces it anew only when the shape or the object's
 * matrix changed. Follow builds on it to add the way since the last step.
 */
#include "Engine/Contacts/Collider.h"

#include "Engine/Contacts/Contacts.h"
#include "Engine/Scene/SceneObject.h"

namespace Engine {

void Collider::SetTrigger(bool value) {
    if (isTrigger == value) return;
    // Add picks its list by isTrigger, so leaving comes before the change and entering after it.
    if (IsActive()) Contacts::Remove(*this);
    isTrigger = value;
    if (IsActive()) Contacts::Add(*this);
}

void Collider::OnEnabled() { Contacts::Add(*this); }

void Collider::OnDisabled() { Contacts::Remove(*this); }

const Outline& Collider::GetOutline() {
    const Matrix& matrix = GetTransform().LocalToWorld();
    if (!isShaped || placement != matrix) Trace(matrix);
    return outline;
}

void Collider::Follow() {
    GetOutline();
    reach = bounds;
    if (!isFast) return way.points.clear();
    Vector2 middle = bounds.Center();
    // The first step has no last middle, so the way starts and ends in one point.
    way.points = {way.points.empty() ? middle : way.points.back(), middle};
    way.rim = std::min(bounds.width, bounds.height) / 2;
    reach = way.Bounds().Union(bounds);
}

void Collider::Trace(const Matrix& matrix) {
    if (!isShaped) shape = Shape();
    isShaped = true;
    placement = matrix;
    outline.points.resize(shape.points.size());
    std::transform(shape.points.begin(), shape.points.end(), outline.points.begin(),
                   [&](Vector2 point) { return matrix.Apply(point); });
    // The longer scaled axis sets the rim: scales 2 and 3 turn rim 1 into 3.
    outline.rim = shape.rim * std::sqrt(std::max(matrix.ApplyDirection({1, 0}).SquaredLength(),
                                                 matrix.ApplyDirection({0, 1}).SquaredLength()));
    bounds = outline.Bounds();
}

}
