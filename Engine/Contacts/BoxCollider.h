#pragma once

#include "Engine/Contacts/Collider.h"

namespace Engine {

// A box, which can also be asked for by point and by ray.
class BoxCollider : public Collider {
public:
    Vector2 Offset() const { return offset; }
    void SetOffset(Vector2 value) { Change(offset, value); }
    Vector2 Size() const { return size; }
    void SetSize(Vector2 value) { Change(size, value); }
    bool Contains(Vector2 worldPoint) const;

    // The first one that holds this point; none when there is no such.
    static BoxCollider* At(Vector2 worldPoint, uint32_t layerMask = allLayers);
    // The nearest one that a ray of this length meets. One that holds the start counts as met there.
    static BoxCollider* Along(Vector2 start, Vector2 direction, float length, uint32_t layerMask = allLayers);

    void OnEnabled() override;
    void OnDisabled() override;

private:
    Outline Shape() const override;
    // Where the way from start to end enters the box, from 0 to 1; beyond 1 when it never does.
    float Entry(Vector2 start, Vector2 end) const;

    Vector2 offset;  // of the box's middle, in the object's own space
    Vector2 size{1, 1};
    BOOST_DESCRIBE_CLASS(BoxCollider, (Collider), (), (), (offset, size))
};

}
