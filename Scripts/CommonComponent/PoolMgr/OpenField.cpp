/*
 * Turns the screen's rectangle into one in the world, as the given camera sees it; an active
 * display can pull the upper corner down to its own y, but never raise it.
 */
#include "Scripts/CommonComponent/PoolMgr/OpenField.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Scene/SceneObject.h"

using namespace Engine;

namespace Game {

Rect OpenField::SeenBy(const Camera& camera) {
    Vector2 corner = Screen::Size();
    const Camera* front = display && display->IsActive() ? CameraOf(*display) : nullptr;
    if (front) corner.y = std::min(corner.y, front->AreaOf(*display).y);
    const Vector2 min = camera.ScreenToWorld({}), max = camera.ScreenToWorld(corner);
    return Rect::At(min, max - min);
}

}
