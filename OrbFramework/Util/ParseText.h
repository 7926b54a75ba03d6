#pragma once

#include <charconv>
#include <optional>
#include <string_view>

namespace OrbFramework {

// The number that the whole text stands for.
template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
    Number number{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (text.empty() || error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return number;
}

// "true" or "false", in any case of letters.
std::optional<bool> ParseBool(std::string_view text);

std::string_view Trim(std::string_view text);

}
