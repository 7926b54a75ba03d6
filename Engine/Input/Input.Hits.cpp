/*
 * Finds the graphics under a point of the screen by walking the draw list from its end, where the
 * topmost items are. Each candidate must pass its clipping, its rectangle, its own IsHit and the
 * canvas groups above it.
 */
#include "Engine/Input/Input.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/DrawList.h"
#include "Engine/Widgets/Graphic.h"

namespace Engine {

// One group that doesn't block touches shuts off everything below it, whatever the groups further
// in say.
static bool LetsTouchesIn(const SceneObject& object) {
    for (const SceneObject* each = &object; each; each = each->Parent())
        if (const auto* group = each->Get<CanvasGroup>(); group && !group->BlocksTouches()) return false;
    return true;
}

static bool IsHit(const DrawList::Item& item, const Graphic& graphic, Vector2 position) {
    if (!graphic.IsTouchTarget() || !item.camera || (item.isClipped && !item.clip.Contains(position))) return false;
    const Transform& transform = graphic.GetTransform();
    // Has to come before ToLocal: a flattened transform has no way back from world to local space.
    if (transform.LocalToWorld().IsFlat()) return false;
    Vector2 local = transform.ToLocal(item.camera->ScreenToWorld(position));
    return transform.GetRect().Contains(local) && graphic.IsHit(local) && LetsTouchesIn(graphic.Owner());
}

std::vector<Graphic*> Input::AllHits(Vector2 position) {
    std::vector<Graphic*> hits;
    const auto& items = DrawList::Collect();
    for (auto item = items.rbegin(); item != items.rend(); ++item) {
        auto* graphic = dynamic_cast<Graphic*>(item->visual);
        if (graphic && IsHit(*item, *graphic, position)) hits.push_back(graphic);
    }
    return hits;
}

}
