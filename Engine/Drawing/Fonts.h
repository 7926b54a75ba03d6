#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Drawing/Picture.h"

#include <string>

namespace Engine {

// The game's one font. Measures count in font sizes: a text of size 30 is 30 times as wide.
class Fonts {
public:
    static float Width(const std::string& text);
    // Others are drawn as a box.
    static bool Has(char32_t character);
    static constexpr float lineHeight = 1.18f;
    // From the top of a line to the foot of its letters.
    static constexpr float baseline = .94f;

    struct Face {
        bool isBold = false;
        bool isItalic = false;
        auto operator<=>(const Face&) const = default;
    };
    struct Drawn {
        Picture picture;
        int baseline = 0;  // in pixels from its lower edge
        int left = 0;      // how far it reaches beyond the text's beginning
    };
    // With an outline only that is drawn: this many pixels around each letter.
    static Drawn Draw(const std::string& text, Face face, float pixelSize, Color color, int outline = 0);
};

}
