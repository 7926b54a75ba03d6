/*
 * Gives the polygon's points as its shape, with no rim.
 */
#include "Engine/Contacts/PolygonCollider.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(PolygonCollider)

Outline PolygonCollider::Shape() const { return {points}; }

}
