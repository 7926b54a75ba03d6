/*
 * Turns hexadecimal colour text into an engine colour: it takes the first run of at least six
 * digits and scales each pair to 0..1, so "#FF8000" gives 1, 0.502, 0 and full alpha.
 */
#include "OrbFramework/Util/ColorUtil.h"

#include "OrbFramework/Util/Debug.h"

#include <algorithm>
#include <charconv>

namespace OrbFramework {

static bool IsHexDigit(char c) { return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'f') || (c >= 'A' && c <= 'F'); }

static float Channel(std::string_view digits, size_t index) {
    int value = 0;
    std::from_chars(digits.data() + index * 2, digits.data() + index * 2 + 2, value, 16);
    return static_cast<float>(value) / 255;
}

Engine::Color ColorUtil::ParseHexString(std::string_view hexString) {
    for (auto start = hexString.begin(); start != hexString.end(); ++start) {
        auto end = std::find_if_not(start, hexString.end(), IsHexDigit);
        // Red, green and blue need six digits; a seventh alone is ignored, as alpha needs the
        // eighth too.
        if (end - start < 6) continue;
        std::string_view digits(start, end);
        return {Channel(digits, 0), Channel(digits, 1), Channel(digits, 2), digits.size() < 8 ? 1 : Channel(digits, 3)};
    }
    Debug::LogErrorFormat("Input: {0} is not valid hex color string", hexString);
    return {0, 0, 0, 1};
}

}
