#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"
#include "Engine/Drawing/Sprite.h"

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// A stretch of text that looks the same throughout; a sprite is one of its own.
struct TextPiece {
    std::string text;
    float size = 0;
    Color color;
    bool isBold = false;
    bool isItalic = false;
    Ref<Sprite> sprite;
};

// Splits a text at its marks: <color=#rrggbb>, <size=30>, <b>, <i>, each up to its end mark, and <sprite name=X>.
// What is no mark stays as text. `base` gives the looks outside all marks.
std::vector<TextPiece> SplitAtMarks(std::string_view text, const TextPiece& base);

}
