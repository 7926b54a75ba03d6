#pragma once

#include "Engine/Core/Math.h"

namespace Engine {

class Camera;
class SceneObject;

// The camera that shows the object: its canvas's; outside canvases that of its layer. None when nobody does.
const Camera* CameraOf(const SceneObject& object);
// A point of the screen in the object's own space.
Vector2 ScreenToLocal(const SceneObject& object, Vector2 screenPoint);

}
