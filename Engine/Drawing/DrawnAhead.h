#pragma once

#include "Engine/Drawing/Picture.h"

#include <optional>

namespace Engine {

class Camera;
class Sprite;
class SpriteRenderer;

// Large pictures take longer to draw than a frame may. Those that will soon be seen are drawn in the background.
class DrawnAhead {
public:
    // As this camera will show it from where it is now.
    static void Begin(const SpriteRenderer& picture, const Camera& camera);
    // For the sprite that is asked for its picture: the one that was begun in this size, none without.
    static std::optional<Picture> Take(const Sprite& sprite, int width, int height);
    // Drops the pictures that nobody has asked for.
    static void Forget();
};

}
