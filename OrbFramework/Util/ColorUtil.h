#pragma once

#include "Engine/Core/Math.h"

#include <string_view>

namespace OrbFramework {

class ColorUtil {
public:
    // The first six or eight hexadecimal digits in a row, wherever they stand: red, green, blue and perhaps alpha.
    // Opaque black, with an error line, when there are none.
    static Engine::Color ParseHexString(std::string_view hexString);
};

}
