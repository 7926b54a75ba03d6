#pragma once

#include "Engine/Contacts/Collider.h"

namespace Engine {

// A circle. On an object that is stretched it takes the longer side.
class CircleCollider : public Collider {
public:
    float Radius() const { return radius; }
    void SetRadius(float value) { Change(radius, value); }
    void SetOffset(Vector2 value) { Change(offset, value); }

private:
    Outline Shape() const override;

    Vector2 offset;
    float radius = .5f;
    BOOST_DESCRIBE_CLASS(CircleCollider, (Collider), (), (), (offset, radius))
};

}
