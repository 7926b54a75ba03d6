/*
 * Describes a circle as a single point with its radius as the rim.
 */
#include "Engine/Contacts/CircleCollider.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(CircleCollider)

Outline CircleCollider::Shape() const { return {{offset}, radius}; }

}
