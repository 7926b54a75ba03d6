/*
 * Writes floating-point numbers with a limited number of significant digits, with fixed words for
 * NaN and the infinities.
 */
#include "OrbFramework/Util/ToText.h"

#include <cmath>
#include <fmt/format.h>

namespace OrbFramework {

static std::string GeneralText(double value, int digits) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
    // Negative zero compares equal too, so it shows as "0" and not "-0".
    if (value == 0) return "0";
    return fmt::format("{:.{}G}", value, digits);
}

std::string ToText(float value) { return GeneralText(static_cast<double>(value), 7); }
std::string ToText(double value) { return GeneralText(value, 15); }

}
