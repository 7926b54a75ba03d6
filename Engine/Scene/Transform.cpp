/*
 * Works out where an object's rectangle lies, in its parent and in the world, and caches the size
 * and the matrix. Setters go through Change, which marks the object and those below it as stale; a
 * getter that needs the cache calls Update, which brings the parent up to date first. Several
 * changes in a row so cost one calculation, at the next read. Placement is stored relative to the
 * parent, and the world setters convert to that form.
 */
#include "Engine/Scene/Transform.h"

#include "Engine/Core/Redraw.h"
#include "Engine/Scene/SceneObject.h"

#include <array>

namespace Engine {

template <class T>
void Transform::Change(T& field, const T& value) {
    // An equal value neither makes the objects below stale nor asks for a redraw.
    if (field == value) return;
    field = value;
    Invalidate();
}

void Transform::Invalidate() {
    // Comes before the early return, so that a change to an object that is already stale still
    // asks for a redraw.
    Redraw::Request();
    if (!isClean) return;
    isClean = false;
    for (int i = 0; i < owner.ChildCount(); i++) owner.Child(i)->transform.Invalidate();
}

void Transform::Update() const {
    if (isClean) return;
    const SceneObject* parent = owner.Parent();
    Vector2 parentSize = parent ? parent->transform.Size() : Vector2{};
    // In a parent 200 wide, anchors at .25 and .75 and a sizeDelta of 10 give 200 * .5 + 10 = 110.
    size = parentSize * (data.anchorMax - data.anchorMin) + data.sizeDelta;

    // AnchorPoint reads the parent's rectangle, not this one's, so it can be called here without
    // recursion.
    Vector2 position = AnchorPoint() + data.anchoredPosition;
    float angle = data.eulerAngles.z * degreesToRadians, cosine = std::cos(angle), sine = std::sin(angle);
    // A half turn about y has the cosine -1, which mirrors x.
    float scaleX = data.scale.x * std::cos(data.eulerAngles.y * degreesToRadians);
    float scaleY = data.scale.y * std::cos(data.eulerAngles.x * degreesToRadians);
    Matrix local{cosine * scaleX, sine * scaleX, -sine * scaleY, cosine * scaleY, position.x, position.y};
    localToWorld = parent ? parent->transform.LocalToWorld() * local : local;
    isClean = true;
}

// The place in the parent from which the anchored position counts.
Vector2 Transform::AnchorPoint() const {
    const SceneObject* parent = owner.Parent();
    if (!parent) return {};
    Rect rect = parent->transform.GetRect();
    // The pivot picks a point between the anchors: with anchors 0 and .5 and pivot .5 it is .25,
    // in a parent from -50 to 50 the place -25.
    Vector2 share = data.anchorMin + (data.anchorMax - data.anchorMin) * data.pivot;
    return rect.Min() + rect.Size() * share;
}

Vector3 Transform::LocalPosition() const { return {AnchorPoint() + data.anchoredPosition, data.z}; }

void Transform::SetLocalPosition(Vector3 position) {
    Change(data.z, position.z);
    Change(data.anchoredPosition, Vector2(position) - AnchorPoint());
}

Vector3 Transform::Position() const {
    const Matrix& matrix = LocalToWorld();
    float z = data.z;
    // Depth is a plain sum up the tree; scale and rotation of the parents don't touch it.
    for (const SceneObject* parent = owner.Parent(); parent; parent = parent->Parent()) z += parent->transform.data.z;
    return {matrix.tx, matrix.ty, z};
}

void Transform::SetPosition(Vector3 position) {
    const SceneObject* parent = owner.Parent();
    float parentZ = parent ? parent->transform.Position().z : 0;
    Vector2 local = parent ? parent->transform.ToLocal(position) : Vector2(position);
    SetLocalPosition({local, position.z - parentZ});
}

void Transform::SetLocalScale(Vector3 scale) { Change(data.scale, scale); }

void Transform::SetLocalEulerAngles(Vector3 degrees) { Change(data.eulerAngles, degrees); }

float Transform::Angle() const {
    Vector2 right = Right();
    return std::atan2(right.y, right.x) / degreesToRadians;
}

void Transform::SetAngle(float degrees) {
    const SceneObject* parent = owner.Parent();
    // Stored relative to the parent: 90 under a parent at 30 is kept as 60.
    Change(data.eulerAngles.z, degrees - (parent ? parent->transform.Angle() : 0));
}

Vector2 Transform::Right() const { return LocalToWorld().ApplyDirection({1, 0}).Normalized(); }

Vector2 Transform::Up() const { return LocalToWorld().ApplyDirection({0, 1}).Normalized(); }

void Transform::SetRight(Vector2 direction) { SetAngle(std::atan2(direction.y, direction.x) / degreesToRadians); }

// Up is a quarter turn ahead of right, so the direction (0, 1) means angle 0.
void Transform::SetUp(Vector2 direction) { SetAngle(std::atan2(direction.y, direction.x) / degreesToRadians - 90); }

void Transform::SetAnchors(Vector2 min, Vector2 max) {
    Change(data.anchorMin, min);
    Change(data.anchorMax, max);
}

void Transform::SetPivot(Vector2 pivot) { Change(data.pivot, pivot); }

void Transform::SetAnchoredPosition(Vector2 position) { Change(data.anchoredPosition, position); }

void Transform::SetSizeDelta(Vector2 size) { Change(data.sizeDelta, size); }

void Transform::SetOffsets(Vector2 min, Vector2 max) {
    Change(data.sizeDelta, max - min);
    // Offsets 10 and 110 with pivot .5 give sizeDelta 100 and position 60, from which OffsetMin
    // gets 60 - 50 = 10 again.
    Change(data.anchoredPosition, min + (max - min) * data.pivot);
}

Vector2 Transform::Size() const {
    Update();
    return size;
}

// The anchors' share stays as it is, so the difference goes to sizeDelta: from size 110 with delta
// 10, a wanted 150 makes the delta 50.
void Transform::SetSize(Vector2 wanted) { SetSizeDelta(data.sizeDelta + wanted - Size()); }

Rect Transform::GetRect() const { return Rect::At(-(Size() * data.pivot), Size()); }

Rect Transform::WorldRect() const {
    Rect rect = GetRect();
    // All four corners are needed, since under rotation any of them may be the outermost.
    return Rect::Around(std::array{ToWorld(rect.Min()), ToWorld({rect.x + rect.width, rect.y}), ToWorld(rect.Max()),
                                   ToWorld({rect.x, rect.y + rect.height})});
}

const Matrix& Transform::LocalToWorld() const {
    Update();
    return localToWorld;
}

}
