/*
 * Computes a uniform x and y scale for a renderer's object from its sprite's size and a wanted
 * box.
 */
#include "OrbFramework/Util/Toolbox/SpriteRendererExpand.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/SceneObject.h"

#include <algorithm>

namespace OrbFramework {

void SpriteRendererExpand::SetSpriteWithSize(Engine::SpriteRenderer& renderer, Engine::Ref<Engine::Sprite> sprite,
                                             Engine::Vector2 size) {
    renderer.SetSprite(sprite);
    // Taking the sprite away leaves the scale as it was.
    if (!sprite) return;
    Engine::Vector2 natural = sprite->Size();
    bool fits = size.x > natural.x && size.y > natural.y;
    // A sprite of 200 by 100 in a box of 100 by 100 gets 100 / 200 = 0.5.
    float scale = fits ? 1 : size.x / std::max(natural.x, natural.y);
    renderer.GetTransform().SetLocalScale({scale, scale, fits ? 1.f : 0.f});
}

void SpriteRendererExpand::ScaleSprite(Engine::SpriteRenderer& renderer, float width, float height, float uiHeight,
                                       float standardCameraOrthographicSize) {
    if (!renderer.GetSprite()) return;
    // With a height of 1000 and a camera size of 5, a unit takes 1000 / 5 * 0.5 = 100 pixels.
    float pixelsPerUnit = uiHeight / standardCameraOrthographicSize * .5f;
    Engine::Vector2 natural = renderer.GetSprite()->Size() / renderer.GetSprite()->PixelsPerUnit();
    float scale = std::min(width / pixelsPerUnit / natural.x, height / pixelsPerUnit / natural.y);
    // The upper bound keeps small sprites from growing.
    scale = std::clamp(scale, 0.f, 1.f);
    renderer.GetTransform().SetLocalScale({scale, scale, scale});
}

}
