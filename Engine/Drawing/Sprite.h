#pragma once

#include "Engine/Assets/Assets.h"
#include "Engine/Core/Math.h"

namespace Engine {

// Edges of a sliced picture that keep their size: left, bottom, right, top, in the sprite's pixels.
struct SpriteBorder {
    float left = 0, bottom = 0, right = 0, top = 0;
    bool IsEmpty() const { return left == 0 && bottom == 0 && right == 0 && top == 0; }
};

// A picture: an SVG or PNG file of the content, or pixels made while running. Its name is its file's, without the
// ending. An SVG is rasterised at the size in which it is shown, and cached.
class Sprite : public Asset {
public:
    ~Sprite() override;
    Vector2 Size() const { return size; }    // in pixels of the reference screen
    Vector2 Pivot() const { return pivot; }  // 0 to 1 from the lower left
    const SpriteBorder& Border() const { return border; }
    float PixelsPerUnit() const { return 100; }

private:
    friend class SpriteReader;
    friend class Painter;
    Vector2 size;
    Vector2 pivot{.5f, .5f};
    SpriteBorder border;
};

}
