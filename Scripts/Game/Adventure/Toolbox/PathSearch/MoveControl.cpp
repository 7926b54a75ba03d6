/*
 * Turns joystick updates into steps of a body: the amount is cut to length one, kept as the
 * direction, then multiplied by Speed and the frame's time.
 */
#include "Scripts/Game/Adventure/Toolbox/PathSearch/MoveControl.h"

#include "Engine/Contacts/Body.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Util/Debug.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(MoveControl)

void MoveControl::SetDirection(Vector2 value) {
    // Straight up or down gives a product of 0, so the figure keeps looking the way it did.
    if (value.x * flip.x < 0) flip = -flip;
    direction = value;
}

void MoveControl::Move(GesturePhase joystick, Vector2 amount) {
    if (joystick != GesturePhase::Updated) return;
    SetDirection(amount.Normalized());
    Vector2 way = direction * (Speed * Time::Delta());
    OrbFramework::Debug::LogErrorFormat("当前移动偏移量：x:{0}---y:{1},移动值:{2}", way.x, way.y, way.Length());
    unitRigidbody->MoveTo(GetTransform().Position() + Vector3(way));
}

}
