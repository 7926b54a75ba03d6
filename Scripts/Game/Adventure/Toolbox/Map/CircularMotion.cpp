/*
 * Advances an angle in each step and places the target anew from the centre's current position, so
 * a centre that moves carries the circle along.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/CircularMotion.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

#include <numbers>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(CircularMotion)

void CircularMotion::OnStep() { UpdatePosition(angle + Time::Delta() * speed); }

void CircularMotion::UpdatePosition(float newAngle) {
    // Keeps the angle from growing until it loses precision: 365 becomes 5, and -365 becomes -5.
    angle = std::fmod(newAngle, 360.f);
    float radians = angle * std::numbers::pi_v<float> / 180;
    Vector2 place = Vector2{std::cos(radians), std::sin(radians)} * radius;
    const Transform& middle = center->transform;
    // Its own z is kept when the circle lies in the centre's local space.
    Transform& circling = target->transform;
    if (localOrWorld)
        circling.SetPosition({middle.ToWorld(place), circling.Position().z});
    else
        circling.SetPosition(middle.Position() + Vector3(place));
}

}
