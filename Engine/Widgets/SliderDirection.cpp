/*
 * Translates between a place on the screen, a share along a direction and the anchors that show
 * it. ShareAt reads the finger, AnchorBetween places handles and fills, and both turn reversed
 * directions over.
 */
#include "Engine/Widgets/SliderDirection.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/SceneObject.h"

namespace Engine {

float ShareAt(const SceneObject& object, SliderDirection direction, Vector2 screenPoint) {
    const Camera* camera = Camera::For(object);
    if (!camera) return 0;
    Rect rect = object.transform.GetRect();
    Vector2 point = object.transform.ToLocal(camera->ScreenToWorld(screenPoint)) - rect.Min();
    float length = IsVertical(direction) ? rect.height : rect.width;
    float share = length > 0 ? (IsVertical(direction) ? point.y : point.x) / length : 0;
    return IsReversed(direction) ? 1 - share : share;
}

void AnchorBetween(Transform& transform, SliderDirection direction, float from, float to) {
    if (IsReversed(direction)) {
        // Swapped so that the lower anchor stays the lower: 0 to .3 becomes .7 to 1.
        std::swap(from, to);
        from = 1 - from, to = 1 - to;
    }
    // The anchors on the other axis are kept.
    Vector2 min = transform.AnchorMin(), max = transform.AnchorMax();
    (IsVertical(direction) ? min.y : min.x) = from;
    (IsVertical(direction) ? max.y : max.x) = to;
    transform.SetAnchors(min, max);
}

}
