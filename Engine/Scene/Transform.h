#pragma once

#include "Engine/Core/Math.h"

namespace Engine {

class SceneObject;

// Where an object stands: in the world, and as a rectangle inside its parent's. Every object has a rectangle; that of
// a plain scene object is empty, so that its anchored position is its local position.
class Transform {
public:
    explicit Transform(SceneObject& owner) : owner(owner) {}

    Vector3 LocalPosition() const;
    void SetLocalPosition(Vector3 position);
    Vector3 Position() const;
    void SetPosition(Vector3 position);

    Vector3 LocalScale() const { return data.scale; }
    void SetLocalScale(Vector3 scale);
    // Degrees, counterclockwise for z. x and y only mirror: a half turn about y flips left and right.
    Vector3 LocalEulerAngles() const { return data.eulerAngles; }
    void SetLocalEulerAngles(Vector3 degrees);
    float Angle() const;
    void SetAngle(float degrees);
    Vector2 Right() const;
    void SetRight(Vector2 direction);
    Vector2 Up() const;
    void SetUp(Vector2 direction);

    Vector2 AnchorMin() const { return data.anchorMin; }
    Vector2 AnchorMax() const { return data.anchorMax; }
    void SetAnchors(Vector2 min, Vector2 max);
    Vector2 Pivot() const { return data.pivot; }
    void SetPivot(Vector2 pivot);
    // From the anchors to the pivot.
    Vector2 AnchoredPosition() const { return data.anchoredPosition; }
    void SetAnchoredPosition(Vector2 position);
    // How much larger than its anchors span the rectangle is; its size, when the anchors lie together.
    Vector2 SizeDelta() const { return data.sizeDelta; }
    void SetSizeDelta(Vector2 size);
    // The corners' distances from the anchors.
    Vector2 OffsetMin() const { return data.anchoredPosition - data.sizeDelta * data.pivot; }
    Vector2 OffsetMax() const { return OffsetMin() + data.sizeDelta; }
    void SetOffsets(Vector2 min, Vector2 max);

    Vector2 Size() const;
    // Sets the size as it is now, whatever the anchors.
    void SetSize(Vector2 size);
    // In the object's own space: the pivot is the origin.
    Rect GetRect() const;
    Rect WorldRect() const;

    const Matrix& LocalToWorld() const;
    Vector2 ToWorld(Vector2 local) const { return LocalToWorld().Apply(local); }
    Vector2 ToLocal(Vector2 world) const { return LocalToWorld().Inverse().Apply(world); }

    // All that a template sets and a copy takes over.
    struct Data {
        Vector2 anchorMin{.5f, .5f}, anchorMax{.5f, .5f}, pivot{.5f, .5f};
        Vector2 anchoredPosition, sizeDelta;
        float z = 0;
        Vector3 scale{1, 1, 1}, eulerAngles;
        bool operator==(const Data&) const = default;
    };
    const Data& GetData() const { return data; }

private:
    friend class SceneObject;
    friend class Scene;
    friend class TemplateReader;
    // Whoever is clean has clean parents, so a walk down may stop at the first that is not.
    void Invalidate();
    void Update() const;
    Vector2 AnchorPoint() const;
    template <class T>
    void Change(T& field, const T& value);

    SceneObject& owner;
    Data data;
    mutable bool isClean = false;
    mutable Matrix localToWorld;
    mutable Vector2 size;
};

}
