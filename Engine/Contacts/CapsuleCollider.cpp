/*
 * Describes a capsule as the two ends of its middle line and a rim.
 */
#include "Engine/Contacts/CapsuleCollider.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(CapsuleCollider)

Outline CapsuleCollider::Shape() const {
    // A size of 4 by 2 gives a rim of 1 and ends 1 to the left and right of the offset; with equal
    // sides both ends coincide.
    float rim = std::min(size.x, size.y) / 2;
    Vector2 half = size / 2 - Vector2{rim, rim};
    return {{offset - half, offset + half}, rim};
}

}
