/*
 * Finds the camera that shows an object and uses it to bring screen points into the object's
 * space.
 */
#include "Engine/Input/ScreenPoint.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/SceneObject.h"

namespace Engine {

const Camera* CameraOf(const SceneObject& object) {
    // Climbs to the outermost canvas, whose camera counts for all canvases nested in it.
    for (const auto* canvas = object.GetInParents<Canvas>(); canvas;) {
        const SceneObject* above = canvas->Owner().Parent();
        const auto* outer = above ? above->GetInParents<Canvas>() : nullptr;
        if (!outer) return canvas->ShownBy();
        canvas = outer;
    }
    return Camera::For(object);
}

Vector2 ScreenToLocal(const SceneObject& object, Vector2 screenPoint) {
    const Camera* camera = CameraOf(object);
    // Without a camera the result is the zero vector, which callers can't tell from a real hit on
    // the origin.
    return camera ? object.transform.ToLocal(camera->ScreenToWorld(screenPoint)) : Vector2{};
}

}
