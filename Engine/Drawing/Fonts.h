#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Drawing/Picture.h"

#include <boost/describe/enum.hpp>
#include <string>
#include <string_view>

namespace Engine {

// Words are read; titles, buttons and large numbers are looked at, and have a face of their own.
enum class Typeface { text, title };
BOOST_DESCRIBE_ENUM(Typeface, text, title)

// Measures count in font sizes: a text of size 30 is 30 times as wide.
class Fonts {
public:
    static float Width(const std::string& text, Typeface typeface = Typeface::text);
    // Whether the face has all letters of the text; others are drawn as a box.
    static bool HasAll(std::string_view text, Typeface typeface = Typeface::text);
    // The wanted face; that for words when it lacks one of the text's letters.
    static Typeface FaceFor(std::string_view text, Typeface wanted);
    static constexpr float lineHeight = 1.18f;
    // From the top of a line to the foot of its letters.
    static constexpr float baseline = .94f;

    struct Face {
        Typeface typeface = Typeface::text;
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
