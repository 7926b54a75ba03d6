#pragma once

#include "Engine/Assets/Assets.h"
#include "Engine/Core/Math.h"
#include "Engine/Drawing/Picture.h"

#include <boost/describe/enum.hpp>

namespace Engine {

// Edges of a sliced picture that keep their size: left, bottom, right, top, in the sprite's pixels.
struct SpriteBorder {
    float left = 0, bottom = 0, right = 0, top = 0;
    bool IsEmpty() const { return left == 0 && bottom == 0 && right == 0 && top == 0; }
};

// Which part of a filled picture shows first: it grows to the right, ..., or like the hand of a clock.
enum class FillDirection { Right, Left, Up, Down, Clockwise };
BOOST_DESCRIBE_ENUM(FillDirection, Right, Left, Up, Down, Clockwise)

// A picture: an SVG or PNG file of the content, or pixels made while running. Its name is its file's, without the
// ending. An SVG is rasterised at the size in which it is shown, and cached.
class Sprite : public Asset {
public:
    // From pixels made while running; it belongs to whoever makes it.
    explicit Sprite(Picture picture, SpriteBorder border = {});

    Vector2 Size() const { return size; }    // in pixels of the reference screen
    Vector2 Pivot() const { return pivot; }  // 0 to 1 from the lower left
    const SpriteBorder& Border() const { return border; }
    float PixelsPerUnit() const { return 100; }

    // The picture stretched to this size; an empty one when the file is broken.
    Picture Draw(int width, int height) const;
    // The picture at its own size, kept once it was asked for.
    const Picture& Natural() const;
    // Changes with the pixels: tells pictures of it that were kept from those that are due.
    uint64_t Version() const { return version; }

private:
    friend class SpriteReader;
    Sprite() = default;

    Vector2 size;
    Vector2 pivot{.5f, .5f};
    SpriteBorder border;
    std::string svg;           // the text of its file
    mutable std::string file;  // of a picture that is decoded when it is first drawn
    mutable Picture picture;   // decoded, drawn last, or made while running
    mutable Picture natural;
    uint64_t version = 0;
};

}
