#pragma once

#include "Engine/Contacts/Collider.h"

namespace Engine {

// A line with a round rim, along the longer side of its size.
class CapsuleCollider : public Collider {
public:
    Vector2 Size() const { return size; }
    void SetSize(Vector2 value) { Change(size, value); }
    void SetOffset(Vector2 value) { Change(offset, value); }

private:
    Outline Shape() const override;

    Vector2 offset;
    Vector2 size{1, 1};
    BOOST_DESCRIBE_CLASS(CapsuleCollider, (Collider), (), (), (offset, size))
};

}
