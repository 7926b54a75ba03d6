/*
 * Fills numbered placeholders in a text. FormatList walks the text and hands each single opening
 * brace to WritePlaceholder, which finds the argument and lets it write itself. The argument
 * parses its pattern and picks the Apply for the type it holds; the decimal forms end in Fit.
 * Failure travels back as an empty optional or a length of 0, and then the plain value or the
 * untouched text is written instead.
 */
#include "OrbFramework/Util/Format.h"

#include "OrbFramework/Util/ParseText.h"

#include <algorithm>
#include <cmath>
#include <fmt/format.h>

namespace OrbFramework {

namespace {

using Count = uint16_t;  // takes no sign

// "F2", "D2", "x4", or digits as they are to appear: "0.00", "0.#".
struct Pattern {
    // Patterns made of digits keep this kind too, so 'F' stands for every decimal form.
    char kind = 'F';
    int digits = 0;            // at least: before the point, or of a whole number
    int decimals = 0;          // always shown
    int optionalDecimals = 0;  // shown up to the last that isn't 0

    // "0.0#" gives digits 1, decimals 1 and optionalDecimals 1. A '#' before the point is accepted
    // but asks for nothing; a second point makes the pattern unknown.
    static std::optional<Pattern> Parse(std::string_view text) {
        if (text.empty()) return std::nullopt;
        if (std::string_view("DdXxFf").find(text[0]) != text.npos) return ParseLetter(text[0], text.substr(1));
        Pattern pattern;
        bool isFraction = false;
        for (char c : text) {
            if (c == '.' && !isFraction)
                isFraction = true;
            else if (c == '0')
                (isFraction ? pattern.decimals : pattern.digits)++;
            else if (c == '#')
                pattern.optionalDecimals += isFraction;
            else
                return std::nullopt;
        }
        return pattern;
    }

private:
    static std::optional<Pattern> ParseLetter(char letter, std::string_view digits) {
        // D and F lose their case, but x and X stay apart because the case decides how the
        // hexadecimal digits look.
        Pattern pattern{letter == 'd' ? 'D' : letter == 'f' ? 'F' : letter};
        bool isFraction = pattern.kind == 'F';
        // A bare "F" means two decimals, a bare "D" or "x" at least one digit.
        auto count = digits.empty() ? Count(isFraction ? 2 : 1) : ParseNumber<Count>(digits);
        if (!count || *count > 99) return std::nullopt;
        (isFraction ? pattern.decimals : pattern.digits) = *count;
        return pattern;
    }
};

// Halves away from zero, judged on the digits that the type knows: 2.675 is 2.68 although its binary form is less.
std::string RoundedText(double value, int decimals, int knownDigits) {
    double scale = std::pow(10, decimals), scaled = value * scale;
    // 1.005 * 100 is 100.49999999999999 in binary; written with 15 digits it is 100.5, which
    // rounds to 101 and so to 1.01. From 10^knownDigits on, no known digit is left behind the
    // point to round.
    if (std::abs(scaled) < std::pow(10, knownDigits))
        scaled = std::round(std::stod(fmt::format("{:.{}e}", scaled, knownDigits - 1)));
    // The test also catches -0, so -0.001 with two decimals gives "0.00" and not "-0.00".
    return fmt::format("{:.{}f}", scaled == 0 ? 0. : scaled / scale, decimals);
}

// Brings the part before the point to its least length and takes back what needn't be shown.
std::string Fit(std::string text, const Pattern& pattern) {
    size_t sign = text.starts_with('-') ? 1 : 0;
    // Takes back at most the optional places: with "0.0#" 1.50 becomes "1.5", but 2.00 stays
    // "2.0".
    for (int i = 0; i < pattern.optionalDecimals && text.ends_with('0'); i++) text.pop_back();
    if (text.ends_with('.')) text.pop_back();
    // Without a point, find gives npos and the size counts instead. The zeros go in behind the
    // sign: -5 with "000" is "-005".
    size_t whole = std::min(text.find('.'), text.size()) - sign, least = static_cast<size_t>(pattern.digits);
    if (whole < least) text.insert(sign, least - whole, '0');
    return text;
}

std::string Apply(const std::string& value, const Pattern&) { return value; }

template <class T>
requires std::is_floating_point_v<T> std::string Apply(T value, const Pattern& pattern) {
    if (pattern.kind != 'F' || !std::isfinite(value)) return ToText(value);
    int decimals = pattern.decimals + pattern.optionalDecimals;
    return Fit(RoundedText(static_cast<double>(value), decimals, std::is_same_v<T, float> ? 7 : 15), pattern);
}

template <class T>
requires std::is_integral_v<T> std::string Apply(T value, const Pattern& pattern) {
    // Hexadecimal shows the bits, so a 32-bit -1 is "ffffffff" even with "x4": the count is a
    // least width.
    auto bits = static_cast<std::make_unsigned_t<T>>(value);
    if (pattern.kind == 'x') return fmt::format("{:0{}x}", bits, pattern.digits);
    if (pattern.kind == 'X') return fmt::format("{:0{}X}", bits, pattern.digits);
    std::string text = std::to_string(value);
    if (pattern.decimals > 0) text += "." + std::string(static_cast<size_t>(pattern.decimals), '0');
    Pattern shown = pattern;
    // A whole number has no optional decimals. If they were kept, Fit would cut real digits: 100
    // with "0.##" would become "1".
    shown.optionalDecimals = 0;
    return Fit(std::move(text), shown);
}

// Writes the placeholder that starts here; gives its length, or 0 when there is none.
size_t WritePlaceholder(std::string& out, std::string_view text, std::span<const FormatArgument> arguments) {
    size_t end = text.find('}');
    if (end == text.npos) return 0;
    std::string_view inner = text.substr(1, end - 1);
    size_t colon = inner.find(':');
    auto index = ParseNumber<Count>(inner.substr(0, colon));
    if (!index || *index >= arguments.size()) return 0;
    arguments[*index].Write(out, colon == inner.npos ? "" : inner.substr(colon + 1));
    return end + 1;
}

}

void FormatArgument::Write(std::string& out, std::string_view pattern) const {
    auto parsed = Pattern::Parse(pattern);
    out += std::visit([&](const auto& v) { return parsed ? Apply(v, *parsed) : ToText(v); }, value);
}

std::string FormatList(std::string_view format, std::span<const FormatArgument> arguments) {
    std::string out;
    out.reserve(format.size() + 16 * arguments.size());
    for (size_t i = 0; i < format.size();) {
        bool isBrace = format[i] == '{' || format[i] == '}';
        bool isDoubled = isBrace && i + 1 < format.size() && format[i + 1] == format[i];
        // Doubled braces never start a placeholder: "{{0}}" comes out as "{0}".
        size_t length = format[i] == '{' && !isDoubled ? WritePlaceholder(out, format.substr(i), arguments) : 0;
        if (length == 0) out += format[i];
        i += isDoubled ? 2 : std::max<size_t>(length, 1);
    }
    return out;
}

}
