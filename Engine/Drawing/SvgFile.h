#pragma once

#include "Engine/Core/Math.h"

#include <string>
#include <string_view>

namespace Engine {

// What must be known of an SVG text besides its drawing.
class SvgFile {
public:
    // Its natural size in pixels; zero when it names none.
    static Vector2 Size(std::string_view svg);
    // The same picture with another size, stretched to it.
    static std::string Resized(std::string_view svg, int width, int height);
    // Logs a content error for each feature that would be drawn wrongly, and without any other sign.
    static void Check(std::string_view svg, std::string_view file);
};

}
