#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"
#include "Engine/Drawing/Sprite.h"

namespace Engine {
class Button;
class Image;
}

namespace OrbFramework {

// Fits sprites into boxes, and greys out what can't be used.
class ImageExpand {
public:
    // Undistorted in the middle of a box of this size, and never larger than it is.
    static void SetSpriteWithSize(Engine::Image& image, Engine::Ref<Engine::Sprite> sprite, Engine::Vector2 size);

    static void SetToGrayMode(Engine::Image& image);
    static void SetToNormalMode(Engine::Image& image);
    // With all images and texts on it.
    static void SetToGrayMode(Engine::Button& button) { SetGrayMode(button, true); }
    static void SetToNormalMode(Engine::Button& button) { SetGrayMode(button, false); }
    static void SetGrayMode(Engine::Button& button, bool grayMode);
};

}
