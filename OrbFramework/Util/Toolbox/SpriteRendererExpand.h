#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"

namespace Engine {
class Sprite;
class SpriteRenderer;
}

namespace OrbFramework {

// Fits sprites of the world into boxes, by the scale of their objects.
class SpriteRendererExpand {
public:
    // By its longer side; one that is smaller keeps its size. The box is in pixels.
    static void SetSpriteWithSize(Engine::SpriteRenderer& renderer, Engine::Ref<Engine::Sprite> sprite,
                                  Engine::Vector2 size);
    // Into a box of the screen, which is `uiHeight` high and shows twice the camera's size; never larger than it is.
    static void ScaleSprite(Engine::SpriteRenderer& renderer, float width, float height, float uiHeight,
                            float standardCameraOrthographicSize);
};

}
