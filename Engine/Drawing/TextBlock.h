#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Drawing/Picture.h"

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

struct TextStyle {
    float size = 26;
    bool isBold = false;
    Color color;
    float lineSpacing = 1;
    Color outlineColor;
    float outlineWidth = 0;
    float alignment = .5f;  // 0: lines start at the left, 1: they end at the right
    bool operator==(const TextStyle&) const = default;
};

// A text laid out in lines. Widths are those of the font at any size, so that a layout is the same on every screen.
// Marks: <color=#rrggbb>, <size=30>, <b>, <i>, each up to its end mark, and <sprite name=X>.
class TextBlock {
public:
    // Measures, in one line for each that the text has.
    TextBlock(std::string_view text, const TextStyle& style);

    // What the longest line needs that isn't broken.
    float NaturalWidth() const;
    float HeightAt(float width) const;
    // Breaks the lines at this width; none of them with width 0. When a height is given, makes the text smaller, down
    // to half, until all fits.
    void Fit(float width, float height);

    // Relative to the upper left corner: what the lines cover, outlines included.
    Rect Bounds() const;
    Vector2 Size() const { return size; }
    uint64_t Version() const { return version; }
    // Covers the bounds with this many pixels.
    Picture Draw(float scale, int width, int height) const;

private:
    Vector2 size;
    uint64_t version = 0;
};

}
